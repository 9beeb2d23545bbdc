namespace SableFen.Game.Offers;

/// <summary>The depot's reels, from the left.</summary>
public enum TGItemPanel
{
    TimingGiftCash,
    TimingGiftGold,
    TimingGiftConsumable,
    Count,
}
