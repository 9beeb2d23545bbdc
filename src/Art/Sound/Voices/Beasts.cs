/*
 * Builds the cries of bosses, dog and bat as new signals, drawing chance from the Random passed
 * in. Most methods describe a Voice by curves of pitch and pressure and a row of mouth shapes, let
 * it Speak, then layer, drive and place the result. Curve points are in seconds and end at the
 * voice's own length, so a new length means moving the points too. The bat's cries share Shriek,
 * and most boss cries end in InTunnel. Layers draw from the same Random one after another, so
 * reordering them changes what a given seed yields.
 */
using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.Voices;

/// <summary>Bosses, the dog and the bat.</summary>
public static class Beasts
{
    /// <summary>The giant: a throat half as long again, a second voice an octave below, a chest that shakes the street.</summary>
    public static Signal GiantRoar(Random random)
    {
        // Kept in a variable because the chest tone below reads the same curve at half its value:
        // where the roar is at 104 Hz the sine is at 52, and the two glide together.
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
        var chest = Oscillator.Sine(2.6, time => pitch(time) * 0.5).Shape(Envelope.Swell(0.4, 2.6, 0.9));
        // The chest is added before Drive, so voice and sine are driven as one sound, and the
        // reverb then answers the driven mix.
        return InTunnel(roar.Add(chest, 0, 0.08).Drive(2.6), 0.35);
    }

    /// <summary>The shrieker: folds driven so hard that the tone splits, over a growl of its own.</summary>
    public static Signal ShriekerRoar(Random random)
    {
        var shriek = new Voice(2.2)
        {
            Pitch = Envelope.Through((0, 210), (0.3, 470), (0.9, 560), (1.5, 430), (2.2, 170)),
            Pressure = Envelope.Through((0, 1.0), (0.2, 3.2), (1.5, 2.8), (2.2, 0.2)),
            Gesture = [(0, Formants.Er), (0.3, Formants.Eh), (1.2, Formants.Ah), (2.2, Formants.Uh)],
            Size = 0.92,
            Balance = 0.61,
            Breath = 0.35,
            Growl = 0.25,
        }.Speak(random);
        // Lasts the same 2.2 seconds as the shriek but stays between 50 and 96 Hz, far below the
        // shriek's 170 to 560, so both can be heard at once.
        var growl = new Voice(2.2)
        {
            Pitch = Envelope.Through((0, 70), (0.4, 96), (2.2, 50)),
            Pressure = Envelope.Through((0, 1.0), (0.3, 2.6), (1.6, 2.2), (2.2, 0.2)),
            Gesture = [(0, Formants.Uh), (0.5, Formants.Ah), (2.2, Formants.Uh)],
            Size = 1.25,
            Balance = 0.40,
            Breath = 0.2,
            Growl = 0.3,
        }.Speak(random);
        return InTunnel(shriek.Add(growl, 0, 0.6).Drive(2.4), 0.35);
    }

    /// <summary>Teeth closed, air forced past them, and a bark at the end.</summary>
    public static Signal DogSnarl(Random random)
    {
        var snarl = new Voice(1.15)
        {
            Pitch = Envelope.Through((0, 84), (0.6, 102), (0.9, 112), (1.15, 96)),
            Pressure = Envelope.Through((0, 0.6), (0.3, 1.7), (0.95, 2.3), (1.15, 0.3)),
            Gesture = [(0, Formants.Er), (0.8, Formants.Eh), (1.15, Formants.Er)],
            Size = 0.80,
            Balance = 0.405,
            Breath = 0.45,
            Growl = 0.4,
        }.Speak(random);
        var bark = new Voice(0.24)
        {
            Pitch = Envelope.Through((0, 230), (0.05, 390), (0.24, 190)),
            Pressure = Envelope.Through((0, 2.4), (0.04, 3.0), (0.24, 0.1)),
            Gesture = [(0, Formants.Uh), (0.06, Formants.Ah), (0.24, Formants.Oo)],
            Size = 0.80,
            Balance = 0.61,
            Breath = 0.3,
            Growl = 0.1,
        }.Speak(random);
        // The gain touches only the snarl, since the bark joins after it. The bark starts 0.03 s
        // before the snarl's 1.15 s are over, so no gap opens between them, and Add lengthens the
        // signal to hold it.
        return snarl.Gain(0.8).Add(bark, 1.12, 1).Drive(2);
    }

    /// <summary>The dog loses: a yelp that breaks twice.</summary>
    public static Signal DogYelp(Random random)
    {
        // Drawn once, so that the whole contour scales together: a top of 700 gives 420, 700, 525,
        // 630 and 315 Hz. The dip to 525 and the climb back to 630 make the second break.
        var top = random.Between(620, 820);
        return new Voice(0.42)
        {
            Pitch = Envelope.Through((0, top * 0.6), (0.05, top), (0.2, top * 0.75), (0.27, top * 0.9), (0.42, top * 0.45)),
            Pressure = Envelope.Through((0, 1.8), (0.04, 2.6), (0.3, 1.4), (0.42, 0.1)),
            Gesture = [(0, Formants.Er), (0.06, Formants.Ah), (0.42, Formants.Oo)],
            Size = 0.74,
            Balance = 0.78,
            Breath = 0.2,
            Growl = 0.1,
        }
            .Speak(random)
            .Drive(1.5);
    }

    /// <summary>A butcher who squeals like what he used to kill, over a chest of his own size.</summary>
    public static Signal ButcherHowl(Random random)
    {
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
        // The squeal is turned down before the chest joins, so the mix that reaches Drive holds
        // 0.7 of one against 0.9 of the other.
        return InTunnel(squeal.Gain(0.7).Add(chest, 0, 0.9).Drive(2.4), 0.25);
    }

    /// <summary>The troll charges its blow: four seconds of a growl that climbs, and ends before the fist falls.</summary>
    public static Signal TrollCharge(Random random)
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
        // Swells until 3.7 s, the moment the growl's pitch is highest, and both fall off from
        // there. Normalize comes last because the low-pass takes away much of the level; the 0.5
        // below then means half of full scale.
        var ground = Noise.Brown(random, 4).LowPass(90).Shape(Envelope.Through((0, 0.1), (3.7, 1), (4, 0))).Normalize();
        // The rumble joins after Drive, so it stays undistorted, unlike the chest layers of the
        // other bosses.
        return growl.Drive(2).Add(ground, 0, 0.5);
    }

    /// <summary>
    /// Pressure peaks at 0.08 s and pitch at 0.12 s, so the shock sits at the very front and the
    /// rest is a long fall to 46 Hz.
    /// </summary>
    public static Signal TrollHurt(Random random) =>
        InTunnel(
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
                .Drive(2.4),
            0.3
        );

    /// <summary>
    /// The last argument is the final pitch as a share of the peak: above 1 the cry climbs to its
    /// end, and 1200 Hz finishes at 1620.
    /// </summary>
    public static Signal BatShriek(Random random) => Shriek(random, 0.5, random.Between(1150, 1500), 1.35);

    public static Signal BatAttack(Random random) => Shriek(random, 0.38, random.Between(1500, 1900), 0.8).Add(Wings(random, 3), 0, 0.5);

    public static Signal BatHurt(Random random) => Shriek(random, 0.16, random.Between(1900, 2300), 0.6);

    /// <summary>
    /// With a bend of 0.35 a cry of 1600 Hz sinks to 560. Five wing beats from 0.15 s on are over
    /// at about 0.6 s, inside the 0.8 s of the cry.
    /// </summary>
    public static Signal BatDeath(Random random) => Shriek(random, 0.8, random.Between(1500, 1750), 0.35).Add(Wings(random, 5), 0.15, 0.4);

    /// <summary>Skin beating air, eleven times a second.</summary>
    public static Signal Wings(Random random, int beats)
    {
        // Each beat has a slot of 0.09 s and its flap fills 0.07 of it. With no beats the signal
        // is empty, and Normalize returns it as it is.
        var result = new Signal(beats * 0.09);
        for (var beat = 0; beat < beats; beat++)
        {
            var flap = Noise.Pink(random, 0.07).BandPass(random.Vary(520, 0.15), 0.7).Shape(Envelope.Swell(0.02, 0.07, 0.04)).Normalize();
            // The jitter multiplies the beat's number, so the first flap is always at 0 while the
            // fifth lands anywhere from 0.338 to 0.382 s.
            result.Add(flap, beat * random.Vary(0.09, 0.06), random.Vary(0.9, 0.1));
        }
        return result.Normalize();
    }

    /// <summary>
    /// Times are shares of the length, so one shape serves cries from 0.16 to 0.8 s. For 0.5 s,
    /// 1200 Hz and a bend of 1.35 the pitch starts at 840, peaks at 0.1 s and ends at 1620.
    /// Normalize follows the high-pass, so callers can add wings at plain levels.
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

    /// <summary>
    /// The reverb is given a copy because signals are changed in place and the voice itself is
    /// still needed as the dry part. Only the left response is used, as these cries have one
    /// channel. The tunnel's convolution is built on first use, so the first cry takes longer to
    /// make.
    /// </summary>
    private static Signal InTunnel(Signal voice, double level) => voice.Add(Reverb.Tunnel.Reverberate(voice.Copy()).Left, 0, level);
}
