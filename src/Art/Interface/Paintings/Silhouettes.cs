/*
 * Draws single-coloured shapes that stand on a given ground line. Crane, lighthouse and infected
 * are drawn in their own units around a foot at 0, 0 and scaled by height, while warehouses and
 * fence are computed straight in the caller's units. Canvas changes are undone before a method
 * returns, and chance comes from a seed, so equal arguments give an equal picture.
 */
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>Flat shapes against the light, from which the night pictures are layered.</summary>
public static class Silhouettes
{
    /// <summary>A quay crane with its jib raised.</summary>
    public static void Crane(SKCanvas canvas, float x, float ground, float height, SKColor colour)
    {
        canvas.Save();
        canvas.Translate(x, ground);
        // Stroke widths shrink with the shape. The jib's tip is at 212 units, so a crane of height
        // 100 reaches 106.
        canvas.Scale(height / 200);
        Brush.Svg(canvas, "M-34 0L-22 -112M34 0L22 -112M-30 -40H30M-26 -76H26M-30 -40L26 -76M30 -40L-26 -76", colour, 5);
        Brush.Svg(canvas, "M-32 -112H40V-142H-8L-20 -132H-32Z", colour);
        Brush.Svg(canvas, "M-24 -140L150 -212M-4 -140L0 -196M0 -196L150 -212M0 -196L-26 -140M20 -158L40 -200M58 -174L78 -204M96 -190L114 -208", colour, 3.4f);
        Brush.Svg(canvas, "M148 -212V-96", colour, 1.6f);
        Brush.Svg(canvas, "M142 -96H154V-84H142Z", colour);
        canvas.Restore();
    }

    /// <summary>A row of gabled warehouses with a few windows still lit.</summary>
    public static void Warehouses(SKCanvas canvas, float left, float right, float ground, float height, SKColor colour, int seed)
    {
        var random = new Random(seed);
        // The step is taken at the end of the body. A house is at least 34 wide, so the loop ends,
        // and the last one may pass the right side.
        for (var x = left; x < right; )
        {
            var width = 34 + random.NextSingle() * 60;
            var wall = height * (0.55f + random.NextSingle() * 0.45f);
            // Height limits the walls only: at 44 a ridge can come close to 68, and a chimney
            // stands 14 higher.
            var ridge = wall + 8 + random.NextSingle() * 16;
            Brush.Svg(
                canvas,
                FormattableString.Invariant($"M{x} {ground}V{ground - wall}L{x + width / 2} {ground - ridge}L{x + width} {ground - wall}V{ground}Z"),
                colour
            );
            if (random.Next(3) == 0)
            {
                Brush.Rect(canvas, x + width * 0.7f, ground - ridge - 14, 6, 24, colour);
            }

            if (random.Next(4) == 0)
            {
                Brush.Rect(canvas, x + width * 0.35f, ground - wall * 0.7f, 5, 7, Brush.Colour("F0A63A", 0.75f));
            }

            // One unit of overlap, so that no sky shows between neighbours.
            x += width - 1;
        }
    }

    public static void Lighthouse(SKCanvas canvas, float x, float ground, float height, SKColor colour)
    {
        canvas.Save();
        canvas.Translate(x, ground);
        canvas.Scale(height / 200);
        Brush.Svg(canvas, "M-22 0L-12 -156H12L22 0ZM-18 -156H18V-163H-18ZM-10 -184H10L0 -200ZM-60 0L-40 -16H40L60 0Z", colour);
        Brush.Svg(canvas, "M-9 -163H9V-184H-9Z", Brush.Colour("FFE3A6"));
        canvas.Restore();
    }

    /// <summary>One of the infected: hunched, one leg dragging, arms slack or reaching.</summary>
    public static void Infected(SKCanvas canvas, float x, float ground, float height, SKColor colour, int seed)
    {
        // The order of draws is part of the picture: facing, arms, lean. A draw added before them
        // changes the figures of existing seeds.
        var random = new Random(seed);
        var facing = random.Next(2) == 0 ? 1 : -1;
        var reaching = random.Next(5) < 2;

        canvas.Save();
        canvas.Translate(x, ground);
        // A negative width scale mirrors the figure. The skew below is mirrored with it, so that
        // the lean goes the way the figure faces while the feet stay in place.
        canvas.Scale(height / 100 * facing, height / 100);
        canvas.Skew(-0.04f - random.NextSingle() * 0.12f, 0);

        // Legs, trunk, arms and head overlap to hide their joints, which works only with an opaque
        // colour.
        Brush.Svg(canvas, "M-10 -52H1L-1 -26L-2 -4L-14 1L-15 -2L-9 -6L-10 -26ZM-1 -52H10L13 -28L18 -6L27 -2V1L13 0L10 -8L5 -27Z", colour);
        Brush.Svg(canvas, "M-13 -77L-4 -83L7 -83L15 -76L14 -58L14 -44L10 -47L8 -40L3 -46L-2 -41L-5 -46L-9 -39L-12 -46L-11 -60Z", colour);
        Brush.Svg(canvas, "M-12 -78L-7 -72L-12 -57L-13 -46L-12 -37L-14 -33L-15 -37L-17 -32L-19 -39L-18 -58L-16 -73Z", colour);
        Brush.Svg(
            canvas,
            reaching
                ? "M12 -78L18 -71L30 -68L41 -72L48 -76L45 -71L49 -70L44 -67L47 -64L40 -65L29 -61L14 -64Z"
                : "M13 -78L18 -73L21 -58L20 -46L22 -37L20 -32L18 -37L16 -33L15 -40L15 -57L10 -70Z",
            colour
        );
        Brush.Svg(
            canvas,
            "M-3 -85L5 -88L9 -78H-4ZM5 -97C9 -97 11 -94 11 -90C11 -88 12 -87 10 -85L9 -82L5 -81L1 -84C0 -86 -1 -88 -1 -91C-1 -95 2 -97 5 -97Z",
            colour
        );
        canvas.Restore();
    }

    /// <summary>Posts, mesh and wire across the picture.</summary>
    public static void Fence(SKCanvas canvas, float left, float right, float ground, float height, SKColor colour)
    {
        using var mesh = new SKPathBuilder();
        // Starts one height too far left, because a diagonal moves that far sideways; otherwise
        // the left end would lack strokes. The clip cuts off what sticks out.
        for (var x = left - height; x < right; x += 11)
        {
            mesh.MoveTo(x, ground);
            mesh.LineTo(x + height, ground - height);
            mesh.MoveTo(x + height, ground);
            mesh.LineTo(x, ground - height);
        }

        using var meshPath = mesh.Detach();
        canvas.Save();
        canvas.ClipRect(new SKRect(left, ground - height, right, ground));
        // Stroked as one path, so that the half-clear colour does not darken where strokes cross.
        Brush.Line(canvas, meshPath, colour.WithAlpha(170), 1.1f);
        canvas.Restore();

        // After the clip is lifted, since the arms rise 18 above the mesh. The wires at 0, 8 and
        // 17 cross those arms.
        for (var x = left; x <= right; x += 92)
        {
            Brush.Svg(canvas, FormattableString.Invariant($"M{x} {ground}V{ground - height}L{x + 14} {ground - height - 18}"), colour, 4.5f);
        }

        foreach (var wire in new[] { 0, 8, 17 })
        {
            var y = ground - height - wire;
            Brush.Svg(canvas, FormattableString.Invariant($"M{left} {y}H{right}"), colour, 1.6f);
        }
    }
}
