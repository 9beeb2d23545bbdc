using System.Numerics;

namespace SableFen.Engine;

/// <summary>A box that turns with its object.</summary>
public sealed class BoxCollider : Collider
{
    private Vector3 size = Vector3.One;

    /// <summary>Full edges, before the object's scale.</summary>
    public Vector3 Size
    {
        get => size;
        set
        {
            size = value;
            ShapeChanged();
        }
    }

    private protected override RoundedBox MakeShape() =>
        new(Object.ToWorldPoint(Centre), Object.Rotation, Vector3.Abs(Object.Scale * size) * 0.5f, 0f);
}
