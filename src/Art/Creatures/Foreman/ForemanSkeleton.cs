using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>
/// A man who went on growing where he was strong: short legs, arms down to his knees, the head before the chest instead of above
/// it. Bones are named like everybody's. Each plate of his armour has one of its own, so that it can come off and grow back.
/// </summary>
public static class ForemanSkeleton
{
    /// <summary>He is modelled and moved at the size of a man, and stands in the street at this many times that.</summary>
    public const float Size = 1.74f;

    public const string Jaw = "Bip001 Jaw",
        Lamp = "Bip001 Lamp";

    private static readonly Vector3 up = Vector3.UnitY,
        forward = Vector3.UnitZ;

    /// <summary>At the size of a man.</summary>
    public static readonly Skeleton Model = Make(1f);

    public static readonly Skeleton Shared = Make(Size);

    private static Skeleton Make(float size)
    {
        var skeleton = new Skeleton();
        void Add(string name, string? parent, Vector3 place, Quaternion rotation) => skeleton.Add(name, parent, place * size, rotation);
        Quaternion upright = Skeleton.Axes(up, forward);
        Add(Bip.Root, null, default, Quaternion.Identity);
        Add(Bip.Footsteps, Bip.Root, default, Quaternion.Identity);
        Add(Bip.Pelvis, Bip.Root, new(0, 0.93f, 0), upright);
        Add(Bip.Spine, Bip.Pelvis, new(0, 1.01f, -0.01f), upright);
        Add(Bip.Spine1, Bip.Spine, new(0, 1.13f, -0.03f), upright);
        Add(Bip.Spine2, Bip.Spine1, new(0, 1.28f, -0.04f), upright);
        Add(Bip.Neck, Bip.Spine2, new(0, 1.455f, 0.060f), upright);
        Add(Bip.Head, Bip.Neck, new(0, 1.500f, 0.150f), upright);
        Add(Bip.HeadNub, Bip.Head, new(0, 1.700f, 0.190f), upright);
        Add(Jaw, Bip.Head, new(0, 1.505f, 0.160f), Skeleton.Axes(forward, -up));
        Add(Lamp, Bip.Head, new(0, 1.690f, 0.330f), Quaternion.Identity);
        foreach (Side side in Sides.Both)
        {
            AddLimbs(Add, side);
        }

        foreach (ForemanPlate plate in ForemanPlate.All)
        {
            Add(plate.Bone, plate.On, plate.Place, Quaternion.Identity);
        }

        return skeleton;
    }

    private static void AddLimbs(Action<string, string?, Vector3, Quaternion> add, Side side)
    {
        float s = side.Sign();
        Vector3 along = Vector3.Normalize(new Vector3(0.72f * s, -0.69f, 0)),
            palm = new(-0.69f * s, -0.72f, 0);
        Vector3 shoulder = new(0.300f * s, 1.435f, 0),
            elbow = shoulder + along * 0.335f,
            wrist = elbow + along * 0.330f;
        Quaternion arm = Skeleton.Axes(along, forward),
            fingers = Skeleton.Axes(along, palm);
        add(Bip.Clavicle(side), Bip.Spine2, new(0.080f * s, 1.430f, -0.01f), Skeleton.Axes(new(s, 0, 0), forward));
        add(Bip.UpperArm(side), Bip.Clavicle(side), shoulder, arm);
        add(Bip.Forearm(side), Bip.UpperArm(side), elbow, arm);
        add(Bip.Hand(side), Bip.Forearm(side), wrist, arm);
        add(Bip.Finger1(side), Bip.Hand(side), wrist + along * 0.100f, fingers);
        add(Bip.Finger11(side), Bip.Finger1(side), wrist + along * 0.150f, fingers);
        add(Bip.Finger12(side), Bip.Finger11(side), wrist + along * 0.180f, fingers);

        Vector3 hip = new(0.130f * s, 0.890f, 0),
            knee = new(0.150f * s, 0.485f, 0.015f);
        Vector3 ankle = new(0.158f * s, 0.090f, -0.015f),
            ball = new(0.162f * s, 0.025f, 0.105f);
        add(Bip.Thigh(side), Bip.Pelvis, hip, Skeleton.Axes(knee - hip, -forward));
        add(Bip.Calf(side), Bip.Thigh(side), knee, Skeleton.Axes(ankle - knee, -forward));
        add(Bip.Foot(side), Bip.Calf(side), ankle, Skeleton.Axes(ball - ankle, -up));
        add(Bip.Toe(side), Bip.Foot(side), ball, Skeleton.Axes(forward, -up));
    }
}

/// <summary>A piece of the quay that he wears.</summary>
/// <param name="On">The bone that carries it.</param>
/// <param name="Place">Its middle, at the size of a man.</param>
/// <param name="Out">Which way it comes off.</param>
/// <param name="Half">Half its size, without what bends back around him.</param>
public sealed record ForemanPlate(string Name, string On, Vector3 Place, Vector3 Out, Vector3 Half)
{
    private static readonly Bounds thigh = new(new(-0.11f, -0.16f, -0.03f), new(0.11f, 0.16f, 0.08f));

    /// <summary>The outer ones go first.</summary>
    public static readonly ForemanPlate[] All =
    [
        new("ShoulderRight", Bip.Clavicle(Side.Right), new(0.340f, 1.600f, -0.01f), new(0.7f, 0.7f, 0), new(0.18f, 0.09f, 0.19f)),
        new("ThighLeft", Bip.Thigh(Side.Left), new(-0.165f, 0.700f, 0.120f), new(-0.4f, 0, 0.9f), new(0.09f, 0.14f, 0.05f)) { Form = thigh },
        new("Belly", Bip.Spine1, new(0, 1.060f, 0.240f), new(0, -0.1f, 1), new(0.20f, 0.11f, 0.06f))
        {
            Form = new(new(-0.22f, -0.13f, -0.08f), new(0.22f, 0.13f, 0.07f)),
        },
        new("ShoulderLeft", Bip.Clavicle(Side.Left), new(-0.340f, 1.600f, -0.01f), new(-0.7f, 0.7f, 0), new(0.18f, 0.09f, 0.19f)),
        new("ThighRight", Bip.Thigh(Side.Right), new(0.165f, 0.700f, 0.120f), new(0.4f, 0, 0.9f), new(0.09f, 0.14f, 0.05f)) { Form = thigh },
        new("ArmLeft", Bip.Forearm(Side.Left), new(-0.660f, 1.090f, 0), new(-0.6f, 0, 0.8f), new(0.18f, 0.18f, 0.14f)),
        new("Back", Bip.Spine2, new(0, 1.480f, -0.290f), new(0, 0.5f, -0.9f), new(0.26f, 0.20f, 0.08f))
        {
            Form = new(new(-0.29f, -0.22f, -0.10f), new(0.29f, 0.22f, 0.16f)),
        },
        new("Chest", Bip.Spine2, new(0, 1.290f, 0.215f), new(0, 0.1f, 1), new(0.22f, 0.15f, 0.06f))
        {
            Form = new(new(-0.25f, -0.17f, -0.14f), new(0.25f, 0.17f, 0.07f)),
        },
    ];

    public string Bone => "Plate " + Name;

    /// <summary>The box in which it lies on the ground, down to the rim of its hollow side, from <see cref="Place"/>.</summary>
    public Bounds Form { get; init; } = new(-Half, Half);
}
