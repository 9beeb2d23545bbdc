/*
 * Makes the gas that seeps from a swelling body and the burst that ends it. Leak hangs a looping
 * smoke system below the given parent and returns it, and nothing here stops it, so its end is up
 * to the caller or the parent. Build is reached through its template path and chains its layers
 * onto one Effect, whose root destroys itself after four seconds. The two share only the gas
 * colour.
 */
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>The end of the drowned: gas first, then everything that the harbour had put into them.</summary>
internal static class DrownedEffects
{
    /// <summary>
    /// The last part of this path is written out again as the name in Build, so a change to one
    /// does not reach the other.
    /// </summary>
    public const string Burst = "Effects/Ef_ZombieBoomExplosion_water";

    private static readonly Color water = Color.FromBytes(122, 142, 110),
        foam = Color.FromBytes(206, 220, 200),
        gas = Color.FromBytes(150, 190, 60);
    /// <summary>
    /// Both are a little transparent, unlike water, foam and gas: they colour the stains on the
    /// ground.
    /// </summary>
    private static readonly Color silt = Color.FromBytes(44, 50, 34, 235),
        blood = Color.FromBytes(74, 16, 16, 225);

    /// <summary>Leaks out of the seams for as long as he swells.</summary>
    public static ParticleSystem Leak(SceneObject parent)
    {
        ParticleSystem leak = ParticlePresets.Smoke(parent, 2.4f);
        leak.StartColor = gas.WithAlpha(0.42f);
        leak.Cone = 180f;
        leak.StartSpeed = (0.8f, 2.4f);
        leak.Radius = 0.34f;
        // A steady flow without a burst; with Loops set below, the one-second Duration only marks
        // the length of a round.
        leak.Rate = 46f;
        leak.Duration = 1f;
        leak.Loops = true;
        return leak;
    }

    [Template(Burst)]
    private static SceneObject Build() =>
        EffectTemplates.Effect("Ef_ZombieBoomExplosion_water", 4f, (effect, root) =>
            effect
                .Burst(Blasts.Lifted(ParticlePresets.Flash(root, 0.8f), 1f), 1)
                .Burst(Blasts.Lifted(ParticlePresets.Glow(root, gas.WithAlpha(0.5f), 5.5f, 0.35f), 1f), 1)
                .Burst(Blasts.Lifted(ParticlePresets.Acid(root, water, 2.6f), 1f), 16)
                .Bleed(root, 2f, height: 1f)
                .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Flesh(root, 1.5f)), 1f), 26)
                .Burst(Blasts.Lifted(ParticlePresets.Dust(root, gas, 3.4f), 0.8f), 10)
                .Burst(ParticlePresets.GroundDust(root, foam, 0.55f), 12, after: 0.02f)
                .Light(gas, 16f, 0.5f, height: 1f)
                .Shake(2f, 18f)
                .Decal(ParticleAtlas.Pool, ParticleAtlas.PoolKinds, 1.5f, 25f, silt, number: 4, spread: 1f)
                .Decal(ParticleAtlas.Splash, ParticleAtlas.SplashKinds, 1.3f, 25f, silt, number: 5, spread: 2.2f)
                .Decal(ParticleAtlas.Splash, ParticleAtlas.SplashKinds, 0.9f, 25f, blood, number: 4, spread: 1.6f)
        );
}
