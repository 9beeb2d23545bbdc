using System.Globalization;
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Tests.Battle;

/// <summary>Waves are written for numbered spawn areas and routes: every place must have them all, where the plan says.</summary>
public sealed class PlaceTests : IDisposable
{
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(6, "City_Corner")]
    [InlineData(3, "Bridge")]
    [InlineData(2, "Hospital")]
    public void A_place_offers_what_the_waves_count_on(int scene, string name)
    {
        Assert.Equal(scene, Scenes.NumberOf(name));
        Scenes.Load(scene);
        string[][] stands = Read("content/Config/Map/ConfigPlayerPosition.txt");
        string[][] rows = [.. Read("tools/balance/scene-plan.tsv").Where(row => row[0] == $"{scene}")];
        Assert.Equal(36, rows.Length);
        CrawlRouteManager.instance.Init();
        FlyRouteManager.instance.Init();
        var corners = new List<Vector3>();
        foreach (string[] row in rows)
        {
            int number = int.Parse(row[3]);
            Vector3 from = Ground(row[5], row[6]),
                to = Ground(row[8], row[9]);
            string[] stand = stands.First(own => own[1] == row[0] && own[2] == row[1]);
            Vector3 post = Ground(stand[3], stand[5]);
            string told = string.Join(' ', row);
            if (row[2] != "area")
            {
                VRoute route =
                    row[2] == "crawl" ? CrawlRouteManager.instance.GetRoute(number) : FlyRouteManager.instance.GetRoute(number);
                Assert.True(
                    Flat(route.GetPositionOnRoute(0f), from) < 0.2f && Flat(route.GetPositionOnRoute(1f), to) < 0.2f,
                    told
                );
                Assert.True(
                    row[2] != "crawl" || Navigation.Nearest(route.GetPositionOnRoute(1f), 0.5f, out _, NavAreas.Ceiling),
                    "No ceiling: " + told
                );
                continue;
            }

            SceneObject area = Gameplay.instance.zombieSpawnPoints[number];
            ZombiePlacement placement = area.Get<ZombiePlacement>()!;
            Assert.True(Flat(area.Position, from) < 0.06f, told);
            Assert.True(
                MathF.Abs(Angles.Difference(placement.zombieRotate, float.Parse(row[7], CultureInfo.InvariantCulture))) < 0.6f,
                told
            );
            Assert.Equal((row[10], row[11]), ($"{(int)placement.appearanceType}", placement.longRangeAttack ? "true" : "false"));

            // The corners of the area are open ground, too, and a path leads from them to the player.
            foreach (
                (float x, float z) in ((float, float)[])[(0f, 0f), (-0.5f, -0.5f), (0.5f, -0.5f), (-0.5f, 0.5f), (0.5f, 0.5f)]
            )
            {
                Vector3 spot = area.ToWorldPoint(new Vector3(x, 0f, z));
                Assert.True(Navigation.Nearest(spot, 0.35f, out Vector3 start, NavAreas.Floor), "Nowhere to stand: " + told);
                Assert.True(Navigation.FindPath(start, post, corners) == PathState.Complete, "No path: " + told);
                Assert.True(Flat(corners[^1], post) < 0.1f, told);
            }
        }
    }

    private static float Flat(Vector3 a, Vector3 b) => new Vector2(a.X - b.X, a.Z - b.Z).Length();

    private static Vector3 Ground(string x, string z) =>
        new(float.Parse(x, CultureInfo.InvariantCulture), 0f, float.Parse(z, CultureInfo.InvariantCulture));

    private static string[][] Read(string file)
    {
        DirectoryInfo? place = new(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(place!.FullName, "SableFen.slnx")))
        {
            place = place.Parent;
        }

        return [.. File.ReadLines(Path.Combine(place.FullName, file)).Skip(1).Select(line => line.Split('\t'))];
    }
}
