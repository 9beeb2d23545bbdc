using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>
/// A large picture painted by code for the very size it is shown at, and cached on disk for the next start. The canvas is measured
/// in units, y down from the upper left: at least 1067 x 600, and more to one side where the place has another shape.
/// </summary>
public sealed class Painting(string name, Action<SKCanvas, SKSize> paint) : IPainting
{
    /// <summary>Cached for so many sizes of the window: its own and the full screen's.</summary>
    private const int SizesKept = 2;

    /// <summary>Read-only, so that the cached picture's key follows its code.</summary>
    private readonly Action<SKCanvas, SKSize> draw = paint;

    private (int Width, int Height, Texture Texture)? last;

    public Texture At(int width, int height)
    {
        if (last is not { } cached || cached.Width != width || cached.Height != height)
        {
            var texture = new Texture(name, width, height, () => Paint(width, height), SizesKept);
            last = cached = (width, height, texture);
        }

        return cached.Texture;
    }

    private byte[] Paint(int width, int height)
    {
        float scale = MathF.Min(width / Display.UnitsWide, height / Display.UnitsHigh);
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Scale(scale);
            draw(canvas, new SKSize(width / scale, height / scale));
        }

        return bitmap.GetPixelSpan().ToArray();
    }
}
