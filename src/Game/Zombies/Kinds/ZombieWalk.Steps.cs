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

    private bool IsAtWayPoint => curWayPoint.Exists()
        && IsScoutNear(curWayPoint.Position, LeapAt(curWayPoint) == WayPointAction.None ? 1f : 0.2f);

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
            Follow();
        }

        UpdateFrame();
        animManager?.Update();
    }

    /// <summary>In a throng he gets on slower than he would like to; his legs know it too.</summary>
    private void Follow()
    {
        Vector3 before = Object.Position;
        UpdateNavigation(false, Clock.Delta, false);
        if (moveSpeed > 0.05f && Clock.Delta > 0f)
        {
            float way = (Object.Position - before).Length() / Clock.Delta;
            animManager?.SetGroundShare(way / moveSpeed);
        }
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
