namespace SableFen.Engine;

/// <summary>
/// Open nodes are gathered into rectangles, tile by tile, so that a path search across a street means a few dozen
/// steps. When an obstacle comes or goes, only its tiles are gathered anew.
/// </summary>
internal sealed partial class NavGround
{
    private const int TileSize = 32;

    private readonly int[] patchOf;
    private readonly int tilesWide;
    private readonly Tile[] tiles;
    private readonly List<int> stale = [];
    private readonly Stack<int> unused = [];
    private Patch[] patches = new Patch[256];
    private int patchCount;

    /// <summary>Brings the rectangles up to date with the obstacles.</summary>
    public void Refresh()
    {
        foreach (int tile in stale)
        {
            RebuildTile(tile);
        }

        stale.Clear();
    }

    private int TileAt(int column) => column / mesh.Width / TileSize * tilesWide + column % mesh.Width / TileSize;

    private void RebuildTile(int number)
    {
        Tile tile = tiles[number];
        tile.IsStale = false;
        foreach (int patch in tile.Patches)
        {
            unused.Push(patch);
        }

        tile.Patches.Clear();
        int left = number % tilesWide * TileSize;
        int near = number / tilesWide * TileSize;
        int right = Math.Min(left + TileSize, mesh.Width);
        int far = Math.Min(near + TileSize, mesh.Depth);
        for (int z = near; z < far; z++)
        {
            int end = mesh.First[z * mesh.Width + right];
            for (int node = mesh.First[z * mesh.Width + left]; node < end; node++)
            {
                patchOf[node] = -1;
            }
        }

        for (int z = near; z < far; z++)
        {
            for (int x = left; x < right; x++)
            {
                int column = z * mesh.Width + x;
                for (int node = mesh.First[column]; node < mesh.First[column + 1]; node++)
                {
                    if (IsFree(node))
                    {
                        tile.Patches.Add(Grow(node, x, z, right, far));
                    }
                }
            }
        }
    }

    private bool IsFree(int node) => patchOf[node] == -1 && covered[node] == 0;

    /// <summary>A rectangle as wide, then as deep, as free nodes reach.</summary>
    private int Grow(int corner, int x, int z, int right, int far)
    {
        int number = Take();
        int width = 1;
        patchOf[corner] = number;
        for (int node = corner; x + width < right; width++)
        {
            node = mesh.Links[node * NavMesh.Sides];
            if (node < 0 || !IsFree(node))
            {
                break;
            }

            patchOf[node] = number;
        }

        int depth = 1;
        for (int row = corner; z + depth < far; depth++)
        {
            int next = mesh.Links[row * NavMesh.Sides + 1];
            if (next < 0 || !IsRowFree(row, next, width))
            {
                break;
            }

            row = next;
            for (int i = 0; i < width; i++)
            {
                patchOf[next] = number;
                next = mesh.Links[next * NavMesh.Sides];
            }
        }

        patches[number] = new Patch(x, z, width, depth, corner);
        return number;
    }

    /// <summary>Free all along, and each node linked both to its neighbour and to the one in the row before.</summary>
    private bool IsRowFree(int row, int next, int width)
    {
        for (int i = 0; i < width; i++)
        {
            if (next < 0 || !IsFree(next) || mesh.Links[row * NavMesh.Sides + 1] != next)
            {
                return false;
            }

            row = mesh.Links[row * NavMesh.Sides];
            next = mesh.Links[next * NavMesh.Sides];
        }

        return true;
    }

    private int Take()
    {
        if (unused.TryPop(out int number))
        {
            return number;
        }

        if (patchCount == patches.Length)
        {
            Array.Resize(ref patches, patchCount * 2);
        }

        return patchCount++;
    }

    /// <param name="Corner">Its first node, at its left and near end.</param>
    internal readonly record struct Patch(int X, int Z, int Width, int Depth, int Corner);

    private sealed class Tile
    {
        public List<int> Patches { get; } = [];

        public bool IsStale { get; set; } = true;
    }
}
