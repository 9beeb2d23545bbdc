/*
 * Builds the things he carries as meshes of their own, outside the sculpted hide. Bedstead,
 * Shackles and Apron place theirs by the bind pose and bind them to bones, ready for Build to
 * join. LooseBedstead and LooseStone stay around the origin and have no bones, so they can be used
 * as separate objects. TrollPainter.PaintAt colours all of it by position, so moving a piece can
 * change its paint.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>What he still carries: the head of the bed that they strapped him to, their irons, and his apron.</summary>
internal static partial class TrollBody
{
    /// <summary>Upright, with its middle where the cross bar is.</summary>
    public static MeshData LooseBedstead()
    {
        var bed = new MeshData();
        // Each call appends one bar of even thickness, bent through the points given.
        void Bar(float radius, params Vector3[] points) =>
            bed.Append(Tube.Through(MaterialId.CarPaint, radius, radius, 0f, points).Build(TrollPainter.PaintAt));
        Bar(
            0.04f,
            new(-0.62f, -0.9f, 0),
            new(-0.62f, 0, 0),
            new(-0.60f, 0.50f, 0),
            new(-0.42f, 0.68f, 0),
            new(0, 0.72f, 0),
            new(0.42f, 0.68f, 0),
            new(0.60f, 0.50f, 0),
            new(0.62f, 0, 0),
            new(0.62f, -0.5f, 0) // Broken off: a whole leg would come out of his back again.
        );
        Bar(0.028f, new(-0.62f, 0.22f, 0), new(0.62f, 0.22f, 0));
        // Five uprights stand 0.2 apart. The one at i = 1 is bent: its middle point moves from x
        // 0.2 to 0.28 and 0.08 forward.
        for (int i = -2; i <= 2; i++)
        {
            Bar(0.02f, new(i * 0.2f, -0.5f, 0), new(i * 0.2f + (i == 1 ? 0.08f : 0), 0.42f, i == 1 ? 0.08f : 0), new(i * 0.2f, 0.70f, 0));
        }

        return bed;
    }

    /// <summary>A crag of his hump, half a metre wide.</summary>
    public static MeshData LooseStone()
    {
        const int Faces = 11;
        Vector3 hump = new(0f, 2.6f, 0f); // Lower down he is bloody.
        var stone = new Sculpture { Displacement = p => (Noise.Fbm(p * 8) - 0.5f) * 0.07f };
        stone.Add(new Ellipsoid(default, new(0.32f, 0.24f, 0.28f)), MaterialId.Stone, 0.02f);
        // Eleven flat cuts face outwards along a spiral, with heights from 0.91 down to -0.91.
        // Each lies 0.17 to 0.23 from the centre, inside the smallest radius of 0.24, so every cut
        // takes something off.
        for (int i = 0; i < Faces; i++)
        {
            float height = 1f - 2f * (i + 0.5f) / Faces,
                turn = i * 2.4f;
            Vector3 way = new(MathF.Cos(turn) * MathF.Sqrt(1f - height * height), height, MathF.Sin(turn) * MathF.Sqrt(1f - height * height));
            stone.Carve(new HalfSpace(way * (0.17f + Hash(i, 5) * 0.06f), way), MaterialId.Stone, 0.015f);
        }

        // Only the painter sees the point raised by hump; the stone itself is built around the
        // origin. The box of 0.4 leaves room for the radius of 0.32 and the noise.
        return SurfaceNets.Build(stone, new Bounds(new(-0.4f), new(0.4f)), 0.018f, point =>
            TrollPainter.PaintAt(point with { Position = point.Position + hump })
        );
    }

    private static MeshData Bedstead()
    {
        var grownIn = new MeshData();
        // The loose head is turned about its own origin first and then moved to his back. A change
        // to LooseBedstead therefore shows here too.
        grownIn.Append(LooseBedstead(), Matrix4x4.CreateFromYawPitchRoll(0.1f, -0.22f, 0.2f) * Matrix4x4.CreateTranslation(-0.08f, 2.68f, -0.42f));
        return grownIn.BoundTo(bones, Bip.Spine2);
    }

    private static MeshData Shackles()
    {
        var irons = new MeshData();
        foreach (Side side in Sides.Both)
        {
            Vector3 elbow = bones[Bip.Forearm(side)].Position,
                wrist = bones[Bip.Hand(side)].Position,
                along = Vector3.Normalize(wrist - elbow),
                across = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitZ));
            // The rings must clear the flesh that AddArm puts at the wrist: 0.27 around 0.22 on
            // the right, 0.16 around about 0.13 on the left.
            float radius = side == Side.Right ? 0.27f : 0.16f;
            for (int band = 0; band < 3; band++)
            {
                // The bands sit 0.02, 0.075 and 0.13 above the wrist. They follow the forearm, so
                // a bending hand leaves them in place.
                irons.Append(
                    Ring(wrist - along * (0.02f + band * 0.055f), across * radius, Vector3.Cross(along, across) * radius, 0.04f)
                        .BoundTo(bones, Bip.Forearm(side))
                );
            }
        }

        // A chain from the bed over the left shoulder and across the chest.
        Vector3[] path =
        [
            new(-0.50f, 2.72f, -0.20f),
            new(-0.46f, 2.66f, 0.26f),
            new(-0.36f, 2.22f, 0.50f),
            new(-0.05f, 1.86f, 0.50f),
            new(0.42f, 1.70f, 0.38f),
            new(0.70f, 1.74f, -0.10f),
        ];
        const int Links = 20;
        for (int i = 0; i < Links; i++)
        {
            Vector3 from = Tube.Spline(path, (float)i / Links),
                to = Tube.Spline(path, (i + 1f) / Links),
                flat = Vector3.Normalize(Vector3.Cross(to - from, new Vector3(0, 0.4f, 1)));
            // Every other link is given a quarter turn about the chain, as real links lie.
            Vector3 aside = i % 2 == 0 ? flat : Vector3.Normalize(Vector3.Cross(to - from, flat));
            // Half a link is 0.66 of a step, so a link spans 1.32 steps and reaches into its
            // neighbours.
            irons.Append(Ring((from + to) / 2, (to - from) * 0.66f, aside * 0.048f, 0.018f).BoundTo(bones, Bip.Spine2));
        }

        return irons;
    }

    /// <summary>
    /// The lengths of first and second are the two radii: equal for a shackle, unequal for an oval
    /// link.
    /// </summary>
    private static MeshData Ring(Vector3 centre, Vector3 first, Vector3 second, float thickness) =>
        new Tube(MaterialId.Steel, t => centre + first * MathF.Cos(t * MathF.Tau) + second * MathF.Sin(t * MathF.Tau), _ => thickness, 14, 6).Build(
            TrollPainter.PaintAt
        );

    private static MeshData Apron()
    {
        // Angle 0 is the middle of his front, and grow moves a point out from the belly or in
        // towards it.
        static Vector3 Around(float angle, float y, float grow) => new(MathF.Sin(angle) * (0.57f + grow), y, -0.18f + MathF.Cos(angle) * (0.62f + grow));
        var apron = new MeshData();
        for (int strip = 0; strip < 5; strip++)
        {
            // Strips start 0.28 apart but are 0.29 wide, so neighbours overlap slightly. Together
            // they cover -0.7 to 0.71 radians.
            float start = -0.7f + strip * 0.28f,
                length = 0.45f + Hash(strip, 9) * 0.3f;
            // Both terms of the last argument grow with v: the top edge lies flat under the belt,
            // and the hem ripples and hangs inwards.
            apron.Append(
                new Shell(MaterialId.Apron, 4, 5, (u, v) =>
                    Around(
                        start + u * 0.29f,
                        1.22f - v * length * (0.8f + 0.3f * Noise.At(new Vector3(start * 9 + u * 4, 0, 0))),
                        MathF.Sin(u * 7 + start * 9) * 0.025f * v - v * 0.05f
                    )
                ).Build(TrollPainter.PaintAt)
            );
        }

        apron.Append(new Tube(MaterialId.Leather, t => Around(t * MathF.Tau, 1.23f, -0.005f), _ => 0.04f, 24).Build(TrollPainter.PaintAt));
        return apron.BoundTo(bones, Bip.Spine);
    }
}
