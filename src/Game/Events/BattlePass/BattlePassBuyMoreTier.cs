/*
 * Runs the dialog that sells battle pass tiers. Show starts at one tier; the step buttons change
 * numOfTierBuy and call Refresh, which works out the price, the texts and the reward preview for
 * that number. Buying charges the stored price, raises the tier only if the gold was spent, and
 * saves. After a sale the dialog closes, and the player, the quests, the tracking and the event
 * screen are told.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.BattlePass;

/// <summary>Sells tiers for gold: one for each token that is missing. The tokens held lower the price and are kept.</summary>
[Template("Prefab/UI/Event/BattlePass/BattlePassBuyMoreTier")]
public sealed class BattlePassBuyMoreTier : GameScreen
{
    private const int TextReached = 7010,
        TextTakesYouTo = 10662,
        BigStep = 5;
    private const int Columns = 5;

    private Label lbTierBuy = null!,
        lbDesc = null!;
    private PriceButton btnBuy = null!;
    private RewardShelf rewards = null!;
    private Button btnLess = null!,
        btnLessFive = null!;

    public int numOfTierBuy { get; private set; } = 1;

    /// <summary>
    /// Set by Refresh alone and charged as it stands by OnPurchaseMoreTier, so a change of
    /// numOfTierBuy must be followed by a Refresh.
    /// </summary>
    public int price { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    public void Show()
    {
        // Without this, a second Show would start from the number chosen the last time.
        numOfTierBuy = 1;
        Open();
    }

    public void MoreTier() => _MoreTier(1);

    public void MoreFiveTier() => _MoreTier(BigStep);

    public void LessTier() => _LessTier(1);

    public void LessFiveTier() => _LessTier(BigStep);

    public void OnPurchaseMoreTier()
    {
        // Worked out once, before the tier changes, and compared again after saving to tell
        // whether the sale went through: at tier 12 with 3 to buy it is 15.
        int tier = Player.battlePassTier + numOfTierBuy;

        if (price > 0)
        {
            Game.AddPayMoney(-price, TradeFeature.EventBP);
        }

        // A price of 0 skips the payment above, so isSpentGoldSuccess would say nothing about this
        // purchase; that is why 0 is tested first.
        if (price == 0 || Game.isSpentGoldSuccess)
        {
            Player.battlePassTier = tier;
        }

        Game.SaveChange();
        if (Player.battlePassTier != tier)
        {
            return; // The dialog of what is missing has opened.
        }

        Close();
        VSystem.Tell(VUtil.ParseString(TextReached, [tier]));
        Game.questManager.CheckProperty(QuestType.ReachTierBP, tier);
        Game.trackingManager.LogFirebase_BattlePass_PurchaseTier(tier, numOfTierBuy, price);
        GuiManager.instance.battlePassEvent.UpdateStatus();
        Game.CallLazyEventTokensChange();
    }

    public override void Refresh()
    {
        // The range starts at the first tier still to be gained: at tier 12 with 3 to buy, price
        // and rewards cover 13 to 15.
        int from = Player.battlePassTier + 1,
            to = Player.battlePassTier + numOfTierBuy;
        price = Game.lazyEventController.GetForm4UpgradeTierPrice(from, to);
        lbTierBuy.Text = $"{numOfTierBuy}";
        lbDesc.Text = VUtil.ParseString(TextTakesYouTo, [to]);
        btnLess.IsInteractable = btnLessFive.IsInteractable = numOfTierBuy > 1;
        btnBuy.Show(Say("BUY"), price, PriceType.PriceTypePay, isMain: true);
        rewards.Show(
            Game.lazyEventController.GetForm4Rewards(from, to, Player.isLazyEventPaidUser).SelectMany(one => one.OrSubstitute())
        );
    }

    protected override void Subscribe() => Listen(Game, nameof(Game.PaymoneyChange), Refresh);

    protected override void Build()
    {
        DialogFrame frame = AddFrame(
            Say("Buy tiers"),
            RewardShelf.WidthOf(Columns) + 2f * Metrics.Margin,
            DialogFrame.Chrome + RewardShelf.CellHeight + 120f
        );
        frame.AddCloseButton(Close);
        Area counter = frame.Body.TopPart(52f),
            middle = counter.Centre(360f, 52f);
        // Five columns, filled from the first to the last with −5, −1, the count, +1 and +5.
        Area[] steps = middle.Columns(5, Metrics.Small);
        btnLessFive = frame.Object.AddButton("BtnLessFive", $"−{BigStep}", steps[0], LessFiveTier);
        btnLess = frame.Object.AddButton("BtnLess", "−1", steps[1], LessTier);
        lbTierBuy = frame.Object.AddLabel("lbTierBuy", "", TypeScale.Headline, steps[2], Palette.Signal, TextAlign.Centre);
        frame.Object.AddButton("BtnMore", "+1", steps[3], MoreTier);
        frame.Object.AddButton("BtnMoreFive", $"+{BigStep}", steps[4], MoreFiveTier);
        lbDesc = frame.Object.AddLabel(
            "lbDesc",
            "",
            TypeScale.Strong,
            frame.Body.WithoutTop(60f).TopPart(22f),
            Palette.Ash,
            TextAlign.Centre
        );
        rewards = new RewardShelf(frame.Object, "Rewards", frame.Body.BottomPart(RewardShelf.CellHeight + 14f));
        btnBuy = PriceButton.Add(frame.Object, "BtnBuy", frame.ButtonPlaces(1)[0], OnPurchaseMoreTier);
    }

    /// <summary>Nothing is sold once the event has ended.</summary>
    protected override void Step()
    {
        if (!Game.lazyEventController.IsValidBattlePassPopupBanner)
        {
            Close();
        }
    }

    private void _MoreTier(int num)
    {
        numOfTierBuy += num;
        Refresh();
    }

    private void _LessTier(int num)
    {
        // Keeps the count at 1 or more: from 3, the big step gives 1 and not -2. The big step can
        // therefore stay enabled for any count above 1.
        numOfTierBuy = Math.Max(1, numOfTierBuy - num);
        Refresh();
    }
}
