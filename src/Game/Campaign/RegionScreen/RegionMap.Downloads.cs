using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Services;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>
/// Every region but the first is downloaded before it is played. The screen only watches: a transfer goes on while another
/// page or screen is shown, and is joined again when its region comes back.
/// </summary>
public sealed partial class RegionMap
{
    private const int TextOffline = 5233;
    private const int TextTryAgain = 5525;

    private Routine? watching;

    public enum UI_CDNStatus
    {
        SMALL_FREEZE,
        READY_TO_PLAY,
        REQUEST_DOWNLOAD,
        ON_DOWNLOADING,
    }

    public UI_CDNStatus CDNStatus { get; private set; }

    public bool IsCDNDownloading => CDNStatus == UI_CDNStatus.ON_DOWNLOADING && watching is { IsOver: false };

    private static string[] Files => RegionBundles.Files(curRegionId);

    /// <summary>Tells a region that has left the cache from one that was never fetched.</summary>
    private static string DownloadedKey => "cdn_" + RegionBundles.SceneName(curRegionId);

    public bool IsRegionReadyToPlay() => curRegionId == 1;

    /// <summary>Chooses the panel for the region on display.</summary>
    public void CheckingCDNRegionStatus()
    {
        watching?.Stop();
        if (IsRegionLock() || IsRegionReadyToPlay() || RegionBundles.AreLoaded(curRegionId))
        {
            UI_CDNInteractive(UI_CDNStatus.READY_TO_PLAY);
        }
        else
        {
            QuickLoadSceneFromCacheIfExist(Files);
        }
    }

    /// <summary>The download button.</summary>
    public void DownloadCDNClick()
    {
        if (!VSystem.instance.isNetworkAvailable)
        {
            VSystem.Tell(VUtil.GetString(TextOffline));
            return;
        }

        TrackingManager.LogBeginDownloadCDN(NameOf(Files), LogDashboard.FACEBOOK);
        WatchDownload();
    }

    /// <summary>Shows the latest region, which a win may have opened, and starts its download when it needs one.</summary>
    public void NextRegionAndDownload()
    {
        ChangeRegion(GetLastestUnlockedRegionId(), false);
        if (btnDownload.Object.ActiveInScene)
        {
            DownloadCDNClick();
        }
    }

    private static string NameOf(string[] files) => string.Join('-', files.Select(Path.GetFileNameWithoutExtension));

    private void QuickLoadSceneFromCacheIfExist(string[] files)
    {
        DownloadManager manager = DownloadManager.Instance;
        if (manager.WithAncestors(files).TrueForAll(manager.IsBundleCached))
        {
            UI_CDNInteractive(UI_CDNStatus.SMALL_FREEZE);
            watching = StartRoutine(LoadSceneFromCache(files));
        }
        else if (Array.Exists(files, manager.IsDownloadBundle))
        {
            WatchDownload();
        }
        else
        {
            UI_CDNInteractive(UI_CDNStatus.REQUEST_DOWNLOAD);
            watching = manager.ConfigLoaded ? null : StartRoutine(AwaitList(manager));
        }
    }

    /// <summary>Only the list knows what is cached, and what is on offer at all.</summary>
    private IEnumerator<Wait> AwaitList(DownloadManager manager)
    {
        yield return Wait.Until(() => manager.ConfigLoaded);
        CheckingCDNRegionStatus();
    }

    private void WatchDownload()
    {
        watching?.Stop();
        UI_CDNInteractive(UI_CDNStatus.ON_DOWNLOADING);
        watching = StartRoutine(DownloadSceneFromCloud(Files));
    }

    private IEnumerator<Wait> LoadSceneFromCache(string[] files)
    {
        DownloadManager manager = DownloadManager.Instance;
        Array.ForEach(files, file => manager.StartDownload(file));
        yield return Wait.Until(() => !Array.Exists(files, manager.IsDownloadBundle));
        UI_CDNInteractive(RegionBundles.AreLoaded(curRegionId) ? UI_CDNStatus.READY_TO_PLAY : UI_CDNStatus.REQUEST_DOWNLOAD);
    }

    private IEnumerator<Wait> DownloadSceneFromCloud(string[] files)
    {
        DownloadManager manager = DownloadManager.Instance;
        Array.ForEach(files, file => manager.StartDownload(file));
        while (manager.AreComing(files))
        {
            UpdateDownloading(manager.ProgressOfBundles(files, resumeSupport: true), isMoving: !manager.IsSilent(files));
            yield return Wait.Frame;
        }

        Array.ForEach(files, manager.StopDownload); // Requests that wait for a list which did not come.
        EndDownload(files, RegionBundles.AreLoaded(curRegionId));
    }

    private void EndDownload(string[] files, bool arrived)
    {
        TrackingManager.LogEndDownloadCDN(NameOf(files), !arrived, arrived ? "" : "Bundle null", LogDashboard.FACEBOOK);
        if (arrived)
        {
            Preferences.SetInt(DownloadedKey, 1);
            Preferences.Save();
            UI_CDNInteractive(UI_CDNStatus.READY_TO_PLAY);
            return;
        }

        CheckingCDNRegionStatus();
        if (btnDownload.Object.ActiveInScene)
        {
            desRequestDownloadScene.Text = VUtil.GetString(TextTryAgain);
        }
    }
}
