namespace SableFen.Engine;

/// <summary>The two kinds of ground, each with agents of its own.</summary>
[Flags]
public enum NavAreas
{
    None = 0,
    Floor = 1,

    /// <summary>The undersides of ceilings, for those who crawl there head down.</summary>
    Ceiling = 2,

    All = Floor | Ceiling,
}

public enum PathState
{
    /// <summary>There is no path at all, or nothing was asked.</summary>
    None,

    /// <summary>It ends at the nearest point that can be reached.</summary>
    Partial,

    Complete,
}
