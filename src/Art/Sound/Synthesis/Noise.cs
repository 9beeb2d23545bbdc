namespace SableFen.Art.Sound.Synthesis;

/// <summary>Noise by colour: white hisses, pink rushes, brown rumbles. Crackle is single grains at random moments.</summary>
public static class Noise
{
    public static Signal White(Random random, double seconds) => Signal.From(seconds, _ => random.NextDouble() * 2 - 1);

    /// <summary>Falls by 3 dB an octave: three slow followers of white noise, each an octave or three apart.</summary>
    public static Signal Pink(Random random, double seconds)
    {
        double slow = 0,
            middle = 0,
            fast = 0;
        return Signal.From(seconds, _ =>
        {
            var white = random.NextDouble() * 2 - 1;
            slow = 0.99765 * slow + white * 0.0990460;
            middle = 0.96300 * middle + white * 0.2965164;
            fast = 0.57000 * fast + white * 1.0526913;
            return (slow + middle + fast + white * 0.1848) * 0.25;
        });
    }

    /// <summary>Falls by 6 dB an octave.</summary>
    public static Signal Brown(Random random, double seconds)
    {
        double level = 0;
        return Signal.From(seconds, _ =>
        {
            level = 0.998 * level + (random.NextDouble() * 2 - 1) * 0.06;
            return level;
        });
    }

    /// <summary>Grains of grit, sparks or splinters. The rate is a function of time; loud grains are rare.</summary>
    public static Signal Crackle(Random random, double seconds, Func<double, double> grainsPerSecond) => Signal.From(seconds, time =>
        {
            var due = random.NextDouble() < grainsPerSecond(time) / Signal.Rate;
            return due ? random.Sign() * Math.Pow(random.NextDouble(), 3) : 0;
        });
}
