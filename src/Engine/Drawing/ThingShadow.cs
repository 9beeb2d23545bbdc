using System.Numerics;

namespace SableFen.Engine;

/// <summary>The contact shadows of a thing: one under each of its colliders, unless something else has its outline.</summary>
public abstract class ThingShadow : ContactShadow
{
    /// <summary>Metres of a block that count.</summary>
    private const float Foot = 0.06f;

    private Collider[] colliders = [];

    /// <summary>A block on one of its faces is darkest along its foot, and not under its middle as what is round.</summary>
    public bool IsBlock { get; set; }

    /// <summary>The height of the ground below it.</summary>
    public float Ground { get; protected set; }

    internal override float? FlatOn => Ground;

    internal override void AddShapes(List<(RoundedBox Shape, float Ground)> shapes)
    {
        foreach (Collider collider in colliders)
        {
            shapes.Add((IsBlock ? FootOf(collider.Shape) : collider.Shape, Ground));
        }
    }

    protected internal override void Enabled()
    {
        base.Enabled();
        colliders = [.. Outline()];
    }

    /// <summary>Their shapes count, switched on or not.</summary>
    protected virtual IEnumerable<Collider> Outline() =>
        Object.GetAllBelow<Collider>().Where(static collider => !collider.IsTrigger);

    private RoundedBox FootOf(in RoundedBox shape)
    {
        Vector3 up = Vector3.Abs(Vector3.Transform(Vector3.UnitY, Quaternion.Conjugate(shape.Rotation))),
            half = shape.HalfExtents;
        int upright =
            up.Y > up.X && up.Y > up.Z ? 1
            : up.X > up.Z ? 0
            : 2;
        half[upright] = Foot / 2f;
        float bottom = MathF.Max(Ground, shape.Centre.Y - shape.ExtentAlong(Vector3.UnitY));
        return new(shape.Centre with { Y = bottom + Foot / 2f }, shape.Rotation, half, shape.Radius);
    }
}
