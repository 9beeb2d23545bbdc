using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Chooses a velocity near the wished one that meets nobody within a short time. Each neighbour forbids half of all
/// velocities; both share the trouble, those behind or of less rank taking more of it.
/// </summary>
internal sealed partial class Avoidance
{
    /// <summary>How many seconds ahead one looks.</summary>
    private const float Ahead = 0.8f;

    private const int MostNeighbours = 8;

    /// <summary>Room left between two who pass.</summary>
    private const float Room = 0.04f;

    private readonly Limit[] limits = new Limit[MostNeighbours];
    private readonly Limit[] mixed = new Limit[MostNeighbours];
    private readonly (NavAgent Agent, float Distance)[] near = new (NavAgent, float)[MostNeighbours];

    public Vector2 Choose(NavAgent agent, List<NavAgent> agents, float seconds)
    {
        int count = FindNear(agent, agents);
        for (int i = 0; i < count; i++)
        {
            limits[i] = LimitOf(agent, near[i].Agent, seconds);
        }

        Vector2 chosen = agent.Wish;
        int failed = Solve(limits.AsSpan(0, count), agent.Speed, agent.Wish, false, ref chosen);
        if (failed < count)
        {
            Compromise(count, failed, agent.Speed, ref chosen);
        }

        return chosen;
    }

    private int FindNear(NavAgent agent, List<NavAgent> agents)
    {
        int count = 0;
        foreach (NavAgent other in agents)
        {
            float reach = (agent.Speed + other.Flow.Length()) * Ahead + agent.Radius + other.Radius;
            float distance = Vector2.DistanceSquared(agent.At, other.At);
            if (other == agent || distance > reach * reach || !NavCrowd.DoMeet(agent, other))
            {
                continue;
            }

            if (count == MostNeighbours && distance >= near[count - 1].Distance)
            {
                continue;
            }

            int slot = count < MostNeighbours ? count++ : count - 1;
            while (slot > 0 && near[slot - 1].Distance > distance)
            {
                near[slot] = near[slot - 1];
                slot--;
            }

            near[slot] = (other, distance);
        }

        return count;
    }
}
