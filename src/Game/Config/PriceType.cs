namespace SableFen.Game.Config;

/// <summary>What a price is paid in. Tables write 2 for cash; all else that is sold for money costs gold.</summary>
public enum PriceType
{
    /// <summary>Nothing to pay: the part has arrived.</summary>
    Unknown = -1,

    PriceTypePay = 1,
    PriceTypeGame = 2,
    PriceCanNotBuy = 3,
    PriceTypeMedal = 4,
    PricePVPMedal = 5,
}
