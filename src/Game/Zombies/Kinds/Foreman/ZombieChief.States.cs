/*
 * Holds the handlers for idling, walking, being thrown back, attacking and dying. InitStateMachine
 * registers them, and ZombieUpdate then follows stateManager.currentState, calling SwitchState
 * when it has changed and Update otherwise. The handlers ask for the next state through Strike and
 * Move, and steer through SetOff, whose destination depends on the current state.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Sequences;
using SableFen.Game.Zombies.Animation;
using static SableFen.Game.Core.StateMachine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>What he does in each state that his animation comes to.</summary>
public sealed partial class ZombieChief
{
    /// <summary>Seconds after his death until what is in him goes up.</summary>
    internal const float BlastAfter = 2.5f;

    /// <summary>
    /// Counted from his death like BlastAfter, so he remains for 4.5 seconds after the blast.
    /// </summary>
    private const float GoneAfter = 7f;

    /// <summary>How near the navmesh must be to where he is thrown.</summary>
    private const float LandingReach = 1f;

    private void InitStateMachine()
    {
        sm = new StateMachine(this);
        sm.RegisterState((int)ZombieState.Idle, StateIdle);
        sm.RegisterState((int)ZombieState.Move, StateMove);
        sm.RegisterState((int)ZombieState.BeHit, StateBeHit);
        sm.RegisterState((int)ZombieState.Attack, StateAttack);
        sm.RegisterState((int)ZombieState.Dead, StateDead);
    }

    private void StateIdle(StateMachine machine, Phase phase)
    {
        if (phase != Phase.Update)
        {
            return;
        }

        // Strike may refuse while he is locked; nothing is lost, as the next update tries again.
        if (IsPlayerReached)
        {
            Strike();
        }
        else if (IsSafeToChangeState())
        {
            Move();
        }
    }

    private void StateMove(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                SetOff();
                break;
            case Phase.Update:
                isFollowing = true;
                if (IsPlayerReached)
                {
                    Strike();
                }

                break;
            case Phase.Exit:
                PauseNavigation();
                break;
        }
    }

    /// <summary>His armour has broken and takes him off his feet.</summary>
    private void StateBeHit(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                // ChooseDestination sees the BeHit state and takes KnockedBackTo, so the place is
                // fixed once, on entering.
                SetOff();
                break;
            case Phase.Update:
                isFollowing = true;
                break;
            case Phase.Exit:
                PauseNavigation();
                if (explorer.Exists())
                {
                    // UpdateNavigation moved him without turning him to his path, so the explorer
                    // is given the way he really faces.
                    explorer.Rotation = Object.Rotation;
                }

                // Strike asks IsLock first, so this lock must go before he can hit again.
                stateManager!.UnLock(AnimLock.BeHitting);
                break;
        }
    }

    private void StateAttack(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                // Only while he strikes does the right forearm take WeakPointMultiplier; leaving
                // the state sets the factor back to 1, however the attack ended.
                weakpoints.SetWeakPoints(WeakPointMultiplier, ZombiePart.RightArmBelow);
                break;
            case Phase.Update:
                RotateTowardsPlayer(machine.deltaTime, true);
                break;
            case Phase.Exit:
                weakpoints.SetWeakPoints(1f);
                break;
        }
    }

    private void StateDead(StateMachine machine, Phase phase)
    {
        if (phase != Phase.Enter)
        {
            return;
        }

        // First what ends the battle, then what is seen of it.
        PlayBoomEffect(BlastAfter);
        DestroyedMe(GoneAfter);
        // ForemanArmour.Step stops once he is dead, so the iron left on him stays until this
        // routine sheds it at 2.45 seconds.
        StartRoutine(ShedArmour());
        if (Object.Get<SC_EF_LoadEF_01>() is { } end)
        {
            end.batAanim = true;
        }

        SoundManager.instance.PlayFrom(this, "Sound/Bosses/ForemanFall");
        VSystem.instance.player.OrNone()?.CameraBossDead();
    }

    /// <summary>The blast takes whatever iron had grown back.</summary>
    private IEnumerator<Wait> ShedArmour()
    {
        yield return Wait.Seconds(BlastAfter - 0.05f);
        Object.Get<ForemanArmour>()?.Shed();
    }

    private void SetOff()
    {
        SetNavigationMaxSpeed(moveSpeed);
        ResumeNavigation();
        ChooseDestination();
    }

    private void Strike()
    {
        if (!stateManager!.IsLock() && IsSafeToChangeState())
        {
            Attack(VSystem.instance.player, ZombieModel.Chief);
        }
    }

    /// <summary>
    /// Aims KNOCK_BACK_DISTANCE away from his usual destination: with that at X 0 and himself at X
    /// 2, the aim is X 5. Standing right on it, he has no direction to normalise, so the search is
    /// made around his own place. Without navmesh within LandingReach he goes to zombieStartPos.
    /// </summary>
    private Vector3 KnockedBackTo()
    {
        Vector3 away = Object.Position - OriginalDestination();
        away = away.Length() <= 1e-5f ? default : Vector3.Normalize(away);
        return Navigation.Nearest(Object.Position + away * KNOCK_BACK_DISTANCE, LandingReach, out Vector3 place)
            ? place
            : zombieStartPos;
    }
}
