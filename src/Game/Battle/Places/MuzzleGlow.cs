/*
 * Builds one additive decal that lies just above the ground and flashes a single wide particle per
 * burst, with a list of colours that EnviromenSplashSetColor is given to choose from.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Places;

/// <summary>The ground around the player lights up with each shot. The gun finds it by its name.</summary>
internal static class MuzzleGlow
{
    /// <summary>
    /// The first is also the starting colour. The order matters to whatever picks by index.
    /// </summary>
    private static readonly Color[] colours =
    [
        new(1f, 0.72f, 0.38f, 0.20f),
        new(0.45f, 0.75f, 1f, 0.20f),
        new(0.5f, 1f, 0.55f, 0.20f),
        new(1f, 0.4f, 0.3f, 0.20f),
    ];

    public static void Build()
    {
        var glow = new SceneObject("Env_Particles", new SceneObject("Muzzle glow"))
        {
            LocalPosition = new Vector3(0f, 0.03f, 0f),
            LocalRotation = Angles.LookRotation(Vector3.UnitY),
        };
        ParticleSystem light = glow.Add<ParticleSystem>(system =>
        {
            system.IsAdditive = true;
            system.IsDecal = true;
            system.Burst = 1;
            // A particle outlives the 0.05 second run by 0.02, so there is room for a second
            // beside it.
            system.MaxCount = 2;
            system.Duration = 0.05f;
            system.StartLife = 0.07f;
            system.StartSpeed = 0f;
            system.StartSize = (7.5f, 8.5f);
            system.StartColor = colours[0];
        });
        glow.Add<EnviromenSplashSetColor>(splash => splash.ParticlesColor = [new(light, colours)]);
    }
}
