using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>What death draws on every face, whatever its complexion: black sockets, a snarl's creases, burst veins.</summary>
public static class DeadFace
{
    public static Texture Texture { get; } = FaceCanvas.Paint(PaintHalf);

    /// <summary>Fits it to a head of another size than the shared skeleton's.</summary>
    /// <param name="eye">The centre of the eyeball at positive x, in the bind pose.</param>
    public static Material On(Material skin, Vector3 eye)
    {
        Vector3 usual = HeadShapes.EyeAt(1);
        float scale = eye.X / usual.X;
        return skin.WithFace(Texture, eye + (HeadShapes.At(0, 0, 0.02f) - usual) * scale, FaceCanvas.Metres * scale);
    }

    private static void PaintHalf(FaceCanvas face, float side)
    {
        face.Spot(32, -6, 22, 17, 0xB81E1216, blur: 5);
        face.Spot(31, -4, 15, 9, 0xC0140808, blur: 2);
        face.Spot(52, -54, 12, 22, 0x70201A1C, blur: 7);
        face.Spot(64, 26, 8, 18, 0x48201A1C, blur: 6);
        face.Stroke("M8 9 Q28 22 52 14", 5, 0xA0181210, blur: 1.6f);
        face.Stroke("M15 -17 Q32 -29 52 -16", 1.6f, 0x90201014, blur: 0.7f);
        face.Stroke("M4 8 Q7 20 4 32", 1.5f, 0xA01C1412, blur: 0.6f);
        face.Stroke("M17 -30 Q33 -46 35 -80", 2.4f, 0xA01C1210, blur: 1.1f);
        face.Spot(9, -36, 5, 3.4f, 0xE0100606, blur: 1);
        face.Spot(0, -74, 26, 24, 0x701C0A0C, blur: 4);
        for (int line = 0; line < 3; line++)
        {
            int y = 34 + line * 10;
            face.Stroke(FormattableString.Invariant($"M2 {y} Q22 {y + 5 + side} {46 - line * 4} {y - 1}"), 1.3f, 0x701C1412, blur: 0.6f);
        }

        if (side > 0)
        {
            face.Stroke("M62 56 L52 47 L49 36 L41 29 M52 47 L40 52 L33 63 M49 36 L57 24", 1.3f, 0x98242438, blur: 0.5f);
            face.Stroke("M27 -13 Q25 -34 30 -56 M38 -14 Q40 -26 39 -36", 2.6f, 0xD02A0808, blur: 0.5f);
        }
        else
        {
            face.Stroke("M64 -70 L53 -56 L50 -42 L41 -31 M53 -56 L42 -60 M50 -42 L59 -30", 1.3f, 0x98242438, blur: 0.5f);
            face.Fill("M14 68 Q30 50 38 26 Q26 46 14 68", 0xE0380A0A, blur: 0.6f);
        }
    }
}
