namespace SableFen.Game.Config;

/// <summary>Which offer follows a step of the chain, by what the player did with it and by gun and rank.</summary>
public sealed class ConfigPromoRuleRecord
{
    public byte promoID;

    /// <summary>Bounds of the player's strongest gun: names joined by ";".</summary>
    public string gunPicMin = "",
        gunPicMax = "";
    public int rankMin,
        rankMax;

    /// <summary>-1 is none.</summary>
    public int nextID_Bought,
        nextID_Ignored;
}

public sealed class ConfigPromoRule() : GConfigDataTable<ConfigPromoRuleRecord>("ConfigPromoRule");
