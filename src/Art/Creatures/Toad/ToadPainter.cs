/*
 * Gives the toad's hide, sacs, eyes and small parts their paint, chosen by material. Hide layers
 * its colours by the slope of the surface, noise and the wart pattern of ToadBody, so pale tops
 * sit exactly on the sculpted bumps. Eye likewise takes its centre from ToadBody, which keeps the
 * pupils in place when the eyes are moved.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Peat and olive in blotches above, a sallow belly below, and all of it wet.</summary>
internal static class ToadPainter
{
    private static readonly Vector3 Olive = new(0.29f, 0.29f, 0.21f),
        Peat = new(0.17f, 0.155f, 0.125f),
        Belly = new(0.52f, 0.49f, 0.40f),
        WartTop = new(0.42f, 0.35f, 0.27f);

    public static Paint PaintAt(SurfacePoint point) =>
        point.MaterialId switch
        {
            MaterialId.Eye => Eye(point.Position),
            MaterialId.Gore => Sac(point.Position),
            MaterialId.Lid => new Paint(Peat, Gloss: 0.5f),
            MaterialId.Mouth => new Paint(Vector3.Lerp(new(0.28f, 0.13f, 0.13f), new(0.18f, 0.06f, 0.08f), Noise.At(point.Position * 40)), Gloss: 0.8f),
            MaterialId.Tooth => new Paint(new(0.58f, 0.52f, 0.39f), Gloss: 0.5f, Blood: 0.3f),
            MaterialId.Hair => new Paint(new Vector3(0.40f, 0.37f, 0.26f) * (0.7f + Noise.At(point.Position * 30) * 0.5f)),
            MaterialId.Leather => new Paint(new(0.22f, 0.17f, 0.13f)),
            _ => Hide(point),
        };

    private static Paint Hide(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // Slope decides what counts as belly, not height: 0 for normals that point up, 1 once Y
        // falls to -0.6. The undersides of limbs turn pale too.
        float below = Math.Clamp(0.1f - point.Normal.Y * 1.5f, 0, 1);
        Vector3 color = Vector3.Lerp(Olive, Belly, below);
        // The upper limit falls from 0.8 on the back to 0.3 on the belly, so blotches fade there
        // but don't vanish.
        color = Vector3.Lerp(color, Peat, Math.Clamp((Noise.Fbm(p * 11) - 0.51f) * 8, 0, 0.8f - 0.5f * below));
        color = Vector3.Lerp(color, WartTop, ToadBody.Wart(p) * 0.8f * (1 - below));
        // Blood keeps to a band within 0.11 of height 0.46, near the lip, and only at the front,
        // so the flanks at that height stay clean.
        float lips = p.Z > 0.25f ? Math.Clamp(Noise.At(p * 14) * 0.55f - MathF.Abs(p.Y - 0.46f) * 5, 0, 1) : 0;
        return new Paint(color, Gloss: 0.36f, Blood: lips, Grime: Math.Clamp(0.6f - p.Y * 1.5f, 0.15f, 0.6f));
    }

    private static Paint Sac(Vector3 p)
    {
        // A finer second net at 60% strength is sampled from shifted noise, and the stronger of
        // the two wins, so veins cross without adding up.
        float veins = MathF.Max(Noise.Ridge(Noise.Fbm(p * 11), 20), 0.6f * Noise.Ridge(Noise.Fbm(p * 21 + new Vector3(5)), 16));
        return new Paint(Vector3.Lerp(new(0.46f, 0.42f, 0.24f), new(0.13f, 0.06f, 0.05f), veins * 0.95f), Gloss: 0.6f, Grime: 0.3f);
    }

    /// <summary>Clouded brass, with a pupil that lies on its side.</summary>
    private static Paint Eye(Vector3 p)
    {
        // Folding X lets one eye centre serve both sides; positive X then means outwards on either
        // eye.
        Vector3 look = Vector3.Normalize(p with { X = MathF.Abs(p.X) } - ToadBody.Eye);
        // An ellipse about three times as wide as it is high, set 0.3 outwards and slightly up
        // from straight ahead.
        bool isPupil = new Vector2((look.X - 0.3f) / 0.56f, (look.Y - 0.05f) / 0.19f).Length() < 1;
        return new Paint(isPupil ? new(0.02f) : Vector3.Lerp(new(0.68f, 0.54f, 0.22f), new(0.40f, 0.24f, 0.10f), Noise.At(p * 110)), Gloss: 0.95f, Grime: 0);
    }
}
