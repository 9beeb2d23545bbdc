/*
 * Loads the built places, puts a camera at a post and seven walkers in front of it, and checks the
 * pictures. Build does this for all tests and runs inside the callbacks given to Studio, so that
 * each picture starts from a freshly loaded scene. AddWalker dresses and animates one figure. The
 * tests then look at contrast, draw calls, frame times, the share of dark pixels, or the
 * difference between two pictures of one scene.
 */
using System.Diagnostics;
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Tests.Battle;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>Every place as the player sees it from each post, with the zombies coming.</summary>
[Takes(100)]
public sealed class PlaceTests(ITestOutputHelper output)
{
    private const float EyeHeight = 1.7f;

    /// <summary>Metres: kerbs and boards on the way.</summary>
    private const float StepsUp = 0.3f;

    /// <summary>Metres that somebody may stand beside his place in the picture.</summary>
    private const float Aside = 2f;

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
                Build(SceneID.City_Corner, 1);
                // Comes after Build, so that it replaces the atmosphere the place was loaded with.
                Weather.Change(density, Color.FromHex(fog), Color.FromHex(sky));
            });
            Assert.True(shot.Contrast > 0.07, $"{name}: {shot.Contrast}");
        }
    }

    /// <summary>On a software renderer, the low quality takes half the time or less; other work on the machine may blur that. A GPU is quick either way.</summary>
    [PictureFact]
    public void Low_quality_is_much_faster()
    {
        foreach (SceneID scene in BuiltPlaces.All)
        {
            (double high, double low) = Studio.FrameTimes(() => Build(scene, 1));
            output.WriteLine($"{scene}: high {high:F0} ms, low {low:F0} ms");
            // Up to three quarters of the high time passes, 300 ms for 400; below 25 ms the ratio
            // no longer counts.
            Assert.True(high < 25 || low <= high * 0.75, $"{scene}: high {high:F0} ms, low {low:F0} ms");
        }
    }

    [PictureFact]
    public void Light_maps_darken_and_brighten_a_place()
    {
        double Dark(int map) =>
            Studio
                .Shot($"place-StiltRow-light-{map}", () =>
                {
                    Build(SceneID.Slum, 2);
                    Find.One<MultiLightmapData>()!.SetDataLightMap(map);
                })
                .Share(0, 0, 1, 1, pixel => pixel.G < 0.3f);
        // Map 1 must be the darkest and map 2 the brightest, with map 0 between them by at least
        // 0.02 of the picture on either side.
        Assert.InRange(Dark(0), Dark(2) + 0.02, Dark(1) - 0.02);
    }

    /// <summary>On wet mud in lamplight and on snow, one that takes on more of the sky's colour than it takes away would shine.</summary>
    [PictureTheory]
    [InlineData(SceneID.Slum)]
    [InlineData(SceneID.RailRoad)]
    public void A_cast_shadow_is_in_no_colour_brighter_than_the_lit_ground(SceneID scene)
    {
        // Changes the scene that Cast has built instead of building another. The players stop so
        // that the walkers hold their pose and only their shadows go.
        void Light()
        {
            Find.All<SkinnedRenderer>().ForEach(skin => skin.CastsShadow = false);
            Find.All<ClipPlayer>().ForEach(player => player.On = false);
        }

        void Cast()
        {
            Build(scene, 1);
            // Drifting particles would differ between the two pictures and be counted as shadow or
            // light.
            Find.All<ParticleSystem>().ForEach(system => system.On = false);
        }

        List<Screenshot> shots = Studio.Series([($"cast-{scene}", Cast), ($"cast-{scene}-without", Light)]);
        int darker = 0,
            brighter = 0;
        for (int i = 0; i < shots[0].Width * shots[0].Height; i++)
        {
            // Half a pixel is added to hit pixel centres; the remainder of i gives the column and
            // the whole division the row.
            double u = (i % shots[0].Width + 0.5) / shots[0].Width,
                v = (i / shots[0].Width + 0.5) / shots[0].Height;
            // With shadow minus without, so a cast shadow is negative.
            Vector3 added = shots[0].PixelAt(u, v).Rgb - shots[1].PixelAt(u, v).Rgb;
            // Green alone decides what is darker, but one channel above 0.03 is enough for
            // brighter, since a tinted shadow may shine in just one colour.
            darker += added.Y < -0.03f ? 1 : 0;
            brighter += MathF.Max(added.X, MathF.Max(added.Y, added.Z)) > 0.03f ? 1 : 0;
        }

        output.WriteLine($"{darker} pixels are darker, {brighter} brighter");
        Assert.True(darker > 500, "Nobody casts a shadow.");
        // At most one in fifty: 5,000 darker pixels allow 100 brighter ones. The check before it
        // makes sure that there are shadows to judge.
        Assert.InRange(brighter, 0, darker / 50);
    }

    [PictureTheory]
    [ClassData(typeof(BuiltPlaces))]
    public void From_each_post(SceneID scene)
    {
        // Taken once for all posts, so the seconds written out add up over the place.
        long start = Stopwatch.GetTimestamp();
        PlacePlan plan = BattlePlace.PlanOf((int)scene)!;
        foreach ((int index, Post post) in plan.Posts.Index())
        {
            string name = $"place-{plan.Name}-{index + 1}";
            (Screenshot high, Screenshot low) = Studio.BothQualities(name, () => Build(scene, index + 1));
            output.WriteLine(
                $"{name}: {high.DrawCalls} draws, {low.DrawCalls} on low; {Stopwatch.GetElapsedTime(start).TotalSeconds:F1} s"
            );
            Assert.InRange(high.DrawCalls, 10, 160);
            Assert.True(high.Contrast > 0.07 && low.Contrast > 0.07, $"{name}: {high.Contrast} {low.Contrast}");
            // A post that turns all round is seen in three more directions, but only if it is the
            // first; one with a single turn is seen once more there, and one without a turn not
            // again.
            float[] turns =
                post.Turn == Post.AllRound ? (index == 0 ? [106f, 180f, 235f] : [])
                : post.Turn == 0f ? []
                : [post.Turn];
            foreach (float turn in turns)
            {
                Assert.InRange(Studio.Shot($"{name}-turned{turn:F0}", () => Build(scene, index + 1, turn)).DrawCalls, 10, 160);
            }
        }
    }

    /// <summary>
    /// Posts count from 1 here, as in the names of the pictures, and turn is added to the post's
    /// own yaw in degrees.
    /// </summary>
    private static void Build(SceneID scene, int number, float turn = 0f)
    {
        Scenes.Load((int)scene);
        Gameplay.instance.On = false; // There is no battle to be led.
        Post post = BattlePlace.PlanOf((int)scene)!.Posts[number - 1];
        var cameraObject = new SceneObject("Camera")
        {
            LocalPosition = post.Position + Vector3.UnitY * EyeHeight,
            LocalAngles = new Vector3(2f, post.Yaw + turn, 0f),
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
            // The lower of the two heights, so that for a post above the street the walkers are
            // still looked for down there: 0 for a street at 0 and a post at 3.
            var spot = new Vector3(at.X, MathF.Min(post.Entries.Street.Height, post.Height), at.Y);
            // If nothing free lies within reach, the walker keeps the planned spot.
            if (Navigation.Nearest(spot, Aside, out Vector3 free))
            {
                spot = free; // Not inside a barrier.
            }

            // The search for ground starts 0.3 metres higher, so that a kerb at the spot is found
            // and not passed over. The last term turns each by a fixed but uneven angle between
            // -20 and 19 degrees: -20, 17 and 14 for the first three.
            AddWalker(GroundLevel.Below(spot + StepsUp * Vector3.UnitY), post.Facing(spots[i].Bearing) + (i * 37 % 40 - 20), i);
        }
    }

    private static void AddWalker(Vector3 place, float yaw, int number)
    {
        var figure = new SceneObject("Walker") { LocalPosition = place, LocalAngles = new Vector3(0f, yaw, 0f) };
        var armature = figure.Add<Armature>();
        // Kinds take turns by threes, and the remainder keeps the index valid however few bodies a
        // kind has.
        IReadOnlyList<WalkerBody> bodies = Walkers.Of((WalkerKind)(number % 3));
        bodies[number % bodies.Count].Wear(figure.Add<SkinnedRenderer>(), armature);
        var player = figure.Add<ClipPlayer>();
        player.Add(WalkerClips.Find(number % 2 == 0 ? "MoveWalk" : "MoveWalkFast")!, "walk");
        player.Play("walk");
        // Starts each 0.37 seconds further into the clip than the one before, so that they don't
        // walk in step.
        player["walk"]!.Time = number * 0.37f;
    }
}
