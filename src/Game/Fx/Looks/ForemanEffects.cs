/*
 * Builds what is seen when the Foreman stirs up dust, lands, loses a plate and dies. The builders
 * are private and tied to the public paths by their Template attributes, so other code names a
 * path instead of calling a builder. Dust, Landing and PlateOff come from EffectTemplates.Effect
 * and destroy themselves after 2 to 4 seconds. End comes from Lasting and has no such timer, so
 * whatever makes it must also see to its removal.
 */
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>What the Foreman does to the ground, what shots do to his iron, and his end.</summary>
internal static class ForemanEffects
{
    public const string Dust = "Effects/Ef_Foreman_Dust",
        Landing = "Effects/Ef_Foreman_Landing";
    public const string PlateOff = "Effects/Ef_Foreman_PlateOff",
        End = "Effects/Ef_Foreman_End";

    /// <summary>
    /// Rust tints the chips of the lost plate and of the end, and the plate's dust; mud belongs to
    /// the end alone.
    /// </summary>
    private static readonly Color rust = Color.FromBytes(134, 74, 40),
        mud = Color.FromBytes(52, 46, 34);

    [Template(Dust)]
    private static SceneObject BuildDust() =>
        EffectTemplates.Effect("Ef_Foreman_Dust", 2.5f, (effect, root) =>
            effect
                .Burst(ParticlePresets.GroundDust(root, EffectTemplates.Earth, 0.9f), 14)
                .Burst(Blasts.Up(ParticlePresets.Chips(root, EffectTemplates.Stone, 1.2f)), 14)
        );

    /// <summary>
    /// The low dust and the chips start at once, the larger cloud 0.04 seconds later.
    /// </summary>
    [Template(Landing)]
    private static SceneObject BuildLanding() =>
        EffectTemplates.Effect("Ef_Foreman_Landing", 4f, (effect, root) =>
            effect
                .Burst(ParticlePresets.GroundDust(root, EffectTemplates.Earth, 1.7f), 26)
                .Burst(ParticlePresets.Dust(root, EffectTemplates.Stone, 4.5f), 14, after: 0.04f)
                .Burst(Blasts.Up(ParticlePresets.Chips(root, EffectTemplates.Stone, 2.6f)), 46)
                .Decal(ParticleAtlas.Scorch, 1, 3.4f, ParticlePresets.LongerThanABattle, new Color(0.3f, 0.3f, 0.3f, 0.8f))
        );

    /// <summary>
    /// Nothing is lifted and the light sits at height 0, so the root has to be placed where the
    /// plate was and not on the ground below it.
    /// </summary>
    [Template(PlateOff)]
    private static SceneObject BuildPlateOff() =>
        EffectTemplates.Effect("Ef_Foreman_PlateOff", 2f, (effect, root) =>
            effect
                .Burst(ParticlePresets.Embers(root, 0.55f), 26)
                .Burst(ParticlePresets.Chips(root, rust, 1.3f), 16)
                .Burst(ParticlePresets.Dust(root, rust, 1.5f), 6)
                .Light(EffectTemplates.Fire, 6f, 0.18f, height: 0f)
        );

    /// <summary>Mud, rust and what was a man: over the whole street.</summary>
    [Template(End)]
    private static SceneObject BuildEnd() => EffectTemplates.Lasting("Ef_Foreman_End", (effect, root) =>
        {
            effect.Decal(ParticleAtlas.Pool, ParticleAtlas.PoolKinds, 2.6f, 40f, mud.WithAlpha(0.95f), number: 5, spread: 1.8f);
            // TearApart hands back the effect, so the Foreman's own mud and rust join the same
            // chain, raised 0.8 above the root.
            Blasts
                .TearApart(effect, root)
                .Burst(Blasts.Lifted(ParticlePresets.Acid(root, mud, 4f), 0.8f), 18)
                .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Chips(root, rust, 3f)), 0.8f), 50);
        });
}
