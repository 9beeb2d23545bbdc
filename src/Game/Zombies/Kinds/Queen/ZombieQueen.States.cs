/*
 * Drives the queen in a round trip through the animator: a handler sets a trigger, the controller
 * changes state, and ZombieQueen.StateFor maps the new state's name to a ZombieState. From idle
 * she at once chooses a flight, glides there in a second, and asks for an attack or, after five of
 * them, for the howl. HasLasted is the clock of the timed states. Flights and falls share mov_beg
 * and mov_end, so each must set them before it glides.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using static SableFen.Game.Core.StateMachine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>What she does in each state that her controller comes to.</summary>
public sealed partial class ZombieQueen
{
    private const int ATTACK_IN_ROW = 5;

    private const float STUN_DURATION = 3f,
        HOWL_DURATION = 10f,
        FlightSeconds = 1f,
        GoneAfter = 7f;

    /// <summary>Where the present flight or fall begins and ends.</summary>
    private Vector3 mov_beg,
        mov_end;

    /// <summary>Seconds in the present state.</summary>
    private float mov_time;

    /// <summary>The present state has asked for the next one.</summary>
    private bool triggerCalled;

    /// <summary>
    /// DoFalling sets it to Start; UpdateState moves it on when the animator reaches a falling or a
    /// landed state.
    /// </summary>
    private Fall fallingStep;
    /// <summary>
    /// Strikes since the last howl or daze. At five, Move chooses the howling point, and StateMove
    /// must still find five on arrival, so the count is set back in the howl and not when that
    /// flight begins.
    /// </summary>
    private int attack_counter;

    private enum Fall
    {
        Start,
        Falling,
        Landed,
    }

    protected override void InitStateMachine()
    {
        Register(ZombieState.Appear, StateAppear);
        Register(ZombieState.Idle, StateIdle);
        Register(ZombieState.Move, StateMove);
        Register(ZombieState.BeHit, StateBeHit);
        Register(ZombieState.WaitingToAttack, (_, phase) => IdleAfter(STUN_DURATION, phase));
        Register(ZombieState.Howl, (_, _) => attack_counter = 0);
        Register(ZombieState.HowlBack, StateHowlLoop);
        Register(ZombieState.Dead, StateDead);
    }

    /// <summary>True in one frame only: the first in which the state has lasted so long.</summary>
    private bool HasLasted(float seconds, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            triggerCalled = false;
            mov_time = 0f;
        }

        if (phase != Phase.Update || triggerCalled)
        {
            return false;
        }

        // Capped at the limit, so that a flight ends exactly at its goal. Frames of 0.3 s against
        // a limit of 1 s give 0.3, 0.6, 0.9 and 1.0, and the fourth returns true. A limit of 0, as
        // in StateIdle, is met in the first update.
        mov_time = MathF.Min(mov_time + sm.deltaTime, seconds);
        return triggerCalled = mov_time >= seconds;
    }

    private void IdleAfter(float seconds, Phase phase)
    {
        if (HasLasted(seconds, phase))
        {
            Trigger(ZombieState.Idle);
        }
    }

    private void StateAppear(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            // Needs the QueenRootBase that QueenRootNeed builds. It must be set before her first
            // Move, which takes the flight points from it.
            rootBase = Find.One<QueenRootBase>()!;
            Object.Position = rootBase.Object.Position;
            rootBase.AttachZombie(this);
            RotateTowardsPlayer(0.1f, true);
        }
    }

    private void StateIdle(StateMachine machine, Phase phase)
    {
        if (HasLasted(0f, phase))
        {
            Move();
        }
    }

    private void StateMove(StateMachine machine, Phase phase)
    {
        // Comes first because it resets or advances mov_time, which Glide is measured by below.
        // The goal is already in mov_end: Move sets it before it asks for this state.
        bool hasArrived = HasLasted(FlightSeconds, phase);
        if (phase == Phase.Enter)
        {
            mov_beg = Object.Position;
        }
        else if (phase == Phase.Update)
        {
            Glide(VUtil.easeOutCubic(mov_time, 0f, 1f, FlightSeconds));
        }

        if (hasArrived && attack_counter < ATTACK_IN_ROW)
        {
            Trigger(ZombieState.Attack);
            SoundManager.instance.ZombieAttack(VSystem.instance.player, ZOMBIE_TYPE, this);
            attack_counter++;
        }
        else if (hasArrived)
        {
            Trigger(ZombieState.Howl);
        }
    }

    private void StateHowlLoop(StateMachine machine, Phase phase)
    {
        // Leaving the state switches the particles off, also when a hit cuts the howl short.
        howlEff.Object.Active = phase != Phase.Exit;
        IdleAfter(HOWL_DURATION, phase);
        if (phase == Phase.Enter)
        {
            Gameplay.instance.TrollCallServant();
            SoundManager.instance.PlayFrom(this, "Sound/Bosses/Shriek");
            SoundManager.instance.PlayFrom(this, VUtil.GetPathEffByID(EffectID.TrollHowl), delay: 0.5f);
        }
    }

    private void StateBeHit(StateMachine machine, Phase phase)
    {
        DoFalling(phase);
        if (phase == Phase.Enter)
        {
            attack_counter = 0;

            // What she had asked for in the same frame would otherwise cut her daze or her next flight short.
            foreach (
                ZombieState asked in (ReadOnlySpan<ZombieState>)
                    [ZombieState.Idle, ZombieState.Move, ZombieState.Attack, ZombieState.Howl]
            )
            {
                animator?.ResetTrigger(TriggerOf(asked));
            }
        }
    }

    private void StateDead(StateMachine machine, Phase phase)
    {
        DoFalling(phase);
        if (phase == Phase.Enter)
        {
            Perish(BlastAfter, GoneAfter);
        }
    }

    private void DoFalling(Phase phase)
    {
        if (phase == Phase.Enter)
        {
            fallingStep = Fall.Start;
            mov_beg = Object.Position;
            mov_end = mov_beg with { Y = 0f };
        }
        else if (phase == Phase.Update && fallingStep == Fall.Falling)
        {
            // The clip's own progress drives the fall, so that body and animation reach the ground
            // together.
            Glide(VUtil.easeInExpo(animator!.NormalizedTime(), 0f, 1f, 1f));
        }
        else if (phase == Phase.Update)
        {
            // Until the falling clip begins she hangs where she was hit. Once landed she is held
            // at the end point, even if the last glide stopped short of it.
            Object.Position = fallingStep == Fall.Start ? mov_beg : mov_end;
        }
    }

    private void Glide(float share)
    {
        // The clamp keeps a share above 1 from carrying her past the goal, which in a fall would
        // be below the ground.
        Object.Position = Vector3.Lerp(mov_beg, mov_end, Math.Clamp(share, 0f, 1f));
        RotateTowardsPlayer(sm.deltaTime, true);
    }
}
