/*
 * Sends requests to the state managers of the zombie kinds and checks that each reaches its state,
 * calls back the right number of times and gives the zombie free again. Begin makes a StubZombie
 * with the wanted manager and must come before anything that uses Manager. Expect waits briefly
 * for a state to be entered, and ExpectFree waits longer for standing without a lock. The stub
 * only advances its animations, so whatever happens comes from the requests of the test.
 */
using SableFen.Engine;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Whatever a manager can ask of its tables leads somewhere, and back to standing unless it is the end.</summary>
public sealed class AnimationSetTests : IDisposable
{
    /// <summary>
    /// Shield and the values after it are left out here. Losing the shield has its own case further
    /// down.
    /// </summary>
    private static readonly ZombiePart[] parts =
    [
        .. Enum.GetValues<ZombiePart>().Where(part => part is > 0 and < ZombiePart.Shield),
    ];

    /// <summary>
    /// None only fills the skill argument when a body part is hit, so it is no reaction to ask for.
    /// </summary>
    private static readonly AnimSkill[] skills =
    [
        .. Enum.GetValues<AnimSkill>().Where(skill => skill is not (AnimSkill.None or AnimSkill.SpecState)),
    ];

    private readonly ZombieArena field = new();
    /// <summary>
    /// Set by Begin and replaced with each call. Expect, ExpectFree, Where and Manager all work on
    /// the latest one.
    /// </summary>
    private StubZombie stub = null!;

    public void Dispose() => field.Dispose();

    [Theory]
    [InlineData(typeof(ZombieWalkStateManager))]
    [InlineData(typeof(ZombieCrawlStateManager))]
    [InlineData(typeof(ZombieShieldStateManager))]
    [InlineData(typeof(ZombieDogStateManager))]
    [InlineData(typeof(ZombieBoomerStateManager))]
    [InlineData(typeof(ZombieCeilingStateManager))]
    public void Every_request_reaches_its_state_and_returns(Type kind)
    {
        Begin(kind);
        foreach (float speed in (float[])[1f, 1.6f, 2.8f])
        {
            // The body does not use style: the twelve rounds repeat the same requests, so that a
            // manager with several ways of moving gets several chances to choose another.
            for (int style = 0; style < 12; style++)
            {
                Manager.SetMoveSpeed(speed);
                Expect(ZombieState.Idle, "a new speed");
                Manager.Move();
                Expect(ZombieState.Move, $"moving at {speed}");
                Manager.Idle();
                Expect(ZombieState.Idle, "standing");
            }
        }

        // The blows that each kind is asked for here: six for the walker, the head alone for the
        // dog, none for the boomer, and two with the left hand for the others.
        AnimAttackType[] blows =
            kind == typeof(ZombieWalkStateManager)
                ?
                [
                    AnimAttackType.LeftHandDown,
                    AnimAttackType.LeftHandUp,
                    AnimAttackType.RightHandDown,
                    AnimAttackType.RightHandUp,
                    AnimAttackType.Head,
                    AnimAttackType.RightHandStick,
                ]
            : kind == typeof(ZombieDogStateManager) ? [AnimAttackType.Head]
            : kind == typeof(ZombieBoomerStateManager) ? []
            : [AnimAttackType.LeftHandDown, AnimAttackType.LeftHandUp];
        foreach (AnimAttackType blow in blows)
        {
            // The count is taken before the blow, so that the check below proves that this blow
            // landed once, not merely that some blow did.
            int landed = stub.Attacks;
            Manager.Attack(blow);
            Expect(ZombieState.Attack, $"{blow}");
            // The next request may only come when the last one has let go of its lock, so each
            // blow is waited out.
            ExpectFree($"{blow}");
            Assert.Equal(landed + 1, stub.Attacks);
        }

        if (kind == typeof(ZombieWalkStateManager))
        {
            Manager.Throw(AnimAttackType.LeftHandDown);
            Expect(ZombieState.Throw, "a throw");
            ExpectFree("a throw");
            Assert.Equal(1, stub.Throws);
        }

        foreach (ZombiePart part in parts)
        {
            // Hits come in two forms: by body part with no skill, or by skill with no part. The
            // last argument is false because nothing is lost, whereas true makes a lost leg or
            // shield change the manager.
            Manager.BeHit(part, AnimSkill.None, false);
            Expect(ZombieState.BeHit, $"a hit on {part}");
            ExpectFree($"a hit on {part}");
        }

        foreach (AnimSkill skill in skills)
        {
            Manager.BeHit(ZombiePart.None, skill, false);
            Expect(ZombieState.BeHit, $"{skill}");
            ExpectFree($"{skill}");
        }
    }

    [Theory]
    [InlineData(typeof(ZombieWalkStateManager))]
    [InlineData(typeof(ZombieCrawlStateManager))]
    [InlineData(typeof(ZombieShieldStateManager))]
    [InlineData(typeof(ZombieDogStateManager))]
    [InlineData(typeof(ZombieBoomerStateManager))]
    [InlineData(typeof(ZombieToadStateManager))]
    [InlineData(typeof(ZombieScientistStateManager))]
    [InlineData(typeof(ZombieCeilingStateManager))]
    public void Every_death_is_played_and_reported_once(Type kind)
    {
        foreach (
            (ZombiePart part, AnimSkill skill) in parts
                .Select(part => (part, AnimSkill.None))
                .Concat(skills.Select(skill => (ZombiePart.None, skill)))
        )
        {
            Begin(kind);
            Manager.Move();
            // He is already on the move when he dies, so that death has to interrupt a movement
            // and not just standing.
            field.Run.StepFor(0.5f);
            Manager.Dead(part, skill, AnimStrength.Normal);
            Expect(ZombieState.Dead, $"death by {part} {skill}");
            // Four seconds are there to catch a corpse that gets up again or reports its death a
            // second time.
            field.Run.StepFor(4f);
            Assert.Equal(ZombieState.Dead, Manager.currentState);
            Assert.Equal(1, stub.Deaths);
            // Removes the puppet before Begin makes the next one. Otherwise the old ones would
            // stay in the scene and be stepped along.
            stub.Object.DestroyNow();
        }
    }

    [Theory]
    [InlineData(typeof(ZombieWalkStateManager), ZombiePart.LeftLegBelow, typeof(ZombieCrawlStateManager))]
    [InlineData(typeof(ZombieShieldStateManager), ZombiePart.RightLegUpper, typeof(ZombieCrawlStateManager))]
    [InlineData(typeof(ZombieShieldStateManager), ZombiePart.Shield, typeof(ZombieWalkStateManager))]
    public void Losing_a_leg_or_the_shield_changes_how_it_moves(Type kind, ZombiePart lost, Type next)
    {
        Begin(kind);
        Manager.Attack(AnimAttackType.LeftHandDown);
        // The loss comes in the middle of a blow, and a hit on the head follows at once. Neither
        // may swallow the change of manager.
        field.Run.StepFor(0.3f);
        Manager.BeHit(lost, AnimSkill.None, true);
        Manager.BeHit(ZombiePart.Head, AnimSkill.None, false);
        // Manager is read anew in each step, because the change puts a different object in its
        // place. A reference kept from before would never show the new type.
        Assert.True(field.Run.StepUntil(() => Manager.GetType() == next, 4f), Where("the change"));
        Expect(ZombieState.Idle, "after the change");
        Manager.Move();
        Expect(ZombieState.Move, "moving on");
    }

    /// <summary>Nobody decides on these himself.</summary>
    [Theory]
    [InlineData(typeof(ZombieWalkStateManager))]
    [InlineData(typeof(ZombieScientistStateManager))]
    public void A_walker_does_what_he_is_told_to(Type kind)
    {
        Begin(kind);
        Manager.Buff(AnimAttackType.LeftHandDown);
        Expect(ZombieState.Buff, "a howl");
        ExpectFree("a howl");
        Manager.Jump();
        Expect(ZombieState.Jump, "a jump");
        ExpectFree("a jump");
        // Six seconds without a request must leave him standing, since nothing here decides for
        // him.
        field.Run.StepFor(6f);
        Assert.Equal(ZombieState.Idle, Manager.currentState);

        Manager.ClimbDown();
        Expect(ZombieState.ClimbDown, "the way down");
        // Only the lock is waited for, not standing, because the way up is asked for straight from
        // the end of the way down.
        Assert.True(field.Run.StepUntil(() => !Manager.IsLock(), 5f), Where("the way down"));
        Manager.ClimbUp();
        Expect(ZombieState.ClimbUp, "the way up");
        ExpectFree("the way up");

        Manager.SetMoveType();
        // SetMoveType picks a type of 10 or 11, and the Move after it must then start as any other
        // does.
        Assert.InRange((int)Manager.moveType, 10, 11);
        Manager.Move();
        Expect(ZombieState.Move, "a charge");
    }

    [Fact]
    public void The_ways_out_of_a_state_are_its_own_and_those_of_any_state()
    {
        Begin(typeof(ZombieWalkStateManager));
        AnimationTransitions ways = stub.animManager!.animTrans;
        // The ways out looked up for the current state must be the very set in Candidates. Both
        // sides are sorted, so only the content counts and not the order.
        Assert.Equal(ways.Candidates.Order(), ways.GetDictionaryTransitionOfState(stub.animManager.curStateID)!.Keys.Order());
        Assert.Null(ways.GetDictionaryTransitionOfState(-1));

        // The key 7 stands twice. The first name wins, so it gives "Idle" and not "Dead", and the
        // double entry must not throw.
        var layer = new AnimatorEventLayer { _stateKeys = [7, 9, 7], _stateNames = ["Idle", "Move", "Dead"] };
        layer.MakeDictionaries();
        Assert.Equal(("Idle", "Move"), (layer.GetStateName(7), layer.GetStateName(9)));
    }

    [Fact]
    public void Who_dies_while_changing_dies_at_once()
    {
        Begin(typeof(ZombieWalkStateManager));
        // The lost leg starts the change to crawling. Death comes 0.4 seconds into it and must be
        // shown at once.
        Manager.BeHit(ZombiePart.LeftLegBelow, AnimSkill.None, true);
        field.Run.StepFor(0.4f);
        Manager.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
        Expect(ZombieState.Dead, "death in mid-change");
        field.Run.StepFor(3f);
        // Three seconds later he still has the walking manager, so death has cancelled the change
        // and did not just delay it.
        Assert.IsType<ZombieWalkStateManager>(Manager);
    }

    /// <summary>A lock without a reaction would never open again, and the zombie would never strike again.</summary>
    [Fact]
    public void A_hit_that_cannot_show_locks_nothing()
    {
        Begin(typeof(ZombieWalkStateManager));
        // The state is set by hand to one in which a hit has no reaction to show, without having
        // to play a whole leap.
        Manager.currentState = ZombieState.JumpEnd;
        Manager.BeHit(ZombiePart.Head, AnimSkill.None, false);
        Assert.False(Manager.IsLock());
        Manager.currentState = ZombieState.Idle;
        Manager.Attack(AnimAttackType.Head);
        Expect(ZombieState.Attack, "a blow after the leap");
    }

    [Fact]
    public void Every_appearance_ends_standing()
    {
        foreach (
            AnimAppearType appearance in Enum.GetValues<AnimAppearType>()
                .Except([AnimAppearType.None, AnimAppearType.Jump, AnimAppearType.Angry])
        )
        {
            Begin(typeof(ZombieWalkStateManager));
            Manager.Appear(appearance);
            Assert.Equal(ZombieState.Appear, Manager.currentState);
            // A request to move during the appearance must neither cut it short nor be kept for
            // later, since ExpectFree wants him to end up standing.
            Manager.Move();
            ExpectFree($"{appearance}");
            stub.Object.DestroyNow();
        }

        Manager.Appear(AnimAppearType.Angry);
        // An appearance that is not supported is answered with an error in the log and not with an
        // exception.
        TestLog.ExpectError("Appear type not supported!!!");
    }

    [Fact]
    public void In_slow_motion_a_state_lasts_longer()
    {
        Begin(typeof(ZombieWalkStateManager));
        // The speed is set before the blow, so that the whole of it plays at half pace.
        Manager.SetAnimationSpeed(0.5f);
        Manager.Attack(AnimAttackType.Head);
        Expect(ZombieState.Attack, "a blow");
        field.Run.StepFor(2.6f);
        // The slowed blow must last beyond 2.6 seconds and be over about 0.8 later. At full speed
        // that would be some 1.3 to 1.7 seconds, so a blow that ignored the setting would fail
        // here.
        Assert.Equal(ZombieState.Attack, Manager.currentState);
        field.Run.StepFor(0.8f);
        Assert.Equal(ZombieState.Idle, Manager.currentState);
    }

    /// <summary>
    /// Looks up the manager each time, because losing a leg or the shield replaces it.
    /// </summary>
    private ZombieStateManager Manager => stub.stateManager!;

    /// <summary>
    /// The model is chosen to fit the manager and set while the component is added. Walking,
    /// crawling and shield managers share Homeless.
    /// </summary>
    private void Begin(Type kind)
    {
        stub = new SceneObject("Puppet").Add<StubZombie>(added =>
            added.Model =
                kind == typeof(ZombieDogStateManager) ? ZombieModel.Dog
                : kind == typeof(ZombieBoomerStateManager) ? ZombieModel.Boomer
                : kind == typeof(ZombieToadStateManager) ? ZombieModel.Toad
                : kind == typeof(ZombieScientistStateManager) ? ZombieModel.Scientist
                : kind == typeof(ZombieCeilingStateManager) ? ZombieModel.CrawlCeiling
                : ZombieModel.Homeless
        );
        stub.attackSpeed = 50;
        // The kind is known only at run time, so the generic method is closed over it by
        // reflection. GetMethod called like this finds public methods only, so SetStateManager has
        // to stay public.
        typeof(ZombieBase).GetMethod(nameof(ZombieBase.SetStateManager))!.MakeGenericMethod(kind).Invoke(stub, null);
        field.Run.StepFor(0.1f);
    }

    /// <summary>
    /// Allows 0.2 seconds for a state to begin. Arguments are evaluated from left to right, so the
    /// message from Where describes the zombie after the wait.
    /// </summary>
    private void Expect(ZombieState state, string what) =>
        Assert.True(field.Run.StepUntil(() => Manager.currentState == state, 0.2f), Where(what));

    /// <summary>
    /// Standing is not enough: a lock that is still held would make the next request fail, so both
    /// must be true within 5 seconds.
    /// </summary>
    private void ExpectFree(string what) =>
        Assert.True(field.Run.StepUntil(() => Manager.currentState == ZombieState.Idle && !Manager.IsLock(), 5f), Where(what));

    private string Where(string what) =>
        $"{what}: {Manager.currentState} in \"{stub.animManager!.CurrentStateName}\", locks {(AnimLock)Manager.curLock}";

    /// <summary>A zombie without AI that counts its callbacks.</summary>
    private sealed class StubZombie : ZombieBase
    {
        public int Attacks,
            Throws,
            Deaths;

        public ZombieModel Model;

        /// <summary>
        /// Returns the field that Begin fills, so that one stub class can stand for all the models.
        /// </summary>
        public override ZombieModel ZOMBIE_TYPE => Model;

        public override void AttackDone() => Attacks++;

        public override void ThrowDone() => Throws++;

        public override void DeadDone(float timeLength) => Deaths++;

        /// <summary>
        /// Advances the animations and nothing else. Until there is an animation manager a step
        /// does nothing.
        /// </summary>
        protected override void Step() => animManager?.Update();
    }
}
