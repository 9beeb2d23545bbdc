/*
 * Checks the timing, callbacks and end values of the two kinds of tween: components that sit on a
 * scene object, and free-running value tweens. Time passes only through the Run, which steps the
 * frames, so a test sets up a tween, steps some seconds and reads the value. Callbacks write into
 * the shared list heard, which shows how often and for whom they came.
 */
using System.Numerics;

namespace SableFen.Engine.Tests.Widgets;

public sealed class TweenTests : IDisposable
{
    private readonly Run run = new();
    private readonly List<string> heard = [];

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_tween_waits_moves_ends_once_and_plays_back()
    {
        var thing = new SceneObject("thing");
        TweenPosition tween = Tween.Of<TweenPosition>(thing);
        tween.From = Vector3.Zero;
        tween.To = new Vector3(100f, 0f, 0f);
        tween.Delay = 0.5f;
        tween.Duration = 1f;
        tween.Ended = () => heard.Add("old");
        tween.ResetToBeginning();
        tween.PlayForward();
        // Half a second of delay and half of the movement's one second: the thing is halfway.
        run.StepFor(1f);
        Assert.Equal(50f, thing.LocalPosition.X, 0);
        // Only the callback set when the tween ends is called, so the earlier "old" is never
        // heard.
        tween.Ended = () => heard.Add("end");
        run.StepFor(2f);
        Assert.Equal(100f, thing.LocalPosition.X);
        Assert.Equal(["end"], heard);
        Assert.False(tween.IsPlaying);

        tween.PlayBack();
        run.StepFor(0.5f);
        // Halfway after only half a second, so the delay is not waited for on the way back.
        Assert.Equal(50f, thing.LocalPosition.X, 0);
        run.StepFor(2f);
        Assert.Equal(0f, thing.LocalPosition.X);
        Assert.Equal(2, heard.Count);
        // An object has one tween of a kind: asking again gives the same one instead of adding a
        // second.
        Assert.Same(tween, Tween.Of<TweenPosition>(thing));
    }

    /// <summary>
    /// One pass takes a second. After 2.25 seconds a loop is 0.25 into its third pass; the one that
    /// swings back and forth is on its way down after 1.25, at 0.75, and up again after 2.25.
    /// </summary>
    [Theory]
    [InlineData(TweenStyle.Once, 2.25f, 1f)]
    [InlineData(TweenStyle.Loop, 2.25f, 0.25f)]
    [InlineData(TweenStyle.PingPong, 1.25f, 0.75f)]
    [InlineData(TweenStyle.PingPong, 2.25f, 0.25f)]
    public void Styles(TweenStyle style, float seconds, float alpha)
    {
        Widget widget = new SceneObject("thing").Add<Widget>();
        TweenAlpha tween = widget.Object.Add<TweenAlpha>(made =>
        {
            made.From = 0f;
            made.To = 1f;
            made.Style = style;
        });
        run.StepFor(seconds);
        Assert.Equal(alpha, widget.Alpha, 1);
        Assert.Equal(style != TweenStyle.Once, tween.IsPlaying);
    }

    [Fact]
    public void Groups_play_together_and_time_may_stand_still()
    {
        var parent = new SceneObject("parent");
        foreach (int group in (int[])[1, 1, 2])
        {
            new SceneObject("child", parent).Add<TweenScale>(tween =>
            {
                // Switched off at first, so that they wait for PlayAll and its group number.
                tween.On = false;
                tween.Group = group;
                tween.From = Vector3.Zero;
                tween.EndMethod = "Done";
                tween.EndTarget = parent;
                tween.IsRealTime = group == 1;
            });
        }

        parent.Add<Listener>().Heard = heard;
        Clock.IsPaused = true;
        Tween.PlayAll(parent, 1);
        Tween.PlayAll(parent, 2);
        run.StepFor(1.1f);
        Assert.Equal(["done", "done"], heard);
        // The third child does not use real time, so with the clock paused it stays at its start,
        // and only the two of group 1 report their end.
        Assert.Equal(0f, parent.Children[2].LocalScale.X);
    }

    [Fact]
    public void Killed_values_stay_and_completed_ones_arrive()
    {
        float value = 0f;
        ValueTween killed = ValueTween.Run(0f, 10f, 1f, now => value = now, Ease.Linear).Then(() => heard.Add("killed"));
        run.StepFor(0.5f);
        killed.Kill();
        run.StepFor(1f);
        // A killed tween leaves the value where it was, half of 10, and its callback is not
        // called.
        Assert.Equal(5f, value, 0);

        ValueTween completed = ValueTween.Run(0f, 10f, 1f, now => value = now).Then(() => heard.Add("completed"));
        completed.Complete();
        // The second call must change nothing: "completed" is heard once.
        completed.Complete();
        run.StepFor(2f);
        Assert.Equal(10f, value);

        var thing = new SceneObject("gone");
        ValueTween.Move(thing, Vector3.One, 1f).Then(() => heard.Add("gone"));
        // Even a movement of no length must not report its end, as its object is destroyed before
        // a frame runs.
        ValueTween.Move(thing, Vector3.One, 0f).Then(() => heard.Add("gone in its last frame"));
        thing.DestroyNow();
        run.StepFor(2f);
        Assert.Equal(["completed"], heard);
    }

    [Fact]
    public void Every_ease_begins_at_0_and_ends_at_1()
    {
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0f, ease.At(0f), 3);
            Assert.Equal(1f, ease.At(1f), 3);
        }
    }

    private sealed class Listener : Component
    {
        public List<string> Heard { get; set; } = [];

        private void Done() => Heard.Add("done");
    }
}
