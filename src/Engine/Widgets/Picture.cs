using System.Numerics;
using SkiaSharp;

namespace SableFen.Engine;

/// <summary>Large art that is made for the place it fills, so that no line is stretched.</summary>
public interface IPainting
{
    /// <summary>A picture of this size in pixels. Called again when the size has changed.</summary>
    Texture At(int width, int height);
}

/// <summary>Shows a texture, what a camera sees (<see cref="RenderTexture"/>), or a painting.</summary>
public sealed class Picture : Widget
{
    /// <summary>While a window is being dragged to a new size, the old painting is stretched instead of painting each frame.</summary>
    private const double RestBeforePainting = 0.25;

    private IPainting? painting;
    private Texture? painted,
        pending;
    private (int Width, int Height) paintedFor,
        wanted;
    private double wantedSince;

    public Texture? Texture { get; set; }

    /// <summary>Its painting at the size last shown.</summary>
    public Texture? Painted => painted;

    /// <summary>The one before stays up until a new one is made. Null takes it down at once.</summary>
    public IPainting? Painting
    {
        get => painting;
        set
        {
            painting = value;
            painted = value == null ? null : painted;
            pending = null;
            paintedFor = default;
        }
    }

    /// <summary>Cuts off what is too much rather than stretching the picture.</summary>
    public bool KeepsAspect { get; set; } = true;

    /// <summary>A texture from the bytes of a PNG, JPEG or WebP file; null when they are no picture.</summary>
    public static Texture? Decode(byte[] file)
    {
        using SKBitmap? bitmap = Read(file);
        return bitmap == null ? null : new Texture(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan().ToArray());
    }

    /// <summary>Replaces a texture's pixels by a picture file's, scaled to its size. False when the bytes are no picture.</summary>
    public static bool DecodeInto(Texture texture, byte[] file)
    {
        using SKBitmap? read = Read(file);
        using SKBitmap? fitted = read?.Resize(
            new SKSizeI(texture.Width, texture.Height),
            new SKSamplingOptions(SKFilterMode.Linear)
        );
        if (fitted != null)
        {
            texture.Replace(fitted.GetPixelSpan().ToArray());
        }

        return fitted != null;
    }

    protected internal override void Draw(UiRenderer renderer)
    {
        if ((Texture ?? Paint()) is { } texture && (texture.IsReady() || !GameWindow.IsPlaying))
        {
            renderer.Image(texture, LocalRect, Color, KeepsAspect);
        }
    }

    /// <summary>Files come from outside: a small one may claim a size that no memory holds.</summary>
    private static SKBitmap? Read(byte[] file)
    {
        const int LongestSide = 8192;
        using var data = SKData.CreateCopy(file);
        using SKCodec? codec = SKCodec.Create(data);
        if (codec == null || Math.Max(codec.Info.Width, codec.Info.Height) > LongestSide)
        {
            return null;
        }

        using SKBitmap? read = SKBitmap.Decode(codec);
        return read?.Copy(SKColorType.Rgba8888);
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
            wanted = size;
            wantedSince = Clock.RealTime;
        }

        if (paintedFor == default || (size != paintedFor && Clock.RealTime - wantedSince > RestBeforePainting))
        {
            pending = painting.At(size.Width, size.Height);
            paintedFor = size;
        }

        // Generation is slow the first time. In play the previous texture stays up; screenshots wait for the new one.
        if (pending != null && (pending.IsReady() || !GameWindow.IsPlaying))
        {
            painted = pending;
            pending = null;
        }

        return painted;
    }
}
