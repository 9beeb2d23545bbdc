/*
 * Turns each pair of agents into a half-plane of allowed velocities, then searches for the best
 * velocity within all of them and the top speed. HalfPlaneOf builds a constraint, with ShareOf
 * deciding how much of the evasion falls to this agent. Solve takes the constraints in order and
 * calls SolveOn for each one that the choice so far violates. Where they contradict each other,
 * SolveLeastViolation builds borders with Between and runs Solve on those instead.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>ORCA's half-planes and linear programs: each constraint is a line with the allowed velocities on its left.</summary>
internal sealed partial class Avoidance
{
    private const float Epsilon = 1e-5f;

    /// <summary>
    /// Above 0 when b points to the left of a; with unit vectors it is the sine of the angle
    /// between them.
    /// </summary>
    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>The velocity obstacle is a truncated cone. The smallest change that leaves it is shared by both agents.</summary>
    private static HalfPlane HalfPlaneOf(NavAgent agent, NavAgent other, float seconds)
    {
        // Positions and velocities are taken relative to each other, so the pair becomes a point
        // moving towards a disc with the radius reach.
        Vector2 apart = other.PlanarPosition - agent.PlanarPosition;
        Vector2 speed = agent.PlanarVelocity - other.PlanarVelocity;
        float reach = agent.Radius + other.Radius + Clearance;
        float distance = apart.LengthSquared();
        bool touching = distance <= reach * reach;

        // Those who touch already part gently, within several frames.
        float time = touching ? MathF.Max(seconds, 0.2f) : TimeHorizon;
        // Measured from the centre of the circle that cuts off the cone's tip, which has the
        // radius reach / time.
        Vector2 off = speed - apart / time;
        float along = Vector2.Dot(off, apart);
        Vector2 direction;
        Vector2 change;
        // The circle is the nearest border for velocities that fall short of its centre within the
        // cone of its tangent points; beyond them the cone's legs are nearer. Touching agents use
        // the circle alone.
        if (touching || (along < 0f && along * along > reach * reach * off.LengthSquared()))
        {
            float length = off.Length();
            // The fallbacks avoid dividing by zero: first straight away from the other, then, for
            // two at the same spot, a fixed axis.
            Vector2 away =
                length > Epsilon ? off / length
                : distance > Epsilon ? -apart / MathF.Sqrt(distance)
                : Vector2.UnitX;
            direction = new Vector2(away.Y, -away.X);
            // Leads to the circle's edge. With apart (0.8, 0), reach 1, time 0.2 and no relative
            // speed, the centre is (4, 0) and the radius 5, so the change is (-1, 0): the missing
            // 0.2 is made up in 0.2 seconds.
            change = away * (reach / time - length);
        }
        else
        {
            // distance is a square, and above reach * reach here, so the root is real. With apart
            // (5, 0) and reach 3, leg is 4 and the left side's direction (0.8, 0.6), already of
            // unit length.
            float leg = MathF.Sqrt(distance - reach * reach);
            direction =
                Cross(apart, off) > 0f
                    ? new Vector2(apart.X * leg - apart.Y * reach, apart.X * reach + apart.Y * leg) / distance
                    : -new Vector2(apart.X * leg + apart.Y * reach, apart.Y * leg - apart.X * reach) / distance;
            change = direction * Vector2.Dot(speed, direction) - speed;
        }

        // The line passes through this agent's own velocity moved by its share of the change, not
        // through the relative velocity.
        return new HalfPlane(agent.PlanarVelocity + change * ShareOf(agent, other, apart), direction);
    }

    private static float ShareOf(NavAgent agent, NavAgent other, Vector2 apart)
    {
        // One who will not evade leaves the whole change to this agent.
        if (other.IsStanding || !other.Avoids)
        {
            return 1f;
        }

        if (agent.Priority != other.Priority)
        {
            // The lower number gives way less; the two shares add up to 1.
            return agent.Priority < other.Priority ? 0.2f : 0.8f;
        }

        // In a crowd with one aim those behind give way, or all would stop in a doorway.
        return Vector2.Dot(agent.PreferredVelocity, other.PreferredVelocity) <= 0f ? 0.5f
            : Vector2.Dot(apart, agent.PreferredVelocity) > 0f ? 0.8f
            : 0.2f;
    }

    /// <summary>2D linear program: the allowed velocity nearest to the preferred, or farthest along it. Returns the constraints met.</summary>
    private static int Solve(ReadOnlySpan<HalfPlane> planes, float most, Vector2 preferred, bool farthest, ref Vector2 chosen)
    {
        // Starts from the best velocity within the speed limit alone. With farthest, preferred
        // must have unit length for this to lie on the limit.
        chosen =
            farthest ? preferred * most
            : preferred.Length() > most ? preferred * (most / preferred.Length())
            : preferred;
        for (int i = 0; i < planes.Length; i++)
        {
            // A constraint that already holds leaves the best choice as it is. One that is
            // violated moves it onto its own line, so one dimension remains to be searched.
            if (planes[i].Violation(chosen) > 0f)
            {
                Vector2 before = chosen;
                if (!SolveOn(planes, i, most, preferred, farthest, ref chosen))
                {
                    chosen = before;
                    return i;
                }
            }
        }

        return planes.Length;
    }

    /// <summary>1D linear program: the best velocity on one constraint's line that satisfies all earlier ones.</summary>
    private static bool SolveOn(
        ReadOnlySpan<HalfPlane> planes,
        int number,
        float most,
        Vector2 preferred,
        bool farthest,
        ref Vector2 chosen
    )
    {
        HalfPlane plane = planes[number];
        float middle = Vector2.Dot(plane.Point, plane.Direction);
        // Finds where the line crosses the circle of top speed; below 0 it misses it. For Point
        // (0, 3), Direction (1, 0) and most 5, room is 16 and the range runs from -4 to 4.
        float room = middle * middle + most * most - plane.Point.LengthSquared();
        if (room < 0f)
        {
            return false;
        }

        float from = -middle - MathF.Sqrt(room);
        float to = -middle + MathF.Sqrt(room);
        for (int i = 0; i < number; i++)
        {
            float angle = Cross(plane.Direction, planes[i].Direction);
            float gap = Cross(planes[i].Direction, plane.Point - planes[i].Point);
            // Parallel lines never cross: the earlier constraint either forbids this whole line or
            // does not limit it.
            if (MathF.Abs(angle) <= Epsilon)
            {
                if (gap < 0f)
                {
                    return false;
                }

                continue;
            }

            // Each crossing trims one end, chosen by the sign of angle. In the example above, an
            // earlier line through (2, 0) with Direction (0, 1) has angle 1 and gap 2, leaving -4
            // to 2.
            float at = gap / angle;
            (from, to) = angle > 0f ? (from, MathF.Min(to, at)) : (MathF.Max(from, at), to);
            if (from > to)
            {
                return false;
            }
        }

        // A linear aim is best at an end of the range; the nearest point to preferred is its
        // projection, clamped to the range.
        float best = farthest
            ? Vector2.Dot(preferred, plane.Direction) > 0f
                ? to
                : from
            : Math.Clamp(Vector2.Dot(plane.Direction, preferred - plane.Point), from, to);
        chosen = plane.Point + plane.Direction * best;
        return true;
    }

    /// <summary>In a dense crowd the constraints may be infeasible: minimize the largest violation.</summary>
    private void SolveLeastViolation(int count, int begin, float most, ref Vector2 chosen)
    {
        // The largest violation accepted so far. Constraints before begin are not tested, so they
        // must hold already, as those before the number returned by Solve do.
        float worst = 0f;
        for (int i = begin; i < count; i++)
        {
            HalfPlane plane = planes[i];
            if (plane.Violation(chosen) <= worst)
            {
                continue;
            }

            int kept = 0;
            for (int j = 0; j < i; j++)
            {
                // On the allowed side of a border the earlier constraint is violated no more than
                // this one. Within all borders, lessening this violation therefore lessens the
                // largest. mixed needs room for up to i of them.
                if (Between(plane, planes[j], out HalfPlane border))
                {
                    mixed[kept++] = border;
                }
            }

            Vector2 before = chosen;
            // The normal towards the allowed side, along which this constraint's violation falls
            // fastest.
            var inwards = new Vector2(-plane.Direction.Y, plane.Direction.X);
            // Fewer than kept means no solution was found, so the previous velocity stays.
            if (Solve(mixed.AsSpan(0, kept), most, inwards, true, ref chosen) < kept)
            {
                chosen = before;
            }

            worst = plane.Violation(chosen);
        }
    }

    /// <summary>The line where two constraints are violated equally.</summary>
    private static bool Between(HalfPlane one, HalfPlane two, out HalfPlane border)
    {
        float angle = Cross(one.Direction, two.Direction);
        Vector2 point = (one.Point + two.Point) * 0.5f;
        border = default;
        if (MathF.Abs(angle) > Epsilon)
        {
            // Lines that cross are violated equally, by 0, at their crossing. Opposite ones keep
            // the midpoint: between y >= 2 and y <= 0 it lies at y = 1, violated by 1 each.
            point = one.Point + one.Direction * (Cross(two.Direction, one.Point - two.Point) / angle);
        }
        else if (Vector2.Dot(one.Direction, two.Direction) > 0f)
        {
            // With the same direction the two violations differ by a constant, so there is no
            // border, and the difference normalized below could be zero.
            return false;
        }

        border = new HalfPlane(point, Vector2.Normalize(two.Direction - one.Direction));
        return true;
    }

    /// <summary>
    /// Direction must have unit length, or Violation would not be a distance and could not be
    /// compared between constraints.
    /// </summary>
    private readonly record struct HalfPlane(Vector2 Point, Vector2 Direction)
    {
        /// <summary>How far a velocity lies on the forbidden side.</summary>
        public float Violation(Vector2 velocity) => Cross(Direction, Point - velocity);
    }
}
