using System.Numerics;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>From the last hit to the pool. Each life ends once.</summary>
public abstract partial class ZombieBase
{
    /// <summary>Its kills leave gifts.</summary>
    public bool giftDropEnabled = true;

    public ZombieRagdoll? myRagdoll;
    public RagdollState myRagdollState = RagdollState.All;

    /// <summary>The push of the killing blow, waiting for a ragdoll.</summary>
    public RagdollEffect? myRagdollEff;

    /// <summary>Game time of its death.</summary>
    public float timeDead;

    /// <summary>Its kind has been told to die a second time.</summary>
    public bool ForceDead;

    /// <summary>It lies there until its time is up.</summary>
    public bool isDestroying;

    public float timeDestroying;

    /// <summary>It broke into pieces of ice.</summary>
    public bool isDeadByIceExplosion;

    /// <summary>A blast tore it apart, here and at this part.</summary>
    public bool isDeadImmediate;

    public Vector3 posEffexplore;
    public ZombiePart partDead;

    /// <summary>It dies, and the kill is rewarded.</summary>
    public virtual void Dead(ZombiePart part, AnimSkill skill, AnimStrength strength) => Dead(part, skill, strength, Skill_Type.None);

    /// <summary>It dies. Nothing happens in a life that has ended.</summary>
    public void Dead(ZombiePart part, AnimSkill skill, AnimStrength strength, Skill_Type skillType)
    {
        if (!isDeadAlready)
        {
            isDeadAlready = true;
            livingState = ZombieLivingState.ZOMBIE_DYING;
            OnZombieDie?.Invoke();
        }
    }

    /// <summary>Its death clip has ended, after so many seconds.</summary>
    public virtual void DeadDone(float timeLength)
    {
    }

    /// <summary>Torn apart at once. Kinds play the explosion.</summary>
    public void DeadImmediate(Vector3 vector3, ZombiePart part)
    {
    }

    /// <summary>Turns the dying body into a ragdoll, when this death may have one.</summary>
    public void ApplyRagdoll(RagdollBoneType boneType)
    {
    }

    /// <summary>The blast of a dying kind.</summary>
    public void ExploseAfterDead(float damAsPercent, float radius)
    {
    }

    /// <summary>Out of the scene and back to the pool. The battle may keep the body, unless forced.</summary>
    public virtual void Despawn(bool force)
    {
        OnSpeedChanged = null;
        if (!isDespawned)
        {
            OnZombieDestroyed?.Invoke();
            isDespawned = true;
            livingState = ZombieLivingState.ZOMBIE_DESPAWNED;
        }
    }

    public void ZombieDisappear()
    {
        Despawn(false);
        ShowHeadPumpkin(false, true);
    }

    private void StretchDestruction()
    {
    }

    private void RemoveRagdoll()
    {
    }

    private void DieAgainWhenStuck()
    {
    }
}
