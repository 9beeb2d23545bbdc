/*
 * Paints four scenes in fixed coordinates, from back to front: Sky first, then what stands on the
 * horizon, then Ground, and figures, water or mist over that. Only Wagons is a helper, called by
 * Railyard once for each side of the line. Railyard and FeverHospital use the shared Horizon,
 * while PrisonRock and Beyond give their own. Ground covers whatever hangs below the horizon, so
 * the order of the calls matters.
 */
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>The last three, and the sea behind them.</summary>
public static partial class RegionPaintings
{
    /// <summary>Rails that run into the light, wagons to both sides, a signal that still says stop.</summary>
    private static void Railyard(SKCanvas canvas)
    {
        Sky(canvas, "0D1212", "262B26", "735B38", 512, 0.8f);
        Silhouettes.Warehouses(canvas, Left, Right, Horizon, 58, Far, 31);
        Silhouettes.Crane(canvas, 588, Horizon, 150, Brush.Colour("2E362C"));
        Ground(canvas, "51452D", "1D211A", "0A0D0B");
        // Top and bottom x of four rails. The tops crowd together around 512 and the bottoms fan
        // out; the first two pairs form the track that the ties cross.
        foreach (var (from, to) in new[] { (506f, 330f), (518, 694), (484, -40), (540, 1090) })
        {
            // A filled shape rather than a stroke, because a rail has to widen from 1.5 at the top
            // to 18 at the bottom.
            Brush.Svg(canvas, FormattableString.Invariant($"M{from} 334L{to - 9} 620H{to + 9}L{from + 1.5f} 334Z"), Brush.Colour("A57B3C", 0.65f));
        }

        for (var tie = 0; tie < 16; tie++)
        {
            // This is the square of tie / 15, so the gaps widen towards the viewer: ties 5, 10 and
            // 15 lie at y 366, 456 and 606.
            var depth = tie / 15f * tie / 15f;
            Brush.Rect(canvas, 504 - depth * 210, 336 + depth * 270, 16 + depth * 410, 1 + depth * 8, Brush.Colour("0C0F0C", 0.75f));
        }

        Wagons(canvas, 512, -1);
        Wagons(canvas, 520, 1);
        Brush.Svg(canvas, "M640 430V182M640 196H676V208H640Z", Front, 5);
        Brush.Glow(canvas, 640, 190, 34, Brush.Colour("E24B30", 0.95f));
        // Listed from far to near: the second and third numbers grow together, from 350 and 30 to
        // 500 and 156.
        Dead(canvas, (500, 350, 30, 3), (526, 356, 36, 8), (488, 376, 56, 12), (540, 408, 86, 15), (470, 500, 156, 6));
        Brush.Fog(canvas, 512, 346, 360, 30, Brush.Colour("D09A52", 0.3f));
    }

    /// <summary>Three covered wagons beside the line, each farther one smaller.</summary>
    private static void Wagons(SKCanvas canvas, float vanishing, int side)
    {
        // Near and far are distances from the vanishing point. The farthest wagon comes first, and
        // side mirrors the row to the left with -1 or the right with 1.
        foreach (var (near, far, shade) in new[] { (62f, 42f, Middle), (106, 66, Middle), (196, 114, Near) })
        {
            string Wall(float from, float to, float low, float high)
            {
                // Heights grow with the distance from the vanishing point.
                float X(float out_) => vanishing + side * out_;
                // Since low and high are multiplied by the distance, top and bottom edges aim at
                // one point on the horizon. With a high of 0.92 the wall rises 57 at a distance of
                // 62 but 39 at 42.
                return FormattableString.Invariant(
                    $"M{X(from)} {Horizon + from * low}V{Horizon - from * high}L{X(to)} {Horizon - to * high}V{Horizon + to * low}Z"
                );
            }

            Brush.Svg(canvas, Wall(far, near, 0.44f, 0.92f), shade);
            // A negative low lifts the lower edge above the horizon, leaving only a narrow strip
            // along the top of the wall.
            Brush.Svg(canvas, Wall(far, near, -0.86f, 0.92f), Brush.Colour("46492F", 0.8f));
            var length = near - far;
            Brush.Svg(canvas, Wall(far + length * 0.34f, far + length * 0.62f, 0.36f, 0.74f), Brush.Colour("0D120F"));
            foreach (var wheel in new[] { 0.14f, 0.30f, 0.70f, 0.88f })
            {
                var x = far + length * wheel;
                // The wheels sit at 0.47 of their distance, just under the wall's lower edge at
                // 0.44, and grow with that distance as well.
                Brush.Fog(canvas, vanishing + side * x, Horizon + x * 0.47f, x * 0.09f, x * 0.14f, Front);
            }
        }
    }

    /// <summary>The drive of the hospital. Some windows are lit, and nobody should be in.</summary>
    private static void FeverHospital(SKCanvas canvas)
    {
        Sky(canvas, "0A1012", "1A2627", "4E5A4A", 520, 0.42f);
        Silhouettes.Warehouses(canvas, Left, Right, Horizon, 40, Far, 41);
        Brush.Svg(canvas, "M300 336V170H424V138H470L512 104L554 138H600V170H724V336Z", Middle);
        for (var window = 0; window < 36; window++)
        {
            // Three rows of twelve. The row comes from whole-number division before the
            // multiplication, so window 17 is column 5 of row 1, at 486.5, 230.
            var (x, y) = (314 + window % 12 * 34.5f, 186 + window / 12 * 44f);
            var lit = window is 4 or 17 or 18 or 31;
            Brush.Rect(canvas, x, y, 17, 26, lit ? Brush.Colour("BFD8B0", 0.85f) : Brush.Colour("121916"));
            if (lit)
            {
                Brush.Glow(canvas, x + 8, y + 13, 44, Brush.Colour("9CC6A0", 0.5f));
            }
        }

        Brush.Svg(canvas, "M506 122H518V134H530V146H518V158H506V146H494V134H506Z", Brush.Colour("CFC7AE", 0.8f));
        Brush.Svg(canvas, "M480 336V288H544V336Z", Brush.Colour("C9A25A", 0.85f));
        Ground(canvas, "3C4233", "1A211C", "0A0E0C");
        // Starts at the foot of the lit door and widens towards the viewer. It is translucent, so
        // it has to come after Ground.
        Brush.Svg(canvas, "M484 336H540L700 620H320Z", Brush.Colour("4B4634", 0.6f));
        Brush.Fog(canvas, 512, 340, 620, 44, Brush.Colour("93A58A", 0.28f));
        // The two fences leave a gap from 400 to 628. At y 470 the drive spans about 407 to 616,
        // so it just fits through.
        Silhouettes.Fence(canvas, Left, 400, 470, 96, Front);
        Silhouettes.Fence(canvas, 628, Right, 470, 96, Front);
        Dead(canvas, (512, 352, 40, 8), (474, 366, 50, 3), (556, 380, 62, 12), (500, 428, 104, 5), (566, 548, 176, 21));
    }

    /// <summary>The prison burning on its rock, its searchlight, and the boat that goes there.</summary>
    private static void PrisonRock(SKCanvas canvas)
    {
        // Sky and Ground must be given the same horizon, here 372, or the two would not meet.
        Sky(canvas, "120A0C", "3A1614", "9A4A2C", 560, 0.6f, horizon: 372);
        for (var cloud = 0; cloud < 6; cloud++)
        {
            Brush.Fog(canvas, 640 + cloud * 34, 190 - cloud * 30, 70 + cloud * 34, 40 + cloud * 8, Brush.Colour("0C0808", 0.6f));
        }

        Brush.Glow(canvas, 640, 204, 120, Brush.Colour("FF7A26", 0.7f));
        Brush.Svg(canvas, "M606 214L616 186L624 200L636 168L646 196L656 180L668 214Z", Brush.Colour("FFA23C"));
        Silhouettes.Lighthouse(canvas, 850, 374, 104, Near);
        Silhouettes.Crane(canvas, 262, 368, 96, Near);

        // The wings, and the gable of the cell block between its turrets.
        Brush.Svg(canvas, "M380 300V214H470V176L520 142L570 176V214H672V300Z", Near);
        foreach ((float x, float width, float top) in (ReadOnlySpan<(float, float, float)>)[(380, 80, 214), (592, 80, 214), (454, 32, 158), (560, 32, 158)])
        {
            Brush.Rect(canvas, x, top, width, 100, Near);
            // Teeth of 8 with gaps of 4. Widths of 80 and 32 are a multiple of 12 plus 8, so the
            // last tooth ends flush with the wall; another width would let it stick out or leave a
            // gap. The height of 9 overlaps the wall by 1 and hides the seam.
            for (float merlon = x; merlon < x + width; merlon += 12)
            {
                Brush.Rect(canvas, merlon, top - 8, 8, 9, Near);
            }
        }

        for (var window = 0; window < 10; window++)
        {
            float x = window % 5 * 14,
                y = 226 + window / 5 * 22;
            // The same grid of two rows of five is used on both wings. On the left only windows 3
            // and 6 are lit, on the right all but 5.
            Brush.Rect(canvas, 388 + x, y, 6, 10, window is 3 or 6 ? Brush.Colour("F0A63A", 0.9f) : Front);
            Brush.Rect(canvas, 600 + x, y, 6, 10, window == 5 ? Front : Brush.Colour("FF9A32"));
        }

        Brush.Svg(canvas, "M510 180H530V206H510Z", Brush.Colour("8FA9B8", 0.7f));
        Brush.Svg(canvas, "M506 272V238Q520 222 534 238V272Z", Brush.Colour("C8502A"));
        Brush.Svg(canvas, "M200 380V364H316L330 328L356 318L368 282L420 268L560 270L660 276L690 292L700 326L730 346L748 366H880V380Z", Front);

        using (var beam = SKPath.ParseSvgPathData("M576 144L180 40V150Z"))
        {
            using var paint = new SKPaint { BlendMode = SKBlendMode.Screen, IsAntialias = true };
            // The source, 576, 144, is centred over the right turret. The light is gone by x 220,
            // before the beam's end at 180.
            paint.Shader = SKShader.CreateLinearGradient(
                new SKPoint(576, 144),
                new SKPoint(220, 96),
                [Brush.Colour("E8EBD2", 0.6f), Brush.Colour("E8EBD2", 0)],
                SKShaderTileMode.Clamp
            );
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
            canvas.DrawPath(beam, paint);
        }

        Brush.Glow(canvas, 576, 144, 46, Brush.Colour("F2F0D6", 0.95f));
        // Drawn after the rock, whose base reaches down to 380, so the water cuts it off at 372.
        Ground(canvas, "6A3A2A", "241614", "0A0808", horizon: 372);
        Ripples(canvas, 540, 460, 376, 600, 13);
        Brush.Fog(canvas, 530, 378, 620, 30, Brush.Colour("C8805A", 0.25f));
        Brush.Svg(canvas, "M430 500Q520 524 628 494L606 540Q520 556 452 542Z", Front);
        // The figures share the hull's colour and stand at its rim, so boat and crew merge into
        // one outline.
        Silhouettes.Infected(canvas, 500, 512, 74, Front, 6);
        Silhouettes.Infected(canvas, 556, 512, 80, Front, 9);
    }

    /// <summary>Open sea under the first light.</summary>
    private static void Beyond(SKCanvas canvas)
    {
        Sky(canvas, "0B1214", "24302F", "8A7346", 512, 0.8f, horizon: 350);
        Ground(canvas, "8B6B38", "2B332C", "0A100F", horizon: 350);
        Ripples(canvas, 512, 420, 353, 600, 17);
        // Stroked rather than filled, since the mast is a single line and has no area to fill.
        Brush.Svg(canvas, "M486 352L540 350L532 362H496ZM512 350V318M512 320L530 344H512Z", Near, 1.6f);
        Brush.Fog(canvas, 512, 352, 800, 26, Brush.Colour("D9AE6A", 0.3f));
    }
}
