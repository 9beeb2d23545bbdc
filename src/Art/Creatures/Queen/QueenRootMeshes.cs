using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>The stump that the Mire Queen rises from, and what stands around it. The player is towards -z.</summary>
public static class QueenRootMeshes
{
    public const float BulbRadius = 0.55f,
        LanternRadius = 0.24f;

    /// <summary>The middle of the bulb, seen from the stump.</summary>
    public static readonly Vector3 BulbPlace = new(0, 0.85f, -1.35f);

    public static Mesh Stump { get; } = new("queen-stump", BuildStump);

    public static Mesh Bulb { get; } = new("queen-bulb", () => Ball(BulbRadius, MaterialId.Gore));

    public static Mesh Lantern { get; } = new("queen-lantern", () => Ball(LanternRadius, MaterialId.HeadLamp));

    /// <summary>A crook that holds the lantern at the origin, 1.7 m above the ground.</summary>
    public static Mesh Crook { get; } =
        new("queen-crook", () =>
            Tube.Through(
                    MaterialId.Leather,
                    0.07f,
                    0.02f,
                    0.3f,
                    new(-0.55f, -1.8f, 0),
                    new(-0.42f, -0.9f, 0.05f),
                    new(-0.52f, 0, 0),
                    new(-0.36f, 0.55f, 0),
                    new(-0.06f, 0.52f, 0),
                    new(0, 0.15f, 0)
                )
                .Build(QueenPainter.PaintAt)
        );

    /// <summary>Three twisted strands along z, about half a metre long.</summary>
    public static Mesh RopePiece { get; } = new("queen-rope", BuildRopePiece);

    private static MeshData Ball(float radius, MaterialId materialId)
    {
        var ball = new Sculpture
        {
            Displacement = p => MathF.Abs(MathF.Sin(MathF.Atan2(p.X, p.Z) * 4.5f)) * radius * -0.08f + (Noise.At(p * 7) - 0.5f) * 0.04f,
        }.Add(new Ellipsoid(default, new Vector3(0.9f, 1f, 0.9f) * radius), materialId);
        return SurfaceNets.Build(ball, new Bounds(new(-radius * 1.3f), new(radius * 1.3f)), radius / 16, QueenPainter.PaintAt);
    }

    private static MeshData BuildStump()
    {
        var stump = new MeshData();
        void Root(float from, float to, params Vector3[] points) =>
            stump.Append((Tube.Through(MaterialId.Leather, from, to, 0.22f, points) with { Sides = 9 }).Build(QueenPainter.PaintAt));
        for (int i = 0; i < 19; i++)
        {
            Vector3 Around(float turn, float radius, float y) =>
                new(MathF.Sin(i * MathF.Tau / 19 + turn) * radius, y, MathF.Cos(i * MathF.Tau / 19 + turn) * radius);
            float high = 1.2f + Noise.At(new Vector3(i * 3, 1, 1)) * 1.1f;
            Root(0.24f, 0.02f, Around(0, 1.25f, -0.2f), Around(0.15f, 0.85f, 0.45f), Around(0.35f, 0.85f, high * 0.7f), Around(0.45f, 1.25f, high));
            Root(0.2f, 0.03f, Around(0, 0.85f, 0.4f), Around(0.1f, 1.5f, 0.22f), Around(-0.08f, 2f, 0.05f), Around(0.08f, 1.3f + high, 0));
        }

        // Two roots cup the bulb and leave its front bare.
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            Root(0.16f, 0.02f, new(0.1f * s, 0, -1.5f), new(0.52f * s, 0.45f, -1.5f), new(0.58f * s, 1.05f, -1.4f), new(0.2f * s, 1.55f, -1.35f));
        }

        return stump;
    }

    private static MeshData BuildRopePiece()
    {
        var piece = new MeshData();
        for (int strand = 0; strand < 3; strand++)
        {
            float phase = strand * MathF.Tau / 3;
            piece.Append(
                new Tube(
                    MaterialId.Leather,
                    t => new Vector3(MathF.Sin(t * 4.2f + phase) * 0.055f, MathF.Cos(t * 4.2f + phase) * 0.055f, (t - 0.5f) * 0.56f),
                    t => t is 0 or 1 ? 0.01f : 0.06f,
                    8,
                    6
                ).Build(QueenPainter.PaintAt)
            );
        }

        return piece;
    }
}
