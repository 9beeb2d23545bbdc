using System.Numerics;

namespace SableFen.Engine;

/// <summary>A text with its lines broken and its size settled, ready to be drawn. Needs no window.</summary>
internal sealed class TextLayout
{
    /// <summary>Below this part of its style's size a text is too small to read.</summary>
    private const float Smallest = 0.62f;

    /// <summary>A text that may have several lines breaks rather than shrink below this.</summary>
    private const float Breaking = 0.88f;

    /// <summary>A line stays at least this full when its last, unfinished phrase moves to the next one.</summary>
    private const float Full = 0.45f;

    /// <summary>A word that fills less of the last line than this stands alone there.</summary>
    private const float Company = 0.2f;

    /// <summary>By how much the lines get narrower at a time to bring it some.</summary>
    private const float Tighter = 0.87f;

    private TextLayout(TextStyle style)
    {
        Style = style;
        FontSize = style.Size;
    }

    public TextStyle Style { get; }

    public List<List<ShapedRun>> Lines { get; private set; } = [];

    /// <summary>In units, after shrinking.</summary>
    public float FontSize { get; private set; }

    public float LineHeight => FontSize * Style.LineHeight;

    public Vector2 Size { get; private set; }

    public bool Fits { get; private set; } = true;

    public bool HasMarkup { get; private set; }

    public static TextLayout Of(List<RichTextRun> runs, TextStyle style, TextFit fit, Vector2 available, int maxLines)
    {
        var layout = new TextLayout(style) { HasMarkup = runs.Exists(run => run.Color != null) };
        List<List<ShapedRun>> pieces = ShapePieces(runs, style, fit == TextFit.Wrap || maxLines > 1);
        if (fit == TextFit.Wrap && available.X > 0f)
        {
            layout.Wrap(pieces, available, maxLines);
        }
        else
        {
            layout.Lines = Break(pieces, float.MaxValue);
            layout.Measure();
            if (fit == TextFit.Shrink && available.X > 0f)
            {
                layout.Shrink(pieces, available, maxLines);
            }
        }

        return layout;
    }

    /// <summary>Breaks lines only where the text says so, in letters of the size that is given.</summary>
    public static TextLayout Fixed(List<RichTextRun> runs, TextStyle style, float fontSize)
    {
        var layout = new TextLayout(style) { HasMarkup = runs.Exists(run => run.Color != null), FontSize = fontSize };
        layout.Lines = Break(ShapePieces(runs, style, breaks: false), float.MaxValue);
        layout.Measure();
        return layout;
    }

    public static float WidthOf(List<ShapedRun> line)
    {
        float width = 0f;
        foreach (ShapedRun run in line)
        {
            width += run.Width;
        }

        return line.Count == 0 ? 0f : width - line[^1].TrailingSpace;
    }

    /// <summary>A text that may have several lines breaks before it gets much smaller.</summary>
    private void Shrink(List<List<ShapedRun>> pieces, Vector2 available, int maxLines)
    {
        int most = Math.Min(maxLines, (int)(available.Y / LineHeight + 0.25f)),
            lines = Math.Min(most, (int)MathF.Ceiling(Size.X * Breaking / available.X));
        if (lines > 1)
        {
            // As even as they get.
            float whole = Size.X / FontSize,
                width = whole / lines;
            for (Lines = Break(pieces, width); Lines.Count > lines && width < whole; Lines = Break(pieces, width))
            {
                width *= 1.05f;
            }

            float room = available.X / FontSize;
            _ = KeepPhrases(pieces, width) || KeepPhrases(pieces, room) || KeepPhrases(pieces, room / Breaking);
            Measure();
        }

        float ratio = Math.Min(1f, available.X / Math.Max(Size.X, 0.01f));
        if (Lines.Count > 1 && available.Y > 0f)
        {
            ratio = Math.Min(ratio, available.Y / Size.Y);
        }

        if (ratio < 1f)
        {
            Fits = ratio >= Smallest;
            FontSize = Style.Size * Math.Max(ratio, Smallest);
            Measure();
        }
    }

    private void Wrap(List<List<ShapedRun>> pieces, Vector2 available, int maxLines)
    {
        for (float ratio = 1f; ; ratio -= 0.06f)
        {
            FontSize = Style.Size * ratio;
            Lines = Break(pieces, available.X / FontSize);
            Measure();
            bool few = maxLines == 0 || Lines.Count <= maxLines;
            if (few && Size.X <= available.X + 0.5f && (available.Y <= 0f || Size.Y <= available.Y + LineHeight * 0.25f))
            {
                if (Lines.Count > 1)
                {
                    Lines = [.. ParagraphsOf(pieces).SelectMany(paragraph => BreakWell(paragraph, available.X / FontSize))];
                    Measure();
                }

                return;
            }

            if (ratio - 0.06f < Smallest || (!few && ratio < 0.85f))
            {
                Fits = few;
                if (!few)
                {
                    CutAfter(maxLines, available.X / FontSize);
                }

                return;
            }
        }
    }

    /// <summary>
    /// A word or a sign alone on a paragraph's last line gets company, and lines end between phrases, where that takes no further line.
    /// </summary>
    private static List<List<ShapedRun>> BreakWell(List<List<ShapedRun>> paragraph, float width)
    {
        List<List<ShapedRun>> lines = Break(paragraph, width);
        float least = width * Company;
        for (float share = Tighter; share > 0.5f && lines.Count > 1 && WidthOf(lines[^1]) < least; share *= Tighter)
        {
            List<List<ShapedRun>> tighter = Break(paragraph, width * share);
            if (tighter.Count == lines.Count && WidthOf(tighter[^1]) >= least)
            {
                (lines, width) = (tighter, width * share);
            }
        }

        List<List<ShapedRun>> whole = Break(paragraph, width, byPhrase: true);
        return whole.Count == lines.Count ? whole : lines;
    }

    /// <summary>Cut at the empty pieces, which are left out.</summary>
    private static List<List<List<ShapedRun>>> ParagraphsOf(List<List<ShapedRun>> pieces)
    {
        List<List<List<ShapedRun>>> paragraphs =
        [
            [],
        ];
        foreach (List<ShapedRun> piece in pieces)
        {
            if (piece.Count == 0)
            {
                paragraphs.Add([]);
            }
            else
            {
                paragraphs[^1].Add(piece);
            }
        }

        return paragraphs;
    }

    /// <summary>Lines end between phrases instead of inside them, where that takes no further line.</summary>
    private bool KeepPhrases(List<List<ShapedRun>> pieces, float width)
    {
        List<List<ShapedRun>> whole = Break(pieces, width, byPhrase: true);
        bool isPossible = whole.Count == Lines.Count;
        if (isPossible)
        {
            Lines = whole;
        }

        return isPossible;
    }

    /// <summary>A limited text ends in an ellipsis, and counts as fitting: the limit is asked for.</summary>
    private void CutAfter(int maxLines, float available)
    {
        Lines.RemoveRange(maxLines, Lines.Count - maxLines);
        List<ShapedRun> last = Lines[^1];
        var end = new List<ShapedRun>();
        TextShaper.Shape(new RichTextRun("…", last.Count > 0 ? last[^1].Color : null), Style, end);
        while (last.Count > 1 && WidthOf(last) + end[0].Width > available)
        {
            last.RemoveAt(last.Count - 1);
        }

        last.AddRange(end);
        Measure();
        Fits = Size.X <= available * FontSize + 0.5f;
    }

    private void Measure()
    {
        float widest = 0f;
        foreach (List<ShapedRun> line in Lines)
        {
            widest = Math.Max(widest, WidthOf(line));
        }

        Size = new Vector2(widest * FontSize, Lines.Count * LineHeight);
    }

    /// <summary>An empty piece is the end of a line.</summary>
    private static List<List<ShapedRun>> ShapePieces(List<RichTextRun> runs, TextStyle style, bool breaks)
    {
        var pieces = new List<List<ShapedRun>>();
        string before = "";
        foreach (RichTextRun run in runs)
        {
            string[] lines = run.Text.Split('\n');
            for (int i = 0; i < lines.Length; i++)
            {
                if (i > 0)
                {
                    pieces.Add([]);
                }

                foreach (string piece in breaks ? LineBreaks.Pieces(lines[i]) : [lines[i]])
                {
                    if (piece.Length > 0)
                    {
                        var shaped = new List<ShapedRun>();
                        TextShaper.Shape(run with { Text = piece }, style, shaped);
                        shaped[0] = shaped[0] with { BeginsPhrase = LineBreaks.BeginsPhrase(before, piece) };
                        pieces.Add(shaped);
                        before = piece;
                    }
                }
            }
        }

        return pieces;
    }

    private static List<List<ShapedRun>> Break(List<List<ShapedRun>> pieces, float available, bool byPhrase = false)
    {
        var lines = new List<List<ShapedRun>> { new() };
        float width = 0f;
        for (int i = 0, first = 0; i < pieces.Count; i++)
        {
            List<ShapedRun> piece = pieces[i];
            float more = WidthOf(piece);
            if (piece.Count == 0 || (width > 0f && width + more > available))
            {
                int next = byPhrase && piece.Count > 0 ? PhraseBefore(pieces, first, i, available) : i;
                foreach (List<ShapedRun> moved in pieces[next..i])
                {
                    lines[^1].RemoveRange(lines[^1].Count - moved.Count, moved.Count);
                }

                lines.Add([.. pieces[next..i].SelectMany(moved => moved)]);
                width = pieces[next..i].Sum(moved => WidthOf(moved) + moved[^1].TrailingSpace);
                first = next;
            }

            lines[^1].AddRange(piece);
            width += more + (piece.Count == 0 ? 0f : piece[^1].TrailingSpace);
        }

        return lines;
    }

    /// <summary>Where the phrase begins that the next line would cut; the end of the line where that leaves too little on it.</summary>
    private static int PhraseBefore(List<List<ShapedRun>> pieces, int first, int end, float available)
    {
        int begin = end;
        while (begin > first && !pieces[begin][0].BeginsPhrase)
        {
            begin--;
        }

        return pieces[first..begin].Sum(WidthOf) >= available * Full ? begin : end;
    }
}
