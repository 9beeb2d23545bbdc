/*
 * Compares pictures in which everything is drawn with pictures drawn after Outlook.Prepare has
 * left out what it takes to be hidden. Each comparison needs the same order: set the state with
 * DrawEverything or Prepare, call Upload, then draw. The clock is paused where whole places are
 * compared, so that a difference comes from what was left out and not from movement. Draw calls
 * must also fall, or two equal pictures would prove nothing.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;
using SableFen.Game.Tests.Battle;
using SableFen.Game.Ui;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>What places leave out where the player stands.</summary>
[Takes(20)]
public sealed class OutlookTests(ITestOutputHelper output)
{
    private const int Directions = 8;

    /// <summary>The player's, in degrees.</summary>
    private const float FieldOfView = 50f;

    /// <summary>Of the 921,600 of a picture.</summary>
    private const double MostPixels = 50;

    [PictureTheory]
    [ClassData(typeof(BuiltPlaces))]
    public void Nothing_that_is_seen_from_a_post_is_left_out(SceneID scene)
    {
        PlacePlan plan = BattlePlace.PlanOf((int)scene)!;
        List<string> faults = [];
        Studio.Shot(
            $"outlook-{plan.Name}",
            () =>
            {
                Scenes.Load((int)scene);
                Gameplay.instance.On = false;
                Clock.IsPaused = true;
                Camera eye = new SceneObject("Camera").Add<Camera>(camera => camera.FieldOfView = FieldOfView);
                foreach ((int number, Post post) in plan.Posts.Index())
                {
                    eye.Object.Position = post.Eye;
                    // Prepare for the previous post is still in force here, so it has to be undone
                    // before the whole view is taken.
                    DrawEverything();
                    Upload();
                    Screenshot[] whole = LookAround(eye, post);
                    Outlook.Prepare(post.Eye, FieldOfView).Wait();
                    Upload();
                    Screenshot[] shown = LookAround(eye, post);
                    // Counted over all directions together, since a single one may have nothing to
                    // leave out.
                    bool isLess = shown.Sum(shot => shot.DrawCalls) < whole.Sum(shot => shot.DrawCalls);
                    Assert.True(isLess || scene == SceneID.ARMap01, "All was drawn."); // That place is one hall.
                    for (int i = 0; i < Directions; i++)
                    {
                        // Difference is a share of the picture, turned into pixels here: at
                        // 921,600 pixels, the limit of 50 is a share of about 0.00005.
                        double different = whole[i].Difference(shown[i]) * whole[i].Width * whole[i].Height;
                        output.WriteLine($"{plan.Name}, post {number + 1}, direction {i}: {different:0} pixels differ");
                        // Faults are gathered instead of asserted at once, so that each bad
                        // direction leaves its pair of pictures and the remaining posts are still
                        // looked at.
                        if (different >= MostPixels)
                        {
                            string name = Path.Combine(Studio.Folder, $"outlook-{plan.Name}-{number + 1}-{i}");
                            whole[i].Save($"{name}-whole.png");
                            shown[i].Save($"{name}-shown.png");
                            faults.Add($"Post {number + 1}, direction {i}: {different:0} pixels differ.");
                        }
                    }
                }
            },
            quality: Quality.Low
        );
        Assert.Empty(faults);
    }

    /// <summary>Its mission's fog decides how fine far things are.</summary>
    [PictureFact]
    public void A_battle_looks_as_if_everything_were_drawn() =>
        Studio.Shot(
            "outlook-battle",
            () =>
            {
                HudTests.StartBattle(1110);
                Run.Current.StepFor(1f);
                Clock.IsPaused = true;
                Find.All<UILoadingController>().Single().On = false; // It sets the cover in each frame.
                Outlook.Prepare(VSystem.instance.player!.Object.Position, FieldOfView).Wait(); // What the battle began.
                Upload();
                // Taken first, because DrawEverything then discards what Prepare has found.
                Screenshot shown = Studio.Draw(0f);
                DrawEverything();
                Screenshot whole = Studio.Draw(0f);
                Assert.True(shown.DrawCalls < whole.DrawCalls, "All was drawn.");
                Assert.InRange(whole.Difference(shown) * whole.Width * whole.Height, 0, MostPixels);
            },
            quality: Quality.Low
        );

    /// <summary>Who lowers the quality in a battle wants it faster at once.</summary>
    [PictureFact]
    public void A_hidden_box_is_left_out_whatever_the_quality_changes_to() =>
        Studio.Shot(
            "outlook-box",
            () =>
            {
                Camera eye = StudioLight.Build(4f, 0.8f);
                DrawingTests.AddBar(new Vector3(0f, 0.8f, 2f), new Vector3(8f), Color.Red);
                // It lies beyond the bar, at z 6 against z 2, and is the one thing that should be
                // left out.
                DrawingTests.AddBox(new Vector3(0f, 0.8f, 6f), Color.Black);
                Array.ForEach([.. Find.All<MeshRenderer>()], renderer => renderer.IsStill = true);
                // The plain count has to come first: it prepares nothing, and would otherwise
                // inherit what the second call left out.
                int[] whole = DrawCalls(() => Task.CompletedTask),
                    shown = DrawCalls(() => Outlook.Prepare(eye.Object.Position, eye.FieldOfView));
                // Exactly one draw fewer in each quality: counts of 9 and 7 would have to become 8
                // and 6.
                Assert.Equal(whole.Select(calls => calls - 1), shown);
            },
            quality: Quality.Low
        );

    /// <summary>From now on.</summary>
    private static void DrawEverything()
    {
        // Switching one still renderer off and on is enough to bring all of them back, and leaves
        // that renderer as it was. First throws if the scene has no still renderer.
        MeshRenderer one = Find.All<MeshRenderer>().First(renderer => renderer.IsStill);
        one.On = false;
        one.On = true;
    }

    /// <summary>
    /// All at once, as behind the loading screen. Then one frame more: the last one decides how finely rain and smoke are drawn.
    /// </summary>
    private static void Upload()
    {
        Renderer.IsSceneCovered = true;
        Studio.Draw(0f);
        Renderer.IsSceneCovered = false;
        Studio.Draw(0f);
    }

    /// <summary>
    /// Counts the draw calls in High, then in Low. The change of quality must have finished before
    /// the preparation runs, and Upload before the counted frame. The spread runs the query at
    /// once, so both counts are complete on return.
    /// </summary>
    private static int[] DrawCalls(Func<Task> prepare) =>
        [
            .. ((Quality[])[Quality.High, Quality.Low]).Select(quality =>
            {
                Renderer.IsOn = true;
                Renderer.ChangeQuality(quality);
                Assert.True(Run.Current.StepUntil(() => !Renderer.IsQualityChanging, 60f));
                prepare().Wait();
                Upload();
                return Studio.Draw(0f).DrawCalls;
            }),
        ];

    private static Screenshot[] LookAround(Camera eye, Post post) =>
        [
            .. Enumerable
                .Range(0, Directions)
                .Select(i =>
                {
                    // Steps of 45 degrees from the post's yaw close the circle, and odd directions
                    // are tilted by 10 degrees: direction 3 has a pitch of 10 and a yaw 135
                    // degrees further on.
                    eye.Object.LocalAngles = new Vector3(i % 2 * 10f, post.Yaw + i * 360f / Directions, 0f);
                    return Studio.Draw(0f);
                }),
        ];
}
