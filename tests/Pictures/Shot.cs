using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Pictures;

/// <summary>A finished picture and what can be said about it without eyes.</summary>
public sealed class Shot(TextureData picture, int drawCalls)
{
    public int DrawCalls => drawCalls;

    public int Width => picture.Width;

    public int Height => picture.Height;

    /// <summary>How much brightness varies over the picture, from 0 to 1. An empty picture has none.</summary>
    public double Contrast
    {
        get
        {
            double sum = 0, squares = 0;
            int count = picture.Width * picture.Height;
            for (int i = 0; i < count; i++)
            {
                double light = (picture.Pixels[i * 4] + picture.Pixels[i * 4 + 1] + picture.Pixels[i * 4 + 2]) / 765.0;
                sum += light;
                squares += light * light;
            }

            return Math.Sqrt(Math.Max(0, squares / count - sum / count * (sum / count)));
        }
    }

    /// <summary>The colour at a place given as shares of the width, from the left, and of the height, from the top.</summary>
    public Color At(double across, double down)
    {
        int place = ((int)(down * (Height - 1)) * Width + (int)(across * (Width - 1))) * 4;
        byte[] pixels = picture.Pixels;
        return Color.FromBytes(pixels[place], pixels[place + 1], pixels[place + 2]);
    }

    public void Save(string path)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        picture.Pixels.CopyTo(bitmap.GetPixelSpan());
        using SKData data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using FileStream file = File.Create(path);
        data.SaveTo(file);
    }
}
