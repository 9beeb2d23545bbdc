/*
 * Draws stars for two uses, both through DrawStar, which builds a closed path from a point count
 * and an inner radius. All offers a lit and an unlit five-pointed star as sprites; DrawGlints lays
 * four thin four-pointed ones over a picture on the caller's canvas.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>Stars of a gun's level, and the glints on a golden gun.</summary>
public static class LockerSprites
{
    public const string StarOn = "IconStarAvailable",
        StarOff = "IconStarInvisible";

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        [
            new(StarOn, 24, 24, (canvas, room, _) => DrawStar(canvas, new(room.MidX, room.MidY), room.Height / 2, 5, 0.46f, Palette.Signal)),
            new(StarOff, 24, 24, (canvas, room, _) => DrawStar(canvas, new(room.MidX, room.MidY), room.Height / 2, 5, 0.46f, Palette.Edge)),
        ];

    internal static void DrawGlints(SKCanvas canvas, SKRect room)
    {
        // Places are shares of the room's width and height, sizes shares of its height alone, so
        // the glints keep their shape in a wide room.
        foreach (
            (float x, float y, float size) in ((float, float, float)[])
                [(0.31f, 0.3f, 0.1f), (0.52f, 0.22f, 0.15f), (0.69f, 0.36f, 0.08f), (0.42f, 0.62f, 0.06f)]
        )
        {
            DrawStar(canvas, new(room.Left + room.Width * x, room.Top + room.Height * y), room.Height * size, 4, 0.13f, Palette.Bone);
        }
    }

    /// <param name="waist">The inner radius as a share of the outer.</param>
    private static void DrawStar(SKCanvas canvas, SKPoint centre, float radius, int points, float waist, SKColor color)
    {
        // Tips and notches take turns, starting at the top and going clockwise: five points give
        // ten corners, 36 degrees apart.
        IEnumerable<string> corners = Enumerable
            .Range(0, points * 2)
            .Select(i =>
            {
                (float sin, float cos) = MathF.SinCos(MathF.PI * i / points);
                // Even corners are tips. With radius 12 and waist 0.46 the notches lie 5.52 from
                // the centre.
                float reach = radius * (i % 2 == 0 ? 1 : waist);
                // Path data needs a decimal point, whatever the culture of the machine.
                return FormattableString.Invariant($"{centre.X + sin * reach:F2} {centre.Y - cos * reach:F2}");
            });
        using SKPath star = SKPath.ParseSvgPathData($"M{string.Join('L', corners)}Z");
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(star, paint);
    }
}
