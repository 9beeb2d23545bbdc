/*
 * Drives zombies that go straight for the player: each update checks the path, then acts on the
 * state manager's current state. Idle is where it chooses to strike, throw, rest or set out.
 * Moving falls back to idle, with a rest in moveDelay, when it has to stop or wants to throw.
 * BeginLife clears the path check, whose count of lost seconds can end the life from within an
 * update. Subclasses supply WhenDead and may replace how it moves or strikes a barrier.
 */
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// Kinds that know one thing: the player. They follow no script and leap from no ledge, and most are there at once instead of
/// climbing in.
/// </summary>
public abstract partial class ZombieBeeline : ZombieWalkingBase
{
    protected override float AGENT_HEIGHT => 0.5f;

    protected override float AGENT_RADIUS => 0.4f;

    protected override int AGENT_PRIORITY => 40;

    protected override void Enter(AppearanceType appType)
    {
        Appear(AnimAppearType.None);
        InitNavigation();
        SetMoveSpeedFactor(1f);
    }

    protected override void BeginLife()
    {
        base.BeginLife();
        moveDelay = 0f;
        ResetPathCheck();
    }

    protected override void ZombieUpdate(float deltaTime, bool useRigidbody)
    {
        // Comes before the switch because giving up ends the zombie: the state is read only
        // afterwards.
        CheckPath(deltaTime);
        switch (stateManager!.currentState)
        {
            case ZombieState.Idle:
                WhileIdle(deltaTime, useRigidbody);
                break;
            case ZombieState.Move:
                WhileMoving(deltaTime, useRigidbody);
                break;
            case ZombieState.Attack when !IsHeld:
                RotateTowardsPlayer(deltaTime, useRigidbody);
                break;
            case ZombieState.BeHit or ZombieState.Appear:
                PauseNavigation();
                // Set again at every update in these states, so a hit's 0.2 seconds run down only
                // once it is idle.
                moveDelay = 0.2f;
                break;
            case ZombieState.Dead when stateManager.prevState != ZombieState.Dead:
                LeaveBarrier();
                StopNavigation();
                WhenDead();
                // Makes the guard of this case fail at the next update, so the death is not begun
                // again.
                stateManager.prevState = ZombieState.Dead;
                break;
        }
    }

    /// <summary>A barrier is in its way: it strikes until that falls.</summary>
    protected virtual void WhileHeld(float seconds)
    {
        if (!stateManager!.IsLock())
        {
            Attack(VSystem.instance.player, ZombieModel.None);
        }
    }

    /// <summary>The first step of its death.</summary>
    protected abstract void WhenDead();

    private void WhileIdle(float seconds, bool useRigidbody)
    {
        // Fresh from its entrance, it gets back the agent that Appear paused and drops the delay
        // set there. Overwriting prevState keeps this from repeating at the next idle update.
        if (stateManager!.prevState == ZombieState.Appear)
        {
            ResumeNavigation();
            moveDelay = 0f;
            stateManager.prevState = ZombieState.Idle;
        }

        if (IsHeld)
        {
            WhileHeld(seconds);
        }
        else if (IsQuarryReached)
        {
            OnPlayerReached(seconds, useRigidbody);
        }
        else if (WantsToThrow && IsSafeToChangeState())
        {
            Throw();

            // The agent comes back to the body: the other way round it would jump.
            explorer!.SetPose(Object.Position, Object.Rotation);
            PauseNavigation();
        }
        else if (moveDelay > 0f)
        {
            // Reached only when nothing above applies: a quarry within reach is dealt with before
            // the rest is over.
            moveDelay -= seconds;
            RotateTowardsPlayer(seconds, useRigidbody);
        }
        else if (IsSafeToChangeState() && FindsWay(seconds))
        {
            Move();
        }
    }

    protected virtual void WhileMoving(float seconds, bool useRigidbody)
    {
        SetNavigationMaxSpeed(isAnimPause ? 0f : moveSpeed);
        if (IsQuarryReached)
        {
            OnPlayerReached(seconds, useRigidbody);
        }
        else if (IsSafeToChangeState() && (WantsToThrow || IsStopable(seconds, useRigidbody)))
        {
            Idle();
            PauseNavigation();
            moveDelay = Rest;
        }
        else
        {
            KeepToFreePlace();
            isFollowing = true;
        }
    }
}
