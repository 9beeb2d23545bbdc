using System.Globalization;

namespace SableFen.Benchmarks;

/// <summary>How a loading's bar moves: it should only grow, never stand still for long, and not jump to its end.</summary>
internal sealed class BarWatch
{
    private const double Least = 0.005;

    private double length = -1,
        jump;
    private TimeSpan since,
        standstill;

    /// <summary>How often it became shorter.</summary>
    public int Falls { get; private set; }

    /// <param name="seen">The lit share of the bar.</param>
    public void See(TimeSpan now, double seen)
    {
        if (length < 0 && seen >= Least)
        {
            return; // The screen before it still shows.
        }

        if (length < 0 || Math.Abs(seen - length) >= Least)
        {
            Falls += seen < length ? 1 : 0;
            jump = Math.Max(jump, seen - Math.Max(0, length));
            (length, since) = (seen, now);
        }

        standstill = TimeSpan.FromTicks(Math.Max(standstill.Ticks, (now - since).Ticks));
    }

    public override string ToString() =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"the bar fell back {Falls} times, stood still for {standstill.TotalSeconds:0.0} s and jumped by {jump:P0} at most"
        );
}
