using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;

namespace SableFen.Game.Battle.Places;

/// <summary>Window glass, and how it bursts.</summary>
internal static class Panes
{
    /// <summary>The glass of a window and its splinters.</summary>
    public static (SceneObject Glass, SceneObject Splinters) Add(SceneObject window)
    {
        var glass = new SceneObject("Glass", window.Parent) { LocalPosition = window.LocalPosition, LocalRotation = window.LocalRotation };
        glass.Add<MeshDrawer>(drawer => (drawer.Mesh, drawer.Material, drawer.CastsShadow) = (Pane.Mesh, Pane.Material, false));
        var splinters = new SceneObject("Splinters", window.Parent);
        var burst = new SceneObject("Burst", splinters) { Active = false };
        burst.Add<ParticleSystem>(shards =>
        {
            (shards.Burst, shards.StartLife, shards.StartSpeed, shards.StartSize) = (46, (0.5f, 1.1f), (1.5f, 5f), (0.03f, 0.11f));
            (shards.Box, shards.Cone, shards.Pull, shards.Spin) = (new Vector3(1.6f, 1.2f, 0.1f), 45f, new Vector3(0f, -9.8f, 0f), (-500f, 500f));
            (shards.StartColor, shards.OtherStartColor) = (new Color(0.75f, 0.86f, 0.92f, 0.8f), new Color(0.3f, 0.4f, 0.45f, 0.6f));
        });
        return (glass, splinters);
    }
}
