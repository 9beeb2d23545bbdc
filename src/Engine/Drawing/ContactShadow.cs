using System.Numerics;

namespace SableFen.Engine;

/// <summary>Blob shadows for what lies on the ground and has no feet, one under each of its colliders.</summary>
public abstract class ContactShadow : Component
{
    /// <summary>The height of the ground below it. Its shadows stay down there, and fade as it rises.</summary>
    public float Ground { get; protected set; }

    /// <summary>Less than 1 for what fades.</summary>
    public float Darkness { get; protected set; } = 1f;

    internal Collider[] Colliders { get; private set; } = [];

    protected internal override void Enabled()
    {
        Colliders = [.. Object.GetAllBelow<Collider>().Where(static collider => !collider.IsTrigger)];
        RenderScene.Current.ContactShadows.Add(this);
    }

    protected internal override void Disabled() => RenderScene.SwapRemove(RenderScene.Current.ContactShadows, this);
}
