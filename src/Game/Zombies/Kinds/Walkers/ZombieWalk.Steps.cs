using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>What he decides, once a physics step: by what his animation says that he is doing.</summary>
public partial class ZombieWalk
{
    private const float LoopPause = 5f;

    /// <summary>He has leapt from his way point.</summary>
    public bool justjumped;

    private bool IsAtWayPoint =>
        curWayPoint.Exists() && IsAgentNear(curWayPoint.Position, LeapAt(curWayPoint) == WayPointAction.None ? 1f : 0.2f);

    private bool IsAtTarget => curBehavior == ZombieBehavior.Move && IsAgentNear(CurTargetPos, 1.1f * curTargetPosRadius);

    public override void ChooseDestination()
    {
        if (navAgent.Exists())
        {
            navAgent.Destination = curWayPoint.Exists() ? curWayPoint.Position : NextDestination();
        }
    }

    protected override void ZombieUpdate(float deltaTime, bool useRigidbody)
    {
        SkipImpossibleLeap();
        KeepForm();
        switch (stateManager!.currentState)
        {
            case ZombieState.Idle:
                WhileIdle(deltaTime);
                break;
            case ZombieState.Move:
                WhileMoving(deltaTime, useRigidbody);
                break;
            case ZombieState.Attack:
                WhileAttacking(deltaTime);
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
                PauseNavigation();
                break;
            case ZombieState.Appear:
                WhileAppearing();
                break;
            case ZombieState.Throw:
                RotateTowardsPlayer(deltaTime, useRigidbody);
                StopNavigation();
                break;
            case ZombieState.JumpEnd:
                GoOnAfterLeap();
                break;
        }
    }

    /// <summary>
    /// The box in which shots look for him fits what he is doing now. Not everybody appears, or comes to rest, in every way in
    /// which he may enter.
    /// </summary>
    private void KeepForm()
    {
        switch (stateManager!.currentState)
        {
            case ZombieState.Dead:
            case ZombieState.Appear when !isUpdateColliderWhenAppear:
                break; // As it was, or as his entrance needs it.
            case ZombieState.Appear or ZombieState.StepUpFenceAndJump:
                SetForm(Object.ToLocal(Feet + Middle), Upright);
                break;
            default:
                SetForm(Middle, stateManager.currentStateManager == StateManagerID.Crawl ? Crawling : Upright);
                break;
        }
    }

    private bool IsAgentNear(Vector3 place, float distance) =>
        explorer.Exists() && Vector3.DistanceSquared(explorer.Position, place) <= distance * distance;
}
