using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Down from a ledge, over a fence, up a step: off the navmesh.</summary>
public partial class ZombieWalk
{
    /// <summary>Ledges are not all as high as the clip's: the agent lands on whatever ground is there, and the body evens out on its way.</summary>
    private const float LandingReach = 2.5f;

    /// <summary>The clip leaves the body away from its place: its feet say where it stands now.</summary>
    public void JumpEndTransform()
    {
        Object.Position = Feet;
        if (explorer.Exists())
        {
            Vector3 ahead = Object.Position + explorer.Forward;
            explorer.Position = Navigation.Nearest(ahead, LandingReach, out Vector3 ground) ? ground : ahead;
        }

        curWayPoint = null;
    }

    protected void JumpDown(SceneObject wp)
    {
        WayPointAction leap = LeapAt(wp);
        if (leap == WayPointAction.None)
        {
            // Only a point to pass: on to the player.
            curWayPoint = null;
            ChooseDestination();
            return;
        }

        stateManager!.SetLock(AnimLock.Disappear);
        CDebug.Log("1. Reach to waypoint and jump");
        stateManager.currentState = ZombieState.StepUpFenceAndJump;
        animManager?.SetInteger("CurrentStatus", (int)ZombieState.StepUpFenceAndJump);
        animManager?.SetInteger("JumpType", (int)leap + 1);
        PauseNavigation();
        if (navAgent.Exists())
        {
            navAgent.On = false;
        }
    }

    private static WayPointAction LeapAt(SceneObject wp) => wp.Get<ZombieWayPoint>()?.ActionType ?? WayPointAction.None;

    /// <summary>Crawlers and shield carriers have no clips for leaps. They go round, and do not block the take-off.</summary>
    private void SkipImpossibleLeap()
    {
        if (
            curWayPoint.Exists()
            && stateManager?.currentStateManager != StateManagerID.Normal
            && LeapAt(curWayPoint) != WayPointAction.None
        )
        {
            curWayPoint = null;
            ChooseDestination();
        }
    }

    private void GoOnAfterLeap()
    {
        CDebug.Log("4. Jump end return to walking");
        justjumped = true;
        stateManager!.currentState = ZombieState.Move;
        animManager?.SetInteger("CurrentStatus", (int)ZombieState.Move);
        if (navAgent.Exists())
        {
            navAgent.On = true;
            ChooseDestination();
        }

        ResumeNavigation();
    }
}
