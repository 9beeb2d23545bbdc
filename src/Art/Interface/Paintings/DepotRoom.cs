/*
 * Paints the depot's backdrop from back to front: wall and shelves, lamplight, counter, then a
 * machine laid out from DepotPlan. Paint is the way in, and the order of its calls matters, since
 * later layers cover earlier ones. The room is drawn in canvas units from the upper left, the
 * machine around its own centre. Panel, Inset and Rivet build the metal parts by stacking shapes,
 * larger ones first. Random numbers have fixed seeds, so the same size gives the same picture.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>The supply depot: shelves in the dark, a lamp, and on the counter the machine whose places <see cref="DepotPlan"/> gives.</summary>
public static class DepotRoom
{
    /// <summary>The strip over every page, which the machine stands clear of.</summary>
    private const float BarHeight = 56f;

    private static readonly SKColor steel = Brush.Colour("3B4A42"),
        steelDark = Brush.Colour("1C2621"),
        brass = Brush.Colour("B98A3C"),
        brassLit = Brush.Colour("F2CF86"),
        brassDark = Brush.Colour("5C4018");

    public static void Paint(SKCanvas canvas, SKSize size)
    {
        // Middle and height are the machine's centre on the canvas, halfway between the bar and
        // the lower edge before the plan's shift. ShiftY counts upwards, so it is subtracted. With
        // a size 600 high and no shift, height is 56 + 272 = 328. The counter's edge lies 6 units
        // above the machine's foot, so the cabinet stands on the counter and not behind it.
        float middle = size.Width / 2f + DepotPlan.ShiftX,
            height = BarHeight + (size.Height - BarHeight) / 2f - DepotPlan.ShiftY,
            counter = height + DepotPlan.Height / 2f - 6f;
        Brush.VerticalFade(canvas, SKRect.Create(size), Brush.Colour("0D1311"), Brush.Colour("1B2520"), Brush.Colour("141B17"));
        DrawShelves(canvas, size, counter);
        // The counter is opaque and comes next, so this light stays on the wall behind it.
        Brush.Glow(canvas, middle, BarHeight, 620f, Brush.Colour("E0912E", 0.42f));
        DrawCounter(canvas, size, counter, middle);
        canvas.Save();
        canvas.Translate(middle, height);
        DrawMachine(canvas);
        canvas.Restore();
        Brush.Finish(canvas, size, 0.55f);
    }

    /// <summary>With its slot and its lit edge.</summary>
    internal static void Rivet(SKCanvas canvas, float x, float y, float radius)
    {
        // One paint is recoloured for shadow, head and highlight, in this order. At radius 3 the
        // shadow has a radius of 3.45 and sits 1.05 lower, so it shows mostly below.
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Ink.WithAlpha(170) };
        canvas.DrawCircle(x, y + radius * 0.35f, radius * 1.15f, paint);
        paint.Color = Brush.Colour("7C8A82");
        canvas.DrawCircle(x, y, radius, paint);
        paint.Color = Brush.Colour("B9C4BC");
        canvas.DrawCircle(x - radius * 0.28f, y - radius * 0.3f, radius * 0.4f, paint);
    }

    /// <summary>Crates, cans and sacks, three boards high, as far as the wall goes.</summary>
    private static void DrawShelves(SKCanvas canvas, SKSize size, float counter)
    {
        // The numbers run on from board to board, so one more call to random, or another width,
        // changes what follows it.
        var random = new Random(212);
        SKColor[] paints = [Brush.Colour("2C3A2E"), Brush.Colour("3A3322"), Brush.Colour("26312D"), Brush.Colour("3B2A20"), Brush.Colour("313A33")];
        // Boards are 134 units apart and things stay under 92 tall. That leaves 42 free below the
        // board above, enough for its 34 units of wood and shadow.
        float[] boards = [BarHeight + 128f, BarHeight + 262f, BarHeight + 396f];
        foreach (float board in boards)
        {
            // Starts outside so that the canvas's edge cuts the first thing off. The step comes at
            // the end of the body, since widths differ.
            for (float x = -12f; x < size.Width; )
            {
                float width = 34f + random.NextSingle() * 56f,
                    tall = 30f + random.NextSingle() * 62f;
                SKColor paint = paints[random.Next(paints.Length)];
                Brush.Rect(canvas, x, board - tall, width, tall, paint);
                Brush.Rect(canvas, x, board - tall, width, 2f, Brush.Colour("8D8A62", 0.35f));
                Brush.Rect(canvas, x + width - 3f, board - tall, 3f, tall, Brush.Colour("050807", 0.4f));
                if (random.Next(3) > 0)
                {
                    Brush.Rect(canvas, x + width * 0.2f, board - tall * 0.62f, width * 0.6f, tall * 0.24f, Brush.Colour("C9B98A", 0.13f));
                }

                // The gap is 2 to 26 units. The product is zero in one case of three, so many
                // things stand close together and few far apart.
                x += width + 2f + random.Next(4) * random.Next(9);
            }

            Brush.Rect(canvas, 0f, board, size.Width, 7f, Brush.Colour("3D3524"));
            Brush.Rect(canvas, 0f, board, size.Width, 1.5f, Brush.Colour("8B7647", 0.7f));
            Brush.VerticalFade(canvas, new SKRect(0f, board + 7f, size.Width, board + 34f), Brush.Colour("050807", 0.75f), Brush.Colour("050807", 0f));
        }

        // Laid over the finished shelves to push them back, more strongly towards the counter.
        Brush.VerticalFade(canvas, new SKRect(0f, BarHeight, size.Width, counter), Brush.Colour("0A0E0C", 0.3f), Brush.Colour("0A0E0C", 0.62f));
    }

    private static void DrawCounter(SKCanvas canvas, SKSize size, float top, float middle)
    {
        Brush.VerticalFade(canvas, new SKRect(0f, top, size.Width, size.Height), Brush.Colour("4E3B22"), Brush.Colour("2B2114"), Brush.Colour("15110B"));
        var random = new Random(4);
        for (int i = 0; i < 90; i++)
        {
            float y = top + 4f + random.NextSingle() * (size.Height - top);
            Brush.Rect(canvas, random.NextSingle() * size.Width, y, 60f + random.NextSingle() * 260f, 1f, Brush.Colour("0A0704", 0.35f));
        }

        Brush.Rect(canvas, 0f, top, size.Width, 2f, Brush.Colour("C8974C", 0.75f));
        DrawOrders(canvas, middle - 250f, top + 52f);
        DrawCartridges(canvas, middle + 210f, top + 50f);
        // The machine's shadow, centred 6 units below the cabinet's foot. The machine is drawn
        // later and covers its upper part.
        Brush.Fog(canvas, middle, top + 12f, DepotPlan.Width * 1.04f, 26f, Brush.Colour("050403", 0.85f));
    }

    /// <summary>Requisition slips, the upper one stamped.</summary>
    private static void DrawOrders(SKCanvas canvas, float x, float y)
    {
        foreach ((float turn, SKColor paper) in new[] { (-11f, Brush.Colour("7F755A")), (4f, Brush.Colour("A99C79")) })
        {
            canvas.Save();
            canvas.Translate(x + turn * 2f, y);
            // Skia applies the last transform first: the slip is flattened and then turned, so its
            // corners stay square.
            canvas.RotateDegrees(turn);
            canvas.Scale(1f, 0.42f); // It lies flat.
            Brush.Rect(canvas, -56f, -52f, 118f, 112f, Brush.Colour("050403", 0.5f));
            Brush.Rect(canvas, -59f, -56f, 118f, 112f, paper);
            for (int line = 0; line < 6; line++)
            {
                Brush.Rect(canvas, -48f, -40f + line * 15f, 60f + line * 37 % 34, 3f, Brush.Colour("3A3426", 0.65f));
            }

            // The arc ends 0.1 beside its start because an SVG arc between equal points draws
            // nothing. The bar crosses the ring's centre at 26, 42.
            Brush.Svg(canvas, "M26 22a20 20 0 1 0 0.1 0ZM14 42h24", Brush.Colour("8E2C1E", 0.75f), 4f);
            canvas.Restore();
        }
    }

    private static void DrawCartridges(SKCanvas canvas, float x, float y)
    {
        var random = new Random(12);
        for (int i = 0; i < 9; i++)
        {
            canvas.Save();
            // The upper bounds are exclusive: up to 5 units aside and 12 up or down. Cartridges
            // are 23 long and 17 apart, so they can overlap, the later on top.
            canvas.Translate(x + i * 17f + random.Next(-5, 6), y + random.Next(-12, 13));
            canvas.RotateDegrees(random.Next(-50, 50));
            Brush.Rect(canvas, -9f, -1f, 21f, 6f, Brush.Colour("050403", 0.5f));
            Brush.Rect(canvas, -10f, -3f, 15f, 6f, brass);
            Brush.Rect(canvas, -10f, -2f, 15f, 1.6f, brassLit);
            Brush.Svg(canvas, "M5 -3h3q4 1 5 3q-1 2 -5 3h-3Z", Brush.Colour("8A5A34"));
            canvas.Restore();
        }
    }

    /// <summary>A steel cabinet with brass frames.</summary>
    private static void DrawMachine(SKCanvas canvas)
    {
        SKRect body = Box(0f, 0f, DepotPlan.Width, DepotPlan.Height);
        // Three panels, each 3 units further in, leave an outline, a bevel lit from above and the
        // face. The scratches come next, so that rivets, dials and recesses lie over them.
        Panel(canvas, body, 16f, Brush.Colour("0A0E0C"), Brush.Colour("0A0E0C"));
        Panel(canvas, Inset(body, 3f), 14f, Brush.Colour("62756A"), steelDark);
        Panel(canvas, Inset(body, 6f), 12f, steel, Brush.Colour("222D27"));
        Wear(canvas, Inset(body, 8f));
        Rivets(canvas, Inset(body, 16f));
        foreach (Area dial in DepotPlan.Dials)
        {
            Dial(canvas, dial);
        }

        Recess(canvas, Of(DepotPlan.Header), 5f);
        Recess(canvas, Inset(Of(DepotPlan.Footer), -6f), 6f);
        Hazard(canvas, DepotPlan.Footer);
        for (int reel = 0; reel < DepotPlan.Reels; reel++)
        {
            Frame(canvas, Of(DepotPlan.Window(reel)));
            Recess(canvas, Inset(Of(DepotPlan.Buttons(reel)), -5f), 5f);
            Plate(canvas, Of(DepotPlan.NamePlate(reel)));
        }
    }

    /// <summary>Brass around a dark opening.</summary>
    private static void Frame(SKCanvas canvas, SKRect window)
    {
        // From outside in, each panel covers all but a rim of the one before. The last brass one
        // has its dark end on top, which makes the frame seem to fall inwards to the window.
        Panel(canvas, Inset(window, -11f), 11f, Palette.Ink, Palette.Ink);
        Panel(canvas, Inset(window, -9f), 10f, brassLit, brassDark);
        Panel(canvas, Inset(window, -6f), 8f, brass, Brush.Colour("7D5A24"));
        Panel(canvas, Inset(window, -2f), 4f, brassDark, brassLit);
        Panel(canvas, window, 2f, Palette.Ink, Palette.Ink);
        foreach (float x in new[] { window.Left - 4.6f, window.Right + 4.6f })
        {
            foreach (float y in new[] { window.Top - 4.6f, window.Bottom + 4.6f })
            {
                Rivet(canvas, x, y, 2f);
            }
        }
    }

    private static void Recess(SKCanvas canvas, SKRect room, float corner)
    {
        // Dark above and light below makes it look sunk; Plate has them the other way round and
        // looks raised.
        Panel(canvas, Inset(room, -1.5f), corner + 1f, Brush.Colour("0B100D"), Brush.Colour("6C7F73"));
        Panel(canvas, room, corner, Brush.Colour("070A08"), Brush.Colour("151D19"));
    }

    private static void Plate(SKCanvas canvas, SKRect room)
    {
        Panel(canvas, Inset(room, -1.5f), 4f, Palette.Ink, Palette.Ink);
        Panel(canvas, room, 3f, Brush.Colour("D9AE5E"), Brush.Colour("8A6428"));
        Rivet(canvas, room.Left + 8f, room.MidY, 1.8f);
        Rivet(canvas, room.Right - 8f, room.MidY, 1.8f);
    }

    /// <summary>A gauge without its needle: it reads from lower left to lower right.</summary>
    private static void Dial(SKCanvas canvas, Area place)
    {
        SKRect room = Of(place);
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Ink };
        canvas.DrawCircle(room.MidX, room.MidY, room.Width * 0.5f, paint);
        paint.Color = brass;
        canvas.DrawCircle(room.MidX, room.MidY, room.Width * 0.47f, paint);
        paint.Color = Brush.Colour("D8CFB4");
        canvas.DrawCircle(room.MidX, room.MidY, room.Width * 0.4f, paint);
        for (int mark = 0; mark <= 10; mark++)
        {
            // Zero degrees points straight up and angles grow clockwise, hence sine for x and
            // minus cosine for y. Mark 0 is at -120, mark 5 at the top and mark 10 at 120. Marks
            // 0, 5 and 10 are longer, and 8 to 10 have the danger colour.
            float angle = float.DegreesToRadians(-120f + 24f * mark),
                inner = room.Width * (mark % 5 == 0 ? 0.27f : 0.31f);
            (float sin, float cos) = MathF.SinCos(angle);
            using var line = new SKPaint
            {
                IsAntialias = true,
                StrokeWidth = 1.6f,
                Color = mark > 7 ? Palette.Danger : Palette.Ink,
            };
            canvas.DrawLine(room.MidX + sin * inner, room.MidY - cos * inner, room.MidX + sin * room.Width * 0.37f, room.MidY - cos * room.Width * 0.37f, line);
        }
    }

    /// <summary>Worn stripes on both sides of the lowest recess.</summary>
    private static void Hazard(SKCanvas canvas, Area footer)
    {
        foreach (float side in new[] { -1f, 1f })
        {
            // On the left outer is the smaller number, on the right the larger, so Min and Max
            // sort them for the rectangle. The footer has to be centred on the machine, as its X
            // is not read.
            float outer = side * (DepotPlan.Width / 2f - 30f),
                inner = side * (footer.Width / 2f + 22f);
            var band = new SKRect(MathF.Min(outer, inner), -footer.Y - 14f, MathF.Max(outer, inner), -footer.Y + 14f);
            canvas.Save();
            canvas.ClipRect(band);
            Brush.Rect(canvas, band.Left, band.Top, band.Width, band.Height, Brush.Colour("171B17"));
            // A stripe is 13 wide and leans 28 to the right over the band's height of 28, so the
            // first starts 40 outside to fill the lower left corner. Steps of 26 make stripes and
            // gaps equal.
            for (float x = band.Left - 40f; x < band.Right; x += 26f)
            {
                // Invariant, since a decimal comma from the system's language would change the
                // path data.
                Brush.Svg(canvas, FormattableString.Invariant($"M{x} {band.Top}h13l28 28h-13Z"), Brush.Colour("B07A26", 0.8f));
            }

            canvas.Restore();
        }
    }

    private static void Wear(SKCanvas canvas, SKRect room)
    {
        var random = new Random(9);
        canvas.Save();
        // Scratches run up to 19 units to the right of their start, so those near the edge need
        // cutting off.
        canvas.ClipRect(room);
        for (int i = 0; i < 130; i++)
        {
            float x = room.Left + random.NextSingle() * room.Width,
                y = room.Top + random.NextSingle() * room.Height,
                length = 3f + random.NextSingle() * 16f;
            SKColor ink = i % 3 == 0 ? Brush.Colour("93A499", 0.22f) : Brush.Colour("0B100D", 0.3f);
            Brush.Svg(canvas, FormattableString.Invariant($"M{x} {y}l{length} {length * 0.4f}"), ink, 0.9f);
        }

        canvas.Restore();
    }

    private static void Rivets(SKCanvas canvas, SKRect room)
    {
        for (int i = 0; i <= 12; i++)
        {
            float x = float.Lerp(room.Left, room.Right, i / 12f);
            Rivet(canvas, x, room.Top, 3f);
            Rivet(canvas, x, room.Bottom, 3f);
        }

        // The rows above have already set the corners, so the sides leave out 0 and 7.
        for (int i = 1; i < 7; i++)
        {
            float y = float.Lerp(room.Top, room.Bottom, i / 7f);
            Rivet(canvas, room.Left, y, 3f);
            Rivet(canvas, room.Right, y, 3f);
        }
    }

    private static void Panel(SKCanvas canvas, SKRect room, float corner, SKColor upper, SKColor lower)
    {
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        paint.Shader = SKShader.CreateLinearGradient(new(0f, room.Top), new(0f, room.Bottom), [upper, lower], SKShaderTileMode.Clamp);
        canvas.DrawRoundRect(room, corner, corner, paint);
    }

    /// <summary>The plan's heights go up, the canvas's down.</summary>
    private static SKRect Of(Area place) => Box(place.X, -place.Y, place.Width, place.Height);

    /// <summary>
    /// X and y are the centre: 0, 0, 100, 40 gives -50, -20 to 50, 20.
    /// </summary>
    private static SKRect Box(float x, float y, float width, float height) => new(x - width / 2f, y - height / 2f, x + width / 2f, y + height / 2f);

    /// <summary>
    /// A negative amount grows the rectangle: -5 adds 10 to its width and height.
    /// </summary>
    private static SKRect Inset(SKRect room, float by) => SKRect.Inflate(room, -by, -by);
}
