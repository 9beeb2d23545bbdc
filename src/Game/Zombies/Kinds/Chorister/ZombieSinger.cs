using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The Chorister. It follows its script like a walker until it is first hurt; then it sings, runs, and makes all others run. Its
/// state machine leads, and the controller follows by the parameter "State".
/// </summary>
public sealed partial class ZombieSinger : ZombieWalkingBase
{
    private const float RunPace = 2f;

    public Animator? animator;

    /// <summary>It has sung, or is about to.</summary>
    public bool isAngry;
    public bool isRun;

    /// <summary>Keyed by <see cref="ZombieState"/>; new in every life.</summary>
    public StateMachine? sm;

    public ZombieSinger()
    {
        OnZombieDie += OnDead;
        OnHpDecreased += OnBeHit;
    }

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Singer;

    public ZombieState State => sm is { cur_state: >= 0 } ? (ZombieState)sm.cur_state : ZombieState.None;

    protected override bool WasActing => sm?.prev_state is (int)ZombieState.Attack or (int)ZombieState.Howl;
    protected override float OwnPace => isRun ? RunPace : 1f;
    protected override bool UpdatesPerFrame => true;
    protected override float AGENT_HEIGHT => 2f;
    protected override float AGENT_RADIUS => 0.4f;
    protected override int AGENT_PRIORITY => 50;

    /// <summary>Nothing leads out of its death.</summary>
    public void Trigger(ZombieState state)
    {
        if (animator != null && sm != null && State != ZombieState.Dead)
        {
            animator.SetInteger("State", (int)state);
            sm.SwitchState((int)state);
        }
    }

    public override void Idle() => Trigger(ZombieState.Idle);

    public override void Attack(Component? obstacleObject, ZombieModel model)
    {
        Trigger(ZombieState.Attack);
        SoundManager.instance.ZombieAttack(obstacleObject, model == ZombieModel.None ? ZOMBIE_TYPE : model, this);
    }

    public override void AttackDone()
    {
        if (sm != null)
        {
            base.AttackDone();
        }
    }

    /// <summary>Called by the clips that end by themselves. One that ends in the frame of its death is not its death clip.</summary>
    public void EndAnimCallback()
    {
        if (State != ZombieState.Dead)
        {
            Idle();
        }
        else if (animator!.IsIn(nameof(ZombieState.Dead)))
        {
            DeadDone(0f);
        }
    }

    /// <summary>It does not hurry as the others do: it joins in.</summary>
    public override void Angry(float factor) => Angry();

    public void Angry()
    {
        if (!isAngry && !isRun)
        {
            isAngry = true;
            Trigger(ZombieState.Howl);
        }
    }

    public override void ChangeDestination() => ChooseDestination();

    public override void ChooseDestination()
    {
        if (navAgent.Exists())
        {
            navAgent.Destination = GetCurWayPoint()?.Position ?? NextDestination();
        }
    }

    public override void Teleport(Vector3 pos)
    {
        navAgent.OrNone()?.Warp(pos);
        Object.Position = pos;
    }

    public override void ObstacleDown()
    {
        if (State != ZombieState.Attack)
        {
            curObs = null;
            Idle();
        }
    }

    protected override void BeginLife()
    {
        base.BeginLife();
        isAngry = isRun = isBodyEnded = false;
        sm = null;
        animator = Object.Get<Animator>();
        if (animator != null)
        {
            animator.Plan = animator.Plan; // Forgets the death of the last life.
        }

        OnSpeedChanged -= OnSpeed;
        OnSpeedChanged += OnSpeed;
    }

    protected override void TakeManager() => InitStateMachine();

    protected override void Enter(AppearanceType appType)
    {
        Trigger(ZombieState.Appear);
        SetMoveSpeedFactor(1f);
    }

    protected override void ZombieUpdate(float deltaTime, bool useRigidbody) => sm!.Update(deltaTime);

    /// <summary>The shot that kills leaves it no breath to sing.</summary>
    private void OnBeHit(ZombiePart part, int dam)
    {
        if (isDead())
        {
            return;
        }

        if (!isAngry && !isRun)
        {
            Angry();
        }
        else if (State == ZombieState.BeHit)
        {
            animator!.SetTrigger("BeHit");
        }
        else
        {
            PauseNavigation();
            Trigger(ZombieState.BeHit);
        }
    }

    private void OnDead() => Trigger(ZombieState.Dead);

    private void OnSpeed()
    {
        if (animator != null)
        {
            animator.Speed = TimeScale;
        }
    }
}
