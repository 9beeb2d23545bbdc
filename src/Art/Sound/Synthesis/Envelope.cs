namespace SableFen.Art.Sound.Synthesis;

/// <summary>Curves over time in seconds, for loudness, pitch, cutoff or anything else.</summary>
public static class Envelope
{
    private const double SixtyDecibels = 6.9078;

    /// <summary>A struck thing: rises within the attack, then loses 60 dB in each decay time.</summary>
    public static Func<double, double> AttackDecay(double attack, double decay) =>
        time => Math.Min(1, time / Math.Max(attack, 1e-9)) * Math.Exp(-SixtyDecibels * Math.Max(0, time - attack) / decay);

    /// <summary>A bowed or breathed thing: soft rise, steady middle, soft end.</summary>
    public static Func<double, double> Swell(double rise, double length, double fall) =>
        time =>
        {
            var up = Math.Clamp(time / rise, 0, 1);
            var down = Math.Clamp((length - time) / fall, 0, 1);
            return Smooth(up) * Smooth(down);
        };

    /// <summary>Slides from one value towards another; two thirds of the way are done after the given time.</summary>
    public static Func<double, double> Glide(double from, double to, double seconds) => time => to * Math.Pow(from / to, Math.Exp(-time / seconds));

    /// <summary>Goes through points in order of time, softly bent between them.</summary>
    public static Func<double, double> Through(params (double Time, double Value)[] points) =>
        time =>
        {
            var next = Array.FindIndex(points, point => point.Time > time);
            if (next == 0)
            {
                return points[0].Value;
            }
            if (next < 0)
            {
                return points[^1].Value;
            }
            var (before, after) = (points[next - 1], points[next]);
            var part = (time - before.Time) / (after.Time - before.Time);
            return before.Value + (after.Value - before.Value) * Smooth(part);
        };

    private static double Smooth(double part) => part * part * (3 - 2 * part);
}
