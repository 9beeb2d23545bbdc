/*
 * Draws the chart's fixed details straight onto a canvas and keeps nothing between calls. Draw
 * lays piers, railway, red lines, compass and sea name in that order, so a later one covers an
 * earlier one where they meet. These use fixed coordinates, so the canvas must already be in the
 * chart's own units. DrawPaper is a separate step that places its folds by the size passed in.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>Piers, rails, the compass and the marks of use that make the chart a thing.</summary>
internal static class HarbourChartDetails
{
    public static void Draw(SKCanvas canvas, SKColor ink)
    {
        DrawPiers(canvas, ink);
        DrawRailway(canvas, ink);
        DrawQuarantineLine(canvas);
        DrawCompass(canvas, ink, 470, 452, 34);
        DrawSeaName(canvas, ink);
    }

    /// <summary>Folds, a mug's ring and stains.</summary>
    public static void DrawPaper(SKCanvas canvas, SKSize size)
    {
        // The upright folds start near a third and two thirds of the width: at 1000 wide, at 335
        // and 668. A pale strip of 1.6 with a dark band of 9 right beside it reads as a crease.
        foreach (var x in new[] { size.Width * 0.335f, size.Width * 0.668f })
        {
            Brush.Rect(canvas, x, 0, 1.6f, size.Height, Brush.Colour("F2E6C4", 0.26f));
            Brush.Rect(canvas, x + 1.6f, 0, 9, size.Height, Brush.Colour("0E0F0B", 0.10f));
        }

        Brush.Rect(canvas, 0, size.Height * 0.47f, size.Width, 1.4f, Brush.Colour("F2E6C4", 0.22f));
        Brush.Rect(canvas, 0, size.Height * 0.47f + 1.4f, size.Width, 7, Brush.Colour("0E0F0B", 0.09f));

        // Two half arcs of radius 43 make the circle round 743, 402, because an SVG arc that ends
        // where it starts draws nothing. Unlike the folds, the ring does not move with size.
        using var ring = SKPath.ParseSvgPathData("M700 402A43 43 0 1 0 786 402A43 43 0 1 0 700 402Z");
        Brush.Line(canvas, ring, Brush.Colour("3B2412", 0.30f), 5, blur: 0.8f);
        Brush.Line(canvas, ring, Brush.Colour("3B2412", 0.18f), 11, blur: 2.5f);
    }

    private static void DrawPiers(SKCanvas canvas, SKColor ink)
    {
        string[] piers =
        [
            "M330 330L322 392L332 393L342 331Z",
            "M408 358L404 414L414 415L420 360Z",
            "M656 332L662 382L672 381L668 331Z",
            "M734 352L746 398L755 395L746 350Z",
            "M826 374L840 424L850 421L838 374Z",
            "M556 262L592 266L592 274L556 271Z",
            "M556 292L588 296L588 304L555 301Z",
        ];
        foreach (var pier in piers)
        {
            Brush.Svg(canvas, pier, Brush.Colour("8C7F5F"));
            Brush.Svg(canvas, pier, ink, 1.6f);
        }

        // The long breakwater with its two lights.
        Brush.Svg(canvas, "M520 350L548 402L610 428", Brush.Colour("8C7F5F"), 8);
        Brush.Svg(canvas, "M520 350L548 402L610 428", ink, 2);
        // The circle is centred on 610, 428, the last point of the breakwater's path, so the two
        // must be moved together.
        Brush.Svg(canvas, "M610 422A6 6 0 1 0 610 434A6 6 0 1 0 610 422Z", Palette.Signal);
    }

    private static void DrawRailway(SKCanvas canvas, SKColor ink)
    {
        using var rail = SKPath.ParseSvgPathData(
            "M1800 190C1500 210 1300 130 1090 128C980 150 900 150 820 128C740 108 690 140 640 116C560 84 470 120 380 96C320 80 260 60 200 -10L-150 -420"
        );
        // The widest stroke goes first: a pale bed of 7, then dashes 2 long and 6 apart that read
        // as ties, then the thin rail. In another order the bed would hide the rest.
        Brush.Line(canvas, rail, Brush.Colour("B7A983"), 7);
        Brush.Line(canvas, rail, ink, 6, dashes: [2, 6]);
        Brush.Line(canvas, rail, ink, 1.6f);
    }

    /// <summary>Red crayon over the print: beyond it the town is given up.</summary>
    private static void DrawQuarantineLine(SKCanvas canvas)
    {
        foreach (
            var line in new[]
            {
                "M300 -500L270 -10C250 50 250 80 270 112C292 148 264 206 240 256C226 290 214 310 196 326",
                "M690 -500L648 -10C638 40 636 74 652 108C672 150 640 200 632 244C628 280 630 306 650 348",
            }
        )
        {
            using var path = SKPath.ParseSvgPathData(line);
            Brush.Line(canvas, path, Brush.Colour("D8452C", 0.9f), 4.5f, dashes: [16, 9]);
        }
    }

    private static void DrawCompass(SKCanvas canvas, SKColor ink, float x, float y, float radius)
    {
        canvas.Save();
        canvas.Translate(x, y);
        // The shapes below are drawn for a radius of 50. With 34 the scale is 0.68, so the outer
        // ring of 38 comes to about 26 and the points of 56 reach about 38.
        canvas.Scale(radius / 50);
        Brush.Svg(canvas, "M0 -38A38 38 0 1 0 0 38A38 38 0 1 0 0 -38Z", ink.WithAlpha(170), 1.6f);
        Brush.Svg(canvas, "M0 -31A31 31 0 1 0 0 31A31 31 0 1 0 0 -31Z", ink.WithAlpha(120), 1);
        // Every point is split along its axis. This path fills the clockwise half in ink and the
        // next one the other half in a pale tone.
        Brush.Svg(canvas, "M0 -56L7 -7L0 0ZM0 56L-7 7L0 0ZM56 0L7 7L0 0ZM-56 0L-7 -7L0 0Z", ink.WithAlpha(210));
        Brush.Svg(canvas, "M0 -56L-7 -7L0 0ZM0 56L7 7L0 0ZM56 0L7 -7L0 0ZM-56 0L-7 7L0 0Z", Brush.Colour("D9CDAE", 0.7f));
        canvas.Restore();
    }

    private static void DrawSeaName(SKCanvas canvas, SKColor ink)
    {
        using var font = new SKFont(Fonts.Get(FontWeight.Medium), 15) { SkewX = -0.22f };
        using var paint = new SKPaint { Color = ink.WithAlpha(170), IsAntialias = true };
        canvas.DrawText("S A B L E   R O A D S", 650, 468, SKTextAlign.Left, font, paint);
    }
}
