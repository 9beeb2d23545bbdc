/*
 * Cuts a text into runs at its colour marks in one pass from left to right. Split finds each
 * bracket, LengthOfMark tells whether a mark begins there and how long it is, and Add stores the
 * text before it in the colour on top of a stack. A colour mark pushes and [-] pops, so marks
 * nest.
 */
namespace SableFen.Engine;

/// <summary>Text of one colour; none is the label's own.</summary>
public readonly record struct MarkedRun(string Text, Color? Color);

/// <summary>Splits text with colour marks: [00B500]green[-] returns to the colour before.</summary>
public static class MarkedText
{
    private const int MarkLength = 8;

    public static List<MarkedRun> Split(string text)
    {
        var runs = new List<MarkedRun>();
        // The null at the bottom is never popped, so Peek has a value even outside all marks.
        var colors = new Stack<Color?>([null]);
        int start = 0;
        for (int i = text.IndexOf('['); i >= 0; i = i + 1 < text.Length ? text.IndexOf('[', i + 1) : -1)
        {
            int length = LengthOfMark(text, i, out Color color);
            if (length == 0)
            {
                // As start stays put, a bracket that begins no mark remains part of the text.
                continue;
            }

            Add(runs, text[start..i], colors.Peek());
            start = i + length;
            // The loop searches from i + 1, which is now the first character after the mark.
            i = start - 1;
            if (length == MarkLength)
            {
                colors.Push(color);
            }
            else if (colors.Count > 1)
            {
                // A surplus [-] changes no colour but is still cut from the text.
                colors.Pop();
            }
        }

        Add(runs, text[start..], colors.Peek());
        return runs;
    }

    /// <summary>The text without its marks.</summary>
    public static string Plain(string text) => string.Concat(Split(text).Select(run => run.Text));

    private static int LengthOfMark(string text, int at, out Color color)
    {
        color = default;
        if (at + 2 < text.Length && text[at + 1] == '-' && text[at + 2] == ']')
        {
            return 3;
        }

        if (at + MarkLength > text.Length || text[at + MarkLength - 1] != ']')
        {
            return 0;
        }

        color = Color.FromHex(text.AsSpan(at + 1, MarkLength - 2));
        return color == default ? 0 : MarkLength;
    }

    private static void Add(List<MarkedRun> runs, string text, Color? color)
    {
        // Marks side by side, or at either end, leave empty pieces between them.
        if (text.Length > 0)
        {
            runs.Add(new MarkedRun(text, color));
        }
    }
}
