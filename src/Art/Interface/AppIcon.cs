/*
 * Paints the icon from back to front on a board of 128 units, scaled to the size asked for, and
 * hands the bitmap to the caller, who has to dispose of it.
 */
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>The program's icon: one of the dead before the moon over the fen.</summary>
public static class AppIcon
{
    private const float Board = 128;

    public static SKBitmap Draw(int size)
    {
        var bitmap = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(size / Board);
        using var plate = new SKRoundRect(new SKRect(4, 4, 124, 124), 24);
        // The clip holds for everything drawn after it, so shapes may run to the board's edge
        // while the corners stay transparent.
        canvas.ClipRoundRect(plate, antialias: true);
        Brush.VerticalFade(canvas, new SKRect(0, 0, Board, Board), Palette.Raised, Palette.Night);
        Brush.Glow(canvas, 64, 54, 74, Palette.SignalDeep);
        using (var moon = new SKPaint { Color = Palette.Signal, IsAntialias = true })
        {
            canvas.DrawCircle(64, 54, 41, moon);
        }

        Silhouettes.Infected(canvas, 58, 112, 104, Palette.Ink, seed: 3);
        Brush.Svg(canvas, "M0 104C30 96 90 100 128 106V128H0Z", Palette.Ink);
        // The stalks start at 108, below the ground's lowest crest at 106, so their feet merge
        // with it.
        Brush.Svg(canvas, "M18 108L14 70M26 108L28 58M34 108L38 82M100 108L98 66M108 108L114 76M92 108L88 86", Palette.Ink, 4);
        return bitmap;
    }
}
