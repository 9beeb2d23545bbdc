using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>Side views of all guns for cards and lists, muzzle to the right. Their outlines are those of the battle's display.</summary>
public static class GunSprites
{
    private const float Scale = 2.4f;

    /// <summary>A letter for the paint of each part of the outline, and fine lines that only large pictures show.</summary>
    private static readonly Dictionary<string, (string Paints, string Lines)> guns = new()
    {
        ["M1911"] = ("sg", "M44 11.5H80M66 10V15M69 10V15M72 10V15M78 21L86 31M82 20L87 28"),
        ["Magnum"] = ("sswg", "M32 12.5H60M64 11V18M68 10V19M72 11V18M84 12L94 29"),
        ["MP5"] = ("ggggggg", "M34 14.5H52M58 12.5H74M58 23L56 33M62 23L60 34"),
        ["Watch MP5"] = ("gcggggc", "M34 14.5H52M58 12.5H74M58 23L56 33M62 23L60 34"),
        ["P90"] = ("gogg", "M40 10H82M44 16H70M90 19H106M96 24H108"),
        ["XM1014"] = ("gogggo", "M34 16V19M38 16V19M42 16V19M46 16V19M58 12.5H74"),
        ["M3S90"] = ("swgwgw", "M36 15.5V19.5M40 15.5V19.5M44 15.5V19.5M48 15.5V19.5M58 12.5H74"),
        ["AK47"] = ("gwggwgw", "M34 14H52M58 12.5H74M55 25L61 31M60 22L64 28"),
        ["FlameThrower"] = ("sgsrg", "M60 12H90M64 27H92"),
        ["Sniper"] = ("gccsgggcg", "M58 12.5H80M56 5H80"),
        ["Mc Milan CS5"] = ("ggogsgggo", "M58 12.5H80M56 5H76"),
        ["M249"] = ("gogogggg", "M56 11H88M58 26H70M58 30H70"),
        ["MGL"] = ("gogggw", "M50 9H68M50 14H68M50 19H68"),
        ["Minigun"] = ("ssggo", "M60 10H88M60 16H88M66 27H80"),
        ["AC12"] = ("gggwgg", "M58 12.5H74M62 29A4 4 0 1 0 70 29"),
        ["Laser"] = ("rsggggg", "M54 11H88M54 15H80"),
        ["Sound Breaker"] = ("csggggw", "M54 12H88M6 9V19M12 10V18"),
        ["Crossbow 001"] = ("wgbwg", "M30 15H86"),
    };

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        from gun in guns.Keys
        select new SpriteRecipe(SpriteName(gun), 146, 52, (canvas, room, _) => Draw(gun, canvas, room));

    /// <param name="gun">The name that all files of a gun bear.</param>
    public static string SpriteName(string gun) => $"gun.{gun}";

    private static void Draw(string gun, SKCanvas canvas, SKRect room)
    {
        var pen = new IconPen { ContourWidth = 7 };
        pen.Mirror(Scale);
        (string paints, string lines) = guns[gun];
        string[] parts = GunSilhouettes.PartsOf(gun);
        for (int i = 0; i < parts.Length; i++)
        {
            pen.Part(PaintOf(i < paints.Length ? paints[i] : 'g'), parts[i], edge: 2.6f);
        }

        pen.Mark(Palette.Ink.WithAlpha(150), 1.8f, lines, fine: true);
        pen.Draw(canvas, room);
    }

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
