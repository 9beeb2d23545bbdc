using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Voices;

/// <summary>The player's own throat and heart.</summary>
public static class Player
{
    /// <summary>What each cry is like: one after the other must not sound like the same one again.</summary>
    private static readonly (double Seconds, double Hertz, Formants Mouth)[] Cries =
    [
        (0.34, 178, Formants.Uh),
        (0.48, 208, Formants.Ah),
        (0.26, 150, Formants.Er),
        (0.40, 226, Formants.Eh),
        (0.56, 164, Formants.Aw),
        (0.30, 196, Formants.Oo),
    ];

    public static int HurtVoices => Cries.Length;

    /// <summary>The blow first. What he has to say about it follows when whoever dealt it has cried his loudest.</summary>
    /// <param name="cry">From 0.</param>
    public static Func<Random, Signal> Hurt(int cry) =>
        random =>
        {
            const double struck = 0.09;
            var (length, height, mouth) = Cries[cry];
            var voice = new Voice(length)
            {
                Pitch = Envelope.Through((0, height * 0.84), (0.06, height), (length, height * 0.63)),
                Pressure = Envelope.Through((0, 1.2), (0.04, 1.9), (length * 0.6, 1.0), (length, 0.1)),
                Gesture = [(0, Formants.Closed), (0.05, mouth), (length, Formants.Er)],
                Size = 1.0,
                Balance = 0.90,
                Breath = 0.28,
                Growl = 0.1,
            }.Speak(random);
            return Solids.Thud(random, 100, 0.09).Gain(0.5).Add(voice, struck);
        };

    /// <summary>Two valves closing, the second shorter and higher. Small speakers carry only their knock against the ribs.</summary>
    public static Signal Heartbeat(Random random)
    {
        var second = random.Vary(0.29, 0.03);
        return Valve(random, 46, 0.20)
            .Add(Valve(random, 62, 0.14), second, 0.65)
            .Drive(2.5)
            .LowPass(420)
            .Add(Ribs(random, 235), 0.004, 1.9)
            .Add(Ribs(random, 330), second + 0.004, 1.3);
    }

    private static Signal Ribs(Random random, double hertz) =>
        Solids
            .Wood(random, hertz, 0.10)
            .LowPass(1100)
            .Add(Noise.Pink(random, 0.08).BandPass(hertz * 2, 1).Shape(Envelope.AttackDecay(0.006, 0.08)).Normalize(), 0, 0.5);

    private static Signal Valve(Random random, double hertz, double decay) =>
        Oscillator
            .Sine(decay, Envelope.Glide(hertz * 1.7, hertz, 0.03))
            .Shape(Envelope.AttackDecay(0.012, decay))
            .Add(Noise.Brown(random, decay).Shape(Envelope.AttackDecay(0.006, decay * 0.5)).Normalize(), 0, 0.25)
            .Fade(0, 0.02);

    /// <summary>
    /// Two beats and one strained breath, as long as it takes to repeat them without a gap. The first beat waits for the end of the cry
    /// with which it all begins, and each pounds against the ribs, so that it is heard beside a boss.
    /// </summary>
    public static Signal LowHealth(Random random)
    {
        const double first = 0.3;
        var breath = Noise
            .Pink(random, 0.75)
            .BandPass(Envelope.Through((0, 900), (0.4, 1700), (0.75, 1100)), 1.2)
            .Shape(Envelope.Swell(0.3, 0.75, 0.4))
            .Normalize();
        return new Signal(1.44).Add(Pounding(random), first).Add(Pounding(random), first + 0.72, 0.95).Add(breath, 0, 0.1).Cut(1.44);
    }

    private static Signal Pounding(Random random) => Ribs(random, 330).Normalize().Add(Heartbeat(random).Normalize(), 0, 0.6);

    /// <summary>Rage: the heart runs, and everything else is far away.</summary>
    public static Signal Rage(Random random)
    {
        var result = new Signal(2.4);
        for (var beat = 0; beat < 5; beat++)
        {
            result.Add(Heartbeat(random), 0.01 + (beat * 0.46), 0.8 + (0.05 * beat));
        }
        var rush = Noise.Brown(random, 2.4).LowPass(260).Shape(Envelope.Swell(0.3, 2.4, 0.8)).Normalize();
        return result.Add(rush, 0, 0.25);
    }
}
