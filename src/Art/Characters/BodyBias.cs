using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>
/// How one body differs from the others while all play the same clips. Degrees and metres.
/// </summary>
/// <param name="Stoop">Bends the back further.</param>
/// <param name="HeadTilt">Lays the head on the right shoulder, or on the left one when negative.</param>
/// <param name="ArmsOut">Lifts the arms away from broad bodies.</param>
/// <param name="Lurch">Throws the trunk from side to side, once per cycle of the gait.</param>
/// <param name="Limp">How far the hips drop while the weak leg carries them.</param>
public sealed record BodyBias(float Stoop = 0, float HeadTilt = 0, float ArmsOut = 0, float Lurch = 0, float Limp = 0, Side WeakLeg = Side.Right)
{
    public static readonly BodyBias Homeless = new(Stoop: 24, HeadTilt: 14, Lurch: 3);
    public static readonly BodyBias Machinist = new(Stoop: -8, HeadTilt: -18, Lurch: 4, Limp: 0.10f, WeakLeg: Side.Left);
    public static readonly BodyBias Policeman = new(Stoop: -16, HeadTilt: 6, ArmsOut: 15, Lurch: 13);

    /// <summary>As a mirror shows it.</summary>
    public BodyBias Mirrored() => this with { HeadTilt = -HeadTilt, WeakLeg = WeakLeg.Other() };
}

/// <summary>Lays a bias over a sampled pose. The feet stay where the clip put them, within 2 mm.</summary>
public sealed class BodyBiaser
{
    private const float ToRadians = MathF.PI / 180;

    private static readonly Skeleton Human = HumanSkeleton.Shared;
    private static readonly int Pelvis = Human.Index(Bip.Pelvis);
    private static readonly int Spine1 = Human.Index(Bip.Spine1),
        Spine2 = Human.Index(Bip.Spine2);
    private static readonly int Head = Human.Index(Bip.Head);
    private static readonly Leg[] Legs = Sides.Both.Select(side => new Leg(side)).ToArray();
    private static readonly int[] UpperArms = Sides.Both.Select(side => Human.Index(Bip.UpperArm(side))).ToArray();

    private readonly (Vector3 Ankle, Vector3 Knee, Quaternion Foot)[] standing = new (Vector3, Vector3, Quaternion)[2];

    /// <param name="phase">Place in the gait's cycle, 0 to 1: every gait begins with the left foot landing.</param>
    /// <param name="moving">How much of a gait is playing, 0 to 1.</param>
    public void Apply(SkeletonPose pose, BodyBias bias, float phase, float moving)
    {
        pose.Resolve();
        for (int i = 0; i < Legs.Length; i++)
        {
            Leg leg = Legs[i];
            standing[i] = (pose.PositionOf(leg.Foot), pose.PositionOf(leg.Calf) - pose.PositionOf(leg.Thigh), pose.RotationOf(leg.Foot));
        }

        BendTrunk(pose, bias, phase, moving);
        pose.Resolve();
        for (int i = 0; i < Legs.Length; i++)
        {
            StandAgain(pose, Legs[i], standing[i]);
        }
    }

    /// <summary>Crawling and fallen bodies keep the clip's own posture, or chests and hands would sink into the ground.</summary>
    private static float Uprightness(SkeletonPose pose)
    {
        Vector3 up = Vector3.Transform(-Vector3.UnitX, pose.RotationOf(Pelvis));
        return Math.Clamp((up.Y - 0.3f) * 2, 0, 1);
    }

    private static void BendTrunk(SkeletonPose pose, BodyBias bias, float phase, float moving)
    {
        float upright = Uprightness(pose);
        moving *= upright;
        float stance = bias.WeakLeg == Side.Left ? 0.28f : 0.76f;
        float weakness = MathF.Max(0, MathF.Cos(MathF.Tau * (phase - stance)));
        float lurch = bias.Lurch * moving * MathF.Sin(MathF.Tau * (phase + 0.08f));
        pose.Offsets[Pelvis].Y -= bias.Limp * moving * weakness * weakness;
        float away = bias.Limp * moving * weakness * 120 * bias.WeakLeg.Sign();
        float stoop = bias.Stoop * upright;
        Bend(pose, Spine1, stoop * 0.5f, -lurch * 0.5f + away);
        Bend(pose, Spine2, stoop * 0.5f, -lurch * 0.5f + away * 0.5f);

        // The head alone: the collarbones hang on the neck and would tilt with it.
        Bend(pose, Head, -stoop * 0.6f, bias.HeadTilt + lurch * 0.6f);
        foreach (Side side in Sides.Both)
        {
            float outwards = -bias.ArmsOut * upright * side.Sign() * ToRadians;
            pose.Rotations[UpperArms[(int)side]] = Quaternion.CreateFromAxisAngle(Vector3.UnitY, outwards) * pose.Rotations[UpperArms[(int)side]];
        }
    }

    /// <summary>Bones of the trunk bend forward about their z axis and sideways about their y axis.</summary>
    private static void Bend(SkeletonPose pose, int bone, float forward, float right)
    {
        pose.Rotations[bone] *=
            Quaternion.CreateFromAxisAngle(Vector3.UnitZ, forward * ToRadians) * Quaternion.CreateFromAxisAngle(Vector3.UnitY, right * ToRadians);
    }

    private static void StandAgain(SkeletonPose pose, Leg leg, (Vector3 Ankle, Vector3 Knee, Quaternion Foot) before)
    {
        (Quaternion thigh, Quaternion calf) = TwoBoneIk.Solve(
            pose.PositionOf(leg.Thigh),
            before.Ankle,
            before.Knee,
            pose.Offsets[leg.Calf].Length(),
            pose.Offsets[leg.Foot].Length()
        );
        Quaternion hips = pose.RotationOf(leg.Parent);
        pose.Rotations[leg.Thigh] = Quaternion.Conjugate(hips) * thigh;
        pose.Rotations[leg.Calf] = Quaternion.Conjugate(thigh) * calf;
        pose.Rotations[leg.Foot] = Quaternion.Conjugate(calf) * before.Foot;
    }

    private sealed class Leg(Side side)
    {
        public int Parent { get; } = Human[Bip.Thigh(side)].Parent;

        public int Thigh { get; } = Human.Index(Bip.Thigh(side));

        public int Calf { get; } = Human.Index(Bip.Calf(side));

        public int Foot { get; } = Human.Index(Bip.Foot(side));
    }
}
