namespace SableFen.Art.Sound.Synthesis;

/// <summary>
/// One channel of sound. Methods change the signal in place and return it, so a recipe reads as a chain.
/// </summary>
public sealed class Signal
{
    public const int Rate = 44100;

    /// <summary>Control rate: curves are evaluated once in so many samples (0.18 ms).</summary>
    public const int CurveStep = 8;

    public Signal(double seconds)
        : this(new float[(int)Math.Ceiling(seconds * Rate)]) { }

    public Signal(float[] samples) => Samples = samples;

    public float[] Samples { get; private set; }

    public int Length => Samples.Length;

    public double Seconds => (double)Length / Rate;

    public static Signal From(double seconds, Func<double, double> valueAt)
    {
        var signal = new Signal(seconds);
        for (var i = 0; i < signal.Length; i++)
        {
            signal.Samples[i] = (float)valueAt((double)i / Rate);
        }
        return signal;
    }

    /// <summary>For a next step that asks how long this one has become.</summary>
    public Signal Then(Func<Signal, Signal> next) => next(this);

    public Signal Copy() => new((float[])Samples.Clone());

    /// <summary>Multiplies with an envelope given as a function of seconds.</summary>
    public Signal Shape(Func<double, double> gainAt)
    {
        var from = gainAt(0);
        for (var start = 0; start < Length; start += CurveStep)
        {
            var to = gainAt((double)(start + CurveStep) / Rate);
            var count = Math.Min(CurveStep, Length - start);
            for (var i = 0; i < count; i++)
            {
                Samples[start + i] *= (float)(from + (to - from) * i / CurveStep);
            }
            from = to;
        }
        return this;
    }

    public Signal Gain(double factor)
    {
        for (var i = 0; i < Length; i++)
        {
            Samples[i] *= (float)factor;
        }
        return this;
    }

    /// <summary>Adds another signal at a moment; grows when the other one ends later.</summary>
    public Signal Add(Signal other, double at = 0, double gain = 1)
    {
        var start = (int)Math.Round(at * Rate);
        if (start + other.Length > Length)
        {
            var longer = new float[start + other.Length];
            Samples.CopyTo(longer, 0);
            Samples = longer;
        }
        for (var i = 0; i < other.Length; i++)
        {
            Samples[start + i] += (float)(other.Samples[i] * gain);
        }
        return this;
    }

    /// <summary>Adds another signal at a sample. What reaches past the end is heard at the beginning.</summary>
    public Signal AddWrapped(Signal other, int start = 0)
    {
        for (var i = 0; i < other.Length; i++)
        {
            Samples[(start + i) % Length] += other.Samples[i];
        }
        return this;
    }

    /// <summary>Scales so that the highest sample is one: layers can then be mixed by plain numbers.</summary>
    public Signal Normalize(double peak = 1)
    {
        var highest = Peak();
        return highest > 0 ? Gain(peak / highest) : this;
    }

    public double Peak()
    {
        var highest = 0f;
        foreach (var sample in Samples)
        {
            highest = Math.Max(highest, Math.Abs(sample));
        }
        return highest;
    }

    public Signal Cut(double seconds)
    {
        var length = Math.Min(Length, (int)(seconds * Rate));
        Samples = Samples[..length];
        return this;
    }

    /// <summary>Lets the signal rise and end smoothly, so that it neither starts nor stops with a click.</summary>
    public Signal Fade(double fadeIn, double fadeOut)
    {
        var rise = Math.Min(Length, (int)(fadeIn * Rate));
        var fall = Math.Min(Length, (int)(fadeOut * Rate));
        for (var i = 0; i < rise; i++)
        {
            Samples[i] *= HalfCosine((double)i / rise);
        }
        for (var i = 0; i < fall; i++)
        {
            Samples[Length - 1 - i] *= HalfCosine((double)i / fall);
        }
        return this;
    }

    /// <summary>As 16-bit samples, with a second channel interleaved when there is one.</summary>
    /// <param name="grain">The smallest step. 4 and more are noise that nobody hears, and need less room in a zip file.</param>
    public short[] ToSamples(Signal? right = null, int grain = 1)
    {
        Signal[] channels = right == null ? [this] : [this, right];
        var result = new short[Length * channels.Length];
        for (var i = 0; i < result.Length; i++)
        {
            var sample = channels[i % channels.Length].Samples[i / channels.Length];
            result[i] = (short)(Math.Round(Math.Clamp(sample, -1, 1) * (short.MaxValue - grain) / grain) * grain);
        }
        return result;
    }

    private static float HalfCosine(double part) => (float)(0.5 - 0.5 * Math.Cos(Math.PI * part));
}
