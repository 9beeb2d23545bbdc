using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.Mastering;

/// <summary>A look-ahead limiter: lowers the gain just before a peak and releases after it, so that nothing clips.</summary>
public static class Limiter
{
    private const int Ahead = 44;

    public static void Limit(double ceiling, params Signal[] channels)
    {
        var length = channels[0].Length;
        var gains = new double[length];
        Array.Fill(gains, 1.0);
        for (var i = 0; i < length; i++)
        {
            var peak = channels.Max(channel => Math.Abs(channel.Samples[i]));
            if (peak > ceiling)
            {
                HoldDown(gains, i, ceiling / peak);
            }
        }
        Apply(gains, channels);
    }

    private static void HoldDown(double[] gains, int at, double gain)
    {
        var last = Math.Min(gains.Length - 1, at + Ahead);
        for (var i = Math.Max(0, at - Ahead); i <= last; i++)
        {
            gains[i] = Math.Min(gains[i], gain);
        }
    }

    /// <summary>An average over the look-ahead turns the steps into slopes and never lies above the needed gain.</summary>
    private static void Apply(double[] gains, Signal[] channels)
    {
        var sum = 0.0;
        var window = 2 * Ahead + 1;
        for (var i = -Ahead; i <= Ahead; i++)
        {
            sum += gains[Math.Clamp(i, 0, gains.Length - 1)];
        }
        for (var i = 0; i < gains.Length; i++)
        {
            foreach (var channel in channels)
            {
                channel.Samples[i] *= (float)(sum / window);
            }
            sum += gains[Math.Min(gains.Length - 1, i + Ahead + 1)] - gains[Math.Max(0, i - Ahead)];
        }
    }
}
