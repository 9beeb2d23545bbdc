using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>How one painted steel plate looks. Lengths are interface units.</summary>
public sealed record Plate(SKColor Fill, SKColor Line)
{
    /// <summary>Size of the cut corner at the lower right.</summary>
    public float Cut { get; init; } = Metrics.ButtonCut;

    /// <summary>Colour of the thin lit line under the upper edge.</summary>
    public SKColor? Lit { get; init; }

    /// <summary>Thickness of a button: a darker band along the lower edge, gone when pressed.</summary>
    public float Lip { get; init; }

    public SKColor LipColour { get; init; } = Palette.Ink;

    /// <summary>How far a pressed plate has sunk.</summary>
    public float Sunk { get; init; }

    /// <summary>Paint chipped off at the corners; 0 for none.</summary>
    public int Chips { get; init; }

    public void Draw(SKCanvas canvas, SKRect room, float scale)
    {
        var line = MathF.Max(1, MathF.Round(scale));
        var whole = new SKRect(room.Left, room.Top + Pixels(Sunk, scale), room.Right, room.Bottom);
        var cut = Pixels(Cut, scale);

        // Dark seam first, so that a plate stands off any ground.
        FillPath(canvas, Outline(whole, cut), Palette.Ink);
        var body = Shrink(whole, line);
        FillPath(canvas, Outline(body, cut), Lip > 0 ? LipColour : Line);

        var face = new SKRect(body.Left, body.Top, body.Right, body.Bottom - Pixels(Lip, scale));
        FillPath(canvas, Outline(face, cut), Line);
        var inner = Shrink(face, line);
        using var innerPath = Outline(inner, cut);
        FillPath(canvas, innerPath, Fill);

        canvas.Save();
        canvas.ClipPath(innerPath, antialias: true);
        DrawLitEdge(canvas, inner, line);
        DrawChips(canvas, inner, scale);
        canvas.Restore();
    }

    /// <summary>A rectangle with its lower right corner cut off.</summary>
    public static SKPath Outline(SKRect rect, float cut)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(rect.Left, rect.Top);
        builder.LineTo(rect.Right, rect.Top);
        builder.LineTo(rect.Right, rect.Bottom - cut);
        builder.LineTo(rect.Right - cut, rect.Bottom);
        builder.LineTo(rect.Left, rect.Bottom);
        builder.Close();
        return builder.Detach();
    }

    private static float Pixels(float units, float scale) => MathF.Round(units * scale);

    private static SKRect Shrink(SKRect rect, float by) => SKRect.Inflate(rect, -by, -by);

    private static void FillPath(SKCanvas canvas, SKPath path, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawPath(path, paint);
    }

    private void DrawLitEdge(SKCanvas canvas, SKRect inner, float line)
    {
        if (Lit is { } lit)
        {
            using var paint = new SKPaint { Color = lit };
            canvas.DrawRect(SKRect.Create(inner.Left, inner.Top, inner.Width, line), paint);
        }
    }

    /// <summary>Chips lie in the corners only: there a nine-slice does not stretch them.</summary>
    private void DrawChips(SKCanvas canvas, SKRect inner, float scale)
    {
        var random = new Random(Chips * 31 + 7);
        using var paint = new SKPaint { Color = LipColour.WithAlpha(190), IsAntialias = true };
        SKPoint[] corners = [new(inner.Left, inner.Top), new(inner.Right, inner.Top), new(inner.Left, inner.Bottom)];

        for (var i = 0; i < Chips; i++)
        {
            var corner = corners[i % corners.Length];
            canvas.Save();
            canvas.Translate(corner.X, corner.Y);
            canvas.Scale(MathF.Sign(inner.MidX - corner.X) * scale, MathF.Sign(inner.MidY - corner.Y) * scale);
            using var chip = Chip(random);
            canvas.DrawPath(chip, paint);
            canvas.Restore();
        }
    }

    /// <summary>A jagged flake along one of the two edges that meet in the corner.</summary>
    private static SKPath Chip(Random random)
    {
        var start = random.NextSingle() * random.NextSingle() * 8;
        var length = 1.5f + random.NextSingle() * 3.5f;
        var depth = 0.9f + random.NextSingle() * 1.3f;
        var onFlank = random.Next(2) == 0;

        using var builder = new SKPathBuilder();
        builder.MoveTo(onFlank ? 0 : start, onFlank ? start : 0);
        foreach (var (along, inwards) in new[] { (0.2f, 1f), (0.5f, 0.5f), (0.7f, 0.9f), (1f, 0f) })
        {
            var (x, y) = (start + along * length, inwards * depth);
            builder.LineTo(onFlank ? y : x, onFlank ? x : y);
        }

        builder.Close();
        return builder.Detach();
    }
}
