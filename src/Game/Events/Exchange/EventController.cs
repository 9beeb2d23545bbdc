/*
 * Runs the exchange's dialog: a head with the item's picture, the count and the time left, over a
 * scrolled list with a row for each line of the description. ShowEvent prepares the counts and
 * opens the screen, and Refresh then fills it from ItemExchange. A row that has paid its reward
 * calls back ShowReward, which shows the reward and redraws the rows. Step closes the screen when
 * the exchange ends.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Exchange;

/// <summary>The item exchange: how many items were collected, and what each count is worth. It closes with the event.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/EventController")]
public sealed class EventController : GameScreen
{
    private const float Width = 760f,
        HeadHeight = 66f;

    private DialogFrame frame = null!;
    private EventItemPicture iconItem = null!;
    private Label numberItemsCollected = null!,
        dropItemIn = null!;
    private ScrollView list = null!;
    private WidgetList<EventItemController> rows = null!;
    private OncePerSecond countdown;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public override SubMapState MapState => SubMapState.MAP_STATE_EVENT;

    public IReadOnlyList<EventItemController> listEventItems => rows;

    public EventDialog eventDialog { get; private set; } = null!;

    private static ItemExchange Exchange => VSystem.instance.ItemExchange;

    /// <summary>
    /// Time until items stop dropping. Step closes the screen by a different date, the end of
    /// exchanging, so the screen can stay open after this one has passed.
    /// </summary>
    private static long TicksLeft => Countdown.LeftUntil(Exchange.eventData.endDateItemDropping).Ticks;

    public void ShowEvent()
    {
        if (Exchange.isActive())
        {
            // Must come before the rows are drawn: for an item never counted it sets the count and
            // the marks of all lines to 0, and the rows read both.
            Exchange.BeginCount();
            Open();
            list.Reset();
        }
    }

    public void HideEvent() => Close();

    public override void Refresh()
    {
        numberItemsCollected.Text = VUtil.GetStringFormatNum(Exchange.Collected);
        iconItem.Show(Exchange.iconEventTex);
        ShowTimeLeft();
        UpdateRequireList();
    }

    public void UpdateRequireList()
    {
        // Rows are bound to the lines anew each time, because the profile's description can be
        // replaced and with it the number of lines.
        rows.Show(Exchange.eventData.requireList, (row, line) => row.UpdateValue(this, line, Exchange.iconEventTex));
        list.Measure();
    }

    internal void ShowReward(EventItemData line)
    {
        eventDialog.Show(EventItemController.IconOf(line.rewardType), VUtil.GetStringFormatNum(line.numberReward));
        // The line's mark is already set when the row calls this, so the redraw turns its button
        // to "received" behind the dialog.
        Refresh();
    }

    protected override void Build()
    {
        frame = AddFrame(Say("Item exchange"), Width, 532f);
        frame.AddCloseButton(HideEvent);
        SceneObject head = frame.Object.AddPlate("Head", "well", frame.Content.TopPart(HeadHeight)).Object;
        Area line = head.Room().Inset(Metrics.Gap, Metrics.Hair);
        iconItem = EventItemPicture.Add(head, line.LeftPart(56f).Centre(56f, 56f));
        numberItemsCollected = head.AddLabel("Collected", "", TypeScale.Headline, line.WithoutLeft(72f).LeftPart(130f));
        dropItemIn = head.AddLabel("DropItemIn", "", TypeScale.Strong, line.WithoutLeft(210f), Palette.Sea, TextAlign.Right);
        list = frame.Object.AddScroll("List", frame.Content.WithoutTop(HeadHeight + Metrics.Gap));
        SceneObject content = list.Content;
        // Builds a row when its index is first needed. Row 0 is at the top and each further one
        // lies its height, 84, and a small gap lower; row 2 is moved down by twice that sum.
        rows = new(index =>
            EventItemController.Add(
                content,
                $"Row{index}",
                content.Room().TopPart(EventItemController.Height).Move(0f, -index * (EventItemController.Height + Metrics.Small))
            )
        );
        eventDialog = EventDialog.Add(Object);
    }

    /// <summary>
    /// The item's picture is downloaded and may come while the screen is open; without this the
    /// gift would stay until the next redraw.
    /// </summary>
    protected override void Subscribe() => Listen(Exchange, nameof(Exchange.IconArrived), Refresh);

    /// <summary>
    /// Without the closing tween, so that a reward left open does not show when the screen opens
    /// again.
    /// </summary>
    protected override void Closed() => eventDialog.Rest();

    protected override void OnBack()
    {
        // Back closes the reward first, and the whole screen only when no reward is up.
        if (eventDialog.isActive)
        {
            eventDialog.Hide();
        }
        else
        {
            HideEvent();
        }
    }

    protected override void Step()
    {
        // Asked on each step, since the end date can pass, or the profile's description change,
        // while the player looks on.
        if (!Exchange.isActive())
        {
            Close();
        }
        else if (countdown.IsDue(TicksLeft))
        {
            ShowTimeLeft();
        }
    }

    private void ShowTimeLeft() =>
        dropItemIn.Text = string.Format(Say("Zombies drop items for {0}"), VUtil.TimeToString(TicksLeft));
}
