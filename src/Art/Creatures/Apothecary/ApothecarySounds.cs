/*
 * Synthesises the apothecary's sounds from noise, sines and struck materials. Recipes holds the
 * voice made from his Throat, followed by his own four sounds, each with a function that builds a
 * Signal from a Random. Layers are mostly normalised before they are mixed, so that the weights
 * given to Add set the balance. Fizz lies under both Cork and Splinters, and the burst of the
 * carboy is built on Splinters, so a change to either is heard in several sounds.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Creatures;

/// <summary>Breath through a filter, and glass: clinking as he moves, uncorked before he throws, in splinters at the end.</summary>
public static class ApothecarySounds
{
    public const string Breath = "Sound/Zombies/Apothecary/Breath",
        Uncork = "Sound/Zombies/Apothecary/Uncork",
        Shatter = "Sound/World/FlaskShatter",
        Burst = "Sound/World/CarboyBurst";

    /// <summary>
    /// Burst is normalised before Drive, so that the drive meets a steady level whatever the random
    /// layers add up to.
    /// </summary>
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.Of(
            new Throat("Apothecary")
            {
                Size = 0.96,
                Pitch = 1.28,
                Breath = 0.30,
                Balance = 0.62,
            }
        ),
        new(Breath, -29, 3, Wheeze),
        new(Uncork, -25, 2, Cork),
        new(Shatter, -23, 3, Splinters),
        new(Burst, -18, 2, random =>
            Splinters(random).Add(Bodies.BodyBurst(random).Normalize()).Add(Solids.Thud(random, 58, 0.35)).Normalize().Drive(1.8).Normalize()
        ),
    ];

    private static Signal Wheeze(Random random)
    {
        // Two breaths: the first rises in pitch for 0.5 s, the second falls from 0.62 to 1.22 s,
        // which leaves room within the 1.3.
        Signal sound = new Signal(1.3)
            .Add(Noise.Pink(random, 0.5).BandPass(Envelope.Through((0, 900), (0.5, 1500)), 4).Fade(0.3, 0.05).Normalize(), 0, 0.6)
            .Add(Noise.Pink(random, 0.6).BandPass(Envelope.Through((0, 700), (0.6, 420)), 3).Fade(0.04, 0.4).Normalize(), 0.62, 0.7);
        for (int clink = 0; clink < 4; clink++)
        {
            // The integer division groups the clinks in pairs: they start at 0.05, 0.12, 0.55 and
            // 0.62.
            sound.Add(Solids.Steel(random, random.Between(2600, 4200), 0.09).Normalize(), 0.05 + clink / 2 * 0.5 + clink % 2 * 0.07, 0.35);
        }

        return sound.Fade(0.005, 0.05).Normalize();
    }

    /// <summary>
    /// The fizz starts at 0.04, while the 0.09 s of rising pop still sound, and ends at 0.64 of
    /// 0.7.
    /// </summary>
    private static Signal Cork(Random random) =>
        new Signal(0.7)
            .Add(Oscillator.Sine(0.09, Envelope.Glide(320, 880, 0.02)).Shape(Envelope.AttackDecay(0.002, 0.07)))
            .Add(Fizz(random, 0.6), 0.04, 0.3)
            .Fade(0.001, 0.05)
            .Normalize();

    private static Signal Splinters(Random random) =>
        new Signal(1.2).Add(Impacts.Glass(random).Normalize()).Add(Fizz(random, 1), 0.08, 0.4).Fade(0.001, 0.1).Normalize();

    /// <summary>
    /// The fade out takes four fifths of the length, so the fizz dies away alike at 0.6 s and at 1
    /// s.
    /// </summary>
    private static Signal Fizz(Random random, double seconds) =>
        Noise
            .White(random, seconds)
            .BandPass(4800, 1)
            .Normalize()
            .Add(Liquids.Bubbles(random, seconds, 120, 900, 3200), 0, 0.6)
            .Fade(0.02, seconds * 0.8)
            .Normalize();
}
