using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

internal static class TrollEffects
{
    public const string End = "Effects/Ef_Troll_End";

    /// <summary>Stone bursts, and what was still flesh in it.</summary>
    [Template(End)]
    private static SceneObject BuildEnd() => EffectTemplates.Lasting("Ef_Troll_End", (effect, root) =>
        {
            Blasts.Explode(effect, root, 1.7f);
            effect
                .Bleed(root, 3f, height: 0.8f)
                .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Flesh(root, 2.2f)), 0.8f), 40)
                .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Chips(root, EffectTemplates.Stone.Times(0.6f), 3f)), 0.8f), 60)
                .Burst(Blasts.Up(ParticlePresets.Embers(root, 1.3f)), 40)
                .Decal(
                    ParticleAtlas.Splash,
                    ParticleAtlas.SplashKinds,
                    2f,
                    40f,
                    Color.FromBytes(84, 14, 12, 230),
                    number: 8,
                    spread: 3.6f
                );
        });
}
