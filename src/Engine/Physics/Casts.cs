/*
 * Answers ray, moving-sphere and overlap queries in two stages: the bounds table yields
 * candidates, then each collider's own shape decides. Each query syncs the state before it reads
 * the table, so moves made since the last sync count. Casts read it through Along, which expects
 * the unit direction that TryNormalize makes; Overlap asks the table directly. Result lists belong
 * to the caller and are emptied before anything else.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>Rays, moving spheres and overlaps.</summary>
internal sealed class Casts(PhysicsState state)
{
    public bool Nearest(Vector3 origin, float radius, Vector3 direction, float reach, int layers, bool triggers, out RayHit hit)
    {
        hit = default;
        if (!TryNormalize(ref direction))
        {
            return false;
        }

        bool any = false;
        foreach (Collider collider in Along(origin, radius, direction, reach))
        {
            // Candidates are not assumed to come nearest first. The first hit is taken without
            // comparing it with the empty one; at equal distance a later one replaces it only with
            // a lower Number.
            if (
                Counts(collider, layers, triggers)
                && collider.Shape.Cast(
                    origin,
                    direction,
                    radius,
                    reach,
                    out Vector3 point,
                    out Vector3 normal,
                    out float distance
                )
                && (!any || distance < hit.Distance || (distance == hit.Distance && collider.Number < hit.Collider.Number))
            )
            {
                hit = new RayHit(collider, point, normal, distance);
                // Shortens the casts still to come to the best distance so far.
                reach = distance;
                any = true;
            }
        }

        return any;
    }

    public int All(Vector3 origin, float radius, Vector3 direction, float reach, int layers, bool triggers, List<RayHit> hits)
    {
        hits.Clear();
        if (!TryNormalize(ref direction))
        {
            return 0;
        }

        foreach (Collider collider in Along(origin, radius, direction, reach))
        {
            if (
                Counts(collider, layers, triggers)
                && collider.Shape.Cast(
                    origin,
                    direction,
                    radius,
                    reach,
                    out Vector3 point,
                    out Vector3 normal,
                    out float distance
                )
            )
            {
                hits.Add(new RayHit(collider, point, normal, distance));
            }
        }

        hits.Sort(RayHit.NearestFirst);
        return hits.Count;
    }

    public int Overlap(Vector3 centre, float radius, int layers, bool triggers, List<Collider> found)
    {
        found.Clear();
        state.Sync();
        // The table is asked for a cube around the sphere, whose corners reach further than the
        // radius, so Touches must still decide.
        foreach (Collider collider in state.Bounds.Within(centre, new Vector3(radius)))
        {
            if (Counts(collider, layers, triggers) && collider.Shape.Touches(centre, radius))
            {
                found.Add(collider);
            }
        }

        return found.Count;
    }

    /// <summary>
    /// Layer 3 is bit 8: a mask of 8 admits it, a mask of 7 does not.
    /// </summary>
    private static bool Counts(Collider collider, int layers, bool triggers) =>
        (layers & (1 << collider.Object.Layer)) != 0 && (triggers || !collider.IsTrigger);

    private static bool TryNormalize(ref Vector3 direction)
    {
        float length = direction.Length();
        // A zero direction turns into non-finite numbers here, so callers must stop on false.
        direction /= length;
        return length > 1e-9f;
    }

    private ReadOnlySpan<Collider> Along(Vector3 origin, float radius, Vector3 direction, float reach)
    {
        state.Sync();
        return state.Bounds.Along(origin, direction, radius, reach);
    }
}
