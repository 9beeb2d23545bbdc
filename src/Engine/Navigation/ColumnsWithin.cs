/*
 * Walks a rectangle of the grid row by row without allocating, its bounds clamped to the mesh.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>The columns of a mesh whose centres lie in a rectangle, for foreach.</summary>
internal struct ColumnsWithin
{
    private readonly NavMesh mesh;
    private readonly int left;
    private readonly int right;
    private readonly int far;
    private int x;
    private int z;

    public ColumnsWithin(NavMesh mesh, Vector2 low, Vector2 high)
    {
        this.mesh = mesh;
        Vector2 from = (low - mesh.Origin) / mesh.Cell;
        Vector2 to = (high - mesh.Origin) / mesh.Cell;
        // Centres lie half a cell in, hence the 0.5. From 1.2 to 3.6 cells gives columns 1 to 3,
        // with centres at 1.5, 2.5 and 3.5.
        left = Math.Max(0, (int)MathF.Ceiling(from.X - 0.5f));
        right = Math.Min(mesh.Width - 1, (int)MathF.Floor(to.X - 0.5f));
        far = Math.Min(mesh.Depth - 1, (int)MathF.Floor(to.Y - 0.5f));
        z = Math.Max(0, (int)MathF.Ceiling(from.Y - 0.5f));
        // One before the first column, as MoveNext steps before it tests.
        x = left - 1;
    }

    public readonly (int Column, Vector2 Middle) Current =>
        (z * mesh.Width + x, mesh.Origin + new Vector2(x + 0.5f, z + 0.5f) * mesh.Cell);

    public readonly ColumnsWithin GetEnumerator() => this;

    public bool MoveNext()
    {
        if (++x > right)
        {
            x = left;
            z++;
        }

        // Testing x again ends the walk at once when left lies beyond right.
        return z <= far && x <= right;
    }
}
