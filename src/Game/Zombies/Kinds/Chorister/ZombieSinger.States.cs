/*
 * Decides what the Chorister does in each state. InitStateMachine registers one handler per state,
 * and the machine calls it with a phase, such as Enter or Update. Idle is the crossroads: handlers
 * and ending clips go back to it, and WhileIdle picks the next state from curBehavior, IsHeld and
 * isRun. State changes go through Trigger, which keeps the animator in step and refuses them after
 * death.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The handlers of its states.</summary>
public sealed partial class ZombieSinger
{
    private const float StandSeconds = 5f,
        WayPointReach = 0.8f;

    /// <summary>
    /// Keeps the fall and the end of the body to one run per life; BeginLife clears it.
    /// </summary>
    private bool isBodyEnded;

    /// <summary>
    /// A tenth of slack on the radius: a target of radius 2 counts as reached at 2.2. Without an
    /// explorer it is never reached.
    /// </summary>
    private bool IsAtTarget =>
        explorer.Exists() && Vector3.Distance(explorer.Position, CurTargetPos) <= 1.1f * curTargetPosRadius;

    private void InitStateMachine()
    {
        sm = new StateMachine(this);
        sm.RegisterState((int)ZombieState.Stand, WhileStanding);
        sm.RegisterState((int)ZombieState.Appear, WhileAppearing);
        sm.RegisterState((int)ZombieState.Idle, WhileIdle);
        sm.RegisterState((int)ZombieState.Move, WhileMoving);
        // Running shares the handler of walking; the clip and the pace make the difference.
        sm.RegisterState((int)ZombieState.Run, WhileMoving);
        sm.RegisterState((int)ZombieState.Attack, WhileAttacking);
        sm.RegisterState((int)ZombieState.Howl, WhileHowling);
        sm.RegisterState((int)ZombieState.Dead, WhileDead);
    }

    private void WhileAppearing(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase == StateMachine.Phase.Enter)
        {
            Appear(AnimAppearType.None);
            InitNavigation();
            ApplyNextBehavior();
            // Comes last, because WhileIdle chooses by the behaviour that has just been applied.
            Idle();
        }
    }

    /// <summary>Only passed through: it chooses the next state.</summary>
    private void WhileIdle(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase != StateMachine.Phase.Enter || isDead())
        {
            return;
        }

        // The order of the cases matters: the first two catch a zombie that must strike, and the
        // third sends the rest on their way. A scripted Move strikes here only when held, even
        // with the quarry in reach.
        switch (curBehavior)
        {
            case ZombieBehavior.None or ZombieBehavior.Attack when IsHeld || IsQuarryReached:
            case ZombieBehavior.Move when IsHeld:
                Halt(ZombieState.Attack);
                break;
            case ZombieBehavior.None or ZombieBehavior.Move or ZombieBehavior.Attack:
                Trigger(isRun ? ZombieState.Run : ZombieState.Move);
                ResumeNavigation();
                break;
            case ZombieBehavior.Stand:
                Halt(ZombieState.Stand);
                break;
        }
    }

    private void WhileMoving(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase != StateMachine.Phase.Update)
        {
            return;
        }

        UpdateNavigation(false, Clock.Delta, true);
        // Height is left out, so a point 0.5 away and 2 above still counts as reached.
        if (GetCurWayPoint() is { } point && ((point.Position - Object.Position) with { Y = 0f }).Length() < WayPointReach)
        {
            // Cleared first, so that ChooseDestination does not start from the point just reached.
            curWayPoint = null;
            ChooseDestination();
        }

        switch (curBehavior)
        {
            case not (ZombieBehavior.Move or ZombieBehavior.Attack) when IsPlayerReached:
                Halt(ZombieState.Attack);
                break;
            case ZombieBehavior.Attack when IsQuarryReached:
                // Goes by way of Idle, which finds the quarry still in reach and turns to Attack.
                Idle();
                break;
            case ZombieBehavior.Move when IsAtTarget && loopPos.Count > 0:
                // On a looping route it rests at each stop: reached at age 12, it may leave after
                // 17. WhileStanding watches the time.
                timemovetonextpos = Age + StandSeconds;
                Halt(ZombieState.Stand);
                break;
            case ZombieBehavior.Move when IsAtTarget:
                EndActionEffect();
                ApplyNextBehavior();
                ChooseDestination(); // The script may be at its end.
                break;
            case ZombieBehavior.None when IsStopable(machine.deltaTime, false):
                // WaitForRoom counts this down, so it stands for at least this long before it
                // looks for a way.
                moveDelay = Rest;
                Halt(ZombieState.Stand);
                break;
        }
    }

    private void WhileStanding(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase != StateMachine.Phase.Update)
        {
            return;
        }

        switch (curBehavior)
        {
            case ZombieBehavior.Move when Age > timemovetonextpos:
                MoveNextPos();
                timemovetonextpos = 0f;
                break;
            case ZombieBehavior.None:
                WaitForRoom(machine.deltaTime);
                break;
        }
    }

    /// <summary>Others stand in its way: it goes on as soon as its agent does.</summary>
    private void WaitForRoom(float seconds)
    {
        moveDelay -= seconds;
        WatchQuarry(seconds);
        // The way is not searched for until the delay is used up. A player in reach ends the wait
        // even when no way is found.
        if (moveDelay <= 0f && (FindsWay(seconds) || IsPlayerReached))
        {
            Idle();
        }
    }

    private void WhileAttacking(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase == StateMachine.Phase.Enter)
        {
            StopNavigation();
        }
        else if (phase == StateMachine.Phase.Update && (!IsHeld || IsAfterVictim))
        {
            TurnToQuarry(machine.deltaTime);
        }
    }

    private void WhileHowling(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase == StateMachine.Phase.Enter)
        {
            SoundManager.instance.PlayFrom(this, VUtil.GetPathEffByID(EffectID.TrollIncrease), volume: 0.4f);
            SoundManager.instance.PlayFrom(this, ChoristerSounds.Song);
            // Set before KeepPace, so that OwnPace already gives the running pace. It also makes
            // WhileIdle choose Run when the howl ends.
            isRun = true;
            KeepPace();
            PauseNavigation();
            // Should the call come back to this one, Angry does nothing, as isAngry was set before
            // the howl began.
            VSystem.instance.zombilePool.AllZombiesAngry();
        }
        else if (phase == StateMachine.Phase.Update)
        {
            RotateTowardsPlayer(machine.deltaTime, true);
        }
    }

    /// <summary>The body is dealt with in the first update: on entering, the kill is still being counted.</summary>
    private void WhileDead(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase == StateMachine.Phase.Enter)
        {
            LeaveBarrier();
            StopNavigation();
            AwaitThrow();
        }
        else if (phase == StateMachine.Phase.Update && !isBodyEnded)
        {
            // Set before the work, so that later updates of the dead state pass it by.
            isBodyEnded = true;
            FallDown(RagdollBoneType.HumanBone);
            EndBody();
        }
    }

    private void Halt(ZombieState state)
    {
        PauseNavigation();
        Trigger(state);
    }
}
