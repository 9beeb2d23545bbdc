using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Fx;

namespace SableFen.Game.Zombies;

/// <summary>What every kind does each frame. Kinds call it while they are started, then move their animation on.</summary>
public abstract partial class ZombieBase
{
    /// <summary>Changes waiting for the health bar, which shows one a frame.</summary>
    public List<PosShowHP> listHpShow = [];

    public int indexShowHPBar;

    /// <summary>Seconds left in which a bonus zombie of AR battles cannot be hurt.</summary>
    public float immortal_Timer;

    /// <summary>Set up, started and not gone: the kind's own steps have work to do.</summary>
    public bool IsRunning =>
        isStartedAction
        && IsInitialized()
        && livingState is not (ZombieLivingState.ZOMBIE_DESPAWNED or ZombieLivingState.ZOMBIE_INIT_PENDING);

    /// <summary>The common work of a frame.</summary>
    protected void UpdateFrame()
    {
        if (isDespawned)
        {
            return;
        }

        UpdateHits();
        protector?.sm.Update(Clock.Delta * (animManager?.curAnimSpeed ?? moveSpeed));
        weakpoints.Update();
        KeepShadowOnGround();
        ShowNextHealth();
        DieAgainWhenStuck();
        UpdateChangeBehavior();
        UpdateBurning();
        if (immortal_Timer > 0f)
        {
            immortal_Timer -= Clock.Delta;
        }
    }

    /// <summary>The common work of a physics step.</summary>
    protected void UpdatePhysics()
    {
        if (myRagdollState != RagdollState.None && myRagdoll != null && (beingSlow || beingFrozen))
        {
            myRagdoll.BalanceGraviy(0.01f);
        }
    }

    private void ShowNextHealth()
    {
        if (indexShowHPBar < listHpShow.Count)
        {
            PosShowHP change = listHpShow[indexShowHPBar++];
            if (MainUIEvent.Instance != null)
            {
                EffectPoolManager.instance.ShowHPBarZB(Object, change.value, change.hpType);
            }
        }
    }
}
