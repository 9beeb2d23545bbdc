using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>What stands in its way: barriers hold it, windows and tubes break.</summary>
public abstract partial class ZombieWalkingBase
{
    private const float TubeDelay = 0.5f;

    /// <summary>It is held by a barrier that stands.</summary>
    protected bool IsHeld => curObs.Exists() && curObs.State == ObstacleBase.ObstacleState.Normal;

    protected override void TriggerEntered(Collider other)
    {
        if (!isStartedAction || isDeadAlready)
        {
            return;
        }

        if (other.Object.Tag == ObstacleBase.FenceTag)
        {
            if (other.Object.Get<ObstacleBase>() is { } barrier)
            {
                AttackObstacle(barrier);
            }
        }
        else if (other.Object.Tag == ObjWindow.WindowTag)
        {
            if (other.Object.Get<ObjWindow>() is { } window)
            {
                window.Broken(Object);
            }
            else
            {
                other.Object.Get<ObjTube>()?.Broken(Object, TubeDelay);
            }
        }
    }

    public virtual void AttackObstacle(ObstacleBase obs)
    {
        if (obs.State == ObstacleBase.ObstacleState.Down)
        {
            return;
        }

        stopbyobstacle = true;
        curObs = obs;
        obs.AddToStuckList(this);
        PauseNavigation();
        StopNavigation();
        Attack(VSystem.instance.player, ZombieModel.None);
    }

    /// <summary>The way is free. Whoever is in the middle of a blow ends it first.</summary>
    public override void ObstacleDown()
    {
        if (stateManager?.currentState != ZombieState.Attack)
        {
            curObs = null;
        }

        if (stateManager?.IsLock() == false)
        {
            ResumeNavigation(); // Else it would walk on the spot, behind an agent that is still an obstacle.
        }

        stateManager?.Move();
    }

    protected void LeaveBarrier()
    {
        if (curObs.Exists())
        {
            curObs.RemoveFromStuckList(this);
        }

        curObs = null;
        stopbyobstacle = false;
    }
}
