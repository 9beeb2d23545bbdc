/*
 * Colours the eel and its burrow from position, normal and material alone. PaintAt samples one
 * noise value that most materials share, and passes skin on to Hide, which blends a marbled back
 * into a banded belly. Positions are those of the rest pose, where Z falls from the snout towards
 * the tail.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>A wet, marbled back and a pale, banded belly: rearing, it shows the player where to shoot.</summary>
public static class EelPainter
{
    public static Paint PaintAt(SurfacePoint point)
    {
        Vector3 p = point.Position;
        float patches = Noise.Fbm(p * 6);
        return point.MaterialId switch
        {
            MaterialId.Skin => Hide(point, patches),
            MaterialId.Leather => new Paint(Vector3.Lerp(new(0.52f, 0.24f, 0.14f), new(0.20f, 0.17f, 0.12f), patches), Gloss: 0.4f),
            MaterialId.Mouth => new Paint(new Vector3(0.34f, 0.09f, 0.11f) * (0.25f + Math.Clamp(p.Z, 0, 1) * (0.5f + patches)), Gloss: 0.6f),
            MaterialId.Gore => new Paint(new Vector3(0.50f, 0.12f, 0.12f) * (0.5f + patches), Gloss: 0.8f),
            MaterialId.Eye => new Paint(new(0.78f, 0.80f, 0.42f), Gloss: 0.95f, Grime: 0),
            MaterialId.Tooth => new Paint(new(0.76f, 0.72f, 0.58f), Gloss: 0.6f, Blood: 0.12f),
            MaterialId.Steel => new Paint(new(0.40f, 0.38f, 0.36f), Gloss: 0.6f, Rust: 0.6f),
            MaterialId.Stone => new Paint(new Vector3(0.36f, 0.35f, 0.33f) * (0.7f + 0.5f * patches), Grime: 0.6f),
            MaterialId.Rubber => new Paint(new Vector3(0.19f, 0.15f, 0.11f) * (0.6f + patches), Gloss: 0.45f),
            _ => new Paint(new(0.03f, 0.04f, 0.035f), Gloss: 0.9f),
        };
    }

    private static Paint Hide(SurfacePoint point, float patches)
    {
        // Noise below 0.48 gives the dark colour, above about 0.59 the light one, so the marbling
        // has fairly sharp edges.
        Vector3 back = Vector3.Lerp(new(0.13f, 0.17f, 0.14f), new(0.40f, 0.42f, 0.22f), Math.Clamp((patches - 0.48f) * 9, 0, 1));
        // The same wave as the ripple in the neck's flesh, so bands and folds keep step.
        Vector3 belly = new Vector3(0.60f, 0.56f, 0.40f) * (0.84f - 0.16f * MathF.Sin(point.Position.Z * 26));
        // With noise at 0.5 the belly colour starts where the normal's Y is -0.55 and is full at
        // -0.80. The noise frays that border.
        float below = Math.Clamp((-point.Normal.Y - 0.55f + (patches - 0.5f)) * 4, 0, 1);
        return new Paint(Vector3.Lerp(back, belly, below), Gloss: 0.5f, Grime: 0.3f - point.Position.Z * 0.05f);
    }
}
