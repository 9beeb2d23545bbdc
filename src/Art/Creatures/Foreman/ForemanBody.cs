/*
 * Turns the Foreman into one skinned mesh. Build joins six sculptures: skin and clothes from here,
 * and head, jaw, hat and hook from the rest of the class. Limbs are placed from the joints in
 * ForemanSkeleton.Model, while trunk, belt and vest openings use fixed coordinates and have to be
 * moved by hand if the skeleton changes. AddTrunk and AddLeg serve both body and clothes, with a
 * grow value that lifts the cloth off the skin. Shapes and carvings take effect in the order of
 * the calls.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>Sculpts the man below the iron: what is left of his orange vest, the boots, and an arm that lost its skin to the chain.</summary>
internal static partial class ForemanBody
{
    /// <summary>
    /// Holds the body and clothes. The hook reaches beyond its side at 0.95, which is why the hand
    /// has a box of its own.
    /// </summary>
    private static readonly Bounds whole = new(new(-0.95f, -0.03f, -0.46f), new(0.95f, 1.76f, 0.50f));
    /// <summary>
    /// Only on the positive x side, where the right arm lies; it has to hold the forearm's chain as
    /// well as the whole claw.
    /// </summary>
    private static readonly Bounds hand = new(new(0.50f, 0.42f, -0.22f), new(1.30f, 1.34f, 0.46f));
    /// <summary>
    /// Shared by face, jaw and hat. A longer beard or a wider brim has to stay within it.
    /// </summary>
    private static readonly Bounds head = new(new(-0.20f, 1.32f, -0.05f), new(0.20f, 1.80f, 0.46f));

    /// <summary>Where his right forearm has no skin.</summary>
    internal static readonly Vector3 Elbow = ForemanSkeleton.Model[Bip.Forearm(Side.Right)].Position,
        Wrist = ForemanSkeleton.Model[Bip.Hand(Side.Right)].Position;

    /// <summary>
    /// Each lambda makes its own sculpture, so the parts share no object that is being changed. The
    /// small boxes go with values of 0.0052 to 0.0082, the whole body with 0.0120, so fine detail
    /// belongs in the head and hook parts. One painter colours all six.
    /// </summary>
    public static MeshData Build() =>
        SkinnedSculpture.Join(
            () => Skin().Build(whole, 0.0120f, ForemanPainter.PaintAt),
            () => Clothes().Build(whole, 0.0120f, ForemanPainter.PaintAt),
            () => Head().Build(head, 0.0056f, ForemanPainter.PaintAt),
            () => Jaw().Build(head, 0.0052f, ForemanPainter.PaintAt),
            () => Hat().Build(head, 0.0066f, ForemanPainter.PaintAt),
            () => Hook().Build(hand, 0.0082f, ForemanPainter.PaintAt)
        );

    private static SkinnedSculpture Skin()
    {
        // Shapes overlap on purpose: the blend given with each one rounds the seam between
        // neighbours on different bones.
        var body = new SkinnedSculpture(ForemanSkeleton.Model)
        {
            Softness = 0.035f,
            Sculpture = new Sculpture { Displacement = Muscle },
        };
        AddTrunk(body, MaterialId.Skin, 0f);
        body.Add(Bip.Neck, new RoundCone(new(0, 1.42f, -0.02f), new(0, 1.53f, 0.12f), 0.125f, 0.095f), MaterialId.Skin, 0.06f);
        foreach (Side side in Sides.Both)
        {
            AddArm(body, side);
            AddLeg(body, side, MaterialId.Skin, 0f);
        }

        return body;
    }

    /// <summary>A chest like a boiler, and behind it the hump that carried sacks for thirty years.</summary>
    private static void AddTrunk(SkinnedSculpture body, MaterialId materialId, float grow)
    {
        // Added to each radius while the centres stay put, so the vest follows the chest evenly: a
        // half width of 0.325 becomes 0.339 with a grow of 0.014.
        var more = new Vector3(grow);
        body.Add(Bip.Spine2, new Ellipsoid(new(0, 1.33f, -0.02f), new Vector3(0.325f, 0.225f, 0.225f) + more), materialId, 0.06f)
            .Add(Bip.Spine2, new Ellipsoid(new(0, 1.490f, -0.140f), new Vector3(0.300f, 0.185f, 0.195f) + more), materialId, 0.07f)
            .Add(Bip.Spine1, new Ellipsoid(new(0, 1.10f, 0.040f), new Vector3(0.265f, 0.205f, 0.220f) + more), materialId, 0.08f)
            .Add(Bip.Pelvis, new Ellipsoid(new(0, 0.935f, 0), new Vector3(0.245f, 0.140f, 0.185f) + more), materialId, 0.07f);
        foreach (Side side in Sides.Both)
        {
            // Mirrors the offsets across x = 0, so collarbone and breast are written once for both
            // sides.
            float s = side.Sign();
            body.Add(
                    Bip.Clavicle(side),
                    new RoundCone(new(0.10f * s, 1.52f, -0.04f), new(0.290f * s, 1.480f, -0.01f), 0.115f + grow, 0.120f + grow),
                    materialId,
                    0.07f
                )
                .Add(Bip.Spine2, new Ellipsoid(new(0.125f * s, 1.345f, 0.125f), new Vector3(0.120f, 0.085f, 0.070f) + more), materialId, 0.05f);
        }
    }

    private static void AddArm(SkinnedSculpture body, Side side)
    {
        Skeleton bones = ForemanSkeleton.Model;
        Vector3 shoulder = bones[Bip.UpperArm(side)].Position,
            elbow = bones[Bip.Forearm(side)].Position,
            wrist = bones[Bip.Hand(side)].Position;
        Vector3 along = Vector3.Normalize(wrist - elbow);
        // The right arm is the skinless one. Only the forearm changes its material; the upper arm
        // and hand keep their skin on both sides.
        bool isBare = side == Side.Right;
        MaterialId below = isBare ? MaterialId.Gore : MaterialId.Skin;
        // The second cone on the upper arm is the biceps, pushed up to 30 mm forward of the bone.
        // The hand is a box turned to lie along the forearm.
        body.Add(Bip.UpperArm(side), new Ellipsoid(shoulder, new(0.142f, 0.136f, 0.134f)), MaterialId.Skin, 0.05f)
            .Add(Bip.UpperArm(side), new RoundCone(shoulder, elbow, 0.112f, 0.084f), MaterialId.Skin, 0.05f)
            .Add(
                Bip.UpperArm(side),
                new RoundCone(
                    Vector3.Lerp(shoulder, elbow, 0.40f) + new Vector3(0, 0, 0.030f),
                    Vector3.Lerp(shoulder, elbow, 0.72f) + new Vector3(0, 0, 0.024f),
                    0.088f,
                    0.076f
                ),
                MaterialId.Skin,
                0.04f
            )
            .Add(Bip.Forearm(side), new RoundCone(elbow, wrist, 0.090f, 0.068f), below, 0.02f)
            .Add(
                Bip.Forearm(side),
                new RoundCone(Vector3.Lerp(elbow, wrist, 0.14f), Vector3.Lerp(elbow, wrist, 0.50f), isBare ? 0.122f : 0.116f, 0.090f),
                below,
                0.03f
            )
            .Add(Bip.Hand(side), new RoundBox(wrist + along * 0.062f, new(0.050f, 0.066f, 0.070f), 0.034f, Along(along)), MaterialId.Skin, 0.025f);
        // Comes after the forearm has been added, because the wound carved by AddSinews has to cut
        // into it.
        if (isBare)
        {
            AddSinews(body, elbow, wrist);
        }

        AddFist(body, side, wrist, along);
    }

    /// <summary>Cords from elbow to wrist, one torn, and the bone between them.</summary>
    private static void AddSinews(SkinnedSculpture body, Vector3 elbow, Vector3 wrist)
    {
        // Two directions across the forearm, used to place the cords in a circle around it.
        Vector3 along = Vector3.Normalize(wrist - elbow),
            across = Vector3.UnitZ,
            above = Vector3.Cross(along, across);
        for (int i = 0; i < 9; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 9);
            // Nine cords stand 40 degrees apart. They start 0.106 from the arm's axis near the
            // elbow and close in to 0.058 at the wrist.
            Vector3 aside = above * sin + across * cos;
            Vector3 from = Vector3.Lerp(elbow, wrist, 0.10f) + aside * 0.106f,
                to = Vector3.Lerp(elbow, wrist, 0.98f) + aside * 0.058f;
            // Cords 0, 3 and 6 are thicker, and 1 and 5 take the other material, so the two
            // patterns do not fall together.
            body.Add(
                Bip.Forearm(Side.Right),
                new RoundCone(from, to, i % 3 == 0 ? 0.029f : 0.023f, 0.012f),
                i % 4 == 1 ? MaterialId.Lid : MaterialId.Gore,
                0.005f
            );
        }

        // Has to stay between the cords and the bone: it cuts through the cords already laid, and
        // the bone added afterwards is left whole inside the opening.
        body.Carve(
            new Torn(
                new Ellipsoid(Vector3.Lerp(elbow, wrist, 0.52f) + new Vector3(0.010f, 0.012f, 0.085f), new(0.052f, 0.030f, 0.040f), Along(along)),
                0.010f,
                45
            ),
            MaterialId.Mouth,
            0.012f
        );
        // Lies 62 mm forward of the arm's axis, within the wound, which reaches from 45 to 125 mm
        // at its middle.
        Vector3 bone = Vector3.Lerp(elbow, wrist, 0.52f) + new Vector3(0, 0, 0.062f);
        body.Add(Bip.Forearm(Side.Right), new RoundCone(bone - along * 0.085f, bone + along * 0.085f, 0.016f, 0.015f), MaterialId.Bone, 0.004f);
    }

    private static void AddFist(SkinnedSculpture body, Side side, Vector3 wrist, Vector3 along)
    {
        // Fingers that have closed around something and will not open again.
        Vector3 palm = Vector3.Normalize(new Vector3(-0.69f * side.Sign(), -0.72f, 0));
        // The four fingers lie side by side in z, at -54, -18, 18 and 54 mm. All four share the
        // same three finger bones of the hand, so a clip closes them together and cannot move one
        // alone.
        for (int finger = 0; finger < 4; finger++)
        {
            Vector3 aside = new(0, 0, (finger - 1.5f) * 0.036f),
                root = wrist + along * 0.098f + aside - palm * 0.012f;
            // Each finger goes 52 mm out, turns into the palm, then comes 40 mm back, which makes
            // the hook of a closed fist. Every segment starts at the point where the last one
            // ended, on the next bone, so the joints do not part.
            Vector3 knuckle = root + along * 0.052f,
                middle = knuckle + along * 0.020f + palm * 0.050f,
                tip = middle - along * 0.040f + palm * 0.022f;
            body.Add(Bip.Finger1(side), new RoundCone(root, knuckle, 0.027f, 0.026f), MaterialId.Skin, 0.010f)
                .Add(Bip.Finger11(side), new RoundCone(knuckle, middle, 0.025f, 0.023f), MaterialId.Skin, 0.006f)
                .Add(Bip.Finger12(side), new RoundCone(middle, tip, 0.022f, 0.019f), MaterialId.Skin, 0.006f);
        }

        // Hangs on the hand and not on a finger bone, so it keeps its place when the fingers move.
        Vector3 thumb = wrist + along * 0.045f + new Vector3(0, 0, 0.066f);
        body.Add(
            Bip.Hand(side),
            new RoundCone(thumb, thumb + along * 0.060f + palm * 0.030f + new Vector3(0, 0, 0.012f), 0.030f, 0.024f),
            MaterialId.Skin,
            0.014f
        );
    }

    private static void AddLeg(SkinnedSculpture body, Side side, MaterialId materialId, float grow)
    {
        // Called with a grow of 0 for the skin and 0.016 for the trousers, from the same joints,
        // so the cloth keeps its distance down the leg.
        Skeleton bones = ForemanSkeleton.Model;
        Vector3 hip = bones[Bip.Thigh(side)].Position,
            knee = bones[Bip.Calf(side)].Position,
            ankle = bones[Bip.Foot(side)].Position;
        // The shin stops 5 cm above the ankle, where the boot's shaft already covers it. The
        // ellipsoid is the calf muscle, set 32 mm behind the bone.
        body.Add(Bip.Thigh(side), new RoundCone(hip, knee, 0.152f + grow, 0.110f + grow), materialId, 0.05f)
            .Add(Bip.Calf(side), new RoundCone(knee, ankle + new Vector3(0, 0.05f, 0), 0.110f + grow, 0.084f + grow), materialId, 0.03f)
            .Add(
                Bip.Calf(side),
                new Ellipsoid(Vector3.Lerp(knee, ankle, 0.32f) - new Vector3(0, 0, 0.032f), new Vector3(0.074f, 0.110f, 0.070f) + new Vector3(grow)),
                materialId,
                0.04f
            );
    }

    /// <summary>An orange vest that gave way at the seams, trousers, and boots with iron toes.</summary>
    private static SkinnedSculpture Clothes()
    {
        // A sculpture apart from the skin, so the holes torn in the vest bare the body beneath and
        // do not cut it.
        var cloth = new SkinnedSculpture(ForemanSkeleton.Model)
        {
            Softness = 0.035f,
            Sculpture = new Sculpture { Displacement = Folds },
        };
        // Makes a closed shell around the whole trunk; the carvings that follow turn it into a
        // vest.
        AddTrunk(cloth, MaterialId.Vest, 0.014f);
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            // The armholes. The material given to a carving colours the cut surface, so the torn
            // edges look different from the vest.
            cloth.Carve(new Torn(new Ellipsoid(new(0.365f * s, 1.43f, 0), new(0.135f, 0.190f, 0.200f)), 0.020f, 22), MaterialId.Strap);
        }

        // It has not closed over his belly since he grew.
        cloth
            .Carve(new Torn(new Ellipsoid(new(0.015f, 1.15f, 0.290f), new(0.088f, 0.380f, 0.200f)), 0.024f, 20), MaterialId.Strap)
            .Carve(new Torn(new Ellipsoid(new(0, 1.60f, 0.090f), new(0.165f, 0.130f, 0.190f)), 0.014f, 26), MaterialId.Strap)
            .Carve(new Torn(new HalfSpace(new(0, 1.005f, 0), -Vector3.UnitY), 0.045f, 14), MaterialId.Strap)
            .Add(Bip.Pelvis, new Ellipsoid(new(0, 0.925f, 0), new(0.262f, 0.128f, 0.204f)), MaterialId.Trousers, 0.003f);
        foreach (Side side in Sides.Both)
        {
            AddLeg(cloth, side, MaterialId.Trousers, 0.016f);
            AddBoot(cloth, side);
        }

        // Added last, the belt at 0.995 covers the line where the vest's torn hem meets the
        // trousers.
        cloth
            .Add(Bip.Pelvis, new Hoop(new(0, 0.995f, 0.005f), new(0, 1, 0.08f), 0.236f, 0.026f), MaterialId.Leather, 0.004f)
            .Add(Bip.Pelvis, new RoundBox(new(0.02f, 0.985f, 0.245f), new(0.044f, 0.034f, 0.014f), 0.008f), MaterialId.Brass, 0.002f);
        return cloth;
    }

    private static void AddBoot(SkinnedSculpture cloth, Side side)
    {
        Skeleton bones = ForemanSkeleton.Model;
        Vector3 ankle = bones[Bip.Foot(side)].Position,
            ball = bones[Bip.Toe(side)].Position;
        // The sole comes last: the half space planes off all that lies below 2 mm, so the rounded
        // shapes stand flat on the ground. It cuts the whole sculpture, but only what has been
        // added so far, so each boot needs its own cut after its shapes.
        cloth
            .Add(Bip.Calf(side), new RoundCone(ankle + new Vector3(0, 0.145f, 0), ankle, 0.116f, 0.098f), MaterialId.Leather, 0.008f)
            .Add(
                Bip.Foot(side),
                new RoundCone(ankle - new Vector3(0, 0.020f, 0.035f), ball + new Vector3(0, 0.032f, -0.02f), 0.078f, 0.070f),
                MaterialId.Leather,
                0.03f
            )
            .Add(Bip.Toe(side), new Ellipsoid(ball + new Vector3(0, 0.026f, 0.035f), new(0.084f, 0.058f, 0.084f)), MaterialId.Steel, 0.010f)
            .Carve(new HalfSpace(new(0, 0.002f, 0), -Vector3.UnitY), MaterialId.Rubber, 0.004f);
    }

    /// <summary>Turns local x to lie along the limb.</summary>
    private static Quaternion Along(Vector3 along) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(along.Y, along.X));

    /// <summary>
    /// Subtracting a half centres the noise, so the surface moves both in and out and the limbs do
    /// not grow thicker on the whole.
    /// </summary>
    private static float Muscle(Vector3 p) => (Noise.Fbm(p * 10) - 0.5f) * 0.016f;

    /// <summary>
    /// The coarse noise changes about three times more slowly in y than across, which draws the
    /// folds out from top to bottom. The second, finer noise breaks them up.
    /// </summary>
    private static float Folds(Vector3 p) => (Noise.At(p * new Vector3(20, 7, 20)) - 0.5f) * 0.016f + (Noise.At(p * 38) - 0.5f) * 0.005f;
}
