using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Plays the Butcher's clips from the tables "Butcher", for a kind that does without a controller.</summary>
public sealed class ZombieButcherStateManager : ZombieStateManager
{
    public override void InitCurrentLayer()
    {
        appearType = AnimAppearType.Jump;
        moveType = AnimMoveType.MoveRun1;
        WriteAll(StateManagerID.Butcher);
    }

    public override void Appear(AnimAppearType apType) => AppearLocked(apType);

    public override void Idle()
    {
        CDebug.Log("butcher idle");
        base.Idle();
    }

    public override void Move()
    {
        if (!IsLock() && nextState == ZombieState.None)
        {
            moveType = AnimMoveType.MoveRun1;
            base.Move();
        }
    }

    /// <summary>Whatever he is doing.</summary>
    public override void Howl()
    {
        CDebug.Log("Howl()");
        nextState = ZombieState.Howl;
        UpdateState();
    }

    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode)
    {
        if (beHitSkill is AnimSkill.Butcher1 or AnimSkill.Butcher2)
        {
            RequestHit(beHitPart, beHitSkill, Gone);
        }
    }

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        currentAnimationInfo = current;
        CDebug.Log($"Butcher anim: {current.stateName} {previous.stateName}");
        switch (current.stateName)
        {
            case "Butcher.Idle":
                Enter(ZombieState.Idle);
                UnLock(LockOf(previous.stateName));
                break;
            case "Butcher.Move"
            or "Butcher.MoveNor"
            or "Butcher.MoveSlow"
            or "Butcher.MoveAttack"
            or "Butcher.MoveBack"
            or "Butcher.Walk":
                Enter(ZombieState.Move);
                moveType = AnimMoveType.None;
                Write("MoveType", 0);
                break;
            case "Butcher.AttackGun1" or "Butcher.AttackKnife1" or "Butcher.AttackGun2":
                attackType = AnimAttackType.None;
                EnterAttack(ZombieState.Attack);
                break;
            case "Butcher.BeHit1" or "Butcher.BeHit2":
                EnterHit();
                break;
            case "Butcher.Dead":
                EnterDeath();
                break;
            case "Butcher.AppearJump" or "Butcher.AppearAngry":
                Enter(ZombieState.Appear);
                appearType = AnimAppearType.None;
                Write("AppearType", 0);
                break;
            case "Butcher.Howl":
                Enter(ZombieState.Howl);
                moveType = AnimMoveType.MoveRunAttack;
                Write("MoveType", (int)moveType);
                Move();
                break;
        }
    }

    private static AnimLock LockOf(string state) =>
        state switch
        {
            "Butcher.AttackGun1" or "Butcher.AttackKnife1" or "Butcher.AttackGun2" => AnimLock.Appear | AnimLock.Attacking,
            "Butcher.BeHit1" or "Butcher.BeHit2" => AnimLock.BeHitting,
            "Butcher.AppearJump" or "Butcher.AppearAngry" => AnimLock.Appear,
            _ => AnimLock.None,
        };
}
