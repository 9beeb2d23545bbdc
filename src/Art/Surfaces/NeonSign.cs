/*
 * Fetches the strokes of a text once, then lights each pixel by its distance to the nearest
 * stroke. Make and AspectOf share one measure, a canvas 6 stroke units high at 24 pixels each, so
 * a change to the width or height must be made in both.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Surfaces;

/// <summary>Neon writing: a bright tube along the strokes of the letters, and a halo that fades with the distance.</summary>
public static class NeonSign
{
    public static float AspectOf(string text) => (text.Length * StrokeLetters.Advance + 1) / 6f;

    public static Texture Make(string text, Vector3 color)
    {
        (Vector2 From, Vector2 To)[] lines = StrokeLetters.LinesOf(text).ToArray();
        float width = text.Length * StrokeLetters.Advance + 1;
        return TextureRecipe.Make(
            $"neon-{text}",
            (int)(width * 24f),
            144,
            (u, v) =>
            {
                // v runs downwards and is turned over here; subtracting one leaves a margin of one
                // unit at the left and the bottom.
                Vector2 point = new Vector2(u * width, (1f - v) * 6f) - Vector2.One;
                // Min throws on an empty sequence, so the text must have at least one stroke.
                float distance = lines.Min(line => DistanceTo(point, line.From, line.To));
                float tube = Math.Clamp(1.6f - distance * 9f, 0f, 1f);
                float halo = MathF.Exp(-distance * 2.6f) * 0.55f;
                float border = MathF.Min(MathF.Min(u, 1f - u) * width, MathF.Min(v, 1f - v) * 6f) < 0.14f ? 0.16f : 0.03f;
                return new Texel(color * halo + Vector3.Lerp(color, Vector3.One, 0.45f) * tube + new Vector3(border), 0.5f);
            },
            repeats: false
        );
    }

    private static float DistanceTo(Vector2 point, Vector2 from, Vector2 to)
    {
        // The clamp keeps the nearest point on the stroke: from (0,0) to (2,0), the point (3,1)
        // gives t = 1.5, cut to 1, and a distance of 1.41. The two ends must differ, or t is 0 /
        // 0.
        Vector2 line = to - from;
        float t = Math.Clamp(Vector2.Dot(point - from, line) / line.LengthSquared(), 0f, 1f);
        return Vector2.Distance(point, from + line * t);
    }
}
