using SkiaSharp;

namespace SableFen.Engine;

/// <summary>A text drawn once into a texture of its own.</summary>
internal sealed class TextTexture : IDisposable
{
    /// <summary>Empty pixels around the text, for overhanging glyphs and the outline.</summary>
    public const int Padding = 6;

    /// <summary>An outline's strokes, in pixels: a soft shade that parts the text from lights behind it, and a firm edge.</summary>
    private static readonly (float Width, byte Opacity)[] rims = [(11f, 60), (7.5f, 100), (3.5f, 220)];

    private readonly PixelTexture pixels;
    private readonly (float Scale, TextAlign Align, bool Halo, Color Ink) drawnFor;

    private TextTexture(PixelTexture pixels, (float, TextAlign, bool, Color) drawnFor)
    {
        this.pixels = pixels;
        this.drawnFor = drawnFor;
    }

    public PixelTexture Pixels => pixels;

    /// <summary>Pixels for a unit.</summary>
    public float Scale => drawnFor.Scale;

    public bool IsStale(float scale, TextAlign align, bool outline, Color textColor) =>
        drawnFor != (scale, align, outline, textColor) || !pixels.IsAlive;

    public void Dispose() => pixels.Dispose();

    public static TextTexture Draw(TextLayout layout, float scale, TextAlign align, bool outline, Color textColor)
    {
        float size = layout.FontSize * scale;
        float lineHeight = layout.LineHeight * scale;
        int width = (int)MathF.Ceiling(layout.Size.X * scale) + Padding * 2;
        int height = (int)MathF.Ceiling(layout.Size.Y * scale) + Padding * 2;
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        for (int i = 0; i < layout.Lines.Count; i++)
        {
            float free = layout.Size.X * scale - TextLayout.WidthOf(layout.Lines[i]) * size;
            float x =
                Padding
                + (
                    align == TextAlign.Left ? 0f
                    : align == TextAlign.Centre ? free / 2f
                    : free
                );

            // Capitals, not the whole glyph box, are centred in the line: so a label looks centred on its button.
            float baseline = MathF.Round(Padding + i * lineHeight + (lineHeight + size * 0.727f) / 2f);
            DrawLine(canvas, layout.Lines[i], MathF.Round(x), baseline, size, textColor, outline);
        }

        return new TextTexture(PixelTexture.Of(bitmap), (scale, align, outline, textColor));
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
