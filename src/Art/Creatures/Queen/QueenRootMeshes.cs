/*
 * Builds the scenery around the queen as meshes made in code: the rooted stump, the bulb, the
 * lantern, the crook and a length of rope. Public meshes pair a name with a private builder that
 * returns MeshData. Roots, cords and strands are tubes swept along points, while the lantern and
 * the crook's heap of earth are solids that SurfaceNets turns into surfaces. Irregular shapes come
 * from Noise read at positions or loop indices, so the builders keep no random state.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>The stump that the Mire Queen rises from, and what stands around it. The player is towards -z.</summary>
public static class QueenRootMeshes
{
    public const float BulbRadius = 0.55f,
        LanternRadius = 0.24f,
        Detail = 1.4f;

    /// <summary>The middle of the bulb, seen from the stump.</summary>
    public static readonly Vector3 BulbPlace = new(0, 0.85f, -1.35f);

    public static Prop Stump { get; } = new("queen-stump", BuildStump, Detail);

    public static Mesh Bulb { get; } = new("queen-bulb", BuildBulb);

    public static Mesh Lantern { get; } = new("queen-lantern", BuildLantern);

    /// <summary>A crook that holds the lantern 1.7 m above its origin.</summary>
    public static Prop Crook { get; } = new("queen-crook", BuildCrook, Detail);

    /// <summary>Where the crook rises, seen from below the lantern.</summary>
    public static readonly Vector3 CrookFoot = new(-0.55f, 0, 0);

    /// <summary>Three twisted strands along z, about half a metre long.</summary>
    public static Mesh RopePiece { get; } = new("queen-rope", BuildRopePiece);

    private static MeshData BuildLantern()
    {
        // The angle around y times 4.5 gives nine arcs, 40 degrees apart. Abs also hides the seam
        // where Atan2 jumps from pi to -pi, as the sine is 1 on one side and -1 on the other.
        var ball = new Sculpture
        {
            Displacement = p => MathF.Abs(MathF.Sin(MathF.Atan2(p.X, p.Z) * 4.5f)) * LanternRadius * -0.08f + (Noise.At(p * 7) - 0.5f) * 0.04f,
        }.Add(new Ellipsoid(default, new Vector3(0.9f, 1f, 0.9f) * LanternRadius), MaterialId.HeadLamp);
        return SurfaceNets.Build(ball, new Bounds(new(-LanternRadius * 1.3f), new(LanternRadius * 1.3f)), LanternRadius / 16, QueenPainter.PaintAt);
    }

    /// <summary>A root that bends up out of the ground and back into the stump, swollen in the middle: cords twisted about a core that shows between them.</summary>
    private static MeshData BuildBulb()
    {
        const int Cords = 6;
        Vector3[] bends = [new(-0.85f, -0.95f, -0.05f), new(-0.48f, -0.42f, -0.08f), new(0, 0, 0), new(0.48f, 0.36f, 0), new(0.68f, 0.22f, 0.5f)];
        Vector3 up = Vector3.Normalize(new(-0.7f, 0.72f, 0));
        // Runs from 0.22 at the ends to 1 in the middle. Max is needed because the float sine of
        // pi falls just below zero, and a negative base with the power 1.5 gives NaN.
        float Swollen(float way) => 0.22f + 0.78f * MathF.Pow(MathF.Max(0, MathF.Sin(way * MathF.PI)), 1.5f);
        MeshData bulb = new Tube(MaterialId.Gore, way => Tube.Spline(bends, way), way => 0.29f * Swollen(way), 24, 14).Build(point => new Paint(
            Vector3.Lerp(new(0.65f, 0.10f, 0.04f), new(1, 0.36f, 0.12f), Noise.Fbm(point.Position * 9)),
            Gloss: 0.5f,
            Grime: 0
        ));
        for (int i = 0; i < Cords; i++)
        {
            // The cord's middle lies on the core's surface, at the same 0.29 radius. The six cords
            // start 60 degrees apart, so at the thickest point neighbours are about 0.29 m from
            // each other, and radii around 0.135 leave narrow gaps for the core to show.
            Vector3 Along(float way)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Cords + way * 4 + (Noise.At(new Vector3(i * 5, way * 6, 2)) - 0.5f) * 0.7f);
                return Tube.Spline(bends, way) + (up * cos + Vector3.UnitZ * sin) * (0.29f * Swollen(way));
            }

            float Thick(float way) => 0.135f * Swollen(way) * (0.65f + 0.7f * Noise.At(new Vector3(i * 9, way * 11, 4)));
            bulb.Append(new Tube(MaterialId.Gore, Along, Thick, 34, 9).Build(PaintCord));
        }

        return bulb;
    }

    /// <summary>Bark with glowing veins.</summary>
    private static Paint PaintCord(SurfacePoint point)
    {
        // Both patterns depend on position alone, so where two cords touch, the veins run on from
        // one to the other.
        float vein = Noise.Ridge(Noise.Fbm(point.Position * 8), 16);
        Vector3 bark = new Vector3(0.20f, 0.085f, 0.05f) * (0.4f + Noise.Fbm(point.Position * 18));
        return new Paint(Vector3.Lerp(bark, new(0.95f, 0.28f, 0.10f), vein * 0.8f), Gloss: 0.2f, Grime: 0.3f);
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
            // This root runs out over the ground to 1.3 + high from the axis, so a taller upright
            // root goes with a longer flat one: a high of 1.2 reaches 2.5 m.
            Root(0.2f, 0.03f, Around(0, 0.85f, 0.4f), Around(0.1f, 1.5f, 0.22f), Around(-0.08f, 2f, 0.05f), Around(0.08f, 1.3f + high, 0));
        }

        // Two roots cup the bulb and leave its front bare.
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            // These points follow BulbPlace and BulbRadius by hand: 1.05 m up, they stand 0.58 m
            // to the side, just outside the bulb's 0.55. Move them along with the bulb.
            Root(0.16f, 0.02f, new(0.1f * s, 0, -1.5f), new(0.52f * s, 0.45f, -1.5f), new(0.58f * s, 1.05f, -1.4f), new(0.2f * s, 1.55f, -1.35f));
        }

        return stump;
    }

    /// <summary>It has broken out of the ground: roots go down into a heap of earth.</summary>
    private static MeshData BuildCrook()
    {
        // CrookFoot is declared after Crook, so its initialiser runs later. This builder must not
        // run while Crook is being constructed, or the foot would still be zero.
        var crook = new MeshData();
        void Root(float from, float to, params Vector3[] points) =>
            crook.Append((Tube.Through(MaterialId.Leather, from, to, 0.3f, points) with { Sides = 8 }).Build(QueenPainter.PaintAt));
        // The tip comes down to 1.85 m over the origin, which puts it inside the top of a lantern
        // of radius 0.24 held at 1.7 m.
        Root(
            0.085f,
            0.02f,
            CrookFoot - Vector3.UnitY * 0.1f,
            CrookFoot + Vector3.UnitY * 0.35f,
            new(-0.42f, 0.8f, 0.05f),
            new(-0.52f, 1.7f, 0),
            new(-0.36f, 2.25f, 0),
            new(-0.06f, 2.22f, 0),
            new(0, 1.85f, 0)
        );
        var earth = new Sculpture { Displacement = p => (Noise.Fbm(p * 10) - 0.5f) * 0.11f }.Add(
            new Ellipsoid(CrookFoot - Vector3.UnitY * 0.09f, new(0.46f, 0.19f, 0.42f)),
            MaterialId.Stone
        );
        for (int i = 0; i < 9; i++)
        {
            float chance = Noise.At(new Vector3(i * 7, 2, 5));
            Vector3 Around(float turn, float radius, float y) =>
                CrookFoot + new Vector3(MathF.Sin(i * MathF.Tau / 9 + turn) * radius, y, MathF.Cos(i * MathF.Tau / 9 + turn) * radius);
            Root(
                0.05f,
                0.015f,
                Around(0, 0.01f, 0.34f + chance * 0.1f),
                Around(0.2f, 0.12f, 0.17f),
                Around(0.1f, 0.29f, 0.1f),
                Around(0.3f, 0.45f + chance * 0.3f, -0.1f)
            );
            earth.Add(new Ellipsoid(Around(0.65f, 0.4f + chance * 0.22f, 0), new(0.03f + chance * 0.05f, 0.04f, 0.05f)), MaterialId.Stone, 0.04f);
        }

        // The heap is meshed after the loop, once the clods are in it. They reach about 0.7 m from
        // the foot, inside the box's 0.8.
        crook.Append(
            SurfaceNets.Build(earth, new Bounds(CrookFoot - new Vector3(0.8f, 0.3f, 0.8f), CrookFoot + new Vector3(0.8f, 0.3f, 0.8f)), 0.022f, PaintEarth)
        );
        return crook;
    }

    private static Paint PaintEarth(SurfacePoint point) =>
        new(Vector3.Lerp(new(0.16f, 0.12f, 0.08f), new(0.42f, 0.32f, 0.21f), Noise.Fbm(point.Position * 12)), Gloss: 0.15f, Grime: 0.4f);

    private static MeshData BuildRopePiece()
    {
        var piece = new MeshData();
        for (int strand = 0; strand < 3; strand++)
        {
            // Strands lie 120 degrees apart and twist by 4.2 radians, close to 240 degrees, so
            // each ends almost where another began and pieces laid end to end join up.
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
