/*
 * Builds the one skeleton that the drowned man's body and motions can share. Make sets the trunk
 * from the root upwards, then the jaw and belly, then a ring of bones around the belly, and
 * AddLimbs does arms and legs once for each side. Joints are given as positions in the whole body,
 * in metres, not as offsets from the parent. Parents are added before their children, and that
 * order should be kept when bones are added.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>
/// A man with a barrel in him: short legs apart, arms that cannot hang down any more, and a belly with bones of its own, so that it
/// can slosh, and swell. Other bones are named like a man's.
/// </summary>
public static class DrownedSkeleton
{
    public const string Jaw = "Bip001 Jaw";

    /// <summary>The middle of the belly. Fire and ice are shown here.</summary>
    public const string Belly = "Boomer_FastCollider";

    /// <summary>Where the belly pushes outwards.</summary>
    public static readonly (string Bone, Vector3 Way)[] Swellings =
    [
        ("Belly Front", new(0, 0, 1)),
        ("Belly Back", new(0, 0.1f, -0.8f)),
        ("Belly Left", new(-1, 0, 0)),
        ("Belly Right", new(1, 0, 0)),
        ("Belly Low", new(0, -0.5f, 0.6f)),
        ("Belly High", new(0, 0.7f, 0.5f)),
    ];

    /// <summary>
    /// The creature stands along Y and looks along Z.
    /// </summary>
    private static readonly Vector3 Up = Vector3.UnitY,
        Forward = Vector3.UnitZ;

    /// <summary>
    /// Static fields are set in the order of the text, so this must stay below Swellings, Up and
    /// Forward, which Make reads.
    /// </summary>
    public static readonly Skeleton Shared = Make();

    private static Skeleton Make()
    {
        var skeleton = new Skeleton();
        Quaternion upright = Skeleton.Axes(Up, Forward);
        skeleton.Add(Bip.Root, null, Vector3.Zero, Quaternion.Identity);
        skeleton.Add(Bip.Footsteps, Bip.Root, Vector3.Zero, Quaternion.Identity);
        skeleton.Add(Bip.Pelvis, Bip.Root, new(0, 0.76f, 0), upright);
        skeleton.Add(Bip.Spine, Bip.Pelvis, new(0, 0.86f, -0.02f), upright);
        skeleton.Add(Bip.Spine1, Bip.Spine, new(0, 1.00f, -0.03f), upright);
        skeleton.Add(Bip.Spine2, Bip.Spine1, new(0, 1.18f, -0.03f), upright);
        skeleton.Add(Bip.Neck, Bip.Spine2, new(0, 1.36f, 0), upright);
        skeleton.Add(Bip.Head, Bip.Neck, new(0, 1.43f, 0.03f), upright);
        skeleton.Add(Bip.HeadNub, Bip.Head, new(0, 1.68f, 0.03f), upright);
        // The jaw points forward, so Forward cannot also serve as its second direction, and -Up
        // takes its place. Foot and toe do the same.
        skeleton.Add(Jaw, Bip.Head, new(0, 1.475f, 0.05f), Skeleton.Axes(Forward, -Up));
        skeleton.Add(Belly, Bip.Spine1, new(0, 0.97f, 0.08f), upright);
        foreach ((string bone, Vector3 direction) in Swellings)
        {
            // Each bone sits a quarter of its way from the middle of the belly: Belly Front comes
            // to (0, 0.97, 0.31). The ways are not all of length 1, so a shorter one also puts its
            // bone nearer to the middle.
            skeleton.Add(bone, Belly, new Vector3(0, 0.97f, 0.06f) + direction * 0.25f, upright);
        }

        foreach (Side side in Sides.Both)
        {
            AddLimbs(skeleton, side);
        }

        return skeleton;
    }

    private static void AddLimbs(Skeleton skeleton, Side side)
    {
        // The sign mirrors X, so one set of numbers makes both sides.
        float s = side.Sign();
        // The upper arm slopes only some 36 degrees below the horizontal, which holds the arm
        // clear of the belly.
        Vector3 shoulder = new(0.255f * s, 1.290f, -0.01f),
            elbow = new(0.450f * s, 1.150f, -0.01f),
            wrist = new(0.610f * s, 1.000f, 0.03f);
        skeleton.Add(Bip.Clavicle(side), Bip.Spine2, new(0.08f * s, 1.30f, -0.02f), Skeleton.Axes(new(s, 0, 0), Forward));
        skeleton.Add(Bip.UpperArm(side), Bip.Clavicle(side), shoulder, Skeleton.Axes(elbow - shoulder, Forward));
        skeleton.Add(Bip.Forearm(side), Bip.UpperArm(side), elbow, Skeleton.Axes(wrist - elbow, Forward));
        // The hand carries on in the line of the forearm, as no joint beyond the wrist gives it a
        // direction.
        skeleton.Add(Bip.Hand(side), Bip.Forearm(side), wrist, Skeleton.Axes(wrist - elbow, Forward));
        Vector3 hip = new(0.120f * s, 0.730f, 0),
            knee = new(0.150f * s, 0.410f, 0.02f),
            ankle = new(0.155f * s, 0.085f, -0.02f),
            ball = new(0.165f * s, 0.030f, 0.115f);
        // Thigh and calf take -Forward where the arms take Forward, so the same turn about a
        // bone's own axes does not bend an arm and a leg the same way.
        skeleton.Add(Bip.Thigh(side), Bip.Pelvis, hip, Skeleton.Axes(knee - hip, -Forward));
        skeleton.Add(Bip.Calf(side), Bip.Thigh(side), knee, Skeleton.Axes(ankle - knee, -Forward));
        skeleton.Add(Bip.Foot(side), Bip.Calf(side), ankle, Skeleton.Axes(ball - ankle, -Up));
        skeleton.Add(Bip.Toe(side), Bip.Foot(side), ball, Skeleton.Axes(Forward, -Up));
    }
}
