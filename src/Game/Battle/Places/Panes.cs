/*
 * Makes the pane for a window and, beside it, a burst of splinters that waits inactive. Both are
 * returned, and the caller decides when one gives way to the other.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Places;
using SableFen.Engine;

namespace SableFen.Game.Battle.Places;

/// <summary>Window glass, and how it bursts.</summary>
internal static class Panes
{
    /// <summary>The glass of a window and its splinters.</summary>
    public static (SceneObject Glass, SceneObject Splinters) Add(SceneObject window)
    {
        // A sibling of the window, so its local pose can be copied as it is; as a child it would
        // be applied twice.
        var glass = new SceneObject("Glass", window.Parent)
        {
            LocalPosition = window.LocalPosition,
            LocalRotation = window.LocalRotation,
        };
        glass.Add<MeshRenderer>(drawer =>
        {
            drawer.Mesh = Pane.Mesh;
            drawer.Material = Pane.Material;
            drawer.CastsShadow = false;
        });
        var splinters = new SceneObject("Splinters", window.Parent);
        var burst = new SceneObject("Burst", splinters) { Active = false };
        ParticleSystem shards = ParticlePresets.Glass(burst, 1.3f);
        shards.Burst = 50;
        shards.Box = new Vector3(1.6f, 1.2f, 0.1f);
        return (glass, splinters);
    }
}
