using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>House fronts along a street that runs to one vanishing point.</summary>
internal sealed class HouseFronts(SKCanvas canvas, SKSize size, float vanishingX, float horizon)
{
    private const float Floor = 0.62f;

    /// <summary>Draws a front from its near end to its far end, both as parts of the picture's width.</summary>
    /// <param name="roof">Height over the horizon at the picture's edge, as a part of its height.</param>
    public void DrawFront(float near, float far, float roof, SKColor wall, SKColor opening)
    {
        Quad(near, far, 0, 1, roof, wall);

        const int Windows = 4;
        for (var i = 0; i < Windows; i++)
        {
            var left = Along(near, far, (i + 0.25f) / Windows);
            var right = Along(near, far, (i + 0.70f) / Windows);
            var lit = i == 2 && near > 1;
            Quad(left, right, 0.66f, 0.86f, roof, lit ? Brush.Colour("C98427", 0.8f) : opening);
            Quad(left, right, i % 2 == 0 ? 0 : 0.30f, 0.50f, roof, opening);
        }
    }

    /// <summary>Steps get shorter with distance.</summary>
    private float Along(float near, float far, float part)
    {
        var nearDepth = 1 / MathF.Abs(near - vanishingX / size.Width);
        var farDepth = 1 / MathF.Abs(far - vanishingX / size.Width);
        var depth = nearDepth + (farDepth - nearDepth) * part;
        return vanishingX / size.Width + MathF.Sign(near - vanishingX / size.Width) / depth;
    }

    /// <summary>A piece of the wall between two heights, 0 the street and 1 the roof.</summary>
    private void Quad(float near, float far, float low, float high, float roof, SKColor colour)
    {
        var (a, b) = (Corner(near, low, roof), Corner(near, high, roof));
        var (c, d) = (Corner(far, high, roof), Corner(far, low, roof));
        Brush.Svg(canvas, FormattableString.Invariant($"M{a.X} {a.Y}L{b.X} {b.Y}L{c.X} {c.Y}L{d.X} {d.Y}Z"), colour);
    }

    private SKPoint Corner(float x, float height, float roof)
    {
        // At the picture's edge a wall stands full size; towards the vanishing point it shrinks.
        var nearness = MathF.Abs(x * size.Width - vanishingX) / (size.Width * 0.5f);
        var street = horizon + nearness * size.Height * Floor * 0.5f;
        var top = horizon - nearness * size.Height * roof * 1.6f;
        return new SKPoint(x * size.Width, street + (top - street) * height);
    }
}
