using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>
/// Each region as the player sees it at night. Pictures are painted on a board of 1067 x 600 and fill screens of any shape; what
/// matters stands in the middle, between the columns of the region screen.
/// </summary>
public static partial class RegionPaintings
{
    private const float Horizon = 330;

    /// <summary>Paint runs past the board's sides for wide screens.</summary>
    private const float Left = -420,
        Right = 1490;

    private static readonly SKColor Far = Brush.Colour("3A4234");
    private static readonly SKColor Middle = Brush.Colour("222B24");
    private static readonly SKColor Near = Brush.Colour("121814");
    private static readonly SKColor Front = Brush.Colour("080B09");

    private static readonly Action<SKCanvas>[] regions = [Beyond, OldQuay, Saltmarket, Fen, Railyard, FeverHospital, PrisonRock];

    /// <param name="region">From 1; 0 is what lies beyond the last one.</param>
    public static void Paint(SKCanvas canvas, SKSize size, int region, bool isLocked) =>
        Paint(canvas, size, regions[region < regions.Length ? region : 0], isLocked);

    private static void Paint(SKCanvas canvas, SKSize size, Action<SKCanvas> paint, bool isLocked)
    {
        float scale = MathF.Max(size.Width / Display.UnitsWide, size.Height / Display.UnitsHigh);
        canvas.Save();
        canvas.Translate(size.Width / 2, size.Height / 2);
        canvas.Scale(scale);
        canvas.Translate(-Display.UnitsWide / 2, -Display.UnitsHigh / 2);
        paint(canvas);
        if (isLocked)
        {
            Brush.Rect(canvas, Left, 0, Right - Left, Display.UnitsHigh, Brush.Colour("0A0E0C", 0.62f));
        }

        canvas.Restore();
        Brush.Finish(canvas, size, 0.8f);
    }

    /// <summary>The sky down to the horizon, and one warm light behind everything.</summary>
    private static void Sky(SKCanvas canvas, string high, string middle, string low, float lightX, float strength = 0.7f, float horizon = Horizon)
    {
        Brush.VerticalFade(canvas, new SKRect(Left, 0, Right, horizon), Brush.Colour(high), Brush.Colour(middle), Brush.Colour(low));
        Brush.Glow(canvas, lightX, horizon - 10, 340, Brush.Colour("D98324", strength));
    }

    private static void Ground(SKCanvas canvas, string far, string middle, string near, float horizon = Horizon) =>
        Brush.VerticalFade(canvas, new SKRect(Left, horizon, Right, 600), Brush.Colour(far), Brush.Colour(middle), Brush.Colour(near));

    /// <summary>Light and dark strokes on water, wider the nearer they are.</summary>
    private static void Ripples(SKCanvas canvas, float x, float spread, float top, float bottom, int seed)
    {
        var random = new Random(seed);
        for (var i = 0; i < 240; i++)
        {
            var depth = random.NextSingle();
            var width = 6 + depth * 44 * random.NextSingle();
            var y = top + depth * depth * (bottom - top);
            var across = x + (random.NextSingle() * 2 - 1) * spread * (0.25f + depth);
            Brush.Rect(canvas, across, y, width, 0.8f + depth * 1.6f, i % 3 == 0 ? Brush.Colour("080C0A", 0.4f) : Brush.Colour("F0A63A", 0.26f * (1 - depth)));
        }
    }

    /// <summary>A street lamp that still burns, and its light on the ground.</summary>
    private static void Lamp(SKCanvas canvas, float x, float ground, float height, SKColor colour)
    {
        var (arm, top) = (height * 0.2f, ground - height);
        Brush.Svg(canvas, FormattableString.Invariant($"M{x} {ground}V{top + arm * 0.6f}Q{x} {top} {x + arm} {top}"), colour, height * 0.025f);
        Brush.Glow(canvas, x + arm, top + 5, height * 0.42f, Brush.Colour("FFD58A", 0.75f));
        Brush.Rect(canvas, x + arm - height * 0.03f, top, height * 0.06f, height * 0.025f, Brush.Colour("FFE3A6"));
        Brush.Fog(canvas, x + arm, ground + height * 0.03f, height * 0.9f, height * 0.16f, Brush.Colour("E0A050", 0.28f));
    }

    /// <summary>The zombies in this picture: place, height and how dark.</summary>
    private static void Dead(SKCanvas canvas, params ReadOnlySpan<(float X, float Y, float Height, int Seed)> crowd)
    {
        foreach (var (x, y, height, seed) in crowd)
        {
            Silhouettes.Infected(
                canvas,
                x,
                y,
                height,
                height < 60 ? Brush.Colour("2B3128")
                    : height < 130 ? Brush.Colour("171D18")
                    : Front,
                seed
            );
        }
    }
}
