/*
 * Turns a handful of curves and two foot tracks into full skeleton poses. Clips fill the curves
 * and plan the feet through Walk and Step; Pose then works out one frame, from the pelvis up to
 * the head and jaw, then belly, arms and legs. The body is set by rotations, but the legs are
 * solved backwards from where the feet stand, so the hips can sway without dragging them.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>What one of the drowned does, in metres and degrees. Rotations are always lean forward, turn right, tilt right.</summary>
public sealed class DrownedMotion : CreatureMotion
{
    /// <summary>How far the belly can push itself out.</summary>
    private const float MostSwollen = 0.115f;

    private static readonly Skeleton Bones = DrownedSkeleton.Shared;

    /// <summary>
    /// Indexed by the number of the side, as are the feet, so Sides.Both has to run in the order of
    /// the enum.
    /// </summary>
    private readonly Curve[] arms;
    private readonly FootTrack[] feet;

    public DrownedMotion(string name, float seconds, bool loops = false)
        : base(name, seconds, loops)
    {
        Hips = Add();
        HipsRotation = Add();
        Chest = Add();
        Head = Add();
        Mouth = Add(6f);
        Swell = Add();
        Slosh = Add();
        arms = [.. Sides.Both.Select(_ => Add(0f, 0f, 12f))];
        feet = [.. Sides.Both.Select(side => new FootTrack(new FootPose(new Vector3(0.170f * side.Sign(), 0f, 0.115f), 14f)))];

        // Water has a will of its own.
        Slosh.Keys.Spring(2.3f, 0.30f);
        Head.Keys.Spring(3.2f, 0.5f);
    }

    /// <summary>Right, up, forward from where the hips are when he stands.</summary>
    public Curve Hips { get; }

    public Curve HipsRotation { get; }

    public Curve Chest { get; }

    /// <summary>Against the horizon.</summary>
    public Curve Head { get; }

    /// <summary>X: how far it is open.</summary>
    public Curve Mouth { get; }

    /// <summary>X: 0 as he came out of the water, 1 about to burst.</summary>
    public Curve Swell { get; }

    /// <summary>Where the belly hangs against the rest of him: right, up, forward.</summary>
    public Curve Slosh { get; }

    /// <summary>Lift, swing forward, bend at the elbow.</summary>
    public Curve Arm(Side side) => arms[(int)side];

    /// <summary>
    /// Replaces both foot tracks, so steps planned before this call are lost.
    /// </summary>
    public void Walk(float speed, Stride left, Stride right)
    {
        Speed = speed;
        feet[(int)Side.Left] = left.ToTrack(Side.Left, speed, Seconds);
        feet[(int)Side.Right] = right.ToTrack(Side.Right, speed, Seconds);
    }

    /// <summary>
    /// Aside counts outwards for either foot, because the sign of the side is multiplied in.
    /// </summary>
    public void Step(Side side, float from, float to, float aside, float ahead, float lift = 0.08f) =>
        feet[(int)side].StepTo(new FootPose(new Vector3(aside * side.Sign(), 0f, ahead), 16f), from, to, new StepStyle(Lift: lift));

    protected override SkeletonPose Pose(int frame, float time)
    {
        var body = new PoseBuilder(Bones);
        body.SetRotation(Bip.Root, Quaternion.Identity);
        body.SetRotation(Bip.Footsteps, Quaternion.Identity);
        // The chest builds on the hips but the head does not: with hips leaning 6 and chest 4 the
        // chest leans about 10, while a head at 2 stays at 2.
        Quaternion hips = FromEuler(HipsRotation[frame]),
            chest = hips * FromEuler(Chest[frame]),
            head = FromEuler(Head[frame]);
        body.Rotate(Bip.Pelvis, hips, Hips[frame]);
        // The bend is shared out over the spine, 0.3, 0.6 and then all of it, so that the trunk
        // curves and does not fold at one joint.
        body.Rotate(Bip.Spine, Quaternion.Slerp(hips, chest, 0.3f));
        body.Rotate(Bip.Spine1, Quaternion.Slerp(hips, chest, 0.6f));
        body.Rotate(Bip.Spine2, chest);
        body.Rotate(Bip.Neck, Quaternion.Slerp(chest, head, 0.4f));
        body.Rotate(Bip.Head, head);
        body.Rotate(Bip.HeadNub, head);
        body.Rotate(DrownedSkeleton.Jaw, head * FromEuler(Mouth[frame].X));
        PlaceBelly(body, Quaternion.Slerp(hips, chest, 0.5f), frame);
        foreach (Side side in Sides.Both)
        {
            PlaceArm(body, side, chest, Arm(side)[frame]);
            PlaceLeg(body, side, hips, feet[(int)side].At(time), time);
        }

        return body.Pose;
    }

    private void PlaceBelly(PoseBuilder body, Quaternion trunk, int frame)
    {
        Vector3 slosh = Slosh[frame];
        // The belly tips as it shifts, by 6 degrees for 0.1 m.
        body.Rotate(DrownedSkeleton.Belly, trunk * FromEuler(slosh.Z * 60f, 0f, slosh.X * 60f), Vector3.Transform(slosh, trunk));
        foreach ((string bone, Vector3 direction) in DrownedSkeleton.Swellings)
        {
            // At a swelling of 1 each lump moves 0.115 m along its own direction, plus half the
            // slosh.
            body.Rotate(bone, trunk, Vector3.Transform(direction * (MostSwollen * Swell[frame].X) + slosh * 0.5f, trunk));
        }
    }

    private static void PlaceArm(PoseBuilder body, Side side, Quaternion chest, Vector3 arm)
    {
        float s = side.Sign();
        // SetRotation takes the finished rotation, so the bone's rest rotation is multiplied in
        // here. The sign mirrors lift and swing.
        Quaternion upper = chest * FromEuler(0f, -arm.Y * s, -arm.X * s) * Bones[Bip.UpperArm(side)].Rotation;
        // Bends about the arm's own Z axis. The wrist adds 0.3 of it: 20 degrees at the elbow
        // gives 6 more at the hand.
        Quaternion lower = upper * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, arm.Z * MathF.PI / 180f);
        body.Rotate(Bip.Clavicle(side), chest * FromEuler(0f, 0f, -arm.X * s * 0.25f));
        body.SetRotation(Bip.UpperArm(side), upper);
        body.SetRotation(Bip.Forearm(side), lower);
        body.SetRotation(Bip.Hand(side), lower * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, arm.Z * 0.3f * MathF.PI / 180f));
    }

    private void PlaceLeg(PoseBuilder body, Side side, Quaternion hips, FootPose foot, float time)
    {
        string thigh = Bip.Thigh(side),
            calf = Bip.Calf(side),
            ankle = Bip.Foot(side),
            toe = Bip.Toe(side);
        float s = side.Sign();
        // Must come before the solver, which reads the hip joint's place from this bone.
        body.Rotate(thigh, hips);
        Quaternion sole = FromEuler(foot.Pitch, foot.Yaw * s);
        // Foot tracks are laid out on the ground while the clip walks on the spot, so the ground
        // slides back: 0.69 m after 0.3 s of Wade. The ankle is found from the ball through the
        // turned sole, and the knee points forward and a little out.
        Vector3 ball = foot.Ball - new Vector3(0f, 0f, Speed * time) + new Vector3(0f, Bones[toe].Position.Y, 0f);
        (Quaternion upper, Quaternion lower) = TwoBoneIk.Solve(
            body[thigh],
            ball + Vector3.Transform(Bones[ankle].Position - Bones[toe].Position, sole),
            Vector3.Transform(new(0.35f * s, 0f, 1f), hips),
            Vector3.Distance(Bones[thigh].Position, Bones[calf].Position),
            Vector3.Distance(Bones[calf].Position, Bones[ankle].Position)
        );
        body.SetRotation(thigh, upper);
        body.SetRotation(calf, lower);
        body.Rotate(ankle, sole);
        // Toes stay flat while the heel peels up to 50 degrees: a pitch of 30 leaves 0, 60 leaves
        // 10, and -10 stays -10, so raised toes follow the sole.
        body.Rotate(toe, FromEuler(foot.Pitch - Math.Clamp(foot.Pitch, 0f, 50f), foot.Yaw * s));
    }
}
