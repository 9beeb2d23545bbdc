/*
 * Holds the visible triangles of a place against the room that zombies need. WaysOf follows the
 * navigation paths from the entries to their posts and notes the height of the ground in cells of
 * 0.1 m; PointsOn spreads points over a triangle, and IsMet looks up the cell under a point and
 * judges its height above that ground. Bosses are checked without navigation, by their distance
 * from the spots that GiantsOf lists. WaysOf needs the scene loaded first, as it asks Navigation
 * and reads the spawn points of Gameplay.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Tests.Battle;

/// <summary>Who comes for the player passes under lamps, signs and hanging meat, and beside poles and rails.</summary>
public sealed class HeadroomTests : IDisposable
{
    /// <summary>Metres above the ground: what a step clears, what one climbs over, what lies about at most, and the crown of the tallest.</summary>
    private const float Ankles = 0.16f,
        Shins = 0.2f,
        Knees = 0.45f,
        Hips = 0.8f,
        Crown = 2f;

    /// <summary>Metres that a crowd strays from its path, and that each foot is beside it.</summary>
    private const float Aside = 0.4f,
        Stance = 0.1f;

    /// <summary>Metres between the points at which a face is looked at, and across the cells that ways are kept in.</summary>
    private const float Fine = 0.1f;

    /// <summary>Metres of a thing that may reach into a way.</summary>
    private const float Trim = 0.25f;

    /// <summary>
    /// xUnit makes a new instance for each test case, so each place gets a run of its own, which
    /// Dispose ends.
    /// </summary>
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    [Theory]
    [ClassData(typeof(BuiltPlaces))]
    public void Nobody_comes_through_what_hangs_or_stands_there(SceneID scene)
    {
        Scenes.Load((int)scene);
        PlacePlan plan = BattlePlace.PlanOf((int)scene)!;
        // Two maps of the same ground: a broad one, 0.4 m to each side of the direct paths, and a
        // narrow one, 0.1 m to each side, that also leads through the way points.
        Dictionary<(int X, int Z), float> ways = WaysOf(plan, Aside),
            steps = WaysOf(plan, Stance, byWayPoints: true);
        PlaceKit seen = SeenPlace.Read(plan);
        // Sorted by name: one solid placement makes the name hard. What is hard may not reach into
        // a way above 0.2 m, everything else not above 0.8 m.
        HashSet<string> hard = [.. seen.Props.Where(placed => placed.Prop.Solids.Length > 0).Select(placed => placed.Prop.Name)],
            soft = [.. seen.Props.Select(placed => placed.Prop.Name).Except(hard)];
        // A nearly level triangle of a soft prop or painted surface is also held against the
        // narrow map: at 0.5 m it passes the 0.8 m limit, but nobody may wade through it above
        // 0.16 m. Points that are met are gathered by name and square metre, and only a group
        // whose box has a diagonal over 0.25 m counts. A tip of 0.2 by 0.1 by 0.1 m, about 0.245 m
        // across, is let pass.
        IEnumerable<string> met =
            from triangle in SeenPlace.TrianglesOf(seen)
            let lowest = hard.Contains(triangle.Name) ? Shins : Hips
            // Nor does anybody wade through what lies about.
            let isLow = MathF.Abs(triangle.A.Y - triangle.B.Y) < Knees && MathF.Abs(triangle.A.Y - triangle.C.Y) < Knees
            let isLoose = isLow && (triangle.Name == nameof(Surface.Painted) || soft.Contains(triangle.Name))
            from point in PointsOn(triangle.A, triangle.B, triangle.C)
            where IsMet(ways, point, lowest) || (isLoose && IsMet(steps, point, Ankles))
            group point by (triangle.Name, MathF.Round(point.X), MathF.Round(point.Z)) into near
            let low = near.Aggregate(Vector3.Min)
            let high = near.Aggregate(Vector3.Max)
            where Vector3.Distance(low, high) > Trim
            select $"{near.Key.Name} from {low:0.0} to {high:0.0}";
        Assert.Empty(met);
    }

    [Theory]
    [ClassData(typeof(BuiltPlaces))]
    public void Giants_have_room_where_they_stand_and_walk(SceneID scene)
    {
        const float Girth = 0.5f;
        PlacePlan plan = BattlePlace.PlanOf((int)scene)!;
        (Vector3 Spot, float Tall)[] giants =
        [
            .. plan.Posts.SelectMany(post => post.Features.SelectMany(feature => GiantsOf(post, feature))),
        ];
        // Places without bosses have nothing to check, and reading their triangles would be
        // wasted.
        if (giants.Length == 0)
        {
            return;
        }

        // Heights are absolute here. A point counts when it is above 0.2 m, below the giant's
        // height and within 0.5 m of his spot as seen from above.
        IEnumerable<string> met =
            from triangle in SeenPlace.TrianglesOf(SeenPlace.Read(plan))
            from point in PointsOn(triangle.A, triangle.B, triangle.C)
            where point.Y > Shins && giants.Any(giant => point.Y < giant.Tall && Flat(point - giant.Spot).Length() < Girth)
            select $"{triangle.Name} at {point:0.0}";
        Assert.Empty(met.Distinct());
    }

    /// <summary>Where bosses are when they hunt from a post, and how tall they are.</summary>
    private static IEnumerable<(Vector3 Spot, float Tall)> GiantsOf(Post post, PostFeature feature)
    {
        // The var pattern matches whatever At returns and only gives it a name to use twice. The
        // second coordinate of that flat point becomes Z.
        Vector3 On((float Distance, float Bearing) stand) =>
            post.At(stand.Distance, stand.Bearing) is var at ? new(at.X, 0f, at.Y) : default;
        // Butchers and stevedores are checked at their stands, trolls along both routes. With i up
        // to 63 a route is followed to 63 / 80, about 0.79 of its length in spline terms. Other
        // features add no spots.
        return feature switch
        {
            ButcherStands stands => stands.Points.Append(stands.Entrance).Select(stand => (On(stand), 2.8f)),
            StevedoreStands stands => stands.Rows.SelectMany(row => row).Select(stand => (On(stand), 5f)),
            TrollRoutes routes => from route in (Vector3[][])[routes.First, routes.Second]
            from i in Enumerable.Range(0, 64) // He strikes before the last fifth.
            select (post.Position + Vector3.Transform(Tube.Spline(route, i / 80f), Angles.ToRotation(0f, post.Yaw)), 2.7f),
            _ => [],
        };
    }

    /// <summary>
    /// A cell that is not in the map belongs to no way, so nothing is met there. With ground at 1 m
    /// and a lowest of 0.8, points between 1.8 and 3 m are met.
    /// </summary>
    private static bool IsMet(Dictionary<(int X, int Z), float> ways, Vector3 point, float lowest) =>
        ways.TryGetValue(CellOf(point), out float ground) && point.Y - ground > lowest && point.Y - ground < Crown;

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Z);

    /// <summary>
    /// Lays a triangular grid over the face, with as many steps as its longest edge has whole
    /// tenths of a metre. An edge of 0.55 m gives 5 steps and 21 points. Even the smallest face
    /// gets one step, its three corners; beyond 20 m the limit of 200 steps makes the grid coarser.
    /// </summary>
    private static IEnumerable<Vector3> PointsOn(Vector3 a, Vector3 b, Vector3 c)
    {
        float longest = MathF.Max(Vector3.Distance(a, b), MathF.Max(Vector3.Distance(b, c), Vector3.Distance(c, a)));
        int steps = Math.Clamp((int)(longest / Fine), 1, 200);
        for (int u = 0; u <= steps; u++)
        {
            for (int v = 0; v <= steps - u; v++)
            {
                yield return a + (b - a) * ((float)u / steps) + (c - a) * ((float)v / steps);
            }
        }
    }

    /// <summary>The ground under all ways from the entries to their posts, as broad as a crowd that follows them.</summary>
    private static Dictionary<(int X, int Z), float> WaysOf(PlacePlan plan, float aside, bool byWayPoints = false)
    {
        const float NearPost = 1.5f; // Nobody comes closer.
        var ways = new Dictionary<(int X, int Z), float>();
        var path = new List<Vector3>();
        // Index into zombieSpawnPoints, which must follow the order of the posts and of the
        // entries within each. It moves on for each entry, also when way points are not asked for.
        int area = 0;
        foreach (Post post in plan.Posts)
        {
            foreach (SpawnEntry entry in post.Entries.All)
            {
                // An entry further than 0.5 m from the floor, or without a complete path to its
                // post, fails the test here, before any triangle is looked at.
                Assert.True(Navigation.Nearest(post.PositionOf(entry), 0.5f, out Vector3 start, NavAreas.Floor));
                Assert.Equal(PathState.Complete, Navigation.FindPath(start, post.Position, path));
                AddPath();
                ZombiePlacement placement = Gameplay.instance.zombieSpawnPoints[area++].Get<ZombiePlacement>()!;
                foreach (SceneObject passed in byWayPoints ? placement.Target : [])
                {
                    // The detour is two legs, entry to way point and way point to post. Both
                    // searches fill the same list, so AddPath has to run after each.
                    _ = Navigation.FindPath(start, passed.Position, path);
                    AddPath();
                    _ = Navigation.FindPath(passed.Position, post.Position, path);
                    AddPath();
                }
            }

            void AddPath()
            {
                foreach ((Vector3 from, Vector3 to) in path.Zip(path.Skip(1)))
                {
                    // Goes on by about 0.1 m: a leg of 2 m is cut into steps of 0.05 of its
                    // length. The Max keeps the step at 1 or less, so a leg of no length does not
                    // divide by zero.
                    for (float share = 0f; share <= 1f; share += Fine / MathF.Max(Fine, Vector3.Distance(from, to)))
                    {
                        Vector3 point = Vector3.Lerp(from, to, share);
                        if (Vector3.Distance(point, post.Position) > NearPost)
                        {
                            AddAround(ways, point, aside);
                        }
                    }
                }
            }
        }

        return ways;
    }

    /// <summary>
    /// Marks the cells of a disc around the point that have floor beneath them. If the nearest
    /// floor lies 0.05 m or more to the side, the spot is beyond the floor's edge and left out. A
    /// cell keeps the first height found, and is not looked up again.
    /// </summary>
    private static void AddAround(Dictionary<(int X, int Z), float> ways, Vector3 point, float aside)
    {
        for (float x = -aside; x <= aside; x += Fine)
        {
            for (float z = -aside; z <= aside; z += Fine)
            {
                Vector3 beside = point + new Vector3(x, 0f, z);
                if (
                    x * x + z * z <= aside * aside
                    && !ways.ContainsKey(CellOf(beside))
                    && Navigation.Nearest(beside, 0.3f, out Vector3 ground, NavAreas.Floor)
                    && Vector2.Distance(new(ground.X, ground.Z), new(beside.X, beside.Z)) < 0.05f
                )
                {
                    ways[CellOf(beside)] = ground.Y;
                }
            }
        }
    }

    /// <summary>
    /// Floor and not a plain cast, which rounds towards zero: X = -0.05 belongs to cell -1, while a
    /// cast would put it into cell 0 with its neighbour.
    /// </summary>
    private static (int X, int Z) CellOf(Vector3 point) => ((int)MathF.Floor(point.X / Fine), (int)MathF.Floor(point.Z / Fine));
}
