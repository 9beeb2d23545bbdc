/*
 * Gives the paint for a point on the queen, from its material, its bind-pose position and, for
 * unlisted materials, its normal. The mesh builders pass PaintAt along as a callback. One vertical
 * streak of noise is worked out first and shared by most materials, so stains run on from one to
 * the next. Skin adds its own marks, and peat and algae are the colours that tie the parts
 * together.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Drowned white above, peat black below, and marsh light in the eyes and the heart. Her root is painted alike.</summary>
internal static class QueenPainter
{
    private static readonly Vector3 peat = new(0.12f, 0.09f, 0.06f),
        algae = new(0.20f, 0.30f, 0.14f);

    public static Paint PaintAt(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // Y is scaled by 2.5 against 14 across, which stretches the noise into long downward runs.
        float streak = Noise.Fbm(p * new Vector3(14, 2.5f, 14));
        return point.MaterialId switch
        {
            MaterialId.Skin => Skin(p, streak),
            MaterialId.Bone => new Paint(new(0.76f, 0.72f, 0.58f), Gloss: 0.35f),
            MaterialId.Tooth => new Paint(Vector3.Lerp(new(0.24f, 0.18f, 0.12f), new(0.70f, 0.66f, 0.54f), Math.Clamp((p.Y - 3.3f) * 1.8f, 0, 1)), Grime: 0.4f),
            MaterialId.Mouth or MaterialId.Lid => new Paint(new(0.03f, 0.05f, 0.05f), Gloss: 0.5f),
            MaterialId.HeadLamp => new Paint(new(0.62f, 1f, 0.86f), Gloss: 0.95f, Grime: 0),
            MaterialId.Brass => new Paint(Vector3.Lerp(new(0.76f, 0.58f, 0.20f), new(0.22f, 0.48f, 0.40f), streak * 0.7f), Gloss: 0.75f),
            MaterialId.Hair => new Paint(new Vector3(0.07f, 0.12f, 0.09f) * (0.5f + streak * 1.4f), Gloss: 0.5f),
            MaterialId.Strap => new Paint(new(0.50f, 0.44f, 0.24f)),
            MaterialId.Vest => new Paint(Vector3.Lerp(new(0.34f, 0.12f, 0.15f), new(0.13f, 0.08f, 0.10f), streak), Weave: 1, Grime: 0.5f),
            MaterialId.Shirt => new Paint(
                Vector3.Lerp(new(0.70f, 0.70f, 0.60f), algae, Math.Clamp(streak * 1.6f - 0.6f + MathF.Max(0, 1.3f - p.Y), 0, 1)),
                Weave: 1,
                Grime: 0.45f
            ),
            MaterialId.Gore => new Paint(Vector3.Lerp(new(0.40f, 0.20f, 0.12f), new(0.10f, 0.03f, 0.03f), Noise.Ridge(Noise.Fbm(p * 5), 12)), Gloss: 0.75f),
            _ => new Paint(
                Vector3.Lerp(Vector3.Lerp(peat, new(0.36f, 0.27f, 0.17f), streak), algae, Math.Clamp(point.Normal.Y + Noise.At(p * 4) - 1f, 0, 0.8f)),
                Gloss: 0.25f,
                Grime: 0.4f
            ),
        };
    }

    /// <summary>Her hands have been in the peat, and it runs from her eyes.</summary>
    private static Paint Skin(Vector3 p, float streak)
    {
        Vector3 color = Vector3.Lerp(new(0.56f, 0.60f, 0.57f), new(0.30f, 0.36f, 0.37f), Math.Clamp(streak * 2 - 0.6f, 0, 1));
        // Tear tracks lie only on the front of the face, centred 0.056 from the midline. They are
        // at full strength within 0.0033 of that line and gone by 0.0143.
        float tears = p is { Z: > 0.09f, Y: > 3.02f and < 3.18f } ? Math.Clamp(1.3f - MathF.Abs(MathF.Abs(p.X) - 0.056f) / 0.011f, 0, 1) : 0;
        // Distance from the midline stands in for distance along the arm, which works because the
        // bind pose spreads the arms sideways. With a streak of 0.5 the stain starts at 1.25 and
        // is 0.4 at 1.5.
        float stained = Math.Clamp((MathF.Abs(p.X) - 1.25f) * 1.6f + streak - 0.5f, 0, 0.7f);
        // Taking the larger of the two marks, not their sum, keeps the blend towards peat at 0.9
        // or less.
        return new Paint(Vector3.Lerp(color, peat, MathF.Max(tears * 0.9f, stained)), Gloss: 0.25f, Grime: 0.2f);
    }
}
