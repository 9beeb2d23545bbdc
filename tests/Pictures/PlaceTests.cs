using System.Diagnostics;
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>Every place as the player sees it from each post, with the zombies coming.</summary>
public sealed class PlaceTests(ITestOutputHelper output)
{
    private const float EyeHeight = 1.7f;

    private static readonly (SceneID Scene, PlacePlan Plan)[] places =
    [
        (SceneID.City_Corner, new CityCorner()),
        (SceneID.Bridge, new CausewayBridge()),
        (SceneID.Hospital, new Hospital()),
    ];

    [PictureFact]
    public void City_corner() => ShowPosts(0);

    [PictureFact]
    public void Causeway_bridge() => ShowPosts(1);

    [PictureFact]
    public void Fever_hospital() => ShowPosts(2);

    /// <summary>Missions bring an atmosphere of their own; the place must still be seen in it.</summary>
    [PictureFact]
    public void In_other_weather()
    {
        foreach (
            (string name, float density, string fog, string sky) in ((string, float, string, string)[])
                [("dawn", 0.020f, "5A5560", "8A7F86"), ("mist", 0.048f, "4A5650", "5B6A62")]
        )
        {
            Screenshot shot = Studio.Shot($"place-CityCorner-{name}", () =>
            {
                Build(0, 1);
                Weather.Change(density, Color.FromHex(fog), Color.FromHex(sky));
            });
            Assert.True(shot.Contrast > 0.07, $"{name}: {shot.Contrast}");
        }
    }

    /// <summary>On a software renderer, the low quality takes half the time or less; other work on the machine may blur that. A GPU is quick either way.</summary>
    [PictureFact]
    public void Low_quality_is_much_faster()
    {
        for (int place = 0; place < places.Length; place++)
        {
            (double high, double low) = Studio.FrameTimes(() => Build(place, 1));
            output.WriteLine($"{places[place].Scene}: high {high:F0} ms, low {low:F0} ms");
            Assert.True(high < 25 || low <= high * 0.75, $"{places[place].Scene}: high {high:F0} ms, low {low:F0} ms");
        }
    }

    private void ShowPosts(int place)
    {
        long start = Stopwatch.GetTimestamp();
        for (int post = 1; post <= places[place].Plan.Posts.Length; post++)
        {
            (Screenshot high, Screenshot low) = Studio.BothQualities($"place-{places[place].Plan.Name}-{post}", () =>
                Build(place, post)
            );
            output.WriteLine(
                $"post {post}: {high.DrawCalls} draws, {low.DrawCalls} on low; {Stopwatch.GetElapsedTime(start).TotalSeconds:F1} s"
            );
            Assert.InRange(high.DrawCalls, 10, 160);
            Assert.True(high.Contrast > 0.08 && low.Contrast > 0.08, $"{high.Contrast} {low.Contrast}");
        }
    }

    private static void Build(int place, int number)
    {
        Scenes.Load((int)places[place].Scene);
        Gameplay.instance.On = false; // There is no battle to be led.
        Post post = places[place].Plan.Posts[number - 1];
        var cameraObject = new SceneObject("Camera")
        {
            LocalPosition = new Vector3(post.X, EyeHeight, post.Z),
            LocalAngles = new Vector3(2f, post.Yaw, 0f),
        };
        cameraObject.Add<Camera>();
        (float Distance, float Bearing)[] spots =
        [
            (5.5f, -9f),
            (9f, 5f),
            (12f, -18f),
            (14f, 14f),
            (17f, -3f),
            (20f, 9f),
            (21f, -14f),
        ];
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
        bodies[number % bodies.Count].Wear(figure.Add<SkinnedRenderer>(), armature);
        var player = figure.Add<ClipPlayer>();
        player.Add(WalkerClips.Find(number % 2 == 0 ? "MoveWalk" : "MoveWalkFast")!, "walk");
        player.Play("walk");
        player["walk"]!.Time = number * 0.37f;
    }
}
