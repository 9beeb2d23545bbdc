/*
 * Holds the Foreman's five effects and readies the pool for them. Prepare hands four of the paths
 * to the shared EffectPoolManager, each with a number; End is not among them. The builders are
 * private and found by the path in their Template attribute, so a path, its attribute and the name
 * inside the builder belong together. Each builder stacks its layers on one Effect, and a layer
 * with an after value starts that much later than the rest.
 */
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>What the Foreman does to the ground, what shots do to his iron, and his end.</summary>
internal static class ForemanLooks
{
    public const string Dust = "Effects/Ef_Foreman_Dust", Landing = "Effects/Ef_Foreman_Landing";
    /// <summary>
    /// Howl shows nothing for its first 0.95 seconds, so a caller starts it ahead of the sound or
    /// gesture it goes with. Then come a ring of 2.6, dust at 0.97, and at 1.35 a second ring that
    /// is wider, 3.2, but fainter, 0.25 instead of 0.35.
    /// </summary>
    public const string PlateOff = "Effects/Ef_Foreman_PlateOff", Howl = "Effects/Ef_Foreman_Howl", End = "Effects/Ef_Foreman_End";

    private static readonly Color rust = Color.FromBytes(134, 74, 40), mud = Color.FromBytes(52, 46, 34), breath = Color.FromBytes(150, 156, 128);

    /// <summary>
    /// Needs EffectPoolManager.instance to be set already, as it is used without a check.
    /// </summary>
    public static void Prepare()
    {
        EffectPoolManager.instance.InitOneTime(Dust, 3);
        EffectPoolManager.instance.InitOneTime(Landing, 1);
        EffectPoolManager.instance.InitOneTime(PlateOff, 4);
        EffectPoolManager.instance.InitOneTime(Howl, 1);
    }

    [Template(Dust)]
    private static SceneObject BuildDust() => Made.Effect("Ef_Foreman_Dust", 2.5f, (effect, root) => effect
        .Burst(Specks.GroundDust(root, Made.Earth, 0.9f), 14)
        .Burst(Blasts.Up(Specks.Chips(root, Made.Stone, 1.2f)), 14));

    /// <summary>
    /// The ring, the low dust and the chips start together; only the high dust waits 0.04 seconds.
    /// </summary>
    [Template(Landing)]
    private static SceneObject BuildLanding() => Made.Effect("Ef_Foreman_Landing", 4f, (effect, root) => effect
        .Burst(Specks.Shock(root, Made.Stone.WithAlpha(0.5f), 1.9f), 1)
        .Burst(Specks.GroundDust(root, Made.Earth, 1.7f), 26)
        .Burst(Specks.Dust(root, Made.Stone, 4.5f), 14, after: 0.04f)
        .Burst(Blasts.Up(Specks.Chips(root, Made.Stone, 2.6f)), 46)
        .Stain(Sheet.Scorch, 1, 3.4f, 40f, new Color(0.3f, 0.3f, 0.3f, 0.8f)));

    [Template(PlateOff)]
    private static SceneObject BuildPlateOff() => Made.Effect("Ef_Foreman_PlateOff", 2f, (effect, root) => effect
        .Burst(Specks.Embers(root, 0.55f), 26)
        .Burst(Specks.Chips(root, rust, 1.3f), 16)
        .Burst(Specks.Dust(root, rust, 1.5f), 6)
        .Light(Made.Fire, 6f, 0.18f, height: 0f));

    /// <summary>Thirty years of tobacco and one spring of fen.</summary>
    [Template(Howl)]
    private static SceneObject BuildHowl() => Made.Effect("Ef_Foreman_Howl", 4f, (effect, root) => effect
        .Burst(Specks.Shock(root, breath.WithAlpha(0.35f), 2.6f), 1, after: 0.95f)
        .Burst(Specks.GroundDust(root, Made.Earth, 1.4f), 18, after: 0.97f)
        .Burst(Specks.Shock(root, breath.WithAlpha(0.25f), 3.2f), 1, after: 1.35f));

    /// <summary>Mud, rust and what was a man: over the whole street.</summary>
    [Template(End)]
    private static SceneObject BuildEnd() => Made.Effect("Ef_Foreman_End", 6f, (effect, root) =>
    {
        // Stands as a call of its own, and the chain below starts again from the same effect, so
        // both add to one burst.
        Blasts.Explode(effect, root, 1.7f);
        // Most layers start 0.8 above the root, at the body, while the embers start at the root
        // itself. The blood stains spread to 3.6, twice as far as the pools of mud at 1.8.
        effect.Burst(Blasts.Lifted(Specks.BloodSplash(root, 4f), 0.8f), 9)
            .Burst(Blasts.Lifted(Specks.Acid(root, mud, 4f), 0.8f), 18)
            .Burst(Blasts.Lifted(Blasts.Up(Specks.BloodDrops(root, 2.2f)), 0.8f), 90)
            .Burst(Blasts.Lifted(Blasts.Up(Specks.Flesh(root, 2.2f)), 0.8f), 40)
            .Burst(Blasts.Lifted(Blasts.Up(Specks.Chips(root, rust, 3f)), 0.8f), 50)
            .Burst(Blasts.Up(Specks.Embers(root, 1.3f)), 40)
            .Stain(Sheet.Pool, Sheet.PoolKinds, 2.6f, 40f, mud.WithAlpha(0.95f), number: 5, spread: 1.8f)
            .Stain(Sheet.Splash, Sheet.SplashKinds, 2f, 40f, Color.FromBytes(84, 14, 12, 230), number: 8, spread: 3.6f);
    });
}
