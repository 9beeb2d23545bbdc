/*
 * Gives the colour, gloss, blood and wear of a point on the hound's surface. PaintAt chooses by
 * material; fur goes to Coat, which layers skin from Bare and then mud over the hair, and Mask
 * darkens the face. Fur and skin both ask BloodAt, so a stain runs on across the edge of a bald
 * patch. Places are in metres on the standing body, so they depend on the joints in HoundSkeleton.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Fur that has come out in patches, the skin below, and mud up to the belly.</summary>
public sealed class HoundPainter(HoundLook look)
{
    private static readonly Vector3 Hide = new(0.58f, 0.44f, 0.41f),
        Bruise = new(0.36f, 0.25f, 0.31f),
        Mud = new(0.215f, 0.175f, 0.125f);

    /// <summary>
    /// Signs that put the flank wound and the mouth stain on the side that the look names.
    /// </summary>
    private readonly float wound = look.Wound.Sign(),
        grin = look.Grin.Sign();

    public Paint PaintAt(SurfacePoint point) =>
        point.MaterialId switch
        {
            MaterialId.Hair => Coat(point),
            MaterialId.Skin => Bare(point.Position),
            MaterialId.Eye => Eye(point.Position),
            MaterialId.Lid => new Paint(new(0.09f, 0.06f, 0.06f), Gloss: 0.5f),
            MaterialId.Mouth => new Paint(Vector3.Lerp(new(0.34f, 0.10f, 0.12f), new(0.16f, 0.05f, 0.08f), Noise.At(point.Position * 90)), Gloss: 0.8f),
            MaterialId.Tooth => new Paint(Vector3.Lerp(new(0.78f, 0.72f, 0.55f), new(0.42f, 0.30f, 0.18f), Noise.At(point.Position * 130)), Gloss: 0.6f),
            MaterialId.Bone => new Paint(new(0.70f, 0.62f, 0.48f), Gloss: 0.35f, Blood: point.Position.Y > 0.4f ? 0.34f : 0.05f),
            MaterialId.Gore => new Paint(
                Vector3.Lerp(new(0.40f, 0.07f, 0.06f), new(0.17f, 0.03f, 0.04f), Noise.At(point.Position * new Vector3(90, 90, 30))),
                Gloss: 0.8f
            ),
            MaterialId.Rubber => new Paint(new(0.05f, 0.045f, 0.05f), Gloss: 0.75f),
            MaterialId.Leather => new Paint(look.Collar * (1.1f - Noise.Fbm(point.Position * 30) * 0.5f), Gloss: 0.35f, Wear: point.Convexity * 0.2f),
            MaterialId.Brass => new Paint(new(0.72f, 0.58f, 0.26f), Gloss: 0.8f, Wear: point.Convexity * 0.2f),
            _ => new Paint(new(0.36f, 0.35f, 0.34f), Gloss: 0.6f, Wear: point.Convexity * 0.4f),
        };

    private Paint Coat(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // The noise changes five times more slowly along Z than along X, which draws it out into
        // hairs running lengthwise.
        float strands = Noise.At(new Vector3(p.X * 90, p.Y * 70, p.Z * 18));
        // A surface facing straight down takes 0.95 of the belly colour and an upright one 0.05;
        // at 0.35 m and lower this drops to 0.3 of that.
        float below = Math.Clamp(-point.Normal.Y * 0.9f + 0.05f, 0, 1) * (p.Y > 0.35f ? 1 : 0.3f);
        Vector3 fur = Vector3.Lerp(look.Coat, look.Belly, below) * (0.78f + strands * 0.44f);

        // The mange begins at elbows, flanks and face.
        float bald = Math.Clamp((Noise.Fbm(p * 8 + new Vector3(look.Name.Length)) - 0.62f) * 9, 0, 1);
        // Baldness starts at a noise of 0.62 and is complete near 0.73. Its pattern is shifted by
        // the length of the look's name, so names of equal length share their patches.
        Paint skin = Bare(p);
        // With noise at 0.5, mud begins at 0.40 m, covers half at 0.30 m and reaches its limit at
        // 0.22 m.
        float mud = Math.Clamp((0.40f + (Noise.Fbm(p * 11) - 0.5f) * 0.35f - p.Y) * 5, 0, 0.9f);
        Vector3 color = Vector3.Lerp(Vector3.Lerp(fur, skin.Color, bald * 0.85f), Mud * (0.7f + strands * 0.6f), mud);
        return new Paint(color * Mask(p), Gloss: 0.08f + 0.1f * mud, Blood: BloodAt(p), Weave: 0.35f * (1 - bald), Grime: 0.38f + 0.2f * mud);
    }

    /// <summary>A dark muzzle and dark sockets, against which teeth and eyes show. A long head takes no face projected from the front.</summary>
    private static float Mask(Vector3 p)
    {
        // Folding X lets one centre serve both eyes. A socket is fully dark within 0.018 m and
        // gone at 0.038 m.
        float socket = Math.Clamp(1.9f - Vector3.Distance(p with { X = MathF.Abs(p.X) }, new(0.038f, 0.903f, 0.636f)) / 0.02f, 0, 1),
            muzzle = Math.Clamp((p.Z - 0.65f) * 12, 0, 0.8f);
        return 1 - 0.72f * MathF.Max(socket, muzzle);
    }

    private Paint Bare(Vector3 p)
    {
        Vector3 color = Vector3.Lerp(Hide, Bruise, Math.Clamp(Noise.Fbm(p * 14) * 2.4f - 0.8f, 0, 1));
        return new Paint(color * (0.9f + 0.2f * Noise.At(p * 60)), Gloss: 0.16f, Blood: BloodAt(p));
    }

    /// <summary>Round the open flank and the muzzle, and down from both.</summary>
    private float BloodAt(Vector3 p)
    {
        // The stronger stain wins rather than the sum, so an overlap gets no bloodier than either.
        float flank = new Stain(new(0.115f * wound, 0.600f, 0.0f), 0.17f).At(p);
        float mouth = new Stain(new(0.020f * grin, 0.835f, 0.720f), 0.090f).At(p);
        return MathF.Max(flank, mouth);
    }

    /// <summary>Milk over what was amber.</summary>
    private static Paint Eye(Vector3 p)
    {
        float s = MathF.Sign(p.X);
        Vector3 look = Vector3.Normalize(new(0.42f * s, 0.10f, 0.9f)),
            direction = Vector3.Normalize(p - new Vector3(0.0345f * s, 0.903f, 0.630f));
        // Rounding can push the dot product just past 1, where Acos would give NaN. The angle is
        // in radians: the inner ring ends near 15 degrees and the next near 38.
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(look, direction), -1, 1));
        return new Paint(
            angle < 0.26f ? new(0.20f, 0.22f, 0.14f)
                : angle < 0.66f ? new(0.88f, 0.78f, 0.34f)
                : new(0.40f, 0.20f, 0.15f),
            Gloss: 0.95f
        );
    }
}
