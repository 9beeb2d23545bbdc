using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>The requests for whatever is missing of a gun's picture and model. It is over at once when nothing is.</summary>
internal sealed class GunDownload
{
    private bool downloadGunTextureDone,
        downloadGunAnimDataDone;

    public GunDownload(ItemConfig gun)
    {
        VSystem game = VSystem.instance;

        // A gun without a picture of its own is drawn from its model.
        downloadGunTextureDone =
            BundleUtil.HoldGunImage(gun) || DownloadManager.Existing?.IsListed(BundleUtil.FileOf(gun.picName)) != true;
        if (!downloadGunTextureDone)
        {
            game.RequestDownloadGunImageFromCDN(
                gun.picName,
                () => downloadGunTextureDone = true,
                _ => downloadGunTextureDone = HasFailed = true,
                false
            );
        }

        downloadGunAnimDataDone = BundleUtil.HoldGunModel(gun);
        if (!downloadGunAnimDataDone)
        {
            game.RequestDownloadGunAnimDataFromCDN(
                gun.animName,
                () => downloadGunAnimDataDone = true,
                _ => downloadGunAnimDataDone = HasFailed = true,
                false
            );
        }
    }

    public bool IsOver => downloadGunTextureDone && downloadGunAnimDataDone;

    public bool HasFailed { get; private set; }
}
