/*
 * Describes a stream of drifting specks and, in Instantiate, turns it into a looping particle
 * system whose object faces along Velocity. The system starts full, with specks already spread
 * along their way.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Specks that drift through a box for ever: ash, spores, bubbles.</summary>
/// <param name="Velocity">Metres a second.</param>
/// <param name="Box">Where they start: across their direction, twice, then along it.</param>
public sealed record Motes(Vector3 Centre, Vector3 Box, Vector3 Velocity, Color Color, float Size, int Count)
{
    public float Seconds { get; init; } = 6f;
    public bool Glows { get; init; }

    internal void Instantiate(SceneObject parent)
    {
        ParticleSystem specks = new SceneObject("Motes", parent) { LocalPosition = Centre, LocalRotation = Angles.LookRotation(Velocity) }.Add<ParticleSystem>(
            system =>
            {
                system.Loops = system.PlaysOnEnable = true;
                system.IsAdditive = Glows;
                // Births balance deaths: 60 specks living 6 seconds need 10 a second. Seconds must
                // therefore be above zero.
                system.Rate = Count / Seconds;
                system.MaxCount = Count;
                system.StartLife = Seconds;
                system.StartSpeed = (Velocity.Length() * 0.6f, Velocity.Length());
                system.StartSize = (Size * 0.5f, Size);
                system.Cone = 14f;
                system.Box = Box;
                system.StartColor = Color;
                system.Colors = [new Color(1f, 1f, 1f, 0f), Color.White, Color.White, Color.White, new Color(1f, 1f, 1f, 0f)];
            }
        );
        specks.Emit(Count);
        // By reference, so that the changes reach the particles themselves and not copies.
        foreach (ref Particle speck in specks.Particles)
        {
            speck.Age = Rng.OfLooks.Value() * Seconds;
            // Age alone would leave them all in the starting box; at 0.5 metres a second, one aged
            // 4 seconds moves 2 metres on.
            speck.Position += speck.Velocity * speck.Age;
        }
    }
}
