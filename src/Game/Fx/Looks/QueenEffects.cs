/*
 * Registers two templates for the queen's death: the burst itself, and the spores and lights that
 * linger. Both are built inside EffectTemplates.Lasting, which hands over an effect to add to and
 * a root object; particle systems are made on the root and then given to the effect with a count.
 * The colours are shared, so both templates keep to one palette.
 */
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>The end of the Mire Queen: a bog bursts. Nothing in her burns.</summary>
internal static class QueenEffects
{
    public const string End = "Effects/Ef_Queen_End",
        Remains = "Effects/Ef_Queen_Remains";

    /// <summary>
    /// The first three colours are given in bytes from 0 to 255, spore in fractions from 0 to 1.
    /// </summary>
    private static readonly Color slime = Color.FromBytes(128, 168, 52),
        water = Color.FromBytes(196, 222, 200),
        peat = Color.FromBytes(46, 36, 24),
        spore = new(0.35f, 1f, 0.72f);

    [Template(End)]
    private static SceneObject BuildEnd() => EffectTemplates.Lasting("Ef_Queen_End", (effect, root) =>
        {
            // Most bursts are lifted to between 0.8 and 1.4 so that they leave the body, while the
            // ground dust stays low. The two dusts start 0.05 and 0.03 late, behind the first
            // burst. Nine splashes spread to 3.8, past the five pools at 1.8. Their slime is
            // darkened to 0.35, from 128, 168, 52 to about 45, 59, 18.
            effect
                .Burst(Blasts.Lifted(ParticlePresets.Glow(root, spore.WithAlpha(0.6f), 7f, 0.45f), 1.2f), 1)
                .Burst(Blasts.Lifted(ParticlePresets.Acid(root, water, 5f), 1.2f), 34)
                .Burst(Blasts.Lifted(ParticlePresets.Acid(root, slime, 5f), 1f), 44)
                .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Flesh(root, 2.2f)), 0.8f), 34)
                .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Chips(root, peat, 3.4f)), 0.8f), 60)
                .Burst(Blasts.Lifted(ParticlePresets.Dust(root, spore.Times(0.55f), 5.5f), 1.4f), 16, after: 0.05f)
                .Burst(ParticlePresets.GroundDust(root, water, 1.4f), 22, after: 0.03f)
                .Light(spore, 20f, 0.7f, height: 1.4f)
                .Shake(3f, 30f)
                .Decal(ParticleAtlas.Pool, ParticleAtlas.PoolKinds, 2.8f, 40f, peat.WithAlpha(0.95f), number: 5, spread: 1.8f)
                .Decal(
                    ParticleAtlas.Splash,
                    ParticleAtlas.SplashKinds,
                    2.2f,
                    40f,
                    slime.Times(0.35f).WithAlpha(0.9f),
                    number: 9,
                    spread: 3.8f
                );
        });

    /// <summary>Her spores hang in the air, and the marsh lights leave.</summary>
    [Template(Remains)]
    private static SceneObject BuildRemains() => EffectTemplates.Lasting("Ef_Queen_Remains", (effect, root) =>
        {
            // The pairs set below replace the preset's values with ranges, so the spores differ in
            // life, speed and size instead of moving as one.
            ParticleSystem spores = Blasts.Lifted(ParticlePresets.Glints(root, spore.WithAlpha(0.8f)), 1.2f);
            spores.StartLife = (1.5f, 4f);
            spores.StartSpeed = (0.4f, 2.6f);
            spores.StartSize = (0.03f, 0.08f);
            spores.Radius = 1.4f;
            effect.Burst(spores, 90);
            Smoulders.AddMarshLights(root);
        });
}
