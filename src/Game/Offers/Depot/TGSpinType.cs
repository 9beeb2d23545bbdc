namespace SableFen.Game.Offers;

/// <summary>How a spin was paid for.</summary>
public enum TGSpinType
{
    Free,
    Ads,
    Gold,
}
