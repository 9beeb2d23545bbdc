using System.Numerics;

namespace SableFen.Engine;

/// <summary>The geometry of velocities: each limit is a line with the allowed ones on its left.</summary>
internal sealed partial class Avoidance
{
    private const float Tiny = 1e-5f;

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>The velocities that meet the other too soon form a cone cut off round. The smallest change that leaves it is shared.</summary>
    private static Limit LimitOf(NavAgent agent, NavAgent other, float seconds)
    {
        Vector2 apart = other.At - agent.At;
        Vector2 speed = agent.Flow - other.Flow;
        float reach = agent.Radius + other.Radius + Room;
        float distance = apart.LengthSquared();
        bool touching = distance <= reach * reach;

        // Those who touch already part gently, within several frames.
        float time = touching ? MathF.Max(seconds, 0.2f) : Ahead;
        Vector2 off = speed - apart / time;
        float along = Vector2.Dot(off, apart);
        Vector2 direction;
        Vector2 change;
        if (touching || (along < 0f && along * along > reach * reach * off.LengthSquared()))
        {
            float length = off.Length();
            Vector2 away = length > Tiny ? off / length : distance > Tiny ? -apart / MathF.Sqrt(distance) : Vector2.UnitX;
            direction = new Vector2(away.Y, -away.X);
            change = away * (reach / time - length);
        }
        else
        {
            float leg = MathF.Sqrt(distance - reach * reach);
            direction = Cross(apart, off) > 0f
                ? new Vector2(apart.X * leg - apart.Y * reach, apart.X * reach + apart.Y * leg) / distance
                : -new Vector2(apart.X * leg + apart.Y * reach, apart.Y * leg - apart.X * reach) / distance;
            change = direction * Vector2.Dot(speed, direction) - speed;
        }

        return new Limit(agent.Flow + change * ShareOf(agent, other, apart), direction);
    }

    private static float ShareOf(NavAgent agent, NavAgent other, Vector2 apart)
    {
        if (other.IsStanding || !other.Avoids)
        {
            return 1f;
        }

        if (agent.Priority != other.Priority)
        {
            return agent.Priority < other.Priority ? 0.2f : 0.8f;
        }

        // In a throng with one aim those behind give way, or all would stop in a doorway.
        return Vector2.Dot(agent.Wish, other.Wish) <= 0f ? 0.5f : Vector2.Dot(apart, agent.Wish) > 0f ? 0.8f : 0.2f;
    }

    /// <summary>The allowed velocity nearest to the wish, or farthest along it. Tells how many limits could be kept.</summary>
    private static int Solve(ReadOnlySpan<Limit> limits, float most, Vector2 wish, bool farthest, ref Vector2 chosen)
    {
        chosen = farthest ? wish * most : wish.Length() > most ? wish * (most / wish.Length()) : wish;
        for (int i = 0; i < limits.Length; i++)
        {
            if (limits[i].Misses(chosen) > 0f)
            {
                Vector2 before = chosen;
                if (!SolveOn(limits, i, most, wish, farthest, ref chosen))
                {
                    chosen = before;
                    return i;
                }
            }
        }

        return limits.Length;
    }

    /// <summary>The best velocity on the line of one limit that keeps all earlier ones.</summary>
    private static bool SolveOn(ReadOnlySpan<Limit> limits, int number, float most, Vector2 wish, bool farthest, ref Vector2 chosen)
    {
        Limit limit = limits[number];
        float middle = Vector2.Dot(limit.Point, limit.Direction);
        float room = middle * middle + most * most - limit.Point.LengthSquared();
        if (room < 0f)
        {
            return false;
        }

        float from = -middle - MathF.Sqrt(room);
        float to = -middle + MathF.Sqrt(room);
        for (int i = 0; i < number; i++)
        {
            float angle = Cross(limit.Direction, limits[i].Direction);
            float gap = Cross(limits[i].Direction, limit.Point - limits[i].Point);
            if (MathF.Abs(angle) <= Tiny)
            {
                if (gap < 0f)
                {
                    return false;
                }

                continue;
            }

            float at = gap / angle;
            (from, to) = angle > 0f ? (from, MathF.Min(to, at)) : (MathF.Max(from, at), to);
            if (from > to)
            {
                return false;
            }
        }

        float best = farthest
            ? Vector2.Dot(wish, limit.Direction) > 0f ? to : from
            : Math.Clamp(Vector2.Dot(limit.Direction, wish - limit.Point), from, to);
        chosen = limit.Point + limit.Direction * best;
        return true;
    }

    /// <summary>In a dense throng not all limits can be kept: break the worst as little as possible.</summary>
    private void Compromise(int count, int begin, float most, ref Vector2 chosen)
    {
        float worst = 0f;
        for (int i = begin; i < count; i++)
        {
            Limit limit = limits[i];
            if (limit.Misses(chosen) <= worst)
            {
                continue;
            }

            int kept = 0;
            for (int j = 0; j < i; j++)
            {
                if (Between(limit, limits[j], out Limit border))
                {
                    mixed[kept++] = border;
                }
            }

            Vector2 before = chosen;
            var inwards = new Vector2(-limit.Direction.Y, limit.Direction.X);
            if (Solve(mixed.AsSpan(0, kept), most, inwards, true, ref chosen) < kept)
            {
                chosen = before;
            }

            worst = limit.Misses(chosen);
        }
    }

    /// <summary>Where two limits are broken equally.</summary>
    private static bool Between(Limit one, Limit two, out Limit border)
    {
        float angle = Cross(one.Direction, two.Direction);
        Vector2 point = (one.Point + two.Point) * 0.5f;
        border = default;
        if (MathF.Abs(angle) > Tiny)
        {
            point = one.Point + one.Direction * (Cross(two.Direction, one.Point - two.Point) / angle);
        }
        else if (Vector2.Dot(one.Direction, two.Direction) > 0f)
        {
            return false;
        }

        border = new Limit(point, Vector2.Normalize(two.Direction - one.Direction));
        return true;
    }

    private readonly record struct Limit(Vector2 Point, Vector2 Direction)
    {
        /// <summary>How far a velocity lies on the forbidden side.</summary>
        public float Misses(Vector2 velocity) => Cross(Direction, Point - velocity);
    }
}
