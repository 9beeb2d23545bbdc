using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A bank of fog near the ground: a few large, faint clouds that come and go.</summary>
internal static class Mist
{
    private const int Clouds = 4;
    private const float Seconds = 20f;

    public static void Stand(SceneObject parent, Vector3 place, float size)
    {
        Air air = Air.Current;
        Vector3 light = air.SkyLow.Rgb * (air.Exposure * 1.8f);
        var shown = new Color(MathF.Pow(light.X, 0.4545f), MathF.Pow(light.Y, 0.4545f), MathF.Pow(light.Z, 0.4545f), 0.20f);
        var bank = new SceneObject("Mist", parent) { LocalPosition = place };
        ParticleSystem clouds = bank.Add<ParticleSystem>(system =>
        {
            (system.Texture, system.Cell, system.Cells, system.MaxCount) = (Sheet.Texture, Sheet.Smoke, Sheet.SmokeKinds, Clouds);
            (system.Loops, system.PlaysAtOnce, system.Rate) = (true, true, Clouds / Seconds);
            (system.StartLife, system.StartSpeed, system.StartSize) = (Seconds, (0.05f, 0.25f), (size * 0.7f, size));
            (system.Box, system.Spin, system.Cone) = (new Vector3(size, size * 0.1f, size * 0.6f), (-3f, 3f), 90f);
            (system.StartColor, system.Colors) = (shown, [new Color(1f, 1f, 1f, 0f), Color.White, new Color(1f, 1f, 1f, 0f)]);
        });

        // It has been there for hours.
        clouds.Emit(Clouds - 1);
        for (int i = 0; i < clouds.Particles.Length; i++)
        {
            clouds.Particles[i].Age = Seconds * (i + 0.7f) / Clouds;
        }
    }
}
