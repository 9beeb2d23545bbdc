using System.Numerics;

namespace SableFen.Engine;

/// <summary>A bone of a figure, wherever the figure is now. Cheap to keep and to ask.</summary>
public readonly record struct Bone(Armature Armature, int Index)
{
    public bool Exists => Armature.Exists() && Index >= 0;

    public string Name => Armature.Skeleton.Bones[Index].Name;

    /// <summary>Its joint in the world.</summary>
    public Vector3 Position => Armature.Object.ToWorldPoint(Armature.Pose.PositionOf(Index));

    public Quaternion Rotation => Armature.Object.Rotation * Armature.Pose.RotationOf(Index);

    public Vector3 LocalPosition => Armature.Pose.PositionOf(Index);

    public Quaternion LocalRotation => Armature.Pose.RotationOf(Index);
}
