using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Effects;

/// <summary>Flashes, rays, rings and bolts.</summary>
public static partial class ParticleAtlas
{
    private static Vector4 DrawSpot(Vector2 place, int _)
    {
        float strength = Math.Clamp(1f - place.Length(), 0f, 1f);
        return White(strength * strength * (3f - 2f * strength));
    }

    /// <summary>A hot line along the sprite's height, thin at its tail and round at its head: seen from the front it is short.</summary>
    private static Vector4 DrawStreak(Vector2 place, int _)
    {
        const float Head = 0.72f;
        float tail = (1f - place.Y) / 2f,
            past = Math.Clamp((tail - Head) / (0.98f - Head), 0f, 1f);
        float width = (0.10f + 0.72f * Smooth(tail, 0f, Head)) * MathF.Sqrt(1f - past * past) + 1e-3f;
        float across = Math.Clamp(1f - MathF.Abs(place.X) / width, 0f, 1f);
        return White(across * across * Smooth(tail, 0f, 0.35f) * (1f - past * past));
    }

    private static Vector4 DrawRing(Vector2 place, int _)
    {
        float r = place.Length(),
            ragged = (Rough(place * 3.4f, 3f) - 0.5f) * 0.16f;
        float inner = Smooth(r + ragged, 0.35f, 0.86f),
            outer = Smooth(0.97f - r - ragged * 0.4f, 0f, 0.09f);
        return White(inner * inner * outer);
    }

    /// <summary>Torn waves of light that run outwards. Closed and even, they would look like a ball of glass around what is struck.</summary>
    private static Vector4 DrawRipple(Vector2 place, int _)
    {
        float r = place.Length() + (Rough(place * 2.6f, 4f) - 0.5f) * 0.3f;
        float Wave(float at, float width) => Smooth(1f - MathF.Abs(r - at) / width, 0f, 1f);
        float torn = Smooth(Rough(place * 1.9f, 21f), 0.3f, 0.62f),
            threads = Noise.Ridge(Rough(place * 2.2f, 33f), 14f);
        float light = Wave(0.76f, 0.22f) * (0.45f + 0.8f * torn) + Wave(0.46f, 0.12f) * torn * 0.5f + threads * Wave(0.6f, 0.35f) * 0.6f;
        return White(Math.Clamp(light * 1.2f, 0f, 1f) * Smooth(0.98f - place.Length(), 0f, 0.12f));
    }

    /// <summary>The first instant of a blast: a white core with long uneven rays.</summary>
    private static Vector4 DrawFlare(Vector2 place, int _)
    {
        float r = place.Length(),
            angle = Angle(place);
        float rays = 0f;
        for (int i = 0; i < 17; i++)
        {
            float own = i * 2.39996f + Noise.At(new Vector3(i * 3.7f, 1f, 0f));
            float length = 0.35f + 0.62f * Noise.At(new Vector3(i * 5.1f, 9f, 2f));
            float off = MathF.Abs(MathF.IEEERemainder(angle - own, MathF.Tau)) * r;
            rays = MathF.Max(rays, Smooth(length - r, 0f, length) * Smooth(0.050f * (1f - r / length) - off, -0.02f, 0.03f));
        }

        float core = MathF.Pow(Math.Clamp(1f - r / 0.62f, 0f, 1f), 1.6f);
        float heat = core * 1.5f + rays * 0.8f;
        return Inked(Heat(0.45f + heat * 0.6f), Math.Clamp(heat, 0f, 1f));
    }

    private static Vector4 DrawSpark(Vector2 place, int _)
    {
        float r = place.Length();
        float cross = MathF.Max(Smooth(0.05f - MathF.Abs(place.X), -0.01f, 0.05f), Smooth(0.05f - MathF.Abs(place.Y), -0.01f, 0.05f));
        return White(Math.Clamp(Smooth(0.30f - r, 0f, 0.3f) + cross * Smooth(0.92f - r, 0f, 0.9f), 0f, 1f));
    }

    /// <summary>A cross-section that is the same all along, for lines of lightning and trails.</summary>
    private static Vector4 DrawBolt(Vector2 place, int _)
    {
        float away = MathF.Abs(place.X);
        return White(Math.Clamp(Smooth(0.22f - away, 0f, 0.12f) + 0.45f * MathF.Pow(Math.Clamp(1f - away, 0f, 1f), 2.5f), 0f, 1f));
    }

    private static Vector4 DrawPortal(Vector2 place, int _)
    {
        float r = place.Length(),
            swirl = Angle(place) + r * 4.5f;
        float arms = Rough(new Vector2(MathF.Cos(swirl), MathF.Sin(swirl)) * 2.3f + new Vector2(r * 3f), 5f);
        return White(Smooth(arms, 0.38f, 0.66f) * Smooth(0.96f - r, 0f, 0.35f) * Smooth(r, 0.05f, 0.4f));
    }
}
