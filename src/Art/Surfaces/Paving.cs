/*
 * Grows the textures of floors, roofs and fittings, each from a function that TextureRecipe
 * samples at every pixel centre, on several threads at once. Most of the functions first find the
 * piece that a point lies in, then take one noise sample at a fixed spot of that piece for its own
 * tone, and last shape joints and relief from the distance to its border. The pieces are counted
 * in whole numbers across the texture, and staggered rows come in even numbers, so that the last
 * row meets the first with the right offset.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Surfaces;

/// <summary>Setts, planks, slates, iron and tiles. Heights serve for relief; broad hollows in the setts hold puddles.</summary>
public static class Paving
{
    /// <summary>
    /// In pixels; Cobble doubles it and RailHead halves it.
    /// </summary>
    private const int Size = 512;

    /// <summary>Across the texture of timber.</summary>
    internal const int Boards = 8;

    public static readonly Texture Cobble = TextureRecipe.Make("cobble", Size * 2, Size * 2, (u, v) =>
    {
        const int rows = 14,
            columns = 10;
        // The wobble can push v below 0, so 1 is added before the remainder: v = 0.002 with a
        // wobble of -0.006 becomes 0.996 and lands in row 13, not in a negative row.
        float shift = (Noise.Tiled(u, v, 6, 31) - 0.5f) * 0.30f,
            down = (v + (Noise.Tiled(u, v, 5, 32) - 0.5f) * 0.012f + 1f) % 1f * rows;
        int row = (int)down;
        float across = u * columns + row % 2 * 0.5f + shift * 0.3f;
        // Floor and not a cast, because across can be slightly negative at the left border, and a
        // cast would round -0.03 up to column 0.
        int column = (int)MathF.Floor(across);
        float x = MathF.Abs(across - column - 0.5f) * 2f,
            y = MathF.Abs(down - row - 0.5f) * 2f;
        // The fourth powers make a square with round corners: 1 at the middle of a side, but 1.19
        // in a corner, which is therefore left to the joint. The noise frays the outline.
        float round = MathF.Pow(MathF.Pow(x, 4f) + MathF.Pow(y, 4f), 0.25f) + (Noise.TiledFbm(u, v, 40, 5) - 0.5f) * 0.10f;
        float stone = Math.Clamp((0.93f - round) * 7f, 0f, 1f),
            crown = MathF.Sqrt(Math.Clamp(1f - round * round, 0f, 1f));
        // Column -1 becomes 9 and column 10 becomes 0, so a stone cut by the border has one tone
        // on both sides.
        float own = Noise.Tiled(((column + columns) % columns + 0.3f) / columns, (row + 0.3f) / rows, 61, 7);
        float grain = Noise.TiledFbm(u, v, 50, 2) * 0.6f + Noise.Tiled(u, v, 380, 8) * 0.4f - 0.5f;
        Vector3 color = Vector3.Lerp(
            new Vector3(0.20f, 0.19f, 0.17f),
            Vector3.Lerp(new Vector3(0.42f, 0.43f, 0.46f), new Vector3(0.50f, 0.45f, 0.41f), own) * (0.72f + own * 0.35f + grain * 0.4f),
            stone
        );
        // The strong contrast flattens much of this broad noise to 0 or 1. It weighs nearly as
        // much in the height as a whole stone does, so entire groups of stones lie low together.
        float hollow = Patterns.Stretch(Noise.TiledFbm(u, v, 3, 14), 3.6f);
        return new Texel(color, hollow * 0.45f + stone * (0.18f + crown * 0.30f) + grain * 0.08f);
    });

    /// <summary>Boards that run on: they end where the thing does that is made of them.</summary>
    public static readonly Texture Timber = TextureRecipe.Make("timber", Size, Size, (u, v) =>
    {
        int board = (int)(v * Boards);
        float edge = MathF.Min(v * Boards % 1f, 1f - v * Boards % 1f);
        float gap = Math.Clamp((edge - 0.03f) * 18f, 0f, 1f);
        // The board's number goes into the seed, so the grain breaks off at each gap. The second
        // term adds four rings over the width of a board.
        float rings = Noise.Tiled(u * 1f, v, 3, 40 + board) * 6f + v * Boards * 4f;
        float grain = 0.5f + 0.5f * MathF.Sin(rings * MathF.Tau + Noise.TiledFbm(u, v, 6, 3) * 5f);
        float fibre = Noise.Tiled(u * 0.999f, v, 8, 50) * 0.3f + Noise.Tiled(u, v * 13f, 13, 60 + board) * 0.35f;
        float tone = 0.30f + Noise.Tiled((board + 0.3f) / Boards, 0.2f, 17, 3) * 0.16f + grain * 0.07f + fibre * 0.16f;
        var color = new Vector3(1.08f, 0.94f, 0.80f) * tone * (0.35f + 0.65f * gap);
        return new Texel(color, gap * 0.6f + fibre * 0.3f);
    });

    public static readonly Texture Slate = TextureRecipe.Make("slate", Size, Size, (u, v) =>
    {
        const int rows = 12,
            columns = 10;
        int row = (int)(v * rows);
        float across = u * columns + row % 2 * 0.5f;
        int column = (int)across % columns;
        // Grows from 0 at the upper edge of a slate to 1 at the lower. The height follows it and
        // drops at the next row, which makes the slates look as if they overlap.
        float low = v * rows % 1f,
            side = MathF.Min(across % 1f, 1f - across % 1f);
        float own = Noise.Tiled((column + 0.3f) / columns, (row + 0.3f) / rows, 71, 2);
        // Joints at the sides go fully dark, but the lower edge keeps at least 0.2.
        float gap = Math.Clamp(side * 22f, 0f, 1f) * Math.Clamp((1f - low) * 14f, 0.2f, 1f);
        float moss = Math.Clamp(Noise.TiledFbm(u, v, 5, 8) * 4f - 2.4f, 0f, 1f);
        Vector3 color = Vector3.Lerp(new Vector3(0.33f, 0.36f, 0.42f) * (0.7f + own * 0.5f), new Vector3(0.26f, 0.30f, 0.20f), moss * 0.6f);
        return new Texel(color * gap * (0.85f + Noise.TiledFbm(u, v, 40, 1) * 0.3f), 0.25f + low * 0.5f * gap);
    });

    /// <summary>Ribbed sheet iron, painted once. The ribs stand upright.</summary>
    public static readonly Texture Iron = TextureRecipe.Make("iron", Size, Size, (u, v) =>
    {
        // Cutting the amplified sine at 1 gives flat crests and troughs with steep flanks between
        // them, ten ribs in all.
        float rib = Math.Clamp(MathF.Sin(u * MathF.Tau * 10f) * 2.2f, -1f, 1f);
        float warp = Noise.TiledFbm(u, v, 20, 5) - 0.5f;

        // Many runs along the ribs: one large patch would show how often the sheet repeats.
        float streak = Noise.TiledFbm(u * 4f + warp * 0.2f, v, 6, 4) * 0.85f + Noise.TiledFbm(u, v, 11, 6) * 0.65f;
        float rust = Math.Clamp((streak - 0.84f + (Noise.TiledFbm(u, v, 46, 2) - 0.5f) * 0.22f) * 7f, 0f, 1f);
        float tone = 0.50f + (Noise.TiledFbm(u, v, 8, 8) - 0.5f) * 0.2f + rib * 0.06f;
        return new Texel(
            Vector3.Lerp(new Vector3(tone), new Vector3(0.33f, 0.19f, 0.12f) * (0.7f + streak * 0.5f), rust * 0.85f),
            0.5f + rib * 0.4f - rust * 0.05f
        );
    });

    /// <summary>Glazed tiles of a hospital, some cracked.</summary>
    public static readonly Texture Tiles = TextureRecipe.Make("tiles", Size, Size, (u, v) =>
    {
        const int count = 8;
        float x = u * count,
            y = v * count;
        float edge = MathF.Min(MathF.Min(x % 1f, 1f - x % 1f), MathF.Min(y % 1f, 1f - y % 1f));
        float tile = Math.Clamp((edge - 0.02f) * 40f, 0f, 1f);
        float own = Noise.Tiled(((int)x + 0.3f) / count, ((int)y + 0.3f) / count, 47, 3);
        // Only tiles whose own number is above 0.70 crack. The factor 97 turns small differences
        // into large ones: 0.01 more swings the crack by almost one radian, so cracked tiles don't
        // all point the same way.
        float crack = own > 0.70f ? CrackAt(x % 1f - 0.5f, y % 1f - 0.5f, own * 97f, Noise.TiledFbm(u, v, 16, 12) - 0.5f) : 0f;
        float grime = Math.Clamp(Noise.TiledFbm(u, v, 4, 5) * 2.6f - 1.1f, 0f, 1f);
        Vector3 color = Vector3.Lerp(new Vector3(0.30f, 0.31f, 0.28f), new Vector3(0.60f, 0.63f, 0.60f) * (0.86f + own * 0.2f), tile);
        // Grime goes on after the joints are mixed in, so it covers tile and joint alike.
        color = Vector3.Lerp(color, new Vector3(0.34f, 0.31f, 0.24f), grime * 0.55f) * (1f - crack * 0.5f);
        return new Texel(color, tile * 0.7f + own * 0.12f - crack * 0.3f - grime * 0.15f);
    });

    /// <summary>The running surface of a rail, polished along v by wheels.</summary>
    public static readonly Texture RailHead = TextureRecipe.Make("rail-head", Size / 2, Size / 2, (u, v) =>
    {
        // The second noise has a fixed v, so its scratches run unbroken along the whole rail.
        float scratches = Noise.Tiled(u, v * 0.999f, 110, 61) * 0.6f + Noise.Tiled(u, 0.5f, 40, 62) * 0.4f,
            dull = Noise.TiledFbm(u, v, 4, 63);
        return new Texel(
            Vector3.Lerp(new Vector3(0.52f, 0.53f, 0.55f), new Vector3(0.38f, 0.33f, 0.29f), Patterns.Stretch(dull, 1.8f)) * (0.8f + scratches * 0.4f),
            0.44f + scratches * 0.06f
        );
    });

    /// <summary>One line right through a tile, and another that branches off it.</summary>
    private static float CrackAt(float x, float y, float turn, float ragged)
    {
        (float sin, float cos) = MathF.SinCos(turn);
        // Across is the signed distance from a line through the middle of the tile, bent by the
        // noise. The branch exists on its positive side only; elsewhere the 1 is too far off to
        // draw anything. With turn and ragged at 0, the point (0.1, -0.05) has across = 0.1 and
        // branch = 0.005, so it lies on the branch.
        float across = x * cos + y * sin + ragged * 0.35f,
            branch = across > 0f ? MathF.Abs(x * -sin * 0.9f + y * cos * 0.9f + across * 0.5f + ragged * 0.25f) : 1f;
        // Full up to 0.4 / 55 of a tile's width from the nearer line, about 0.007, and gone at
        // 0.025.
        return Math.Clamp(1.4f - MathF.Min(MathF.Abs(across), branch) * 55f, 0f, 1f);
    }
}
