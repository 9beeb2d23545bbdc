using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>A clip of a <see cref="LimbedRig"/>, in metres and degrees: the trunk by rotations, wrists and ankles by IK targets.</summary>
public sealed class LimbedMotion : CreatureMotion
{
    private readonly LimbedRig rig;
    private readonly Dictionary<Curve, (float Phase, float Duty, float Lift)> strides = [];

    public LimbedMotion(LimbedRig rig, string name, float seconds, bool loops = false)
        : base(name, seconds, loops)
    {
        this.rig = rig;
        Hips = Add();
        HipsRotation = Add();
        Chest = Add();
        Head = Add();
        Mouth = Add();
        Swell = Add();
        Pitch = Add();
        Hands = [.. Sides.Both.Select(_ => Add(rig.Arm.End.X, rig.Arm.End.Y, rig.Arm.End.Z))];
        Feet = [.. Sides.Both.Select(_ => Add(rig.Leg.End.X, rig.Leg.End.Y, rig.Leg.End.Z))];
    }

    /// <summary>Right, up, forward from the bind pose.</summary>
    public Curve Hips { get; }

    /// <summary>Lean forward, turn right, tilt right, like all rotations.</summary>
    public Curve HipsRotation { get; }

    public Curve Chest { get; }

    /// <summary>Against the horizon.</summary>
    public Curve Head { get; }

    /// <summary>X: the jaw's lean.</summary>
    public Curve Mouth { get; }

    /// <summary>X: 1 pushes all swellings fully out.</summary>
    public Curve Swell { get; }

    /// <summary>How far the fingers (X) and the toes (Y) point down.</summary>
    public Curve Pitch { get; }

    /// <summary>By side: outwards, up, forward from the root.</summary>
    public Curve[] Hands { get; }

    public Curve[] Feet { get; }

    public Curve Hand(Side side) => Hands[(int)side];

    public Curve Foot(Side side) => Feet[(int)side];

    /// <summary>Lets a hand or foot step around its keyed place, at <see cref="CreatureMotion.Speed"/> without sliding.</summary>
    /// <param name="phase">When it lands, as a share of the cycle.</param>
    /// <param name="duty">The share of the cycle for which it is planted.</param>
    public void Stride(Curve limb, float phase, float duty, float lift) => strides[limb] = (phase, duty, lift);

    protected override SkeletonPose Pose(int frame, float time)
    {
        var body = new PoseBuilder(rig.Skeleton);
        body.SetRotation(Bip.Root, Quaternion.Identity);
        body.SetRotation(Bip.Footsteps, Quaternion.Identity);
        Quaternion hips = FromEuler(HipsRotation[frame]),
            chest = hips * FromEuler(Chest[frame]),
            head = FromEuler(Head[frame]);
        body.Rotate(Bip.Pelvis, hips, Hips[frame]);
        body.Rotate(Bip.Spine, Quaternion.Slerp(hips, chest, 0.3f));
        body.Rotate(Bip.Spine1, Quaternion.Slerp(hips, chest, 0.65f));
        body.Rotate(Bip.Spine2, chest);
        body.Rotate(Bip.Neck, Quaternion.Slerp(chest, head, 0.5f));
        body.Rotate(Bip.Head, head);
        body.Rotate(Bip.HeadNub, head);
        body.Rotate(LimbedRig.Jaw, head * FromEuler(Mouth[frame].X));
        foreach (Swelling swelling in rig.Swellings)
        {
            Quaternion parent = body.RotationFromBindPose(swelling.Parent);
            body.Rotate(swelling.Bone, parent, Vector3.Transform(swelling.Push * Swell[frame].X, parent));
        }

        foreach (Side side in Sides.Both)
        {
            body.Rotate(Bip.Clavicle(side), chest);
            (Vector3 wrist, float droop) = Target(Hand(side), side, frame, time);
            if (rig.IsUpright)
            {
                wrist = body[Bip.Spine2] + Vector3.Transform(wrist - rig.Skeleton[Bip.Spine2].Position, chest);
            }

            Reach(body, LimbedRig.ArmBones(side), rig.Arm.On(side), chest, wrist, rig.IsUpright ? null : Pitch[frame].X + droop);
            (Vector3 ankle, droop) = Target(Foot(side), side, frame, time);
            Reach(body, LimbedRig.LegBones(side), rig.Leg.On(side), hips, ankle, Pitch[frame].Y + droop);
        }

        return body.Pose;
    }

    private (Vector3 Place, float Pitch) Target(Curve limb, Side side, int frame, float time)
    {
        Vector3 place = limb[frame] * new Vector3(side.Sign(), 1, 1);
        if (!strides.TryGetValue(limb, out (float Phase, float Duty, float Lift) stride))
        {
            return (place, 0f);
        }

        float share = (time / Seconds - stride.Phase + 1f) % 1f,
            length = Speed * Seconds * stride.Duty;
        if (share < stride.Duty)
        {
            return (place + Vector3.UnitZ * (length * (0.5f - share / stride.Duty)), 0f);
        }

        float swing = (share - stride.Duty) / (1f - stride.Duty),
            arc = MathF.Sin(swing * MathF.PI);
        return (place + new Vector3(0f, stride.Lift * arc, length * (swing * swing * (3f - 2f * swing) - 0.5f)), 45f * arc * (1f - swing));
    }

    /// <param name="pitch">Of the hand or foot against the ground; without one it continues the limb.</param>
    private static void Reach(PoseBuilder body, string[] bones, LimbJoints limb, Quaternion trunk, Vector3 target, float? pitch)
    {
        body.Rotate(bones[0], trunk);
        (Quaternion upper, Quaternion lower) = TwoBoneIk.Solve(
            body[bones[0]],
            target,
            Vector3.Transform(limb.Pole, trunk),
            Vector3.Distance(limb.Root, limb.Middle),
            Vector3.Distance(limb.Middle, limb.End)
        );
        body.SetRotation(bones[0], upper);
        body.SetRotation(bones[1], lower);
        Quaternion end = pitch is { } lean ? FromEuler(lean) : body.RotationFromBindPose(bones[1]);
        body.Rotate(bones[2], end);
        body.Rotate(bones[3], end);
    }
}

public static class LimbedKeys
{
    /// <summary>Keys the left and the right one alike.</summary>
    public static CurveKeyframe Both(this CurveKeyframe key, Curve[] pair, float x, float y, float z) => key.Set(pair[0], x, y, z).Set(pair[1], x, y, z);
}
