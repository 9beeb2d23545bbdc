/*
 * Builds a looping particle system of a few big clouds, then spreads their ages so that the bank
 * looks settled at once. The colour is taken from the current atmosphere a single time, so that
 * must be set before the call.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A bank of fog near the ground: a few large, faint clouds that come and go.</summary>
internal static class Mist
{
    private const int Clouds = 4;
    private const float Seconds = 20f;

    public static void Instantiate(SceneObject parent, Vector3 place, float size)
    {
        Atmosphere atmosphere = Atmosphere.Current;
        Vector3 light = atmosphere.SkyLow.Rgb * (atmosphere.Exposure * 1.8f);
        // Raises linear light to about 1/2.2 for display: 0.5 becomes 0.73.
        var shown = new Color(MathF.Pow(light.X, 0.4545f), MathF.Pow(light.Y, 0.4545f), MathF.Pow(light.Z, 0.4545f), 0.20f);
        var bank = new SceneObject("Mist", parent) { LocalPosition = place };
        ParticleSystem clouds = bank.Add<ParticleSystem>(system =>
        {
            system.Texture = ParticleAtlas.Texture;
            system.Cell = ParticleAtlas.Smoke;
            system.Cells = ParticleAtlas.SmokeKinds;
            system.MaxCount = Clouds;
            system.Loops = true;
            system.PlaysOnEnable = true;
            // One cloud every 5 seconds, each living 20, keeps the number at four.
            system.Rate = Clouds / Seconds;
            system.StartLife = Seconds;
            system.StartSpeed = (0.05f, 0.25f);
            system.StartSize = (size * 0.7f, size);
            system.Box = new Vector3(size, size * 0.1f, size * 0.6f);
            system.Spin = (-3f, 3f);
            system.Cone = 90f;
            system.StartColor = shown;
            // Clear at both ends of life, so no cloud pops in or out.
            system.Colors = [new Color(1f, 1f, 1f, 0f), Color.White, new Color(1f, 1f, 1f, 0f)];
        });

        // It has been there for hours.
        clouds.Emit(Clouds - 1);
        for (int i = 0; i < clouds.Particles.Length; i++)
        {
            // Three clouds get ages of 3.5, 8.5 and 13.5 seconds, and so fade out in turn, not
            // together.
            clouds.Particles[i].Age = Seconds * (i + 0.7f) / Clouds;
        }
    }
}
