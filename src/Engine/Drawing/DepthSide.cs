using System.Numerics;

namespace SableFen.Engine;

/// <summary>One side of a cube around an eye: how near the first thing is in each direction.</summary>
/// <param name="number">Below <see cref="Count"/>.</param>
internal sealed class DepthSide(int number)
{
    public const int Count = 6;

    /// <summary>Texels, each nearly as small as a pixel of the picture.</summary>
    private const int Size = 1024;

    /// <summary>Half its width, one metre ahead. It reaches a little beyond the cube's edges.</summary>
    private const float Span = 1.15f;
    private const float Texel = 2f * Span / Size;

    /// <summary>A share of the distance by which a thing may lie behind another and still counts as before it.</summary>
    private const float Slack = 0.01f;

    /// <summary>Of squares of texels, each twice as wide as the last.</summary>
    private const int Levels = 7;

    /// <summary>The inverse of the depth, which is linear on the side; 0 where nothing is.</summary>
    private readonly float[] nearness = new float[Size * Size];

    /// <summary>Turns the side to the front. The cube stands askew: else upright and level gaps would get lost between two rows.</summary>
    private readonly Matrix4x4 turn =
        Matrix4x4.CreateFromYawPitchRoll(0.3f, 0.4f, 0.5f)
        * (
            number < 4 ? Matrix4x4.CreateRotationY(number * MathF.PI / 2f) : Matrix4x4.CreateRotationX((number - 4.5f) * MathF.PI)
        );

    /// <summary>Adds a triangle that hides things, or finds out whether one may show.</summary>
    /// <param name="corners">From the eye.</param>
    /// <param name="isThin">Its back shows as well.</param>
    public bool Draw(ReadOnlySpan<Vector3> corners, bool isTest, bool isThin)
    {
        (Vector3 a, Vector3 b, Vector3 c) = (corners[0], corners[1], corners[2]);
        var normal = Vector3.Cross(b - a, c - a);
        float distance = Vector3.Dot(normal, a);
        bool isEdgeOn = MathF.Abs(distance) <= Outlook.Reach * normal.Length();
        (a, b, c) = (Vector3.TransformNormal(a, turn), Vector3.TransformNormal(b, turn), Vector3.TransformNormal(c, turn));
        (Vector3 x, Vector3 y, Vector3 z) = (new(a.Z * Span), new(b.Z * Span), new(c.Z * Span));
        Vector3 most = Vector3.Max(a + x, Vector3.Max(b + y, c + z)),
            least = Vector3.Min(a - x, Vector3.Min(b - y, c - z));
        bool isAside = most.X < 0f || most.Y < 0f || least.X > 0f || least.Y > 0f;
        if (isAside || (isEdgeOn ? !isTest : distance > 0f && !isThin))
        {
            return false;
        }

        Vector3 low = new(-Span),
            high = new(Span);
        float nearest = 1f / MathF.Max(0f, MathF.Min(a.Z, MathF.Min(b.Z, c.Z)));
        if (float.IsFinite(nearest))
        {
            low = Vector3.Max(low, Vector3.Min(a / a.Z, Vector3.Min(b / b.Z, c / c.Z)));
            high = Vector3.Min(high, Vector3.Max(a / a.Z, Vector3.Max(b / b.Z, c / c.Z)));
        }

        // Homogeneous rasterisation: a direction's products with these are its place in the triangle, and their sum its nearness.
        float volume = Vector3.Dot(a, Vector3.Cross(b, c));
        ReadOnlySpan<Vector3> edges = isEdgeOn
            ? []
            : [Vector3.Cross(a, b) / volume, Vector3.Cross(b, c) / volume, Vector3.Cross(c, a) / volume];
        Vector3 plane = isEdgeOn ? new Vector3(0f, 0f, nearest) : edges[0] + edges[1] + edges[2];

        // To hide something, it covers the middles of texels; to show, it need only touch one.
        float grown = isTest ? Texel / 2f : 0f;
        int last = TexelAt(high.Y + grown);
        for (int row = TexelAt(low.Y - grown); row < last; row++)
        {
            (float left, float right, float down) = (low.X - grown, high.X + grown, (row + 0.5f) * Texel - Span);
            foreach (Vector3 edge in edges)
            {
                float inside = edge.Y * down + edge.Z + (MathF.Abs(edge.X) + MathF.Abs(edge.Y)) * grown;
                (left, right) = edge.X switch
                {
                    > 0f => (MathF.Max(left, -inside / edge.X), right),
                    < 0f => (left, MathF.Min(right, -inside / edge.X)),
                    _ => (inside < 0f ? right : left, right),
                };
            }

            float near = plane.Y * down + plane.Z + (MathF.Abs(plane.X) + MathF.Abs(plane.Y)) * grown;
            int end = TexelAt(right);
            for (int column = TexelAt(left); column < end; column++)
            {
                float here = MathF.Min(nearest, near + plane.X * ((column + 0.5f) * Texel - Span));
                ref float before = ref nearness[row * Size + column];
                if (isTest && here * (1f + Slack) >= before)
                {
                    return true;
                }

                before = isTest ? before : MathF.Max(before, here);
            }
        }

        return false;
    }

    /// <summary>
    /// Once all is drawn that hides things, pulls its edges inwards by as much as an eye a little aside sees past them: the nearer they
    /// are, the more. The least values of ever larger squares of texels tell where edges are. While a blow throws the view aside, a strip
    /// of some pixels may be missing all the same, for a tenth of a second.
    /// </summary>
    public void Shrink()
    {
        float[][] least =
        [
            nearness,
            .. Enumerable.Range(1, Levels).Select(static level => new float[(Size >> level) * (Size >> level)]),
        ];
        for (int level = 1; level <= Levels; level++)
        {
            int size = Size >> level;
            float[] finer = least[level - 1];
            for (int i = 0; i < least[level].Length; i++)
            {
                int at = (i / size * size * 2 + i % size) * 2;
                least[level][i] = MathF.Min(
                    MathF.Min(finer[at], finer[at + 1]),
                    MathF.Min(finer[at + size * 2], finer[at + size * 2 + 1])
                );
            }
        }

        for (int i = 0; i < nearness.Length; i++)
        {
            int level = Math.Min(1 + BitOperations.Log2((uint)(1f + nearness[i] * Outlook.Reach / Texel)), Levels),
                end = (Size >> level) - 1,
                column = (i % Size) >> level,
                row = (i / Size) >> level;
            for (int y = Math.Max(0, row - 1); y <= Math.Min(end, row + 1); y++)
            {
                for (int x = Math.Max(0, column - 1); x <= Math.Min(end, column + 1); x++)
                {
                    nearness[i] = MathF.Min(nearness[i], least[level][y * (end + 1) + x]);
                }
            }
        }
    }

    /// <summary>The first whose middle lies beyond.</summary>
    private static int TexelAt(float place) => Math.Clamp((int)((place + Span) / Texel + 0.5f), 0, Size);
}
