/*
 * Holds the scores of two short pieces as plain data, one for a won battle and one for a lost one.
 * SoundLibrary lists both among its long sounds and hands them to MusicRenderer, whose result it
 * encodes. The parts of a piece run side by side, with bars divided by strokes, so a change to one
 * part has to keep its three bars and their lengths. A length holds until the next one is given:
 * F4:2 E4 fills the same bar as F#4:4.
 */
namespace SableFen.Art.Sound.Music;

/// <summary>The two ends of a battle, in its own key and with its own instruments.</summary>
public static class Stings
{
    /// <summary>B flat, C, and then D major where everyone expects minor: the outer voices open like a door.</summary>
    public static readonly Piece Victory = new(
        "Sound/Music/Victory",
        126,
        3,
        -18,
        [
            new("brass", "sting", Instruments.Brass, "Bb3!:1 D4 C4! E4 | F#4!:4 | r")
            {
                // The melody stands out at 0.50 over upper strings at 0.26 to 0.28. Its F#4 is the
                // major third of the closing D chord and is doubled by the violins, so both must
                // change together.
                Level = 0.50,
                Players = 3,
                Hall = 0.4,
            },
            new("violins", "sting", Instruments.TenseString, "F4:2 E4 | F#4:4 | r")
            {
                Level = 0.26,
                Place = 0.2,
                Players = 3,
                Hall = 0.4,
                IsHarmony = true,
            },
            new("violas", "sting", Instruments.TenseString, "D4:2 C4 | A3:4 | r")
            {
                Level = 0.26,
                Players = 2,
                Hall = 0.4,
                IsHarmony = true,
            },
            new("cellos", "sting", Instruments.TenseString, "Bb3:2 G3 | D3:4 | r")
            {
                Level = 0.28,
                Place = -0.2,
                Players = 2,
                Hall = 0.4,
                IsHarmony = true,
            },
            new("basses", "sting", Instruments.TenseString, "Bb1:2 C2 | D2:4 | r")
            {
                Level = 0.50,
                Players = 2,
                Hall = 0.3,
                IsHarmony = true,
            },
            new("great drum", "sting", Drums.GreatDrum, "X..xX.xx | X....... | r") { Level = 0.80, Hall = 0.3 },
            new("bell", "sting", Instruments.HarbourBell, "r | D5:4 | r")
            {
                Level = 0.30,
                Place = -0.3,
                Hall = 0.6,
            },
        ]
    )
    {
        // Played through once: the third bar is a rest in every part, so no note begins after the
        // second.
        Loops = false,
    };

    /// <summary>The hunted E flat once more, then home, lower than ever. The heart beats twice and stops.</summary>
    public static readonly Piece Defeat = new(
        "Sound/Music/Defeat",
        84,
        3,
        -19,
        [
            new("violas", "sting", Instruments.WarmString, "Bb3:2 A3 | F3:4 | r")
            {
                // Together the strings go from E flat major to A major and close in D minor. This
                // part alone has the F3 that makes the last chord minor.
                Level = 0.36,
                Place = 0.2,
                Players = 3,
                Hall = 0.45,
                IsHarmony = true,
            },
            new("cellos 1", "sting", Instruments.WarmString, "G3:2 E3 | D3:4 | r")
            {
                Level = 0.38,
                Players = 3,
                Hall = 0.4,
                IsHarmony = true,
            },
            new("cellos 2", "sting", Instruments.WarmString, "Eb3:2 C#3 | A2:4 | r")
            {
                Level = 0.40,
                Place = -0.2,
                Players = 2,
                Hall = 0.4,
                IsHarmony = true,
            },
            new("basses", "sting", Instruments.WarmString, "Eb2:2 A1 | D2:4 | r")
            {
                Level = 0.52,
                Players = 2,
                Hall = 0.3,
                IsHarmony = true,
            },
            new("heart", "sting", Drums.Heart, "X.x.....X.x..... | X............... | r") { Level = 0.70, Hall = 0.1 },
            new("bell", "sting", Instruments.HarbourBell, "r | D4:4 | r")
            {
                Level = 0.42,
                Place = -0.3,
                Hall = 0.7,
            },
        ]
    )
    {
        // Played once, too. The heart's pairs fall on steps 1 and 3, then 9 and 11, and its single
        // last stroke opens the second bar.
        Loops = false,
    };
}
