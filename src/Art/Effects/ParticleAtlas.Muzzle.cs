using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Effects;

/// <summary>Burning powder, as the one frame shows it that catches it: no two sides alike, and no outline.</summary>
public static partial class ParticleAtlas
{
    /// <summary>Seen from behind the gun: a white heart, and gas that tears outwards to where it finds room.</summary>
    private static Vector4 DrawMuzzleBurst(Vector2 place, int variant) => DrawBurst(place, variant, Heat);

    /// <summary>The same of a gun that burns no powder: blue around the white heart.</summary>
    private static Vector4 DrawColdBurst(Vector2 place, int variant) =>
        DrawBurst(place, variant, heat => Vector3.Lerp(new Vector3(0.16f, 0.34f, 1f), new Vector3(0.62f, 0.84f, 1f), Math.Clamp(heat, 0f, 1f)));

    private static Vector4 DrawBurst(Vector2 place, int variant, Func<float, Vector3> colourOf)
    {
        float seed = 523f + variant * 17f;
        Vector2 bent = place + Bend(place * 1.4f, seed) * 0.42f;
        float r = bent.Length() + 1e-4f,
            reach = 0.24f;
        for (int i = 0; i < 4; i++)
        {
            float own = i * 1.57f + Noise.At(new Vector3(seed, i * 3.3f, 0.5f)) * 2.2f,
                length = Noise.At(new Vector3(seed, i * 5.9f, 7.5f));
            float facing = Math.Clamp(Vector2.Dot(bent / r, new Vector2(MathF.Cos(own), MathF.Sin(own))), 0f, 1f);
            reach += MathF.Pow(facing, 5f + 9f * length) * (0.12f + 0.78f * length * length);
        }

        // Drawn out from the middle, as everything is that leaves it so fast.
        float angle = Angle(bent);
        float torn = Crested(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 2.6f + bent * 0.9f, seed + 5f);
        float share = r / (reach * (0.62f + 0.62f * torn));
        float gas = MathF.Pow(Math.Clamp(1f - share, 0f, 1f), 1.25f),
            heart = MathF.Exp(-r * r * 24f);
        float heat = gas * (0.55f + 0.5f * torn) + heart * 1.5f;
        return Inked(
            Vector3.Lerp(colourOf(0.30f + heat * 0.95f), Vector3.One, Smooth(heart + gas * 0.25f, 0.40f, 0.95f)),
            Math.Clamp(gas * 1.1f + heart, 0f, 1f) * Smooth(0.97f - place.Length(), 0f, 0.25f)
        );
    }

    /// <summary>Seen from the side: a jet from the lower edge upwards, in which the shock stands as knots of light.</summary>
    private static Vector4 DrawMuzzleJet(Vector2 place, int variant)
    {
        float seed = 617f + variant * 23f,
            along = (1f - place.Y) / 2f;
        float wild = (Rough(new Vector2(place.X * 1.7f, along * 3.4f), seed) - 0.5f) * 1.5f * along;
        float width = 0.10f + 0.46f * MathF.Sin(MathF.PI * MathF.Pow(along, 0.62f));
        float inside = Math.Clamp(1f - MathF.Abs(place.X + wild * 0.55f) / width, 0f, 1f);
        float torn = Crested(new Vector2(place.X * 1.6f, along * 1.9f), seed + 9f);
        float gas = inside * inside * (3f - 2f * inside) * Smooth(1f - along + (torn - 0.62f) * 0.9f, 0.02f, 0.55f) * Smooth(along, 0f, 0.05f);
        float knots = MathF.Exp(-MathF.Pow((along - 0.14f) * 11f, 2f)) + 0.6f * MathF.Exp(-MathF.Pow((along - 0.36f) * 12f, 2f));
        float heat = gas * (0.75f + 0.55f * knots * inside - along * 0.35f);
        return Inked(Vector3.Lerp(Heat(0.25f + heat), Vector3.One, Smooth(heat, 0.55f, 1f)), Math.Clamp(gas * 1.2f, 0f, 1f));
    }
}
