namespace SableFen.Game.Events;

/// <summary>A store product of an event, and the purchase id whose place it takes.</summary>
public record EventBundleIAPInfoLite(int index, string iap);

/// <param name="price">US dollars.</param>
public sealed record EventBundleIAPInfo(int index, string iap, float price, string rewardType, int rewardValue)
    : EventBundleIAPInfoLite(index, iap);
