using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Sculpting;

/// <summary>A circle swept along a curve, for what is too thin for a distance field: antlers, roots, claws, bars, links.</summary>
/// <param name="Curve">The point at each share of the way, from 0 to 1.</param>
/// <param name="Radius">The ends are open: taper them, or bury them in something.</param>
public sealed record Tube(MaterialId MaterialId, Func<float, Vector3> Curve, Func<float, float> Radius, int Segments = 12, int Sides = 7)
{
    /// <summary>A Catmull-Rom curve through the points, tapering evenly.</summary>
    /// <param name="knots">How much the radius varies, as a share of it.</param>
    public static Tube Through(MaterialId materialId, float from, float to, float knots, params Vector3[] points) =>
        new(
            materialId,
            t => Spline(points, t),
            t => float.Lerp(from, to, t) * (1 + (Noise.At(Spline(points, t) * 11) - 0.5f) * 2 * knots),
            (points.Length - 1) * 5
        );

    public static Vector3 Spline(Vector3[] points, float share)
    {
        float at = share * (points.Length - 1);
        int i = Math.Clamp((int)at, 0, points.Length - 2);
        float t = at - i;
        Vector3 b = points[i],
            c = points[i + 1],
            a = i > 0 ? points[i - 1] : b + b - c,
            d = i + 2 < points.Length ? points[i + 2] : c + c - b;
        return b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }

    public MeshData Build(Func<SurfacePoint, Paint> painter)
    {
        var mesh = new MeshData();
        Vector3 across = new(0.53f, 0.27f, 0.80f);
        for (int ring = 0; ring <= Segments; ring++)
        {
            float t = (float)ring / Segments;
            Vector3 tangent = Vector3.Normalize(Curve(MathF.Min(t + 0.01f, 1)) - Curve(MathF.Max(t - 0.01f, 0)));

            // Parallel transport: each ring starts from the one before, so the tube does not twist.
            across = Vector3.Normalize(across - tangent * Vector3.Dot(across, tangent));
            for (int side = 0; side < Sides; side++)
            {
                (float sin, float cos) = MathF.SinCos(side * MathF.Tau / Sides);
                Vector3 normal = across * cos + Vector3.Cross(tangent, across) * sin;
                var point = new SurfacePoint(Curve(t) + normal * Radius(t), normal, MaterialId, 1, 0);
                mesh.Vertices.Add(painter(point).ToVertex(point));
                if (ring > 0)
                {
                    int here = ring * Sides + side,
                        next = ring * Sides + (side + 1) % Sides;
                    mesh.AddQuad(here - Sides, next - Sides, next, here);
                }
            }
        }

        return mesh;
    }
}
