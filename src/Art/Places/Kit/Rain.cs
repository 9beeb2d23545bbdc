using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A thin rain over a part of a place.</summary>
internal static class Rain
{
    private const float High = 7.5f, Speed = 9.5f, Seconds = High / Speed;

    /// <param name="size">Across and along, in metres.</param>
    public static void Stand(SceneObject parent, Vector3 place, Vector2 size)
    {
        var cloud = new SceneObject("Rain", parent) { LocalPosition = place with { Y = High }, LocalRotation = Angles.Looking(new Vector3(0.08f, -1f, -0.05f)) };
        ParticleSystem drops = cloud.Add<ParticleSystem>(rain =>
        {
            (rain.Loops, rain.PlaysAtOnce, rain.Rate, rain.MaxCount) = (true, true, 260f, 260);
            (rain.StartLife, rain.StartSpeed, rain.StartSize) = (Seconds, (Speed * 0.9f, Speed * 1.1f), (0.010f, 0.016f));
            (rain.Cone, rain.Streak, rain.Box) = (1.5f, 0.045f, new Vector3(size.X, size.Y, 0.5f));
            (rain.StartColor, rain.EndColor) = (new Color(0.72f, 0.82f, 0.86f, 0.34f), Color.White);
        });
        drops.Emit(200);
        foreach (ref Particle drop in drops.Particles)
        {
            drop.Age = Random.Shared.NextSingle() * Seconds;
            drop.Position += drop.Velocity * drop.Age;
        }
    }
}
