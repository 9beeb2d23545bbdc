/*
 * Builds the breaking armour, the wreck and the deaths of three giants from two shared recipes and
 * one special case. Shards makes short bursts that destroy themselves after three seconds; Flood
 * and the Quarryman's rockfall are made with Lasting and stay until their owner removes them.
 * Callers get a path from ArmourOff or End, or use Wreck, and the Template attributes lead from
 * that path to the private builder.
 */
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>What is left when the armour of the Quarryman, the Butcher or the Stevedore breaks, and when he does.</summary>
internal static class GiantEffects
{
    public const string Wreck = "Effects/Ef_Stevedore_Wreck";

    private static readonly Color lime = Color.FromBytes(196, 190, 172),
        bone = Color.FromBytes(200, 182, 146),
        bile = Color.FromBytes(104, 150, 30);
    private static readonly Color brine = Color.FromBytes(70, 104, 100),
        rust = Color.FromBytes(150, 66, 34);

    /// <summary>
    /// Puts the kind into the path as it stands: "Butcher" gives "Effects/Ef_Butcher_ArmourOff".
    /// The kind is not checked, and templates exist here for Quarryman, Butcher and Stevedore, so a
    /// new kind needs builders whose attributes spell the same path.
    /// </summary>
    public static string ArmourOff(string kind) => $"Effects/Ef_{kind}_ArmourOff";

    public static string End(string kind) => $"Effects/Ef_{kind}_End";

    [Template("Effects/Ef_Quarryman_ArmourOff")]
    private static SceneObject BuildSlabs() => Shards("Ef_Quarryman_ArmourOff", lime, 2.2f);

    [Template("Effects/Ef_Butcher_ArmourOff")]
    private static SceneObject BuildRibs() => Shards("Ef_Butcher_ArmourOff", bone, 1.7f);

    [Template("Effects/Ef_Stevedore_ArmourOff")]
    private static SceneObject BuildFenders() => Shards("Ef_Stevedore_ArmourOff", brine, 3f);

    [Template(Wreck)]
    private static SceneObject BuildWreck() => Shards("Ef_Stevedore_Wreck", rust, 4f);

    /// <summary>A charge in a rock face.</summary>
    [Template("Effects/Ef_Quarryman_End")]
    private static SceneObject BuildRockfall() => EffectTemplates.Lasting("Ef_Quarryman_End", (effect, root) =>
        {
            Blasts.Explode(effect, root, 1.4f);
            effect
                .Burst(ParticlePresets.GroundDust(root, lime, 2.4f), 30)
                .Burst(Blasts.Lifted(ParticlePresets.Dust(root, lime, 7f), 1f), 18)
                .Burst(Blasts.Up(ParticlePresets.Chips(root, lime, 4.5f)), 90);
        });

    [Template("Effects/Ef_Butcher_End")]
    private static SceneObject BuildOffal() => Flood("Ef_Butcher_End", bile, bone, 1.3f);

    [Template("Effects/Ef_Stevedore_End")]
    private static SceneObject BuildBilge() => Flood("Ef_Stevedore_End", brine, rust, 2.2f);

    /// <summary>
    /// Size reaches the chips and the dust only: the Stevedore's 3 gives chips of 3 and dust of
    /// 4.2. The numbers of particles and the light are the same for all four callers.
    /// </summary>
    private static SceneObject Shards(string name, Color color, float size) =>
        EffectTemplates.Effect(name, 3f, (effect, root) =>
            effect
                .Burst(ParticlePresets.Chips(root, color, size), 44)
                .Burst(ParticlePresets.Dust(root, color, size * 1.4f), 10)
                .Light(EffectTemplates.Fire, 4f, 0.15f, height: 0f)
        );

    /// <summary>
    /// Size scales the blast, the pieces, the pool and its spread, but not their numbers or the 0.8
    /// lift. For the Butcher's 1.3 that is acid 3.9, flesh 2.08, chips 2.6, and pools of 2.34
    /// within 1.69.
    /// </summary>
    private static SceneObject Flood(string name, Color liquid, Color pieces, float size) =>
        EffectTemplates.Lasting(name, (effect, root) =>
        {
            Blasts.Explode(effect, root, size);
            // The pools take the liquid's colour at half brightness, so they follow when a giant's
            // liquid is changed.
            effect
                .Burst(Blasts.Lifted(ParticlePresets.Acid(root, liquid, 3f * size), 0.8f), 24)
                .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Flesh(root, 1.6f * size)), 0.8f), 50)
                .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Chips(root, pieces, 2f * size)), 0.8f), 40)
                .Decal(
                    ParticleAtlas.Pool,
                    ParticleAtlas.PoolKinds,
                    1.8f * size,
                    40f,
                    liquid.Times(0.5f).WithAlpha(0.9f),
                    number: 5,
                    spread: 1.3f * size
                );
        });
}
