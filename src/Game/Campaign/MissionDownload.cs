/*
 * Follows one scene's bundle from missing, through cached on the device, to loaded. A panel first
 * names the scene through one of the two Battle methods; Focus then sets the widgets, and GoOn
 * loads a cached bundle or joins a running download. Otherwise the player's click leads to
 * StartDownload. Both ways end in LoadOrDownloadScene, which waits for the manager, updates the
 * state and raises Changed. The marks for the current download live in VSystem, so they outlast a
 * change of focus here.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign;

/// <summary>
/// The part of a mission panel that fetches the scene of an endless or sniper battle: a description, a button and a bar.
/// The panel around it shows its rewards while <see cref="IsDownloaded"/>, and its start button while <see cref="IsReady"/>.
/// </summary>
public sealed class MissionDownload : Component
{
    public const string EndlessScene = "Railroad";

    private const int TextOffline = 5230;
    private const int TextNeedsDownload = 5515;
    private const int TextTryAgain = 5525;
    private const int TextBusy = 5574;

    private Label downloadDescription = null!;
    private Button btnDownload = null!;
    private DownloadBar progressDownload = null!;

    private CDNDownloadMap kind;
    /// <summary>
    /// Empty until a panel names a scene, and again for a place without a bundle.
    /// </summary>
    private string currentSceneNameOnDownloadFocus = "";
    /// <summary>
    /// The load under way or, after a failure, the network check that precedes the offer to retry.
    /// </summary>
    private Routine? waiting;

    /// <summary><see cref="IsDownloaded"/> or <see cref="IsReady"/> may have changed.</summary>
    public event Action? Changed;

    /// <summary>
    /// True also for a bundle that is cached but not yet loaded, when IsReady is still false. Once
    /// a load ends, the two agree.
    /// </summary>
    public bool IsDownloaded { get; private set; }

    /// <summary>The scene's bundle has been loaded in this run.</summary>
    public bool IsReady => DownloadManager.Existing?.GetWWW(File) != null;

    private static VSystem Game => VSystem.instance;

    private string File => BundleUtil.FileOf(currentSceneNameOnDownloadFocus);

    public static MissionDownload Add(SceneObject parent, Area place)
    {
        SceneObject group = parent.AddGroup(nameof(MissionDownload), place).Object;
        return group.Add<MissionDownload>(made =>
        {
            // Button and bar share this strip, so ShowWidgets is never asked to show both.
            Area foot = group.Room().BottomPart(58f);
            made.downloadDescription = group.AddText(
                "Description",
                VUtil.GetString(TextNeedsDownload),
                group.Room().WithoutBottom(58f + Metrics.Gap)
            );
            made.btnDownload = group.AddButton("BtnDownload", Say("DOWNLOAD"), foot, made.OnDownloadClick, ButtonKind.Primary);
            made.progressDownload = new DownloadBar(group, foot.Centre(foot.Width, DownloadBar.Height));
            made.ShowWidgets(description: false, button: false, progress: false);
        });
    }

    public void BattleEndlessCDNMode() => Focus(CDNDownloadMap.ENDLESS, EndlessScene);

    /// <summary>A place that is no sniper's has no bundle, and its button starts nothing.</summary>
    public void BattleSniperCDNMode(SceneID place) =>
        Focus(
            CDNDownloadMap.SNIPER,
            place switch
            {
                SceneID.ChinaTown => "EVR_ChinaTown",
                SceneID.ChinaTownView_2 => "EVR_ChinaTown_Cam02",
                _ => "",
            }
        );

    public void OnDownloadClick()
    {
        // The order decides which message is seen: a running download is reported even when the
        // network is gone. With no scene named, the click does nothing.
        if (Game.isSceneDownloading)
        {
            QueueMessage(TextBusy);
        }
        else if (!Game.isNetworkAvailable)
        {
            QueueMessage(TextOffline);
        }
        else if (currentSceneNameOnDownloadFocus.Length > 0)
        {
            // Reset here and not in StartDownload, because GoOn also calls that to join a download
            // whose progress should stand.
            Game.downloadCDNCurrentProcess = 0;
            StartDownload();
        }
    }

    /// <summary>Its panel names the place while it opens, when nothing can start here yet.</summary>
    protected override void Enabled() => GoOn();

    private static void QueueMessage(int text) =>
        PopupController.Instance.Push(
            _ => VSystem.Tell(VUtil.GetString(text)),
            POPUP_NAME.UPLOADFAIL,
            POPUP_TYPE.MESSAGEBOX,
            DISPLAY_TYPE.ANYWHERE
        );

    private void Focus(CDNDownloadMap map, string sceneName)
    {
        // The routine reads the focused name at every step, so it has to stop before the name
        // changes, or it would carry on with the new scene. The manager is not told to stop, and
        // the marks in VSystem stay, so returning to the scene can join its download.
        waiting?.Stop();
        kind = map;
        currentSceneNameOnDownloadFocus = sceneName;
        // A bundle that is already loaded counts without a look at the cache.
        IsDownloaded = IsReady || DownloadManager.Instance.IsBundleCached(File);
        ShowWidgets(description: !IsDownloaded, button: !IsDownloaded, progress: false);
        if (Object.ActiveInScene)
        {
            GoOn();
        }

        Changed?.Invoke();
    }

    /// <summary>Loads what is on the device, or joins the download that is under way.</summary>
    private void GoOn()
    {
        // A cached bundle loads without a bar and without setting the marks of a download. A scene
        // that is neither cached nor being fetched waits for the click.
        if (IsDownloaded && !IsReady)
        {
            waiting = StartRoutine(LoadOrDownloadScene());
        }
        else if (Game.isSceneDownloading && Game.currentSceneOnDownloading == currentSceneNameOnDownloadFocus)
        {
            StartDownload();
        }
    }

    private void StartDownload()
    {
        // Ends an earlier wait or network check, so that two routines do not report on the same
        // scene.
        waiting?.Stop();
        Game.crtMapDownloading = kind;
        Game.currentSceneOnDownloading = currentSceneNameOnDownloadFocus;
        ShowWidgets(description: true, button: false, progress: true);
        waiting = StartRoutine(LoadOrDownloadScene());
    }

    private void ShowWidgets(bool description, bool button, bool progress)
    {
        downloadDescription.Object.Active = description;
        btnDownload.Object.Active = button;
        progressDownload.Object.Active = progress;
    }

    private IEnumerator<Wait> LoadOrDownloadScene()
    {
        DownloadManager manager = DownloadManager.Instance;
        TrackingManager.LogBeginDownloadCDN(currentSceneNameOnDownloadFocus, LogDashboard.FACEBOOK);
        manager.StartDownload(File);
        while (manager.AreComing(File))
        {
            // Hidden while a cached bundle loads, so progress is worked out only for a download on
            // show.
            if (progressDownload.Object.Active)
            {
                float share = manager.ProgressOfBundles([File], resumeSupport: true);
                progressDownload.Show(share, manager.HasVisibleSize ? $"( {manager.bundleDownloadDetail} )" : "");
            }

            yield return Wait.Frame;
        }

        manager.StopDownload(File); // A request that waits for a list which did not come.
        // Clears the marks only if they still name this scene; a silent load from the cache must
        // not wipe those of another scene's download.
        if (Game.currentSceneOnDownloading == currentSceneNameOnDownloadFocus)
        {
            Game.crtMapDownloading = CDNDownloadMap.NONE;
            Game.currentSceneOnDownloading = "";
        }

        // A cached bundle that failed to load loses its downloaded state here, which brings the
        // description and the button back.
        IsDownloaded = IsReady;
        TrackingManager.LogEndDownloadCDN(
            currentSceneNameOnDownloadFocus,
            !IsReady,
            IsReady ? "" : "Bundle null",
            LogDashboard.FACEBOOK
        );
        ShowWidgets(description: !IsReady, button: !IsReady, progress: false);
        // Raised after the state and the widgets are settled, so listeners read the final values.
        Changed?.Invoke();
        if (!IsReady)
        {
            // Kept in the same field as the load, so a change of focus also cancels the check and
            // its question.
            waiting = StartRoutine(Game.QuickCheckNetwork(OfferRetry));
        }
    }

    private void OfferRetry(bool online)
    {
        if (online)
        {
            // Agreeing counts as a fresh click and passes the busy and network checks again.
            VSystem.Ask(VUtil.GetString(TextTryAgain), OnDownloadClick);
        }
        else
        {
            VSystem.Tell(VUtil.GetString(TextOffline));
        }
    }
}
