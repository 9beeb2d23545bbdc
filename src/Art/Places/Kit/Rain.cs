/*
 * Hangs a looping emitter of falling streaks at a fixed height over its parent, whatever the Y of
 * the given place, then ages a first batch by hand so that the rain is already under way when it
 * appears.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A thin rain over a part of a place.</summary>
internal static class Rain
{
    /// <summary>
    /// Seconds comes to about 0.79, in which a drop of mean speed falls from High to the parent's
    /// level.
    /// </summary>
    private const float High = 7.5f,
        Speed = 9.5f,
        Seconds = High / Speed;

    /// <param name="size">Across and along, in metres.</param>
    public static void Instantiate(SceneObject parent, Vector3 place, Vector2 size)
    {
        var cloud = new SceneObject("Rain", parent)
        {
            LocalPosition = place with { Y = High },
            LocalRotation = Angles.LookRotation(new Vector3(0.08f, -1f, -0.05f)),
        };
        ParticleSystem drops = cloud.Add<ParticleSystem>(rain =>
        {
            rain.Loops = true;
            rain.PlaysOnEnable = true;
            rain.Rate = 260f;
            rain.MaxCount = 260;
            rain.StartLife = Seconds;
            rain.StartSpeed = (Speed * 0.9f, Speed * 1.1f);
            rain.StartSize = (0.010f, 0.016f);
            rain.Cone = 1.5f;
            rain.Streak = 0.045f;
            rain.Box = new Vector3(size.X, size.Y, 0.5f);
            rain.StartColor = new Color(0.72f, 0.82f, 0.86f, 0.34f);
            rain.EndColor = Color.White;
        });
        // At 260 drops a second and 0.79 seconds of life about 205 are in the air, so 200 start
        // near the steady state.
        drops.Emit(200);
        foreach (ref Particle drop in drops.Particles)
        {
            // Age and position must move together; otherwise the batch would fall as one sheet.
            drop.Age = Rng.OfLooks.Value() * Seconds;
            drop.Position += drop.Velocity * drop.Age;
        }
    }
}
