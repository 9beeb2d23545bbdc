using SableFen.Art.Sound.Mastering;
using SableFen.Art.Sound.Synthesis;

namespace SableFen.Game.Tests.Battle.Mix;

/// <summary>
/// How far sounds stand out of all else that is heard with them, after the weights of ITU-R BS.1770: what is loud enough by itself may
/// still drown.
/// </summary>
/// <param name="heard">A recording that is over.</param>
/// <param name="lowCut">In hertz: what a small loudspeaker does not play.</param>
internal sealed class Audibility(MixRecording heard, double lowCut = 0)
{
    private const int Step = Signal.Rate / 100,
        Spectrum = 16384,
        Fade = Signal.Rate / 200; // A longer one would leave out how a hit begins.

    /// <summary>From so many decibels below the rest on, a third of an octave is heard.</summary>
    private const double Masked = -4;

    /// <summary>In dB.</summary>
    private const double Silent = -50;

    private static readonly Fft fft = new(Spectrum);

    private readonly double[] all = Weigh(heard.Stem("", ..)[0], lowCut);

    /// <param name="sounds">Of this kind. Several that sound at once count together.</param>
    /// <returns>
    /// Its level less that of the rest, in dB, and whether no third of an octave of it is heard: for each but those that were stopped
    /// before they made a sound.
    /// </returns>
    public (double StandsOut, bool IsCovered)[] Of(SoundKind kind, IEnumerable<HeardSound> sounds)
    {
        double[] own = Weigh(heard.Stem(kind.Path, ..)[0], lowCut);
        int length = (int)(kind.Seconds * Signal.Rate);
        return
        [
            .. sounds
                .Select(sound => LoudestAfter(own, sound.Frame * (Signal.Rate / 60), length))
                .Where(from => Decibels(Power(own.AsSpan(from, length)) / length) > Silent)
                .Select(from => Compare(own, from, length)),
        ];
    }

    private static int LoudestAfter(double[] own, int start, int length) =>
        Enumerable
            .Range(0, length * 2 / Step)
            .Select(step => start + (step * Step))
            .Where(from => from + length <= own.Length)
            .MaxBy(from => Power(own.AsSpan(from, length)));

    private (double StandsOut, bool IsCovered) Compare(double[] own, int from, int length)
    {
        double[] self = own[from..(from + length)],
            rest = [.. self.Zip(all[from..(from + length)], (mine, both) => both - mine)];
        return (
            Decibels(Power(self) / Power(rest)),
            Thirds(self).Zip(Thirds(rest), (mine, others) => Decibels(mine / others)).All(over => over < Masked)
        );
    }

    private static double[] Weigh(Signal signal, double lowCut) =>
        [.. Loudness.Weigh(lowCut > 0 ? signal.HighPass(lowCut).HighPass(lowCut).Samples : signal.Samples)];

    private static double Power(ReadOnlySpan<double> samples)
    {
        double sum = 1e-12;
        foreach (double sample in samples)
        {
            sum += sample * sample;
        }

        return sum;
    }

    private static double Decibels(double powers) => 10 * Math.Log10(powers);

    /// <summary>The power in each third of an octave from 100 Hz to 10 kHz.</summary>
    private static double[] Thirds(double[] samples)
    {
        float[] real = new float[Spectrum],
            imaginary = new float[Spectrum];
        for (int i = 0; i < samples.Length; i++)
        {
            real[i] = (float)(samples[i] * Math.Min(1.0, Math.Min(i, samples.Length - i) / (double)Fade));
        }

        fft.Forward(real, imaginary);
        double[] thirds = new double[21];
        for (int i = 1; i < Spectrum / 2; i++)
        {
            int third = (int)Math.Round(3 * Math.Log2((double)i * Signal.Rate / Spectrum / 100));
            if (third >= 0 && third < thirds.Length)
            {
                thirds[third] += (real[i] * (double)real[i]) + (imaginary[i] * (double)imaginary[i]);
            }
        }

        return thirds;
    }
}
