/*
 * Shows what a pack costs, counts its offer down and starts the purchase. The sign of the purchase
 * id steers most of it: a negative id is paid in gold, save for RestorePurchase, and the others go
 * to PaymentController. ShowPrices runs on each fill, and Step runs it again for packs that do not
 * cost gold when ProductPrice.State has changed. StartCountdown records the moment and the time
 * left, Step redraws the remainder from these, and Expire hides the card and tells its owner when
 * nothing is left.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using static SableFen.Game.Offers.CardKit;
using static SableFen.Game.Ui.UiScreen;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Offers;

/// <summary>The card's price, its countdown and its button.</summary>
public sealed partial class PromoPackObject
{
    private const int TitleInformation = 3009,
        TextDaysLeft = 5170,
        TextNoInternet = 5230;

    private const float SizeOfTwoPrices = 20f;

    private Button btnCash = null!;
    private Label cashPrice = null!;
    private Sprite cashIcon = null!;
    private Label lifeTimeText = null!;
    private Sprite droneBadge = null!;
    private int fakePriceProduct;
    /// <summary>
    /// The ProductPrice.State that the prices on show were drawn for; ShowPrices stores it and Step
    /// compares it.
    /// </summary>
    private (bool, int) pricesShownFor;
    private DateTime shownAt;
    private TimeSpan timeAtShowing;

    /// <summary>Its time has run out and it has hidden itself: the owner lists anew.</summary>
    public event Action<PromoPackObject>? Expired;

    /// <summary>Seconds left, by the clock that the offer itself ends by.</summary>
    public double backupLifeTime => Countdown.Since(shownAt, timeAtShowing).Left.TotalSeconds;

    /// <summary>It shows the time that is left.</summary>
    public bool CountsDown => lifeTimeText.Object.Active;

    private bool IsChest => crtType is TYPE.BATTLECHEST or TYPE.BATTLECHEST_EVENT;

    /// <summary>
    /// A chest paid in gold is found by its purchase id with the sign turned, so -12 looks up box
    /// 12; one sold for money is found by balanceUserType. The result is null for other types.
    /// </summary>
    private GLootBox? Chest =>
        IsChest
            ? ConfigManager.instance.configGLootBox.GetLootBox(
                purchaseIdOfBtn < 0 ? -purchaseIdOfBtn : cofPack_temp.balanceUserType
            )
            : null;

    private bool CostsGold => purchaseIdOfBtn is < 0 and not (int)PurchaseItems.RestorePurchase;

    /// <summary>
    /// Where the platform takes no money, a pack that does not cost gold counts as free, and its
    /// former price, arrow, ribbon and band roll stay hidden.
    /// </summary>
    private bool IsFree => !CostsGold && !PaymentController.Platform.TakesMoney;

    private int GoldPrice => IsSaleOffNoreload(cofPack_temp) ? BoostSaleUI.SALE_OFF_PRICE_NORELOAD : (int)cofPack_temp.price;

    /// <summary>
    /// Both have to hold: the row bears exactly this name, and the boost on sale now is
    /// NeverReload. GoldPrice then takes the sale's price instead of the row's.
    /// </summary>
    public static bool IsSaleOffNoreload(RecommendPackRecord cofPack) =>
        cofPack.name == "No reload" && Game.idBoostSale == (int)BoostItems.NeverReload;

    /// <summary>
    /// Gold is dealt with first. A daily pack must then pass two checks, the network and the days
    /// still running from it, and either one ends in a message; with 3 days left the player is told
    /// so and no purchase starts. Everything else goes straight to the store.
    /// </summary>
    public void BtnBuyPack()
    {
        RecommendPackRecord pack = cofPack_temp;
        VMessageBox box = VMessageBox.instance;
        if (CostsGold)
        {
            // Chests are sold through ChestSales, with ShowDroneBadge handed over as its callback.
            // The IsChest test below keeps a chest whose box is not in the table from being sold
            // as a plain item.
            if (Chest is { } chest)
            {
                ChestSales.AskToBuy(chest, TradeFeature.Store, ShowDroneBadge);
            }
            else if (!IsChest)
            {
                AskToBuy(GoldPrice, PriceType.PriceTypePay);
            }
        }
        else if (curConfig != null && !Game.isNetworkAvailable)
        {
            VSystem.Tell(VUtil.GetString(TextNoInternet));
        }
        else if (curConfig is { } daily && Game.DaysLeftOf(daily) is > 0 and var days)
        {
            box.Show(VMessageType.Information, VUtil.GetString(TitleInformation), VUtil.ParseString(TextDaysLeft, [days]));
        }
        else
        {
            PaymentController.instance.purchaseItemClick(pack.purchaseId, StarterStep.Of(pack, crtType));
        }

        AppsflyerEventTracking.TrackEventInitiatedCheckOut(pack.name, Plain(pack.price));
    }

    private void BuyForCash()
    {
        AskToBuy(Purse.CashPriceOf(cofPack_temp), PriceType.PriceTypeGame);
        AppsflyerEventTracking.TrackEventInitiatedCheckOut(cofPack_temp.name, Plain(cofPack_temp.price));
    }

    /// <summary>An item that the bank itself sells.</summary>
    private void AskToBuy(int price, PriceType coin)
    {
        // The first item lends its icon and amount to the purchase; a pack with no items asks for
        // nothing.
        if (cofItemPack_temp is [var item, ..])
        {
            // Where totalGold is not 0 it is used as the number of the text that names the item.
            string name = item.totalGold != 0 ? VUtil.GetString(item.totalGold) : Word(cofPack_temp.name);
            // The bank knows the item by the positive number: a purchase id of -40 buys item 40.
            GuiManager.instance.guiPayment.BuyItemInGame(-purchaseIdOfBtn, item.icon, item.amount, price, coin, null, name);
        }
    }

    protected override void Step()
    {
        if (!CostsGold && ProductPrice.State != pricesShownFor)
        {
            ShowPrices();
        }

        // The label doubles as the switch of the countdown. A card shown without a time has it off
        // and so does not expire, and Expire turns it off so that it cannot fire twice.
        if (lifeTimeText.Object.Active)
        {
            lifeTimeText.Text = TimeLeft();
            if (backupLifeTime <= 0.0)
            {
                Expire();
            }
        }
    }

    /// <summary>
    /// The cast drops the fraction before the seconds become ticks, so 59.9 seconds are shown as
    /// 59.
    /// </summary>
    private string TimeLeft() => VUtil.TimeToString((long)backupLifeTime * TimeSpan.TicksPerSecond);

    /// <summary>The drone that a chest still promises.</summary>
    private void ShowDroneBadge()
    {
        ModRecord? drone = Chest is { canForceGetDrone: true } chest
            ? ConfigManager.instance.configMod.GetModConfigById(chest.forcedDroneId)
            : null;
        droneBadge.Object.Active = drone != null;
        droneBadge.SpriteName = drone?.iconName ?? "";
        droneBadge.Place(IsNarrow ? 88f : -40f, -20f);
    }

    private void ShowPrices()
    {
        (RecommendPackRecord pack, PaymentController store) = (cofPack_temp, PaymentController.instance);
        pricesShownFor = ProductPrice.State;
        // Must come before the main price is set, because it shows or hides btnCash, and that
        // decides the size of the main price below.
        ShowCashPrice(Purse.CashPriceOf(pack));
        // Gold is formatted from GoldPrice, and a product takes the store's price, with the row's
        // own figure passed along. A negative id that does not cost gold gets an empty text.
        string price =
            CostsGold ? VUtil.GetStringFormatNum(GoldPrice)
            : pack.purchaseId >= 0 ? store.GetLocalizedPrice(pack.purchaseId, Plain(pack.price))
            : "";
        promoPackPrice.Set(
            price,
            At(CostsGold ? -20f : 0f, 0f, 190f, 44f),
            pack.priceColor != "" || CostsGold ? pack.priceColor : "0A0E0C",
            btnCash.Object.Active ? SizeOfTwoPrices : pack.priceSize
        );
        // WarnOf has to follow Set, which would overwrite its red. The button's kind is changed
        // here only for gold.
        if (CostsGold)
        {
            btnBuy.SetKind(ButtonKind.Second);
            WarnOf(promoPackPrice, GoldPrice, PriceType.PriceTypePay);
        }
        else if (!ProductPrice.Mark(btnBuy, pack.purchaseId))
        {
            promoPackPrice.Color = btnBuy.Style!.ContentColor;
        }

        promoPackPriceIcon.Object.Active = CostsGold;
        // Uses the measured text, so Set must have run: a text 80 wide puts the coin 44 from the
        // centre.
        promoPackPriceIcon.Place(promoPackPrice.TextWidth / 2f + 4f, 0f);

        ShowFakePrice(
            pack.fakePrice == "" || IsFree ? ""
            : fakePriceProduct == -1 ? store.GetLocalizedPriceBySearchingTemplate(pack.fakePrice)
            : store.GetLocalizedPrice(fakePriceProduct, pack.fakePrice)
        );
        arrowFakePrice.Object.Active = pack.hasArrow && !IsFree;
        arrowFakePrice.Rect = At(pack.aPosX, pack.aPosY, 24f * pack.aScale, 24f * pack.aScale);
    }

    /// <summary>Beside the gold's button, which makes room for it; 0 for what sells for one coin only.</summary>
    private void ShowCashPrice(int cash)
    {
        (float x, float y, bool isSold) = (cofPack_temp.priceX, cofPack_temp.priceY, cash > 0);
        // Two buttons, each 122 wide, stand 65 to either side of priceX, which leaves a gap of 8.
        // Together they span 252, the width that the main button takes when it is alone.
        btnBuy.Object.Get<Widget>()!.Rect = isSold ? At(x - 65f, y, 122f, 56f) : At(x, y, 252f, 56f);
        btnCash.Object.Active = isSold;
        btnCash.Object.Get<Widget>()!.Place(x + 65f, y);
        cashPrice.Set(VUtil.GetStringFormatNum(cash), At(-15f, 0f, 84f, 44f), cofPack_temp.priceColor, SizeOfTwoPrices);
        WarnOf(cashPrice, cash, PriceType.PriceTypeGame);
        cashIcon.Place(cashPrice.TextWidth / 2f + 4f, 0f);
    }

    /// <summary>Red, as on every price button, when the player has less.</summary>
    private static void WarnOf(Label figure, int price, PriceType coin)
    {
        if (PriceButton.Balance(coin) < price)
        {
            figure.Color = Palette.Danger;
        }
    }

    private void ShowFakePrice(string text)
    {
        promoPackFakePrice.Set(
            text,
            At(cofPack_temp.fPosX, cofPack_temp.fPosY, 110f, 28f),
            cofPack_temp.fColor,
            cofPack_temp.fSize
        );
        promoPackFakePrice.StrikeOut();
    }

    /// <summary>
    /// Overwrites what ShowPrices, ShowFreeLabels and ShowHighlights have set, so InitInfo calls it
    /// after them. The row's full price becomes the struck one, while the button already carries
    /// the sale's price.
    /// </summary>
    private void CheckSaleOffNoReload()
    {
        if (IsSaleOffNoreload(cofPack_temp))
        {
            ShowFakePrice(VUtil.GetStringFormatNum((int)cofPack_temp.price));
            highlightText.Object.Active = true;
            extraText1.Place(0f, -96f);
            extraText2.Set(Say("SALE 30% OFF"), At(-44f, -116f, 160f, 26f), "FFFFFF", 18f);
        }
    }

    private void StartCountdown(long lifeTime)
    {
        RecommendPackRecord pack = cofPack_temp;
        (shownAt, timeAtShowing) = (new(Countdown.Begin()), TimeSpan.FromTicks(lifeTime));
        // TimeLeft reads the two fields set just above. With a lifeTime of 0 or less the empty
        // text hides the label, and Step leaves the card alone.
        lifeTimeText.Set(
            lifeTime > 0 ? TimeLeft() : "",
            At(pack.timerX, pack.timerY, 170f, 28f),
            pack.timerColor,
            pack.timerSize
        );
    }

    /// <summary>
    /// Does its own switching off before it raises Expired, so a handler that lists the offers anew
    /// finds the type's form, if it has one, already off.
    /// </summary>
    private void Expire()
    {
        lifeTimeText.Object.Active = Object.Active = false;
        SpecialOfferForm.Of(crtType)?.IsOn = false;

        Expired?.Invoke(this);
    }
}
