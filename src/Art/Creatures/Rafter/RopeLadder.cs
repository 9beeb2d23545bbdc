using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>The rope ladder that rafters come along, on poles at its far end.</summary>
public static class RopeLadder
{
    /// <summary>From the middle to a rope: where a rafter puts his hands.</summary>
    public const float HalfWidth = 0.4f;

    public static readonly Material Material = Patterns.Painted();

    /// <summary>Through points about a metre apart, with its poles under the first and a rung in the middle of each span.</summary>
    public static Mesh Along(Vector3[] points) =>
        new(() =>
        {
            var ladder = new MeshData();
            void Add(MaterialId material, Vector3 from, Vector3 to, float radius) =>
                ladder.Append(new Tube(material, way => Vector3.Lerp(from, to, way), _ => radius, Segments: 1, Sides: 5).Build(PaintAt));

            Vector3 ToRope(int i)
            {
                Vector3 heading = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
                return Vector3.Transform(new Vector3(HalfWidth, 0f, 0f), Angles.LookRotation(heading));
            }

            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Vector3 pole = points[0] + ToRope(0) * side;
                Add(MaterialId.Leather, pole with { Y = 0f }, pole + new Vector3(0f, 0.3f, 0f), 0.045f);
                for (int i = 1; i < points.Length; i++)
                {
                    Add(MaterialId.Strap, points[i - 1] + ToRope(i - 1) * side, points[i] + ToRope(i) * side, 0.02f);
                }
            }

            for (int i = 1; i < points.Length; i++)
            {
                Vector3 middle = (points[i - 1] + points[i]) / 2f,
                    toRope = (ToRope(i - 1) + ToRope(i)) / 2f;
                Add(MaterialId.Leather, middle - toRope, middle + toRope, 0.02f);
            }

            return ladder;
        });

    private static Paint PaintAt(SurfacePoint point) =>
        new(point.MaterialId == MaterialId.Strap ? new(0.42f, 0.36f, 0.24f) : new(0.30f, 0.23f, 0.16f), Weave: 0.8f, Grime: 0.45f);
}
