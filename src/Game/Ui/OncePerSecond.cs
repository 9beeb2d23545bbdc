namespace SableFen.Game.Ui;

/// <summary>Lets a countdown write its text once a second and not in every frame.</summary>
public struct OncePerSecond
{
    private long? shown;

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
