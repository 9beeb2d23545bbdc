using System.Numerics;

namespace SableFen.Engine;

/// <summary>The transform. World poses are computed on demand and cached until an ancestor moves.</summary>
public sealed partial class SceneObject
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Vector3 position;
    private Quaternion rotation = Quaternion.Identity;
    private Vector3 scale = Vector3.One;
    private bool worldPoseValid;

    /// <summary>Grows with every change of the world pose: followers compare it instead of the pose.</summary>
    public int PoseVersion { get; private set; }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            PoseChanged();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            PoseChanged();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            PoseChanged();
        }
    }

    /// <summary>Degrees about x (pitch, down), y (yaw, right) and z, read back from 0 to 360.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.From(localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Vector3 Position
    {
        get
        {
            UpdateWorldPose();
            return position;
        }
        set
        {
            localPosition = Parent == null ? value : Parent.ToLocal(value);
            PoseChanged();
        }
    }

    public Quaternion Rotation
    {
        get
        {
            UpdateWorldPose();
            return rotation;
        }
        set => LocalRotation = Parent == null ? value : Quaternion.Conjugate(Parent.Rotation) * value;
    }

    public Vector3 WorldAngles
    {
        get => Angles.From(Rotation);
        set => Rotation = Angles.ToRotation(value);
    }

    /// <summary>The product of all scales from the root down.</summary>
    public Vector3 Scale
    {
        get
        {
            UpdateWorldPose();
            return scale;
        }
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>From its own space to the world, for row vectors: point * ToWorld.</summary>
    public Matrix4x4 ToWorld
    {
        get
        {
            UpdateWorldPose();
            return Matrix4x4.CreateScale(scale)
                * Matrix4x4.CreateFromQuaternion(rotation)
                * Matrix4x4.CreateTranslation(position);
        }
    }

    public void SetPose(Vector3 newPosition, Quaternion newRotation)
    {
        localPosition = Parent == null ? newPosition : Parent.ToLocal(newPosition);
        localRotation = Parent == null ? newRotation : Quaternion.Conjugate(Parent.Rotation) * newRotation;
        PoseChanged();
    }

    /// <summary>Position and rotation within its parent, in one change.</summary>
    public void SetLocalPose(Vector3 newPosition, Quaternion newRotation)
    {
        localPosition = newPosition;
        localRotation = newRotation;
        PoseChanged();
    }

    /// <summary>A point of its own space, in the world.</summary>
    public Vector3 ToWorldPoint(Vector3 point)
    {
        UpdateWorldPose();
        return position + Vector3.Transform(scale * point, rotation);
    }

    /// <summary>A point of the world, in its own space.</summary>
    public Vector3 ToLocal(Vector3 point)
    {
        UpdateWorldPose();
        Vector3 turned = Vector3.Transform(point - position, Quaternion.Conjugate(rotation));
        return new Vector3(Over(turned.X, scale.X), Over(turned.Y, scale.Y), Over(turned.Z, scale.Z));
    }

    /// <summary>Turns the forward direction towards a point, upright.</summary>
    public void LookAt(Vector3 point)
    {
        if (Vector3.DistanceSquared(point, Position) > 1e-8f)
        {
            Rotation = Angles.LookRotation(point - Position);
        }
    }

    // A hidden widget may be scaled to nothing; its children then have no size, but still a position.
    private static float Over(float value, float by) => by == 0f ? 0f : value / by;

    private void PoseChanged()
    {
        PoseVersion++;
        worldPoseValid = false;
        if (watching != null)
        {
            NotifyColliders();
        }

        foreach (SceneObject child in children)
        {
            if (child.worldPoseValid)
            {
                child.PoseChanged();
            }
        }
    }

    private void UpdateWorldPose()
    {
        if (worldPoseValid)
        {
            return;
        }

        worldPoseValid = true;
        if (Parent == null)
        {
            position = localPosition;
            rotation = localRotation;
            scale = localScale;
            return;
        }

        Parent.UpdateWorldPose();
        position = Parent.position + Vector3.Transform(Parent.scale * localPosition, Parent.rotation);
        rotation = Parent.rotation * localRotation;
        scale = Parent.scale * localScale;
    }
}
