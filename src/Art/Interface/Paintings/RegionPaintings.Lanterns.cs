/*
 * Paints the lantern quarter as a street seen along its axis at GateX. PaintLanternQuarter hands
 * the private scene to Paint as a place that is not locked. The scene goes from back to front,
 * calling Gate and Lanterns twice each at different sizes to give depth, with figures painted
 * before and after the near gate.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>The lantern quarter belongs to no region: matches and the sniper's missions are fought there.</summary>
public static partial class RegionPaintings
{
    /// <summary>
    /// The x of the street's axis, shared by the gates, the lighthouse, the fog, the middle of both
    /// wires and the houses' vanishing point. The figures and the wires' ends have their own
    /// numbers and do not follow it.
    /// </summary>
    private const float GateX = 400;

    public static void PaintLanternQuarter(SKCanvas canvas, SKSize size) => Paint(canvas, size, LanternQuarter, isLocked: false);

    /// <summary>From the stairs down the row: two gates, one behind the other, and the lighthouse above them.</summary>
    private static void LanternQuarter(SKCanvas canvas)
    {
        Sky(canvas, "0B0D12", "241F27", "70493A", GateX, 0.5f);
        Silhouettes.Warehouses(canvas, Left, Right, Horizon, 60, Far, 12);
        Silhouettes.Lighthouse(canvas, GateX, Horizon, 236, Brush.Colour("4E423C"));
        Brush.Glow(canvas, GateX, Horizon - 214, 60, Brush.Colour("FFE3A6", 0.8f));
        Ground(canvas, "5E3F2E", "2A1F1B", "0D0D0C");
        Gate(canvas, Horizon + 14, 0.55f, Brush.Colour("4A2A22"), Brush.Colour("2C3029"));

        var houses = new HouseFronts(canvas, new SKSize(Display.UnitsWide, Display.UnitsHigh), GateX, Horizon + 4);
        // GateX has to stay between 0.27 and 0.48 of the interface width, so that these fronts end
        // before the vanishing point on their own side.
        houses.DrawFront(0.06f, 0.27f, roof: 0.52f, Middle, Brush.Colour("8A5526", 0.75f));
        houses.DrawFront(-0.36f, 0.06f, roof: 0.60f, Near, Brush.Colour("1F211C"));
        houses.DrawFront(0.70f, 0.48f, roof: 0.50f, Middle, Brush.Colour("8A5526", 0.75f));
        houses.DrawFront(1.20f, 0.70f, roof: 0.58f, Near, Brush.Colour("1F211C"));
        Brush.Fog(canvas, GateX, Horizon + 16, 520, 46, Brush.Colour("C4713C", 0.32f));

        // These three stand beyond the near gate and are painted before it; the three at the end
        // stand in front.
        Dead(canvas, (384, 372, 36, 3), (428, 380, 44, 8), (352, 402, 66, 12));
        Gate(canvas, Horizon + 74, 1.2f, Brush.Colour("5A1F18"), Brush.Colour("161C18"));
        Lanterns(canvas, (90, 130), (GateX, 196), (720, 118), 1f);
        Lanterns(canvas, (250, 226), (GateX, 262), (552, 222), 0.6f);
        Dead(canvas, (300, 446, 92, 5), (478, 470, 118, 9), (566, 520, 160, 21));
    }

    /// <summary>Two posts under a swept roof and a lower one.</summary>
    private static void Gate(SKCanvas canvas, float ground, float size, SKColor wood, SKColor tiles)
    {
        canvas.Save();
        canvas.Translate(GateX, ground);
        // The shapes are drawn around the foot of the gate's middle. Posts of 150 come to 82.5 at
        // a size of 0.55 and 180 at 1.2, and line widths scale too.
        canvas.Scale(size);
        Brush.Svg(canvas, "M-78 0V-150H-68V0ZM68 0V-150H78V0ZM-92 -136H92V-126H-92ZM-78 -112H78V-105H-78ZM-40 -126H40V-112H-40Z", wood);
        Brush.Svg(canvas, "M-116 -148Q-84 -150 -66 -176H66Q84 -150 116 -148L108 -138H-108Z", tiles);
        Brush.Svg(canvas, "M-66 -178Q-46 -180 -34 -198H34Q46 -180 66 -178L60 -171H-60Z", tiles);
        Brush.Svg(canvas, "M-108 -138H108", Brush.Colour("C98427", 0.6f), 1.6f);
        canvas.Restore();
    }

    /// <summary>A wire from one house to the other, over the middle of the street.</summary>
    private static void Lanterns(SKCanvas canvas, (float X, float Y) from, (float X, float Y) middle, (float X, float Y) to, float size)
    {
        (float X, float Y) pull = (2 * middle.X - (from.X + to.X) / 2, 2 * middle.Y - (from.Y + to.Y) / 2);
        // The control point is chosen so that the curve passes through middle at its halfway
        // point. For 90, 130 and 400, 196 and 720, 118 it is 395, 268. Using middle itself as the
        // control point would leave the wire short of it.
        Brush.Svg(canvas, FormattableString.Invariant($"M{from.X} {from.Y}Q{pull.X} {pull.Y} {to.X} {to.Y}"), Front, 1.2f * size);
        const int Count = 9;
        // Starting at 1 and stopping before Count hangs eight lanterns and leaves the wire's ends
        // bare.
        for (var i = 1; i < Count; i++)
        {
            var t = i / (float)Count;
            var x = (1 - t) * (1 - t) * from.X + 2 * t * (1 - t) * pull.X + t * t * to.X;
            // The same curve as the wire, lowered by 9 sizes. A lantern reaches 7 above its
            // centre, so its top hangs 2 below the wire.
            var y = (1 - t) * (1 - t) * from.Y + 2 * t * (1 - t) * pull.Y + t * t * to.Y + 9 * size;
            var colour = i % 3 == 0 ? "F2B23E" : "D9482B";
            Brush.Glow(canvas, x, y, 30 * size, Brush.Colour(colour, 0.55f));
            Brush.Svg(
                canvas,
                FormattableString.Invariant(
                    $"M{x - 4 * size} {y - 7 * size}H{x + 4 * size}L{x + 8 * size} {y}L{x + 4 * size} {y + 7 * size}H{x - 4 * size}L{x - 8 * size} {y}Z"
                ),
                Brush.Colour(colour)
            );
        }
    }
}
