using System.Numerics;

namespace SableFen.Engine;

/// <summary>Moves all agents, once a frame: each along its way, none through another.</summary>
internal sealed partial class NavCrowd(NavState state)
{
    /// <summary>Ways looked for in one frame; the others wait for the next.</summary>
    private const int WaysPerFrame = 6;

    /// <summary>How far an agent that was put beside the mesh is drawn onto it.</summary>
    private const float Snap = 1f;

    /// <summary>So close to a corner one turns to the next, if it can be seen; and so close in any case.</summary>
    private const float Near = 0.15f, There = 0.02f;

    private readonly List<NavAgent> agents = [];
    private readonly Avoidance avoidance = new();
    private int firstToLook;

    public void Add(NavAgent agent)
    {
        agent.PoseVersion = -1;
        agents.Add(agent);
    }

    public void Remove(NavAgent agent) => agents.Remove(agent);

    /// <summary>Finds its place on the mesh again when somebody moved its object. False off the mesh.</summary>
    public bool Locate(NavAgent agent)
    {
        NavGround? ground = state.GroundOf(agent.Area);
        if (agent.PoseVersion == agent.Object.PoseVersion && agent.Ground == ground)
        {
            return agent.Place >= 0;
        }

        agent.PoseVersion = agent.Object.PoseVersion;
        agent.Ground = ground;
        agent.Place = -1;
        if (ground == null)
        {
            return false;
        }

        Vector3 point = NavState.Turned(agent.Object.Position, agent.Area);
        agent.Place = ground.PlaceAt(point);
        if (agent.Place < 0)
        {
            agent.Place = ground.Nearest(point, Snap, out point);
        }

        agent.At = new Vector2(point.X, point.Z);
        return agent.Place >= 0;
    }

    public void Step(float seconds)
    {
        foreach (NavAgent agent in agents)
        {
            Locate(agent);
        }

        LookForWays();
        if (seconds <= 0f)
        {
            return;
        }

        for (int i = 0; i < agents.Count; i++)
        {
            // Looking far ahead is dear: everybody does it a few times a second, in turn.
            NavAgent agent = agents[i];
            bool mayLook = (Clock.Frame + i) % 8 == 0;
            agent.Wish = agent.Place < 0 || agent.IsStopped ? default : WishOf(agent, mayLook);
        }

        foreach (NavAgent agent in agents)
        {
            Steer(agent, seconds);
        }

        foreach (NavAgent agent in agents)
        {
            Move(agent, seconds);
        }

        PushApart();
        foreach (NavAgent agent in agents)
        {
            Place(agent, seconds);
        }
    }

    private void LookForWays()
    {
        int left = WaysPerFrame;
        int count = agents.Count;
        for (int i = 0; i < count && left > 0; i++)
        {
            NavAgent agent = agents[(firstToLook + i) % count];
            if (agent.Place < 0 || !agent.HasDestination || !NeedsWay(agent))
            {
                continue;
            }

            left--;
            agent.Path = state.FindPath(agent.Object.Position, agent.Destination, agent.Way, agent.Area);
            agent.PathPending = false;
            agent.WayVersion = agent.Ground!.Version;
            agent.NextLook = Clock.Time + 1f;
            if (agent.Way.Count > 1)
            {
                agent.Way.RemoveAt(0);
            }

            if (left == 0)
            {
                firstToLook = (firstToLook + i + 1) % count;
            }
        }
    }

    private static bool NeedsWay(NavAgent agent) =>
        agent.PathPending || agent.WayVersion != agent.Ground!.Version || (!agent.IsStopped && Clock.Time >= agent.NextLook);

    /// <summary>Straight to the farthest corner in sight, slowing down before the last.</summary>
    private static Vector2 WishOf(NavAgent agent, bool mayLook)
    {
        List<Vector3> way = agent.Way;
        if (!agent.HasPath || way.Count == 0)
        {
            return default;
        }

        Vector2 ahead = new Vector2(way[0].X, way[0].Z) - agent.At;
        bool isNear = ahead.LengthSquared() < Near * Near;
        if (way.Count > 1 && (ahead.LengthSquared() < There * There
            || ((isNear || mayLook) && agent.Ground!.Sees(agent.Place, agent.At, new Vector2(way[1].X, way[1].Z)))))
        {
            way.RemoveAt(0);
            ahead = new Vector2(way[0].X, way[0].Z) - agent.At;
        }

        float distance = ahead.Length();
        float speed = agent.Speed;
        if (way.Count == 1)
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

    private void Steer(NavAgent agent, float seconds)
    {
        Vector2 wanted = agent.Avoids && !agent.IsStanding ? avoidance.Choose(agent, agents, seconds) : agent.Wish;
        Vector2 change = wanted - agent.Flow;
        float most = agent.Acceleration * seconds;

        // One stops faster than one starts, or the crowd would run into whoever halts.
        most *= wanted.LengthSquared() < agent.Flow.LengthSquared() ? 3f : 1f;
        float length = change.Length();
        agent.Next = length <= most ? wanted : agent.Flow + change * (most / length);
    }

    private static void Move(NavAgent agent, float seconds)
    {
        agent.Flow = agent.Next;
        agent.Before = agent.At;
        if (agent.Place >= 0 && agent.Flow != Vector2.Zero)
        {
            agent.At = agent.Ground!.Slide(ref agent.Place, agent.At, agent.Flow * seconds);
        }
    }

    private static void Place(NavAgent agent, float seconds)
    {
        if (agent.Place < 0 || agent.At == agent.Before)
        {
            return;
        }

        // Whoever is held up does not gather speed meanwhile.
        Vector2 moved = (agent.At - agent.Before) / seconds;
        if (moved.LengthSquared() < agent.Flow.LengthSquared())
        {
            agent.Flow = Vector2.Lerp(agent.Flow, moved, 0.5f);
        }

        var point = new Vector3(agent.At.X, agent.Ground!.Mesh.HeightAt(agent.Place, agent.At), agent.At.Y);
        agent.Object.SetPose(NavState.Turned(point, agent.Area), TurnOf(agent, seconds));
        agent.PoseVersion = agent.Object.PoseVersion;
    }

    private static Quaternion TurnOf(NavAgent agent, float seconds)
    {
        if (!agent.TurnsObject || agent.Flow.LengthSquared() < 0.01f)
        {
            return agent.Object.Rotation;
        }

        float yaw = agent.Object.WorldAngles.Y;
        float wanted = MathF.Atan2(agent.Flow.X, agent.Flow.Y) * 180f / MathF.PI;
        float most = agent.AngularSpeed * seconds;
        return Angles.ToRotation(0f, yaw + Math.Clamp(Angles.Difference(yaw, wanted), -most, most));
    }
}
