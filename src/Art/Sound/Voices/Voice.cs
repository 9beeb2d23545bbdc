using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.Voices;

/// <summary>One utterance: what the lungs, the folds and the mouth do over time.</summary>
public sealed record Voice(double Seconds)
{
    public required Func<double, double> Pitch { get; init; }

    /// <summary>Lung pressure; 1 is speech, 3 a scream.</summary>
    public required Func<double, double> Pressure { get; init; }

    public required (double Time, Formants Mouth)[] Gesture { get; init; }

    /// <summary>Length of the throat against a grown man's. Big bodies have long ones.</summary>
    public double Size { get; init; } = 1;

    /// <summary>How alike both folds are; see <see cref="VocalFolds"/> for what each value does to a voice.</summary>
    public double Balance { get; init; } = 0.6;

    /// <summary>Air hissing past the folds.</summary>
    public double Breath { get; init; } = 0.1;

    /// <summary>Flesh above the folds that flaps at half their pace, as in death growls.</summary>
    public double Growl { get; init; } = 0.3;

    public Signal Speak(Random random)
    {
        var voice = Source(random);
        new VocalTract(random.Vary(Size, 0.03), Gesture).Colour(voice);
        return voice.HighPass(60).Normalize().Add(Spit(voice, random)).Fade(Math.Min(0.07, Seconds * 0.1), Math.Min(0.25, Seconds * 0.3)).Normalize();
    }

    /// <summary>Air tearing at teeth and lips, in the rhythm of the voice: the edge that makes a shout come near.</summary>
    private Signal Spit(Signal voice, Random random)
    {
        var result = Noise.White(random, Seconds);
        for (var i = 0; i < result.Length; i++)
        {
            result.Samples[i] *= Math.Abs(voice.Samples[i]) * (float)Breath;
        }
        return result.HighPass(2200 / Size).LowPass(9000);
    }

    private Signal Source(Random random)
    {
        var folds = new VocalFolds(random.Vary(Balance, 0.012));
        var drift = random.Wander(7);
        var tremble = random.Wander(31);
        var flaps = 0.0;
        var lastFlow = 0.0;
        var lastChange = 0.0;
        return Signal.From(Seconds, time =>
        {
            var hertz = Pitch(time) * (1 + 0.05 * drift(time) + 0.03 * tremble(time));
            var pressure = Pressure(time) * (1 + 0.12 * tremble(time + 0.5));
            flaps += hertz * 0.5 / Signal.Rate;
            var opening = 1 - Growl * (0.5 + 0.5 * Math.Sin(Math.Tau * flaps));
            var flow = folds.Step(hertz, pressure) * opening;
            var change = (flow - lastFlow) * Signal.Rate / 4000;
            lastFlow = flow;
            // Loud throats close hard and sound bright: the difference to the last sample lifts the overtones.
            var bright = change - 0.93 * lastChange;
            lastChange = change;
            var hiss = (random.NextDouble() * 2 - 1) * Breath * (0.1 * Math.Sqrt(Math.Max(0, pressure)) + 0.3 * flow);
            return 6 * bright + hiss;
        });
    }
}
