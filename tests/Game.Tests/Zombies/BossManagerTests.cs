/*
 * Drives the state managers of four bosses through their requests and checks that each request
 * reaches its state and that the lock it takes is released. The boss is put together by hand from
 * a skeleton, a clip player and OnTables, a bare ZombieBase that picks the manager by model.
 * Requests go to the manager one after another, and each needs the one before to have given its
 * lock back. Death comes last, since nothing is expected to follow it.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Zombies;

/// <summary>The managers that play the clips of bosses from tables.</summary>
public sealed class BossManagerTests
{
    /// <summary>
    /// The last two values are a skill that makes this boss flinch and one that he shrugs off. What
    /// Rocky feels the Butcher ignores, and the other way round.
    /// </summary>
    [Theory]
    [InlineData(ZombieModel.Rocky, AnimAttackType.LeftHandUp, AnimSkill.RunOutAmor, AnimSkill.Butcher1)]
    [InlineData(ZombieModel.Butcher, AnimAttackType.Knife1, AnimSkill.Butcher1, AnimSkill.RunOutAmor)]
    [InlineData(ZombieModel.Troll, AnimAttackType.LeftHandDown, AnimSkill.RunOutAmor, AnimSkill.Fire)]
    [InlineData(ZombieModel.Queen, AnimAttackType.LeftHandDown, AnimSkill.RunOutAmor, AnimSkill.Fire)]
    public void Each_request_reaches_its_state_and_gives_its_lock_back(
        ZombieModel model,
        AnimAttackType blow,
        AnimSkill felt,
        AnimSkill ignored
    )
    {
        using var field = new ZombieArena();
        var marksman = new Marksman(field);
        marksman.Player.maxHP = marksman.Player.curHP = 1000;
        var body = new SceneObject("Boss");
        body.Add<Armature>(armature =>
            armature.Skeleton = model switch
            {
                ZombieModel.Rocky => QuarrymanBody.Rig.Shared,
                ZombieModel.Butcher => ButcherBody.Rig.Shared,
                ZombieModel.Troll => TrollSkeleton.Shared,
                _ => QueenSkeleton.Shared,
            }
        );
        body.Add<ClipPlayer>();
        // Model is set while the component is being added, before Init, because CacheStateManager
        // chooses by it.
        OnTables boss = body.Add<OnTables>(made => made.Model = model);
        // The config id follows from the number of the enum value: 7 would give 1070.
        boss.Init(1000 + 10 * (int)model, 1f);
        boss.StartAction(AppearanceType.Normal, new Vector3(0f, 0f, 9f), 0f);
        Assert.True(field.Run.StepUntil(() => boss.IsRunning, 1f));
        ZombieStateManager manager = boss.stateManager!;
        // Reaching the state is not enough: he must also be back in Idle with no lock within 8 s,
        // or later requests could be refused. For Idle itself the first wait may pass at once, and
        // the second shows that the lock is gone.
        void Passes(ZombieState state)
        {
            Assert.True(field.Run.StepUntil(() => manager.currentState == state, 1f), $"no {state}");
            Assert.True(
                field.Run.StepUntil(() => manager.currentState == ZombieState.Idle && !manager.IsLock(), 8f),
                $"stuck in {state}"
            );
        }

        // His entry may still hold a lock when he is already running, so requests wait until it is
        // released.
        Assert.True(field.Run.StepUntil(() => !manager.IsLock(), 4f));
        manager.Move();
        Assert.True(field.Run.StepUntil(() => manager.currentState == ZombieState.Move, 1f));
        manager.Attack(blow);
        Passes(ZombieState.Attack);
        if (model == ZombieModel.Rocky)
        {
            boss.Throw();
            Passes(ZombieState.Throw);
        }
        else if (model == ZombieModel.Troll)
        {
            manager.Move(); // He howls only on his way.
            Assert.True(field.Run.StepUntil(() => manager.currentState == ZombieState.Move, 1f));
            manager.Howl();
            Passes(ZombieState.Howl);
        }
        else if (model == ZombieModel.Queen)
        {
            // HowlBack is not expected to end by itself, so Idle is asked for before the lock is
            // checked.
            manager.Howl();
            Assert.True(field.Run.StepUntil(() => manager.currentState == ZombieState.HowlBack, 4f));
            manager.Idle();
            Passes(ZombieState.Idle);
        }

        // No step of time lies between the hit and the check, so an ignored skill must not take a
        // lock even within the call.
        manager.BeHit(ZombiePart.Head, ignored, false);
        Assert.False(manager.IsLock());
        manager.BeHit(ZombiePart.Head, felt, false);
        Passes(ZombieState.BeHit);
        manager.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
        Assert.True(field.Run.StepUntil(() => manager.currentState == ZombieState.Dead, 1f));
    }

    /// <summary>
    /// The least that ZombieBase needs to run with these managers, so that they are tested without
    /// the bosses' own behaviour.
    /// </summary>
    private sealed class OnTables : ZombieBase
    {
        public ZombieModel Model;

        public override ZombieModel ZOMBIE_TYPE => Model;

        public override void CacheStateManager()
        {
            if (Model == ZombieModel.Rocky)
            {
                SetStateManager<ZombieBossStateManager>();
            }
            else if (Model == ZombieModel.Troll)
            {
                SetStateManager<ZombieTrollStateManager>();
            }
            else if (Model == ZombieModel.Queen)
            {
                SetStateManager<ZombieQueenStateManager>();
            }
            else
            {
                SetStateManager<ZombieButcherStateManager>();
            }
        }

        /// <summary>
        /// The Butcher and the Queen enter with a jump, the other two without an entry clip of
        /// their own.
        /// </summary>
        protected override void Enter(AppearanceType appType) =>
            Appear(Model is ZombieModel.Butcher or ZombieModel.Queen ? AnimAppearType.Jump : AnimAppearType.None);

        /// <summary>
        /// Left empty because the body here is only a skeleton, with no model to show.
        /// </summary>
        protected override void ShowModel() { }
    }
}
