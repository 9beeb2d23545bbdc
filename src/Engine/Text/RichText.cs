/*
 * Turns a tagged string into the runs of text and colour that TextLayout takes. Split keeps the
 * open colours on a stack and closes a run at each tag that LengthOfTag recognises; the text after
 * the last tag becomes the final run. Plain joins the same runs, so both agree on what counts as a
 * tag.
 */
namespace SableFen.Engine;

/// <summary>Text of one colour; null is the label's own.</summary>
public readonly record struct RichTextRun(string Text, Color? Color);

/// <summary>Parses colour tags: [00B500]green[-] returns to the previous colour.</summary>
public static class RichText
{
    private const int TagLength = 8;

    public static List<RichTextRun> Split(string text)
    {
        var runs = new List<RichTextRun>();
        var colors = new Stack<Color?>([null]);
        int start = 0;
        for (int i = text.IndexOf('['); i >= 0; i = i + 1 < text.Length ? text.IndexOf('[', i + 1) : -1)
        {
            int length = LengthOfTag(text, i, out Color color);
            if (length == 0)
            {
                continue;
            }

            // The run is added before the stack changes, as it still has the old colour:
            // "[FF0000]a[00B500]b[-]c" gives a in FF0000, b in 00B500 and c in FF0000 again.
            Add(runs, text[start..i], colors.Peek());
            start = i + length;
            i = start - 1;
            if (length == TagLength)
            {
                colors.Push(color);
            }
            else if (colors.Count > 1)
            {
                colors.Pop();
            }
        }

        Add(runs, text[start..], colors.Peek());
        return runs;
    }

    /// <summary>The text without its tags.</summary>
    public static string Plain(string text) => string.Concat(Split(text).Select(run => run.Text));

    private static int LengthOfTag(string text, int at, out Color color)
    {
        color = default;
        if (at + 2 < text.Length && text[at + 1] == '-' && text[at + 2] == ']')
        {
            return 3;
        }

        // The length is tested first, or the index could pass the end of the text.
        if (at + TagLength > text.Length || text[at + TagLength - 1] != ']')
        {
            return 0;
        }

        color = Color.FromHex(text.AsSpan(at + 1, TagLength - 2));
        // A colour equal to the default counts as no tag, so its brackets stay visible.
        return color == default ? 0 : TagLength;
    }

    private static void Add(List<RichTextRun> runs, string text, Color? color)
    {
        if (text.Length > 0)
        {
            runs.Add(new RichTextRun(text, color));
        }
    }
}
