namespace SableFen.Game.Config;

/// <summary>How a box of a crossbow mini event can be opened. A 0 rules a way out.</summary>
public sealed class ConfigForm3GachaBoxRecord
{
    public int BoxType;

    /// <summary>Pictures: the box on its card, closed and open.</summary>
    public string bannersprite = "",
        boxsprite = "",
        boxopensprite = "";

    /// <summary>One free opening in so many minutes.</summary>
    public int freebytime;

    /// <summary>Kills for the day's first opening.</summary>
    public int freebykillzombies;
    public int pricegold,
        pricetoken;

    /// <summary>Free openings that can be saved up.</summary>
    public int maxfree;

    /// <summary>Kills more for each further opening of the day, and the most that one can need.</summary>
    public int zombiestepbystep,
        maxzombie;
}

public sealed class ConfigForm3GachaBox() : GConfigDataTable<ConfigForm3GachaBoxRecord>("ConfigForm3GachaBox")
{
    public ConfigForm3GachaBoxRecord? GetBoxByType(int type) => records.Find(row => row.BoxType == type);
}
