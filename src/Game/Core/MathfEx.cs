/*
 * Finds nearest points on segments and returns squared distances, so callers compare with a
 * squared radius. A place on a segment is a share of its length, 0 at the start and 1 at the end.
 * Between two segments the shares stay numerator and denominator while Clamp adjusts them, and
 * Share divides last.
 */
using System.Numerics;

namespace SableFen.Game.Core;

/// <summary>Distances between points and segments, which shots are tested with.</summary>
public static class MathfEx
{
    public const float PI = MathF.PI;
    public const float HALF_PI = MathF.PI / 2f;
    public const float TWO_PI = MathF.PI * 2f;
    /// <summary>
    /// 180 / π: radians times this give degrees, so HALF_PI becomes 90.
    /// </summary>
    public const float DEGREE_PER_PI = 57.2957763671875f;

    /// <summary>Below this two segments count as parallel, and a share as zero.</summary>
    public const float SMALL_NUM = 1e-6f;

    /// <summary>
    /// The bound is strict: a range of 0 accepts not even equal values.
    /// </summary>
    public static bool Approx(float val, float about, float range) => MathF.Abs(val - about) < range;

    public static bool Approx(Vector3 val, Vector3 about, float range) => Vector3.DistanceSquared(val, about) < range * range;

    /// <summary>What is nearest: 1 the first end, 2 the second end, 4 a point between them.</summary>
    public static float SqrDistancePointToSegment(Vector3 point, Vector3 lineP1, Vector3 lineP2, out int closestPoint)
    {
        Vector3 along = lineP2 - lineP1;
        float reached = Vector3.Dot(point - lineP1, along);
        // A segment without length gives 0 and ends here, so the division below never meets a
        // zero.
        if (reached <= 0f)
        {
            closestPoint = 1;
            return Vector3.DistanceSquared(point, lineP1);
        }

        float whole = Vector3.Dot(along, along);
        if (whole <= reached)
        {
            closestPoint = 2;
            return Vector3.DistanceSquared(point, lineP2);
        }

        // From (0,0,0) to (4,0,0) with the point (1,2,0): reached 4, whole 16, share 0.25, nearest
        // (1,0,0), result 4.
        closestPoint = 4;
        return Vector3.DistanceSquared(point, lineP1 + reached / whole * along);
    }

    public static float SqrDistanceSegmentToSegment(
        Vector3 start1,
        Vector3 end1,
        Vector3 start2,
        Vector3 end2,
        out Vector3 closestPt1,
        out Vector3 closestPt2
    )
    {
        Vector3 u = end1 - start1,
            v = end2 - start2,
            w = start1 - start2;
        float a = Vector3.Dot(u, u),
            b = Vector3.Dot(u, v),
            c = Vector3.Dot(v, v),
            d = Vector3.Dot(u, w),
            e = Vector3.Dot(v, w);
        if (c < SMALL_NUM)
        {
            // A sphere: the second segment is a point, which is parallel to nothing.
            closestPt1 = start1 + (a < SMALL_NUM ? 0f : Math.Clamp(-d / a, 0f, 1f)) * u;
            closestPt2 = start2;
            return Vector3.DistanceSquared(closestPt1, closestPt2);
        }

        // Zero when the segments are parallel or the first has no length; otherwise the common
        // denominator of both shares.
        float whole = a * c - b * b;
        float firstUp,
            firstDown = whole,
            secondUp,
            secondDown = whole;

        if (whole < SMALL_NUM)
        {
            // Parallel lines have no single nearest pair, so the first segment's start is tried,
            // and e / c is the share opposite it.
            firstUp = 0f;
            firstDown = 1f;
            secondUp = e;
            secondDown = c;
        }
        else
        {
            firstUp = b * e - c * d;
            secondUp = a * e - b * d;
            if (firstUp < 0f)
            {
                // The first share is held at an end, so the second must be worked out anew: e / c
                // opposite the start, (e + b) / c opposite the end.
                firstUp = 0f;
                secondUp = e;
                secondDown = c;
            }
            else if (firstUp > firstDown)
            {
                firstUp = firstDown;
                secondUp = e + b;
                secondDown = c;
            }
        }

        if (secondUp < 0f)
        {
            // Holding the second share at an end moves the first again. With a = 1 and d = -3,
            // Clamp gets 3 of 1 and settles on the first segment's end.
            secondUp = 0f;
            Clamp(-d, a, ref firstUp, ref firstDown);
        }
        else if (secondUp > secondDown)
        {
            secondUp = secondDown;
            Clamp(b - d, a, ref firstUp, ref firstDown);
        }

        closestPt1 = start1 + Share(firstUp, firstDown) * u;
        closestPt2 = start2 + Share(secondUp, secondDown) * v;
        return Vector3.DistanceSquared(closestPt1, closestPt2);
    }

    private static void Clamp(float reached, float whole, ref float up, ref float down)
    {
        if (reached < 0f)
        {
            up = 0f;
        }
        else if (reached > whole)
        {
            // Equal parts make a share of 1 whatever the denominator is.
            up = down;
        }
        else
        {
            up = reached;
            down = whole;
        }
    }

    /// <summary>
    /// The test also keeps 0 / 0 out when the first segment has no length.
    /// </summary>
    private static float Share(float up, float down) => MathF.Abs(up) < SMALL_NUM ? 0f : up / down;
}
