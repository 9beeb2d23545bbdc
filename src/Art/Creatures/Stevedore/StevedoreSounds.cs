/*
 * Lists the creature's sounds as recipes, whose functions synthesise a signal from the random
 * source they are handed. Voice lines come from a shared boss generator; the others layer generic
 * impacts with the chain rattle of Cable, or call Horn and Wreck. Random draws happen in the order
 * of the calls, so reordering layers changes what a given seed yields.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Creatures;

/// <summary>A ship's horn for a voice, boots full of water, and a great deal of chain.</summary>
public static class StevedoreSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.OfBoss(
            new Throat("Stevedore")
            {
                Size = 1.6,
                Pitch = 0.45,
                Growl = 0.25,
                Balance = 0.41,
            }
        ),
        new("Sound/Bosses/StevedoreStep", -24, 3, random =>
            Bodies.GiantStep(random).Add(Liquids.Bubbles(random, 0.4, 70, 140, 700), 0.05, 0.35).Fade(0.001, 0.1).Normalize()
        ),
        new("Sound/Bosses/StevedoreBlow", -20.5, 3, random => Bodies.GiantBlow(random).Add(Cable(random, 0.5), 0.08, 0.35).Fade(0.001, 0.1).Normalize()),
        new("Sound/Bosses/StevedoreArmourOff", -21, 2, random => Cable(random, 0.8).Add(Solids.Thud(random, 62, 0.3), 0, 1.2).Fade(0.001, 0.1).Normalize()),
        new("Sound/Bosses/StevedoreChain", -23, 2, random => Cable(random, 1.8).Fade(0.02, 0.2)),
        new("Sound/Bosses/StevedoreWreck", -21, 2, Wreck),
        new("Sound/Bosses/StevedoreHorn", -20, 1, Horn),
    ];

    /// <summary>Two throats a minor third apart, as a ship's two horns are.</summary>
    private static Signal Horn(Random random)
    {
        // The pitch slides up from 80% of the note within 0.2 s, holds until 1.7 s and sags to 70%
        // as the pressure falls away.
        Signal Note(double hertz) =>
            new Voice(2.2)
            {
                Pitch = Envelope.Through((0, hertz * 0.8), (0.2, hertz), (1.7, hertz), (2.2, hertz * 0.7)),
                Pressure = Envelope.Through((0, 1.2), (0.15, 3), (1.7, 3), (2.2, 0.2)),
                Gesture = [(0, Formants.Oo), (0.4, Formants.Aw), (2.2, Formants.Oo)],
                Size = 1.6,
                Balance = 0.85,
                Breath = 0.1,
                Growl = 0.08,
            }.Speak(random);
        // Levelling the sum before the drive keeps the amount of distortion independent of how
        // loud the two voices came out together.
        return Note(73).Add(Note(87), 0, 0.8).Normalize().Drive(2.8).Fade(0.01, 0.2);
    }

    /// <summary>A container bursts on the quay: its walls buckle one after the other, and each rings.</summary>
    private static Signal Wreck(Random random)
    {
        var walls = new Signal(1.8);
        // Gaps of 0.05 to 0.16 s give roughly 5 to 16 walls, each at 80% of the level before it:
        // the fifth sounds at 0.41. The last starts before 0.8 s, which leaves a second of the 1.8
        // s for its ringing.
        for (var (time, level) = (0.0, 1.0); time < 0.8; time += random.Between(0.05, 0.16), level *= 0.8)
        {
            walls.Add(Solids.SheetMetal(random, random.Between(0.7, 1.3)), time, level);
        }

        // The thud joins after the drive, so it stays undistorted beneath the metal.
        return walls.Normalize().Drive(6).Add(Solids.Thud(random, 55, 0.4), 0, 0.7).Fade(0.001, 0.2).Normalize();
    }

    /// <summary>Heavy links through a hawse, one after the other.</summary>
    private static Signal Cable(Random random, double seconds)
    {
        // The extra 0.2 s gives the last link room to ring, since links start right up to the
        // requested length.
        var result = new Signal(seconds + 0.2);
        for (double time = 0; time < seconds; time += random.Between(0.035, 0.06))
        {
            result.Add(Solids.Steel(random, random.Between(480, 1100), 0.1), time, random.Between(0.5, 1));
        }

        // How many links overlap is random; levelling here lets callers mix the cable at a fixed
        // share, such as 0.35 under a step.
        return result.Normalize();
    }
}
