/*
 * Turns one BodyFrame into a skeleton pose, and measures how far the hips must sink or rise for
 * the body to meet the ground. ClipBaker first asks SinkFor or LiftFor for every frame, smooths
 * the answers and passes them to Solve. Each call works on its own solver, whose root-space
 * rotations and positions fill up as bones are set. Parents must therefore be set before their
 * children: trunk first, then arms and legs.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion.Authoring;

/// <summary>
/// Solves channel values into bone rotations, with two-bone IK for the limbs. Bones are rotated in root space and then
/// converted to parent space, so it does not matter that thighs hang on the spine and collarbones on the neck.
/// </summary>
public sealed class BodySolver(Skeleton bones)
{
    private static readonly Vector3 HeelToBall = new(0, 0, 0.195f);

    /// <summary>How thick the flesh around the joints is that a body can lie on.</summary>
    private static readonly (string Bone, float Flesh)[] resting =
    [
        (Bip.Pelvis, 0.11f),
        (Bip.Spine1, 0.12f),
        (Bip.Spine2, 0.12f),
        (Bip.Head, 0.09f),
        (Bip.HeadNub, 0.04f),
        (Bip.UpperArm(Side.Left), 0.06f),
        (Bip.UpperArm(Side.Right), 0.06f),
    ];

    private readonly SkeletonPose pose = new(bones);
    private readonly Quaternion[] rotations = new Quaternion[bones.Count];
    private readonly Vector3[] positions = new Vector3[bones.Count];

    /// <summary>
    /// A positive sink lowers the hips; ClipBaker passes a negative one to raise a lying body.
    /// </summary>
    public static SkeletonPose Solve(BodyFrame body, float sink)
    {
        var solver = new BodySolver(body.Bones);
        solver.PlaceTrunk(body, sink);
        foreach (Side side in Sides.Both)
        {
            solver.PlaceArm(side, body.Arms[(int)side], body.StaysAboveGround);
            solver.PlaceLeg(side, body.Legs[(int)side], body.StaysAboveGround);
        }

        return solver.pose;
    }

    /// <summary>How far the hips must come down for both standing feet to reach the ground.</summary>
    public static float SinkFor(BodyFrame body)
    {
        var solver = new BodySolver(body.Bones);
        solver.PlaceTrunk(body, sink: 0);
        // The appended 0 covers frames without a standing foot and keeps the result from going
        // negative: a leg with room to spare just bends.
        return Sides.Both.Where(side => body.Legs[(int)side].CarriesWeight).Select(side => solver.Overreach(side, body.Legs[(int)side].Foot)).Append(0).Max();
    }

    /// <summary>How far the hips must rise for trunk and head to lie on the ground and not in it.</summary>
    public static float LiftFor(BodyFrame body)
    {
        var solver = new BodySolver(body.Bones);
        solver.PlaceTrunk(body, sink: 0);
        foreach (Side side in Sides.Both)
        {
            // The upper arms are among the resting parts, so their positions must be known before
            // measuring.
            solver.PlaceArm(side, body.Arms[(int)side], isLow: true);
        }

        // A pelvis at height 0.05 with 0.11 of flesh asks for a lift of 0.06; the neediest part
        // decides.
        return resting.Max(part => MathF.Max(0, part.Flesh - solver.positions[body.Bones.Index(part.Bone)].Y));
    }

    /// <summary>Lean forward, turn right, tilt right, in degrees.</summary>
    public static Quaternion FromEuler(Vector3 angles)
    {
        Vector3 radians = angles * (MathF.PI / 180);
        // Roll is applied first, then pitch, then yaw. A positive roll would tip the body left,
        // hence the minus.
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, -radians.Z);
    }

    private void PlaceTrunk(BodyFrame body, float sink)
    {
        SetRotation(Bip.Root, Quaternion.Identity);
        SetRotation(Bip.Footsteps, Quaternion.Identity);
        // Must come before the pelvis is set, because SetRotation reads this offset to place it.
        pose.Offsets[bones.Index(Bip.Pelvis)] = bones[Bip.Pelvis].Offset + body.Hips - Vector3.UnitY * sink;
        Quaternion hips = FromEuler(body.HipsRotation);
        Quaternion chest = hips * FromEuler(body.Chest);
        SetFromBindPose(Bip.Pelvis, hips);
        SetFromBindPose(Bip.Spine, Quaternion.Slerp(hips, chest, 0.15f));
        SetFromBindPose(Bip.Spine1, Quaternion.Slerp(hips, chest, 0.55f));
        SetFromBindPose(Bip.Spine2, chest);
        // Gaze 0 counts the head's angles from the chest, 1 from upright, whatever the body does.
        Quaternion level = Quaternion.Slerp(chest, Quaternion.Identity, body.Gaze);
        Quaternion head = level * FromEuler(body.Head);
        SetFromBindPose(Bip.Neck, Quaternion.Slerp(chest, head, 0.4f));
        SetFromBindPose(Bip.Head, head);
        SetFromBindPose(Bip.HeadNub, head);
    }

    private void PlaceArm(Side side, ArmFrame arm, bool isLow)
    {
        float sign = side.Sign();
        Quaternion chest = RotationFromBindPose(Bip.Spine2);
        // The signs make a positive raise lift the shoulder and a positive forward bring it to the
        // front on both sides.
        Quaternion shrug = FromEuler(new(0, -arm.Shoulder.Y * sign, -arm.Shoulder.X * sign));
        SetFromBindPose(Bip.Clavicle(side), chest * shrug);
        // A bone's position depends only on its parents, so a placeholder rotation is enough to
        // find the shoulder. The real one follows from the IK.
        SetRotation(Bip.UpperArm(side), Quaternion.Identity);
        Vector3 shoulder = positions[bones.Index(Bip.UpperArm(side))];
        Vector3 FromChest(Vector3 v) => Vector3.Transform(v with { X = v.X * sign }, chest);
        Vector3 free = shoulder + FromChest(arm.Hand);
        Vector3 target = Vector3.Lerp(free, arm.HoldPosition, arm.Hold);
        target.Y = isLow ? MathF.Max(target.Y, 0.04f) : target.Y;
        (Quaternion upper, Quaternion lower) = TwoBoneIk.Solve(
            shoulder,
            target,
            FromChest(arm.Elbow),
            bones[Bip.Forearm(side)].Offset.Length(),
            bones[Bip.Hand(side)].Offset.Length()
        );
        SetRotation(Bip.UpperArm(side), upper);
        SetRotation(Bip.Forearm(side), lower);
        PlaceHand(side, lower, arm);
    }

    private void PlaceHand(Side side, Quaternion forearm, ArmFrame arm)
    {
        // Bend and twist are mirrored between the hands, tilt is not.
        Vector3 wrist = arm.Wrist * (MathF.PI / 180) * new Vector3(side.Sign(), side.Sign(), 1);
        Quaternion hand =
            forearm
            * Quaternion.CreateFromAxisAngle(Vector3.UnitX, -wrist.Y)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitY, wrist.X)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, wrist.Z);
        SetRotation(Bip.Hand(side), hand);
        Quaternion curl = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, arm.Fingers * MathF.PI / 180);
        Quaternion straight = Quaternion.Inverse(bones[Bip.Hand(side)].Rotation) * bones[Bip.Finger1(side)].Rotation;
        // Rotations are in root space, so each joint repeats the curls before it: Fingers at 16
        // turns the three bones by 16, 32 and 48 degrees.
        SetRotation(Bip.Finger1(side), hand * straight * curl);
        SetRotation(Bip.Finger11(side), hand * straight * curl * curl);
        SetRotation(Bip.Finger12(side), hand * straight * curl * curl * curl);
    }

    private void PlaceLeg(Side side, LegFrame leg, bool isLow)
    {
        SetRotation(Bip.Thigh(side), Quaternion.Identity);
        Vector3 hip = positions[bones.Index(Bip.Thigh(side))];
        Quaternion foot = FootRotation(side, leg.Foot, leg.Foot.Pitch);
        Vector3 knee = leg.Knee with { X = leg.Knee.X * side.Sign() };
        Vector3 pole = Vector3.Transform(knee, RotationFromBindPose(Bip.Pelvis));
        // The lower bound for the pole's height is -1 with the hip at 0.54 or higher, 0 at 0.34
        // and 0.6 from 0.22 down.
        if (isLow)
        {
            // The nearer the hip is to the ground, the less room a knee has below it.
            pole.Y = MathF.Max(pole.Y, Math.Clamp((0.34f - hip.Y) * 5, -1, 0.6f));
        }

        (Quaternion thigh, Quaternion calf) = TwoBoneIk.Solve(
            hip,
            Ankle(side, leg.Foot, foot),
            pole,
            bones[Bip.Calf(side)].Offset.Length(),
            bones[Bip.Foot(side)].Offset.Length()
        );
        SetRotation(Bip.Thigh(side), thigh);
        SetRotation(Bip.Calf(side), calf);
        SetFromBindPose(Bip.Foot(side), foot);
        // Toes stay flat under a rising heel up to 50 degrees: pitch 30 leaves them at 0, 60 at
        // 10. A negative pitch lifts them with the foot.
        SetFromBindPose(Bip.Toe(side), FootRotation(side, leg.Foot, leg.Foot.Pitch - Math.Clamp(leg.Foot.Pitch, 0, 50)));
    }

    private float Overreach(Side side, FootPose foot)
    {
        SetRotation(Bip.Thigh(side), Quaternion.Identity);
        Vector3 direction = positions[bones.Index(Bip.Thigh(side))] - Ankle(side, foot, FootRotation(side, foot, foot.Pitch));
        float length = (bones[Bip.Calf(side)].Offset.Length() + bones[Bip.Foot(side)].Offset.Length()) * TwoBoneIk.SoftLimit;
        float across = direction.X * direction.X + direction.Z * direction.Z;
        // Hip height above the ankle, less the height the leg can span at this sideways distance.
        // With a length of 0.8, 0.3 across and the hip 0.80 up, the span is 0.74 and the hips sink
        // 0.06. The floor of 0.01 avoids the root of a negative number when the foot is out of
        // reach.
        return direction.Y - MathF.Sqrt(MathF.Max(0.01f, length * length - across));
    }

    /// <summary>A risen heel turns about the joint of the toes, risen toes turn about the heel.</summary>
    private Vector3 Ankle(Side side, FootPose foot, Quaternion rotation)
    {
        Vector3 ankle = bones[Bip.Foot(side)].Position,
            toes = bones[Bip.Toe(side)].Position;
        if (foot.Pitch >= 0)
        {
            return foot.Ball + Vector3.UnitY * toes.Y + Vector3.Transform(ankle - toes, rotation);
        }

        // The heel's place on the ground comes from the flat foot, so it stays put while the toes
        // rise. At pitch 0 both branches give the same ankle, so a foot rolling through zero does
        // not jump.
        Vector3 heel = toes with { Y = 0 } - HeelToBall;
        Vector3 ground = foot.Ball - Vector3.Transform(HeelToBall, FootRotation(side, foot, 0));
        return ground + Vector3.Transform(ankle - heel, rotation);
    }

    private static Quaternion FootRotation(Side side, FootPose foot, float pitch) => FromEuler(new(pitch, foot.Yaw * side.Sign(), 0));

    /// <summary>
    /// The turn away from the bind pose, free of the bone's own modelled axes; SetFromBindPose is
    /// the way back.
    /// </summary>
    private Quaternion RotationFromBindPose(string bone) => rotations[bones.Index(bone)] * Quaternion.Inverse(bones[bone].Rotation);

    private void SetFromBindPose(string bone, Quaternion fromModel) => SetRotation(bone, fromModel * bones[bone].Rotation);

    private void SetRotation(string name, Quaternion rotation)
    {
        int i = bones.Index(name);
        int parent = bones.Bones[i].Parent;
        rotations[i] = rotation;
        // Uses the parent's entries as they are now. Turning a parent later does not move children
        // already placed, so they must be set again.
        positions[i] = parent < 0 ? Vector3.Zero : positions[parent] + Vector3.Transform(pose.Offsets[i], rotations[parent]);
        pose.Rotations[i] = parent < 0 ? rotation : Quaternion.Normalize(Quaternion.Inverse(rotations[parent]) * rotation);
    }
}
