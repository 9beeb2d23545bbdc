using SableFen.Engine;

namespace SableFen.Game.Zombies.Animation;

/// <summary>
/// Stands between a zombie and its animation: turns what it wants to do into the variables of its tables, and the states that
/// the tables come to back into what the zombie is doing. Locks keep one action from cutting another short.
/// </summary>
public abstract partial class ZombieStateManager
{
    private bool isBlowOver;

    public ZombieBase zombie = null!;
    public AnimationManager? animManager;

    /// <summary>It beats at its own flames.</summary>
    public bool BeHitByFire;

    /// <summary>This manager's family.</summary>
    public StateManagerID currentStateManager { get; set; }

    /// <summary>The family that it is changing to.</summary>
    public StateManagerID nextStateManager { get; set; }

    public ZombieState prevState { get; set; }

    public ZombieState currentState { get; set; }

    /// <summary>What is asked for and not written yet.</summary>
    public ZombieState nextState { get; set; }

    public AnimAttackType attackType { get; set; }

    public AnimAppearType appearType { get; set; }

    public AnimMoveType moveType { get; set; }

    public AnimDeadType deadType { get; set; }

    public AnimationInfo currentAnimationInfo { get; set; }

    /// <summary><see cref="AnimLock"/> bits.</summary>
    public int curLock { get; set; }

    public ZombiePart actionPart { get; set; }

    public AnimSkill actionSkill { get; set; }

    public AnimStrength actionStrength { get; set; }

    /// <summary>The tables it plays, whatever the zombie's kind; null leaves that to the kind.</summary>
    protected virtual AnimGlobalState? OwnSet => null;

    public abstract void InitCurrentLayer();

    public virtual void ChangeStateManager<T>()
        where T : ZombieStateManager, new() => zombie.ChangeStateManager<T>();

    public virtual void Appear(AnimAppearType apType) => animManager?.InitAppearState(apType);

    public virtual void Throw(AnimAttackType atType) { }

    public virtual void Buff(AnimAttackType atType) { }

    public virtual void Howl() { }

    public virtual void WaitingToAttack() { }

    public virtual void HowlBack() { }

    public virtual void Run() { }

    public virtual void Increase() { }

    public virtual void PowHit() { }

    public virtual void MoveBack() { }

    public virtual void ResetRoute() { }

    public virtual void PowFail() { }

    public abstract void OnStateChanged(AnimationInfo previous, AnimationInfo current);

    public virtual void SetMoveSpeed(float speed) => animManager?.SetFloat("Speed", speed);

    public virtual void SetMoveType() { }

    public virtual void Idle() => RequestWhenUnlocked(ZombieState.Idle);

    public virtual void Move() => RequestWhenUnlocked(ZombieState.Move);

    public virtual void Jump() { }

    public virtual void Attack(AnimAttackType atType) => RequestAttack(ZombieState.Attack, atType);

    /// <param name="isExplode">The part has no health left.</param>
    public abstract void BeHit(ZombiePart beHitPart, AnimSkill beHitSkill, bool isExplode);

    public virtual void Dead(ZombiePart beDeadPart, AnimSkill beHitSkill, AnimStrength beHitStrength) =>
        RequestDeath(
            beDeadPart,
            beHitSkill,
            beHitStrength,
            blockedBy: AnimLock.BeingDead | AnimLock.Disappear | AnimLock.Appear,
            Elsewhere
        );

    public virtual void ClimbUp() { }

    public virtual void ClimbDown() { }

    /// <summary>Its shield keeps step.</summary>
    public void SetAnimationSpeed(float animSp)
    {
        animManager?.SetAnimationSpeed(animSp);
        if (zombie.zombieEquipment.OrNone()?.ShieldEquip?.animation is { } shield)
        {
            foreach (ClipState clip in shield.States)
            {
                clip.Speed = animSp;
            }
        }
    }

    public void SetLock(AnimLock mLock) => curLock |= (int)mLock;

    public void LockAll() => curLock = (int)AnimLock.All;

    public void UnLock(AnimLock mLock) => curLock &= (int)AnimLock.All & ~(int)mLock;

    public void UnLockAll() => curLock = 0;

    public bool IsLock(AnimLock mLock) => (curLock & (int)mLock) != 0;

    public bool IsLock() => curLock != 0;

    /// <summary>Anything but the shield.</summary>
    public static bool IsZombiePart(ZombiePart mPart) => (mPart & ~ZombiePart.Shield) != 0;

    /// <summary>How the tables number parts: the head is 1, none is 0.</summary>
    public static int GetPartNum(ZombiePart inPart) => inPart <= 0 ? 0 : 32 - int.LeadingZeroCount((int)inPart);

    /// <summary>The pause between two blows. Starts when the first is over.</summary>
    public IEnumerator<Wait> WaitForAttackDone()
    {
        int life = zombie.uuid;
        yield return zombie.After(zombie.attackSpeed / 1000f);
        if (zombie.uuid == life && isBlowOver) // A hit may have ended the pause, and the next blow begun.
        {
            UnLock(AnimLock.Attacking);
        }
    }

    protected void StartWaitForAttackDone()
    {
        isBlowOver = true;
        zombie.StopRoutine(nameof(WaitForAttackDone));
        zombie.StartRoutine(WaitForAttackDone());
    }
}
