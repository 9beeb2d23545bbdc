using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Fx;
using SableFen.Game.Tutorial;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies;

/// <summary>What it does, and what its limbs still let it do.</summary>
public abstract partial class ZombieBase
{
    private const float ThrowingRange = 10f;

    /// <summary>The barrier that it strikes at.</summary>
    public ObstacleBase? curObs;

    private bool HasAllLimbs => curLArmHP > 0 && curRArmHP > 0 && curLLegHP > 0 && curRLegHP > 0;

    public virtual void Idle() => stateManager?.Idle();

    public virtual void Move() => stateManager?.Move();

    public void Jump() => stateManager?.Jump();

    public virtual void Throw() => stateManager?.Throw(AnimAttackType.LeftHandDown);

    public void Buff() => stateManager?.Buff(AnimAttackType.LeftHandDown);

    /// <summary>Strikes with what it has left.</summary>
    /// <param name="obstacleObject">What it strikes at: the player or a barrier.</param>
    /// <param name="model">Whose voice is heard; none for its own.</param>
    public virtual void Attack(Component? obstacleObject, ZombieModel model)
    {
        stateManager?.Attack(ChooseAttack());
        SoundManager.instance.ZombieAttack(obstacleObject, model == ZombieModel.None ? ZOMBIE_TYPE : model, this);
    }

    // The clips call what follows by name.

    /// <summary>The blow lands.</summary>
    public virtual void AttackDone()
    {
        // A clip that fades out into the death still sends its events, and so does one at a crawl while a story holds everybody.
        if (isDeadAlready || VTutorialManager.isSlowMotion)
        {
            return;
        }

        if (curObs.Exists())
        {
            if (curObs.State == ObstacleBase.ObstacleState.Normal)
            {
                curObs.AttackByZombie(damage);
            }
            else
            {
                curObs = null;
            }
        }
        else if (curBehavior == ZombieBehavior.Attack && curVictim.Exists())
        {
            curVictim.DecreaseHP(damage, this);
        }
        else
        {
            game.player?.BeHit(damage, (int)ZombieModel.None, this, null);
        }
    }

    public virtual void ThrowDone() { }

    public virtual void PowHitDone() { }

    public virtual void ChangeStateDone(float timeLength) { }

    /// <summary>Its state manager has seen the tables come to another state.</summary>
    public virtual void OnAnimationChanged(string anim, string prev) { }

    public void UnlockBeHit() => stateManager?.UnLock(AnimLock.BeHitting);

    public virtual void PlayShieldAnimation(ShieldAnimation anim, float speed) =>
        zombieEquipment.OrNone()?.PlayShieldAnimation(anim, speed);

    public virtual bool CanThrow() =>
        HasAllLimbs
        && game.player is { } player
        && Vector3.DistanceSquared(player.Object.Position, Object.Position) < ThrowingRange * ThrowingRange;

    /// <summary>The route through the place, for the kinds that crawl overhead or fly.</summary>
    public virtual void SetRoute(int index) { }

    /// <summary>What it has in the air, for the kinds that throw.</summary>
    public virtual IReadOnlyList<SceneObject> ThrownObjects => [];

    /// <summary>It hurts the player from this far away, with what it throws.</summary>
    public virtual float ThrowRange => 0f;

    public bool CanBuff() => HasAllLimbs;

    private AnimAttackType ChooseAttack() =>
        stateManager switch
        {
            ZombieWalkStateManager when CanAttackByStick() => AnimAttackType.RightHandStick,
            ZombieWalkStateManager => (curLArmHP > 0, curRArmHP > 0) switch
            {
                (true, true) => Any(AnimAttackType.LeftHandDown, 4),
                (true, false) => Any(AnimAttackType.LeftHandDown, 2),
                (false, true) => Any(AnimAttackType.RightHandDown, 2),
                _ => AnimAttackType.Head,
            },
            ZombieCrawlStateManager => curLArmHP < 1 ? AnimAttackType.LeftHandUp
            : curRArmHP < 1 ? AnimAttackType.LeftHandDown
            : Any(AnimAttackType.LeftHandDown, 2),
            _ => Kind.Attacks[Rng.Range(0, Kind.Attacks.Count)],
        };

    private static AnimAttackType Any(AnimAttackType first, int count) => first + Rng.Range(0, count);
}
