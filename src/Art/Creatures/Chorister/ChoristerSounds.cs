/*
 * Lists the creature's sound recipes: the set that VoiceSounds makes from one throat, and a song
 * of its own. Chord builds the song by laying three calls of Note over each other.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.Voices;

namespace SableFen.Art.Creatures;

/// <summary>The Chorister's voice: a treble that sings a chord by itself.</summary>
public static class ChoristerSounds
{
    public const string Song = "Sound/Zombies/Chorister/Song";

    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.Of(
            new Throat("Chorister")
            {
                Size = 0.90,
                Pitch = 2.05,
                Balance = 0.64,
            }
        ),
        new(Song, -23, 2, Chord),
    ];

    /// <summary>A diminished triad, its notes entering one after the other.</summary>
    private static Signal Chord(Random random)
    {
        // Drawn once and shared by the three notes, so the chord varies as a whole and its
        // intervals stay true.
        var root = random.Vary(392, 0.03);
        // The ratios lie three and six semitones above the root. Later notes are shorter by their
        // delay, so all end together: 0.25 + 1.45 and 0.45 + 1.25 both give 1.7.
        return Note(random, root, 1.7).Add(Note(random, root * 1.189, 1.45), 0.25, 0.8).Add(Note(random, root * 1.414, 1.25), 0.45, 0.8).Normalize();
    }

    /// <summary>
    /// Each note slides up from 0.8 of its pitch, nearly there after a quarter of a second. The
    /// vibrato widens with time, reaching 2.5 percent after one second.
    /// </summary>
    private static Signal Note(Random random, double hertz, double seconds) =>
        new Voice(seconds)
        {
            Pitch = time => hertz * (1 - 0.2 * Math.Exp(-time * 14) + 0.025 * time * Math.Sin(Math.Tau * 5.8 * time)),
            Pressure = Envelope.Through((0, 0.8), (0.25, 2.2), (seconds * 0.8, 2.8), (seconds, 0.1)),
            Gesture = [(0, Formants.Oo), (0.3, Formants.Ah), (seconds, Formants.Aw)],
            Size = 0.85,
            Balance = 0.78,
            Breath = 0.15,
        }.Speak(random);
}
