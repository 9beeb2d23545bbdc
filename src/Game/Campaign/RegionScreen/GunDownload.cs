using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>
/// Fetches whatever is missing of a gun's picture and model, or joins a download of them that another screen began. It is over
/// at once when nothing is missing.
/// </summary>
internal sealed class GunDownload
{
    private readonly ItemConfig gun;

    public GunDownload(ItemConfig gun)
    {
        this.gun = gun;
        if (!HasPicture)
        {
            Game.RequestDownloadGunImageFromCDN(gun.picName, null, null, false);
        }

        if (!BundleUtil.HoldGunModel(gun))
        {
            Game.RequestDownloadGunAnimDataFromCDN(gun.animName, null, null, false);
        }
    }

    public bool IsOver => !Game.IsFetching(gun.picName) && !Game.IsFetching(BundleUtil.GunDataBundle(gun.animName));

    public bool HasFailed => IsOver && !(HasPicture && BundleUtil.HoldGunModel(gun));

    private static VSystem Game => VSystem.instance;

    /// <summary>A gun without a picture of its own is drawn from its model.</summary>
    private bool HasPicture =>
        BundleUtil.HoldGunImage(gun) || DownloadManager.Existing?.IsListed(BundleUtil.FileOf(gun.picName)) != true;
}
