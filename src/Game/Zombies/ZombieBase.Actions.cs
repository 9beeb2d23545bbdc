using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies;

/// <summary>What it does, and what its limbs still let it do.</summary>
public abstract partial class ZombieBase
{
    /// <summary>The barrier that it strikes at.</summary>
    public ObstacleBase? curObs;

    public virtual void Idle() => stateManager?.Idle();

    public virtual void Move() => stateManager?.Move();

    public void Jump() => stateManager?.Jump();

    /// <summary>Strikes with what it has left.</summary>
    /// <param name="obstacleObject">What it strikes at: the player or a barrier.</param>
    public virtual void Attack(Component? obstacleObject, ZombieModel model)
    {
    }

    /// <summary>Calls of the clips, by name.</summary>
    public virtual void AttackDone()
    {
    }

    public virtual void ThrowDone()
    {
    }

    public virtual void PowHitDone()
    {
    }

    public virtual void ChangeStateDone(float timeLength)
    {
    }

    public void UnlockBeHit() => stateManager?.UnLock(AnimLock.BeHitting);

    public virtual void PlayShieldAnimation(ShieldAnimation anim, float speed) => zombieEquipment?.PlayShieldAnimation(anim, speed);

    public virtual bool CanThrow() => false;

    /// <summary>What it has in the air, for the kinds that throw.</summary>
    public virtual IReadOnlyList<SceneObject> ThrownObjects => [];

    public bool CanBuff() => curLArmHP > 0 && curRArmHP > 0 && curLLegHP > 0 && curRLegHP > 0;
}
