using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Surfaces;

/// <summary>
/// A railway seen from above, without its rails: broken stone and sleepers, with snow that fills the gaps first and covers all of it
/// towards the sides, where the texture ends in nothing but snow. Repeats along the track only.
/// </summary>
internal static class TrackBed
{
    /// <summary>Metres that the texture covers.</summary>
    public const float Width = 3.4f,
        Length = Spacing * 5f;

    /// <summary>Of the sleepers, in metres.</summary>
    public const float Spacing = 0.75f,
        HalfSleeper = 1.2f,
        SleeperDepth = 0.23f;

    /// <summary>Of the rails, from the middle.</summary>
    public const float Gauge = 0.72f;

    public static readonly Texture Texture = TextureRecipe.Make("track-bed", 1024, 1024, (u, v) => At(u, v).Texel);

    /// <summary>What is seen there, and how much of it is wood and snow.</summary>
    public static (Texel Texel, float Wood, float Snow) At(float u, float v)
    {
        float x = (u - 0.5f) * Width,
            z = v * Length,
            side = MathF.Abs(x);
        int sleeper = (int)(z / Spacing);
        float across = z - (sleeper + 0.5f) * Spacing;
        float drift = Noise.TiledFbm(u, v, 5, 52),
            crust = Noise.TiledFbm(u, v, 24, 53);

        // Low stones vanish in the snow, and of high ones the tops are left.
        Cell stone = Cell.At(u + (crust - 0.5f) * 0.006f, v, 56, 62, 54);
        float dome = Math.Clamp(stone.Edge * 2.6f, 0f, 1f);
        float height = stone.Own(56) * 0.42f + MathF.Sqrt(dome) * 0.50f;
        Vector3 color =
            Vector3.Lerp(new Vector3(0.36f, 0.34f, 0.33f), new Vector3(0.52f, 0.49f, 0.46f), stone.Own(57))
            * (0.80f + stone.Facet(58) * 0.65f + (crust - 0.5f) * 0.7f)
            * (0.40f + 0.60f * dome);

        // Snow lies deeper beside the sleepers, and deepest outside of them.
        float outside = Math.Clamp((side - 1.05f + (drift - 0.5f) * 1.1f + (crust - 0.5f) * 0.3f) * 2f, 0f, 1f),
            toSleeper = MathF.Max(side - HalfSleeper, MathF.Abs(across) - SleeperDepth / 2f),
            rim = MathF.Max(0f, side - 1.35f) * 5f,
            depth = (drift - 0.5f) * 1.7f + 0.44f + outside * 1.1f + rim + 0.16f * MathF.Exp(-MathF.Abs(toSleeper) * 22f);

        // The upright sides of a sleeper are as wide as its slopes are here.
        float flank = Math.Clamp(toSleeper * 160f + 1f, 0f, 1f) * Math.Clamp((0.026f - toSleeper) * 160f, 0f, 1f);
        color = Vector3.Lerp(color, new Vector3(0.17f, 0.145f, 0.13f), flank);
        height = float.Lerp(height, 0.5f, flank);

        float grain = Noise.At(new Vector3(x * 2.2f, across * 90f, sleeper * 7f)),
            split = Noise.Ridge(Noise.At(new Vector3(x * 0.9f + 20f, across * 26f, sleeper * 5f + 0.5f)), 14f);
        float wood = Math.Clamp(-(toSleeper + (grain - 0.5f) * 0.012f) * 160f, 0f, 1f);
        if (wood > 0f)
        {
            Vector3 plank =
                Vector3.Lerp(new Vector3(0.31f, 0.27f, 0.24f), new Vector3(0.42f, 0.38f, 0.35f), Noise.Hash(sleeper, 3, 59))
                * (0.72f + grain * 0.45f + (crust - 0.5f) * 0.3f)
                * (1f - split * 0.55f + 0.22f * MathF.Exp(toSleeper * 70f));
            float plate = Math.Clamp(MathF.Min(0.15f - MathF.Abs(side - Gauge), 0.085f - MathF.Abs(across)) * 200f, 0f, 1f),
                spike = Math.Clamp((0.016f - new Vector2(MathF.Abs(side - Gauge) - 0.10f, MathF.Abs(across) - 0.045f).Length()) * 260f, 0f, 1f);
            plank = Vector3.Lerp(plank, new Vector3(0.28f, 0.20f, 0.16f) * (0.7f + crust * 0.6f + spike * 0.5f), plate);
            color = Vector3.Lerp(color, plank, wood);
            height = float.Lerp(height, 0.78f + grain * 0.22f - split * 0.3f - plate * 0.05f, wood);
        }

        float buried = depth - height,
            snow = Math.Clamp(buried * 6f, 0f, 1f);
        Vector3 white = Soil.SnowAt(crust, Cell.At(u, v, 82, 90, 60), 0.14f) * (0.84f + 0.16f * Math.Clamp(buried * 2.5f, 0f, 1f));
        return (new Texel(Vector3.Lerp(color, white, snow), float.Lerp(height * 0.6f, 0.48f, snow)), wood, snow);
    }
}
