using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>The joints of an arm or a leg of the right side in the bind pose. The middle one must be bent: it gives the IK its pole.</summary>
public sealed record LimbJoints(Vector3 Root, Vector3 Middle, Vector3 End, Vector3 Tip)
{
    public Vector3 Pole
    {
        get
        {
            Vector3 straight = Vector3.Normalize(End - Root);
            return Vector3.Normalize(Middle - Root - straight * Vector3.Dot(Middle - Root, straight));
        }
    }

    public LimbJoints On(Side side)
    {
        var mirror = new Vector3(side.Sign(), 1, 1);
        return new LimbJoints(Root * mirror, Middle * mirror, End * mirror, Tip * mirror);
    }
}

/// <summary>A bone without children that pushes skin outwards.</summary>
/// <param name="Push">Its shift in metres when fully swollen.</param>
public sealed record Swelling(string Bone, string Parent, Vector3 Position, Vector3 Push);

/// <summary>A trunk, a head and four two-bone limbs in any proportions, named like a man's bones. <see cref="LimbedMotion"/> poses it.</summary>
public sealed class LimbedRig
{
    public const string Jaw = "Bip001 Jaw";

    public LimbedRig(
        Vector3 pelvis,
        Vector3 chest,
        Vector3 neck,
        Vector3 head,
        Vector3 crown,
        Vector3 jaw,
        LimbJoints arm,
        LimbJoints leg,
        params Swelling[] swellings
    )
    {
        Arm = arm;
        Leg = leg;
        Swellings = swellings;
        Quaternion trunk = Along(chest - pelvis),
            skull = Along(crown - head);
        Skeleton.Add(Bip.Root, null, Vector3.Zero, Quaternion.Identity);
        Skeleton.Add(Bip.Footsteps, Bip.Root, Vector3.Zero, Quaternion.Identity);
        Skeleton.Add(Bip.Pelvis, Bip.Root, pelvis, trunk);
        Skeleton.Add(Bip.Spine, Bip.Pelvis, Vector3.Lerp(pelvis, chest, 0.3f), trunk);
        Skeleton.Add(Bip.Spine1, Bip.Spine, Vector3.Lerp(pelvis, chest, 0.65f), trunk);
        Skeleton.Add(Bip.Spine2, Bip.Spine1, chest, trunk);
        Skeleton.Add(Bip.Neck, Bip.Spine2, neck, Along(head - neck));
        Skeleton.Add(Bip.Head, Bip.Neck, head, skull);
        Skeleton.Add(Bip.HeadNub, Bip.Head, crown, skull);
        Skeleton.Add(Jaw, Bip.Head, jaw, skull);
        foreach (Side side in Sides.Both)
        {
            Skeleton.Add(Bip.Clavicle(side), Bip.Spine2, Vector3.Lerp(neck, arm.On(side).Root, 0.3f), trunk);
            AddLimb(arm.On(side), Bip.Clavicle(side), ArmBones(side));
            AddLimb(leg.On(side), Bip.Pelvis, LegBones(side));
        }

        foreach (Swelling swelling in swellings)
        {
            Skeleton.Add(swelling.Bone, swelling.Parent, swelling.Position, Quaternion.Identity);
        }
    }

    public Skeleton Skeleton { get; } = new();
    public LimbJoints Arm { get; }
    public LimbJoints Leg { get; }
    public Swelling[] Swellings { get; }

    /// <summary>It walks on two legs: its hands are carried by the chest instead of standing on the ground.</summary>
    public bool IsUpright { get; init; }

    public static string[] ArmBones(Side side) => [Bip.UpperArm(side), Bip.Forearm(side), Bip.Hand(side), Bip.Finger12(side)];

    public static string[] LegBones(Side side) => [Bip.Thigh(side), Bip.Calf(side), Bip.Foot(side), Bip.Toe(side)];

    /// <summary>A point of the bind pose in a bone's own space.</summary>
    public Vector3 Within(string bone, Vector3 point) => Vector3.Transform(point - Skeleton[bone].Position, Quaternion.Conjugate(Skeleton[bone].Rotation));

    /// <summary>For the blob shadows under these bones.</summary>
    public Foot[] Soles(params string[] bones) => [.. bones.Select(bone => new Foot(Skeleton.Index(bone), Skeleton[bone].Position with { Y = 0f }))];

    private static Quaternion Along(Vector3 direction) => Skeleton.Axes(direction, Vector3.Cross(Vector3.UnitX, direction));

    private void AddLimb(LimbJoints limb, string parent, string[] bones)
    {
        Quaternion lower = Skeleton.Axes(limb.End - limb.Middle, -limb.Pole);
        Skeleton.Add(bones[0], parent, limb.Root, Skeleton.Axes(limb.Middle - limb.Root, -limb.Pole));
        Skeleton.Add(bones[1], bones[0], limb.Middle, lower);
        Skeleton.Add(bones[2], bones[1], limb.End, lower);
        Skeleton.Add(bones[3], bones[2], limb.Tip, lower);
    }
}
