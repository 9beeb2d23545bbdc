/*
 * Turns a point on a sculpted surface into paint. At works out dirt, rust and the body colour from
 * the point's position, and then the material decides which of them count: rust shows on car paint
 * and steel, while car paint, coat and gore take the prop's own colours. The other materials have
 * fixed colours, so Main, Lower and Stripe do not change them.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Places;

/// <summary>Colours of a prop by what its parts are made of, aged by dirt and rust.</summary>
public sealed record PropPainter(float Rust = 0.4f)
{
    public Vector3 Main { get; init; } = new(0.4f);

    /// <summary>A second colour below this height, and a stripe between two heights.</summary>
    public Vector3 Lower { get; init; } = new(-1f);
    public float LowerTop { get; init; }
    public Vector3 Stripe { get; init; }
    /// <summary>
    /// Both ends are exclusive, so the default (0, 0) matches no height and draws no stripe.
    /// </summary>
    public (float From, float To) StripeAt { get; init; }

    private static readonly Vector3 rust = new(0.30f, 0.17f, 0.10f);

    public Paint At(SurfacePoint point)
    {
        float high = point.Position.Y,
            dirt = 1.15f - Noise.Fbm(point.Position * 5f) * 0.45f;
        // Rust comes in noise patches and thins by 0.5 per unit of height. The last factor caps it
        // at twice Rust, so Rust 0 removes it altogether. With Rust 0.4, height 0.5 and noise 0.6
        // the clamp gets 3 - 3.1 + 0.4 = 0.3, and times 0.8 that leaves 0.24.
        float eaten = Math.Clamp(Noise.Fbm(point.Position * 2.6f) * 5f - 3.1f + Rust + (0.5f - high) * 0.5f, 0f, 1f) * MathF.Min(1f, Rust * 2f);
        // The stripe wins where it overlaps the lower colour. A negative red, as in the default
        // Lower, switches the lower colour off.
        Vector3 main =
            high > StripeAt.From && high < StripeAt.To ? Stripe
            : Lower.X >= 0f && high < LowerTop ? Lower
            : Main;
        return point.MaterialId switch
        {
            MaterialId.CarPaint => new Paint(
                Vector3.Lerp(main * dirt, rust, eaten * 0.85f),
                Gloss: 0.62f - eaten * 0.5f,
                Weave: 0.2f,
                Wear: point.Convexity * 0.28f
            ),
            MaterialId.Steel => new Paint(
                Vector3.Lerp(new Vector3(0.26f, 0.29f, 0.30f) * dirt, rust, eaten * 0.7f),
                Gloss: 0.42f,
                Wear: point.Convexity * 0.2f
            ),
            MaterialId.Glass => new Paint(new Vector3(0.075f, 0.095f, 0.110f), Gloss: 0.95f, Wear: Noise.Ridge(Noise.Fbm(point.Position * 6f), 14f) * 0.25f),
            MaterialId.Chrome => new Paint(new Vector3(0.50f, 0.51f, 0.52f), Gloss: 0.85f),
            MaterialId.HeadLamp => new Paint(new Vector3(0.85f, 0.80f, 0.66f), Gloss: 0.9f),
            MaterialId.Stone => new Paint(new Vector3(0.50f, 0.49f, 0.47f) * dirt, Gloss: 0.08f),
            MaterialId.Polymer => new Paint(new Vector3(0.50f, 0.27f, 0.20f) * dirt, Gloss: 0.08f),
            MaterialId.Strap => new Paint(new Vector3(0.40f, 0.29f, 0.18f) * dirt, Gloss: 0.1f, Weave: 0.6f),
            MaterialId.Coat => new Paint(main * dirt, Gloss: 0.1f, Weave: 1f),
            MaterialId.Gore => new Paint(main * dirt, Gloss: 0.15f, Weave: 1f, Blood: 0.75f),
            MaterialId.Badge => new Paint(new Vector3(0.72f, 0.10f, 0.08f) * dirt, Gloss: 0.5f),
            MaterialId.Stripe => new Paint(new Vector3(0.75f, 0.60f, 0.16f) * dirt, Gloss: 0.35f, Wear: 0.3f),
            _ => new Paint(new Vector3(0.11f, 0.11f, 0.115f) * dirt, Gloss: 0.15f),
        };
    }
}
