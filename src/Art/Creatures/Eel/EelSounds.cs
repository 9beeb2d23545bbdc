/*
 * Synthesizes the Eel's noises from filtered noise, knocks and a modelled voice. Recipes pairs
 * each sound's path with a function that takes a Random and returns a Signal, so nothing is
 * rendered until a recipe is called. Four recipes layer the private builders over one another, and
 * Burrow and Snap hand over a builder directly. One Random passes through all layers of a sound,
 * so an added draw changes what later layers receive.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Creatures;

/// <summary>Air and water through a very long throat.</summary>
public static class EelSounds
{
    public const string Folder = "Sound/Zombies/Eel/";

    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        new(Folder + "Appear", -24, 2, random => Mud(random).Add(Bellow(random, 1.5, 1.2), 0.3, 0.8)),
        new(Folder + "Attack", -24, 3, random => Hiss(random, 1.4).Add(Bellow(random, 1.3, 1.4), 0.1, 0.4)) { IsInFront = true },
        new(Folder + "Hurt", -25, 3, random => Impacts.Flesh(random).Add(Hiss(random, 0.3), 0.02, 0.4)),
        new(Folder + "Death", -23, 2, random => Bellow(random, 1.3, 0.5).Add(Mud(random), 1.25, 0.9)) { IsInFront = true },
        new(Folder + "Burrow", -27, 2, Mud),
        new(Folder + "Snap", -24, 2, Jaws),
    ];

    /// <summary>
    /// The envelope's times scale with the length: 1.4 seconds gives 0.84, 1.4 and 0.35, so a short
    /// hiss keeps the shape of a long one.
    /// </summary>
    private static Signal Hiss(Random random, double seconds) =>
        Noise.Pink(random, seconds).BandPass(random.Vary(3200, 0.15), 0.9).Shape(Envelope.Swell(seconds * 0.6, seconds, seconds * 0.25)).Normalize();

    /// <summary>Two rows of teeth meet, not quite at once, with a throat behind them.</summary>
    private static Signal Jaws(Random random)
    {
        var result = Impacts.Flesh(random).Normalize().Gain(0.5).Add(Solids.Wood(random, 420, 0.12)).Add(Solids.Thud(random, 80, 0.12), 0, 0.5);
        for (var tooth = 0; tooth < 7; tooth++)
        {
            // The returned value is dropped, so this relies on Add changing the signal in place.
            // Seven clicks fall within 35 milliseconds, each with its own pitch and loudness.
            result.Add(Solids.Wood(random, random.Between(900, 1900), 0.035), random.Between(0, 0.035), random.Between(0.3, 0.8));
        }

        return result;
    }

    /// <summary>The ground heaves, and stones and turf slide off what comes up.</summary>
    private static Signal Mud(Random random)
    {
        var earth = Noise.Pink(random, 0.9).BandPass(Envelope.Through((0, 420), (0.3, 1100), (0.9, 380)), 0.8).Shape(Envelope.Swell(0.1, 0.9, 0.6)).Normalize();
        return Liquids
            .Bubbles(random, 0.9, 70, 90, 520)
            .Add(Solids.Thud(random, 58, 0.4), 0, 0.9)
            .Normalize()
            .Add(earth, 0, 0.6)
            .Add(Noise.Crackle(random, 0.8, time => 500 * Math.Exp(-time * 4)).BandPass(1700, 0.7).Normalize(), 0.05, 0.5)
            .Normalize();
    }

    /// <summary>
    /// Only the last pitch depends on bend: 1.2 ends at 96, above the middle of about 92, while 0.5
    /// sinks to 40 for the death.
    /// </summary>
    private static Signal Bellow(Random random, double seconds, double bend) =>
        new Voice(seconds)
        {
            Pitch = Envelope.Through((0, 62), (seconds * 0.3, random.Vary(92, 0.08)), (seconds, 80 * bend)),
            Pressure = Envelope.Through((0, 0.8), (seconds * 0.25, 2.8), (seconds * 0.8, 2.2), (seconds, 0.1)),
            Gesture = [(0, Formants.Oo), (seconds * 0.4, Formants.Ah), (seconds, Formants.Er)],
            Size = 1.7,
            Balance = 0.45,
            Breath = 0.5,
            Growl = 0.5,
        }
            .Speak(random)
            .Normalize();
}
