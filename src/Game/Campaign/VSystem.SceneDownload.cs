using SableFen.Game.Campaign;

namespace SableFen.Game.Core;

/// <summary>One scene download runs at a time. It is marked here, so that a mission panel that opens later can join it.</summary>
public sealed partial class VSystem
{
    public CDNDownloadMap crtMapDownloading;

    /// <summary>The bundle's name; empty while none runs.</summary>
    public string currentSceneOnDownloading = "";

    /// <summary>A download that ended while no panel was watching must not block the next.</summary>
    public bool isSceneDownloading =>
        currentSceneOnDownloading.Length > 0
        && Net.DownloadManager.Existing is { } manager
        && Net.BundleUtil.FileOf(currentSceneOnDownloading) is var file
        && (manager.ConfigLoaded ? manager.IsDownloadBundle(file) : manager.IsUrlRequested(file));
}
