using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>A jolt of radial blur that dies away: the pressure of a shock wave.</summary>
public sealed class ScreenPulse : Component
{
    private const float Seconds = 0.3f;

    private GD_IE_RadialBlurFilter? filter;

    public void Play()
    {
        filter ??= Object.Add<GD_IE_RadialBlurFilter>();
        filter.SampleDist = 1f;
        filter.On = true;
    }

    protected override void Step()
    {
        if (filter is { On: true })
        {
            filter.SampleDist -= Clock.Delta / Seconds;
            filter.On = filter.SampleDist > 0f;
        }
    }

    protected override void Disabled() => filter?.On = false;
}
