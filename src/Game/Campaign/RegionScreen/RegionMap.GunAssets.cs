using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>A start waits for the picture and the model of the gun that will be held, where they come in bundles.</summary>
public sealed partial class RegionMap
{
    private const int TextGunMissing = 5769;

    private static void ReportMissingGun() => VSystem.Tell(VUtil.GetString(TextGunMissing));

    private void DownloadGun(ItemConfig gun)
    {
        if (VSystem.instance.CanFetch(BundleUtil.GunDataBundle(gun.animName)))
        {
            StartRoutine(StartMiisionOK_WaitingDownloadOK(new GunDownload(gun)));
        }
        else
        {
            ReportMissingGun();
        }
    }

    private IEnumerator<Wait> StartMiisionOK_WaitingDownloadOK(GunDownload download)
    {
        waitingPopup.Active = true;
        GuiManager.instance.Screens.BeginWait(); // He waits for nothing else any more.
        yield return Wait.Until(() => download.IsOver);
        waitingPopup.Active = false;
        if (download.HasFailed)
        {
            ReportMissingGun();
        }
        else
        {
            StartMissionOk(needToPushNotificationDailyMission: false);
        }
    }
}
