using System.Numerics;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>
/// What walkers look like while a live event paints them. Their bodies carry their colours in the vertices, so a skin is a
/// whole material: a painted face, another dye for the clothes, and rime. They are found by name, as downloads are.
/// </summary>
public static class EventSkins
{
    private static readonly Dictionary<string, Material> all = new()
    {
        ["BonePaint"] = Skin(FaceCanvas.Paint(PaintSkull), new Vector3(0.42f, 0.36f, 0.46f)),
        ["Frostbite"] = Skin(FaceCanvas.Paint(PaintFrost), new Vector3(0.62f, 0.80f, 1.05f)).With("frozen", 0.5f),
    };

    [AssetFolder("DataEvents/Skins/")]
    private static Material? SkinAt(string name) => all.GetValueOrDefault(name);

    private static Material Skin(Texture face, Vector3 dye) => FaceCanvas.Apply(Patterns.Painted().With("cloth", Color.Of(dye)), face);

    /// <summary>White clay with a skull drawn into it, as for a carnival.</summary>
    private static void PaintSkull(FaceCanvas face, float side)
    {
        face.Fill("M0 86 Q62 84 68 20 Q70 -22 54 -52 Q40 -96 0 -104 Z", 0xE6D9D2C2, blur: 3);
        for (int petal = 0; petal < 9; petal++)
        {
            (float sin, float cos) = MathF.SinCos(petal * MathF.Tau / 9);
            face.Spot(32 + cos * 21, -4 + sin * 18, 6.5f, 6, petal % 2 == 0 ? 0xF0C2420E : 0xF01B6E78, blur: 0.6f);
        }

        face.Spot(32, -4, 20, 16.5f, 0xF8100C10, blur: 1);
        face.Fill("M0 -22 Q13 -34 10 -45 Q4 -48 0 -40 Z", 0xF8100C10, blur: 0.6f);
        face.Stroke("M0 -74 Q30 -72 56 -58", 2.6f, 0xF0100C10, blur: 0.5f);
        for (int tooth = 0; tooth < 6; tooth++)
        {
            float x = tooth * 9f,
                y = -74 + x * x * 0.005f;
            face.Stroke(FormattableString.Invariant($"M{x} {y + 9} L{x} {y - 9}"), 2, 0xE0100C10, blur: 0.5f);
        }

        face.Stroke("M0 66 Q9 52 0 38 M14 58 Q28 62 40 50", 2.4f, side > 0 ? 0xE0C2420E : 0xE01B6E78, blur: 0.6f);
        face.Stroke("M50 -30 Q62 -26 62 -12", 2.2f, 0xD01B6E78, blur: 0.6f);
    }

    /// <summary>Blue lips, black sockets, and rime where breath and tears froze.</summary>
    private static void PaintFrost(FaceCanvas face, float side)
    {
        face.Spot(0, -8, 70, 96, 0x987FA6CC, blur: 10);
        face.Spot(32, -5, 20, 15, 0xD0101828, blur: 4);
        face.Spot(0, -74, 27, 10, 0xC0203050, blur: 3);
        face.Spot(7, -38, 6, 4, 0xD0101828, blur: 1.5f);
        face.Stroke("M12 14 Q30 26 54 15", 6, 0xF0E8F4FF, blur: 1.2f);
        for (int icicle = 0; icicle < 5; icicle++)
        {
            float x = 16 + icicle * 8.5f,
                length = 16 + (icicle * 7 + (side > 0 ? 3 : 0)) % 13;
            face.Stroke(FormattableString.Invariant($"M{x} -18 L{x + 1} {-18 - length}"), 2.2f, 0xD0E8F4FF, blur: 0.6f);
        }

        face.Stroke("M2 -86 Q16 -92 28 -84 M6 -92 L7 -108 M16 -94 L17 -112 M26 -90 L27 -102", 3, 0xE0E8F4FF, blur: 0.8f);
        face.Stroke("M66 -50 L52 -38 L50 -24 M52 -38 L40 -42 M64 40 L50 44 L40 56", 1.6f, 0xB0D0E8FF, blur: 0.5f);
    }
}
