/*
 * Draws one line of the exchange and carries out its purchase. EventController creates the row
 * once and binds it to a line through UpdateValue, which reads the counts from the profile and
 * sets the texts, meter and button. A click checks the conditions again, marks the line, gives the
 * reward, saves, and hands over to the controller's ShowReward, whose refresh comes back to
 * UpdateValue. The row keeps no counts of its own.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Exchange;

/// <summary>One line of the exchange: the items that it takes, how many there are, and the reward.</summary>
public sealed class EventItemController : Component
{
    /// <summary>
    /// EventController also spaces the rows by this, so the list follows when it changes.
    /// </summary>
    public const float Height = 84f;

    /// <summary>The icon of each reward, and what it gives when it is a boost.</summary>
    private static readonly Dictionary<eEventReward, (string Icon, BoostItems Boost)> rewards = new()
    {
        [eEventReward.PayMoney] = ("gold", BoostItems.None),
        [eEventReward.AidKit] = ("aidKit", BoostItems.None),
        [eEventReward.Grenades] = ("grenade", BoostItems.None),
        [eEventReward.InfiniteBullets] = ("infiniteBullets", BoostItems.NoLimitBullet),
        [eEventReward.BuffDamage] = ("damageBoost", BoostItems.IncreaseDamage50),
        [eEventReward.DoubleMoney] = ("doubleCash", BoostItems.DoubleGold),
        [eEventReward.NoReload] = ("noReload", BoostItems.NeverReload),
        [eEventReward.FireRate] = ("fireRateBoost", BoostItems.IncreaseFireSpeed30),
        [eEventReward.DoubleCritical] = ("doubleCritical", BoostItems.DoubleFatalRate),
        [eEventReward.NeverRepair] = ("unbreakable", BoostItems.NeverRepair),
    };

    /// <summary>
    /// Null until the first UpdateValue, and replaced by later ones; IsReached, IsExchanged and the
    /// click need it.
    /// </summary>
    private EventItemData data = null!;
    private EventController eventController = null!;
    private EventItemPicture item = null!;
    private Sprite rewardIcon = null!;
    private Label needed = null!,
        rewardNumber = null!;
    private Meter progress = null!;

    public Button BtnChange { get; private set; } = null!;

    private static VSystem Game => VSystem.instance;

    /// <summary>
    /// The mark shares the profile's dictionary with the item counts, under the line's own id: 1 is
    /// exchanged, 0 or no entry is open.
    /// </summary>
    private bool IsExchanged => ItemExchange.CountOf(data.vitualIDEventItem) == 1;

    /// <summary>
    /// Lines for the same item share one count, and none lowers it: 40 lanterns reach both a line
    /// of 10 and a line of 40.
    /// </summary>
    private bool IsReached => ItemExchange.CountOf(data.idEventItem) >= data.numberEventItem;

    public static EventItemController Add(SceneObject parent, string name, Area place) =>
        parent.AddPlate(name, "card", place).Object.Add<EventItemController>(made => made.Build());

    /// <summary>
    /// An empty text stands for a reward without an icon; UpdateValue and EventDialog then show no
    /// sprite.
    /// </summary>
    public static string IconOf(eEventReward reward) => rewards.TryGetValue(reward, out var known) ? known.Icon : "";

    public void UpdateValue(EventController controller, EventItemData shown, Texture? iconEvent)
    {
        (eventController, data) = (controller, shown);
        int owned = ItemExchange.CountOf(data.idEventItem);
        string icon = IconOf(data.rewardType);
        rewardIcon.SpriteName = icon == "" ? "" : Icons.SpriteName(icon);
        rewardNumber.Text = $"×{VUtil.GetStringFormatNum(data.numberReward)}";
        // The count stops at the threshold: 12 items on a line of 40 read 12/40, and 55 read
        // 40/40.
        needed.Text = $"{Math.Min(owned, data.numberEventItem)}/{data.numberEventItem}";
        // 12 of 40 fill the meter to 0.3. The cast prevents a whole-number division, which would
        // give 0 up to the threshold, and a threshold of 0 shows as full instead of dividing by
        // it.
        progress.Value = data.numberEventItem > 0 ? MathF.Min(1f, (float)owned / data.numberEventItem) : 1f;
        item.Show(iconEvent);
        // Set before the kind, which is chosen from it in the next line.
        BtnChange.IsInteractable = IsReached && !IsExchanged;
        BtnChange.SetKind(BtnChange.IsInteractable ? ButtonKind.Primary : ButtonKind.Second);
        BtnChange.SetText(IsExchanged ? Say("received") : Say("Exchange"));
    }

    /// <summary>Marks, pays and saves in one write. The items stay.</summary>
    public void BtnChangeClick()
    {
        // Checked again because the button shows the state of the last redraw, and the exchange
        // may have ended since.
        if (!Game.ItemExchange.isActive() || !IsReached || IsExchanged)
        {
            return;
        }

        // The mark comes before the reward and both before the save, so the saved profile holds
        // the two together and a second click stops at the check above.
        Game.userData.eventItems[data.vitualIDEventItem] = 1;
        Give(data.rewardType, data.numberReward);
        Game.SaveChange();
        eventController.ShowReward(data);
    }

    private static void Give(eEventReward reward, int number)
    {
        // Money, aid kits and grenades have their own methods and are caught before the default;
        // their boost in the table is None and is never given out.
        switch (reward)
        {
            case eEventReward.PayMoney:
                Game.AddPayMoney(number, TradeFeature.Event);
                break;
            case eEventReward.AidKit:
                Game.UpdateAidKit(TradeFeature.Event, number, invi: true);
                break;
            case eEventReward.Grenades:
                Game.UpdateGrenades(TradeFeature.Event, number, invi: true);
                break;
            default:
                // The rest are boosts, found in the table: BuffDamage, for example, gives
                // IncreaseDamage50. A new boost needs only an entry there, while another kind of
                // reward needs its own case.
                if (rewards.TryGetValue(reward, out var known))
                {
                    Game.AddBoostItems(known.Boost, number, invi: true);
                }

                break;
        }
    }

    private void Build()
    {
        // Split from the right: 150 for the button, a gap, 150 for the reward. The state gets what
        // remains between the picture and the arrow; its 300 is those two widths, and its 40
        // leaves room for the arrow.
        Area room = Object.Room().Inset(Metrics.Gap, Metrics.Small),
            button = room.RightPart(150f),
            reward = room.WithoutRight(150f + Metrics.Gap).RightPart(150f),
            state = room.WithoutLeft(68f + Metrics.Gap).WithoutRight(300f + 2f * Metrics.Gap + 40f);
        item = EventItemPicture.Add(Object, room.LeftPart(68f).Centre(60f, 60f));
        needed = Object.AddLabel("Needed", "", TypeScale.Figure, state.Centre(state.Width, 40f).TopPart(26f));
        progress = Object.AddMeter("Progress", state.Centre(state.Width, 40f).BottomPart(8f), 0f, Palette.Signal);
        // A strip of no width at the reward's left edge, moved 26 to the left, gives the centre of
        // the arrow, which so covers 14 to 38 left of that edge.
        Object.AddSymbol("Arrow", "arrow", reward.LeftPart(0f).Move(-26f, 0f).Centre(24f, 24f), Palette.Ash);
        rewardIcon = Object.AddSprite("Reward", "", reward.LeftPart(64f).Centre(56f, 56f));
        rewardNumber = Object.AddLabel("RewardNumber", "", TypeScale.Heading, reward.WithoutLeft(72f));
        // The caption is only a placeholder; UpdateValue writes the real one.
        BtnChange = Object.AddButton("BtnChange", " ", button.Centre(button.Width, 50f), BtnChangeClick);
        BtnChange.Object.Add<ContinueKey>();
    }
}
