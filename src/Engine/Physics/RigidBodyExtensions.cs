/*
 * Caps how fast a body spins and turns a blast into a single impulse on it. ApplyExplosion seeks
 * the point of the body nearest to the blast, weakens the impulse with the distance to it and
 * applies it there, so that an off-centre hit also turns the body. Neither method keeps anything
 * between calls.
 */
using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>What bodies and ragdolls have in common.</summary>
internal static class RigidBodyExtensions
{
    /// <summary>Radians a second. A hit far off the middle would else set small things whirling.</summary>
    private const float MaxAngularSpeed = 12f;

    public static void LimitSpin(this RigidBody body)
    {
        Vector3 spin = body.AngularVelocity;
        float speed = spin.Length();
        if (speed > MaxAngularSpeed)
        {
            // Scaling the whole vector keeps the axis: (0, 24, 0) becomes (0, 12, 0).
            body.AngularVelocity = spin * (MaxAngularSpeed / speed);
        }
    }

    public static void ApplyExplosion(this RigidBody body, float impulse, Vector3 centre, float radius)
    {
        Vector3 nearest = body.Position;
        float distance = Vector3.Distance(nearest, centre);
        foreach (RigidBodyShape shape in body.Shapes)
        {
            if (shape is SolverShape solid)
            {
                RoundedBox box = solid.InWorld;
                Vector3 point = box.Nearest(centre);
                float away = Vector3.Distance(point, centre);
                if (away < distance)
                {
                    nearest = point;
                    distance = away;
                }
            }
        }

        if (radius > 0f && distance >= radius)
        {
            return;
        }

        // A centre inside a shape is its own nearest point and gives no direction, so the body's
        // position stands in, and straight up if that coincides too.
        Vector3 dir = (distance < 1e-4f ? (Vector3)body.Position : nearest) - centre;
        dir = dir.LengthSquared() < 1e-8f ? Vector3.UnitY : Vector3.Normalize(dir);
        // Linear falloff: at distance 1 of radius 4, three quarters remain. A radius of 0 or less
        // means full strength at any distance.
        body.ApplyImpulse(dir * (impulse * (radius > 0f ? 1f - distance / radius : 1f)), nearest);
    }
}
