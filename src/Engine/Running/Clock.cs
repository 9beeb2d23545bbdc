namespace SableFen.Engine;

/// <summary>The clocks of the current run.</summary>
public static class Clock
{
    /// <summary>Seconds of game time since the run began. Stands still at scale 0.</summary>
    public static float Time => (float)State.Time;

    /// <summary>Game seconds that this frame lasts.</summary>
    public static float Delta => State.Delta;

    /// <summary>Real seconds since the run began.</summary>
    public static double RealTime => State.RealTime;

    /// <summary>The same without those in which the computer slept.</summary>
    public static double AwakeTime => State.AwakeTime;

    /// <summary>Real seconds that this frame lasts, whatever the scale.</summary>
    public static float RealDelta => State.RealDelta;

    /// <summary>
    /// Real seconds of this frame in which the player can have seen something. Nobody sees a screen while it is being made, so a slow
    /// frame counts only up to the limit of <see cref="Delta"/>.
    /// </summary>
    public static float SeenDelta => MathF.Min(State.RealDelta, ClockState.MaxDelta);

    /// <summary>Like <see cref="Delta"/>, but without its limit for slow frames: for waits that are counted beside a real clock.</summary>
    public static float WholeDelta => State.RealDelta * State.Scale;

    public static int Frame => State.Frame;

    /// <summary>How fast game time passes now: 1 is real, 0 stands still.</summary>
    public static float Scale => State.Scale;

    /// <summary>How fast it passes while it is not paused. Below 1 in slow motion.</summary>
    public static float Speed
    {
        get => State.Speed;
        set => State.Speed = Math.Max(0f, value);
    }

    /// <summary>Game time stands still, and then goes on at <see cref="Speed"/>.</summary>
    public static bool IsPaused
    {
        get => State.IsPaused;
        set => State.IsPaused = value;
    }

    /// <summary>Game seconds between two fixed steps.</summary>
    public static float FixedDelta
    {
        get => State.FixedDelta;
        set => State.FixedDelta = Math.Clamp(value, 0.001f, 0.5f);
    }

    /// <summary>How much of the time to the next fixed step has passed, from 0 to 1.</summary>
    internal static float StepShare => State.StepShare;

    /// <summary>The device's date and time.</summary>
    public static DateTime Now => State.Now;

    public static DateTime UtcNow => State.UtcNow;

    /// <summary>No pause and no slow motion any more, whoever has asked for them.</summary>
    public static void Normalize() => State.Normalize();

    private static ClockState State => Run.Current.Clock;
}

internal sealed class ClockState(RunSettings settings)
{
    /// <summary>A frame never counts for more, or one slow frame would throw everybody through a wall.</summary>
    public const float MaxDelta = 0.1f;

    private double fixedAccumulator;

    public double Time { get; private set; }
    public double RealTime { get; private set; }
    public double AwakeTime { get; private set; }
    public float Delta { get; private set; }
    public float RealDelta { get; private set; }
    public int Frame { get; private set; }
    public float Speed { get; set; } = 1f;
    public bool IsPaused { get; set; }
    public float Scale => IsPaused ? 0f : Speed;
    public float FixedDelta { get; set; } = 0.02f;
    public float StepShare => Math.Clamp((float)fixedAccumulator / FixedDelta, 0f, 1f);
    public DateTime Now => settings.Headless ? settings.StartDate.AddSeconds(RealTime) : DateTime.Now;
    public DateTime UtcNow => settings.Headless ? DateTime.SpecifyKind(Now - settings.Zone, DateTimeKind.Utc) : DateTime.UtcNow;

    public void Normalize() => (IsPaused, Speed) = (false, 1f);

    public void BeginFrame(float seconds)
    {
        Frame++;
        RealDelta = seconds;
        RealTime += seconds;
        AwakeTime += seconds;
        Delta = Math.Min(seconds, MaxDelta) * Scale;
        Time += Delta;
        fixedAccumulator += Delta;
    }

    /// <summary>Between two frames: real time passes, and nothing moves by it.</summary>
    public void Sleep(double seconds) => RealTime += seconds;

    public bool TakeFixedStep()
    {
        if (fixedAccumulator < FixedDelta)
        {
            return false;
        }

        fixedAccumulator -= FixedDelta;
        return true;
    }
}
