/*
 * Fights the Foreman in a simulated arena and checks his armour, weak spot, blows, death and
 * return from the pool. The constructor sends him in from 12 m and waits only until he runs, so he
 * may still be coming down; tests that need him walking or striking wait for that state first.
 * Await steps the simulation to a state, and Loses deals a fixed hit and reads the health it cost.
 * Setting his protector to null takes the armour out of the sum, so hits go straight to his
 * health.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.Motion.Authoring;
using SableFen.Game.Core;
using SableFen.Game.Fx.Sequences;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Zombies;

/// <summary>The Foreman: what protects him, what does not, and what it does to him when it breaks.</summary>
public sealed class ForemanTests : IDisposable
{
    private readonly ZombieArena field = new();
    private readonly Marksman marksman;
    private readonly ZombieChief foreman;

    public ForemanTests()
    {
        marksman = new Marksman(field);
        marksman.Player.maxHP = marksman.Player.curHP = 1000;
        field.Game.curSceneID = SceneID.City_Corner;
        foreman = Send(new Vector3(0f, 0f, 12f));
    }

    private ForemanArmour Armour => foreman.Object.Get<ForemanArmour>()!;

    public void Dispose() => field.Dispose();

    [Fact]
    public void Nobody_hurts_him_while_he_comes_down()
    {
        Marksman.Hit(foreman, ZombiePart.Head, 100000);
        // Health and armour are compared as a pair, since a hit could be taken from either.
        Assert.Equal((foreman.totalHP, (float)foreman.armor), (foreman.curTotalHP, foreman.protector!.curHp));
        Assert.Same(foreman, field.Game.boss);
    }

    /// <summary>Plate by plate; then he is thrown back, and the iron grows again.</summary>
    [Fact]
    public void His_armour_is_shot_off_him_and_comes_back()
    {
        Await(ZombieState.Move);
        Assert.Equal(8, Armour.Shown);
        Marksman.Hit(foreman, ZombiePart.BodyUpper, foreman.armor / 2);
        // A short step lets the plates shown catch up with the armour that is left.
        field.Run.StepFor(0.1f);
        Assert.Equal((4, foreman.totalHP), (Armour.Shown, foreman.curTotalHP));
        // Losing half the armour must not throw him back; only its breaking does.
        Assert.NotEqual(ZombieState.BeHit, foreman.stateManager!.currentState);

        Vector3 before = foreman.Object.Position;
        // The other half is used up and the 40 beyond it reach his health. With an armour of 1000
        // the hits are 500 and 540.
        Marksman.Hit(foreman, ZombiePart.BodyUpper, foreman.armor / 2 + 40);
        Assert.Equal(foreman.totalHP - 40, foreman.curTotalHP);
        Await(ZombieState.BeHit);
        field.Run.StepFor(0.1f);
        Assert.InRange(Armour.Shown, 0, 1); // The first one begins to grow at once.
        Assert.True(field.Run.StepUntil(() => foreman.stateManager.currentState != ZombieState.BeHit, 4f));
        // He came from Z 12 towards the origin, so being thrown back raises Z.
        Assert.InRange(foreman.Object.Position.Z - before.Z, 1.8f, 3.2f);
        Assert.True(field.Run.StepUntil(() => foreman.protector!.IsProtected(), 40f));
        field.Run.StepFor(0.1f);
        Assert.Equal(8, Armour.Shown);
    }

    [Fact]
    public void His_forearm_is_bare_only_while_he_strikes()
    {
        // With armour on, the hits would not show in the health that Loses reads.
        foreman.protector = null;
        Await(ZombieState.Move);
        Assert.Equal(30, Loses(ZombiePart.RightArmBelow));
        Await(ZombieState.Attack, 15f);
        field.Run.StepFor(0.1f);
        // The same hit of 30 costs eight times as much on the striking forearm, while the upper
        // arm and the other forearm stay at 30.
        Assert.Equal(
            (240, 30, 30),
            (Loses(ZombiePart.RightArmBelow), Loses(ZombiePart.RightArmUpper), Loses(ZombiePart.LeftArmBelow))
        );
        Assert.True(foreman.weak_indicator!.Active);
        Await(ZombieState.Idle);
        field.Run.StepFor(0.05f);
        // He may already be striking again after the short step, and then the indicator may be
        // lit.
        Assert.True(foreman.stateManager!.currentState == ZombieState.Attack || !foreman.weak_indicator.Active);
    }

    /// <summary>Feet would slide, and blows land beside their sound.</summary>
    [Fact]
    public void His_tables_say_what_his_clips_do()
    {
        Await(ZombieState.Move);
        AnimationLoader tables = AnimationLoader.Current;
        foreach (AnimationStateData state in tables.animStates[(int)AnimGlobalState.Chief]!.stateData)
        {
            // The expected values come from the clip itself: ground speed scaled to his size for
            // walking, the share of the clip at which the blow lands for attacks, and nothing for
            // the other states.
            BodyMotion written = ForemanClips.Write(tables.animMap[(int)AnimGlobalState.Chief]!.animData[state.animID].name);
            float[] told = state.type switch
            {
                AnimationStateType.Move => [written.Speed * ForemanSkeleton.Size],
                AnimationStateType.Attack => [written.HitTime / written.Seconds],
                _ => [],
            };
            Assert.Equal(told, state.eventInfos, (a, b) => MathF.Abs(a - b) < 0.005f);
        }
    }

    [Fact]
    public void He_walks_up_and_strikes()
    {
        Await(ZombieState.Attack, 15f);
        // The distance from the origin at which he stops to strike.
        Assert.InRange(foreman.Object.Position.Length(), 2.3f, 3.1f);
        int health = marksman.Player.curHP;
        field.Run.StepFor(3f);
        // In 3 s at least one blow must land, and no more than two.
        Assert.InRange(health - marksman.Player.curHP, foreman.damage, 2 * foreman.damage);
    }

    [Fact]
    public void Killed_a_moment_before_his_blow_lands_he_hurts_nobody()
    {
        Await(ZombieState.Attack, 15f);
        AnimationManager playing = foreman.animManager!;
        // Stops 0.08 s before 0.568 of the state's time. For a state of 2 s that is 1.056 s.
        Assert.True(field.Run.StepUntil(() => playing.curDeltaTime > 0.568f * playing.curStateTime - 0.08f, 5f));
        int health = marksman.Player.curHP;
        foreman.protector = null;
        Marksman.Hit(foreman, ZombiePart.Head, 1000000);
        // Long enough for the moment of the blow to pass.
        field.Run.StepFor(1f);
        Assert.Equal(health, marksman.Player.curHP);
    }

    /// <summary>Wherever he is in what he does, he dies once, and whole again he comes back out of the pool.</summary>
    [Theory]
    [InlineData(ZombieState.Move)]
    [InlineData(ZombieState.Attack)]
    [InlineData(ZombieState.BeHit)]
    public void He_dies_of_anything_at_any_time(ZombieState during)
    {
        Await(ZombieState.Move);
        if (during == ZombieState.BeHit)
        {
            // Breaking the armour is what brings him into this state, so the hit takes all of it
            // and 10 more.
            Marksman.Hit(foreman, ZombiePart.BodyUpper, foreman.armor + 10);
        }

        Await(during, 12f);
        // Removed only now, since the case above needs the armour to break.
        foreman.protector = null;
        int left = 0;
        // Counts the announcements of his end, since a second one would tell listeners twice of
        // one death.
        foreman.OnZombieDestroyed += () => left++;
        foreman.BeHitSkill(ZombiePart.None, AnimSkill.Fire, 1000000, foreman.Object.Position, Vector3.UnitZ, Skill_Type.Fire);
        Await(ZombieState.Dead);
        Assert.True(field.Run.StepUntil(() => foreman.isDespawned, 14f), Where()); // The last blast is seen in slow motion.
        Assert.Equal(1, left);
        // Lowered by hand so that another can be sent into the same game.
        field.Game.isGameEnded = false;
        ZombieChief next = Send(new Vector3(0f, 0f, 9f));
        field.Run.StepFor(0.1f);
        // The pool hands out the same object again, so health, plates and the dead flag must all
        // have been reset.
        Assert.Same(foreman, next);
        Assert.Equal((next.totalHP, 8, false), (next.curTotalHP, Armour.Shown, next.isDeadAlready));
        Assert.Empty(next.Object.GetAllBelow<SC_EF_LightAnim_01>(hidden: true)); // the fire that his last body left
        Assert.DoesNotContain(TestLog.Warnings, line => line.Contains("no effect of the pool", StringComparison.Ordinal));
    }

    /// <summary>
    /// Spawns him far off, then StartAction brings him to the given place. Returns once he is
    /// running, or fails after 2 s.
    /// </summary>
    private ZombieChief Send(Vector3 from)
    {
        var zombie = field
            .Game.zombilePool.SpawnZombieType(ZombieModel.Chief, 1230, new Vector3(1000f), needInit: true, biasHealth: 1f)!
            .Get<ZombieChief>()!;
        zombie.SetOriginalSpeed(zombie.zombieConfig.moveSpeed);
        zombie.StartAction(AppearanceType.Normal, from, 180f);
        Assert.True(field.Run.StepUntil(() => zombie.IsRunning, 2f));
        return zombie;
    }

    /// <summary>
    /// Deals a real hit of 30, so the health stays lowered for whatever follows.
    /// </summary>
    private int Loses(ZombiePart part)
    {
        int before = foreman.curTotalHP;
        Marksman.Hit(foreman, part, 30);
        return before - foreman.curTotalHP;
    }

    /// <summary>
    /// Fails with his state, place and locks in the message if the state is not reached in time.
    /// </summary>
    private void Await(ZombieState state, float seconds = 5f) =>
        Assert.True(field.Run.StepUntil(() => foreman.stateManager!.currentState == state, seconds), $"no {state}: {Where()}");

    private string Where() =>
        $"{foreman.livingState} {foreman.stateManager?.currentState} at {foreman.Object.Position}, locks {(AnimLock)(foreman.stateManager?.curLock ?? 0)}";
}
