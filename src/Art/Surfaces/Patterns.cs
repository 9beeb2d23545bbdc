using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Surfaces;

/// <summary>The fine pattern that everything painted shares, and materials that wear it.</summary>
public static class Patterns
{
    /// <summary>Four grey patterns in one texture: pores, weave, blotches and scratches.</summary>
    public static readonly Texture Detail = TextureRecipe.Make("detail", 512, 512, (u, v) =>
    {
        float pores = 0.35f + Noise.TiledFbm(u, v, 28, 1) * 0.35f + Noise.Tiled(u, v, 120, 5) * 0.12f;
        float thread = MathF.Sin(u * MathF.Tau * 100f) * MathF.Sin(v * MathF.Tau * 100f);
        float weave = 0.50f + thread * 0.035f + (Noise.TiledFbm(u, v, 12, 7) - 0.5f) * 0.45f;
        float blotches = Stretch(Noise.TiledFbm(u, v, 9, 11), 1.9f);
        float scratches = Stretch(Noise.Tiled(u, v, 90, 21) * 0.4f + Noise.TiledFbm(u, v, 20, 23) * 0.6f, 1.8f);
        return new Texel(new Vector3(pores, weave, blotches), scratches);
    });

    /// <summary>For sculptures that were painted per vertex.</summary>
    /// <param name="detail">Repeats of the fine pattern per metre: 2.6 for figures, 9 for a gun at the eye, 0.7 for a car.</param>
    public static Material Painted(float detail = 2.6f) => new Material(ShaderKind.Painted) { Texture = Detail }.With("detail", detail);

    internal static float Stretch(float noise, float contrast) => Math.Clamp((noise - 0.5f) * contrast + 0.5f, 0f, 1f);
}
