namespace SableFen.Engine;

/// <summary>Blob shadows for what lies on the ground, one under each of its shapes. It is drawn after them, so they can't darken it.</summary>
public abstract class ContactShadow : Component
{
    private readonly List<IMeshRenderer> shown = [];

    /// <summary>Less than 1 for what fades.</summary>
    public float Darkness { get; protected set; } = 1f;

    /// <summary>
    /// The height of the ground under a flat thing. What marks the ground is drawn nearer to the eye than it is, and would show on the thing
    /// unless that is, too.
    /// </summary>
    internal virtual float? FlatOn => null;

    /// <summary>Each with the height of the ground below it.</summary>
    internal abstract void AddShapes(List<(RoundedBox Shape, float Ground)> shapes);

    /// <summary>Also a mesh that its object has got since.</summary>
    public void LieUnder(IMeshRenderer mesh)
    {
        mesh.Shadow = this;
        shown.Add(mesh);
    }

    protected internal override void Enabled()
    {
        RenderScene.Current.ContactShadows.Add(this);
        Object.GetAllBelow<IMeshRenderer>(hidden: true).ForEach(LieUnder);
    }

    protected internal override void Disabled()
    {
        RenderScene.SwapRemove(RenderScene.Current.ContactShadows, this);
        foreach (IMeshRenderer one in shown)
        {
            one.Shadow = one.Shadow == this ? null : one.Shadow; // What has come off since lies on its own.
        }

        shown.Clear();
    }
}
