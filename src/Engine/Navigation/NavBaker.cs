/*
 * Bakes solids into a grid mesh whose columns can each hold several nodes, one above the other.
 * The constructor sizes the grid to the walkable solids, and Bake then runs its passes in a fixed
 * order: find tops, mark the blocked ones, compact, link, drop small islands. Nodes are stored
 * column by column, those of column c running from mesh.First[c] up to, but not including,
 * mesh.First[c + 1]. FindTops counts into mesh.First and needs it zeroed, so a baker serves for
 * one Bake.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Finds where one can stand: the tops of walkable solids, less what is buried, too low to stand in or too near a wall.
/// A ceiling is baked as a floor in a world turned upside down.
/// </summary>
internal sealed class NavBaker
{
    /// <summary>Beyond this the grid gets coarser rather than slower.</summary>
    private const int MaxColumns = 1_000_000;

    /// <summary>Tops this near to one another are the same ground.</summary>
    private const float SameHeight = 0.05f;

    private readonly NavSettings settings;
    private readonly List<NavSolid> solids = [];
    private readonly NavMesh mesh;
    /// <summary>
    /// Work arrays, with heights, columns and taken sharing the node index; whatever renumbers
    /// nodes must keep them in step.
    /// </summary>
    private float[] heights = [];
    private int[] columns = [];
    private bool[] taken = [];

    public NavBaker(NavSolids source, NavSettings settings)
    {
        this.settings = settings;
        var low = new Vector2(float.PositiveInfinity);
        var high = new Vector2(float.NegativeInfinity);
        foreach ((RoundedBox shape, bool walkable) in source.Solids)
        {
            var solid = new NavSolid(shape, walkable, settings);
            solids.Add(solid);
            // Solids that are not walkable do not widen the grid; they only carve it.
            if (walkable)
            {
                low = Vector2.Min(low, solid.Low);
                high = Vector2.Max(high, solid.High);
            }
        }

        // Still inverted when no solid was walkable: the grid then has no columns.
        if (low.X > high.X)
        {
            mesh = new NavMesh(settings, default, 0, 0, settings.Cell);
            return;
        }

        float cell = settings.Cell;
        Vector2 size = high - low;
        // 2000 by 2000 units over a million columns gives a cell of at least 2. Rounding up below
        // can still exceed the limit slightly.
        cell = MathF.Max(cell, MathF.Sqrt(size.X * size.Y / MaxColumns));
        mesh = new NavMesh(settings, low, (int)MathF.Ceiling(size.X / cell), (int)MathF.Ceiling(size.Y / cell), cell);
    }

    public NavMesh Bake()
    {
        FindTops();
        taken = new bool[heights.Length];
        foreach (NavSolid solid in solids)
        {
            Carve(solid);
        }

        Compact();
        Link();
        DropIslands();
        return mesh;
    }

    private void FindTops()
    {
        var tops = new List<(int Column, float Height)>();
        foreach (NavSolid solid in solids)
        {
            if (!solid.IsWalkable)
            {
                continue;
            }

            foreach ((int column, Vector2 point) in new ColumnsWithin(mesh, solid.Low, solid.High))
            {
                // Only the centre of a column is tested. Solids above one another give it several
                // tops.
                if (solid.Covers(point, out _, out float high, out bool isLevel) && isLevel)
                {
                    tops.Add((column, high));
                }
            }
        }

        // Counting sort by column: there are many.
        int[] next = mesh.First;
        foreach ((int column, _) in tops)
        {
            // Counted one place late, so that the running sum leaves each column's start at its
            // own index. Tops in columns 0, 2 and 2 of three give 0, 1, 0, 2, then 0, 1, 1, 3. The
            // array is mesh.First itself, so the sums stay there.
            next[column + 1]++;
        }

        for (int i = 1; i < next.Length; i++)
        {
            next[i] += next[i - 1];
        }

        heights = new float[tops.Count];
        columns = new int[tops.Count];
        // Counted apart, so that placing nodes does not shift the starts in mesh.First.
        int[] filled = new int[next.Length];
        foreach ((int column, float height) in tops)
        {
            int node = next[column] + filled[column]++;
            heights[node] = height;
            columns[node] = column;
        }
    }

    private void Carve(NavSolid solid)
    {
        // A solid also blocks nodes beside it, so the search reaches out by the agent's radius and
        // a cell more.
        var around = new Vector2(settings.Radius + mesh.Cell);
        foreach ((int column, Vector2 point) in new ColumnsWithin(mesh, solid.Low - around, solid.High + around))
        {
            int end = mesh.First[column + 1];
            for (int node = mesh.First[column]; node < end; node++)
            {
                // Only marked here: removing nodes at once would upset the ranges in mesh.First.
                taken[node] = taken[node] || solid.Blocks(point, heights[node]);
            }
        }
    }

    /// <summary>Drops what was taken away, and doubles where floors overlap at one height.</summary>
    private void Compact()
    {
        // Works in place: kept never passes node, so nothing is overwritten before it is read.
        int kept = 0;
        int start = 0;
        for (int column = 0; column < mesh.First.Length - 1; column++)
        {
            int end = mesh.First[column + 1];
            int first = kept;
            for (int node = start; node < end; node++)
            {
                bool known = taken[node];
                // Compares only with nodes already kept in this column, so the first of two
                // doubles stays. Of 1.00, 1.04 and 1.08 the middle one goes, and 1.08 stays, being
                // 0.08 from 1.00.
                for (int other = first; other < kept && !known; other++)
                {
                    known = MathF.Abs(heights[other] - heights[node]) <= SameHeight;
                }

                if (!known)
                {
                    heights[kept] = heights[node];
                    columns[kept++] = column;
                }
            }

            mesh.First[column] = first;
            // The old start of the next column, kept here because its entry in mesh.First is
            // overwritten before its nodes are read.
            start = end;
        }

        mesh.First[^1] = kept;
        mesh.Heights = heights[..kept];
        mesh.Columns = columns[..kept];
    }

    private void Link()
    {
        mesh.Links = new int[mesh.Heights.Length * NavMesh.Sides];
        Array.Fill(mesh.Links, -1);
        for (int node = 0; node < mesh.Heights.Length; node++)
        {
            int column = mesh.Columns[node];
            // Sides 0 and 1 lead towards higher x and z. The opposite side is two further on, so
            // the way back is written along with each link.
            for (int side = 0; side < 2; side++)
            {
                int x = column % mesh.Width + NavMesh.Directions[side].X;
                int z = column / mesh.Width + NavMesh.Directions[side].Z;
                if (x < mesh.Width && z < mesh.Depth && Reach(node, z * mesh.Width + x) is var next and >= 0)
                {
                    mesh.Links[node * NavMesh.Sides + side] = next;
                    mesh.Links[next * NavMesh.Sides + side + 2] = node;
                }
            }
        }
    }

    /// <summary>
    /// The node in a column nearest in height to the given one, or -1 if none is within a step. A
    /// difference of exactly one step still counts, and a tie goes to the later node.
    /// </summary>
    private int Reach(int node, int column)
    {
        int best = -1;
        float least = settings.Step;
        for (int other = mesh.First[column]; other < mesh.First[column + 1]; other++)
        {
            float rise = MathF.Abs(mesh.Heights[other] - mesh.Heights[node]);
            if (rise <= least)
            {
                best = other;
                least = rise;
            }
        }

        return best;
    }

    private void DropIslands()
    {
        // An area turned into a number of nodes, rounded down: 2 square units at a cell of 0.3
        // make 22, so an island of 21 goes and one of 22 stays.
        int smallest = (int)(settings.SmallestIsland / (mesh.Cell * mesh.Cell));
        // Nodes were renumbered by Compact, so the work arrays must follow the mesh before it can
        // run again.
        heights = mesh.Heights;
        columns = mesh.Columns;
        taken = new bool[heights.Length];
        var seen = new bool[heights.Length];
        var island = new List<int>();
        bool any = false;
        for (int start = 0; start < seen.Length; start++)
        {
            if (seen[start])
            {
                continue;
            }

            island.Clear();
            island.Add(start);
            seen[start] = true;
            // The list doubles as the queue of a flood fill: it grows while it is walked, until no
            // unseen neighbour is left.
            for (int i = 0; i < island.Count; i++)
            {
                for (int side = 0; side < NavMesh.Sides; side++)
                {
                    int next = mesh.Links[island[i] * NavMesh.Sides + side];
                    if (next >= 0 && !seen[next])
                    {
                        seen[next] = true;
                        island.Add(next);
                    }
                }
            }

            if (island.Count < smallest)
            {
                any = true;
                foreach (int node in island)
                {
                    taken[node] = true;
                }
            }
        }

        if (any)
        {
            Compact();
            // Compacting renumbers the nodes, which leaves the old links pointing at wrong ones.
            Link();
        }
    }
}
