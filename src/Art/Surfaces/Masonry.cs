/*
 * Each texture is a function from a point (u, v) to a colour and a height, handed to
 * TextureRecipe.Make. Paint there calls it once for every pixel centre, from parallel threads, so
 * the functions keep no state and read only their arguments and constants. Sums may pass 1 here,
 * since Paint clamps colour and height before it stores them as bytes, with the height in the
 * fourth channel.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Surfaces;

/// <summary>What streets and houses are built of, grown from noise.</summary>
public static class Masonry
{
    private const int Size = 512;

    public static readonly Texture Brick = TextureRecipe.Make("brick", Size, Size, (u, v) =>
    {
        const int rows = 16,
            columns = 8;
        int row = (int)(v * rows);
        float x = u * columns + row % 2 * 0.5f;
        // Odd rows are moved by half a brick, so x runs up to 8.5 there. The remainder folds
        // column 8 back to 0, and the brick that the right border cuts gets the same tone as its
        // other half at the left.
        int column = (int)x % columns;
        // Bricks are twice as wide as high, so distances along x are scaled by 2.2 to make upright
        // joints nearly as wide as level ones.
        float edge = MathF.Min(MathF.Min(x % 1f, 1f - x % 1f) * 2.2f, MathF.Min(v * rows % 1f, 1f - v * rows % 1f));
        float brick = Math.Clamp((edge - 0.07f - Noise.TiledFbm(u, v, 24, 9) * 0.08f) * 12f, 0f, 1f);
        float ownTone = Noise.Tiled((column + 0.3f) / columns, (row + 0.3f) / rows, 61, 4);
        float tone = 0.36f + ownTone * 0.30f + Noise.TiledFbm(u, v, 24, 2) * 0.16f;
        var color = Vector3.Lerp(new Vector3(0.42f, 0.40f, 0.38f), new Vector3(1.04f, 0.88f, 0.80f) * tone, brick);
        float soot = 0.72f + Noise.TiledFbm(u, v, 3, 6) * 0.5f;
        return new Texel(color * soot, 0.2f + brick * 0.55f + Noise.TiledFbm(u, v, 50, 3) * 0.2f);
    });

    /// <summary>The height doubles as the map of puddles, so it needs broad hollows too.</summary>
    public static readonly Texture Asphalt = TextureRecipe.Make("asphalt", Size * 2, Size * 2, (u, v) =>
    {
        float grit = Noise.Tiled(u, v, 190, 1) * 0.25f + Noise.Tiled(u, v, 420, 7) * 0.35f + Noise.TiledFbm(u, v, 60, 2) * 0.4f;
        float warp = Noise.TiledFbm(u, v, 12, 8) - 0.5f;
        // A crack is full up to 0.3 / 55, about 0.005, from a cell's edge and gone at 0.024. The
        // last factor wipes cracks out over whole areas.
        float crack =
            Math.Clamp(1.3f - Cell.At(u + warp * 0.05f, v - warp * 0.05f, 5, 5, 9).Edge * 55f, 0f, 1f) * Patterns.Stretch(Noise.Tiled(u, v, 5, 12), 3f);
        float tone = 0.34f + (grit - 0.5f) * 0.24f + (Noise.TiledFbm(u, v, 4, 3) - 0.5f) * 0.14f - crack * 0.16f;
        float height = Patterns.Stretch(Noise.TiledFbm(u, v, 5, 4), 1.5f) * 0.75f + grit * 0.25f - crack * 0.3f;
        return new Texel(new Vector3(0.98f, 1f, 1.04f) * tone, height);
    });

    public static readonly Texture Concrete = TextureRecipe.Make("concrete", Size * 2, Size * 2, (u, v) =>
    {
        float joint = MathF.Min(MathF.Min(u * 2f % 1f, 1f - u * 2f % 1f), MathF.Min(v * 2f % 1f, 1f - v * 2f % 1f));
        float slab = Math.Clamp((joint - 0.007f) * 150f, 0f, 1f);
        Cell pore = Cell.At(u, v, 90, 90, 21);
        // Only cells whose own number is below 0.18 hold a pore, and a second number widens it
        // from a radius of 0.05.
        float pit = pore.Own(22) < 0.18f ? Math.Clamp((0.05f + pore.Own(23) * 0.13f - pore.Off.Length()) * 12f, 0f, 1f) : 0f;
        float grain = (Noise.TiledFbm(u, v, 60, 1) - 0.5f) * 0.16f + (Noise.Tiled(u, v, 410, 2) - 0.5f) * 0.07f;
        float tone = 0.46f + grain + (Noise.TiledFbm(u, v, 4, 5) - 0.5f) * 0.24f;
        // Both coordinates become 0.15 or 0.65, so each of the four slabs takes one sample and has
        // one brightness throughout.
        tone *= 0.90f + 0.12f * Noise.Tiled(((int)(u * 2f) + 0.3f) / 2f, ((int)(v * 2f) + 0.3f) / 2f, 37, 3);
        return new Texel(
            new Vector3(1f, 0.98f, 0.94f) * tone * (0.45f + slab * 0.55f) * (1f - pit * 0.45f),
            slab * 0.7f + Noise.TiledFbm(u, v, 60, 9) * 0.25f - pit * 0.3f
        );
    });

    public static readonly Texture Plaster = TextureRecipe.Make("plaster", Size, Size, (u, v) =>
    {
        // Plaster holds up to a noise of 0.60 and is gone from about 0.645, which gives the bare
        // patches a sharp rim.
        float fallen = Math.Clamp((Noise.TiledFbm(u, v, 4, 14) - 0.60f) * 22f, 0f, 1f);
        float streaks = Noise.Tiled(u, v * 0.1f, 40, 4) * 0.12f;
        float grain = Noise.TiledFbm(u, v, 30, 1) - 0.5f,
            clouds = Noise.TiledFbm(u, v, 3, 5) - 0.5f;
        float tone = 0.52f + grain * 0.14f + clouds * 0.26f - streaks;
        var color = Vector3.Lerp(new Vector3(1f, 0.98f, 0.93f) * tone, new Vector3(0.40f, 0.31f, 0.27f) * (0.7f + tone * 0.5f), fallen);
        return new Texel(color, 0.7f - fallen * 0.4f + Noise.TiledFbm(u, v, 60, 2) * 0.15f);
    });

    /// <summary>Old paint on wood and sheet metal.</summary>
    public static readonly Texture Paint = TextureRecipe.Make("paint", Size, Size, (u, v) =>
    {
        // Rust starts at a noise of 0.6 and is full at 0.8.
        float rust = Math.Clamp(Noise.TiledFbm(u, v, 6, 3) * 5f - 3f, 0f, 1f);
        float tone = 0.50f + (Noise.Tiled(u, v * 0.1f, 90, 2) - 0.5f) * 0.10f + (Noise.TiledFbm(u, v, 7, 8) - 0.5f) * 0.22f;
        var color = Vector3.Lerp(new Vector3(tone), new Vector3(0.36f, 0.21f, 0.13f), rust * 0.8f);
        return new Texel(color, 0.6f - rust * 0.3f * Noise.Tiled(u, v, 90, 6));
    });
}
