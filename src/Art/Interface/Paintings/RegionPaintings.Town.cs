/*
 * Paints three night scenes on the board of 1067 x 600 by laying shapes from back to front: sky,
 * far shapes, ground from the horizon down, near things, then the dead. Nothing is sorted, so the
 * order of calls decides what hides what. The scene methods are reached through the table of
 * regions, whose Paint has already scaled the canvas. Seeds are fixed numbers, so a scene looks
 * the same each time it is painted.
 */
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>The first three: the quay, the market and the marsh.</summary>
public static partial class RegionPaintings
{
    /// <summary>Along the quay: net lofts on one hand, a trawler on the other, the causeway and its light behind.</summary>
    private static void OldQuay(SKCanvas canvas)
    {
        Sky(canvas, "0A1110", "1E2922", "6B5A38", 560);
        Silhouettes.Warehouses(canvas, Left, Right, Horizon, 44, Far, 4);
        Brush.Fog(canvas, 560, Horizon - 8, 760, 46, Brush.Colour("C08A45", 0.25f));
        Causeway(canvas);
        Silhouettes.Lighthouse(canvas, 648, Horizon + 3, 128, Middle);
        // Must follow the lighthouse: its lantern spans 163 to 184 of 200 units, which at height
        // 128 is y 229 to 215, so a glow at 220 sits in it.
        Brush.Glow(canvas, 648, Horizon - 110, 54, Brush.Colour("FFE3A6", 0.9f));

        // Painted after causeway and lighthouse, whose feet reach a few units below the horizon,
        // so that the ground covers them and they stand flush.
        Ground(canvas, "7A5C2C", "3B321F", "10160F");
        Ripples(canvas, 640, 330, Horizon + 3, 600, 3);
        // Has to come before the quay: the hull's left end lies at x 481, y 393, where the quay
        // reaches to about 515 and hides it.
        Trawler(canvas);

        // The quay runs out to where the causeway begins.
        Brush.Svg(canvas, "M-420 620V344H452L808 620Z", Brush.Colour("2A2A1F"));
        Brush.Svg(canvas, "M452 344L808 620H778L444 344Z", Brush.Colour("6B5433", 0.7f));
        Brush.Svg(canvas, "M452 344L808 620V650L460 356Z", Front);
        foreach (var y in new[] { 356f, 372, 394, 424, 464, 516, 580 })
        {
            // Left + 872 is 452, the quay's far corner, and 1.28 is nearly the slope of its edge.
            // At y 464 the joint ends at x 606, just inside the edge at 607.
            Brush.Rect(canvas, Left, y, 872 + (y - 344) * 1.28f, 1 + (y - 344) * 0.008f, Brush.Colour("0C100D", 0.45f));
        }

        var lofts = new HouseFronts(canvas, new SKSize(1067, 600), 446, Horizon + 4);
        lofts.DrawFront(0.20f, 0.385f, roof: 0.46f, Middle, Brush.Colour("161D18"));
        lofts.DrawFront(-0.16f, 0.21f, roof: 0.58f, Near, Brush.Colour("1B231D"));
        Lamp(canvas, 372, 432, 172, Near);
        Bollards(canvas);
        // Listed from far to near, so that nearer figures cover farther ones. Height also picks
        // the tone: 34 and 48 are palest, 196 gets Front.
        Dead(canvas, (436, 358, 34, 3), (462, 372, 48, 6), (424, 388, 62, 9), (508, 412, 84, 14), (400, 462, 124, 5), (470, 552, 196, 8));
        Brush.Fog(canvas, 470, 352, 420, 26, Brush.Colour("B98B4E", 0.28f));
    }

    private static void Causeway(SKCanvas canvas)
    {
        using var arches = new SKPathBuilder();
        for (var x = 300f; x < 900; x += 46)
        {
            arches.MoveTo(x, Horizon + 4);
            arches.LineTo(x, Horizon - 18);
            arches.LineTo(x + 46, Horizon - 18);
            arches.LineTo(x + 46, Horizon + 4);
            arches.LineTo(x + 41, Horizon + 4);
            // Cuts the opening out of the block within one outline. The curve climbs only halfway
            // to its control point, so the crown is at y 320, 8 below the block's top.
            arches.QuadTo(x + 23, Horizon - 24, x + 5, Horizon + 4);
            arches.Close();
        }

        using var path = arches.Detach();
        Brush.Fill(canvas, path, Middle);
        Brush.Rect(canvas, 300, Horizon - 21, 600, 4, Middle);
    }

    private static void Trawler(SKCanvas canvas)
    {
        canvas.Save();
        // Points below are scaled first and then moved: the mast's top at 604, 214 lands at 532,
        // 233, well above the horizon.
        canvas.Translate(-12, 40);
        canvas.Scale(0.9f);
        Brush.Svg(canvas, "M548 392L738 380L726 436Q640 452 572 440Z", Near);
        Brush.Svg(canvas, "M642 386V344H690L696 384Z", Near);
        Brush.Rect(canvas, 652, 352, 12, 10, Brush.Colour("F0A63A", 0.85f));
        Brush.Rect(canvas, 672, 352, 12, 10, Brush.Colour("F0A63A", 0.5f));
        Brush.Svg(canvas, "M604 390V214M604 250L548 392M604 222L738 380M604 300L660 250M690 344V282", Near, 3);
        Brush.Fog(canvas, 650, 444, 170, 14, Brush.Colour("080C0A", 0.8f));
        canvas.Restore();
    }

    private static void Bollards(SKCanvas canvas)
    {
        foreach (var (x, y, size) in new[] { (520f, 404f, 0.5f), (584, 454, 0.8f), (682, 530, 1.35f) })
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(size);
            Brush.Svg(canvas, "M-9 0L-7 -24H-13V-32H13V-24H7L9 0Z", Front);
            canvas.Restore();
        }

        // Mooring ropes in board units, outside the scaling above. They start near the caps of the
        // second and third bollards and must be moved with them.
        Brush.Svg(canvas, "M584 434Q600 452 622 424M682 494Q690 500 654 430", Front, 2.4f);
    }

    /// <summary>The market hall with its stopped clock, and stalls that nobody took in.</summary>
    private static void Saltmarket(SKCanvas canvas)
    {
        Sky(canvas, "0C1213", "232B28", "6A5E40", 500, 0.62f);
        Silhouettes.Warehouses(canvas, Left, Right, Horizon, 84, Far, 21);
        Brush.Svg(canvas, "M372 330V206L424 166H470V96L497 60L524 96V166H570L622 206V330Z", Middle);
        // Two half arcs, because an SVG arc that ends where it starts draws nothing. The centre,
        // 497, 127, is also where the hands begin.
        Brush.Svg(canvas, "M497 108A19 19 0 1 0 497 146A19 19 0 1 0 497 108Z", Brush.Colour("D8C48C", 0.9f));
        Brush.Svg(canvas, "M497 127L486 118M497 127H511", Front, 2.6f);
        Brush.Svg(
            canvas,
            "M392 330V250Q412 222 432 250V330ZM452 330V250Q472 222 492 250V330ZM512 330V250Q532 222 552 250V330ZM572 330V250Q588 222 606 250V330Z",
            Brush.Colour("8A6428", 0.8f)
        );
        Ground(canvas, "4A432E", "1C231D", "0B0F0D");
        Brush.Fog(canvas, 500, Horizon + 8, 640, 40, Brush.Colour("B98B4E", 0.25f));
        // Feet stand at 0, 0 in the stall's own units, so x and y are its place on the ground.
        // Small, paler stalls come first, to lie behind the large ones.
        foreach (var (x, y, size, shade) in new[] { (404f, 372f, 0.8f, Middle), (604, 380, 0.9f, Middle), (352, 452, 1.5f, Near), (652, 470, 1.7f, Near) })
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(size);
            Brush.Svg(canvas, "M-44 -52L-30 -74H34L46 -52ZM-40 0V-52H-37V0ZM38 0V-52H41V0ZM-38 -24H40V-16H-38Z", shade);
            Brush.Svg(canvas, "M-32 -24V-34H-14V-24ZM-8 -24V-32H12V-24Z", shade);
            canvas.Restore();
        }

        Dead(canvas, (470, 362, 40, 3), (520, 372, 52, 8), (452, 404, 76, 12), (556, 430, 102, 5), (488, 540, 184, 21));
    }

    /// <summary>Reeds, black water and a walk of planks that leads nowhere good.</summary>
    private static void Fen(SKCanvas canvas)
    {
        Sky(canvas, "0B1312", "1D2B26", "56603F", 540, 0.5f);
        Brush.Svg(canvas, "M-420 330V312Q60 296 240 314T560 308T900 312T1490 304V330Z", Far);
        foreach (var (x, height) in new[] { (420f, 96f), (604, 120), (640, 70), (360, 60) })
        {
            // Boughs are parts of the height: the first leaves the trunk at 0.7 and climbs 0.3,
            // ending level with the top. Invariant format keeps the decimal point; a comma would
            // split one number into two.
            Brush.Svg(
                canvas,
                FormattableString.Invariant(
                    $"M{x} 330V{330 - height}M{x} {330 - height * 0.7f}l{height * 0.26f} {-height * 0.3f}M{x} {330 - height * 0.5f}l{-height * 0.3f} {-height * 0.26f}M{x} {330 - height * 0.34f}l{height * 0.22f} {-height * 0.12f}"
                ),
                Middle,
                3.4f
            );
        }

        Ground(canvas, "5C5A36", "25301F", "0A100D");
        Ripples(canvas, 530, 420, Horizon + 4, 600, 8);
        Brush.Fog(canvas, 530, Horizon + 6, 900, 54, Brush.Colour("9BA27C", 0.26f));
        Brush.Svg(canvas, "M494 352H518L640 620H380Z", Brush.Colour("1A1F17"));
        for (var step = 0; step < 15; step++)
        {
            // Squaring crowds the far planks together: the first two are 1.3 apart, the last two
            // 34. Step 7 gives 0.25, a plank at y 414.5 from x 466 to 548, close to the walk's
            // edges.
            var depth = step / 14f * step / 14f;
            Brush.Rect(canvas, 494 - depth * 112, 352 + depth * 250, 24 + depth * 234, 1 + depth * 5, Brush.Colour("5A5136", 0.55f));
        }

        Dead(canvas, (506, 366, 36, 4), (440, 384, 44, 7), (584, 396, 58, 11), (498, 430, 96, 15), (410, 500, 118, 2));
        // The two clumps are painted last and leave the middle open between x 470 and 590, where
        // the walk runs.
        Reeds(canvas, 300, 470, 560, 110, 5);
        Reeds(canvas, 590, 720, 580, 140, 9);
    }

    private static void Reeds(SKCanvas canvas, float from, float to, float ground, float height, int seed)
    {
        var random = new Random(seed);
        for (var x = from; x < to; x += 3 + random.NextSingle() * 6)
        {
            var (tall, lean) = (height * (0.5f + random.NextSingle() * 0.5f), random.NextSingle() * 26 - 10);
            // The root lies 60 below the ground line, under the board's lower edge for both
            // clumps. The control point stands straight above it, so a reed bends towards its tip.
            Brush.Svg(canvas, FormattableString.Invariant($"M{x} {ground + 60}Q{x} {ground - tall * 0.5f} {x + lean} {ground - tall}"), Front, 2.2f);
            if (random.Next(4) == 0)
            {
                Brush.Svg(canvas, FormattableString.Invariant($"M{x + lean} {ground - tall}l{lean * 0.12f} -16"), Front, 5.5f);
            }
        }
    }
}
