/*
 * Drives a zombie that hangs upside down, first along a fixed route and then over the ceiling
 * behind an agent. ZombieUpdate keeps sm in step with the state manager, and the handlers
 * registered there do the work: idle chooses between waiting, moving and striking, move advances
 * him, attack turns him, dead drops him. While routeFactor is below 1 FollowRoute places him; at 1
 * he either strikes or gets his agent from ChangeToNavigationMoving. The handlers and the
 * navigation methods share targetReached, heldUp and navAgent. The route must be set before Enter,
 * which places him on it.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The rafter. He comes upside down along a route, crosses the ceiling to the player and strikes from above. Nothing holds him up:
/// what he touches breaks.
/// </summary>
public sealed partial class ZombieCrawlCeiling : ZombieBase
{
    /// <summary>Seconds that he waits at each place of a scripted round.</summary>
    private const float LoopPause = 5f;

    /// <summary>
    /// Seconds given to a touched tube, degrees off the player that he leaves uncorrected, and the
    /// rate at which he closes the rest of a turn.
    /// </summary>
    private const float TubeDelay = 0.5f,
        TurnTolerance = 15f,
        TurnSmoothing = 10f;

    /// <summary>
    /// A half turn about Z. Multiplied on the right it acts first, in his own frame, so he still
    /// faces the same way while his up points down.
    /// </summary>
    private static readonly Quaternion upsideDown = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI);

    public VRoute route = null!;

    /// <summary>How far along the route he is, from 0 to 1.</summary>
    public float routeFactor;

    /// <summary>
    /// Once set, idle strikes instead of moving on. BeginLife clears it.
    /// </summary>
    public bool targetReached;

    /// <summary>Follows the state manager's state.</summary>
    public StateMachine sm = null!;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.CrawlCeiling;

    protected override bool UpdatesPerFrame => true;

    /// <summary>Within reach of him, on a side that he can turn to.</summary>
    private bool IsAbovePlayer =>
        FlatDistanceTo(OriginalDestination()) < TargetPositionZombie.instance.radius
        && VSystem.instance.player.OrNone()?.CanFace(Object.Position) != false;

    public override void SetRoute(int index) => route = CrawlRouteManager.instance.GetRoute(index);

    public override void CacheStateManager() => SetStateManager<ZombieCeilingStateManager>();

    /// <summary>
    /// The base goes first, so that the state manager gets moveSpeed as the base leaves it.
    /// </summary>
    public override void CallOnMissPartChange()
    {
        base.CallOnMissPartChange();
        stateManager?.SetMoveSpeed(moveSpeed);
    }

    /// <summary>
    /// Stops the agent even if he can't strike yet. When the state manager is locked or a change is
    /// unsafe nothing more happens here, and idle calls again as long as targetReached holds.
    /// </summary>
    public void OnPlayerReached()
    {
        PauseNavigation();
        if (!stateManager!.IsLock() && IsSafeToChangeState())
        {
            Attack(VSystem.instance.player, ZombieModel.None);
        }
    }

    /// <summary>He stays upside down as he turns.</summary>
    public void RotateTowardsPlayer(float deltaTime)
    {
        Vector3 direction = (OriginalDestination() - Object.Position) with { Y = 0f };
        // The length test keeps Normalize from a zero vector when he hangs exactly over the
        // player. The cosine of 15 degrees is about 0.966: at 20 degrees off the dot product is
        // 0.940 and he turns, at 10 degrees it is 0.985 and he stays.
        if (
            direction.Length() > 1e-3f
            && Vector3.Dot(Vector3.Normalize(direction), Object.Forward) < MathF.Cos(float.DegreesToRadians(TurnTolerance))
        )
        {
            // A step of 0.02 s makes a fifth of the remaining turn; from 0.1 s on the share is
            // capped at 1, so a long frame can't overshoot.
            Object.Rotation = Quaternion.Slerp(
                Object.Rotation,
                Angles.LookRotation(direction) * upsideDown,
                MathF.Min(deltaTime * TurnSmoothing, 1f)
            );
        }
    }

    protected override void BeginLife()
    {
        base.BeginLife();
        targetReached = false;
        routeFactor = 0f;
        myRagdollState = RagdollState.All;
    }

    protected override void TakeManager()
    {
        base.TakeManager();
        InitStateMachine();
        // Removing an absent handler does nothing, so this pair leaves one subscription however
        // often a manager is taken.
        OnSpeedChanged -= UpdateNavOnSpeedChanged;
        OnSpeedChanged += UpdateNavOnSpeedChanged;
    }

    protected override void Enter(AppearanceType appType)
    {
        // Whatever appType asks for, he starts idle on his route, and the idle handler sets him
        // moving.
        Appear(AnimAppearType.None);
        PlaceOnRoute();
        Idle();
        SetMoveSpeedFactor(1f);
    }

    protected override void ZombieUpdate(float deltaTime, bool useRigidbody)
    {
        int state = (int)stateManager!.currentState;
        // The state manager leads and sm follows: when they differ, this call only switches.
        if (sm.IsCurrentState(state))
        {
            sm.Update(deltaTime);
        }
        else
        {
            sm.SwitchState(state);
        }
    }

    protected override void TriggerEntered(Collider other)
    {
        // Before he has started, or once he is dead, his touch breaks nothing.
        if (!isStartedAction || isDeadAlready)
        {
            return;
        }

        if (other.Object.Tag == ObstacleBase.FenceTag)
        {
            other.Object.Get<ObstacleBase>()?.Broken();
        }
        else if (other.Object.Tag == ObjWindow.WindowTag)
        {
            // What bears this tag may be a window or a tube, so each component is tried on its
            // own.
            other.Object.Get<ObjWindow>()?.Broken(Object);
            other.Object.Get<ObjTube>()?.Broken(Object, TubeDelay);
        }
    }

    private static Vector3 OriginalDestination() => TargetPositionZombie.instance.position;

    /// <summary>Appearing and flinching need no handler.</summary>
    private void InitStateMachine()
    {
        sm = new StateMachine(this);
        sm.RegisterState((int)ZombieState.Idle, StateIdle);
        sm.RegisterState((int)ZombieState.Move, StateMove);
        sm.RegisterState((int)ZombieState.Attack, StateAttack);
        sm.RegisterState((int)ZombieState.Dead, StateDead);
    }

    private void StateIdle(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase == StateMachine.Phase.Exit)
        {
            // IsWayFree may have set the agent going while he waited. If he moves next, that
            // state's Enter starts it again.
            PauseNavigation();
        }

        if (phase != StateMachine.Phase.Update || curBehavior == ZombieBehavior.Stand)
        {
            return;
        }

        // Under this behaviour he strikes from wherever he hangs, with no test of reach; a lock
        // only postpones it.
        if (curBehavior == ZombieBehavior.Attack)
        {
            if (!stateManager!.IsLock())
            {
                Attack(VSystem.instance.player, ZombieModel.None);
            }
        }
        else if (targetReached)
        {
            OnPlayerReached();
        }
        else if (IsWayFree())
        {
            Move();
        }
    }

    private void StateMove(StateMachine machine, StateMachine.Phase phase)
    {
        // While he is frozen neither Update case matches, so routeFactor and his place stay as
        // they are.
        switch (phase)
        {
            case StateMachine.Phase.Enter:
                // After a wait heldUp is still at least Patience; kept, it would send him back to
                // idle at the first slow update.
                heldUp = 0f;
                ResumNavigation();
                break;
            case StateMachine.Phase.Exit:
                PauseNavigation();
                break;
            case StateMachine.Phase.Update when !beingFrozen && routeFactor < 1f:
                FollowRoute(machine.deltaTime);
                break;
            case StateMachine.Phase.Update when !beingFrozen:
                UpdateNavigation(machine.deltaTime);
                CheckArrival();
                CheckProgress(machine.deltaTime);
                break;
        }
    }

    private void StateAttack(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase == StateMachine.Phase.Update)
        {
            RotateTowardsPlayer(machine.deltaTime);
        }
    }

    private void StateDead(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase != StateMachine.Phase.Enter)
        {
            return;
        }

        // From here navAgent is null, so a change of speed during the fall no longer reaches a
        // pooled agent.
        ReturnAgent();

        // Every death is a fall, also one without a push; a blast would only throw him against the ceiling.
        myRagdollEff ??= new RagdollEffect();
        myRagdollEff.explosionForce = 0f;
        ApplyRagdoll(RagdollBoneType.HumanBone);
        EndBody();
    }

    private void FollowRoute(float seconds)
    {
        // Dividing by the length makes his pace the same on long and short routes: 0.5 s at speed
        // 1.5 on a route of 12 adds 0.0625. The clamp ends at exactly 1, where StateMove changes
        // to navigation, so the lines after the early return run once per route.
        routeFactor = Math.Clamp(routeFactor + seconds * originalSpeed * Haste / route.GetLength(), 0f, 1f);
        PlaceOnRoute();
        if (routeFactor < 1f)
        {
            return;
        }

        targetReached = IsAbovePlayer;
        if (targetReached)
        {
            OnPlayerReached();
        }
        else
        {
            ChangeToNavigationMoving();
        }
    }

    private void PlaceOnRoute() =>
        Object.SetPose(route.GetPositionOnRoute(routeFactor), route.GetOrientationOnRoute(routeFactor) * upsideDown);

    private void CheckArrival()
    {
        // Arrival has a tenth of slack: a radius of 0.5 counts from 0.55.
        if (curBehavior == ZombieBehavior.Move && FlatDistanceTo(CurTargetPos) <= curTargetPosRadius * 1.1f)
        {
            if (loopPos.Count == 0)
            {
                EndActionEffect();
                ApplyNextBehavior();
                ChooseDestination();
            }
            else if (timemovetonextpos == 0f)
            {
                timemovetonextpos = Age + LoopPause;
            }
            else if (Age > timemovetonextpos)
            {
                timemovetonextpos = 0f;
                MoveNextPos();
            }
        }
        else if (curBehavior == ZombieBehavior.None && IsAbovePlayer)
        {
            targetReached = true;
            OnPlayerReached();
        }
        else if (curBehavior == ZombieBehavior.Stand)
        {
            Idle();
        }
    }

    /// <summary>
    /// Height is left out because he hangs above the points that he is measured against.
    /// </summary>
    private float FlatDistanceTo(Vector3 point) => ((point - Object.Position) with { Y = 0f }).Length();
}
