/*
 * Turns a boss's requests into table variables, and the states the tables report back into his
 * current state and locks. Appearing, attacking and being hit each take a lock on request, and
 * OnStateChanged gives it back when idle follows. The subclass supplies the family number that is
 * written at the start of a life.
 */
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Animation;

/// <summary>A boss in armour: only its loss makes him stagger, and nothing keeps him from his next blow.</summary>
public abstract class ZombieArmouredStateManager : ZombieStateManager
{
    protected abstract StateManagerID Family { get; }

    public override void InitCurrentLayer()
    {
        // Reset has just cleared appearType and drawn a random moveType, so both are set here,
        // before WriteAll sends them to the tables.
        appearType = AnimAppearType.Jump;
        moveType = AnimMoveType.MoveRun1;
        WriteAll(Family);
    }

    public override void Appear(AnimAppearType apType) => AppearLocked(apType);

    /// <summary>Whatever he is doing.</summary>
    public override void Howl()
    {
        CDebug.Log("Howl()");
        // No lock is checked or taken here.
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
        CDebug.Log($"###############Chief anim: {current.stateName} prev:{previous.stateName}");
        zombie.OnAnimationChanged(current.stateName, previous.stateName);
        switch (current.stateName)
        {
            case "Idle" or "IdleAttack":
                Enter(ZombieState.Idle);
                // The attack lock ends with the blow itself, without the timed pause of
                // StartWaitForAttackDone. After other states, None clears no bits.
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
            case "Attack":
                EnterAttack(ZombieState.Attack);
                break;
            case "BeHit":
                EnterHit();
                break;
            case "Dead":
                EnterDeath();
                break;
            case "AppearJump":
                // The request is withdrawn here, but the Appear lock holds until idle follows.
                appearType = AnimAppearType.None;
                Enter(ZombieState.Appear);
                Write("AppearType", 0);
                break;
        }
    }
}
