/*
 * Checks the built places against what battles need of them: solids that match the looks, free
 * ways from the spawn entries to the posts, routes that end near the player, and ground under
 * whoever is thrown. Some tests load the scene and ask its physics and navigation, while others
 * work on the plan alone. The asserting helpers at the end share Flat, which measures distance
 * over the ground, and Navigation.Nearest, whose answer shows whether a spot is free. Navigation
 * is global, so a scene must be loaded or its floor put to use before a helper asks it.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Tests.Battle;

/// <summary>In every place that has a plan, zombies can get from each spawn entry to its post.</summary>
public sealed class PlaceTests : IDisposable
{
    /// <summary>
    /// In the area's own coordinates, where it reaches half a unit to each side; ToWorldPoint turns
    /// them into spots in the place.
    /// </summary>
    private static readonly Vector3[] middleAndCorners =
    [
        Vector3.Zero,
        new(-0.5f, 0f, -0.5f),
        new(0.5f, 0f, -0.5f),
        new(-0.5f, 0f, 0.5f),
        new(0.5f, 0f, 0.5f),
    ];

    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    /// <summary>Who dies against a thing lies against its solids, and shots go by them: where it stands out of them, his head would lie inside.</summary>
    [Fact]
    public void What_stands_on_the_ground_is_as_solid_as_it_looks()
    {
        // Props without solids are left out, as there is no box to measure from and Min would
        // throw.
        IEnumerable<Prop> solid = BuiltPlaces
            .All.SelectMany(scene => ((BattlePlace)Scenes.PlanOf((int)scene)).Place.Model.Layout.Props)
            .Select(placed => placed.Prop)
            .Where(prop => prop.Solids.Length > 0)
            .Distinct();
        Prop[] wagons = [.. RollingStock.Vans, RollingStock.Tanker, RollingStock.CoalWagon, RollingStock.Engine];
        // Each point counts by its nearest box, and the prop by its worst point: points 0.02 and
        // 0.07 m outside give 0.07 and pass. A prop with no points at these heights gives 0.
        Assert.All(solid, prop =>
        {
            float high = wagons.Contains(prop) ? 1.25f : 0.8f; // Buffers are in the way of a chest.

            // Hoses, mirrors and other trim are left off at a distance.
            float most = (prop.Mesh.Distant ?? prop.Mesh)
                .Data.Vertices.Select(vertex => vertex.Position)
                .Where(point => point.Y > 0.05f && point.Y < high)
                .Select(point => prop.Solids.Min(box => Outside(box, point)))
                .DefaultIfEmpty()
                .Max();
            Assert.True(most < 0.1f, $"{prop.Name}: {most:0.00} m");
        });
    }

    /// <summary>Whoever a blast throws onto the fish market's bins lies on the sacks in them, and not on air.</summary>
    [Fact]
    public void An_open_bin_is_hollow()
    {
        Scenes.Load((int)SceneID.City_Corner);
        Post post = BattlePlace.PlanOf((int)SceneID.City_Corner)!.Posts[0];
        Vector3 rim = post.RimOf(post.Entries.Stack),
            inwards = Vector3.Transform(-Vector3.UnitZ, Angles.ToRotation(0f, post.Facing(post.Entries.Stack)));
        // The ray starts 2 m above the rim and ends 3 m below it. A miss gives NaN, which equals
        // no expected height and so fails the test.
        float HeightAt(float deep) =>
            Physics.RayCast(rim + inwards * deep + 2f * Vector3.UnitY, -Vector3.UnitY, out RayHit hit, 5f)
                ? hit.Point.Y
                : float.NaN;
        // Just inside the edge the ray meets the rim, and 0.85 m in it must come 0.67 m lower; a
        // solid block would give the same height twice.
        Assert.Equal(1.27f, HeightAt(0.05f), 0.01f);
        Assert.Equal(0.6f, HeightAt(0.85f), 0.01f);
    }

    /// <summary>Signs have no colliders, and thin things may lack them: where somebody walks, he would walk through them.</summary>
    [Theory]
    [ClassData(typeof(BuiltPlaces))]
    public void Nobody_walks_through_things(SceneID scene)
    {
        const float Trim = 0.05f; // The share of a thing that may stick out of its solids.
        BattlePlace.Ground ground = ((BattlePlace)Scenes.PlanOf((int)scene)).Place;
        // The scene is not loaded here, so the plan's floor has to be put to use before IsInTheWay
        // can ask for it.
        Navigation.Use(ground.Floor);
        // Five points along the lower edge stand for a sign, and one of them in the way is enough
        // to report it.
        IEnumerable<string> signs =
            from board in ground.Model.Layout.Boards
            from share in (float[])[-0.5f, -0.25f, 0f, 0.25f, 0.5f]
            let low = board.Centre + Vector3.Transform(new Vector3(board.Width * share, -board.Height / 2f, 0f), board.Rotation)
            where IsInTheWay(low)
            select $"the sign at {low}";
        // Vertices are counted, not area: of 200 points 10 may be in the way, and the eleventh
        // reports the thing.
        IEnumerable<string> props =
            from placed in ground.Model.Layout.Props
            let points = (placed.Prop.Mesh.Distant ?? placed.Prop.Mesh).Data.Vertices
            let met = points.Count(point => IsInTheWay(placed.Position + Vector3.Transform(point.Position, placed.Rotation)))
            where met > points.Count * Trim
            select $"{placed.Prop.Name} at {placed.Position}";
        Assert.Empty(signs.Concat(props));
    }

    [Theory]
    [ClassData(typeof(BuiltPlaces))]
    public void A_place_offers_what_the_waves_count_on(SceneID scene)
    {
        Scenes.Load((int)scene);
        CrawlRouteManager.instance.Init();
        FlyRouteManager.instance.Init();
        // Posts count from 0 in the plan but from 1 in the config and in Balance.Design.Scenes,
        // hence index + 1 below.
        foreach ((int index, Post post) in BattlePlace.PlanOf((int)scene)!.Posts.Index())
        {
            Vector3 stand = ConfigManager
                .instance.configPlayerPos.GetConfigBySceneId((ushort)scene, (ushort)(index + 1))!
                .position;
            Assert.True(
                Flat(stand, new Vector2(post.X, post.Z)) < 0.01f,
                "The stand points are older than the plan: run tools/balance."
            );
            AssertRoomBefore(stand, post.Yaw);
            // The slot is the entry's place in Entries.All and picks its code, so both lists must
            // keep the same order.
            foreach ((int slot, SpawnEntry entry) in post.Entries.All.Index())
            {
                SceneObject area = Gameplay.instance.zombieSpawnPoints[
                    Balance.Design.Scenes.Area(index + 1, $"{Balance.Design.Scenes.EntryCodes[slot]}")
                ];
                Assert.True(
                    Flat(area.Position, post.At(entry)) < 0.01f,
                    $"{area.Name} is not the entry that waves mean by its number."
                );
                AssertOpenGround(area, stand);
            }

            foreach (string side in (string[])["1", "2"])
            {
                int route = Balance.Design.Scenes.Route(index + 1, side);
                Vector3 crawlEnd = CrawlRouteManager.instance.GetRoute(route).GetPositionOnRoute(1f);
                Vector3 flightEnd = FlyRouteManager.instance.GetRoute(route).GetPositionOnRoute(1f);
                // Share 1 is the end of a route. It has to lie from 1 to 4 m from the post over
                // the ground, whatever its height.
                Assert.All([crawlEnd, flightEnd], end => Assert.InRange(Flat(end, new Vector2(post.X, post.Z)), 1f, 4f));
                Assert.True(
                    Navigation.Nearest(crawlEnd, 0.5f, out _, NavAreas.Ceiling),
                    $"No ceiling at the end of route {route}."
                );
            }
        }
    }

    /// <summary>A blast throws bodies over railings and edges. What is deeper than a step there is water.</summary>
    [Theory]
    [ClassData(typeof(BuiltPlaces))]
    public void Nobody_falls_out_of_a_place(SceneID scene)
    {
        const float Thrown = 15f;
        Scenes.Load((int)scene);
        foreach (Post post in BattlePlace.PlanOf((int)scene)!.Posts)
        {
            foreach (SpawnEntry entry in post.Entries.All)
            {
                Vector3 from = post.PositionOf(entry);
                // A grid of 31 by 31 rays at 1 m spacing goes down around each entry, from 20 m
                // above it to 20 m below.
                for (float x = -Thrown; x <= Thrown; x++)
                {
                    for (float z = -Thrown; z <= Thrown; z++)
                    {
                        Vector3 above = from + new Vector3(x, 20f, z);
                        Assert.True(
                            Physics.RayCast(above, -Vector3.UnitY, out RayHit hit, 40f, GlobalLayersMask.GroundMask),
                            $"Nothing is below {above}."
                        );
                        // Ground lower than 1.3 m below zero passes only if there is open water at
                        // that point.
                        Assert.True(hit.Point.Y > -1.3f || OpenWater.At(hit.Point) != null, $"{hit.Point} is a dry abyss.");
                    }
                }
            }
        }
    }

    /// <summary>Above ground that one can walk on, between the knees and the shoulders.</summary>
    private static bool IsInTheWay(Vector3 point) =>
        Navigation.Nearest(point, 1.6f, out Vector3 below, NavAreas.Floor)
        && point.Y - below.Y > 0.6f
        && Flat(below, new Vector2(point.X, point.Z)) < 0.1f;

    /// <summary>Where those stand who strike: the hatch of one post may lie at the feet of whoever stands at the next.</summary>
    private static void AssertRoomBefore(Vector3 stand, float yaw)
    {
        const float Strikers = 1.7f; // Metres from the player.
        // Eleven bearings, from 50 degrees left to 50 degrees right of where the post faces.
        for (float side = -50f; side <= 50f; side += 10f)
        {
            Vector3 place = stand + Vector3.Transform(Vector3.UnitZ * Strikers, Angles.ToRotation(0f, yaw + side));
            Assert.True(
                Navigation.Nearest(place, 0.4f, out Vector3 near),
                $"Nobody can stand at {place}, before the post at {stand}."
            );
            // Nearest may answer with a spot up to 0.4 m away, so a small shift is the sign that
            // the place itself is taken.
            Assert.True(
                Flat(near, new Vector2(place.X, place.Z)) < 0.1f,
                $"Something lies at {place}, before the post at {stand}."
            );
        }
    }

    private static void AssertOpenGround(SceneObject area, Vector3 stand)
    {
        // One list serves all five spots, so it has to be read before the next FindPath.
        var path = new List<Vector3>();
        foreach (Vector3 spot in middleAndCorners.Select(area.ToWorldPoint))
        {
            Assert.True(
                Navigation.Nearest(spot, 0.35f, out Vector3 start, NavAreas.Floor),
                $"Nowhere to stand in {area.Name}, at {spot}."
            );
            Assert.True(Navigation.FindPath(start, stand, path) == PathState.Complete, $"No path from {area.Name}, at {spot}.");
            // The end is compared as well, so that a path reported as complete must also come
            // within 0.1 m of the stand.
            Assert.True(Flat(path[^1], new Vector2(stand.X, stand.Z)) < 0.1f, $"The path from {area.Name} ends at {path[^1]}.");
            Assert.All(Find.All<NavObstacle>().Where(obstacle => obstacle.Object.Name == "Pit"), pit => AssertAround(pit, path));
        }
    }

    /// <summary>Nobody walks over an open hatch.</summary>
    private static void AssertAround(NavObstacle pit, List<Vector3> path)
    {
        // The hole is shrunk by 0.2 m on each side, so a path may cut its rim. A pit 2 m wide is
        // forbidden within 0.8 m of its middle.
        Vector3 reach = pit.Size / 2f - new Vector3(0.2f, 0f, 0.2f);
        foreach ((Vector3 from, Vector3 to) in path.Zip(path.Skip(1)))
        {
            // About fifty samples for each stretch, whatever its length: 10 m are looked at every
            // 0.2 m. The pit is taken to lie along the world's axes, and height is ignored.
            for (float share = 0f; share < 1f; share += 0.02f)
            {
                Vector3 off = Vector3.Abs(Vector3.Lerp(from, to, share) - pit.Object.Position);
                Assert.False(
                    off.X < reach.X && off.Z < reach.Z,
                    $"The path from {path[0]} crosses the hole at {pit.Object.Position}."
                );
            }
        }
    }

    /// <summary>
    /// The Y of b holds a Z of the world: (3, 9, 4) is 5 away from (0, 0), as the height of a is
    /// dropped.
    /// </summary>
    private static float Flat(Vector3 a, Vector2 b) => Vector2.Distance(new Vector2(a.X, a.Z), b);

    /// <summary>
    /// The point is turned back into the box's own axes, where only what exceeds half the size
    /// counts. It is 0 inside; for a box 2 m wide, a point 1.3 m from the centre along one axis
    /// gives 0.3.
    /// </summary>
    private static float Outside(Solid solid, Vector3 point)
    {
        Vector3 away = Vector3.Transform(point - solid.Centre, Quaternion.Conjugate(solid.Rotation));
        return Vector3.Max(Vector3.Abs(away) - solid.Size / 2f, Vector3.Zero).Length();
    }
}
