namespace SableFen.Engine;

/// <summary>Who a mesh is made for.</summary>
public sealed record NavSettings
{
    public NavAreas Area { get; init; } = NavAreas.Floor;

    /// <summary>Walls are kept this far away from an agent's centre.</summary>
    public float Radius { get; init; } = 0.3f;

    public float Height { get; init; } = 1.9f;

    /// <summary>The highest step that one takes.</summary>
    public float Step { get; init; } = 0.4f;

    /// <summary>The steepest ground, in degrees.</summary>
    public float Slope { get; init; } = 45f;

    /// <summary>Grid cell size.</summary>
    public float Cell { get; init; } = 0.2f;

    /// <summary>Smaller patches that nothing leads to, such as car roofs, are left out; square units.</summary>
    public float SmallestIsland { get; init; } = 6f;
}
