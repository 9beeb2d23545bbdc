using System.Numerics;
using SkiaSharp;

namespace SableFen.Engine;

/// <summary>Large art that is made for the place it fills, so that no line is stretched.</summary>
public interface IPainting
{
    /// <summary>A picture of this size in pixels. Called again when the size has changed.</summary>
    Texture At(int width, int height);
}

/// <summary>Shows a texture, what a camera sees (<see cref="CameraPicture"/>), or a painting.</summary>
public sealed class Picture : Widget
{
    /// <summary>While a window is being dragged to a new size, the old painting is stretched instead of painting each frame.</summary>
    private const double RestBeforePainting = 0.25;

    private IPainting? painting;
    private Texture? painted, coming;
    private (int Width, int Height) paintedFor, wanted;
    private double wantedSince;

    public Texture? Texture { get; set; }

    public IPainting? Painting
    {
        get => painting;
        set
        {
            painting = value;
            (coming, paintedFor) = (null, default);
        }
    }

    /// <summary>Cuts off what is too much rather than stretching the picture.</summary>
    public bool KeepsShape { get; set; } = true;

    /// <summary>A texture from the bytes of a PNG, JPEG or WebP file; null when they are no picture.</summary>
    public static Texture? Decode(byte[] file)
    {
        using SKBitmap? read = SKBitmap.Decode(file);
        using SKBitmap? bitmap = read?.Copy(SKColorType.Rgba8888);
        return bitmap == null ? null : new Texture(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan().ToArray());
    }

    protected internal override void Draw(Painter painter)
    {
        if ((Texture ?? Paint()) is { } texture)
        {
            painter.Picture(texture, Inside, Color, KeepsShape);
        }
    }

    private Texture? Paint()
    {
        Vector2 pixels = Size * Display.Scale;
        (int Width, int Height) size = ((int)MathF.Round(pixels.X), (int)MathF.Round(pixels.Y));
        if (painting == null || size.Width < 1 || size.Height < 1)
        {
            return null;
        }

        if (size != wanted)
        {
            (wanted, wantedSince) = (size, Clock.RealTime);
        }

        if (paintedFor == default || (size != paintedFor && Clock.RealTime - wantedSince > RestBeforePainting))
        {
            coming = painting.At(size.Width, size.Height);
            paintedFor = size;
        }

        // Painting takes a while the first time. Whoever plays sees what was there before; whoever takes pictures waits.
        if (coming != null && (coming.IsReady() || !GameWindow.IsPlaying))
        {
            (painted, coming) = (coming, null);
        }

        return painted;
    }
}
