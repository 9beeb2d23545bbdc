using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace SableFen.Engine;

/// <summary>
/// The one form behind all colliders: a box core with a rounding. A sphere has no core, a capsule's core is a line.
/// </summary>
internal readonly struct RoundedBox(Vector3 centre, Quaternion turn, Vector3 half, float round) : ISupportMappable
{
    private const float Close = 1e-4f;

    public readonly Vector3 Centre = centre;
    public readonly Quaternion Turn = turn;
    public readonly Vector3 Half = half;
    public readonly float Round = round;

    /// <summary>Half the size of the upright box around it.</summary>
    public Vector3 Reach
    {
        get
        {
            Vector3 x = Vector3.Abs(Vector3.Transform(new Vector3(Half.X, 0, 0), Turn));
            Vector3 y = Vector3.Abs(Vector3.Transform(new Vector3(0, Half.Y, 0), Turn));
            Vector3 z = Vector3.Abs(Vector3.Transform(new Vector3(0, 0, Half.Z), Turn));
            return x + y + z + new Vector3(Round);
        }
    }

    public float Volume
    {
        get
        {
            Vector3 full = 2f * (Half + new Vector3(Round));
            return full.X * full.Y * full.Z;
        }
    }

    /// <summary>The nearest point of its surface, or the point itself when it lies inside.</summary>
    public Vector3 Nearest(Vector3 point)
    {
        Vector3 local = ToLocal(point);
        Vector3 core = Vector3.Clamp(local, -Half, Half);
        Vector3 away = local - core;
        float distance = away.Length();
        return distance <= Round ? point : Centre + Vector3.Transform(core + away * (Round / distance), Turn);
    }

    public bool Touches(Vector3 point, float radius)
    {
        Vector3 local = ToLocal(point);
        float reach = Round + radius;
        return Vector3.DistanceSquared(local, Vector3.Clamp(local, -Half, Half)) <= reach * reach;
    }

    public bool Touches(in RoundedBox other)
    {
        if (Half == Vector3.Zero)
        {
            return other.Touches(Centre, Round);
        }

        if (other.Half == Vector3.Zero)
        {
            return Touches(other.Centre, other.Round);
        }

        var core = new RoundedBox(Vector3.Zero, Quaternion.Identity, Half, Round);
        var otherCore = new RoundedBox(Vector3.Zero, Quaternion.Identity, other.Half, other.Round);
        return NarrowPhase.Overlap(core, otherCore, Turn, other.Turn, Centre, other.Centre);
    }

    /// <summary>
    /// Casts a sphere, or a ray at radius 0. A ray that starts inside goes out unseen;
    /// a sphere that already touches hits at distance 0.
    /// </summary>
    public bool Cast(Vector3 origin, Vector3 direction, float radius, float reach, out Vector3 point, out Vector3 normal, out float distance)
    {
        Vector3 from = ToLocal(origin);
        Vector3 way = Vector3.Transform(direction, Quaternion.Conjugate(Turn));
        float round = Round + radius;
        point = normal = default;
        if (!EnterBox(from, way, Half + new Vector3(round), out distance, out Vector3 face) || distance > reach)
        {
            return false;
        }

        if (round <= 0f)
        {
            if (distance < 0f)
            {
                return false;
            }

            point = origin + direction * distance;
            normal = Vector3.Transform(face, Turn);
            return true;
        }

        // The distance to a core falls and rises once along a line, so these steps close in on the first touch from before it.
        distance = MathF.Max(distance, 0f);
        for (int i = 0; i < 40; i++)
        {
            Vector3 place = from + way * distance;
            Vector3 core = Vector3.Clamp(place, -Half, Half);
            Vector3 away = place - core;
            float length = away.Length();
            float gap = length - round;
            if (gap <= Close)
            {
                if (distance == 0f && gap < 0f)
                {
                    point = origin;
                    normal = -direction;
                    return radius > 0f;
                }

                away = Vector3.Transform(length > 0f ? away / length : -way, Turn);
                point = Centre + Vector3.Transform(core, Turn) + away * Round;
                normal = away;
                return true;
            }

            float closing = -Vector3.Dot(away, way) / length;
            if (closing <= 1e-6f)
            {
                return false;
            }

            distance += gap / closing;
            if (distance > reach)
            {
                return false;
            }
        }

        return false;
    }

    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 way = direction;
        Vector3 local = Vector3.Transform(way, Quaternion.Conjugate(Turn));
        var corner = new Vector3(MathF.CopySign(Half.X, local.X), MathF.CopySign(Half.Y, local.Y), MathF.CopySign(Half.Z, local.Z));
        Vector3 far = Centre + Vector3.Transform(corner, Turn);
        float length = way.Length();
        result = length > 0f ? far + way * (Round / length) : far;
    }

    public void GetCenter(out JVector point) => point = Centre;

    private Vector3 ToLocal(Vector3 point) => Vector3.Transform(point - Centre, Quaternion.Conjugate(Turn));

    /// <summary>Where a ray enters an upright box around the origin; negative when it starts inside.</summary>
    private static bool EnterBox(Vector3 from, Vector3 way, Vector3 half, out float enter, out Vector3 face)
    {
        enter = float.NegativeInfinity;
        face = default;
        float leave = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(way[axis]) < 1e-9f)
            {
                if (MathF.Abs(from[axis]) > half[axis])
                {
                    return false;
                }

                continue;
            }

            float side = -MathF.Sign(way[axis]);
            float near = (side * half[axis] - from[axis]) / way[axis];
            if (near > enter)
            {
                enter = near;
                face = default;
                face[axis] = side;
            }

            leave = MathF.Min(leave, (-side * half[axis] - from[axis]) / way[axis]);
        }

        return leave >= enter && leave >= 0f;
    }
}
