using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>What happens to bodies: limbs that burst, boomers that blow up, the frozen that shatter.</summary>
internal static class GoreEffects
{
    private const float Belly = 0.9f;

    private static readonly Color pool = Color.FromBytes(70, 4, 5, 225),
        bile = Color.FromBytes(226, 138, 24),
        slime = Color.FromBytes(128, 190, 40);

    [Template("Effects/EF_ZombiePartDead_0001")]
    private static SceneObject LimbBursts() =>
        EffectTemplates.Effect("EF_ZombiePartDead_0001", 2f, (effect, root) =>
            effect
                .Bleed(root, 1.2f)
                .Burst(Blasts.Up(ParticlePresets.Flesh(root)), 5)
                .Decal(ParticleAtlas.Pool, ParticleAtlas.PoolKinds, 0.6f, 22f, pool)
                .Decal(ParticleAtlas.Splash, ParticleAtlas.SplashKinds, 0.7f, 22f, pool, number: 4, spread: 0.9f)
        );

    /// <summary>Upwards and to all sides; then the neck beats on for a moment.</summary>
    [Template(ZombieEffect.HeadBurst)]
    private static SceneObject HeadBursts() =>
        EffectTemplates.Effect("EF_HeadBurst_0001", 2.2f, (effect, root) =>
            effect
                .Bleed(root, 1.7f)
                .Burst(Blasts.Up(ParticlePresets.Flesh(root)), 6)
                .Burst(Blasts.Up(ParticlePresets.BloodDrops(root, 0.7f)), 12, after: 0.16f)
                .Burst(Blasts.Up(ParticlePresets.BloodDrops(root, 0.6f)), 9, after: 0.32f)
                .Decal(ParticleAtlas.Splash, ParticleAtlas.SplashKinds, 0.8f, 22f, pool, number: 5, spread: 1.2f)
        );

    [Template("Effects/EF_BodyExplosion_0001")]
    private static SceneObject BodyBursts() =>
        EffectTemplates.Effect("EF_BodyExplosion_0001", 3f, (effect, root) =>
            Burst(effect, root, ParticlePresets.Blood, 1.2f, height: 0f)
        );

    /// <summary>
    /// In its first picture the cloud is as large and dense as the trunk that is gone: a dark haze, sheets and jets before it, and pieces
    /// before all. It falls with the limbs, and as long: in slow motion they would hang around nothing, and else it would hide who comes
    /// next. His blood on the ground follows where his limbs come to lie; here it is only what splashes down.
    /// </summary>
    [Template(ZombieEffect.TornApart)]
    private static SceneObject TornApart() => EffectTemplates.Effect("EF_TornApart_0001", 3f, (effect, root) =>
        {
            ParticleSystem haze = ParticlePresets.BloodMist(root, 2f);
            haze.Colors = null;
            haze.StartColor = ParticlePresets.Blood.Times(0.55f).WithAlpha(0.62f);
            haze.OtherStartColor = ParticlePresets.Blood.Times(0.3f).WithAlpha(0.62f);
            haze.Radius = 0.24f;
            haze.StartSize = (0.32f, 0.5f);
            haze.StartSpeed = (0.3f, 1.4f);
            haze.StartLife = (0.4f, 0.75f);
            haze.Drag = 1f;
            ParticleSystem gouts = Falling(ParticlePresets.BloodDrops(root)),
                lumps = Falling(ParticlePresets.Flesh(root));
            gouts.StartSize = (0.012f, 0.05f);
            lumps.StartSize = (0.04f, 0.12f);
            haze.Acceleration = gouts.Acceleration * 0.6f;
            effect
                .Burst(Blasts.Layered(haze, -1), 8)
                .Burst(ParticlePresets.BloodSheets(root), 9)
                .Burst(Blasts.Layered(gouts, 1), 70)
                .Burst(Blasts.Layered(lumps, 1), 24)
                .Burst(Blasts.Up(Jets(root, 2.9f)), 10)
                .Burst(Blasts.Up(ParticlePresets.BloodDrops(root, 2.9f)), 90)
                .Shake(1.1f, 12f)
                .Burst(Blasts.Layered(Blasts.Up(ParticlePresets.Flesh(root, 1.7f)), 1), 18)
                .Decal(ParticleAtlas.Splash, ParticleAtlas.SplashKinds, 0.5f, 25f, pool, number: 5, spread: 1.1f);
        });

    /// <summary>What was in a trunk drops where that was, until it reaches the ground.</summary>
    private static ParticleSystem Falling(ParticleSystem wet)
    {
        wet.Cone = 180f;
        wet.Radius = 0.3f;
        wet.StartSpeed = (0.2f, 3f);
        wet.StartLife = (0.5f, 0.7f);
        return wet;
    }

    /// <summary>A belly full of burning bile.</summary>
    [Template("Effects/Ef_ZombieBoomExplosion_orange")]
    private static SceneObject BileBursts() => EffectTemplates.Effect("Ef_ZombieBoomExplosion_orange", 3.5f, (effect, root) =>
        {
            Burst(effect, root, ParticlePresets.Blood, 1f);
            Spray(effect, root, bile);
        });

    [Template("Effects/Ef_ZombieBoomExplosion_01")]
    private static SceneObject SlimeBursts() => EffectTemplates.Effect("Ef_ZombieBoomExplosion_01", 3.5f, (effect, root) =>
        {
            Burst(effect, root, ParticlePresets.Blood, 1f);
            Spray(effect, root, slime);
        });

    /// <summary>A frozen body breaks like glass.</summary>
    [Template("Effects/EF_IceExplosionDead_0001")]
    private static SceneObject IceShatters() =>
        EffectTemplates.Effect("EF_IceExplosionDead_0001", 3f, (effect, root) =>
            effect
                .Burst(Blasts.Lifted(ParticlePresets.Glow(root, Color.FromBytes(150, 210, 255, 90), 2.6f), 0.9f), 1)
                .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Ice(root, 1.2f)), 0.9f), 46)
                .Burst(Blasts.Lifted(ParticlePresets.Frost(root, 1.1f), 0.8f), 10)
                .Burst(Blasts.Lifted(ParticlePresets.Glints(root, EffectTemplates.Cold), 0.9f), 20)
                .Light(EffectTemplates.Cold, 5f, 0.35f, height: 1f)
                .Decal(ParticleAtlas.Frost, 1, 1.9f, 9f, new Color(0.8f, 0.92f, 1f, 0.55f))
        );

    /// <summary>The last bullet of a rifle goes in.</summary>
    [Template("Effects/EF_Blood_Sniper")]
    private static SceneObject RifleHit() =>
        EffectTemplates.Effect("EF_Blood_Sniper", 3f, (effect, root) => effect.Bleed(root, 1.6f));

    [Template("Effects/EF_Blood_Sniper_Headshot")]
    private static SceneObject RifleHeadshot() =>
        EffectTemplates.Effect("EF_Blood_Sniper_Headshot", 3f, (effect, root) =>
            effect
                .Bleed(root, 2f)
                .Burst(ParticlePresets.Flesh(root), 7)
                .Decal(ParticleAtlas.Pool, ParticleAtlas.PoolKinds, 0.6f, 22f, pool, number: 4, spread: 1.1f)
        );

    [Template("Effects/EF_Blood_Pool")]
    private static SceneObject Pool() =>
        EffectTemplates.Effect("EF_Blood_Pool", 1f, (effect, _) =>
            effect
                .Decal(ParticleAtlas.Pool, ParticleAtlas.PoolKinds, 1.3f, 30f, pool)
                .Decal(ParticleAtlas.Pool, ParticleAtlas.PoolKinds, 0.45f, 30f, pool, number: 3, spread: 0.8f)
        );

    [Template("Effects/EF_Pumpkin_HeadShot")]
    private static SceneObject Pumpkin() =>
        EffectTemplates.Effect("EF_Pumpkin_HeadShot", 2f, (effect, root) => Break(effect, root, 18));

    [Template("Effects/EF_Pumpkin_HeadShot_High")]
    private static SceneObject PumpkinInDetail() => EffectTemplates.Effect("EF_Pumpkin_HeadShot_High", 2f, (effect, root) =>
        {
            Break(effect, root, 40);
            effect
                .Burst(ParticlePresets.Glints(root, Color.FromBytes(255, 196, 90)), 14)
                .Light(EffectTemplates.Fire, 4f, 0.3f, height: 0f);
        });

    [Template("Effects/EF_Snow_HeadShot")]
    private static SceneObject SnowHat() =>
        EffectTemplates.Effect("EF_Snow_HeadShot", 2f, (effect, root) =>
            effect
                .Burst(Blasts.Up(ParticlePresets.Snow(root)), 30)
                .Burst(ParticlePresets.Frost(root, 0.6f), 5)
                .Burst(Blasts.Up(ParticlePresets.Scraps(root, Color.FromBytes(206, 40, 36), Color.FromBytes(240, 240, 236))), 14)
        );

    /// <summary>
    /// What bursts bleeds as a shot wound does, only more and to all sides: spray, mist between it, and drops that fly on. Nobody needs to
    /// aim there again, so it may hang in the air for longer.
    /// </summary>
    internal static Effect Bleed(this Effect effect, SceneObject root, float size, float height = 0f)
    {
        ParticleSystem mist = ParticlePresets.BloodMist(root, size);
        mist.StartLife = (0.22f, 0.45f);
        return effect
            .Burst(Blasts.Lifted(mist, height), 6)
            .Burst(Blasts.Lifted(Blasts.Up(Jets(root, size)), height), 7)
            .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.BloodDrops(root, size)), height), (int)(34f * size));
    }

    /// <summary>Each is a jet of its own: lying on one another, they would be one round blossom.</summary>
    private static ParticleSystem Jets(SceneObject root, float size)
    {
        ParticleSystem spray = ParticlePresets.BloodSpray(root, size);
        spray.StartLife = (0.14f, 0.30f);
        spray.StartSpeed = (1.5f, 4.5f);
        spray.Length = 1.7f;
        return spray;
    }

    /// <param name="height">Of the wound over the effect's place, which is the wound itself or the ground.</param>
    private static void Burst(Effect effect, SceneObject root, Color color, float size, float height = Belly) =>
        effect
            .Shake(0.9f * size, 12f)
            .Bleed(root, 2.4f * size, height)
            .Burst(Blasts.Lifted(Blasts.Up(ParticlePresets.Flesh(root, 1.4f * size)), height), 16)
            .Decal(
                ParticleAtlas.Pool,
                ParticleAtlas.PoolKinds,
                1.1f,
                25f,
                color.Times(0.56f).WithAlpha(0.9f),
                number: 3,
                spread: 0.8f
            )
            .Decal(
                ParticleAtlas.Splash,
                ParticleAtlas.SplashKinds,
                1.3f,
                25f,
                color.Times(0.6f).WithAlpha(0.9f),
                number: 6,
                spread: 1.9f
            );

    private static void Spray(Effect effect, SceneObject root, Color color) =>
        effect
            .Burst(Blasts.Lifted(ParticlePresets.Glow(root, color.WithAlpha(0.5f), 4.5f, 0.35f), 0.9f), 1)
            .Burst(Blasts.Lifted(ParticlePresets.Acid(root, color, 1.6f), 0.9f), 14)
            .Burst(Blasts.Lifted(ParticlePresets.Dust(root, color, 3f), 0.6f), 9)
            .Light(color, 14f, 0.45f, height: 1f)
            .Decal(
                ParticleAtlas.Splash,
                ParticleAtlas.SplashKinds,
                0.9f,
                16f,
                color.Times(0.45f).WithAlpha(0.9f),
                number: 4,
                spread: 1.6f
            )
            .Decal(
                ParticleAtlas.Pool,
                ParticleAtlas.PoolKinds,
                0.8f,
                16f,
                color.Times(0.38f).WithAlpha(0.9f),
                number: 2,
                spread: 0.9f
            );

    private static void Break(Effect effect, SceneObject root, int pieces) =>
        effect
            .Burst(ParticlePresets.Chips(root, Color.FromBytes(238, 120, 22), 2.4f), pieces)
            .Burst(ParticlePresets.Acid(root, Color.FromBytes(244, 160, 46), 0.7f), 5)
            .Burst(ParticlePresets.Dust(root, Color.FromBytes(222, 132, 60), 1.4f), 4);
}
