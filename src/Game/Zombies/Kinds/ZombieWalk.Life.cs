/*
 * Sets up and ends one life of a walker. BeginLife clears what the last one left about barriers
 * and stopping, and TakeManager picks the animation states by shield. ZombieUpdate calls WhenDead
 * in the first step that finds him dead.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>How his life begins and ends.</summary>
public partial class ZombieWalk
{
    private void BeginLife()
    {
        justjumped = stopbyobstacle = false;
        // Below -100, so IsStopable starts a fresh count.
        stopDelay = float.MinValue;
        curObs = null;
    }

    /// <summary>Venom never carries a shield.</summary>
    protected virtual void TakeManager()
    {
        if (zombieEquipment.Exists() && zombieEquipment.hasShield)
        {
            SetStateManager<ZombieShieldStateManager>();
        }
        else
        {
            CacheStateManager();
        }
    }

    private void WhenDead()
    {
        LeaveBarrier();
        justjumped = false;
        StopNavigation();
        // ZombieUpdate sets prevState to Dead only after this call, so it still tells what he was
        // doing.
        bool isInMidAir = stateManager!.prevState is ZombieState.ChangeState or ZombieState.Appear or ZombieState.StepUpFenceAndJump;
        if (DeviceInfo.instance.performanceLevel != PerformanceLevel.Low || isInMidAir || isSpecicalState())
        {
            ApplyRagdoll(RagdollBoneType.HumanBone);
        }

        if (isDeadByIceExplosion)
        {
            Despawn(false);
        }
        else if (isDeadImmediate)
        {
            ZombieEffect.instance.PlayEffectExplosionZombie(posEffexplore);
            SoundManager.instance.ZombieExplosivePart(partDead);
            Despawn(false);
        }
    }
}
