/*
 * Gives each point of the bat its paint, chosen by material and varied by noise over its position
 * in the rest pose. BatBody passes PaintAt to all of its pieces, membranes included, so a pattern
 * runs on across the joins between them.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Sooty fur, pale limbs, and wings that are thin enough to show their blood against a night sky.</summary>
public static class BatPainter
{
    public static Paint PaintAt(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // Patches are broad stains. Grain is fine and drawn out along Z, the way the fur lies.
        float patches = Noise.Fbm(p * 9),
            grain = Noise.At(p * new Vector3(90, 90, 25));
        // Skin is bloody only low on the front of the head, around the mouth. The sine on Mouth
        // puts a ridge every 0.024 of height into the ears. Verdigris on Brass starts at a noise
        // of 0.475 and is complete at 0.725. Lid has no arm, so nostrils and the inside of the
        // bell get the near black at the end.
        return point.MaterialId switch
        {
            MaterialId.Hair => new Paint(Vector3.Lerp(new(0.20f, 0.17f, 0.16f), new(0.44f, 0.37f, 0.30f), patches) * (0.7f + 0.6f * grain), Weave: 0.35f),
            MaterialId.Skin => new Paint(
                Vector3.Lerp(new(0.56f, 0.47f, 0.43f), new(0.36f, 0.27f, 0.28f), patches),
                Blood: p.Z > 0.34f && p.Y < 0.03f ? 0.6f : 0.05f
            ),
            MaterialId.Leather => new Paint(
                Vector3.Lerp(new(0.50f, 0.24f, 0.20f), new(0.20f, 0.14f, 0.16f), Math.Clamp(patches * 2 - 0.5f, 0, 1)),
                Gloss: 0.2f,
                Grime: 0.4f
            ),
            MaterialId.Mouth => new Paint(new Vector3(0.46f, 0.22f, 0.22f) * (0.8f + 0.2f * MathF.Sin(p.Y * 260)), Gloss: 0.2f),
            MaterialId.Gore => new Paint(new Vector3(0.36f, 0.06f, 0.06f) * (0.5f + grain * 0.6f), Gloss: 0.8f),
            MaterialId.Eye => new Paint(new(0.85f, 0.50f, 0.14f), Gloss: 0.95f, Grime: 0),
            MaterialId.Tooth or MaterialId.Bone => new Paint(new(0.74f, 0.68f, 0.53f), Gloss: 0.5f, Blood: 0.15f),
            MaterialId.Brass => new Paint(
                Vector3.Lerp(new(0.74f, 0.56f, 0.24f), new(0.28f, 0.50f, 0.42f), Math.Clamp(Noise.Fbm(p * 24) * 4 - 1.9f, 0, 1)),
                Gloss: 0.75f
            ),
            MaterialId.Strap => new Paint(new(0.52f, 0.44f, 0.30f), Weave: 1),
            _ => new Paint(new(0.07f, 0.05f, 0.05f)),
        };
    }
}
