using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The last three steps of setting up a walking kind, and the ends that all of them can come to.</summary>
public abstract partial class ZombieWalkingBase
{
    public override void UpdateInit()
    {
        switch (initZombieState)
        {
            case InitState.INIT_STEP_SUB_1:
                BeginLife();
                break;
            case InitState.INIT_STEP_SUB_2:
                TakeManager();
                if (!willStartAction)
                {
                    livingState = ZombieLivingState.ZOMBIE_INIT_PENDING;
                }

                break;
            case InitState.INIT_STEP_SUB_3:
                ZombieModelData.instance.ActivateModel(ZOMBIE_TYPE, ModelStatus.Full, this);
                livingState = ZombieLivingState.ZOMBIE_INITIALIZED;
                break;
            default:
                base.UpdateInit();
                return;
        }

        initZombieState++;
    }

    protected virtual void BeginLife()
    {
        misspart = ZombiePart.None;
        isDeadImmediate = stopbyobstacle = false;
        numOfDeadPart = 0;
        moveSpeed = 1f;
        stopDelay = float.MinValue;
        curObs = null;
    }

    protected virtual void TakeManager() => CacheStateManager();

    /// <summary>It ends by itself: the battle counts it, and nobody is paid for it.</summary>
    protected void EndItself()
    {
        if (!isDeadAlready)
        {
            SetVolume(false);
            livingState = ZombieLivingState.ZOMBIE_DYING;
            timeDead = Clock.Time;
            isDeadAlready = true;
            ReportDeath();
            stateManager?.Dead(ZombiePart.BodyBelow, AnimSkill.None, AnimStrength.Normal);
        }
    }

    /// <summary>What is left of one that did not simply fall: splinters of ice, pieces, or a blast that a mod put into it.</summary>
    protected void EndBody()
    {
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
        else if (ModManager.Instance.IsActiveMod(ModType.ExploseZombie, out float[] stats, checkWQ: true) && stats.Length > 2)
        {
            ExploseAfterDead(stats[1], stats[2]);
        }
    }
}
