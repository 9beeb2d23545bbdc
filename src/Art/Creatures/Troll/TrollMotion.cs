using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>What the troll does, in metres and degrees. Rotations are lean forward, turn right, tilt right.</summary>
public sealed class TrollMotion : CreatureMotion
{
    public TrollMotion(string name, float seconds, bool loops = false)
        : base(name, seconds, loops)
    {
        Hips = Add(0, -0.04f, 0);
        Back = Add(8);
        Chest = Add();
        Head = Add();
        Mouth = Add(4);
        Fist = Add(1.25f, 0.66f, 0.70f);
        Hand = Add(-1.05f, 0.92f, 0.62f);
        Depth = Add();
    }

    /// <summary>Right, up, forward from the bind pose.</summary>
    public Curve Hips { get; }

    public Curve Back { get; }

    /// <summary>On top of <see cref="Back"/>.</summary>
    public Curve Chest { get; }

    /// <summary>Against the horizon.</summary>
    public Curve Head { get; }

    public Curve Mouth { get; }

    /// <summary>The right wrist and the left one, seen from the root.</summary>
    public Curve Fist { get; }

    public Curve Hand { get; }

    /// <summary>Metres that all of him is under the ground.</summary>
    public Curve Depth { get; }

    /// <summary>None keeps the feet where they stand.</summary>
    public Gait? Steps { get; init; }

    /// <summary>Degrees by which all of him is turned against his route.</summary>
    public float Heading { get; init; }

    /// <summary>Amplitude in metres of a strained arm's tremor.</summary>
    public float Tremor { get; init; }

    protected override SkeletonPose Pose(int frame, float time)
    {
        var body = new PoseBuilder(TrollSkeleton.Shared);
        Quaternion back = FromEuler(Back[frame]),
            chest = back * FromEuler(Chest[frame]),
            head = FromEuler(Head[frame]);
        body.SetRotation(Bip.Root, Quaternion.Identity);
        body.Rotate(Bip.Pelvis, back, Hips[frame]);
        body.Rotate(Bip.Spine, Quaternion.Slerp(back, chest, 0.3f));
        body.Rotate(Bip.Spine1, Quaternion.Slerp(back, chest, 0.7f));
        body.Rotate(Bip.Spine2, chest);
        body.Rotate(Bip.Neck, Quaternion.Slerp(chest, head, 0.5f));
        body.Rotate(Bip.Head, head);
        body.Rotate(TrollSkeleton.Jaw, head * FromEuler(Mouth[frame].X));
        float cycle = time / Seconds;
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            Vector3 step = Step(cycle - (side == Side.Left ? 0 : Steps?.RightFoot ?? 0)),
                wrist = side == Side.Left ? Hand[frame] : Fist[frame] + Tremor * new Vector3(MathF.Sin(time * 44), MathF.Sin(time * 57), 0);
            TrollSkeleton.Leg(side).Reach(body, new Vector3(0.52f * s, 0.18f, -0.34f) + step, new Vector3(0.4f * s, 0.2f, 1));
            body.Rotate(Bip.Foot(side), FromEuler(step.Y * 70, 14 * s));
            if ((side == Side.Left ? Steps?.Hand : Steps?.Fist) is { } phase)
            {
                wrist += Step(cycle - phase);
            }

            TrollSkeleton.Arm(side).Reach(body, wrist, new Vector3(s, -0.1f, -0.7f));
            body.Rotate(Bip.Hand(side), body.RotationFromBindPose(Bip.Forearm(side)));
        }

        body.Pose.Rotations[0] = FromEuler(0, Heading);
        body.Pose.Offsets[0] -= new Vector3(0, Depth[frame].X, 0);
        return body.Pose;
    }

    /// <summary>A foot's offset at a share of the cycle since it came down: back at ground speed, then forward in an arc.</summary>
    private Vector3 Step(float cycle)
    {
        if (Steps is not { } gait)
        {
            return default;
        }

        cycle -= MathF.Floor(cycle);
        float travel = Speed * Seconds * gait.DutyFactor,
            swing = (cycle - gait.DutyFactor) / (1 - gait.DutyFactor);
        return swing < 0
            ? new Vector3(0, 0, travel * (0.5f - cycle / gait.DutyFactor))
            : new Vector3(0, MathF.Sin(swing * MathF.PI) * gait.Lift, travel * -0.5f * MathF.Cos(swing * MathF.PI));
    }

    /// <summary>When each limb comes down, as a share of the cycle; the left foot does at 0. An arm without one follows its curve.</summary>
    public sealed record Gait(float DutyFactor, float Lift, float RightFoot, float? Fist = null, float? Hand = null);
}
