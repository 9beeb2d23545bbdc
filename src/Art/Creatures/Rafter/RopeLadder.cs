using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>A metre of the rope ladder that rafters come along, from the origin forwards, and a metre of the poles that carry its far end.</summary>
public static class RopeLadder
{
    /// <summary>From the middle to a rope: where a rafter puts his hands.</summary>
    public const float HalfWidth = 0.4f;

    public static readonly Mesh Span = new("rope-ladder", () => MakeSpan()),
        Poles = new("rope-ladder-poles", () => MakePoles());

    public static readonly Material Material = Patterns.Painted();

    /// <summary>A whole ladder through points about a metre apart, with its poles under the first.</summary>
    public static Mesh Along(Vector3[] points) =>
        new(() =>
        {
            var ladder = new MeshData();
            void Add(Mesh piece, Vector3 place, Vector3 heading, Vector3 scale) =>
                ladder.Append(
                    piece.LodFor(0f).Data,
                    Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Angles.LookRotation(heading)) * Matrix4x4.CreateTranslation(place)
                );

            Add(Poles, points[0] with { Y = 0f }, (points[1] - points[0]) with { Y = 0f }, new Vector3(1f, points[0].Y + 0.3f, 1f));
            foreach ((Vector3 from, Vector3 to) in points.Zip(points.Skip(1)))
            {
                Add(Span, from, to - from, new Vector3(1f, 1f, Vector3.Distance(from, to)));
            }

            return ladder;
        });

    private static MeshData MakeSpan()
    {
        var ladder = new Sculpture();
        for (int i = 0; i < 2; i++)
        {
            float x = HalfWidth * (i * 2 - 1);
            ladder.Add(new RoundCone(new(x, 0.02f, 0), new(x, 0.02f, 1), 0.02f, 0.02f), MaterialId.Strap, 0.004f);
        }

        ladder.Add(new RoundCone(new(-0.46f, 0.03f, 0.48f), new(0.46f, 0.03f, 0.52f), 0.02f, 0.02f), MaterialId.Leather, 0.004f);
        return Build(ladder, new Bounds(new(-0.52f, -0.04f, -0.06f), new(0.52f, 0.09f, 1.06f)));
    }

    private static MeshData MakePoles()
    {
        var poles = new Sculpture();
        foreach (float x in (ReadOnlySpan<float>)[-HalfWidth, HalfWidth])
        {
            poles.Add(new RoundCylinder(new(x, 0, 0), new(x, 1, 0), 0.045f, 0.004f), MaterialId.Leather);
        }

        return Build(poles, new Bounds(new(-0.5f, -0.05f, -0.09f), new(0.5f, 1.05f, 0.09f)));
    }

    private static MeshData Build(Sculpture sculpture, Bounds bounds) => SurfaceNets.Build(sculpture, bounds, 0.018f, PaintAt).Mirrored();

    private static Paint PaintAt(SurfacePoint point) =>
        new(point.MaterialId == MaterialId.Strap ? new(0.42f, 0.36f, 0.24f) : new(0.30f, 0.23f, 0.16f), Weave: 0.8f, Grime: 0.45f);
}
