/*
 * Shows how much gold the piggy bank holds, fills a bar from the amount before the last victory to
 * the present one, and sells the contents. Check opens it from the result screen if the player's
 * record and the daily choice allow it, and OpenPiggyBank opens it on a click. The gold and its
 * maximum are read from the player's data each time; the popup itself holds only the earlier
 * amount and the tick for today. Closed writes that tick to the preferences, where MayShowToday
 * finds it.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>The popup of the piggy bank, which can be bought once it is half full.</summary>
[Template("Prefab/UI/PiggyBank/PiggyBankUINew")]
public sealed class PiggyBankUI : GameScreen
{
    public const float BuyAblePercent = 0.5f;
    public const string PiggyNotShowAdsKey = "Piggy_Not_Show_Ads";

    private const float FillDelay = 0.5f,
        FillSeconds = 1.5f;

    private Sprite pig = null!;
    private Label goldNum = null!,
        text = null!;
    private Label[] milestones = [];
    private Meter fill = null!;
    private Button buyButton = null!;
    private Toggle notShowAdsCheck = null!;
    /// <summary>
    /// Kept so that Show can stop a fill that is still running.
    /// </summary>
    private ValueTween? filling;

    /// <summary>The gold before the latest step.</summary>
    private int PreGoldNum;
    /// <summary>
    /// Follows the toggle while the popup is up, and is saved only in Closed.
    /// </summary>
    private bool notToday;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>Results and offers wait while it is up.</summary>
    public static bool IsPopupShowing => GuiManager.instance.Existing<PiggyBankUI>()?.IsOpen == true;

    /// <summary>After the latest victory.</summary>
    public static bool PopsUp => Player.PiggyBankRecord.CanShowPiggyBankPopup(Player.piggyBank_CurStep) && MayShowToday;

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    private static int CurGoldNum => Player.piggyBank_CurGoldAmount;

    private static int GoldMax => Player.PiggyBankRecord.GoldMax;

    /// <summary>
    /// Reads the day that Closed has stored. Without one it is -1, the same value that Closed
    /// stores for an empty box.
    /// </summary>
    private static bool MayShowToday => VUtil.CanShowAdsToday(Preferences.GetInt(PiggyNotShowAdsKey, -1));

    /// <summary>
    /// Exactly half is enough: of 300, 150 can be bought and 149 cannot.
    /// </summary>
    public static bool IsBuyAble() => CurGoldNum >= GoldMax * BuyAblePercent;

    /// <summary>No gold hides the maps' buttons.</summary>
    public static (int Gold, bool IsFull) GetPiggyBankGoldsOnWorldMap() =>
        Game.regionManager.IsPiggyBankUnlock() ? (CurGoldNum, CurGoldNum == GoldMax) : (0, false);

    /// <summary>Shows the pig on the result screen of a battle that it has grown with.</summary>
    public static void Check(SceneObject result, int goldBefore)
    {
        bool popsUp = PopsUp;
        // When the popup comes too, the card starts at the final amount and no coins fly, since
        // the popup's bar shows the same growth. Otherwise the coins make up the difference.
        PiggyBankIconCtrl.Add(result).Fill(popsUp ? CurGoldNum : goldBefore, CurGoldNum, CurGoldNum == GoldMax);
        if (popsUp)
        {
            GuiManager.instance.piggyBankUI.Show(goldBefore);
        }
    }

    /// <summary>
    /// Passes the present gold as the earlier amount, so the bar stays where it is. The daily
    /// choice does not matter here, because the player has asked for the popup.
    /// </summary>
    public static void OpenPiggyBank() => GuiManager.instance.piggyBankUI.Show(CurGoldNum);

    public void Show(int goldBefore)
    {
        (PreGoldNum, notToday) = (goldBefore, !MayShowToday);
        // The earlier gold and the tick are set before this, as Refresh puts the tick into the
        // toggle and the bar starts from that gold.
        Open();
        // Two fills at once would both write to the meter.
        filling?.Kill();
        // Without the cast, the whole-number division would give 0 for anything short of full; 120
        // of 300 has to be 0.4.
        fill.Value = (float)PreGoldNum / GoldMax;
        filling = ValueTween
            .Run(fill.Value, (float)CurGoldNum / GoldMax, FillSeconds, part => fill.Value = part)
            .Then(PopMilestone);
        (filling.Delay, filling.IsRealTime, filling.Owner) = (FillDelay, true, this);
    }

    public void PurchasePiggy()
    {
        PaymentController.instance.purchaseItemClick(Player.PiggyBankRecord.PurchaseID);
        // Does not wait for the store's answer. Closing also saves the tick for today.
        Close();
    }

    public override void Refresh()
    {
        ConfigPiggyBankRecord record = Player.PiggyBankRecord;
        bool isFull = CurGoldNum == GoldMax;
        pig.SpriteName = isFull ? "pack.piggy.full" : "pack.piggy";
        goldNum.Text = VUtil.GetStringFormatNum(CurGoldNum);
        text.Text = isFull
            ? Say("PIGGY BANK IS FULL")
            : Say("Every mission you win adds gold. Once it is half full, you can buy all the gold in it.");
        text.Color = isFull ? Palette.Signal : Palette.Ash;
        milestones[0].Text = VUtil.GetStringFormatNum(GoldMax / 2);
        milestones[1].Text = VUtil.GetStringFormatNum(GoldMax);
        buyButton.IsInteractable = IsBuyAble();
        // The record's own price is shown until the store can give one. ProductPrice then keeps
        // the button up to date by itself, while the line above decides by the gold alone whether
        // it can be pressed.
        ProductPrice.Show(buyButton, record.PurchaseID, CardKit.Plain(record.Price));
        notShowAdsCheck.Set(notToday);
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("PIGGY BANK"), 600f, 430f);
        StampNote.AddBelow(frame);
        Button close = frame.AddCloseButton(Close);
        SceneObject box = frame.Object;
        Area top = frame.Body.TopPart(200f).WithoutTop(Metrics.Small);
        box.AddLight("Rays", "rays", top.LeftPart(260f).Centre(300f, 260f), Palette.Signal, 0.3f);
        pig = box.AddSprite("Pig", "pack.piggy", top.LeftPart(260f).Centre(240f, 180f));
        Area words = top.WithoutLeft(284f).WithoutTop(Metrics.Margin);
        box.AddIcon("Coin", "gold", words.TopPart(64f).LeftPart(52f));
        goldNum = box.AddLabel("Gold", "", TypeScale.BigFigure, words.TopPart(64f).WithoutLeft(64f), Palette.Signal);
        text = box.AddText("Text", "", words.WithoutTop(76f));

        Area bar = frame.Body.WithoutTop(212f).TopPart(20f);
        fill = box.AddMeter("Fill", bar, 0f, Palette.Signal, segments: 20);
        box.AddFill("Half", bar.Centre(2f, 32f), Palette.Bone);
        Area marks = bar.Move(0f, -30f);
        // The order matters: Refresh and PopMilestone take the half mark at index 0 and the full
        // mark at index 1.
        milestones =
        [
            box.AddLabel("HalfFull", "", TypeScale.Figure, marks.Centre(100f, 24f), align: TextAlign.Centre),
            box.AddLabel("Full", "", TypeScale.Figure, marks.RightPart(100f).Centre(100f, 24f), align: TextAlign.Right),
        ];
        Area[] foot = frame.ButtonPlaces(2);
        // Changes the field only; nothing is stored until the popup closes.
        notShowAdsCheck = box.AddToggle("NotToday", foot[0].LeftPart(58f), false, on => notToday = on);
        box.AddLabel("NotTodayText", Say("Do not show again today"), TypeScale.Caption, foot[0].WithoutLeft(68f), Palette.Ash);
        buyButton = box.AddButton("BtnBuy", " ", foot[1], PurchasePiggy, ButtonKind.Primary);

        // It comes by itself with each victory.
        box.Add<ContinueKey>(key => key.Target = () => close.Object);
    }

    protected override void Subscribe()
    {
        Listen(LoadingManager.instance, nameof(LoadingManager.LoadingSceneStart), Close);
        // Closes after a grant of any product, not only of the piggy bank.
        Listen(Game, nameof(Game.PurchaseGranted), (Product _) => Close());
    }

    /// <summary>
    /// Taking the tick away stores -1 and so lifts an earlier choice. A popup opened by hand starts
    /// with the stored choice, so closing it untouched keeps the tick.
    /// </summary>
    protected override void Closed() => Preferences.SetInt(PiggyNotShowAdsKey, notToday ? VUtil.GetToday() : -1);

    private void PopMilestone()
    {
        // Runs when the bar has stopped. Below half there is nothing to celebrate, and a pig that
        // was full before has no mark left to reach.
        if (IsBuyAble() && PreGoldNum < GoldMax)
        {
            // The earlier gold picks the mark: growing from 140 to 160 of 300 pops the half mark,
            // and from 280 to 300 the full one.
            PiggyBankIconCtrl.Pop(milestones[PreGoldNum < GoldMax * BuyAblePercent ? 0 : 1].Object);
        }
    }
}
