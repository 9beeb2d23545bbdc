using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>The end of a life. Each life ends once, and the battle hears of it once.</summary>
public abstract partial class ZombieBase
{
    /// <summary>The battle has heard of its death.</summary>
    public bool IsDeathReported { get; private set; }

    /// <summary>Its <see cref="Age"/> at its death.</summary>
    public float timeDead;

    /// <summary>Seconds of its own time since its death.</summary>
    public float DeadFor => Age - timeDead;

    /// <summary>Its kind has been told to die a second time.</summary>
    public bool ForceDead;

    /// <summary>It broke into pieces of ice.</summary>
    public bool isDeadByIceExplosion;

    /// <summary>A blast tore it apart, here and at this part.</summary>
    public bool isDeadImmediate;

    public Vector3 posEffexplore;
    public ZombiePart partDead;

    /// <summary>Its kills leave gifts.</summary>
    public bool giftDropEnabled = true;

    /// <summary>It dies, and the kill is rewarded.</summary>
    public virtual void Dead(ZombiePart part, AnimSkill skill, AnimStrength strength)
    {
        if (isDeadAlready)
        {
            return;
        }

        if (giftDropEnabled)
        {
            Tell(CombatEventType.Earned);
        }

        Dead(part, skill, strength, Skill_Type.None);
    }

    /// <summary>It dies. Nothing happens in a life that has ended.</summary>
    public void Dead(ZombiePart part, AnimSkill skill, AnimStrength strength, Skill_Type skillType)
    {
        if (!isDeadAlready)
        {
            EndLife();
            OnZombieDie?.Invoke();
            DropEquipment();
            stateManager?.Dead(part, skill, strength);
            SoundManager.instance.ZombieDead(stateManager is not ZombieCrawlStateManager, part, ZOMBIE_TYPE, this);
            Tell(CombatEventType.Died, part, skill, skillType);
            DropStick(); // Not before its death is counted: events ask for zombies that wear their items.
        }
    }

    /// <summary>Torn apart at once: nothing of the trunk is seen after this frame, so it bursts now.</summary>
    public void DeadImmediate(Vector3 vector3, ZombiePart part)
    {
        if (isDeadImmediate || isDespawned)
        {
            return;
        }

        posEffexplore = vector3;
        partDead = part;
        isDeadImmediate = true;
        timeDead = isDeadAlready ? timeDead : Age;
        livingState = ZombieLivingState.ZOMBIE_DYING;
        zombieSbApEffControl.OrNone()?.DeActiveEffect();
        if (!isDeadByIceExplosion)
        {
            ShowBurst();
        }

        ReportDeath();
    }

    private void ShowBurst()
    {
        if (Kind.LooseLimbs != null && Object.Get<Armature>() is { } body)
        {
            ZombieEffect.instance.PlayEffectTornApart((body[Bip.Pelvis].Position + body[Bip.Neck].Position) / 2f);
        }
        else
        {
            ZombieEffect.instance.PlayEffectExplosionZombie(posEffexplore);
        }
    }

    /// <summary>The battle counts deaths towards its end, so it must hear of each life's death exactly once.</summary>
    protected void ReportDeath()
    {
        if (!IsDeathReported)
        {
            IsDeathReported = true;
            battle.ReallyDead(this);
        }
    }

    /// <summary>It ends without the player's doing: the battle counts it, and nobody is paid for it.</summary>
    public void EndItself(ZombiePart part = ZombiePart.BodyBelow)
    {
        if (!isDeadAlready)
        {
            EndLife();
            OnZombieDie?.Invoke();
            stateManager?.Dead(part, AnimSkill.None, AnimStrength.Normal);
        }
    }

    /// <summary>The battle is won, and it falls with the others. Nobody counts that; whoever has not appeared yet never does.</summary>
    public void FallBeaten()
    {
        IsDeathReported = true;
        if (IsRunning)
        {
            EndItself(AnyPartBelowHead());
        }
    }

    /// <summary>From here on it is dead for everybody.</summary>
    private void EndLife()
    {
        SetVolume(false);
        SetHighlightColor(null);
        livingState = ZombieLivingState.ZOMBIE_DYING;
        timeDead = Age;
        isDeadAlready = true;
        if (beingFrozen)
        {
            zombieSbApEffControl.OrNone()?.DeActiveEffect(Skill_Type.Ice);
        }

        KeepPace();
        ReportDeath();
        if (Kind is { Bursts: false, LeavesCorpse: true, Flies: false } && !IsBoss())
        {
            StartRoutine(Bleed());
            StartRoutine(FallFurther());
        }
    }

    /// <summary>What is left of one that did not simply fall: splinters of ice or pieces.</summary>
    protected void EndBody()
    {
        if (isDeadByIceExplosion)
        {
            Despawn(false);
        }
        else if (isDeadImmediate)
        {
            SoundManager.instance.ZombieExplosivePart(partDead, Object.Position);
            Despawn(false);
        }
        else
        {
            Tell(CombatEventType.Fallen);
        }
    }

    private void DropEquipment()
    {
        if (!zombieEquipment.Exists())
        {
            return;
        }

        if (zombieEquipment.hasShield)
        {
            zombieEquipment.Remove(EquipType.Shield);
        }

        if (zombieEquipment.hasHat)
        {
            zombieEquipment.Remove(EquipType.Hat);
        }
    }

    /// <summary>A kind whose death has left it among the living dies once more.</summary>
    private void DieAgainWhenStuck()
    {
        if (isDeadAlready && !ForceDead && livingState == ZombieLivingState.ZOMBIE_LIVING)
        {
            CDebug.Log("Force dead 1");
            ForceDead = true;
            livingState = ZombieLivingState.ZOMBIE_DYING;
            stateManager?.Dead(ZombiePart.None, AnimSkill.None, AnimStrength.Normal);
        }
    }
}
