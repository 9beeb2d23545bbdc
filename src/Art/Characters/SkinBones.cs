using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>A joint as the skin sees it.</summary>
/// <param name="Index">The bone of the rig.</param>
/// <param name="Axis">Where points begin to follow this bone. Bones on the middle line use it mirrored.</param>
/// <param name="Softness">Half the width, in metres, over which the skin changes from one bone to the other.</param>
/// <param name="Girth">How far from its axis the joint may claim skin. Keeps forearms from pulling at the hips.</param>
public sealed record SkinJoint(int Index, Vector3 Position, Vector3 Axis, float Softness, float Girth)
{
    public SkinUse Use { get; init; }

    /// <summary>Metres from the joint to the middle of the change.</summary>
    public float Start { get; init; }
}

public enum SkinUse
{
    /// <summary>Skin and clothes alike.</summary>
    All,

    /// <summary>Whatever does not hang round both legs.</summary>
    Leg,

    /// <summary>Only what does.</summary>
    Lap,
}

/// <summary>How broad a person is, in metres or as factors of an average build. The bones stay the same for all.</summary>
public sealed record Measures(float Bulk, float Belly, float ShoulderHalfWidth, float HipHalfWidth)
{
    /// <summary>How far a woman's breasts stand out. 0 is a man's chest.</summary>
    public float Bust { get; init; }
}

/// <summary>
/// The game's skeleton in the sculptor's space, which is right-handed like the drawing library's: left lies on +X.
/// The order of the joints is the order in which they claim skin, not the order of the bones.
/// </summary>
public sealed class SkinBones
{
    private const float ArmGirth = 0.11f;

    private readonly List<SkinJoint> joints = [];

    public SkinBones()
    {
        Add(Bip.Pelvis, Vector3.UnitY, 0.05f);
        Add(Bip.Spine, Vector3.UnitY, 0.05f);
        Add(Bip.Spine1, Vector3.UnitY, 0.06f);
        Add(Bip.Spine2, Vector3.UnitY, 0.07f);
        foreach (Side side in Sides.Both)
        {
            AddArm(side);
            AddLeg(side);
        }

        // Last, so that they win over the shoulders. The slanted axis leaves the shoulders themselves alone.
        Add(Bip.Neck, new(-0.35f, 0.94f, 0), 0.04f);
        Add(Bip.Head, new(0, 0.95f, 0.3f), 0.03f);
        Laps = [.. Sides.Both.Select(side => AddCloth(side, HumanSkeleton.Lap(side)))];
        Gap = AddCloth(Side.Left, HumanSkeleton.Gap);
    }

    public IReadOnlyList<SkinJoint> Joints => joints;

    /// <summary>Around these, skin and clothes keep their form.</summary>
    public IReadOnlyList<Wound> Stiff { get; set; } = [];

    /// <summary>What hanging cloth follows on either side, as places among the joints.</summary>
    public IReadOnlyList<(int Taut, int Fallen)> Laps { get; }

    /// <summary>What it follows between the legs, as places among the joints.</summary>
    public (int Taut, int Fallen) Gap { get; }

    public Vector3 this[string bone] => At(bone);

    public static Vector3 At(string bone) => Mirrored(HumanSkeleton.Shared[bone].Position);

    public static float Sign(Side side) => -side.Sign();

    /// <summary>Along the arm from shoulder to hand in the modelling pose.</summary>
    public static Vector3 ArmDirection(Side side) => Mirrored(HumanSkeleton.ArmDirection(side));

    private static Vector3 Mirrored(Vector3 v) => v with { X = -v.X };

    private void AddArm(Side side)
    {
        float sign = Sign(side);
        Vector3 along = ArmDirection(side);
        Add(Bip.Clavicle(side), Vector3.Normalize(new(0.6f * sign, 0.8f, 0)), 0.09f);
        AddShoulder(side);
        Add(Bip.Forearm(side), along, 0.04f, ArmGirth);
        Add(Bip.Hand(side), along, 0.02f, ArmGirth);
        Add(Bip.Finger1(side), along, 0.010f, ArmGirth);
        Add(Bip.Finger11(side), along, 0.006f, ArmGirth);
        Add(Bip.Finger12(side), along, 0.005f, ArmGirth);
    }

    /// <summary>
    /// Between the collarbone and the arm, skin follows the joint itself, which turns half as far. The top of the shoulder stays with the
    /// trunk, and so does the flank below the armpit. What turns the arm about itself turns its skin little by little down to the elbow.
    /// </summary>
    private void AddShoulder(Side side)
    {
        const float Armpit = 0.100f,
            Sleeve = 0.080f,
            Lifted = 0.030f,
            Turned = 0.035f;
        RoundedLimb arm = HumanSkeleton.Shared.RoundedAt(Bip.UpperArm(side));
        int bone = HumanSkeleton.Shared.Index(Bip.UpperArm(side));
        Vector3 shoulder = this[Bip.UpperArm(side)],
            along = ArmDirection(side);
        joints.Add(new SkinJoint(arm.Joint, shoulder, along, Lifted, Armpit) { Start = -0.030f });
        joints.Add(new SkinJoint(arm.Top, shoulder, along, Lifted, Sleeve) { Start = 0.030f });
        joints.Add(new SkinJoint(arm.Upper, shoulder, along, Turned, Sleeve) { Start = 0.090f });
        joints.Add(new SkinJoint(arm.Lower, shoulder, along, Turned, Sleeve) { Start = 0.150f });
        joints.Add(new SkinJoint(bone, shoulder, along, Turned, Sleeve) { Start = 0.210f });
    }

    private void AddLeg(Side side)
    {
        Add(Bip.Thigh(side), -Vector3.UnitY, 0.08f, use: SkinUse.Leg);
        Add(Bip.Calf(side), -Vector3.UnitY, 0.05f, use: SkinUse.Leg);
        Add(Bip.Foot(side), new(0, -0.9f, 0.4f), 0.03f, use: SkinUse.Leg);
        Add(Bip.Toe(side), new(0, -0.5f, 0.87f), 0.020f, use: SkinUse.Leg);
    }

    private void Add(string bone, Vector3 axis, float softness, float girth = 10, SkinUse use = SkinUse.All) =>
        joints.Add(new SkinJoint(HumanSkeleton.Shared.Index(bone), this[bone], axis, softness, girth) { Use = use });

    private (int Taut, int Fallen) AddCloth(Side side, (int Taut, int Fallen) bones)
    {
        SkinJoint thigh = joints.Find(joint => joint.Index == HumanSkeleton.Shared.Index(Bip.Thigh(side)))!;
        joints.Add(thigh with { Index = bones.Taut, Use = SkinUse.Lap });
        joints.Add(thigh with { Index = bones.Fallen, Use = SkinUse.Lap });
        return (joints.Count - 2, joints.Count - 1);
    }
}
