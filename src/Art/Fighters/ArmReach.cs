using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Fighters;

/// <summary>Two-bone IK for one arm, with the hand turned as what it holds wants it. The forearm takes over half of the wrist's twist.</summary>
internal sealed class ArmReach(Side side)
{
    private const float TwistShare = 0.55f;

    private static readonly Skeleton bones = HumanSkeleton.Shared;

    private readonly int upper = bones.Index(Bip.UpperArm(side)),
        fore = bones.Index(Bip.Forearm(side)),
        hand = bones.Index(Bip.Hand(side));
    private readonly int[] fingers = [bones.Index(Bip.Finger1(side)), bones.Index(Bip.Finger11(side)), bones.Index(Bip.Finger12(side))];
    private readonly float upperLength = bones[Bip.Forearm(side)].Offset.Length(),
        foreLength = bones[Bip.Hand(side)].Offset.Length();
    private readonly Quaternion straight = Quaternion.Conjugate(bones[Bip.Hand(side)].Rotation) * bones[Bip.Finger1(side)].Rotation;

    /// <param name="pose">Resolved; it is again when this returns.</param>
    /// <param name="wrist">Where the wrist goes, seen from the figure's root, as everything here.</param>
    /// <param name="elbow">Where the elbow points.</param>
    public void Reach(SkeletonPose pose, Vector3 wrist, Quaternion handRotation, Vector3 elbow)
    {
        (Quaternion high, Quaternion low) = TwoBoneIk.Solve(pose.PositionOf(upper), wrist, elbow, upperLength, foreLength);
        float twist = Angles.Twist(Quaternion.Conjugate(low) * handRotation, Vector3.UnitX);
        low *= Quaternion.CreateFromAxisAngle(Vector3.UnitX, twist * TwistShare);
        Quaternion clavicle = pose.RotationOf(bones.Bones[upper].Parent);
        pose.Rotations[upper] = Quaternion.Normalize(Quaternion.Conjugate(clavicle) * high);
        pose.Rotations[fore] = Quaternion.Normalize(Quaternion.Conjugate(high) * low);
        pose.Rotations[hand] = Quaternion.Normalize(Quaternion.Conjugate(low) * handRotation);
        pose.Resolve();
    }

    /// <param name="degrees">How far each joint bends beyond the modelled hand.</param>
    public void Close(SkeletonPose pose, float degrees)
    {
        Quaternion curl = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * MathF.PI / 180);
        pose.Rotations[fingers[0]] = straight * curl;
        pose.Rotations[fingers[1]] = curl;
        pose.Rotations[fingers[2]] = curl;
    }

    public Vector3 WristOf(SkeletonPose pose) => pose.PositionOf(hand);

    public Quaternion HandOf(SkeletonPose pose) => pose.RotationOf(hand);

    /// <summary>From the shoulder to where the elbow is now.</summary>
    public Vector3 ElbowOf(SkeletonPose pose) => pose.PositionOf(fore) - (pose.PositionOf(upper) + pose.PositionOf(hand)) / 2;
}
