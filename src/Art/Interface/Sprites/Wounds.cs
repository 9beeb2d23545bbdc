using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>What zombies' hands, teeth and sticks leave on the player's eyes: torn cuts with wet edges.</summary>
internal static class Wounds
{
    /// <summary>A cut from one point over another to a third, on a board of -1 to 1, and how wide it gapes.</summary>
    internal readonly record struct Cut(Vector2 From, Vector2 Over, Vector2 To, float Width);

    public static readonly Cut[] Claws =
    [
        new(new(-0.62f, -0.62f), new(-0.30f, 0.05f), new(-0.46f, 0.80f), 0.050f),
        new(new(-0.24f, -0.86f), new(0.06f, -0.05f), new(-0.10f, 0.92f), 0.072f),
        new(new(0.16f, -0.84f), new(0.40f, 0f), new(0.22f, 0.84f), 0.064f),
        new(new(0.54f, -0.56f), new(0.70f, 0.05f), new(0.52f, 0.62f), 0.042f),
    ];

    public static readonly Cut[] Bite = [.. Teeth(-1f), .. Teeth(1f)];

    public static readonly Cut[] Blow =
    [
        new(new(-0.85f, -0.30f), new(0f, -0.12f), new(0.86f, 0.26f), 0.100f),
        new(new(-0.30f, -0.20f), new(-0.16f, -0.44f), new(-0.22f, -0.70f), 0.030f),
        new(new(0.14f, -0.02f), new(0.24f, 0.30f), new(0.10f, 0.64f), 0.034f),
        new(new(0.34f, 0.06f), new(0.44f, -0.20f), new(0.62f, -0.42f), 0.026f),
    ];

    public static void Draw(SKCanvas canvas, SKRect room, Cut[] cuts)
    {
        var random = new Random(cuts.Length);
        canvas.Save();
        canvas.Translate(room.MidX, room.MidY);
        canvas.Scale(room.Width / 2f);
        using var wet = new SKPaint
        {
            Color = new SKColor(92, 6, 6, 165),
            IsAntialias = true,
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.035f),
        };
        using var flesh = new SKPaint { Color = new SKColor(150, 12, 10), IsAntialias = true };
        using var deep = new SKPaint { Color = new SKColor(38, 2, 2), IsAntialias = true };
        using var shine = new SKPaint { Color = new SKColor(255, 150, 130, 150), IsAntialias = true };
        foreach (Cut cut in cuts)
        {
            int seed = random.Next();
            Fill(canvas, cut, 1.9f, 0f, seed, wet);
            Fill(canvas, cut, 1f, 0f, seed, flesh);
            Fill(canvas, cut, 0.52f, 0.1f, seed + 1, deep);
            Fill(
                canvas,
                cut with
                {
                    From = cut.From + new Vector2(-cut.Width * 0.7f, 0f),
                    Over = cut.Over + new Vector2(-cut.Width * 0.7f, 0f),
                    To = cut.To,
                },
                0.14f,
                0.25f,
                seed,
                shine
            );
            for (int i = 0; i < 6; i++)
            {
                Vector2 drop = At(cut, random.NextSingle()) + new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * 0.3f;
                canvas.DrawCircle(drop.X, drop.Y, 0.006f + 0.016f * random.NextSingle(), flesh);
            }
        }

        canvas.Restore();
    }

    private static IEnumerable<Cut> Teeth(float side)
    {
        for (int i = 0; i < 6; i++)
        {
            float angle = (i + 0.5f) / 6f * MathF.PI,
                x = -MathF.Cos(angle) * 0.78f,
                y = side * (0.22f + 0.46f * MathF.Sin(angle));
            yield return new Cut(new(x, y), new(x * 0.93f, y - side * 0.10f), new(x * 0.84f, y - side * 0.24f), i is 1 or 4 ? 0.066f : 0.046f);
        }
    }

    private static Vector2 At(Cut cut, float share) => Vector2.Lerp(Vector2.Lerp(cut.From, cut.Over, share), Vector2.Lerp(cut.Over, cut.To, share), share);

    /// <summary>A ragged blade along the cut, thin at both ends.</summary>
    private static void Fill(SKCanvas canvas, Cut cut, float wide, float shorter, int seed, SKPaint paint)
    {
        const int steps = 26;
        var random = new Random(seed);
        var left = new SKPoint[steps + 1];
        var right = new SKPoint[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            float share = shorter + (1f - 2f * shorter) * i / steps;
            Vector2 place = At(cut, share),
                along = Vector2.Normalize(At(cut, share + 0.01f) - At(cut, share - 0.01f));
            float half = cut.Width * wide * MathF.Pow(MathF.Max(0f, MathF.Sin(MathF.PI * i / steps)), 0.7f);
            var across = new Vector2(-along.Y, along.X);
            Vector2 a = place + across * half * (0.72f + 0.5f * random.NextSingle()),
                b = place - across * half * (0.72f + 0.5f * random.NextSingle());
            left[i] = new SKPoint(a.X, a.Y);
            right[steps - i] = new SKPoint(b.X, b.Y);
        }

        using var builder = new SKPathBuilder();
        builder.AddPoly([.. left, .. right]);
        using SKPath path = builder.Detach();
        canvas.DrawPath(path, paint);
    }
}
