/*
 * Models the toad as distance-field shapes tied to bones and turns them into two meshes: Hide for
 * the solid body, Sacs for throat and boils. Trunk, Reeds, Head and Jaw each return a fresh
 * sculpture, which Hide meshes at its own resolution and joins. Sacs builds the trunk again, only
 * to set boils on its surface and lend them its bone weights. Skull and jaw are shaped around the
 * shared lip height, and ToadPainter reads the wart pattern and eye position from here, so colour
 * follows shape.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>Sculpts the toad: a warty barrel, a mouth from shoulder to shoulder, and the reeds that have taken root on it.</summary>
internal static class ToadBody
{
    public const float EyeRadius = 0.058f;
    /// <summary>
    /// Centre of the eye on the positive X side. Head mirrors it by the side's sign and ToadPainter
    /// folds X to match, so moving it moves both eyes and their pupils.
    /// </summary>
    public static readonly Vector3 Eye = new(0.150f, 0.625f, 0.325f);

    /// <summary>
    /// Height of the mouth's slit. The carving of the skull, the flat top of the jaw and both rows
    /// of teeth are placed from it, so they shift together.
    /// </summary>
    private const float Lip = 0.472f;
    /// <summary>
    /// Shapes must stay inside the box they are meshed in. The head's box is tight so that its
    /// finer grid stays affordable; skull and jaw both have to fit it, as the snout does by
    /// reaching 0.525 of the 0.58 in Z.
    /// </summary>
    private static readonly Bounds whole = new(new(-0.90f, -0.03f, -0.72f), new(0.90f, 1.02f, 0.56f)),
        head = new(new(-0.33f, 0.33f, -0.06f), new(0.33f, 0.75f, 0.58f));

    /// <summary>
    /// Thin parts get a finer grid: a reed narrows to a radius of 0.006, about one trunk cell
    /// across. Jaw and skull are meshed apart, so their surfaces don't blend over the lips and the
    /// mouth can open.
    /// </summary>
    public static MeshData Hide() =>
        SkinnedSculpture.Join(
            () => Trunk().Build(whole, 0.011f, ToadPainter.PaintAt),
            () => Reeds().Build(whole, 0.007f, ToadPainter.PaintAt),
            () => Head().Build(head, 0.006f, ToadPainter.PaintAt),
            () => Jaw().Build(head, 0.0065f, ToadPainter.PaintAt)
        );

    /// <summary>What shines: the throat, and boils that ride on the skin of the back.</summary>
    public static MeshData Sacs()
    {
        var throat = new SkinnedSculpture(Toads.Rig.Skeleton) { Softness = 0.03f, Midline = 0.02f };
        // The rig's first three swellings are the throat's lobes, and Trunk takes the rest as
        // bulges of the body. Both slices rely on that order.
        foreach (Swelling lobe in Toads.Rig.Swellings[..3])
        {
            throat.Add(lobe.Bone, new Ellipsoid(lobe.Position, new(0.105f, 0.115f, 0.115f)), MaterialId.Gore, 0.06f);
        }

        SkinnedSculpture trunk = Trunk(),
            boils = new(Toads.Rig.Skeleton);
        for (int i = 0; i < 20; i++)
        {
            // Turning 2.4 radians per boil, close to the golden angle, while the radius grows with
            // the square root spreads them evenly without rows. The radius runs from 0.047 for the
            // first to 0.296 for the last.
            float spread = 0.30f * MathF.Sqrt((i + 0.5f) / 20);
            // The guess sinks with the square of the spread, from about 0.60 to 0.46 at the rim,
            // to follow the curve of the back; Snap then moves it to just under the skin, so the
            // boil sits rooted in it.
            Vector3 near = new(MathF.Sin(i * 2.4f) * spread, 0.60f - spread * spread * 1.6f, -0.14f + MathF.Cos(i * 2.4f) * spread * 0.75f);
            // The remainder runs from 0 to 4, so radii vary from 0.022 to 0.050; boil 1 gets 7 % 5
            // = 2 and thus 0.036.
            boils.Add(Bip.Spine1, new Ellipsoid(trunk.Sculpture.Snap(near, -0.004f), new(0.022f + i * 7 % 5 * 0.007f)), MaterialId.Gore, 0.008f);
        }

        MeshData mesh = SurfaceNets.Build(boils.Sculpture, whole, 0.009f, ToadPainter.PaintAt);
        // The boils take their weights from the trunk, so they move with the skin beneath them.
        // This has to come before the throat is appended, which brings weights of its own.
        trunk.Bind(mesh);
        mesh.Append(throat.Build(whole, 0.009f, ToadPainter.PaintAt));
        return mesh;
    }

    private static SkinnedSculpture Trunk()
    {
        var body = new SkinnedSculpture(Toads.Rig.Skeleton)
        {
            Softness = 0.03f,
            Sculpture = new Sculpture { Displacement = Warts },
        };
        body.Add(Bip.Pelvis, new Ellipsoid(new(0, 0.25f, -0.27f), new(0.21f, 0.17f, 0.19f)))
            .Add(Bip.Spine1, new Ellipsoid(new(0, 0.30f, -0.07f), new(0.27f, 0.22f, 0.28f)), MaterialId.Skin, 0.08f)
            .Add(Bip.Spine2, new Ellipsoid(new(0, 0.39f, 0.08f), new(0.24f, 0.18f, 0.17f)), MaterialId.Skin, 0.06f);
        foreach (Swelling bulge in Toads.Rig.Swellings[3..])
        {
            body.Add(bulge.Bone, new Ellipsoid(bulge.Position, new(0.15f, 0.125f, 0.20f)), MaterialId.Skin, 0.05f);
        }

        foreach (Side side in Sides.Both)
        {
            LimbJoints arm = Toads.Rig.Arm.On(side),
                leg = Toads.Rig.Leg.On(side);
            // The calf is two cones meeting at 40% of its length, where the radius swells from
            // 0.058 to 0.072 before it narrows to 0.036 at the ankle.
            body.Add(Bip.UpperArm(side), new RoundCone(arm.Root, arm.Middle, 0.082f, 0.054f), MaterialId.Skin, 0.035f)
                .Add(Bip.Forearm(side), new RoundCone(arm.Middle, arm.End, 0.064f, 0.034f), MaterialId.Skin, 0.02f)
                .Add(Bip.Thigh(side), new RoundCone(leg.Root, leg.Middle, 0.125f, 0.066f), MaterialId.Skin, 0.03f)
                .Add(Bip.Calf(side), new RoundCone(leg.Middle, Vector3.Lerp(leg.Middle, leg.End, 0.4f), 0.058f, 0.072f), MaterialId.Skin, 0.015f)
                .Add(Bip.Calf(side), new RoundCone(Vector3.Lerp(leg.Middle, leg.End, 0.4f), leg.End, 0.072f, 0.036f), MaterialId.Skin, 0.015f)
                .Add(Bip.Foot(side), new RoundCone(leg.End, leg.Tip + new Vector3(0, 0.01f, 0), 0.036f, 0.032f), MaterialId.Skin, 0.012f);
            // Opposite signs turn the fingers inwards and the hind toes outwards.
            AddToes(body, Bip.Hand(side), arm.End, -0.3f * side.Sign(), 0.15f);
            AddToes(body, Bip.Toe(side), leg.Tip, 0.35f * side.Sign(), 0.17f);
        }

        return body;
    }

    private static SkinnedSculpture Reeds()
    {
        var body = new SkinnedSculpture(Toads.Rig.Skeleton);
        for (int i = 0; i < 7; i++)
        {
            // Root and lean share one angle, so the stalks fan out instead of crossing. As 3 and 7
            // have no common factor, i * 3 % 7 hits each value from 0 to 6 once, and the seven
            // length factors all differ, from 0.24 to 0.432.
            Vector3 root = new(0.05f + MathF.Sin(i * 2.4f) * 0.09f, 0.50f, -0.20f + MathF.Cos(i * 2.4f) * 0.07f),
                stalk = new Vector3(MathF.Sin(i * 2.4f) * 0.28f, 1, -0.42f + i % 3 * 0.12f) * (0.24f + i * 3 % 7 * 0.032f);
            body.Add("Hump", new RoundCone(root, root + stalk, 0.009f, 0.006f), MaterialId.Hair, 0.008f);
            if (i % 2 == 0)
            {
                // Every other reed carries a thicker head over its top 22%.
                body.Add("Hump", new RoundCone(root + stalk * 0.78f, root + stalk, 0.015f, 0.013f), MaterialId.Leather, 0.003f);
            }
        }

        return body;
    }

    private static void AddToes(SkinnedSculpture body, string bone, Vector3 from, float heading, float length)
    {
        for (int toe = 0; toe < 4; toe++)
        {
            (float sin, float cos) = MathF.SinCos(heading + (toe - 1.5f) * 0.52f);
            // Toes fan out at -0.78, -0.26, 0.26 and 0.78 radians from the heading, the outer two
            // at 78% of the length. Their tips are put at height 0.02 whatever the height of the
            // wrist or foot, so they reach the ground.
            Vector3 tip = (from + new Vector3(sin, 0, cos) * length * (toe is 1 or 2 ? 1f : 0.78f)) with { Y = 0.02f };
            body.Add(bone, new RoundCone(from, tip, 0.023f, 0.013f), MaterialId.Skin, 0.014f)
                .Add(bone, new RoundCone(tip, tip + new Vector3(sin * 0.05f, -0.012f, cos * 0.05f), 0.014f, 0.006f), MaterialId.Lid, 0.004f);
        }
    }

    private static SkinnedSculpture Head()
    {
        var skull = new SkinnedSculpture(Toads.Rig.Skeleton) { Sculpture = new Sculpture { Displacement = p => Warts(p) * 0.4f } };
        skull
            .Add(Bip.Head, new Ellipsoid(new(0, 0.495f, 0.27f), new(0.265f, 0.105f, 0.255f)))
            .Add(Bip.Head, new Ellipsoid(new(0, 0.515f, 0.13f), new(0.215f, 0.095f, 0.15f)), MaterialId.Skin, 0.04f);
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            Vector3 eye = Eye with { X = Eye.X * s };
            skull
                .Add(Bip.Head, new Ellipsoid(eye + new Vector3(-0.008f * s, -0.002f, -0.020f), new(0.069f)), MaterialId.Skin, 0.035f)
                .Add(Bip.Head, new RoundCone(new(0.19f * s, 0.575f, 0.18f), new(0.20f * s, 0.555f, 0.05f), 0.052f, 0.042f), MaterialId.Skin, 0.02f)
                .Add(Bip.Head, new Ellipsoid(eye, new(EyeRadius)), MaterialId.Eye, 0.002f)
                // A brow that slants down to the snout makes the stare a scowl.
                .Add(
                    Bip.Head,
                    new RoundCone(eye + new Vector3(-0.055f * s, 0.008f, 0.042f), eye + new Vector3(0.040f * s, 0.046f, 0.022f), 0.024f, 0.020f),
                    MaterialId.Skin,
                    0.016f
                )
                .Carve(new Ellipsoid(new(0.040f * s, 0.553f, 0.478f), new(0.013f)), MaterialId.Mouth);
        }

        // Carving follows the skull's solid shapes and precedes the teeth, which hang into the
        // space it clears and would otherwise be cut away.
        skull.Carve(new RoundBox(new(0, Lip - 0.1f, 0.40f), new(0.4f, 0.1f, 0.25f), 0.004f), MaterialId.Mouth, 0.010f);
        AddTeeth(skull, Bip.Head, 0.245f, -1f, 15);
        return skull;
    }

    private static SkinnedSculpture Jaw()
    {
        // Order matters: the ellipsoid is cut flat just below the lip, then hollowed, and only
        // then do tongue and teeth go in, or the cuts would remove them.
        SkinnedSculpture jaw = new SkinnedSculpture(Toads.Rig.Skeleton)
            .Add(LimbedRig.Jaw, new Ellipsoid(new(0, 0.462f, 0.27f), new(0.255f, 0.068f, 0.245f)))
            .Carve(new HalfSpace(new(0, Lip - 0.004f, 0), Vector3.UnitY), MaterialId.Skin, 0.010f)
            .Carve(new Ellipsoid(new(0, Lip, 0.27f), new(0.215f, 0.035f, 0.205f)), MaterialId.Mouth)
            .Add(LimbedRig.Jaw, new RoundCone(new(0, 0.445f, 0.18f), new(0, 0.448f, 0.38f), 0.035f, 0.028f), MaterialId.Mouth, 0.02f);
        AddTeeth(jaw, LimbedRig.Jaw, 0.222f, 1f, 12);
        return jaw;
    }

    private static void AddTeeth(SkinnedSculpture jaw, string bone, float radius, float up, int count)
    {
        // Angles run from -1.45 to 1.45 radians, from one corner of the mouth round the front to
        // the other. The count must be at least 2, as it is divided by count - 1. Lengths cycle
        // through 0.030, 0.052 and 0.041.
        for (int i = 0; i < count; i++)
        {
            (float sin, float cos) = MathF.SinCos((i / (count - 1f) - 0.5f) * 2.9f);
            Vector3 outwards = new(sin, 0, cos * 0.97f),
                root = new Vector3(0, Lip - 0.008f * up, 0.27f) + outwards * radius;
            jaw.Add(
                bone,
                new RoundCone(root, root + outwards * 0.012f + new Vector3(0, up * (0.030f + i * 5 % 3 * 0.011f), 0), 0.010f, 0.0035f),
                MaterialId.Tooth,
                0.002f
            );
        }
    }

    /// <summary>From 0 on smooth skin to 1 on top of a wart.</summary>
    public static float Wart(Vector3 p) => Math.Clamp((Noise.At(p * 34) - 0.56f) * 4.5f, 0, 1);

    /// <summary>
    /// Negative, because lowering the distance pushes the surface outwards, by 0.011 at most. Warts
    /// are at full height from 0.25 upwards and shrink to a fifth near the ground, which keeps the
    /// toes smooth.
    /// </summary>
    private static float Warts(Vector3 p) => -0.011f * Wart(p) * Math.Clamp(p.Y * 4, 0.2f, 1);
}
