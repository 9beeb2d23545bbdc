/*
 * Describes the sprites of the crosshairs as recipes: a name, a size in units and a function that
 * draws later into a room already measured in pixels. Hence lengths inside the functions are
 * multiplied by scale, but the room is not. Dark is drawn first and white over it.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>
/// Parts of crosshairs, drawn white with a dark rim so that they show on any ground. Strokes stand upright; whoever
/// shows them turns them.
/// </summary>
public static class AimSprites
{
    private const float Rim = 1f;

    /// <summary>In the order in which guns name them.</summary>
    public static readonly IReadOnlyList<string> Pieces = ["aim.dot", "aim.stroke", "aim.longStroke", "aim.slantStroke", "aim.ring"];

    /// <summary>
    /// Names here must include those in Pieces. The sign for a hit is in this list alone.
    /// </summary>
    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        [
            Round("aim.dot", 6f, 1.6f, 0f),
            Stroke("aim.stroke", 10f, 2f),
            Stroke("aim.longStroke", 13f, 2f),
            Stroke("aim.slantStroke", 9f, 2.4f),
            Round("aim.ring", 20f, 7.5f, 1.6f),
            new SpriteRecipe("aim.hit", 34f, 34f, (canvas, room, scale) => DrawHit(canvas, room, scale)),
        ];

    /// <summary>
    /// The rim is added to the size on both sides: 10 x 2 becomes 12 x 4, and shrinking the room by
    /// the rim gives the white part back.
    /// </summary>
    private static SpriteRecipe Stroke(string name, float length, float width) => new(name, width + 2f * Rim, length + 2f * Rim, (canvas, room, scale) =>
        {
            using var paint = new SKPaint { Color = Palette.Ink.WithAlpha(170) };
            canvas.DrawRect(room, paint);
            paint.Color = SKColors.White;
            canvas.DrawRect(SKRect.Inflate(room, -Rim * scale, -Rim * scale), paint);
        });

    /// <summary>
    /// A line of 0 means a filled dot. Size must hold radius, half the line and rim: the ring needs
    /// 7.5 + 0.8 + 1 = 9.3 of its 10.
    /// </summary>
    private static SpriteRecipe Round(string name, float size, float radius, float line) => new(name, size, size, (canvas, room, scale) =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = Palette.Ink.WithAlpha(170) };
            paint.Style = line > 0f ? SKPaintStyle.Stroke : SKPaintStyle.Fill;
            paint.StrokeWidth = (line + 2f * Rim) * scale;
            // Filling ignores the stroke's width, so a dot gets its rim from a larger radius, a
            // ring from a wider stroke.
            canvas.DrawCircle(room.MidX, room.MidY, (line > 0f ? radius : radius + Rim) * scale, paint);
            paint.Color = SKColors.White;
            paint.StrokeWidth = line * scale;
            canvas.DrawCircle(room.MidX, room.MidY, radius * scale, paint);
        });

    /// <summary>Four slanted strokes around the aim: the shot struck.</summary>
    private static void DrawHit(SKCanvas canvas, SKRect room, float scale)
    {
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke };
        // The wider dark pass leaves 1.1 on either side of the white one.
        foreach ((SKColor colour, float width) in new[] { (Palette.Ink.WithAlpha(150), 4.4f), (SKColors.White, 2.2f) })
        {
            paint.Color = colour;
            paint.StrokeWidth = width * scale;
            foreach ((int x, int y) in new[] { (1, 1), (-1, 1), (1, -1), (-1, -1) })
            {
                canvas.DrawLine(
                    room.MidX + x * 6.5f * scale,
                    room.MidY + y * 6.5f * scale,
                    room.MidX + x * 14.5f * scale,
                    room.MidY + y * 14.5f * scale,
                    paint
                );
            }
        }
    }
}
