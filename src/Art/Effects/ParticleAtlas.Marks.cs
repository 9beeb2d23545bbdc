using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Effects;

/// <summary>What shots and blasts leave on walls and floors, in their own colours.</summary>
public static partial class ParticleAtlas
{
    /// <summary>A bored hole in a bowl of chipped plaster, with cracks.</summary>
    private static Vector4 DrawStoneHole(Vector2 place, int _)
    {
        float r = place.Length(),
            ragged = r + (Rough(place * 3.1f, 3f) - 0.5f) * 0.34f;
        float bowl = Smooth(0.60f - ragged, 0f, 0.05f),
            hole = Smooth(0.20f - ragged, -0.03f, 0.05f);
        float cracks = Smooth(Crested(place * 2.3f, 9f), 0.84f, 0.93f) * Smooth(0.9f - r, 0f, 0.5f) * 0.7f;
        float light = 0.60f + (Rough(place * 9f, 1f) - 0.5f) * 0.35f - place.Y * 0.35f;
        Vector3 color = Vector3.Lerp(new Vector3(0.74f, 0.70f, 0.64f) * light, new Vector3(0.03f), hole);
        color = Vector3.Lerp(new Vector3(0.06f), color, bowl);
        float soot = Smooth(0.86f - ragged, 0f, 0.4f) * 0.25f;
        return Inked(color, MathF.Max(MathF.Max(bowl, cracks), soot));
    }

    /// <summary>Punched metal: a black hole in a bright bent rim.</summary>
    private static Vector4 DrawIronHole(Vector2 place, int _)
    {
        float r = place.Length() + (Rough(place * 4f, 21f) - 0.5f) * 0.12f;
        float hole = Smooth(0.24f - r, -0.03f, 0.03f),
            rim = Smooth(0.36f - r, 0f, 0.05f),
            scratched = Smooth(0.52f - r, 0f, 0.2f) * 0.75f;
        float light = 0.75f - (place.X + place.Y) * 0.9f;
        Vector3 color = Vector3.Lerp(new Vector3(0.20f, 0.20f, 0.21f), new Vector3(0.85f, 0.84f, 0.80f) * light, rim);
        return Inked(Vector3.Lerp(color, new Vector3(0.01f), hole), MathF.Max(rim, scratched));
    }

    /// <summary>Torn-up ground.</summary>
    private static Vector4 DrawEarthHole(Vector2 place, int _)
    {
        float r = place.Length() + (Rough(place * 3f, 33f) - 0.5f) * 0.5f;
        float pit = Smooth(0.34f - r, -0.12f, 0.12f),
            clods = Rough(place * 8f, 5f);
        Vector3 color = Vector3.Lerp(new Vector3(0.30f, 0.27f, 0.24f) * (0.55f + clods), new Vector3(0.04f, 0.035f, 0.03f), pit);
        return Inked(color, MathF.Max(pit, Smooth(0.78f - r, 0f, 0.3f) * Smooth(clods, 0.42f, 0.60f)));
    }

    /// <summary>Splintered wood, light where it is freshly torn.</summary>
    private static Vector4 DrawWoodHole(Vector2 place, int _)
    {
        var drawn = new Vector2(place.X * 2.4f, place.Y * 0.8f);
        float r = drawn.Length() + (Rough(new Vector2(place.X * 11f, place.Y * 1.4f), 41f) - 0.5f) * 0.8f;
        float hole = Smooth(0.30f - r, -0.05f, 0.08f),
            torn = Smooth(0.78f - r, 0f, 0.12f);
        return Inked(Vector3.Lerp(new Vector3(0.78f, 0.60f, 0.38f) * (0.7f + Rough(place * 12f, 2f) * 0.5f), new Vector3(0.05f, 0.03f, 0.02f), hole), torn);
    }

    /// <summary>A pane that held: a black hole in crushed glass, with cracks running out of it and a few across.</summary>
    private static Vector4 DrawGlassHole(Vector2 place, int variant)
    {
        float r = place.Length(),
            angle = Angle(place),
            seed = 71f + variant * 9f;
        float cracks = 0f;
        const int Rays = 11;
        for (int i = 0; i < Rays; i++)
        {
            float own = (i + (Noise.At(new Vector3(i * 4.3f, seed, 0.5f)) - 0.5f) * 1.5f) * MathF.Tau / Rays,
                length = 0.35f + 0.75f * Noise.At(new Vector3(i * 6.1f, seed, 3.5f));
            float bent = own + (Noise.At(new Vector3(r * 3f, i * 2.7f, seed)) - 0.5f) * 0.35f;
            float off = MathF.Abs(MathF.IEEERemainder(angle - bent, MathF.Tau)) * r;
            cracks = MathF.Max(cracks, Smooth(0.016f - off, -0.010f, 0.010f) * Smooth(length - r, 0f, 0.3f));
        }

        for (int ring = 0; ring < 2; ring++)
        {
            float corner = MathF.Abs(MathF.Sin(angle * 4.5f + ring * 1.7f + seed)) * 0.05f,
                off = MathF.Abs(r - 0.30f - ring * 0.22f + corner);
            bool isBroken = Noise.At(new Vector3(angle * 1.3f, ring * 7f, seed)) < 0.5f;
            cracks = MathF.Max(cracks, isBroken ? 0f : Smooth(0.013f - off, -0.008f, 0.008f) * 0.8f);
        }

        float ragged = r + (Rough(place * 6f, seed) - 0.5f) * 0.12f;
        float hole = Smooth(0.085f - ragged, -0.015f, 0.015f),
            crushed = Smooth(0.20f - ragged, 0f, 0.10f);
        float light = 0.72f + (Rough(place * 14f, seed + 3f) - 0.5f) * 0.7f;
        return Inked(
            Vector3.Lerp(new Vector3(0.78f, 0.86f, 0.88f) * light, new Vector3(0.01f), hole),
            MathF.Max(MathF.Max(hole, crushed * 0.9f), MathF.Max(cracks * 0.75f, Smooth(0.45f - r, 0f, 0.4f) * 0.12f))
        );
    }

    private static Vector4 DrawScorch(Vector2 place, int _)
    {
        float r = (place + Bend(place, 57f) * 0.5f).Length(),
            angle = Angle(place);
        float rays = Rough(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 3f + place * 0.8f, 51f),
            ash = Rough(place * 6f, 53f);
        float burnt = Smooth(0.56f + (rays - 0.5f) * 0.55f + (ash - 0.5f) * 0.25f - r, -0.16f, 0.40f);
        return Inked(new Vector3(0.020f, 0.017f, 0.015f) + new Vector3(0.09f) * Smooth(ash, 0.55f, 0.8f) * (1f - burnt), burnt * 0.93f);
    }
}
