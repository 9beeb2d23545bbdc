/*
 * Paints the town's chart: water with depth lines, land, six regions of streets tinted by their
 * state, then details, paper and lamplight. Paint takes the states in the order of the regions
 * array. Map layers are drawn in the sheet's units, centred by a translation, while paper and
 * light get the size of the whole canvas. Outlines go through Roughen; a region is then filled by
 * DrawBlocks and washed over by Tint. The town's seeds are fixed, so its houses stay where they
 * are.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

public enum RegionState
{
    Cleared,
    Current,
    /// <summary>
    /// Also used for a region that the list of states does not reach.
    /// </summary>
    Locked,
}

/// <summary>A quarter of the town on the chart: its outline, and the lie of its streets.</summary>
internal sealed record ChartRegion(string Outline, float StreetAngle);

/// <summary>The harbour town as an inked sheet on a map table, under one lamp.</summary>
public static class HarbourChart
{
    /// <summary>The sheet's own size in units; places on it count from its upper left corner.</summary>
    public const float Width = Display.UnitsWide,
        Height = Display.UnitsHigh;

    /// <summary>
    /// Runs far past the sheet on the left, right and top, so a larger place still shows land
    /// there. It ends with Z, which lets Paint append the island as a second closed outline.
    /// </summary>
    private const string Coast =
        "M-700 -500H1800V470L1640 498L1500 452L1380 476L1230 436L1090 452L1010 440L962 402L884 408L858 372L796 378L770 348L716 356L690 330L640 334L622 300L628 236L600 214"
        + "L560 216L548 262L556 318L520 348L470 342L452 366L392 360L372 332L318 330L300 352L236 340L214 306L150 300L118 326L60 316L-20 342L-120 330L-240 372L-380 352L-520 384L-700 360Z";

    private const string PrisonIsland = "M150 408L196 392L246 398L282 420L276 452L232 470L176 466L140 440Z";

    private static readonly SKColor Ink = Brush.Colour("1C1A14");
    private static readonly SKColor PaperLand = Brush.Colour("A99B77");
    private static readonly SKColor PaperWater = Brush.Colour("687F76");

    /// <summary>The regions of the town, the first first.</summary>
    private static readonly ChartRegion[] regions =
    [
        new(
            "M284 132L262 196L236 250L214 306L236 340L300 352L318 330L372 332L392 360L452 366L470 342L520 348L556 318L548 262L546 204L486 190L424 202L352 172Z",
            -7
        ),
        new("M262 -500H654L654 -20L640 62L662 140L628 236L600 214L560 216L546 204L486 190L424 202L352 172L284 132L246 74L262 -20Z", 14),
        new("M-700 -500H262V-20L246 74L284 132L262 196L236 250L214 306L150 300L118 326L60 316L-20 342L-700 560Z", 8),
        new("M654 -500H1800V230L1090 206L984 188L880 232L806 196L730 216L628 236L662 140L640 62L654 -20Z", -18),
        new(
            "M628 236L730 216L806 196L880 232L984 188L1090 206L1800 230V640L1090 452L1010 440L962 402L884 408L858 372L796 378L770 348L716 356L690 330L640 334L622 300Z",
            21
        ),
        new(PrisonIsland, -4),
    ];

    /// <summary>Paints the sheet with the state of each region, the first region first. More of the land around it fills a larger place.</summary>
    public static void Paint(SKCanvas canvas, SKSize size, IReadOnlyList<RegionState> states)
    {
        using SKPath coast = SKPath.ParseSvgPathData(Coast + PrisonIsland);
        using SKPath land = Roughen(coast);

        Brush.Rect(canvas, 0, 0, size.Width, size.Height, PaperWater);
        canvas.Save();
        // Centres the sheet: a place 200 units wider moves it 100 to the right.
        canvas.Translate((size.Width - Width) / 2f, (size.Height - Height) / 2f);
        DrawDepthLines(canvas, land);
        Brush.Fill(canvas, land, PaperLand);
        DrawTown(canvas, land, states);
        // Comes after the town, so that the coast's ink covers the cut edges of the blocks.
        Brush.Line(canvas, land, Ink, 2.2f);
        HarbourChartDetails.Draw(canvas, Ink);
        canvas.Restore();

        HarbourChartDetails.DrawPaper(canvas, size);
        LightFromLamp(canvas, size);
    }

    /// <summary>Gives a drawn coast the small bends of a real one.</summary>
    private static SKPath Roughen(SKPath path)
    {
        // Cuts the path into pieces of 9 units and shifts them by up to 2.6, with a fixed seed.
        // The paint's style is fill, so GetFillPath gives the bent outline itself and not that of
        // a stroke. The caller disposes of the result.
        using var effect = SKPathEffect.CreateDiscrete(9, 2.6f, 11);
        using var paint = new SKPaint { PathEffect = effect };
        using var rough = new SKPathBuilder();
        paint.GetFillPath(path, rough);
        return rough.Detach();
    }

    private static void DrawDepthLines(SKCanvas canvas, SKPath land)
    {
        foreach (var reach in new[] { 120f, 84, 54, 30, 12 })
        {
            Brush.Line(canvas, land, Brush.Colour("2E423D", 0.75f), reach + 1.4f);
            Brush.Line(canvas, land, PaperWater, reach);
            Brush.Line(canvas, land, Brush.Colour("A9B8A2", 0.10f), reach);
        }
    }

    private static void DrawTown(SKCanvas canvas, SKPath land, IReadOnlyList<RegionState> states)
    {
        canvas.Save();
        // Some region outlines run out over the water; the land cuts them off.
        canvas.ClipPath(land, antialias: true);
        foreach ((int number, ChartRegion region) in regions.Index())
        {
            using var drawn = SKPath.ParseSvgPathData(region.Outline);
            using var outline = Roughen(drawn);
            DrawBlocks(canvas, outline, region.StreetAngle);
            Tint(canvas, outline, number < states.Count ? states[number] : RegionState.Locked);
        }

        canvas.Restore();
    }

    /// <summary>Streets are what stays free between the blocks.</summary>
    private static void DrawBlocks(SKCanvas canvas, SKPath region, float angle)
    {
        SKRect bounds = region.Bounds;
        canvas.Save();
        // Clipped before the turn, so that the region keeps its place while the grid of blocks
        // turns around its middle.
        canvas.ClipPath(region, antialias: true);
        canvas.RotateDegrees(angle, bounds.MidX, bounds.MidY);

        int row = 0;
        // Rows 19 high in steps of 25 leave streets of 6.
        for (float y = bounds.Top - 120; y < bounds.Bottom + 120; y += 25)
        {
            // Each row has chances of its own: the town is the same however much of it is in view.
            var random = new Random((int)(angle * 10) + 500 + ++row);
            for (float x = bounds.Left - 120; x < bounds.Right + 120; )
            {
                float width = 18 + random.NextSingle() * 26;
                bool built = random.NextSingle() > 0.09f;
                // Only the drawing is skipped. The row's numbers are used up either way and a
                // block has a generator of its own, so hidden blocks do not shift their
                // neighbours.
                if (built && !canvas.QuickReject(SKRect.Create(x, y, width, 19)))
                {
                    DrawBlock(canvas, x, y, width, 19, new Random((int)x + row * 8191));
                }

                x += width + (random.Next(5) == 0 ? 11 : 5);
            }
        }

        canvas.Restore();
    }

    private static void DrawBlock(SKCanvas canvas, float x, float y, float width, float height, Random random)
    {
        Brush.Rect(canvas, x, y, width, height, Brush.Colour("8C7F5F", 0.55f));
        for (var house = x + 1; house < x + width - 4; )
        {
            var front = 4 + random.NextSingle() * 8;
            var depth = height * (0.3f + random.NextSingle() * 0.2f);
            // Fits the last house into the block. The loop's condition leaves more than 3 units
            // here, so the front stays positive.
            front = MathF.Min(front, x + width - house - 1);
            Brush.Rect(canvas, house, y + 1, front, depth, Ink.WithAlpha(115));
            // At a height of 19 the depth is 5.7 to 9.5, so the yard between the two rows is about
            // 6 units at most and can close.
            Brush.Rect(canvas, house, y + height - 1 - depth * 0.9f, front, depth * 0.9f, Ink.WithAlpha(95));
            house += front + 1;
        }
    }

    private static void Tint(SKCanvas canvas, SKPath region, RegionState state)
    {
        canvas.Save();
        canvas.ClipPath(region, antialias: true);
        var (wash, edge) = state switch
        {
            RegionState.Cleared => (Brush.Colour("3F7F72", 0.30f), Brush.Colour("24564D")),
            RegionState.Current => (Brush.Colour("F0A63A", 0.42f), Brush.Colour("C2701A")),
            _ => (Brush.Colour("22241D", 0.50f), Brush.Colour("14150F")),
        };
        Brush.Fill(canvas, region, wash);
        if (state == RegionState.Locked)
        {
            DrawHatching(canvas, region.Bounds);
        }

        // The clip hides the outer half, so 9 shows as 4.5 inside the region and the neighbour
        // stays free.
        Brush.Line(canvas, region, edge, state == RegionState.Current ? 9 : 5);
        canvas.Restore();
    }

    private static void DrawHatching(SKCanvas canvas, SKRect bounds)
    {
        using var builder = new SKPathBuilder();
        // Lines rise at 45 degrees, so the first starts one height to the left to reach the upper
        // left corner. Tint's clip cuts off what lies outside.
        for (var x = bounds.Left - bounds.Height; x < bounds.Right; x += 13)
        {
            builder.MoveTo(x, bounds.Bottom);
            builder.LineTo(x + bounds.Height, bounds.Top);
        }

        using var lines = builder.Detach();
        Brush.Line(canvas, lines, Brush.Colour("12130E", 0.55f), 2);
    }

    private static void LightFromLamp(SKCanvas canvas, SKSize size)
    {
        // Multiply can only darken, so the lamp's spot is where least is taken away. Beyond the
        // radius the darkest colour goes on.
        using var light = new SKPaint { BlendMode = SKBlendMode.Multiply, IsDither = true };
        light.Shader = SKShader.CreateRadialGradient(
            new SKPoint(size.Width * 0.44f, size.Height * 0.42f),
            size.Width * 0.66f,
            [Brush.Colour("F4E2BC"), Brush.Colour("A39676"), Brush.Colour("3A3F36"), Brush.Colour("151A17")],
            [0, 0.32f, 0.74f, 1],
            SKShaderTileMode.Clamp
        );
        canvas.DrawRect(SKRect.Create(size), light);
    }
}
