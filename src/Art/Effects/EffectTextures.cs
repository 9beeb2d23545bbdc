using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>White shapes with soft or ragged edges; particles give them their colour.</summary>
public static class EffectTextures
{
    /// <summary>A torn cloud: smoke, dust, blood mist.</summary>
    public static readonly Texture Puff = Shape("puff", 128, (p, r) =>
    {
        float cloud = Noise.Layered(new Vector3(p * 3.2f, 4f));
        return Smooth(1.05f - r - (1f - cloud) * 0.75f, 0f, 0.65f);
    });

    /// <summary>A spot with drops around it.</summary>
    public static readonly Texture Splat = Shape("splat", 128, (p, r) =>
    {
        float angle = MathF.Atan2(p.Y, p.X);
        float rays = Noise.Layered(new Vector3(MathF.Cos(angle) * 2.6f, MathF.Sin(angle) * 2.6f, 2f));
        float drops = Noise.At(new Vector3(p * 9f, 7f)) > 0.80f && r < 0.93f ? 0.9f : 0f;
        return MathF.Max(Smooth(0.16f + rays * 0.75f - r, 0f, 0.05f), drops * Smooth(Noise.At(new Vector3(p * 9f, 7f)), 0.80f, 0.86f));
    });

    /// <summary>A dark hole with a chipped rim; its colour is its own.</summary>
    public static readonly Texture Hole = TextureRecipe.Make("hole", 64, 64, (u, v) =>
    {
        Vector2 p = new Vector2(u, v) * 2f - Vector2.One;
        float r = p.Length() + (Noise.Layered(new Vector3(p * 4f, 1f)) - 0.5f) * 0.35f;
        float rim = Smooth(r, 0.26f, 0.36f);
        return new Texel(Vector3.Lerp(new Vector3(0.02f), new Vector3(0.42f, 0.40f, 0.37f), rim), Smooth(0.74f - r, 0f, 0.22f));
    }, repeats: false);

    /// <summary>A star of flames around a hot core.</summary>
    public static readonly Texture Flare = Shape("flare", 128, (p, r) =>
    {
        float angle = MathF.Atan2(p.Y, p.X);
        float ray = MathF.Pow(MathF.Abs(MathF.Cos(angle * 2.5f + 0.4f)), 7f) * (0.55f + 0.45f * Noise.At(new Vector3(angle * 1.3f + 9f, 0f, 0f)));
        return Math.Clamp(Smooth(0.45f - r, 0f, 0.45f) + Smooth(ray * 0.95f - r, 0f, 0.5f) * 0.9f, 0f, 1f);
    });

    /// <summary>A splinter of glass, wood or stone.</summary>
    public static readonly Texture Shard = Shape("shard", 32, (p, _) =>
    {
        float side = MathF.Max(p.Y * 0.9f - 0.6f, MathF.Max(p.X * 1.5f + p.Y * 0.4f - 0.45f, -p.X * 1.1f - p.Y * 0.7f - 0.5f));
        return Smooth(-side, 0f, 0.1f);
    });

    /// <summary>A tongue of fire, pointed at the top.</summary>
    public static readonly Texture Flame = Shape("flame", 128, (p, _) =>
    {
        float height = (p.Y + 1f) / 2f, sway = (Noise.Layered(new Vector3(p * 2.4f, 5f)) - 0.5f) * 0.7f * (1f - height);
        float width = 0.62f * MathF.Sqrt(Math.Clamp(height, 0f, 1f)) * (1.15f - 0.35f * height);
        float fade = Smooth(height, 0.02f, 0.30f) * Smooth(1f - height, 0f, 0.22f);
        return Smooth(width - MathF.Abs(p.X + sway), 0f, 0.42f) * fade;
    });

    public static readonly Texture Ring = Shape("ring", 128, (_, r) => Smooth(0.16f - MathF.Abs(r - 0.78f), 0f, 0.16f));

    /// <param name="coverAt">From the place (-1 to 1, y downwards) and its distance from the middle.</param>
    private static Texture Shape(string name, int size, Func<Vector2, float, float> coverAt) => TextureRecipe.Make(name, size, size, (u, v) =>
    {
        Vector2 place = new Vector2(u, v) * 2f - Vector2.One;
        float distance = place.Length();
        return new Texel(Vector3.One, coverAt(place, distance) * Smooth(1f - distance, 0f, 0.08f));
    }, repeats: false);

    private static float Smooth(float value, float low, float high)
    {
        float t = Math.Clamp((value - low) / (high - low), 0f, 1f);
        return t * t * (3f - 2f * t);
    }
}
