/*
 * Draws filled and stroked shapes, gradients, glows and blurred ovals on a Skia canvas for the
 * paintings. Nothing is kept between calls: paints live only inside the methods, and the caller's
 * transform and clip apply to whatever is drawn. Svg parses path data and hands it to Line or
 * Fill, and those two share Soften with Fog for their blur.
 */
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>Short ways to fill, line and light the large pictures.</summary>
public static class Brush
{
    /// <summary>
    /// Opacity runs from 0 to 1 and replaces the alpha of the parsed colour. The cast cuts the
    /// fraction off, so 0.35 gives 89 of 255.
    /// </summary>
    public static SKColor Colour(string hex, float opacity = 1) => SKColor.Parse(hex).WithAlpha((byte)(opacity * 255));

    public static void Fill(SKCanvas canvas, SKPath path, SKColor colour, float blur = 0)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        Soften(paint, blur);
        canvas.DrawPath(path, paint);
    }

    public static void Line(SKCanvas canvas, SKPath path, SKColor colour, float width, float blur = 0, float[]? dashes = null)
    {
        using var paint = new SKPaint
        {
            Color = colour,
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };
        Soften(paint, blur);
        if (dashes is not null)
        {
            // Lengths alternate between drawn and free, so Skia wants an even number of them. The
            // round caps lengthen a dash by half the line's width at both ends.
            paint.PathEffect = SKPathEffect.CreateDash(dashes, 0);
        }

        canvas.DrawPath(path, paint);
    }

    public static void Svg(SKCanvas canvas, string path, SKColor colour, float lineWidth = 0)
    {
        using var parsed = SKPath.ParseSvgPathData(path);
        if (lineWidth > 0)
        {
            Line(canvas, parsed, colour, lineWidth);
        }
        else
        {
            Fill(canvas, parsed, colour);
        }
    }

    public static void Rect(SKCanvas canvas, float x, float y, float width, float height, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawRect(x, y, width, height, paint);
    }

    /// <summary>
    /// Without positions the colours are spread evenly: of three, the second lies at half the
    /// area's height.
    /// </summary>
    public static void VerticalFade(SKCanvas canvas, SKRect area, params SKColor[] colours)
    {
        using var paint = new SKPaint { IsDither = true };
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Bottom), colours, SKShaderTileMode.Clamp);
        canvas.DrawRect(area, paint);
    }

    /// <summary>Light that falls off around a point, added to what is there.</summary>
    public static void Glow(SKCanvas canvas, float x, float y, float radius, SKColor colour)
    {
        using var paint = new SKPaint { BlendMode = SKBlendMode.Screen, IsDither = true };
        // A quarter of the alpha is left at 0.4 of the radius and none at its end, so the circle
        // shows no rim. An alpha of 107 falls to 26, then to 0.
        paint.Shader = SKShader.CreateRadialGradient(
            new SKPoint(x, y),
            radius,
            [colour, colour.WithAlpha((byte)(colour.Alpha / 4)), colour.WithAlpha(0)],
            [0, 0.4f, 1],
            SKShaderTileMode.Clamp
        );
        canvas.DrawCircle(x, y, radius, paint);
    }

    public static void Fog(SKCanvas canvas, float x, float y, float width, float height, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        // The blur grows with the height and spills past the oval: a height of 26 gives a sigma of
        // 11.7.
        Soften(paint, height * 0.45f);
        canvas.DrawOval(x, y, width / 2, height / 2, paint);
    }

    /// <summary>Darkens the edges and breaks up flat areas with fine grain.</summary>
    public static void Finish(SKCanvas canvas, SKSize size, float edgeDarkness, float grain = 0.05f)
    {
        using var vignette = new SKPaint { IsDither = true };
        // On a canvas 1000 units wide the radius is 620, and darkening starts 217 from the centre.
        vignette.Shader = SKShader.CreateRadialGradient(
            new SKPoint(size.Width / 2, size.Height * 0.48f),
            size.Width * 0.62f,
            [Colour("050807", 0), Colour("050807", edgeDarkness * 0.35f), Colour("050807", edgeDarkness)],
            [0.35f, 0.7f, 1],
            SKShaderTileMode.Clamp
        );
        canvas.DrawRect(SKRect.Create(size), vignette);

        using var noise = new SKPaint { BlendMode = SKBlendMode.Overlay, Color = SKColors.White.WithAlpha((byte)(grain * 255)) };
        // The fixed seed repeats the same grain, and the filter below turns the coloured noise
        // grey, so that Overlay does not tint the picture.
        using var shader = SKShader.CreatePerlinNoiseFractalNoise(0.75f, 0.75f, 2, 5);
        using var grey = SKColorFilter.CreateHighContrast(true, SKHighContrastConfigInvertStyle.NoInvert, 0.3f);
        noise.Shader = shader.WithColorFilter(grey);
        canvas.DrawRect(SKRect.Create(size), noise);
    }

    private static void Soften(SKPaint paint, float blur)
    {
        if (blur > 0)
        {
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        }
    }
}
