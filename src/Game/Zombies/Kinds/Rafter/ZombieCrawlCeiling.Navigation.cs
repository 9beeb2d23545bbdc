using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>From the end of his route on he follows an agent over the ceiling's navmesh. The agent is upright; he hangs from it.</summary>
public sealed partial class ZombieCrawlCeiling
{
    /// <summary>Metres within which the ceiling is looked for.</summary>
    private const float MeshReach = 3f;

    /// <summary>The share of the way to his agent that he makes in a sixtieth of a second.</summary>
    private const float Following = 0.3f;

    private const float AgentRadius = 0.3f;

    /// <summary>Seconds without progress after which he waits, and how far his agent must then get ahead of him.</summary>
    private const float Patience = 0.5f,
        Ahead = 0.05f;

    /// <summary>The share of his speed below which his agent makes no progress.</summary>
    private const float Stuck = 0.1f;

    /// <summary>None while he is on his route: most of a route has no ceiling near.</summary>
    public NavAgent? navAgent;

    /// <summary>Seconds for which others have hung in his way.</summary>
    private float heldUp;

    public override void ChangeDestination() => ChooseDestination();

    public override void Teleport(Vector3 pos)
    {
        navAgent.OrNone()?.Warp(pos);
        Object.Position = pos;
    }

    public override void Despawn(bool force)
    {
        ReturnAgent();
        base.Despawn(force);
    }

    public void ChooseDestination()
    {
        if (!navAgent.Exists())
        {
            return;
        }

        heldUp = 0f;
        Vector3 goal = curBehavior == ZombieBehavior.Move ? CurTargetPos : OriginalDestination();
        if (Navigation.Nearest(goal with { Y = Object.Position.Y }, MeshReach, out Vector3 above, NavAreas.Ceiling))
        {
            navAgent.Destination = above;
        }
        else
        {
            Log.Error($"Bo Hand!!!!!!!!! There is no ceiling above {goal}.");
        }
    }

    private void ChangeToNavigationMoving()
    {
        if (!Navigation.Nearest(Object.Position, MeshReach, out Vector3 start, NavAreas.Ceiling))
        {
            Log.Error($"Should not here!!!! A crawl route ends at {Object.Position}, far from any ceiling.");
            return;
        }

        VSystem system = VSystem.instance;
        SceneObject explorer = system.explorerPool.Spawn(system.spider_explorerPrefab)!;
        explorer.SetPose(start, Angles.LookRotation(Object.Forward with { Y = 0f }));
        navAgent = explorer.Get<NavAgent>()!;
        navAgent.Radius = AgentRadius;
        navAgent.ResetPath();
        navAgent.On = true;
        UpdateNavOnSpeedChanged();
        navAgent.Velocity = explorer.Forward * moveSpeed;
        ResumNavigation();
        ChooseDestination();
        ApplyNextBehavior();
    }

    private void UpdateNavigation(float seconds)
    {
        if (navAgent.Exists() && !navAgent.PathPending)
        {
            float share = 1f - MathF.Pow(1f - Following, seconds * 60f);
            Object.SetPose(
                Vector3.Lerp(Object.Position, navAgent.Object.Position, share),
                Quaternion.Lerp(Object.Rotation, navAgent.Object.Rotation * upsideDown, share)
            );
        }
    }

    /// <summary>He does not crawl on the spot behind those who hang above the player.</summary>
    private void CheckProgress(float seconds)
    {
        bool isHeldUp =
            curBehavior == ZombieBehavior.None
            && !targetReached
            && navAgent.Exists()
            && navAgent.Velocity.Length() < Stuck * navAgent.Speed;
        heldUp = isHeldUp ? heldUp + seconds : 0f;
        if (heldUp >= Patience)
        {
            Idle();
        }
    }

    /// <summary>While he waits, his agent tries.</summary>
    private bool IsWayFree()
    {
        if (heldUp < Patience || !navAgent.Exists())
        {
            return true;
        }

        ResumNavigation();
        return Vector3.Distance(Object.Position, navAgent.Object.Position) > Ahead;
    }

    private void ResumNavigation()
    {
        if (navAgent.Exists())
        {
            navAgent.IsStopped = false;
        }
    }

    private void PauseNavigation()
    {
        if (navAgent.Exists())
        {
            navAgent.IsStopped = true;
            navAgent.Velocity = Vector3.Zero;
        }
    }

    private void UpdateNavOnSpeedChanged()
    {
        if (navAgent.Exists())
        {
            navAgent.Speed = navAgent.Acceleration = moveSpeed;
            if (navAgent.Velocity.Length() > moveSpeed)
            {
                navAgent.Velocity = Vector3.Normalize(navAgent.Velocity) * moveSpeed;
            }
        }
    }

    private void ReturnAgent()
    {
        if (navAgent.Exists())
        {
            navAgent.On = false;
            VSystem.instance.explorerPool.Despawn(navAgent.Object);
        }

        navAgent = null;
    }
}
