/*
 * Builds two bursts of glass and green brew, a small one for a flask and a large one for a carboy.
 * Each builder hands EffectTemplates.Effect a name and a lambda that chains particles, light and
 * stains onto the effect. Both share the two colours below, so one change recolours both.
 */
using SableFen.Art.Creatures;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>Glass and green brew: a flask that breaks, and the carboy.</summary>
internal static class ApothecaryEffects
{
    /// <summary>
    /// These must stay const, since the Template attributes below take them as arguments. The last
    /// part of each path is also the name given to the effect.
    /// </summary>
    public const string FlaskBurst = "Effects/Ef_FlaskExplosion",
        CarboyBurst = "Effects/Ef_ZombieBoomExplosion_green";

    private static readonly Color brew = Color.FromBytes(104, 206, 48),
        puddle = Color.FromBytes(52, 104, 22, 230);

    [Template(FlaskBurst)]
    private static SceneObject BuildFlask()
    {
        SceneObject burst = EffectTemplates.Effect("Ef_FlaskExplosion", 1.4f, (effect, root) =>
            effect
                .Burst(ParticlePresets.Glow(root, brew.WithAlpha(0.6f), 1.6f, 0.2f), 1)
                .Burst(ParticlePresets.Acid(root, brew, 0.9f), 8)
                .Burst(ParticlePresets.Glass(root), 18)
                .Burst(ParticlePresets.Dust(root, brew, 0.9f), 3)
                .Light(brew, 5f, 0.25f, height: 0f)
                .Decal(ParticleAtlas.Splash, ParticleAtlas.SplashKinds, 0.6f, 14f, puddle, number: 2, spread: 0.4f)
        );
        // The chain above works on the Effect, but the sound is a component of its own, so it goes
        // onto the finished object.
        burst.Add<EffectSound>(glass => glass.Path = ApothecarySounds.Shatter);
        return burst;
    }

    /// <summary>
    /// Lifted sets only the position and Up only the rotation, so they nest in either order. A
    /// second Lifted would replace the first height, not add to it.
    /// </summary>
    [Template(CarboyBurst)]
    private static SceneObject BuildCarboy() =>
        EffectTemplates.Effect("Ef_ZombieBoomExplosion_green", 4f, (effect, root) =>
            effect
                .Burst(Blasts.Lifted(ParticlePresets.Glow(root, brew.WithAlpha(0.6f), 4.5f, 0.3f), 0.4f), 1)
                .Burst(Blasts.Lifted(ParticlePresets.Acid(root, brew, 2.2f), 0.4f), 14)
                .Bleed(root, 1.5f, height: 0.3f)
                .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Glass(root, 1.6f)), 0.4f), 44)
                .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Flesh(root, 1.3f)), 0.3f), 16)
                .Burst(ParticlePresets.Dust(root, brew, 2.4f), 7)
                .Light(brew, 14f, 0.45f)
                .Shake(1f, 16f)
                .Decal(ParticleAtlas.Splash, ParticleAtlas.SplashKinds, 1.2f, 25f, puddle, number: 6, spread: 1.5f)
        );
}
