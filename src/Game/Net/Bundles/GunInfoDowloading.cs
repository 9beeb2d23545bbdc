/*
 * Requests a gun's picture and animation data unless they are at hand, and keeps a done flag for
 * each. StartDownload looks the gun up and sets the flags it can; the callbacks set the others
 * later. IsFinished turns true when both parts have ended, well or not, and IsDownloadOK tells
 * whether either failed.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Net;

/// <summary>Fetches what it takes to show one gun: its picture and its animation data.</summary>
public sealed class GunInfoDowloading(int gunid)
{
    /// <summary>
    /// True until something fails, so it means success only once IsFinished is true.
    /// </summary>
    private bool downloadGunOK = true;
    private bool downloadGunTextureDone,
        downloadGunAnimDataDone;

    public int gunId => gunid;

    public bool IsDownloadOK() => downloadGunOK;

    public bool IsFinished() => downloadGunTextureDone && downloadGunAnimDataDone;

    public void StartDownload()
    {
        // An unknown id counts as finished and failed, so that a list of guns can go on to the
        // next.
        if (ConfigManager.instance.configItem.GetConfigByID(gunId) is not { } gun)
        {
            downloadGunOK = false;
            downloadGunTextureDone = true;
            downloadGunAnimDataDone = true;
            return;
        }

        VSystem game = VSystem.instance;
        downloadGunTextureDone = game.IsGunImageInCache(gun.picName) || BundleUtil.PackedGunImage(gun.picName) != null;
        if (!downloadGunTextureDone)
        {
            game.RequestDownloadGunImageFromCDN(
                gun.picName,
                () => downloadGunTextureDone = true,
                _ => (downloadGunOK, downloadGunTextureDone) = (false, true),
                false
            );
        }

        downloadGunAnimDataDone = BundleUtil.LoadGunObject(gun.animName, gun.prefabName) != null;
        if (!downloadGunAnimDataDone)
        {
            game.RequestDownloadGunAnimDataFromCDN(
                gun.animName,
                () => downloadGunAnimDataDone = true,
                _ => (downloadGunOK, downloadGunAnimDataDone) = (false, true),
                false
            );
        }
    }
}
