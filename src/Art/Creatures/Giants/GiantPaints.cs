/*
 * Gives colour and surface wear to the sculpted materials, computed from the position of each
 * point, so no textures are read. Skin and Cloth take their colours from the caller, while Common
 * picks fixed ones by material. Patches is the shared source of blotches.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>The materials that two-legged bosses have in common.</summary>
internal static class GiantPaints
{
    /// <summary>Noise with its contrast raised: 0 on about half of the surface.</summary>
    public static float Patches(Vector3 p, float frequency) => Math.Clamp(Noise.Fbm(p * frequency) * 3.2f - 1.35f, 0, 1);

    /// <summary>
    /// Blotches blend tone into bruise, then thin ridges of a second noise pull towards a darker
    /// bruise by up to half. Its shift by 5 keeps the ridges from following the blotches.
    /// </summary>
    public static Paint Skin(Vector3 p, Vector3 tone, Vector3 bruise, float blood = 0) =>
        new(
            Vector3.Lerp(Vector3.Lerp(tone, bruise, Patches(p, 6)), bruise * 0.6f, Noise.Ridge(Noise.Fbm(p * 10 + new Vector3(5)), 22) * 0.5f),
            Gloss: 0.13f,
            Grime: 0.35f,
            Blood: blood
        );

    /// <summary>
    /// Grime thickens towards the ground: 0.62 at Y = 0, falling to its floor of 0.3 from about Y =
    /// 1.07 upwards.
    /// </summary>
    public static Paint Cloth(SurfacePoint point, Vector3 dye, float blood = 0) =>
        new(
            dye * (1 - Patches(point.Position, 7) * 0.4f),
            Weave: 1,
            Blood: blood,
            Wear: point.Convexity * 0.1f,
            Grime: Math.Clamp(0.62f - point.Position.Y * 0.3f, 0.3f, 1)
        );

    public static Paint Common(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // Whatever isn't listed comes out as grey, rusty metal, Skin included, so a boss must
        // handle its skin and cloth before calling this. The sine in Tie runs diagonally and
        // swings the brightness between 0.5 and 1, like the strands of a rope.
        return point.MaterialId switch
        {
            MaterialId.Tooth or MaterialId.Bone => new(Vector3.Lerp(new(0.76f, 0.69f, 0.52f), new(0.46f, 0.34f, 0.20f), Noise.At(p * 70)), Gloss: 0.45f),
            MaterialId.Mouth => new(new(0.11f, 0.035f, 0.04f), Gloss: 0.8f),
            MaterialId.Lid => new(new(0.13f, 0.08f, 0.09f), Gloss: 0.3f),
            MaterialId.Eye => new(new(0.88f, 0.82f, 0.58f), Gloss: 0.95f, Grime: 0),
            MaterialId.Gore => new(Vector3.Lerp(new(0.50f, 0.10f, 0.07f), new(0.20f, 0.03f, 0.03f), Noise.At(p * 60)), Gloss: 0.8f),
            MaterialId.Leather => new(new Vector3(0.23f, 0.15f, 0.09f) * (1 - Patches(p, 12) * 0.4f), Gloss: 0.3f, Wear: point.Convexity * 0.25f, Grime: 0.45f),
            MaterialId.Rubber => new(new(0.10f, 0.10f, 0.105f), Gloss: 0.25f, Wear: point.Convexity * 0.15f, Grime: 0.4f),
            MaterialId.Brass => new(new(0.62f, 0.47f, 0.21f), Gloss: 0.75f, Grime: 0.35f),
            MaterialId.Tie => new(new Vector3(0.50f, 0.40f, 0.24f) * (0.75f + 0.25f * MathF.Sin((p.X + p.Y + p.Z) * 150)), Weave: 1, Grime: 0.4f),
            _ => new(new(0.33f, 0.33f, 0.34f), Gloss: 0.55f, Rust: 0.35f + Patches(p, 14) * 0.35f, Wear: point.Convexity * 0.25f),
        };
    }
}
