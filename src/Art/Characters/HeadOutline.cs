namespace SableFen.Art.Characters;

/// <summary>What stands out against the street of somebody's head.</summary>
public enum HeadOutline
{
    Bald,
    Short,
    Long,
    Curlers,
    Bunches,
    Knot,
    Curls,
    Bob,
    Plait,
    Quiff,
    Crest,
    Tufts,

    /// <summary>The first of what is worn; all before it are hair.</summary>
    Cap,
    Scarf,
    Mask,
    Hat,
    Beret,
    Bandage,
    Muffs,
    Goggles,
}
