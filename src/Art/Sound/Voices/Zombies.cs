/*
 * Builds the wordless sounds of the dead by describing each as a Voice: curves for pitch and lung
 * pressure, mouth shapes along the same time line, and settings for the folds. Throat.Say then
 * bends that description to one body and has it spoken, while FarHowl speaks its Voice directly.
 * Effects such as drive, bubbles or a knock of wood come after the speaking, and their lengths or
 * late starts are fractions of the finished sound's Seconds, because the throat's pace has changed
 * the length by then. The methods keep no state; they share only the caller's Random, so a changed
 * order of draws changes the sound a given seed makes.
 */
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Voices;

/// <summary>What a dead throat can still say. The creature decides how it sounds.</summary>
public static class Zombies
{
    /// <summary>
    /// Low, closed, half asleep: air leaves a chest that no longer needs it. It is the commonest sound of the dead, so how long it
    /// takes, when it swells and on which vowels are never the same.
    /// </summary>
    public static Signal IdleGroan(Random random, Throat who)
    {
        // A fresh array for each call, since the shuffle below reorders it in place.
        Formants[] vowels = [Formants.Uh, Formants.Aw, Formants.Er, Formants.Ah, Formants.Oo];
        // The groan takes the first two after the shuffle, so swell and fall never land on the
        // same vowel.
        random.Shuffle(vowels);
        // The ranges cannot overlap, which keeps the points of the curves in order: a groan of 2
        // seconds swells between 0.3 and 1.0 and falls between 1.2 and 1.6.
        double length = random.Between(1.3, 2.4),
            swell = length * random.Between(0.15, 0.5),
            fall = length * random.Between(0.6, 0.8);
        // Hertz and seconds here are those before the throat has its say. For the Landlady, a
        // swell at 92 Hz becomes 110 * (92 / 110)^0.7 * 1.36, about 132 Hz, and the growl rises
        // from 0.25 to 0.41.
        return who.Say(
            new Voice(length)
            {
                Pitch = Pitches(random, (0, 78), (swell, 92), (fall, 84), (length, 62)),
                Pressure = Envelope.Through((0, 0.3), (swell, 1.2), (fall, 1.0), (length, 0.2)),
                Gesture = [(0, Formants.Closed), (swell, vowels[0]), (fall, vowels[1]), (length, Formants.Closed)],
                Size = 1.12,
                Balance = 0.60,
                Breath = 0.12,
                Growl = 0.25,
            },
            random
        );
    }

    /// <summary>A question without words: rises, then gives up.</summary>
    public static Signal IdleMoan(Random random, Throat who) =>
        who.Say(
            new Voice(1.6)
            {
                Pitch = Pitches(random, (0, 96), (0.7, 138), (1.6, 88)),
                Pressure = Envelope.Through((0, 0.3), (0.3, 1.1), (1.0, 1.1), (1.6, 0.2)),
                Gesture = [(0, Formants.Oo), (0.6, Formants.Aw), (1.1, Formants.Er), (1.6, Formants.Oo)],
                Size = 1.05,
                Balance = 0.64,
                Breath = 0.18,
                Growl = 0.1,
            },
            random
        );

    /// <summary>Breath rattling through fluid, hardly any voice.</summary>
    public static Signal IdleRattle(Random random, Throat who) =>
        who.Say(
                new Voice(1.5)
                {
                    Pitch = Pitches(random, (0, 46), (0.8, 38), (1.5, 30)),
                    Pressure = Envelope.Through((0, 0.4), (0.3, 1.0), (1.1, 0.9), (1.5, 0.2)),
                    Gesture = [(0, Formants.Er), (0.7, Formants.Uh), (1.5, Formants.Er)],
                    Size = 1.08,
                    Balance = 0.41,
                    Breath = 0.40,
                    Growl = 0.4,
                },
                random
            )
            .Then(sound => sound.Add(Liquids.Bubbles(random, sound.Seconds * 0.9, 45, 180, 700), 0.05, 0.35));

    /// <summary>
    /// Pressure peaks at 3.0, where a balance of 0.61 turns chaotic, and sinks below 1.5 for the
    /// cleaner tail. A throat with its own Balance replaces the 0.61, so the Runner breaks at 0.64
    /// instead. Drive works on the finished sound, bubbles of a wet throat included.
    /// </summary>
    public static Signal Attack(Random random, Throat who) =>
        who.Say(
                new Voice(0.95)
                {
                    Pitch = Pitches(random, (0, 118), (0.22, 205), (0.6, 178), (0.95, 95)),
                    Pressure = Envelope.Through((0, 0.8), (0.12, 3.0), (0.32, 2.8), (0.6, 1.4), (0.95, 0.2)),
                    Gesture = [(0, Formants.Er), (0.18, Formants.Ah), (0.65, Formants.Eh), (0.95, Formants.Uh)],
                    Size = 1.02,
                    Balance = 0.61,
                    Breath = 0.30,
                    Growl = 0.25,
                },
                random
            )
            .Drive(2.2);

    /// <summary>The lunge that ends in teeth.</summary>
    public static Signal Bite(Random random, Throat who) =>
        who.Say(
                new Voice(0.62)
                {
                    Pitch = Pitches(random, (0, 150), (0.15, 170), (0.62, 80)),
                    Pressure = Envelope.Through((0, 1.2), (0.06, 2.6), (0.4, 2.0), (0.62, 0.2)),
                    Gesture = [(0, Formants.Eh), (0.3, Formants.Ah), (0.46, Formants.Closed), (0.62, Formants.Closed)],
                    Size = 1.0,
                    Balance = 0.405,
                    Breath = 0.35,
                    Growl = 0.3,
                },
                random
            )
            .Drive(2)
            .Then(sound => sound.Add(Solids.Wood(random, 1250, 0.04), sound.Seconds * 0.76, 0.55));

    /// <summary>
    /// Starts at pressure 1.5 instead of swelling from near silence, because it also has to answer
    /// a bullet within a few hundredths of a second.
    /// </summary>
    public static Signal Pain(Random random, Throat who) =>
        who.Say(
                new Voice(0.5)
                {
                    Pitch = Pitches(random, (0, 190), (0.08, 225), (0.5, 110)),
                    Pressure = Envelope.Through((0, 1.5), (0.05, 2.4), (0.5, 0.2)),
                    Gesture = [(0, Formants.Uh), (0.1, Formants.Ah), (0.5, Formants.Er)],
                    Size = 1.04,
                    Balance = 0.61,
                    Breath = 0.25,
                    Growl = 0.2,
                },
                random
            )
            .Drive(1.6);

    /// <summary>Starts as a cry and runs out of air; the last of it bubbles.</summary>
    public static Signal Death(Random random, Throat who) =>
        who.Say(
                new Voice(1.9)
                {
                    Pitch = Pitches(random, (0, 185), (0.25, 160), (0.9, 92), (1.9, 34)),
                    Pressure = Envelope.Through((0, 1.4), (0.08, 2.4), (0.7, 1.4), (1.4, 0.8), (1.9, 0.1)),
                    Gesture = [(0, Formants.Ah), (0.6, Formants.Uh), (1.3, Formants.Oo), (1.9, Formants.Closed)],
                    Size = 1.08,
                    Balance = 0.60,
                    Breath = 0.25,
                    Growl = 0.25,
                },
                random
            )
            .Drive(1.5)
            .Then(sound => sound.Add(Liquids.Bubbles(random, sound.Seconds * 0.45, 40, 200, 800), sound.Seconds * 0.5, 0.22));

    /// <summary>Streets away: distance takes the high tones, walls add the rest.</summary>
    public static Signal FarHowl(Random random)
    {
        // No throat takes part, so pace, range and pitch stay as written here. A balance of 0.80
        // keeps the folds in step, for a clean howl rather than a broken one.
        var howl = new Voice(2.4)
        {
            Pitch = Pitches(random, (0, 150), (0.7, 292), (1.6, 270), (2.4, 165)),
            Pressure = Envelope.Through((0, 0.5), (0.6, 1.8), (1.7, 1.6), (2.4, 0.2)),
            Gesture = [(0, Formants.Oo), (0.8, Formants.Aw), (1.7, Formants.Oo), (2.4, Formants.Oo)],
            Size = 1.0,
            Balance = 0.80,
            Breath = 0.1,
            Growl = 0.1,
        }
            .Speak(random)
            .LowPass(1500);
        // One side of the reverberation is enough, as the howl is mixed as a single Signal.
        var street = Reverb.Street.Reverberate(howl).Left;
        // The echo outweighs the direct howl, 1 against 0.4, and follows it by 0.05 seconds; that
        // is what puts it streets away.
        return howl.Gain(0.4).Add(street, 0.05, 1).LowPass(2200);
    }

    /// <summary>
    /// Varies the pitch of each point by itself and leaves its time alone, so timing stays in step
    /// with pressure and mouth. The draws happen once, before the curve is built: drawing inside
    /// the curve would give a new pitch at each reading and turn the glide into noise.
    /// </summary>
    private static Func<double, double> Pitches(Random random, params (double Time, double Hertz)[] points) =>
        Envelope.Through([.. points.Select(point => (point.Time, random.Vary(point.Hertz, 0.09)))]);
}
