using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>A jolt of radial blur that dies away: the pressure of a shock wave.</summary>
public sealed class ScreenPulse : Component
{
    private const float Seconds = 0.3f,
        Strength = 0.55f;

    private float left;

    public void Play() => left = Seconds;

    protected override void Step()
    {
        if (left > 0)
        {
            left = MathF.Max(0, left - Clock.Delta);
            ImageEffects.Current.RadialBlur = Strength * left / Seconds;
        }
    }

    protected override void Disabled()
    {
        left = 0;
        ImageEffects.Current.RadialBlur = 0;
    }
}
