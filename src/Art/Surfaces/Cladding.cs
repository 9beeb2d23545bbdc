/*
 * Computes two wall textures texel by texel, from functions of u and v handed to
 * TextureRecipe.Make. Each finds the distance to the nearest seam first and derives joints, relief
 * and wear from it. Whole numbers of blocks and panels fit the square, so the pattern meets itself
 * at the borders.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Surfaces;

/// <summary>What the walls of prisons, laboratories and ships are faced with.</summary>
public static class Cladding
{
    private const int Size = 512;

    /// <summary>Rock-faced granite in courses, streaked by rain.</summary>
    public static readonly Texture Ashlar = TextureRecipe.Make("ashlar", Size, Size, (u, v) =>
    {
        const int rows = 8,
            columns = 4;
        int row = (int)(v * rows);
        // Each course is shifted by a further 0.37 of a block, wrapped at 1: 0, 0.37, 0.74, 0.11.
        float x = u * columns + row * 0.37f % 1f;
        // Blocks are twice as wide as high; doubling the sideways distance makes upright and level
        // joints equally thick.
        float edge = MathF.Min(MathF.Min(x % 1f, 1f - x % 1f) * 2f, MathF.Min(v * rows % 1f, 1f - v * rows % 1f));
        float block = Math.Clamp((edge - 0.015f - Noise.TiledFbm(u, v, 24, 3) * 0.05f) * 16f, 0f, 1f);
        // One sample per block; the column wraps, so a block cut by the border keeps its tone on
        // both sides.
        float own = Noise.Tiled(((int)x % columns + 0.3f) / columns, (row + 0.3f) / rows, 61, 9),
            face = Noise.TiledFbm(u, v, 22, 5);
        float tone = (0.34f + own * 0.20f + face * 0.18f + Noise.Tiled(u, v, 240, 2) * 0.06f) * (0.74f + Noise.TiledFbm(u, v, 3, 11) * 0.42f);
        Vector3 color = Vector3.Lerp(new Vector3(0.96f, 1f, 1.04f), new Vector3(1.05f, 0.99f, 0.90f), own) * tone;
        return new Texel(Vector3.Lerp(new Vector3(0.20f), color, block), block * (0.3f + MathF.Min(edge, 0.25f) + face * 0.45f));
    });

    public static readonly Texture Plate = TextureRecipe.Make("plate", Size, Size, (u, v) =>
    {
        float x = u * 2f % 1f,
            y = v * 2f % 1f,
            toSide = MathF.Min(x, 1f - x),
            toTop = MathF.Min(y, 1f - y),
            edge = MathF.Min(toSide, toTop);
        float panel = Math.Clamp((edge - 0.006f) * 120f, 0f, 1f);
        // Distance to the nearest of eight rivets, measured along whichever side is closer.
        float along = ((toSide < toTop ? y : x) * 8f % 1f - 0.5f) / 8f;
        float rivet = Math.Clamp((0.015f - new Vector2(edge - 0.045f, along).Length()) * 140f, 0f, 1f);
        // Rust gathers at seams: noise must pass 0.475 there, but 0.65 at a distance of 0.1.
        float rust = Math.Clamp(Noise.TiledFbm(u, v, 7, 4) * 4f - 1.9f - edge * 7f, 0f, 0.8f);
        float tone = 0.50f + Noise.Tiled(((int)(u * 2f) + 0.3f) / 2f, ((int)(v * 2f) + 0.3f) / 2f, 37, 6) * 0.10f + (Noise.TiledFbm(u, v, 5, 2) - 0.5f) * 0.2f;
        return new Texel(
            Vector3.Lerp(new Vector3(tone - rivet * 0.14f), new Vector3(0.36f, 0.23f, 0.15f), rust) * (0.35f + 0.65f * panel),
            panel * 0.55f + rivet * 0.4f
        );
    });
}
