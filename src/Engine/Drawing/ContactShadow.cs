namespace SableFen.Engine;

/// <summary>Blob shadows for what lies on the ground and has no feet, one under each of its shapes: those of its colliders.</summary>
public abstract class ContactShadow : Component
{
    private Collider[] colliders = [];

    /// <summary>The height of the ground below it. Its shadows stay down there, and fade as it rises.</summary>
    public float Ground { get; protected set; }

    /// <summary>Less than 1 for what fades.</summary>
    public float Darkness { get; protected set; } = 1f;

    /// <summary>Each with the height of the ground below it.</summary>
    internal virtual void AddShapes(List<(RoundedBox Shape, float Ground)> shapes)
    {
        foreach (Collider collider in colliders)
        {
            shapes.Add((collider.Shape, Ground));
        }
    }

    protected internal override void Enabled()
    {
        colliders = [.. Object.GetAllBelow<Collider>().Where(static collider => !collider.IsTrigger)];
        RenderScene.Current.ContactShadows.Add(this);
    }

    protected internal override void Disabled() => RenderScene.SwapRemove(RenderScene.Current.ContactShadows, this);
}
