using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Effects;

/// <summary>What shots and blasts leave on walls and floors, in their own colours.</summary>
public static partial class ParticleAtlas
{
    /// <summary>
    /// Brick or plaster that has split off in flat flakes: raw and pale, in the shade of its upper edge, and its dust thrown around it. The
    /// dust lets the wall through, which keeps the mark from looking stuck on.
    /// </summary>
    private static Vector4 DrawStoneHole(Vector2 place, int variant)
    {
        const int Flakes = 6;
        float r = place.Length(),
            angle = Angle(place),
            seed = 3f + variant * 17f;
        Vector2 jagged = place + (new Vector2(Rough(place * 4f, seed), Rough(place * 4f, seed + 20f)) - new Vector2(0.5f)) * 0.26f;
        float outwards = 0f,
            facesUp = 0f;
        for (int i = 0; i < Flakes; i++)
        {
            float own = (i + (Noise.At(new Vector3(i * 4.3f, seed, 0.5f)) - 0.5f) * 1.1f) * MathF.Tau / Flakes,
                reach = 0.30f + 0.26f * Noise.At(new Vector3(i * 6.1f, seed, 3.5f));
            (float sin, float cos) = MathF.SinCos(own);
            float along = Vector2.Dot(jagged, new Vector2(cos, sin)) / reach;
            (outwards, facesUp) = along > outwards ? (along, sin) : (outwards, facesUp);
        }

        float chipped = Smooth(1f - outwards, -0.02f, 0.07f),
            hole = Smooth(0.19f - r + (Rough(place * 5f, seed + 9f) - 0.5f) * 0.16f, -0.02f, 0.04f);
        float light = MathF.Max(0.1f, 0.60f + facesUp * 0.16f + place.Y * 0.55f + (Rough(place * 9f, seed + 1f) - 0.5f) * 0.6f);
        light *= 1f - 0.8f * Smooth(outwards, 0.45f, 1f) * Smooth(-place.Y, 0.02f, 0.30f);
        Vector3 raw = Vector3.Lerp(new Vector3(1f, 0.78f, 0.63f) * light, new Vector3(0.02f), hole);
        float thrown = Rough(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 1.5f + place * 1.6f, seed + 5f),
            dust = Smooth(0.88f - r + (thrown - 0.5f), 0f, 0.6f) * (0.38f + 0.55f * Rough(place * 5f, seed + 13f));
        return Inked(Vector3.Lerp(new Vector3(0.95f, 0.84f, 0.75f), raw, chipped), MathF.Max(chipped, dust));
    }

    /// <summary>Punched metal: a black hole in a bright bent rim, and bare steel where the paint has flaked off.</summary>
    private static Vector4 DrawIronHole(Vector2 place, int _)
    {
        float r = place.Length() + (Rough(place * 4f, 21f) - 0.5f) * 0.12f;
        float hole = Smooth(0.24f - r, -0.03f, 0.03f),
            rim = Smooth(0.36f - r, 0f, 0.05f),
            scratched = Smooth(0.66f - r - (Rough(place * 6f, 23f) - 0.5f) * 0.5f, 0f, 0.12f) * 0.85f;
        float light = 0.75f - (place.X + place.Y) * 0.9f;
        Vector3 color = Vector3.Lerp(new Vector3(0.60f, 0.60f, 0.62f) * (0.5f + Rough(place * 11f, 29f)), new Vector3(0.85f, 0.84f, 0.80f) * light, rim);
        return Inked(Vector3.Lerp(color, new Vector3(0.01f), hole), MathF.Max(rim, scratched));
    }

    /// <summary>
    /// Paving that has lost a flake: a pit with hard corners, its far side raw and pale, and crumbs round it. Dark ground shows the raw
    /// part, pale ground the pit.
    /// </summary>
    private static Vector4 DrawEarthHole(Vector2 place, int _)
    {
        const int Corners = 7;
        float r = place.Length();
        Vector2 jagged = place + (new Vector2(Rough(place * 4f, 33f), Rough(place * 4f, 53f)) - new Vector2(0.5f)) * 0.20f;
        float outwards = 0f,
            deep = 0f;
        for (int i = 0; i < Corners; i++)
        {
            float own = (i + (Noise.At(new Vector3(i * 4.3f, 33f, 0.5f)) - 0.5f) * 1.2f) * MathF.Tau / Corners,
                reach = 0.42f + 0.42f * Noise.At(new Vector3(i * 6.1f, 33f, 3.5f));
            (float sin, float cos) = MathF.SinCos(own);
            outwards = MathF.Max(outwards, Vector2.Dot(jagged, new Vector2(cos, sin)) / reach);
            deep = MathF.Max(deep, Vector2.Dot(jagged + new Vector2(0.09f, 0.12f), new Vector2(cos, sin)) / (reach * 0.76f));
        }

        float flake = Smooth(1f - outwards, 0f, 0.09f),
            pit = Smooth(1f - deep, 0f, 0.16f),
            grain = Rough(place * 9f, 5f);
        Vector3 raw = new Vector3(0.86f, 0.83f, 0.79f) * (0.70f + 0.9f * (grain - 0.2f)),
            color = Vector3.Lerp(raw, new Vector3(0.25f, 0.23f, 0.21f) * (0.14f + 1.5f * grain * Smooth(place.X + place.Y, -0.25f, 0.45f)), pit);
        float crumbs = Smooth(Rough(place * 7f, 15f), 0.56f, 0.62f) * Smooth(0.92f - r, 0f, 0.35f),
            dust = 0.30f * Smooth(0.80f - r, 0f, 0.5f);
        return Inked(Vector3.Lerp(raw, color, flake), MathF.Max(flake, MathF.Max(crumbs * 0.9f, dust)));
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

    /// <summary>Soot in tongues that run outwards, thin enough to show the ground, with pale ash where it burnt hottest.</summary>
    private static Vector4 DrawScorch(Vector2 place, int _)
    {
        float r = (place + Bend(place, 57f) * 0.45f).Length(),
            angle = Angle(place);
        float tongues = Crested(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 2.6f + place * 0.7f, 51f),
            grain = Rough(place * 7f, 53f);
        float soot = Smooth(0.30f + 0.62f * tongues - r + (grain - 0.5f) * 0.30f, -0.10f, 0.55f),
            ash = Smooth(0.34f - r + (grain - 0.5f) * 0.6f, -0.05f, 0.25f);
        Vector3 color = Vector3.Lerp(new Vector3(0.050f, 0.042f, 0.036f), new Vector3(0.24f, 0.22f, 0.205f), ash * (0.3f + 0.7f * grain));
        return Inked(color, soot * (0.62f + 0.30f * grain));
    }
}
