using System.Numerics;

namespace SableFen.Engine;

/// <summary>Where one can walk in the scene, and how to get there.</summary>
public static class Navigation
{
    private static readonly RunSlot<NavState> state = new(() => new NavState());

    internal static NavState State => state.Value;

    /// <summary>Lets agents walk on a mesh, in place of the former one for its area.</summary>
    public static void Use(NavMesh mesh) => State.Use(mesh);

    /// <summary>Builds meshes from the colliders that stand now: one can walk on some layers, others are only in the way.</summary>
    public static void Bake(int walkable, int blocking = 0, NavAreas areas = NavAreas.Floor)
    {
        NavSolids solids = NavSolids.FromScene(walkable, blocking);
        foreach (NavAreas area in (ReadOnlySpan<NavAreas>)[NavAreas.Floor, NavAreas.Ceiling])
        {
            if ((areas & area) != 0)
            {
                Use(NavMesh.Bake(solids, new NavSettings { Area = area }));
            }
        }
    }

    /// <summary>The nearest point to stand on. False when none is within reach.</summary>
    public static bool Nearest(Vector3 point, float within, out Vector3 found, NavAreas areas = NavAreas.All) =>
        State.Nearest(point, within, areas, out found);

    /// <summary>The corners of the shortest path, its start and end included. The list is emptied first.</summary>
    public static PathState FindPath(Vector3 from, Vector3 to, List<Vector3> corners, NavAreas area = NavAreas.Floor) =>
        State.FindPath(from, to, corners, area);
}
