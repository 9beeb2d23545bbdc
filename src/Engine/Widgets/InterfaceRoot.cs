using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Holds widgets on the window. Its scale turns interface units into those of the scene. Several may stand over each other;
/// the one of the higher depth is nearer.
/// </summary>
public sealed class InterfaceRoot : Panel
{
    public static InterfaceRoot Create(string name, int depth = 0) => new SceneObject(name).Add<InterfaceRoot>(root => root.Depth = depth);

    protected internal override void Created()
    {
        Object.LocalScale = new Vector3(1f / Display.UnitsPerMetre);
        FollowDisplay();
    }

    protected internal override void Enabled() => InterfaceTree.Current.Add(this);

    protected internal override void Disabled() => InterfaceTree.Current.Remove(this);

    internal void FollowDisplay() => Size = Display.Size;
}
