/*
 * Paints the dead faces and lays them on skins. There is one texture for each combination of
 * expression, marks and smoothness, kept in a flat array from which Of picks by index; On fits the
 * default one to a head of another size. PaintHalf draws one side at a time, with x counted
 * outward from the nose and y upward, and side above 0 meaning the left. It goes from sockets,
 * brows and nose to mouth, creases and blood, and PaintMarks comes last, on top of the rest. Blood
 * that crosses the middle is drawn from the left half only, using negative x.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>What death draws on every face, whatever its complexion: black sockets, a snarl's creases, burst veins.</summary>
public static class DeadFace
{
    /// <summary>
    /// The order of the three from clauses is the order Of computes its index by, so change both
    /// together. The array also has to stay above the Texture property: static initializers run
    /// from top to bottom, and that one already reads it through Of.
    /// </summary>
    private static readonly Texture[] textures =
    [
        .. from expression in Enum.GetValues<Expression>()
        from marks in Enum.GetValues<FaceMarks>()
        from isSmooth in (bool[])[false, true]
        select FaceCanvas.Paint((face, side) => PaintHalf(face, side, expression, marks, isSmooth)),
    ];

    /// <summary>The one for heads whose own shape says the rest.</summary>
    public static Texture Texture { get; } = Of(new Face());

    /// <summary>Painted when it is first needed.</summary>
    public static Texture Of(Face face) =>
        textures[((int)face.Expression * Enum.GetValues<FaceMarks>().Length + (int)face.Marks) * 2 + (face.IsSmooth ? 1 : 0)];

    /// <summary>Fits it to a head of another size than the shared skeleton's.</summary>
    /// <param name="eye">The centre of the eyeball at positive x, in the bind pose.</param>
    public static Material On(Material skin, Vector3 eye)
    {
        // The usual eye serves as the measure: its distance from the face's origin is scaled by
        // the ratio of the two x values, then added to the new eye. For the usual eye the scale is
        // 1 and the origin stays at HeadShapes.At(0, 0, 0.02f); an eye 10 % further out makes the
        // painting 10 % larger.
        Vector3 usual = HeadShapes.EyeAt(1);
        float scale = eye.X / usual.X;
        return skin.WithFace(Texture, eye + (HeadShapes.At(0, 0, 0.02f) - usual) * scale, FaceCanvas.Metres * scale);
    }

    private static void PaintHalf(FaceCanvas face, float side, Expression expression, FaceMarks marks, bool isSmooth)
    {
        // Above closed lips, black sockets and black nostrils would make an ape of him from a few metres away.
        bool isClosed = ExpressionShape.Of(expression).IsClosed;
        // The top byte is the opacity: 0x40 covers about a quarter, 0xB8 nearly three quarters.
        face.Spot(32, -6, 22, 17, isClosed ? 0x401E1216u : 0xB81E1216u, blur: 5);
        face.Spot(31, -4, 15, 9, isClosed ? 0x60140808u : 0xC0140808u, blur: 2);
        face.Spot(52, -54, 12, 22, isSmooth ? 0x38201A1Cu : 0x70201A1Cu, blur: 7);
        face.Spot(64, 26, 8, 18, 0x48201A1C, blur: 6);
        face.Stroke(Brow.Of(expression).Path, isSmooth ? 3.2f : 5, 0x80181210, blur: isSmooth ? 0.9f : 1.6f);
        if (isSmooth)
        {
            face.Stroke("M16 -3 Q31 10 51 4", 2.2f, 0xD0100808, blur: 0.5f);
        }

        face.Stroke("M15 -17 Q32 -29 52 -16", 1.6f, 0x90201014, blur: 0.7f);
        face.Stroke("M4 8 Q7 20 4 32", 1.5f, 0xA01C1412, blur: 0.6f);
        if (isClosed)
        {
            face.Stroke("M8 0 Q10 -16 15 -32", 5, 0x60201414, blur: 2.2f);
            face.Spot(6, -41, 11, 3.6f, 0x80180C0C, blur: 1.8f);
            face.Spot(8, -37, 3.4f, 1.8f, 0xD0100606, blur: 0.8f);
        }
        else
        {
            face.Spot(9, -36, 5, 3.4f, 0xE0100606, blur: 1);
        }

        PaintMouth(face, expression, isSmooth);
        if (!isSmooth && expression is not (Expression.Blank or Expression.Snarl))
        {
            for (int line = 0; line < 3; line++)
            {
                int y = 34 + line * 10;
                // With side 1 the first crease is "M2 34 Q22 40 46 33"; with side -1 its middle is
                // pulled 2 lower, so the two halves of the forehead differ. Each crease further up
                // ends 4 nearer the nose.
                face.Stroke(FormattableString.Invariant($"M2 {y} Q22 {y + 5 + side} {46 - line * 4} {y - 1}"), 1.3f, 0x701C1412, blur: 0.6f);
            }
        }

        // Closed lips means Sorrow or Blank. Beaten is left out because it brings its own
        // nosebleed, Bitten because it bleeds from the bite. Only the left half paints this, and
        // corner then chooses which end of the mouth it runs from.
        if (side > 0 && marks is not (FaceMarks.Beaten or FaceMarks.Bitten) && isClosed)
        {
            float corner = marks is FaceMarks.Gashed or FaceMarks.Veined ? 1 : -1;
            Trickle(face, 20 * corner, -73, isSmooth ? 40 : 22, 4.6f, lean: -3 * corner, 0xE0340909);
            Trickle(face, (marks is FaceMarks.Gashed or FaceMarks.Clawed ? 12 : 25) * corner, -74, isSmooth ? 12 : 31, 2.8f, lean: 2 * corner, 0xC0380A0A);
            face.Fill($"M{4 * corner} -72 Q{14 * corner} -71 {25 * corner} -72 Q{22 * corner} -80 {12 * corner} -79 Z", 0x90440C0C, blur: 1);
        }

        if (side > 0 && marks != FaceMarks.Beaten && !isClosed)
        {
            // The number is the same each time for the same face, but not unique: marks of value 3
            // on a Slack face and of value 0 on a Scream both give 6.
            MouthBlood.Paint(face, expression, (int)marks * 2 + (int)expression * 3 + (isSmooth ? 5 : 0));
        }

        PaintMarks(face, side > 0, marks, nosebleed: (int)expression * 2 + (isSmooth ? 1 : 0));
    }

    /// <summary>From one nostril more than from the other, and mostly wiped aside: even drips that end on the lips would be a box.</summary>
    private static void PaintNosebleed(FaceCanvas face, int number)
    {
        const uint Clot = 0xE0300808,
            Film = 0x88480E0C;
        // The number is twice the expression plus 1 for smooth skin, so the four variants repeat:
        // Slack (0), Scream (4) and Blank (8) share the first when not smooth.
        switch (number % 4)
        {
            case 0:
                face.Fill("M3 -42 Q16 -44 37 -55 Q46 -62 50 -60 Q38 -50 22 -42 Q34 -46 44 -46 Q26 -36 8 -38 Z", Film, blur: 1.4f);
                face.Spot(7.5f, -40, 3.6f, 2.8f, Clot, blur: 0.7f);
                Trickle(face, 10, -41, 17, 3.4f, lean: 3.5f, Clot);
                break;
            case 1:
                // Runs in two pieces that skip the lips: the first ends at x -13, y -72, and the
                // second starts at x -13, y -74. Move them together.
                Trickle(face, -8, -38, 34, 5f, lean: -5, Clot);
                Trickle(face, -13, -74, 26, 3.4f, lean: 2, Clot);
                face.Fill("M-6 -50 Q-16 -54 -19 -64 Q-20 -76 -10 -79 Q-2 -80 -1 -72 Q-8 -66 -6 -50", Film, blur: 1.5f);
                face.Spot(7, -39, 2.4f, 1.7f, Clot, blur: 0.7f);
                break;
            case 2:
                face.Fill("M-9 -40 Q4 -44 12 -39 Q16 -48 12 -55 Q3 -51 -4 -58 Q-14 -52 -9 -40", Film, blur: 1.2f);
                // The drips end at -53 and -47, both short of the closed lips, whose upper edge is
                // at -63.
                Trickle(face, 6, -40, 13, 4.4f, lean: 1.5f, Clot);
                Trickle(face, -7, -40, 7, 3, lean: -1, Clot);
                break;
            default:
                face.Fill("M-4 -40 Q-18 -41 -30 -34 Q-42 -28 -52 -30 Q-42 -36 -34 -42 Q-44 -42 -50 -45 Q-30 -52 -8 -48 Z", Film, blur: 1.4f);
                Trickle(face, 8, -38, 23, 4.6f, lean: 4, Clot);
                face.Spot(16, -88, 2.1f, 3, Clot, blur: 0.6f);
                face.Spot(11, -101, 1.6f, 2.2f, Clot, blur: 0.6f);
                break;
        }
    }

    /// <summary>Thins out on its way down, and ends in a drop.</summary>
    private static void Trickle(FaceCanvas face, float x, float y, float length, float width, float lean, uint argb)
    {
        // From x 10, y -41 with length 17, width 3.4 and lean 3.5, the tip lies at 13.5, -58. The
        // outline is 3.4 wide at the top and half that at the bottom, where the curve bulges 1.7
        // lower to form the drop.
        float end = x + lean,
            low = y - length;
        // Invariant, because a decimal comma from the user's culture would break the path's
        // numbers.
        face.Fill(
            FormattableString.Invariant(
                $"M{x - width / 2} {y} Q{x + lean * 0.1f} {y - length * 0.5f} {end - width * 0.2f} {low} Q{end} {low - width} {end + width * 0.3f} {low} Q{x + width * 0.4f + lean * 0.7f} {y - length * 0.4f} {x + width / 2} {y} Z"
            ),
            argb,
            blur: 0.5f
        );
    }

    private static void PaintMarks(FaceCanvas face, bool isLeft, FaceMarks marks, int nosebleed)
    {
        const uint Raw = 0xE0380A0A,
            Dried = 0xD02A0808,
            Vein = 0x90282834;
        const string Temple = "M66 60 Q54 54 52 44 Q52 36 40 28 M53 48 Q42 48 34 62 M51 40 Q56 32 60 20 M43 52 Q34 46 24 48",
            Cheek = "M66 -74 Q54 -66 54 -54 Q52 -40 40 -30 M54 -58 Q46 -58 36 -68 M52 -44 Q58 -38 60 -26 M45 -60 Q38 -54 30 -54";
        // A pair without a case, such as Scalded on the right, paints nothing.
        switch (marks, isLeft)
        {
            case (FaceMarks.Gashed, true):
                face.Stroke(Temple, 1.1f, Vein, blur: 0.8f);
                face.Stroke("M27 -13 Q25 -34 30 -56 M38 -14 Q40 -26 39 -36", 2.6f, Dried, blur: 0.5f);
                break;
            case (FaceMarks.Gashed, false):
                face.Stroke(Cheek, 1.1f, Vein, blur: 0.8f);
                face.Fill("M14 68 Q30 50 38 26 Q26 46 14 68", Raw, blur: 0.6f);
                break;
            case (FaceMarks.Clawed, true):
                face.Fill("M60 30 Q46 -6 24 -46 Q42 -8 60 30 M66 16 Q56 -20 34 -62 Q52 -22 66 16", Raw, blur: 0.5f);
                face.Fill("M69 -4 Q62 -36 44 -76 Q58 -38 69 -4 M48 40 Q36 18 18 6 Q34 20 48 40", Raw, blur: 0.5f);
                // Follows the four cuts filled above, just inside their ends. The fills taper to
                // points, and the stroke keeps the cuts visible there.
                face.Stroke("M58 28 Q45 -7 25 -44 M64 14 Q54 -21 35 -60 M67 -6 Q60 -37 45 -74 M47 38 Q35 18 19 7", 2.2f, Raw, blur: 0.5f);
                face.Stroke("M36 -61 L37 -84 M46 -75 L47 -98", 1.8f, Dried, blur: 0.5f);
                break;
            case (FaceMarks.Beaten, true):
                face.Spot(34, -4, 25, 22, 0xA0301028, blur: 4);
                face.Spot(47, -22, 14, 10, 0x703C3010, blur: 4);
                PaintNosebleed(face, nosebleed);
                break;
            case (FaceMarks.Beaten, false):
                face.Fill("M22 22 Q36 30 46 20 Q35 25 22 22", Raw, blur: 0.5f);
                break;
            case (FaceMarks.Bitten, true):
                face.Spot(46, -40, 15, 19, 0x70501410, blur: 4);
                for (int tooth = 0; tooth < 11; tooth++)
                {
                    (float sin, float cos) = MathF.SinCos(tooth * MathF.Tau / 11);
                    // Teeth lie on an ellipse around the bruise's centre, just inside its rim: the
                    // first at 59, -40, the rest in steps of about 33 degrees. The trails below
                    // set out from its lower edge, near y -57.
                    face.Spot(46 + cos * 13, -40 + sin * 17, 2.5f, 3.1f, Raw, blur: 0.6f);
                }

                face.Stroke("M42 -57 Q40 -78 43 -100 M52 -54 Q53 -70 51 -84 M34 -44 Q31 -58 33 -70", 2.2f, Dried, blur: 0.5f);
                break;
            case (FaceMarks.Bitten, false):
                face.Stroke("M30 -14 Q28 -28 31 -44", 2.2f, Dried, blur: 0.5f);
                break;
            case (FaceMarks.Scalded, true):
                // Stays off the temples, where the projection ends in a straight line.
                face.Fill(
                    "M24 74 Q44 66 52 46 Q62 32 57 12 Q63 -8 56 -28 Q60 -50 50 -70 Q52 -84 45 -84 Q52 -54 43 -34 Q54 -8 44 16 Q33 30 37 48 Q33 62 24 74",
                    0xB0541C16,
                    blur: 3
                );
                face.Fill(
                    "M40 58 Q50 50 50 36 Q58 24 52 10 Q58 0 54 -16 Q47 -8 50 6 Q44 20 46 34 Q38 44 40 58 M52 -26 Q57 -44 49 -64 Q52 -44 48 -34 Z",
                    0xB0380C0C,
                    blur: 1.8f
                );
                for (int blister = 0; blister < 9; blister++)
                {
                    // The remainder scatters x between 42 and 56 while y falls evenly from 56 to
                    // -56. Blister 3 lands at 42 + 21 % 15 = 48, 14.
                    face.Spot(42 + blister * 7 % 15, 56 - blister * 14, 2.4f + blister % 3, 2f + blister % 2, 0x80A07858, blur: 0.8f);
                }

                break;
            case (FaceMarks.Veined, _):
                face.Stroke(Temple, 1.5f, Vein, blur: 0.9f);
                face.Stroke(Cheek, 1.5f, Vein, blur: 0.9f);
                face.Stroke("M29 -13 Q28 -24 31 -33", 2.2f, 0xC0140A14, blur: 0.5f);
                break;
        }
    }

    private static void PaintMouth(FaceCanvas face, Expression expression, bool isSmooth)
    {
        const uint Lips = 0x70481C20;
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
                // The corner sits at -76, well under the lip line's middle at -69; on a Blank face
                // it is at -70. This follows the Corners of ExpressionShape, so change paint and
                // shape together.
                face.Fill("M0 -63 Q12 -63 25 -76 Q12 -78 0 -78 Z", Lips, blur: 1);
                face.Stroke("M0 -69 Q12 -68 24 -76", 2.4f, 0xE0140808, blur: 0.6f);
                face.Stroke("M25 -76 Q29 -84 27 -92", 2, 0x901C1210, blur: 1);
                face.Stroke("M17 -30 Q30 -44 34 -66", 1.8f, isSmooth ? 0x301C1210u : 0x701C1210u, blur: 1.2f);
                face.Stroke("M20 -18 Q23 -40 19 -60", 2.2f, 0x80181418, blur: 1.4f);
                break;
            case Expression.Blank:
                face.Fill("M0 -63 Q12 -63 26 -70 Q12 -78 0 -78 Z", Lips, blur: 1);
                face.Stroke("M0 -69 Q12 -69 26 -70", 2.4f, 0xE0140808, blur: 0.6f);
                face.Stroke("M17 -30 Q30 -44 33 -66", 1.8f, 0x601C1210, blur: 1.4f);
                break;
            default:
                // Only Slack gets here. Like Snarl and Scream, it has an open mouth, so the skin
                // around it is darkened and no lips are painted.
                face.Spot(0, -74, 26, 24, 0x701C0A0C, blur: 4);
                face.Stroke("M17 -30 Q33 -46 35 -80", 2.4f, 0xA01C1210, blur: 1.1f);
                break;
        }
    }
}
