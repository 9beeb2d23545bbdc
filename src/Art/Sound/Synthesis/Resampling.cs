namespace SableFen.Art.Sound.Synthesis;

/// <summary>Sounds without treble need half as many samples.</summary>
public static class Resampling
{
    /// <summary>Loses what lies above 9 kHz.</summary>
    public static Signal HalveRate(this Signal signal)
    {
        const double highest = Signal.Rate * 0.21;
        signal.LowPass(highest).LowPass(highest);
        var result = new Signal(new float[(signal.Length + 1) / 2]);
        for (var i = 0; i < result.Length; i++)
        {
            result.Samples[i] = signal.Samples[i * 2];
        }
        return result;
    }

    /// <summary>Back at the full rate, with straight lines between the samples: good enough to measure it.</summary>
    public static Signal FromRate(this Signal signal, int rate)
    {
        if (rate == Signal.Rate)
        {
            return signal;
        }

        var (samples, step) = (signal.Samples, (double)rate / Signal.Rate);
        var result = new Signal(new float[(int)(samples.Length / step)]);
        for (var i = 0; i < result.Length; i++)
        {
            var (index, part) = ((int)(i * step), (float)(i * step % 1));
            result.Samples[i] = samples[index] + (part * (samples[Math.Min(index + 1, samples.Length - 1)] - samples[index]));
        }
        return result;
    }
}
