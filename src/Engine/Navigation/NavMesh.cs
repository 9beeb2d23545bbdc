using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// The ground of one area: a fine grid of nodes to stand, each linked to those one can step to. Floors may lie above
/// one another. Never changes once baked, so scenes may keep it; what obstacles take away belongs to the run.
/// </summary>
public sealed class NavMesh
{
    internal const int Sides = 4;

    /// <summary>Steps to the four neighbours: right, forward, left, back. The opposite of a side is two further.</summary>
    internal static readonly (int X, int Z)[] Directions = [(1, 0), (0, 1), (-1, 0), (0, -1)];

    internal NavMesh(NavSettings settings, Vector2 origin, int width, int depth, float cell)
    {
        Settings = settings;
        Origin = origin;
        Width = width;
        Depth = depth;
        Cell = cell;
        First = new int[width * depth + 1];
    }

    public NavSettings Settings { get; }

    internal Vector2 Origin { get; }

    internal int Width { get; }

    internal int Depth { get; }

    internal float Cell { get; }

    /// <summary>The first node of each column of the grid; the next entry ends it.</summary>
    internal int[] First { get; }

    /// <summary>Of each node. Upside down for a ceiling: the ground is always below.</summary>
    internal float[] Heights { get; set; } = [];

    internal int[] Columns { get; set; } = [];

    /// <summary>Four a node: the neighbouring nodes, -1 where there is none.</summary>
    internal int[] Links { get; set; } = [];

    /// <summary>Builds a mesh. Runs on any thread and touches no scene object.</summary>
    public static NavMesh Bake(NavSolids solids, NavSettings? settings = null) =>
        new NavBaker(solids, settings ?? new NavSettings()).Bake();

    internal Vector2 CentreOf(int node)
    {
        int column = Columns[node];
        return Origin + new Vector2(column % Width + 0.5f, column / Width + 0.5f) * Cell;
    }

    /// <summary>The ground under a point of a node: slopes and steps are smoothed out.</summary>
    internal float HeightAt(int node, Vector2 point)
    {
        Vector2 off = (point - CentreOf(node)) / Cell;
        float height = Heights[node];
        return height + Rise(node, off.X > 0 ? 0 : 2, off.X) + Rise(node, off.Y > 0 ? 1 : 3, off.Y);
    }

    /// <summary>The column that a point lies in; -1 outside the grid.</summary>
    internal int ColumnAt(Vector2 point)
    {
        Vector2 at = (point - Origin) / Cell;
        return at.X < 0 || at.Y < 0 || at.X >= Width || at.Y >= Depth ? -1 : (int)at.Y * Width + (int)at.X;
    }

    private float Rise(int node, int side, float off)
    {
        int next = Links[node * Sides + side];
        return next < 0 ? 0f : (Heights[next] - Heights[node]) * MathF.Abs(off);
    }
}
