/*
 * Turns a point on a sculpted surface into paint: the material picks colour and gloss, while noise
 * and the bend of the surface add dirt and wear.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Weapons;

/// <summary>Blued steel, green polymer and leather. Edges lose their finish first.</summary>
public static class WeaponPainter
{
    public static Paint PaintAt(SurfacePoint point)
    {
        // A factor on the colour: noise of 0 brightens it to 1.12, noise of 0.5 darkens it to
        // 0.945.
        float dirt = 1.12f - Noise.Fbm(point.Position * 30) * 0.35f;
        // Flat places have no wear. It starts at a convexity of about 0.24 and stops growing at
        // 0.8; a convexity of 0.5 gives 0.23.
        float worn = Math.Clamp(point.Convexity * 0.9f - 0.22f, 0, 0.50f);
        // Cases that don't pass worn leave Wear at its default. Rubber has no case of its own and
        // takes the last one.
        return point.MaterialId switch
        {
            MaterialId.Steel => new Paint(new Vector3(0.235f, 0.250f, 0.275f) * dirt, Gloss: 0.62f, Weave: 0.1f, Wear: worn),
            MaterialId.Chrome => new Paint(new Vector3(0.46f, 0.46f, 0.45f) * dirt, Gloss: 0.75f, Wear: worn),
            MaterialId.Polymer => new Paint(new Vector3(0.335f, 0.330f, 0.235f) * dirt, Gloss: 0.26f, Weave: 0.1f, Wear: worn * 0.62f),
            MaterialId.Brass => new Paint(new Vector3(0.62f, 0.44f, 0.17f) * dirt, Gloss: 0.7f, Wear: worn * 0.4f),
            MaterialId.CarPaint => new Paint(new Vector3(0.52f, 0.055f, 0.045f) * dirt, Gloss: 0.45f, Weave: 0.05f),
            MaterialId.Skin => new Paint(
                Vector3.Lerp(new(0.50f, 0.30f, 0.22f), new(0.70f, 0.50f, 0.40f), point.AmbientOcclusion) * (0.9f + (dirt * 0.1f)),
                Gloss: 0.28f,
                Weave: 0.05f
            ),
            MaterialId.Glove => new Paint(new Vector3(0.300f, 0.285f, 0.265f) * dirt, Gloss: 0.30f, Weave: 0.5f),
            MaterialId.Leather => new Paint(new Vector3(0.420f, 0.330f, 0.220f) * dirt, Gloss: 0.30f, Weave: 0.2f),
            MaterialId.Sleeve => new Paint(new Vector3(0.285f, 0.315f, 0.300f) * dirt, Gloss: 0.05f, Weave: 1),
            _ => new Paint(new Vector3(0.115f, 0.110f, 0.110f) * dirt, Gloss: 0.3f),
        };
    }
}
