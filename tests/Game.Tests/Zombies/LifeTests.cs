/*
 * Checks that a zombie dies once, leaves what it should and returns from the pool without traces
 * of its last life. Each test opens its own ZombieArena, takes walkers from a Marksman, ends them
 * by shot, skill or direct despawn, and steps the clock until the outcome can be read. Several
 * tests rest on the pool giving the same object back after Despawn(true), and assert that first,
 * because the comparison means nothing otherwise. Counters and the performance level live in
 * static instances, so they are shared by all that a test spawns.
 */
using System.Numerics;
using System.Reflection;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;
using static SableFen.Game.Zombies.ZombiePart;

namespace SableFen.Game.Tests.Zombies;

/// <summary>How lives end, what a kill leaves, and that the next life knows nothing of the last.</summary>
public sealed class LifeTests
{
    /// <summary>
    /// Ways to kill, keyed by the name shown in the test list. Each acts within a single frame,
    /// without stepping the clock, and most press on after the death or mix two effects, which is
    /// where a death could be counted twice.
    /// </summary>
    private static readonly Dictionary<string, Action<ZombieWalk>> ends = new()
    {
        ["a head shot"] = zombie => Marksman.Hit(zombie, Head, 500),
        ["a volley that empties the body"] = zombie =>
        {
            // The hit empties the body, and the two direct calls stand for the pellets that arrive
            // after it in the same frame.
            Marksman.Hit(zombie, BodyUpper, 500);
            zombie.DeadImmediate(zombie.Object.Position, BodyUpper);
            zombie.DeadImmediate(zombie.Object.Position, BodyUpper);
        },
        ["a flame at the head"] = zombie => Marksman.Hit(zombie, Head, 500, byFlame: true),
        ["a flame at a frozen head"] = zombie =>
        {
            zombie.FreezeZombie();
            Marksman.Hit(zombie, Head, 500, byFlame: true);
        },
        ["two blasts in one frame"] = zombie =>
        {
            // The same blast strikes twice with no step between, so the second finds a zombie
            // whose death has begun but not played.
            zombie.BeHitSkill(
                None,
                AnimSkill.Fire,
                5000,
                zombie.Object.Position,
                Vector3.UnitZ,
                Skill_Type.Fire,
                isRagdoll: true
            );
            zombie.BeHitSkill(
                None,
                AnimSkill.Fire,
                5000,
                zombie.Object.Position,
                Vector3.UnitZ,
                Skill_Type.Fire,
                isRagdoll: true
            );
        },
        ["a blast while it freezes"] = zombie =>
        {
            zombie.FreezeZombie();
            Marksman.Hit(zombie, BodyBelow, 500);
        },
        ["lightning that ticks on"] = zombie =>
        {
            zombie.ReduceHPBySkill(AnimSkill.Lightning, 5000);
            zombie.ReduceHPBySkill(AnimSkill.Lightning, 5000);
        },
        ["a fire that burns it down"] = zombie =>
        {
            // Of 40 points the shot takes 30, and the burning has to take the rest. This death
            // comes from a tick of the fire and not from a hit.
            zombie.curTotalHP = zombie.totalHP = 40;
            Marksman.Hit(zombie, LeftArmBelow, 30, byFlame: true);
        },
    };

    /// <summary>
    /// Only the names go to xUnit, which can list and serialize strings but not delegates. The test
    /// looks the action up again by its key.
    /// </summary>
    public static TheoryData<string> Ends => new(ends.Keys);

    [Theory]
    [MemberData(nameof(Ends))]
    public void Ends_once(string how)
    {
        using var field = new ZombieArena();
        var marksman = new Marksman(field);
        ZombieWalk zombie = marksman.Walker();
        // The count is taken after the walker was sent, so it includes him and must be one lower
        // at the end.
        int died = 0,
            left = 0,
            active = Gameplay.instance.currZombieActive;
        zombie.OnZombieDie += () => died++;
        zombie.OnZombieDestroyed += () => left++;
        ends[how](zombie);
        Assert.True(
            field.Run.StepUntil(() => zombie.isDespawned, 20f),
            $"{zombie.livingState}, {zombie.stateManager?.currentState}"
        );
        // Anything still pending after the despawn gets five more seconds to raise a counter a
        // second time.
        field.Run.StepFor(5f);
        Assert.Equal((1, 1, 1, 1), (died, left, Gameplay.instance.currentZombieDestroyed, ControlResult.zombieKilled));
        Assert.Equal(active - 1, Gameplay.instance.currZombieActive);
    }

    /// <summary>Physics took him out of the middle of his blow, and the next life begins with the same body.</summary>
    [Fact]
    public void Who_fell_while_he_struck_does_not_strike_from_the_pool()
    {
        using var field = new ZombieArena();
        var marksman = new Marksman(field);
        marksman.Player.maxHP = marksman.Player.curHP = 1000;
        field.Game.curSceneID = SceneID.City_Corner;
        // The killing moment moves through the last fifth of a second before the blow in steps of
        // 0.02 s, because the fault would show only if the death falls close to it.
        for (float moment = 0.4f; moment < 0.6f; moment += 0.02f) // The blow lands after 0.6 s.
        {
            ZombieWalk zombie = marksman.Walker(distance: 4f);
            Assert.True(field.Run.StepUntil(() => zombie.stateManager?.currentState == ZombieState.Attack, 10f));
            field.Run.StepFor(moment);
            Marksman.Hit(zombie, BodyUpper, 500);
            // Even for the earliest moment, 0.4 + 0.3 = 0.7 s, the time of the blow has passed
            // when he goes back to the pool.
            field.Run.StepFor(0.3f);
            zombie.Despawn(true);
            // Health is read after the despawn, so only what the next life does in its first half
            // second can change it.
            int health = marksman.Player.curHP;
            Assert.Same(zombie, field.Spawn());
            field.Run.StepFor(0.5f);
            Assert.Equal(health, marksman.Player.curHP);
            // Sending him back leaves the pool as it was, so the following round can expect the
            // same body again.
            zombie.Despawn(true);
        }
    }

    /// <summary>A crippled, burning, frozen, hatless one goes back; who comes out is like a newly made one in every respect.</summary>
    [Fact]
    public void A_pooled_body_remembers_nothing()
    {
        using var field = new ZombieArena();
        var marksman = new Marksman(field);
        ZombieWalk zombie = marksman.Walker(id: 1011);
        // The description is taken before any harm, and the same id is used for both lives, so
        // that values from the table agree and only leftovers can differ.
        HashSet<string> fresh = Describe(zombie);
        // From here to the despawn as many kinds of state as possible are spoiled: fire, a lost
        // hat, a lost leg, ice, slow motion, and some fields set by hand that no hit would reach.
        zombie.BeHitSkill(None, AnimSkill.Fire, 5, zombie.Object.Position, Vector3.UnitZ, Skill_Type.FireEnvir);
        Marksman.Hit(zombie, Hat, 500);
        Marksman.Hit(zombie, LeftLegBelow, zombie.curLLegHP);
        zombie.misspart = LeftLegBelow;
        field.Run.StepFor(2f);
        zombie.FreezeZombie();
        zombie.SetSlowMotion(0.02f);
        field.Run.StepFor(0.3f);
        zombie.isARBonus = true;
        zombie.baseScore = 7;
        zombie.isAnimPause = true;
        zombie.Despawn(true);
        field.Run.StepFor(1f);
        ZombieWalk next = marksman.Walker(id: 1011);
        Assert.Same(zombie, next);
        // Entries read "name value", so a field with a changed value appears as an entry that the
        // fresh set lacks, and the failure names it.
        Assert.Empty(Describe(next).Except(fresh));
        // The hat belongs to the equipment, not to the plain fields that Describe reads, and needs
        // a check of its own.
        Assert.True(next.zombieEquipment!.hasHat);
    }

    [Fact]
    public void What_still_waited_for_a_dead_one_does_not_fall_on_the_next()
    {
        using var field = new ZombieArena();
        var marksman = new Marksman(field);
        ZombieWalk zombie = marksman.Walker(id: 1011);
        zombie.BeHitSkill(None, AnimSkill.Fire, 5000, zombie.Object.Position, Vector3.UnitZ, Skill_Type.Fire, isRagdoll: false);
        // Long enough to be dead, but too short for the death to have run its course, so its
        // delayed steps are still waiting when the body is pooled.
        field.Run.StepFor(0.6f);
        Assert.True(zombie.isDead());
        Assert.False(zombie.navObstacle is { On: true, Object.ActiveInScene: true }, "others must go round a corpse");
        zombie.Despawn(true);
        // The next life uses the default id, which has no hat, so a hat left over from 1011 would
        // show.
        ZombieWalk next = marksman.Walker();
        Assert.Same(zombie, next);
        Assert.False(next.zombieEquipment!.hasHat);
        // Eight seconds are given for any leftover step of the first death to strike the living
        // one, and the counts below must stay at one.
        field.Run.StepFor(8f);
        Assert.False(next.isDead() || next.isDespawned);
        Assert.Equal((1, 1), (Gameplay.instance.currentZombieDestroyed, ControlResult.zombieKilled));
    }

    [Fact]
    public void Blood_lies_under_a_body_for_as_long_as_the_body()
    {
        using var field = new ZombieArena();
        DummyZombie.AddGround();
        ZombieWalk zombie = new Marksman(field).Walker();
        zombie.BeHitSkill(None, AnimSkill.Fire, 5000, zombie.Object.Position, Vector3.UnitZ, Skill_Type.Fire, isRagdoll: false);
        field.Run.StepFor(60f);
        // Despawned does not mean gone: the body still lies there and counts as a corpse, with its
        // blood under it.
        Assert.Equal((true, 1), (zombie.isDespawned, Gameplay.instance.total_corpses));
        Particle pool = Find.One<BloodPool>()!.Object.GetBelow<ParticleSystem>()!.Particles[0];
        Assert.True(pool is { Size: > 1f, Color.A: > 0.8f }, $"{pool.Size} {pool.Color}");
        Assert.InRange(Vector3.Distance(pool.Position, zombie.Object.Position), 0f, 1.5f);

        // Clearing the pool removes the body, and the blood must follow within two seconds.
        VSystem.instance.zombilePool.ClearPool();
        field.Run.StepFor(2f);
        Assert.Null(Find.One<BloodPool>());
    }

    /// <summary>Of too many, those go at once whom nobody sees. Before the player's eyes, only far too many do, and sink whole and slowly.</summary>
    [Theory]
    [InlineData(-9f, 9, 6, 0f)]
    [InlineData(9f, 9, 9, 0f)]
    [InlineData(9f, 12, 10, 6f)]
    public void Of_too_many_some_go(float ahead, int fallen, int stay, float seconds)
    {
        using var field = new ZombieArena();
        DummyZombie.AddGround();
        new SceneObject("View") { Position = new Vector3(0f, 1.7f, 0f) }.Add<Camera>();
        var marksman = new Marksman(field);
        List<ZombieWalk> dead = [.. Enumerable.Range(0, fallen).Select(_ => marksman.Walker())];
        foreach ((int i, ZombieWalk zombie) in dead.Index())
        {
            // They lie in rows of six, 1.8 apart, with 2.5 between the rows. Number 7 lies at X
            // -2.7 in the second row, at 11.5 for a start of 9. A start of -9 puts both rows
            // behind the camera, at -9 and -6.5.
            zombie.Object.Position = new Vector3(i % 6 * 1.8f - 4.5f, 0f, ahead + i / 6 * 2.5f);
            zombie.BeHitSkill(None, AnimSkill.Fire, 5000, default, Vector3.UnitZ, Skill_Type.Fire, isRagdoll: false);
        }

        var sinking = new Dictionary<ZombieWalk, (float Since, float Last, float Height)>();
        // The materials are noted while all bodies still have their mesh, to show later that a
        // sinking one keeps its own and is not dissolved.
        Material[] cloth = [.. dead.Select(Cloth)];
        field.Run.StepUntil(
            () =>
            {
                // A body without meshes has been taken away. It must be skipped, as Cloth would
                // throw on an empty list.
                foreach ((int i, ZombieWalk zombie) in dead.Index().Where(one => one.Item.skinnedMesh.Count > 0))
                {
                    Assert.Same(cloth[i], Cloth(zombie));
                    if (zombie.Object.Get<ZombieDissolve>() is { Gone: > 0f })
                    {
                        // The first time is kept while the last time and the height are
                        // overwritten, so each entry ends with how long the body sank and how deep
                        // it was when last seen.
                        float since = sinking.TryGetValue(zombie, out var before) ? before.Since : Clock.Time;
                        sinking[zombie] = (since, Clock.Time, zombie.Object.Get<Armature>()![Bip.Spine].Position.Y);
                    }
                }

                // The condition never holds, so the clock runs the full 25 s and the result of
                // StepUntil is of no use.
                return false;
            },
            25f
        );
        Assert.Equal(stay, dead.Count(zombie => zombie.skinnedMesh.Count > 0));
        // Unseen ones go without sinking: of 9 behind the camera 3 vanish and none is recorded. Of
        // 12 in view 2 go, and both must appear here.
        Assert.Equal(seconds > 0f ? fallen - stay : 0, sinking.Count);
        Assert.All(sinking.Values, one => Assert.InRange(one.Height, -0.8f, -0.25f));
        // Assert.All passes on an empty collection, so these two lines say something only in the
        // case where bodies sink; the count above guards that.
        Assert.All(sinking.Values, one => Assert.InRange(one.Last - one.Since, seconds, 10f));
    }

    private static Material Cloth(ZombieWalk zombie) => zombie.skinnedMesh.Single().Get<SkinnedRenderer>()!.Material!;

    /// <summary>From a landing the tables know no way to a death: who is killed there must not stay as a corpse that stands.</summary>
    [Theory]
    [InlineData(PerformanceLevel.High)]
    [InlineData(PerformanceLevel.Low)]
    public void Whoever_has_no_clip_to_die_by_falls_all_the_same(PerformanceLevel level)
    {
        using var field = new ZombieArena();
        DummyZombie.AddGround();
        DeviceInfo.instance.performanceLevel = level;
        ZombieWalk zombie = new Marksman(field).Walker();
        // Without its animation manager the state manager can find no clip for the death, which
        // stands in for a state from which the tables lead nowhere.
        zombie.stateManager!.animManager = null;
        zombie.BeHitSkill(None, AnimSkill.Fire, 5000, zombie.Object.Position, Vector3.UnitZ, Skill_Type.Fire, isRagdoll: false);
        field.Run.StepFor(2.5f);
        // The neck near the ground shows that he lies, whichever way he was brought down at this
        // performance level.
        Assert.InRange(zombie.Object.Get<Armature>()![Bip.Neck].Position.Y, 0f, 0.4f);
    }

    /// <summary>A clip would end inside it.</summary>
    [Theory]
    [InlineData(0.05f, false)]
    [InlineData(0.35f, true)]
    public void On_weak_devices_too_nobody_falls_into_a_box(float height, bool isThrown)
    {
        using var field = new ZombieArena();
        DummyZombie.AddGround();
        DeviceInfo.instance.performanceLevel = PerformanceLevel.Low;
        ZombieWalk zombie = new Marksman(field).Walker();
        new SceneObject("Box")
        {
            // Lifted by half its height, the box stands on the ground: at 0.35 its centre is at
            // 0.175. It lies 1.1 along Z, where the falling body would come down.
            LocalPosition = zombie.Object.Position + new Vector3(0f, height / 2f, 1.1f),
            LocalScale = new Vector3(0.8f, height, 0.5f),
            Layer = GlobalLayers.Ground,
        }.Add<BoxCollider>();
        Marksman.Hit(zombie, Head, 5000);
        field.Run.StepFor(1f);
        // A box of 0.05 is low enough for the clip, but one of 0.35 calls for a ragdoll even on a
        // weak device.
        Assert.Equal(isThrown, zombie.myRagdoll != null);
    }

    [Fact]
    public void A_lost_leg_makes_it_crawl_and_a_broken_shield_makes_it_walk()
    {
        using var field = new ZombieArena();
        var marksman = new Marksman(field);
        ZombieWalk carrier = marksman.Walker(ShieldCarrier(field), ZombieModel.Policeman);
        Assert.IsType<ZombieShieldStateManager>(carrier.stateManager);
        int health = carrier.curTotalHP;
        SceneObject shield = carrier.zombieEquipment!.ShieldObject!;
        // One point less than the shield has must leave it whole, and the single point after it
        // breaks it, so the limit is met exactly.
        Marksman.Hit(carrier, Shield, shield.Get<Equipment>()!.curHP - 1);
        Assert.True(carrier.zombieEquipment.hasShield);
        Marksman.Hit(carrier, Shield, 1);
        Assert.False(carrier.zombieEquipment.hasShield);
        // The shield takes its damage alone: the body has lost nothing, and the broken shield no
        // longer hangs on him.
        Assert.Equal((health, null), (carrier.curTotalHP, shield.Parent));
        Assert.True(
            field.Run.StepUntil(
                () => carrier.stateManager is ZombieWalkStateManager && carrier.stateManager.currentState == ZombieState.Move,
                5f
            )
        );

        Marksman.Hit(carrier, RightLegBelow, carrier.curRLegHP);
        Assert.True(field.Run.StepUntil(() => carrier.stateManager is ZombieCrawlStateManager, 5f));

        // One that falls with its shield must not get up again to walk when it lets go.
        ZombieWalk other = marksman.Walker(ShieldCarrier(field), ZombieModel.Policeman);
        // The leg goes while the shield is still held, so two changes of state manager compete,
        // and crawling must win.
        Marksman.Hit(other, RightLegBelow, other.curRLegHP);
        Assert.True(field.Run.StepUntil(() => other.stateManager is ZombieCrawlStateManager, 5f));
        // Three seconds let the shield drop and any late switch to walking happen before the
        // manager is looked at again.
        field.Run.StepFor(3f);
        Assert.IsType<ZombieCrawlStateManager>(other.stateManager);
        Assert.False(other.zombieEquipment!.hasShield);
    }

    [Fact]
    public void The_killing_shot_throws_it_back()
    {
        using var field = new ZombieArena();
        var marksman = new Marksman(field);
        DeviceInfo.instance.performanceLevel = PerformanceLevel.High;
        ZombieWalk zombie = marksman.Walker(distance: 9f);
        Vector3 stood = zombie.Object.Position;
        // The push points along +Z, away from the player's end, and strikes at 1.3 above the
        // ground.
        zombie.BeHit(5000, BodyUpper, stood + new Vector3(0f, 1.3f, 0f), Vector3.UnitZ * 20f, false, false, false, false);
        Assert.True(field.Run.StepUntil(() => zombie.myRagdoll != null, 1f));
        field.Run.StepFor(1.5f);
        Vector3 pelvis = zombie.Object.Get<Armature>()!["Bip001 Pelvis"].Position;
        // Both parts are needed: further back by more than 0.4 shows the throw, and a pelvis below
        // 0.6 shows that he is down and not just pushed.
        Assert.True(pelvis.Z > stood.Z + 0.4f && pelvis.Y < 0.6f, $"stood at {stood}, lies at {pelvis}");
    }

    [Fact]
    public void Beyond_the_reach_of_the_gun_it_falls_where_it_stood()
    {
        using var field = new ZombieArena();
        var marksman = new Marksman(field);
        DeviceInfo.instance.performanceLevel = PerformanceLevel.High;
        // The walker stands at 9, beyond this reach of 5, so even a strong device must let the
        // clip play and make no ragdoll.
        marksman.Gun.gunConfig!.ragdollDistance = 5;
        ZombieWalk zombie = marksman.Walker(distance: 9f);
        Marksman.Hit(zombie, BodyUpper, 5000);
        Assert.True(field.Run.StepUntil(() => zombie.isDestroying, 5f));
        Assert.Null(zombie.myRagdoll);

        // The body lies for 0.8 s after its clip.
        float fallen = Clock.Time;
        Assert.True(field.Run.StepUntil(() => zombie.isDespawned, 10f));
        Assert.Equal(zombie.timeDestroying + 0.8f, Clock.Time - fallen, 0.05f);
    }

    [Fact]
    public void What_cannot_be_spawned_is_logged_and_skipped()
    {
        using var field = new ZombieArena();
        ConfigZombie table = field.Game.GetConfigZombie();
        // The row itself is changed to name equipment that does not exist. The zombie must still
        // come and walk, only without the hat.
        table.GetZombieRecord(1011)!.hatId = 999;
        ZombieWalk zombie = field.Send(new Vector3(0f, 0f, 9f), id: 1011);
        Assert.True(field.Run.StepUntil(() => zombie.stateManager?.currentState == ZombieState.Move, 5f));
        Assert.False(zombie.zombieEquipment!.hasHat);
        TestLog.ExpectError("Zombie 1011 goes without its Hat: there is no equipment 999");
        // The two refusals differ: first a known id with the model Nurse, then the model Homeless
        // with an id that has no record. Both return null and log an error naming the culprit.
        Assert.Null(field.Game.zombilePool.SpawnZombieType(ZombieModel.Nurse, 1011, default, true, 1f));
        Assert.Null(field.Game.zombilePool.SpawnZombieType(ZombieModel.Homeless, 123456, default, true, 1f));
        TestLog.ExpectError("Nurse");
        TestLog.ExpectError("123456");
    }

    private static int ShieldCarrier(ZombieArena field) =>
        field.Game.GetConfigZombie().records.Find(row => row.shieldId == 401)!.zombieId;

    /// <summary>All that can be read off it and does not change with time, place or chance.</summary>
    private static HashSet<string> Describe(ZombieWalk zombie)
    {
        // Fields left out by name because they differ between two sound lives. The names are plain
        // strings, so whoever renames such a field must change it here too, or it enters the
        // comparison.
        string[] own =
        [
            "uuid",
            "isNavMoving",
            "timeStartBehavior",
            "moveDelay",
            "stopDelay",
            "countFrameCheckDead",
            "indexShowHPBar",
            "immortal_Timer",
        ];
        // Reads public instance fields, inherited ones included, if they are primitive or enums. A
        // new field of that kind is covered without further work, while private fields,
        // properties, vectors and references are not seen.
        return typeof(ZombieWalk)
            .GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Where(field => (field.FieldType.IsPrimitive || field.FieldType.IsEnum) && !own.Contains(field.Name))
            .Select(field => $"{field.Name} {field.GetValue(zombie)}")
            .ToHashSet();
    }
}
