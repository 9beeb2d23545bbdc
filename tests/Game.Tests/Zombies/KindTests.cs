/*
 * Checks rules that hold across the kinds of zombies, and some habits of single kinds. Walking
 * picks the kinds to go through, and Send takes one from the pool and starts it on the field, with
 * the marksman's player as the target of attacks. The tests then call the zombie directly or step
 * the arena until a state comes. Bare is a minimal kind made here, to show that the base class
 * gets along without the usual helpers.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Fx;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Zombies;

/// <summary>What holds for every kind. A new one is tested here as soon as it has a template.</summary>
public sealed class KindTests : IDisposable
{
    private readonly ZombieArena field = new();
    private readonly Marksman marksman;

    public KindTests() => marksman = new Marksman(field);

    /// <summary>
    /// Picks from the full list by template and entrance, so a new kind joins the tests without a
    /// change here.
    /// </summary>
    private static IEnumerable<ZombieKind> Walking =>
        ZombieKinds.All.Where(kind => Templates.Has(kind.Path) && kind.Entrance is Entrance.Area or Entrance.ScriptedArea);

    public void Dispose() => field.Dispose();

    [Fact]
    public void A_highlight_shows_on_every_kind_and_ends_with_its_life()
    {
        foreach (ZombieKind kind in Walking)
        {
            ZombieBase zombie = Send(kind.Model);
            zombie.SetHighlightColor("00FF00");
            List<SkinnedRenderer> skins = zombie.Object.GetAllBelow<SkinnedRenderer>();
            // The count is checked as well, because TrueForAll is also true for an empty list.
            Assert.True(skins.Count > 0 && skins.TrueForAll(skin => skin.Highlight is { G: 1f, A: > 0f }), kind.Name);
            // Init starts a new life in the same object. The renderers were collected before it,
            // so the very ones that glowed must have gone dark.
            zombie.Init(zombie.zombieConfig.zombieId, 1f);
            Assert.True(skins.TrueForAll(skin => skin.Highlight.A == 0f), kind.Name);
        }
    }

    /// <summary>Without a patch under them they seem to float, above all at low quality.</summary>
    [Fact]
    public void Whoever_walks_darkens_the_ground() =>
        Assert.Empty(
            Walking
                .Where(kind => !Send(kind.Model).Object.GetAllBelow<SkinnedRenderer>().Exists(skin => skin.Feet.Length > 0))
                .Select(kind => kind.Name)
        );

    [Fact]
    public void A_blast_of_half_their_health_takes_no_limb_and_bosses_have_none_to_lose()
    {
        foreach (ZombieRecord row in field.Game.GetConfigZombie().records)
        {
            // The half is a whole-number division: with 101 in all, a limb needs more than 50. For
            // a boss each limb must be exactly 0.
            int[] limbs = [row.lArmHP, row.rArmHP, row.lLegHP, row.rLegHP];
            bool isBoss = ZombieBase.IsBossModel((ZombieModel)row.zombieType);
            Assert.True(limbs.All(limb => isBoss ? limb == 0 : limb > row.totalHP / 2), row.name);
        }
    }

    [Theory]
    [InlineData(ZombiePart.BodyUpper, 1)]
    [InlineData(ZombiePart.Head, 0)]
    public void Kills_without_a_head_shot_count_for_their_daily_quest(ZombiePart part, int counted)
    {
        // The goal of 9 is out of reach, so one kill can't complete the quest and the counter can
        // be read as it stands.
        var quest = new DailyQuestData
        {
            questType = DailyQuestType.KillZombieNoHeadshot,
            status = DailyQuestStatus.NEW,
            counterObjective = 9,
        };
        field.Game.userData.dailyQuestData.Add(quest);
        ZombieBase zombie = Send(ZombieModel.Homeless);
        Marksman.Hit(zombie, part, 5000);
        // Hit a second time, yet the quest must show no more than one kill.
        Marksman.Hit(zombie, part, 5000);
        Assert.Equal(counted, quest.curCounter);
    }

    [Fact]
    public void A_hound_bites_with_its_own_voice()
    {
        ZombieBase hound = Send(ZombieModel.Dog);
        // Called directly, so the hound needn't walk up to the player first.
        hound.Attack(marksman.Player, ZombieModel.None);
        Assert.Contains(SoundManager.instance.Object.GetAllBelow<SoundSource>(), source =>
            source.Clip?.Name == "Sound/Zombies/Hound/Attack"
        );
    }

    [Fact]
    public void A_walker_blown_up_by_a_mod_hurts_his_neighbours_and_leaves_no_corpse()
    {
        ZombieBase zombie = Send(ZombieModel.Homeless),
            near = Send(ZombieModel.Homeless),
            far = Send(ZombieModel.Homeless);
        // Send puts all three on the same path, so they are set apart here: one neighbour is 2 m
        // from the blast and the other 4 m, on either side of its reach of 3.
        zombie.Object.Position = near.Object.Position + 2f * Vector3.UnitX;
        far.Object.Position = zombie.Object.Position + 4f * Vector3.UnitX;
        zombie.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
        // Has to follow Dead. The 50 is a percentage of the neighbour's full health, rounded down:
        // of 101 he loses 50 and keeps 51.
        zombie.ExploseAfterDead(50f, 3f);
        Assert.Equal((false, 0), (zombie.Object.Active, Gameplay.instance.total_corpses));
        Assert.Equal((near.totalHP - near.totalHP / 2, far.totalHP), (near.curTotalHP, far.curTotalHP));
    }

    [Theory]
    [InlineData(9, 9, "LeftHandDown LeftHandUp RightHandDown RightHandUp")]
    [InlineData(9, 0, "LeftHandDown LeftHandUp")]
    [InlineData(0, 9, "RightHandDown RightHandUp")]
    [InlineData(0, 0, "Head")]
    public void A_walker_strikes_with_what_he_has_left(int left, int right, string blows)
    {
        ZombieBase zombie = Send(ZombieModel.Homeless);
        (zombie.curLArmHP, zombie.curRArmHP) = (left, right);
        // Sorted by the order of the enum, so the expected text doesn't depend on which blow came
        // first.
        var seen = new SortedSet<AnimAttackType>();
        for (int i = 0; i < 60; i++)
        {
            // No frame passes in this loop, so the lock of the last blow would still be there at
            // the next call. The 60 rounds give each possible blow many chances to be seen.
            zombie.stateManager!.UnLock(AnimLock.Attacking);
            zombie.Attack(marksman.Player, ZombieModel.None);
            seen.Add(zombie.stateManager.attackType);
        }

        Assert.Equal(blows, string.Join(" ", seen));
    }

    [Fact]
    public void A_hit_between_two_blows_leaves_the_next_pause_whole()
    {
        // He has to outlive several blows, or the attacks would end before the pause is measured.
        marksman.Player.maxHP = marksman.Player.curHP = 1_000_000;
        ZombieBase zombie = Send(ZombieModel.Homeless);
        void Await(ZombieState state) =>
            Assert.True(field.Run.StepUntil(() => zombie.stateManager!.currentState == state, 30f), $"{state} never comes");
        Await(ZombieState.Attack);
        Await(ZombieState.Idle);
        // Falls in the first pause. The pause measured is the one after the next blow, where time
        // left over from the hit would show.
        Marksman.Hit(zombie, ZombiePart.BodyUpper, 1);
        Await(ZombieState.Attack);
        Await(ZombieState.Idle);
        float over = Clock.Time;
        Await(ZombieState.Attack);
        // attackSpeed is in thousandths of a second: 2000 allows 1.9 to 2.3 seconds between the
        // end of one blow and the next.
        Assert.InRange(Clock.Time - over, zombie.attackSpeed / 1000f - 0.1f, zombie.attackSpeed / 1000f + 0.3f);
    }

    [Fact]
    public void A_drowned_walks_on_when_the_barrier_that_held_it_falls()
    {
        var zombie = (Game.Zombies.Kinds.ZombieBoomer)Send(ZombieModel.Boomer);
        field.Run.StepFor(0.5f);
        zombie.AttackObstacle(new SceneObject("Barrier").Add<Fence>());
        field.Run.StepFor(1f);
        float held = zombie.Object.Position.Z;
        zombie.ObstacleDown();
        // The animation hears of the fallen barrier before any physics step does, and the zombie
        // must still start walking after it.
        zombie.animManager!.Update(); // A frame without a physics step.
        field.Run.StepFor(2f);
        // Zombies come from high Z towards the player, so walking on means that Z gets smaller,
        // here by more than 2 m in 2 seconds.
        Assert.True(zombie.Object.Position.Z < held - 2f, $"{held} {zombie.Object.Position}");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_kind_without_navigation_or_state_manager_lives_a_whole_life(bool perFrame)
    {
        Bare zombie = new SceneObject("Bare").Add<Bare>(made => made.PerFrame = perFrame);
        zombie.Init(ZombieArena.Drifter, 1f);
        // StartAction answers false but still puts him in his place. He must be there a second
        // later, even 3 m up, and have been updated in both modes.
        Assert.False(zombie.StartAction(AppearanceType.Normal, new Vector3(1f, 3f, 9f), 0f));
        field.Run.StepFor(1f);
        Assert.Equal((new Vector3(1f, 3f, 9f), true), (zombie.Object.Position, zombie.Decisions > 0));

        // It has nothing to end its death with.
        Marksman.Hit(zombie, ZombiePart.Head, 5000);
        // Nothing plays his death to its end, so the base class must remove him by itself, and the
        // kill must count once.
        Assert.True(field.Run.StepUntil(() => zombie.isDespawned, 15f));
        Assert.Equal(1, Gameplay.instance.currentZombieDestroyed);
    }

    [Fact]
    public void A_boss_who_is_removed_early_still_sets_off_his_last_blast()
    {
        marksman.Player.maxHP = marksman.Player.curHP = 100;
        ZombieBase boss = Send(ZombieModel.Chief);
        field.Game.boss = null;
        boss.PlayBoomEffect(1f);
        // Removed while the blast is still to come. The victory must not come at once, but must be
        // there 1.1 seconds later, although the boss himself is gone.
        boss.Despawn(true);
        Assert.False(field.Game.isWin);
        field.Run.StepFor(1.1f);
        Assert.True(field.Game.isWin);
    }

    private ZombieBase Send(ZombieModel model)
    {
        // The configuration is found by the model's number: 7 would give 1070. He is made far
        // outside the field and brought in by StartAction.
        ZombieBase zombie = field
            .Game.zombilePool.SpawnZombieType(model, 1000 + 10 * (int)model, new Vector3(1000f), true, 1f)!
            .Get<ZombieBase>()!;
        zombie.SetOriginalSpeed(zombie.zombieConfig.moveSpeed);
        zombie.StartAction(AppearanceType.Normal, new Vector3(0f, 0f, 15f), 180f);
        // Returns only when he is running, so the tests don't meet him during his entrance.
        Assert.True(field.Run.StepUntil(() => zombie.IsRunning, 1f));
        return zombie;
    }

    private sealed class Fence : ObstacleBase;

    /// <summary>
    /// Shows no model and only counts its updates, so whatever else happens to it comes from the
    /// base class.
    /// </summary>
    private sealed class Bare : ZombieBase
    {
        public bool PerFrame;
        public int Decisions;

        public override ZombieModel ZOMBIE_TYPE => ZombieModel.Homeless;

        protected override bool UpdatesPerFrame => PerFrame;

        protected override void ShowModel() { }

        protected override void ZombieUpdate(float deltaTime, bool useRigidbody) => Decisions++;
    }
}
