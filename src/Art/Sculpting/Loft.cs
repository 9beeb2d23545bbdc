using System.Numerics;

namespace SableFen.Art.Sculpting;

/// <summary>An upright body through elliptic cross-sections: a clean outline, where blended blobs would be lumpy.</summary>
/// <param name="Sections">From the bottom up.</param>
public sealed record Loft(params Loft.Section[] Sections) : Shape
{
    public Loft Grown(float thickness) =>
        new([.. Sections.Select(section => section with { HalfWidth = section.HalfWidth + thickness, HalfDepth = section.HalfDepth + thickness })]);

    /// <summary>The point of the surface at a height and an angle from the front, in radians.</summary>
    public Vector3 PointAt(float y, float angle)
    {
        Vector3 section = SectionAt(y);
        return new Vector3(MathF.Sin(angle) * section.X, y, section.Z + MathF.Cos(angle) * section.Y);
    }

    public override float Distance(Vector3 p)
    {
        Vector3 section = SectionAt(p.Y);
        Vector2 radii = new(section.X, section.Y),
            local = new(p.X, p.Z - section.Z);
        float scaled = (local / radii).Length(),
            slope = (local / (radii * radii)).Length();
        float side = slope < 1e-4f ? -MathF.Min(radii.X, radii.Y) : scaled * (scaled - 1) / slope;
        return MathF.Max(side, MathF.Max(Sections[0].Y - p.Y, p.Y - Sections[^1].Y));
    }

    /// <summary>Half width, half depth and z, by Catmull-Rom interpolation.</summary>
    private Vector3 SectionAt(float y)
    {
        int i = 0;
        while (i < Sections.Length - 2 && Sections[i + 1].Y < y)
        {
            i++;
        }

        Vector3 a = Values(i - 1),
            b = Values(i),
            c = Values(i + 1),
            d = Values(i + 2);
        float t = Math.Clamp((y - Sections[i].Y) / (Sections[i + 1].Y - Sections[i].Y), 0, 1);
        return b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }

    private Vector3 Values(int index)
    {
        Section section = Sections[Math.Clamp(index, 0, Sections.Length - 1)];
        return new Vector3(section.HalfWidth, section.HalfDepth, section.Z);
    }

    public readonly record struct Section(float Y, float HalfWidth, float HalfDepth, float Z);
}
