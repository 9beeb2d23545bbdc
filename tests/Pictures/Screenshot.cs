using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Pictures;

/// <summary>A rendered frame and the measurements that tests assert on.</summary>
public sealed class Screenshot(TextureData image, int drawCalls)
{
    /// <summary>The repository's artifacts/pictures.</summary>
    public static string Folder { get; } = FindFolder();

    public int DrawCalls => drawCalls;

    public int Width => image.Width;

    public int Height => image.Height;

    private byte[] Pixels => image.Pixels;

    /// <summary>Standard deviation of brightness, from 0 to 1. An empty picture has none.</summary>
    public double Contrast
    {
        get
        {
            double sum = 0,
                squares = 0;
            int count = image.Width * image.Height;
            for (int i = 0; i < count; i++)
            {
                double brightness = (image.Pixels[i * 4] + image.Pixels[i * 4 + 1] + image.Pixels[i * 4 + 2]) / 765.0;
                sum += brightness;
                squares += brightness * brightness;
            }

            return Math.Sqrt(Math.Max(0, squares / count - sum / count * (sum / count)));
        }
    }

    /// <summary>The colour at a place given as shares of the width, from the left, and of the height, from the top.</summary>
    public Color PixelAt(double u, double v)
    {
        int offset = ((int)(v * (Height - 1)) * Width + (int)(u * (Width - 1))) * 4;
        byte[] pixels = image.Pixels;
        return Color.FromBytes(pixels[offset], pixels[offset + 1], pixels[offset + 2]);
    }

    /// <summary>The share of the pixels in a rectangle, given as for <see cref="PixelAt"/>, that meet a condition.</summary>
    public double Share(double left, double top, double right, double bottom, Func<Color, bool> condition)
    {
        const int Samples = 100;
        return Enumerable
            .Range(0, Samples * Samples)
            .Average(i =>
                condition(
                    PixelAt(
                        double.Lerp(left, right, i % Samples / (double)Samples),
                        double.Lerp(top, bottom, i / Samples / (double)Samples)
                    )
                )
                    ? 1.0
                    : 0.0
            );
    }

    /// <summary>The share of all pixels that plainly differ from another picture's.</summary>
    public double Difference(Screenshot other)
    {
        (byte[] own, byte[] others) = (Pixels, other.Pixels);
        int different = 0;
        for (int i = 0; i < own.Length; i += 4)
        {
            int most = Math.Max(
                Math.Abs(own[i] - others[i]),
                Math.Max(Math.Abs(own[i + 1] - others[i + 1]), Math.Abs(own[i + 2] - others[i + 2]))
            );
            different += most > 12 ? 1 : 0;
        }

        return different * 4.0 / own.Length;
    }

    /// <summary>The pixels that are plainly brighter than another picture's, from the upper left corner.</summary>
    public IEnumerable<Vector2> Brighter(Screenshot other)
    {
        const int Plainly = 60; // Of the three colours' sum.
        for (int i = 0; i < Width * Height; i++)
        {
            int Sum(byte[] pixels) => pixels[i * 4] + pixels[i * 4 + 1] + pixels[i * 4 + 2];
            if (Sum(Pixels) - Sum(other.Pixels) > Plainly)
            {
                yield return new Vector2(i % Width, i / Width);
            }
        }
    }

    /// <summary>
    /// How many pixels of a thing stand nearly alone, or are holes in it, and how many it has: all that differ from the empty picture.
    /// </summary>
    public (int Dots, int All) CountDots(Screenshot empty)
    {
        bool IsFilled(int x, int y)
        {
            int at = (y * Width + x) * 4;
            return Enumerable.Range(at, 3).Any(i => Math.Abs(Pixels[i] - empty.Pixels[i]) > 8);
        }

        int dots = 0,
            all = 0;
        for (int y = 1; y < Height - 1; y++)
        for (int x = 1; x < Width - 1; x++)
        {
            int around = Enumerable.Range(0, 9).Count(i => i != 4 && IsFilled(x + i % 3 - 1, y + i / 3 - 1));
            bool isFilled = around > 0 && IsFilled(x, y);
            all += isFilled ? 1 : 0;
            dots += isFilled ? (around < 3 ? 1 : 0) : (around > 5 ? 1 : 0);
        }

        return (dots, all);
    }

    /// <summary>
    /// The longest level or upright line, in pixels, on one side of which something plain was added to the empty picture, and on the other
    /// nothing: a cloud or a flash that is cut off.
    /// </summary>
    public int LongestCut(Screenshot empty)
    {
        const int Step = 2;
        const float Plain = 0.07f,
            Nothing = 0.012f;
        float[] added = new float[Width * Height];
        for (int i = 0; i < added.Length; i++)
        {
            int at = i * 4;
            added[i] =
                (Pixels[at] + Pixels[at + 1] + Pixels[at + 2] - empty.Pixels[at] - empty.Pixels[at + 1] - empty.Pixels[at + 2])
                / 765f;
        }

        return Math.Max(Longest(Height - Step, Width, Width, 1), Longest(Width - Step, Height, 1, Width));

        int Longest(int lines, int length, int nextLine, int next)
        {
            int longest = 0;
            for (int line = 0; line < lines; line++)
            {
                int run = 0;
                for (int i = 0; i < length; i++)
                {
                    int at = line * nextLine + i * next;
                    float one = MathF.Abs(added[at]),
                        other = MathF.Abs(added[at + Step * nextLine]);
                    run = MathF.Max(one, other) > Plain && MathF.Min(one, other) < Nothing ? run + 1 : 0;
                    longest = Math.Max(longest, run);
                }
            }

            return longest;
        }
    }

    public void Save(string path)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        image.Pixels.CopyTo(bitmap.GetPixelSpan());
        using SKData data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using FileStream file = File.Create(path);
        data.SaveTo(file);
    }

    private static string FindFolder()
    {
        DirectoryInfo? directory = new(AppContext.BaseDirectory);
        while (directory != null && !File.Exists(Path.Combine(directory.FullName, "SableFen.slnx")))
        {
            directory = directory.Parent;
        }

        return Directory
            .CreateDirectory(Path.Combine(directory?.FullName ?? AppContext.BaseDirectory, "artifacts", "pictures"))
            .FullName;
    }
}
