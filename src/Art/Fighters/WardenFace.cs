/*
 * Builds the warden's head and cropped hair as sculpted gear pieces, and paints the two face
 * textures, stubbled and bearded, that go over them. Head and Hair return fresh geometry at each
 * call, while the textures are painted once and Apply picks between them. Fit and Apply share
 * Scale and Drop, so that shape and painting move together. PaintHalf draws one half of the face
 * and runs for each side in turn, layer upon layer, so the order of its calls decides what covers
 * what.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using static SableFen.Art.Characters.HeadShapes;

namespace SableFen.Art.Fighters;

/// <summary>A weathered man's head: broad jaw, heavy brow, four days of beard. Its features are painted, as all living faces are.</summary>
internal static class WardenFace
{
    private const float Scale = 1.07f,
        Drop = 0.022f;

    /// <summary>
    /// This outline serves both as the fill of the white and as the clip for the iris, so the two
    /// cannot drift apart.
    /// </summary>
    private const string Eye = "M18.5 -6 C23 1.5 37 2.5 45 -4 C39 -10 26 -10.5 18.5 -6 Z";

    private static readonly Texture stubbled = FaceCanvas.Paint((face, side) => PaintHalf(face, side, isBearded: false)),
        bearded = FaceCanvas.Paint((face, side) => PaintHalf(face, side, isBearded: true));

    public static Material Apply(Material material, bool isBearded) => FaceCanvas.Apply(material, isBearded ? bearded : stubbled, Scale, Drop);

    /// <summary>The shared skeleton's neck is long. Heads and what they wear are set lower, and a little larger.</summary>
    public static Vector3 Fit(Vector3 p)
    {
        // Rises from 0 at a height of 1.49 to 1 at 1.58, so the neck bends smoothly into the moved
        // head; at 1.535 it is 0.5.
        float share = Math.Clamp((p.Y - 1.49f) / 0.09f, 0, 1);
        // A point 0.1 above the head's origin, at full share, gains 0.007 by the scale and loses
        // 0.022 by the drop, so it ends 0.015 lower.
        return p + ((p - At(0, 0, 0)) * (Scale - 1) - Vector3.UnitY * Drop) * share;
    }

    public static GearPiece Head()
    {
        var head = new Sculpture();
        new LivingBody(GearFitting.Build).AddNeck(head);
        LivingHead.AddHead(head);
        head.Add(new RoundCone(At(-0.020f, 0.011f, 0.075f), At(0.020f, 0.011f, 0.075f), 0.010f, 0.010f), MaterialId.Skin, 0.012f);
        head.Add(new RoundCone(At(-0.015f, -0.090f, 0.058f), At(0.015f, -0.090f, 0.058f), 0.016f, 0.016f), MaterialId.Skin, 0.02f);
        head.Add(new RoundCone(At(0, -0.004f, 0.080f), At(0, -0.031f, 0.095f), 0.0068f, 0.0092f), MaterialId.Skin, 0.012f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // Jaw edge, from under the ear forward to the chin.
            head.Add(new RoundCone(At(0.053f * side, -0.052f, 0.004f), At(0.024f * side, -0.090f, 0.046f), 0.0125f, 0.0125f), MaterialId.Skin, 0.02f);
            head.Add(
                new Ellipsoid(
                    At(0.073f * side, -0.014f, -0.014f),
                    new(0.0075f, 0.029f, 0.017f),
                    Quaternion.CreateFromYawPitchRoll(-0.35f * side, 0, 0.12f * side)
                ),
                MaterialId.Skin,
                0.005f
            );
            // Centred 9 mm further out than the ear, so it hollows only the outer side.
            head.Carve(new Ellipsoid(At(0.082f * side, -0.012f, -0.008f), new(0.005f, 0.016f, 0.009f)), MaterialId.Skin, 0.005f);
            // The lower end is in body coordinates, not measured from the head, because it has to
            // meet the neck.
            head.Add(new RoundCone(At(0.050f * side, -0.045f, -0.024f), new(0.018f * side, 1.475f, 0.040f), 0.012f, 0.012f), MaterialId.Skin, 0.02f);
            head.Add(new Ellipsoid(At(0.0105f * side, -0.035f, 0.084f), new(0.0066f)), MaterialId.Skin, 0.005f);
        }

        // The neck is cut off here, below 1.49 where Fit starts to act, so this edge keeps its
        // place.
        return new GearPiece(SkinSlot.Head, new Layer(head, 0.0040f) { Within = GearFitting.Head }, p => p.Y > 1.474f);
    }

    /// <summary>Cropped hair, for what a hat leaves free of it.</summary>
    public static GearPiece Hair()
    {
        // The noise runs slowest in y, 60 against 170 across, which draws its grains out into
        // upright strands.
        var hair = new Sculpture { Displacement = p => (Noise.At(p * new Vector3(170, 60, 90)) - 0.5f) * 0.005f };
        hair.Add(new Ellipsoid(At(0, 0.022f, -0.016f), new(0.0755f, 0.0895f, 0.0945f)), MaterialId.Hair);
        hair.Add(new RoundCone(At(-0.026f, -0.046f, -0.052f), At(0.026f, -0.046f, -0.052f), 0.022f, 0.022f), MaterialId.Hair, 0.03f);
        // Takes away all that lies ahead of a slightly tilted plane, which leaves the hairline.
        hair.Carve(new HalfSpace(At(0, 0.050f, 0.050f), Vector3.Normalize(new(0, -0.30f, 1))), MaterialId.Hair, 0.004f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // Room for the ear, and below it for the temple and cheek.
            hair.Carve(new Ellipsoid(At(0.080f * side, -0.022f, -0.010f), new(0.026f, 0.036f, 0.024f)), MaterialId.Hair, 0.006f);
            hair.Carve(new Ellipsoid(At(0.070f * side, -0.030f, 0.044f), new(0.034f, 0.060f, 0.034f)), MaterialId.Hair, 0.006f);
        }

        return new GearPiece(SkinSlot.Head, new Layer(hair, 0.0050f) { Within = GearFitting.Head });
    }

    private static void PaintHalf(FaceCanvas face, float side, bool isBearded)
    {
        // Fixed seeds give the same face on every run; one for each side keeps the hairs from
        // being mirrored.
        var random = new Random(side > 0 ? 5 : 11);
        if (isBearded)
        {
            // Goes under everything else, so that lips, folds and shadows stay visible on top.
            PaintBeard(face, random);
        }

        // The shadow of a beard first: cheeks, lip and chin.
        face.Fill("M0 -44 Q14 -44 26 -54 Q46 -44 60 -12 L84 -16 Q76 -80 30 -112 L0 -116 Z", 0x58302420, blur: 5);
        face.Spot(0, -48, 22, 5, 0x58302420, blur: 3);
        face.Spot(42, -32, 15, 11, 0x389C5040, blur: 7);
        face.Spot(0, -32, 9, 6, 0x389C5040, blur: 3);
        face.Spot(32, -1, 20, 12, 0x86482C26, blur: 3.5f);
        face.Stroke("M20 -13 Q32 -18 45 -12", 2.4f, 0x48503038, blur: 1.5f);
        face.Stroke("M12 4 Q9 -14 14 -30", 3.4f, 0x38583428, blur: 2.5f);
        face.Stroke("M18 -34 Q30 -44 33 -62", 1.8f, 0x58502C24, blur: 1.2f);
        face.Fill(Eye, 0xFFBCB2A8);
        face.Within(Eye, () =>
        {
            face.Spot(31, -4, 6.4f, 6.4f, 0xFF1C1612);
            face.Spot(31, -4.2f, 5.2f, 5.2f, 0xFF4A5660, blur: 0.5f);
            face.Spot(31, -4, 2.8f, 2.8f, 0xFF080606);
            face.Stroke("M18 -4 C23 3 37 4 46 -2", 5, 0x80201410, blur: 1.2f);
            // The iris sits at 31 on both halves, but the glint at 33.2 or 28.8, so the eyes do
            // not mirror each other's light.
            face.Spot(31 + side * 2.2f, -2.4f, 1.1f, 1.1f, 0xF0FFFFFF);
        });
        face.Fill("M17 -6.5 C22 3.5 38 5 48 -3.5 L45 -4.5 C37 1.5 24 0.8 17 -6.5 Z", 0xE81A100C, blur: 0.4f);
        face.Stroke("M22 -9.5 Q35 -12 45 -4.5", 1.0f, 0x90301C16, blur: 0.5f);
        face.Fill("M9 4.5 L8.5 12 Q34 22 56 10 Q35 14 9 4.5 Z", 0xF02E201A, blur: 0.9f);
        face.Stroke("M3 12 Q5 18 3 25", 1.4f, 0x60402820, blur: 0.7f);
        face.Stroke("M4 38 Q24 42 44 36 M4 47 Q24 51 40 45", 1.3f, 0x48402820, blur: 0.8f);
        face.Spot(8, -40, 3.6f, 2.0f, 0xC0401E16, blur: 0.8f);
        face.Fill("M0 -58 Q12 -58 23 -61 Q12 -67 0 -67 Z", 0xA07C4640, blur: 0.8f);
        face.Stroke("M0 -58.6 Q11 -58 24 -61", 1.8f, 0xD8341814, blur: 0.5f);
        face.Spot(0, -72, 12, 2.6f, 0x40402018, blur: 2);
        for (int i = 0; i < 90; i++)
        {
            // The band of hairs climbs outwards with the jaw: -50 to -98 at the middle, about -24
            // to -72 at x = 58.
            float x = random.NextSingle() * 58,
                y = -50 - random.NextSingle() * 48 + x * 0.45f;
            // Invariant formatting keeps the decimal point; a decimal comma would spoil the path
            // under some cultures.
            face.Stroke(FormattableString.Invariant($"M{x} {y} l{random.NextSingle() - 0.5f} -2.4"), 0.8f, 0x70241A16, blur: 0.3f);
        }

        // A pale line down one cheek only.
        if (side > 0)
        {
            face.Stroke("M54 -12 Q46 -28 42 -42", 1.6f, 0x90B07868, blur: 0.4f);
        }
    }

    /// <summary>Trimmed short, and greyer towards the chin.</summary>
    private static void PaintBeard(FaceCanvas face, Random random)
    {
        face.Fill("M0 -44 Q12 -43 23 -53 Q36 -50 47 -36 Q57 -22 62 2 L86 4 Q80 -76 34 -112 L0 -118 Z", 0xB83A281C, blur: 2.2f);
        for (int i = 0; i < 420; i++)
        {
            // Level up to x = 20, then climbing towards the ear: at x = 60 the whole band is 34
            // higher.
            float x = random.NextSingle() * 66,
                y = -46 - random.NextSingle() * 58 + MathF.Max(0, x - 20) * 0.85f;
            // Chosen by count and not by place: 84 of the 420 hairs are light, spread over the
            // whole beard.
            uint color = i % 5 == 0 ? 0x90A08C78 : 0xA0281A12;
            face.Stroke(FormattableString.Invariant($"M{x} {y} l{random.NextSingle() * 2 - 0.6f} {-3.5f - random.NextSingle() * 2}"), 0.9f, color, blur: 0.25f);
        }
    }
}
