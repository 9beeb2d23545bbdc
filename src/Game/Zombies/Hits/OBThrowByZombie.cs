using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Zombies.Hits;

/// <summary>
/// A thing that a zombie throws at the player: it flies in an arc, can be shot down on its way, and hurts when it arrives.
/// The thrower arms it with <see cref="Create"/> and lets go with <see cref="ZombieThrow(Vector3, Vector3)"/>.
/// </summary>
public sealed partial class OBThrowByZombie : Component
{
    /// <summary>What it does to the player. Taken from the thrower when it is armed.</summary>
    public int damage = 100;

    public int health,
        currentHealth;
    public ObjectThrowType type = ObjectThrowType.Stone;

    /// <summary>What flies, spins and can be hit: a child, so that the arc is its own.</summary>
    public SceneObject obThrow = null!;

    /// <summary>Where its end is shown, and what is shown there.</summary>
    public SceneObject? posEffect;
    public string nameEffectDestroyed = "";

    /// <summary>Heard when it is shot down; none for things that only vanish.</summary>
    public string SoundDestroyed = "";

    /// <summary>It can be hit.</summary>
    public bool isActive;

    /// <summary>It is finished.</summary>
    public bool isDead;

    /// <summary>It has arrived at the player.</summary>
    public bool reach;

    /// <summary>It has left the hand: whoever shoots it now breaks it.</summary>
    public bool cankill;

    /// <summary>It goes back to the pool of effects when it has ended. Others stay with their thrower.</summary>
    public bool IsPooled;

    /// <summary>Who throws it, and the kind of him: the player may be hurt by somebody who is gone.</summary>
    public ZombieBase? zombie;
    public ZombieModel model;

    /// <summary>What it loses in flight.</summary>
    public ParticleSystem? Wake;

    private FastCollider? fast;
    private SceneObject? markpoint,
        goEff;
    private Vector3 localPos,
        lastPointBeHit;

    /// <summary>Arms it in the thrower's hand.</summary>
    public void Create(ZombieBase attacker, int health)
    {
        isActive = true;
        isDead = false;
        cankill = false;
        reach = false;
        lastPointBeHit = default;
        isFlying = false;
        zombie = attacker;
        model = attacker.ZOMBIE_TYPE;
        damage = attacker.damage;
        this.health = currentHealth = health;
        Object.SetActiveWithChildren(true);
        Wake?.Stop();
        if (Weight is { } body)
        {
            body.IsKinematic = true;
        }

        SetHittable(false);
        ShowMark(false);
    }

    /// <summary>Readies a thing that its thrower moves itself.</summary>
    public void ZombieThrow()
    {
        isActive = true;
        isDead = false;
        SetHittable(true);
        ShowMark(true);
    }

    /// <summary>A shot hits it.</summary>
    public void Behit(Vector3 pointHitFast, int damage, bool isCrit)
    {
        if (!isActive)
        {
            return;
        }

        HitFeedback.ShowDamage(damage, isCrit, pointHitFast, Object);
        lastPointBeHit = pointHitFast;
        if (type is ObjectThrowType.Container or ObjectThrowType.Stone)
        {
            EffectPoolManager.instance.SpawnEff(
                type == ObjectThrowType.Stone ? EffectID.GunHitGround : EffectID.GunHitIron,
                pointHitFast
            );
        }

        currentHealth -= damage;
        if (currentHealth < 1)
        {
            currentHealth = 0;
            OBDead();
        }
    }

    /// <summary>Nothing is left of it to shoot at.</summary>
    public new bool Destroyed() => currentHealth < 1;

    /// <summary>Hurts the player and finishes a thing that its thrower moves itself.</summary>
    public void ReachPlayerAndMakeDamage()
    {
        HurtPlayer();
        OBDead2();
    }

    public void DestroyMe() => Object.Destroy();

    protected override void Created()
    {
        localPos = obThrow.LocalPosition;
        currentHealth = health;
        fast = obThrow.Get<FastCollider>();
        markpoint = Object.Child("markpoint");
        ShowMark(false);
    }

    /// <summary>The mark stays on it and faces the player.</summary>
    protected override void LateStep()
    {
        if (markpoint == null || fast is not { isActive: true, colliderNodes: [var middle, ..] })
        {
            return;
        }

        ShowMark(isActive);
        if (isActive && Camera.Main is { } eye)
        {
            markpoint.SetPose(middle.GetWorldCenter(), eye.Object.Rotation);
        }
    }

    private Body? Weight => Object.Get<Body>() ?? obThrow.Get<Body>();

    private void HurtPlayer()
    {
        VSystem.instance?.player?.BeHit(damage, (int)model, zombie.OrNone(), Object);
        reach = true;
    }

    private void SetHittable(bool isOn)
    {
        if (fast != null)
        {
            fast.isActive = isOn;
        }
    }

    private void ShowMark(bool isShown)
    {
        if (markpoint != null)
        {
            markpoint.Active = isShown;
        }
    }
}
