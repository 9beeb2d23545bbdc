using System.Numerics;

namespace SableFen.Engine;

/// <summary>Keeps agents from standing in each other when the crowd leaves them no choice.</summary>
internal sealed partial class NavCrowd
{
    private const int Iterations = 3;

    private void PushApart()
    {
        for (int round = 0; round < Iterations; round++)
        {
            for (int i = 0; i < agents.Count; i++)
            {
                for (int j = i + 1; j < agents.Count; j++)
                {
                    PushApart(agents[i], agents[j]);
                }
            }
        }
    }

    private void PushApart(NavAgent one, NavAgent two)
    {
        Vector2 apart = two.PlanarPosition - one.PlanarPosition;
        float reach = one.Radius + two.Radius;
        if (apart.LengthSquared() >= reach * reach || !CanCollide(one, two))
        {
            return;
        }

        float distance = apart.Length();
        Vector2 direction = distance > 1e-4f ? apart / distance : Vector2.UnitX;
        float share = ShareOf(one, two);
        Push(one, direction * ((distance - reach) * share));
        Push(two, direction * ((reach - distance) * (1f - share)));
    }

    /// <summary>The first agent's share of the separation: those who stand are not shoved by those who walk.</summary>
    private static float ShareOf(NavAgent one, NavAgent two)
    {
        if (one.IsStanding != two.IsStanding)
        {
            return one.IsStanding ? 0f : 1f;
        }

        return one.Priority == two.Priority ? 0.5f
            : one.Priority < two.Priority ? 0.2f
            : 0.8f;
    }

    private void Push(NavAgent agent, Vector2 move)
    {
        if (move != Vector2.Zero)
        {
            Walk(agent, move);
        }
    }

    internal static bool CanCollide(NavAgent one, NavAgent two) =>
        one.Node >= 0
        && two.Node >= 0
        && one.Ground == two.Ground
        && MathF.Abs(one.Object.Position.Y - two.Object.Position.Y) < MathF.Max(one.Height, two.Height);
}
