/*
 * Builds the bursts, sprays and stains for bodies, heads and what heads wear. Each template method
 * passes Made.Effect a name and a lambda that fills the effect with particles, and where needed
 * light, shake and ground stains. Where the path is written out here, its last part equals that
 * name. Burst, Spray and Break hold what several templates have in common, so a change in them
 * reaches all their callers.
 */
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>What happens to bodies: limbs that burst, boomers that blow up, the frozen that shatter.</summary>
internal static class Bodies
{
    /// <summary>
    /// Pool is the stain of the single hits and limbs. The whole-body bursts don't use it: Burst
    /// darkens the colour it is given, so a new blood tone has to be set in both places.
    /// </summary>
    private static readonly Color pool = Color.FromBytes(70, 4, 5, 225), bile = Color.FromBytes(226, 138, 24), slime = Color.FromBytes(128, 190, 40);

    [Template("Effects/EF_ZombiePartDead_0001")]
    private static SceneObject LimbBursts() => Made.Effect("EF_ZombiePartDead_0001", 2f, (effect, root) => effect
        .Burst(Specks.BloodSplash(root, 1.7f), 4)
        .Burst(Specks.BloodMist(root, 1.1f), 5)
        .Burst(Blasts.Up(Specks.BloodDrops(root)), 34)
        .Burst(Blasts.Up(Specks.Flesh(root)), 9)
        .Stain(Sheet.Pool, Sheet.PoolKinds, 0.6f, 22f, pool)
        .Stain(Sheet.Splash, Sheet.SplashKinds, 0.7f, 22f, pool, number: 4, spread: 0.9f));

    /// <summary>Bone and all, upwards and to all sides; then the neck beats on for a moment.</summary>
    [Template(ZombieEffect.HeadBurst)]
    private static SceneObject HeadBursts() => Made.Effect("EF_HeadBurst_0001", 2.2f, (effect, root) => effect
        .Burst(Specks.BloodSplash(root, 2.1f), 6)
        .Burst(Specks.BloodMist(root, 1.5f), 8)
        .Burst(Blasts.Up(Specks.BloodDrops(root, 1.25f)), 46)
        .Burst(Blasts.Up(Specks.Flesh(root)), 14)
        .Burst(Blasts.Up(Specks.Chips(root, Color.FromBytes(206, 190, 164), 0.8f)), 9)
        .Burst(Blasts.Up(Specks.BloodDrops(root, 0.7f)), 12, after: 0.16f)
        .Burst(Blasts.Up(Specks.BloodDrops(root, 0.6f)), 9, after: 0.32f)
        .Stain(Sheet.Splash, Sheet.SplashKinds, 0.8f, 22f, pool, number: 5, spread: 1.2f));

    /// <summary>
    /// The largest of the whole-body bursts: at 1.2 the shake is 0.9 * 1.2 = 1.08 and the splashes
    /// are 3 * 1.2 = 3.6, while the counts stay as they are.
    /// </summary>
    [Template("Effects/EF_BodyExplosion_0001")]
    private static SceneObject BodyBursts() => Made.Effect("EF_BodyExplosion_0001", 3f, (effect, root) => Burst(effect, root, Specks.Blood, 1.2f));

    /// <summary>A belly full of burning bile.</summary>
    [Template("Effects/Ef_ZombieBoomExplosion_orange")]
    private static SceneObject BileBursts() => Made.Effect("Ef_ZombieBoomExplosion_orange", 3.5f, (effect, root) =>
    {
        // The body itself comes from Burst, which also brings the only shake; Spray then adds the
        // coloured filling and its light.
        Burst(effect, root, Specks.Blood, 1f);
        Spray(effect, root, bile);
    });

    /// <summary>
    /// The same two steps and sizes as the burning bile, with only the colour of the filling
    /// changed.
    /// </summary>
    [Template("Effects/Ef_ZombieBoomExplosion_01")]
    private static SceneObject SlimeBursts() => Made.Effect("Ef_ZombieBoomExplosion_01", 3.5f, (effect, root) =>
    {
        Burst(effect, root, Specks.Blood, 1f);
        Spray(effect, root, slime);
    });

    /// <summary>A frozen body breaks like glass.</summary>
    [Template("Effects/EF_IceExplosionDead_0001")]
    private static SceneObject IceShatters() => Made.Effect("EF_IceExplosionDead_0001", 3f, (effect, root) => effect
        .Burst(Blasts.Lifted(Specks.Glow(root, Color.FromBytes(150, 210, 255, 90), 2.6f), 0.9f), 1)
        .Burst(Blasts.Lifted(Blasts.Up(Specks.Ice(root, 1.2f)), 0.9f), 46)
        .Burst(Blasts.Lifted(Specks.Frost(root, 1.1f), 0.8f), 10)
        .Burst(Blasts.Lifted(Specks.Glints(root, Made.Cold), 0.9f), 20)
        .Light(Made.Cold, 5f, 0.35f, height: 1f)
        .Stain(Sheet.Frost, 1, 1.9f, 9f, new Color(0.8f, 0.92f, 1f, 0.55f)));

    /// <summary>The last bullet of a rifle goes in.</summary>
    [Template("Effects/EF_Blood_Sniper")]
    private static SceneObject RifleHit() => Made.Effect("EF_Blood_Sniper", 3f, (effect, root) => effect
        .Burst(Specks.BloodSplash(root, 2f), 5)
        .Burst(Specks.BloodMist(root, 1.4f), 7)
        .Burst(Specks.BloodDrops(root, 1.4f), 46));

    /// <summary>
    /// Unlike the plain rifle hit, this adds flesh and leaves stains. Neither turns its particles
    /// with Blasts.Up, so they keep their direction relative to the root and follow however it is
    /// turned.
    /// </summary>
    [Template("Effects/EF_Blood_Sniper_Headshot")]
    private static SceneObject RifleHeadshot() => Made.Effect("EF_Blood_Sniper_Headshot", 3f, (effect, root) => effect
        .Burst(Specks.BloodSplash(root, 2.4f), 7)
        .Burst(Specks.BloodMist(root, 1.7f), 9)
        .Burst(Specks.BloodDrops(root, 1.6f), 60)
        .Burst(Specks.Flesh(root), 16)
        .Stain(Sheet.Pool, Sheet.PoolKinds, 0.6f, 22f, pool, number: 4, spread: 1.1f));

    /// <summary>
    /// Only stains, one large and three small ones around it, so the lambda has no use for the
    /// root.
    /// </summary>
    [Template("Effects/EF_Blood_Pool")]
    private static SceneObject Pool() => Made.Effect("EF_Blood_Pool", 1f, (effect, _) => effect
        .Stain(Sheet.Pool, Sheet.PoolKinds, 1.3f, 30f, pool)
        .Stain(Sheet.Pool, Sheet.PoolKinds, 0.45f, 30f, pool, number: 3, spread: 0.8f));

    [Template("Effects/EF_Pumpkin_HeadShot")]
    private static SceneObject Pumpkin() => Made.Effect("EF_Pumpkin_HeadShot", 2f, (effect, root) => Break(effect, root, 18));

    /// <summary>
    /// The same break as the simple pumpkin with 40 chips in place of 18, and glints and a light on
    /// top.
    /// </summary>
    [Template("Effects/EF_Pumpkin_HeadShot_High")]
    private static SceneObject PumpkinInDetail() => Made.Effect("EF_Pumpkin_HeadShot_High", 2f, (effect, root) =>
    {
        Break(effect, root, 40);
        effect.Burst(Specks.Glints(root, Color.FromBytes(255, 196, 90)), 14).Light(Made.Fire, 4f, 0.3f, height: 0f);
    });

    /// <summary>
    /// Snow and frost fly with scraps in two colours, red and near white.
    /// </summary>
    [Template("Effects/EF_Snow_HeadShot")]
    private static SceneObject SnowHat() => Made.Effect("EF_Snow_HeadShot", 2f, (effect, root) => effect
        .Burst(Blasts.Up(Specks.Snow(root)), 30)
        .Burst(Specks.Frost(root, 0.6f), 5)
        .Burst(Blasts.Up(Specks.Scraps(root, Color.FromBytes(206, 40, 36), Color.FromBytes(240, 240, 236))), 14));

    /// <summary>
    /// Shared by the whole-body bursts, and distinct from the effect's own Burst, which it calls.
    /// Size scales the shake's first value and the particles, but not their counts, the height of
    /// 0.9 or the stains. Color reaches only the stains: the particles get none. WithAlpha comes
    /// last, so the stains end at 0.9 whatever alpha the colour had.
    /// </summary>
    private static void Burst(Effect effect, SceneObject root, Color color, float size) => effect
        .Shake(0.9f * size, 12f)
        .Burst(Blasts.Lifted(Specks.BloodSplash(root, 3f * size), 0.9f), 7)
        .Burst(Blasts.Lifted(Specks.BloodMist(root, 2f * size), 0.9f), 10)
        .Burst(Blasts.Lifted(Blasts.Up(Specks.BloodDrops(root, 1.5f * size)), 0.9f), 70)
        .Burst(Blasts.Lifted(Blasts.Up(Specks.Flesh(root, 1.4f * size)), 0.9f), 24)
        .Stain(Sheet.Pool, Sheet.PoolKinds, 1.1f, 25f, color.Times(0.56f).WithAlpha(0.9f), number: 3, spread: 0.8f)
        .Stain(Sheet.Splash, Sheet.SplashKinds, 1.3f, 25f, color.Times(0.6f).WithAlpha(0.9f), number: 6, spread: 1.9f);

    /// <summary>
    /// What was inside the body, laid over Burst. The one colour tints glow, drops, dust, light and
    /// stains alike; only the glow is made half transparent, and the stains are darkened to 0.8 of
    /// it. It has no size, so it is equally large for each caller.
    /// </summary>
    private static void Spray(Effect effect, SceneObject root, Color color) => effect
        .Burst(Blasts.Lifted(Specks.Glow(root, color.WithAlpha(0.5f), 4.5f, 0.35f), 0.9f), 1)
        .Burst(Blasts.Lifted(Specks.Acid(root, color, 1.6f), 0.9f), 14)
        .Burst(Blasts.Lifted(Specks.Dust(root, color, 3f), 0.6f), 9)
        .Light(color, 14f, 0.45f, height: 1f)
        .Stain(Sheet.Acid, 1, 0.9f, 16f, color.Times(0.8f), number: 4, spread: 1.6f);

    /// <summary>
    /// Pieces sets only the number of chips; pulp and dust stay at 5 and 4 in both pumpkins.
    /// </summary>
    private static void Break(Effect effect, SceneObject root, int pieces) => effect
        .Burst(Specks.Chips(root, Color.FromBytes(238, 120, 22), 2.4f), pieces)
        .Burst(Specks.Acid(root, Color.FromBytes(244, 160, 46), 0.7f), 5)
        .Burst(Specks.Dust(root, Color.FromBytes(222, 132, 60), 1.4f), 4);
}
