using System.Numerics;

namespace SableFen.Engine;

/// <summary>Keeps agents from walking or standing in each other.</summary>
internal sealed partial class NavCrowd
{
    private const int Iterations = 3;

    /// <summary>
    /// Of two, the one that goes first yields so much and the other one the rest. Of equals that is whoever joined first: if both yielded
    /// alike, they would keep each other out of a gap.
    /// </summary>
    private const float ShareOfFirst = 0.2f;

    /// <summary>
    /// Seconds after which who is held up squeezes past others, for how long, and the share of their room that is left then, but no fewer metres
    /// than their shoulders need. Else who waits would close the way to a free place.
    /// </summary>
    private const float Patience = 0.6f,
        Squeezing = 4f,
        Squeezed = 0.6f,
        Shoulders = 0.48f;

    /// <summary>Who gets on with less than this share of his speed is held up.</summary>
    private const float HeldUp = 0.2f;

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
        bool squeezes = Clock.Time < MathF.Max(one.SqueezesUntil, two.SqueezesUntil);
        if (squeezes)
        {
            reach = Math.Clamp(Shoulders, reach * Squeezed, reach);
        }

        if (apart.LengthSquared() >= reach * reach || !CanCollide(one, two))
        {
            return;
        }

        float distance = apart.Length();
        Vector2 direction = distance > 1e-4f ? apart / distance : Vector2.UnitX;
        float share = ShareOf(one, two, squeezes ? ShareOfFirst : 0f);
        Push(one, direction * ((distance - reach) * share));
        Push(two, direction * ((reach - distance) * (1f - share)));
    }

    /// <summary>The first agent's share of the separation.</summary>
    /// <param name="standing">The share of one who stands, where the other walks: none, unless one of them squeezes past others.</param>
    private static float ShareOf(NavAgent one, NavAgent two, float standing) =>
        one.IsStanding != two.IsStanding ? (one.IsStanding ? standing : 1f - standing)
        : one.Priority <= two.Priority ? ShareOfFirst
        : 1f - ShareOfFirst;

    private static void Squeeze(NavAgent agent, float seconds)
    {
        float moved = Vector2.Distance(agent.PlanarPosition, agent.PreviousPosition);
        bool isHeld =
            !agent.IsStanding
            && agent.Waypoints.Count > 1 // On its last leg it waits: others stand there already.
            && moved < HeldUp * agent.PreferredVelocity.Length() * seconds;
        agent.Held = isHeld ? agent.Held + seconds : 0f;
        if (agent.Held > Patience)
        {
            (agent.Held, agent.SqueezesUntil) = (0f, Clock.Time + Squeezing);
        }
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
