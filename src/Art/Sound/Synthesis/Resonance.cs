namespace SableFen.Art.Sound.Synthesis;

/// <summary>One way in which a solid thing rings: its frequency, the time to lose 60 dB, and its level.</summary>
public readonly record struct Mode(double Hertz, double Decay, double Level);

/// <summary>Solid things as banks of ringing modes. What strikes them is a signal of its own.</summary>
public static class Resonance
{
    /// <summary>What the thing answers when the signal strikes it.</summary>
    public static Signal Ring(this Signal strike, double seconds, params IReadOnlyCollection<Mode> modes)
    {
        var result = new Signal(seconds);
        foreach (var mode in modes)
        {
            AddMode(strike.Samples, result.Samples, mode);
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

    private static void AddMode(float[] strike, float[] result, Mode mode)
    {
        var turn = Math.Tau * mode.Hertz / Signal.Rate;
        if (turn > 0.9 * Math.PI)
        {
            return;
        }
        var shrink = Math.Exp(-6.9078 / (mode.Decay * Signal.Rate));
        var (back1, back2) = (2 * shrink * Math.Cos(turn), -shrink * shrink);
        var push = Math.Sin(turn) * mode.Level;
        double last = 0, beforeLast = 0;
        for (var i = 0; i < result.Length; i++)
        {
            var now = back1 * last + back2 * beforeLast + (i < strike.Length ? strike[i] * push : 0);
            (beforeLast, last) = (last, now);
            result[i] += (float)now;
        }
    }
}
