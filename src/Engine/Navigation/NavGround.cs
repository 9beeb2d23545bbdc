using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// A mesh in use: what obstacles took away, and the large rectangles that paths are searched in.
/// Points are those of the agents' world, in which ground is below also under a ceiling.
/// </summary>
internal sealed partial class NavGround
{
    private readonly NavMesh mesh;

    /// <summary>How many obstacles stand on each node.</summary>
    private readonly byte[] covered;

    public NavGround(NavMesh mesh)
    {
        this.mesh = mesh;
        covered = new byte[mesh.Heights.Length];
        patchOf = new int[mesh.Heights.Length];
        tilesWide = (mesh.Width + TileSize - 1) / TileSize;
        tiles = new Tile[tilesWide * ((mesh.Depth + TileSize - 1) / TileSize)];
        for (int i = 0; i < tiles.Length; i++)
        {
            tiles[i] = new Tile();
            stale.Add(i);
        }
    }

    /// <summary>Grows whenever a path may have opened or closed.</summary>
    public int Version { get; private set; }

    public NavMesh Mesh => mesh;

    public bool IsOpen(int node) => covered[node] == 0;

    /// <summary>Takes away, or gives back, what an obstacle covers.</summary>
    public void Cover(List<int> nodes, int change)
    {
        if (nodes.Count == 0)
        {
            return;
        }

        Version++;
        foreach (int node in nodes)
        {
            covered[node] = (byte)(covered[node] + change);
            int column = mesh.Columns[node];
            Tile tile = tiles[TileAt(column)];
            if (!tile.IsStale)
            {
                tile.IsStale = true;
                stale.Add(TileAt(column));
            }
        }
    }

    /// <summary>The nodes that nobody can stand on because of a solid.</summary>
    public void FindCovered(RoundedBox shape, List<int> nodes)
    {
        var solid = new NavSolid(shape, false, mesh.Settings);
        var around = new Vector2(mesh.Settings.Radius + mesh.Cell);
        foreach ((int column, Vector2 point) in new ColumnsWithin(mesh, solid.Low - around, solid.High + around))
        {
            for (int node = mesh.First[column]; node < mesh.First[column + 1]; node++)
            {
                if (solid.Blocks(point, mesh.Heights[node]))
                {
                    nodes.Add(node);
                }
            }
        }
    }

    /// <summary>The node right at a point, open or not; -1 when the ground is further than a step above or below.</summary>
    public int NodeAt(Vector3 point)
    {
        int column = mesh.ColumnAt(new Vector2(point.X, point.Z));
        int best = -1;
        float least = mesh.Settings.Step + 0.1f;
        if (column >= 0)
        {
            for (int node = mesh.First[column]; node < mesh.First[column + 1]; node++)
            {
                float apart = MathF.Abs(mesh.Heights[node] - point.Y);
                if (apart < least)
                {
                    best = node;
                    least = apart;
                }
            }
        }

        return best;
    }

    /// <summary>The nearest open node; -1 when none is within reach.</summary>
    public int Nearest(Vector3 point, float within, out Vector3 found)
    {
        found = point;
        int best = -1;
        float least = within * within;
        var middle = new Vector2(point.X, point.Z);
        Vector2 at = (middle - mesh.Origin) / mesh.Cell;
        int x = (int)MathF.Floor(at.X);
        int z = (int)MathF.Floor(at.Y);
        int rings = (int)MathF.Ceiling(within / mesh.Cell) + 1;
        for (int ring = 0; ring <= rings; ring++)
        {
            float nearest = MathF.Max(0f, (ring - 1) * mesh.Cell);
            if (best >= 0 && nearest * nearest > least)
            {
                break;
            }

            for (int row = z - ring; row <= z + ring; row++)
            {
                int step = row == z - ring || row == z + ring ? 1 : Math.Max(1, ring * 2);
                for (int column = x - ring; column <= x + ring; column += step)
                {
                    TryNearer(point, column, row, ref best, ref least, ref found);
                }
            }
        }

        return best;
    }

    private void TryNearer(Vector3 point, int x, int z, ref int best, ref float least, ref Vector3 found)
    {
        if (x < 0 || z < 0 || x >= mesh.Width || z >= mesh.Depth)
        {
            return;
        }

        int column = z * mesh.Width + x;
        for (int node = mesh.First[column]; node < mesh.First[column + 1]; node++)
        {
            if (covered[node] > 0)
            {
                continue;
            }

            Vector2 middle = mesh.CentreOf(node);
            var inner = new Vector2(mesh.Cell * 0.49f);
            Vector2 flat = Vector2.Clamp(new Vector2(point.X, point.Z), middle - inner, middle + inner);
            var candidate = new Vector3(flat.X, mesh.HeightAt(node, flat), flat.Y);
            float distance = Vector3.DistanceSquared(point, candidate);
            if (distance < least)
            {
                best = node;
                least = distance;
                found = candidate;
            }
        }
    }
}
