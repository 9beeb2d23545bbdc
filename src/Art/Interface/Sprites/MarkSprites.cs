using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>What a battle marks on the screen: bars, arrows, claws, holes. White unless they have a colour of their own.</summary>
public static class MarkSprites
{
    public const string Atlas = "Marks";

    [SpriteAtlas(Atlas)]
    public static IEnumerable<SpriteRecipe> All() =>
    [
        new("bar", 48, 5, DrawBar),
        new("arrow", 26, 26, DrawArrow),
        new("hole", 46, 46, DrawHole),
    ];

    /// <summary>Lit from above, so that a thin bar does not look like paper.</summary>
    private static void DrawBar(SKCanvas canvas, SKRect room, float unit)
    {
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, room.Top), new SKPoint(0, room.Bottom), [SKColors.White, new SKColor(170, 170, 170)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(room, paint);
    }

    private static void DrawArrow(SKCanvas canvas, SKRect room, float unit)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(room.MidX, room.Top + 3 * unit);
        builder.LineTo(room.Right - 3 * unit, room.Bottom - 6 * unit);
        builder.LineTo(room.MidX, room.Bottom - 10 * unit);
        builder.LineTo(room.Left + 3 * unit, room.Bottom - 6 * unit);
        builder.Close();
        using SKPath path = builder.Detach();
        using var rim = new SKPaint { Color = new SKColor(0, 0, 0, 150), IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.4f * unit };
        canvas.DrawPath(path, rim);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawPath(path, paint);
    }

    /// <summary>Cracked glass round a black hole.</summary>
    private static void DrawHole(SKCanvas canvas, SKRect room, float unit)
    {
        var random = new Random(7);
        using var crack = new SKPaint { Color = new SKColor(235, 228, 209, 150), IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 0.8f * unit };
        for (int i = 0; i < 11; i++)
        {
            float angle = (i + random.NextSingle() * 0.7f) / 11 * MathF.Tau, length = room.Width * (0.28f + 0.22f * random.NextSingle());
            canvas.DrawLine(room.MidX, room.MidY, room.MidX + MathF.Cos(angle) * length, room.MidY + MathF.Sin(angle) * length, crack);
        }

        using var rim = new SKPaint { Color = new SKColor(108, 100, 88), IsAntialias = true };
        canvas.DrawCircle(room.MidX, room.MidY, room.Width * 0.19f, rim);
        using var dark = new SKPaint { Color = new SKColor(8, 9, 8), IsAntialias = true };
        canvas.DrawCircle(room.MidX, room.MidY, room.Width * 0.15f, dark);
    }
}
