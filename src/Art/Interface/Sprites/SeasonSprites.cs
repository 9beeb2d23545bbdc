/*
 * Draws two sets of three sprites, round medals on ribbons and shields with a letter, from one
 * shared table of metals. Medals and Grades turn each row into a recipe, Recipe maps the 100 by
 * 100 board onto the room, and Fill and Stroke paint SVG paths on it. The two sets go to different
 * atlases.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>The leaderboard's medals and the grades of a season battle. Drawn on 100 by 100, y down.</summary>
public static class SeasonSprites
{
    /// <summary>Medals, and flags by country code. It comes with a download.</summary>
    public const string Atlas = "Ui_WorldOps";

    /// <summary>
    /// Row order matters: a row's index is its grade, so the letters C, B and A drawn here must
    /// match those in Grade. The numerals run the other way, from three bars for bronze to one for
    /// gold.
    /// </summary>
    private static readonly (string Medal, string Light, string Dark, string Numeral, string Letter)[] metals =
    [
        ("medal_bronze", "E0A070", "7A4522", "M39 49V75M50 49V75M61 49V75", "M63 38A17 20 0 1 0 63 62"),
        ("medal_silver", "EEF1F0", "77858A", "M44 49V75M56 49V75", "M39 49H52A9 9 0 0 0 52 31H39V69H54A10 10 0 0 0 54 49H50"),
        ("medal_gold", "FFDD7A", "B06F16", "M50 49V75", "M35 68L50 30L65 68M41 56H59"),
    ];

    /// <param name="grade">0 to 2, worst first.</param>
    public static string Grade(int grade) => $"rank{"CBA"[grade]}";

    [SpriteAtlas(Atlas)]
    public static IEnumerable<SpriteRecipe> Medals() => metals.Select(metal => Recipe(metal.Medal, 32f, canvas =>
            {
                // The two ribbon tails carry opposite gradients, so they stay distinct where they
                // cross. The disc painted next covers their lower ends.
                Fill(canvas, "M22 2H44L60 38H40Z", "7E2417", "E24B30");
                Fill(canvas, "M78 2H56L40 38H60Z", "E24B30", "7E2417");
                Fill(canvas, "M16 62A34 34 0 1 1 84 62A34 34 0 1 1 16 62Z", metal.Light, metal.Dark);
                Stroke(canvas, metal.Numeral, "2A1C0C", 7f);
            }));

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> Grades() => metals.Select((metal, grade) => Recipe(Grade(grade), 112f, canvas =>
                {
                    // Three nested shields: the metal one leaves a rim around the dark field, and
                    // a hairline follows just inside it.
                    Fill(canvas, "M50 2L90 15V52Q90 82 50 98Q10 82 10 52V15Z", metal.Light, metal.Dark);
                    Fill(canvas, "M50 10L83 21V52Q83 76 50 90Q17 76 17 52V21Z", "2B3731", "0A0E0C");
                    Stroke(canvas, "M50 14L79 24V52Q79 73 50 86Q21 73 21 52V24Z", metal.Dark, 1f);
                    Stroke(canvas, metal.Letter, metal.Light, 7.5f);
                }));

    /// <summary>
    /// Lets painters ignore the real size. With a room 32 wide, x 50 lands 16 to the right of its
    /// left edge. Save and Restore keep this mapping from leaking into the next sprite.
    /// </summary>
    private static SpriteRecipe Recipe(string name, float size, Action<SKCanvas> draw) => new(name, size, size, (canvas, room, _) =>
        {
            canvas.Save();
            canvas.Translate(room.Left, room.Top);
            canvas.Scale(room.Width / 100f, room.Height / 100f);
            draw(canvas);
            canvas.Restore();
        });

    /// <summary>
    /// The gradient spans the shape's own bounds, from the upper left corner to the middle of the
    /// bottom, so it leans a little and adapts to each outline. Colours are hex strings without a
    /// hash.
    /// </summary>
    private static void Fill(SKCanvas canvas, string outline, string top, string bottom)
    {
        using SKPath path = SKPath.ParseSvgPathData(outline);
        using SKShader shade = SKShader.CreateLinearGradient(
            new SKPoint(path.Bounds.Left, path.Bounds.Top),
            new SKPoint(path.Bounds.MidX, path.Bounds.Bottom),
            [SKColor.Parse(top), SKColor.Parse(bottom)],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { IsAntialias = true, Shader = shade };
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// Only joins are rounded; line ends stay flat, so numeral bars end exactly at their path's y.
    /// </summary>
    private static void Stroke(SKCanvas canvas, string line, string colour, float width)
    {
        using SKPath path = SKPath.ParseSvgPathData(line);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round,
            Color = SKColor.Parse(colour),
        };
        canvas.DrawPath(path, paint);
    }
}
