using System.Globalization;
using System.Numerics;

namespace SableFen.Art.HardSurface;

/// <summary>
/// Outlines written as text: points "a,b" between spaces, in either direction. "a,br12" rounds that point with a radius of 12,
/// or as much as its two sides have room for, so large radii make flowing curves. Holes follow after "|".
/// </summary>
internal static class Profile
{
    /// <summary>Bends gentler than this, in radians, get no bevel unasked.</summary>
    private const float Gentle = 0.4f;

    /// <summary>The radius of a point that stays sharp whatever the bevel.</summary>
    public const float Sharp = -1;

    /// <summary>The points of one loop, with the radius as Z.</summary>
    public static List<Vector3> Points(string loop) =>
        [
            .. Rows(loop)
                .Select(row =>
                    row.Length is 2 or 3
                        ? new Vector3(row[0], row[1], row.Length > 2 ? row[2] : 0)
                        : throw new FormatException($"A point of \"{loop}\" is not a,b.")
                ),
        ];

    public static float[][] Rows(string text) =>
        Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), row =>
            Array.ConvertAll(row.Split(',', 'r', ':'), number => float.Parse(number, CultureInfo.InvariantCulture))
        );

    /// <summary>The outline counter-clockwise, then its holes clockwise: the solid is always on the left.</summary>
    public static List<ProfilePoint>[] Loops(string text, float bevel) => [.. text.Split('|').Select((loop, i) => Round(Points(loop), bevel, isHole: i > 0))];

    public static List<ProfilePoint> Round(List<Vector3> points, float bevel, bool isHole = false)
    {
        int count = points.Count;
        bevel = Parts.Fineness.Rounding(bevel);
        Vector2 At(int i) => points[(i + count) % count].AsVector2();
        Vector2 Side(int i) => Vector2.Normalize(At(i + 1) - At(i));
        if (Enumerable.Range(0, count).Sum(i => Cross(At(i), At(i + 1))) < 0 != isHole)
        {
            points.Reverse();
        }

        float[] bends = new float[count],
            tangents = new float[count];
        for (int i = 0; i < count; i++)
        {
            bends[i] = MathF.Atan2(Cross(Side(i - 1), Side(i)), Vector2.Dot(Side(i - 1), Side(i)));
            float radius = points[i].Z == Sharp ? 0 : Parts.Fineness.Rounding(MathF.Max(points[i].Z, bends[i] > Gentle ? bevel : 0));
            tangents[i] = radius * MathF.Tan(MathF.Abs(bends[i]) / 2);
        }

        // Two roundings share the side between them; the smaller one has first call on its half.
        float Room(int i, int other)
        {
            float length = Vector2.Distance(At(i), At(other));
            return MathF.Max(length / 2, length - tangents[(other + count) % count]);
        }

        List<ProfilePoint> loop = [];
        for (int i = 0; i < count; i++)
        {
            Vector2 before = Outwards(Side(i - 1)),
                after = Outwards(Side(i));
            float tangent = MathF.Min(tangents[i], MathF.Min(Room(i, i - 1), Room(i, i + 1)));
            if (tangent < 1e-3f)
            {
                Vector2 mitre = (before + after) / MathF.Max(0.2f, 1 + Vector2.Dot(before, after));
                loop.AddRange([new(At(i), before, mitre), new(At(i), after, mitre)]);
                continue;
            }

            float radius = tangent / MathF.Tan(bends[i] / 2),
                size = MathF.Abs(radius);
            Vector2 centre = At(i) - Side(i - 1) * tangent - before * radius;
            int steps = size < 1.7f ? 1 : (int)MathF.Ceiling(MathF.Abs(bends[i]) / (2 * MathF.Acos(1 - Parts.Fineness.Tolerance / size)));
            for (int step = 0; step <= steps; step++)
            {
                Vector2 normal = Vector2.Transform(before, Matrix3x2.CreateRotation(bends[i] * step / steps));
                loop.Add(new(centre + normal * radius, normal, radius > 0 && radius < bevel ? normal * (radius / bevel) : normal));
            }
        }

        return loop;
    }

    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    private static Vector2 Outwards(Vector2 side) => new(side.Y, -side.X);
}
