/*
 * Plays a TransitionManager through simulated time and scripted keys. The pages are put in its
 * lists directly, run.StepFor lets frames go by, and ShownPage tells which texture is on show. The
 * pause tests share the Clock and the ScriptedPointer. Queued taps are played out with Finish
 * before anything is checked.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Core;

public sealed class TransitionPagesTests : IDisposable
{
    private readonly Run run = new(new RunSettings());

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_splash_page_turns_by_itself_and_a_story_page_waits_for_a_key()
    {
        Texture splash = new(1, 1, new byte[4]),
            story = new(1, 1, new byte[4]);
        TransitionManager layer = new SceneObject("System").Add<TransitionManager>();
        layer.Pages.SplashScreenContents.Add(splash);
        layer.Pages.ClickThroughStory.Add(story);
        // After 3 seconds the splash still stands, and after 3 + 8 = 11 it has given way to the
        // story without a key.
        run.StepFor(3f);
        Assert.Same(splash, layer.ShownPage);
        run.StepFor(8f);
        Assert.Same(story, layer.ShownPage);

        // Space turns the last page, so a moment later nothing is shown, the splash list is empty
        // and the layer is idle.
        ScriptedPointer.Take().Tap(Key.Space);
        run.StepFor(1f);
        Assert.Equal((null, 0, true), (layer.ShownPage, layer.Pages.SplashScreenContents.Count, layer.IsIdle));
    }

    [Fact]
    public void What_is_pressed_over_an_advert_turns_no_page_behind_it()
    {
        Texture story = new(1, 1, new byte[4]);
        TransitionManager layer = new SceneObject("System").Add<TransitionManager>();
        layer.Pages.ClickThroughStory.Add(story);
        layer.ShowStory("");
        run.StepFor(2f);
        SceneObject advert = UiRoot.Create("Advert", depth: 110).Object;
        // The cover lies over the story, so Enter and the click must stop there. The same click
        // turns the page once the advert is destroyed.
        advert.AddCover("Ground", 1f);
        ScriptedPointer hand = ScriptedPointer.Take();
        hand.Tap(Key.Enter);
        hand.Click(Vector2.Zero);
        run.StepFor(2f);
        Assert.Same(story, layer.ShownPage);
        advert.Destroy();
        hand.Click(Vector2.Zero);
        run.StepFor(2f);
        Assert.Null(layer.ShownPage);
    }

    [Theory]
    [InlineData(true, 0f)]
    [InlineData(false, 1f)]
    public void Escape_pauses_and_resumes_only_where_the_scene_asks_for_it(bool detects, float scale)
    {
        new SceneObject("System").Add<TransitionManager>().DetectPauseRequest = detects;
        ScriptedPointer hand = ScriptedPointer.Take();
        // With detection on, the scale goes 0, then 1. With it off, both presses leave it at 1.
        foreach (float expected in (float[])[scale, 1f])
        {
            hand.Tap(Key.Escape);
            hand.Finish();
            Assert.Equal(expected, Clock.Scale);
        }
    }

    [Theory]
    [InlineData(Key.Pause)]
    [InlineData(Key.Menu)]
    public void A_menu_takes_the_place_of_the_pause_picture(Key key)
    {
        TransitionManager transitions = new SceneObject("System").Add<TransitionManager>();
        transitions.DetectPauseRequest = true;
        int shown = 0;
        transitions.PauseMenu += () => shown++;
        ScriptedPointer hand = ScriptedPointer.Take();
        hand.Tap(key);
        // A second press of the same key leaves the game paused, unlike Escape above, which
        // resumes it.
        hand.Tap(key);
        hand.Finish();
        Assert.True(transitions.gamePaused && shown > 0);
        Assert.Null(Find.Named("Pause texture"));
    }
}
