/*
 * Answers geometric questions about a box with rounded edges: bounds, nearest point, overlap,
 * casts and the support mapping that the solver asks for. Point queries are turned into the box's
 * own axes by ToLocal, clamped to the core and decided by comparing the distance to that core with
 * the radius, so spheres, capsules and boxes share one path. Cast first finds where the line
 * enters an enclosing box with EnterBox, then steps up to the rounded surface. The value is
 * immutable; On returns a placed copy.
 */
using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace SableFen.Engine;

/// <summary>
/// The one shape behind all colliders: a box core with a rounding. A sphere has no core, a capsule's core is a line.
/// </summary>
internal readonly struct RoundedBox(Vector3 centre, Quaternion rotation, Vector3 half, float round) : ISupportMappable
{
    /// <summary>
    /// A cast has arrived once it is this near to the surface, since its steps may close in on a
    /// curve without quite landing on it.
    /// </summary>
    private const float Close = 1e-4f;

    public readonly Vector3 Centre = centre;
    public readonly Quaternion Rotation = rotation;
    public readonly Vector3 HalfExtents = half;
    public readonly float Radius = round;

    /// <summary>Half extents of its axis-aligned bounding box.</summary>
    public Vector3 BoundsExtents
    {
        get
        {
            Vector3 x = Vector3.Abs(Vector3.Transform(new Vector3(HalfExtents.X, 0, 0), Rotation));
            Vector3 y = Vector3.Abs(Vector3.Transform(new Vector3(0, HalfExtents.Y, 0), Rotation));
            Vector3 z = Vector3.Abs(Vector3.Transform(new Vector3(0, 0, HalfExtents.Z), Rotation));
            // The absolute parts add up to the furthest corner, and the rounding reaches equally
            // far every way. Half extents (1, 0, 0) turned 90 degrees about Y give (0, 0, 1) plus
            // the radius.
            return x + y + z + new Vector3(Radius);
        }
    }

    /// <summary>The same shape on something that is here, turned like this and so much larger.</summary>
    public RoundedBox On(Vector3 position, Quaternion rotation, float size = 1f) =>
        new(position + Vector3.Transform(Centre * size, rotation), rotation * Rotation, HalfExtents * size, Radius * size);

    /// <summary>
    /// Volume of the full box around core and rounding, with nothing taken off for the round edges:
    /// a sphere of radius 1 gives 8.
    /// </summary>
    public float Volume
    {
        get
        {
            Vector3 full = 2f * (HalfExtents + new Vector3(Radius));
            return full.X * full.Y * full.Z;
        }
    }

    /// <summary>The nearest point of its surface, or the point itself when it lies inside.</summary>
    public Vector3 Nearest(Vector3 point)
    {
        Vector3 local = ToLocal(point);
        Vector3 core = Vector3.Clamp(local, -HalfExtents, HalfExtents);
        Vector3 away = local - core;
        float distance = away.Length();
        // The test also keeps a distance of 0 out of the division. With half extents 1 and radius
        // 0.5, a local point (3, 0, 0) clamps to (1, 0, 0) and ends at (1.5, 0, 0).
        return distance <= Radius ? point : Centre + Vector3.Transform(core + away * (Radius / distance), Rotation);
    }

    public bool Touches(Vector3 point, float radius)
    {
        Vector3 local = ToLocal(point);
        float reach = Radius + radius;
        // Just touching counts as touching.
        return Vector3.DistanceSquared(local, Vector3.Clamp(local, -HalfExtents, HalfExtents)) <= reach * reach;
    }

    public bool Touches(in RoundedBox other)
    {
        // Without a core this is a sphere, so the clamp test against the other shape settles it
        // without the narrow phase.
        if (HalfExtents == Vector3.Zero)
        {
            return other.Touches(Centre, Radius);
        }

        if (other.HalfExtents == Vector3.Zero)
        {
            return Touches(other.Centre, other.Radius);
        }

        // Both are passed unplaced because Overlap gets rotations and positions separately; placed
        // shapes would be moved twice.
        var core = new RoundedBox(Vector3.Zero, Quaternion.Identity, HalfExtents, Radius);
        var otherCore = new RoundedBox(Vector3.Zero, Quaternion.Identity, other.HalfExtents, other.Radius);
        return NarrowPhase.Overlap(core, otherCore, Rotation, other.Rotation, Centre, other.Centre);
    }

    /// <summary>
    /// Casts a sphere, or a ray at radius 0. A ray that starts inside goes out unseen;
    /// a sphere that already touches hits at distance 0.
    /// </summary>
    public bool Cast(
        Vector3 origin,
        Vector3 direction,
        float radius,
        float reach,
        out Vector3 point,
        out Vector3 normal,
        out float distance
    )
    {
        // The direction must have length 1: distances along the ray are compared with lengths in
        // space.
        Vector3 from = ToLocal(origin);
        Vector3 dir = Vector3.Transform(direction, Quaternion.Conjugate(Rotation));
        // A sphere against this shape is the same as a ray against the shape grown by the sphere's
        // radius.
        float round = Radius + radius;
        point = normal = default;
        // The grown box encloses the rounded shape, so missing it settles the cast. Entering it
        // only gives a place to start from, as the ray may still slip past a round edge.
        if (!EnterBox(from, dir, HalfExtents + new Vector3(round), out distance, out Vector3 face) || distance > reach)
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
            normal = Vector3.Transform(face, Rotation);
            return true;
        }

        // Conservative advancement: the distance to the core is convex along a line, so the steps never pass the first hit.
        distance = MathF.Max(distance, 0f);
        for (int i = 0; i < 40; i++)
        {
            Vector3 position = from + dir * distance;
            Vector3 core = Vector3.Clamp(position, -HalfExtents, HalfExtents);
            Vector3 away = position - core;
            float length = away.Length();
            float gap = length - round;
            if (gap <= Close)
            {
                // Only an overlap at the very start ends here; there is no meaningful surface
                // point, so the origin and the reversed direction stand in.
                if (distance == 0f && gap < 0f)
                {
                    point = origin;
                    normal = -direction;
                    return radius > 0f;
                }

                away = Vector3.Transform(length > 0f ? away / length : -dir, Rotation);
                // Uses this shape's own radius, not the grown one, so the point lies on its
                // surface and not at the sphere's centre.
                point = Centre + Vector3.Transform(core, Rotation) + away * Radius;
                normal = away;
                return true;
            }

            // How fast the gap shrinks per unit travelled: a gap of 1 closing at 0.5 allows a step
            // of 2. The length is above 0 here, because the gap is.
            float closing = -Vector3.Dot(away, dir) / length;
            if (closing <= 1e-6f)
            {
                // The distance to the core no longer falls, and being convex it will not fall
                // again: a miss.
                return false;
            }

            distance += gap / closing;
            if (distance > reach)
            {
                return false;
            }
        }

        // A graze that has not arrived after 40 steps counts as a miss.
        return false;
    }

    /// <summary>
    /// The furthest point in a direction: the core's corner with matching signs, pushed out by the
    /// radius. The direction may have any length; at zero the bare corner is returned.
    /// </summary>
    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 dir = direction;
        Vector3 local = Vector3.Transform(dir, Quaternion.Conjugate(Rotation));
        var corner = new Vector3(
            MathF.CopySign(HalfExtents.X, local.X),
            MathF.CopySign(HalfExtents.Y, local.Y),
            MathF.CopySign(HalfExtents.Z, local.Z)
        );
        Vector3 far = Centre + Vector3.Transform(corner, Rotation);
        float length = dir.Length();
        result = length > 0f ? far + dir * (Radius / length) : far;
    }

    public void GetCenter(out JVector point) => point = Centre;

    /// <summary>
    /// The conjugate undoes the rotation only while the quaternion has length 1.
    /// </summary>
    private Vector3 ToLocal(Vector3 point) => Vector3.Transform(point - Centre, Quaternion.Conjugate(Rotation));

    /// <summary>Slab test: where a ray enters an axis-aligned box around the origin; negative when it starts inside.</summary>
    private static bool EnterBox(Vector3 from, Vector3 dir, Vector3 half, out float enter, out Vector3 face)
    {
        enter = float.NegativeInfinity;
        face = default;
        float leave = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            // Parallel to this pair of faces the division would fail; the ray lies between them
            // all along or never.
            if (MathF.Abs(dir[axis]) < 1e-9f)
            {
                if (MathF.Abs(from[axis]) > half[axis])
                {
                    return false;
                }

                continue;
            }

            float side = -MathF.Sign(dir[axis]);
            // The ray is inside once it has passed the last near face and until it passes the
            // first far one. From -5 along +X with half extent 1, it enters at 4 and leaves at 6.
            float near = (side * half[axis] - from[axis]) / dir[axis];
            if (near > enter)
            {
                enter = near;
                face = default;
                face[axis] = side;
            }

            leave = MathF.Min(leave, (-side * half[axis] - from[axis]) / dir[axis]);
        }

        // A negative exit means that the whole box lies behind the start.
        return leave >= enter && leave >= 0f;
    }
}
