/*
 * Runs a map button through the download of one event and on to its screen. Add is the way to make
 * one, because it sets eventType and content before Build, and the other methods rely on both.
 * Step drives the EventDownload and redraws through ShowState when something has changed, while
 * OnClick acts on the same state. The download's Done and Failed events lead to Ready and Explain.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Events.BattlePass.EventButtonCtrl;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Notices;

/// <summary>
/// A button for one event that is downloaded: it offers the download, shows how far that is, and then leads to the event. A
/// download that fails is explained, and offered again.
/// </summary>
public sealed class HalloweenEventButton : Component
{
    public const float Width = 176f,
        Height = 64f;

    private const int TextStopped = 5579;

    private EventDownload content = null!;
    private Label lbDownload = null!,
        lbPercent = null!,
        time = null!;
    private Widget download = null!;
    private Sprite downloadIcon = null!,
        icon = null!;
    private TweenScale pulse = null!;
    private OncePerSecond countdown;
    /// <summary>
    /// The state and progress last drawn, which Step compares to avoid needless redrawing.
    /// </summary>
    private (EventState, float) shown;

    /// <summary>It does nothing until it is allowed to.</summary>
    public bool allowActive { get; set; } = true;

    public CDNEvent eventType { get; private set; }

    public EventState state => content.state;

    private static ServerConfigManager Server => ServerConfigManager.instance;

    public static HalloweenEventButton Add(SceneObject parent, string name, Area place, CDNEvent type)
    {
        // The click handler needs the component, which can only be added once the button exists.
        // The variable is captured while null and filled before Add returns, ahead of a player's
        // click.
        HalloweenEventButton? made = null;
        SceneObject button = parent.AddButton(name, "", place, () => made!.OnClick()).Object;
        return made = button.Add<HalloweenEventButton>(added =>
        {
            // The order matters: Build subscribes to the events of content, so content has to
            // exist by then.
            added.eventType = type;
            added.content = new EventDownload(type);
            added.Build();
        });
    }

    public void OnClick()
    {
        if (!allowActive)
        {
            return;
        }

        switch (state)
        {
            // While a download is under way no case matches, so further clicks do not start it
            // again.
            case EventState.NeedDownload:
                content.DownloadEvent();
                break;
            case EventState.Ready when eventType == CDNEvent.LAZYEVENT:
                GuiManager.instance.bigMap.OpenHalloweenEvent();
                break;
            case EventState.Ready:
                GuiManager.instance.bigMap.OpenCrossBowEvent();
                break;
        }
    }

    protected override void Step()
    {
        // While not allowed, the button also stops stepping its download, and its texts stay as
        // they were.
        if (!allowActive)
        {
            return;
        }

        content.Step();
        // Asked before the condition and kept in a local, so that the countdown is consulted on
        // every step, even when a change of state alone would call for a redraw.
        bool isDue = countdown.IsDue(Remaining());
        if (isDue || shown != (state, content.Progress))
        {
            shown = (state, content.Progress);
            ShowState();
        }
    }

    private void ShowState()
    {
        bool isReady = state == EventState.Ready,
            isUnderWay = state is EventState.Downloading or EventState.DownloadDone;
        // The download group and the time share the same strip of the face, so the time shows only
        // when the group is hidden.
        download.Object.Active = !isReady;
        time.Object.Active = isReady && Remaining() >= 0;
        lbDownload.Text = isUnderWay ? Say("DOWNLOADING") : Say("DOWNLOAD");
        // The cast cuts off the fraction: a progress of 0.999 reads 99%, and 100% appears only at
        // 1.
        lbPercent.Text = isUnderWay ? $"{(int)(content.Progress * 100f)}%" : "";
        // The icon lies within the space of the percentage, so it turns transparent while that is
        // shown.
        downloadIcon.Alpha = isUnderWay ? 0f : 1f;
        time.Text = VUtil.TimeToStringFull(Math.Max(0, Remaining()));
        time.Color = Remaining() >= EventTimeLeft.ShortTime ? Palette.Sea : Palette.Danger;
    }

    /// <summary>
    /// The live event ends by its controller's record; another event type takes its end from the
    /// server configuration. The result is negative once the end has passed, so ShowState clamps it
    /// for the text.
    /// </summary>
    private long Remaining() =>
        Countdown
            .LeftUntil(eventType == CDNEvent.LAZYEVENT ? VSystem.instance.lazyEventController.current.End : Server.endMonkeyEvent)
            .Ticks;

    private void Build()
    {
        SceneObject face = Object.Get<Button>()!.Face!;
        Area room = face.Room().Inset(Metrics.Small, Metrics.Hair),
            text = room.WithoutLeft(54f);
        icon = face.AddSprite("Icon", "", room.LeftPart(48f).Centre(44f, 44f));
        VUtil.SetIconForBattlePass(icon);
        face.AddLabel("Name", Say("Events"), TypeScale.Heading, text.TopPart(30f));
        time = face.AddLabel("Time", "", TypeScale.Strong, text.BottomPart(24f));
        download = face.AddGroup("Download", text.BottomPart(24f));
        Area line = download.LocalRect;
        lbDownload = download.Object.AddLabel("lbDownload", "", TypeScale.Caption, line.WithoutRight(40f), Palette.Signal);
        lbPercent = download.Object.AddLabel("lbPercent", "", TypeScale.Strong, line.RightPart(40f), align: TextAlign.Right);
        downloadIcon = download.Object.AddSymbol("DownloadIcon", "download", line.RightPart(20f), Palette.Signal);

        pulse = Tween.Of<TweenScale>(icon.Object);
        (pulse.From, pulse.To) = (Vector3.One, new Vector3(1.12f, 1.12f, 1f));
        (pulse.Duration, pulse.Style) = (0.5f, TweenStyle.PingPong);
        // The icon rests at its normal size until Ready starts the pulse, which swells it by 12
        // percent over half a second.
        pulse.On = false;
        content.Failed += Explain;
        content.Done += Ready;
    }

    /// <summary>
    /// Runs when the download reports that it is done. The map is told to check its event button
    /// again, and only the live event goes on to the login reward dialog.
    /// </summary>
    private void Ready()
    {
        pulse.PlayForward();
        GuiManager.instance.bigMap.CheckShowBtnEvent();
        if (eventType == CDNEvent.LAZYEVENT)
        {
            GuiManager.instance.bigMap.CallOpenLoginRewardDialog();
        }
    }

    /// <summary>
    /// The message is handed to PopupController as a callback instead of being opened here. Nothing
    /// in the button is reset: a new try depends on the download's own state being NeedDownload
    /// again.
    /// </summary>
    private static void Explain() =>
        PopupController.Instance.Push(
            _ => VSystem.Tell(VUtil.GetString(TextStopped)),
            POPUP_NAME.DOWNLOAD_CDN_FAILED,
            POPUP_TYPE.MESSAGEBOX,
            DISPLAY_TYPE.WORLDMAP
        );
}
