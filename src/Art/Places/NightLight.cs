using System.Numerics;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// The night over Sable Fen. The moon stands behind the enemies: it draws their outline and throws their shadows
/// towards the player.
/// </summary>
public static class NightLight
{
    public static MainLight Build(SceneObject parent)
    {
        Air.Current = new Air
        {
            SkyLight = new Color(0.15f, 0.20f, 0.28f),
            GroundLight = new Color(0.075f, 0.075f, 0.085f),
            RimLight = new Color(0.34f, 0.48f, 0.66f),
            SkyLow = new Color(0.060f, 0.095f, 0.135f),
            SkyHigh = new Color(0.012f, 0.022f, 0.045f),
            Glow = new Color(0.16f, 0.085f, 0.035f),
            Torch = new Color(0.95f, 0.92f, 0.84f),
            FogDensity = 0.030f,
            Exposure = 1.15f,
            HasNightSky = true,
            SkyPattern = Patterns.Detail,
            Bloom = 0.5f,
        };
        var moon = new SceneObject("Directional light", parent) { LocalRotation = Angles.Looking(new Vector3(0.085f, -0.40f, -0.91f)) };
        return moon.Add<MainLight>(light => light.Color = new Color(0.80f, 1.02f, 1.40f));
    }
}
