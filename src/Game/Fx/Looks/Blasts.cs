using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>
/// Explosions. All have the same layers: one white instant, a ball of fire that cools to smoke, what is torn loose, dust driven
/// along the ground, and a burnt mark.
/// </summary>
internal static class Blasts
{
    /// <summary>Seconds from a boss's blast until its fire hides him. Then his body can go.</summary>
    public const float CoveredAfter = 0.12f;

    [Template("Effects/FX Explosion Fireball Upward Small Ver 2")]
    private static SceneObject Fireball() =>
        EffectTemplates.Effect("FX Explosion Fireball Upward Small Ver 2", 4f, (effect, root) =>
            Explode(effect, root, 1.5f, showsBodies: true)
        );

    [Template("Effects/FX Explosion MiniGrenades")]
    private static SceneObject Grenade() =>
        EffectTemplates.Effect("FX Explosion MiniGrenades", 3.5f, (effect, root) =>
            Explode(effect, root, 0.75f, showsBodies: true)
        );

    /// <summary>A thrown stone, or masonry, breaks.</summary>
    [Template("Effects/EF_ExplosionStone_01")]
    private static SceneObject Stone() =>
        EffectTemplates.Effect("EF_ExplosionStone_01", 3f, (effect, root) =>
            effect
                .Burst(Up(ParticlePresets.Chips(root, EffectTemplates.Stone, 2.2f)), 34)
                .Burst(ParticlePresets.Dust(root, EffectTemplates.Stone, 2.6f), 12)
                .Burst(ParticlePresets.GroundDust(root, EffectTemplates.Stone, 0.5f), 10, after: 0.03f)
        );

    /// <summary>Zombies come through it: a dark whirl with a cold rim.</summary>
    [Template("Effects/EF_ZombiePortal")]
    private static SceneObject Portal() => EffectTemplates.Effect("EF_ZombiePortal", 4f, (effect, root) =>
        {
            ParticleSystem whirl = ParticlePresets.Shock(root, Color.FromBytes(96, 255, 150, 120), 2.2f, 2.6f);
            whirl.Cell = ParticleAtlas.Portal;
            whirl.EndSize = 1.25f;
            whirl.Spin = 190f;
            whirl.Colors = [new(1f, 1f, 1f, 0f), Color.White, Color.White, Color.White, new(1f, 1f, 1f, 0f)];
            effect
                .Burst(whirl, 2)
                .Burst(ParticlePresets.Frost(root, 0.9f), 10)
                .Burst(ParticlePresets.Glints(root, Color.FromBytes(120, 255, 170)), 26, after: 0.1f)
                .Light(new Color(0.35f, 1f, 0.55f), 3f, 2.6f);
        });

    /// <summary>Holy ground: a quiet ring of light.</summary>
    [Template("Effects/sacredGround")]
    private static SceneObject SacredGround() => EffectTemplates.Effect("sacredGround", 5f, (effect, root) =>
        {
            ParticleSystem ring = ParticlePresets.Shock(root, Color.FromBytes(255, 214, 130, 130), 3f, 4.5f);
            ring.EndSize = 1.1f;
            ring.Colors = [new(1f, 1f, 1f, 0f), Color.White, Color.White, new(1f, 1f, 1f, 0f)];
            effect
                .Burst(ring, 1)
                .Burst(Up(ParticlePresets.Glints(root, Color.FromBytes(255, 226, 160))), 30)
                .Light(new Color(1f, 0.8f, 0.45f), 2f, 4.5f);
        });

    /// <summary>A giant bursts: fire, and flesh and blood over the whole street. What else he was made of is added to it.</summary>
    internal static Effect TearApart(Effect effect, SceneObject root)
    {
        Explode(effect, root, 1.7f);
        return effect
            .Bleed(root, 3f, height: 0.8f)
            .Burst(Lifted(Up(ParticlePresets.Flesh(root, 2.2f)), 0.8f), 40)
            .Burst(Up(ParticlePresets.Embers(root, 1.3f)), 40)
            .Decal(
                ParticleAtlas.Splash,
                ParticleAtlas.SplashKinds,
                2f,
                40f,
                Color.FromBytes(84, 14, 12, 230),
                number: 8,
                spread: 3.6f
            );
    }

    /// <param name="showsBodies">Who is thrown through the fire keeps his relief. A giant must vanish in it unseen.</param>
    internal static void Explode(Effect effect, SceneObject root, float size, bool showsBodies = false)
    {
        ParticleSystem Fire()
        {
            ParticleSystem fire = ParticlePresets.Billows(root, size);
            fire.SoftShare = showsBodies ? 1.2f : fire.SoftShare; // Several thin layers before a body would add up to flat orange.
            return fire;
        }

        effect
            .Burst(Layered(Lifted(ParticlePresets.BlackSmoke(root, 0.8f * size), 1.35f * size), -2), 11, after: 0.04f)
            .Burst(Layered(Up(ParticlePresets.SmokeJets(root, size)), -1), 14)
            .Torn(ParticlePresets.GroundDust(root, EffectTemplates.Earth, 0.6f * size), 10, after: 0.03f)
            .Burst(ParticlePresets.Shock(root, Color.FromBytes(255, 190, 130, 60), size), 1)
            .Burst(Up(Lifted(Fire(), 0.4f * size)), 18, after: 0.015f)
            .Burst(Layered(Lifted(ParticlePresets.Flash(root, 0.7f * size), 0.5f * size), 1), 1)
            .Burst(
                Layered(
                    Lifted(ParticlePresets.Glow(root, Color.FromBytes(255, 140, 50, 100), 3.2f * size, 0.4f), 0.6f * size),
                    1
                ),
                1
            )
            .Burst(Layered(Up(ParticlePresets.Embers(root, size)), 1), 34)
            .Torn(Layered(Up(ParticlePresets.Debris(root, size)), 1), 44)
            .Light(EffectTemplates.Fire, 9f * size, 0.55f, height: 1f)
            .Shake(2.6f * size, 26f * size)
            .Decal(ParticleAtlas.Scorch, 1, 2.6f * size, ParticlePresets.LongerThanABattle);
    }

    /// <summary>The layers of one blast are equally far away, so their order must be given.</summary>
    internal static ParticleSystem Layered(ParticleSystem particles, int order)
    {
        particles.DrawOrder = order;
        return particles;
    }

    internal static ParticleSystem Up(ParticleSystem particles)
    {
        particles.Object.LocalRotation = Angles.LookRotation(Vector3.UnitY);
        return particles;
    }

    internal static ParticleSystem Lifted(ParticleSystem particles, float height)
    {
        particles.Object.LocalPosition = new Vector3(0f, height, 0f);
        return particles;
    }
}
