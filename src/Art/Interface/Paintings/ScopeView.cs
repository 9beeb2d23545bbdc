/*
 * Lays a scope over whatever the canvas already shows, so the scene has to be painted first. Paint
 * blackens all outside a circle, shades the circle's rim and hands its one SKPaint on to
 * DrawHairlines, which changes style and colour as it goes.
 */
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>The view through a rifle's scope: all is dark but a round window with hairlines and marks for the drop.</summary>
public static class ScopeView
{
    public static void Paint(SKCanvas canvas, SKSize size)
    {
        SKPoint middle = new(size.Width / 2f, size.Height / 2f);
        float radius = MathF.Min(size.Width, size.Height) * 0.42f;
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.Black };
        // With EvenOdd the circle lies inside two outlines and stays unfilled; only the ground
        // around it turns black.
        using (var builder = new SKPathBuilder { FillType = SKPathFillType.EvenOdd })
        {
            builder.AddRect(new SKRect(0f, 0f, size.Width, size.Height));
            builder.AddCircle(middle.X, middle.Y, radius);
            using SKPath tube = builder.Detach();
            canvas.DrawPath(tube, paint);
        }

        // Clear up to 0.8 of the radius, then darkening to the edge, which softens the step to the
        // black tube.
        paint.Shader = SKShader.CreateRadialGradient(
            middle,
            radius,
            [SKColors.Black.WithAlpha(0), SKColors.Black.WithAlpha(0), SKColors.Black.WithAlpha(220)],
            [0f, 0.8f, 1f],
            SKShaderTileMode.Clamp
        );
        canvas.DrawCircle(middle, radius, paint);
        // A shader overrides the paint's colour, so without this the hairlines would take the
        // gradient.
        paint.Shader = null;
        DrawHairlines(canvas, middle, radius, paint);
    }

    private static void DrawHairlines(SKCanvas canvas, SKPoint middle, float radius, SKPaint paint)
    {
        const float Free = 9f;
        paint.Style = SKPaintStyle.Stroke;
        foreach ((int x, int y) in new[] { (1, 0), (-1, 0), (0, 1), (0, -1) })
        {
            SKPoint At(float far) => new(middle.X + x * far, middle.Y + y * far);
            paint.Color = Palette.Ink;
            paint.StrokeWidth = 1.1f;
            canvas.DrawLine(At(Free), At(radius), paint);
            paint.StrokeWidth = 4f;
            canvas.DrawLine(At(radius * 0.62f), At(radius), paint);
            paint.StrokeWidth = 1.1f;
            for (int i = 1; i <= 5; i++)
            {
                SKPoint mark = At(i * radius * 0.1f);
                float half = i % 5 == 0 ? 6f : 3.5f;
                // Swapping x and y turns the mark across its arm: on the arm 1, 0 it runs from
                // half above to half below.
                canvas.DrawLine(mark.X - y * half, mark.Y - x * half, mark.X + y * half, mark.Y + x * half, paint);
            }
        }

        // Back to filling, or the red dot would be a thin ring.
        paint.Style = SKPaintStyle.Fill;
        paint.Color = Palette.Danger;
        canvas.DrawCircle(middle, 1.7f, paint);
    }
}
