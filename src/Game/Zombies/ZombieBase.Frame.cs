using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies;

/// <summary>The frame and the physics step of every kind: deferred start, setting up, then its own decisions.</summary>
public abstract partial class ZombieBase
{
    /// <summary>Seconds after which a death that nobody ends is cut off. Deaths on an animation controller are longer.</summary>
    private const float MaxTableDeath = 3.5f,
        MaxControllerDeath = 12f;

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

    /// <summary>It sets itself up and decides once a frame instead of once a physics step.</summary>
    protected virtual bool UpdatesPerFrame => false;

    /// <summary>What the kind decides, from its start to its despawn, with or without a state manager.</summary>
    /// <param name="deltaTime">Of its own time.</param>
    protected virtual void ZombieUpdate(float deltaTime, bool useRigidbody) { }

    protected override void Step()
    {
        if (UpdatesPerFrame ? !Prepare() : !IsRunning)
        {
            return;
        }

        UpdateFrame();
        if (UpdatesPerFrame && IsRunning)
        {
            Decide(Clock.Delta, useRigidbody: false);
        }

        animManager?.Update();
    }

    protected override void FixedStep()
    {
        if (!UpdatesPerFrame && Prepare())
        {
            Decide(Clock.FixedDelta, useRigidbody: true);
        }

        if (IsRunning)
        {
            UpdatePhysics();
        }
    }

    /// <summary>Retries a deferred start and takes one step of setting up. True once there is nothing left of either.</summary>
    private bool Prepare()
    {
        if (willStartAction && IsDeathReported && !isDespawned)
        {
            Despawn(true); // Killed before he could appear: there is no body to fall.
        }
        else if (willStartAction && !isDespawned)
        {
            StartAction(zombieAppType, zombieStartPos, zombieRotateY);
        }

        if (livingState is ZombieLivingState.ZOMBIE_DESPAWNED or ZombieLivingState.ZOMBIE_INIT_PENDING)
        {
            return false;
        }

        if (!IsInitialized())
        {
            UpdateInit();
            return false;
        }

        return isStartedAction;
    }

    private void Decide(float seconds, bool useRigidbody)
    {
        float longest = stateManager != null ? MaxTableDeath : MaxControllerDeath;
        if (livingState == ZombieLivingState.ZOMBIE_DYING && !isDestroying && DeadFor > longest)
        {
            CDebug.Log("Force deaddone zombie because zombie cannot play dead anim");
            DeadDone(0f);
        }
        else if (IsLeftStanding)
        {
            FallAsItIs();
        }

        ZombieUpdate(seconds * TimeScale, useRigidbody);
    }

    /// <summary>The common work of a frame.</summary>
    private void UpdateFrame()
    {
        if (isDespawned)
        {
            return;
        }

        float passed = Clock.Delta * TimeScale;
        Age += passed;
        UpdateHits();
        protector?.sm.Update(passed);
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
    private void UpdatePhysics()
    {
        KeepFallingPace();
        if (isSinking && !IsHeldByHint)
        {
            Sink();
        }
    }

    private void ShowNextHealth()
    {
        if (indexShowHPBar < listHpShow.Count)
        {
            HitFeedback.ShowHealth(Object, listHpShow[indexShowHPBar++]);
        }
    }
}
