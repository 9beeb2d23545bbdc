using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Effects;

/// <summary>Pieces that fly off, each with a lit and a dark side, and the grain of larger lumps.</summary>
public static partial class ParticleAtlas
{
    /// <summary>Broken stone or earth, for the sides of solid lumps.</summary>
    private static Vector4 DrawStoneGrain(Vector2 place, int _)
    {
        float pits = Smooth(Rough(place * 6f, 61f), 0.30f, 0.52f);
        return Inked(new Vector3((0.62f + 0.55f * Rough(place * 3.2f, 63f)) * (0.62f + 0.38f * pits)), 1f);
    }

    /// <summary>Torn wood, its fibres along the height.</summary>
    private static Vector4 DrawWoodGrain(Vector2 place, int _)
    {
        float fibres = Rough(new Vector2(place.X * 9f, place.Y * 0.9f), 71f);
        return Inked(new Vector3(1.02f, 0.96f, 0.88f) * (0.45f + 0.85f * fibres), 1f);
    }

    /// <summary>A round, wet lump of meat with fat in it. With corners, or one colour all over, it would be a shard.</summary>
    private static Vector4 DrawFlesh(Vector2 place, int variant)
    {
        float seed = 83f + variant * 11f,
            bulge = Bulge(place, seed);
        float light = 0.55f + (bulge - Bulge(place + toLight, seed)) * 1.3f,
            clots = Rough(place * 3.5f, seed + 3f),
            fat = Smooth(Crested(place * 1.5f, seed + 7f), 0.78f, 0.92f) * 0.45f;
        var meat = Vector3.Lerp(new Vector3(0.26f, 0.025f, 0.025f), new Vector3(0.52f, 0.075f, 0.06f), clots);
        Vector3 color = Vector3.Lerp(meat, new Vector3(0.72f, 0.50f, 0.40f), fat) * Math.Clamp(light * 1.5f, 0.3f, 1.35f);
        float shine = Smooth(light, 0.66f, 0.80f) * Smooth(Rough(place * 2.4f, seed + 11f), 0.52f, 0.62f);
        return Inked(color + new Vector3(0.26f * shine), Smooth(bulge, 0.03f, 0.3f));
    }

    /// <summary>How far a lump stands out towards the eye, from 0 at its edge to 1.</summary>
    private static float Bulge(Vector2 place, float seed)
    {
        float inside = 0.56f + (Rough(place * 1.5f, seed) - 0.5f) * 0.9f - new Vector2(place.X * 0.85f, place.Y * 1.15f).Length();
        float flat = 1f - Math.Clamp(inside * 1.8f, 0f, 1f);
        return 1f - flat * flat;
    }

    private static Vector4 DrawIce(Vector2 place, int variant)
    {
        float inside = Lump(place, 103 + variant * 5, corners: 4, out float side);
        float edge = 1f - Smooth(inside, 0.02f, 0.16f);
        return Inked(
            Vector3.Lerp(new Vector3(0.38f, 0.66f, 0.86f), Vector3.One, Math.Clamp(edge * 0.7f + (side - 0.6f), 0f, 1f)),
            Smooth(inside, 0f, 0.04f) * (0.72f + edge * 0.28f)
        );
    }

    private static Vector4 DrawGlass(Vector2 place, int variant)
    {
        float inside = Lump(place, 131 + variant * 5, corners: 3, out float side);
        float edge = 1f - Smooth(inside, 0.01f, 0.09f);
        return Inked(new Vector3(0.72f, 0.88f, 0.88f) * (0.7f + side * 0.4f), Smooth(inside, 0f, 0.03f) * (0.28f + edge * 0.72f));
    }

    private static Vector4 DrawSnow(Vector2 place, int _)
    {
        float depth = Cloud(place, 907f);
        return Inked(new Vector3(0.86f, 0.92f, 1f) * (0.9f + (depth - Cloud(place + toLight, 907f)) * 0.8f), Smooth(depth, 0f, 0.16f));
    }

    /// <summary>A scrap for fireworks and festive things.</summary>
    private static Vector4 DrawPaper(Vector2 place, int _)
    {
        float bent = place.Y + MathF.Sin(place.X * 3f) * 0.18f;
        return Inked(
            new Vector3(0.8f + 0.2f * MathF.Cos(place.X * 3f)),
            Smooth(0.62f - MathF.Abs(place.X), 0f, 0.04f) * Smooth(0.30f - MathF.Abs(bent), 0f, 0.04f)
        );
    }

    /// <summary>How far a point lies inside a broken lump, and how much light the facet there gets.</summary>
    private static float Lump(Vector2 place, int seed, int corners, out float side)
    {
        float inside = float.MaxValue;
        side = 1f;
        for (int i = 0; i < corners; i++)
        {
            float angle = (i + (Noise.At(new Vector3(i * 3.7f, seed, 0.5f)) - 0.5f) * 0.9f) * MathF.Tau / corners;
            var outwards = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            float to = 0.40f + 0.34f * Noise.At(new Vector3(i * 5.3f, seed, 4.5f)) - Vector2.Dot(place, outwards);
            if (to < inside)
            {
                inside = to;
                side = 0.66f - outwards.Y * 0.30f - outwards.X * 0.14f;
            }
        }

        side = inside > 0.16f ? 0.86f : side;
        return inside;
    }
}
