using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The Foreman's: only the loss of his armour makes him stagger, and nothing keeps him from his next blow.</summary>
public sealed class ZombieChiefStateManager : ZombieStateManager
{
    public override void InitCurrentLayer()
    {
        appearType = AnimAppearType.Jump;
        moveType = AnimMoveType.MoveRun1;
        WriteAll(StateManagerID.Chief);
    }

    public override void Appear(AnimAppearType apType)
    {
        base.Appear(apType);
        if (apType != AnimAppearType.None)
        {
            currentState = ZombieState.Appear;
            SetLock(AnimLock.Appear);
        }
    }

    /// <summary>Head down, shoulder first.</summary>
    public override void Run() => RequestWhenUnlocked(ZombieState.Run);

    /// <summary>Whatever he is doing.</summary>
    public override void Howl()
    {
        nextState = ZombieState.Howl;
        UpdateState();
    }

    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode)
    {
        if (beHitSkill == AnimSkill.RunOutAmor)
        {
            RequestHit(beHitPart, beHitSkill, Gone);
        }
    }

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        currentAnimationInfo = current;
        switch (current.stateName)
        {
            case "Idle":
                Enter(ZombieState.Idle);
                UnLock(
                    previous.stateName switch
                    {
                        "Attack" or "Ram" => AnimLock.Attacking,
                        "BeHit" => AnimLock.BeHitting,
                        "AppearJump" => AnimLock.Appear,
                        _ => AnimLock.None,
                    }
                );
                break;
            case "Move":
                Enter(ZombieState.Move);
                break;
            case "Run":
                Enter(ZombieState.Run);
                break;
            case "Attack" or "Ram":
                EnterAttack(ZombieState.Attack);
                break;
            case "Howl":
                Enter(ZombieState.Howl);
                Write("CurrentStatus", 0);
                break;
            case "BeHit":
                EnterHit();
                break;
            case "Dead":
                EnterDeath();
                break;
            case "AppearJump":
                appearType = AnimAppearType.None;
                Enter(ZombieState.Appear);
                Write("AppearType", 0);
                break;
        }
    }
}
