/*
 * Supplies the pictures for a machine with a turning drum: its plates at rest and in motion, the
 * pane over them, and the pointer, needle, bar and lamps around it. All pairs each name and size
 * with a painter below, and variants such as a won cell or a lit lamp differ only in the colours
 * passed in. Cells, blur and glass take their sizes from DepotPlan, so they follow the window when
 * it changes. Painters that need fixed thicknesses multiply by the unit they are given; the others
 * work in fractions of their room.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>The moving parts of the supply depot's machine.</summary>
public static class DepotSprites
{
    /// <summary>
    /// The same enamel colours the ordinary cell and the ground of the streaks, so that the drum
    /// keeps its colour when one picture replaces the other.
    /// </summary>
    private static readonly SKColor enamel = Brush.Colour("36443C"),
        enamelLit = Brush.Colour("5B4A28"),
        brass = Brush.Colour("B98A3C");

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        [
            new("depot.cell", DepotPlan.WindowWidth - 12f, 78f, (canvas, room, unit) => Cell(canvas, room, unit, enamel, Palette.Edge)),
            new("depot.cell.won", DepotPlan.WindowWidth - 12f, 78f, (canvas, room, unit) => Cell(canvas, room, unit, enamelLit, Palette.Signal)),
            new("depot.blur", DepotPlan.WindowWidth, DepotPlan.WindowHeight, (canvas, room, unit) => Streaks(canvas, room, unit)),
            new("depot.glass", DepotPlan.WindowWidth, DepotPlan.WindowHeight, (canvas, room, unit) => Glass(canvas, room, unit)),
            new("depot.pointer", 16f, 22f, (canvas, room, _) => Pointer(canvas, room)),
            new("depot.needle", 62f, 62f, (canvas, room, _) => Needle(canvas, room)),
            new("depot.bar", 6f, 374f, (canvas, room, _) => Brush.VerticalFade(canvas, room, Brush.Colour("FFE973"), Palette.Signal, Palette.SignalDeep)),
            new("depot.lamp", 30f, 30f, (canvas, room, _) => Lamp(canvas, room, Brush.Colour("4A2E14"), Brush.Colour("2A1B0E"))),
            new("depot.lamp.on", 30f, 30f, (canvas, room, _) => Lamp(canvas, room, Brush.Colour("FFF0C0"), Palette.Signal)),
        ];

    /// <summary>A plate riveted onto the drum.</summary>
    private static void Cell(SKCanvas canvas, SKRect room, float unit, SKColor paint, SKColor rim)
    {
        // The rim is 1.6 units wide and centred on the plate's edge, so 0.8 falls outside it.
        // Drawing the plate one unit smaller keeps that half from being cut off.
        SKRect plate = SKRect.Inflate(room, -unit, -unit);
        using var shape = new SKRoundRect(plate, 5f * unit);
        using var fill = new SKPaint { IsAntialias = true, IsDither = true };
        // Lighter at the top, the plain paint at 35 percent and darker at the foot, which makes
        // the plate look rounded. Colours and stops must stay equal in number.
        fill.Shader = SKShader.CreateLinearGradient(
            new(0f, plate.Top),
            new(0f, plate.Bottom),
            [Mix(paint, SKColors.White, 0.12f), paint, Mix(paint, SKColors.Black, 0.25f)],
            [0f, 0.35f, 1f],
            SKShaderTileMode.Clamp
        );
        canvas.DrawRoundRect(shape, fill);
        using var line = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 1.6f * unit,
            Color = rim,
        };
        canvas.DrawRoundRect(shape, line);
        foreach (float x in new[] { plate.Left + 10f * unit, plate.Right - 10f * unit })
        {
            foreach (float y in new[] { plate.Top + 10f * unit, plate.Bottom - 10f * unit })
            {
                DepotRoom.Rivet(canvas, x, y, 2.6f * unit);
            }
        }
    }

    /// <summary>What is left of the plates when the drum is too fast for the eye.</summary>
    private static void Streaks(SKCanvas canvas, SKRect room, float unit)
    {
        // A fixed seed gives the same streaks each time. Both draws in the loop come from it in
        // turn, so changing their order or the step changes the whole pattern.
        var random = new Random(8);
        using var paint = new SKPaint { IsAntialias = true };
        paint.Color = enamel;
        canvas.DrawRect(SKRect.Inflate(room, -6f * unit, 0f), paint);
        SKColor[] inks = [Palette.Bone, Palette.Signal, Palette.Sea, Palette.Ink, Palette.Edge];
        // Strips are 2 units wide and start before the right edge less 8, so the last one ends
        // within the ground, which is inset by 6.
        for (float x = room.Left + 8f * unit; x < room.Right - 8f * unit; x += 2f * unit)
        {
            float across = (x - room.Left) / room.Width;
            // Two bands across the drum, 12 to 36 and 48 to 80 percent, get stronger streaks, as
            // if the plates' contents were smeared there. With a random value of 0.5 a strip at
            // 0.2 gets an alpha of 55, and one at 0.4 gets 17.
            float content = across is > 0.12f and < 0.36f or > 0.48f and < 0.8f ? 110f : 34f;
            paint.Color = inks[random.Next(inks.Length)].WithAlpha((byte)(content * random.NextSingle()));
            canvas.DrawRect(x, room.Top, 2f * unit, room.Height, paint);
        }
    }

    /// <summary>The drum turns away above and below, and the pane in front of it catches the lamp.</summary>
    private static void Glass(SKCanvas canvas, SKRect room, float unit)
    {
        using var shade = new SKPaint { IsDither = true };
        SKColor ink = Palette.Ink;
        // Nearly opaque at both ends and clear at 46 percent, a little above the middle. The seven
        // alphas belong to the seven stops below them.
        shade.Shader = SKShader.CreateLinearGradient(
            new(0f, room.Top),
            new(0f, room.Bottom),
            [ink.WithAlpha(250), ink.WithAlpha(165), ink.WithAlpha(20), ink.WithAlpha(0), ink.WithAlpha(50), ink.WithAlpha(185), ink.WithAlpha(252)],
            [0f, 0.17f, 0.33f, 0.46f, 0.66f, 0.83f, 1f],
            SKShaderTileMode.Clamp
        );
        canvas.DrawRect(room, shade);
        using var edge = new SKPaint { IsDither = true };
        // Darkens only the outer 7 percent at each side; between them the alpha stays 0.
        edge.Shader = SKShader.CreateLinearGradient(
            new(room.Left, 0f),
            new(room.Right, 0f),
            [ink.WithAlpha(170), ink.WithAlpha(0), ink.WithAlpha(0), ink.WithAlpha(170)],
            [0f, 0.07f, 0.93f, 1f],
            SKShaderTileMode.Clamp
        );
        canvas.DrawRect(room, edge);

        // Plus adds the light to what is there, so the beams brighten the shaded pane and do not
        // lay a grey film over it.
        using var shine = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Plus };
        foreach ((float at, float width, byte strength) in new[] { (0.62f, 44f, (byte)15), (0.84f, 12f, (byte)10) })
        {
            float x = room.Left + at * room.Width;
            using var beam = new SKPathBuilder();
            beam.MoveTo(x, room.Top);
            beam.LineTo(x + width * unit, room.Top);
            // Both lower corners move 86 units left, so the beam leans but keeps its width: one of
            // 44 starting at x ends between x - 86 and x - 42.
            beam.LineTo(x + (width - 86f) * unit, room.Bottom);
            beam.LineTo(x - 86f * unit, room.Bottom);
            beam.Close();
            using SKPath path = beam.Detach();
            shine.Color = SKColors.White.WithAlpha(strength);
            canvas.DrawPath(path, shine);
        }
    }

    /// <summary>Points right, at the pay line.</summary>
    private static void Pointer(SKCanvas canvas, SKRect room)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(room.Left, room.Top);
        builder.LineTo(room.Right, room.MidY);
        builder.LineTo(room.Left, room.Bottom);
        builder.Close();
        using SKPath path = builder.Detach();
        Brush.Fill(canvas, path, Palette.Signal);
        // The outline scales with the picture: a tenth of the width, or 1.6 on a width of 16.
        Brush.Line(canvas, path, Palette.Ink, room.Width / 10f);
    }

    /// <summary>Points up from the middle of its dial.</summary>
    private static void Needle(SKCanvas canvas, SKRect room)
    {
        float size = room.Width;
        using var builder = new SKPathBuilder();
        // The pivot is the middle of the room, so the sprite can be turned about its own centre.
        // On a size of 62 the tail reaches about 7 below it and the tip about 21 above.
        builder.MoveTo(room.MidX - size * 0.035f, room.MidY + size * 0.12f);
        builder.LineTo(room.MidX + size * 0.035f, room.MidY + size * 0.12f);
        builder.LineTo(room.MidX + size * 0.008f, room.MidY - size * 0.34f);
        builder.LineTo(room.MidX - size * 0.008f, room.MidY - size * 0.34f);
        builder.Close();
        using SKPath path = builder.Detach();
        Brush.Fill(canvas, path, Palette.Danger);
        using var hub = new SKPaint { IsAntialias = true, Color = brass };
        // Drawn last, so that the hub covers the needle at its pivot.
        canvas.DrawCircle(room.MidX, room.MidY, size * 0.07f, hub);
    }

    private static void Lamp(SKCanvas canvas, SKRect room, SKColor core, SKColor rim)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Ink };
        // Three discs, each over the larger one before it, leave a dark ring 5 percent of the
        // width thick and a brass one of 10 percent around the glass.
        canvas.DrawCircle(room.MidX, room.MidY, room.Width * 0.48f, paint);
        paint.Color = brass;
        canvas.DrawCircle(room.MidX, room.MidY, room.Width * 0.43f, paint);
        using var glass = new SKPaint { IsAntialias = true };
        // The bright centre sits up and to the left. The far edge of the glass is about 46 percent
        // of the width away from it, beyond the radius of 40, so Clamp fills that side with the
        // plain rim colour.
        glass.Shader = SKShader.CreateRadialGradient(
            new(room.MidX - room.Width * 0.08f, room.MidY - room.Width * 0.1f),
            room.Width * 0.4f,
            [core, rim],
            SKShaderTileMode.Clamp
        );
        canvas.DrawCircle(room.MidX, room.MidY, room.Width * 0.33f, glass);
    }

    /// <summary>
    /// Cuts fractions off and returns an opaque colour: a channel of 54 taken 0.12 of the way to
    /// 255 is 78.12 and becomes 78.
    /// </summary>
    private static SKColor Mix(SKColor from, SKColor to, float part) =>
        new((byte)float.Lerp(from.Red, to.Red, part), (byte)float.Lerp(from.Green, to.Green, part), (byte)float.Lerp(from.Blue, to.Blue, part));
}
