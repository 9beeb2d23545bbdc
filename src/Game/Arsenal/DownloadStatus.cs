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
    private readonly List<string> bundles = [];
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
        bundles.Add(bundle);
        downloadingStatus.RequestShowLoading();
        return true;
    }

    /// <summary>
    /// Polled, because the request may be somebody else's. When all have ended and the owner has not cleared this, they have failed.
    /// </summary>
    protected override void Step()
    {
        if (IsWaiting && !bundles.Exists(VSystem.instance.IsFetching))
        {
            Show(waiting: false, failed: true);
        }
        else if (IsWaiting && DownloadManager.Existing is { } downloads)
        {
            downloadingStatus.SetFValueOnly(downloads.ProgressOfBundles(bundles.Select(BundleUtil.FileOf), false));
            downloadingStatus.SetDes(downloads.HasVisibleSize ? downloads.bundleDownloadDetail : Say("DOWNLOADING"));
        }
    }

    private void Show(bool waiting, bool failed)
    {
        downloadingStatus.Object.Active = waiting;
        errorObj.Active = failed;
        if (!waiting)
        {
            bundles.Clear();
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
