using System.Numerics;

namespace SableFen.Engine;

/// <summary>Moves all agents, once a frame: each along its path, none through another.</summary>
internal sealed partial class NavCrowd(NavState state)
{
    /// <summary>Path searches in one frame; the others wait for the next.</summary>
    private const int PathsPerFrame = 6;

    /// <summary>How far an agent that was put beside the mesh is drawn onto it.</summary>
    private const float Snap = 1f;

    /// <summary>So close to a corner one turns to the next, if it can be seen; and so close in any case.</summary>
    private const float Near = 0.15f,
        There = 0.02f;

    /// <summary>Seconds: the speed that an agent aims at is one that it can gather within them.</summary>
    private const float Foresight = 0.5f;

    private readonly List<NavAgent> agents = [];
    private int firstToRepath;

    public void Add(NavAgent agent)
    {
        agent.PoseVersion = -1;
        agents.Add(agent);
    }

    public void Remove(NavAgent agent) => agents.Remove(agent);

    /// <summary>Finds its node on the mesh again when somebody moved its object. False off the mesh.</summary>
    public bool Locate(NavAgent agent)
    {
        NavGround? ground = state.GroundOf(agent.Area);
        if (agent.PoseVersion == agent.Object.PoseVersion && agent.Ground == ground)
        {
            return agent.Node >= 0;
        }

        agent.PoseVersion = agent.Object.PoseVersion;
        agent.Ground = ground;
        agent.Node = -1;
        if (ground == null)
        {
            return false;
        }

        Vector3 point = NavState.Turned(agent.Object.Position, agent.Area);
        agent.Node = ground.NodeAt(point);
        if (agent.Node < 0)
        {
            agent.Node = ground.Nearest(point, Snap, out point);
        }

        agent.PlanarPosition = new Vector2(point.X, point.Z);
        return agent.Node >= 0;
    }

    public void Step(float seconds)
    {
        foreach (NavAgent agent in agents)
        {
            Locate(agent);
        }

        UpdatePaths();
        if (seconds <= 0f)
        {
            return;
        }

        for (int i = 0; i < agents.Count; i++)
        {
            // Line-of-sight tests are expensive: agents are staggered, a few tests a second each.
            NavAgent agent = agents[i];
            bool mayShortcut = (Clock.Frame + i) % 8 == 0;
            agent.PreferredVelocity =
                agent.Node < 0 || agent.IsStopped ? default : PreferredVelocityOf(agent, mayShortcut, seconds);
            Steer(agent, seconds);
            agent.PreviousPosition = agent.PlanarPosition;
            if (agent.Node >= 0 && agent.PlanarVelocity != Vector2.Zero)
            {
                Walk(agent, agent.PlanarVelocity * seconds);
            }
        }

        PushApart();
        foreach (NavAgent agent in agents)
        {
            Squeeze(agent, seconds);
            ApplyPose(agent, seconds);
        }
    }

    private void UpdatePaths()
    {
        int left = PathsPerFrame;
        int count = agents.Count;
        for (int i = 0; i < count && left > 0; i++)
        {
            NavAgent agent = agents[(firstToRepath + i) % count];
            if (agent.Node < 0 || !agent.HasDestination || !NeedsPath(agent))
            {
                continue;
            }

            left--;
            agent.Path = state.FindPath(agent.Object.Position, agent.Destination, agent.Waypoints, agent.Area);
            agent.PathPending = false;
            agent.PathVersion = agent.Ground!.Version;
            agent.NextRepathTime = Clock.Time + 1f;
            if (agent.Waypoints.Count > 1)
            {
                agent.Waypoints.RemoveAt(0);
            }

            if (left == 0)
            {
                firstToRepath = (firstToRepath + i + 1) % count;
            }
        }
    }

    private static bool NeedsPath(NavAgent agent) =>
        agent.PathPending
        || agent.PathVersion != agent.Ground!.Version
        || (!agent.IsStopped && Clock.Time >= agent.NextRepathTime);

    /// <summary>Straight to the farthest corner in sight, never past it in one frame, slowing down before the last.</summary>
    private static Vector2 PreferredVelocityOf(NavAgent agent, bool mayShortcut, float seconds)
    {
        List<Vector3> path = agent.Waypoints;
        if (!agent.HasPath || path.Count == 0)
        {
            return default;
        }

        Vector2 ahead = new Vector2(path[0].X, path[0].Z) - agent.PlanarPosition;
        bool isNear = ahead.LengthSquared() < Near * Near;
        if (
            path.Count > 1
            && (
                ahead.LengthSquared() < There * There
                || (
                    (isNear || mayShortcut)
                    && agent.Ground!.HasLineOfSight(agent.Node, agent.PlanarPosition, new Vector2(path[1].X, path[1].Z))
                )
            )
        )
        {
            path.RemoveAt(0);
            ahead = new Vector2(path[0].X, path[0].Z) - agent.PlanarPosition;
        }

        float distance = ahead.Length();
        float speed = MathF.Min(agent.Speed, distance / seconds);
        if (path.Count == 1)
        {
            float left = distance - agent.StoppingDistance;
            if (left < 0.02f)
            {
                return default;
            }

            speed = MathF.Min(speed, MathF.Sqrt(2f * agent.Acceleration * left));
        }

        return distance < 1e-4f ? default : ahead * (speed / distance);
    }

    private static void Steer(NavAgent agent, float seconds)
    {
        Vector2 wanted = agent.PreferredVelocity;
        float most = agent.Acceleration * seconds;

        // An agent that wants far more speed than it has would spend its whole acceleration on that and none on turning: it would
        // circle for ever round a corner that it has overshot.
        float reach = agent.PlanarVelocity.Length() + agent.Acceleration * Foresight;
        if (wanted.LengthSquared() > reach * reach)
        {
            wanted *= reach / wanted.Length();
        }

        Vector2 change = wanted - agent.PlanarVelocity;

        // One stops faster than one starts, or the crowd would run into whoever halts.
        most *= wanted.LengthSquared() < agent.PlanarVelocity.LengthSquared() ? 3f : 1f;
        float length = change.Length();
        agent.PlanarVelocity = length <= most ? wanted : agent.PlanarVelocity + change * (most / length);
    }

    /// <summary>Over the ground. Where somebody has just halted in its way, it may leave what he covers but get no deeper into it.</summary>
    private void Walk(NavAgent agent, Vector2 move)
    {
        NavGround ground = agent.Ground!;
        if (!ground.IsOpen(agent.Node))
        {
            move = state.Outwards(agent, move);
        }

        agent.PlanarPosition = ground.Slide(ref agent.Node, agent.PlanarPosition, move);
    }

    private static void ApplyPose(NavAgent agent, float seconds)
    {
        if (agent.Node < 0 || agent.PlanarPosition == agent.PreviousPosition)
        {
            return;
        }

        // Whoever is held up does not gather speed meanwhile.
        Vector2 moved = (agent.PlanarPosition - agent.PreviousPosition) / seconds;
        if (moved.LengthSquared() < agent.PlanarVelocity.LengthSquared())
        {
            agent.PlanarVelocity = Vector2.Lerp(agent.PlanarVelocity, moved, 0.5f);
        }

        var point = new Vector3(
            agent.PlanarPosition.X,
            agent.Ground!.Mesh.HeightAt(agent.Node, agent.PlanarPosition),
            agent.PlanarPosition.Y
        );
        agent.Object.SetPose(NavState.Turned(point, agent.Area), RotationOf(agent, seconds));
        agent.PoseVersion = agent.Object.PoseVersion;
    }

    private static Quaternion RotationOf(NavAgent agent, float seconds)
    {
        if (!agent.UpdatesRotation || agent.PlanarVelocity.LengthSquared() < 0.01f)
        {
            return agent.Object.Rotation;
        }

        float yaw = agent.Object.WorldAngles.Y;
        float wanted = MathF.Atan2(agent.PlanarVelocity.X, agent.PlanarVelocity.Y) * 180f / MathF.PI;
        float most = agent.AngularSpeed * seconds;
        return Angles.ToRotation(0f, yaw + Math.Clamp(Angles.Difference(yaw, wanted), -most, most));
    }
}
