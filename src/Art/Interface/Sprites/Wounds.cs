/*
 * Paints a wound as strokes of blood on a board from -1 to 1. Claws, Bite and Blow are lists of
 * cuts; Draw fits the board to the room and gives each cut a blurred haze, then hairs from Smear
 * and drops from Spatter. At finds a point on a cut's curve, and Trace turns a stretch of that
 * curve into a line for haze and hairs. One seeded Random runs through the whole drawing, so an
 * added, removed or reordered call to it changes what is drawn after.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>What zombies' hands, teeth and sticks leave on the player's eyes: smears of blood that the scene shows through.</summary>
internal static class Wounds
{
    /// <summary>A cut from one point over another to a third, on a board of -1 to 1, and how wide it gapes.</summary>
    internal readonly record struct Cut(Vector2 From, Vector2 Over, Vector2 To, float Width);

    public static readonly Cut[] Claws =
    [
        new(new(-0.62f, -0.62f), new(-0.30f, 0.05f), new(-0.46f, 0.80f), 0.050f),
        new(new(-0.24f, -0.86f), new(0.06f, -0.05f), new(-0.10f, 0.92f), 0.072f),
        new(new(0.16f, -0.84f), new(0.40f, 0f), new(0.22f, 0.84f), 0.064f),
        new(new(0.54f, -0.56f), new(0.70f, 0.05f), new(0.52f, 0.62f), 0.042f),
    ];

    /// <summary>
    /// The row with side -1 is the upper one, as y grows downwards. Together they make 12 cuts.
    /// </summary>
    public static readonly Cut[] Bite = [.. Teeth(-1f), .. Teeth(1f)];

    public static readonly Cut[] Blow =
    [
        new(new(-0.85f, -0.30f), new(0f, -0.12f), new(0.86f, 0.26f), 0.100f),
        new(new(-0.30f, -0.20f), new(-0.16f, -0.44f), new(-0.22f, -0.70f), 0.030f),
        new(new(0.14f, -0.02f), new(0.24f, 0.30f), new(0.10f, 0.64f), 0.034f),
        new(new(0.34f, 0.06f), new(0.44f, -0.20f), new(0.62f, -0.42f), 0.026f),
    ];

    public static void Draw(SKCanvas canvas, SKRect room, Cut[] cuts)
    {
        // Seeded by the number of cuts, 4 for Claws and Blow and 12 for Bite, so a wound looks the
        // same each time it is drawn.
        var random = new Random(cuts.Length);
        canvas.Save();
        canvas.Translate(room.MidX, room.MidY);
        // From here on 1 is half the room's width on both axes, and stroke widths count in that
        // unit too.
        canvas.Scale(room.Width / 2f);
        using var haze = new SKPaint
        {
            Color = new SKColor(60, 3, 3, 120),
            IsAntialias = true,
            IsStroke = true,
            StrokeCap = SKStrokeCap.Round,
        };
        haze.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.06f);
        foreach (Cut cut in cuts)
        {
            // A cut of 0.072 gets a haze about 0.245 wide, laid under its own hairs and drops.
            haze.StrokeWidth = cut.Width * 3.4f;
            Trace(canvas, cut, 0.15f, 0.8f, 0f, haze);
            Smear(canvas, cut, random);
            Spatter(canvas, cut, random);
        }

        canvas.Restore();
    }

    /// <summary>
    /// Six cuts along half an ellipse, at 15, 45, 75, 105, 135 and 165 degrees; side is -1 or 1 and
    /// mirrors the row in y.
    /// </summary>
    private static IEnumerable<Cut> Teeth(float side)
    {
        for (int i = 0; i < 6; i++)
        {
            float angle = (i + 0.5f) / 6f * MathF.PI,
                x = -MathF.Cos(angle) * 0.78f,
                y = side * (0.22f + 0.46f * MathF.Sin(angle));
            // i * 5 % 3 runs 0, 2, 1, 0, 2, 1, so the cuts end at 0.30, 0.54 or 0.42 of their
            // starting height and look uneven without a random number. The second and fifth are
            // wider.
            yield return new Cut(new(x, y), new(x * 0.93f, y - side * 0.10f), new(x * 0.80f, y * (0.3f + i * 5 % 3 * 0.12f)), i is 1 or 4 ? 0.066f : 0.046f);
        }
    }

    /// <summary>
    /// A quadratic Bezier curve by repeated interpolation: it starts at From and ends at To but is
    /// only pulled towards Over. Halfway, the first claw is at -0.42,0.07, while its Over is
    /// -0.30,0.05. A share just outside 0 to 1 extends the curve, which Trace relies on.
    /// </summary>
    private static Vector2 At(Cut cut, float share) => Vector2.Lerp(Vector2.Lerp(cut.From, cut.Over, share), Vector2.Lerp(cut.Over, cut.To, share), share);

    /// <summary>A dry brush: many translucent hairs, dense where the claw went in, running out one by one.</summary>
    private static void Smear(SKCanvas canvas, Cut cut, Random random)
    {
        using var hair = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeCap = SKStrokeCap.Round,
        };
        hair.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.004f);
        // Longer cuts get more hairs: the first claw measures 1.43 from end to end, so 14 + 85.7
        // makes 100 of them.
        for (int i = 0; i < 14f + 60f * Vector2.Distance(cut.From, cut.To); i++)
        {
            // Two random numbers less 1 fall between -1 and 1 and crowd around 0, so hairs gather
            // at the middle line.
            float aside = random.NextSingle() + random.NextSingle() - 1f,
                outer = MathF.Abs(aside);
            // The product of two random numbers leans towards 0, so hairs tend to start near From.
            // The start stays below 0.25 + 0.6 = 0.85, and so before the end, which is capped at
            // 1.
            float from = outer * 0.25f + random.NextSingle() * random.NextSingle() * 0.6f;
            float to = MathF.Min(1f, from + (0.15f + random.NextSingle() * 0.75f) * (1f - outer * 0.6f));
            hair.StrokeWidth = 0.004f + 0.016f * random.NextSingle() * (1f - outer);
            hair.Color = new SKColor((byte)random.Next(36, 112), 6, 6, (byte)random.Next(40, 130));
            Trace(canvas, cut, from, to, aside * 1.5f, hair);
        }
    }

    /// <summary>Drops, flung off ahead of the stroke and out of it: many are specks, few are large and draw a tail behind them.</summary>
    private static void Spatter(SKCanvas canvas, Cut cut, Random random)
    {
        const float Edge = 0.9f;
        using var drop = new SKPaint { IsAntialias = true };
        drop.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.003f);
        // From and To must differ, as normalising a zero vector gives NaN.
        Vector2 along = Vector2.Normalize(cut.To - cut.From),
            across = new(-along.Y, along.X);
        for (int i = 0; i < 60f * Vector2.Distance(cut.From, cut.To); i++)
        {
            // The sign is random, and aside is at least 0.4 either way, so the sum normalised
            // below cannot be zero.
            float away = random.NextSingle() * random.NextSingle(),
                aside = (0.4f + random.NextSingle()) * (random.Next(2) * 2 - 1);
            // The square root pushes places towards To: on average half of them lie beyond 0.71 of
            // the curve.
            Vector2 way = Vector2.Normalize(along * (0.3f + random.NextSingle()) + across * aside),
                place = At(cut, MathF.Sqrt(random.NextSingle())) + way * (cut.Width * 1.4f + 0.26f * away);
            // The fourth power keeps drops small: close to the cut, a random 0.5 gives 0.005, and
            // only values near 1 approach 0.02.
            float size = 0.004f + 0.016f * MathF.Pow(random.NextSingle(), 4f) * (1f - away * 0.6f);
            drop.Color = new SKColor((byte)random.Next(60, 116), 6, 6, (byte)random.Next(110, 220));
            // Leaves out drops centred near the board's edge. The tail's random number is drawn
            // only for those kept, so another Edge also changes the drops that follow.
            if (MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Y)) < Edge)
            {
                Fling(canvas, place, way, size, tail: size * 5f * MathF.Pow(random.NextSingle(), 2f), drop);
            }
        }
    }

    /// <summary>Round ahead, and behind it a tail that thins out quickly.</summary>
    private static void Fling(SKCanvas canvas, Vector2 place, Vector2 way, float size, float tail, SKPaint paint)
    {
        const int Half = 12;
        Vector2 aside = new(-way.Y, way.X);
        var points = new SKPoint[Half * 2];
        // Goes from tip to tail, filling one side from the front of the array and its mirror from
        // the back, so the points run once round the drop.
        for (int i = 0; i < Half; i++)
        {
            // behind is 0 on the front half, which stays round, and rises to 1 at the rear, where
            // the tail stretches the outline. way must have length 1, or the drop's size changes
            // with it.
            float angle = MathF.PI * i / (Half - 1),
                behind = MathF.Max(0f, -MathF.Cos(angle));
            Vector2 along = place + way * (MathF.Cos(angle) * size - tail * behind * behind),
                wide = aside * (MathF.Sin(angle) * size * (1f - 0.5f * behind));
            points[i] = new SKPoint(along.X + wide.X, along.Y + wide.Y);
            points[^(i + 1)] = new SKPoint(along.X - wide.X, along.Y - wide.Y);
        }

        using var builder = new SKPathBuilder();
        builder.AddPoly(points, close: true);
        using SKPath path = builder.Detach();
        canvas.DrawPath(path, paint);
    }

    /// <param name="aside">From the cut's middle line, in its widths.</param>
    private static void Trace(SKCanvas canvas, Cut cut, float from, float to, float aside, SKPaint paint)
    {
        const int Steps = 16;
        var points = new SKPoint[Steps + 1];
        for (int i = 0; i <= Steps; i++)
        {
            float share = float.Lerp(from, to, (float)i / Steps);
            // The direction comes from two points 0.01 before and after; at a share of 0 or 1 one
            // of them lies just past the cut's end.
            Vector2 along = Vector2.Normalize(At(cut, share + 0.01f) - At(cut, share - 0.01f));
            // The spread is 0.2 of the cut's width at both ends and full at a share of about 0.37,
            // where the power gives 0.5. Hairs beside the middle line thus close up towards both
            // ends.
            float width = cut.Width * (0.2f + 0.8f * MathF.Sin(MathF.PI * MathF.Pow(share, 0.7f)));
            Vector2 point = At(cut, share) + new Vector2(-along.Y, along.X) * (aside * width);
            points[i] = new SKPoint(point.X, point.Y);
        }

        using var builder = new SKPathBuilder();
        builder.AddPoly(points, close: false);
        using SKPath path = builder.Detach();
        canvas.DrawPath(path, paint);
    }
}
