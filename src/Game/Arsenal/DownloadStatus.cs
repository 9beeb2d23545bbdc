using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>Stands in for a picture or model that is not here: the progress of its bundles, or that it cannot be had.</summary>
public sealed class DownloadStatus : Component
{
    private readonly List<string> files = [];
    private VMiniLoading downloadingStatus = null!;
    private SceneObject errorObj = null!;

    public bool IsWaiting => downloadingStatus.Object.Active;

    public bool HasFailed => errorObj.Active;

    public static DownloadStatus Add(SceneObject parent, Area place) =>
        parent.AddGroup("Download", place.Centre(280f, 70f)).Object.Add<DownloadStatus>(made => made.Build());

    public void Clear() => Show(waiting: false, failed: false);

    /// <summary>Waits for a bundle, or fails at once when it is neither reachable nor cached. True when it is worth requesting.</summary>
    public bool Await(string bundle)
    {
        if (HasFailed || !VSystem.instance.CanFetch(bundle))
        {
            Show(waiting: false, failed: true);
            return false;
        }

        Show(waiting: true, failed: false);
        files.Add(BundleUtil.FileOf(bundle));
        downloadingStatus.RequestShowLoading();
        return true;
    }

    /// <summary>A request was refused. That counts only for a bundle that is awaited and not on its way already.</summary>
    public void Refused(string bundle, int code)
    {
        if (!IsDestroyed && code != DownloadRefusal.AlreadyRunning && files.Contains(BundleUtil.FileOf(bundle)))
        {
            Show(waiting: false, failed: true);
        }
    }

    protected override void Step()
    {
        if (IsWaiting && DownloadManager.Existing is { } downloads)
        {
            downloadingStatus.SetFValueOnly(downloads.ProgressOfBundles(files, false));
            downloadingStatus.SetDes(downloads.HasVisibleSize ? downloads.bundleDownloadDetail : Say("DOWNLOADING"));
        }
    }

    private void Show(bool waiting, bool failed)
    {
        downloadingStatus.Object.Active = waiting;
        errorObj.Active = failed;
        if (!waiting)
        {
            files.Clear();
            downloadingStatus.ResetCurrent();
        }
    }

    private void Build()
    {
        Area room = Object.Room();
        downloadingStatus = VMiniLoading.Add(Object, "downloadingStatus", room.Centre(220f, VMiniLoading.Height));
        errorObj = Object.AddGroup("errorObj", room).Object;
        errorObj.AddSymbol("Symbol", "warning", room.TopPart(36f), Palette.Danger);
        errorObj.AddLabel("Text", Say("Download failed"), TypeScale.Strong, room.BottomPart(26f), align: TextAlign.Centre);
        Clear();
    }
}
