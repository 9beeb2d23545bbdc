using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.Voices;

/// <summary>A vowel as the first three formants of an adult male vocal tract, in hertz.</summary>
public readonly record struct Formants(double First, double Second, double Third)
{
    public static readonly Formants Ah = new(730, 1090, 2440);
    public static readonly Formants Aw = new(570, 840, 2410);
    public static readonly Formants Oo = new(310, 870, 2240);
    public static readonly Formants Uh = new(620, 1200, 2500);
    public static readonly Formants Er = new(490, 1350, 1700);
    public static readonly Formants Eh = new(560, 1780, 2480);
    public static readonly Formants Closed = new(240, 1000, 2200);
}

/// <summary>
/// The way from the folds to the lips: resonances in a row. The first three move with the mouth, the others stand a
/// kilohertz apart and keep the voice from going dull.
/// </summary>
public sealed class VocalTract(double size, params (double Time, Formants Mouth)[] gesture)
{
    private static readonly double[] Widths = [80, 100, 140, 220, 300, 400, 500, 600];

    private readonly Func<double, double>[] tones =
    [
        Envelope.Through([.. gesture.Select(point => (point.Time, point.Mouth.First))]),
        Envelope.Through([.. gesture.Select(point => (point.Time, point.Mouth.Second))]),
        Envelope.Through([.. gesture.Select(point => (point.Time, point.Mouth.Third))]),
        _ => 3500,
        _ => 4500,
        _ => 5500,
        _ => 6500,
        _ => 7500,
    ];

    public void Colour(Signal source)
    {
        for (var i = 0; i < tones.Length; i++)
        {
            Resonate(source.Samples, tones[i], Widths[i]);
        }
    }

    /// <summary>Leaves low tones as they are and raises those near its own, so that a row of them gives a vowel.</summary>
    private void Resonate(float[] samples, Func<double, double> hertzAt, double width)
    {
        const int samplesPerUpdate = 32;
        double input = 0,
            back1 = 0,
            back2 = 0,
            last = 0,
            beforeLast = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % samplesPerUpdate == 0)
            {
                var hertz = Math.Min(hertzAt((double)i / Signal.Rate) / size, Signal.Rate * 0.45);
                var shrink = Math.Exp(-Math.PI * width / size / Signal.Rate);
                back1 = 2 * shrink * Math.Cos(Math.Tau * hertz / Signal.Rate);
                back2 = -shrink * shrink;
                input = 1 - back1 - back2;
            }
            var now = input * samples[i] + back1 * last + back2 * beforeLast;
            beforeLast = last;
            last = now;
            samples[i] = (float)now;
        }
    }
}
