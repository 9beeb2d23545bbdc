/*
 * Checks the effect pool through EffectPoolManager: how effects are spawned, come back by time or
 * by hand and are handed out again, and what blasts, spit, health bars and bullet holes then show.
 * Reuse is the thread through many tests, because a returned object must carry nothing of its
 * earlier life into the next. A test spawns by path, sets the position, steps its own run and
 * reads particles or sprites. Time moves only with those steps, so the waits are exact to about a
 * step.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Tests.Fx;

public sealed class EffectPoolTests : IDisposable
{
    private const string Blast = "Effects/FX Explosion MiniGrenades";

    /// <summary>
    /// Field initialisers run in written order, so the run stands before the first scene object is
    /// made and the manager is asked for last. Keep that order when adding a field.
    /// </summary>
    private readonly Run run = new();
    private readonly VSystem system = new SceneObject("System").Add<VSystem>();
    private readonly EffectPoolManager effects = EffectPoolManager.instance;

    public void Dispose() => run.Dispose();

    [Fact]
    public void An_effect_begins_where_it_was_put_returns_and_is_used_again()
    {
        SceneObject first = effects.SpawnEff(Blast)!;
        // The position is set only after the spawn. The flash must still appear at 5, so emission
        // has to wait for the first step.
        first.Position = new Vector3(5f, 0f, 9f);
        run.Step();
        ParticleSystem flash = first.Child("Flash")!.Get<ParticleSystem>()!;
        Assert.Equal(5f, Assert.Single(flash.Particles.ToArray()).Position.X, 0.2f);

        run.StepFor(first.Get<DestroyThisTimed>()!.destroyTime + 0.1f);
        Assert.False(first.ActiveInScene);
        SceneObject again = effects.SpawnEff(Blast)!;
        Assert.Same(first, again);
        // No step has run since the second spawn, so a particle found here could only come from
        // the earlier life.
        Assert.Empty(flash.Particles.ToArray());
        // The first object is out again, so the pool has to hand over a different one.
        Assert.NotSame(first, effects.SpawnEff(Blast));
    }

    [Fact]
    public void The_time_of_an_earlier_life_does_not_end_the_next()
    {
        SceneObject effect = effects.SpawnEff(Blast)!;
        float life = effect.Get<DestroyThisTimed>()!.destroyTime;
        run.StepFor(life - 0.5f);
        effects.DeSpawnEff(effect);
        Assert.Same(effect, effects.SpawnEff(Blast));
        // The earlier life had 0.5 s left when it was cut short. Were its timer still running, the
        // effect would vanish within this second.
        run.StepFor(1f);
        Assert.True(effect.ActiveInScene);
        run.StepFor(life);
        Assert.False(effect.ActiveInScene);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_blast_tears_lumps_out_of_dry_ground_only(bool isWater, bool isHatch)
    {
        new SceneObject("Ground") { LocalPosition = new Vector3(0f, -0.5f, 0f), Layer = GlobalLayers.Ground }.Add<BoxCollider>(
            box => box.Size = new Vector3(9f, 1f, 9f)
        );
        // The ground's top lies at 0 and the water at -0.1, just beneath it. Covers gives the same
        // answer for every point, so the flag alone decides whether the blast is over water.
        new SceneObject("Water").Add<OpenWater>(water => (water.Level, water.Covers) = (-0.1f, _ => isWater));
        new SceneObject("Hatch") { Active = isHatch }.Add<OpenShaft>(shaft => shaft.Size = Vector2.One);
        SceneObject blast = effects.SpawnEff(Blast)!;
        run.StepFor(0.1f);
        Assert.Equal(isWater || isHatch, blast.Child("Debris")!.Get<ParticleSystem>()!.Particles.IsEmpty);
        // Embers fly in all three cases, which proves that the blast did go off where the debris
        // is missing.
        Assert.False(blast.Child("Embers")!.Get<ParticleSystem>()!.Particles.IsEmpty);
    }

    [Fact]
    public void What_a_blast_in_the_air_throws_does_not_land_on_the_ground_of_an_earlier_one()
    {
        const float Roof = 6f;
        new SceneObject("Roof")
        {
            LocalPosition = new Vector3(0f, Roof - 0.5f, 0f),
            Layer = GlobalLayers.Ground,
        }.Add<BoxCollider>(box => box.Size = new Vector3(4f, 1f, 4f));
        SceneObject blast = effects.SpawnEff(Blast)!;
        // The roof's top is exactly at 6, the height of this blast, so its lumps have a floor to
        // land on there.
        blast.Position = new Vector3(0f, Roof, 0f);
        run.StepFor(0.2f);
        ParticleSystem debris = blast.Child("Debris")!.Get<ParticleSystem>()!;
        Assert.All(debris.Particles.ToArray(), lump => Assert.True(lump.Position.Y > Roof));

        effects.DeSpawnEff(blast);
        Assert.Same(blast, effects.SpawnEff(Blast));
        // At x = 50 the roof, 4 wide, is far away and nothing lies below. If the reused effect
        // kept its old landing height, lumps would be held at 6 or above, although they start near
        // 2.
        blast.Position = new Vector3(50f, 2f, 0f);
        run.StepFor(0.1f);
        // Assert.All passes on an empty list, so this line makes sure there are lumps to judge.
        Assert.NotEmpty(debris.Particles.ToArray());
        Assert.All(debris.Particles.ToArray(), lump => Assert.True(lump.Position.Y < Roof));
    }

    [Fact]
    public void No_two_bursts_leave_the_same_marks()
    {
        new SceneObject("Ground") { LocalPosition = new Vector3(0f, -0.5f, 0f), Layer = GlobalLayers.Ground }.Add<BoxCollider>(
            box => box.Size = new Vector3(40f, 1f, 40f)
        );
        effects.SpawnEff("Effects/Ef_ZombieBoomExplosion_01");
        effects.SpawnEff("Effects/Ef_ZombieBoomExplosion_01");
        run.StepFor(0.1f);
        // Both bursts go off at the same place and write into one shared particle system, so its
        // list holds the marks of both.
        Particle[] marks = Find.Named("Decals")!.Get<ParticleSystem>()!.Particles.ToArray();
        Assert.True(marks.Length > 10);
        // Rotations are compared exactly: a pattern used twice would give pairs of equal values
        // and a smaller count.
        Assert.Equal(marks.Length, marks.DistinctBy(mark => mark.Rotation).Count());
    }

    /// <summary>It is used again, and a picture that one has seen before is no liquid.</summary>
    [Fact]
    public void Spit_falls_elsewhere_each_time_and_never_on_the_aim()
    {
        Vector3[] Fall()
        {
            SceneObject spit = effects.SpawnEff("Effects/AcidGreen")!;
            run.Step();
            Vector3[] places =
            [
                .. spit.GetAllBelow<Sprite>()
                    .Where(drop => drop.Object.Name.StartsWith("Drop"))
                    .Select(drop => drop.Object.LocalPosition),
            ];
            // Handing the effect back lets the second call get the same object, which is the case
            // where old places could return.
            effects.DeSpawnEff(spit);
            return places;
        }

        Vector3[] first = Fall(),
            second = Fall();
        Assert.NotEmpty(first);
        // The places are local to the effect, so the length is the distance from the aim at its
        // centre.
        Assert.All(first.Concat(second), place => Assert.True(place.Length() > 150f, $"{place}"));
        Assert.Empty(first.Intersect(second));
    }

    [Fact]
    public void An_unknown_effect_is_logged_each_time_and_the_game_goes_on()
    {
        Assert.Null(effects.SpawnEff("Effects/Nothing"));
        Assert.Null(effects.SpawnEff("Effects/Nothing"));
        Assert.Null(effects.SpawnEff((EffectID)9999, Vector3.Zero));
        // The count is taken before InitEff, so whatever that call logs does not disturb it. The
        // call itself only has to return without throwing.
        Assert.Equal(2, TestLog.Warnings.Count(line => line.Contains("\"Effects/Nothing\"")));
        effects.InitEff("Effects/Nothing", 3);
        var stranger = new SceneObject("Stranger");
        // The pool never gave this object out and has no place for it, so it is destroyed instead
        // of kept.
        effects.DeSpawnEff(stranger);
        Assert.True(stranger.IsDestroyed);
    }

    [Fact]
    public void Every_effect_of_the_tables_can_be_preloaded()
    {
        Assert.All(Enum.GetValues<EffectID>(), id => Assert.NotEqual("", VUtil.GetPathEffByID((int)id)));
        Assert.All(ConfigManager.instance.configEff.GetAllConfig().Where(row => row.type == "eff"), row =>
            Assert.True(Templates.Has(row.path), row.path)
        );
        // The step columns hold names relative to the row's folder. An empty column means that the
        // row has no such step and is skipped.
        Assert.All(
            ConfigManager
                .instance.configSkillSpAbEff.GetAllConfig()
                .SelectMany(row =>
                    new[] { row.Step1, row.Step2, row.Step3, row.Step4, row.Step5, row.Step6 }
                        .Where(step => step.Length > 0)
                        .Select(step => row.Folder + step)
                ),
            path => Assert.True(Templates.Has(path), path)
        );

        effects.InitAllResource();
        Assert.DoesNotContain(effects.Object.Root.GetAllBelow<Effect>(), effect => effect.Object.ActiveInScene);
        Assert.Empty(ObjectPool.Named(nameof(EffectPoolManager)).Busy);
    }

    [Theory]
    [InlineData(ShowHPType.Total, 0.5f, 2f)]
    [InlineData(ShowHPType.Hat, 0f, 0.1f)]
    [InlineData(ShowHPType.Victim, 0.5f, 5f)]
    [InlineData(ShowHPType.Victim, 0f, 1f)]
    public void A_health_bar_stays_for_its_time_after_the_last_value(ShowHPType type, float value, float seconds)
    {
        var zombie = new SceneObject("Zombie");
        effects.ShowHPBarZB(zombie, 0.9f, type);
        run.StepFor(0.05f);
        HealthBar bar = Assert.Single(Find.All<HealthBar>());
        effects.ShowHPBarZB(zombie, value, type);
        // A value below zero must not open a bar for the other object, so the first bar is still
        // the only one.
        effects.ShowHPBarZB(new SceneObject("Other"), -0.1f, type);
        Assert.Same(bar, Assert.Single(Find.All<HealthBar>()));

        // The first value is 0.05 s older than the last. Had its time counted on, the bar would be
        // 0.01 s past its end at the next check; counted from the last value it has 0.04 s left.
        run.StepFor(seconds - 0.04f);
        Assert.True(bar.Object.ActiveInScene);
        run.StepFor(0.1f);
        Assert.False(bar.Object.ActiveInScene);
    }

    /// <summary>An empty bar over somebody who walks on looks like a fault.</summary>
    [Theory]
    [InlineData(0f, 0f)]
    [InlineData(0.001f, 2f)]
    public void Whoever_lives_shows_a_part_of_his_bar(float health, float units)
    {
        effects.ShowHPBarZB(new SceneObject("Zombie"), health, ShowHPType.Total);
        Sprite filling = Find.One<HealthBar>()!.zombieHP.Filling!;
        // Fill times width is the length drawn. A health of 0.001 must still give 2 to 4 units,
        // while for 0 the range shrinks to exactly 0.
        Assert.InRange(filling.Fill * filling.Width, units, units * 2f);
    }

    [Fact]
    public void Holes_are_shot_one_after_the_other()
    {
        SceneObject?[] holes = [.. new[] { 0f, 0.2f, 0.4f }.Select(delay => effects.ShowHoldBullet(Vector3.Zero, 0f, 5f, delay))];
        Assert.Equal(3, holes.Distinct().Count());
        for (int shown = 1; shown <= 3; shown++)
        {
            // The checks fall at 0.1, 0.3 and 0.5 s, midway between the delays of 0, 0.2 and 0.4
            // s, so a step more or less does not change the count.
            run.StepFor(0.1f);
            Assert.Equal(shown, holes.Count(hole => hole!.Get<HoleBulletEff>()!.hole1.Alpha > 0f));
            run.StepFor(0.1f);
        }
    }

    /// <summary>
    /// The first half second fills pools and lists; after it nothing may be allocated. Now and then the runtime itself takes some
    /// kilobytes to compile a method, so the best of three rounds counts.
    /// </summary>
    [Fact]
    public void Thirty_effects_at_once_leave_no_garbage()
    {
        Assert.Equal(0, Enumerable.Range(0, 3).Min(_ => Garbage()));

        long Garbage()
        {
            for (int i = 0; i < 30; i++)
            {
                effects.SpawnEff(i % 2 == 0 ? Blast : "Effects/EF_BodyExplosion_0001");
            }

            run.StepFor(0.6f);
            // The counter covers this thread only. The despawn comes after the second reading, so
            // its cost stays out, and it refills the pool for the next round.
            long before = GC.GetAllocatedBytesForCurrentThread();
            run.StepFor(0.5f);
            long allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            ObjectPool.Named(nameof(EffectPoolManager)).DespawnAll();
            return allocated;
        }
    }
}
