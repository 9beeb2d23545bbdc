using SkiaSharp;

namespace SableFen.Engine;

/// <summary>A text drawn once into a texture of its own.</summary>
internal sealed class TextTexture : IDisposable
{
    /// <summary>Empty pixels around the text, for overhanging glyphs and the outline.</summary>
    private const int Margin = 6;

    /// <summary>Of a ground: how far it reaches beyond the letters before it fades, and over what it fades, as parts of their size.</summary>
    private const float GroundReach = 0.2f,
        GroundFade = 0.2f;

    private static readonly SKColor groundColor = new(10, 14, 12, 170);

    /// <summary>An outline's strokes, in pixels: a soft shade that parts the text from lights behind it, and a firm edge.</summary>
    private static readonly (float Width, byte Opacity)[] rims = [(11f, 60), (7.5f, 100), (3.5f, 220)];

    private readonly PixelTexture pixels;
    private readonly (float Scale, TextAlign Align, TextBacking Backing, Color Ink) drawnFor;

    private TextTexture(PixelTexture pixels, int padding, (float, TextAlign, TextBacking, Color) drawnFor)
    {
        this.pixels = pixels;
        this.drawnFor = drawnFor;
        Padding = padding;
    }

    /// <summary>Pixels from the texture's edges to the text.</summary>
    public int Padding { get; }

    public PixelTexture Pixels => pixels;

    /// <summary>Pixels for a unit.</summary>
    public float Scale => drawnFor.Scale;

    public bool IsStale(float scale, TextAlign align, TextBacking backing, Color textColor) =>
        drawnFor != (scale, align, backing, textColor) || !pixels.IsAlive;

    public void Dispose() => pixels.Dispose();

    public static TextTexture Draw(TextLayout layout, float scale, TextAlign align, TextBacking backing, Color textColor)
    {
        float size = layout.FontSize * scale;
        float lineHeight = layout.LineHeight * scale;
        int padding = backing == TextBacking.Ground ? Margin + (int)(size * (GroundReach + GroundFade * 2f)) : Margin;
        int width = (int)MathF.Ceiling(layout.Size.X * scale) + padding * 2;
        int height = (int)MathF.Ceiling(layout.Size.Y * scale) + padding * 2;
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        if (backing == TextBacking.Ground)
        {
            DrawGround(
                canvas,
                layout.Lines.Select(
                    (line, i) =>
                        SKRect.Create(LeftOf(line), padding + i * lineHeight, TextLayout.WidthOf(line) * size, lineHeight)
                ),
                size
            );
        }

        for (int i = 0; i < layout.Lines.Count; i++)
        {
            // Capitals, not the whole glyph box, are centred in the line: so a label looks centred on its button.
            float baseline = MathF.Round(padding + i * lineHeight + (lineHeight + size * 0.727f) / 2f);
            DrawLine(
                canvas,
                layout.Lines[i],
                MathF.Round(LeftOf(layout.Lines[i])),
                baseline,
                size,
                textColor,
                backing != TextBacking.None
            );
        }

        return new TextTexture(PixelTexture.Of(bitmap), padding, (scale, align, backing, textColor));

        float LeftOf(List<ShapedRun> line)
        {
            float free = layout.Size.X * scale - TextLayout.WidthOf(line) * size;
            return padding
                + (
                    align == TextAlign.Left ? 0f
                    : align == TextAlign.Centre ? free / 2f
                    : free
                );
        }
    }

    /// <summary>As wide as each line. One path, or the ground would be darker where two lines meet.</summary>
    private static void DrawGround(SKCanvas canvas, IEnumerable<SKRect> lines, float size)
    {
        using var outline = new SKPathBuilder();
        foreach (SKRect line in lines)
        {
            outline.AddRect(SKRect.Inflate(line, size * GroundReach, 0f));
        }

        using SKPath ground = outline.Detach();
        using var fade = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, size * GroundFade);
        using var paint = new SKPaint { Color = groundColor, MaskFilter = fade };
        canvas.DrawPath(ground, paint);
    }

    private static void DrawLine(
        SKCanvas canvas,
        List<ShapedRun> line,
        float x,
        float baseline,
        float size,
        Color textColor,
        bool outline
    )
    {
        foreach (ShapedRun run in line)
        {
            using var font = new SKFont(run.Typeface, size * run.Scale) { Subpixel = true, Hinting = SKFontHinting.None };
            using var builder = new SKTextBlobBuilder();
            builder.AddPositionedRun(
                run.Glyphs,
                font,
                Array.ConvertAll(run.Points, point => new SKPoint(point.X * size, point.Y * size))
            );
            using SKTextBlob? blob = builder.Build();
            if (blob != null)
            {
                DrawGlyphs(canvas, blob, x, baseline, run.Color ?? textColor, outline);
            }

            x += run.Width * size;
        }
    }

    private static void DrawGlyphs(SKCanvas canvas, SKTextBlob blob, float x, float baseline, Color color, bool outline)
    {
        foreach ((float width, byte opacity) in outline ? rims : [])
        {
            using var around = new SKPaint
            {
                Color = new SKColor(10, 14, 12, opacity),
                IsAntialias = true,
                Style = SKPaintStyle.Stroke,
                StrokeWidth = width,
                StrokeJoin = SKStrokeJoin.Round,
            };
            canvas.DrawText(blob, x, baseline, around);
        }

        using var paint = new SKPaint { Color = color.ToSkia(), IsAntialias = true };
        canvas.DrawText(blob, x, baseline, paint);
    }
}
