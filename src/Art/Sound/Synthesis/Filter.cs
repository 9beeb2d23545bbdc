/*
 * Filters a Signal in place: each public method picks a cutoff curve, a damping and an output, and
 * Run does the work in one recursive loop. The two state values start at zero on each call and
 * carry over from sample to sample. The signal passed in is overwritten and returned, so a caller
 * that still needs the dry sound must copy it first.
 */
namespace SableFen.Art.Sound.Synthesis;

/// <summary>
/// One state-variable filter for everything: 12 dB an octave, and stable while its cutoff moves.
/// </summary>
public static class Filter
{
    private const double Flat = 0.7071;

    private enum Output
    {
        Low,
        Band,
        High,
        /// <summary>
        /// At the centre frequency the damped band equals the input, so the peak gain is 1 + extra:
        /// 6 dB gives an extra of 0.995, about double, and -6 dB gives -0.499, about half.
        /// </summary>
        Boost,
    }

    public static Signal LowPass(this Signal signal, double hertz, double quality = Flat) => Run(signal, _ => hertz, quality, Output.Low);

    public static Signal LowPass(this Signal signal, Func<double, double> hertzAt, double quality = Flat) => Run(signal, hertzAt, quality, Output.Low);

    public static Signal HighPass(this Signal signal, double hertz, double quality = Flat) => Run(signal, _ => hertz, quality, Output.High);

    public static Signal BandPass(this Signal signal, double hertz, double quality) => Run(signal, _ => hertz, quality, Output.Band);

    public static Signal BandPass(this Signal signal, Func<double, double> hertzAt, double quality) => Run(signal, hertzAt, quality, Output.Band);

    /// <summary>Raises or lowers the surroundings of one frequency.</summary>
    public static Signal Boost(this Signal signal, double hertz, double quality, double decibels) =>
        Run(signal, _ => hertz, quality, Output.Boost, Math.Pow(10, decibels / 20) - 1);

    private static Signal Run(Signal signal, Func<double, double> hertzAt, double quality, Output output, double extra = 0)
    {
        const int samplesPerUpdate = 16;
        var samples = signal.Samples;
        var damping = 1 / quality;
        double first = 0,
            second = 0,
            a1 = 0,
            a2 = 0,
            a3 = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % samplesPerUpdate == 0)
            {
                // The tangent below runs to infinity at half the sample rate, so the cutoff is
                // held between 5 and 19845 Hz.
                var hertz = Math.Clamp(hertzAt((double)i / Signal.Rate), 5, Signal.Rate * 0.45);
                var g = Math.Tan(Math.PI * hertz / Signal.Rate);
                a1 = 1 / (1 + g * (g + damping));
                a2 = g * a1;
                a3 = g * a2;
            }
            double input = samples[i];
            var rest = input - second;
            var band = a1 * first + a2 * rest;
            var low = second + a2 * first + a3 * rest;
            // Both states move only after band and low have been computed from their old values.
            first = 2 * band - first;
            second = 2 * low - second;
            samples[i] = (float)(
                output switch
                {
                    Output.Low => low,
                    Output.Band => damping * band,
                    Output.High => input - damping * band - low,
                    _ => input + extra * damping * band,
                }
            );
        }
        return signal;
    }
}
