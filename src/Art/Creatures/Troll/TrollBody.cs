/*
 * Sculpts the troll in his bind pose and joins the parts into one mesh through Build. Hide sets
 * down the trunk, then the limbs through AddArm and AddLeg, then the crags, and last cuts the
 * soles flat; that order matters, because the crags are dropped onto what already stands. Shapes
 * are placed from the shared skeleton's bones or from fixed numbers that fit it, so a change to
 * the skeleton must be checked against both. Paint comes from TrollPainter and variation from
 * Hash, which gives the same number for the same pair.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>Sculpts the hospital's porter: a hide gone to stone and moss, and a right arm that never stopped growing.</summary>
internal static partial class TrollBody
{
    private static readonly Skeleton bones = TrollSkeleton.Shared;
    /// <summary>
    /// The sculpture is meshed inside this box only, so everything must fit. It reaches further to
    /// +X, the side of the great arm.
    /// </summary>
    private static readonly Bounds whole = new(new(-1.85f, -0.12f, -1.10f), new(2.30f, 3.05f, 1.00f));
    private static readonly Bounds head = new(new(-0.68f, 1.80f, 0.40f), new(0.68f, 2.85f, 1.40f));

    /// <summary>
    /// Head and jaw are built at less than half the hide's cell size, in a smaller box, so the fine
    /// features survive without paying for that detail over the whole body.
    /// </summary>
    public static MeshData Build() =>
        SkinnedSculpture.Join(
            () => Hide().Build(whole, 0.026f, TrollPainter.PaintAt),
            () => Head().Build(head, 0.011f, TrollPainter.PaintAt),
            () => Jaw().Build(head, 0.012f, TrollPainter.PaintAt),
            Beard,
            Bedstead,
            Shackles,
            Apron
        );

    /// <summary>A number from 0 to 1 that belongs to the two given.</summary>
    private static float Hash(int index, int salt) => Noise.At(new Vector3(index * 7, salt * 13, 3));

    private static SkinnedSculpture Hide()
    {
        var body = new SkinnedSculpture(bones)
        {
            Softness = 0.06f,
            Midline = 0.2f,
            Sculpture = new Sculpture { Displacement = p => (Noise.Fbm(p * 5) - 0.5f) * 0.05f + TrollPainter.Crack(p) * 0.014f },
        };
        // The ellipsoids overlap from pelvis to chest, each tied to its own bone, so the trunk
        // stays closed when he bends. The topmost is shifted 0.08 towards the great arm. The cut
        // at the end is a navel, on the belly's front at about z 0.48.
        body.Add(Bip.Pelvis, new Ellipsoid(new(0, 1.14f, -0.36f), new(0.52f, 0.32f, 0.42f)), MaterialId.Skin, 0.12f)
            .Add(Bip.Spine, new Ellipsoid(new(0, 1.42f, -0.06f), new(0.56f, 0.44f, 0.54f)), MaterialId.Skin, 0.10f)
            .Add(Bip.Spine1, new Ellipsoid(new(0, 1.85f, -0.20f), new(0.66f, 0.42f, 0.52f)), MaterialId.Skin, 0.08f)
            .Add(Bip.Spine2, new Ellipsoid(new(0.08f, 2.36f, -0.12f), new(0.76f, 0.50f, 0.58f)), MaterialId.Skin, 0.14f)
            .Add(Bip.Neck, new RoundCone(new(0, 2.36f, 0.15f), new(0, 2.30f, 0.60f), 0.36f, 0.22f), MaterialId.Skin, 0.10f)
            .Carve(new Ellipsoid(new(0, 1.38f, 0.49f), new(0.04f, 0.05f, 0.06f)), MaterialId.Lid, 0.04f);
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            body.Add(Bip.Spine2, new Ellipsoid(new(0.31f * s, 1.98f, 0.27f), new(0.33f, 0.25f, 0.21f)), MaterialId.Skin, 0.04f);
            // The left arm has 0.58 of the right one's bulk, but its length still comes from the
            // skeleton.
            AddArm(body, side, side == Side.Right ? 1f : 0.58f);
            AddLeg(body, side);
        }

        // Crags break out of the hump and the great shoulder.
        for (int i = 0; i < 22; i++)
        {
            Vector3 from = new(-0.75f + i * 0.088f, 3.4f, -0.45f + Hash(i, 1) * 0.75f);
            // A ray straight down finds the surface as built so far, so the trunk and arms must
            // already be there.
            Vector3 place = body.Sculpture.Trace(from, -Vector3.UnitY);
            float size = 0.07f + Hash(i, 2) * 0.08f;
            // Hits outside this band are dropped, which keeps crags off the low parts of the body.
            if (place.Y is > 2.1f and < 3f)
            {
                var crag = new RoundBox(
                    place - new Vector3(0, size * 0.3f, 0),
                    new(size, size * 1.1f, size * 0.8f),
                    0.025f,
                    Quaternion.CreateFromYawPitchRoll(i, i * 0.7f, i * 1.9f)
                );
                // Crags beyond x 0.8 go with the upper arm, or they would stay behind when the
                // shoulder moves.
                body.Add(place.X > 0.8f ? Bip.UpperArm(Side.Right) : Bip.Spine2, crag, MaterialId.Stone, 0.02f);
            }
        }

        // Takes away all that lies below y -0.005, so feet and toes stand flat. It comes last to
        // reach every shape.
        return body.Carve(new HalfSpace(new(0, -0.005f, 0), -Vector3.UnitY), MaterialId.Skin, 0.02f);
    }

    private static void AddArm(SkinnedSculpture body, Side side, float bulk)
    {
        (string upper, string lower, string hand) = TrollSkeleton.Arm(side);
        Vector3 shoulder = bones[upper].Position,
            elbow = bones[lower].Position,
            wrist = bones[hand].Position,
            along = Vector3.Normalize(wrist - elbow),
            inward = new(-side.Sign(), 0, 0);
        // The shoulder has a fixed part of 0.16, so it shrinks less than the rest: its radius is
        // 0.44 on the right and 0.32 on the left.
        body.Add(upper, new Ellipsoid(shoulder, new Vector3(0.16f + 0.28f * bulk)), MaterialId.Skin, 0.08f)
            .Add(upper, new RoundCone(shoulder, elbow, 0.30f * bulk, 0.23f * bulk), MaterialId.Skin, 0.05f)
            .Add(
                upper,
                new Ellipsoid(Vector3.Lerp(shoulder, elbow, 0.58f) + new Vector3(0, 0, 0.13f * bulk), new Vector3(0.26f, 0.30f, 0.25f) * bulk),
                MaterialId.Skin,
                0.04f
            )
            .Add(lower, new RoundCone(elbow, wrist, 0.25f * bulk, 0.22f * bulk), MaterialId.Skin, 0.04f)
            .Add(lower, new RoundCone(Vector3.Lerp(elbow, wrist, 0.30f), Vector3.Lerp(elbow, wrist, 0.62f), 0.38f * bulk, 0.30f * bulk), MaterialId.Skin, 0.06f)
            .Add(hand, new RoundBox(wrist + along * 0.24f * bulk, new Vector3(0.30f, 0.22f, 0.20f) * bulk, 0.14f * bulk), MaterialId.Skin, 0.06f)
            .Add(
                hand,
                new RoundCone(wrist + (along * 0.14f + inward * 0.26f) * bulk, wrist + (along * 0.40f + inward * 0.38f) * bulk, 0.11f * bulk, 0.08f * bulk),
                MaterialId.Skin,
                0.03f
            );
        for (int finger = 0; finger < 4; finger++)
        {
            // Knuckles spread along X, from -1.5 to 1.5 steps of 0.165, and each finger goes down
            // and then back to make a fist. These are model axes, not the arm's, so they suit only
            // a bind pose in which the arm hangs.
            Vector3 knuckle = wrist + (along * 0.40f + new Vector3((finger - 1.5f) * 0.165f, 0, 0.10f)) * bulk,
                joint = knuckle + new Vector3(0, -0.17f, -0.06f) * bulk;
            body.Add(hand, new RoundCone(knuckle, joint, 0.10f * bulk, 0.085f * bulk), side == Side.Right ? MaterialId.Stone : MaterialId.Skin, 0.015f)
                .Add(hand, new RoundCone(joint, joint + new Vector3(0, 0.03f, -0.22f) * bulk, 0.082f * bulk, 0.07f * bulk), MaterialId.Skin, 0.015f);
        }

        if (side == Side.Left)
        {
            return;
        }

        // The forearm has outgrown its hide and split it on all sides: that is where to shoot.
        Vector3 across = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitZ));
        for (int split = 0; split < 6; split++)
        {
            // Turns the offset about the forearm by 60 degrees for each split, so a gash faces
            // every way.
            Vector3 aside = Vector3.Transform(across, Quaternion.CreateFromAxisAngle(along, split * MathF.Tau / 6));
            var gash = new RoundCone(
                Vector3.Lerp(elbow, wrist, 0.20f + Hash(split, 4) * 0.15f) + aside * 0.39f,
                Vector3.Lerp(elbow, wrist, 0.70f) + aside * 0.29f,
                0.085f,
                0.045f
            );
            body.Carve(new Torn(gash, 0.035f, 11), MaterialId.Gore, 0.02f);
        }
    }

    private static void AddLeg(SkinnedSculpture body, Side side)
    {
        (string thigh, string calf, string foot) = TrollSkeleton.Leg(side);
        Vector3 hip = bones[thigh].Position,
            knee = bones[calf].Position,
            ankle = bones[foot].Position;
        body.Add(thigh, new RoundCone(hip, knee, 0.31f, 0.22f), MaterialId.Trousers, 0.05f)
            .Add(calf, new RoundCone(knee, ankle, 0.20f, 0.16f), MaterialId.Skin, 0.03f)
            .Add(foot, new RoundBox(ankle + new Vector3(0, -0.08f, 0.12f), new(0.20f, 0.11f, 0.30f), 0.10f), MaterialId.Skin, 0.08f);
        for (int toe = -1; toe <= 1; toe++)
        {
            // The outer toes start 0.13 to either side and splay by another 0.03; the middle one
            // points straight ahead.
            Vector3 root = ankle + new Vector3(toe * 0.13f, -0.09f, 0.36f),
                tip = root + new Vector3(toe * 0.03f, -0.02f, 0.13f);
            body.Add(foot, new RoundCone(root, tip, 0.08f, 0.07f), MaterialId.Skin, 0.015f)
                .Add(foot, new Ellipsoid(tip + new Vector3(0, 0.02f, 0.05f), new(0.05f, 0.04f, 0.06f)), MaterialId.Tooth, 0.005f);
        }
    }
}
