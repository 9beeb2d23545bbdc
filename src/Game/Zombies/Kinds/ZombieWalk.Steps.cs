using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>What he decides, once a physics step: by what his animation says that he is doing.</summary>
public partial class ZombieWalk
{
    private const float MOVE_DELAY_PERIOD = 0.5f;
    private const float STOP_DELAY_PERIOD = 0.5f;

    /// <summary>A death that nobody could play ends after so many seconds.</summary>
    private const float LongestDeath = 3.5f;

    private const float LoopPause = 5f;

    /// <summary>Seconds until he may start to walk again.</summary>
    public float moveDelay;

    /// <summary>Below -100 the test whether he should stop is not under way.</summary>
    public float stopDelay = float.MinValue;

    public Vector3 stopMarker;

    /// <summary>He has leapt from his way point and never stops on his own again.</summary>
    public bool justjumped;

    /// <summary>The body goes after its scout with every frame: physics steps alone would make it stutter.</summary>
    private bool isFollowing;

    private float DistanceToPlayer => Vector3.Distance(Object.Position, TargetPositionZombie.instance.position);

    private bool IsPlayerReached => DistanceToPlayer < TargetPositionZombie.instance.radius;

    private bool IsAtWayPoint => curWayPoint.Exists() && IsScoutNear(curWayPoint.Position, 0.2f);

    private bool IsAtTarget => curBehavior == ZombieBehavior.Move && IsScoutNear(CurTargetPos, 1.1f * curTargetPosRadius);

    private bool IsAfterVictim => curBehavior == ZombieBehavior.Attack && curVictim.Exists();

    public override void ChooseDestination()
    {
        if (navAgent.Exists())
        {
            navAgent.Destination = curWayPoint.Exists() ? curWayPoint.Position
                : curBehavior == ZombieBehavior.Move ? ShuffledTarget()
                : ShuffledDestination();
        }
    }

    protected override void Step()
    {
        if (!IsUnderWay)
        {
            return;
        }

        if (isFollowing)
        {
            UpdateNavigation(false, Clock.Delta, false);
        }

        UpdateFrame();
        animManager?.Update();
    }

    protected override void FixedStep()
    {
        if (willStartAction)
        {
            StartAction(zombieAppType, zombieStartPos, zombieRotateY);
        }

        if (livingState is ZombieLivingState.ZOMBIE_DESPAWNED or ZombieLivingState.ZOMBIE_INIT_PENDING)
        {
            return;
        }

        if (!IsInitialized())
        {
            UpdateInit();
        }
        else if (isStartedAction)
        {
            ZombieUpdate(Clock.FixedDelta, true);
            UpdatePhysics();
        }
    }

    protected void ZombieUpdate(float deltaTime, bool useRigidbody)
    {
        isFollowing = false;
        if (stateManager == null)
        {
            return;
        }

        if (livingState == ZombieLivingState.ZOMBIE_DYING && !isDestroying && Clock.Time > timeDead + LongestDeath)
        {
            CDebug.Log("Force deaddone zombie because zombie cannot play dead anim");
            DeadDone(0f);
        }

        switch (stateManager.currentState)
        {
            case ZombieState.Idle:
                WhileIdle(deltaTime);
                break;
            case ZombieState.Move:
                WhileMoving(deltaTime, useRigidbody);
                break;
            case ZombieState.Attack:
                WhileAttacking(deltaTime, useRigidbody);
                break;
            case ZombieState.BeHit:
                PauseNavigation();
                moveDelay = 0.2f;
                break;
            case ZombieState.Dead when stateManager.prevState != ZombieState.Dead:
                WhenDead();
                stateManager.prevState = ZombieState.Dead;
                break;
            case ZombieState.ChangeState:
                SetForm(Middle, stateManager.currentStateManager == StateManagerID.Crawl ? Lying : Upright);
                PauseNavigation();
                break;
            case ZombieState.Appear:
                WhileAppearing();
                break;
            case ZombieState.StepUpFenceAndJump:
                SetForm(Object.ToLocal(Feet + Middle), Upright);
                break;
            case ZombieState.JumpEnd:
                GoOnAfterLeap();
                break;
        }
    }

    private void WhileIdle(float seconds)
    {
        if (stateManager!.prevState == ZombieState.Appear)
        {
            SetForm(Middle, Upright);
            stateManager.prevState = ZombieState.Idle;
        }

        if (curBehavior == ZombieBehavior.Stand || isARBonus)
        {
            return;
        }

        if (IsHeld || IsAfterVictim)
        {
            if (!stateManager.IsLock())
            {
                Attack(VSystem.instance.player, ZombieModel.None);
            }
        }
        else if (IsAtTarget)
        {
            ArriveAtTarget();
        }
        else if (IsPlayerReached)
        {
            OnPlayerReached(seconds, false);
        }
        else if (moveDelay > 0f)
        {
            moveDelay -= seconds;
        }
        else if (IsSafeToChangeState())
        {
            ResumeNavigation();
            if (IsMovable())
            {
                Move();
                stopDelay = float.MinValue;
            }
        }
    }

    private void WhileMoving(float seconds, bool useRigidbody)
    {
        SetNavigationMaxSpeed(isAnimPause ? 0f : moveSpeed);
        if (IsAtWayPoint)
        {
            if (!CheckAndRotateToWayPoint(curWayPoint!, seconds, useRigidbody))
            {
                JumpDown(curWayPoint!);
            }
        }
        else if (IsPlayerReached)
        {
            OnPlayerReached(seconds, useRigidbody);
        }
        else if (IsSafeToChangeState() && IsStopable(seconds, false) && !justjumped && !stopbyobstacle)
        {
            Idle();
            PauseNavigation();
            moveDelay = MOVE_DELAY_PERIOD;
        }
        else if (IsAtTarget)
        {
            ArriveAtTarget();
        }
        else
        {
            isFollowing = true;
        }
    }

    private void WhileAttacking(float seconds, bool useRigidbody)
    {
        if (!IsHeld && !IsAfterVictim)
        {
            RotateTowardsPlayer(seconds, useRigidbody);
        }

        RotateTowardsVictim(seconds, useRigidbody);
    }

    private void WhileAppearing()
    {
        PauseNavigation();
        moveDelay = 0.2f;
        if (isUpdateColliderWhenAppear)
        {
            Vector3 feet = Feet;
            SetForm(Object.ToLocal(feet + Middle), Upright);
            if (shadow.Exists())
            {
                shadow.Position = feet with { Y = 0.01f };
            }
        }
    }

    /// <summary>He has come to the place that his script named: to the next one, or on with the script.</summary>
    private void ArriveAtTarget()
    {
        if (loopPos.Count == 0)
        {
            EndActionEffect();
            if (!isDespawned)
            {
                ApplyNextBehavior();
            }
        }
        else if (timemovetonextpos == 0f)
        {
            timemovetonextpos = Clock.Time + LoopPause;
            Idle();
            PauseNavigation();
        }
        else if (Clock.Time > timemovetonextpos)
        {
            timemovetonextpos = 0f;
            MoveNextPos();
        }
    }

    public void OnPlayerReached(float deltaTime, bool useRigidbody)
    {
        if (stateManager!.IsLock())
        {
            return;
        }

        StopNavigation();
        if (IsSafeToChangeState())
        {
            UpdateNavigation(true, deltaTime, false);
            RotateTowardsPlayer(deltaTime, false);
            if (explorer.Exists())
            {
                explorer.Rotation = Object.Rotation;
            }

            Attack(VSystem.instance.player, ZombieModel.None);
        }
    }

    /// <summary>His scout has stood still for a while: nobody gets further here for now.</summary>
    public bool IsStopable(float deltaTime, bool useRigidbody)
    {
        if (!navAgent.Exists() || !navAgent.On)
        {
            stopDelay = -0.1f;
            return false;
        }

        Vector3 from = stopDelay > 0f ? stopMarker : Object.Position;
        if (Vector3.Distance(from, explorer!.Position) >= STOPPING_DISTANCE)
        {
            stopDelay = float.MinValue;
            return false;
        }

        if (stopDelay < -100f)
        {
            stopDelay = STOP_DELAY_PERIOD;
            stopMarker = Object.Position;
            return false;
        }

        if (stopDelay > 0f)
        {
            stopDelay -= deltaTime;
            return false;
        }

        return true;
    }

    private bool IsScoutNear(Vector3 place, float distance) =>
        explorer.Exists() && Vector3.DistanceSquared(explorer.Position, place) <= distance * distance;
}
