/*
 * Builds the three skinned meshes that Apothecaries gives to its renderers: the whole body, the
 * half that remains, and the shining glass. Most pieces are sets of simple solids tied to bones of
 * the rig, which Build turns into mesh data within a box and Join merges. Legs and Skirt go into
 * both the whole and the half, so a change to them shows in both. The glass is a separate mesh
 * with its own material, and it fits the basket and the lens rims because they read the same
 * Carboy and Lens points. Prepare makes the meshes in parallel, so the builders share just
 * read-only values.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>Sculpts the apothecary in pieces, so that his legs can outlast the rest.</summary>
internal static class ApothecaryBody
{
    /// <summary>
    /// The boxes handed to Build, in bind pose coordinates, with some room around the solids: the
    /// back of the carboy is at z = -0.32 - 0.24 = -0.56, and its box goes on to -0.68. Check them
    /// whenever a part is moved or enlarged. The lower box reaches up to 1.32 because Half stacks
    /// bare vertebrae on the legs, up to about 1.27.
    /// </summary>
    private static readonly Bounds upper = new(new(-0.72f, 0.74f, -0.68f), new(0.72f, 2.10f, 0.42f)),
        lower = new(new(-0.30f, -0.02f, -0.22f), new(0.30f, 1.32f, 0.26f)),
        head = new(new(-0.17f, 1.46f, -0.04f), new(0.17f, 1.88f, 0.42f));

    private static Skeleton Bones => Apothecaries.Rig.Skeleton;

    /// <summary>
    /// Each level of detail has a third of the triangles of the one before. With 125,000 in the finest, the coarsest that is drawn has 2,000
    /// and keeps his feet; with a few more here it would have 800.
    /// </summary>
    public static MeshData Whole() =>
        SkinnedSculpture.Join(
            () => Legs().Build(lower, 0.011f, ApothecaryPainter.PaintAt),
            Skirt,
            () => Coat().Build(upper, 0.0098f, ApothecaryPainter.PaintAt),
            () => Harness().Build(upper, 0.012f, ApothecaryPainter.PaintAt),
            () => Head().Build(head, 0.0048f, ApothecaryPainter.PaintAt)
        );

    public static MeshData Half()
    {
        // The torn stump is centred at 1.07 and reaches 1.13, just above the trousers' pelvis,
        // which ends at 0.99 + 0.11 = 1.10, so gore shows on top and the two overlap without a
        // gap.
        SkinnedSculpture legs = Legs().Add(Bip.Pelvis, new Torn(new Ellipsoid(new(0, 1.07f, 0), new(0.135f, 0.06f, 0.10f)), 0.03f), MaterialId.Gore, 0.01f);
        for (int i = 0; i < 5; i++)
        {
            // Five vertebrae rise in steps of 0.035, nearly their own height of 0.036. The square
            // of i bends the column more and more to one side: x is 0, 0.004, 0.016, 0.036 and
            // 0.064.
            legs.Add(Bip.Spine, new Ellipsoid(new(0.004f * i * i, 1.11f + i * 0.035f, -0.05f), new(0.027f, 0.018f, 0.027f)), MaterialId.Bone, 0.008f);
        }

        return SkinnedSculpture.Join(() => legs.Build(lower, 0.011f, ApothecaryPainter.PaintAt), Skirt);
    }

    /// <summary>What shines: the carboy, the lenses, and the vials across his chest.</summary>
    public static MeshData Glass()
    {
        Vector3 middle = Apothecaries.Carboy;
        // The neck starts 0.22 above the middle, inside the body with its half-height of 0.28, so
        // the two join. It ends at 0.42, within the brass collar that Harness puts from 0.41 to
        // 0.48.
        SkinnedSculpture bottles = new SkinnedSculpture(Bones)
                .Add(Bip.Spine2, new Ellipsoid(middle, new(0.265f, 0.28f, 0.24f)), MaterialId.Glass)
                .Add(Bip.Spine2, new RoundCone(middle + new Vector3(0, 0.22f, 0), middle + new Vector3(0, 0.42f, 0), 0.075f, 0.042f), MaterialId.Glass, 0.06f),
            lenses = new(Bones);
        for (int i = 0; i < 5; i++)
        {
            // The vials climb along the chest strap from Harness, from (-0.10, 1.19) to (0.10,
            // 1.398). The Abs term follows the curve of the chest: z is 0.152 for the middle vial
            // and 0.134 for the outer two. Move the strap and these numbers must follow.
            Vector3 place = new(-0.10f + i * 0.05f, 1.19f + i * 0.052f, 0.152f - MathF.Abs(i - 2) * 0.009f);
            bottles.Add(
                Bip.Spine2,
                new RoundCone(place - new Vector3(0, 0.04f, 0), place + new Vector3(0, 0.04f, 0), 0.019f, 0.014f),
                MaterialId.Glass,
                0.002f
            );
        }

        foreach (Side side in Sides.Both)
        {
            // The sign mirrors the one lens point to either side. Head places its brass rims with
            // the same product, which keeps glass and rim together.
            lenses.Add(Bip.Head, new Ellipsoid(Apothecaries.Lens * new Vector3(side.Sign(), 1, 1), new(0.031f, 0.031f, 0.014f)), MaterialId.Glass, 0.002f);
        }

        return SkinnedSculpture.Join(
            () => bottles.Build(upper, 0.010f, ApothecaryPainter.PaintAt),
            () => lenses.Build(head, 0.005f, ApothecaryPainter.PaintAt)
        );
    }

    /// <summary>Boots of the same red rubber as his gloves: far away they are what shows that he walks.</summary>
    private static SkinnedSculpture Legs()
    {
        var legs = new SkinnedSculpture(Bones) { Sculpture = new Sculpture { Displacement = Folds } };
        legs.Add(Bip.Pelvis, new Ellipsoid(new(0, 0.99f, 0), new(0.145f, 0.11f, 0.10f)), MaterialId.Trousers);
        foreach (Side side in Sides.Both)
        {
            LimbJoints leg = Apothecaries.Rig.Leg.On(side);
            // The boot begins 38% of the way down the shin, at a height of about 0.36. The trouser
            // leg runs on to the ankle inside it, hidden because the boot's radius of 0.060 is
            // larger than the trousers' at any point of the shin.
            Vector3 shaft = Vector3.Lerp(leg.Middle, leg.End, 0.38f);
            legs.Add(Bip.Thigh(side), new RoundCone(leg.Root, leg.Middle, 0.068f, 0.052f), MaterialId.Trousers, 0.02f)
                .Add(Bip.Calf(side), new RoundCone(leg.Middle, leg.End, 0.052f, 0.036f), MaterialId.Trousers, 0.015f)
                .Add(Bip.Calf(side), new RoundCylinder(shaft, leg.End, 0.060f, 0.008f), MaterialId.Glove, 0.003f)
                .Add(Bip.Calf(side), new Hoop(shaft, leg.End - leg.Middle, 0.060f, 0.012f), MaterialId.Glove, 0.004f)
                .Add(
                    Bip.Foot(side),
                    new RoundCone(leg.End - new Vector3(0, 0.035f, 0.01f), leg.Tip + new Vector3(0, 0.014f, 0.04f), 0.058f, 0.046f),
                    MaterialId.Glove,
                    0.025f
                );
        }

        return legs;
    }

    /// <summary>Open in front and eaten away at the hem. It follows the thighs only: shins would tear it.</summary>
    private static MeshData Skirt()
    {
        // Here u runs around the body from one front edge to the other, and v from the waist (0)
        // to the hem (1).
        var skirt = new Shell(MaterialId.Coat, 44, 12, (u, v) =>
        {
            // Half the front opening, in radians, where angle 0 points forwards along z. It widens
            // from 0.04 at the waist to 0.46 at the hem, so the whole opening there is 0.92, about
            // 53 degrees.
            float gap = 0.04f + 0.42f * v;
            (float sin, float cos) = MathF.SinCos(float.Lerp(gap, MathF.Tau - gap, u));
            // The pleats grow with v and vanish at the waist, where the cloth must fit the body.
            // The noise depends on u alone, so each column has one length and the hem is ragged;
            // for noise from 0 to 1 it hangs between 0.58 and 0.36 high.
            float pleat = 1 + 0.07f * v * MathF.Sin(u * 52),
                length = 0.50f + 0.22f * Noise.At(new Vector3(u * 19, 3, 1));
            return new Vector3(sin * (0.160f + 0.12f * MathF.Sqrt(v)) * pleat, 1.08f - v * length, cos * (0.118f + 0.11f * MathF.Sqrt(v)) * pleat);
        });
        // This sculpture is never built into a mesh: it lends its bone weights to the shell, and
        // so needs no materials. The thigh solids start 30% down the thigh, which leaves the waist
        // to the pelvis.
        var weights = new SkinnedSculpture(Bones) { Softness = 0.07f, Midline = 0.10f };
        weights.Add(Bip.Pelvis, new Ellipsoid(new(0, 1.05f, 0), new(0.17f, 0.10f, 0.13f)));
        foreach (Side side in Sides.Both)
        {
            LimbJoints leg = Apothecaries.Rig.Leg.On(side);
            weights.Add(Bip.Thigh(side), new RoundCone(Vector3.Lerp(leg.Root, leg.Middle, 0.3f), leg.Middle, 0.07f, 0.07f));
        }

        MeshData mesh = skirt.Build(ApothecaryPainter.PaintAt);
        // Bind needs the finished mesh, and Draped comes last, on the skeleton whose thighs
        // MakeRig has already passed to Drape.
        weights.Bind(mesh);
        return mesh.Draped(Bones);
    }

    private static SkinnedSculpture Coat()
    {
        var coat = new SkinnedSculpture(Bones)
        {
            Softness = 0.025f,
            Sculpture = new Sculpture { Displacement = Folds },
        };
        // The three ellipsoids overlap in height, so the torso has no gaps. The round box at 1.075
        // is 0.168 wide to each side and covers the upper edge of the Skirt, which starts at 1.08
        // with 0.160.
        coat.Add(Bip.Spine, new Ellipsoid(new(0, 1.12f, 0), new(0.150f, 0.14f, 0.110f)), MaterialId.Coat)
            .Add(Bip.Spine1, new Ellipsoid(new(0, 1.25f, 0), new(0.150f, 0.15f, 0.115f)), MaterialId.Coat, 0.04f)
            .Add(Bip.Spine2, new Ellipsoid(new(0, 1.42f, 0), new(0.180f, 0.15f, 0.128f)), MaterialId.Coat, 0.04f)
            .Add(Bip.Spine2, new Hoop(new(0, 1.565f, 0.045f), new(0, 1, 0.5f), 0.078f, 0.022f), MaterialId.Coat, 0.008f)
            .Add(Bip.Spine, new RoundBox(new(0, 1.075f, 0), new(0.168f, 0.085f, 0.124f), 0.08f), MaterialId.Coat, 0.01f)
            .Add(
                Bip.Spine,
                new RoundBox(new(0.15f, 1.02f, 0.10f), new(0.055f, 0.065f, 0.035f), 0.015f, Quaternion.CreateFromYawPitchRoll(0.8f, 0, 0)),
                MaterialId.Leather,
                0.003f
            );
        foreach (Side side in Sides.Both)
        {
            LimbJoints arm = Apothecaries.Rig.Arm.On(side);
            // The direction of the hand, as a unit vector. The rig must keep the arm's Tip apart
            // from its End, or this becomes NaN and spoils the whole hand.
            Vector3 along = Vector3.Normalize(arm.Tip - arm.End),
                cuff = Vector3.Lerp(arm.Middle, arm.End, 0.22f);
            coat.Add(Bip.UpperArm(side), new RoundCone(arm.Root, arm.Middle, 0.060f, 0.047f), MaterialId.Coat, 0.025f)
                .Add(Bip.Forearm(side), new RoundCone(arm.Middle, cuff, 0.047f, 0.044f), MaterialId.Coat, 0.01f)
                .Add(Bip.Forearm(side), new RoundCone(cuff, arm.End, 0.052f, 0.029f), MaterialId.Glove, 0.002f)
                .Add(Bip.Forearm(side), new Hoop(cuff, arm.End - arm.Middle, 0.054f, 0.011f), MaterialId.Glove, 0.004f)
                .Add(Bip.Hand(side), new Ellipsoid(arm.End + along * 0.055f, new(0.030f, 0.052f, 0.046f)), MaterialId.Glove, 0.015f);
            for (int finger = 0; finger < 5; finger++)
            {
                // Finger 4 is the thumb, rooted nearer the wrist (0.03 against 0.085). The fan
                // spreads the fingers along z from -0.040 to 0.048, and half as much again at the
                // knuckle; the last joint then bends inwards and down.
                Vector3 fan = new(0, 0, (finger - 1.8f) * 0.022f),
                    root = arm.End + along * (finger == 4 ? 0.03f : 0.085f) + fan,
                    knuckle = root + along * 0.06f + fan * 0.5f;
                coat.Add(Bip.Hand(side), new RoundCone(root, knuckle, 0.0125f, 0.0115f), MaterialId.Glove, 0.004f)
                    .Add(
                        Bip.Hand(side),
                        new RoundCone(knuckle, knuckle + new Vector3(-0.025f * side.Sign(), -0.05f, 0.01f), 0.0115f, 0.009f),
                        MaterialId.Glove,
                        0.003f
                    );
            }
        }

        return coat;
    }

    /// <summary>The wicker basket, its straps, and the hose from the carboy's neck to his mask.</summary>
    private static SkinnedSculpture Harness()
    {
        Vector3 middle = Apothecaries.Carboy;
        var gear = new SkinnedSculpture(Bones) { Softness = 0.05f };
        for (int ring = 0; ring < 7; ring++)
        {
            // Each ring takes its radius from an ellipse of half-height 0.30 (0.09 is its square),
            // so the basket narrows downwards: 0.258 at the first ring, 0.121 at the seventh. Keep
            // below under 0.30: an eighth ring would be at 0.302, and the root of a negative
            // number is NaN.
            float below = 0.05f + ring * 0.036f;
            gear.Add(
                Bip.Spine2,
                new Hoop(middle - new Vector3(0, below, 0), Vector3.UnitY, 0.262f * MathF.Sqrt(1 - below * below / 0.09f), 0.020f),
                MaterialId.Strap,
                0.003f
            );
        }

        gear.Add(Bip.Spine2, new Hoop(middle, Vector3.UnitZ, 0.274f, 0.012f), MaterialId.Leather, 0.003f)
            .Add(Bip.Spine2, new RoundCylinder(middle + new Vector3(0, 0.41f, 0), middle + new Vector3(0, 0.48f, 0), 0.054f, 0.01f), MaterialId.Brass, 0.003f)
            .Add(Bip.Spine2, new RoundCone(new(-0.14f, 1.14f, 0.085f), new(0, 1.29f, 0.120f), 0.019f, 0.019f), MaterialId.Leather, 0.003f)
            .Add(Bip.Spine2, new RoundCone(new(0, 1.29f, 0.120f), new(0.13f, 1.44f, 0.105f), 0.019f, 0.019f), MaterialId.Leather, 0.003f);
        foreach (Side side in Sides.Both)
        {
            gear.Add(
                Bip.Spine2,
                new Hoop(new(0.135f * side.Sign(), 1.425f, -0.015f), new(1, -0.15f * side.Sign(), 0), 0.128f, 0.016f),
                MaterialId.Leather,
                0.003f
            );
        }

        const int Ribs = 44;
        for (int i = 0; i <= Ribs; i++)
        {
            float t = i / (float)Ribs,
                s = 1 - t;
            // A cubic Bézier curve, drawn as 45 beads. It starts inside the brass collar and ends
            // at the mask; the two middle points just pull it out to his right and forwards.
            Vector3 place =
                s * s * s * (middle + new Vector3(0.03f, 0.45f, 0))
                + 3 * s * s * t * new Vector3(0.46f, 2.10f, -0.12f)
                + 3 * s * t * t * new Vector3(0.30f, 1.42f, 0.26f)
                + t * t * t * new Vector3(0.04f, 1.62f, 0.25f);
            // Beads from i = 32 on (32 / 44 = 0.727) follow the head and the others the chest, so
            // the hose bends there when he turns his head.
            gear.Add(t > 0.72f ? Bip.Head : Bip.Spine2, new Ellipsoid(place, new(0.022f)), MaterialId.Rubber, 0.008f);
        }

        return gear;
    }

    private static SkinnedSculpture Head()
    {
        Vector3 snout = new(0, 1.625f, 0.275f),
            filter = new(0, 1.575f, 0.340f);
        // The wound is at 1.83, above the mask's upper edge at 1.705 + 0.092 = 1.797, so the
        // rubber leaves it open.
        SkinnedSculpture skull = new SkinnedSculpture(Bones)
            .Add(Bip.Neck, new RoundCone(new(0, 1.53f, 0.03f), new(0, 1.66f, 0.11f), 0.048f, 0.040f))
            .Add(Bip.Head, new Ellipsoid(new(0, 1.745f, 0.125f), new(0.084f, 0.098f, 0.102f)))
            .Carve(new Torn(new Ellipsoid(new(-0.05f, 1.83f, 0.15f), new(0.04f, 0.022f, 0.05f)), 0.008f, 60), MaterialId.Gore)
            .Add(Bip.Head, new Ellipsoid(new(0, 1.705f, 0.165f), new(0.088f, 0.092f, 0.072f)), MaterialId.Rubber, 0.003f)
            .Add(Bip.Head, new RoundCone(new(0, 1.675f, 0.20f), snout, 0.052f, 0.030f), MaterialId.Rubber, 0.02f)
            .Add(Bip.Head, new RoundCylinder(snout, filter, 0.046f, 0.006f), MaterialId.Steel, 0.002f)
            .Add(Bip.Head, new Hoop(new(0, 1.745f, 0.125f), new(0, 1, 0.25f), 0.091f, 0.009f), MaterialId.Leather, 0.002f);
        for (int rib = 0; rib < 3; rib++)
        {
            skull.Add(Bip.Head, new Hoop(Vector3.Lerp(snout, filter, 0.1f + rib * 0.42f), filter - snout, 0.046f, 0.005f), MaterialId.Brass, 0.002f);
        }

        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            skull
                .Add(Bip.Head, new Hoop(Apothecaries.Lens * new Vector3(s, 1, 1), new(0.2f * s, 0, 1), 0.035f, 0.008f), MaterialId.Brass, 0.002f)
                .Add(Bip.Head, new Ellipsoid(new(0.088f * s, 1.72f, 0.10f), new(0.010f, 0.030f, 0.018f)), MaterialId.Skin, 0.006f);
            for (int tuft = 0; tuft < 6; tuft++)
            {
                // The tufts go from the ear (angle 0) round to the back (1.4 radians), leaving the
                // crown and the face bare. The remainder of tuft by 3 varies how far they droop:
                // 0.01, 0.045 or 0.08.
                Vector3 outwards = new(MathF.Cos(tuft * 0.28f) * s, 0, -MathF.Sin(tuft * 0.28f)),
                    root = new Vector3(0, 1.765f, 0.105f) + outwards * 0.075f;
                skull.Add(
                    Bip.Head,
                    new RoundCone(root, root + outwards * 0.052f - new Vector3(0, 0.01f + tuft % 3 * 0.035f, 0), 0.014f, 0.004f),
                    MaterialId.Hair,
                    0.005f
                );
            }
        }

        return skull;
    }

    /// <summary>
    /// Height is scaled by 30 and the other axes by 16, so the surface changes faster upwards and
    /// the creases lie across the limbs. Subtracting 0.5 centres the offset: noise from 0 to 1
    /// moves the surface by up to 0.004 either way.
    /// </summary>
    private static float Folds(Vector3 p) => (Noise.At(new Vector3(p.X * 16, p.Y * 30, p.Z * 16)) - 0.5f) * 0.008f;
}
