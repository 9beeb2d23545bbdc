/*
 * Builds two bursts of dark, rusty water: a clot that breaks where it is placed, and a flood at
 * the size of a body. Both are single chains on the effect and take their colours from the shared
 * fields. The flood starts its drops and scraps one unit above the root, while its dust stays low
 * and follows 0.03 later.
 */
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>Black water with rust in it: by the mouthful, and all at once.</summary>
internal static class BilgeEffects
{
    public const string ClotBurst = "Effects/Ef_Bilge_ClotBurst",
        Flood = "Effects/Ef_Bilge_Flood";

    /// <summary>
    /// Oil colours drops and all the decals, which set its alpha themselves, from 0.85 to 0.95.
    /// Rust colours drops, dust and light. Skin is only for the flood's scraps.
    /// </summary>
    private static readonly Color rust = Color.FromBytes(214, 106, 22),
        oil = Color.FromBytes(38, 28, 20),
        skin = Color.FromBytes(168, 146, 104);

    /// <summary>
    /// Nothing is lifted here and the light has height 0, so the burst sits exactly on its root.
    /// </summary>
    [Template(ClotBurst)]
    private static SceneObject BuildClot() =>
        EffectTemplates.Effect("Ef_Bilge_ClotBurst", 2f, (effect, root) =>
            effect
                .Burst(ParticlePresets.Acid(root, oil, 0.9f), 6)
                .Burst(ParticlePresets.Acid(root, rust, 0.7f), 5)
                .Burst(ParticlePresets.Glow(root, rust.WithAlpha(0.45f), 1.6f, 0.22f), 1)
                .Burst(ParticlePresets.Dust(root, rust, 0.9f), 3)
                .Light(rust, 5f, 0.25f, height: 0f)
                .Decal(ParticleAtlas.Splash, ParticleAtlas.SplashKinds, 0.7f, 14f, oil.WithAlpha(0.85f), number: 2, spread: 0.5f)
        );

    /// <summary>Comes with the blast of the dying, and stays longer.</summary>
    [Template(Flood)]
    private static SceneObject BuildFlood() =>
        EffectTemplates.Effect("Ef_Bilge_Flood", 4f, (effect, root) =>
            effect
                .Burst(Blasts.Lifted(ParticlePresets.Acid(root, oil, 2.4f), 1f), 16)
                .Burst(Blasts.Lifted(ParticlePresets.Acid(root, rust, 1.8f), 1f), 8)
                .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Scraps(root, skin, Color.FromBytes(54, 68, 42))), 1f), 14)
                .Burst(ParticlePresets.GroundDust(root, rust, 0.45f), 10, after: 0.03f)
                .Light(rust, 14f, 0.45f, height: 1f)
                .Shake(1.6f, 16f)
                .Decal(ParticleAtlas.Pool, ParticleAtlas.PoolKinds, 1.8f, 28f, oil.WithAlpha(0.95f), number: 4, spread: 1.2f)
                .Decal(ParticleAtlas.Splash, ParticleAtlas.SplashKinds, 1.4f, 28f, oil.WithAlpha(0.9f), number: 6, spread: 2.6f)
        );
}
