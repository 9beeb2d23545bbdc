using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Surfaces;

/// <summary>Ground that nobody paved. Heights serve for relief; hollows in the mud hold puddles.</summary>
public static class Soil
{
    private const int Size = 512;

    public static readonly Texture Mud = TextureRecipe.Make("mud", Size * 2, Size * 2, (u, v) =>
    {
        float hollow = Patterns.Stretch(Noise.TiledFbm(u, v, 4, 21), 2f),
            clods = Noise.TiledFbm(u, v, 34, 22),
            blades = Noise.Tiled(u, v, 300, 23);
        float moss = Math.Clamp((hollow + clods * 0.7f + blades * 0.35f - 1.1f) * 5f, 0f, 1f);
        Vector3 color = Vector3.Lerp(
            new Vector3(0.30f, 0.26f, 0.23f) * (0.5f + clods * 0.7f + blades * 0.25f),
            new Vector3(0.27f, 0.29f, 0.20f) * (0.55f + blades * 0.8f),
            moss
        );
        return new Texel(color, 0.02f + hollow * 0.5f + clods * 0.42f + blades * 0.1f);
    });

    /// <summary>Old snow with soot on it.</summary>
    public static readonly Texture Snow = TextureRecipe.Make("snow", Size, Size, (u, v) =>
    {
        float drift = Noise.TiledFbm(u, v, 5, 41),
            crust = Noise.TiledFbm(u, v, 40, 42);
        float cinders = Math.Clamp((Noise.Tiled(u, v, 150, 43) * 0.5f + crust * 0.5f - drift * 0.6f - 0.46f) * 9f, 0f, 1f);
        return new Texel(
            Vector3.Lerp(new Vector3(0.68f, 0.70f, 0.75f) * (0.84f + drift * 0.2f + crust * 0.1f), new Vector3(0.26f), cinders),
            drift * 0.7f + crust * 0.25f
        );
    });

    /// <summary>Broken stone, with snow between.</summary>
    public static readonly Texture Ballast = TextureRecipe.Make("ballast", Size, Size, (u, v) =>
    {
        float stones = Noise.Tiled(u, v, 70, 51),
            snow = Math.Clamp((Noise.TiledFbm(u, v, 5, 52) * 1.4f - stones * 0.5f - 0.42f) * 7f, 0f, 1f);
        return new Texel(
            Vector3.Lerp(new Vector3(0.36f, 0.34f, 0.33f) * (0.4f + stones), new Vector3(0.73f, 0.76f, 0.82f), snow),
            float.Lerp(stones, 0.6f, snow)
        );
    });
}
