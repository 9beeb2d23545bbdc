using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Seasons;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>PvP's harbour and fighters come in two bundles. The first click on its icon fetches them; a bar there shows how far they are.</summary>
internal sealed class PvpDownload : Component
{
    private const int TextOffline = 5233,
        TextTryAgain = 5525;

    private static readonly string[] files = [NetworkInfos.CDN_SCENE_PVP_BUNDLE, NetworkInfos.CDN_FILE_PVP_BUNDLE];

    private SceneObject downloadInfo = null!,
        time = null!;
    private Meter progress = null!;
    private (PlayerWait Wait, Action Then)? request;

    private static bool IsReady => BundleUtil.IsLoadPVPBundle && BundleUtil.IsLoadPVPMap;

    private static bool IsUnderWay =>
        BundleUtil.stPvPBundle == BundleUtil.DownloadStatus.ONDOWNLOADING
        || BundleUtil.stPvPScene == BundleUtil.DownloadStatus.ONDOWNLOADING;

    public static PvpDownload Add(SceneObject icon) =>
        icon.Add<PvpDownload>(download =>
        {
            Area room = icon.Room().Inset(Metrics.Small);
            download.downloadInfo = icon.AddSymbol(
                "DownloadInfo",
                "download",
                room.TopPart(18f).RightPart(18f),
                Palette.Signal
            ).Object;
            download.progress = icon.AddMeter("Progress", room.BottomPart(8f).Centre(room.Width, 6f), 0f, Palette.Signal);
            download.time = icon.Child("IconTime")!;
        });

    /// <summary>Goes on as soon as all is here, if the player still waits for it on this screen.</summary>
    public void Require(Action then)
    {
        VSystem game = VSystem.instance;
        if (IsReady)
        {
            then();
        }
        else if (IsUnderWay || game.HasInternetStatus())
        {
            request = (GuiManager.instance.Screens.BeginWait(), then);
            if (!IsUnderWay)
            {
                progress.Value = 0f;
                game.DownloadPVPData();
            }
        }
        else
        {
            SeasonNotice.Tell(VUtil.GetString(TextOffline));
        }
    }

    protected override void Step()
    {
        downloadInfo.Active = !IsReady && !IsUnderWay;
        progress.Object.Active = IsUnderWay;
        time.Active = !IsUnderWay;
        if (IsUnderWay)
        {
            // A bar does not go back.
            progress.Value = MathF.Max(progress.Value, DownloadManager.Instance.ProgressOfBundles(files, resumeSupport: true));
        }
        else if (request is var (wait, then) && !wait.IsBehindPopup)
        {
            request = null;
            if (wait.IsOn)
            {
                (IsReady ? then : () => AskToTryAgain(then))();
            }
        }
    }

    private void AskToTryAgain(Action then)
    {
        VMessageBox box = VMessageBox.instance;
        box.Show(VMessageType.Question, Say("Notice"), VUtil.GetString(TextTryAgain), Again, box.Hide);

        void Again()
        {
            box.Hide();
            Require(then);
        }
    }
}
