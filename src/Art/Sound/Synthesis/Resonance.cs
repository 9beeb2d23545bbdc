namespace SableFen.Art.Sound.Synthesis;

/// <summary>One way in which a solid thing rings: its frequency, the time to lose 60 dB, and its level.</summary>
public readonly record struct Mode(double Hertz, double Decay, double Level);

/// <summary>Modal synthesis: a solid is a bank of two-pole resonators, driven by an excitation signal.</summary>
public static class Resonance
{
    /// <summary>The response of the modes to the excitation.</summary>
    public static Signal Ring(this Signal excitation, double seconds, params IReadOnlyCollection<Mode> modes)
    {
        var result = new Signal(seconds);
        foreach (var mode in modes)
        {
            AddMode(excitation.Samples, result.Samples, mode);
        }
        return result;
    }

    /// <summary>Modes at ratios of a base tone. Higher ones die sooner, and each take is slightly out of tune.</summary>
    public static Mode[] Modes(Random random, double hertz, double decay, double detune, params double[] ratios)
    {
        var modes = new Mode[ratios.Length];
        for (var i = 0; i < ratios.Length; i++)
        {
            var tone = random.Vary(hertz * ratios[i], detune);
            modes[i] = new Mode(tone, decay / Math.Sqrt(ratios[i]), random.Between(0.5, 1) / (1 + 0.35 * i));
        }
        return modes;
    }

    private static void AddMode(float[] excitation, float[] result, Mode mode)
    {
        var omega = Math.Tau * mode.Hertz / Signal.Rate;
        if (omega > 0.9 * Math.PI)
        {
            return;
        }
        var shrink = Math.Exp(-6.9078 / (mode.Decay * Signal.Rate));
        var (back1, back2) = (2 * shrink * Math.Cos(omega), -shrink * shrink);
        var push = Math.Sin(omega) * mode.Level;
        double last = 0,
            beforeLast = 0;
        for (var i = 0; i < result.Length; i++)
        {
            var now = back1 * last + back2 * beforeLast + (i < excitation.Length ? excitation[i] * push : 0);
            beforeLast = last;
            last = now;
            result[i] += (float)now;
        }
    }
}
