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
    private const string Eye = "M17.5 -7.5 C22 3 38 5 47 -4 C41 -12 26 -12.5 17.5 -7.5 Z";

    /// <summary>Wide, tired eyes under worried brows.</summary>
    public static Texture WorriedWoman { get; } = FaceCanvas.Paint(PaintHalf);

    /// <summary>A slight person's head is larger for the body than the skeleton's, and sits lower. Applied to the finished mesh.</summary>
    public static Vector3 Fit(Vector3 p)
    {
        Vector3 centre = At(0, 0, 0);
        float share = Math.Clamp((p.Y - 1.50f) / 0.09f, 0, 1);
        return p + ((p - centre) * (Scale - 1) - Vector3.UnitY * Drop) * share;
    }

    /// <summary>Puts a painted face where <see cref="Fit"/> has put the head.</summary>
    public static Material Apply(Material material, Texture face) => FaceCanvas.Apply(material, face, Scale, Drop);

    public static void AddHead(Sculpture sculpture)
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
            sculpture.Carve(new Ellipsoid(At(0.030f * side, -0.002f, 0.094f), new(0.022f, 0.011f, 0.017f)), MaterialId.Skin, 0.016f);
            sculpture.Add(new Ellipsoid(At(0.008f * side, -0.035f, 0.080f), new(0.0058f)), MaterialId.Skin, 0.005f);
        }

        sculpture.Add(new RoundCone(At(0, -0.002f, 0.075f), At(0, -0.030f, 0.088f), 0.0045f, 0.0070f), MaterialId.Skin, 0.014f);
        sculpture.Add(new Ellipsoid(At(0, -0.056f, 0.078f), new(0.016f, 0.004f, 0.006f)), MaterialId.Skin, 0.004f);
        sculpture.Add(new Ellipsoid(At(0, -0.064f, 0.076f), new(0.014f, 0.0045f, 0.006f)), MaterialId.Skin, 0.004f);
    }

    private static void PaintHalf(FaceCanvas face, float side)
    {
        face.Spot(40, -35, 17, 13, 0x48B0564C, blur: 7);
        face.Spot(0, -32, 7, 6, 0x28B0564C, blur: 3);
        face.Spot(33, -2, 19, 11, 0x78583430, blur: 3.5f);
        face.Stroke("M20 -14 Q32 -20 45 -13", 2.4f, 0x38503038, blur: 1.5f);
        face.Stroke("M11 4 Q8 -14 12 -28", 3, 0x28603828, blur: 2.5f);
        face.Fill(Eye, 0xFFC2BAB2);
        face.Within(Eye, () =>
        {
            face.Spot(31, -4, 7.2f, 7.2f, 0xFF1C1612);
            face.Spot(31, -4.4f, 5.9f, 5.9f, 0xFF44503A, blur: 0.5f);
            face.Spot(31, -4, 3.2f, 3.2f, 0xFF080606);
            face.Stroke("M17 -5 C22 4 38 6 47 -2", 6, 0x70201410, blur: 1.2f);
            face.Spot(31 + side * 2.4f, -2.2f, 1.3f, 1.3f, 0xFFFFFFFF);
        });
        face.Fill("M16.5 -8 C21 5 39 8 50.5 -2.5 L47 -5 C38 3 23 1.5 16.5 -8 Z", 0xFF1A100C, blur: 0.35f);
        face.Stroke("M22 -10 Q37 -14 47 -4.5", 1.1f, 0xB0301C16, blur: 0.4f);
        face.Stroke("M19 0 Q32 11 47 3", 0.9f, 0x80482820, blur: 0.5f);
        face.Fill("M11 15 L12 20.5 Q34 21.5 54 9 Q34 16 11 15 Z", 0xF038221A, blur: 0.7f);
        face.Spot(7, -39, 3.2f, 1.7f, 0xB0482018, blur: 0.7f);
        face.Stroke("M13 -31 Q16 -37 12 -40", 1, 0x50603020, blur: 0.6f);
        face.Fill("M0 -54.5 L5 -52.6 Q13 -55 21 -61 Q10 -60 0 -60 Z", 0xE8844440, blur: 0.5f);
        face.Fill("M0 -60 Q10 -60 21 -61 Q12 -69 0 -69 Z", 0xE098544E, blur: 0.6f);
        face.Stroke("M0 -60.2 Q9 -59 21 -61.4", 1.4f, 0xE0381614, blur: 0.4f);
        face.Spot(0, -74, 10, 2.4f, 0x24502820, blur: 2);
        face.Stroke(side > 0 ? "M36 -44 Q48 -38 54 -26" : "M20 36 Q34 38 44 30", 7, 0x30281C18, blur: 3);
        var random = new Random(side > 0 ? 3 : 8);
        for (int i = 0; i < 26; i++)
        {
            face.Spot(4 + random.NextSingle() * 42, -17 - random.NextSingle() * 16, 0.7f, 0.7f, 0x48683820, blur: 0.3f);
        }
    }
}
