using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.Mastering;

/// <summary>
/// Loudness after ITU-R BS.1770: weighted like an ear, in overlapping windows of 0.4 s, quiet windows left out.
/// Half a window of silence on either side lets sounds shorter than a window be measured too.
/// </summary>
public static class Loudness
{
    private const int StepsPerSecond = 10;
    private const int Step = Signal.Rate / StepsPerSecond;
    private const int StepsPerWindow = 4;
    private const int StepsPerShortTerm = 3 * StepsPerSecond;

    /// <summary>Of the whole sound, and of its loudest 0.4 s. Both in LUFS.</summary>
    public static (double Integrated, double Loudest) Measure(params IEnumerable<Signal> channels) => Measure(channels.Select(channel => channel.Samples));

    /// <summary>The same of channels that come sample by sample, since they are too long to be kept.</summary>
    public static (double Integrated, double Loudest) Measure(IEnumerable<IEnumerable<float>> channels)
    {
        var windows = WindowPowers(channels, StepsPerWindow, StepsPerWindow / 2);
        var loudest = windows.Max();
        var heard = windows.Where(power => ToUnits(power) > -70).ToArray();
        if (heard.Length == 0)
        {
            return (-70, -70);
        }
        var gate = ToUnits(heard.Average()) - 10;
        var integrated = heard.Where(power => ToUnits(power) > gate).Average();
        return (ToUnits(integrated), ToUnits(loudest));
    }

    /// <summary>Of the 3 s that begin with each tenth of a second, in LUFS. Empty for anything shorter.</summary>
    public static double[] ShortTerm(params IEnumerable<Signal> channels) =>
        [.. WindowPowers(channels.Select(channel => channel.Samples), StepsPerShortTerm, 0).Select(ToUnits)];

    private static double ToUnits(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    /// <param name="channels">Each is asked for once, and let go before the next one.</param>
    /// <param name="padding">Steps of silence on either side.</param>
    private static double[] WindowPowers(IEnumerable<IEnumerable<float>> channels, int stepsPerWindow, int padding)
    {
        var steps = new List<double>();
        foreach (var channel in channels)
        {
            foreach (var (i, weighted) in Weigh(channel).Index())
            {
                while (steps.Count <= (i + 1) / Step + 2 * padding)
                {
                    steps.Add(0);
                }
                steps[i / Step + padding] += weighted * weighted / (Step * stepsPerWindow);
            }
        }
        return [.. Enumerable.Range(0, Math.Max(0, steps.Count - stepsPerWindow + 1)).Select(first => steps.Skip(first).Take(stepsPerWindow).Sum())];
    }

    /// <summary>A shelf for the head (+4 dB above 2 kHz) and a high-pass for the ear's deafness to deep tones.</summary>
    public static IEnumerable<double> Weigh(IEnumerable<float> samples)
    {
        var slope = Math.Tan(Math.PI * 1681.974450955533 / Signal.Rate);
        var (high, band) = (Math.Pow(10, 3.999843853973347 / 20), Math.Pow(10, 3.999843853973347 / 20 * 0.4996667741545416));
        const double shelfQuality = 0.7071752369554196;
        var scale = 1 + slope / shelfQuality + slope * slope;
        var shelf = new Biquad(
            (high + band * slope / shelfQuality + slope * slope) / scale,
            2 * (slope * slope - high) / scale,
            (high - band * slope / shelfQuality + slope * slope) / scale,
            2 * (slope * slope - 1) / scale,
            (1 - slope / shelfQuality + slope * slope) / scale
        );

        slope = Math.Tan(Math.PI * 38.13547087602444 / Signal.Rate);
        const double passQuality = 0.5003270373238773;
        scale = 1 + slope / passQuality + slope * slope;
        var pass = new Biquad(1, -2, 1, 2 * (slope * slope - 1) / scale, (1 - slope / passQuality + slope * slope) / scale);
        foreach (var sample in samples)
        {
            yield return pass.Next(shelf.Next(sample));
        }
    }

    private sealed class Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        private double input1,
            input2,
            output1,
            output2;

        public double Next(double input)
        {
            var output = b0 * input + b1 * input1 + b2 * input2 - a1 * output1 - a2 * output2;
            (input2, input1) = (input1, input);
            (output2, output1) = (output1, output);
            return output;
        }
    }
}
