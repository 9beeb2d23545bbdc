/*
 * Lists the sound recipes for this boss, each with a function that builds a signal from a Random.
 * The voice recipes come from VoiceSounds, while step, blow and lost armour mix a shared body
 * sound with Rubble. Heave speaks a single voiced effort over a scrape. The draws come from the
 * Random passed in, so reordering them changes what a given seed yields.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Creatures;

/// <summary>Lungs full of dust, and a load that shifts with every step.</summary>
public static class QuarrymanSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.OfBoss(
            new Throat("Quarryman")
            {
                Size = 1.34,
                Pitch = 0.6,
                Growl = 0.5,
                Balance = 0.41,
            }
        ),
        new("Sound/Bosses/QuarrymanStep", -24.5, 4, random => Bodies.GiantStep(random).Add(Rubble(random, 0.3, 9), 0.07, 0.3).Fade(0.001, 0.1).Normalize()),
        new("Sound/Bosses/QuarrymanBlow", -20.5, 3, random => Bodies.GiantBlow(random).Add(Rubble(random, 0.9, 40), 0.02, 0.55).Fade(0.001, 0.1).Normalize()),
        new("Sound/Bosses/QuarrymanArmourOff", -21, 2, random => Rubble(random, 1.1, 70).Add(Solids.Thud(random, 80, 0.25), 0, 1).Fade(0.001, 0.1).Normalize()),
        new("Sound/Bosses/QuarrymanHeave", -23, 3, Heave),
    ];

    private static Signal Heave(Random random) =>
        new Voice(0.8)
        {
            Pitch = Envelope.Through((0, 70), (0.12, 112), (0.8, 52)),
            Pressure = Envelope.Through((0, 1.6), (0.1, 3), (0.8, 0.2)),
            Gesture = [(0, Formants.Uh), (0.15, Formants.Ah), (0.8, Formants.Closed)],
            Size = 1.4,
            Balance = 0.41,
            Breath = 0.55,
            Growl = 0.5,
        }
            .Speak(random)
            .Drive(2)
            .Add(Solids.Scrape(random, 0.35, 600, 1.5), 0, 0.3)
            .Fade(0.004, 0.1)
            .Normalize();

    /// <summary>Stones on stones: many at first, then the stragglers.</summary>
    private static Signal Rubble(Random random, double seconds, int stones)
    {
        // Stones start before the given seconds are up; the extra 0.2 leaves room for the last one
        // to ring.
        var result = new Signal(seconds + 0.2);
        for (int stone = 0; stone < stones; stone++)
        {
            // Squaring crowds the stones towards the start: half the draws fall below 0.25, so
            // with 0.9 seconds about half the stones land in the first 0.225. Later ones are also
            // quieter, down to 0.3 of their drawn level.
            double share = Math.Pow(random.NextDouble(), 2);
            result.Add(Solids.Wood(random, random.Between(380, 1900), 0.025), seconds * share, random.Between(0.3, 1) * (1 - share * 0.7));
        }

        return result.Add(Solids.Scrape(random, seconds * 0.6, 1300, 0.8), 0, 0.25).Normalize();
    }
}
