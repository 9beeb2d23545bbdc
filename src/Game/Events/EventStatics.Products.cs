/*
 * Keeps the products on sale and finds them by their iap text. ReadProducts refills the live
 * event's lists from its settings, while ProductsOf also builds the mini events' list for
 * LoadMonkeyEventConfig.
 */
namespace SableFen.Game.Events;

/// <summary>What the live event sells.</summary>
public sealed partial class EventStatics
{
    public List<EventBundleIAPInfo> iapInfos { get; } = [];

    public List<EventBundleIAPInfo> monkeyEvtIapInfos { get; } = [];

    /// <summary>These are granted as permanent packs.</summary>
    public List<EventBundleIAPInfoLite> dynamicIapInfos { get; } = [];

    /// <summary>
    /// The live event's products come first and win when both lists have the same iap; null when
    /// neither has it.
    /// </summary>
    public EventBundleIAPInfo? GetIAPProduct(string askIap) =>
        iapInfos.Concat(monkeyEvtIapInfos).FirstOrDefault(product => product.iap == askIap);

    public EventBundleIAPInfoLite? GetIAPDynamicProduct(string askIap) => dynamicIapInfos.Find(product => product.iap == askIap);

    private void ReadProducts(EventSettings settings)
    {
        // Without IAP_PRODUCTS the list ends up empty, whereas a missing IAP_DYNAMICS or
        // EXTRA_SKIN_LIST keeps the earlier values.
        iapInfos.Clear();
        iapInfos.AddRange(ProductsOf(settings, "IAP_PRODUCTS"));
        if (settings.Has("IAP_DYNAMICS"))
        {
            // An index of -1 leaves the entry out; a missing index reads as 0 and stays in.
            dynamicIapInfos.Clear();
            dynamicIapInfos.AddRange(
                settings
                    .Items("IAP_DYNAMICS")
                    .Select(item => new EventBundleIAPInfoLite(item.Int("index"), item.Text("newiap")))
                    .Where(product => product.index != -1)
            );
        }

        if (settings.Has("EXTRA_SKIN_LIST"))
        {
            extra_skin_list = settings.Ints("EXTRA_SKIN_LIST");
        }
    }

    /// <summary>
    /// Only "value" is compulsory and throws when it is no whole number; the other numbers fall
    /// back to 0. The list is filled before it returns, so faults surface in this call.
    /// </summary>
    private static List<EventBundleIAPInfo> ProductsOf(EventSettings settings, string key) =>
        [
            .. settings
                .Items(key)
                .Select(item => new EventBundleIAPInfo(
                    item.Int("index"),
                    item.Text("iap"),
                    item.Float("price"),
                    item.Text("type"),
                    item.Required("value")
                )),
        ];
}
