/*
 * Makes tones by adding up a phase counted in cycles, which Generate wraps into 0 to 1 and hands
 * to a wave function along with its step. Because the phase runs on while the step changes, a
 * gliding pitch bends without a jump.
 */
namespace SableFen.Art.Sound.Synthesis;

public static class Oscillator
{
    public static Signal Sine(double seconds, Func<double, double> hertzAt) => Generate(seconds, hertzAt, 0, (phase, _) => Math.Sin(Math.Tau * phase));

    /// <summary>A sawtooth with PolyBLEP, which keeps aliasing some 40 dB down.</summary>
    public static Signal Saw(double seconds, Func<double, double> hertzAt, double phase = 0) =>
        Generate(seconds, hertzAt, phase, (phase, step) => 2 * phase - 1 - PolyBlep(phase, step));

    private static Signal Generate(double seconds, Func<double, double> hertzAt, double phase, Func<double, double, double> wave)
    {
        var signal = new Signal(seconds);
        var step = 0.0;
        for (var i = 0; i < signal.Length; i++)
        {
            if (i % Signal.CurveStep == 0)
            {
                step = hertzAt((double)i / Signal.Rate) / Signal.Rate;
            }
            phase += step;
            phase -= Math.Floor(phase);
            signal.Samples[i] = (float)wave(phase, step);
        }
        return signal;
    }

    /// <summary>
    /// Rounds the saw's jump within one step on either side of the wrap and is zero elsewhere. At
    /// phase 0 it returns -1, which lifts the saw from -1 to 0; just below 1 it nears 1, which
    /// pulls the saw down to 0 as well.
    /// </summary>
    private static double PolyBlep(double phase, double step)
    {
        if (phase < step)
        {
            var part = phase / step;
            return part + part - part * part - 1;
        }
        if (phase > 1 - step)
        {
            var part = (phase - 1) / step;
            return part * part + part + part + 1;
        }
        return 0;
    }
}
