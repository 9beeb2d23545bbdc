using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>One head of the Eel, with its share of the health. Its state machine follows its controller.</summary>
public sealed partial class ZombieGiantSnakeHead : Component
{
    private const string DeathBurst = "Effects/Ef_ZombieBoomExplosion_01";

    /// <summary>Metres a second: from so near, a faster clot could not be shot down.</summary>
    private const float PoisonSpeed = 3.8f;

    /// <summary>Set in the template.</summary>
    public Animator anim = null!;

    /// <summary>Shown on the neck during an attack. Set in the template.</summary>
    public SceneObject mark_point = null!;
    public SceneObject? poison;
    public bool isPreview;

    /// <summary>Seconds to the next attack of a preview.</summary>
    public float timer;

    private bool isDying;

    public ZombieGiantSnake snake { get; private set; } = null!;
    public int hp { get; set; }

    /// <summary>Hits on the neck that it still bears during this attack.</summary>
    public int knockback { get; set; }
    public Dictionary<ZombiePart, ZombiePartDetectOnHit> colliders { get; } = [];

    /// <summary>Keyed by <see cref="ZombieState"/>; new in every life.</summary>
    public StateMachine? sm { get; private set; }

    public ZombieState State => sm is { cur_state: >= 0 } ? (ZombieState)sm.cur_state : ZombieState.None;

    private Vector3 Neck => colliders[ZombiePart.BodyBelow].fastCollider!.colliderNodes[0].GetWorldCenter();

    /// <summary>A new life, under ground.</summary>
    public void Begin(ZombieGiantSnake owner, int health, bool preview)
    {
        snake = owner;
        hp = health;
        isPreview = preview;
        isDying = false;
        mark_point.Active = false;
        anim.Plan = anim.Plan; // Forgets the states and triggers of the last life.
        InitStateMachine();
        if (preview)
        {
            SetState(ZombieState.Idle);
            return;
        }

        foreach (ZombiePartDetectOnHit receiver in Object.GetAllBelow<ZombiePartDetectOnHit>(hidden: true))
        {
            colliders[receiver.part] = receiver;
        }

        if (!poison.Exists())
        {
            poison = EffectPoolManager.instance.SpawnEff(EelKind.Kind.Throws)!;
            poison.SetParent(VSystem.instance.zombilePool.Object);
            poison.Get<OBThrowByZombie>()!.speed = PoisonSpeed;
            poison.Active = false;
        }

        UpdateSpeed();
    }

    public bool isReadyToAttack() => State == ZombieState.Idle;

    /// <summary>Draws the variants of the next clips.</summary>
    public void RandomAnim(int p, int s)
    {
        anim.SetInteger("PrimaryAnim", Rng.Range(0, p));
        anim.SetInteger("SecondaryAnim", Rng.Range(0, s));
    }

    /// <summary>Idle brings it up, ClimbDown sends it under.</summary>
    public void SetState(ZombieState state)
    {
        RandomAnim(2, 2);
        anim.SetInteger("State", (int)state);
    }

    public void setAttack() => Ask("Attack");

    public void setBeHit() => Ask("BeHit");

    public void setDead()
    {
        if (!isDying)
        {
            isDying = true;
            EffectPoolManager.instance.SpawnEff(DeathBurst)?.Position = Neck - Vector3.UnitY;
            Ask("Dead");
        }
    }

    public void checkHpToDead()
    {
        if (hp < 1)
        {
            setDead();
        }
    }

    public void setCollider(bool b)
    {
        foreach (ZombiePartDetectOnHit receiver in colliders.Values)
        {
            receiver.fastCollider?.isActive = b;
        }
    }

    /// <summary>What it has in the air keeps its pace.</summary>
    public void UpdateSpeed()
    {
        if (!isPreview)
        {
            anim.Speed = snake.TimeScale;
            poison.OrNone()?.Get<OBThrowByZombie>()?.SlowMotion(snake.TimeScale);
        }
    }

    /// <summary>Called by the clips, with "hit" or "poison".</summary>
    public void OnHit(string attackName)
    {
        if (isPreview || isDying)
        {
            return;
        }

        if (attackName == "hit")
        {
            snake.AttackDone();
        }
        else if (attackName == "poison" && poison.Exists())
        {
            PreparePoison();
            ShootPoison();
        }
    }

    /// <summary>Called by the clips, with the name of one of the Eel's sounds.</summary>
    public void OnSound(string sound)
    {
        if (!isPreview)
        {
            SoundManager.instance.PlayAt(Object.Position, EelSounds.Folder + sound, size: Hearing.Giant);
        }
    }

    public void PreparePoison()
    {
        poison!.SetParent(colliders[ZombiePart.Head].Object);
        poison.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        poison.Get<OBThrowByZombie>()!.Create(snake, (int)snake.rightAimBoss);
    }

    public void ShootPoison()
    {
        SoundManager.instance.PlayAt(Object.Position, VUtil.GetPathEffByID(EffectID.fire_explosion), size: Hearing.Giant);
        poison!
            .Get<OBThrowByZombie>()!
            .ZombieThrow(poison.Position, TargetPositionZombie.instance.getTarget().Position + Vector3.UnitY);
    }

    protected override void Step()
    {
        if (sm != null)
        {
            updateState();
            sm.Update(Clock.Delta);
        }
    }

    private void Ask(string trigger)
    {
        RandomAnim(2, 2);
        anim.SetTrigger(trigger);
    }
}
