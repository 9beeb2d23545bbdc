using System.Numerics;
using SableFen.Art.Sculpting;
using static SableFen.Art.Characters.HeadShapes;

namespace SableFen.Art.Characters;

/// <summary>A young face with closed lips and clear eyes: softer than any zombie, and without their hollows.</summary>
public static class LivingHead
{
    private static readonly float[] sides = [1, -1];

    public static void AddHead(Sculpture sculpture)
    {
        sculpture.Add(new Ellipsoid(At(0, 0.022f, -0.014f), new(0.0725f, 0.086f, 0.092f)), MaterialId.Skin, 0.03f);
        sculpture.Add(new Ellipsoid(At(0, -0.036f, 0.030f), new(0.0545f, 0.070f, 0.057f)), MaterialId.Skin, 0.035f);
        sculpture.Add(new Ellipsoid(At(0, 0.022f, 0.046f), new(0.052f, 0.034f, 0.038f)), MaterialId.Skin, 0.03f);
        sculpture.Add(new Ellipsoid(At(0, -0.099f, 0.056f), new(0.022f, 0.017f, 0.026f)), MaterialId.Skin, 0.025f);
        foreach (float side in sides)
        {
            sculpture.Add(new RoundCone(At(0.050f * side, -0.046f, 0.004f), At(0.016f * side, -0.098f, 0.052f), 0.015f, 0.014f), MaterialId.Skin, 0.03f);
            sculpture.Add(new Ellipsoid(At(0.034f * side, -0.032f, 0.058f), new(0.022f, 0.020f, 0.022f)), MaterialId.Skin, 0.022f);
            sculpture.Add(new Ellipsoid(At(0.0755f * side, -0.010f, -0.010f), new(0.007f, 0.026f, 0.016f)), MaterialId.Skin, 0.008f);
            sculpture.Carve(new Ellipsoid(At(0.031f * side, -0.003f, 0.094f), new(0.0185f, 0.0115f, 0.017f)), MaterialId.Lid, 0.014f);
            sculpture.Add(new RoundCone(At(0.009f * side, -0.031f, 0.091f), At(0.010f * side, -0.030f, 0.088f), 0.0058f, 0.0055f), MaterialId.Skin, 0.006f);
        }

        sculpture.Add(new RoundCone(At(0, 0.006f, 0.084f), At(0, -0.027f, 0.101f), 0.0058f, 0.0078f), MaterialId.Skin, 0.013f);
        sculpture.Add(new Ellipsoid(At(0, -0.070f, 0.076f), new(0.024f, 0.018f, 0.016f)), MaterialId.Skin, 0.015f);
    }

    /// <summary>Eyes between their lids, lips and brows.</summary>
    public static Sculpture FineDetails()
    {
        var sculpture = new Sculpture();
        foreach (float side in sides)
        {
            Vector3 eye = EyeAt(side);
            sculpture.Add(new Ellipsoid(eye, new(0.0124f)), MaterialId.Eye, 0.001f);
            sculpture.Add(new Dome(eye, 0.0138f, Vector3.Normalize(new Vector3(0.10f * side, 1f, 0.10f)), 0.0040f), MaterialId.Lid, 0.001f);
            sculpture.Add(new Dome(eye, 0.0136f, Vector3.Normalize(new Vector3(0.05f * side, -1f, 0.05f)), 0.0056f), MaterialId.Lid, 0.001f);
            sculpture.Add(new RoundCone(At(0.016f * side, 0.0175f, 0.0895f), At(0.042f * side, 0.0135f, 0.0800f), 0.0034f, 0.0022f), MaterialId.Hair, 0.002f);
            sculpture.Add(
                new RoundCone(At(0.0035f * side, -0.0668f, 0.0912f), At(0.0185f * side, -0.0705f, 0.0872f), 0.0034f, 0.0022f),
                MaterialId.Mouth,
                0.003f
            );
            sculpture.Add(new RoundCone(At(0, -0.0742f, 0.0898f), At(0.0160f * side, -0.0718f, 0.0868f), 0.0042f, 0.0024f), MaterialId.Mouth, 0.003f);
        }

        return sculpture;
    }

    /// <summary>To the shoulders, parted at the side.</summary>
    public static Sculpture Hair()
    {
        var hair = new Sculpture { Displacement = p => (Noise.At(p * new Vector3(130, 14, 130)) - 0.5f) * 0.010f };
        hair.Add(new Ellipsoid(At(0, 0.027f, -0.020f), new(0.083f, 0.093f, 0.100f)), MaterialId.Hair);
        for (int i = 0; i <= 12; i++)
        {
            float angle = MathF.PI * (-0.06f + i * 0.0933f);
            Vector3 away = new(MathF.Cos(angle), 0, -MathF.Sin(angle));
            Vector3 root = At(0, 0.010f, -0.014f) + away * new Vector3(0.074f, 0, 0.086f);
            Vector3 tip = root + new Vector3(away.X * 0.018f, -0.150f - i * 5 % 4 * 0.012f, away.Z * 0.012f);
            hair.Add(new RoundCone(root, tip, 0.022f, 0.015f), MaterialId.Hair, 0.014f);
        }

        hair.Carve(new Ellipsoid(At(0.004f, -0.046f, 0.112f), new(0.0600f, 0.104f, 0.086f)), MaterialId.Hair, 0.006f);
        return hair;
    }
}
