/*
 * Turns orders to a walker on its feet into animator parameters and requests for a state. Jumps,
 * throws, climbs, hits and deaths go through the Request methods, and OnStateChanged later follows
 * what the animator really plays. The fields moveType and deadType hold the variant picked by
 * chance, which is written as a number for the animator to choose a clip by.
 */
using SableFen.Engine;

namespace SableFen.Game.Zombies.Animation;

/// <summary>A walker on its feet.</summary>
public partial class ZombieWalkStateManager : ZombieStateManager
{
    protected override AnimGlobalState? OwnSet => AnimGlobalState.Walk;

    public override void InitCurrentLayer()
    {
        BeHitByFire = false;
        // Writes the stored type and not 0, so a death that Dead has chosen and no clip has played
        // yet survives the start of the layer.
        Write("DeadType", (int)deadType);
        WriteAll(StateManagerID.Normal);
    }

    public override void Appear(AnimAppearType apType) => AppearLocked(apType);

    /// <summary>The pace decides between shuffling, hurrying and running; chance picks one of three styles.</summary>
    public override void SetMoveSpeed(float speed)
    {
        if (animManager == null)
        {
            return;
        }

        // Each bound belongs to the slower pace: 1.1 shuffles, 1.5 and 2 hurry, 2.1 runs. The draw
        // adds 0, 1 or 2, so the three styles of a pace must stay consecutive in AnimMoveType.
        AnimMoveType first =
            speed <= 1.1f ? AnimMoveType.MoveWalk1
            : speed <= 2f ? AnimMoveType.MoveWalkFast1
            : AnimMoveType.MoveRun1;
        moveType = first + Rng.Range(0, 3);
        animManager.SetFloat("Speed", speed);
        Write("MoveType", (int)moveType);
        Idle();
    }

    public override void SetMoveType()
    {
        moveType = (AnimMoveType)Rng.Range((int)AnimMoveType.MoveRunAttack, (int)AnimMoveType.MoveRunAttack + 2);
        Write("MoveType", (int)moveType);
    }

    public override void Jump() => RequestWhenUnlocked(ZombieState.Jump);

    public override void Throw(AnimAttackType atType) => RequestAttack(ZombieState.Throw, atType);

    public override void Buff(AnimAttackType atType) => RequestAttack(ZombieState.Buff, atType);

    public override void ClimbUp() => RequestClimb(ZombieState.ClimbUp);

    public override void ClimbDown() => RequestClimb(ZombieState.ClimbDown);

    public override void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode)
    {
        // A blast to a leg puts it on the ground in place of a hit animation. Once Gone is locked,
        // even such a blast goes the ordinary way.
        if (isExplode && IsLeg(beHitPart) && !IsLock(Gone))
        {
            RequestChange(StateManagerID.Crawl);
        }
        else
        {
            RequestHit(beHitPart, beHitSkill, Gone);
        }
    }

    public override void Dead(ZombiePart beDeadPart, AnimSkill beHitSkill, AnimStrength beHitStrength)
    {
        // Cleared first, so no earlier choice lingers. A head shot with a draw of 2 gives
        // DeadHeadType1 + 2; a leg, or a locked Gone, leaves None, and the death is requested all
        // the same.
        deadType = AnimDeadType.None;
        if (!IsLock(Gone))
        {
            deadType = beDeadPart switch
            {
                ZombiePart.Head => AnimDeadType.DeadHeadType1 + Rng.Range(0, 3),
                ZombiePart.BodyUpper => AnimDeadType.DeadBodyUpperType1 + Rng.Range(0, 3),
                _ => AnimDeadType.None,
            };
        }

        RequestDeath(beDeadPart, beHitSkill, beHitStrength, Gone, Elsewhere);
    }
}
