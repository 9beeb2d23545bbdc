/*
 * Turns a table of SVG path texts into white sprites for the interface atlas. All yields one
 * recipe for each key of Paths, named by SpriteName, and the recipe's callback runs Draw with a
 * canvas and a room. Draw looks the entry up, scales the board to the room, fills the solid half
 * and then strokes the line half. A new entry in Paths is therefore enough to get a new sprite,
 * while renaming a key also changes the name under which its sprite is found.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>
/// Plain signs in one colour: for buttons, states, gun values and gun parts. They are drawn white on a
/// board of 48 x 48 and take their colour when used. Items have icons, actions have symbols.
/// </summary>
public static class Symbols
{
    /// <summary>
    /// Width and height of each recipe. It is half the board, so in a room of this size a line of 5
    /// comes out 2.5 wide.
    /// </summary>
    public const float Size = 24;

    /// <summary>
    /// Side of the square on which the path texts are written. Draw divides by it, so another value
    /// would rescale each symbol, strokes included.
    /// </summary>
    private const float Board = 48;
    /// <summary>
    /// In board units. Half of it falls on either side of the path, so a drawn line needs 2.5 units
    /// of room: the loop of "unlimited" comes as near as x = 4 and its edge reaches 1.5.
    /// </summary>
    private const float Line = 5;

    /// <summary>Filled shape, then drawn lines; either may be empty.</summary>
    private static readonly Dictionary<string, (string Solid, string Lines)> Paths = new()
    {
        ["lock"] = ("M9 21H39V43H9Z", "M15 21V14C15 3 33 3 33 14V21"),
        ["close"] = ("", "M11 11L37 37M37 11L11 37"),
        ["back"] = ("", "M22 10L8 24L22 38M9 24H41"),
        ["arrow"] = ("", "M17 9L32 24L17 39"),
        ["arrow.left"] = ("", "M31 9L16 24L31 39"),
        ["plus"] = ("", "M24 9V39M9 24H39"),
        ["check"] = ("", "M8 25L19 36L40 12"),
        ["info"] = ("M21 5H27V12H21ZM21 18H27V43H21Z", ""),
        ["warning"] = ("M24 5L45 42H3ZM21.5 17L22.5 30H25.5L26.5 17ZM22 33V38H26V33Z", ""),
        ["settings"] = ("", "M6 14H42M6 34H42M31 7V21M16 27V41"),
        ["shop"] = ("", "M6 10L6 38M42 10V38M6 16H42M6 31H42M14 16V10M24 16V10M34 16V10M14 31V25M24 31V25M34 31V25"),
        ["bank"] = ("M24 4L44 16H4ZM6 37H42V43H6Z", "M12 21V33M24 21V33M36 21V33"),
        ["quests"] = ("M17 3H31V11H17Z", "M12 8H8V43H40V8H36M15 20H33M15 28H33M15 36H26"),
        ["loadout"] = ("", "M14 16V11C14 3 34 3 34 11V16M8 17H40V43H8ZM8 29H18M30 29H40M18 25V34H30V25Z"),
        ["damage"] = ("M24 2L29 15L42 9L35 21L47 25L35 29L41 41L29 35L24 47L19 35L7 41L13 29L1 25L13 21L6 9L19 15Z", ""),
        ["accuracy"] = ("M24 20A4 4 0 1 0 24 28A4 4 0 1 0 24 20Z", "M24 10A14 14 0 1 0 24 38A14 14 0 1 0 24 10ZM24 3V13M24 35V45M3 24H13M35 24H45"),
        ["magazine"] = ("M13 4H33V20C33 29 35 35 39 40L24 46C17 38 13 29 13 20Z", ""),
        ["fireRate"] = (
            "M5 40V20C5 14 7 10 10 6C13 10 15 14 15 20V40ZM19 40V20C19 14 21 10 24 6C27 10 29 14 29 20V40ZM33 40V20C33 14 35 10 38 6C41 10 43 14 43 20V40Z",
            ""
        ),
        ["stability"] = ("M21 5H27V34H21Z", "M8 41H40M24 30L11 41M24 30L37 41M13 10H35"),
        ["barrel"] = ("M3 12H20V36H3ZM20 18H38V30H20ZM38 14H46V34H38Z", ""),
        ["muzzle"] = ("M3 17H24V31H3ZM24 12H44V36H24ZM28 17V31H31V17ZM35 17V31H38V17Z", ""),
        ["body"] = ("M3 13H45V27H36L33 31H25L23 27H3ZM28 17H39V22H28Z", ""),
        ["sight"] = ("M3 14H13L17 17H31L35 12H45V32H35L31 27H17L13 30H3ZM17 31H22V36H17ZM28 31H33V36H28ZM10 37H40V42H10Z", ""),
        ["stock"] = ("M3 16L32 13H45V23H33L29 27L14 29L3 38Z", ""),
        ["grip"] = ("M14 4H40L37 11L33 13L35 19L31 21L33 27L29 29L31 35L28 44H9L13 24Z", ""),
        ["trigger"] = ("", "M6 10H42M12 10C10 38 40 38 38 10M26 10C23 17 24 21 28 25"),
        ["target"] = ("M24 19A5 5 0 1 0 24 29A5 5 0 1 0 24 19Z", "M24 6A18 18 0 1 0 24 42A18 18 0 1 0 24 6Z"),
        ["gun"] = ("M2 16H46V23H31V27H23L20 39H11L14 27L2 29Z", ""),
        ["pause"] = ("M12 9H20V39H12ZM28 9H36V39H28Z", ""),
        ["repeat"] = ("M33 3L44 12L33 21ZM15 27L4 36L15 45Z", "M36 12H9V22M12 36H39V26"),
        ["unlimited"] = ("", "M24 24C18 13 4 12 4 24C4 36 18 35 24 24C30 13 44 12 44 24C44 36 30 35 24 24Z"),
        ["turn"] = ("M3 22L17 10V34Z", "M15 22H30C46 22 46 41 31 41H24"),
        ["run"] = (
            "M29.9 3.5A4.5 4.5 0 1 0 29.9 12.5A4.5 4.5 0 1 0 29.9 3.5Z",
            "M26.8 15.7L21.6 27.4M26.8 15.7L17.7 15.7L12.5 22.2M26.8 16.4L32 22.2L38.5 20.9M21.6 27.4L30 32L28 43M21.6 27.4L17.7 35.9L7.9 36.5"
        ),
        ["rage"] = (
            "M24 2C28 12 40 18 40 31C40 40 33 46 24 46C15 46 8 40 8 31C8 25 11 20 15 16C16 21 18 23 21 24C20 16 20 9 24 2ZM24 28C21 32 18 34 18 38C18 41 21 43 24 43C27 43 30 41 30 38C30 34 27 32 24 28Z",
            ""
        ),
        ["grenade"] = ("M21 17A14 14 0 1 0 21 45A14 14 0 1 0 21 17ZM15 7H28V16H15Z", "M28 9H36L42 17V27"),
        ["hat"] = ("M11 29C11 8 37 8 37 29L46 33V38H2V33Z", ""),
        ["podium"] = ("M18 8H30V42H18ZM4 20H15V42H4ZM33 27H44V42H33Z", ""),
        ["power"] = ("", "M24 4V24M14 12A16 16 0 1 0 34 12"),
        ["trophy"] = ("M13 5H35V18C35 26 30 30 27 31V37H34V43H14V37H21V31C18 30 13 26 13 18Z", "M13 11H6C6 20 9 23 15 24M35 11H42C42 20 39 23 33 24"),
        ["gift"] = ("M5 15H22V24H5ZM26 15H43V24H26ZM8 27H22V44H8ZM26 27H40V44H26Z", "M24 14C20 2 10 6 16 13M24 14C28 2 38 6 32 13"),
        ["calendar"] = ("M5 8H43V18H5ZM12 24H19V30H12ZM21 24H28V30H21ZM30 24H37V30H30ZM12 32H19V38H12ZM21 32H28V38H21Z", "M7 16V42H41V16M15 4V10M33 4V10"),
        ["depot"] = ("M9 17H17V31H9ZM20 17H28V31H20ZM31 17H39V31H31Z", "M5 9H43V39H5ZM10 44H38"),
        ["crate"] = ("", "M7 9H41V41H7ZM7 9L41 41M41 9L7 41"),
        ["tag"] = ("M4 4H23L45 26L26 45L4 23ZM14 10A4 4 0 1 0 14 18A4 4 0 1 0 14 10Z", ""),
        ["video"] = ("M4 9H44V39H4ZM19 16V32L33 24Z", ""),
        ["flag"] = ("M13 6H42L34 16L42 26H13Z", "M10 4V45"),
        ["ticket"] = ("M3 11H45V19A5 5 0 0 0 45 29V37H3V29A5 5 0 0 0 3 19ZM15 15V33H18V15Z", ""),
        ["versus"] = ("", "M7 7L41 41M41 7L7 41M7 29L19 41M41 29L29 41"),
        ["endless"] = ("", "M24 24C18 13 5 14 5 24C5 34 18 35 24 24C30 13 43 14 43 24C43 34 30 35 24 24Z"),
        ["scan"] = ("M24 15L34 20V30L24 35L14 30V20Z", "M6 16V6H16M32 6H42V16M42 32V42H32M16 42H6V32"),
        ["shield"] = ("M24 3L42 9V23C42 34 35 41 24 46C13 41 6 34 6 23V9Z", ""),
        ["download"] = ("", "M24 5V30M13 20L24 31L35 20M8 41H40"),
        ["health"] = ("M18 5H30V18H43V30H30V43H18V30H5V18H18Z", ""),
    };

    /// <summary>
    /// The query is deferred: it reads Paths when enumerated, and each callback holds its own name.
    /// The callback's third argument is ignored, as the picture depends on name and room alone.
    /// </summary>
    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        from name in Paths.Keys
        select new SpriteRecipe(SpriteName(name), Size, Size, (canvas, room, _) => Draw(name, canvas, room));

    /// <summary>
    /// Both the recipes and any lookup should get the name here, so that the prefix stays in one
    /// place: "arrow.left" becomes "symbol.arrow.left". It does not check that Paths has such a
    /// symbol.
    /// </summary>
    public static string SpriteName(string symbol) => $"symbol.{symbol}";

    private static void Draw(string name, SKCanvas canvas, SKRect room)
    {
        // The name has to be a key of Paths; any other throws a KeyNotFoundException here.
        var (solid, lines) = Paths[name];
        // One paint serves both passes. It starts out filling, which is the default style, and is
        // switched to stroking further down, so the solid has to be drawn first.
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        // The width sets the scale of both axes, so a room should be square; 24 / 48 gives 0.5.
        // From here on, path points and stroke width count in board units.
        canvas.Scale(room.Width / Board);

        using var solidPath = SKPath.ParseSvgPathData(solid);
        // Even-odd filling turns a contour inside another into a hole, whichever way it runs, as
        // with the slots of "muzzle" or the mark in "warning". It also means that two overlapping
        // solids would cut each other open, so the pieces of one text may touch but not overlap.
        solidPath.FillType = SKPathFillType.EvenOdd;
        canvas.DrawPath(solidPath, paint);

        paint.Style = SKPaintStyle.Stroke;
        // Caps stay at the default, butt, so an open line ends exactly at its last point: the pole
        // of "flag" stops at y = 45, not at 47.5.
        paint.StrokeWidth = Line;
        using var linesPath = SKPath.ParseSvgPathData(lines);
        canvas.DrawPath(linesPath, paint);
    }
}
