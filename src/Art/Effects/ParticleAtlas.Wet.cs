using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Effects;

/// <summary>Blood and other liquids. Red comes from the particles; here are thickness and gloss.</summary>
public static partial class ParticleAtlas
{
    private const int SprayDrops = 110;

    /// <summary>Each variant's drops. They are the same for every pixel.</summary>
    private static readonly (Vector2 Outwards, float Away, float Size)[][] sprays =
    [
        .. Enumerable.Range(0, SprayKinds).Select(variant => Enumerable.Range(0, SprayDrops).Select(i => SprayDrop(i, SpraySeed(variant))).ToArray()),
    ];

    /// <summary>Caught in the air: a torn sheet of liquid with threads and drops running out of it.</summary>
    private static Vector4 DrawSplash(Vector2 place, int variant) => Liquid(place, 503 + variant * 29, threads: 13, core: 0.30f, reach: 0.90f, uneven: 1.2f);

    /// <summary>Spread on the ground: thick and dark within, and a thin film where it soaks into its border.</summary>
    private static Vector4 DrawPool(Vector2 place, int variant)
    {
        const int Drops = 8;
        float seed = 701f + variant * 31f;
        Vector2 bent = place + Bend(place * 1.1f, seed) * 0.5f;
        float depth = 0.68f - bent.Length() + (Rough(place * 1.9f, seed + 9f) - 0.5f) * 0.7f + (Rough(place * 7f, seed + 3f) - 0.5f) * 0.12f;
        for (int i = 0; i < Drops; i++)
        {
            float Roll(int what) => Noise.At(new Vector3(i * 7.5f + 0.5f, seed, what * 5.5f));
            (float sin, float cos) = MathF.SinCos((i + Roll(1)) * MathF.Tau / Drops);
            depth = MathF.Max(depth, 0.02f + 0.09f * Roll(2) * Roll(3) - Vector2.Distance(bent, new Vector2(cos, sin) * (0.72f + 0.18f * Roll(4))));
        }

        depth = MathF.Min(depth, (0.95f - place.Length()) * 0.8f);
        float film = Smooth(depth, 0f, 0.10f),
            thick = Smooth(depth, 0.03f, 0.30f);
        return Inked(new Vector3(1f - 0.6f * thick), film * (0.62f + 0.38f * thick));
    }

    /// <summary>What a pool mirrors of the sky: broken patches, all of them where it is thick.</summary>
    private static Vector4 DrawSheen(Vector2 place, int _)
    {
        Vector2 bent = place + Bend(place * 1.4f, 811f) * 0.4f;
        float patches = Smooth(Rough(new Vector2(bent.X * 2.1f, bent.Y * 3.4f), 823f), 0.52f, 0.64f);
        return White(patches * Smooth(0.58f - bent.Length(), 0f, 0.35f));
    }

    /// <summary>One drop in flight, upwards: a round head that shines, and a tail that tears off.</summary>
    private static Vector4 DrawDrop(Vector2 place, int variant)
    {
        float tail = (place.Y + 0.62f) / 1.5f,
            wave = MathF.Sin(place.Y * 5f + variant * 2f) * 0.10f * Math.Clamp(tail, 0f, 1f);
        float width = tail < 0f ? 0.34f * MathF.Sqrt(Math.Clamp(1f - tail * tail * 20f, 0f, 1f)) : 0.34f * MathF.Pow(Math.Clamp(1f - tail, 0f, 1f), 1.4f);
        float inside = width - MathF.Abs(place.X + wave);
        float shine = Smooth(0.16f - Vector2.Distance(place, new Vector2(-0.10f, -0.66f)), 0f, 0.10f);
        return Inked(new Vector3(0.55f + 0.35f * Smooth(inside, 0f, 0.25f) + shine * 0.35f), Smooth(inside, 0f, 0.24f));
    }

    /// <summary>Blood that a bullet drives out: fine drops, drawn out from the middle, and a torn veil between them.</summary>
    private static Vector4 DrawSpray(Vector2 place, int variant)
    {
        float r = place.Length(),
            field = -1f,
            facesUp = 0f;
        foreach ((Vector2 outwards, float away, float size) in sprays[variant])
        {
            Vector2 off = place - outwards * away;
            float along = Vector2.Dot(off, outwards),
                across = off.X * -outwards.Y + off.Y * outwards.X;
            float inside =
                along < 0f // Round at its head, with a tail that thins out.
                    ? 1f + along / (size * 5f) - MathF.Abs(across) / size
                    : 1f - MathF.Sqrt(across * across + along * along) / size;
            (field, facesUp) = inside > field ? (inside, -off.Y / size) : (field, facesUp);
        }

        float angleHere = Angle(place);
        float torn = Crested(new Vector2(MathF.Cos(angleHere), MathF.Sin(angleHere)) * 2.2f + place * 1.1f, SpraySeed(variant));
        float veil = MathF.Pow(Math.Clamp(1f - r / ((0.35f + 0.55f * torn) * Thrown(angleHere)), 0f, 1f), 1.3f) * (0.35f + 0.5f * torn);
        float drops = Smooth(field, 0f, 0.45f);
        float light = 0.46f + 0.20f * drops + 0.34f * Math.Clamp(facesUp, -1f, 1f) * Smooth(field, 0f, 0.2f) + 0.12f * torn; // Drops are round.
        return Inked(new Vector3(light), Math.Clamp(MathF.Max(drops * 0.95f, veil), 0f, 1f));
    }

    /// <summary>Most flies towards the sprite's upper end, and furthest. Thrown alike to all sides, it would be a round blossom.</summary>
    private static float Thrown(float angle) => 0.68f - 0.32f * MathF.Sin(angle);

    private static float SpraySeed(int variant) => 907f + variant * 37f;

    private static (Vector2 Outwards, float Away, float Size) SprayDrop(int i, float seed)
    {
        float Roll(int what) => Noise.At(new Vector3(i * 3.7f + 0.5f, seed + 0.5f, what * 4.5f));

        // Noise keeps to the middle of its range, so it is spread out.
        float turn = (i * 0.381966f + (Roll(1) - 0.5f) * 0.3f) % 1f * 2f - 1f,
            share = Math.Clamp((Roll(2) - 0.5f) * 2.2f + 0.5f, 0f, 1f);
        float angle = -MathF.PI / 2f + MathF.PI * turn * MathF.Abs(turn);
        float away = 0.06f + 0.86f * share * (0.45f + 0.55f * Math.Clamp(Roll(5) * 1.5f, 0f, 1f)) * Thrown(angle),
            size = (0.009f + 0.050f * MathF.Pow(Roll(3), 3f)) * (1.15f - away * 0.7f);
        (float sin, float cos) = MathF.SinCos(angle);
        return (new Vector2(cos, sin), away, size);
    }

    private static Vector4 Liquid(Vector2 place, int seed, int threads, float core, float reach, float uneven)
    {
        float depth = Thickness(place, seed, threads, core, reach, uneven);
        float slope = depth - Thickness(place + new Vector2(-0.03f, -0.045f), seed, threads, core, reach, uneven);
        float ripple = Rough(place * 2.6f, seed + 2f),
            body = 0.50f + 0.34f * Smooth(depth, 0f, 0.22f) + (ripple - 0.5f) * 0.55f * Smooth(depth, 0.03f, 0.15f);

        // It shines where it bulges towards the light, and in a few spots on top.
        float shine = Smooth(slope, 0.022f, 0.050f) * Smooth(depth, 0.012f, 0.045f) * 0.8f + Smooth(ripple, 0.66f, 0.74f) * Smooth(depth, 0.08f, 0.16f) * 0.5f;
        return Inked(new Vector3(body + shine * 0.45f), Smooth(depth, 0f, 0.022f) * (0.86f + 0.14f * Smooth(depth, 0.05f, 0.2f)));
    }

    private static float Thickness(Vector2 place, int seed, int threads, float core, float reach, float uneven)
    {
        Vector2 bent = place + Bend(place, seed) * (0.55f * uneven) + Bend(place * 3f, seed + 5f) * 0.10f;
        float field = core * (0.25f + 1.45f * Rough(bent * 2.3f, seed + 9f)) - bent.Length();
        for (int i = 0; i < threads; i++)
        {
            float Roll(int what) => Noise.At(new Vector3(i * 7.5f + 0.5f, seed * 0.71f + 0.5f, what * 5.5f));

            // A few run far, most stay short, and none keeps to its place in the circle.
            float angle = (i + Roll(1) * 3f) * MathF.Tau / threads,
                far = Roll(2) * Roll(7) * 1.6f;
            float length = core * 0.8f + (reach - core) * Math.Min(far, 1.1f);
            var direction = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            float away = Between(bent, direction * core * 0.3f, direction * length, out float along);
            field = MathF.Max(field, 0.16f * (1f - along) * (1f - along) * (0.3f + Roll(3)) + 0.010f - away);
            field = MathF.Max(field, 0.014f + 0.045f * Roll(4) * Roll(8) - Vector2.Distance(bent, direction * length));
            float further = Math.Min(length + 0.04f + 0.30f * Roll(6), 0.93f);
            field = MathF.Max(field, 0.006f + 0.032f * Roll(5) - Vector2.Distance(bent, direction * further));
        }

        return field;
    }
}
