using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion.Authoring;

/// <summary>
/// Turns intentions into bone turns. Every bone is first turned as seen from the root, and only then noted relative
/// to its parent. So it does not matter that this skeleton hangs thighs on the spine and collarbones on the neck.
/// </summary>
public sealed class BodySolver(Skeleton bones)
{
    private static readonly Vector3 HeelToBall = new(0, 0, 0.195f);

    /// <summary>How thick the flesh around the joints is that a body can lie on.</summary>
    private static readonly (string Bone, float Flesh)[] resting =
    [
        (Bip.Pelvis, 0.11f), (Bip.Spine1, 0.12f), (Bip.Spine2, 0.12f), (Bip.Head, 0.09f), (Bip.HeadNub, 0.04f),
        (Bip.UpperArm(Side.Left), 0.06f), (Bip.UpperArm(Side.Right), 0.06f),
    ];

    private readonly SkeletonPose pose = new(bones);
    private readonly Quaternion[] turns = new Quaternion[bones.Count];
    private readonly Vector3[] places = new Vector3[bones.Count];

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
        return Sides.Both
            .Where(side => body.Legs[(int)side].CarriesWeight)
            .Select(side => solver.Overreach(side, body.Legs[(int)side].Foot))
            .Append(0)
            .Max();
    }

    /// <summary>How far the hips must rise for trunk and head to lie on the ground and not in it.</summary>
    public static float LiftFor(BodyFrame body)
    {
        var solver = new BodySolver(body.Bones);
        solver.PlaceTrunk(body, sink: 0);
        foreach (Side side in Sides.Both)
        {
            solver.PlaceArm(side, body.Arms[(int)side], isLow: true);
        }

        return resting.Max(part => MathF.Max(0, part.Flesh - solver.places[body.Bones.Index(part.Bone)].Y));
    }

    /// <summary>Lean forward, turn right, tilt right, in degrees.</summary>
    public static Quaternion Turn(Vector3 angles)
    {
        Vector3 radians = angles * (MathF.PI / 180);
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, -radians.Z);
    }

    private void PlaceTrunk(BodyFrame body, float sink)
    {
        Put(Bip.Root, Quaternion.Identity);
        Put(Bip.Footsteps, Quaternion.Identity);
        pose.Offsets[bones.Index(Bip.Pelvis)] = bones[Bip.Pelvis].Offset + body.Hips - Vector3.UnitY * sink;
        Quaternion hips = Turn(body.HipsTurn);
        Quaternion chest = hips * Turn(body.Chest);
        PutTurned(Bip.Pelvis, hips);
        PutTurned(Bip.Spine, Quaternion.Slerp(hips, chest, 0.15f));
        PutTurned(Bip.Spine1, Quaternion.Slerp(hips, chest, 0.55f));
        PutTurned(Bip.Spine2, chest);
        Quaternion level = Quaternion.Slerp(chest, Quaternion.Identity, body.Gaze);
        Quaternion head = level * Turn(body.Head);
        PutTurned(Bip.Neck, Quaternion.Slerp(chest, head, 0.4f));
        PutTurned(Bip.Head, head);
        PutTurned(Bip.HeadNub, head);
    }

    private void PlaceArm(Side side, ArmFrame arm, bool isLow)
    {
        float sign = side.Sign();
        Quaternion chest = TurnedFromModel(Bip.Spine2);
        Quaternion shrug = Turn(new(0, -arm.Shoulder.Y * sign, -arm.Shoulder.X * sign));
        PutTurned(Bip.Clavicle(side), chest * shrug);
        Put(Bip.UpperArm(side), Quaternion.Identity);
        Vector3 shoulder = places[bones.Index(Bip.UpperArm(side))];
        Vector3 FromChest(Vector3 v) => Vector3.Transform(v with { X = v.X * sign }, chest);
        Vector3 free = shoulder + FromChest(arm.Hand);
        Vector3 target = Vector3.Lerp(free, arm.HoldPlace, arm.Hold);
        target.Y = isLow ? MathF.Max(target.Y, 0.04f) : target.Y;
        (Quaternion upper, Quaternion lower) = LimbSolver.Solve(
            shoulder, target, FromChest(arm.Elbow), bones[Bip.Forearm(side)].Offset.Length(), bones[Bip.Hand(side)].Offset.Length());
        Put(Bip.UpperArm(side), upper);
        Put(Bip.Forearm(side), lower);
        PlaceHand(side, lower, arm);
    }

    private void PlaceHand(Side side, Quaternion forearm, ArmFrame arm)
    {
        Vector3 wrist = arm.Wrist * (MathF.PI / 180) * new Vector3(side.Sign(), side.Sign(), 1);
        Quaternion hand = forearm
            * Quaternion.CreateFromAxisAngle(Vector3.UnitX, -wrist.Y)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitY, wrist.X)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, wrist.Z);
        Put(Bip.Hand(side), hand);
        Quaternion curl = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, arm.Fingers * MathF.PI / 180);
        Quaternion straight = Quaternion.Inverse(bones[Bip.Hand(side)].Turn) * bones[Bip.Finger1(side)].Turn;
        Put(Bip.Finger1(side), hand * straight * curl);
        Put(Bip.Finger11(side), hand * straight * curl * curl);
        Put(Bip.Finger12(side), hand * straight * curl * curl * curl);
    }

    private void PlaceLeg(Side side, LegFrame leg, bool isLow)
    {
        Put(Bip.Thigh(side), Quaternion.Identity);
        Vector3 hip = places[bones.Index(Bip.Thigh(side))];
        Quaternion foot = FootTurn(side, leg.Foot, leg.Foot.Pitch);
        Vector3 knee = leg.Knee with { X = leg.Knee.X * side.Sign() };
        Vector3 pole = Vector3.Transform(knee, TurnedFromModel(Bip.Pelvis));
        if (isLow)
        {
            // The nearer the hip is to the ground, the less room a knee has below it.
            pole.Y = MathF.Max(pole.Y, Math.Clamp((0.34f - hip.Y) * 5, -1, 0.6f));
        }

        (Quaternion thigh, Quaternion calf) = LimbSolver.Solve(
            hip, Ankle(side, leg.Foot, foot), pole, bones[Bip.Calf(side)].Offset.Length(), bones[Bip.Foot(side)].Offset.Length());
        Put(Bip.Thigh(side), thigh);
        Put(Bip.Calf(side), calf);
        PutTurned(Bip.Foot(side), foot);
        PutTurned(Bip.Toe(side), FootTurn(side, leg.Foot, leg.Foot.Pitch - Math.Clamp(leg.Foot.Pitch, 0, 50)));
    }

    private float Overreach(Side side, FootPlace foot)
    {
        Put(Bip.Thigh(side), Quaternion.Identity);
        Vector3 way = places[bones.Index(Bip.Thigh(side))] - Ankle(side, foot, FootTurn(side, foot, foot.Pitch));
        float length = (bones[Bip.Calf(side)].Offset.Length() + bones[Bip.Foot(side)].Offset.Length()) * LimbSolver.FreeReach;
        float across = way.X * way.X + way.Z * way.Z;
        return way.Y - MathF.Sqrt(MathF.Max(0.01f, length * length - across));
    }

    /// <summary>A risen heel turns about the joint of the toes, risen toes turn about the heel.</summary>
    private Vector3 Ankle(Side side, FootPlace foot, Quaternion turn)
    {
        Vector3 ankle = bones[Bip.Foot(side)].Place, toes = bones[Bip.Toe(side)].Place;
        if (foot.Pitch >= 0)
        {
            return foot.Ball + Vector3.UnitY * toes.Y + Vector3.Transform(ankle - toes, turn);
        }

        Vector3 heel = toes with { Y = 0 } - HeelToBall;
        Vector3 ground = foot.Ball - Vector3.Transform(HeelToBall, FootTurn(side, foot, 0));
        return ground + Vector3.Transform(ankle - heel, turn);
    }

    private static Quaternion FootTurn(Side side, FootPlace foot, float pitch) =>
        Turn(new(pitch, foot.Turn * side.Sign(), 0));

    private Quaternion TurnedFromModel(string bone) => turns[bones.Index(bone)] * Quaternion.Inverse(bones[bone].Turn);

    private void PutTurned(string bone, Quaternion fromModel) => Put(bone, fromModel * bones[bone].Turn);

    private void Put(string name, Quaternion turn)
    {
        int i = bones.Index(name);
        int parent = bones.Bones[i].Parent;
        turns[i] = turn;
        places[i] = parent < 0 ? Vector3.Zero : places[parent] + Vector3.Transform(pose.Offsets[i], turns[parent]);
        pose.Turns[i] = parent < 0 ? turn : Quaternion.Normalize(Quaternion.Inverse(turns[parent]) * turn);
    }
}
