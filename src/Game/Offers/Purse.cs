using SableFen.Game.Bank;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>
/// What the player could pay now. Offers that open by themselves ask here: gold that he lacks but has the stamps for counts as his,
/// as the recommended guns are priced just beyond his gold.
/// </summary>
public static class Purse
{
    private const int CashPerGold = 100;

    /// <summary>
    /// The bank sells supplies for cash too, as nobody who has lost his last ones in battle has gold left. The price grows with what
    /// the regions pay. 0 for everything else.
    /// </summary>
    public static int CashPriceOf(RecommendPackRecord pack) =>
        pack.purchaseId is -GuiPayment.GrenadeItem or -GuiPayment.AidKitItem
            ? PackConfig.ScaleCash((int)pack.price * CashPerGold)
            : 0;

    /// <summary>Something of the store's, or of the bank's that costs gold or cash.</summary>
    public static bool Covers(RecommendPackRecord pack) =>
        pack.purchaseId >= 0
            ? CoversProduct(pack.purchaseId)
            : CashPriceOf(pack) is > 0 and var cash && PriceButton.Balance(PriceType.PriceTypeGame) >= cash
                || Covers(PriceType.PriceTypePay, (int)pack.price);

    public static bool CoversProduct(int purchaseId) => PaymentController.Platform.CanPay(PaymentController.items[purchaseId]);

    public static bool Covers(PriceType currency, int price) =>
        Missing(currency, price) is var missing && missing <= 0 || BankHas(currency, missing);

    /// <summary>
    /// Ask it before a question that ends in a payment: what is missing is said first, as the refused spend opens its dialog, and then
    /// nothing is asked.
    /// </summary>
    public static bool IsShortOf(int price, PriceType currency, TradeFeature place)
    {
        if (Missing(currency, price) <= 0)
        {
            return false;
        }

        switch (currency)
        {
            case PriceType.PriceTypeGame:
                VSystem.instance.AddGameMoney(-price, place);
                break;
            case PriceType.PriceTypeMedal or PriceType.PricePVPMedal:
                VSystem.instance.AddPvPMedal(-price, place);
                break;
            default:
                VSystem.instance.AddPayMoney(-price, place);
                break;
        }

        return true;
    }

    /// <summary>The player has too little, and the stamps for the rest.</summary>
    public static bool NeedsStampsFor(PriceType currency, int price) =>
        !PaymentController.Platform.TakesMoney && Missing(currency, price) is > 0 and var missing && BankHas(currency, missing);

    private static int Missing(PriceType currency, int price) => price - PriceButton.Balance(currency);

    private static bool BankHas(PriceType currency, int amount)
    {
        ConfigManager tables = ConfigManager.instance;
        ConfigRecommendPack shelf = currency == PriceType.PriceTypeGame ? tables.configGameMoneyPack : tables.configGoldPack;
        return shelf.records.Exists(pack =>
            pack.label1 == ""
            && tables.configBasicGamePack.GetConfigByPaymentIdx(pack.purchaseId) is { } goods
            && goods.getValueWithStore(VSystem.instance.paymentStore) >= amount
            && CoversProduct(pack.purchaseId)
        );
    }
}
