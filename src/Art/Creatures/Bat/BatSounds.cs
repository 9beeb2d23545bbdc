/*
 * Synthesises the bat's cries, wing beats and bell. The four cries are one Shriek with different
 * length, pitch and bend, and Attack and Death lay Wings under it. The Wings recipe carries the
 * bell, so the bell is heard with the flying and not with the cries. Every builder draws from the
 * Random it is given, which makes the takes differ.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;

namespace SableFen.Art.Creatures;

/// <summary>Shrieks, wings, and the bell that gives it away.</summary>
public static class BatSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        new("Sound/Zombies/Bat/Appear", -27, 2, Appear),
        new("Sound/Zombies/Bat/Attack", -25, 3, Attack) { IsInFront = true },
        new("Sound/Zombies/Bat/Hurt", -26, 3, Hurt),
        new("Sound/Zombies/Bat/Death", -26, 2, Death) { IsInFront = true },
        new("Sound/Zombies/Bat/Wings", -30, 2, random => Wings(random, 5).Add(Bell(random), 0.1, 0.35)),
    ];

    /// <summary>
    /// A bend of 1.35 ends the cry above its main pitch, like a question; the other cries end below
    /// theirs.
    /// </summary>
    private static Signal Appear(Random random) => Shriek(random, 0.5, random.Between(1150, 1500), 1.35);

    private static Signal Attack(Random random) => Shriek(random, 0.38, random.Between(1500, 1900), 0.8).Add(Wings(random, 3), 0, 0.5);

    private static Signal Hurt(Random random) => Shriek(random, 0.16, random.Between(1900, 2300), 0.6);

    private static Signal Death(Random random) => Shriek(random, 0.8, random.Between(1500, 1750), 0.35).Add(Wings(random, 5), 0.15, 0.4);

    /// <summary>The inharmonic partials of a small bell: hum, prime, tierce and nominal.</summary>
    private static Signal Bell(Random random)
    {
        var prime = random.Vary(1180, 0.02);
        double[] partials = [0.5, 1, 1.19, 2, 2.74];
        // Higher partials die sooner: the lowest fades at a rate of 5.5 and the highest at about
        // 12, so the hum is what remains at the end.
        return Signal
            .From(0.9, time => partials.Sum(ratio => Math.Sin(Math.Tau * prime * ratio * time) * Math.Exp(-time * (4 + 3 * ratio))))
            .Fade(0.002, 0.1)
            .Normalize();
    }

    /// <summary>Skin beating air, eleven times a second.</summary>
    private static Signal Wings(Random random, int beats)
    {
        var result = new Signal(beats * 0.09);
        for (var beat = 0; beat < beats; beat++)
        {
            var flap = Noise.Pink(random, 0.07).BandPass(random.Vary(520, 0.15), 0.7).Shape(Envelope.Swell(0.02, 0.07, 0.04)).Normalize();
            // The spacing is varied afresh for each flap and multiplied by its number, so later
            // flaps stray further from the even beat. The fifth starts around 0.36 and still ends
            // within 0.45.
            result.Add(flap, beat * random.Vary(0.09, 0.06), random.Vary(0.9, 0.1));
        }
        return result.Normalize();
    }

    /// <summary>
    /// All times are shares of the length, so one gesture serves from 0.16 to 0.8 s. At 2000 hertz,
    /// 0.5 s and a bend of 0.8 the pitch starts at 1400, peaks at 0.1 s and ends at 1600.
    /// </summary>
    private static Signal Shriek(Random random, double seconds, double hertz, double bend) =>
        new Voice(seconds)
        {
            Pitch = Envelope.Through((0, hertz * 0.7), (seconds * 0.2, hertz), (seconds, hertz * bend)),
            Pressure = Envelope.Through((0, 1.5), (seconds * 0.1, 3), (seconds * 0.7, 2.4), (seconds, 0.1)),
            Gesture = [(0, Formants.Er), (seconds * 0.3, Formants.Eh), (seconds, Formants.Er)],
            Size = 0.42,
            Balance = 0.62,
            Breath = 0.35,
            Growl = 0.2,
        }
            .Speak(random)
            .HighPass(700)
            .Normalize();
}
