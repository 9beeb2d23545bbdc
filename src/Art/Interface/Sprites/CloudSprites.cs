/*
 * Builds each cloud by piling twelve faint, blurred ovals on one another, so that it is densest
 * where they overlap. All hands Draw the cloud's number, which sets its width and also seeds its
 * shape, so a cloud comes out the same at each drawing.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>Six banks of sea fog that drift over the chart.</summary>
public static class CloudSprites
{
    public const int Count = 6;

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        Enumerable
            .Range(1, Count)
            .Select(number => new SpriteRecipe($"Cloud_{number}", 170f + number * 12f, 90f, (canvas, room, _) => Draw(canvas, room, number)));

    private static void Draw(SKCanvas canvas, SKRect room, int seed)
    {
        var random = new Random(seed);
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(200, 206, 196, 34) };
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, room.Height * 0.07f);
        paint.MaskFilter = blur;
        for (int puff = 0; puff < 12; puff++)
        {
            // Centres lie 26 to 74 percent across with a radius of 15, so no oval passes 11 or 89
            // percent and the blur keeps a margin.
            canvas.DrawOval(
                room.Left + room.Width * (0.26f + random.NextSingle() * 0.48f),
                room.Top + room.Height * (0.38f + random.NextSingle() * 0.24f),
                room.Width * 0.15f,
                room.Height * (0.08f + random.NextSingle() * 0.1f),
                paint
            );
        }
    }
}
