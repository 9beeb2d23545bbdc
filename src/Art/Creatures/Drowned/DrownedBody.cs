/*
 * Builds the skin and clothes meshes of a drowned man from soft-blended ellipsoids and cones, each
 * tied to a bone of the shared skeleton. BuildSkin joins three sculptures, trunk, head and jaw,
 * meshed at different finenesses; BuildClothes meshes the outfit on its own. Both colour their
 * surface through a painter made from the same look. AddBelly and AddLeg serve skin and cloth
 * alike, with a grow value that keeps the cloth outside, so a change of shape there reaches both.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>Who he was, as far as one can still tell.</summary>
public sealed record DrownedLook(string Name)
{
    /// <summary>The life belt that did not save him. Without one he wears what is left of a cork vest.</summary>
    public bool HasBelt { get; init; } = true;

    /// <summary>Of the jersey.</summary>
    public Vector3 Jersey { get; init; } = new(0.70f, 0.68f, 0.62f);

    /// <summary>
    /// Like the other colours it goes to the painter only; of the look, just HasBelt changes the
    /// sculpted shape.
    /// </summary>
    public Vector3 Stripes { get; init; } = new(0.13f, 0.19f, 0.34f);

    public Vector3 Trousers { get; init; } = new(0.24f, 0.25f, 0.27f);
}

/// <summary>Sculpts one of the drowned: skin stretched over gas, a jersey that gave way, weed and barnacles.</summary>
public static partial class DrownedBody
{
    /// <summary>
    /// The box in which trunk and clothes are meshed. It has to hold the rest pose with all that is
    /// worn: the belt's strap alone reaches z = 0.075 + 0.449 = 0.524. Swelling needs no room here,
    /// because bones push the finished mesh.
    /// </summary>
    private static readonly Bounds trunk = new(new(-0.78f, -0.02f, -0.46f), new(0.78f, 1.46f, 0.58f));
    /// <summary>
    /// Shared by head and jaw. It overlaps the trunk's box from 1.30 to 1.46, so the neck is in
    /// both meshes and the head's slightly wider one hides the end of the trunk's.
    /// </summary>
    private static readonly Bounds head = new(new(-0.20f, 1.30f, -0.20f), new(0.20f, 1.76f, 0.28f));

    /// <summary>The ball that he has become.</summary>
    internal static readonly Vector3 Middle = new(0, 0.98f, 0.075f),
        Size = new(0.350f, 0.365f, 0.365f);

    /// <summary>
    /// The face gets cells less than half the size of the trunk's, which would be wasted on the
    /// belly. The jaw is a sculpture of its own because soft blending would otherwise weld the
    /// lower lip to the upper one.
    /// </summary>
    public static MeshData BuildSkin(DrownedLook look)
    {
        var painter = new DrownedPainter(look);
        return SkinnedSculpture.Join(
            () => Trunk().Build(trunk, 0.0115f, painter.PaintAt),
            () => Head().Build(head, 0.0052f, painter.PaintAt),
            () => Jaw().Build(head, 0.0048f, painter.PaintAt)
        );
    }

    /// <summary>Apart from the skin, because they do not shine.</summary>
    public static MeshData BuildClothes(DrownedLook look) => Clothes(look).Build(trunk, 0.0105f, new DrownedPainter(look).PaintAt);

    /// <summary>
    /// Makes a new sculpture at each call; AddRags also calls it, to have the bare body under its
    /// strips.
    /// </summary>
    private static SkinnedSculpture Trunk()
    {
        var body = new SkinnedSculpture(DrownedSkeleton.Shared)
        {
            Softness = 0.045f,
            Midline = 0.02f,
            Sculpture = new Sculpture { Displacement = Pores },
        };
        AddBelly(body, MaterialId.Skin, 0f);
        body.Add(Bip.Spine2, new Ellipsoid(new(0, 1.22f, -0.02f), new(0.270f, 0.165f, 0.205f)), MaterialId.Skin, 0.06f)
            .Add(Bip.Neck, new RoundCone(new(0, 1.33f, 0), new(0, 1.44f, 0.02f), 0.115f, 0.098f), MaterialId.Skin, 0.05f);
        foreach (Side side in Sides.Both)
        {
            AddArm(body, side);
            AddLeg(body, side, MaterialId.Skin, 0f);
        }

        // A navel that has turned out, and the seam along which he will open.
        body.Add("Belly Front", new Ellipsoid(new(0, 0.905f, 0.430f), new(0.020f, 0.017f, 0.018f)), MaterialId.Skin, 0.012f);
        // The material is that of the cut surface, so the slit shows gore inside the skin.
        body.Carve(
            new Torn(new Ellipsoid(new(0.100f, 1.000f, 0.425f), new(0.011f, 0.105f, 0.024f), Quaternion.CreateFromYawPitchRoll(0, 0, 0.4f)), 0.007f, 50),
            MaterialId.Gore,
            0.012f
        );
        return body;
    }

    /// <summary>Lumps all round, each on a bone that can push it outwards.</summary>
    private static void AddBelly(SkinnedSculpture body, MaterialId materialId, float grow)
    {
        body.Add(DrownedSkeleton.Belly, new Ellipsoid(Middle, Size + new Vector3(grow)), materialId, 0.04f);
        // At rest these lumps barely show. Straight ahead one would reach 0.155 + 0.208 = 0.363
        // from the middle, where the core reaches 0.365. They appear when DrownedMotion moves
        // their bones outwards.
        foreach ((string bone, Vector3 direction) in DrownedSkeleton.Swellings)
        {
            body.Add(
                bone,
                new Ellipsoid(Middle + direction * new Vector3(0.150f, 0.150f, 0.155f), new Vector3(0.203f, 0.212f, 0.208f) + new Vector3(grow)),
                materialId,
                0.08f
            );
        }

        body.Add(Bip.Pelvis, new Ellipsoid(new(0, 0.745f, 0), new Vector3(0.235f, 0.130f, 0.200f) + new Vector3(grow)), materialId, 0.08f);
    }

    private static void AddArm(SkinnedSculpture body, Side side)
    {
        // Only the shoulder needs mirroring. The rest follows the bones, and the fingers fan out
        // along Z, which is the same for both hands.
        float s = side.Sign();
        Skeleton bones = DrownedSkeleton.Shared;
        Vector3 shoulder = bones[Bip.UpperArm(side)].Position,
            elbow = bones[Bip.Forearm(side)].Position,
            wrist = bones[Bip.Hand(side)].Position;
        Vector3 along = Vector3.Normalize(wrist - elbow);
        body.Add(Bip.UpperArm(side), new RoundCone(shoulder - new Vector3(0.04f * s, 0, 0), elbow, 0.098f, 0.072f), MaterialId.Skin, 0.05f)
            .Add(Bip.Forearm(side), new RoundCone(elbow, wrist, 0.076f, 0.058f), MaterialId.Skin, 0.03f)
            .Add(Bip.Hand(side), new Ellipsoid(wrist + along * 0.055f, new(0.056f, 0.052f, 0.060f)), MaterialId.Skin, 0.02f);
        for (int finger = 0; finger < 4; finger++)
        {
            // Finger - 1.5 runs from -1.5 to 1.5, so the roots spread from -0.045 to 0.045. The
            // outer two are 0.053 long and the inner two 0.059, before droop and fan are added.
            Vector3 root = wrist + along * 0.085f + new Vector3(0, 0, (finger - 1.5f) * 0.030f),
                tip = root + along * (0.062f - 0.006f * MathF.Abs(finger - 1.5f)) + new Vector3(0, -0.016f, (finger - 1.5f) * 0.012f);
            body.Add(Bip.Hand(side), new RoundCone(root, tip, 0.0210f, 0.0175f), MaterialId.Skin, 0.006f);
        }

        Vector3 thumb = wrist + along * 0.040f + new Vector3(0, 0, 0.050f);
        body.Add(Bip.Hand(side), new RoundCone(thumb, thumb + along * 0.035f + new Vector3(0, 0.004f, 0.045f), 0.0210f, 0.0165f), MaterialId.Skin, 0.010f);
    }

    private static void AddLeg(SkinnedSculpture body, Side side, MaterialId materialId, float grow)
    {
        Skeleton bones = DrownedSkeleton.Shared;
        Vector3 hip = bones[Bip.Thigh(side)].Position,
            knee = bones[Bip.Calf(side)].Position,
            ankle = bones[Bip.Foot(side)].Position,
            ball = bones[Bip.Toe(side)].Position;
        body.Add(Bip.Thigh(side), new RoundCone(hip, knee, 0.128f + grow, 0.086f + grow), materialId, 0.05f)
            .Add(Bip.Calf(side), new RoundCone(knee, ankle + new Vector3(0, 0.03f, 0), 0.088f + grow, 0.064f + grow), materialId, 0.03f);
        // Trousers stop at the ankle; feet and toes are made for the skin alone.
        if (materialId == MaterialId.Skin)
        {
            body.Add(Bip.Foot(side), new RoundCone(ankle - new Vector3(0, 0.025f, 0.02f), ball + new Vector3(0, 0.022f, 0), 0.058f, 0.050f), materialId, 0.03f)
                .Add(
                    Bip.Toe(side),
                    new RoundCone(ball + new Vector3(-0.022f, 0.012f, 0.020f), ball + new Vector3(0.022f, 0.012f, 0.020f), 0.040f, 0.040f),
                    materialId,
                    0.02f
                );
        }
    }

    /// <summary>Cheeks and lids swollen shut, mouth open, the tongue in the way.</summary>
    private static SkinnedSculpture Head()
    {
        // Half the depth of the trunk's pores, since the features of the face are so much smaller.
        var skull = new SkinnedSculpture(DrownedSkeleton.Shared) { Sculpture = new Sculpture { Displacement = p => Pores(p) * 0.5f } };
        skull
            .Add(Bip.Head, new Ellipsoid(new(0, 1.570f, 0.025f), new(0.104f, 0.108f, 0.115f)), MaterialId.Skin, 0.03f)
            .Add(Bip.Head, new Ellipsoid(new(0, 1.500f, 0.055f), new(0.108f, 0.062f, 0.092f)), MaterialId.Skin, 0.04f)
            .Add(Bip.Neck, new RoundCone(new(0, 1.400f, 0.010f), new(0, 1.470f, 0.020f), 0.112f, 0.098f), MaterialId.Skin, 0.04f)
            .Add(Bip.Head, new RoundCone(new(0, 1.560f, 0.132f), new(0, 1.528f, 0.150f), 0.0160f, 0.0225f), MaterialId.Skin, 0.016f)
            .Add(Bip.Head, new RoundCone(new(-0.034f, 1.508f, 0.136f), new(0.034f, 1.508f, 0.136f), 0.0140f, 0.0140f), MaterialId.Lid, 0.008f);
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            // The eye comes after the slit that is carved for it, or the cut would go through the
            // eyeball. Its tiny blend of 0.001 keeps it from melting into the lids.
            skull
                .Add(Bip.Head, new Ellipsoid(new(0.066f * s, 1.518f, 0.090f), new(0.047f, 0.040f, 0.046f)), MaterialId.Skin, 0.03f)
                .Add(Bip.Head, new RoundCone(new(0.022f * s, 1.594f, 0.130f), new(0.064f * s, 1.592f, 0.108f), 0.0175f, 0.0160f), MaterialId.Skin, 0.014f)
                .Add(Bip.Head, new Ellipsoid(new(0.108f * s, 1.548f, 0.010f), new(0.013f, 0.036f, 0.024f)), MaterialId.Skin, 0.010f)
                .Carve(new Ellipsoid(new(0.041f * s, 1.564f, 0.140f), new(0.021f, 0.0075f, 0.022f)), MaterialId.Lid, 0.008f)
                .Add(Bip.Head, new Ellipsoid(new(0.040f * s, 1.564f, 0.116f), new(0.0185f)), MaterialId.Eye, 0.001f);
        }

        // Hollow first, tongue second, for the same reason.
        skull
            .Carve(new Ellipsoid(new(0, 1.484f, 0.140f), new(0.044f, 0.028f, 0.060f)), MaterialId.Mouth, 0.010f)
            .Add(Bip.Head, new RoundCone(new(0, 1.478f, 0.080f), new(0.010f, 1.470f, 0.158f), 0.0240f, 0.0180f), MaterialId.Gore, 0.004f);
        // Wet hair, plastered to the skull everywhere but over the face.
        for (int i = 0; i < 34; i++)
        {
            float angle = MathF.Tau * i / 34;
            Vector3 outwards = new(MathF.Sin(angle), 0, MathF.Cos(angle));
            // Z above 0.6 means within about 53 degrees of the front: 11 of the 34 strands, which
            // are kept short to leave the face free.
            float length = (outwards.Z > 0.6f ? 0.09f : 0.19f) * (0.75f + 0.5f * Tatters.Spread(i));
            Vector3 root = new Vector3(0, 1.68f, 0.015f) + outwards * (0.02f + i % 3 * 0.018f);
            skull.Add(Tatters.Strip(skull.Sculpture, MaterialId.Hair, root, (outwards * 0.3f - Vector3.UnitY) * length, 0.011f, 0.007f, 0.45f + i % 3 * 0.15f));
        }

        for (int i = 0; i < 9; i++)
        {
            // Three columns by three rows, on his right side only. The division is between
            // integers: i = 5 gives column 2, row 1, and so (0.104, 1.569, -0.003).
            Vector3 place = new(0.088f + i % 3 * 0.008f, 1.545f + i / 3 * 0.024f, 0.045f - i % 3 * 0.024f);
            skull.Add(Bip.Head, new RoundCone(place, place + new Vector3(0.014f, 0.004f, 0), 0.0125f, 0.0070f), MaterialId.Stone, 0.002f);
        }

        return skull;
    }

    /// <summary>
    /// Hangs wholly on the jaw bone. The lips are 1.508 - 1.468 = 0.040 apart and their radii add
    /// up to 0.0255, so the mouth stands open before any clip turns the jaw.
    /// </summary>
    private static SkinnedSculpture Jaw() =>
        new SkinnedSculpture(DrownedSkeleton.Shared)
            .Add(DrownedSkeleton.Jaw, new RoundCone(new(-0.055f, 1.448f, 0.072f), new(0.055f, 1.448f, 0.072f), 0.0430f, 0.0430f), MaterialId.Skin, 0.03f)
            .Add(DrownedSkeleton.Jaw, new RoundCone(new(-0.026f, 1.448f, 0.125f), new(0.026f, 1.448f, 0.125f), 0.0240f, 0.0240f), MaterialId.Skin, 0.03f)
            .Add(DrownedSkeleton.Jaw, new RoundCone(new(-0.028f, 1.468f, 0.134f), new(0.028f, 1.468f, 0.134f), 0.0115f, 0.0115f), MaterialId.Lid, 0.006f);

    /// <summary>
    /// Broad dents with a finer, shallower grain on top. Taking off 0.5 centres noise of 0 to 1, so
    /// the skin is pushed in as well as out.
    /// </summary>
    private static float Pores(Vector3 p) => (Noise.At(p * 24) - 0.5f) * 0.006f + (Noise.At(p * 70) - 0.5f) * 0.0022f;

    /// <summary>
    /// Noise runs almost four times faster along Y, which draws it out into level creases.
    /// </summary>
    private static float Folds(Vector3 p) => (Noise.At(new Vector3(p.X * 9, p.Y * 34, p.Z * 9)) - 0.5f) * 0.016f;
}
