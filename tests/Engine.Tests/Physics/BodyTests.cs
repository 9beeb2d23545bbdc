/*
 * Runs rigid bodies through simulated time and checks where they end up: falling, resting, pushed,
 * slowed, held, thrown and heaped. The tests build their scenes with `Floor`, whose top lies at
 * height 0, and `Crate`, a cube of side 1, so a crate at rest has its centre at 0.5. They then
 * step the run held in a field, which `Dispose` ends after each test.
 */
using System.Numerics;

namespace SableFen.Engine.Tests;

public sealed class BodyTests : IDisposable
{
    /// <summary>
    /// Not read-only, because the determinism test swaps in a second run, which `Dispose` then
    /// ends.
    /// </summary>
    private Run run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_thing_falls_on_the_floor_rests_and_falls_on_when_the_floor_goes()
    {
        SceneObject floor = Floor();
        Body body = Crate(new Vector3(0, 3, 0));
        CollisionRecorder witness = body.Object.Add<CollisionRecorder>();
        run.StepFor(3);
        Assert.Equal(0.5f, body.Object.Position.Y, 1);
        Assert.True(body.IsSleeping);
        Assert.Equal("floor", witness.Struck);
        // The crate's centre falls from 3 to 0.5, so it lands at about the root of 2 × 9.81 × 2.5,
        // or 7 metres a second.
        Assert.InRange(witness.Speed, 6f, 7.5f);
        Assert.True(witness.Normal.Y > 0.9f);

        body.AddImpulse(new Vector3(0, 3, 0));
        run.StepFor(0.2f);
        Assert.True(body.Object.Position.Y > 0.6f);
        run.StepFor(4);
        Assert.True(body.IsSleeping);

        // The crate is asleep here, so losing its support has to wake it.
        floor.Get<BoxCollider>()!.On = false;
        run.StepFor(1);
        Assert.True(body.Object.Position.Y < -1);
    }

    /// <summary>What bursts flies apart in the frame in which its pieces were made.</summary>
    [Fact]
    public void The_centre_of_mass_is_known_before_the_first_step()
    {
        Body body = Crate(new Vector3(0, 3, 0));
        body.Object.Get<BoxCollider>()!.Centre = new Vector3(2, 0, 0);
        Assert.Equal(new Vector3(2, 3, 0), body.CentreOfMass);
    }

    [Fact]
    public void Layers_decide_what_stops_a_thing()
    {
        Floor();
        Physics.SetLayerCollision(0, 9, false);
        Body through = Crate(new Vector3(0, 2, 0), layer: 9);
        Body held = Crate(new Vector3(3, 2, 0), layer: 8);
        run.StepFor(1.5f);
        Assert.True(through.Object.Position.Y < -2);
        Assert.Equal(0.5f, held.Object.Position.Y, 1);
    }

    [Fact]
    public void Forces_move_bodies_as_their_mass_says()
    {
        Body light = Crate(new Vector3(0, 0, 0));
        Body heavy = Crate(new Vector3(5, 0, 0));
        heavy.Mass = 4;
        foreach (Body body in (Body[])[light, heavy])
        {
            body.AddForce(new Vector3(0, 0, 100));
        }

        // No step has run yet: the force counts at once for one physics step, 100 × 0.02 / 1 = 2,
        // and for a quarter of that at mass 4.
        Assert.Equal(2f, light.Velocity.Z, 3);
        Assert.Equal(0.5f, heavy.Velocity.Z, 3);

        // A push from the right of its middle, seen from above, turns it: yaw grows to the right.
        light.AddImpulse(new Vector3(0, 0, 1), light.CentreOfMass + new Vector3(-0.5f, 0, 0));
        // The arm (-0.5, 0, 0) crossed with the push (0, 0, 1) gives a turn of +0.5 about Y.
        Assert.True(light.AngularVelocity.Y > 1f);
    }

    /// <summary>Then there are several frames to each physics step.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void In_slow_motion_what_falls_is_seen_to_move_in_every_frame(bool isFigure)
    {
        Func<Vector3> place;
        if (isFigure)
        {
            Armature armature = Dummy.Stand(new Vector3(0, 50, 0));
            new Ragdoll(Dummy.Plan).Start(armature, layer: 0);
            place = () => armature["Root"].Position;
        }
        else
        {
            SceneObject crate = Crate(new Vector3(0, 50, 0)).Object;
            place = () => crate.Position;
        }

        run.StepFor(0.2f);
        // At 60 frames a second a frame now covers 1/300 of a second, so six frames share one
        // physics step of 0.02. Positions must be blended between steps, or most of the drops
        // measured below would be zero.
        Clock.Speed = 0.2f;
        var ways = new List<float>();
        for (int frame = 0; frame < 60; frame++)
        {
            float before = place().Y;
            run.Step();
            ways.Add(before - place().Y);
        }

        // The first step may be one step away; from 2 to 4 metres a second at a fifth of their speed.
        Assert.All(ways.Skip(6), way => Assert.InRange(way, 0.004f, 0.016f));
        Assert.All(ways, way => Assert.InRange(way, 0f, 0.016f));
    }

    [Fact]
    public void A_kinematic_body_waits_until_it_is_released()
    {
        Floor();
        Body door = Crate(new Vector3(0, 4, 0));
        door.IsKinematic = true;
        run.StepFor(0.5f);
        Assert.Equal(4f, door.Object.Position.Y);
        // The place set while the body is kinematic must be the one it falls from, hence the check
        // of X below.
        door.Object.Position = new Vector3(1, 5, 0);
        door.IsKinematic = false;
        door.AddForce(new Vector3(0, 0, 50));
        run.StepFor(2f);
        Assert.Equal(0.5f, door.Object.Position.Y, 1);
        Assert.Equal(1f, door.Object.Position.X, 1);
        Assert.True(door.Object.Position.Z > 0.3f);
    }

    [Fact]
    public void A_fast_thing_does_not_pass_a_thin_wall()
    {
        var wall = new SceneObject("wall") { LocalPosition = new Vector3(0, 0, 5) };
        wall.Add<BoxCollider>(box => box.Size = new Vector3(10, 10, 0.1f));
        Body thrown = new SceneObject("thrown").Add<Body>();
        thrown.Object.Add<SphereCollider>(sphere => sphere.Radius = 0.1f);
        // At this speed a step of 0.02 seconds covers 0.8 metres. At 4.8 the ball reaches to 4.9
        // and has not touched the wall, whose face is at 4.95; a plain next step would put it at
        // 5.6, already behind the wall.
        thrown.Velocity = new Vector3(0, 0, 40);
        run.StepFor(0.5f);
        Assert.True(thrown.Object.Position.Z < 5f);
    }

    [Fact]
    public void The_simulation_is_deterministic()
    {
        string first = Heap();
        // The second run must start the random numbers from the same point as the first, or the
        // crates would be placed elsewhere and the texts would differ.
        run.Dispose();
        run = new Run();
        Assert.Equal(first, Heap());
    }

    private string Heap()
    {
        Floor();
        var crates = new List<Body>();
        for (int i = 0; i < 20; i++)
        {
            crates.Add(Crate(new Vector3(Rng.Range(-1f, 1f), 1 + i, Rng.Range(-1f, 1f))));
        }

        run.StepFor(4);
        return string.Join("\n", crates.Select(crate => $"{crate.Object.Position} {crate.Object.Rotation}"));
    }

    private static SceneObject Floor()
    {
        var floor = new SceneObject("floor") { LocalPosition = new Vector3(0, -0.5f, 0), LocalScale = new Vector3(40, 1, 40) };
        floor.Add<BoxCollider>();
        return floor;
    }

    private static Body Crate(Vector3 place, int layer = 0)
    {
        var crate = new SceneObject("crate") { LocalPosition = place, Layer = layer };
        crate.Add<BoxCollider>();
        return crate.Add<Body>();
    }

    private sealed class CollisionRecorder : Component
    {
        public string? Struck { get; private set; }

        public float Speed { get; private set; }

        public Vector3 Normal { get; private set; }

        protected override void CollisionEntered(Collision collision)
        {
            // Keeps the first contact, so later ones leave the landing values as they were.
            if (Struck == null)
            {
                Struck = collision.Other!.Object.Name;
                Speed = collision.Speed;
                Normal = collision.Normal;
            }
        }
    }
}
