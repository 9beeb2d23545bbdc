using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>From the wound that kills it to the burst, which hurts nobody but the player.</summary>
public sealed partial class ZombieBoomer
{
    /// <summary>How far the burst reaches.</summary>
    public float rangeExplore;

    /// <summary>The effect of the burst.</summary>
    public string boomExplore = "";

    /// <summary>Plays while it swells for the last time.</summary>
    public ParticleSystem? EffBeginDead;

    /// <summary>A wound of the whole body. Whatever killed it, it dies in its own way.</summary>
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
            zombieSbApEffControl.OrNone()?.DeActiveEffect();
            listHpShow.Add(new PosShowHP(0f, ShowHPType.Total));
            Dead(skill == AnimSkill.None ? ZombiePart.BodyBelow : ZombiePart.None, skill, AnimStrength.Normal, _Skill_Type);
            Reward();
            shockWave?.AddKill();
            flame?.AddKill();
            return;
        }

        if (!beingFrozen)
        {
            React(part, skill, damage, pointHit, _Skill_Type, freezeBySkin);
        }

        QueueTotalHealth();
    }

    /// <summary>Its death lasts as long as its clip, and in slow motion longer. Then it bursts.</summary>
    public override void DeadDone(float timeLength)
    {
        if (livingState == ZombieLivingState.ZOMBIE_DYING)
        {
            timeDestroying = timeLength;
            float fuse = timeLength + SlowTimeLeft(otherwise: 0f);
            EffBeginDead.OrNone()?.Play();
            SoundManager.instance.PlayAudio2D(
                "Sound/Zombies/Drowned/Fuse",
                addPitch: Math.Clamp(1.5f / MathF.Max(fuse, 0.1f) - 1f, 0f, 0.9f)
            );
            DestroyLater(fuse);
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

        SoundManager.instance.PlayAudio2D("Sound/World/DrownedBurst");
        if (selfExplore || Vector3.Distance(Object.Position, TargetPositionZombie.instance.position) <= rangeExplore)
        {
            VSystem.instance.player.OrNone()?.BeHit(damage, (int)ZombieModel.Boomer, this, null);
        }
    }
}
