namespace SableFen.Art.Places;

/// <summary>What a bullet or a blast breaks pieces out of.</summary>
public enum Matter
{
    Stone,
    Tile,
    Wood,
    Iron,
    Glass,
    Earth,
    Snow,

    /// <summary>Sacks of sand, and other cloth.</summary>
    Sacking,
}
