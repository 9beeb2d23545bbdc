namespace SableFen.Engine;

/// <summary>The ground of one area, ready to walk on.</summary>
public sealed partial class NavMesh
{
    public NavSettings Settings { get; private init; } = new();

    /// <summary>Builds a mesh. Runs on any thread and touches no scene object.</summary>
    public static NavMesh Bake(NavSolids solids, NavSettings? settings = null) => new() { Settings = settings ?? new NavSettings() };
}
