using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>The game's names for the clocks.</summary>
public static class TimeScaleManager
{
    public static float ScaleDeltaTime => Clock.Delta;

    public static float UnScaleDeltaTime => Clock.RealDelta;

    public static float FixedDeltaTime
    {
        get => Clock.FixedDelta;
        set => Clock.FixedDelta = value;
    }

    public static float ScaledTime => Clock.Time;

    public static float UnScaledTime => (float)Clock.RealTime;

    public static float TimeScale => Clock.Scale;
}
