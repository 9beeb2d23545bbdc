/*
 * Turns a table of SVG path strings, keyed by gun name, into one interface sprite per gun. All
 * pairs each entry with a sprite name and a callback, and the strings are parsed only when that
 * callback runs Draw. Draw passes over the same paths twice: translucent ink outlines first, then
 * opaque white fills that hide the inner half of the outlines and the seams between parts. PartsOf
 * gives other code in the assembly the strings of one gun.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>Flat side views of the guns for the battle's display, muzzle to the left, drawn white on a board of 120 x 38.</summary>
public static class GunSilhouettes
{
    /// <summary>
    /// The path data below is in these units, and the recipes take them as their size. Draw divides
    /// the room by them, so changing one alone stretches the guns.
    /// </summary>
    private const float Width = 120f;
    private const float Height = 38f;

    private const string Grip = "M78 19H87L91 34H82Z";
    /// <summary>
    /// The second rectangle becomes a hole by the even-odd rule. It is 2.8 high and the outline
    /// takes 1.2 from either side, so 0.4 stays clear.
    /// </summary>
    private const string Guard = "M70 19H79V25H70ZM72 20.6V23.4H77V20.6Z";
    private const string SolidStock = "M88 12L116 13L118 27H113L98 21H88Z";
    private const string WireStock = "M90 11H117V28H112V15.5L104 16L92 20V16L100 15H90Z";
    private const string Receiver = "M54 10H92V20H54Z";
    private const string CurvedClip = "M58 20H67L62 35L53 33Z";

    /// <summary>
    /// Shapes that overlap within one string cut each other out, while separate strings merge: the
    /// Laser's bars at x 24, 32 and 40 leave gaps where they cross the barrel at y 13 to 17. Arc
    /// radii too small for their span grow to fit, so the FlameThrower's arcs of radius 4 across 12
    /// units come out with radius 6.
    /// </summary>
    private static readonly Dictionary<string, string[]> guns = new()
    {
        ["M1911"] = ["M42 9H84V17H82L90 32L80 34L74 19H44V15H42Z", "M64 19H75V25H64ZM66 20.6V23.4H73V20.6Z"],
        ["Magnum"] = ["M30 10H64V15H30ZM34 16H64V18H34Z", "M62 8H78V20H62Z", "M76 9H84L92 17L98 32L87 35L80 20H76Z", "M68 20H79V26H68ZM70 21.6V24.4H77V21.6Z"],
        ["MP5"] = [Receiver, "M30 12H56V18H30ZM20 13.5H30V16H20Z", "M36 6H39V12H36Z", CurvedClip, Grip, Guard, WireStock],
        ["Watch MP5"] = [Receiver, "M30 12H56V18H30ZM14 12.5H30V17H14Z", "M36 6H39V12H36Z", CurvedClip, Grip, Guard, WireStock],
        ["P90"] = ["M38 8H84V12H38Z", "M34 12H88L112 14V30H92L82 22H70L66 31H56L54 22H38Z", "M26 13.5H34V16.5H26Z", "M48 3H66V8H48Z"],
        ["XM1014"] = ["M4 11H58V14H4ZM14 15H58V18.5H14Z", "M30 14.5H52V20.5H30Z", Receiver, Grip, Guard, SolidStock],
        ["M3S90"] = ["M6 11H58V14H6ZM16 15H58V18H16Z", "M32 14H50V21H32Z", Receiver, Grip, Guard, SolidStock],
        ["AK47"] = ["M4 12.5H34V15H4ZM8 7H11V13H8Z", "M30 10.5H56V17.5H30Z", Receiver, "M57 20H67L66 27L57 36L49 32L56 26Z", Grip, Guard, SolidStock],
        ["FlameThrower"] =
        [
            "M8 11H60V15H8ZM2 9H10V17H2Z",
            "M14 17H44V19H14Z",
            "M54 9H96V19H54Z",
            "M56 21H96A4 4 0 0 1 96 33H56A4 4 0 0 1 56 21Z",
            "M98 11H112V28H106V16H98Z",
        ],
        ["Sniper"] =
        [
            "M0 13H60V15.5H0Z",
            "M42 12H62V18H42Z",
            Receiver,
            "M52 3H84V7.5H52ZM58 7H61V10H58ZM76 7H79V10H76Z",
            "M60 20H68V27H60Z",
            Grip,
            Guard,
            SolidStock,
            "M28 16H30L24 32H21Z",
        ],
        ["Mc Milan CS5"] =
        [
            "M8 13H58V15.5H8ZM2 12H10V16.5H2Z",
            "M34 11.5H58V18.5H34Z",
            Receiver,
            "M52 3H80V7.5H52ZM57 7H60V10H57ZM73 7H76V10H73Z",
            "M60 20H69V29H60Z",
            Grip,
            Guard,
            SolidStock,
        ],
        ["M249"] = ["M4 12.5H36V15H4Z", "M32 10.5H58V18H32Z", "M52 8H94V20H52Z", "M54 21H74V35H54Z", Grip, SolidStock, "M18 16H21L14 34H11Z", "M58 4H72V6H58Z"],
        ["MGL"] = ["M14 9H48V17H14Z", "M46 5H72V23H46Z", "M70 9H90V18H70Z", "M24 18H31V29H24Z", Grip, SolidStock],
        ["Minigun"] =
        [
            "M2 8H58V10.5H2ZM2 12H58V14.5H2ZM2 16H58V18.5H2ZM10 6H14V20H10ZM40 6H44V20H40Z",
            "M56 5H92V22H56Z",
            "M92 9H110V13H106V24H102V13H92Z",
            "M62 22H84V35H62Z",
        ],
        ["AC12"] = ["M10 10H56V14.5H10ZM20 15.5H56V18.5H20Z", Receiver, "M66 21A8 8 0 1 0 66 37A8 8 0 1 0 66 21Z", Grip, WireStock],
        ["Laser"] = ["M6 11H16V19H6ZM16 13H52V17H16ZM24 10H27V20H24ZM32 10H35V20H32ZM40 10H43V20H40Z", "M50 7H94V21H50Z", "M58 21H70V30H58Z", Grip, SolidStock],
        ["Sound Breaker"] = ["M2 4L22 9V19L2 24Z", "M22 10H54V18H22ZM28 7H31V21H28ZM36 7H39V21H36Z", "M52 8H94V21H52Z", "M60 21H72V31H60Z", Grip, SolidStock],
        ["Crossbow 001"] =
        [
            "M18 13H96V17H18Z",
            "M22 2C12 8 12 22 22 28L25 26C18 20 18 10 25 4Z",
            "M24 4L62 14.4V15.6L24 26L23 25L56 15L23 5Z",
            "M88 12L114 13L116 26H111L98 19H88Z",
            "M72 17H80L83 30H75Z",
        ],
    };

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        from gun in guns
        select new SpriteRecipe(SpriteName(gun.Key), Width, Height, (canvas, room, _) => Draw(gun.Value, canvas, room));

    /// <param name="gun">The name that all files of a gun bear.</param>
    public static string SpriteName(string gun) => $"silhouette.{gun}";

    /// <summary>
    /// Returns the table's own array, so writing to it would change the sprite. An unknown name
    /// throws KeyNotFoundException.
    /// </summary>
    internal static string[] PartsOf(string gun) => guns[gun];

    private static void Draw(string[] parts, SKCanvas canvas, SKRect room)
    {
        canvas.Scale(room.Width / Width, room.Height / Height);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Palette.Ink.WithAlpha(150),
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 2.4f,
        };
        // An array, because both loops need the same path objects: a lazy query would parse again
        // in the second loop and lose the fill rule set in the first.
        SKPath[] paths = [.. parts.Select(SKPath.ParseSvgPathData)];
        foreach (SKPath path in paths)
        {
            path.FillType = SKPathFillType.EvenOdd;
            // Every outline has to be down before the first fill, or a later part's outline would
            // cross its neighbour's white.
            canvas.DrawPath(path, paint);
        }

        // Replaces the alpha of 150 as well, so the fills are opaque and cover the ink beneath
        // them.
        paint.Color = SKColors.White;
        paint.Style = SKPaintStyle.Fill;
        foreach (SKPath path in paths)
        {
            canvas.DrawPath(path, paint);
            path.Dispose();
        }
    }
}
