using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Surfaces;

/// <summary>
/// Worley noise that repeats at 1: the plane divided between scattered centres. Stones, cracked plates and specks have outlines of their
/// own this way, where a threshold on value noise follows its grid and shows steps from near.
/// </summary>
/// <param name="Edge">How far the next cell is: 0 at the seam, about 0.5 in the middle.</param>
/// <param name="Off">From its centre, in cells.</param>
internal readonly record struct Cell(float Edge, Vector2 Off, int Column, int Row)
{
    public static Cell At(float u, float v, int columns, int rows, int seed)
    {
        Vector2 point = new(u * columns, v * rows);
        int left = (int)MathF.Floor(point.X),
            top = (int)MathF.Floor(point.Y);
        float nearest = float.MaxValue,
            second = float.MaxValue;
        Cell found = default;
        for (int y = top - 1; y <= top + 1; y++)
        {
            for (int x = left - 1; x <= left + 1; x++)
            {
                int column = Noise.Wrap(x, columns),
                    row = Noise.Wrap(y, rows);
                Vector2 off = point - new Vector2(x + 0.12f + 0.76f * Noise.Hash(column, row, seed), y + 0.12f + 0.76f * Noise.Hash(column, row, seed + 1));
                float distance = off.Length();
                if (distance < nearest)
                {
                    (nearest, second) = (distance, nearest);
                    found = new Cell(0f, off, column, row);
                }
                else
                {
                    second = MathF.Min(second, distance);
                }
            }
        }

        return found with
        {
            Edge = second - nearest,
        };
    }

    /// <summary>A random number of this cell.</summary>
    public float Own(int seed) => Noise.Hash(Column, Row, seed);

    /// <summary>The brightness of a face that leans some way: from -0.5 to 0.5 across the cell.</summary>
    public float Facet(int seed)
    {
        (float sin, float cos) = MathF.SinCos(Own(seed) * MathF.Tau);
        return Off.X * cos + Off.Y * sin;
    }
}
