/*
 * Checks how particles move, land, are emitted and end, and which decals give way when room runs
 * out. Most cases drive one system by hand through Emit or Play and let time pass with the run's
 * steps; two go through Decals, which finds its own systems. xUnit makes a new instance for each
 * case, so no particles carry over.
 */
using System.Numerics;

namespace SableFen.Engine.Tests.Drawing;

public sealed class ParticleTests : IDisposable
{
    /// <summary>
    /// Stands before the system because field initializers run in this order, and the system's
    /// object is to be made within a run. It is not readonly, since one test replaces it.
    /// </summary>
    private Run run = new();
    private readonly ParticleSystem system = new SceneObject("dust").Add<ParticleSystem>();

    public void Dispose() => run.Dispose();

    [Fact]
    public void Particles_fly_can_be_steered_and_end()
    {
        system.Emit(Vector3.Zero, new Vector3(2f, 0f, 0f), 0.1f, 1f, Color.Red);
        run.StepFor(0.5f);
        // 2 units a second for 0.5 s.
        Assert.Equal(1f, system.Particles[0].Position.X, 0.05f);

        // Written straight into the element, so Particles must give the live particles and not a
        // copy.
        system.Particles[0].Velocity = new Vector3(0f, 4f, 0f);
        run.StepFor(0.25f);
        Assert.Equal(1f, system.Particles[0].Position.Y, 0.1f);
        Assert.True(system.IsAlive);

        // 0.5 + 0.25 + 0.3 = 1.05 s, just past the life of 1 s.
        run.StepFor(0.3f);
        Assert.False(system.IsAlive);
    }

    /// <summary>Rough ground stands higher than the collider on which a blast bursts. However short the frames, what it tears out flies.</summary>
    [Theory]
    [InlineData(1f / 60f)]
    [InlineData(1f / 1000f)]
    public void Pieces_fly_up_out_of_the_ground_and_lie_on_it(float frame)
    {
        const float Ground = 0.06f;
        system.Ground = Ground;
        system.Acceleration = new Vector3(0f, -9.81f, 0f);
        // It starts 0.06 below the ground. In a frame of 1/1000 s it rises only 0.003, so it is
        // still below after the first step and must not be taken for landed.
        system.Emit(Vector3.Zero, new Vector3(0f, 3f, 0f), 0.1f, 9f, Color.Red);
        float highest = 0f;
        for (float passed = 0f; passed < 3f; passed += frame)
        {
            run.Step(frame);
            highest = MathF.Max(highest, system.Particles[0].Position.Y);
        }

        // The peak is 3² / (2 · 9.81) = 0.46 above the start. Lifting the piece to the ground
        // first would give 0.52 and fail. It is down again well within the 3 s.
        Assert.Equal((0.45f, Ground), (highest, system.Particles[0].Position.Y), (a, b) =>
            MathF.Abs(a.Item1 - b.Item1) < 0.05f && MathF.Abs(a.Item2 - b.Item2) < 0.005f
        );
    }

    [Fact]
    public void Playing_emits_at_its_rate_until_its_time_is_over()
    {
        system.Burst = 5;
        system.Rate = 20f;
        system.Duration = 0.5f;
        system.StartLife = 10f;
        system.Play();
        Assert.Equal(5, system.Particles.Length);
        run.StepFor(1f);
        // The burst of 5 and 20 a second for 0.5 s make 15, give or take one for the frames. The
        // life of 10 s keeps them all in the count.
        Assert.InRange(system.Particles.Length, 14, 16);
        Assert.False(system.IsPlaying);

        system.Loops = true;
        system.Play();
        // Twice the duration, so only a looping system is still playing.
        run.StepFor(1f);
        Assert.True(system.IsPlaying);
        system.Stop();
        system.Clear();
        Assert.False(system.IsAlive);
    }

    [Fact]
    public void Old_decals_are_replaced_by_new_ones()
    {
        for (int i = 0; i < 200; i++)
        {
            Decals.Add(Texture.White, new Vector3(i, 0f, 0f), Vector3.UnitY, 0.1f, 1000f + i);
        }

        ParticleSystem marks = Find.Named("Decals")!.Get<ParticleSystem>()!;
        Assert.Equal(80, marks.Particles.Length);
        foreach (Particle mark in marks.Particles)
        {
            // X is the order of arrival: of the marks 0 to 199, the last 80 begin at 120.
            Assert.True(mark.Position.X >= 120f);
        }
    }

    [Fact]
    public void Decals_that_nobody_sees_go_first()
    {
        // The camera stands at the origin and looks along +Z, so the mark at -5 is behind it.
        new SceneObject("Camera").Add<Camera>();
        (system.IsDecal, system.MaxCount) = (true, 3);
        foreach (float z in (float[])[5f, -5f, 6f, 7f])
        {
            run.StepFor(1f);
            system.Emit(new Vector3(0f, 0f, z), default, 0.1f, 99f, Color.White);
        }

        // The fourth mark exceeds the limit of 3. The one at 5 is the oldest, yet the unseen one
        // at -5 goes.
        Assert.Equal([5f, 6f, 7f], system.Particles.ToArray().Select(mark => mark.Position.Z).Order());
    }

    /// <summary>Soot that fades before the player's eyes looks like a fault. Frost does melt.</summary>
    [Fact]
    public void A_decal_goes_when_nobody_looks()
    {
        SceneObject eye = new SceneObject("Camera").Add<Camera>().Object;
        foreach (bool melts in (bool[])[false, true])
        {
            Decals.Add(Texture.White, Vector3.UnitZ * 5f, Vector3.UnitY, 1f, 10f, melts: melts);
        }

        int Left(float seconds)
        {
            run.StepFor(seconds);
            return Find.All<ParticleSystem>().Sum(marks => marks.Particles.Length);
        }

        // The waits run from left to right and add up to 9, 12 and 42 s. Both marks have a life of
        // 10 s: the melting one ends on time, the other stays for as long as it is in view.
        Assert.Equal([2, 1, 1], [Left(9f), Left(3f), Left(30f)]);
        eye.LocalAngles = new Vector3(0f, 180f, 0f);
        // Turned away, the camera no longer sees the overdue mark, which goes at once.
        Assert.Equal(0, Left(0.1f));
    }

    /// <summary>Else a burst would run into one dark blot.</summary>
    [Fact]
    public void A_decal_keeps_its_room_on_its_own_side()
    {
        (system.IsDecal, system.Spacing) = (true, 0.5f);
        foreach (
            (float x, Vector3 facing) in ((float, Vector3)[])
                [(0f, Vector3.UnitY), (0.09f, Vector3.UnitY), (0.11f, Vector3.UnitY), (0f, Vector3.UnitX)]
        )
        {
            run.StepFor(1f);
            Vector3 place = Vector3.UnitX * x;
            system.Emit(
                new Particle
                {
                    Position = place,
                    Facing = facing,
                    Size = 0.2f,
                    Life = 9f,
                }
            );
        }

        // The room is 0.5 · 0.2 = 0.1. The mark at 0.09 falls within it and only renews the first,
        // which keeps its place, or 0.11 would be too near as well. The last shares the place but
        // faces another way, so it counts.
        Assert.Equal(3, system.Particles.Length);
        Assert.InRange(system.Particles[0].Age, 1.9f, 2.1f); // As if the second had just struck.
    }

    [Fact]
    public void What_was_played_before_changes_no_particle()
    {
        system.Emit(3);
        Particle[] first = system.Particles.ToArray();
        // The old run ends before the new one begins, and the field takes the new one so that
        // Dispose ends it.
        run.Dispose();
        run = new Run();
        ParticleSystem same = new SceneObject("dust").Add<ParticleSystem>(),
            next = new SceneObject("dust").Add<ParticleSystem>();
        same.Emit(3);
        next.Emit(3);
        Assert.Equal(first, same.Particles.ToArray());
        // Both systems have the same name and differ only in which was made first, so that order
        // must change what they emit.
        Assert.NotEqual(first, next.Particles.ToArray());
    }
}
