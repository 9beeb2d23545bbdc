namespace SableFen.Art.Sound.Synthesis;

/// <summary>Random variation, so that no two takes of a sound are the same.</summary>
public static class Jitter
{
    public static double Between(this Random random, double low, double high) => low + (high - low) * random.NextDouble();

    /// <summary>The value, up to the given share higher or lower.</summary>
    public static double Vary(this Random random, double value, double share) => value * random.Between(1 - share, 1 + share);

    public static double Sign(this Random random) => random.Next(2) == 0 ? -1 : 1;

    /// <summary>Wanders smoothly between -1 and 1: hands and throats never hold still.</summary>
    public static Func<double, double> Wander(this Random random, double hertz)
    {
        var targets = new double[64];
        for (var i = 0; i < targets.Length; i++)
        {
            targets[i] = random.Between(-1, 1);
        }
        return time =>
        {
            var position = Math.Max(0, time) * hertz;
            var index = (int)position;
            var part = position - index;
            part = part * part * (3 - 2 * part);
            var from = targets[index % targets.Length];
            var to = targets[(index + 1) % targets.Length];
            return from + (to - from) * part;
        };
    }
}
