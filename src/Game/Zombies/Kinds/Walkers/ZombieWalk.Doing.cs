using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>What he does as long as a state lasts.</summary>
public partial class ZombieWalk
{
    /// <summary>Metres by which he may stand in what others need.</summary>
    private const float Elbow = 0.1f;

    /// <summary>Seconds; the result comes before.</summary>
    private const float StaysWithDead = 5f;

    /// <summary>Whoever has leapt, or was held by a barrier, stops for nobody until he comes to those who stand before whomever he is after.</summary>
    private bool StopsForOthers => (!justjumped && !stopbyobstacle) || DistanceToQuarry < Queue;

    /// <summary>A body lags behind its agent: who comes to her in somebody's elbows goes on to the place that his agent has found.</summary>
    private bool HasPlaceToStrike =>
        !IsAfterVictim
        || !explorer.Exists()
        || Navigation.Nearest(Object.Position with { Y = explorer.Position.Y }, Elbow, out _);

    private void WhileIdle(float seconds)
    {
        if (curBehavior == ZombieBehavior.Stand || isARBonus)
        {
            return;
        }

        if (IsHeld)
        {
            if (!stateManager!.IsLock())
            {
                Attack(VSystem.instance.player, ZombieModel.None);
            }
        }
        else if (IsAtTarget)
        {
            ArriveAtTarget();
        }
        else if (IsQuarryReached)
        {
            OnQuarryReached(seconds);
        }
        else if (WantsToThrow && IsSafeToChangeState())
        {
            RotateTowardsPlayer(seconds, false);
            Throw();
            PauseNavigation();
        }
        else if (moveDelay > 0f)
        {
            WhileResting(seconds);
        }
        else if (IsSafeToChangeState())
        {
            // At a way point the agent has arrived and will pull no further.
            if (FindsWay(seconds) || IsAtWayPoint)
            {
                Move();
            }
            else
            {
                WatchQuarry(seconds);
            }
        }
    }

    /// <summary>He stays where he has killed her, and nobody walks over her while the player looks at her.</summary>
    public override void LeaveVictim()
    {
        base.LeaveVictim();
        moveDelay = StaysWithDead;
    }

    protected virtual void WhileResting(float seconds)
    {
        moveDelay -= seconds;
        WatchQuarry(seconds);
    }

    private void WhileMoving(float seconds, bool useRigidbody)
    {
        SetNavigationMaxSpeed(isAnimPause ? 0f : moveSpeed);
        if (IsAtWayPoint)
        {
            if (LeapAt(curWayPoint!) == WayPointAction.None || !CheckAndRotateToWayPoint(curWayPoint!, seconds, useRigidbody))
            {
                JumpDown(curWayPoint!);
            }
        }
        else if (IsQuarryReached && HasPlaceToStrike)
        {
            OnQuarryReached(seconds);
        }
        else if (IsSafeToChangeState() && (WantsToThrow || (IsStopable(seconds, false) && StopsForOthers)))
        {
            Idle();
            PauseNavigation();
            moveDelay = Rest;
        }
        else if (IsAtTarget)
        {
            ArriveAtTarget();
        }
        else
        {
            KeepToFreePlace();
            isFollowing = true;
        }
    }

    private void WhileAttacking(float seconds)
    {
        if (!IsHeld || IsAfterVictim)
        {
            TurnToQuarry(seconds);
        }
    }

    private void WhileAppearing()
    {
        PauseNavigation();
        moveDelay = 0.2f;
        if (isUpdateColliderWhenAppear && shadow.Exists())
        {
            shadow.Position = Feet with { Y = 0.01f };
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
            timemovetonextpos = Age + LoopPause;
            Idle();
            PauseNavigation();
        }
        else if (Age > timemovetonextpos)
        {
            timemovetonextpos = 0f;
            MoveNextPos();
        }
    }
}
