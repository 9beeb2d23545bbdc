/*
 * Picks a surface point's paint by its material, mostly through GiantPaints with colours given
 * here, then blends the weed colour over the result. That second step thins out with height and
 * spares the head lamp. Hair starts from the same weed colour, so changing it shifts hair and
 * overgrowth together.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Drowned green skin, navy stripes, yellow oilskins, and a tide line of weed.</summary>
internal static class StevedorePainter
{
    private static readonly Vector3 weed = new(0.17f, 0.20f, 0.13f);

    public static Paint PaintAt(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // Shirt stripes repeat every 2π/64, about 0.098 in height, and the factor 3 before the
        // clamp keeps their edges narrow. The coat's 30 ribs are a whole number around the body,
        // so they meet without a seam where Atan2 jumps from π to -π.
        Paint paint = point.MaterialId switch
        {
            MaterialId.HeadLamp => new(new(1f, 0.80f, 0.40f), Gloss: 0.9f, Grime: 0),
            MaterialId.Skin => GiantPaints.Skin(p, new(0.47f, 0.50f, 0.47f), new(0.28f, 0.29f, 0.32f)),
            MaterialId.Shirt => GiantPaints.Cloth(
                point,
                Vector3.Lerp(new(0.13f, 0.15f, 0.20f), new(0.58f, 0.57f, 0.52f), Math.Clamp(0.5f + MathF.Sin(p.Y * 64) * 3f, 0, 1)),
                new Stain(new(0.13f, 1.08f, 0.17f), 0.17f).At(p)
            ),
            MaterialId.Cap => GiantPaints.Cloth(point, new(0.14f, 0.16f, 0.21f)),
            MaterialId.Coat => GiantPaints.Cloth(point, new Vector3(0.42f, 0.17f, 0.14f) * (0.85f + 0.15f * MathF.Sin(MathF.Atan2(p.X, p.Z - 0.15f) * 30))),
            MaterialId.Trousers => GiantPaints.Cloth(point, new(0.50f, 0.42f, 0.20f)) with { Gloss = 0.35f, Weave = 0.4f },
            MaterialId.Hair => new(Vector3.Lerp(weed, new(0.30f, 0.28f, 0.15f), Noise.At(p * new Vector3(90, 25, 90))), Gloss: 0.55f),
            MaterialId.Stripe => new(
                MathF.Abs(MathF.Abs(p.X) - MathF.Abs(p.Y - 1.19f)) < 0.07f ? new(0.76f, 0.74f, 0.66f) : new(0.62f, 0.26f, 0.14f),
                Gloss: 0.3f,
                Grime: 0.4f
            ),
            _ => GiantPaints.Common(point),
        };
        // Growth is full up to a height of 0.5, 0.4 at a height of 1.5 and gone above about 2.17.
        float overgrown =
            point.MaterialId == MaterialId.HeadLamp
                ? 0
                : GiantPaints.Patches(p * new Vector3(1, 0.45f, 1) + new Vector3(3), 9) * Math.Clamp(1.3f - p.Y * 0.6f, 0, 1);
        return paint with { Color = Vector3.Lerp(paint.Color, weed, overgrown) };
    }
}
