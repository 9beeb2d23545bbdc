using System.Collections.Concurrent;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace SableFen.Engine;

/// <summary>Glyphs of one typeface and colour. Lengths are in ems, so they hold at any size.</summary>
internal sealed record ShapedRun(SKTypeface Typeface, Color? Color, ushort[] Glyphs, SKPoint[] Points, float Width)
{
    /// <summary>Width of the spaces at its end: at the end of a line they take no room.</summary>
    public float TrailingSpace { get; init; }

    /// <summary>Size of its glyphs, as a part of the text's size.</summary>
    public float Scale { get; init; } = 1f;

    /// <summary>The letters that it was made of.</summary>
    public string Text { get; init; } = "";

    /// <summary>A good place to begin a line, in scripts that may break nearly everywhere.</summary>
    public bool BeginsPhrase { get; init; }
}

/// <summary>Shapes text with HarfBuzz, so that Thai marks and kerning come out right.</summary>
internal static class TextShaper
{
    private const int Precision = 4096;

    private static readonly ConcurrentDictionary<nint, Lazy<Face>> faces = new();
    private static readonly Feature[] tabularDigits = [new(Tag.Parse("tnum"), 1)];

    public static void Shape(RichTextRun run, TextStyle style, List<ShapedRun> shaped)
    {
        string text = style.Capitals ? Fonts.Capitals(run.Text) : run.Text;
        var part = new StringBuilder();
        SKTypeface? current = null;
        foreach (Rune rune in text.EnumerateRunes())
        {
            SKTypeface typeface = Fonts.ForCharacter(rune.Value, style.Weight, current);
            if (current != null && typeface != current)
            {
                shaped.Add(ShapePart(part.ToString(), current, run.Color, style));
                part.Clear();
            }

            current = typeface;
            part.Append(rune);
        }

        if (current != null)
        {
            shaped.Add(ShapePart(part.ToString(), current, run.Color, style));
        }
    }

    private static ShapedRun ShapePart(string text, SKTypeface typeface, Color? color, TextStyle style)
    {
        using var font = new Font(FaceOf(typeface));
        font.SetScale(Precision, Precision);
        font.SetFunctionsOpenType();

        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        font.Shape(buffer, style.TabularDigits ? tabularDigits : []);

        ReadOnlySpan<GlyphInfo> infos = buffer.GetGlyphInfoSpan();
        ReadOnlySpan<GlyphPosition> positions = buffer.GetGlyphPositionSpan();
        var glyphs = new ushort[infos.Length];
        var points = new SKPoint[infos.Length];

        // Letters of Thai carry their vowels and tones as glyphs of their own, which a space would push off them.
        bool isThai = text.AsSpan().ContainsAnyInRange('\u0E00', '\u0E7F');
        float scale = isThai ? Fonts.ThaiScale(typeface) : 1f;
        float em = scale / Precision,
            tracking = isThai ? 0f : style.Tracking;
        float x = 0f;
        for (int i = 0; i < infos.Length; i++)
        {
            glyphs[i] = (ushort)infos[i].Codepoint;
            points[i] = new SKPoint(x + positions[i].XOffset * em, -positions[i].YOffset * em);
            x += positions[i].XAdvance * em + tracking;
        }

        int spaces = text.Length - text.AsSpan().TrimEnd(' ').Length;
        float tail = spaces == 0 || infos.Length < spaces ? 0f : x - points[^spaces].X;
        return new ShapedRun(typeface, color, glyphs, points, x)
        {
            TrailingSpace = tail,
            Scale = scale,
            Text = text,
        };
    }

    private static Face FaceOf(SKTypeface typeface) =>
        faces
            .GetOrAdd(typeface.Handle, _ => new Lazy<Face>(() =>
            {
                using Blob blob = typeface.OpenStream(out int index).ToHarfBuzzBlob();
                return new Face(blob, index) { UnitsPerEm = typeface.UnitsPerEm };
            }))
            .Value;
}
