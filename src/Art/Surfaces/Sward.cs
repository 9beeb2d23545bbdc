using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Surfaces;

/// <summary>Blades of grass, as one sees them from above, in a texture that repeats at 1.</summary>
internal static class Sward
{
    private const int BladesPerCell = 3;

    /// <summary>In cells.</summary>
    private const float Longest = 1.25f,
        HalfWidth = 0.085f;

    /// <param name="density">The share of the blades that grow here.</param>
    /// <returns>How much of the point is covered, and how bright the uppermost blade is, which is darker at its root.</returns>
    public static (float Cover, float Tone) At(float u, float v, int cells, float density, int seed)
    {
        Vector2 point = new Vector2(u, v) * cells;
        int left = (int)MathF.Floor(point.X),
            top = (int)MathF.Floor(point.Y);
        float cover = 0f,
            tone = 0f;
        for (int y = top - 1; y <= top + 1; y++)
        {
            for (int x = left - 1; x <= left + 1; x++)
            {
                int cell = Noise.Wrap(y, cells) * cells + Noise.Wrap(x, cells);
                for (int blade = 0; blade < BladesPerCell; blade++)
                {
                    float Own(int number) => Noise.Hash(cell, blade * 8 + number, seed);
                    if (Own(0) > density)
                    {
                        continue;
                    }

                    // They lean all ways, but more of them one way.
                    (float sin, float cos) = MathF.SinCos((Own(1) + Own(2) - 0.8f) * MathF.PI);
                    Vector2 off = point - new Vector2(x + Own(3), y + Own(4));
                    float length = Longest * (0.55f + 0.45f * Own(5)),
                        along = (off.X * cos + off.Y * sin) / length;
                    if (along is < 0f or > 1f)
                    {
                        continue;
                    }

                    float bend = (Own(6) - 0.5f) * 0.5f * along * along,
                        aside = MathF.Abs(off.Y * cos - off.X * sin - bend) / (HalfWidth * (1.15f - along));
                    float own = Math.Clamp((1.5f - aside) * 1.2f, 0f, 1f);
                    tone = float.Lerp(tone, (0.35f + 0.65f * along) * (0.6f + 0.4f * Own(7)), own);
                    cover = MathF.Max(cover, own);
                }
            }
        }

        return (cover, tone);
    }
}
