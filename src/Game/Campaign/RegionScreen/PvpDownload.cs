/*
 * Fetches the PvP bundles for a map icon and holds back the action that needs them. Require runs
 * the action at once if all is loaded; otherwise it stores the action with a wait, and starts a
 * download unless one is running. Step reads the shared status in BundleUtil, shows it on the icon
 * and the card, and calls Finish when no download runs. Finish then runs the action, asks to try
 * again, or drops the request if the player no longer waits.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Seasons;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>
/// PvP's harbour and fighters come in two bundles. The first click on its icon fetches them. The icon tells how far they are, and
/// a card does so in the middle of the screen while the player waits for them.
/// </summary>
internal sealed class PvpDownload : Component
{
    private const float CardHeight = 172f,
        DoorsWidth = 124f,
        ArrowWidth = 16f;
    private const int TextOffline = 5233,
        TextTryAgain = 5525;

    private static readonly string[] files = [NetworkInfos.CDN_SCENE_PVP_BUNDLE, NetworkInfos.CDN_FILE_PVP_BUNDLE];

    private SceneObject downloadInfo = null!,
        time = null!;
    private Label state = null!;
    private Meter progress = null!;
    private DownloadBar bar = null!;
    private SceneObject card = null!;
    /// <summary>
    /// The one pending action and the wait that guards it; a later Require replaces both.
    /// </summary>
    private (PlayerWait Wait, Action Then)? request;

    /// <summary>
    /// The two flags alone are not enough: firstBundle must be there too.
    /// </summary>
    private static bool IsReady => BundleUtil.IsLoadPVPBundle && BundleUtil.IsLoadPVPMap && BundleUtil.firstBundle != null;

    private static bool IsUnderWay =>
        BundleUtil.stPvPBundle == BundleUtil.DownloadStatus.ONDOWNLOADING
        || BundleUtil.stPvPScene == BundleUtil.DownloadStatus.ONDOWNLOADING;

    public static PvpDownload Add(SceneObject icon, SceneObject middle) =>
        icon.Add<PvpDownload>(download =>
        {
            // The icon must already have its IconTime label in its final place, since the controls
            // on the icon are laid out from that rect.
            download.time = icon.Child("IconTime")!;
            Area line = download.time.Get<Label>()!.Rect,
                words = line.Move(0f, 4f);
            download.downloadInfo = icon.AddSymbol(
                "DownloadInfo",
                "download",
                words.LeftPart(ArrowWidth).Centre(ArrowWidth, ArrowWidth).Move(-3f, 0f), // Long words fill the line.
                Palette.Signal
            ).Object;
            download.progress = icon.AddMeter("Progress", line.BottomPart(3f).Move(0f, 4f), 0f, Palette.Signal);
            download.state = icon.AddLabel("State", "", TypeScale.Caption, words, align: TextAlign.Centre);
            download.AddCard(middle);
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
            // A running download is joined without asking for a connection. Only a new one needs
            // that, and it is started below.
            request = (GuiManager.instance.Screens.BeginWait(), then);
            if (!IsUnderWay)
            {
                // Step lets the bar only grow, so a new try has to set it back to 0 itself.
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
        time.Active = IsReady;
        state.Object.Active = !IsReady;
        // The card is for a player who still waits; without one, a running download is shown on
        // the icon alone.
        card.Active = IsUnderWay && request is { Wait.IsOn: true };
        if (IsUnderWay)
        {
            // A bar does not go back.
            progress.Value = MathF.Max(progress.Value, DownloadManager.Instance.ProgressOfBundles(files, resumeSupport: true));
            // Cut, not rounded: 0.458 gives 45 %.
            state.Text = $"{Say("DOWNLOADING")} {(int)(progress.Value * 100f)} %";
            bar.Show(progress.Value, "");
        }
        else
        {
            state.Text = Say("DOWNLOAD");
            Finish();
        }
    }

    private void Finish()
    {
        // While the wait is behind a popup the request is kept, and a later step looks at it
        // again.
        if (request is var (wait, then) && !wait.IsBehindPopup)
        {
            // Cleared first, so that the next step does not run the action or ask a second time.
            request = null;
            if (wait.IsOn)
            {
                (IsReady ? then : () => AskToTryAgain(then))();
            }
        }
    }

    /// <summary>Regions without PvP hide its icon, but not the middle of the screen.</summary>
    protected override void Disabled() => card.Active = false;

    private void AddCard(SceneObject middle)
    {
        // Keeps 124 units free on the right and centres the card in the height of the rest.
        Area free = middle.Room().WithoutRight(DoorsWidth),
            place = free.Centre(free.Width, CardHeight);
        card = middle.AddPlate("PvpDownload", "panel", place).Object;
        Area column = card.Room().Inset(Metrics.Inset);
        card.AddLabel("Title", Say("PVP"), TypeScale.Heading, column.TopPart(26f));
        card.AddText("Text", Say("PvP is downloaded once, free of charge. Then it opens."), column.WithoutTop(32f).TopPart(60f));
        bar = new DownloadBar(card, column.BottomPart(DownloadBar.Height));
        card.Active = false;
    }

    /// <summary>
    /// Agreeing goes through Require from the start, so the bundles and the connection are checked
    /// anew.
    /// </summary>
    private void AskToTryAgain(Action then) => VSystem.Ask(VUtil.GetString(TextTryAgain), () => Require(then));
}
