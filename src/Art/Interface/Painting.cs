using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>
/// A large picture made by code, painted for the place it fills and kept on disk for the next start.
/// The canvas is measured in interface units, y down from the upper left.
/// </summary>
public sealed class Painting(string name, Action<SKCanvas, SKSize> paint) : IPainting
{
    private static readonly string[] sources = ["Interface/Paintings"];

    public Texture At(int width, int height)
    {
        var units = new SKSize(width / Display.Scale, height / Display.Scale);
        return new Texture(
            typeof(Painting), $"{name} {width}x{height} {units.Height:0}", sources, width, height, () => Paint(width, height, units));
    }

    private byte[] Paint(int width, int height, SKSize units)
    {
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Scale(width / units.Width, height / units.Height);
            paint(canvas, units);
        }

        return bitmap.Bytes;
    }
}
