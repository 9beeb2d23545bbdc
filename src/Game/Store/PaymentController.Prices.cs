using System.Globalization;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;

namespace SableFen.Game.Store;

/// <summary>
/// The item list and its prices. Until a store that takes money has answered, every price is the caller's own, in dollars.
/// </summary>
public sealed partial class PaymentController
{
    /// <summary>ISO 4217 codes whose minor unit has not two digits.</summary>
    private static readonly Dictionary<string, int> localCurrencyMinorUnit = new (int Digits, string Codes)[]
    {
        (0, "XDR XUA XSU XBA XBB XBC XBD XTS XXX XAU XPD XPT XAG"),
        (0, "XOF BIF XAF CLP KMF DJF XPF GNF ISK JPY KRW PYG RWF UGX UYI VUV VND"),
        (3, "IQD BHD JOD KWD LYD OMR TND"),
        (4, "CLF"),
    }
        .SelectMany(row => row.Codes.Split(' '), (row, code) => (code, row.Digits))
        .ToDictionary();

    /// <summary>Product ids by purchase id. A live event overwrites entries with its own.</summary>
    public static List<string> items => shared.Value.Items;

    /// <summary>US cents.</summary>
    public static int GetRealCurrencies(string packageName) =>
        DollarValues.Cents.TryGetValue(packageName, out int cents)
            ? cents
            : (int)((EventStatics.instance.GetIAPProduct(packageName)?.price ?? 0f) * 100f);

    public static int GetMinorUnit(string currency) => localCurrencyMinorUnit.GetValueOrDefault(currency, 2);

    /// <summary>US cents that the local store asks: what a real store would have been told when the product was registered.</summary>
    internal static int ListPrice(string productId)
    {
        if (DollarValues.Cents.TryGetValue(productId, out int cents))
        {
            return cents;
        }

        ConfigManager tables = ConfigManager.instance;
        int index = items.IndexOf(productId);
        float dollars = EventStatics.instance.GetIAPProduct(productId)?.price
            ?? tables.configRecommendPack_Permanent.records.Find(pack => pack.purchaseId == index)?.price
            ?? tables.configBasicGamePack.GetConfigByPaymentIdx(index)?.Price
            ?? (PurchaseItems)index switch
            {
                PurchaseItems.BattlePass => 9.99f,
                PurchaseItems.BattlePassPlus => 19.99f,
                _ => Array.Find(Catalogue.TemplatePrices, price => Catalogue.TemplateOf(price) == productId),
            };
        return (int)MathF.Round(dollars * 100f);
    }

    public string GetLocalizedPrice(int iapIdx, string defaultValue) =>
        Loaded(items.ElementAtOrDefault(iapIdx) ?? "")?.PriceText ?? InDollars(defaultValue);

    /// <summary>Any dollar amount; only those with a template product show in the local currency.</summary>
    public string GetLocalizedPriceBySearchingTemplate(string defaultValue)
    {
        float dollars = VUtil.FloatParse(defaultValue.Replace("$", "", StringComparison.Ordinal));
        return (Catalogue.TemplatePrices.Contains(dollars) ? Loaded(Catalogue.TemplateOf(dollars))?.PriceText : null)
            ?? InDollars(dollars.ToString(CultureInfo.InvariantCulture));
    }

    public int GetLocalPricingWithMinorUnit(string itemId, int defaultValue) =>
        LoadedOrTrimmed(itemId) is { } product
            ? (int)((double)product.Price * MathF.Pow(10f, GetMinorUnit(product.Currency)))
            : defaultValue;

    public string GetLocalizedRealPrice(string itemId, string defaultValue) =>
        LoadedOrTrimmed(itemId)?.Price.ToString(CultureInfo.InvariantCulture) ?? defaultValue;

    public string GetLocalizedCurrency(string itemId, string defaultValue) => Loaded(itemId)?.Currency ?? defaultValue;

    /// <summary>The live event's settings have been read.</summary>
    public void InsertEventProducts()
    {
        EventStatics live = EventStatics.instance;
        Insert("lazyEventIAPs", live.iapInfos);
        Insert("monkeyEventIAPs", live.monkeyEvtIapInfos);
        Insert("dynamicIAPs", live.dynamicIapInfos);
        BuildCatalogRequest();

        static void Insert(string list, IEnumerable<EventBundleIAPInfoLite> products)
        {
            foreach (EventBundleIAPInfoLite product in products)
            {
                if (product.index < 0 || product.index >= items.Count)
                {
                    CDebug.Log($"[Insert {list}] Idx {product.index} out of range {items.Count}");
                    return;
                }

                CDebug.Log($"original {items[product.index]}; idx {product.index}; newest {product.iap}");
                items[product.index] = product.iap;
            }
        }
    }

    public void AddNewProducts(IEnumerable<string> insertRuntimeItems)
    {
        items.AddRange([.. insertRuntimeItems.Except(items)]);
        BuildCatalogRequest();
    }

    public bool IsVisibleInIAPList(string iap) => items.Contains(iap);

    /// <summary>What live events sell has no price before an event names it, and a product asked for too early stays unavailable.</summary>
    public void BuildCatalogRequest()
    {
        EnsureStoreCreated();
        s_Store!.AddProducts(items.Where(id => ListPrice(id) > 0));
    }

    private static string InDollars(string amount) => Platform.TakesMoney ? $"$ {amount}" : "…";

    private static StoreProduct? Loaded(string id) => s_Store?.GetProduct(id);

    private static StoreProduct? LoadedOrTrimmed(string id) => Loaded(id) ?? Loaded(VUtil.TrimAppleStorePurchaseId(id));
}
