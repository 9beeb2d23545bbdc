/*
 * Fills the card that stands for one week of the crossbow mini events and keeps its countdown
 * running. Add creates the component and Build lays out its parts empty; SetUp must follow, since
 * it is what gives the card its week, status, picture and texts. From then on Step redraws the
 * time when its once-per-second check allows. The status is read only in SetUp, so when a
 * countdown runs out the card does not change itself: it asks the controller for the next mini
 * event and the event's screen to update.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Crossbow;

/// <summary>The card of one week: what is played in it, and when.</summary>
public sealed class EventGunTrialMiniItem : Component
{
    private const int TextEnds = 5583,
        TextStarts = 5584;

    private Button card = null!;
    private Sprite picture = null!;
    private Label title = null!,
        description = null!,
        time = null!;
    private Sprite goHighlight = null!,
        goClose = null!,
        goComing = null!;
    private Fill shade = null!;
    private OncePerSecond countdown;

    public MiniEventWeek eventWeek { get; private set; }

    /// <summary>
    /// Finished until SetUp runs, so a click before that does nothing.
    /// </summary>
    public MiniEventStatus status { get; private set; } = MiniEventStatus.Finished;

    public static EventGunTrialMiniItem Add(SceneObject parent, int index, Area place) =>
        parent.AddGroup($"Week{index}", place).Object.Add<EventGunTrialMiniItem>(made => made.Build());

    public void SetUp(MiniEventWeek eventweek)
    {
        eventWeek = eventweek;
        status = LazyEventController.GetMiniEventStatus(eventweek);
        // A week without info or gameplay is shown as ShotTarget, so picture, name and description
        // are still asked for with a valid kind.
        MiniEventGameplay play = LazyEventController.GetMiniEventInfo(eventweek)?.gameplay ?? MiniEventGameplay.ShotTarget;
        picture.ShowMiniEvent(LazyEventController.GetMiniEventSpriteName(play));
        title.Text = LazyEventController.GetMiniGameName(play);
        description.Text = LazyEventController.GetMiniGameDes(play);
        bool isActive = status == MiniEventStatus.Active,
            isComing = status == MiniEventStatus.Incoming;
        goHighlight.Object.Active = isActive;
        goComing.Object.Active = isComing;
        goClose.Object.Active = status == MiniEventStatus.Finished;
        // The shade lies over the picture of a finished or coming week; only the active one shows
        // clear.
        shade.Object.Active = !isActive;
        title.Color = isActive ? Palette.Signal : Palette.Ash;
        card.IsInteractable = isActive;
        ShowTime();
    }

    public void OnClick()
    {
        // Tested here as well as through IsInteractable, so only the active week can start a game.
        if (status == MiniEventStatus.Active)
        {
            GuiManager.instance.eventGunTrial.MiniGameClick(eventWeek);
        }
    }

    /// <summary>Until the week's end, and before it until its beginning.</summary>
    private TimeSpan TimeLeft
    {
        get
        {
            (DateTime start, DateTime end) = LazyEventController.TimesOf(eventWeek);
            // An active week counts to its end, the others to their start. For a finished week the
            // value only paces Step, as ShowTime prints a fixed word for it.
            return Countdown.LeftUntil(status == MiniEventStatus.Active ? end : start);
        }
    }

    protected override void Step()
    {
        if (countdown.IsDue(TimeLeft.Ticks))
        {
            ShowTime();
        }
    }

    private void ShowTime()
    {
        long ticks = TimeLeft.Ticks;
        switch (status)
        {
            // The guard covers both statuses and must stand before the plain cases. At -1 ticks
            // the week has passed its mark and the event moves on, while 0 is still printed as a
            // time. The label keeps its old text in this branch.
            case MiniEventStatus.Active or MiniEventStatus.Incoming when ticks < 0:
                LazyEventController.ActiveNextMiniEvent();
                GuiManager.instance.eventGunTrial.UpdateMiniEvent();
                break;
            case MiniEventStatus.Active:
                time.Text = string.Format(VUtil.GetString(TextEnds), VUtil.TimeToStringFull(ticks));
                break;
            case MiniEventStatus.Incoming:
                time.Text = string.Format(VUtil.GetString(TextStarts), VUtil.TimeToStringFull(ticks));
                break;
            default:
                time.Text = Say("Ended");
                break;
        }
    }

    private void Build()
    {
        Area room = Object.Room(),
            inside = room.Inset(Metrics.Small);
        card = Object.AddCard("Card", room, OnClick);
        goHighlight = Object.AddPlate("goHighlight", "card.selected", room);
        // Height follows from the width by the proportions of the scene pictures, so they are not
        // stretched; the texts take what is left below.
        float height = inside.Width * MiniEventSprites.SceneHeight / MiniEventSprites.SceneWidth;
        Area top = inside.TopPart(height),
            text = inside.WithoutTop(height + Metrics.Gap).Inset(Metrics.Small, 0f);
        picture = Object.AddSprite("Picture", "", top);
        shade = Object.AddFill("Shade", top, Palette.Ink, 0.62f);
        // Check and lock share one place, which works because SetUp shows at most one of them.
        Area mark = top.Centre(54f, 54f);
        goClose = Object.AddSymbol("goClose", "check", mark, Palette.Ash);
        goComing = Object.AddSymbol("goComing", "lock", mark, Palette.Ash);
        title = Object.AddLabel("Title", "", TypeScale.Heading, text.TopPart(30f), align: TextAlign.Centre);
        description = Object.AddText("Description", "", text.WithoutTop(38f).WithoutBottom(38f));
        description.Align = TextAlign.Centre;
        time = Object.AddLabel("Time", "", TypeScale.Strong, text.BottomPart(34f), align: TextAlign.Centre);
    }
}
