/*
 * Turns requests for the troll's states into animation changes, and animation changes back into
 * states. Most calls go through Request, which drops the wish while a lock holds and otherwise
 * sets nextState and runs UpdateState. Once the animation has changed, OnStateChanged matches its
 * name, enters the fitting ZombieState, and starts the wait for an attack's end or releases the
 * hit lock where that is due.
 */
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>For a troll on animation tables. Only the loss of his armour makes him flinch.</summary>
public sealed class ZombieTrollStateManager : ZombieStateManager
{
    public override void InitCurrentLayer() => WriteAll(StateManagerID.Troll);

    /// <summary>
    /// A speed of 0.5 reaches the base as 5.
    /// </summary>
    public override void SetMoveSpeed(float speed) => base.SetMoveSpeed(speed * 10f);

    public override void Howl() => Request(ZombieState.Howl);

    public override void WaitingToAttack() => Request(ZombieState.WaitingToAttack);

    public override void Run() => Request(ZombieState.Run);

    public override void Increase() => Request(ZombieState.Increase);

    public override void PowHit() => Request(ZombieState.PowHit);

    public override void MoveBack() => Request(ZombieState.MoveBack);

    public override void PowFail() => Request(ZombieState.PowFail);

    /// <summary>
    /// Asks for Move and touches no route itself.
    /// </summary>
    public override void ResetRoute() => Request(ZombieState.Move);

    /// <summary>Whatever he is doing.</summary>
    public override void HowlBack()
    {
        // Set here directly instead of through Request, so it goes ahead even while a lock holds.
        nextState = ZombieState.HowlBack;
        UpdateState();
    }

    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode)
    {
        // A hit with another skill is dropped here and causes no flinch, whatever part it struck
        // and even if it was an explosion.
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
            case "Troll.Idle":
                Enter(ZombieState.Idle);
                // The wait for the plain attack begins only here, once its animation has given way
                // to Idle; PowHit starts its own on entry.
                if (previous.stateName == "Troll.Attack")
                {
                    StartWaitForAttackDone();
                }
                else if (IsHit(previous.stateName))
                {
                    UnLock(AnimLock.BeHitting);
                }

                break;
            case "Troll.Howl":
                EnterOnce(ZombieState.Howl);
                break;
            case "Troll.HowlBack":
                Enter(ZombieState.HowlBack);
                break;
            case "Troll.WaitingToAttack":
                Enter(ZombieState.WaitingToAttack);
                break;
            case "Troll.Run":
                Enter(ZombieState.Run);
                break;
            case "Troll.Increase":
                Enter(ZombieState.Increase);
                // Idle releases this lock only when it comes straight after a hit, so a charge
                // that begins without such an Idle has to release it as well.
                UnLock(AnimLock.BeHitting);
                break;
            case "Troll.PowFail":
                EnterOnce(ZombieState.PowFail);
                break;
            case "Troll.PowHit":
                EnterOnce(ZombieState.PowHit);
                StartWaitForAttackDone();
                break;
            case "Troll.MoveBack":
                Enter(ZombieState.MoveBack);
                break;
            case "Troll.Move":
                Enter(ZombieState.Move);
                break;
            case "Troll.Attack":
                EnterAttack(ZombieState.Attack);
                Write("CurrentStatus", 0);
                break;
            case var name when IsHit(name):
                EnterHit();
                Write("CurrentStatus", 0);
                break;
            case var name when name.StartsWith("Troll.Dead.", StringComparison.Ordinal):
                EnterDeath();
                break;
        }
    }

    /// <summary>
    /// A null name counts as no hit, since the null result compared with true gives false. The
    /// closing dot means that plain "Troll.Behit" does not match.
    /// </summary>
    private static bool IsHit(string? state) => state?.StartsWith("Troll.Behit.", StringComparison.Ordinal) == true;

    private void Request(ZombieState wanted)
    {
        if (!IsLock())
        {
            nextState = wanted;
            UpdateState();
        }
    }
}
