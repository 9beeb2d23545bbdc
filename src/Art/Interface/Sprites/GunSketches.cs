/*
 * Makes a coloured card and a white silhouette for each gun in its table whose name is not among
 * the picture names of Guns.All. All names both recipes through GunSprites, so they are found
 * under the same names as pictures drawn from models. DrawSilhouette paints the parts straight
 * onto the canvas, outlines first and fills second. DrawCard queues the same parts on an IconPen,
 * with the row's paint letters and fine lines, and the pen draws them all at the end.
 */
using SableFen.Art.Weapons;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>
/// Drawings for the guns that have no <see cref="GunDesign"/> yet, on a board of 120 x 38 with the muzzle to the left.
/// A gun's row goes when its design comes, and this file with the last row.
/// </summary>
public static class GunSketches
{
    /// <summary>
    /// Width and Height are the units of the path data and the silhouette's size, while Scale
    /// serves only the card. The card's 146 x 52 matches the cards that GunSprites makes.
    /// </summary>
    private const float Width = 120f,
        Height = 38f,
        Scale = 2.4f;

    private const string Grip = "M78 19H87L91 34H82Z";
    /// <summary>
    /// The inner rectangle runs the other way round from the outer one. That keeps the hole open on
    /// the card too, where the pen leaves paths on Skia's default winding rule.
    /// </summary>
    private const string Guard = "M70 19H79V25H70ZM72 20.6V23.4H77V20.6Z";
    private const string SolidStock = "M88 12L116 13L118 27H113L98 21H88Z";
    private const string WireStock = "M90 11H117V28H112V15.5L104 16L92 20V16L100 15H90Z";
    private const string Receiver = "M54 10H92V20H54Z";
    private const string CurvedClip = "M58 20H67L62 35L53 33Z";

    /// <summary>A letter for the paint of each part, fine lines that only large pictures show, and the parts.</summary>
    private static readonly Dictionary<string, (string Paints, string Lines, string[] Parts)> guns = new()
    {
        ["FlameThrower"] = (
            "sgsrg",
            "M60 12H90M64 27H92",
            ["M8 11H60V15H8ZM2 9H10V17H2Z", "M14 17H44V19H14Z", "M54 9H96V19H54Z", "M56 21H96A4 4 0 0 1 96 33H56A4 4 0 0 1 56 21Z", "M98 11H112V28H106V16H98Z"]
        ),
        ["Sniper"] = (
            "gccsgggcg",
            "M58 12.5H80M56 5H80",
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
            ]
        ),
        ["Mc Milan CS5"] = (
            "ggogsgggo",
            "M58 12.5H80M56 5H76",
            [
                "M8 13H58V15.5H8ZM2 12H10V16.5H2Z",
                "M34 11.5H58V18.5H34Z",
                Receiver,
                "M52 3H80V7.5H52ZM57 7H60V10H57ZM73 7H76V10H73Z",
                "M60 20H69V29H60Z",
                Grip,
                Guard,
                SolidStock,
            ]
        ),
        ["M249"] = (
            "gogogggg",
            "M56 11H88M58 26H70M58 30H70",
            ["M4 12.5H36V15H4Z", "M32 10.5H58V18H32Z", "M52 8H94V20H52Z", "M54 21H74V35H54Z", Grip, SolidStock, "M18 16H21L14 34H11Z", "M58 4H72V6H58Z"]
        ),
        ["MGL"] = ("gogggw", "M50 9H68M50 14H68M50 19H68", ["M14 9H48V17H14Z", "M46 5H72V23H46Z", "M70 9H90V18H70Z", "M24 18H31V29H24Z", Grip, SolidStock]),
        ["Minigun"] = (
            "ssggo",
            "M60 10H88M60 16H88M66 27H80",
            [
                "M2 8H58V10.5H2ZM2 12H58V14.5H2ZM2 16H58V18.5H2ZM10 6H14V20H10ZM40 6H44V20H40Z",
                "M56 5H92V22H56Z",
                "M92 9H110V13H106V24H102V13H92Z",
                "M62 22H84V35H62Z",
            ]
        ),
        ["AC12"] = (
            "gggwgg",
            "M58 12.5H74M62 29A4 4 0 1 0 70 29",
            ["M10 10H56V14.5H10ZM20 15.5H56V18.5H20Z", Receiver, "M66 21A8 8 0 1 0 66 37A8 8 0 1 0 66 21Z", Grip, WireStock]
        ),
        ["Laser"] = (
            "rsggggg",
            "M54 11H88M54 15H80",
            ["M6 11H16V19H6ZM16 13H52V17H16ZM24 10H27V20H24ZM32 10H35V20H32ZM40 10H43V20H40Z", "M50 7H94V21H50Z", "M58 21H70V30H58Z", Grip, SolidStock]
        ),
        ["Sound Breaker"] = (
            "csggggw",
            "M54 12H88M6 9V19M12 10V18",
            ["M2 4L22 9V19L2 24Z", "M22 10H54V18H22ZM28 7H31V21H28ZM36 7H39V21H36Z", "M52 8H94V21H52Z", "M60 21H72V31H60Z", Grip, SolidStock]
        ),
        ["Crossbow 001"] = (
            "wgbwg",
            "M30 15H86",
            [
                "M18 13H96V17H18Z",
                "M22 2C12 8 12 22 22 28L25 26C18 20 18 10 25 4Z",
                "M24 4L62 14.4V15.6L24 26L23 25L56 15L23 5Z",
                "M88 12L114 13L116 26H111L98 19H88Z",
                "M72 17H80L83 30H75Z",
            ]
        ),
    };

    /// <summary>
    /// Names are compared exactly, case included. Once a design lists "MGL" in its PictureNames,
    /// both recipes for that gun drop out here, and GunSprites makes "gun.MGL" and "silhouette.MGL"
    /// from the model instead.
    /// </summary>
    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        guns
            .Keys.Except(Guns.All.SelectMany(gun => gun.PictureNames))
            .SelectMany(gun =>
                (SpriteRecipe[])
                    [
                        new(GunSprites.SpriteName(gun), 146, 52, (canvas, room, _) => DrawCard(gun, canvas, room)),
                        new(GunSprites.SilhouetteName(gun), Width, Height, (canvas, room, _) => DrawSilhouette(guns[gun].Parts, canvas, room)),
                    ]
            );

    private static void DrawSilhouette(string[] parts, SKCanvas canvas, SKRect room)
    {
        canvas.Scale(room.Width / Width, room.Height / Height);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Palette.Ink.WithAlpha(150),
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 2.4f,
        };
        // Parsed once into an array, since the second loop relies on the fill rule that the first
        // one sets.
        SKPath[] paths = [.. parts.Select(SKPath.ParseSvgPathData)];
        foreach (SKPath path in paths)
        {
            // Overlaps within one string drop out too: the Minigun's bands at x 10 and 40 leave
            // gaps where they cross the barrels, although the card, with the winding rule, fills
            // them.
            path.FillType = SKPathFillType.EvenOdd;
            canvas.DrawPath(path, paint);
        }

        (paint.Color, paint.Style) = (SKColors.White, SKPaintStyle.Fill);
        foreach (SKPath path in paths)
        {
            canvas.DrawPath(path, paint);
            path.Dispose();
        }
    }

    private static void DrawCard(string gun, SKCanvas canvas, SKRect room)
    {
        var pen = new IconPen { ContourWidth = 7 };
        // Part and Mark apply the pen's transform when they are called, not when the pen draws, so
        // this has to come before them.
        pen.Mirror(Scale);
        (string paints, string lines, string[] parts) = guns[gun];
        for (int i = 0; i < parts.Length; i++)
        {
            // Letters and parts are paired by index, so a part inserted in the middle shifts the
            // paint of those behind it unless its letter goes in too. A part without a letter gets
            // gun metal. Later parts cover earlier ones: the MGL's olive second part hides the
            // barrel's end from x 46 to 48.
            pen.Part(PaintOf(i < paints.Length ? paints[i] : 'g'), parts[i], edge: 2.6f);
        }

        // A fine mark is left out when the room is less than 44 high, but it still counts towards
        // the extent that the pen fits to the room.
        pen.Mark(Palette.Ink.WithAlpha(150), 1.8f, lines, fine: true);
        pen.Draw(canvas, room);
    }

    /// <summary>
    /// 'g' has no arm and falls through to GunMetal, as does an unknown letter, so a mistyped one
    /// shows as gun metal and does not throw.
    /// </summary>
    private static IconPaint PaintOf(char letter) =>
        letter switch
        {
            's' => IconPaint.Steel,
            'w' => IconPaint.Wood,
            'o' => IconPaint.Olive,
            'c' => IconPaint.Canvas,
            'b' => IconPaint.Bone,
            'r' => IconPaint.Signal,
            _ => IconPaint.GunMetal,
        };
}
