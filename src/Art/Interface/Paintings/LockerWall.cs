/*
 * Paints a backdrop texture sized by its caller. At wraps Draw in a SpriteRecipe, and Draw works
 * from back to front: the board's base gradient, the holes, the lamp's warm glow over them, then
 * the bench. Lengths in interface units are multiplied by the display scale, while both glows are
 * sized as shares of the picture.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>The backdrop that guns and gloves are shown against: a pegboard under a work lamp, and the bench below it.</summary>
public sealed class LockerWall : IPainting
{
    /// <summary>In interface units.</summary>
    private const float HolePitch = 20f,
        BenchHeight = 46f;

    public Texture At(int width, int height)
    {
        // Read before the lambda, so the drawing uses the scale as it was when At was called.
        float unit = Display.Scale;
        return new SpriteRecipe("LockerWall", width, height, (canvas, room, _) => Draw(canvas, room, unit)).ToTexture(1f);
    }

    private static void Draw(SKCanvas canvas, SKRect room, float unit)
    {
        float bench = room.Bottom - BenchHeight * unit;
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        Glow(canvas, room, 0.5f, 0.62f, SKColor.Parse("5A6A5E"), SKColor.Parse("161E1A"));
        for (float y = HolePitch * unit / 2; y < bench - 6 * unit; y += HolePitch * unit)
        {
            // The remainder sets the first column so that one column falls on the middle. At 500
            // wide and a pitch of 20 it starts at 10 and reaches 250.
            for (float x = room.MidX % (HolePitch * unit); x < room.Right; x += HolePitch * unit)
            {
                // The pale disc is larger and sits 0.8 units lower, so it shows as a lit rim under
                // the dark hole drawn over it.
                paint.Color = Palette.Bone.WithAlpha(16);
                canvas.DrawCircle(x, y + 0.8f * unit, 1.9f * unit, paint);
                paint.Color = Palette.Ink.WithAlpha(120);
                canvas.DrawCircle(x, y, 1.7f * unit, paint);
            }
        }

        Glow(canvas, room, 0.3f, 0.4f, Palette.Signal.WithAlpha(44), Palette.Signal.WithAlpha(0));
        // The paint still holds the holes' translucent ink, and a shader is multiplied by the
        // paint's alpha. Opaque white lets the bench cover the board fully.
        paint.Color = SKColors.White;
        using var top = SKShader.CreateLinearGradient(new(0, bench), new(0, room.Bottom), [Palette.Plate, Palette.Ink], SKShaderTileMode.Clamp);
        paint.Shader = top;
        canvas.DrawRect(room with { Top = bench }, paint);
        using var edge = SKShader.CreateLinearGradient(
            new(0, 0),
            new(room.Right, 0),
            [Palette.Plate, Palette.SignalDeep, Palette.Plate],
            SKShaderTileMode.Clamp
        );
        paint.Shader = edge;
        canvas.DrawRect(SKRect.Create(0, bench, room.Width, unit), paint);
    }

    /// <summary>An elliptic gradient over the whole picture. Its centre's height and its radius are shares of the picture.</summary>
    private static void Glow(SKCanvas canvas, SKRect room, float height, float radius, SKColor inner, SKColor outer)
    {
        // Turns the round gradient into an ellipse. In a room of 1000 by 400, a radius of 0.4
        // reaches 400 sideways and 200 up and down.
        SKMatrix shape = SKMatrix.CreateScaleTranslation(room.Width, room.Height * 1.25f, room.MidX, room.Height * height);
        using var shader = SKShader.CreateRadialGradient(default, radius, [inner, outer], null, SKShaderTileMode.Clamp, shape);
        using var paint = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawRect(room, paint);
    }
}
