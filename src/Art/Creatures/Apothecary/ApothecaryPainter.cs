/*
 * Picks the paint for a single point of the apothecary's surface. PaintAt switches on the point's
 * material and hands coat, wicker and glass to helpers of their own, while the other materials get
 * a Paint on the spot. Patterns come from noise or sines over the point's position, so wicker and
 * brew line up only as long as the sculpture and Apothecaries.Carboy share one space.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>A coat that was white, with runs of his own brew down it; red rubber, brass and wicker.</summary>
internal static class ApothecaryPainter
{
    public static Paint PaintAt(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // Scales a colour up or down with the noise: 0.5 leaves it as written, 0.3 gives 0.9 of
        // it.
        float mottle = 0.75f + Noise.Fbm(p * 22) * 0.5f;
        // Glove grime grows downwards: 0.25 at any height above 0.37, 0.58 from 0.04 down. A
        // material without an arm of its own gets the blotched blend at the end, whose second
        // colour starts at a noise of 0.4.
        return point.MaterialId switch
        {
            MaterialId.Coat => Coat(p),
            MaterialId.Trousers => new Paint(new Vector3(0.21f, 0.18f, 0.16f) * mottle, Weave: 1, Grime: 0.25f),
            MaterialId.Glove => new Paint(new Vector3(0.33f, 0.17f, 0.13f) * mottle, Gloss: 0.45f, Weave: 0.3f, Grime: Math.Clamp(0.62f - p.Y, 0.25f, 0.58f)),
            MaterialId.Rubber => new Paint(new Vector3(0.15f, 0.16f, 0.15f) * mottle, Gloss: 0.4f, Weave: 0.3f),
            MaterialId.Leather => new Paint(new Vector3(0.27f, 0.18f, 0.11f) * mottle, Gloss: 0.25f, Weave: 0.4f, Wear: point.Convexity * 0.2f),
            MaterialId.Strap => Wicker(p),
            MaterialId.Brass => new Paint(new Vector3(0.50f, 0.42f, 0.25f) * mottle, Gloss: 0.75f),
            MaterialId.Steel => new Paint(new(0.36f, 0.37f, 0.35f), Gloss: 0.55f, Rust: 0.45f),
            MaterialId.Glass => Brew(p),
            MaterialId.Hair => new Paint(new Vector3(0.58f, 0.57f, 0.53f) * mottle, Weave: 0.6f),
            MaterialId.Gore => new Paint(new Vector3(0.32f, 0.07f, 0.06f) * mottle, Gloss: 0.8f),
            MaterialId.Bone => new Paint(new(0.68f, 0.61f, 0.47f), Blood: 0.4f),
            _ => new Paint(Vector3.Lerp(new(0.52f, 0.53f, 0.42f), new(0.36f, 0.30f, 0.33f), Math.Clamp(Noise.Fbm(p * 20) * 3 - 1.2f, 0, 1)), Blood: 0.15f),
        };
    }

    private static Paint Coat(Vector3 p)
    {
        // Y is scaled by 3.5 against 20 for X and Z, which draws the noise out into streaks
        // running down. A run starts at a noise of 0.55 and reaches its limit of 0.8 near 0.64.
        // The hem starts at a height of 0.80 and is at its darkest below about 0.46.
        float runs = Math.Clamp((Noise.Fbm(new Vector3(p.X * 20, p.Y * 3.5f, p.Z * 20)) - 0.55f) * 9, 0, 0.8f),
            hem = Math.Clamp((0.80f - p.Y) * 2.2f, 0, 0.75f);
        // The hem is blended last and so covers the runs: at 0.75 only a quarter of what lies
        // beneath is left.
        Vector3 color = Vector3.Lerp(Vector3.Lerp(new(0.57f, 0.56f, 0.50f), new(0.32f, 0.36f, 0.20f), runs), new(0.24f, 0.21f, 0.14f), hem);
        bool isPlacket = p.Z > 0 && MathF.Abs(p.X) < 0.008f;
        return new Paint(isPlacket ? color * 0.45f : color, Weave: 1, Grime: 0.38f, Blood: p.Z > 0 ? 0.2f : 0.05f);
    }

    private static Paint Wicker(Vector3 p)
    {
        // Eighteen whole waves go round the carboy's axis, so the pattern closes where Atan2 jumps
        // from pi to -pi. The product changes sign from cell to cell, 36 round and 0.036 high,
        // like strands going over and under.
        float weave = MathF.Sin(MathF.Atan2(p.X, p.Z - Apothecaries.Carboy.Z) * 18) * MathF.Sin(p.Y * MathF.PI / 0.036f);
        return new Paint(new Vector3(0.40f, 0.33f, 0.22f) * (0.85f + 0.3f * weave), Weave: 0.7f, Grime: 0.4f);
    }

    /// <summary>Above the level in the carboy the glass is empty and dark.</summary>
    private static Paint Brew(Vector3 p)
    {
        // The test for Z limits this to glass behind him; glass in front keeps the colour of brew
        // at any height.
        bool isEmpty = p.Z < 0 && p.Y > Apothecaries.Carboy.Y + 0.19f;
        float bubbles = Math.Clamp((Noise.At(p * 38) - 0.68f) * 8, 0, 1);
        return new Paint(
            isEmpty ? new(0.05f, 0.10f, 0.07f) : Vector3.Lerp(new(0.12f, 0.28f, 0.08f), new(0.42f, 0.60f, 0.28f), bubbles),
            Gloss: 0.95f,
            Grime: 0.35f
        );
    }
}
