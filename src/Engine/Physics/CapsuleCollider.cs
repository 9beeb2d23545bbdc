using System.Numerics;

namespace SableFen.Engine;

/// <summary>A capsule along one axis of its object.</summary>
public sealed class CapsuleCollider : Collider
{
    private float radius = 0.5f;
    private float height = 2f;
    private int axis = 1;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            ShapeChanged();
        }
    }

    /// <summary>From tip to tip; never less than the round ends need.</summary>
    public float Height
    {
        get => height;
        set
        {
            height = value;
            ShapeChanged();
        }
    }

    /// <summary>0 is x, 1 is y, 2 is z.</summary>
    public int Axis
    {
        get => axis;
        set
        {
            axis = value;
            ShapeChanged();
        }
    }

    private protected override RoundedBox MakeShape()
    {
        Vector3 scale = Vector3.Abs(Object.Scale);
        float thick = radius * MathF.Max(scale[(axis + 1) % 3], scale[(axis + 2) % 3]);
        Vector3 core = default;
        core[axis] = MathF.Max(0f, height * scale[axis] * 0.5f - thick);
        return new(Object.ToWorldPoint(Centre), Object.Rotation, core, thick);
    }
}
