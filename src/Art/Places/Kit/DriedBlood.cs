/*
 * Paints stains from noise into one texture, with a square cell for each kind, side by side. Paint
 * visits the texels and asks At for colour and opacity. At first builds a depth that is positive
 * inside the stain and falls below zero outside, then derives cover, rim and wear from that one
 * number.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// Blood that has dried days ago: brown, darkest along its thin edge, and half washed off within, so that stones and joints show through.
/// </summary>
internal static class DriedBlood
{
    public const int Kinds = 2;

    private const int Size = 256,
        Drops = 11;

    private static readonly Vector3 within = new(0.155f, 0.034f, 0.024f),
        edge = new(0.105f, 0.036f, 0.024f);

    public static readonly Texture Texture = new("texture/dried-blood", Kinds * Size, Size, Paint) { Cells = (Kinds, 1), HasMipmaps = true };

    private static byte[] Paint()
    {
        byte[] pixels = new byte[Kinds * Size * Size * 4];
        // Rows run in parallel without a lock because each writes only its own stretch of the
        // array.
        Parallel.For(0, Size, y =>
        {
            for (int x = 0; x < Kinds * Size; x++)
            {
                var place = new Vector2((x % Size + 0.5f) / Size, (y + 0.5f) / Size) * 2f - Vector2.One;
                // The whole-number division picks the cell: x = 255 still gets seed 11, x = 256
                // gets 48.
                Vector4 color = At(place, 11f + x / Size * 37f) * 255f;
                int first = (y * Kinds * Size + x) * 4;
                (pixels[first], pixels[first + 1], pixels[first + 2], pixels[first + 3]) = ((byte)color.X, (byte)color.Y, (byte)color.Z, (byte)color.W);
            }
        });
        return pixels;
    }

    /// <param name="place">From -1 to 1 in both directions.</param>
    private static Vector4 At(Vector2 place, float seed)
    {
        float depth = 0.50f - place.Length() + (Fbm(place * 1.7f, seed) - 0.5f) * 0.85f + (Fbm(place * 7f, seed + 3f) - 0.5f) * 0.12f;
        for (int i = 0; i < Drops; i++)
        {
            float away = 0.55f + 0.32f * Noise.At(new Vector3(i * 5.3f, seed, 0.5f));
            (float sin, float cos) = MathF.SinCos((i + Noise.At(new Vector3(i * 3.7f, seed, 4.5f))) * MathF.Tau / Drops);
            float size = 0.02f + 0.07f * Noise.At(new Vector3(i * 7.9f, seed, 8.5f));
            // The larger depth wins, so a drop merges with the blot where they overlap instead of
            // darkening it twice.
            depth = MathF.Max(depth, size - Vector2.Distance(place, new Vector2(cos, sin) * away));
        }

        // The second factor clears everything from radius 0.9 to 1, about 13 texels, so no stain
        // is cut off at its cell's border.
        float covered = LightBaker.SmoothStep(0f, 0.025f, depth) * LightBaker.SmoothStep(1f, 0.9f, place.Length()),
            rim = 1f - LightBaker.SmoothStep(0.015f, 0.07f, depth),
            left = 0.34f + 0.50f * LightBaker.SmoothStep(0.34f, 0.66f, Fbm(place * 4f, seed + 9f));
        return new Vector4(Vector3.Lerp(within, edge, rim), covered * MathF.Max(left, rim * 0.66f));
    }

    private static float Fbm(Vector2 place, float seed) => Noise.Fbm(new Vector3(place, seed));
}
