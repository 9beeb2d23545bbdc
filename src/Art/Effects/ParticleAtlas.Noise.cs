using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Effects;

/// <summary>Shapes that several sprites begin with.</summary>
public static partial class ParticleAtlas
{
    /// <summary>Five octaves between 0 and 1.</summary>
    private static float Rough(Vector2 place, float seed)
    {
        float sum = 0f,
            strength = 0.5f;
        for (int i = 0; i < 5; i++)
        {
            sum += Noise.At(new Vector3(place, seed + i * 7.3f)) * strength;
            place = new Vector2(place.X * 0.8f - place.Y * 0.6f, place.X * 0.6f + place.Y * 0.8f) * 2.03f;
            strength *= 0.5f;
        }

        return sum / 0.97f;
    }

    /// <summary>Like <see cref="Rough"/>, but with sharp crests: fire and cracked things.</summary>
    private static float Crested(Vector2 place, float seed)
    {
        float sum = 0f,
            strength = 0.5f;
        for (int i = 0; i < 5; i++)
        {
            sum += (1f - MathF.Abs(Noise.At(new Vector3(place, seed + i * 5.1f)) * 2f - 1f)) * strength;
            place = new Vector2(place.X * 0.8f - place.Y * 0.6f, place.X * 0.6f + place.Y * 0.8f) * 2.07f;
            strength *= 0.5f;
        }

        return sum / 0.97f;
    }

    /// <summary>How deep a point lies in a billowing cloud; 0 at its ragged border.</summary>
    private static float Cloud(Vector2 place, float seed)
    {
        float sum = 0f,
            strength = 0.5f;
        Vector2 spot = place * 1.9f + Bend(place, seed) * 0.5f;
        for (int i = 0; i < 5; i++)
        {
            // Round on the outside, creased between: heads of cauliflower.
            sum += MathF.Abs(Noise.At(new Vector3(spot, seed + i * 9.7f)) * 2f - 1f) * strength;
            spot = new Vector2(spot.X * 0.8f - spot.Y * 0.6f, spot.X * 0.6f + spot.Y * 0.8f) * 2.1f;
            strength *= 0.5f;
        }

        return 1.04f - (place + Bend(place, seed + 3f) * 0.34f).Length() * 1.06f - (0.62f - sum) * 0.72f;
    }

    /// <summary>Slow curves that take the symmetry out of a shape.</summary>
    private static Vector2 Bend(Vector2 place, float seed) =>
        new(Noise.At(new Vector3(place * 1.6f, seed + 31f)) - 0.5f, Noise.At(new Vector3(place * 1.6f, seed + 47f)) - 0.5f);

    private static float Between(Vector2 place, Vector2 from, Vector2 to, out float along)
    {
        Vector2 direction = to - from;
        along = Math.Clamp(Vector2.Dot(place - from, direction) / direction.LengthSquared(), 0f, 1f);
        return Vector2.Distance(place, from + direction * along);
    }

    private static float Angle(Vector2 place) => MathF.Atan2(place.Y, place.X);

    /// <summary>The colour of glowing matter, from dark red over orange to white.</summary>
    private static Vector3 Heat(float heat)
    {
        heat = Math.Clamp(heat, 0f, 1f);
        return new Vector3(Smooth(heat, 0f, 0.45f), Smooth(heat, 0.16f, 0.80f) * 0.95f, Smooth(heat, 0.55f, 1.05f) * 0.85f);
    }
}
