using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Surfaces;

/// <summary>The tiled detail of hard things.</summary>
public static class HardGrain
{
    /// <summary>Mottle, wood and crossed lines, and in alpha the chips and scratches that break up wear.</summary>
    public static readonly Texture Texture = TextureRecipe.Make("hard-grain", 512, 512, (u, v) =>
    {
        float mottle = 0.5f + (Noise.TiledFbm(u, v, 5, 31) - 0.5f) * 0.55f + (Noise.Tiled(u, v, 170, 35) - 0.5f) * 0.22f;
        float rings = MathF.Sin((v * 17 + Noise.TiledFbm(u, v, 2, 41) * 3.2f) * MathF.Tau);
        float wood = 0.52f + rings * 0.10f + (Streaks(u, v, 7, 150) - 0.5f) * 0.42f + (Streaks(u, v, 2, 13) - 0.5f) * 0.4f;
        float mesh =
            0.18f + MathF.Min(MathF.Abs(MathF.Sin((u + v) * MathF.PI * 48)), MathF.Abs(MathF.Sin((u - v) * MathF.PI * 48))) * 0.6f + (mottle - 0.4f) * 0.6f;
        float scratches = Noise.Ridge(Streaks(u, v + u, 3, 11), 60) * Math.Clamp(Noise.Tiled(u, v, 9, 57) * 4 - 2.4f, 0, 1);
        float chips = 0.5f + (Noise.TiledFbm(u, v, 7, 51) - 0.5f) * 1.1f + (Noise.Tiled(u, v, 70, 55) - 0.5f) * 0.35f;
        return new Texel(new Vector3(mottle, wood, mesh), Math.Clamp(MathF.Max(chips, scratches), 0, 1));
    });

    /// <summary>Tiling value noise with other cell counts along u and v.</summary>
    private static float Streaks(float u, float v, int along, int across)
    {
        float y = v * across,
            t = y - MathF.Floor(y);
        float Row(int row) => Noise.Tiled(u, 0, along, 100 + ((int)y + row) % across);
        return float.Lerp(Row(0), Row(1), t * t * (3 - 2 * t));
    }
}
