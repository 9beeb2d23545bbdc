/*
 * Draws text with SkiaSharp into textures of one fixed height and keeps them for the life of the
 * process. Each public maker hands a drawing delegate to Cached, which looks up kind, text and
 * colour and on a miss builds a Texture whose pixels come from Draw. The delegates paint from back
 * to front: ground, letters, frame, wear. MaterialOf keeps a second cache, of materials for these
 * textures.
 */
using System.Collections.Concurrent;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>Everything that can be read in a place: neon, painted boards, notices on walls.</summary>
public static class Signs
{
    /// <summary>
    /// Pixels, for every texture here; font sizes, insets and spot positions are measured against
    /// it.
    /// </summary>
    private const int High = 160;
    private static readonly ConcurrentDictionary<string, Texture> textures = new();
    private static readonly ConcurrentDictionary<(Texture, float), Material> materials = new();

    /// <summary>Glass tubes in the shape of letters, on a dark board.</summary>
    public static Texture Neon(string text, SKColor color) => Cached("neon", text, color, (canvas, width) =>
        {
            // Each delegate clears first, because the bitmap is opaque and nothing else lays a
            // ground.
            canvas.Clear(new SKColor(14, 15, 19));
            using var font = new SKFont(Fonts.Get(FontWeight.Medium), High * 0.74f);
            using SKPath letters = Letters(font, text, width);
            using var tube = new SKPaint
            {
                IsAntialias = true,
                Style = SKPaintStyle.StrokeAndFill,
                BlendMode = SKBlendMode.Plus,
            };
            // Two blurred halos, wide and faint, then narrow and stronger. Plus adds them up, so
            // the glow brightens towards the letters.
            foreach ((float blur, float thick, byte strength) in ((float, float, byte)[])[(20f, 12f, 80), (6f, 3f, 110)])
            {
                tube.Color = color.WithAlpha(strength);
                tube.StrokeWidth = thick;
                tube.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
                canvas.DrawPath(letters, tube);
            }

            // One tube for each stroke: from afar, two beside each other become a smear.
            static byte Hot(byte channel) => (byte)(channel + (255 - channel) * 0.45f);
            // Moves each channel 45% of its way to white, so the core looks hotter than its halo:
            // 0 becomes 114, 100 becomes 169, 255 stays.
            tube.Color = new SKColor(Hot(color.Red), Hot(color.Green), Hot(color.Blue));
            // The paint still holds the halo's settings; without these resets the core would be
            // stroked, added and blurred as well.
            tube.Style = SKPaintStyle.Fill;
            tube.BlendMode = SKBlendMode.SrcOver;
            tube.MaskFilter = null;
            canvas.DrawPath(letters, tube);
            Frame(canvas, width, new SKColor(52, 54, 60), 5f);
        });

    /// <summary>Paint on a board that has hung in the salt air for years.</summary>
    public static Texture Painted(string text, SKColor ink, SKColor ground) => Cached("board", text, ink, (canvas, width) =>
        {
            canvas.Clear(ground);
            using var font = new SKFont(Fonts.Get(FontWeight.Bold), High * 0.62f);
            using SKPath letters = Letters(font, text, width);
            using var paint = new SKPaint { IsAntialias = true, Color = ink };
            canvas.DrawPath(letters, paint);
            Frame(canvas, width, ink, 5f);
            Wear(canvas, width, new SKColor(70, 62, 52), text.Length);
        });

    /// <summary>A printed notice: a heading, lines nobody read, and a stamp.</summary>
    public static Texture Notice(string heading, SKColor color) =>
        Cached(
            "notice",
            heading,
            color,
            (canvas, width) =>
            {
                canvas.Clear(new SKColor(196, 188, 164));
                using var paint = new SKPaint { IsAntialias = true, Color = color };
                canvas.DrawRect(8, 8, width - 16, 38, paint);
                using var font = new SKFont(Fonts.Get(FontWeight.Bold), 26f);
                // Shrinks only: at a width of 115 the heading has 87 pixels, and a shorter one
                // keeps its size of 26.
                font.Size *= MathF.Min(1f, (width - 28) / font.MeasureText(heading));
                using var pale = new SKPaint { IsAntialias = true, Color = new SKColor(226, 220, 200) };
                canvas.DrawText(heading, width / 2f, 36, SKTextAlign.Center, font, pale);
                using var ink = new SKPaint { Color = new SKColor(60, 56, 50), StrokeWidth = 3f };
                // Seeded by the heading's length, so a notice gets the same lines whenever it is
                // drawn.
                var random = new Random(heading.Length);
                // Nine lines, from y = 60 to 140; each ends between 60% and 100% of width - 12.
                for (int y = 60; y < High - 14; y += 10)
                {
                    canvas.DrawLine(12, y, (width - 12) * (0.6f + random.NextSingle() * 0.4f), y, ink);
                }

                using var stamp = new SKPaint
                {
                    IsAntialias = true,
                    Style = SKPaintStyle.Stroke,
                    StrokeWidth = 4f,
                    Color = new SKColor(160, 30, 26, 190),
                };
                canvas.DrawCircle(width * 0.70f, High * 0.74f, 19f, stamp);
                Wear(canvas, width, new SKColor(120, 104, 80), 5);
            },
            aspect: 0.72f
        );

    /// <summary>
    /// Glow is part of the key because it is written into the material as emission; one texture at
    /// two glows needs two materials.
    /// </summary>
    internal static Material MaterialOf(Texture texture, float glow) =>
        materials.GetOrAdd((texture, glow), key => new Material(ShaderKind.Surface) { Texture = key.Item1 }.With("emission", key.Item2));

    /// <summary>How wide a sign is for its height.</summary>
    public static float AspectOf(string text) => MathF.Max(0.9f, text.Length * 0.56f + 0.35f);

    /// <summary>
    /// The kind in the key keeps a neon and a board of the same text and colour apart. Without an
    /// aspect, the width follows from the text's length.
    /// </summary>
    private static Texture Cached(string kind, string text, SKColor color, Action<SKCanvas, int> draw, float? aspect = null) =>
        textures.GetOrAdd($"{kind}-{text}-{color}", _ =>
        {
            int width = (int)(High * (aspect ?? AspectOf(text)));
            return new Texture(() => new TextureData(width, High, Draw(width, draw))) { HasMipmaps = true };
        });

    private static byte[] Draw(int width, Action<SKCanvas, int> draw)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, High, SKColorType.Rgba8888, SKAlphaType.Opaque));
        using (var canvas = new SKCanvas(bitmap))
        {
            // The canvas is closed before the pixels are read, and they are copied out because the
            // bitmap's memory goes with it.
            draw(canvas, width);
        }

        return bitmap.GetPixelSpan().ToArray();
    }

    /// <summary>
    /// Changes the size of the font it is given. Text wider than width - 26 is scaled down: 400
    /// wide on a board of 324 gives 298 / 400 = 0.745. The measured width scales alike, so it need
    /// not be measured again to centre the text.
    /// </summary>
    private static SKPath Letters(SKFont font, string text, int width)
    {
        float wide = font.MeasureText(text),
            fits = MathF.Min(1f, (width - 26f) / wide);
        font.Size *= fits;
        return font.GetTextPath(text, new SKPoint((width - wide * fits) / 2f, High / 2f + font.Size * 0.36f));
    }

    private static void Frame(SKCanvas canvas, int width, SKColor color, float thick)
    {
        using var line = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = thick,
            Color = color,
        };
        // A stroke straddles its line, so with a thickness of 5 the frame covers 2.5 to 7.5 pixels
        // from the edge.
        canvas.DrawRect(thick, thick, width - thick * 2f, High - thick * 2f, line);
    }

    /// <summary>Where the paint came off.</summary>
    private static void Wear(SKCanvas canvas, int width, SKColor under, int seed)
    {
        // A fixed seed repeats the same spots; an added or reordered draw from it shifts all that
        // follow.
        var random = new Random(seed);
        using var spot = new SKPaint { IsAntialias = true };
        for (int i = 0; i < width; i++)
        {
            float near = random.NextSingle(),
                x = random.NextSingle() * width;
            // A third of the spots fall anywhere, a third near the top, a third near the bottom.
            // Squaring crowds them to the edge: 0.5 lands 7.5 pixels from the top, not 15.
            float y =
                random.Next(3) == 0 ? random.NextSingle() * High
                : random.Next(2) == 0 ? near * near * 30f
                : High - near * near * 34f;
            spot.Color = under.WithAlpha((byte)random.Next(40, 190));
            canvas.DrawOval(x, y, 1f + random.NextSingle() * 7f, 0.8f + random.NextSingle() * 3f, spot);
        }
    }
}
