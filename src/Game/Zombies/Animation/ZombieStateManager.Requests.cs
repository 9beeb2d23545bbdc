using SableFen.Engine;

namespace SableFen.Game.Zombies.Animation;

/// <summary>How a request reaches the tables.</summary>
public abstract partial class ZombieStateManager
{
    /// <summary>Writes the pending request. The tables answer with the zombie's next frame.</summary>
    public virtual void UpdateState()
    {
        ZombieState wanted = nextState;
        nextState = ZombieState.None;
        if (animManager == null)
        {
            return;
        }

        switch (wanted)
        {
            case ZombieState.Idle or ZombieState.Move or ZombieState.Jump:
                Write("MoveType", (int)moveType);
                break;
            case ZombieState.Attack or ZombieState.Throw or ZombieState.Buff or ZombieState.Howl:
                Write("AttackType", (int)attackType);
                break;
            case ZombieState.BeHit when !CanFlinch:
                return;
            case ZombieState.BeHit:
                WriteHit();
                break;
            case ZombieState.Dead:
                WriteHit();
                Write("DeadType", (int)deadType);
                break;
            case ZombieState.ChangeState:
                Write("NextState", (int)nextStateManager);
                break;
            case ZombieState.Appear:
                Write("AppearType", (int)appearType);
                break;
            case ZombieState.None or >= ZombieState.Stand:
                return;
        }

        Write("CurrentStatus", (int)wanted);
    }

    /// <summary>Nothing holds it up in the middle of a leap.</summary>
    protected bool CanFlinch => currentState is not (ZombieState.StepUpFenceAndJump or ZombieState.JumpEnd);

    protected void Write(string variable, int value) => animManager?.SetInteger(variable, value);

    /// <summary>Tells the tables everything at the start of a life, or of another way of moving.</summary>
    protected void WriteAll(StateManagerID family)
    {
        currentStateManager = family;
        nextStateManager = StateManagerID.None;
        if (animManager != null)
        {
            Write("CurrentStatus", (int)currentState);
            WriteHit();
            Write("CurrentState", (int)currentStateManager);
            Write("NextState", (int)nextStateManager);
            Write("AppearType", (int)appearType);
            Write("MoveType", (int)moveType);
        }

        SetMoveSpeed(zombie.moveSpeed);
    }

    /// <summary>Without waiting for the tables.</summary>
    public void DieNow() => EnterDeath();

    protected void Enter(ZombieState state)
    {
        prevState = currentState;
        currentState = state;
    }

    /// <summary>The tables have answered a hit or a death; the same answer must not come twice.</summary>
    protected void ForgetHit()
    {
        actionPart = ZombiePart.None;
        Write("ActionPart", 0);
        Write("ActionSkill", 0);
    }

    protected void DropEquipment(EquipType piece)
    {
        if (zombie.zombieEquipment is { } worn && worn.Exists() && (piece == EquipType.Hat ? worn.hasHat : worn.hasShield))
        {
            worn.Remove(piece);
        }
    }

    private void WriteHit()
    {
        Write("ActionPart", GetPartNum(actionPart));
        Write("ActionSkill", (int)actionSkill);
        animManager!.SetFloat("ActionStrength", (float)actionStrength);
    }

    /// <summary>An appearance that no request interrupts.</summary>
    protected void AppearLocked(AnimAppearType apType)
    {
        animManager?.InitAppearState(apType);
        if (apType != AnimAppearType.None)
        {
            currentState = ZombieState.Appear;
            SetLock(AnimLock.Appear);
        }
    }
}
