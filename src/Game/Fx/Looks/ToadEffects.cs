/*
 * Builds the two stages of a toad's death, which share the gas colour. Leak hands its caller a
 * looping smoke system to hang on the toad, and Build is the template for the burst itself, found
 * by the path in Burst. That one chains particles, light, shake and ground marks onto a single
 * effect.
 */
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>The end of a fen toad: a low, sulphur-yellow burst that throws slime and spawn far over the ground.</summary>
internal static class ToadEffects
{
    public const string Burst = "Effects/Ef_ZombieBoomExplosion_toad";

    private static readonly Color gas = Color.FromBytes(214, 196, 52),
        slime = Color.FromBytes(112, 138, 44),
        puddle = Color.FromBytes(66, 84, 26, 235);

    /// <summary>Hisses out of its throat while it swells.</summary>
    public static ParticleSystem Leak(SceneObject parent)
    {
        // Loops until the caller stops it or removes its object; nothing here ends it.
        ParticleSystem leak = ParticlePresets.Smoke(parent, 1.3f);
        leak.StartColor = gas.WithAlpha(0.4f);
        leak.Cone = 180f;
        leak.StartSpeed = (1.2f, 2.8f);
        leak.Radius = 0.2f;
        leak.Rate = 50f;
        leak.Duration = 1f;
        leak.Loops = true;
        return leak;
    }

    /// <summary>
    /// The body's clouds start 0.4 above the ground, but the dust stays on it and follows 0.02
    /// later. Two large pools lie close in, with eight smaller splashes spread out to 2.2.
    /// </summary>
    [Template(Burst)]
    private static SceneObject Build() =>
        EffectTemplates.Effect("Ef_ZombieBoomExplosion_toad", 4f, (effect, root) =>
            effect
                .Burst(Blasts.Lifted(ParticlePresets.Glow(root, gas.WithAlpha(0.6f), 4f, 0.25f), 0.4f), 1)
                .Burst(Blasts.Lifted(ParticlePresets.Acid(root, slime, 2f), 0.4f), 18)
                .Burst(Blasts.Lifted(ParticlePresets.Dust(root, slime, 2f), 0.4f), 8)
                .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Flesh(root, 1.1f)), 0.4f), 24)
                .Burst(ParticlePresets.GroundDust(root, gas, 0.6f), 16, after: 0.02f)
                .Light(gas, 12f, 0.4f, height: 0.5f)
                .Shake(1.4f, 12f)
                .Decal(ParticleAtlas.Pool, ParticleAtlas.PoolKinds, 1.2f, 25f, puddle, number: 2, spread: 0.5f)
                .Decal(ParticleAtlas.Splash, ParticleAtlas.SplashKinds, 0.8f, 25f, puddle, number: 8, spread: 2.2f)
        );
}
