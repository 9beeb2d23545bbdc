/*
 * Checks the calls that objects get when a collider enters, stays in or leaves a trigger. `Put`
 * gives each object a `CallRecorder`, which appends its calls to one string, such as "in:limb
 * stay:limb". The tests change the scene and then call `Step`, which advances the run by the
 * length of one physics step, so the string can be matched with the steps taken.
 */
using System.Numerics;

namespace SableFen.Engine.Tests;

public sealed class TriggerTests : IDisposable
{
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void Both_sides_get_enter_stay_and_exit_once_each()
    {
        (SceneObject zone, CallRecorder zoneDiary) = Put("zone", 0);
        zone.Add<BoxCollider>(box =>
        {
            box.Size = new Vector3(2);
            box.IsTrigger = true;
        });
        (SceneObject walker, CallRecorder walkerDiary) = Put("walker", 5);
        walker.Add<Body>(body => body.IsKinematic = true);
        // The collider sits on a child of the body: the zone is told of the limb, while the
        // walker, which carries the body, gets the calls about the zone.
        var limb = new SceneObject("limb", walker);
        limb.Add<SphereCollider>();

        Step();
        // The limb's sphere now reaches from 0.5 to 1.5, into the zone that ends at 1.
        walker.LocalPosition = new Vector3(1, 0, 0);
        Step();
        Step();
        walker.LocalPosition = new Vector3(5, 0, 0);
        Step();
        // One step more than needed, to show that leaving is reported once and not repeated.
        Step();
        Assert.Equal("in:limb stay:limb out:limb", zoneDiary.Text);
        Assert.Equal("in:zone stay:zone out:zone", walkerDiary.Text);

        // Whoever vanishes inside has left, and is reported as long as there is a receiver.
        walker.LocalPosition = default;
        Step();
        walker.Active = false;
        Step();
        Step();
        Assert.EndsWith("in:limb out:limb", zoneDiary.Text);
    }

    [Theory]
    [InlineData(true, true, false, true)]
    [InlineData(false, true, false, false)] // neither has a body
    [InlineData(true, false, false, false)] // the layers do not meet
    [InlineData(true, true, true, false)] // this pair is ignored
    public void Triggers_respect_bodies_layers_and_ignored_pairs(bool hasBody, bool layersMeet, bool ignored, bool expected)
    {
        Physics.SetLayerCollision(5, 7, layersMeet);
        (SceneObject zone, CallRecorder diary) = Put("zone", 0, layer: 5);
        SphereCollider trigger = zone.Add<SphereCollider>(sphere => sphere.IsTrigger = true);
        (SceneObject other, _) = Put("other", 0.2f, layer: 7);
        BoxCollider box = other.Add<BoxCollider>();
        if (hasBody)
        {
            other.Add<Body>(body => body.IsKinematic = true);
        }

        if (ignored)
        {
            Physics.Ignore(trigger, box);
        }

        // The two overlap in all four cases, with centres 0.2 apart, so an empty diary comes from
        // the rule under test and not from the distance.
        Step();
        Assert.Equal(expected, diary.Text != "");
    }

    [Fact]
    public void Changes_at_run_time_count_at_the_next_step()
    {
        (SceneObject zone, CallRecorder diary) = Put("zone", 0);
        SphereCollider sphere = zone.Add<SphereCollider>();
        (SceneObject other, _) = Put("other", 1);
        other.Add<SphereCollider>();
        other.Add<Body>(body => body.IsKinematic = true);
        Step();
        Assert.Equal("", diary.Text);
        // With both radii 0.5 and the centres 1 apart the spheres just touch, which counts as
        // inside. A radius of 0.2 ends that (0.7 < 1) and 0.8 restores it (1.3 > 1).
        sphere.IsTrigger = true;
        Step();
        sphere.Radius = 0.2f;
        Step();
        sphere.Radius = 0.8f;
        Step();
        other.DestroyNow();
        Step();
        Assert.Equal("in:other out:other in:other out:nobody", diary.Text);
    }

    private static (SceneObject, CallRecorder) Put(string name, float x, int layer = 0)
    {
        var thing = new SceneObject(name) { LocalPosition = new Vector3(x, 0, 0), Layer = layer };
        return (thing, thing.Add<CallRecorder>());
    }

    private void Step() => run.Step(Clock.FixedDelta);

    private sealed class CallRecorder : Component
    {
        public string Text { get; private set; } = "";

        protected override void TriggerEntered(Collider other) => Note("in", other);

        protected override void TriggerStays(Collider other) => Note("stay", other);

        protected override void TriggerLeft(Collider other) => Note("out", other);

        /// <summary>
        /// The collider of a destroyed object is still passed when it leaves, so its name is read
        /// only if it exists. `TrimStart` drops the space before the first entry.
        /// </summary>
        private void Note(string what, Collider other) =>
            Text = $"{Text} {what}:{(other.Exists() ? other.Object.Name : "nobody")}".TrimStart();
    }
}
