/*
 * Turns a surface point of the drowned man into colour and gloss. PaintAt chooses by material and
 * hands skin, eyes, float and cloth to helpers, while simpler materials are mixed on the spot.
 * Apart from the look passed in, nothing is stored, so the same point gives the same paint. Places
 * such as the belly, the eyes and the mud line are written here as fixed coordinates in metres, so
 * they must move with the body if its proportions change.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Skin like wet wax over green water, with every vein to be seen; the paint of the life belt outlasted him.</summary>
public sealed class DrownedPainter(DrownedLook look)
{
    private static readonly Vector3 Pale = new(0.50f, 0.54f, 0.47f),
        Green = new(0.31f, 0.40f, 0.31f),
        Violet = new(0.34f, 0.28f, 0.37f),
        Vein = new(0.10f, 0.16f, 0.22f);
    private static readonly Vector3 Slime = new(0.20f, 0.27f, 0.13f),
        Silt = new(0.27f, 0.25f, 0.19f);

    /// <summary>
    /// A material without an arm of its own is painted as trousers, so a new material on the body
    /// needs a new arm.
    /// </summary>
    public Paint PaintAt(SurfacePoint point) =>
        point.MaterialId switch
        {
            MaterialId.Skin => Skin(point.Position),
            MaterialId.Lid => new Paint(Vector3.Lerp(Violet, Vein, Noise.At(point.Position * 60)), Gloss: 0.3f),
            MaterialId.Eye => Eye(point.Position),
            MaterialId.Mouth => new Paint(new(0.10f, 0.06f, 0.07f), Gloss: 0.8f),
            MaterialId.Gore => new Paint(Vector3.Lerp(new(0.45f, 0.20f, 0.22f), new(0.27f, 0.10f, 0.14f), Noise.At(point.Position * 80)), Gloss: 0.85f),
            MaterialId.Hair => new Paint(Slime * (0.6f + Noise.At(point.Position * 70) * 0.9f), Gloss: 0.3f, Weave: 0.4f),
            MaterialId.Stone => new Paint(new Vector3(0.66f, 0.63f, 0.55f) * (0.75f + Noise.At(point.Position * 140) * 0.4f), Gloss: 0.1f),
            MaterialId.Vest => Float(point),
            MaterialId.Strap => new Paint(new Vector3(0.60f, 0.52f, 0.36f) * (0.8f + Noise.At(point.Position * 160) * 0.4f), Gloss: 0.1f, Weave: 0.7f),
            MaterialId.Shirt => Cloth(point, Stripe(point.Position.Y, 0.062f) ? look.Stripes : look.Jersey),
            _ => Cloth(point, look.Trousers),
        };

    /// <summary>The more it is stretched, the more one sees through it.</summary>
    private static Paint Skin(Vector3 p)
    {
        // 1 within about 0.12 m of the front of the belly, falling to 0 at about 0.45 m.
        float stretched = Math.Clamp(1.35f - Vector3.Distance(p, new(0, 0.93f, 0.40f)) / 0.33f, 0, 1);
        Vector3 color = Vector3.Lerp(Pale, Green, Math.Clamp(Noise.Fbm(p * 6) * 2.2f - 0.65f + stretched * 0.35f, 0, 1));
        // The added 20 reads another region of the noise, so violet patches do not follow the
        // green ones. They begin where the noise passes about 0.58.
        color = Vector3.Lerp(color, Violet, Math.Clamp(Noise.Fbm(p * 4.5f + new Vector3(20)) * 3.2f - 1.85f, 0, 0.75f));
        float veins = Noise.Ridge(Noise.Fbm(p * 8.5f + new Vector3(3)), 24) + 0.7f * Noise.Ridge(Noise.Fbm(p * 17 + new Vector3(9)), 18);
        // The two vein layers can add up to more than 1, hence the clamp. Veins cover at most 0.38
        // of the colour on slack skin and 0.80 on the belly.
        color = Vector3.Lerp(color, Vein, Math.Clamp(veins, 0, 1) * (0.38f + 0.42f * stretched));
        // With noise at 0.5, mud starts at a height of 0.30 m and reaches its cap of 0.8 at about
        // 0.07 m.
        float mud = Math.Clamp((0.30f - p.Y) * 3.5f + Noise.Fbm(p * 10) - 0.5f, 0, 0.8f);
        return new Paint(
            Vector3.Lerp(color, Silt, mud),
            Gloss: 0.12f + 0.14f * stretched,
            Grime: 0.3f,
            Blood: new Stain(new(0.10f, 0.97f, 0.43f), 0.085f).At(p) * 0.75f
        );
    }

    private static Paint Eye(Vector3 p)
    {
        // The sign of X chooses the left or right eyeball, so one formula serves both.
        Vector3 direction = Vector3.Normalize(p - new Vector3(0.040f * MathF.Sign(p.X), 1.564f, 0.116f));
        // Rounding can leave Z just outside -1 to 1, where Acos would give NaN.
        float angle = MathF.Acos(Math.Clamp(direction.Z, -1, 1));
        return new Paint(angle < 0.42f ? new(0.50f, 0.60f, 0.58f) : new(0.78f, 0.77f, 0.64f), Gloss: 0.95f);
    }

    /// <summary>A ring is white with red quarters; a cork vest keeps the colour of rust.</summary>
    private Paint Float(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // Position within a quarter turn, from 0 to 1. Adding 1.06 keeps the value positive for
        // the remainder and turns the pattern: straight ahead gives 4.24, so 0.24, which is red.
        float quarter = (MathF.Atan2(p.X, p.Z - 0.035f) / MathF.Tau + 1.06f) * 4 % 1;
        Vector3 paint =
            !look.HasBelt ? new(0.72f, 0.40f, 0.14f)
            : quarter < 0.34f ? new(0.74f, 0.13f, 0.09f)
            : new(0.74f, 0.71f, 0.62f);
        // Surfaces that face down gather more slime than those that face up.
        float dirt = Math.Clamp(Noise.Fbm(p * 13) * 2.4f - 1.0f - point.Normal.Y * 0.2f, 0, 0.75f);
        return new Paint(Vector3.Lerp(paint, Slime, dirt), Gloss: 0.30f, Weave: 0.3f, Wear: point.Convexity * 0.25f);
    }

    private static Paint Cloth(SurfacePoint point, Vector3 dye)
    {
        Vector3 p = point.Position;
        // Dirt grows towards the ground: with noise at 0.5 it is 0.35 at a height of 0.5 m and
        // 0.65 at 0.
        float dirt = Math.Clamp(Noise.Fbm(p * 7 + new Vector3(8)) * 2.2f - 0.75f + (0.5f - p.Y) * 0.6f, 0, 0.85f);
        return new Paint(Vector3.Lerp(dye, Silt * 0.8f, dirt), Gloss: 0.08f, Grime: 0.5f, Weave: 1, Wear: point.Convexity * 0.1f);
    }

    /// <summary>
    /// True in the lowest 46 % of each band. With a width of 0.062, height 1.00 gives 16.13, a
    /// stripe, and 1.03 gives 16.61, none.
    /// </summary>
    private static bool Stripe(float height, float width) => height / width - MathF.Floor(height / width) < 0.46f;
}
