using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>The skeleton of a two-legged boss. He is modelled and animated at the size of a man, and scaled when baked.</summary>
public sealed class GiantRig
{
    public const string Jaw = "Bip001 Jaw";

    /// <param name="size">His scale in the game.</param>
    /// <param name="pelvis">Its height.</param>
    /// <param name="hip">Half the distance between the hip joints.</param>
    /// <param name="shoulder">The right shoulder joint.</param>
    /// <param name="head">The joint below the skull.</param>
    /// <param name="arms">From shoulder to wrist.</param>
    public GiantRig(float size, float pelvis, float hip, Vector3 shoulder, Vector3 head, (float Left, float Right) arms)
    {
        Size = size;
        Vector3 up = Vector3.UnitY,
            forward = Vector3.UnitZ;
        Quaternion upright = Skeleton.Axes(up, forward);
        Vector3 OnSpine(float share) => new(0, float.Lerp(pelvis, shoulder.Y, share), -0.05f * share);
        Add(Bip.Root, null, default, Quaternion.Identity);
        Add(Bip.Footsteps, Bip.Root, default, Quaternion.Identity);
        Add(Bip.Pelvis, Bip.Root, OnSpine(0), upright);
        Add(Bip.Spine, Bip.Pelvis, OnSpine(0.16f), upright);
        Add(Bip.Spine1, Bip.Spine, OnSpine(0.40f), upright);
        Add(Bip.Spine2, Bip.Spine1, OnSpine(0.70f), upright);
        Add(Bip.Neck, Bip.Spine2, head - new Vector3(0, 0.06f, 0.07f), upright);
        Add(Bip.Head, Bip.Neck, head, upright);
        Add(Bip.HeadNub, Bip.Head, head + new Vector3(0, 0.20f, 0.04f), upright);
        Add(Jaw, Bip.Head, head + new Vector3(0, 0.005f, 0.01f), Skeleton.Axes(forward, -up));
        foreach (Side side in Sides.Both)
        {
            var mirror = new Vector3(side.Sign(), 1, 1);
            AddArm(side, shoulder * mirror, side == Side.Left ? arms.Left : arms.Right);
            Vector3 top = new Vector3(hip, pelvis - 0.04f, 0) * mirror,
                knee = new Vector3(hip + 0.02f, pelvis * 0.52f, 0.015f) * mirror,
                ankle = new Vector3(hip + 0.028f, 0.09f, -0.015f) * mirror,
                ball = new Vector3(hip + 0.032f, 0.025f, 0.105f) * mirror;
            Add(Bip.Thigh(side), Bip.Pelvis, top, Skeleton.Axes(knee - top, -forward));
            Add(Bip.Calf(side), Bip.Thigh(side), knee, Skeleton.Axes(ankle - knee, -forward));
            Add(Bip.Foot(side), Bip.Calf(side), ankle, Skeleton.Axes(ball - ankle, -up));
            Add(Bip.Toe(side), Bip.Foot(side), ball, Skeleton.Axes(forward, -up));
        }
    }

    public float Size { get; }

    /// <summary>At the size of a man.</summary>
    public Skeleton Model { get; } = new();

    /// <summary>At his own size.</summary>
    public Skeleton Shared { get; } = new();

    /// <summary>A joint in the bind pose, at the size of a man.</summary>
    public Vector3 this[string bone] => Model[bone].Position;

    /// <summary>From shoulder to wrist in the bind pose.</summary>
    public static Vector3 Along(Side side) => Vector3.Normalize(new Vector3(0.72f * side.Sign(), -0.69f, 0));

    public static Vector3 Palm(Side side) => Vector3.Normalize(new Vector3(-0.69f * side.Sign(), -0.72f, 0));

    /// <summary>Turns -y to lie along the arm in the bind pose.</summary>
    public static Quaternion DownArm(Side side) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, side.Sign() * MathF.Atan2(0.72f, 0.69f));

    /// <summary>Of a human skull, in the bind pose at the size of a man.</summary>
    public Vector3 Eye(Side side) => this[Bip.Head] + new Vector3(0.039f * side.Sign(), 0.088f, 0.120f);

    /// <summary>An object that rides on a bone, given as it lies in the bind pose at the size of a man.</summary>
    public SceneObject Socket(Armature armature, string name, string bone, Vector3 place, Quaternion? rotation = null)
    {
        Quaternion inverse = Quaternion.Conjugate(Model[bone].Rotation);
        return new SceneObject(name, armature.ObjectOn(bone))
        {
            Layer = armature.Object.Layer,
            LocalPosition = Vector3.Transform((place - this[bone]) * Size, inverse),
            LocalRotation = inverse * (rotation ?? Quaternion.Identity),
        };
    }

    /// <summary>A socket in the fist: z leaves it at the thumb, -y at the knuckles.</summary>
    /// <param name="dip">Degrees by which z leans towards the knuckles.</param>
    public SceneObject Grip(Armature armature, Side side, float beyondWrist = 0.12f, float dip = 0f) =>
        Socket(
            armature,
            $"{side} grip",
            Bip.Hand(side),
            this[Bip.Hand(side)] + Along(side) * beyondWrist + Palm(side) * 0.02f,
            DownArm(side) * Angles.ToRotation(dip, 0f, 0f)
        );

    private void AddArm(Side side, Vector3 shoulder, float length)
    {
        Vector3 along = Along(side),
            wrist = shoulder + along * length;
        Quaternion arm = Skeleton.Axes(along, Vector3.UnitZ),
            fingers = Skeleton.Axes(along, Palm(side));
        Add(Bip.Clavicle(side), Bip.Spine2, shoulder with { X = 0.08f * side.Sign() }, Skeleton.Axes(new(side.Sign(), 0, 0), Vector3.UnitZ));
        Add(Bip.UpperArm(side), Bip.Clavicle(side), shoulder, arm);
        Add(Bip.Forearm(side), Bip.UpperArm(side), shoulder + along * length / 2, arm);
        Add(Bip.Hand(side), Bip.Forearm(side), wrist, arm);
        Add(Bip.Finger1(side), Bip.Hand(side), wrist + along * 0.10f, fingers);
        Add(Bip.Finger11(side), Bip.Finger1(side), wrist + along * 0.15f, fingers);
        Add(Bip.Finger12(side), Bip.Finger11(side), wrist + along * 0.18f, fingers);
    }

    private void Add(string name, string? parent, Vector3 place, Quaternion rotation)
    {
        Model.Add(name, parent, place, rotation);
        Shared.Add(name, parent, place * Size, rotation);
    }
}
