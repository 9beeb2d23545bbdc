using System.Diagnostics;
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Art.Places;
using SableFen.Engine;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>Every place as the warden sees it from each post, with the dead coming.</summary>
public sealed class PlaceTests(ITestOutputHelper output)
{
    private const float EyeHeight = 1.7f;

    [PictureFact]
    public void City_corner() => ShowPosts(new CityCorner());

    [PictureFact]
    public void Causeway_bridge() => ShowPosts(new CausewayBridge());

    [PictureFact]
    public void Fever_hospital() => ShowPosts(new Hospital());

    /// <summary>Where the processor draws, the low quality must take at most half the time. A graphics card is quick either way.</summary>
    [PictureFact]
    public void Low_quality_is_at_least_twice_as_fast()
    {
        foreach (PlacePlan plan in (PlacePlan[])[new CityCorner(), new CausewayBridge(), new Hospital()])
        {
            var model = new PlaceModel(plan);
            (double high, double low) = Studio.FrameTimes(() => Build(plan, model, 1));
            output.WriteLine($"{plan.Name}: high {high:F0} ms, low {low:F0} ms");
            Assert.True(high < 25 || low <= high / 2, $"{plan.Name}: high {high:F0} ms, low {low:F0} ms");
        }
    }

    private void ShowPosts(PlacePlan plan)
    {
        var model = new PlaceModel(plan);
        long start = Stopwatch.GetTimestamp();
        model.Prepare();
        output.WriteLine($"ready after {Stopwatch.GetElapsedTime(start).TotalSeconds:F1} s");
        for (int post = 1; post <= plan.Posts.Length; post++)
        {
            (Shot high, Shot low) = Studio.BothQualities($"place-{plan.Name}-{post}", () => Build(plan, model, post));
            output.WriteLine($"post {post}: {high.DrawCalls} draws, {low.DrawCalls} on low");
            Assert.InRange(high.DrawCalls, 10, 160);
            Assert.True(high.Contrast > 0.08 && low.Contrast > 0.08, $"{high.Contrast} {low.Contrast}");
        }
    }

    internal static void Build(PlacePlan plan, PlaceModel model, int number)
    {
        model.Prepare();
        model.Stand();
        Post post = plan.Posts[number - 1];
        var eye = new SceneObject("Camera") { LocalPosition = new Vector3(post.X, EyeHeight, post.Z), LocalAngles = new Vector3(2f, post.Yaw, 0f) };
        eye.Add<Camera>();
        (float Distance, float Bearing)[] spots = [(5.5f, -9f), (9f, 5f), (12f, -18f), (14f, 14f), (17f, -3f), (20f, 9f), (21f, -14f)];
        for (int i = 0; i < spots.Length; i++)
        {
            Vector2 at = post.At(spots[i].Distance, spots[i].Bearing);
            AddWalker(new Vector3(at.X, 0f, at.Y), post.Facing(spots[i].Bearing) + (i * 37 % 40 - 20), i);
        }
    }

    private static void AddWalker(Vector3 place, float yaw, int number)
    {
        var figure = new SceneObject("Walker") { LocalPosition = place, LocalAngles = new Vector3(0f, yaw, 0f) };
        var armature = figure.Add<Armature>();
        IReadOnlyList<WalkerBody> bodies = Walkers.Of((WalkerKind)(number % 3));
        bodies[number % bodies.Count].Wear(figure.Add<SkinnedDrawer>(), armature);
        var player = figure.Add<ClipPlayer>();
        player.Add(WalkerClips.Find(number % 2 == 0 ? "MoveWalk" : "MoveWalkFast")!, "walk");
        player.Play("walk");
        player["walk"]!.Time = number * 0.37f;
    }
}
