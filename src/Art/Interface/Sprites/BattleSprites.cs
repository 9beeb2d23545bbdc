/*
 * Describes the sprites of the battle's display as recipes whose functions draw later, in white of
 * varying alpha, so that a tint can colour them. The room passed in is in pixels; other lengths
 * are in units and are multiplied by scale. The rim needs no scale, as it is stretched to its
 * room.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>What only the battle's display shows. All is drawn white and coloured when used.</summary>
public static class BattleSprites
{
    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        [
            // Large and soft: it needs no more than this many pixels.
            new SpriteRecipe("rim", 320f, 180f, (canvas, room, _) => DrawRim(canvas, room)) { Stretches = true },
            new SpriteRecipe("glow", 60f, 60f, DrawGlow) { Border = 22f },
            new SpriteRecipe("dial", 44f, 44f, (canvas, room, scale) => DrawDial(canvas, room, scale)),
            new SpriteRecipe("dial.thumb", 8f, 8f, (canvas, room, scale) => DrawDot(canvas, room, scale)),
            new SpriteRecipe("key", 20f, 16f, DrawKey) { Border = 5f },
        ];

    /// <summary>Colours the edges of the view and leaves its middle free.</summary>
    private static void DrawRim(SKCanvas canvas, SKRect room)
    {
        using var paint = new SKPaint();
        canvas.Save();
        canvas.Translate(room.MidX, room.MidY);
        // Maps the room to a square from -1 to 1, so that the round gradient becomes an ellipse
        // that fits the wide picture.
        canvas.Scale(room.Width / 2f, room.Height / 2f);
        // Corners lie 1.414 from the middle, just inside 1.42, and are nearly at full strength.
        // The middle of an edge, at 1, gets an alpha of about 54; within 0.79 all is clear.
        paint.Shader = SKShader.CreateRadialGradient(
            default,
            1.42f,
            [SKColors.White.WithAlpha(0), SKColors.White.WithAlpha(0), SKColors.White.WithAlpha(60), SKColors.White.WithAlpha(235)],
            [0f, 0.56f, 0.72f, 1f],
            SKShaderTileMode.Clamp
        );
        canvas.DrawRect(new SKRect(-1f, -1f, 1f, 1f), paint);
        canvas.Restore();
    }

    /// <summary>Light around a plate: its plate lies inside the border.</summary>
    private static void DrawGlow(SKCanvas canvas, SKRect room, float scale)
    {
        // The 10 units left around the plate are room for the blurred stroke, which would
        // otherwise be cut off at the sprite's edge.
        SKRect plate = SKRect.Inflate(room, -10f * scale, -10f * scale);
        using SKPath outline = Plate.Outline(plate, Metrics.ButtonCut * scale);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke };
        paint.Color = SKColors.White.WithAlpha(150);
        paint.StrokeWidth = 5f * scale;
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3.4f * scale);
        canvas.DrawPath(outline, paint);
        // Blur off again, so that the second, thinner line is sharp on top of its own light.
        paint.MaskFilter = null;
        paint.Color = SKColors.White;
        paint.StrokeWidth = 1.6f * scale;
        canvas.DrawPath(outline, paint);
    }

    /// <summary>A ring of short marks, as around the knob of a radio.</summary>
    private static void DrawDial(SKCanvas canvas, SKRect room, float scale)
    {
        const int Marks = 30;
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.White,
            StrokeWidth = 2.3f * scale,
        };
        // Marks stand 12 degrees apart, clockwise from the top. The half step puts the first at 6
        // degrees, so none stands exactly upright.
        for (int i = 0; i < Marks; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + 0.5f) / Marks * MathF.Tau);
            float inner = 16f * scale,
                outer = 21f * scale;
            canvas.DrawLine(room.MidX + sin * inner, room.MidY - cos * inner, room.MidX + sin * outer, room.MidY - cos * outer, paint);
        }
    }

    private static void DrawDot(SKCanvas canvas, SKRect room, float scale)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawCircle(room.MidX, room.MidY, 3f * scale, paint);
    }

    private static void DrawKey(SKCanvas canvas, SKRect room, float scale)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(46) };
        // Whole pixels and never less than one, so that the line stays crisp at odd scales: 1.3
        // gives 1, 0.4 gives 1 as well.
        float line = MathF.Max(1f, MathF.Round(scale));
        // A stroke lies half on each side of its path; drawing in by half a line keeps the outer
        // half within the room.
        SKRect cap = SKRect.Inflate(room, -line / 2f, -line / 2f);
        canvas.DrawRoundRect(cap, 2.5f * scale, 2.5f * scale, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = line;
        paint.Color = SKColors.White.WithAlpha(150);
        canvas.DrawRoundRect(cap, 2.5f * scale, 2.5f * scale, paint);
    }
}
