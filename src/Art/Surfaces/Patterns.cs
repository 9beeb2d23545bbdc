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
        float pores = Skin(u, v),
            weave = Cloth(u, v);
        float blotches = Stretch(Noise.TiledFbm(u, v, 9, 11), 1.9f);
        float scratches = Stretch(Noise.Tiled(u, v, 90, 21) * 0.4f + Noise.TiledFbm(u, v, 20, 23) * 0.6f, 1.8f);
        return new Texel(new Vector3(pores, weave, blotches), scratches);
    });

    /// <summary>Repeats of the fine pattern per metre.</summary>
    public const float OnFigures = 2.6f;

    /// <summary>For sculptures that were painted per vertex.</summary>
    /// <param name="detail">Repeats of the fine pattern per metre: 9 for a gun at the eye, 0.7 for a car.</param>
    public static Material Painted(float detail = OnFigures) => new Material(ShaderKind.Painted) { Texture = Detail }.With("detail", detail);

    /// <summary>Mottling, a net of veins and pores. All three last down to the few millimetres that a pixel covers in a fight.</summary>
    private static float Skin(float u, float v)
    {
        float veins = Noise.Ridge(Noise.TiledFbm(u, v, 7, 31), 30f) * Stretch(Noise.Tiled(u, v, 6, 35), 2.4f);
        float pores = Math.Clamp((Noise.Tiled(u, v, 120, 5) - 0.68f) * 4f, 0f, 1f);
        return 0.53f + (Noise.TiledFbm(u, v, 22, 1) - 0.5f) * 0.40f - veins * 0.24f - pores * 0.13f;
    }

    /// <summary>Twill, slubs along both threads, and creases that hang.</summary>
    private static float Cloth(float u, float v)
    {
        float twill = MathF.Sin((u + v) * MathF.Tau * 52f);
        float slubs = Noise.Tiled(u * 6f, v, 24, 41) + Noise.Tiled(u, v * 6f, 24, 42) - 1f;
        float warp = Noise.Tiled(u, v, 3, 43) * 0.9f + Noise.Tiled(u, v, 9, 44) * 0.14f;
        float fold = Noise.Tiled(u * 3f + warp, v, 3, 45) - 0.5f;
        float crease = MathF.CopySign(MathF.Exp(-MathF.Abs(fold) * 9f), fold) * Math.Min(MathF.Abs(fold) * 40f, 1f) * Stretch(Noise.Tiled(u, v, 5, 46), 2f);
        return 0.50f + twill * 0.05f + slubs * 0.13f + crease * 0.13f + (Noise.TiledFbm(u, v, 12, 7) - 0.5f) * 0.22f;
    }

    internal static float Stretch(float noise, float contrast) => Math.Clamp((noise - 0.5f) * contrast + 0.5f, 0f, 1f);
}
