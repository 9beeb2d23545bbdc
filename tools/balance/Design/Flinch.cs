namespace SableFen.Balance.Design;

/// <summary>What a hit does to one that walks.</summary>
public enum Flinch
{
    /// <summary>For a moment it forgets to walk and to strike.</summary>
    Stops,

    /// <summary>It hardly slows down, and bites all the same.</summary>
    Stumbles,

    None,
}
