/*
 * Offers one gun at a reduced price, either after a trial, for gold, or for World Ops, on the
 * terms that the caller hands in. ShowTrialSale and ShowWorldOpsSale fill the gun, price,
 * discount, currency and difficulty before they open the dialog, and Refresh, Buy and Closed work
 * from those fields. A null difficulty marks the trial's offer throughout. A purchase doesn't
 * close the dialog: Refresh redraws it with the equip button in place of the buy button, and
 * Closed drops the offer in the end.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>The gun of a won trial, or one for World Ops, offered once at a discount. The offer ends when this closes.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/RecommendGunPopup")]
public sealed class RecommendGunPopup : GameScreen
{
    private const int TitleConfirm = 3005,
        TextConfirm = 3008,
        TitleLeave = 5698,
        TextLeave = 5699,
        TextGoodFor = 10315;
    /// <summary>
    /// Both in percent. The step is also the smallest discount, as TrialDiscount stops when it gets
    /// there.
    /// </summary>
    private const int BestDiscount = 80,
        DiscountStep = 10;

    private ItemConfig? itemConfig;
    private int discount,
        price;
    private PriceType currency;

    /// <summary>English name of the World Ops difficulty that the gun is offered for; nothing for a trial's gun.</summary>
    private string? difficulty;
    private DialogFrame frame = null!;
    private GunTurntable gun3dRoot = null!;
    private ControlWeaponStats[] stats = null!;
    private Label gunName = null!,
        gunRegion = null!,
        saleOffRate = null!,
        fakePrice = null!;
    private Fill strike = null!;
    private PriceButton buyBtn = null!;
    private Button cancelBtn = null!,
        equipBtn = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static VSystem Game => VSystem.instance;

    private bool IsBought => Game.CheckHaveGun(itemConfig!.idItem);

    private bool IsForGold => currency == PriceType.PriceTypePay;

    private bool CanPay => (IsForGold ? Game.payMoney : Game.gameMoney) >= price;

    /// <summary>In percent: the largest whose price is not below the player's gold, or else the smallest.</summary>
    public static int TrialDiscount(int fullPrice, int gold)
    {
        // With a full price of 1000 and 450 gold, 80, 70 and 60 percent give 200, 300 and 400, all
        // below 450, so the answer is 50 percent and a price of 500. With 2000 gold it goes down
        // to 10 percent and 900, and with none it stays at 80.
        int percent = BestDiscount;
        while (percent > DiscountStep && PriceAt(fullPrice, percent) < gold)
        {
            percent -= DiscountStep;
        }

        return percent;
    }

    /// <summary>Queues the offer for the region screen, when a trial has left one.</summary>
    public static void CheckGunTrialSaleOff()
    {
        // The check for a waiting popup keeps the same offer from being queued twice.
        if (TrialGunOnSale() != null && !PopupController.Instance.HavePopup(DISPLAY_TYPE.REGIONMAP, POPUP_NAME.RECOMMENDGUN))
        {
            // Only the call is queued, not the gun or its price: ShowTrialSale works them out when
            // its turn comes.
            PopupController.Instance.Push(
                _ => GuiManager.instance.Get<RecommendGunPopup>().ShowTrialSale(),
                POPUP_NAME.RECOMMENDGUN,
                POPUP_TYPE.CONTROLLER,
                DISPLAY_TYPE.REGIONMAP
            );
        }
    }

    public void ShowTrialSale()
    {
        itemConfig = TrialGunOnSale();
        if (itemConfig == null)
        {
            PopupController.Instance.Pop(); // The gun was bought while the offer waited.
            return;
        }

        // The discount follows the gold held at this moment and then stays fixed while the dialog
        // is open, as Refresh doesn't work it out again.
        discount = TrialDiscount(itemConfig.priceUnlock, Game.payMoney);
        (price, currency, difficulty) = (PriceAt(itemConfig.priceUnlock, discount), PriceType.PriceTypePay, null);
        Open();
    }

    public void ShowWorldOpsSale(RecommendGunInfo offer, string difficultyName)
    {
        // The offer brings its own price and percentage, and neither is derived from the other
        // here.
        itemConfig = ConfigManager.instance.configItem.GetConfigByID(offer.gunId);
        (discount, price, currency, difficulty) = (
            (int)offer.offerRate,
            offer.offerPrice,
            (PriceType)offer.priceType,
            difficultyName
        );
        Open();
    }

    public void Buy_OnClick()
    {
        if (!CanPay)
        {
            Buy(); // The refusal tells what is missing.
            return;
        }

        Ask(TitleConfirm, TextConfirm, Buy);
    }

    /// <summary>
    /// Leaving without the gun needs a confirmation, because Closed gives the offer up. The back
    /// action takes the same way.
    /// </summary>
    public void Cancel_OnClick()
    {
        if (IsBought)
        {
            Close();
        }
        else
        {
            Ask(TitleLeave, TextLeave, Close);
        }
    }

    public void Equip_OnClick()
    {
        int gun = itemConfig!.idItem;
        Game.EquipedItems(DataPlayerDefault.Default_SlotEqui1, gun);
        // The trial's offer is queued for the region map, so that map is redrawn when there is
        // one.
        if (difficulty == null)
        {
            GuiManager.instance.guiRegionMapController.regionMap?.Refresh();
        }

        Close();
    }

    public override void Refresh()
    {
        // Runs at a purchase and whenever PaymoneyChange is raised, so what differs between a gun
        // for sale and a bought one is set again on each call.
        if (itemConfig is not { } gun)
        {
            return;
        }

        frame.Title = IsBought ? Say("CONGRATULATIONS!") : Say("ONE TIME SPECIAL OFFER");
        gunName.Text = VUtil.GetString(gun.idName);
        gunRegion.Text =
            difficulty == null ? $"{Say("Region")} {gun.levelUnlock}" : VUtil.ParseString(TextGoodFor, [Say(difficulty)]);
        gun3dRoot.Show(gun);
        Array.ForEach(stats, stat => stat.SetData(gun.idItem));
        saleOffRate.Text = IsBought ? Say("You acquired this gun") : string.Format(Say("SALE {0}% OFF"), discount);
        fakePrice.Text = VUtil.GetStringFormatNum(IsForGold ? gun.priceUnlock : gun.price);
        fakePrice.Object.Active = !IsBought;
        // The price is aligned right, so the line starts from the right end and takes its width
        // from the text. It has to come after the text is set.
        strike.Rect = fakePrice.LocalRect.RightPart(fakePrice.TextWidth).Centre(fakePrice.TextWidth + Metrics.Small, 2f);
        buyBtn.Show(Say("BUY"), price, currency, isMain: true);
        // Close is there in both states, while BUY and EQUIP NOW take turns.
        frame.Arrange((cancelBtn, true), (buyBtn.Button, !IsBought), (equipBtn, IsBought));
    }

    protected override void Build()
    {
        frame = AddFrame("", 680f, 460f);
        SceneObject box = frame.Object;
        // The upper part ends 44 above the bottom and the price row is 34 high, which leaves a gap
        // of 10. In the side column the name takes 26 and the region 18, and the stats start at
        // 52.
        Area upper = frame.Body.WithoutBottom(44f),
            side = upper.RightPart(250f),
            prices = frame.Body.BottomPart(34f);
        gun3dRoot = GunTurntable.Add(box, "Gun", upper.WithoutRight(250f + Metrics.Inset));
        gunName = box.AddLabel("GunName", "", TypeScale.Heading, side.TopPart(26f));
        gunRegion = box.AddLabel("GunRegion", "", TypeScale.Caption, side.WithoutTop(26f).TopPart(18f), Palette.Ash);
        stats = ControlWeaponStats.AddAll(box, side.WithoutTop(52f));
        saleOffRate = box.AddLabel("SaleOffRate", "", TypeScale.Heading, prices.WithoutRight(140f), Palette.Signal);
        fakePrice = box.AddLabel(
            "FakePrice",
            "",
            TypeScale.Heading,
            prices.WithoutRight(Metrics.Hair).RightPart(120f),
            Palette.Ash,
            TextAlign.Right
        );
        strike = fakePrice.Object.AddFill("Strike", fakePrice.LocalRect, Palette.Danger);
        cancelBtn = box.AddButton("BtnLeaveOffer", Say("Close"), frame.Foot, Cancel_OnClick);
        buyBtn = PriceButton.Add(box, "BtnBuyOffer", frame.ButtonPlaces(2)[1], Buy_OnClick);
        equipBtn = box.AddButton("BtnEquipOffer", Say("EQUIP NOW"), frame.Foot, Equip_OnClick, ButtonKind.Primary);
    }

    protected override void Subscribe() => Listen(Game, nameof(Game.PaymoneyChange), Refresh);

    protected override void OnBack() => Cancel_OnClick();

    protected override void Closed()
    {
        // Reached whether the gun was bought or not. Only the source of the offer in hand is
        // cleared, so a trial's sale and a World Ops sale don't wipe each other.
        if (difficulty == null)
        {
            Game.SaleOffTrialGunId = 0;
        }
        else
        {
            Game.worldOpsManager.recommendGunWOInfo = null;
        }
    }

    /// <summary>
    /// It multiplies before it divides, and the division drops the fraction: 999 at 80 percent off
    /// gives 19980 / 100 = 199.
    /// </summary>
    private static int PriceAt(int fullPrice, int percentOff) => fullPrice * (100 - percentOff) / 100;

    /// <summary>
    /// An id without a gun, a gun without an unlock price and a gun already owned all give null.
    /// </summary>
    private static ItemConfig? TrialGunOnSale() =>
        ConfigManager.instance.configItem.GetConfigByID(Game.SaleOffTrialGunId) is { priceUnlock: > 0 } gun
        && !Game.CheckHaveGun(gun.idItem)
            ? gun
            : null;

    private static void Ask(int title, int text, Action yes)
    {
        VMessageBox box = VMessageBox.instance;
        // Yes runs the action by way of VSystem.AfterHiding; no just hides the box and leaves the
        // offer open.
        box.Show(VMessageType.Question, VUtil.GetString(title), VUtil.GetString(text), VSystem.AfterHiding(yes), box.Hide);
    }

    private void Buy()
    {
        // Keeps a second confirmation from charging for a gun that is already owned.
        if (IsBought)
        {
            return;
        }

        // Read before the spend, which lowers the balance: 500 gold and a price of 300 leave 200,
        // and a check made afterwards would deny the gun that was just paid for.
        bool canPay = CanPay;
        if (IsForGold)
        {
            Game.AddPayMoney(-price, TradeFeature.GunRecommend);
        }
        else
        {
            Game.AddGameMoney(-price, TradeFeature.GunRecommend);
        }

        if (canPay)
        {
            // The unlock comes before the save, so that the save holds the gun, and before
            // Refresh, which asks whether it is owned.
            Game.UnlockGunByEvent(itemConfig!.idItem);
            Game.SaveGame();
            Refresh();
        }
    }
}
