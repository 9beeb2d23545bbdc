/*
 * Checks the promises that scene objects and components make: the order of their calls, templates,
 * visibility, poses and what happens on errors. Most of it is seen through small components at the
 * end, which write down what is called on them. Adding a component calls Created and Enabled at
 * once, while the rest happens in run.Step or when a switch is changed.
 */
using System.Numerics;

namespace SableFen.Engine.Tests.Objects;

public sealed class LifeCycleTests : IDisposable
{
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_component_lives_in_the_promised_order()
    {
        var thing = new SceneObject("thing");
        CallRecorder diary = thing.Add<CallRecorder>();
        Assert.Equal("created enabled", diary.Text);

        run.Step();
        thing.Active = false;
        run.Step();
        thing.Active = true;
        run.Step();
        // Destroy only marks the object. In the step that follows it still gets its step and late
        // calls, and after them it is disabled and destroyed.
        thing.Destroy();
        Assert.True(thing.Exists());
        run.Step();

        // While the object was off the second step left no trace, and started comes only once
        // although it was enabled twice.
        Assert.Equal("created enabled started step late disabled enabled step late step late disabled destroyed", diary.Text);
        Assert.False(thing.Exists());
        Assert.False(diary.Exists());
    }

    [Fact]
    public void A_template_wakes_only_when_fully_built()
    {
        SceneObject copy = Templates.Create("Test/Pair")!;
        Assert.Equal("pair(Clone)", copy.Name);
        // BuildPair adds the seeker before the child exists. It can see the child only if Created
        // waits until the whole template is built.
        Assert.Equal("child", copy.Get<Seeker>()!.Seen);
        Assert.Null(Templates.Create("Test/Nowhere"));
    }

    [Fact]
    public void Hidden_parents_hide_children_without_touching_their_own_switch()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent);
        CallRecorder diary = child.Add<CallRecorder>();
        parent.Active = false;
        Assert.True(child.Active);
        Assert.False(child.ActiveInScene);
        Assert.EndsWith("disabled", diary.Text);
        child.SetParent(null);
        Assert.EndsWith("enabled", diary.Text);
    }

    [Fact]
    public void Poses_pass_down_and_survive_a_change_of_parent()
    {
        var parent = new SceneObject("parent") { LocalPosition = new Vector3(1, 0, 0), LocalAngles = new Vector3(0, 90, 0) };
        var child = new SceneObject("child", parent) { LocalPosition = new Vector3(0, 0, 2) };
        // A turn of 90 degrees takes the child's 2 along Z to 2 along X, and with the parent's 1
        // that makes 3.
        Assert.True(Vector3.Distance(new Vector3(3, 0, 0), child.Position) < 1e-5f);

        child.SetParent(null);
        Assert.True(Vector3.Distance(new Vector3(3, 0, 0), child.Position) < 1e-5f);
        Assert.Equal(90f, child.WorldAngles.Y, 3);

        parent.LocalScale = new Vector3(0);
        child.SetParent(parent, keepPose: false);
        // A scale of 0 cannot be undone, yet the result must not become infinite or NaN.
        Assert.True(float.IsFinite(parent.ToLocal(Vector3.One).X));
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(350, 20, 0)]
    [InlineData(45, 270, 30)]
    [InlineData(10, 180, 355)]
    public void Angles_read_back_from_0_to_360(float pitch, float yaw, float roll)
    {
        // The way through a rotation and back must keep the range: 350 has to return as 350 and
        // not as -10.
        Vector3 back = Angles.From(Angles.ToRotation(pitch, yaw, roll));
        Assert.Equal(pitch, back.X, 2);
        Assert.Equal(yaw, back.Y, 2);
        Assert.Equal(roll, back.Z, 2);
    }

    [Fact]
    public void An_error_in_one_component_does_not_stop_the_others()
    {
        TestLog.ExpectError("meant to fail");
        // Added before the recorder, so that an error which ended the step would be likely to keep
        // the recorder from its turn.
        new SceneObject("faulty").Add<Faulty>();
        CallRecorder diary = new SceneObject("fine").Add<CallRecorder>();
        run.Step();
        Assert.Contains("step", diary.Text);
    }

    [Fact]
    public void What_does_not_exist_is_named_with_who_asked_for_it()
    {
        Assert.Null(Templates.Create("Test/Nothing"));
        Assert.Null(ObjectPool.Named("pool").Spawn("Test/Nothing else"));
        // The closing quote belongs to the search: without it the warning about "Test/Nothing
        // else" would match too. The name of this method must appear, so Create has to be called
        // from here directly.
        Assert.Contains(TestLog.Warnings, text =>
            text.Contains("Test/Nothing\"") && text.Contains(nameof(What_does_not_exist_is_named_with_who_asked_for_it))
        );
        Assert.Contains(TestLog.Warnings, text => text.Contains("Test/Nothing else\""));
    }

    /// <summary>
    /// Found through the name in its attribute. The order inside matters to the test above: with
    /// the child made first, the seeker would see it even if it woke too early.
    /// </summary>
    [Template("Test/Pair")]
    private static SceneObject BuildPair()
    {
        var pair = new SceneObject("pair");
        pair.Add<Seeker>();
        _ = new SceneObject("child", pair);
        return pair;
    }

    private sealed class Seeker : Component
    {
        public string? Seen { get; private set; }

        /// <summary>
        /// Keeps the name of the first child at this very moment, or null if there is none yet.
        /// </summary>
        protected override void Created() => Seen = Object.Children is [var first, ..] ? first.Name : null;
    }

    private sealed class Faulty : Component
    {
        protected override void Step() => throw new InvalidOperationException("meant to fail");
    }

    /// <summary>
    /// Writes one word for each call it gets, so that a test can compare the whole order as a
    /// single line of text.
    /// </summary>
    private sealed class CallRecorder : Component
    {
        private readonly List<string> lines = [];

        public string Text => string.Join(' ', lines);

        protected override void Created() => lines.Add("created");

        protected override void Enabled() => lines.Add("enabled");

        protected override void Started() => lines.Add("started");

        protected override void Step() => lines.Add("step");

        protected override void LateStep() => lines.Add("late");

        protected override void Disabled() => lines.Add("disabled");

        protected override void Destroyed() => lines.Add("destroyed");
    }
}
