/*
 * Paints two night scenes directly onto a canvas, each from the sky forward so that nearer layers
 * cover farther ones, and ends both with Brush.Finish over the whole size. PaintBay is laid out in
 * fixed interface units and shifts the canvas to fit other sizes, while PaintStreet derives its
 * main lines from the size it is given. The private methods paint single layers and rely on being
 * called in the order used here. The four shades below run from palest to darkest and are shared
 * by both scenes.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>Pictures of the harbour at night: flat layers, paler the farther away, one warm light behind.</summary>
public static class NightHarbour
{
    private static readonly SKColor Far = Brush.Colour("3A4234");
    private static readonly SKColor Middle = Brush.Colour("222B24");
    private static readonly SKColor Near = Brush.Colour("121814");
    private static readonly SKColor Front = Brush.Colour("080B09");

    /// <summary>The view from outside the fence, for the start menu.</summary>
    public static void PaintBay(SKCanvas canvas, SKSize size)
    {
        const float Shore = 424;

        // A higher picture has more sky, a wider one more coast on both sides.
        float left = (Display.UnitsWide - size.Width) / 2f,
            top = Display.UnitsHigh - size.Height;
        // The part of the fixed layout that is visible. A picture 200 wider and 100 higher than
        // the interface gives left -100 and top -100, while the lower edge stays at UnitsHigh.
        var view = new SKRect(left, top, left + size.Width, Display.UnitsHigh);
        canvas.Save();
        // Brings the view's corner to the canvas origin, so the fixed coordinates below hold for
        // any size. It is undone before Finish, which works on the plain size.
        canvas.Translate(-left, -top);
        Brush.VerticalFade(canvas, new SKRect(left, top, view.Right, Shore), Brush.Colour("0B1210"), Brush.Colour("1B2620"), Brush.Colour("59533A"));
        Brush.Glow(canvas, 770, Shore - 6, 420, Brush.Colour("D98324", 0.75f));
        DrawSmoke(canvas);

        Silhouettes.Warehouses(canvas, -620, view.Right, Shore, 62, Far, 4);
        Brush.Fog(canvas, 760, Shore - 16, 900, 70, Brush.Colour("C08A45", 0.22f));
        Silhouettes.Crane(canvas, 620, Shore, 190, Middle);
        Silhouettes.Crane(canvas, 750, Shore, 236, Middle);
        // This row stops at 960, short of the lighthouse at 985, whereas the farther row runs on
        // to the right edge.
        Silhouettes.Warehouses(canvas, -630, 960, Shore + 2, 40, Middle, 9);

        // The beam comes before the tower, so the tower stands in front of its source.
        DrawBeam(canvas, 985, 236);
        Silhouettes.Lighthouse(canvas, 985, Shore + 6, 206, Near);
        // The water begins at Shore and so covers the feet of the nearer warehouses and the
        // lighthouse, which are set 2 and 6 lower.
        DrawWater(canvas, view, Shore);
        DrawQuay(canvas, view);
        canvas.Restore();
        Brush.Finish(canvas, size, 0.85f);
    }

    /// <summary>A street between warehouses, for regions, battles and results.</summary>
    public static void PaintStreet(SKCanvas canvas, SKSize size)
    {
        // Ground line and street centre are shares of the picture: at 1000 by 500 they are 310 and
        // 520. The layers below hang on these two values.
        var ground = size.Height * 0.62f;
        var middle = size.Width * 0.52f;
        Brush.VerticalFade(canvas, SKRect.Create(size.Width, ground), Brush.Colour("0C1311"), Brush.Colour("222C25"), Brush.Colour("645A3C"));
        Brush.Glow(canvas, middle, ground - 24, size.Height * 0.62f, Brush.Colour("D98324", 0.62f));
        Silhouettes.Warehouses(canvas, -10, size.Width, ground, size.Height * 0.16f, Far, 21);
        Silhouettes.Crane(canvas, middle + 60, ground, size.Height * 0.36f, Brush.Colour("30382D"));
        Brush.VerticalFade(canvas, new SKRect(0, ground, size.Width, size.Height), Brush.Colour("4A432E"), Brush.Colour("1A211C"), Brush.Colour("0B0F0D"));

        DrawHouseFronts(canvas, size, ground, middle);
        DrawCrowd(canvas, size, ground, middle);
        Brush.Fog(canvas, middle, ground + 8, size.Width * 0.9f, size.Height * 0.10f, Brush.Colour("B98B4E", 0.20f));
        Brush.Finish(canvas, size, 0.8f);
    }

    private static void DrawSmoke(SKCanvas canvas)
    {
        // Nine puffs climb to the right and swell: the first is at 880, 380 with a width of 50,
        // the last at 1016, 76 with 226.
        for (var i = 0; i < 9; i++)
        {
            Brush.Fog(canvas, 880 + i * 17, 380 - i * 38, 50 + i * 22, 44 + i * 8, Brush.Colour("0D1210", 0.30f));
        }
    }

    private static void DrawBeam(SKCanvas canvas, float x, float y)
    {
        using var beam = SKPath.ParseSvgPathData($"M{x} {y}L300 120V40Z");
        using var paint = new SKPaint { BlendMode = SKBlendMode.Screen, IsAntialias = true };
        // The light has faded out by x 360, before the beam's blunt end at 300, so that edge does
        // not show. Screen blending can only lighten what lies behind.
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(x, y),
            new SKPoint(360, 90),
            [Brush.Colour("FFE3A6", 0.55f), Brush.Colour("FFE3A6", 0)],
            SKShaderTileMode.Clamp
        );
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        canvas.DrawPath(beam, paint);
        Brush.Glow(canvas, x, y, 60, Brush.Colour("FFE3A6", 0.9f));
    }

    private static void DrawWater(SKCanvas canvas, SKRect view, float shore)
    {
        Brush.VerticalFade(
            canvas,
            new SKRect(view.Left, shore, view.Right, view.Bottom),
            Brush.Colour("7A5C2C"),
            Brush.Colour("4A3C22"),
            Brush.Colour("141A16")
        );
        // The fixed seed gives the same glints at every painting. Adding, removing or reordering a
        // NextSingle call shifts all that follow.
        var random = new Random(3);
        for (var i = 0; i < 260; i++)
        {
            // Depth 0 is at the shore and 1 is nearest. At 0.5 the spread is 225, so a glint
            // starts between 545 and 995, lies 58 below the shore and has an opacity of 0.15.
            var depth = random.NextSingle();
            var spread = 60 + depth * 330;
            var x = 770 + (random.NextSingle() * 2 - 1) * spread;
            var width = 8 + random.NextSingle() * 46;
            Brush.Rect(canvas, x, shore + 3 + depth * 110, width, 1 + depth * 1.4f, Brush.Colour("F0A63A", 0.30f * (1 - depth)));
            // The dark ripple is shifted left and wider, and it does not fade with depth, so it
            // breaks up the light near the viewer too.
            Brush.Rect(canvas, x - 60, shore + 6 + depth * 120, width * 1.6f, 1 + depth * 2, Brush.Colour("080C0A", 0.35f));
        }
    }

    private static void DrawQuay(SKCanvas canvas, SKRect view)
    {
        // The outline runs from -700 to 1800, far past the usual width, so that a wide picture
        // still has quay at both sides.
        Brush.Svg(canvas, "M-700 566L0 560L420 548L1090 560L1800 554V620H-700Z", Front);
        foreach (var (x, height, seed) in new[] { (560f, 66f, 2), (604, 74, 5), (668, 62, 8), (742, 78, 11), (838, 70, 4), (902, 64, 15) })
        {
            Silhouettes.Infected(canvas, x, 560, height * 1.25f, Front, seed);
        }

        // Drawn after the figures, which all stand right of 440, so they are behind the fence. The
        // 40 extra carries it past the right edge.
        Silhouettes.Fence(canvas, 440, view.Right + 40, 604, 92, Front);
        canvas.Save();
        canvas.Translate(884, 512);
        // Turns the sign about its upper left corner, which the translation has made the origin,
        // and lifts its right end a little.
        canvas.RotateDegrees(-3);
        Brush.Rect(canvas, 0, 0, 132, 52, Brush.Colour("C9BC98"));
        Brush.Rect(canvas, 0, 0, 132, 15, Palette.Danger);
        using var font = new SKFont(Fonts.Get(FontWeight.Bold), 15.5f);
        using var paint = new SKPaint { Color = Palette.Ink, IsAntialias = true };
        canvas.DrawText("QUARANTINE", 66, 39, SKTextAlign.Center, font, paint);
        canvas.Restore();
    }

    private static void DrawHouseFronts(SKCanvas canvas, SKSize size, float ground, float middle)
    {
        var horizon = ground - size.Height * 0.04f;
        var fronts = new HouseFronts(canvas, size, middle, horizon);
        // The far pair is drawn first so that the near pair overlaps it. On either side near and
        // far must stay on the same side of the street's centre at 0.52, as HouseFronts divides by
        // the distance to it. Only the last front starts beyond 1, which is what gives it a lit
        // window.
        fronts.DrawFront(0.26f, 0.445f, roof: 0.44f, Middle, Brush.Colour("161D18"));
        fronts.DrawFront(0.80f, 0.60f, roof: 0.36f, Middle, Brush.Colour("161D18"));
        fronts.DrawFront(-0.10f, 0.28f, roof: 0.46f, Near, Brush.Colour("1B231D"));
        fronts.DrawFront(1.10f, 0.76f, roof: 0.50f, Near, Brush.Colour("1B231D"));
        // A wire that sags across the street. The curve passes halfway between its ends and the
        // control point, so its middle hangs at 0.195 of the height. Invariant formatting keeps a
        // decimal comma out of the path.
        Brush.Svg(
            canvas,
            FormattableString.Invariant($"M0 {size.Height * 0.10f}Q{size.Width * 0.5f} {size.Height * 0.30f} {size.Width} {size.Height * 0.08f}"),
            Front,
            1.6f
        );
    }

    private static void DrawCrowd(SKCanvas canvas, SKSize size, float ground, float middle)
    {
        (float Offset, float Depth, int Seed)[] crowd =
        [
            (-0.10f, 0.02f, 3),
            (-0.03f, 0.01f, 6),
            (0.05f, 0.02f, 9),
            (0.09f, 0.05f, 14),
            (-0.14f, 0.09f, 5),
            (0.02f, 0.10f, 12),
            (0.16f, 0.16f, 8),
            (-0.07f, 0.20f, 21),
        ];
        // The shades come in order from far to near, so the darker and larger figures are painted
        // over the paler ones.
        foreach (var (offset, depth, seed) in crowd)
        {
            var colour =
                depth < 0.06f ? Brush.Colour("2B3128")
                : depth < 0.15f ? Brush.Colour("171D18")
                : Front;
            // A depth of 0.02 gives a figure 13 percent of the picture's height, and 0.20 gives 40
            // percent with its feet 21 percent below the ground line.
            var height = size.Height * (0.10f + depth * 1.5f);
            Silhouettes.Infected(canvas, middle + offset * size.Width * (1 + depth), ground + depth * size.Height * 1.05f, height, colour, seed);
        }
    }
}
