/*
 * Holds the handlers for the Quarryman's states, each called with the phases Enter, Update and
 * Exit. A handler does not switch state itself: it calls Trigger, the animator takes the
 * transition, and StateFor turns the controller's new state into a ZombieState. Idle is the hub
 * that chooses between attacking, waiting and walking, with moveDelay passed to it from StateMove.
 * The throw shares indexStone and the stones with TakeStone and ThrowDone, which run while
 * StateThrow is active.
 */
using System.Numerics;
using SableFen.Art.Thrown;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Animation;
using Phase = SableFen.Game.Core.StateMachine.Phase;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>What he does in each state that his controller comes to.</summary>
public sealed partial class ZombieBoss1
{
    /// <summary>Seconds he stands when something has stopped him.</summary>
    private const float Pause = 1f;

    /// <summary>Metres he gives way when his armour breaks, and how near the navmesh must be to that point.</summary>
    private const float Retreat = 2f,
        RetreatReach = 1f;

    protected override void InitStateMachine()
    {
        Register(ZombieState.Appear, StateAppear);
        Register(ZombieState.Idle, StateIdle);
        Register(ZombieState.Move, StateMove);
        Register(ZombieState.BeHit, StateBeHit);
        Register(ZombieState.Attack, StateAttack);
        Register(ZombieState.Throw, StateThrow);
        Register(ZombieState.Dead, StateDead);
    }

    private void StateAppear(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            InitNavigation();
        }
    }

    /// <summary>
    /// The order of the questions sets the priority: a player within reach is attacked even while
    /// moveDelay is running, and he walks only when both it and IsSafeToChangeState allow it.
    /// </summary>
    private void StateIdle(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            // A wish that a flinch overtook is not for now.
            animator?.ResetTrigger("Attack");
            animator?.ResetTrigger("Idle");
            animator?.ResetTrigger("Walk");
            weakpoints.SetWeakPoints(1f);
        }
        else if (phase == Phase.Update)
        {
            if (IsPlayerReached)
            {
                Trigger(ZombieState.Attack);
            }
            else if (moveDelay > 0f)
            {
                // With moveDelay at 1 and steps of 0.25 seconds, four updates bring it to 0 and
                // the fifth may ask for the walk.
                moveDelay -= machine.deltaTime;
                RotateTowardsPlayer(machine.deltaTime, true);
            }
            else if (IsSafeToChangeState())
            {
                Trigger(ZombieState.Move);
            }
        }
    }

    private void StateMove(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                stopDelay = float.MinValue;
                ResumeNavigation();
                SetNavigationMaxSpeed(moveSpeed);
                ChooseDestination();
                break;
            case Phase.Update:
                // Asked before the body catches up with its agent: afterwards the two are always at one spot.
                bool isHeld = IsSafeToChangeState() && IsStopable(machine.deltaTime, true),
                    isThere = IsPlayerReached;
                UpdateNavigation(false, Clock.Delta, true);
                if (isHeld || isThere)
                {
                    Trigger(ZombieState.Idle);
                    // Tells StateIdle how long to wait: 1 second if something held him, none if he
                    // has arrived. If both are true he still attacks without waiting, because Idle
                    // asks IsPlayerReached first.
                    moveDelay = isHeld ? Pause : 0f;
                }

                break;
            case Phase.Exit:
                PauseNavigation();
                break;
        }
    }

    private void StateBeHit(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                ResumeNavigation();
                SetNavigationMaxSpeed(moveSpeed);
                // Off the navmesh no new destination is set.
                if (IsOnNavMesh())
                {
                    navAgent!.Destination = RetreatPoint();
                }

                break;
            case Phase.Update:
                UpdateNavigationPosition(false, Clock.Delta, true);
                break;
            case Phase.Exit:
                PauseNavigation();
                // The explorer keeps its position but takes the body's rotation, so that the two
                // face the same way when the next walk begins.
                explorer.OrNone()?.SetPose(explorer!.Position, Object.Rotation);
                break;
        }
    }

    private void StateAttack(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            SoundManager.instance.ZombieAttack(VSystem.instance.player, ZOMBIE_TYPE, this);
        }
        else if (phase == Phase.Update)
        {
            RotateTowardsPlayer(machine.deltaTime, true);
        }
    }

    private void StateThrow(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                TakeInHand(stones[indexStone], rHand);
                // The stone is in his hand from the start but stays hidden until the clip event
                // TakeStone shows it.
                stones[indexStone].Active = false;
                weakpoints.SetWeakPoints(WeakPointMultiplier, ZombiePart.BodyUpper, ZombiePart.BodyBelow);
                break;
            case Phase.Update:
                RotateTowardsPlayer(machine.deltaTime, true);
                break;
            case Phase.Exit:
                // ThrowDone has already done this for a finished throw; here it also covers one
                // that a flinch or his death interrupted, so the double damage does not outlast
                // the state.
                weakpoints.SetWeakPoints(1f);
                // ThrowDone moves indexStone on, so after a finished throw this looks at the next
                // stone, which is not in the hand. Of two stones, throwing 0 leaves the index at 1
                // and nothing is put away; if the throw is cut short the index is still 0 and
                // stone 0 goes back.
                if (stones[indexStone].Parent == rHand)
                {
                    PutAway(stones[indexStone]); // The throw was cut short.
                }

                break;
        }
    }

    private void StateDead(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            Fall(BlastAfter, GoneAfter);
            StartRoutine(DropLoad());
        }
    }

    /// <summary>What he carried lies about, once the fire has hidden him.</summary>
    private IEnumerator<Wait> DropLoad()
    {
        // Counts from the same moment as Fall in StateDead, so the slabs appear CoveredAfter
        // seconds after the blast. They start 1 metre above his position, not at the height of his
        // body centre.
        yield return Wait.Seconds(BlastAfter + Blasts.CoveredAfter);
        Rubble.Masonry.Scatter(Slabs, BodyCentre with { Y = Object.Position.Y + SlabsFrom }, Missiles.Stone);
    }

    /// <summary>
    /// Finds a point 2 metres further from the player. With the player at the origin and him at (3,
    /// 0, 4), away is (0.6, 0, 0.8) and the point (4.2, 0, 5.6). If no navmesh lies within reach of
    /// it, he heads for his starting place.
    /// </summary>
    private Vector3 RetreatPoint()
    {
        Vector3 away = Object.Position - OriginalDestination();
        // Normalizing a zero vector would give NaN, so when the two coincide he simply stays where
        // he is.
        away = away.Length() < 1e-5f ? default : Vector3.Normalize(away);
        return Navigation.Nearest(Object.Position + away * Retreat, RetreatReach, out Vector3 place) ? place : zombieStartPos;
    }
}
