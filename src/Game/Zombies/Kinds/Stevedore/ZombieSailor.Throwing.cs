using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The container and the anchor. The public methods are called by his clips.</summary>
public sealed partial class ZombieSailor
{
    /// <summary>Metres before the player at which the container strikes: its middle on him would put the camera inside it.</summary>
    private const float ContainerClearance = 2.4f;

    /// <summary>Seconds that a fallen container tumbles before it comes apart.</summary>
    private const float WreckTime = 1.4f;

    private bool isAnchorOut;
    private float wreckAge;

    private bool HaveContainer
    {
        get => animator?.GetBool("HaveContainer") == true;
        set => animator?.SetBool("HaveContainer", value);
    }

    /// <summary>From here on it can be shot out of his hands, and falls as if it had been thrown.</summary>
    public void OnPickContainerDone()
    {
        if (State != ZombieState.PickUpItem)
        {
            return;
        }

        TakeInHand(container, containerRoot);
        obThrow.obThrow.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        obThrow.ZombieThrow();
        obThrow.cankill = true;
        wreckAge = 0f;
    }

    public void OnThrowContainer()
    {
        if (State != ZombieState.Throw || !HaveContainer || obThrow.isDead)
        {
            return;
        }

        weakpoints.SetWeakPoints(1f);
        obThrow.Create(this, (int)rightAimBoss);
        Vector3 back = (Object.Position - ThrowTarget) with { Y = 0f };
        Launch(container, ThrowTarget + back * (ContainerClearance / MathF.Max(back.Length(), ContainerClearance)));
        HaveContainer = false;
    }

    public void OnThrowAnchor()
    {
        if (State == ZombieState.Attack)
        {
            obAnchor.ZombieThrow();
            isAnchorOut = true;
            nextAction = ZombieState.Howl;
            SoundManager.instance.PlayFrom(this, "Sound/Bosses/StevedoreChain");
        }
    }

    public void OnAnchorReachPlayer()
    {
        if (!obAnchor.isActive)
        {
            return;
        }

        obAnchor.ReachPlayerAndMakeDamage();
        if (rageMode)
        {
            LongRangeAttack();
        }
    }

    /// <summary>His anchor was shot back at him.</summary>
    public override void OnWeaponCancel()
    {
        if (rageMode)
        {
            LongRangeAttack();
        }
        else
        {
            nextAction = ZombieState.Howl;
            Trigger(ZombieState.Idle);
        }
    }

    protected override void ZombieUpdate(float deltaTime, bool useRigidbody)
    {
        base.ZombieUpdate(deltaTime, useRigidbody);
        if (obThrow.isDead && container.Active && (wreckAge += deltaTime) > WreckTime)
        {
            if (EffectPoolManager.instance.SpawnEff(GiantEffects.Wreck) is { } scrap)
            {
                scrap.Position = obThrow.obThrow.Position;
            }

            SoundManager.instance.PlayFrom(this, "Sound/Bosses/StevedoreWreck");
            PutAway(container);
        }
    }

    protected override void PutAwayThrown()
    {
        obAnchor.OBDead2();
        PutAway(container);
    }

    private void PickContainer()
    {
        Trigger(ZombieState.PickUpItem);
        nextAction = ZombieState.Jump;
        HaveContainer = true;
        jumpType = SailorJumpType.JumpOnContainerForThrow;
    }

    private void LongRangeAttack()
    {
        animator?.SetInteger("AttackType", Rng.Range(1, 3));
        if (State == ZombieState.Attack)
        {
            animator?.SetTrigger("ResetAttack");
            ArmAnchor(); // The state is not entered again.
        }

        Trigger(ZombieState.Attack);
        if (rageMode)
        {
            nextAction = ZombieState.Attack;
        }
    }

    private void ArmAnchor()
    {
        obAnchor.Create(this, (int)rightAimBoss);
        isAnchorOut = false;
    }
}
