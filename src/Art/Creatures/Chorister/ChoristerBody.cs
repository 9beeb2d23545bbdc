/*
 * Builds the Chorister as one mesh in two named parts, Robed and Hair, so the hair can be left
 * off. The head, claws and feet are sculpted from blended solids tied to bones as they are added.
 * The gowns, stoles, ruff and sleeves are thin shells computed from formulas, and get their bones
 * afterwards from SegmentSkin. Everything is placed in the rest pose of ChoristerSkeleton, partly
 * from its bones and partly by fixed coordinates, so a change to the skeleton means checking the
 * numbers here too.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>Red cassock, white surplice with sleeves like wings, a millstone ruff, and above it mostly mouth.</summary>
public static class ChoristerBody
{
    /// <summary>The parts of the mesh. Not everybody has hair.</summary>
    internal const string Robed = "Robed",
        Hair = "Hair";

    private static readonly Skeleton Bones = ChoristerSkeleton.Shared;

    /// <summary>
    /// Rings from the bottom up: height, half width, half depth and shift along z. The heights have
    /// to cover the top and hem that Robes asks for, here 0.9 and 0.07.
    /// </summary>
    private static readonly Loft Cassock = new(new(0.06f, 0.29f, 0.27f, 0), new(0.5f, 0.225f, 0.195f, 0), new(0.9f, 0.16f, 0.125f, 0));

    /// <summary>
    /// Wider than the cassock wherever both hang: near the hem at 0.58 it is about 0.29 against
    /// 0.21. If the two came closer, the red cloth would push through the white.
    /// </summary>
    public static readonly Loft Surplice = new(
        new(0.55f, 0.30f, 0.265f, 0),
        new(0.95f, 0.215f, 0.175f, 0),
        new(1.28f, 0.175f, 0.135f, 0),
        new(1.43f, 0.19f, 0.105f, -0.01f),
        new(1.52f, 0.05f, 0.05f, -0.015f)
    );

    public static MeshData Build()
    {
        var body = new MeshData();
        body.Append(
            SkinnedSculpture.Join(
                () => Head().Build(new Bounds(new(-0.12f, 1.44f, -0.14f), new(0.12f, 2.02f, 0.15f)), 0.0048f, ChoristerPainter.PaintAt),
                Robes,
                Ruff,
                () => Limbs(Side.Left),
                () => Limbs(Side.Right)
            ),
            Robed
        );
        body.Append(Locks(), Hair);
        return body;
    }

    public static Vector3 Eye(Side side) => new(0.033f * side.Sign(), 1.872f, 0.074f);

    /// <summary>
    /// Called twice: once for the mesh itself, and once by Locks, which needs only the shape for
    /// hair to lie on.
    /// </summary>
    private static SkinnedSculpture Head()
    {
        const string jaw = ChoristerSkeleton.Jaw;
        // The mouth is carved last in this chain, through face and jaw together. The teeth further
        // down have to come after it, or they would be cut away.
        SkinnedSculpture head = new SkinnedSculpture(Bones) { Softness = 0.012f }
            .Add(Bip.Neck, new RoundCone(new(0, 1.50f, -0.02f), new(0, 1.76f, -0.025f), 0.046f, 0.038f))
            .Add(Bip.Head, new Ellipsoid(new(0, 1.89f, -0.005f), new(0.078f, 0.092f, 0.098f)))
            .Add(Bip.Head, new Ellipsoid(new(0, 1.825f, 0.04f), new(0.052f, 0.05f, 0.056f)))
            .Add(jaw, new RoundCone(new(0, 1.77f, 0.045f), new(0, 1.675f, 0.08f), 0.048f, 0.034f), MaterialId.Skin, 0.015f)
            .Add(Bip.Head, new RoundCone(new(0, 1.875f, 0.088f), new(0, 1.845f, 0.104f), 0.007f, 0.011f), MaterialId.Skin, 0.008f)
            .Carve(new Ellipsoid(new(0, 1.745f, 0.098f), new(0.033f, 0.072f, 0.062f)), MaterialId.Mouth, 0.005f);
        for (int ring = 0; ring < 4; ring++)
        {
            // Four raw rings up the front of the throat. They reach z 0.037, while the neck there
            // ends near 0.022, so they stand out from it.
            head.Add(Bip.Neck, new Hoop(new(0, 1.58f + ring * 0.024f, 0.014f), Vector3.UnitY, 0.016f, 0.007f), MaterialId.Gore, 0.004f);
        }

        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            head.Add(Bip.Head, new RoundCone(new(0.012f * s, 1.904f, 0.084f), new(0.056f * s, 1.888f, 0.062f), 0.011f, 0.010f), MaterialId.Skin, 0.01f)
                .Add(Bip.Head, new Ellipsoid(new(0.052f * s, 1.842f, 0.055f), new(0.018f, 0.012f, 0.022f)), MaterialId.Skin, 0.01f)
                .Add(Bip.Head, new Ellipsoid(new(0.078f * s, 1.86f, -0.005f), new(0.008f, 0.027f, 0.016f)), MaterialId.Skin, 0.005f)
                .Add(Bip.Neck, new RoundCone(new(0.018f * s, 1.52f, 0.02f), new(0.042f * s, 1.79f, -0.025f), 0.010f, 0.011f), MaterialId.Skin, 0.01f)
                .Carve(new Ellipsoid(Eye(side) + Vector3.UnitZ * 0.012f, new(0.021f, 0.02f, 0.024f)), MaterialId.Lid)
                .Add(Bip.Head, new Ellipsoid(Eye(side) - Vector3.UnitZ * 0.009f, new(0.0105f)), MaterialId.Eye, 0.001f);
            for (int tooth = 0; tooth < 3; tooth++)
            {
                // Teeth sit at x 0.006, 0.0155 and 0.025 and step back by 0, 0.003 and 0.012. The
                // square makes the row curve like a jaw instead of running straight.
                float x = (0.006f + tooth * 0.0095f) * s,
                    back = tooth * tooth * 0.003f;
                Vector3 upper = new(x, 1.815f - back, 0.089f - back),
                    lower = new(x * 0.9f, 1.674f + back * 1.4f, 0.104f - back);
                // Upper teeth belong to Head and lower ones to the jaw bone, so the rows part when
                // the mouth opens.
                head.Add(Bip.Head, new RoundCone(upper, upper - Vector3.UnitY * 0.019f, 0.005f, 0.004f), MaterialId.Tooth, 0.001f)
                    .Add(jaw, new RoundCone(lower, lower + Vector3.UnitY * 0.018f, 0.005f, 0.0036f), MaterialId.Tooth, 0.001f);
            }
        }

        return head;
    }

    /// <summary>What is left of it hangs from round a bald crown, lank, and leaves the face free.</summary>
    private static MeshData Locks()
    {
        const int Count = 44;
        Sculpture head = Head().Sculpture;
        var locks = new MeshData();
        for (int i = 0; i < Count; i++)
        {
            // Angles centre on the back of the head and go 2.25 radians to each side, which leaves
            // about 102 degrees free in front of the face. The second draw uses other indices, so
            // length does not follow position round the head.
            float angle = MathF.PI + (Tatters.Spread(i) * 2 - 1) * 2.25f,
                wild = Tatters.Spread(i * 7 + 3);
            // Wilder locks start up to 0.03 lower and fall further, 0.30 in place of 0.17.
            Vector3 aside = new(MathF.Sin(angle), 0, MathF.Cos(angle)),
                root = new Vector3(0, 1.945f - 0.03f * wild, -0.005f) + aside * 0.07f;
            locks.Append(
                Tatters
                    .Strip(head, MaterialId.Hair, root, new Vector3(0, -0.17f - 0.13f * wild, 0) + aside * 0.035f, 0.0115f, 0.016f, 0.8f + 0.4f * wild)
                    .Build(ChoristerPainter.PaintAt)
            );
        }

        // With a single segment to choose from, all the hair follows Head and does not bend with
        // the neck.
        return new SegmentSkin(Bones).Add(Bip.Head, Bip.HeadNub).Bind(locks);
    }

    private static MeshData Robes()
    {
        SegmentSkin skin = new SegmentSkin(Bones)
            .Add(Bip.Pelvis, new(0, 0.8f, 0), Bones[Bip.Spine].Position)
            .Add(Bip.Spine1, Bip.Spine2)
            .Add(Bip.Spine2, Bip.Neck);
        foreach (Side side in Sides.Both)
        {
            // The thigh's segment starts 0.12 below the joint, which leaves the cloth round the
            // hips to the pelvis. Started at the joint, it would tug the gown at the waist with
            // each step.
            skin.Add(Bip.Thigh(side), Bones[Bip.Thigh(side)].Position - Vector3.UnitY * 0.12f, Bones[Bip.Calf(side)].Position)
                .Add(Bip.Calf(side), Bip.Foot(side));
        }

        // The cassock needs no upper half: it stops at 0.9, hidden under the surplice, which hangs
        // down to about 0.58.
        MeshData robes = Gown(Cassock, MaterialId.Coat, top: 0.9f, hem: 0.07f, folds: 11);
        robes.Append(Gown(Surplice, MaterialId.Shirt, top: 1.52f, hem: 0.58f, folds: 14));
        foreach (Side side in Sides.Both)
        {
            // The stole rides on the surplice, lifted 0.012 at the neck and 0.034 at the end.
            // Folds push the cloth out by 0.02 at most, so the band stays on top. The left end
            // hangs lower, at 0.72 against 0.86.
            Vector3 Stole(float v) =>
                Surplice.Grown(0.012f + 0.022f * v).PointAt(float.Lerp(1.49f, side == Side.Left ? 0.72f : 0.86f, v), float.Lerp(0.62f, 0.3f, v) * side.Sign());
            robes.Append(
                Shell.Strip(MaterialId.Tie, 14, Stole, v => new Vector3(1, 0, -0.3f * side.Sign()) * (0.026f + 0.016f * v)).Build(ChoristerPainter.PaintAt)
            );
        }

        return skin.Bind(robes).Draped(Bones);
    }

    /// <summary>Folds deepen towards a ragged hem. The seam is at the back.</summary>
    private static MeshData Gown(Loft form, MaterialId cloth, float top, float hem, int folds) => new Shell(cloth, folds * 5, 18, (u, v) =>
        {
            // Runs from -pi to pi, so the first and last columns meet behind him.
            float angle = (u - 0.5f) * MathF.Tau;
            Vector3 round = new(MathF.Sin(angle), 0, MathF.Cos(angle));
            // Noise is read from the direction, which is the same at both ends of u, and the
            // number of folds is whole. Both are needed for the seam to close.
            float fold = MathF.Sin(angle * folds + 3 * Noise.At(round * 2));
            // The hem is raised by up to 0.16 times the squared noise, so most of it hangs low
            // with a few deep bites. Folds scale with v and vanish at the top, where the cloth is
            // gathered.
            return form.PointAt(float.Lerp(top, hem + 0.16f * MathF.Pow(Noise.At(round * 7), 2), v), angle) + round * (fold * 0.02f * v);
        }).Build(ChoristerPainter.PaintAt);

    /// <summary>
    /// Has 22 pleats over 132 columns, six to each, enough to draw the wave. A whole number of
    /// pleats is what closes the ring.
    /// </summary>
    private static MeshData Ruff() =>
        new SegmentSkin(Bones)
            .Add(Bip.Neck, Bip.Head)
            .Bind(new Shell(MaterialId.Apron, 132, 2, (u, v) =>
                {
                    (float sin, float cos) = MathF.SinCos((u - 0.5f) * MathF.Tau);
                    float radius = float.Lerp(0.04f, 0.2f, v);
                    // The collar tilts with its radius: at the rim, 0.2 out, it is 0.05 lower in
                    // front than the middle and 0.05 higher behind, which keeps it clear of the
                    // long jaw.
                    return new Vector3(
                        sin * radius,
                        1.545f - cos * radius * 0.25f + MathF.Sin(u * MathF.Tau * 22) * (0.01f + 0.024f * v),
                        cos * radius - 0.015f
                    );
                }).Build(ChoristerPainter.PaintAt));

    private static MeshData Limbs(Side side)
    {
        string upper = Bip.UpperArm(side),
            fore = Bip.Forearm(side),
            hand = Bip.Hand(side),
            foot = Bip.Foot(side);
        // A unit vector pointing down and in towards the body; the sleeve uses it as the underside
        // of the arm.
        Vector3 along = HumanSkeleton.ArmDirection(side),
            under = new(-0.6f * side.Sign(), -0.8f, 0);
        Vector3 shoulder = Bones[upper].Position,
            wrist = Bones[hand].Position,
            ankle = Bones[foot].Position;

        MeshData sleeve = new Shell(MaterialId.Shirt, 30, 12, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            // The shoulder end is drawn in to half width and is full at v = 1/12, one row down, so
            // the sleeve closes into the surplice.
            float radius = (0.058f + 0.03f * v + 0.008f * v * MathF.Sin(u * MathF.Tau * 7)) * MathF.Min(1, 0.5f + v * 6);
            // Only the underside sags, and with the square of v: 0.065 half way along and 0.26 at
            // the cuff. That makes the wing.
            float drape = MathF.Pow(MathF.Max(cos, 0), 2) * 0.26f * v * v;
            return Vector3.Lerp(shoulder - along * 0.05f, wrist - along * 0.04f, v) + under * (cos * radius + drape) + Vector3.UnitZ * (sin * radius);
        }).Build(ChoristerPainter.PaintAt);
        // The sleeve knows only the two arm bones, so a turn of the hand does not twist the cuff.
        MeshData limbs = new SegmentSkin(Bones).Add(upper, fore).Add(fore, hand).Bind(sleeve);

        // The bare forearm begins 0.2 above the wrist, well inside a sleeve that ends 0.04 short
        // of it, so no gap shows at the cuff.
        SkinnedSculpture claw = new SkinnedSculpture(Bones)
            .Add(fore, new RoundCone(wrist - along * 0.2f, wrist, 0.028f, 0.019f))
            .Add(
                hand,
                new RoundCone(wrist + Vector3.UnitZ * 0.015f, wrist + along * 0.09f + new Vector3(0, 0, 0.07f) + under * 0.02f, 0.013f, 0.007f),
                MaterialId.Skin,
                0.01f
            );
        for (int finger = 0; finger < 4; finger++)
        {
            // Offsets of -1.5 to 1.5 centre the four fingers on the hand. They fan out from 0.018
            // apart at the knuckle to 0.026 at the next joint.
            Vector3 spread = Vector3.UnitZ * (finger - 1.5f),
                knuckle = wrist + along * 0.09f + spread * 0.018f,
                middle = knuckle + along * 0.07f + spread * 0.008f;
            claw.Add(hand, new RoundCone(wrist, knuckle, 0.014f, 0.011f), MaterialId.Skin, 0.008f)
                .Add(hand, new RoundCone(knuckle, middle, 0.008f, 0.008f), MaterialId.Skin, 0.003f)
                .Add(hand, new RoundCone(middle, middle + along * 0.07f + under * 0.025f, 0.0075f, 0.005f), MaterialId.Skin, 0.003f);
        }

        // The box has to hold the whole claw, since nothing outside it is built. Fingers reach
        // 0.23 from the wrist and the box 0.25 to either side in x, so one box suits both hands.
        limbs.Append(
            claw.Build(new Bounds(wrist - new Vector3(0.25f, 0.22f, 0.1f), wrist + new Vector3(0.25f, 0.18f, 0.1f)), 0.006f, ChoristerPainter.PaintAt)
        );
        // Only the lowest 0.28 of the shin is made, as the cassock hides the rest. It is built at
        // 0.014, coarser than the 0.006 of the claws.
        limbs.Append(
            new SkinnedSculpture(Bones)
                .Add(Bip.Calf(side), new RoundCone(ankle + Vector3.UnitY * 0.28f, ankle, 0.04f, 0.03f))
                .Add(foot, new RoundCone(ankle with { Y = 0.04f }, ankle with { Y = 0.028f, Z = 0.16f }, 0.04f, 0.028f))
                .Build(new Bounds(ankle - new Vector3(0.08f, 0.12f, 0.08f), ankle + new Vector3(0.08f, 0.35f, 0.24f)), 0.014f, ChoristerPainter.PaintAt)
        );
        return limbs;
    }
}
