using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// Bends the paths of those who fly or crawl overhead round what stands in them, as far as the player sees that; behind roofs and walls they may lead through
/// anything. Dynamic programming over the offsets, aside and up, that each point of a path may be moved by.
/// </summary>
internal sealed class Overhead
{
    /// <summary>Metres between the points of the path, and between the offsets of one.</summary>
    private const float Step = 0.5f;

    /// <summary>Offsets to either side.</summary>
    private const int Reach = 8,
        Across = 2 * Reach + 1;

    /// <summary>Metres round a body in which the player would see it come out of a wall.</summary>
    private const float Emerging = 0.7f;

    private const float HitCost = 200f,
        GrazeCost = 1.5f,
        HiddenCost = 1f,
        OffsetCost = 0.03f,
        BendCost = 0.6f;

    /// <summary>For each point that is left out at a path's beginning. A free one costs less, so only what lies in a wall is cut off.</summary>
    private const float LateCost = 8f;

    /// <summary>In place of the choice before, where a path begins.</summary>
    private const int Begins = -1;

    /// <summary>Every how many points one is kept.</summary>
    private const int Kept = 2;

    private static readonly Traveller bat = new(0.45f, 0.85f, 0f, 12f, [-12f, 0f, 12f]),
        crawler = new(0.3f, 0.3f, 0.35f, 0f, [0f]);

    private readonly Traveller who;
    private readonly RayTracer things;
    private readonly Vector3 eye;
    private readonly Vector3[] way;
    private readonly Vector3[] path;
    private readonly Vector3 aside;

    private Overhead(Traveller who, RayTracer things, Post post, Vector3[] way)
    {
        this.who = who;
        this.things = things;
        this.way = way;
        eye = post.Eye;
        path = Resample(way);
        aside = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, (way[0] - eye) with { Y = 0f }));
    }

    /// <summary>The paths to each post, by their numbers, first over the ceilings and then through the air. Slow when they are not cached.</summary>
    public static (Vector3[] Crawl, Vector3[] Flight)[] Paths(PlacePlan plan)
    {
        using var source = new BinaryReader(new MemoryStream(RecipeCache.Get($"place/{plan.Name}-overhead", () => Bake(plan))));
        var paths = new Vector3[source.ReadInt32()][];
        for (int i = 0; i < paths.Length; i++)
        {
            paths[i] = new Vector3[source.ReadInt32()];
            source.BaseStream.ReadExactly(MemoryMarshal.AsBytes(paths[i].AsSpan()));
        }

        return [.. paths.Chunk(2).Select(pair => (pair[0], pair[1]))];
    }

    private static byte[] Bake(PlacePlan plan)
    {
        var things = new RayTracer(PlaceObjects.AllFaces(plan));
        Vector3[][] paths =
        [
            .. (from post in plan.Posts from bearing in post.Entries.RouteBearings select (post, bearing))
                .AsParallel()
                .AsOrdered()
                .SelectMany(route =>
                    (Vector3[][])
                        [
                            new Overhead(crawler, things, route.post, plan.CrawlPath(route.post, route.bearing)).Find(),
                            new Overhead(bat, things, route.post, plan.FlightPath(route.post, route.bearing)).Find(),
                        ]
                ),
        ];
        var bytes = new MemoryStream();
        using var target = new BinaryWriter(bytes);
        target.Write(paths.Length);
        foreach (Vector3[] one in paths)
        {
            target.Write(one.Length);
            target.Write(MemoryMarshal.AsBytes(one.AsSpan()));
        }

        return bytes.ToArray();
    }

    private static Vector3[] Resample(Vector3[] way)
    {
        const int Fine = 400;
        var points = new List<Vector3> { way[0] };
        for (int i = 1; i <= Fine; i++)
        {
            Vector3 next = Tube.Spline(way, (float)i / Fine);
            if (Vector3.Distance(points[^1], next) >= Step)
            {
                points.Add(next);
            }
        }

        points[^1] = way[^1];
        return [.. points];
    }

    private static (int Aside, int Up) OffsetOf(int choice) => (choice % Across - Reach, choice / Across - Reach);

    private Vector3[] Find()
    {
        const int Choices = Across * Across;
        float[][] each = [.. Enumerable.Range(0, path.Length).Select(i => Enumerable.Range(0, Choices).Select(choice => CostOf(i, choice)).ToArray())];
        var costs = new float[Choices];
        var from = new int[path.Length][];
        Array.Fill(costs, float.PositiveInfinity);
        for (int i = 0; i < path.Length; i++)
        {
            from[i] = new int[Choices];
            var next = new float[Choices];
            for (int choice = 0; choice < Choices; choice++)
            {
                (float cost, int last) = Cheapest(costs, choice);
                float begun = LateCost * i + (IsSeen(Moved(i, choice)) ? who.SuddenCost : 0f);
                (next[choice], from[i][choice]) = begun <= cost ? (begun, Begins) : (cost, last);
                next[choice] += CostAround(i, choice);
            }

            costs = next;
        }

        // Smoothing and the curve between the points that are kept reach so far to either side.
        float CostAround(int i, int choice)
        {
            float most = 0f;
            for (int near = Math.Max(i - Kept, 0); near <= Math.Min(i + Kept, path.Length - 1); near++)
            {
                most = MathF.Max(most, each[near][choice]);
            }

            return most;
        }

        // It ends where it did: within biting distance.
        var offsets = new Vector2[path.Length];
        int first = path.Length;
        for (int chosen = Choices / 2; chosen != Begins; chosen = from[first][chosen])
        {
            (int x, int y) = OffsetOf(chosen);
            offsets[--first] = new Vector2(x, y) * Step;
        }

        if (first == 0 && offsets.All(offset => offset == Vector2.Zero))
        {
            return way;
        }

        return [.. Enumerable.Range(first, path.Length - first).Where(i => IsKept(i, first)).Select(i => Put(i, Smooth(offsets, i, first)))];
    }

    private bool IsKept(int i, int first) => i == path.Length - 1 || ((i - first) % Kept == 0 && i < path.Length - Kept);

    private static Vector2 Smooth(Vector2[] offsets, int i, int first) =>
        i == first || i == offsets.Length - 1 ? offsets[i] : (offsets[i - 1] + 2f * offsets[i] + offsets[i + 1]) / 4f;

    private static (float Cost, int From) Cheapest(float[] costs, int choice)
    {
        (int x, int y) = (choice % Across, choice / Across);
        var best = (Cost: float.MaxValue, From: choice);
        for (int v = Math.Max(y - 1, 0); v <= Math.Min(y + 1, Across - 1); v++)
        {
            for (int u = Math.Max(x - 1, 0); u <= Math.Min(x + 1, Across - 1); u++)
            {
                float cost = costs[v * Across + u] + BendCost * (Math.Abs(u - x) + Math.Abs(v - y));
                if (cost < best.Cost)
                {
                    best = (cost, v * Across + u);
                }
            }
        }

        return best;
    }

    private Vector3 Put(int i, Vector2 offset) => path[i] + aside * offset.X + Vector3.UnitY * offset.Y;

    private Vector3 Moved(int i, int choice) => OffsetOf(choice) is var (x, y) ? Put(i, new Vector2(x, y) * Step) : default;

    private float CostOf(int i, int choice)
    {
        (int x, int y) = OffsetOf(choice);
        float cost = OffsetCost * (x * x + y * y),
            share = (float)i / (path.Length - 1);
        Vector3 point = Moved(i, choice);
        foreach (float turn in who.Fan)
        {
            Vector3 turned = eye + Vector3.Transform(point - eye, Angles.ToRotation(0f, turn * share * share)) - Vector3.UnitY * who.Drop;
            if (IsNear(turned, who.Span))
            {
                cost +=
                    !IsAnySeen(turned) ? HiddenCost
                    : IsNear(turned, who.Girth) ? HitCost
                    : GrazeCost;
            }
        }

        return cost;
    }

    private bool IsNear(Vector3 point, float distance) => things.HasWithin(point - new Vector3(distance), point + new Vector3(distance));

    /// <summary>Also of what is just about to come out.</summary>
    private bool IsAnySeen(Vector3 point) =>
        IsSeen(point)
        || IsSeen(point - Vector3.UnitY * Emerging)
        || IsSeen(point + Vector3.UnitY * Emerging)
        || IsSeen(point - aside * Emerging)
        || IsSeen(point + aside * Emerging)
        || IsSeen(point + Vector3.Normalize(eye - point) * Emerging);

    private bool IsSeen(Vector3 point) => !things.IsBlocked(eye, Vector3.Normalize(point - eye), Vector3.Distance(eye, point));

    /// <param name="Girth">Metres from its middle that must be free: more than half a step, or it would step over a thin wall.</param>
    /// <param name="Span">Metres that had better be.</param>
    /// <param name="Drop">Metres from the path down to its middle.</param>
    /// <param name="SuddenCost">For appearing before the player's eyes.</param>
    /// <param name="Fan">Degrees by which those who share a path leave it towards its end.</param>
    private sealed record Traveller(float Girth, float Span, float Drop, float SuddenCost, float[] Fan);
}
