/*
 * Paints two white textures whose shape lies in transparency alone: a round glow and a burst of
 * rays. All wraps each painter in a recipe for the interface atlas, and both painters work
 * outwards from the middle of whatever room they get.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>Light for the moment in which a battle ends. Drawn white, large and soft, and coloured when used.</summary>
public static class ResultSprites
{
    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        [
            new SpriteRecipe("light", 96f, 96f, (canvas, room, _) => DrawLight(canvas, room)) { Stretches = true },
            new SpriteRecipe("rays", 240f, 240f, (canvas, room, _) => DrawRays(canvas, room)) { Stretches = true },
        ];

    private static void DrawLight(SKCanvas canvas, SKRect room)
    {
        using var paint = new SKPaint();
        // Alpha falls quickly from 255 to 120 at 0.3 of the radius, then trails off to 0. Clamp
        // carries that last stop into the corners beyond the circle, so no square edge shows.
        paint.Shader = SKShader.CreateRadialGradient(
            new SKPoint(room.MidX, room.MidY),
            room.Width / 2f,
            [SKColors.White, SKColors.White.WithAlpha(120), SKColors.White.WithAlpha(34), SKColors.White.WithAlpha(0)],
            [0f, 0.3f, 0.65f, 1f],
            SKShaderTileMode.Clamp
        );
        canvas.DrawRect(room, paint);
    }

    /// <summary>Unequal beams from the middle that fade before the rim.</summary>
    private static void DrawRays(SKCanvas canvas, SKRect room)
    {
        float reach = room.Width / 2f;
        // The fixed seed gives the same beams on each run; adding or reordering draws changes
        // them.
        var rng = new Random(5);
        using var paint = new SKPaint { IsAntialias = true };
        // The light dies at 0.97 of the reach, just inside the straight outer side of the beams,
        // which therefore stays unseen.
        paint.Shader = SKShader.CreateRadialGradient(
            new SKPoint(room.MidX, room.MidY),
            reach,
            [SKColors.White.WithAlpha(0), SKColors.White.WithAlpha(150), SKColors.White.WithAlpha(0)],
            [0.04f, 0.28f, 0.97f],
            SKShaderTileMode.Clamp
        );
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, reach * 0.012f);
        const int Beams = 17;
        for (int i = 0; i < Beams; i++)
        {
            // Each beam starts in the first 0.7 of its own seventeenth of the circle, which keeps
            // the spread even but irregular.
            float middle = (i + 0.7f * rng.NextSingle()) / Beams * MathF.Tau,
                half = 0.035f + 0.07f * rng.NextSingle();
            using var beam = new SKPathBuilder();
            beam.MoveTo(room.MidX, room.MidY);
            beam.LineTo(room.MidX + reach * MathF.Cos(middle - half), room.MidY + reach * MathF.Sin(middle - half));
            beam.LineTo(room.MidX + reach * MathF.Cos(middle + half), room.MidY + reach * MathF.Sin(middle + half));
            beam.Close();
            using SKPath path = beam.Detach();
            canvas.DrawPath(path, paint);
        }
    }
}
