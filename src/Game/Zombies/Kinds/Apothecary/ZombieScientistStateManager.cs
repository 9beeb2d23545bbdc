/*
 * Passes the game's orders to the animator as requests and, when the animator reports a new state,
 * updates the zombie's state, locks and flags to match. Orders such as Throw or BeHit only ask;
 * the bookkeeping waits until OnStateChanged sees the animation begin. What a finished hit, attack
 * or climb leaves behind is cleared by Leave, which runs when Normal.Idle begins and goes by the
 * name of the state before it.
 */
using SableFen.Engine;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The apothecary has three gaits, one attack, which is his throw, and one death.</summary>
public sealed class ZombieScientistStateManager : ZombieStateManager
{
    private const string Burning = "BeHit.OnFire1",
        Climbing = "Appear.ClimbUp";

    /// <summary>Metres a second up to which he walks, and walks fast.</summary>
    private const float WalkSpeed = 1.1f,
        FastSpeed = 2f;

    public override void InitCurrentLayer()
    {
        BeHitByFire = false;
        WriteAll(StateManagerID.Scientist);
        Write("DeadType", (int)deadType);
    }

    public override void Appear(AnimAppearType apType) => AppearLocked(apType);

    /// <summary>
    /// Asked for as ZombieState.Attack, because his throw plays in the animation state "Attack",
    /// which OnStateChanged enters as an attack.
    /// </summary>
    public override void Throw(AnimAttackType atType) => RequestAttack(ZombieState.Attack, atType);

    public override void Buff(AnimAttackType atType) => RequestAttack(ZombieState.Buff, atType);

    public override void Jump() => RequestWhenUnlocked(ZombieState.Jump);

    public override void ClimbUp() => RequestClimb(ZombieState.ClimbUp);

    public override void ClimbDown() => RequestClimb(ZombieState.ClimbDown);

    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode) =>
        RequestHit(beHitPart, beHitSkill, Gone);

    public override void Dead(ZombiePart beDeadPart, AnimSkill beHitSkill, AnimStrength beHitStrength)
    {
        // A hit part or a skill is cause enough. The death is then passed on as one by the head,
        // whatever part was hit; without a cause the part goes through unchanged and deadType
        // stays None.
        bool hasCause = IsZombiePart(beDeadPart) || beHitSkill != AnimSkill.None;
        deadType = hasCause && !IsLock(Gone) ? (AnimDeadType)Rng.Range(1, 4) : AnimDeadType.None;
        RequestDeath(hasCause ? ZombiePart.Head : beDeadPart, beHitSkill, beHitStrength, blockedBy: Gone, Elsewhere);
    }

    public override void SetMoveSpeed(float speed)
    {
        // Both limits belong to the slower gait: 1.1 still walks, 2 still walks fast, 2.1 runs.
        moveType =
            speed <= WalkSpeed ? AnimMoveType.MoveWalk1
            : speed <= FastSpeed ? AnimMoveType.MoveWalkFast1
            : AnimMoveType.MoveRun1;
        base.SetMoveSpeed(speed);
        Write("MoveType", (int)moveType);
    }

    /// <summary>One of the two gaits of a charge.</summary>
    public override void SetMoveType()
    {
        // Adds 0 or 1, so the second gait of a charge must directly follow MoveRunAttack in the
        // enum.
        moveType = AnimMoveType.MoveRunAttack + Rng.Range(0, 2);
        Write("MoveType", (int)moveType);
    }

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        currentAnimationInfo = current;
        switch (current.stateName)
        {
            case "Normal.Idle":
                Enter(ZombieState.Idle);
                Leave(previous.stateName);
                break;
            case "Move.MoveWalk1" or "Move.MoveWalkFast1" or "Move.MoveRun1":
                Enter(ZombieState.Move);
                break;
            case "Attack":
                EnterAttack(ZombieState.Attack);
                break;
            case var name when IsHit(name):
                // Any hit other than the burning one puts the flag out again, even if it follows
                // the fire directly.
                BeHitByFire = name == Burning;
                (zombie as ZombieScientist)?.DropPoison();
                EnterHit();
                break;
            case "Dead" or "Dead.SpecState":
                // Both states end his life in the same way, but only the plain "Dead" makes him
                // explode.
                if (current.stateName == "Dead")
                {
                    (zombie as ZombieScientist)?.Explose();
                }

                deadType = AnimDeadType.None;
                Write("DeadType", 0);
                EnterDeath();
                break;
            case Climbing:
                appearType = AnimAppearType.None;
                Enter(ZombieState.Appear);
                Write("AppearType", 0);
                break;
            default:
                EnterOrdered(current.stateName);
                break;
        }
    }

    private static bool IsHit(string state) => state.StartsWith("BeHit.", StringComparison.Ordinal);

    /// <summary>
    /// An attack frees no lock here but starts the wait for its end; a hit or climb frees its own
    /// lock at once.
    /// </summary>
    private void Leave(string state)
    {
        if (IsHit(state))
        {
            UnLock(AnimLock.BeHitting);
            BeHitByFire = false;
        }
        else if (state is "Attack" or "Normal.Buff")
        {
            StartWaitForAttackDone();
        }
        else if (state == Climbing)
        {
            UnLock(AnimLock.Appear);
        }
        else if (state == "Normal.ClimbUp")
        {
            UnLock(AnimLock.Disappear);
        }
    }
}
