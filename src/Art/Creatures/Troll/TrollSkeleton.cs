/*
 * Builds the one skeleton that the troll's motions pose and his mesh and ground shade look bones
 * up in. Make gives joints as places in the body's space, not as offsets from the parent, and adds
 * each parent before its children. Arm and Leg name the same bones for building here and for IK in
 * TrollMotion.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>A hump on short legs, with the head hung in front of it and a right arm that reaches the ground. In metres, at full size.</summary>
public static class TrollSkeleton
{
    public const string Jaw = "Bip001 Jaw";

    public static readonly Skeleton Shared = Make();

    public static TwoBoneLimb Arm(Side side) => new(Bip.UpperArm(side), Bip.Forearm(side), Bip.Hand(side));

    public static TwoBoneLimb Leg(Side side) => new(Bip.Thigh(side), Bip.Calf(side), Bip.Foot(side));

    private static Skeleton Make()
    {
        var skeleton = new Skeleton();
        Quaternion upright = Skeleton.Axes(Vector3.UnitY, Vector3.UnitZ);
        // Stays first: TrollMotion turns and sinks the whole body through index 0 of the pose.
        skeleton.Add(Bip.Root, null, default, Quaternion.Identity);
        skeleton.Add(Bip.Pelvis, Bip.Root, new(0, 1.15f, -0.35f), upright);
        skeleton.Add(Bip.Spine, Bip.Pelvis, new(0, 1.35f, -0.32f), upright);
        skeleton.Add(Bip.Spine1, Bip.Spine, new(0, 1.65f, -0.22f), upright);
        skeleton.Add(Bip.Spine2, Bip.Spine1, new(0, 2.00f, -0.05f), upright);
        skeleton.Add(Bip.Neck, Bip.Spine2, new(0, 2.25f, 0.35f), upright);
        skeleton.Add(Bip.Head, Bip.Neck, new(0, 2.27f, 0.62f), upright);
        skeleton.Add(Jaw, Bip.Head, new(0, 2.20f, 0.72f), upright);
        // IK takes its bone lengths from these joints: about 1.98 m from shoulder to wrist here,
        // 1.64 m on the left.
        Arm(Side.Right).AddTo(skeleton, Bip.Spine2, new(0.82f, 2.25f, 0.08f), new(1.40f, 1.50f, -0.20f), new(1.62f, 0.64f, 0.25f));
        Arm(Side.Left).AddTo(skeleton, Bip.Spine2, new(-0.72f, 2.18f, 0.08f), new(-1.18f, 1.52f, -0.14f), new(-1.36f, 0.84f, 0.25f));
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            // The ankle equals the resting foot target in TrollMotion.Pose, so change both
            // together. The knee must stay off the line from hip to ankle, or the hinge has no
            // direction.
            Leg(side).AddTo(skeleton, Bip.Pelvis, new(0.36f * s, 1.10f, -0.35f), new(0.52f * s, 0.62f, -0.02f), new(0.52f * s, 0.18f, -0.34f));
        }

        return skeleton;
    }
}
