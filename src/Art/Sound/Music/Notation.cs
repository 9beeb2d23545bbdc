/*
 * Turns score text into notes timed in beats from the score's start. Read expands the bars and
 * passes each to the drum or the tone reader. Both append to one list and return the beat they
 * reached, which must be the bar's end. Bars are read in order, since a hold reaches back to the
 * last note, even over a bar line.
 */
using System.Globalization;

namespace SableFen.Art.Sound.Music;

/// <summary>
/// Scores as text, four beats a bar. "D3:2 E3 | %" is a note of two beats, another as long, and the same bar again.
/// "r" rests, "-" holds the last note on, "!" accents. A bar such as "X..x" is a drum's: strokes on an even grid.
/// </summary>
public static class Notation
{
    public const double BeatsPerBar = 4;

    public static string[] Bars(string score)
    {
        var bars = score.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        // Going forwards lets a run of "%" copy on from bar to bar.
        for (var i = 1; i < bars.Length; i++)
        {
            bars[i] = bars[i] == "%" ? bars[i - 1] : bars[i];
        }
        return bars;
    }

    public static List<Note> Read(string score)
    {
        var notes = new List<Note>();
        foreach (var (index, bar) in Bars(score).Index())
        {
            var start = index * BeatsPerBar;
            var end = IsDrumBar(bar) ? ReadStrokes(bar, start, notes) : ReadTones(bar, start, notes);
            // The tolerance absorbs rounding: three strokes of 4/3 beats need not add up to
            // exactly 4.
            if (Math.Abs(end - start - BeatsPerBar) > 0.001)
            {
                throw new FormatException($"Bar {index + 1} lasts {end - start} beats: {bar}");
            }
        }
        return notes;
    }

    private static bool IsDrumBar(string bar) => bar.All(letter => "Xxo.".Contains(letter));

    private static double ReadStrokes(string bar, double beat, List<Note> notes)
    {
        // "X..x..x." has steps of half a beat, so it strikes at 0, 1.5 and 3. Bars drops empty
        // bars, so the length is never zero.
        var step = BeatsPerBar / bar.Length;
        foreach (var stroke in bar)
        {
            var force = stroke switch
            {
                'X' => 1,
                'x' => 0.65,
                'o' => 0.35,
                _ => 0,
            };
            if (force > 0)
            {
                notes.Add(new Note(beat, step, 0, force));
            }
            beat += step;
        }
        return beat;
    }

    private static double ReadTones(string bar, double beat, List<Note> notes)
    {
        // A length carries over to later words in the bar: "F4:2 D4" is two beats each.
        var beats = BeatsPerBar;
        foreach (var word in bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = word.Split(':');
            beats = parts.Length > 1 ? double.Parse(parts[1], CultureInfo.InvariantCulture) : beats;
            if (parts[0] == "-")
            {
                // Stretches the note to the hold's end: "D2 | -" gives 4 + 4 - 0 = 8 beats. With
                // no note before it, this throws.
                notes[^1] = notes[^1] with { Beats = beat + beats - notes[^1].Start };
            }
            else if (parts[0] != "r")
            {
                var accent = parts[0].EndsWith('!');
                notes.Add(new Note(beat, beats, Note.PitchOf(parts[0].TrimEnd('!')), accent ? 1 : 0.7));
            }
            beat += beats;
        }
        return beat;
    }
}
