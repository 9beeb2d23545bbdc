using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A bank of fog near the ground: a few large, faint clouds that come and go.</summary>
public sealed class Mist : Component
{
    private const int Clouds = 5;
    private const float Cycle = 18f;

    private ParticleSystem? clouds;
    private Color color;

    public float Size { get; set; } = 8f;

    internal static void Stand(SceneObject parent, Vector3 place, float size) =>
        new SceneObject("Mist", parent) { LocalPosition = place }.Add<Mist>(bank => bank.Size = size);

    protected override void Created() => clouds = Object.Add<ParticleSystem>(system => system.MaxCount = Clouds);

    protected override void Started()
    {
        Air air = Air.Current;
        Vector3 light = air.SkyLow.Rgb * (air.Exposure * 1.7f);
        color = new Color(MathF.Pow(light.X, 0.4545f), MathF.Pow(light.Y, 0.4545f), MathF.Pow(light.Z, 0.4545f));
        var random = new Random((int)(Object.Position.X * 7f + Object.Position.Z));
        for (int i = 0; i < Clouds; i++)
        {
            clouds!.Emit(new Particle
            {
                Position = Object.Position + new Vector3(random.NextSingle() - 0.5f, (random.NextSingle() - 0.5f) * 0.1f, (random.NextSingle() - 0.5f) * 0.7f) * Size,
                Size = Size * (0.65f + 0.35f * random.NextSingle()), Life = float.MaxValue, Turn = random.NextSingle() * 360f, Spin = 2f * (i % 2) - 1f,
            });
        }

        Breathe();
    }

    protected override void Step() => Breathe();

    /// <summary>Each swells and fades in its own time.</summary>
    private void Breathe()
    {
        int i = 0;
        foreach (ref Particle cloud in clouds!.Particles)
        {
            float phase = (float)(Clock.Time / Cycle + i++ / (double)Clouds) % 1f;
            cloud.Velocity = new Vector3(0.18f * MathF.Sin((phase + 0.25f) * MathF.Tau), 0f, 0f);
            cloud.Color = color.WithAlpha(0.13f * MathF.Sin(phase * MathF.PI));
        }
    }
}
