using System.Collections.Immutable;

namespace SableFen.Engine;

/// <summary>
/// Thai writes its words without spaces. They are found by the list in ThaiWords.txt: the fewest words that make up a text win.
/// </summary>
internal static class ThaiWords
{
    /// <summary>What a letter costs that belongs to no word, when a word costs 1.</summary>
    private const int Unknown = 4;

    private static readonly Lazy<ImmutableHashSet<string>> words = new(Read);
    private static readonly Lazy<int> longest = new(() => words.Value.Max(word => word.Length));

    public static bool IsThai(int codePoint) => codePoint is >= 0x0e00 and <= 0x0e7f;

    /// <summary>The places at which one known word follows another.</summary>
    public static HashSet<int> Borders(string text)
    {
        var borders = new HashSet<int>();
        for (int end, start = 0; start < text.Length; start = end)
        {
            end = start + 1;
            if (IsThai(text[start]))
            {
                while (end < text.Length && IsThai(text[end]))
                {
                    end++;
                }

                Split(text[start..end], start, borders);
            }
        }

        return borders;
    }

    private static void Split(string run, int offset, HashSet<int> borders)
    {
        var best = new (int Cost, int Begin, bool IsWord)[run.Length + 1];
        Array.Fill(best, (int.MaxValue, 0, false), 1, run.Length);
        for (int i = 0; i < run.Length; i++)
        {
            for (int end = i + 1; end <= Math.Min(run.Length, i + longest.Value); end++)
            {
                bool isWord = words.Value.Contains(run[i..end]);
                int cost = best[i].Cost + (isWord ? 1 : Unknown);
                if ((isWord || end == i + 1) && cost <= best[end].Cost)
                {
                    best[end] = (cost, i, isWord);
                }
            }
        }

        for (int i = run.Length; best[i].Begin > 0; i = best[i].Begin)
        {
            if (best[i].IsWord && best[best[i].Begin].IsWord)
            {
                borders.Add(offset + best[i].Begin);
            }
        }
    }

    private static ImmutableHashSet<string> Read()
    {
        using var reader = new StreamReader(typeof(ThaiWords).Assembly.GetManifestResourceStream("ThaiWords.txt")!);
        return [.. reader.ReadToEnd().Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)];
    }
}
