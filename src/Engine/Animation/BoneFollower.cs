using System.Numerics;

namespace SableFen.Engine;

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
            if (IsActiveAndEnabled)
            {
                Join();
            }
        }
    }

    /// <summary>Where the object sits, seen along the bone's own axes.</summary>
    public Vector3 Offset { get; set; }

    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    internal bool IsHolder { get; set; }

    protected internal override void Enabled() => Join();

    protected internal override void Disabled() => Leave();

    internal void Follow()
    {
        SkeletonPose pose = bone.Armature.Pose;
        Quaternion rotation = pose.RotationOf(bone.Index);
        Vector3 position = pose.PositionOf(bone.Index) + Vector3.Transform(Offset, rotation);
        if (Object.Parent == bone.Armature.Object)
        {
            Object.SetLocalPose(position, rotation * Rotation);
        }
        else
        {
            Object.SetPose(bone.Armature.Object.ToWorldPoint(position), bone.Armature.Object.Rotation * rotation * Rotation);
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
