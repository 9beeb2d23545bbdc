/*
 * Lists the Butcher's sounds and synthesises those that are his alone. The voice recipes come from
 * a Throat description; the others hold a function that mixes signals when it is given a Random.
 * Hooks is a layer shared by the step and the blow, while Howl and Ribs are whole sounds.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Creatures;

/// <summary>The Butcher's voice.</summary>
public static class ButcherSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.OfBoss(
            new Throat("Butcher")
            {
                Size = 1.15,
                Pitch = 1.45,
                Growl = 0.5,
                Balance = 0.61,
            }
        ),
        new("Sound/Bosses/ButcherHowl", -22, 1, Howl),
        new("Sound/Bosses/ButcherStep", -24, 3, random => Bodies.GiantStep(random).Add(Hooks(random), 0.05, 0.3).Fade(0.001, 0.1).Normalize()),
        new("Sound/Bosses/ButcherBlow", -21.5, 3, random =>
            Bodies.GiantBlow(random).Add(Bodies.LimbBurst(random), 0, 0.4).Add(Hooks(random), 0.08, 0.35).Fade(0.001, 0.1).Normalize()
        ),
        new("Sound/Bosses/ButcherArmourOff", -21.5, 2, Ribs),
    ];

    /// <summary>
    /// Normalised at the end, so the 0.3 and 0.35 at which it is mixed in mean the same whatever
    /// was drawn.
    /// </summary>
    private static Signal Hooks(Random random)
    {
        var result = new Signal(0.7);
        for (int hook = 0; hook < 4; hook++)
        {
            // Each hook draws its own delay, so the gaps are uneven: the second falls at 0.05 to
            // 0.09 and the fourth at 0.15 to 0.27. Gains fall from 1 to 0.4.
            result.Add(Solids.Steel(random, random.Between(1700, 2900), 0.22), hook * random.Between(0.05, 0.09), 1 - hook * 0.2);
        }

        return result.Normalize();
    }

    /// <summary>One after the other, like a stick along a fence.</summary>
    private static Signal Ribs(Random random)
    {
        Signal result = new Signal(0.9).Add(Bodies.LimbBurst(random), 0, 0.7);
        for (int rib = 0; rib < 10; rib++)
        {
            // Ten knocks, from 1250 down to 620. The last starts by 0.405 at the latest, well
            // inside the 0.9 of the signal.
            result.Add(Solids.Wood(random, 1250 - rib * 70, 0.05), rib * random.Between(0.03, 0.045), 1);
        }

        return result.Fade(0.001, 0.1).Normalize();
    }

    /// <summary>A butcher who squeals like what he used to kill, over a chest of his own size.</summary>
    private static Signal Howl(Random random)
    {
        // Two voices of the same length sound together. Every envelope here ends at 1.9 to match;
        // change the length and they all have to follow.
        var squeal = new Voice(1.9)
        {
            Pitch = Envelope.Through((0, 190), (0.2, 410), (0.7, 350), (1.0, 460), (1.9, 150)),
            Pressure = Envelope.Through((0, 1.2), (0.15, 3.0), (1.3, 2.6), (1.9, 0.2)),
            Gesture = [(0, Formants.Er), (0.3, Formants.Eh), (1.0, Formants.Ah), (1.9, Formants.Uh)],
            Size = 1.20,
            Balance = 0.61,
            Breath = 0.3,
            Growl = 0.5,
        }.Speak(random);
        var chest = new Voice(1.9)
        {
            Pitch = Envelope.Through((0, 60), (0.4, 88), (1.9, 46)),
            Pressure = Envelope.Through((0, 1.0), (0.3, 2.8), (1.4, 2.2), (1.9, 0.2)),
            Gesture = [(0, Formants.Oo), (0.5, Formants.Aw), (1.9, Formants.Oo)],
            Size = 1.45,
            Balance = 0.41,
            Breath = 0.3,
            Growl = 0.35,
        }.Speak(random);
        // The drive comes after the mix, so squeal and chest distort together as one throat
        // instead of two.
        return squeal.Gain(0.7).Add(chest, 0, 0.9).Drive(2.4);
    }
}
