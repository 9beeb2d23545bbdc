using System.Diagnostics.CodeAnalysis;

namespace SableFen.Game.Services;

/// <summary>A second source of ads, switched off: nothing creates it, and it never has one.</summary>
[SuppressMessage("Performance", "CA1822", Justification = "The dormant operations are reached through the instance.")]
public sealed class IronSourceMediation
{
    public void Init() { }

    public void SetGDPRConsent(bool isConsent) { }

    public bool IsAdsAvailable(AD_TYPE mType, string placement) => false;

    public bool Show(AD_TYPE mType, string placement) => false;

    public void Fetch(AD_TYPE mType) { }

    public void DisplayBanner() { }

    public void HideBanner() { }
}
