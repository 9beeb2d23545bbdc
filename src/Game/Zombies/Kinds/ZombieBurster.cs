using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>One that makes for the player and bursts there, or where it is shot dead. The burst hurts nobody but the player.</summary>
public abstract class ZombieBurster : ZombieBeeline
{
    /// <summary>Its belly is so much nearer to the player than its feet.</summary>
    public float alphaDistance;

    /// <summary>How far the burst reaches.</summary>
    public float rangeExplore;

    /// <summary>The effect of the burst.</summary>
    public string boomExplore = "";

    /// <summary>Plays while it swells for the last time.</summary>
    public ParticleSystem? EffBeginDead;

    /// <summary>From the player.</summary>
    internal float Away => DistanceToPlayer;

    protected override float DistanceToPlayer => base.DistanceToPlayer - alphaDistance;

    protected abstract string BurstSound { get; }

    protected virtual bool BlastReachesPlayer =>
        Vector3.Distance(Object.Position, TargetPositionZombie.instance.position) <= rangeExplore;

    public override void ChooseDestination()
    {
        if (navAgent.Exists())
        {
            navAgent.Destination = OriginalDestination();
        }
    }

    /// <summary>A wound of the whole body. No armour, no immunity.</summary>
    public override void BeHitSkill(
        ZombiePart part,
        AnimSkill skill,
        int damage,
        Vector3 pointHit,
        Vector3 dir,
        Skill_Type _Skill_Type,
        bool isRagdoll = false,
        ShockWave? shockWave = null,
        Flame? flame = null,
        Arrow? arrow = null,
        bool freezeBySkin = false
    )
    {
        if (isDeadAlready || isDespawned)
        {
            return;
        }

        TakeFromAll(damage, sparesHead: HeadIsMultiplier || flame != null, sparesLimbs: flame != null);
        if (isDead())
        {
            DieOfSkill(skill, pointHit, dir, _Skill_Type, isRagdoll, byFlame: flame != null);
            return;
        }

        if (!beingFrozen)
        {
            React(part, skill, damage, pointHit, _Skill_Type, freezeBySkin);
        }

        QueueTotalHealth();
    }

    /// <summary>Whatever killed it, it dies in its own way.</summary>
    protected override void DieOfSkill(
        AnimSkill skill,
        Vector3 pointHit,
        Vector3 dir,
        Skill_Type type,
        bool isRagdoll,
        bool byFlame
    )
    {
        zombieSbApEffControl.OrNone()?.DeActiveEffect();
        listHpShow.Add(new PosShowHP(0f, ShowHPType.Total));
        Dead(skill == AnimSkill.None ? ZombiePart.BodyBelow : ZombiePart.None, skill, AnimStrength.Normal, type);
        Tell(CombatEventType.Earned);
    }

    /// <summary>Its death lasts as long as its clip, and in slow motion longer. Then it bursts.</summary>
    public override void DeadDone(float timeLength)
    {
        if (livingState == ZombieLivingState.ZOMBIE_DYING)
        {
            timeDestroying = timeLength;
            EffBeginDead.OrNone()?.Play();
            PlayFuse(timeLength / MathF.Max(TimeScale, 0.01f));
            DestroyLater(timeLength);
        }
    }

    public override void Despawn(bool force)
    {
        if (isStartedAction && !isDespawned)
        {
            Burst();
        }

        base.Despawn(force);
    }

    protected abstract void PlayFuse(float seconds);

    protected override void BeginLife()
    {
        base.BeginLife();

        // It does not fall: it bursts.
        myRagdollState = RagdollState.None;
    }

    protected override void WhenDead() => EndBody();

    protected override void Created()
    {
        if (boomExplore.Length > 0)
        {
            EffectPoolManager.instance.InitOneTime(boomExplore, 5);
        }
    }

    private void Burst()
    {
        EffBeginDead.OrNone()?.Stop();
        if (boomExplore.Length > 0 && EffectPoolManager.instance.SpawnEff(boomExplore) is { } blast)
        {
            blast.Position = Object.Position;
        }

        SoundManager.instance.PlayFrom(this, BurstSound);
        if (BlastReachesPlayer)
        {
            VSystem.instance.player.OrNone()?.BeHit(damage, (int)ZOMBIE_TYPE, this, null);
        }
    }
}
