/*
 * Paints the face texture one half at a time and lays it over a skin material. On picks the spot
 * on the head, at the height of the eye slits that DrownedBody carves, and Prepare readies the
 * texture ahead of use.
 */
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>Bruised lids, blue lips, marbled cheeks, and harbour water that still runs out of him. The origin lies between the eyes.</summary>
internal static class DrownedFace
{
    public static void Prepare() => texture.Prepare();

    private static readonly Texture texture = FaceCanvas.Paint(PaintHalf);

    public static Material On(Material skin) => skin.WithFace(texture, new(0, 1.564f, 0.04f), FaceCanvas.Metres);

    /// <summary>
    /// Coordinates agree with millimetres on the sculpted head: 41 across is the eye slit at 0.041,
    /// and -82 is near the mouth, 0.080 below. Move one and the other must follow.
    /// </summary>
    private static void PaintHalf(FaceCanvas face, float side)
    {
        face.Spot(41, -2, 30, 21, 0xC01C1626, blur: 6);
        face.Spot(41, 0, 23, 11, 0xE00C0A10, blur: 2);
        face.Stroke("M10 14 Q36 34 72 22", 6, 0x98101612, blur: 2);
        face.Stroke("M18 -18 Q42 -36 70 -16", 2.2f, 0xB0141420, blur: 0.8f);
        face.Stroke("M5 16 Q9 30 5 46", 2, 0xA0101612, blur: 0.8f);
        face.Stroke("M22 -36 Q52 -54 54 -98", 3.4f, 0xB0101416, blur: 1.4f);
        face.Spot(11, -46, 6, 5, 0xF0060808, blur: 1);
        face.Spot(0, -82, 50, 32, 0x901A1830, blur: 6);
        face.Stroke("M98 -8 L84 -28 L80 -46 L66 -56 M84 -28 L70 -34 M80 -46 L90 -66 L82 -84", 1.8f, 0xB0101C2C, blur: 0.6f);
        // Veins, a raw patch and the water runs differ by side, so the face does not look
        // mirrored.
        if (side > 0)
        {
            face.Stroke("M62 82 L48 66 L44 50 L30 42 M48 66 L30 70 L20 84", 1.8f, 0xB0101C2C, blur: 0.6f);
            face.Stroke("M34 -10 Q31 -34 38 -60 M30 -100 Q34 -116 29 -132", 4.5f, 0xD00C140C, blur: 0.8f);
        }
        else
        {
            face.Fill("M22 76 L44 82 L62 64 L54 48 L36 56 Z", 0xC0482028, blur: 0.8f);
            face.Stroke("M52 -10 Q56 -26 53 -42 M14 -104 Q10 -118 15 -128", 3.5f, 0xD00C140C, blur: 0.8f);
        }
    }
}
