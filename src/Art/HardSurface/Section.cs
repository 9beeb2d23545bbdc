using System.Numerics;

namespace SableFen.Art.HardSurface;

/// <summary>A cross-section of a loft: a superellipse with two half axes.</summary>
public readonly record struct Section(Vector3 Centre, Vector3 Across, Vector3 Up)
{
    /// <summary>A Catmull-Rom spline through the sections, with so many steps from each to the next.</summary>
    public static Section[] Smooth(IReadOnlyList<Section> sections, int steps)
    {
        Vector3 At(Func<Section, Vector3> value, int step)
        {
            int i = Math.Min(step / steps, sections.Count - 2);
            float t = (float)step / steps - i;
            Vector3 b = value(sections[i]),
                c = value(sections[i + 1]);
            Vector3 a = i > 0 ? value(sections[i - 1]) : 2 * b - c,
                d = i + 2 < sections.Count ? value(sections[i + 2]) : 2 * c - b;
            return b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
        }

        return
        [
            .. Enumerable
                .Range(0, (sections.Count - 1) * steps + 1)
                .Select(step => new Section(At(s => s.Centre, step), At(s => s.Across, step), At(s => s.Up, step))),
        ];
    }

    public Section Scaled(float share) => new(Centre, Across * share, Up * share);

    /// <param name="squareness">The superellipse's exponent: 2 is an ellipse, 6 nearly a box.</param>
    public Vector3 At(float radians, float squareness = 2)
    {
        (float sin, float cos) = MathF.SinCos(radians);
        float Bent(float value) => MathF.CopySign(MathF.Pow(MathF.Abs(value), 2 / squareness), value);
        return Centre + Across * Bent(cos) + Up * Bent(sin);
    }
}
