/*
 * Chooses colour, gloss and grime for one surface point of the body from its material and
 * position. PaintAt picks a base paint by material: stone and badge go through Rock, while skin,
 * cloth and unlisted materials go to GiantPaints. It then lays one coat of pale dust over the
 * chosen colour and leaves gloss and grime as they were.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Lime dust on everything that faces up; slate, sandstone, and one red neckerchief.</summary>
internal static class QuarrymanPainter
{
    public static Paint PaintAt(SurfacePoint point)
    {
        Vector3 p = point.Position;
        Paint paint = point.MaterialId switch
        {
            MaterialId.HeadLamp => new(
                Vector3.Lerp(new(1f, 0.62f, 0.14f), new(0.75f, 0.14f, 0.03f), Math.Clamp(Vector3.Distance(p, QuarrymanBody.Kiln) * 5, 0, 1)),
                Gloss: 0.6f,
                Grime: 0
            ),
            MaterialId.Skin => GiantPaints.Skin(p, new(0.51f, 0.48f, 0.44f), new(0.34f, 0.29f, 0.30f), new Stain(new(0.44f, 1.26f, 0.05f), 0.2f).At(p)),
            MaterialId.Stone => Rock(point, new(0.23f, 0.25f, 0.28f)),
            MaterialId.Badge => Rock(point, new(0.37f, 0.35f, 0.31f)),
            MaterialId.Polymer => new(new Vector3(0.33f, 0.22f, 0.13f) * (0.6f + Noise.At(p * new Vector3(90, 7, 90)) * 0.7f), Grime: 0.4f),
            MaterialId.Trousers => GiantPaints.Cloth(point, new(0.30f, 0.26f, 0.20f)),
            MaterialId.Cap => GiantPaints.Cloth(point, new(0.20f, 0.20f, 0.19f)),
            MaterialId.Shirt => GiantPaints.Cloth(point, new(0.46f, 0.16f, 0.12f)),
            MaterialId.Glass => new(new(0.75f, 0.42f, 0.10f), Gloss: 0.95f, Grime: 0),
            _ => GiantPaints.Common(point),
        };
        // Only upward normals gather dust: a wall or an underside clamps to 0. The lamp is exempt
        // so that its glow keeps its full colour.
        float dust = point.MaterialId == MaterialId.HeadLamp ? 0 : Math.Clamp(point.Normal.Y, 0, 1) * Noise.Fbm(p * 16) * 0.35f;
        return paint with { Color = Vector3.Lerp(paint.Color, new(0.70f, 0.68f, 0.62f), dust) };
    }

    private static Paint Rock(SurfacePoint point, Vector3 color)
    {
        Vector3 p = point.Position;
        // Height is scaled by 46 against 5 across, which squeezes the noise into thin beds; the X
        // term in Y tilts them.
        float strata = Noise.At(new Vector3(p.X * 5, p.Y * 46 + p.X * 14, p.Z * 5));
        return new(color * (0.62f + strata * 0.3f + Noise.At(p * 6) * 0.4f + point.Convexity * 0.35f), Gloss: 0.06f, Grime: 0.4f);
    }
}
