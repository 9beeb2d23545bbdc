namespace SableFen.Game.Zombies.Animation;

/// <summary>The rules that managers of walking and crawling kinds share.</summary>
public abstract partial class ZombieStateManager
{
    /// <summary>Under these it cannot be hit; under the second ones it dies in a way of its own.</summary>
    protected const AnimLock Gone = Elsewhere | AnimLock.BeingDead;
    protected const AnimLock Elsewhere = AnimLock.ChangingState | AnimLock.Disappear | AnimLock.Appear;

    private const ZombiePart Legs =
        ZombiePart.LeftLegUpper | ZombiePart.LeftLegBelow | ZombiePart.RightLegUpper | ZombiePart.RightLegBelow;

    protected static bool IsLeg(ZombiePart part) => (part & Legs) != 0;

    protected void RequestWhenUnlocked(ZombieState wanted)
    {
        if (!IsLock() && nextState == ZombieState.None)
        {
            nextState = wanted;
            UpdateState();
        }
    }

    protected void RequestAttack(ZombieState wanted, AnimAttackType blow)
    {
        if (!IsLock())
        {
            nextState = wanted;
            attackType = blow;
            isBlowOver = false;
            SetLock(AnimLock.Attacking);
            UpdateState();
        }
    }

    protected void RequestClimb(ZombieState wanted)
    {
        if (!IsLock() && nextState == ZombieState.None)
        {
            nextState = wanted;
            SetLock(AnimLock.Disappear);
            UpdateState();
        }
    }

    /// <summary>Asks the tables to lead over to another family.</summary>
    protected void RequestChange(StateManagerID family)
    {
        nextState = ZombieState.ChangeState;
        nextStateManager = family;
        UnLock(AnimLock.Attacking);
        SetLock(AnimLock.ChangingState);
        UpdateState();
    }

    /// <summary>The lock is taken only when the hit will show: only the end of its reaction gives it back.</summary>
    protected void RequestHit(ZombiePart part, AnimSkill skill, AnimLock blockedBy)
    {
        if ((!IsZombiePart(part) && skill == AnimSkill.None) || IsLock(blockedBy | AnimLock.BeHitting) || !CanFlinch)
        {
            return;
        }

        nextState = ZombieState.BeHit;
        actionPart = part;
        actionSkill = skill;
        UnLock(AnimLock.Attacking);
        SetLock(AnimLock.BeHitting);
        UpdateState();
    }

    /// <param name="special">Under these it dies in a way of its own, whatever hit it.</param>
    protected void RequestDeath(ZombiePart part, AnimSkill skill, AnimStrength strength, AnimLock blockedBy, AnimLock special)
    {
        if ((IsZombiePart(part) || skill != AnimSkill.None) && !IsLock(blockedBy))
        {
            actionPart = part;
            actionSkill = skill;
            UnLock(AnimLock.Attacking | AnimLock.BeHitting);
        }
        else if (IsLock(special))
        {
            actionPart = ZombiePart.None;
            actionSkill = AnimSkill.SpecState;
            UnLock(special);
        }
        else
        {
            return;
        }

        actionStrength = strength;
        nextState = ZombieState.Dead;
        SetLock(AnimLock.BeingDead);
        UpdateState();
    }

    protected void EnterAttack(ZombieState state)
    {
        Enter(state);
        Write("AttackType", 0);
    }

    /// <summary>What nobody decides on himself: he is told to.</summary>
    protected void EnterOrdered(string state)
    {
        switch (state)
        {
            case "Normal.JumpBegin":
                EnterOnce(ZombieState.Jump);
                break;
            case "Normal.Buff":
                EnterAttack(ZombieState.Buff);
                break;
            case "Normal.ClimbDown":
                EnterOnce(ZombieState.ClimbDown);
                break;
            case "Normal.ClimbUp":
                EnterOnce(ZombieState.ClimbUp);
                break;
            case "Normal.Waiting":
                UnLock(AnimLock.Disappear);
                break;
        }
    }

    protected void EnterHit()
    {
        actionSkill = AnimSkill.None;
        Enter(ZombieState.BeHit);
        if (!IsLock(AnimLock.BeingDead))
        {
            ForgetHit();
        }
    }

    protected void EnterDeath()
    {
        actionSkill = AnimSkill.None;
        Enter(ZombieState.Dead);
        zombie.AwaitThrow();
        ForgetHit();
        DropEquipment(EquipType.Hat);
        DropEquipment(EquipType.Shield);
    }

    /// <summary>The request is withdrawn, or the same transition would fire again and again.</summary>
    protected void EnterOnce(ZombieState state)
    {
        Enter(state);
        Write("CurrentStatus", 0);
    }

    /// <summary>A leg is gone: slower from now on, and no hand free for a shield.</summary>
    protected void ChangeToCrawling()
    {
        UnLock(AnimLock.ChangingState);
        ChangeStateManager<ZombieCrawlStateManager>();
        zombie.SlowDown();
        DropEquipment(EquipType.Shield);
    }
}
