/*
 * Shows one pack row as a card and starts its purchase when pressed. Add creates the button and
 * has SetUp build the labels, which ends in CheckBoughtStatus and ShowPrice. The status found
 * there decides both the price label and what OnClick does: a notice, a real-money purchase
 * through PaymentController, or the bank's BuyItemInGame. GuiPayment calls CheckBoughtStatus again
 * after a granted purchase, while Step keeps the sale on the no-reload boost up to date.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using static SableFen.Game.Offers.CardKit;

namespace SableFen.Game.Bank;

public enum PaymentBoughtStatus
{
    None,
    SoldOut,
    InUse,
}

/// <summary>The plain card of one row of the basic pack table. It is pressed as a whole.</summary>
public sealed class GuiPaymentItem : Component
{
    public const float Width = 220f;

    private const int TitleInformation = 3009,
        TextOwned = 3014,
        TextPerDay = 5164,
        TextLeftToBuy = 5165,
        TextDailyTotal = 5166,
        LabelSoldOut = 5167,
        TextSoldOut = 5168,
        LabelInUse = 5169,
        TextDaysLeft = 5170,
        TextNoServer = 5171;

    private PackConfig config = null!;
    private Label lbBonus = null!,
        tooltip = null!,
        TimeSaleOff = null!;
    /// <summary>
    /// Only Step writes it, and only on the card of the NeverReload boost, so it stays false on the
    /// others.
    /// </summary>
    private bool isSaleOffNoreload;

    /// <summary>
    /// Starts as None and is written by CheckBoughtStatus alone, which never sets it back to None.
    /// </summary>
    public PaymentBoughtStatus boughtStatus { get; private set; }

    public Label lbPrice { get; private set; } = null!;

    public Label lbSpecNote { get; private set; } = null!;

    private static VSystem Game => VSystem.instance;

    /// <summary>
    /// Daily packs depend on it: without the time OnClick refuses to sell them, and
    /// CheckBoughtStatus does not look at their days left.
    /// </summary>
    private static bool KnowsServerTime => ServerConfigManager.instance.servertime != "";

    private BoostItems Boost => (BoostItems)(config.typeA - VSystem.FirstBoostItemId);

    /// <summary>
    /// The cases are tried in this order. OnClick charges this value for in-game money and
    /// ShowPrice prints it, so both follow the same sale.
    /// </summary>
    private float Price =>
        Game.userData.newUserVersion < 1 ? config.Price
        : isSaleOffNoreload ? BoostSaleUI.SALE_OFF_PRICE_NORELOAD
        : config.newPrice;

    public static GuiPaymentItem Add(SceneObject parent, Area place, PackConfig row)
    {
        Button button = parent.AddCard($"BasicPack{row.index}", place);
        GuiPaymentItem card = button.Object.Add<GuiPaymentItem>(made => made.SetUp(row));
        button.Clicked += card.OnClick;
        return card;
    }

    public void OnClick()
    {
        bool isRealMoney = config.priceType == 0;
        // The first arm takes every pack for in-game money, where only a boost owned for good
        // stops the purchase. The arms below therefore concern real money alone.
        string? notice = boughtStatus switch
        {
            _ when !isRealMoney => GuiPayment.OwnsForGood(Boost) ? VUtil.GetString(TextOwned) : null,
            PaymentBoughtStatus.InUse => VUtil.ParseString(TextDaysLeft, [Game.DaysLeftOf(config)]),
            PaymentBoughtStatus.SoldOut => VUtil.GetString(TextSoldOut),
            _ => config.IsDaily && !KnowsServerTime ? VUtil.GetString(TextNoServer) : null,
        };
        if (notice != null)
        {
            VMessageBox.instance.Show(VMessageType.Information, VUtil.GetString(TitleInformation), notice);
        }
        else if (isRealMoney)
        {
            PaymentController.instance.purchaseItemClick(config.paymentIdx);
        }
        else
        {
            string name = config.idText != 0 ? VUtil.GetString(config.idText) : "";
            // No follow-up action is needed, because BuyItemInGameOK refreshes the open bank
            // itself.
            GuiManager.instance.guiPayment.BuyItemInGame(
                config.typeA,
                config.icon,
                config.value,
                (int)Price,
                (PriceType)config.priceType,
                null,
                name
            );
        }
    }

    /// <summary>A limited pack may be sold out now, a daily one running.</summary>
    public void CheckBoughtStatus()
    {
        if (config.IsLimited)
        {
            // For a limited pack paymentParam is the number of purchases allowed: 3 allowed and 1
            // bought leave 2, while 3 bought leave 0 and mark it sold out. A pack that was never
            // bought has no entry and counts as 0.
            int left = config.paymentParam - Game.userData.boughtLimitedPacks.GetValueOrDefault(config.paymentIdx);
            lbSpecNote.Text = left > 0 ? VUtil.ParseString(TextLeftToBuy, [left]) : "";
            boughtStatus = left > 0 ? boughtStatus : PaymentBoughtStatus.SoldOut;
        }
        else if (config.IsDaily && KnowsServerTime && Game.DaysLeftOf(config) > 0)
        {
            boughtStatus = PaymentBoughtStatus.InUse;
        }

        // Must follow the status, which decides the text of the price label.
        ShowPrice();
    }

    public void RefreshOverYellow(int idItem) => Object.Get<Button>()!.Style = idItem == config.typeA ? Kit.CardChosen : Kit.Card;

    protected override void Step()
    {
        if (Boost != BoostItems.NeverReload)
        {
            return;
        }

        // The sale is given as a boost's kind, without the offset that typeA carries.
        isSaleOffNoreload = Game.idBoostSale == (int)BoostItems.NeverReload;
        TimeSaleOff.Text = isSaleOffNoreload ? $"[00FF00]{VUtil.TimeToString(Game.BoostSaleTicksLeft)}" : "";
        // Repeated at each step, so that the start and the end of a sale reach the bonus, the
        // former price and the price without building the card anew.
        ShowPrice();
    }

    private void SetUp(PackConfig row)
    {
        // Set before anything else, because Boost and ShowPrice read it further down.
        config = row;
        Area room = Object.Room().Inset(Metrics.Gap);
        // A row with value 0 still gets a card and keeps its place, but is almost transparent.
        Object.Get<Widget>()!.Alpha = row.value == 0 ? 0.007f : 1f;
        lbBonus = Line("Bonus", TypeScale.Button, room.TopPart(24f), Palette.Signal);
        TimeSaleOff = Line("SaleTime", TypeScale.Figure, room.WithoutTop(24f).TopPart(22f), Palette.Bone);
        Object.AddSprite("Icon", SpriteOf(row.icon), room.WithoutTop(48f).TopPart(110f).Centre(140f, 110f));
        // The bands above end before this: bonus from 0 to 24, sale time to 46, icon from 48 to
        // 158. The four lines hold the amount, the note, the former price and the price.
        Area[] lines = room.WithoutTop(164f).Rows(4, 0f);
        string amount = VUtil.GetStringFormatNum(row.value);
        if (VSystem.IsPermanent(Boost))
        {
            Object.AddSymbol("Kept", "unlimited", lines[0]);
        }
        else
        {
            Line("Amount", TypeScale.Heading, lines[0], Palette.Bone).Text = row.IsDaily
                ? VUtil.ParseString(TextPerDay, [amount])
                : $"+{amount}";
        }

        lbSpecNote = Line("Note", TypeScale.Body, lines[1], Palette.Ash);
        // For a daily pack paymentParam is the number of days: 5 a day over 7 days make a total of
        // 35. On a limited pack CheckBoughtStatus replaces this note with the purchases left.
        lbSpecNote.Text =
            row.IsDaily
                ? VUtil.ParseString(TextDailyTotal, [VUtil.GetStringFormatNum(row.value * row.paymentParam), row.paymentParam])
            : row.idText != 0 ? VUtil.GetString(row.idText)
            : "";
        tooltip = Line("Former", TypeScale.Figure, lines[2], Palette.Faint);
        lbPrice = Line("Price", TypeScale.Heading, lines[3].Inset(30f, 0f), Palette.Signal);
        if ((PriceType)row.priceType is PriceType.PriceTypePay or PriceType.PriceTypeGame)
        {
            Object.AddIcon("Coin", PriceButton.IconOf((PriceType)row.priceType), lines[3].LeftPart(Metrics.IconSmall));
        }

        // Comes last because it writes to the note, bonus, former price and price labels, which
        // are null until created above.
        CheckBoughtStatus();
    }

    private Label Line(string name, TextStyle style, Area place, Color color) =>
        Object.AddLabel(name, "", style, place, color, TextAlign.Centre);

    private void ShowPrice()
    {
        lbBonus.Text =
            isSaleOffNoreload ? $"{UiScreen.Say("Sale off")} 30%"
            : config.bonus != 0 ? $"+{config.bonus}%"
            : Word(config.bonusText);
        // During the sale the regular newPrice becomes the former price. Otherwise fakePrice goes
        // before oldValue, which counts only when it is not 0.
        tooltip.Text =
            isSaleOffNoreload ? Plain(config.newPrice)
            : config.fakePrice != "" || config.oldValue == 0 ? config.fakePrice
            : VUtil.GetStringFormatNum(config.oldValue);
        tooltip.Object.Active = tooltip.Text != "";
        tooltip.StrikeOut();
        // The status outranks any price. A paymentIdx of 0 or more asks the payment controller for
        // the localized price; only packs without one print Price, with a dollar sign if priceType
        // is 0.
        lbPrice.Text = boughtStatus switch
        {
            PaymentBoughtStatus.SoldOut => VUtil.GetString(LabelSoldOut),
            PaymentBoughtStatus.InUse => VUtil.GetString(LabelInUse),
            _ when config.priceType == (int)PriceType.PriceCanNotBuy => UiScreen.Say("Exclusive"),
            _ when config.paymentIdx >= 0 => PaymentController.instance.GetLocalizedPrice(config.paymentIdx, Plain(config.Price)),
            _ => config.priceType == 0 ? $"$ {Plain(Price)}" : Plain(Price),
        };
    }
}
