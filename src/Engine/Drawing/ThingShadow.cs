namespace SableFen.Engine;

/// <summary>The contact shadows of a thing: one under each of its colliders, unless something else has its outline.</summary>
public abstract class ThingShadow : ContactShadow
{
    private Collider[] colliders = [];

    /// <summary>The height of the ground below it.</summary>
    public float Ground { get; protected set; }

    internal override float? FlatOn => Ground;

    internal override void AddShapes(List<(RoundedBox Shape, float Ground)> shapes)
    {
        foreach (Collider collider in colliders)
        {
            shapes.Add((collider.Shape, Ground));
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
}
