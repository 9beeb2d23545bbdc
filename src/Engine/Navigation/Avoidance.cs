/*
 * Settles on a velocity for one agent by turning its nearest neighbours into half-planes and
 * solving for them. Choose fills near through FindNear, fills planes in the same order, then runs
 * Solve; if that stops short of the last plane, SolveLeastViolation carries on from the plane that
 * failed. The arrays are reused between calls, so calls on one instance must not overlap.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Local avoidance by ORCA (optimal reciprocal collision avoidance). Each neighbour forbids a half-plane of velocities;
/// both agents share the correction, the one behind or of lower priority taking more of it.
/// </summary>
internal sealed partial class Avoidance
{
    /// <summary>In seconds.</summary>
    private const float TimeHorizon = 0.8f;

    private const int MaxNeighbours = 8;

    /// <summary>Room left between two who pass.</summary>
    private const float Clearance = 0.04f;

    private readonly HalfPlane[] planes = new HalfPlane[MaxNeighbours];
    private readonly HalfPlane[] mixed = new HalfPlane[MaxNeighbours];
    /// <summary>
    /// Sorted nearest first, by squared distance; entries past the count that FindNear returns are
    /// left over from earlier calls.
    /// </summary>
    private readonly (NavAgent Agent, float Distance)[] near = new (NavAgent, float)[MaxNeighbours];

    public Vector2 Choose(NavAgent agent, List<NavAgent> agents, float seconds)
    {
        int count = FindNear(agent, agents);
        for (int i = 0; i < count; i++)
        {
            planes[i] = HalfPlaneOf(agent, near[i].Agent, seconds);
        }

        Vector2 chosen = agent.PreferredVelocity;
        int failed = Solve(planes.AsSpan(0, count), agent.Speed, agent.PreferredVelocity, false, ref chosen);
        if (failed < count)
        {
            SolveLeastViolation(count, failed, agent.Speed, ref chosen);
        }

        return chosen;
    }

    private int FindNear(NavAgent agent, List<NavAgent> agents)
    {
        int count = 0;
        foreach (NavAgent other in agents)
        {
            // Ground both can cover within the horizon, plus their radii: 3.5 * 0.8 + 0.3 + 0.3 =
            // 3.4 for a neighbour who stands.
            float reach = (agent.Speed + other.PlanarVelocity.Length()) * TimeHorizon + agent.Radius + other.Radius;
            float distance = Vector2.DistanceSquared(agent.PlanarPosition, other.PlanarPosition);
            if (other == agent || distance > reach * reach || !NavCrowd.CanCollide(agent, other))
            {
                continue;
            }

            if (count == MaxNeighbours && distance >= near[count - 1].Distance)
            {
                continue;
            }

            // When full, the last slot holds the farthest neighbour, who is overwritten.
            int slot = count < MaxNeighbours ? count++ : count - 1;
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
