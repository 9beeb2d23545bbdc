namespace SableFen.Engine;

/// <summary>Blob shadows for what lies on the ground and has no feet, one under each of its shapes: those of its colliders.</summary>
public abstract class ContactShadow : Component
{
    private Collider[] colliders = [];
    private List<IMeshRenderer> shown = [];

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
        Lay();
    }

    protected internal override void Disabled()
    {
        RenderScene.SwapRemove(RenderScene.Current.ContactShadows, this);
        foreach (IMeshRenderer one in shown)
        {
            one.Shadow = one.Shadow == this ? null : one.Shadow; // What has come off since lies on its own.
        }
    }

    private protected void Lay()
    {
        RenderScene.Current.ContactShadows.Add(this);
        shown = Object.GetAllBelow<IMeshRenderer>(hidden: true);
        shown.ForEach(one => one.Shadow = this);
    }
}
