/*
 * Paints two sprites for the interface atlas from SVG path texts on a board of 100 by 100. All
 * hands out a recipe for each, whose callback runs DrawHand or DrawPortrait. Both stack their
 * shapes through the shared Draw, which fits the board to the room and either fills or strokes.
 * Ink outlines go down first and the fills then cover their inner halves, so the order of the
 * calls makes the picture.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>The tutorial's pointing hand, and Lucy's portrait.</summary>
public static class TutorialSprites
{
    /// <summary>
    /// The recipes are registered under these names, so a lookup should use the constants.
    /// </summary>
    public const string Finger = "tutorial.finger",
        Lucy = "tutorial.lucy";

    /// <summary>
    /// Closed by its Z, so DrawHand can append the cuff to the same text as a second contour. The
    /// two literals join without a space, which works because the second begins with a command
    /// letter.
    /// </summary>
    private const string Hand =
        "M38 12C38 2 52 2 52 12L52 40C54 34 64 35 64 43C67 38 75 40 75 47C79 43 86 45 86 53L86 66C86 76 80 80 78 86L42 86"
        + "C38 78 28 70 19 58C13 50 23 43 30 51L38 59Z";

    /// <summary>As she looks in the street. Flat shapes on a square of 100, back to front, lit by a lamp at the right.</summary>
    private static readonly (string Color, string Path)[] portrait =
    [
        ("AEB1AA", "M31 57L19 72L27 77L35 66ZM33 60L28 82L35 82L38 66Z"),
        ("D9DAD2", "M29 44C25 21 36 7 53 7C70 7 79 21 75 42C74 47 72 50 70 52L33 58C30 54 29 49 29 44Z"),
        ("B3B6AF", "M29 44C25 21 36 7 53 7C40 12 33 27 35 46L37 57L33 58C30 54 29 49 29 44Z"),
        ("3F5068", "M6 100C8 84 15 79 28 75L42 70L60 70L74 75C87 79 93 85 95 100Z"),
        ("2B384C", "M6 100C8 84 15 79 28 75L36 72C29 82 27 91 27 100Z"),
        ("87A5B0", "M42 70L60 70L60 100L44 100Z"),
        ("A8765C", "M42 56L60 56L60 71L52 84L42 71Z"),
        ("855742", "M42 56L60 56L60 63C54 69 47 69 45 74L42 71Z"),
        ("52667F", "M36 72L31 78L36 86L33 88L44 100L47 100ZM66 72L71 78L67 86L70 88L61 100L57 100Z"),
        ("E4E2D8", "M42 68L52 84L43 87L35 73ZM60 68L52 84L60 87L67 73Z"),
        ("D2A080", "M34 35C34 24 42 20 52 20C62 20 68 26 68 36C68 44 67 50 64 55C61 61 57 65 53 65C48 65 42 61 38 55C35 50 34 43 34 35Z"),
        ("B07F63", "M34 35C34 28 37 24 42 22C39 30 39 37 40 44C41 52 45 61 53 65C48 65 42 61 38 55C35 50 34 43 34 35Z"),
        ("B88468", "M41 42C44 45 48 44.5 50 42L49 38L42 38ZM56 42C59 44.5 63 44.5 65 42L64 38L57 38Z"),
        ("E9E2D2", "M41.5 40.200C44 37.8 47.5 37.8 49.8 40.400C47 42 44 42 41.5 40.200ZM56.4 40.400C58.5 37.8 62 37.8 64.4 40.200C62 42 59 42 56.4 40.400Z"),
        ("3F6A44", "M44.4 39.800a1.8 1.8 0 1 0 3.6 0a1.8 1.8 0 1 0-3.6 0ZM58.8 39.800a1.8 1.8 0 1 0 3.6 0a1.8 1.8 0 1 0-3.6 0Z"),
        (
            "2A1B14",
            "M40.6 40.200C44 36.8 48 37.2 50 40.400C47.5 38.4 44 38.4 40.6 40.200ZM56.2 40.400C58 37.2 62 36.8 65.2 40.200C62 38.4 58.5 38.4 56.2 40.400Z"
        ),
        ("3A261B", "M40 36C43 33.6 47 33.6 50.4 34.400L50.4 35.700C47 35 43 35.2 40 36ZM56 34.400C59 33.6 63 33.6 65.6 36C63 35.2 59 35 56 35.700Z"),
        ("A8765C", "M52.2 40C52 44 50.5 47 50 49.200C52 51 55 51 57 49.400C55 49.6 53 49.4 52 48.400C52.6 46 53 43 52.2 40Z"),
        ("9A5A4E", "M47.5 55.600C50 54 52 53.8 53.4 54.400C55 53.8 57 54.2 59 55.400C57 58.4 50.5 58.6 47.5 55.600Z"),
        ("5E322C", "M47.5 55.600C51 55.3 55 55.5 59 55.400C55 56.5 51 56.4 47.5 55.600Z"),
        ("6E3A1C", "M33 50C29 33 37 21 52 21C66 21 73 32 70 48C69 39 65 32 57 28C51 33 43 35 38 37C35 40 35 45 35 52Z"),
        ("8E5026", "M57 28C60 25 64 26 67 30C71 36 71 42 70 48C69 39 65 32 57 28Z"),
        ("6E3A1C", "M33 48C33 56 35 62 38 67C33 63 30 56 31 48ZM69.5 46C71 53 70 59 67 64C71 60 73.500 53 71.500 45Z"),
        ("ECEBE3", "M30 38C31 20 41 12.500 53 12.500C66 12.500 74 20 75 36C70 26 63 22 53 22C43 22 35 27 30 38Z"),
        ("C3C5BD", "M30 38C31 20 41 12.500 53 12.500C43 15 35 24 33.500 33.500Z"),
    ];

    /// <summary>
    /// In rooms of these sizes the hand is drawn at 60 / 100 = 0.6 of its board units and the
    /// portrait at 1.76.
    /// </summary>
    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        [new(Finger, 60, 60, (canvas, room, _) => DrawHand(canvas, room)), new(Lucy, 176, 176, (canvas, room, _) => DrawPortrait(canvas, room))];

    private static void DrawHand(SKCanvas canvas, SKRect room)
    {
        // Hand and cuff get one ink stroke 7 wide. The fills below hide its inner 3.5 units and
        // the outer 3.5 stay as a rim.
        Draw(canvas, room, Hand + "M40 86L80 86L80 96L40 96Z", Palette.Ink, outline: 7f);
        Draw(canvas, room, Hand, Palette.Bone);
        // The lines between the fingers have to follow the fill, which would hide them.
        Draw(canvas, room, "M52 40L52 52M64 43L64 54M75 47L75 56", Palette.Faint, outline: 2.5f);
        // Starts at 87, one unit below the hand's edge at 86, so a thin line of ink parts the cuff
        // from the hand.
        Draw(canvas, room, "M40 87L80 87L80 96L40 96Z", Palette.Signal);
    }

    private static void DrawPortrait(SKCanvas canvas, SKRect room)
    {
        // The outlines all come before the first fill, so the fills cover ink that falls on a
        // neighbouring shape and a rim 1 unit wide is left around the figure. Outlining and
        // filling shape by shape would draw a line round each patch of shade.
        foreach ((_, string path) in portrait)
        {
            Draw(canvas, room, path, Palette.Ink, outline: 2f);
        }

        // The table's order matters here: shadows and features lie on the shapes listed before
        // them.
        foreach ((string color, string path) in portrait)
        {
            Draw(canvas, room, path, SKColor.Parse(color));
        }
    }

    /// <summary>
    /// An outline of zero, the default, means fill. Above zero the path is stroked at that width,
    /// in board units.
    /// </summary>
    private static void Draw(SKCanvas canvas, SKRect room, string path, SKColor color, float outline = 0f)
    {
        using SKPath shape = SKPath.ParseSvgPathData(path);
        // Round joins keep the ink from growing spikes at sharp corners.
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = color,
            IsStroke = outline > 0f,
            StrokeWidth = outline,
            StrokeJoin = SKStrokeJoin.Round,
        };
        // Each call sets its own transform and takes it back. Without the restore, the hand's
        // second shape would be scaled by 0.6 x 0.6 = 0.36.
        canvas.Save();
        // Moving comes before scaling, so that the room's corner counts in canvas units and not in
        // board units.
        canvas.Translate(room.Left, room.Top);
        // The axes scale apart, so a room that is not square stretches the picture and its
        // strokes.
        canvas.Scale(room.Width / 100f, room.Height / 100f);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }
}
