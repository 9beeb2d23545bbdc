using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>What a thing is made of: its paint, its lit edge and its shaded edge.</summary>
public sealed record IconPaint(SKColor Base, SKColor Light, SKColor Shade)
{
    public static readonly IconPaint Brass = Of("D79B33", "F8D27C", "8C5A18");
    public static readonly IconPaint Signal = Of("F0A63A", "FFD58A", "A9671A");
    public static readonly IconPaint Steel = Of("93A09D", "CBD6D2", "56635F");
    public static readonly IconPaint GunMetal = Of("55625F", "8B9A96", "303A37");
    public static readonly IconPaint Olive = Of("7C8650", "ABB57B", "4B5331");
    public static readonly IconPaint Wood = Of("98633C", "C99160", "5F3A20");
    public static readonly IconPaint Bone = Of("E3DAC3", "FFFBEC", "A2967A");
    public static readonly IconPaint Canvas = Of("B79F72", "DCC79B", "7A6746");
    public static readonly IconPaint Sea = Of("4F9587", "8CC9BA", "2A5750");
    public static readonly IconPaint Blood = Of("8E2C1E", "C4523C", "561810");
    public static readonly IconPaint Note = Of("7FA46C", "B3D29D", "4A6A3D");

    private static IconPaint Of(string paint, string light, string shade) => new(SKColor.Parse(paint), SKColor.Parse(light), SKColor.Parse(shade));
}

/// <summary>
/// Draws an icon on a board of 128 x 128 so that all icons share one hand: an ink contour around the
/// whole, a thin ink line between parts, light from the upper left. Small icons drop the fine marks.
/// </summary>
public sealed class IconPen
{
    public const float Board = 128;

    private const float SmallPixels = 44;

    private readonly List<SKPath> solids = [];
    private SKRect extent = SKRect.Empty;
    private readonly List<Action<SKCanvas, bool>> steps = [];
    private SKMatrix transform = SKMatrix.Identity;

    public float ContourWidth { get; init; } = 11;

    public float LineWidth { get; init; } = 3.5f;

    /// <summary>Turns everything drawn from here on around the middle of the board.</summary>
    /// <param name="shorten">Below 1 makes long things short and thick, so that they survive 32 pixels.</param>
    public void Rotate(float degrees, float shorten = 1) =>
        transform = SKMatrix.Concat(SKMatrix.CreateRotationDegrees(degrees, Board / 2, Board / 2), SKMatrix.CreateScale(shorten, 1, Board / 2, Board / 2));

    /// <summary>A solid part, with lit and shaded edges.</summary>
    public void Part(IconPaint material, string pathData, float edge = 4.5f)
    {
        var path = Parse(pathData);
        solids.Add(path);
        var seed = solids.Count;
        steps.Add((canvas, small) => DrawSolid(canvas, path, material, edge, small ? null : new Random(seed)));
    }

    /// <summary>A flat spot without a contour, such as an eye socket.</summary>
    public void Spot(SKColor colour, string pathData, bool fine = false)
    {
        var path = Parse(pathData);
        steps.Add(
            (canvas, small) =>
            {
                if (!fine || !small)
                {
                    using var paint = new SKPaint { Color = colour, IsAntialias = true };
                    canvas.DrawPath(path, paint);
                }
            }
        );
    }

    /// <summary>A drawn line.</summary>
    public void Mark(SKColor colour, float width, string pathData, bool fine = false)
    {
        var path = Parse(pathData);
        steps.Add(
            (canvas, small) =>
            {
                if (!fine || !small)
                {
                    using var paint = Stroke(colour, width);
                    canvas.DrawPath(path, paint);
                }
            }
        );
    }

    public void Draw(SKCanvas canvas, SKRect room)
    {
        var small = room.Height < SmallPixels;
        canvas.Save();
        FillRoom(canvas, room);

        using (var contour = Stroke(Palette.Ink, ContourWidth))
        {
            solids.ForEach(path => canvas.DrawPath(path, contour));
        }

        steps.ForEach(step => step(canvas, small));
        canvas.Restore();
    }

    /// <summary>Brings what was drawn to the middle and to full size, so that all icons weigh the same.</summary>
    private void FillRoom(SKCanvas canvas, SKRect room)
    {
        var margin = ContourWidth * 0.7f * 2;
        var scale = MathF.Min(room.Width / (extent.Width + margin), room.Height / (extent.Height + margin));
        canvas.Translate(room.MidX, room.MidY);
        canvas.Scale(scale);
        canvas.Translate(-extent.MidX, -extent.MidY);
    }

    private void DrawSolid(SKCanvas canvas, SKPath path, IconPaint material, float edge, Random? wear)
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 0),
            new SKPoint(0, Board),
            [Blend(material.Base, material.Light, 0.12f), Blend(material.Base, material.Shade, wear is null ? 0 : 0.35f)],
            SKShaderTileMode.Clamp
        );
        canvas.DrawPath(path, paint);

        var rim = wear is null ? edge * 1.6f : edge;
        DrawEdge(canvas, path, material.Shade, -rim);
        DrawEdge(canvas, path, material.Light, rim * 0.8f);
        if (wear is not null)
        {
            DrawWear(canvas, path, material, wear);
        }

        using var line = Stroke(Palette.Ink, LineWidth);
        canvas.DrawPath(path, line);
    }

    /// <summary>A few scratches and chips, from the upper left to the lower right like the light.</summary>
    private static void DrawWear(SKCanvas canvas, SKPath path, IconPaint material, Random wear)
    {
        var bounds = path.Bounds;
        var count = (int)(bounds.Width * bounds.Height / 900) + 1;
        canvas.Save();
        canvas.ClipPath(path, antialias: true);

        for (var i = 0; i < count; i++)
        {
            var x = bounds.Left + bounds.Width * wear.NextSingle();
            var y = bounds.Top + bounds.Height * wear.NextSingle();
            var length = 2 + wear.NextSingle() * 7;
            using var scratch = Stroke(i % 3 == 0 ? material.Light : material.Shade, 1.6f);
            canvas.DrawLine(x, y, x + length, y - length * 0.7f, scratch);
        }

        canvas.Restore();
    }

    private static SKColor Blend(SKColor from, SKColor to, float part) =>
        new(
            (byte)(from.Red + (to.Red - from.Red) * part),
            (byte)(from.Green + (to.Green - from.Green) * part),
            (byte)(from.Blue + (to.Blue - from.Blue) * part)
        );

    /// <summary>The rim of a shape on one side: the shape less itself moved away from that side.</summary>
    private static void DrawEdge(SKCanvas canvas, SKPath path, SKColor colour, float shift)
    {
        using var moved = new SKPath(path);
        moved.Transform(SKMatrix.CreateTranslation(shift * 0.8f, shift));
        using var rim = path.Op(moved, SKPathOp.Difference);
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawPath(rim, paint);
    }

    private static SKPaint Stroke(SKColor colour, float width) =>
        new()
        {
            Color = colour,
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };

    private SKPath Parse(string pathData)
    {
        var path = SKPath.ParseSvgPathData(pathData) ?? throw new FormatException($"Not a path: {pathData}");
        path.Transform(transform);
        extent = extent.IsEmpty ? path.TightBounds : SKRect.Union(extent, path.TightBounds);
        return path;
    }
}
