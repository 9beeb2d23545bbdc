/*
 * Makes the head of a living person in two parts that must agree: AddHead sculpts its shape, and
 * the Paint methods draw the faces that FaceCanvas turns into textures. Fit enlarges and lowers
 * the head of the finished mesh, and Apply gives the same Scale and Drop to the texture, so that
 * painted eyes stay on the sculpted sockets. A face is painted by halves, with side telling which;
 * what tests side keeps the two from being mirror images. PaintHalf lays the features down, and
 * age, flour and freckles go over them.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using static SableFen.Art.Characters.HeadShapes;

namespace SableFen.Art.Characters;

/// <summary>A smooth head without the hollows of the dead. Eyes, brows and lips are painted onto it, so they last at any distance.</summary>
public static class LivingHead
{
    private const float Scale = 1.11f,
        Drop = 0.016f;
    /// <summary>
    /// Both filled as the eyeball and used to clip the iris, so it has to stay a closed outline. In
    /// these drawings x runs outwards from the middle of the face and y upwards: brows lie near 15,
    /// the mouth at -60.
    /// </summary>
    private const string Eye = "M17.5 -7.5 C22 3 38 5 47 -4 C41 -12 26 -12.5 17.5 -7.5 Z";

    /// <summary>Raised beside the nose, level, and drawn down in anger.</summary>
    private const string Worried = "M11 15 L12 20.5 Q34 21.5 54 9 Q34 16 11 15 Z",
        Level = "M12 13 L12 18 Q34 23 53 12 Q34 18 12 13 Z",
        Angry = "M9 7 L10 13 Q34 24 54 14 Q34 18 9 7 Z";

    /// <summary>Wide, tired eyes under worried brows.</summary>
    public static Texture WorriedWoman { get; } = FaceCanvas.Paint(PaintYoungHalf);

    /// <summary>Red from the oven, and dusted with flour.</summary>
    public static Texture Baker { get; } =
        FaceCanvas.Paint(
            (face, side) =>
            {
                // Laid down before PaintHalf, so that it deepens the blush there without tinting
                // eye or lips.
                face.Spot(41, -34, 19, 15, 0x58C04C3C, blur: 7);
                PaintHalf(face, side, Worried, 0xF0583018, lips: 0xC0);
                PaintFolds(face, 0x48);
                // Flour lies on the cheek of one half and on the forehead of the other, over
                // everything painted so far.
                face.Spot(side > 0 ? 44 : 30, side > 0 ? -30 : 40, 13, 7, 0xA8F2EEE4, blur: 3.5f);
                face.Spot(side > 0 ? 36 : 46, side > 0 ? -40 : 34, 6, 4, 0x90F2EEE4, blur: 2);
            }
        );

    /// <summary>Fifty, and has not slept.</summary>
    public static Texture Doctor { get; } =
        FaceCanvas.Paint(
            (face, side) =>
            {
                PaintHalf(face, side, Level, 0xF0241C1A, lips: 0xB0);
                // The folds deepen from face to face: 0x48 for the baker, 0x70 here, 0xB0 for the
                // light keeper. The nurse has none.
                PaintFolds(face, 0x70);
                // A shadow under the eye, just below its lower edge at about -11.
                face.Stroke("M18 -13 Q31 -22 46 -12", 3, 0x60503038, blur: 1.2f);
            }
        );

    /// <summary>Eighty years of wind, and no patience left.</summary>
    public static Texture LightKeeper { get; } =
        FaceCanvas.Paint(
            (face, side) =>
            {
                // Pale brows to go with white hair, and lips at 0x60, or 96 of 255, where the
                // nurse's have 224.
                PaintHalf(face, side, Angry, 0xF0D8D4CC, lips: 0x60);
                PaintFolds(face, 0xB0);
                PaintWrinkles(face, side);
            }
        );

    /// <summary>A slight person's head is larger for the body than the skeleton's, and sits lower. Applied to the finished mesh.</summary>
    public static Vector3 Fit(Vector3 p)
    {
        Vector3 centre = At(0, 0, 0);
        // Nothing moves at 1.50 and below, all of it from 1.59 up, and half at 1.545. The change
        // is spread along the neck, which would otherwise break in a step.
        float share = Math.Clamp((p.Y - 1.50f) / 0.09f, 0, 1);
        // A point at the centre sinks by 0.016. One 0.1 above it rises 0.011 by the scale and
        // sinks 0.016, so it ends 0.005 lower.
        return p + ((p - centre) * (Scale - 1) - Vector3.UnitY * Drop) * share;
    }

    /// <summary>Puts a painted face where <see cref="Fit"/> has put the head.</summary>
    public static Material Apply(Material material, Texture face) => FaceCanvas.Apply(material, face, Scale, Drop);

    public static void AddHead(Sculpture sculpture, bool isOld = false)
    {
        sculpture.Add(new Ellipsoid(At(0, 0.022f, -0.014f), new(0.072f, 0.086f, 0.092f)), MaterialId.Skin, 0.015f);
        sculpture.Add(new Ellipsoid(At(0, -0.020f, 0.022f), new(0.060f, 0.068f, 0.058f)), MaterialId.Skin, 0.015f);
        sculpture.Add(new Ellipsoid(At(0, -0.088f, 0.060f), new(0.016f, 0.013f, 0.016f)), MaterialId.Skin, 0.025f);
        sculpture.Add(new Ellipsoid(At(0, -0.056f, 0.061f), new(0.024f, 0.018f, 0.018f)), MaterialId.Skin, 0.012f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            sculpture.Add(new RoundCone(At(0.043f * side, -0.052f, 0.006f), At(0.014f * side, -0.086f, 0.050f), 0.010f, 0.010f), MaterialId.Skin, 0.02f);
            sculpture.Add(new Ellipsoid(At(0.033f * side, -0.030f, 0.049f), new(0.021f, 0.018f, 0.021f)), MaterialId.Skin, 0.012f);
            sculpture.Add(new Ellipsoid(At(0.067f * side, -0.014f, -0.008f), new(0.007f, 0.024f, 0.014f)), MaterialId.Skin, 0.006f);
            // Only a shallow dent for the socket; the eye itself is painted.
            sculpture.Carve(new Ellipsoid(At(0.030f * side, -0.002f, 0.094f), new(0.022f, 0.011f, 0.017f)), MaterialId.Skin, 0.016f);
            sculpture.Add(new Ellipsoid(At(0.008f * side, -0.035f, 0.080f), new(0.0058f)), MaterialId.Skin, 0.005f);
        }

        // The sockets reach inwards to 0.008 from the middle, so the bridge of the nose is added
        // after both are carved.
        sculpture.Add(new RoundCone(At(0, -0.002f, 0.075f), At(0, -0.030f, 0.088f), 0.0045f, 0.0070f), MaterialId.Skin, 0.014f);
        // The lips have a little relief under their paint. Their centres are 0.008 apart and their
        // half heights add up to 0.0085, so they just touch.
        sculpture.Add(new Ellipsoid(At(0, -0.056f, 0.078f), new(0.016f, 0.004f, 0.006f)), MaterialId.Skin, 0.004f);
        sculpture.Add(new Ellipsoid(At(0, -0.064f, 0.076f), new(0.014f, 0.0045f, 0.006f)), MaterialId.Skin, 0.004f);
        if (isOld)
        {
            AddAge(sculpture);
        }
    }

    /// <summary>
    /// Works over the complete young head: it adds to the nose and chin that are there and replaces
    /// neither.
    /// </summary>
    private static void AddAge(Sculpture sculpture)
    {
        // Encloses the young nose's tip and passes it: it ends at 0.093 + 0.0088 = 0.1018 in
        // front, against 0.095.
        sculpture.Add(new RoundCone(At(0, -0.004f, 0.079f), At(0, -0.038f, 0.093f), 0.0050f, 0.0088f), MaterialId.Skin, 0.008f);
        sculpture.Add(new Ellipsoid(At(0, -0.090f, 0.066f), new(0.014f, 0.011f, 0.014f)), MaterialId.Skin, 0.014f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            sculpture.Carve(new Ellipsoid(At(0.060f * side, -0.050f, 0.054f), new(0.013f, 0.022f, 0.017f)), MaterialId.Skin, 0.020f);
            // The jowl follows the hollow of the cheek because they overlap, from -0.072 to
            // -0.064, and carving last would cut into it.
            sculpture.Add(new Ellipsoid(At(0.038f * side, -0.078f, 0.040f), new(0.015f, 0.014f, 0.016f)), MaterialId.Skin, 0.014f);
            sculpture.Add(new RoundCone(At(0.020f * side, 0.014f, 0.078f), At(0.050f * side, 0.018f, 0.062f), 0.0060f, 0.0050f), MaterialId.Skin, 0.010f);
        }
    }

    private static void PaintYoungHalf(FaceCanvas face, float side)
    {
        PaintHalf(face, side, Worried, 0xF038221A, lips: 0xE0);
        // Fixed seeds give the same freckles in every run, and one for each half keeps them from
        // being mirrored.
        var random = new Random(side > 0 ? 3 : 8);
        for (int i = 0; i < 26; i++)
        {
            face.Spot(4 + random.NextSingle() * 42, -17 - random.NextSingle() * 16, 0.7f, 0.7f, 0x48683820, blur: 0.3f);
        }
    }

    /// <summary>From the nose past the mouth, and from its corners down. They are what tells an age from afar.</summary>
    /// <param name="depth">Their opacity, up to 255.</param>
    private static void PaintFolds(FaceCanvas face, uint depth)
    {
        // Puts the opacity above the colour: 0x48 gives 0x48502418. Bits beyond 255 would be
        // shifted out, so 0x148 would come out as 0x48 again.
        uint dark = (depth << 24) | 0x502418;
        face.Stroke("M14 -36 Q27 -47 26 -64", 2.6f, dark, blur: 1.1f);
        face.Stroke("M23 -62 Q28 -72 25 -84", 2, dark, blur: 1.1f);
        face.Stroke("M52 -4 L63 1 M52 -8 L64 -10", 1.3f, dark, blur: 0.6f);
    }

    private static void PaintWrinkles(FaceCanvas face, float side)
    {
        const uint Dark = 0xA0502818,
            Light = 0x48FFE6D2;
        face.Spot(50, -47, 11, 19, 0x68482418, blur: 6);
        face.Spot(31, -1, 20, 12, 0x50583034, blur: 4);
        face.Stroke("M33 -86 Q46 -80 54 -62", 4, 0x70482418, blur: 2);
        // The furrows start at x 0, so that those of both halves meet in one line across the
        // forehead.
        foreach (string line in (string[])["M0 33 Q20 37 46 28", "M0 41 Q20 46 44 37", "M0 50 Q18 54 38 47"])
        {
            face.Stroke(line, 1.5f, Dark, blur: 0.7f);
        }

        // Pale lines between the dark ones, at 37 and 45.5 among 33, 41 and 50, make the skin
        // between the furrows stand out.
        face.Stroke("M0 37 Q20 41 45 32.5 M0 45.5 Q20 50 42 42", 1.6f, Light, blur: 0.8f);
        face.Stroke("M5 8 Q3 18 6 27", 2, Dark, blur: 0.7f);
        face.Stroke("M17 -12 Q31 -23 48 -11 M20 -18 Q34 -30 52 -16", 1.7f, Dark, blur: 0.7f);
        face.Stroke("M51 -1 L64 8 M52 -6 L66 -4 M51 -11 L64 -17", 1.3f, Dark, blur: 0.6f);
        face.Stroke("M46 -28 Q54 -42 46 -60 M38 -40 Q42 -52 36 -66", 1.4f, 0x70502818, blur: 0.8f);
        face.Stroke("M3 -52 L4 -46 M9 -53 L11 -47 M15 -56 L18 -50 M5 -70 L6 -75 M12 -68 L15 -73", 0.9f, 0x90502818, blur: 0.4f);
        var random = new Random(side > 0 ? 5 : 11);
        for (int i = 0; i < 12; i++)
        {
            // Size is drawn before the position, from 1 up to 3. Another order of these calls
            // would move every spot.
            float size = 1 + random.NextSingle() * 2;
            face.Spot(12 + random.NextSingle() * 48, -50 + random.NextSingle() * 100, size, size * 0.8f, 0x50704024, blur: 0.8f);
        }
    }

    /// <param name="brow">Its shape, and in what colour.</param>
    /// <param name="lips">Their opacity: they pale with age.</param>
    private static void PaintHalf(FaceCanvas face, float side, string brow, uint browColor, uint lips)
    {
        face.Spot(40, -35, 17, 13, 0x48B0564C, blur: 7);
        face.Spot(0, -32, 7, 6, 0x28B0564C, blur: 3);
        face.Spot(33, -2, 19, 11, 0x78583430, blur: 3.5f);
        face.Stroke("M20 -14 Q32 -20 45 -13", 2.4f, 0x38503038, blur: 1.5f);
        face.Stroke("M11 4 Q8 -14 12 -28", 3, 0x28603828, blur: 2.5f);
        face.Fill(Eye, 0xFFC2BAB2);
        // The dark disc reaches from -11.2 to 3.2, but the eye is open only from about -10.6 to
        // 1.6 there. Without the clip it would spill over both lids.
        face.Within(Eye, () =>
        {
            face.Spot(31, -4, 7.2f, 7.2f, 0xFF1C1612);
            face.Spot(31, -4.4f, 5.9f, 5.9f, 0xFF44503A, blur: 0.5f);
            face.Spot(31, -4, 3.2f, 3.2f, 0xFF080606);
            face.Stroke("M17 -5 C22 4 38 6 47 -2", 6, 0x70201410, blur: 1.2f);
            // Shifted outwards in one half and inwards in the other, so that both eyes catch the
            // light from the same side.
            face.Spot(31 + side * 2.4f, -2.2f, 1.3f, 1.3f, 0xFFFFFFFF);
        });
        // Outside the clip, because the lash line runs on to 50.5, past the corner of the eye at
        // 47.
        face.Fill("M16.5 -8 C21 5 39 8 50.5 -2.5 L47 -5 C38 3 23 1.5 16.5 -8 Z", 0xFF1A100C, blur: 0.35f);
        face.Stroke("M22 -10 Q37 -14 47 -4.5", 1.1f, 0xB0301C16, blur: 0.4f);
        face.Stroke("M19 0 Q32 11 47 3", 0.9f, 0x80482820, blur: 0.5f);
        face.Fill(brow, browColor, blur: 0.7f);
        face.Spot(7, -39, 3.2f, 1.7f, 0xB0482018, blur: 0.7f);
        face.Stroke("M13 -31 Q16 -37 12 -40", 1, 0x50603020, blur: 0.6f);
        face.Fill("M0 -54.5 L5 -52.6 Q13 -55 21 -61 Q10 -60 0 -60 Z", (lips << 24) | 0x844440, blur: 0.5f);
        face.Fill("M0 -60 Q10 -60 21 -61 Q12 -69 0 -69 Z", (lips << 24) | 0x98544E, blur: 0.6f);
        // Covers the seam where both lips meet at -60. Its opacity is its own, so the mouth still
        // shows when the lips are pale.
        face.Stroke("M0 -60.2 Q9 -59 21 -61.4", 1.4f, 0xE0381614, blur: 0.4f);
        face.Spot(0, -74, 10, 2.4f, 0x24502820, blur: 2);
        face.Stroke(side > 0 ? "M36 -44 Q48 -38 54 -26" : "M20 36 Q34 38 44 30", 7, 0x30281C18, blur: 3);
    }
}
