/*
 * Puts one of three giant bosses into a mission written for the test and follows his fight step by
 * step. `Begin` writes the mission, sets the gun levels and enters; `Meet` also waits for the boss
 * and, if nobody is to shoot, gives the player a huge store of health. From then on `Lost` tells
 * how often the player was hit, in multiples of the boss's damage. The tests wait for states with
 * `Until`, `Await` and `Next`, and interfere through `Loses`, `Marksman.Hit` and `ShootDown`, so
 * the order of their lines is the order of the fight.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Tests.Battle;

/// <summary>The Quarryman, the Butcher and the Stevedore on Fish Lane, through all that they do.</summary>
public sealed class GiantBattleTests : CampaignBattle
{
    private const int Mission = 1102,
        Gate = 7,
        Quarryman = 1090,
        Butcher = 1210,
        Stevedore = 1270;

    /// <summary>Added to an id: the same boss four districts on, where the first gun no longer does.</summary>
    private const int Later = 4000;

    private const int Plenty = 100000;

    /// <summary>
    /// Means something only after `Meet` without a level, which sets the health to `Plenty`.
    /// </summary>
    private static int Lost => Plenty - System.player!.curHP;

    [Theory]
    [InlineData(Quarryman + Later, 0, Gameplay.Outcome.Lost)]
    [InlineData(Quarryman, 5, Gameplay.Outcome.Won)]
    [InlineData(Butcher + Later, 0, Gameplay.Outcome.Lost)]
    [InlineData(Butcher, 5, Gameplay.Outcome.Won)]
    [InlineData(Stevedore + Later, 0, Gameplay.Outcome.Lost)]
    [InlineData(Stevedore, 5, Gameplay.Outcome.Won)]
    public void He_falls_to_a_good_gun_and_not_to_a_weak_one(int id, int level, Gameplay.Outcome end)
    {
        ZombieGiant boss = Meet<ZombieGiant>(id, level);
        Until(() => Gameplay.instance.IsDecided, 400f);
        Assert.True(
            Gameplay.instance.Result == end,
            $"{boss.curTotalHP} of {boss.totalHP}, player {System.player!.curHP}, {Clock.Time} s"
        );
    }

    [Theory]
    [InlineData(Butcher, "three clear stands")]
    [InlineData(Stevedore, "three clear rows")]
    public void At_a_post_without_his_stands_the_battle_is_lost(int id, string told)
    {
        // Eight areas on from the usual one the stands are missing; the battle has to be decided
        // by that alone, and the error in the log is expected.
        Begin(id, Gate + 8, null);
        Until(() => Gameplay.instance.IsDecided);
        Assert.Equal(Gameplay.Outcome.Lost, Gameplay.instance.Result);
        TestLog.ExpectError($"the place has no {told}");
    }

    [Fact]
    public void The_quarryman_throws_two_stones_in_turn_and_then_strikes()
    {
        ZombieBoss1 boss = Meet<ZombieBoss1>(Quarryman);
        // His armour takes the whole hit, so his health stays as it was.
        Assert.Equal(0, Loses(boss, ZombiePart.BodyUpper));
        Await(boss, ZombieState.Throw);
        boss.protector = null;
        // While he throws, his lower body is a weak point: a hit of 30 costs 60 there and 30 on
        // the leg. Once the stone has left him, the same hit costs 30 again.
        Assert.Equal((60, 30), (Loses(boss, ZombiePart.BodyBelow), Loses(boss, ZombiePart.LeftLegUpper)));
        OBThrowByZombie first = InFlight(boss.stones[0]);
        Assert.Equal(30, Loses(boss, ZombiePart.BodyBelow));
        Until(() => first.isDead);
        Assert.Equal(boss.damage, Lost);

        OBThrowByZombie second = InFlight(boss.stones[1]);
        // Freezing him slows his stone as well: it creeps on by at most 0.2 in a second, but does
        // not stand still.
        boss.FreezeZombie();
        Vector3 held = second.Object.Position;
        Run.Current.StepFor(1f);
        Assert.InRange(Vector3.Distance(held, second.Object.Position), 0.01f, 0.2f);
        boss.UnfreezeZombie();
        ShootDown(second);
        Run.Current.StepFor(3f);
        // The second stone was shot down, so only the first has hurt, and the index is back at 0
        // after two throws.
        Assert.Equal((boss.damage, 0), (Lost, boss.indexStone));

        Await(boss, ZombieState.Attack, 60f);
        Assert.InRange(boss.Object.Position.Length(), 4f, 4.4f);
        Run.Current.StepFor(0.5f);
        // Half a second into the attack the blow has yet to land; within the next two seconds it
        // does so, once.
        int before = Lost;
        Run.Current.StepFor(2f);
        Assert.Equal(before + boss.damage, Lost);
    }

    [Fact]
    public void The_quarryman_comes_with_the_hospital_and_finds_his_way_down_the_bay()
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        Enter(5115, plays: false);
        Until(
            () =>
            {
                System.player!.curHP = System.player.maxHP;
                // Once in 60 frames everybody but the boss loses all the health he has left, so
                // that the way is clear and the waves go on until the boss comes.
                if (Clock.Frame % 60 == 0)
                {
                    // Who strikes the player stands in everybody's way.
                    Living
                        .FindAll(one => one != System.boss)
                        .ForEach(one => one.ReduceHPBySkill(AnimSkill.Fire, one.curTotalHP));
                }

                return System.boss is ZombieBoss1 { State: ZombieState.Attack };
            },
            300f
        );
    }

    [Fact]
    public void Broken_armour_costs_the_quarryman_his_throw_and_two_metres()
    {
        ZombieBoss1 boss = Meet<ZombieBoss1>(Quarryman);
        Await(boss, ZombieState.Throw);
        Run.Current.StepFor(1f);
        float distance = boss.Object.Position.Length();
        // One point more than his armour holds, which breaks it in the middle of the throw.
        Marksman.Hit(boss, ZombiePart.LeftLegUpper, boss.armor + 1);
        Await(boss, ZombieState.BeHit);
        Await(boss, ZombieState.Idle);
        // He has been pushed back, and the stone that he was about to throw is gone.
        Assert.InRange(boss.Object.Position.Length() - distance, 1.2f, 2.2f);
        Assert.DoesNotContain(boss.stones, stone => stone.ActiveInScene);
        Assert.False(boss.Object.Get<ArmourPieces>()!.Pieces.Active);
    }

    [Fact]
    public void The_butcher_throws_from_three_stands_and_strikes_from_the_fourth()
    {
        ZombieBossButcher boss = Meet<ZombieBossButcher>(Butcher);
        ButcherPositionManager stands = ButcherPositionManager.instance!;
        Assert.Equal(stands.AppearPos!.Position, boss.Object.Position);
        boss.protector = null;
        SkinnedRenderer skin = boss.Object.GetBelow<SkinnedRenderer>()!;
        // No stand has this index, so the first leap cannot count as one onto the same spot.
        int last = -1;
        for (int leap = 1; leap <= 8; leap++)
        {
            Await(boss, ZombieState.Move);
            float top = 0f,
                aboveShadow = 0f;
            // The top must be above 0 before an attack ends the wait, so a leap has really been
            // seen. The skin's `Aloft` has to reach the same height and be 0 again on landing.
            Until(() =>
            {
                top = MathF.Max(top, boss.Object.Position.Y);
                aboveShadow = MathF.Max(aboveShadow, skin.Aloft);
                return top > 0f && boss.State == ZombieState.Attack;
            });
            // Leaps 4 and 8 lead to the near stand, index 0, where he uses the knife and his head
            // is a weak point; the other six lead to a throw, and never twice running to the same
            // stand.
            bool isNear = leap % 4 == 0;
            Assert.Equal(boss.jump_height, top, 0.05f);
            Assert.Equal((top, 0f), (aboveShadow, skin.Aloft));
            Assert.Equal(stands.MovingCheckPoint[boss.jumpIndex].Position, boss.Object.Position);
            Assert.Equal(
                (isNear, isNear, false),
                (boss.jumpIndex == 0, boss.animator!.IsIn("AttackKnife"), boss.jumpIndex == last)
            );
            Assert.Equal(isNear, boss.weakpoints.HasWeak(ZombiePart.Head));
            last = boss.jumpIndex;
            if (leap == 5)
            {
                ShootDown(InFlight(boss.goPoisons[boss.indexPoison]));
            }
        }

        Await(boss, ZombieState.Idle);
        // Six throws and two strikes make eight, less the one shot down at leap 5.
        Assert.Equal(7 * boss.damage, Lost);
    }

    [Fact]
    public void The_butcher_feels_his_broken_armour_only_when_he_has_landed_and_crushes_who_stands_there()
    {
        ZombieBossButcher boss = Meet<ZombieBossButcher>(Butcher);
        Await(boss, ZombieState.Move);
        // A point 0.6 beyond his landing place on the line from the origin: for a landing at (0,
        // 0, 10) it is (0, 0, 10.6).
        Vector3 behind = boss.jump_to + Vector3.Normalize(boss.jump_to) * 0.6f;
        ZombieBase walker = System
            .zombilePool.SpawnZombieType(ZombieModel.Homeless, 1010, new Vector3(1000f), true, 1f)!
            .Get<ZombieBase>()!;
        // So slow that he is still under the boss when he lands.
        walker.SetOriginalSpeed(0.3f);
        walker.SetAction("0");
        walker.StartAction(AppearanceType.Normal, behind, 180f);
        Marksman.Hit(boss, ZombiePart.BodyUpper, boss.armor + 1);
        Run.Current.StepFor(1f);
        // The armour breaks in the air, but he finishes his leap before he staggers.
        Assert.True(boss.protector!.IsBroken() && boss.State == ZombieState.Move);
        Await(boss, ZombieState.BeHit);
        Assert.True(walker.isDeadAlready);
        Until(boss.protector.IsProtected, 30f);
    }

    [Fact]
    public void The_calm_stevedore_fetches_containers_which_can_be_shot_from_his_hands_and_out_of_the_air()
    {
        ZombieSailor boss = Meet<ZombieSailor>(Stevedore);
        Assert.Equal("PickUpItem Jump Throw Howl Jump PickUpItem", Next(boss, 6));
        Assert.Equal(boss.damage, Lost);
        Assert.Equal("Jump", Next(boss, 1));
        Assert.Equal(0, Loses(boss, ZombiePart.Head));
        // The container is shot while he still carries it, so he howls and fetches another without
        // a throw.
        ShootDown(boss.obThrow);
        Assert.Equal("Howl Jump PickUpItem Jump Throw", Next(boss, 5));
        // Here it has left his hands, and is hit half a second into its flight. Neither container
        // reaches the player, so the loss stays at that of the first throw.
        Until(() => boss.container.Parent != boss.containerRoot);
        Run.Current.StepFor(0.5f);
        ShootDown(boss.obThrow);
        Assert.Equal("Howl Jump PickUpItem", Next(boss, 3));
        Assert.Equal(boss.damage, Lost);

        // Broken armour: he drops his load, kneels, and answers with the anchor.
        Run.Current.StepFor(1.2f);
        Marksman.Hit(boss, ZombiePart.BodyUpper, boss.armor + 1);
        float broken = Clock.Time;
        Assert.True(boss.obThrow.isDead);
        Assert.Equal("Attack", Next(boss, 1));
        // He kneels for about four seconds before the anchor comes, which then brings the second
        // loss.
        Assert.InRange(Clock.Time - broken, 4f, 4.4f);
        Assert.Equal("Howl PickUpItem", Next(boss, 2));
        Assert.Equal(2 * boss.damage, Lost);
    }

    [Fact]
    public void Below_half_his_health_the_stevedore_comes_strikes_three_times_and_backs_off_to_his_anchor()
    {
        ZombieSailor boss = Meet<ZombieSailor>(Stevedore);
        Await(boss, ZombieState.PickUpItem);
        // The protector is set aside with an armour of 1, so that hits go to his health for now
        // and a hit of 2 breaks it when it is put back below.
        boss.protector!.setMaxArmor(1f);
        ZombieBase.Protector armour = boss.protector;
        boss.protector = null;
        boss.totalHP = boss.curTotalHP = 6000;
        // 6000 less 3000 is exactly half, which does not enrage him yet; one point more leaves
        // 2999 and does.
        Marksman.Hit(boss, ZombiePart.LeftLegUpper, 3000);
        Assert.False(boss.rageMode);
        Marksman.Hit(boss, ZombiePart.LeftLegUpper, 1);
        Assert.Equal("Jump Throw Howl Jump Jump", Next(boss, 5));
        foreach (
            (ZombiePart part, int taken) in ((ZombiePart, int)[])
                [(ZombiePart.LeftArmBelow, 600), (ZombiePart.RightArmUpper, 600), (ZombiePart.BodyBelow, 300)]
        )
        {
            // The parts of a tuple are evaluated from left to right, so the strike begins before
            // the hits are tried. Each strike bares another part, where 30 costs 600 or 300,
            // against 30 on the upper body.
            Assert.Equal(("Attack", taken, 30), (Next(boss, 1), Loses(boss, part), Loses(boss, ZombiePart.BodyUpper)));
        }

        Assert.Equal("Jump Jump Attack", Next(boss, 3));
        // One throw and three strikes; the two casts of the anchor that follow bring it to six,
        // and those shot down add nothing.
        Assert.Equal(4 * boss.damage, Lost);
        Until(() => Lost == 6 * boss.damage, 8f);
        for (int cast = 0; cast < 2; cast++)
        {
            Until(() => boss.ThrownObjects.Contains(boss.anchor));
            Assert.Equal((int)boss.rightAimBoss, boss.obAnchor.currentHealth);
            ShootDown(boss.obAnchor);
        }

        Assert.Equal(6 * boss.damage, Lost);
        boss.protector = armour;
        armour.RegenImmediate();
        Marksman.Hit(boss, ZombiePart.BodyUpper, 2);
        Assert.Equal("Jump Jump Attack", Next(boss, 3));
    }

    /// <summary>His death is seen to its end, nothing of his hurts after it, and his body serves again.</summary>
    [Theory]
    [InlineData(Quarryman)]
    [InlineData(Butcher)]
    [InlineData(Stevedore)]
    public void Killed_with_something_in_the_air_he_hurts_nobody_and_comes_back_whole(int id)
    {
        ZombieGiant boss = Meet<ZombieGiant>(id);
        Until(() => boss.ThrownObjects.Any(thing => thing.Parent == System.zombilePool.Object));
        boss.protector = null;
        // Far more than his health, with the protector gone, so one hit kills him while his
        // missile is still flying.
        Marksman.Hit(boss, ZombiePart.Head, 1000000);
        Run.Current.StepFor(1.4f);
        Assert.True(boss.Seen[0].ActiveInScene && boss.State == ZombieState.Dead);
        Until(() => boss.isDespawned);
        Assert.Equal((Gameplay.Outcome.Won, 0), (Gameplay.instance.Result, Lost));

        // The victory has ended the game; without this reset he could not be expected to fight
        // again.
        System.isGameEnded = false;
        // The pool must hand out the same body, so that anything his death left hidden or broken
        // would show.
        Assert.Same(boss.Object, System.zombilePool.SpawnZombieType(boss.ZOMBIE_TYPE, id, new Vector3(1000f), true, 1f));
        boss.StartAction(AppearanceType.Normal, new Vector3(0f, 0f, 13f), 180f);
        Until(() => boss.IsRunning && boss.ThrownObjects.Any(thing => thing.Parent == System.zombilePool.Object));
        Assert.True(boss.Seen.TrueForAll(thing => thing.Active) && boss.protector!.IsProtected());
    }

    /// <summary>Throws, landings and sounds may allocate; the frames between them must not.</summary>
    [Theory]
    [InlineData(Quarryman)]
    [InlineData(Butcher)]
    [InlineData(Stevedore)]
    public void His_frames_leave_no_garbage(int id)
    {
        Meet<ZombieGiant>(id);
        // Lets first-time work and the opening throws pass before anything is counted.
        Run.Current.StepFor(15f);
        const int Frames = 600;
        int dirty = 0;
        for (int frame = 0; frame < Frames; frame++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Run.Current.Step();
            // Counts frames that allocate, not bytes: up to 75 of the 600 may do so.
            dirty += GC.GetAllocatedBytesForCurrentThread() > before ? 1 : 0;
        }

        Assert.InRange(dirty, 0, Frames / 8);
    }

    private static void Until(Func<bool> condition, float seconds = 30f) =>
        Assert.True(
            Run.Current.StepUntil(condition, seconds),
            System.boss is ZombieBoss boss
                ? $"{boss.State}, {boss.animator!.StateOf()} at {boss.Object.Position}, {boss.curTotalHP} left, hidden: {boss.isBehindWall(System.player!.Object.Position)}"
                : "no boss"
        );

    private static void Await(ZombieBoss boss, ZombieState state, float seconds = 30f) =>
        Until(() => boss.State == state, seconds);

    /// <summary>The next actions that he begins.</summary>
    private static string Next(ZombieSailor boss, int count)
    {
        var begun = new List<ZombieState>();
        bool isNoted = false;
        void Note(Game.Core.StateMachine machine)
        {
            // If Idle starts Jump, both announcements have Idle as the previous state: the first
            // adds Jump and sets the flag, the second only clears it, ready for the next action.
            if (machine.prev_state == (int)ZombieState.Idle && !isNoted)
            {
                begun.Add(boss.State);
            }

            // Idle starts the next action while it is entered, so each is announced twice.
            isNoted = machine.prev_state == (int)ZombieState.Idle && !isNoted;
        }

        boss.sm.OnStateChanged += Note;
        Until(() => begun.Count >= count);
        boss.sm.OnStateChanged -= Note;
        return string.Join(' ', begun);
    }

    /// <summary>
    /// The hit is a real one and lowers his health for good; what comes back is the loss after
    /// armour and weak points.
    /// </summary>
    private static int Loses(ZombieBase boss, ZombiePart part)
    {
        int before = boss.curTotalHP;
        Marksman.Hit(boss, part, 30);
        return before - boss.curTotalHP;
    }

    private static OBThrowByZombie InFlight(SceneObject thing)
    {
        // Moving from his hands to the pool's object is the sign that a thing has been let go.
        Until(() => thing.Parent == System.zombilePool.Object && thing.Active);
        return thing.Get<OBThrowByZombie>()!;
    }

    /// <summary>A line from the player's eyes must meet it.</summary>
    private static void ShootDown(OBThrowByZombie thrown)
    {
        Assert.True(
            thrown
                .obThrow.Get<FastCollider>()!
                .IsLineSegmentIntersect(System.player!.Object.Position, thrown.obThrow.Position, out Vector3 point)
        );
        // A hit for its whole health destroys it at once.
        thrown.Behit(point, thrown.health, false);
    }

    /// <param name="level">Of the gun that the automatic player fights with; without one nobody shoots, and the player cannot die.</param>
    private T Meet<T>(int id, int? level = null)
        where T : ZombieGiant
    {
        Begin(id, Gate, level);
        Until(() => System.boss is T);
        if (level == null)
        {
            System.player!.maxHP = System.player.curHP = Plenty;
        }

        return (T)System.boss!;
    }

    private void Begin(int id, int area, int? level)
    {
        // Must be written before `Enter`, so that the mission starts with this boss in this area.
        Write(
            "ConfigMissionRegion_5.13",
            string.Join('\t', new ConfigMission().ColumnNames),
            $"1\t{Mission}\t1\t0\t{id}\t1\t{area}\t1\t0\t9\t1\t0\t\t\t10\t0"
        );
        TestBundles.UseZombiePacks();
        Enter(Mission, plays: level != null, () =>
        {
            foreach (var gun in System.userData.guns.Values)
            {
                gun.part_levels = [.. gun.part_levels.Select(_ => level ?? 0)];
            }

            // After the levels, for the player to take them up; with no level given, all parts are
            // at 0.
            System.player!.Init();
        });
    }
}
