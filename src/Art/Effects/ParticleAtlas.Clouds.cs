/*
 * Works out colour and cover of soft sprites one point at a time, with nothing kept between
 * points. A place has its origin in the middle of the cell and y growing downwards. Each drawing
 * turns its variant, if it heeds one, into a seed, samples the shared noise shapes with it, and
 * cuts the result into cover with soft thresholds. Fades towards the border keep shapes off the
 * edges of their cell.
 */
using System.Numerics;

namespace SableFen.Art.Effects;

/// <summary>Smoke, fire and dust.</summary>
public static partial class ParticleAtlas
{
    private static readonly Vector2 toLight = new(-0.05f, -0.11f);

    /// <summary>A cloud that ran on to the end of its cell would have a straight edge there.</summary>
    private static float Rounded(Vector2 place) => Smooth(0.97f - place.Length(), 0f, 0.3f);

    /// <summary>Billows that are lit from above, so that smoke has a body.</summary>
    private static Vector4 DrawSmoke(Vector2 place, int variant)
    {
        float seed = 3f + variant * 17f,
            depth = Cloud(place, seed);
        // Depth that falls off towards the light marks a lit side: 0.1 less there gives 0.72 +
        // 0.135. Both samples need the same seed, or they would compare two different clouds.
        float shade = 0.72f + (depth - Cloud(place + toLight, seed)) * 1.35f - place.Y * 0.10f;
        return Inked(new Vector3(Math.Clamp(shade, 0.30f, 1f)), Smooth(depth, 0f, 0.55f) * Rounded(place));
    }

    /// <summary>Hot crests between sooty folds.</summary>
    private static Vector4 DrawFireball(Vector2 place, int variant)
    {
        float seed = 101f + variant * 23f,
            depth = Cloud(place, seed) + 0.05f;
        Vector2 bent = place + new Vector2(Rough(place * 2f, seed + 5f), Rough(place * 2f, seed + 9f)) * 0.5f;
        // Folds get cold, not transparent: crest 0.3 at depth 0.1 gives about 0.04, nearly black,
        // while cover depends on depth alone.
        float heat = Crested(bent * 1.9f, seed + 13f) * 1.15f - 0.35f + depth * 0.42f;
        return Inked(Heat(heat), Smooth(depth, 0f, 0.34f) * Rounded(place));
    }

    /// <summary>A burning cloud: fire breaks through a crust of soot, less of it with each variant.</summary>
    private static Vector4 DrawBillow(Vector2 place, int variant)
    {
        float seed = 601f + variant * 19f,
            depth = Cloud(place, seed) + 0.08f;
        // Takes off the 0.08 that widened the cloud, so that level parts have no relief.
        float relief = depth - 0.08f - Cloud(place + toLight * 0.6f, seed);
        Vector2 bent = place + new Vector2(Rough(place * 2.4f, seed + 5f) - 0.5f, Rough(place * 2.4f, seed + 9f) - 0.5f) * 0.55f;
        float crust = Rough(bent * 2.3f, seed + 13f),
            veins = Crested(bent * 3.4f, seed + 17f);
        // At depth 0.5, with crust 0.5, veins 0.6 and no relief, variant 0 has heat 0.725 and
        // variant 2 only 0.425.
        float heat = depth * 0.85f + (0.5f - crust) * 1.7f + (veins - 0.6f) * 0.8f - relief * 1.1f + 0.30f - variant * 0.15f;
        var soot = new Vector3(0.17f, 0.145f, 0.13f) * Math.Clamp(1f + relief * 4f, 0.4f, 1.7f);
        var fire = new Vector3(Smooth(heat, -0.15f, 0.65f), Smooth(heat, -0.15f, 1.15f) * 0.9f, Smooth(heat, 0.1f, 1.6f) * 0.75f);
        return Inked(Vector3.Max(soot, fire), Smooth(depth, 0f, 0.2f) * Rounded(place));
    }

    /// <summary>Tongues that rise out of a round foot, lean and tear off. Nothing of it ends in a line.</summary>
    private static Vector4 DrawFlame(Vector2 place, int variant)
    {
        const float Widest = 0.30f;
        float seed = 211f + variant * 13f,
            up = (1f - place.Y) / 2f;
        // Grows with height, so the foot stays in place while the tip leans.
        float lean = (Rough(new Vector2(up * 2.2f, 0.5f), seed) - 0.5f) * 1.2f * up,
            across = place.X + lean;
        float sway = (Rough(new Vector2(place.X * 1.7f, place.Y * 2.6f), seed + 7f) - 0.5f) * 0.7f;
        float torn = Crested(new Vector2((across + sway) * 3.1f, place.Y * 1.25f), seed + 3f);
        // Both branches meet at 1 where up is Widest. Below 0.03 the clamp keeps the root from a
        // negative number; at 0.65 the taper leaves about 0.42.
        float width =
            up < Widest
                ? MathF.Sqrt(Math.Clamp(1f - MathF.Pow((Widest - up) / (Widest - 0.03f), 2f), 0f, 1f))
                : MathF.Pow(Math.Clamp(1f - (up - Widest) / (1f - Widest), 0f, 1f), 1.25f);
        float inside = 0.54f * width - MathF.Abs(across) + (torn - 0.64f) * (0.45f + up * 0.95f);
        float cover = Smooth(inside, 0f, 0.30f) * Smooth(up, 0.03f, 0.34f) * Smooth(1f - MathF.Abs(place.X), 0.02f, 0.25f) * Smooth(1f - up, 0.02f, 0.2f);
        return Inked(Heat(0.24f + inside * 1.5f + (torn - 0.5f) * 0.35f), cover);
    }

    /// <summary>Thin torn veils for thin smoke.</summary>
    private static Vector4 DrawWisp(Vector2 place, int variant)
    {
        float seed = 307f + variant * 11f;
        Vector2 bent = place + new Vector2(Rough(place * 1.6f, seed) - 0.5f, Rough(place * 1.6f, seed + 4f) - 0.5f) * 0.9f;
        float veil = Crested(new Vector2(bent.X * 1.9f, bent.Y * 0.9f), seed + 7f);
        return White(Smooth(veil, 0.50f, 0.92f) * Smooth(0.95f - place.Length(), 0f, 0.6f));
    }

    /// <summary>
    /// The variant is ignored: the seeds are fixed.
    /// </summary>
    private static Vector4 DrawDust(Vector2 place, int _)
    {
        float depth = Cloud(place, 401f),
            grains = Rough(place * 17f, 7f);
        return Inked(new Vector3(0.82f + (grains - 0.5f) * 0.5f), Smooth(depth + (grains - 0.55f) * 0.75f, 0f, 0.5f) * Rounded(place));
    }

    private static Vector4 DrawFrost(Vector2 place, int _)
    {
        float r = place.Length(),
            angle = Angle(place);
        // Sampling on a circle avoids the seam where the angle jumps from pi to minus pi.
        float needles = Crested(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 4.5f + place * 1.6f, 13f);
        // The threshold rises outwards: at r = 1 only needles above about 0.83 still show.
        return Inked(new Vector3(0.82f, 0.93f, 1f), Smooth(needles * 1.2f - r * 0.95f, 0.05f, 0.42f) * 0.95f);
    }
}
