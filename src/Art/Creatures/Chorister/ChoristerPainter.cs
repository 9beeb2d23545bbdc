/*
 * Works out the paint of one surface point from its material and its position alone. Noise and two
 * masks, for the bloody front and the streaks under the eyes, are computed first, and the branches
 * for the materials then mix them into colour, blood and grime. Nothing is kept between calls.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Wax for skin; linen that is bloody below the mouth and muddy at the hem. Only cassock and stole are dyed.</summary>
public static class ChoristerPainter
{
    public static Paint PaintAt(SurfacePoint point)
    {
        Vector3 p = point.Position;
        float patches = Noise.Fbm(p * 12);
        // Front only, strongest at the middle near a height of 1.5, and capped at 0.85. It fades
        // to nothing about 0.14 to either side; at x = 0.1 and that height, 0.3 is left.
        float bib = p.Z > 0 ? Math.Clamp(1 - MathF.Abs(p.X) * 7 - MathF.Abs(1.5f - p.Y) * 1.3f, 0, 0.85f) : 0;
        // Two narrow streaks, centred 0.037 to either side of the middle and gone 0.013 away from
        // their centres.
        float tears = p.Z > 0.03f && p.Y is > 1.76f and < 1.865f ? Math.Clamp(0.9f - MathF.Abs(MathF.Abs(p.X) - 0.037f) * 70, 0, 1) : 0;
        // The Tie branch with a condition must stand before the plain one, which would otherwise
        // take every stole point. Its sine makes bands that repeat about every 0.09 in height,
        // below 0.93 only.
        return point.MaterialId switch
        {
            MaterialId.Shirt => new Paint(
                Vector3.Lerp(new(0.68f, 0.66f, 0.58f), new(0.48f, 0.45f, 0.36f), patches),
                Blood: bib,
                Weave: Paint.Undyed,
                Grime: Math.Clamp(1.15f - p.Y * 0.8f, 0.2f, 1)
            ),
            MaterialId.Apron => new Paint(new(0.72f, 0.70f, 0.63f), Blood: bib * 0.8f, Weave: Paint.Undyed),
            MaterialId.Coat => new Paint(new Vector3(0.46f, 0.11f, 0.11f) * (0.7f + 0.5f * patches), Weave: 1, Grime: Math.Clamp(0.9f - p.Y * 1.6f, 0.2f, 1)),
            MaterialId.Tie when p.Y < 0.93f && MathF.Sin(p.Y * 70) > 0 => new Paint(new(0.62f, 0.48f, 0.18f), Weave: Paint.Undyed),
            MaterialId.Tie => new Paint(new(0.24f, 0.14f, 0.30f), Weave: 1),
            MaterialId.Hair => new Paint(new Vector3(0.27f, 0.25f, 0.22f) * (0.6f + 0.6f * patches), Gloss: 0.12f, Weave: 0.8f, Grime: 0.12f) { IsHair = true },
            MaterialId.Skin => new Paint(
                Vector3.Lerp(new(0.62f, 0.62f, 0.55f), new(0.36f, 0.39f, 0.42f), patches),
                Blood: MathF.Max(tears, bib * 0.6f),
                Grime: p.Y < 0.5f ? 0.8f : 0.3f
            ),
            MaterialId.Gore => new Paint(new(0.40f, 0.12f, 0.11f), Gloss: 0.7f),
            MaterialId.Eye => new Paint(new(0.80f, 0.82f, 0.78f), Gloss: 0.9f, Grime: 0),
            MaterialId.Tooth => new Paint(new(0.72f, 0.66f, 0.50f), Gloss: 0.5f),
            _ => new Paint(new(0.07f, 0.025f, 0.03f)),
        };
    }
}
