using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>What death draws on every face, whatever its complexion: black sockets, a snarl's creases, burst veins.</summary>
public static class DeadFace
{
    private static readonly Texture[][] textures =
    [
        .. Enum.GetValues<Expression>()
            .Select(expression =>
                ((bool[])[false, true]).Select(isSmooth => FaceCanvas.Paint((face, side) => PaintHalf(face, side, expression, isSmooth))).ToArray()
            ),
    ];

    /// <summary>The one for heads whose own shape says the rest.</summary>
    public static Texture Texture { get; } = Of(new Face());

    /// <summary>Painted when it is first needed.</summary>
    public static Texture Of(Face face) => textures[(int)face.Expression][face.IsSmooth ? 1 : 0];

    /// <summary>Fits it to a head of another size than the shared skeleton's.</summary>
    /// <param name="eye">The centre of the eyeball at positive x, in the bind pose.</param>
    public static Material On(Material skin, Vector3 eye)
    {
        Vector3 usual = HeadShapes.EyeAt(1);
        float scale = eye.X / usual.X;
        return skin.WithFace(Texture, eye + (HeadShapes.At(0, 0, 0.02f) - usual) * scale, FaceCanvas.Metres * scale);
    }

    private static void PaintHalf(FaceCanvas face, float side, Expression expression, bool isSmooth)
    {
        face.Spot(32, -6, 22, 17, 0xB81E1216, blur: 5);
        face.Spot(31, -4, 15, 9, 0xC0140808, blur: 2);
        face.Spot(52, -54, 12, 22, isSmooth ? 0x38201A1Cu : 0x70201A1Cu, blur: 7);
        face.Spot(64, 26, 8, 18, 0x48201A1C, blur: 6);
        face.Stroke(Brow.Of(expression).Path, isSmooth ? 3.2f : 5, 0x80181210, blur: isSmooth ? 0.9f : 1.6f);
        if (isSmooth)
        {
            face.Stroke("M16 -3 Q31 10 51 4", 2.2f, 0xD0100808, blur: 0.5f);
        }

        face.Stroke("M15 -17 Q32 -29 52 -16", 1.6f, 0x90201014, blur: 0.7f);
        face.Stroke("M4 8 Q7 20 4 32", 1.5f, 0xA01C1412, blur: 0.6f);
        face.Spot(9, -36, 5, 3.4f, 0xE0100606, blur: 1);
        PaintMouth(face, expression, isSmooth);
        if (!isSmooth && expression is not (Expression.Blank or Expression.Snarl))
        {
            for (int line = 0; line < 3; line++)
            {
                int y = 34 + line * 10;
                face.Stroke(FormattableString.Invariant($"M2 {y} Q22 {y + 5 + side} {46 - line * 4} {y - 1}"), 1.3f, 0x701C1412, blur: 0.6f);
            }
        }

        if (side > 0)
        {
            if (ExpressionShape.Of(expression).IsClosed)
            {
                face.Stroke("M19 -74 Q24 -88 20 -112", 3.6f, 0xE0380A0A, blur: 0.7f);
                face.Stroke("M13 -76 Q15 -86 12 -96", 2.2f, 0xC0380A0A, blur: 0.6f);
            }

            face.Stroke("M62 56 L52 47 L49 36 L41 29 M52 47 L40 52 L33 63 M49 36 L57 24", 1.3f, 0x98242438, blur: 0.5f);
            face.Stroke("M27 -13 Q25 -34 30 -56 M38 -14 Q40 -26 39 -36", 2.6f, 0xD02A0808, blur: 0.5f);
        }
        else
        {
            face.Stroke("M64 -70 L53 -56 L50 -42 L41 -31 M53 -56 L42 -60 M50 -42 L59 -30", 1.3f, 0x98242438, blur: 0.5f);
            face.Fill("M14 68 Q30 50 38 26 Q26 46 14 68", 0xE0380A0A, blur: 0.6f);
        }
    }

    private static void PaintMouth(FaceCanvas face, Expression expression, bool isSmooth)
    {
        switch (expression)
        {
            case Expression.Snarl:
                face.Spot(0, -74, 30, 20, 0x701C0A0C, blur: 4);
                face.Stroke("M13 -24 Q36 -38 42 -78", 3.4f, 0xC01C1210, blur: 1.2f);
                face.Stroke("M3 2 L4 16 M9 1 L11 13", 1.8f, 0xB01C1412, blur: 0.6f);
                break;
            case Expression.Scream:
                face.Spot(0, -78, 25, 30, 0x701C0A0C, blur: 4);
                face.Stroke("M16 -32 Q38 -56 32 -98", 2.4f, 0xA01C1210, blur: 1.1f);
                break;
            case Expression.Sorrow:
                face.Stroke("M0 -69 Q12 -68 24 -76", 1.5f, 0xE0140808, blur: 0.4f);
                face.Stroke("M25 -76 Q29 -84 27 -92", 2, 0x901C1210, blur: 1);
                face.Stroke("M17 -30 Q30 -44 34 -66", 1.8f, isSmooth ? 0x301C1210u : 0x701C1210u, blur: 1.2f);
                face.Stroke("M20 -18 Q23 -40 19 -60", 2.2f, 0x80181418, blur: 1.4f);
                break;
            case Expression.Blank:
                face.Stroke("M0 -69 Q12 -69 25 -70", 1.5f, 0xE0140808, blur: 0.4f);
                face.Stroke("M17 -30 Q30 -44 33 -66", 1.8f, 0x601C1210, blur: 1.4f);
                break;
            default:
                face.Spot(0, -74, 26, 24, 0x701C0A0C, blur: 4);
                face.Stroke("M17 -30 Q33 -46 35 -80", 2.4f, 0xA01C1210, blur: 1.1f);
                break;
        }
    }
}
