using System.Numerics;

namespace SableFen.Engine;

/// <summary>Keeps agents from walking or standing in each other.</summary>
internal sealed partial class NavCrowd
{
    private const int Iterations = 3;

    /// <summary>
    /// Of two who walk, the one that goes first yields so much and the other one the rest. If each did half, two who want through a narrow
    /// gap would hold each other up for ever.
    /// </summary>
    private const float ShareOfFirst = 0.2f;

    /// <summary>Seconds after which the other one goes first. Who was pushed into a corner would keep the first one out of it for ever.</summary>
    private const float Turn = 2f;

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
    private static float ShareOf(NavAgent one, NavAgent two) =>
        one.IsStanding && two.IsStanding ? 0.5f
        : one.IsStanding ? 0f
        : two.IsStanding ? 1f
        : one.Priority < two.Priority || (one.Priority == two.Priority && (int)(Clock.Time / Turn) % 2 == 0) ? ShareOfFirst
        : 1f - ShareOfFirst;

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
