using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>Lets a countdown write its text, or a screen look around, once a second and not in every frame.</summary>
public struct OncePerSecond
{
    private long? shown;

    /// <summary>True once in each second of real time.</summary>
    public bool IsDue() => IsDue((long)(Clock.RealTime * TimeSpan.TicksPerSecond));

    /// <summary>True when this is another whole second than last time. Below 0 begins with the very end.</summary>
    /// <param name="ticks">What the countdown shows.</param>
    public bool IsDue(long ticks)
    {
        long second = (long)Math.Floor((double)ticks / TimeSpan.TicksPerSecond);
        bool isDue = second != shown;
        shown = second;
        return isDue;
    }
}
