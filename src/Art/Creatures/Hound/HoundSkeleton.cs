/*
 * Builds the hound's bind pose once and names the bones that the shared Bip names do not cover.
 * Make lays out the trunk, then hangs jaw, tail and legs on it, so a parent is added before its
 * children. Chain turns a row of joint places into bones that point along the row. HoundMotion
 * takes its bone lengths and paw offsets from these places, so moving a joint changes the solved
 * legs too.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>
/// A big lean dog, standing: 78 cm at the shoulder. Bones are named like a man's, so that hit capsules and falling bodies find them;
/// hind legs have one joint more.
/// </summary>
public static class HoundSkeleton
{
    public const string Neck1 = "Bip001 Neck1",
        Jaw = "Bip001 Jaw";

    /// <summary>
    /// Ordered from root to tip, because Make chains them and the tail's pose adds up its turns in
    /// this order.
    /// </summary>
    public static readonly string[] Tail = ["Bip001 Tail", "Bip001 Tail1", "Bip001 Tail2"];

    private static readonly Vector3 Up = Vector3.UnitY,
        Forward = Vector3.UnitZ;

    /// <summary>
    /// Must stay below Tail, Up and Forward: static fields are initialised in the order of the
    /// text, and Make reads all three.
    /// </summary>
    public static readonly Skeleton Shared = Make();

    public static string Hock(Side side) => Paired(side, "HorseLink");

    public static string Claw(Side side) => Paired(side, "Finger0");

    public static string ClawMiddle(Side side) => Paired(side, "Finger01");

    public static string ClawTip(Side side) => Paired(side, "Finger0Nub");

    /// <summary>
    /// Claw(Side.Left) gives "Bip001 L Finger0".
    /// </summary>
    private static string Paired(Side side, string part) => $"Bip001 {(side == Side.Left ? "L" : "R")} {part}";

    private static Skeleton Make()
    {
        var skeleton = new Skeleton();
        skeleton.Add(Bip.Root, null, Vector3.Zero, Quaternion.Identity);
        skeleton.Add(Bip.Footsteps, Bip.Root, Vector3.Zero, Quaternion.Identity);
        // Places are measured from the model's origin, not from the parent: the head's 0.880 is
        // its height above the ground.
        Chain(
            skeleton,
            Bip.Root,
            -Up,
            (Bip.Pelvis, new(0, 0.680f, -0.36f)),
            (Bip.Spine, new(0, 0.705f, -0.20f)),
            (Bip.Spine1, new(0, 0.710f, -0.03f)),
            (Bip.Spine2, new(0, 0.690f, 0.15f)),
            (Bip.Neck, new(0, 0.700f, 0.31f)),
            (Neck1, new(0, 0.800f, 0.43f)),
            (Bip.Head, new(0, 0.880f, 0.53f)),
            (Bip.HeadNub, new(0, 0.850f, 0.80f))
        );
        skeleton.Add(Jaw, Bip.Head, new(0, 0.850f, 0.580f), Skeleton.Axes(Forward, -Up));
        Chain(skeleton, Bip.Pelvis, -Up, (Tail[0], new(0, 0.690f, -0.47f)), (Tail[1], new(0, 0.590f, -0.60f)), (Tail[2], new(0, 0.440f, -0.68f)));
        foreach (Side side in Sides.Both)
        {
            // Mirrors X, so one set of numbers serves both sides.
            float s = side.Sign();
            // The elbow, at Z 0.21, lies behind both shoulder and wrist. The solver's pole in
            // PlaceForeleg also points back, so the leg folds the way it stands.
            Chain(
                skeleton,
                Bip.Spine2,
                Forward,
                (Bip.Clavicle(side), new(0.060f * s, 0.740f, 0.20f)),
                (Bip.UpperArm(side), new(0.085f * s, 0.560f, 0.34f)),
                (Bip.Forearm(side), new(0.088f * s, 0.430f, 0.21f)),
                (Bip.Hand(side), new(0.085f * s, 0.165f, 0.24f)),
                (Claw(side), new(0.085f * s, 0.045f, 0.265f)),
                (ClawMiddle(side), new(0.085f * s, 0.030f, 0.305f)),
                (ClawTip(side), new(0.085f * s, 0.015f, 0.345f))
            );
            // Here the knee lies ahead of hip and hock, so both the bend given here and the
            // solver's pole are reversed against the foreleg.
            Chain(
                skeleton,
                Bip.Pelvis,
                -Forward,
                (Bip.Thigh(side), new(0.075f * s, 0.640f, -0.36f)),
                (Bip.Calf(side), new(0.100f * s, 0.430f, -0.24f)),
                (Hock(side), new(0.095f * s, 0.215f, -0.46f)),
                (Bip.Foot(side), new(0.095f * s, 0.045f, -0.41f)),
                (Bip.Toe(side), new(0.095f * s, 0.015f, -0.33f))
            );
        }

        return skeleton;
    }

    /// <summary>Bones one behind the other, each pointing at the next.</summary>
    private static void Chain(Skeleton skeleton, string above, Vector3 bend, params ReadOnlySpan<(string Name, Vector3 Place)> joints)
    {
        Quaternion rotation = Quaternion.Identity;
        for (int i = 0; i < joints.Length; i++)
        {
            if (i + 1 < joints.Length)
            {
                // The last joint has nothing to point at and keeps the rotation of the one before;
                // a chain of a single joint would keep the identity.
                rotation = Skeleton.Axes(joints[i + 1].Place - joints[i].Place, bend);
            }

            skeleton.Add(joints[i].Name, above, joints[i].Place, rotation);
            above = joints[i].Name;
        }
    }
}
