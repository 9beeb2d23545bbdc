/*
 * Registers the end of a troll under the path in End: the shared tearing apart, then 60 darkened
 * stone chips, flung up from 0.8 above the ground.
 */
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
            Blasts
                .TearApart(effect, root)
                .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Chips(root, EffectTemplates.Stone.Times(0.6f), 3f)), 0.8f), 60);
        });
}
