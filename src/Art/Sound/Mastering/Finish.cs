using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.Mastering;

/// <summary>The last step of every effect: clean ends, no offset, its place in the mix.</summary>
public static class Finish
{
    public const double CeilingDecibels = -1.5;

    private const double Silence = 0.0006;

    /// <param name="loudness">Wanted loudness of the loudest 0.4 s, in LUFS.</param>
    public static Signal Effect(Signal signal, double loudness)
    {
        signal.HighPass(28).Normalize();
        TrimEnd(signal);
        signal.Fade(0.0003, Math.Min(0.05, signal.Seconds * 0.25));
        Place(signal, loudness);
        Centre(signal);
        return signal;
    }

    /// <summary>What is held must not fade anywhere: it only gets its place in the mix.</summary>
    public static Signal Loop(Signal signal, double loudness)
    {
        Place(signal.Normalize(), loudness);
        return signal;
    }

    private static void Place(Signal signal, double loudness)
    {
        var ceiling = Math.Pow(10, CeilingDecibels / 20);
        for (var round = 0; round < 4; round++)
        {
            signal.Gain(Math.Pow(10, (loudness - Loudness.Measure(signal).Loudest) / 20));
            var peak = TruePeak.Measure(signal);
            if (peak <= ceiling)
            {
                break;
            }
            Limiter.Limit(ceiling * signal.Peak() / peak, signal);
        }
    }

    /// <summary>Takes out a constant offset with a hump as long as the sound, so that its ends stay at zero.</summary>
    private static void Centre(Signal signal)
    {
        var mean = signal.Samples.Average(sample => (double)sample);
        for (var i = 0; i < signal.Length; i++)
        {
            signal.Samples[i] -= (float)(mean * (1 - Math.Cos(Math.Tau * i / (signal.Length - 1))));
        }
    }

    private static void TrimEnd(Signal signal)
    {
        var last = Array.FindLastIndex(signal.Samples, sample => Math.Abs(sample) > Silence);
        signal.Cut((last + 1.0) / Signal.Rate + 0.01);
    }
}
