/*
 * Draws small flags from chains of simple shapes and offers them in two atlases, once under the
 * names in flags and once under country codes. Draw maps the room to a grid of 30 by 20 and passes
 * a Pen to the flag's function. Each Pen method paints at once and returns the pen, so a later
 * call in a chain covers an earlier one.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>The flags of the language picker, simplified to what shows at their size. Drawn on 30 by 20, y down.</summary>
public static class Flags
{
    public const float Width = 30f;
    public const float Height = 20f;

    private const string White = "F2F0E8";
    private const string Red = "CE2B37";
    private const string Blue = "21468B";
    private const string Yellow = "F6C816";
    private const string Green = "169B52";
    private const string Black = "1A1A1A";

    /// <summary>
    /// The keys are also the sprite names. Naming a colour twice in a row makes a double stripe:
    /// Spain's four bands give yellow from 5 to 15. Turkey's crescent is a white disc with a
    /// smaller red one over it, moved 1.3 to the right, so the order of the calls matters.
    /// </summary>
    private static readonly Dictionary<string, Action<Pen>> flags = new()
    {
        ["American"] = pen => pen.Bands(Red, White, Red, White, Red, White, Red, White, Red).Box(Blue, 0, 0, 13, 11.1f).StarField(),
        ["Germany"] = pen => pen.Bands(Black, Red, Yellow),
        ["France"] = pen => pen.Pales(Blue, White, Red),
        ["Italy"] = pen => pen.Pales(Green, White, Red),
        ["Spain"] = pen => pen.Bands(Red, Yellow, Yellow, Red).Box(Red, 7, 8, 3.4f, 4.4f),
        ["Russia"] = pen => pen.Bands(White, Blue, Red),
        ["KoreaRepublic"] = pen =>
            pen.Bands(White).Disc(Red, 15, 10, 5).Path(Blue, "M10 10A5 5 0 0 0 20 10A2.5 2.5 0 0 0 15 10A2.5 2.5 0 0 1 10 10Z").Trigrams(),
        ["Japan"] = pen => pen.Bands(White).Disc(Red, 15, 10, 6),
        ["Thailand"] = pen => pen.Bands(Red, White, Blue, Blue, White, Red),
        ["Vietnam"] = pen => pen.Bands(Red).Star(Yellow, 15, 10.5f, 6),
        ["China"] = pen => pen.Bands(Red).Star(Yellow, 5, 5, 3).Star(Yellow, 10, 2, 1).Star(Yellow, 12, 4, 1).Star(Yellow, 12, 7, 1).Star(Yellow, 10, 9, 1),
        ["Taiwan"] = pen => pen.Bands(Red).Box(Blue, 0, 0, 15, 10).Star(White, 7.5f, 5, 3.8f, points: 12),
        ["Portugal_Brazil"] = pen => pen.Bands(Green).Path(Yellow, "M2.5 10L15 2.5L27.5 10L15 17.5Z").Disc(Blue, 15, 10, 4.6f).Box(White, 10.6f, 9, 8.8f, 1),
        ["Turkey"] = pen => pen.Bands(Red).Disc(White, 10, 10, 5).Disc(Red, 11.3f, 10, 4).Star(White, 16.5f, 10, 2.5f),
        ["Indonesia"] = pen => pen.Bands(Red, White),
    };

    /// <summary>
    /// Each value must be a key of flags. It is looked up only when the sprite is drawn, so a
    /// misspelt name fails there and not when the recipes are listed.
    /// </summary>
    private static readonly Dictionary<string, string> countries = new()
    {
        ["US"] = "American",
        ["DE"] = "Germany",
        ["FR"] = "France",
        ["IT"] = "Italy",
        ["ES"] = "Spain",
        ["RU"] = "Russia",
        ["KR"] = "KoreaRepublic",
        ["JP"] = "Japan",
        ["TH"] = "Thailand",
        ["VN"] = "Vietnam",
        ["CN"] = "China",
        ["TW"] = "Taiwan",
        ["BR"] = "Portugal_Brazil",
        ["TR"] = "Turkey",
        ["ID"] = "Indonesia",
    };

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        flags.Select(flag => new SpriteRecipe(flag.Key, Width, Height, (canvas, room, _) => Draw(flag.Value, canvas, room)));

    /// <summary>The same under ISO country codes, for the leaderboard.</summary>
    [SpriteAtlas(SeasonSprites.Atlas)]
    public static IEnumerable<SpriteRecipe> ByCountry() =>
        countries.Select(country => new SpriteRecipe(country.Key, Width, Height, (canvas, room, _) => Draw(flags[country.Value], canvas, room)));

    private static void Draw(Action<Pen> flag, SKCanvas canvas, SKRect room)
    {
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Save();
        canvas.Translate(room.Left, room.Top);
        // The two axes scale separately, so a room that is not 3 to 2 stretches the flag to fill
        // it.
        canvas.Scale(room.Width / Width, room.Height / Height);
        // The pen borrows the canvas and paint for this call only; the paint is disposed when Draw
        // returns.
        flag(new Pen(canvas, paint));
        canvas.Restore();
    }

    private sealed class Pen(SKCanvas canvas, SKPaint paint)
    {
        /// <summary>Horizontal stripes. Each runs to the lower edge, so that no seam shows between two.</summary>
        public Pen Bands(params string[] colours) =>
            Each(colours.Length, i => Box(colours[i], 0, Height * i / colours.Length, Width, Height - Height * i / colours.Length));

        /// <summary>Vertical stripes.</summary>
        public Pen Pales(params string[] colours) =>
            Each(colours.Length, i => Box(colours[i], Width * i / colours.Length, 0, Width - Width * i / colours.Length, Height));

        /// <summary>
        /// Rows of four, with a whole-number division choosing the row. For i = 6 the column is 2
        /// and the row 1, so the disc stands at 8, 5.5. The last disc, at 11, 8.7, still fits the
        /// blue box of 13 by 11.1.
        /// </summary>
        public Pen StarField() => Each(12, i => Disc(White, 2 + i % 4 * 3, 2.3f + i / 4 * 3.2f, 0.7f));

        /// <summary>
        /// Three bars in each of four corners. Odd or even picks the side, i % 4 the upper or lower
        /// pair, and i / 4 the bar. For i = 7 that is the right side, below, second bar: 23, 15.
        /// </summary>
        public Pen Trigrams() => Each(12, i => Box(Black, i % 2 == 0 ? 3 : 23, (i % 4 < 2 ? 2.5f : 13.5f) + i / 4 * 1.5f, 4, 1));

        public Pen Box(string colour, float x, float y, float width, float height)
        {
            canvas.DrawRect(x, y, width, height, In(colour));
            return this;
        }

        public Pen Disc(string colour, float x, float y, float radius)
        {
            canvas.DrawCircle(x, y, radius, In(colour));
            return this;
        }

        public Pen Path(string colour, string outline)
        {
            using SKPath path = SKPath.ParseSvgPathData(outline);
            canvas.DrawPath(path, In(colour));
            return this;
        }

        public Pen Star(string colour, float x, float y, float radius, int points = 5)
        {
            // Corners alternate between the full radius and a shorter reach, starting straight up
            // and going clockwise. Vietnam's star at 15, 10.5 with radius 6 begins at 15, 4.5 and
            // turns in to 16.34, 8.66. The invariant format matters, as a decimal comma would read
            // as a separator in path data.
            IEnumerable<string> corners =
                from i in Enumerable.Range(0, 2 * points)
                let reach = i % 2 == 0 ? radius : radius * (points == 5 ? 0.38f : 0.6f)
                let angle = MathF.PI * i / points
                select FormattableString.Invariant($"{x + reach * MathF.Sin(angle):0.00} {y - reach * MathF.Cos(angle):0.00}");
            return Path(colour, $"M{string.Join('L', corners)}Z");
        }

        private Pen Each(int count, Action<int> draw)
        {
            for (int i = 0; i < count; i++)
            {
                draw(i);
            }

            return this;
        }

        /// <summary>
        /// One paint serves all shapes, so the colour holds only until the next call. Use the
        /// result at once and do not keep it.
        /// </summary>
        private SKPaint In(string colour)
        {
            paint.Color = SKColor.Parse(colour);
            return paint;
        }
    }
}
