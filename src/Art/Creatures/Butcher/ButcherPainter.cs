/*
 * Chooses colour, gloss, blood and grime for a point of the Butcher from its material slot and
 * position. PaintAt is handed to each part as it is built, before the body is enlarged, so its
 * limits are in the same man-sized coordinates as ButcherBody.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Lard, an apron that was clean once, and the green of what he throws.</summary>
internal static class ButcherPainter
{
    public static Paint PaintAt(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // Squeezing y to 0.4 stretches the patches to two and a half times their height, so they
        // read as runs.
        float spatter = 0.2f + GiantPaints.Patches(p * new Vector3(1, 0.4f, 1), 8) * 0.75f;
        // The guarded Skin case must come before the plain one. On boots, blood falls from 0.9 at
        // the ground to none above y 0.35.
        return point.MaterialId switch
        {
            MaterialId.Skin when p.X < -0.42f => GiantPaints.Skin(p, new(0.40f, 0.42f, 0.24f), new(0.24f, 0.17f, 0.20f)),
            MaterialId.Skin => GiantPaints.Skin(p, new(0.52f, 0.48f, 0.43f), new(0.36f, 0.30f, 0.31f), Math.Clamp((p.X - 0.52f) * 4, 0.08f, 0.85f)),
            MaterialId.Glove => GiantPaints.Skin(p, new(0.64f, 0.52f, 0.47f), new(0.46f, 0.33f, 0.32f), p.Y < 1.57f ? 0.6f : 0.1f),
            MaterialId.Sleeve => new(Vector3.Lerp(new(0.46f, 0.29f, 0.25f), new(0.28f, 0.16f, 0.12f), Noise.Fbm(p * 30)), Gloss: 0.45f),
            MaterialId.Visor => Gland(point),
            MaterialId.Apron => GiantPaints.Cloth(point, new(0.72f, 0.70f, 0.63f), spatter),
            MaterialId.Trousers => GiantPaints.Cloth(point, MathF.Sin(p.X * 80) > 0 ? new(0.17f, 0.19f, 0.22f) : new(0.32f, 0.33f, 0.35f), 0.15f),
            MaterialId.Helmet => new(new(0.64f, 0.62f, 0.54f), Gloss: 0.45f, Blood: Math.Clamp(0.9f - p.Y * 2.6f, 0, 1), Grime: 0.4f),
            MaterialId.Bone => GiantPaints.Common(point) with { Blood = spatter * 0.5f },
            _ => GiantPaints.Common(point),
        };
    }

    /// <summary>Ripe where it stands proud, inflamed at its root, and veined all over.</summary>
    private static Paint Gland(SurfacePoint point)
    {
        // Cubing the occlusion keeps green for open surfaces: at 0.5 only an eighth of it is left.
        Vector3 ripe = Vector3.Lerp(new(0.30f, 0.17f, 0.12f), new(0.50f, 0.58f, 0.22f), MathF.Pow(point.AmbientOcclusion, 3));
        return new(Vector3.Lerp(ripe, new(0.20f, 0.16f, 0.10f), Noise.Ridge(Noise.Fbm(point.Position * 22), 11) * 0.7f), Gloss: 0.7f, Grime: 0.2f);
    }
}
