using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Sequences;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// A boss on an <see cref="Animator"/> instead of animation tables. He asks the controller for an action with a trigger, and his
/// state machine follows the state that the controller comes to, one frame late at most.
/// </summary>
public abstract partial class ZombieBoss : ZombieWalkingBase
{
    /// <summary>Without one he is asked for nothing and stays in his last state.</summary>
    public Animator? animator;

    /// <summary>Keyed by <see cref="ZombieState"/>; new in every life.</summary>
    public StateMachine sm = null!;

    protected ZombieBoss() => OnZombieDie += OnDead;

    public ZombieState State => sm is { cur_state: >= 0 } ? (ZombieState)sm.cur_state : ZombieState.Appear;

    /// <summary>Where a shot does more just now than one at his head. The automatic player aims there.</summary>
    public virtual Vector3? WeakSpot => null;

    protected override bool UpdatesPerFrame => true;

    public override bool isImmune() => State == ZombieState.Appear;

    /// <summary>Those who do not walk send their agent nowhere.</summary>
    public override void ChooseDestination() { }

    /// <summary>No barrier holds a boss.</summary>
    public override void AttackObstacle(Battle.Scenery.ObstacleBase obs) { }

    /// <summary>Asks the controller for an action.</summary>
    public abstract void Trigger(ZombieState state);

    /// <summary>Registers the kind's handlers with <see cref="Register"/>.</summary>
    protected abstract void InitStateMachine();

    /// <summary>The machine's state for one of the controller's; none leaves the machine as it is.</summary>
    protected virtual ZombieState? StateFor(string controllerState) => null;

    protected void Register(ZombieState state, StateMachine.Handler handler) => sm.RegisterState((int)state, handler);

    protected override void BeginLife()
    {
        base.BeginLife();
        animator = Object.Get<Animator>();
        myRagdollState = RagdollState.None;
        OnSpeedChanged -= OnSpeed;
        OnSpeedChanged += OnSpeed;
    }

    protected override void TakeManager()
    {
        sm = new StateMachine(this);
        InitStateMachine();
    }

    /// <summary>Kinds add their armour and their own setting up.</summary>
    protected override void Enter(AppearanceType appType)
    {
        if (animator != null)
        {
            animator.Plan = animator.Plan; // Forgets the states and triggers of the last life.
        }

        Appear(AnimAppearType.None);
        SetMoveSpeedFactor(1f);
        Trigger(ZombieState.Appear);
    }

    protected override void ZombieUpdate(float deltaTime, bool useRigidbody)
    {
        UpdateState();
        sm.Update(deltaTime * Haste); // In step with his clips.
        TakeRoom();
    }

    protected virtual void UpdateState()
    {
        if (animator != null && StateFor(animator.StateOf()) is { } state)
        {
            sm.SwitchState((int)state);
        }
    }

    protected virtual void OnDead() => Trigger(ZombieState.Dead);

    /// <summary>What he has in the air keeps his pace.</summary>
    protected virtual void OnSpeed()
    {
        if (animator != null)
        {
            animator.Speed = Haste * TimeScale;
        }

        for (int i = 0; i < ThrownObjects.Count; i++)
        {
            ThrownObjects[i].OrNone()?.Get<OBThrowByZombie>()?.SlowMotion(TimeScale);
        }
    }

    /// <summary>Turns to the player more slowly than a walker, and more exactly.</summary>
    protected void TurnHeavily(float seconds) =>
        TurnTo(OriginalDestination() - Object.Position, seconds, unless: 2.5f, rate: 2.5f);

    /// <summary>Armour that grows back by itself and makes him flinch when it breaks.</summary>
    protected void PutOnArmourThatStaggers()
    {
        PutOnArmour();
        if (protector != null)
        {
            protector.sm.OnStateChanged += armour =>
            {
                if (armour.IsCurrentState(Protector.STATE_BROKEN) && !isDeadAlready)
                {
                    OnArmourBroken();
                }
            };
        }
    }

    protected virtual void OnArmourBroken() => Trigger(ZombieState.BeHit);

    /// <summary>On entering his death: first what ends the battle, then what is seen of it.</summary>
    protected void Perish(float blastAfter, float goneAfter)
    {
        weakpoints.SetWeakPoints(1f);
        PlayBoomEffect(blastAfter);
        DestroyedMe(goneAfter);
        if (Object.Get<SC_EF_LoadEF_01>() is { } end)
        {
            end.batAanim = true;
        }

        VSystem.instance.player.OrNone()?.CameraBossDead();
    }

    /// <summary>The jolt of a landing.</summary>
    protected IEnumerator<Wait> AppearCamEffect(float time)
    {
        yield return Wait.Seconds(time);
        VSystem.instance.player.OrNone()?.cameraAnim.OrNone()?.PlayCamAnim(CameraAnim.PosCamAnim.ButcherRun);
        SoundManager.instance.PlayFrom(this, VUtil.GetPathEffByID(EffectID.TrollStep));
    }
}
