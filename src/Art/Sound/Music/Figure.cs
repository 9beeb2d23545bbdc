namespace SableFen.Art.Sound.Music;

/// <summary>
/// A line that fits any harmony: its notes are steps of the chord that a <see cref="BattleSection"/> has in that bar. 0 to 2 are the
/// chord's own tones from below, 3 to 5 the same an octave higher, and b is the bass. All else is as in <see cref="Notation"/>.
/// </summary>
/// <param name="Octaves">Added to all of it.</param>
public sealed record Figure(string Bars, int Octaves = 0)
{
    public string Over(BattleSection section)
    {
        string[] bars = Notation.Bars(Bars);
        string[][] chord = [Notation.Bars(section.LowViolas), Notation.Bars(section.HighViolas), Notation.Bars(section.Violins)];
        string[] bass = Notation.Bars(section.Bass);
        for (var bar = 0; bar < bars.Length; bar++)
        {
            bars[bar] = string.Join(' ', bars[bar].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => NoteOf(word, bar)));
        }
        return string.Join(" | ", bars);

        string NoteOf(string word, int bar) =>
            word[0] switch
            {
                'b' => Raise(FirstOf(bass, bar), 0) + word[1..],
                >= '0' and <= '5' => Raise(FirstOf(chord[(word[0] - '0') % 3], bar), (word[0] - '0') / 3) + word[1..],
                _ => word,
            };
    }

    /// <summary>Where a bar only holds on the last note, that one.</summary>
    private static string FirstOf(string[] line, int bar)
    {
        while (line[bar].StartsWith('-'))
        {
            bar--;
        }
        return line[bar].Split(' ', ':')[0].TrimEnd('!');
    }

    private string Raise(string note, int octaves) => $"{note[..^1]}{note[^1] - '0' + octaves + Octaves}";
}
