using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>The tutorial's pointing hand, and Lucy's portrait.</summary>
public static class TutorialSprites
{
    public const string Finger = "tutorial.finger",
        Lucy = "tutorial.lucy";

    private const string Hand =
        "M38 12C38 2 52 2 52 12L52 40C54 34 64 35 64 43C67 38 75 40 75 47C79 43 86 45 86 53L86 66C86 76 80 80 78 86L42 86"
        + "C38 78 28 70 19 58C13 50 23 43 30 51L38 59Z";

    /// <summary>Flat shapes on a square of 100, back to front, lit by a lamp at the right.</summary>
    private static readonly (string Color, string Path)[] portrait =
    [
        ("2A1B14", "M27 40C24 20 36 11 51 11C67 11 76 22 73 42C73 52 70 60 66 64L34 65C29 59 27 50 27 40Z"),
        ("2A1B14", "M22 56C20 47 27 43 33 47L37 62C31 68 24 64 22 56Z"),
        ("3F6F68", "M6 100C8 84 15 79 28 75L42 70L60 70L74 75C87 79 93 85 95 100Z"),
        ("2C504C", "M6 100C8 84 15 79 28 75L36 72C29 82 27 91 27 100Z"),
        ("A8765C", "M42 56L60 56L60 71L52 84L42 71Z"),
        ("855742", "M42 56L60 56L60 63C54 69 47 69 45 74L42 71Z"),
        ("DDD8C6", "M42 68L52 84L43 87L34 73ZM60 68L52 84L60 87L68 73Z"),
        ("D2A080", "M34 35C34 24 42 20 52 20C62 20 68 26 68 36C68 44 67 50 64 55C61 61 57 65 53 65C48 65 42 61 38 55C35 50 34 43 34 35Z"),
        ("B07F63", "M34 35C34 28 37 24 42 22C39 30 39 37 40 44C41 52 45 61 53 65C48 65 42 61 38 55C35 50 34 43 34 35Z"),
        ("B88468", "M41 42C44 45 48 44.5 50 42L49 38L42 38ZM56 42C59 44.500 63 44.500 65 42L64 38L57 38Z"),
        (
            "E9E2D2",
            "M41.500 40.200C44 37.800 47.500 37.800 49.800 40.400C47 42 44 42 41.500 40.200ZM56.400 40.400C58.500 37.800 62 37.800 64.400 40.200C62 42 59 42 56.400 40.400Z"
        ),
        ("33443C", "M44.400 39.800a1.800 1.800 0 1 0 3.600 0a1.800 1.800 0 1 0-3.600 0ZM58.800 39.800a1.800 1.800 0 1 0 3.600 0a1.800 1.800 0 1 0-3.600 0Z"),
        (
            "2A1B14",
            "M40.600 40.200C44 36.800 48 37.200 50 40.400C47.500 38.400 44 38.400 40.600 40.200ZM56.200 40.400C58 37.200 62 36.800 65.200 40.200C62 38.400 58.500 38.400 56.200 40.400Z"
        ),
        (
            "3A261B",
            "M40 36C43 33.600 47 33.600 50.400 34.400L50.400 35.700C47 35 43 35.200 40 36ZM56 34.400C59 33.600 63 33.600 65.600 36C63 35.200 59 35 56 35.700Z"
        ),
        ("A8765C", "M52.200 40C52 44 50.500 47 50 49.200C52 51 55 51 57 49.400C55 49.600 53 49.400 52 48.400C52.600 46 53 43 52.200 40Z"),
        ("9A5A4E", "M47.500 55.600C50 54 52 53.800 53.400 54.400C55 53.800 57 54.200 59 55.400C57 58.400 50.500 58.600 47.500 55.600Z"),
        ("5E322C", "M47.500 55.600C51 55.300 55 55.500 59 55.400C55 56.500 51 56.400 47.500 55.600Z"),
        ("3A261B", "M31 44C28 24 39 15 52 16C66 16 72 26 69 42C67 34 64 29 58 25C53 31 44 33 37 34C35 38 35 43 35 49Z"),
        ("5A3C29", "M58 25C58 21 60 19 63 20C69 24 71 32 69 42C67 34 64 29 58 25Z"),
        ("E9E4D3", "M34 22L31 10C43 3 60 3 72 10L69 22C58 16 45 16 34 22Z"),
        ("BFBBAA", "M34 22L31 10C33 9 36 7.600 39 6.800L40 19.300Z"),
        ("3F6F68", "M32.200 14.600C44 8 59 8 70.900 14.600L70.400 16.600C59 10.200 44 10.200 32.700 16.600Z"),
        ("161C19", "M68 81L80 83L78 100L66 100ZM76.500 82L78.500 66L80 66.200L78.500 82.400Z"),
        ("4C5C53", "M69.500 88L77.500 89.200L77.300 90.400L69.300 89.200ZM69.200 91.400L77.200 92.600L77 93.800L69 92.600Z"),
        ("F0A63A", "M70 85a1.100 1.100 0 1 0 2.200 0a1.100 1.100 0 1 0-2.200 0Z"),
    ];

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        [new(Finger, 60, 60, (canvas, room, _) => DrawHand(canvas, room)), new(Lucy, 176, 176, (canvas, room, _) => DrawPortrait(canvas, room))];

    private static void DrawHand(SKCanvas canvas, SKRect room)
    {
        Draw(canvas, room, Hand + "M40 86L80 86L80 96L40 96Z", Palette.Ink, outline: 7f);
        Draw(canvas, room, Hand, Palette.Bone);
        Draw(canvas, room, "M52 40L52 52M64 43L64 54M75 47L75 56", Palette.Faint, outline: 2.5f);
        Draw(canvas, room, "M40 87L80 87L80 96L40 96Z", Palette.Signal);
    }

    private static void DrawPortrait(SKCanvas canvas, SKRect room)
    {
        foreach ((_, string path) in portrait)
        {
            Draw(canvas, room, path, Palette.Ink, outline: 2f);
        }

        foreach ((string color, string path) in portrait)
        {
            Draw(canvas, room, path, SKColor.Parse(color));
        }
    }

    private static void Draw(SKCanvas canvas, SKRect room, string path, SKColor color, float outline = 0f)
    {
        using SKPath shape = SKPath.ParseSvgPathData(path);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = color,
            IsStroke = outline > 0f,
            StrokeWidth = outline,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.Save();
        canvas.Translate(room.Left, room.Top);
        canvas.Scale(room.Width / 100f, room.Height / 100f);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }
}
