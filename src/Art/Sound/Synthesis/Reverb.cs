namespace SableFen.Art.Sound.Synthesis;

/// <summary>
/// Convolution reverb with a synthetic impulse response: early reflections, then a tail with a decay time per octave.
/// The left and right responses are the real and imaginary parts of one filter, so one convolution serves both.
/// </summary>
public sealed class Reverb
{
    /// <summary>Houses 5 and 9 m away, open sky: clear slaps and a thin tail.</summary>
    public static readonly Reverb Street = new(
        1,
        [(0.029, 0.50), (0.052, 0.42), (0.082, 0.30), (0.111, 0.20), (0.134, 0.17), (0.163, 0.13), (0.216, 0.08)],
        tailStart: 0.020,
        tailLevel: 0.50,
        [1.1, 1.3, 1.4, 1.3, 1.1, 0.8, 0.45]
    );

    /// <summary>A large room of wood and stone, for music.</summary>
    public static readonly Reverb Hall = new(
        2,
        [(0.019, 0.35), (0.027, 0.30), (0.036, 0.26), (0.045, 0.22), (0.058, 0.20)],
        tailStart: 0.030,
        tailLevel: 1.0,
        [2.8, 2.7, 2.5, 2.2, 1.8, 1.3, 0.8]
    );

    /// <summary>Concrete 2 to 3 m away on all sides: dense, dark, long.</summary>
    public static readonly Reverb Tunnel = new(
        3,
        [(0.012, 0.70), (0.015, 0.60), (0.024, 0.55), (0.030, 0.48), (0.036, 0.45), (0.048, 0.36), (0.061, 0.30)],
        tailStart: 0.015,
        tailLevel: 1.2,
        [3.2, 3.0, 2.6, 2.0, 1.5, 1.0, 0.6]
    );

    private static readonly double[] OctaveCentres = [88, 177, 354, 707, 1414, 2828, 7000];

    private readonly Lazy<Convolution> convolution;

    private Reverb(int seed, (double Time, double Level)[] echoes, double tailStart, double tailLevel, double[] decays)
    {
        convolution = new Lazy<Convolution>(() =>
            new Convolution(
                ImpulseResponse(new Random(seed), echoes, tailStart, tailLevel, decays),
                ImpulseResponse(new Random(seed + 100), echoes, tailStart, tailLevel, decays)
            )
        );
    }

    public (Signal Left, Signal Right) Reverberate(Signal dry) => convolution.Value.Apply(dry);

    private static Signal ImpulseResponse(Random random, (double Time, double Level)[] echoes, double tailStart, double tailLevel, double[] decays)
    {
        var tail = new Signal(decays.Max());
        for (var octave = 0; octave < decays.Length; octave++)
        {
            var noise = Noise.White(random, decays[octave]).BandPass(OctaveCentres[octave], 0.9).Shape(Envelope.AttackDecay(0.015, decays[octave]));
            tail.Add(noise, 0, tailLevel * 0.03);
        }
        var result = new Signal(tailStart + tail.Seconds).Add(tail, tailStart);
        foreach (var (time, level) in echoes)
        {
            // A wall with windows and ledges smears an echo over some milliseconds.
            var smear = Noise.White(random, 0.006).Shape(Envelope.AttackDecay(0.0001, 0.006)).LowPass(5500);
            result.Add(smear, random.Vary(time, 0.03), level * 0.30);
        }
        return ToUnitEnergy(result.Fade(0, 0.1));
    }

    /// <summary>Normalises the impulse response, so that a reverb level means the same in every room.</summary>
    private static Signal ToUnitEnergy(Signal signal) => signal.Gain(1 / Math.Sqrt(signal.Samples.Sum(sample => (double)sample * sample)));
}
