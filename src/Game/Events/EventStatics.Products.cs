namespace SableFen.Game.Events;

/// <summary>A store product of an event, and the purchase id whose place it takes.</summary>
public record EventBundleIAPInfoLite(int index, string iap);

/// <param name="price">US dollars.</param>
public sealed record EventBundleIAPInfo(int index, string iap, float price, string rewardType, int rewardValue)
    : EventBundleIAPInfoLite(index, iap);

/// <summary>What the live event sells.</summary>
public sealed partial class EventStatics
{
    /// <summary>The guns and skins of its two skin packs.</summary>
    public string eventFarmGun = "",
        eventPayGun = "";
    public int eventFarmSkinId,
        eventPaySkinId;

    public int battlePassVersion;

    /// <summary>What the cards of the two battle passes list.</summary>
    public string BPNormalPackItemDetail = "",
        BPPremiumPackItemDetail = "";

    public List<EventBundleIAPInfo> iapInfos { get; } = [];

    public List<EventBundleIAPInfo> monkeyEvtIapInfos { get; } = [];

    /// <summary>These are granted as permanent packs.</summary>
    public List<EventBundleIAPInfoLite> dynamicIapInfos { get; } = [];

    public EventBundleIAPInfo? GetIAPProduct(string askIap) =>
        iapInfos.Concat(monkeyEvtIapInfos).FirstOrDefault(product => product.iap == askIap);

    public EventBundleIAPInfoLite? GetIAPDynamicProduct(string askIap) => dynamicIapInfos.Find(product => product.iap == askIap);
}
