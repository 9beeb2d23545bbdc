/*
 * Turns a point on the troll's surface into its colour and wear. PaintAt chooses by material: most
 * get a flat or noise-mottled colour, while skin goes on to Hide, which layers belly, cracks, moss
 * and mud in that order. Stone shares Mossy with the hide. Height and depth thresholds are in
 * metres in the space of the sculpted body, so they must follow it if its proportions change.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Slate-grey hide with a paler belly, moss on whatever faces the sky, chipped enamel and rust.</summary>
internal static class TrollPainter
{
    private static readonly Vector3 slate = new(0.27f, 0.30f, 0.32f),
        belly = new(0.44f, 0.41f, 0.37f),
        moss = new(0.19f, 0.23f, 0.12f),
        mud = new(0.13f, 0.11f, 0.08f);

    /// <summary>1 in the cracks of the hide, 0 on the plates between. The sculpture sinks them too.</summary>
    public static float Crack(Vector3 p) => Noise.Ridge(Noise.At(p * 4.5f + new Vector3(7)), 11);

    public static Paint PaintAt(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // An id without an arm of its own comes out dark, glossy and rusty instead of failing.
        return point.MaterialId switch
        {
            MaterialId.Skin => Hide(point),
            MaterialId.Stone => new Paint(
                Mossy(point, new Vector3(0.44f, 0.43f, 0.40f) * (0.7f + Noise.At(p * 20) * 0.5f)),
                Grime: 0.45f,
                Blood: p.Y < 0.4f ? 0.4f : 0
            ),
            MaterialId.Gore => new Paint(Vector3.Lerp(new(0.62f, 0.14f, 0.07f), new(0.14f, 0.02f, 0.02f), Noise.At(p * new Vector3(18, 5, 18))), Gloss: 0.45f),
            MaterialId.Tooth => new Paint(Vector3.Lerp(new(0.78f, 0.70f, 0.50f), new(0.46f, 0.34f, 0.18f), Noise.At(p * 30)), Gloss: 0.5f),
            MaterialId.Mouth => new Paint(new(0.12f, 0.03f, 0.04f), Gloss: 0.7f),
            MaterialId.Lid => new Paint(new(0.15f, 0.09f, 0.09f), Gloss: 0.3f),
            MaterialId.Eye => new Paint(new(0.98f, 0.70f, 0.18f), Gloss: 0.95f),
            MaterialId.Hair => new Paint(Vector3.Lerp(new(0.66f, 0.65f, 0.58f), new(0.30f, 0.33f, 0.24f), Noise.At(p * new Vector3(50, 3, 50)))),
            MaterialId.Cap => new Paint(new(0.30f, 0.10f, 0.09f), Weave: 1, Grime: 0.4f),
            MaterialId.Brass => new Paint(new(0.74f, 0.58f, 0.24f), Gloss: 0.8f),
            MaterialId.Leather => new Paint(new(0.15f, 0.10f, 0.07f), Gloss: 0.3f),
            MaterialId.Trousers => new Paint(new(0.15f, 0.19f, 0.24f), Weave: 1, Grime: 0.5f),
            MaterialId.Apron => new Paint(new(0.50f, 0.58f, 0.52f), Weave: 1, Grime: 0.55f, Blood: Noise.Fbm(p * 4) * 0.5f),
            MaterialId.CarPaint => new Paint(new(0.58f, 0.59f, 0.53f), Gloss: 0.45f, Rust: 0.25f + Noise.At(p * 5) * 0.4f),
            _ => new Paint(new(0.24f, 0.22f, 0.21f), Gloss: 0.5f, Rust: 0.38f),
        };
    }

    private static Paint Hide(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // High where the skin faces forward or down and lies near the middle: a normal straight
        // ahead gives 0.9 up to 0.31 m from the centre line, and a fifth of that beyond 0.81 m.
        float soft = Math.Clamp(point.Normal.Z * 0.9f - point.Normal.Y * 0.5f, 0, 1) * Math.Clamp(1.5f - MathF.Abs(p.X) * 1.6f, 0.2f, 1);
        bool isFace = p.Z > 0.62f && p.Y > 1.9f;
        Vector3 color = Vector3.Lerp(slate, belly, soft * 0.85f) * (0.75f + Noise.Fbm(p * 3.5f) * 0.55f);
        // The face gets neither moss nor darkened cracks; its foremost part reddens from 1.06 m
        // forward, at most by 0.8 from about 1.17 m.
        color = isFace
            ? Vector3.Lerp(color, new(0.36f, 0.27f, 0.26f), Math.Clamp((p.Z - 1.06f) * 7, 0, 0.8f))
            : Mossy(point, color * (1 - Crack(p) * 0.55f * (1 - soft)));
        // Mud comes after moss and so covers it. With noise at 0.5 it starts below 0.45 m and is
        // thickest below 0.05 m.
        float wet = Math.Clamp((0.45f - p.Y) * 2 + Noise.At(p * 6) - 0.5f, 0, 0.8f);
        return new Paint(Vector3.Lerp(color, mud, wet), Gloss: 0.14f, Grime: 0.3f + wet * 0.3f);
    }

    /// <summary>
    /// With noise at 0.5, moss starts on slopes whose normal has Y 0.5 and reaches its full 0.9 at
    /// about 0.73.
    /// </summary>
    private static Vector3 Mossy(SurfacePoint point, Vector3 color) =>
        Vector3.Lerp(
            color,
            moss * (0.7f + Noise.At(point.Position * 25) * 0.7f),
            Math.Clamp((point.Normal.Y + Noise.Fbm(point.Position * 4) * 2 - 1.5f) * 4, 0, 0.9f)
        );
}
