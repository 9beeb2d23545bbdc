/*
 * Finds a walking route in two stages: A* picks a chain of patches, then a funnel pulls a string
 * tight through the openings between them. FindPath snaps both ends to open nodes, Search records
 * how each patch is best entered, and the Parent links are read back into portals, which Funnel
 * turns into corners. FindPath calls Refresh before it reads a patch index, since Cover only marks
 * tiles as stale. The collections and records are reused between calls, so two searches on one
 * instance must not overlap.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>Pathfinding: A* over the rectangles, then the funnel algorithm.</summary>
internal sealed partial class NavGround
{
    private readonly PriorityQueue<int, float> openSet = new();
    private readonly List<Portal> portals = [];
    /// <summary>
    /// Indexed by patch. A record counts only when its Search equals the current stamp, so old ones
    /// need no clearing.
    /// </summary>
    private SearchRecord[] nodes = new SearchRecord[256];
    private int search;

    /// <summary>The corners of the path, its start and end included.</summary>
    public PathState FindPath(Vector3 from, Vector3 to, float within, List<Vector3> corners)
    {
        corners.Clear();
        Refresh();
        int start = Nearest(from, within, out Vector3 first);
        if (start < 0)
        {
            return PathState.None;
        }

        int end = Nearest(to, within, out Vector3 last);
        int goal = end < 0 ? -1 : patchOf[end];
        // Without an open node near the target the goal is -1, which matches no patch: Search then
        // goes through all it can reach and returns the closest. It aims at the target itself, not
        // at the snapped point.
        int reached = Search(patchOf[start], goal, Flat(first), Flat(to));
        if (reached != goal)
        {
            Vector2 near = ClosestIn(patches[reached], Flat(to));
            last = new Vector3(near.X, nodes[reached].Height, near.Y);
        }

        portals.Clear();
        // The end is an opening without width, so the funnel has to close on it and bring out any
        // corner still pending.
        portals.Add(new Portal(Flat(last), Flat(last), last.Y));
        for (int patch = reached; nodes[patch].Parent >= 0; patch = nodes[patch].Parent)
        {
            portals.Add(nodes[patch].Portal);
        }

        portals.Reverse();
        Funnel(first, corners);
        return reached == goal ? PathState.Complete : PathState.Partial;
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Z);

    /// <summary>
    /// Twice the area of a triangle, positive when the second point lies to the left of the first.
    /// Seen from (0, 0), a right end at (-1, -1) and a left end at (1, -1) give 2.
    /// </summary>
    private static float SignedArea(Vector2 corner, Vector2 one, Vector2 two) =>
        (one.X - corner.X) * (two.Y - corner.Y) - (one.Y - corner.Y) * (two.X - corner.X);

    /// <summary>A*. Returns the goal, or the reachable rectangle nearest to it.</summary>
    private int Search(int start, int goal, Vector2 from, Vector2 to)
    {
        if (nodes.Length < patches.Length)
        {
            Array.Resize(ref nodes, patches.Length);
        }

        search++;
        openSet.Clear();
        nodes[start] = new SearchRecord(search, -1, 0f, from, default, mesh.Heights[patches[start].Corner]);
        openSet.Enqueue(start, 0f);
        int best = start;
        float least = float.PositiveInfinity;
        while (openSet.TryDequeue(out int patch, out float expected))
        {
            if (patch == goal)
            {
                return goal;
            }

            ref SearchRecord visit = ref nodes[patch];
            // The queue cannot change a priority, so a patch reached again by a better way is
            // queued twice. The older entry expects more than the record now holds and is dropped.
            if (expected > visit.Cost + Vector2.Distance(visit.Entry, to) + 1e-3f)
            {
                continue;
            }

            // Kept in case the goal is never reached; on a tie the patch visited first stays.
            float left = Vector2.DistanceSquared(ClosestIn(patches[patch], to), to);
            if (left < least)
            {
                best = patch;
                least = left;
            }

            ExpandNeighbours(patch, to);
        }

        return best;
    }

    /// <summary>Goes once round a rectangle, to the left of whoever looks out, and notes each stretch that opens to another.</summary>
    private void ExpandNeighbours(int patch, Vector2 to)
    {
        Patch area = patches[patch];
        int node = area.Corner;
        Vector2 at = mesh.Origin + new Vector2(area.X, area.Z) * mesh.Cell;
        for (int i = 0; i < NavMesh.Sides; i++)
        {
            int outwards = (i + 3) & 3;
            int length = (i & 1) == 0 ? area.Width : area.Depth;
            Vector2 step = new Vector2(NavMesh.Directions[i].X, NavMesh.Directions[i].Z) * mesh.Cell;
            int open = -1;
            int beyond = -1;
            Vector2 begin = at;
            for (int cell = 0; cell < length; cell++)
            {
                int next = mesh.Links[node * NavMesh.Sides + outwards];
                int other = next < 0 ? -1 : patchOf[next];
                // A stretch ends where the patch beyond changes. Cells that lead to patches 5, 5,
                // none and 7 give two openings; Enter ignores the calls without a patch.
                if (other != open)
                {
                    Enter(patch, open, beyond, begin, at, to);
                    open = other;
                    beyond = next;
                    begin = at;
                }

                at += step;
                // One move fewer than there are cells keeps the walk in the corner node, where the
                // next side starts, while the position goes on to the end of the outline. The link
                // is not checked: neighbours within a patch must be linked.
                if (cell < length - 1)
                {
                    node = mesh.Links[node * NavMesh.Sides + i];
                }
            }

            Enter(patch, open, beyond, begin, at, to);
        }
    }

    private void Enter(int patch, int other, int node, Vector2 right, Vector2 left, Vector2 to)
    {
        if (other < 0)
        {
            return;
        }

        // Corners are cut a little inside the opening and beyond it, so that nobody scrapes along the edge of the mesh, or walks
        // on the very line between two rectangles, where he would belong to the wrong one.
        Vector2 along = Vector2.Normalize(left - right);
        // A stretch is at least one cell long, so half a cell remains between the margins: with
        // cells of 0.2, an opening 0.1 wide, moved 0.02 outwards.
        Vector2 margin = along * (mesh.Cell * 0.25f),
            beyond = new Vector2(along.Y, -along.X) * (mesh.Cell * 0.1f);
        right = right + margin + beyond;
        left = left - margin + beyond;
        Vector2 from = nodes[patch].Entry;
        Vector2 entry = Across(from, to, right, left);
        float cost = nodes[patch].Cost + Vector2.Distance(from, entry);
        float expected = cost + Vector2.Distance(entry, to);
        ref SearchRecord visit = ref nodes[other];

        // A rectangle may be wide: what counts is not who enters it first, but who is nearer to the goal by then.
        if (visit.Search != search || expected < visit.Cost + Vector2.Distance(visit.Entry, to) - 1e-3f)
        {
            float height = mesh.Heights[node];
            visit = new SearchRecord(search, patch, cost, entry, new Portal(left, right, height), height);
            openSet.Enqueue(other, expected);
        }
    }

    /// <summary>Where the shortest path from one point to another touches an opening.</summary>
    private static Vector2 Across(Vector2 from, Vector2 to, Vector2 right, Vector2 left)
    {
        Vector2 along = left - right;
        float length = along.Length();
        along /= length;
        // Both triangles share the opening as their base, so the areas are in proportion to the
        // distances from it. With 1 before and 3 after, the crossing is a quarter of the way
        // along.
        float before = MathF.Abs(SignedArea(right, left, from));
        float after = MathF.Abs(SignedArea(right, left, to));
        float share = before + after > 1e-6f ? before / (before + after) : 0f;
        // Only the position along the opening is used, so this also holds when both points lie on
        // the same side, as if one were mirrored.
        float at = Vector2.Dot(Vector2.Lerp(from, to, share) - right, along);
        return right + along * Math.Clamp(at, 0f, length);
    }

    private Vector2 ClosestIn(Patch patch, Vector2 point)
    {
        Vector2 low = mesh.Origin + new Vector2(patch.X, patch.Z) * mesh.Cell;
        Vector2 size = new Vector2(patch.Width, patch.Depth) * mesh.Cell;
        var edge = new Vector2(Edge);
        return Vector2.Clamp(point, low + edge, low + size - edge);
    }

    /// <summary>Funnel algorithm (string pulling): narrows portal by portal; where the sides cross is the next corner.</summary>
    private void Funnel(Vector3 first, List<Vector3> corners)
    {
        corners.Add(first);
        Vector2 apex = Flat(first);
        Vector2 left = apex;
        Vector2 right = apex;
        // Apex and sides start as one point, so the first portal sets both sides and both indices;
        // neither is still -1 when a corner is taken.
        int leftPortal = -1;
        int rightPortal = -1;
        for (int i = 0; i < portals.Count; i++)
        {
            Portal portal = portals[i];
            // A side only ever moves inwards; a portal that would widen the funnel leaves it
            // alone.
            if (SignedArea(apex, right, portal.Right) >= 0f)
            {
                if (apex == right || SignedArea(apex, left, portal.Right) < 0f)
                {
                    right = portal.Right;
                    rightPortal = i;
                }
                else
                {
                    // The right side has crossed the left, so the path bends round the left point.
                    // Scanning resumes after the portal that gave this point, and the portal in
                    // hand must not be tested against the new funnel.
                    i = Corner(left, leftPortal);
                    continue;
                }
            }

            if (SignedArea(apex, left, portal.Left) <= 0f)
            {
                if (apex == left || SignedArea(apex, right, portal.Left) > 0f)
                {
                    left = portal.Left;
                    leftPortal = i;
                }
                else
                {
                    i = Corner(right, rightPortal);
                }
            }
        }

        Portal end = portals[^1];
        AddCorner(corners, end.Left, end.Height);

        int Corner(Vector2 point, int portal)
        {
            AddCorner(corners, point, portals[portal].Height);
            apex = left = right = point;
            leftPortal = rightPortal = portal;
            return portal;
        }
    }

    /// <summary>
    /// Needs a corner in the list already, which Funnel provides. A point within 0.001 of the last
    /// one, height aside, is left out, as when the funnel has already turned at the end.
    /// </summary>
    private static void AddCorner(List<Vector3> corners, Vector2 point, float height)
    {
        if (Vector2.DistanceSquared(Flat(corners[^1]), point) > 1e-6f)
        {
            corners.Add(new Vector3(point.X, height, point.Y));
        }
    }

    /// <summary>The opening that a rectangle was entered by.</summary>
    private readonly record struct Portal(Vector2 Left, Vector2 Right, float Height);

    private readonly record struct SearchRecord(int Search, int Parent, float Cost, Vector2 Entry, Portal Portal, float Height);
}
