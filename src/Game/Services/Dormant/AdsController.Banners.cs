using System.Diagnostics.CodeAnalysis;

namespace SableFen.Game.Services;

/// <summary>Banners are off in this version: the game announces where one would come and go, and none is shown.</summary>
[SuppressMessage("Performance", "CA1822", Justification = "The dormant operations are reached through the instance.")]
public sealed partial class AdsController
{
    /// <summary>1 allows them.</summary>
    public int IsAdsBannerEnable { get; set; }

    public void DisplayBanner() { }

    public void HideBanner() { }
}
