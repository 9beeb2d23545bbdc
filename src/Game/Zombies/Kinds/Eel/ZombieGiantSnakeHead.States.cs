/*
 * Ties the head's state machine to what its animator shows. Orders such as setAttack only set
 * animator parameters; Step first calls updateState, which turns the animator's state into a
 * ZombieState, and then updates the machine. The handlers watch the health, switch the colliders
 * and show the mark, and some of them give the animator its next order.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The handlers of its states.</summary>
public sealed partial class ZombieGiantSnakeHead
{
    public void updateState()
    {
        // Hidden, Rise, Bite and Spit fall to None and leave the machine where it is. So Attack
        // lasts from Pre-attack through the bite or spit, and a head that rises again stays in
        // ClimbDown, out of reach, until its idle.
        ZombieState state = anim.StateOf() switch
        {
            "Idle_1" or "Idle_2" => ZombieState.Idle,
            "Die_1" or "Die_2" => ZombieState.Dead,
            "Behit" => ZombieState.BeHit,
            "Pre-attack" => ZombieState.Attack,
            "GetOff" => ZombieState.ClimbDown,
            _ => ZombieState.None,
        };
        if (state != ZombieState.None)
        {
            sm!.SwitchState((int)state);
        }
    }

    private void InitStateMachine()
    {
        sm = new StateMachine(this);
        // For a preview, Begin returns before it fills the colliders, so the handlers that rely on
        // them are not registered.
        if (isPreview)
        {
            sm.RegisterState((int)ZombieState.Idle, WhileShown);
            return;
        }

        sm.RegisterState((int)ZombieState.ClimbDown, WhileOutOfReach);
        sm.RegisterState((int)ZombieState.Idle, WhileIdle);
        sm.RegisterState((int)ZombieState.Dead, WhileOutOfReach);
        sm.RegisterState((int)ZombieState.Attack, WhileAttacking);
        sm.RegisterState((int)ZombieState.BeHit, WhileKnockedBack);
    }

    private void WhileOutOfReach(StateMachine machine, StateMachine.Phase phase)
    {
        // Enter turns the colliders off, Exit turns them on again.
        if (phase != StateMachine.Phase.Update)
        {
            setCollider(phase == StateMachine.Phase.Exit);
        }
    }

    private void WhileIdle(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase == StateMachine.Phase.Update)
        {
            checkHpToDead();
        }
    }

    private void WhileAttacking(StateMachine machine, StateMachine.Phase phase)
    {
        mark_point.Active = phase != StateMachine.Phase.Exit;
        switch (phase)
        {
            case StateMachine.Phase.Enter:
                // Bears one hit on the lower neck: the first takes this to 0, the second to -1,
                // which knocks the head back.
                knockback = 1;
                break;
            case StateMachine.Phase.Update:
                checkHpToDead();
                ShowMark();
                if (knockback < 0)
                {
                    setBeHit();
                }

                break;
            default:
                // Update may ask more than once before the controller reacts, and a trigger left
                // over would break off the next attack.
                anim.ResetTrigger("BeHit");
                break;
        }
    }

    private void WhileKnockedBack(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase == StateMachine.Phase.Update)
        {
            checkHpToDead();
        }
        else if (phase == StateMachine.Phase.Exit)
        {
            // The idle that follows finds this value and goes on to GetOff, so a head that was
            // knocked back goes under.
            anim.SetInteger("State", (int)ZombieState.ClimbDown);
        }
    }

    private void WhileShown(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase == StateMachine.Phase.Enter)
        {
            timer = Rng.Range(1f, 3f);
        }
        else if (phase == StateMachine.Phase.Update && (timer -= Clock.RealDelta) <= 0f)
        {
            setAttack();
        }
    }

    /// <summary>Just before the neck, which would hide it.</summary>
    private void ShowMark()
    {
        // Without a main camera the mark keeps its last pose.
        if (Camera.Main is { } eye)
        {
            mark_point.SetPose(Neck - eye.Object.Forward * 0.45f, eye.Object.Rotation);
        }
    }
}
