namespace SableFen.Engine;

/// <summary>Its colliders are notified of every move, so resting ones cost nothing.</summary>
public sealed partial class SceneObject
{
    private Collider[]? watching;

    internal void Watch(Collider collider) => watching = [.. watching ?? [], collider];

    internal void Unwatch(Collider collider) =>
        watching = watching is { Length: > 1 } ? Array.FindAll(watching, other => other != collider) : null;

    private void NotifyColliders()
    {
        foreach (Collider collider in watching!)
        {
            collider.ObjectChanged();
        }
    }
}
