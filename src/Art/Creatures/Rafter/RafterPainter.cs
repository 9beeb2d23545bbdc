/*
 * Colours the rafter's surface point by point. PaintAt chooses by material, and a material without
 * an entry there falls to Skin, which goes by position instead. Positions are measured in the same
 * pose as Rafters.Skull.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Skin as pale as ash, so that it shows against a roof at night; soot up to the elbows and knees; a red neckerchief.</summary>
internal static class RafterPainter
{
    private static readonly Vector3 Ash = new(0.55f, 0.54f, 0.51f),
        Livid = new(0.36f, 0.34f, 0.38f),
        Soot = new(0.15f, 0.14f, 0.14f);

    public static Paint PaintAt(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // Noise of 0.5 gives a factor of 1, so the mottling darkens and lightens about the listed
        // colours.
        float mottle = 0.75f + Noise.Fbm(p * 26) * 0.5f;
        return point.MaterialId switch
        {
            MaterialId.Bone => new Paint(new Vector3(0.54f, 0.50f, 0.41f) * mottle, Gloss: 0.3f, Blood: 0.3f),
            MaterialId.Tooth => new Paint(new(0.74f, 0.68f, 0.52f), Gloss: 0.55f),
            MaterialId.Eye => new Paint(new(0.80f, 0.84f, 0.86f), Gloss: 0.95f, Grime: 0),
            MaterialId.Lid => new Paint(new(0.06f, 0.04f, 0.05f)),
            MaterialId.Mouth => new Paint(new Vector3(0.17f, 0.04f, 0.05f) * mottle, Gloss: 0.75f),
            MaterialId.Hair => new Paint(new Vector3(0.13f, 0.12f, 0.11f) * mottle, Gloss: 0.3f, Weave: 0.6f),
            MaterialId.Tie => new Paint(new Vector3(0.34f, 0.15f, 0.13f) * mottle, Weave: 1, Grime: 0.5f),
            MaterialId.Strap => new Paint(new Vector3(0.36f, 0.31f, 0.23f) * mottle, Weave: 0.8f),
            MaterialId.Shirt => new Paint(new Vector3(0.42f, 0.39f, 0.32f) * mottle, Weave: 1, Grime: 0.55f, Blood: 0.2f),
            MaterialId.Trousers => new Paint(new Vector3(0.20f, 0.21f, 0.25f) * mottle, Weave: 1, Grime: 0.5f),
            _ => Skin(p),
        };
    }

    private static Paint Skin(Vector3 p)
    {
        // Ash stays pure until the noise passes 0.42; at 0.7 the mix reaches its cap of 0.85.
        Vector3 color = Vector3.Lerp(Ash, Livid, Math.Clamp(Noise.Fbm(p * 10) * 3 - 1.25f, 0, 0.85f));
        // With noise of 0.5 the soot begins at y = 0.27 and is at its cap by y = 0.10; other
        // values make the edge ragged. Blood is at its cap within 0.032 of the chin and gone at
        // 0.096.
        float soot = Math.Clamp((0.27f - p.Y) * 5 + (Noise.Fbm(p * 18) - 0.5f) * 1.5f, 0, 0.85f),
            chin = Math.Clamp(1.2f - Vector3.Distance(p, Rafters.Skull + new Vector3(0, 0.12f, 0.08f)) / 0.08f, 0, 0.8f);
        return new Paint(Vector3.Lerp(color, Soot, soot), Gloss: 0.14f, Grime: 0.3f, Blood: chin);
    }
}
