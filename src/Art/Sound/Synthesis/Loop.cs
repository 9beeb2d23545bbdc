namespace SableFen.Art.Sound.Synthesis;

/// <summary>Sounds whose end leads into their beginning.</summary>
public static class Loop
{
    /// <summary>For rushing sounds. Noise has no pitch to keep in step, so its overhang is faded over the beginning.</summary>
    /// <param name="seam">Seconds of that overhang.</param>
    /// <param name="make">Makes as many seconds as it is told.</param>
    public static Signal Seamless(double seconds, double seam, Func<double, Signal> make)
    {
        var whole = make(seconds + seam);
        var overhang = new Signal(whole.Samples[(int)(seconds * Signal.Rate)..(int)((seconds + seam) * Signal.Rate)]);
        return whole
            .Cut(seconds)
            .Shape(time => Math.Sin(Math.PI / 2 * Math.Min(1, time / seam)))
            .Add(overhang.Shape(time => Math.Cos(Math.PI / 2 * Math.Min(1, time / seam))));
    }
}
