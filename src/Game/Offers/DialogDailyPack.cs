/*
 * Offers the share of a daily pack that is due and pays it when accepted. ShowMe finds the pack
 * and opens the window only if DayDue gives a day; Refresh shows that day, and BtnAcceptClick
 * checks again, pays, saves and closes. The player's localTimeStartDailyPacks entry has two
 * meanings, told apart by FirstStartDate: a small number counts the days still owed, a large one
 * is the file time of the first day.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>Hands over one day's share of a daily pack.</summary>
[Template("Prefab/UI/DialogDailyPack")]
public sealed class DialogDailyPack : GameScreen
{
    /// <summary>From here on a pack's count of owed days is an older save's file time of its first day.</summary>
    public const long FirstStartDate = 100;

    private const int TextReceived = 5173,
        TextDay = 5174;

    /// <summary>
    /// Stays null until ShowMe finds a pack, and becomes null again when it is given an unknown
    /// payment; Refresh and BtnAcceptClick then skip their work on the pack.
    /// </summary>
    private PackConfig? curConfig;
    /// <summary>
    /// Fixed when the window opens, so Refresh goes on showing the day that was offered even if
    /// DayDue has changed since.
    /// </summary>
    private long day;
    private Label lbReceived = null!,
        lbDayItem = null!,
        lbAmount = null!;
    private Sprite icon = null!;
    private Meter progress = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    /// <summary>The day of the pack that is owed today, counted from 1; none when nothing is.</summary>
    public static long? DayDue(PackConfig pack)
    {
        // A share is due only when at least one day has passed since the last; an unknown number
        // of days fails the test as well.
        if (!Game.isSubscriptionPackOnGoing(pack.paymentIdx) || Player.DaysSinceShareOf(pack.paymentIdx) is not > 0)
        {
            return null;
        }

        // For a 30 day pack, 30 owed gives day 1, 28 owed gives day 3, and 0 owed gives day 31,
        // which is past the end and so yields none. A file time counts from the first day instead:
        // two days later is day 3. Packs must stay shorter than FirstStartDate days, or their
        // count would be read as a file time.
        long owed = Player.localTimeStartDailyPacks[pack.paymentIdx];
        long number =
            owed < FirstStartDate ? pack.paymentParam - owed + 1 : Player.DaysSinceFirstShareOf(pack.paymentIdx)!.Value + 1;
        return number <= pack.paymentParam ? number : null;
    }

    /// <summary>Stays closed when nothing is owed.</summary>
    public void ShowMe(int paymentID)
    {
        curConfig = ConfigManager.instance.configBasicGamePack.GetConfigByPaymentIdx(paymentID);
        if (curConfig != null && DayDue(curConfig) is { } due)
        {
            day = due;
            Open();
        }
    }

    public void BtnAcceptClick()
    {
        // What is due is asked again at the press, because it may have changed while the window
        // stood open. The window closes in either case.
        if (curConfig is { } pack && DayDue(pack) != null)
        {
            // Only a count is lowered. A file time must stay as it is, since the day is worked out
            // from its distance to today.
            if (Player.localTimeStartDailyPacks[pack.paymentIdx] < FirstStartDate)
            {
                Player.localTimeStartDailyPacks[pack.paymentIdx]--;
            }

            Player.TakeShareOf(pack.paymentIdx);
            int amount = pack.getValueWithStore(Game.paymentStore);
            if (pack.typeA == PackConfig.Cash)
            {
                Game.AddGameMoney(amount, TradeFeature.Store);
            }
            else if (pack.typeA == PackConfig.Gold)
            {
                Game.AddPayMoney(amount, TradeFeature.Store);
                TrackingManager.LogReceiveGold(GoldReceivedSource.DAILY_IAP_PACK, pack.value, LogDashboard.FACEBOOK);
            }

            Game.SaveGame();
        }

        Close();
    }

    public override void Refresh()
    {
        // The meter has one segment for each day of the pack. The day is cast to float before
        // dividing, as whole numbers would give 0 until the last day; day 3 of 30 fills 0.1.
        if (curConfig is { } pack)
        {
            lbReceived.Text = VUtil.ParseString(TextReceived, [$"{day}/{pack.paymentParam}"]);
            lbDayItem.Text = VUtil.ParseString(TextDay, [day]);
            lbAmount.Text = $"+{VUtil.GetStringFormatNum(pack.value)}";
            icon.SpriteName = CardKit.SpriteOf(pack.icon);
            (progress.Segments, progress.Value) = (pack.paymentParam, (float)day / pack.paymentParam);
        }
    }

    protected override void Build()
    {
        // The labels and the icon start empty and the meter at 0, for Refresh to fill from the
        // pack.
        DialogFrame frame = AddFrame(Say("Daily rewards"), 560f, 370f);
        SceneObject box = frame.Object;
        Area top = frame.Body.TopPart(190f);
        box.AddLight("Rays", "rays", top.LeftPart(240f).Centre(280f, 250f), Palette.Signal, 0.3f);
        icon = box.AddSprite("Icon", "", top.LeftPart(240f).Centre(220f, 165f));
        Area words = top.WithoutLeft(270f).WithoutTop(34f);
        lbDayItem = box.AddLabel("Day", "", TypeScale.Heading, words.TopPart(30f));
        lbAmount = box.AddLabel("Amount", "", TypeScale.BigFigure, words.WithoutTop(30f).TopPart(60f), Palette.Signal);
        lbReceived = box.AddLabel("Received", "", TypeScale.Body, words.WithoutTop(90f).TopPart(26f), Palette.Ash);
        progress = box.AddMeter("Days", frame.Body.BottomPart(20f).WithoutBottom(8f), 0f, Palette.Signal);
        box.AddButton("BtnAccept", Say("Collect"), frame.ButtonPlaces(1)[0], BtnAcceptClick, ButtonKind.Primary);
    }

    /// <summary>A day that is paid for is not lost to the Escape key.</summary>
    protected override void OnBack() => BtnAcceptClick();
}
