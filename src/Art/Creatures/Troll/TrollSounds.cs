/*
 * Synthesizes the troll's cries. Each recipe names a sound and the method that makes it; that
 * method shapes a Voice with curves of pitch, pressure and mouth shape over seconds, speaks it
 * with the given random source and drives the result. Howl and Charge also mix in a low layer. The
 * last point of each curve matches the length of the voice, so a change of length means moving the
 * points too.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;

namespace SableFen.Art.Creatures;

/// <summary>The largest throat of the fen.</summary>
public static class TrollSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        new("Sound/Bosses/TrollHowl", -21, 1, Howl),
        new("Sound/Bosses/TrollCharge", -24, 1, Charge) { IsInFront = true },
        new("Sound/Bosses/TrollHurt", -22, 2, Hurt),
    ];

    /// <summary>The giant: a throat half as long again, a second voice an octave below, a chest that shakes the street.</summary>
    private static Signal Howl(Random random)
    {
        // Climbs an octave in half a second, from 52 to 104, then sinks below where it began.
        var pitch = Envelope.Through((0, 52), (0.5, 104), (1.5, 92), (2.6, 44));
        var roar = new Voice(2.6)
        {
            Pitch = pitch,
            Pressure = Envelope.Through((0, 0.8), (0.35, 3.0), (1.7, 2.8), (2.6, 0.2)),
            Gesture = [(0, Formants.Oo), (0.5, Formants.Ah), (1.6, Formants.Aw), (2.6, Formants.Oo)],
            Size = 1.55,
            Balance = 0.41,
            Breath = 0.35,
            Growl = 0.35,
        }.Speak(random);
        // Follows the roar's own pitch at half the frequency, so it stays an octave below
        // throughout: 52 when the roar peaks at 104.
        var chest = Oscillator.Sine(2.6, time => pitch(time) * 0.5).Shape(Envelope.Swell(0.4, 2.6, 0.9));
        // The chest is mixed in before Drive, so both are driven as one sound.
        return roar.Add(chest, 0, 0.08).Drive(2.6);
    }

    /// <summary>The troll charges its blow: four seconds of a growl that climbs, and ends before the fist falls.</summary>
    private static Signal Charge(Random random)
    {
        var growl = new Voice(4)
        {
            Pitch = Envelope.Through((0, 38), (2, 56), (3.7, 96), (4, 90)),
            Pressure = Envelope.Through((0, 0.8), (0.5, 1.8), (3.6, 3.2), (4, 0.4)),
            Gesture = [(0, Formants.Closed), (1.2, Formants.Oo), (3.0, Formants.Er), (4, Formants.Ah)],
            Size = 1.55,
            Balance = 0.41,
            Breath = 0.3,
            Growl = 0.5,
        }.Speak(random);
        // Swells tenfold until the growl's pitch peaks at 3.7 s. Normalizing comes last, so filter
        // and envelope do not upset the level it is mixed at.
        var ground = Noise.Brown(random, 4).LowPass(90).Shape(Envelope.Through((0, 0.1), (3.7, 1), (4, 0))).Normalize();
        return growl.Drive(2).Add(ground, 0, 0.5);
    }

    /// <summary>
    /// Starts at high pressure and leaps from 96 to 150 within 0.12 s, where the other two build up
    /// slowly.
    /// </summary>
    private static Signal Hurt(Random random) =>
        new Voice(1.3)
        {
            Pitch = Envelope.Through((0, 96), (0.12, 150), (0.6, 104), (1.3, 46)),
            Pressure = Envelope.Through((0, 2.0), (0.08, 3.2), (0.7, 2.0), (1.3, 0.2)),
            Gesture = [(0, Formants.Uh), (0.12, Formants.Ah), (0.7, Formants.Aw), (1.3, Formants.Oo)],
            Size = 1.5,
            Balance = 0.61,
            Breath = 0.3,
            Growl = 0.4,
        }
            .Speak(random)
            .Drive(2.4);
}
