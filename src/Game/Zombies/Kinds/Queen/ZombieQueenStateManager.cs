using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>For a queen on animation tables. Only the loss of her armour brings her down.</summary>
public sealed class ZombieQueenStateManager : ZombieStateManager
{
    public override void InitCurrentLayer()
    {
        appearType = AnimAppearType.Jump;
        moveType = AnimMoveType.MoveRun1;
        WriteAll(StateManagerID.Queen);
    }

    public override void Appear(AnimAppearType apType) => AppearLocked(apType);

    /// <summary>Whatever she is doing.</summary>
    public override void Howl()
    {
        CDebug.Log("Howl()");
        nextState = ZombieState.Howl;
        attackType = AnimAttackType.LeftHandDown;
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
        CDebug.Log($"###############Chief anim: {current.stateName} prev:{previous.stateName}");
        zombie.OnAnimationChanged(current.stateName, previous.stateName);
        switch (current.stateName)
        {
            case "Idle" or "IdleAttack":
                Enter(ZombieState.Idle);
                UnLock(
                    previous.stateName switch
                    {
                        "Attack" => AnimLock.Attacking,
                        "BeHit" => AnimLock.BeHitting,
                        "AppearJump" => AnimLock.Appear,
                        _ => AnimLock.None,
                    }
                );
                break;
            case "Move":
                Enter(ZombieState.Move);
                break;
            case "HowlLoop":
                Enter(ZombieState.HowlBack);
                break;
            case "Howl":
                EnterAttack(ZombieState.Howl);
                break;
            case "Attack":
                EnterAttack(ZombieState.Attack);
                break;
            case "Loop.BeHit":
                Enter(ZombieState.WaitingToAttack);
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
