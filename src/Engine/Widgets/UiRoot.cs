using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Holds widgets on the window. Its scale turns interface units into those of the scene. Several may stand over each other;
/// the one of the higher depth is nearer.
/// </summary>
public sealed class UiRoot : Panel
{
    public static UiRoot Create(string name, int depth = 0) => new SceneObject(name).Add<UiRoot>(root => root.Depth = depth);

    protected internal override void Created()
    {
        Object.LocalScale = new Vector3(1f / Display.UnitsPerMetre);
        FollowDisplay();
    }

    protected internal override void Enabled() => UiTree.Current.Add(this);

    protected internal override void Disabled() => UiTree.Current.Remove(this);

    internal void FollowDisplay() => Size = Display.Size;
}
