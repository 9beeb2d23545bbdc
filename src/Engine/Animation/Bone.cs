using System.Numerics;

namespace SableFen.Engine;

/// <summary>A bone of a figure, wherever the figure is now. Cheap to keep and to ask.</summary>
public readonly record struct Bone(Armature Armature, int Index)
{
    public bool Exists => Armature.Exists() && Index >= 0;

    public string Name => Armature.Skeleton.Bones[Index].Name;

    /// <summary>Its joint in the world.</summary>
    public Vector3 Position => Armature.Object.ToWorldPoint(Armature.Pose.PlaceOf(Index));

    public Quaternion Rotation => Armature.Object.Rotation * Armature.Pose.TurnOf(Index);

    public Vector3 LocalPosition => Armature.Pose.PlaceOf(Index);

    public Quaternion LocalRotation => Armature.Pose.TurnOf(Index);

    /// <summary>A point along the bone's own axes, in the world. The next bone lies on -x.</summary>
    public Vector3 ToWorldPoint(Vector3 point) =>
        Armature.Object.ToWorldPoint(Armature.Pose.PlaceOf(Index) + Vector3.Transform(point, Armature.Pose.TurnOf(Index)));
}

/// <summary>
/// Lets its object ride on a bone: hats, shields, effects, hit capsules. It moves in the animation phase,
/// after the figure took its pose, and keeps its distance from the bone.
/// </summary>
public sealed class BoneFollower : Component
{
    private Bone bone;
    private bool isRegistered;

    public Bone Bone
    {
        get => bone;
        set
        {
            Leave();
            bone = value;
            if (IsWorking)
            {
                Join();
            }
        }
    }

    /// <summary>Where the object sits, seen along the bone's own axes.</summary>
    public Vector3 Offset { get; set; }

    public Quaternion Turn { get; set; } = Quaternion.Identity;

    internal bool IsHolder { get; set; }

    protected internal override void Enabled() => Join();

    protected internal override void Disabled() => Leave();

    internal void Follow()
    {
        SkeletonPose pose = bone.Armature.Pose;
        Quaternion turn = pose.TurnOf(bone.Index);
        Vector3 place = pose.PlaceOf(bone.Index) + Vector3.Transform(Offset, turn);
        if (Object.Parent == bone.Armature.Object)
        {
            Object.SetLocalPose(place, turn * Turn);
        }
        else
        {
            Object.SetPose(bone.Armature.Object.ToWorldPoint(place), bone.Armature.Object.Rotation * turn * Turn);
        }
    }

    private void Join()
    {
        if (bone.Exists && !isRegistered)
        {
            bone.Armature.Register(this);
            isRegistered = true;
            Follow();
        }
    }

    private void Leave()
    {
        if (isRegistered)
        {
            bone.Armature.Unregister(this);
            isRegistered = false;
        }
    }
}
