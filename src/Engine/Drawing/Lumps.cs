using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// What is torn loose: boxes with broken corners, in several shapes. A handful of faces costs no more than a few flat sprites, and
/// shows a body that turns in the light.
/// </summary>
internal static class Lumps
{
    public const int Shapes = 8;

    private const int Corners = 8;

    /// <summary>Around each side of a box; a corner's bits say on which end of x, y and z it is.</summary>
    private static readonly int[][] sides =
    [
        [0, 2, 6, 4],
        [1, 3, 7, 5],
        [0, 1, 5, 4],
        [2, 3, 7, 6],
        [0, 1, 3, 2],
        [4, 5, 7, 6],
    ];

    private static readonly Vector3[] corners = Break();

    /// <param name="size">Along its own axes.</param>
    public static void Add(
        SpriteBatch batch,
        int shape,
        Vector3 centre,
        Vector3 size,
        Quaternion rotation,
        Color color,
        in SpriteView view
    )
    {
        Span<Vector3> points = stackalloc Vector3[Corners];
        for (int i = 0; i < Corners; i++)
        {
            points[i] = centre + Vector3.Transform(corners[shape % Shapes * Corners + i] * size, rotation);
        }

        foreach (int[] side in sides)
        {
            (Vector3 a, Vector3 b, Vector3 c, Vector3 d) = (points[side[0]], points[side[1]], points[side[2]], points[side[3]]);
            Vector3 middle = (a + b + c + d) / 4f;
            var normal = Vector3.Normalize(Vector3.Cross(c - a, d - b));
            normal = Vector3.Dot(normal, middle - centre) < 0f ? -normal : normal;
            if (Vector3.Dot(normal, view.Eye - middle) > 0f)
            {
                batch.Light = view.Light.On(middle, normal) * (0.72f + 0.28f * normal.Y);
                batch.AddFace(a, b, c, d, color);
            }
        }
    }

    private static Vector3[] Break()
    {
        var random = new Random(5);
        var broken = new Vector3[Shapes * Corners];
        for (int i = 0; i < broken.Length; i++)
        {
            float At(int axis) => ((i >> axis & 1) - 0.5f) * (0.35f + 0.8f * random.NextSingle());
            broken[i] = new Vector3(At(0), At(1), At(2));
        }

        return broken;
    }
}
