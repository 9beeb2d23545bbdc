/*
 * Gives each surface point its colour, gloss, wear, rust and blood from its material and its place
 * on the model. PaintAt paints by the body's materials, and PaintPlate is handed to the sculpture
 * by ForemanPlates; both choose by MaterialId and leave what they don't name to Iron. The helpers
 * mix a base colour towards mud, rust or bruise by clamped noise. Heights and centres are fixed
 * positions on the model, so they must move when the sculpted shape does.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Grey skin, orange cloth with its silver stripes, red lead and rust.</summary>
internal static class ForemanPainter
{
    /// <summary>So little rust isn't seen. It tells the shader that this does not char.</summary>
    private const float Metal = 0.1f;

    private static readonly Vector3 pale = new(0.50f, 0.49f, 0.44f),
        bruise = new(0.30f, 0.25f, 0.32f),
        vein = new(0.20f, 0.22f, 0.26f);
    private static readonly Vector3 mud = new(0.14f, 0.12f, 0.09f),
        rust = new(0.36f, 0.16f, 0.07f),
        lead = new(0.46f, 0.13f, 0.08f),
        green = new(0.16f, 0.25f, 0.21f);

    /// <summary>
    /// Shared by skin, vest and cloth, so a stain runs on from one to the next. The first lies
    /// three tenths of the way from elbow to wrist.
    /// </summary>
    private static readonly Stain[] stains =
    [
        new(Vector3.Lerp(ForemanBody.Elbow, ForemanBody.Wrist, 0.3f), 0.20f),
        new(new(0.01f, 1.47f, 0.30f), 0.080f),
        new(new(-0.10f, 1.18f, 0.22f), 0.15f),
    ];

    /// <summary>
    /// The Lid arm with a condition has to stand before the plain one; it takes points beyond X
    /// 0.3, far from the eyes at 0.039. Hair samples its noise at 20 along Y against 190 across,
    /// which draws it out into upright strands.
    /// </summary>
    public static Paint PaintAt(SurfacePoint point) =>
        point.MaterialId switch
        {
            MaterialId.Skin => Skin(point.Position),
            MaterialId.Gore => Sinew(point.Position),
            MaterialId.Bone => new Paint(new(0.74f, 0.66f, 0.50f), Gloss: 0.4f, Blood: 0.25f),
            MaterialId.Tooth => new Paint(Vector3.Lerp(new(0.74f, 0.64f, 0.42f), new(0.40f, 0.27f, 0.15f), Noise.At(point.Position * 110)), Gloss: 0.55f),
            MaterialId.Mouth => new Paint(new(0.11f, 0.035f, 0.04f), Gloss: 0.8f),
            MaterialId.Lid when point.Position.X > 0.3f => new Paint(new(0.80f, 0.62f, 0.42f), Gloss: 0.85f, Blood: 0.2f),
            MaterialId.Lid => new Paint(new(0.19f, 0.11f, 0.12f), Gloss: 0.4f),
            MaterialId.Eye => Eye(point.Position),
            MaterialId.Hair => new Paint(new Vector3(0.33f, 0.20f, 0.12f) * (0.5f + Noise.At(point.Position * new Vector3(190, 20, 190))), Gloss: 0.2f),
            MaterialId.Vest => Vest(point),
            MaterialId.Trousers => Cloth(point, new(0.17f, 0.19f, 0.23f)),
            MaterialId.Strap => Cloth(point, new(0.30f, 0.17f, 0.08f)),
            MaterialId.Leather => new Paint(Vector3.Lerp(new(0.17f, 0.11f, 0.07f), mud, Dirt(point.Position)), Gloss: 0.35f, Wear: point.Convexity * 0.25f),
            MaterialId.Rubber => new Paint(new(0.05f, 0.05f, 0.05f)),
            MaterialId.Brass => new Paint(new(0.66f, 0.50f, 0.22f), Gloss: 0.8f, Rust: Metal, Wear: point.Convexity * 0.2f),
            MaterialId.Helmet => Hat(point),
            MaterialId.HeadLamp => new Paint(new(1f, 0.96f, 0.82f), Gloss: 0.95f),
            MaterialId.Chrome => new Paint(
                Vector3.Lerp(new(0.34f, 0.32f, 0.30f), rust, Math.Clamp(Noise.Fbm(point.Position * 30) * 2 - 0.5f, 0, 1)),
                Gloss: 0.55f,
                Blood: 0.12f,
                Rust: Metal,
                Wear: point.Convexity * 0.4f
            ),
            _ => Iron(point, 0.6f),
        };

    /// <summary>
    /// Stripe is the lettering and CarPaint the plate itself; rivets, spikes and the bore of the
    /// pipe are Steel and go to Iron. The waterline at Y 1.20 turns from lead to green within 1/30
    /// of a unit, and noise 0.1 off the middle shifts it by 0.01.
    /// </summary>
    public static Paint PaintPlate(SurfacePoint point)
    {
        Vector3 p = point.Position;
        if (point.MaterialId == MaterialId.Stripe)
        {
            return new Paint(
                Vector3.Lerp(new(0.78f, 0.75f, 0.64f), rust, Math.Clamp(Noise.Fbm(p * 22) * 2.6f - 1.2f, 0, 1)),
                Gloss: 0.3f,
                Rust: 0.15f,
                Wear: point.Convexity * 0.5f
            );
        }

        if (point.MaterialId != MaterialId.CarPaint)
        {
            return Iron(point, 0.8f);
        }

        // Green above the water, red lead below it, and rust wherever either has let go.
        Vector3 coat = Vector3.Lerp(lead, green, Math.Clamp((p.Y - 1.20f) * 30 + (Noise.At(p * 12) - 0.5f) * 3, 0, 1));
        // Flat metal stays free of rust until the noise passes about 0.4. Edges rust sooner: noise
        // of 0.5 gives 0.35 on the flat and 0.65 at a convexity of 0.5.
        float rusted = Math.Clamp(Noise.Fbm(p * 8 + new Vector3(4)) * 3.4f - 1.35f + point.Convexity * 0.6f, 0, 1);
        float grain = 0.75f + Noise.At(p * 70) * 0.5f;
        Vector3 color = Vector3.Lerp(coat, Vector3.Lerp(rust, mud, Noise.At(p * 19)) * grain, rusted);
        return new Paint(color, Gloss: 0.42f - rusted * 0.3f, Rust: 0.3f + rusted * 0.3f, Wear: point.Convexity * 0.16f);
    }

    private static Paint Skin(Vector3 p)
    {
        Vector3 color = Vector3.Lerp(pale, bruise, Math.Clamp(Noise.Fbm(p * 6) * 2.6f - 1.0f, 0, 0.8f));
        // The shift by 5 reads another part of the noise, so the veins don't follow the bruises.
        color = Vector3.Lerp(color, vein, Noise.Ridge(Noise.Fbm(p * 9 + new Vector3(5)), 20) * 0.55f);

        // Only the front of the head. X loses its sign, so one centre darkens both sockets: fully
        // within 0.016 of it, and not at all from 0.048 outwards.
        if (p.Z > 0.13f && p.Y > 1.42f)
        {
            // His face has seen more weather than the rest of him.
            float eyes = Math.Clamp(1.5f - Vector3.Distance(p with { X = MathF.Abs(p.X) }, new(0.039f, 1.588f, 0.280f)) / 0.032f, 0, 1);
            Vector3 tanned = Vector3.Lerp(new(0.50f, 0.40f, 0.33f), new(0.33f, 0.22f, 0.20f), Math.Clamp(Noise.Fbm(p * 17) * 2 - 0.5f, 0, 1));
            color = Vector3.Lerp(Vector3.Lerp(color, tanned, 0.75f), bruise * 0.55f, eyes * 0.85f);
        }

        // The fen has not let go of his hands and his back.
        float wet = Math.Clamp(Noise.Fbm(p * 5 + new Vector3(11)) * 3 - 1.5f + MathF.Max(0, 1.05f - p.Y) * 1.3f, 0, 0.9f);
        // Mud goes on last, over the face as well. It thickens below Y 1.05: noise of 0.5 leaves
        // the skin clean above that height and gives 0.65 at Y 0.55.
        return new Paint(Vector3.Lerp(color, mud, wet), Gloss: 0.14f, Grime: 0.3f + wet * 0.3f, Blood: BloodAt(p));
    }

    /// <summary>Wet, and so red that one finds it at night.</summary>
    private static Paint Sinew(Vector3 p)
    {
        Vector3 along = Vector3.Normalize(ForemanBody.Wrist - ForemanBody.Elbow);
        // Taking away nine tenths of the part along the forearm stretches the noise tenfold that
        // way, so it reads as fibres running from elbow to wrist.
        float strand = Noise.At((p - along * (Vector3.Dot(p, along) * 0.9f)) * 120);
        return new Paint(Vector3.Lerp(new(0.56f, 0.08f, 0.05f), new(0.20f, 0.02f, 0.03f), strand), Gloss: 0.85f);
    }

    /// <summary>The left one is milk. The right one has found you.</summary>
    private static Paint Eye(Vector3 p)
    {
        float s = MathF.Sign(p.X);
        Vector3 direction = Vector3.Normalize(p - new Vector3(0.039f * s, 1.588f, 0.270f));
        // The line of sight leans towards the nose on either side. The clamp keeps rounding from
        // handing Acos a value past 1, which would give NaN.
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(direction, Vector3.Normalize(new(-0.10f * s, 0.02f, 1))), -1, 1));
        Vector3 iris = s > 0 ? new(0.95f, 0.62f, 0.16f) : new(0.70f, 0.74f, 0.70f);
        // Tested from the middle outwards, in radians; only the eye at positive X has a dark
        // pupil.
        return new Paint(
            angle < 0.22f && s > 0 ? new(0.02f, 0.01f, 0.01f)
                : angle < 0.62f ? iris
                : new(0.62f, 0.42f, 0.32f),
            Gloss: 0.95f
        );
    }

    /// <summary>Two silver stripes around him, and one over each shoulder.</summary>
    private static Paint Vest(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // The upper band ends at 1.261 and the shoulder stripes begin at 1.26, so they meet
        // without a gap.
        bool isStripe = MathF.Abs(p.Y - 1.115f) < 0.026f || MathF.Abs(p.Y - 1.235f) < 0.026f || (p.Y > 1.26f && MathF.Abs(MathF.Abs(p.X) - 0.165f) < 0.028f);
        Vector3 dye = isStripe ? new(0.70f, 0.72f, 0.70f) : new(0.88f, 0.30f, 0.05f);
        // Never below 0.12 nor above 0.82, so some of the dye still shows through the worst mud.
        float dirt = Math.Clamp(Dirt(p) * 0.9f + 0.12f, 0, 0.82f);
        return new Paint(
            Vector3.Lerp(dye, mud, dirt),
            Gloss: isStripe ? 0.75f : 0.15f,
            Weave: isStripe ? 0.2f : 0.9f,
            Blood: BloodAt(p),
            Wear: point.Convexity * 0.12f
        );
    }

    private static Paint Hat(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // Dirt would hardly mark the hat, because at Y 1.70 its height term takes off 0.8.
        float dirt = Math.Clamp(Noise.Fbm(p * 17) * 2.6f - 1.15f, 0, 0.8f);
        return new Paint(
            Vector3.Lerp(new(0.80f, 0.78f, 0.70f), mud, dirt),
            Gloss: 0.45f,
            Blood: new Stain(new(-0.08f, 1.70f, 0.14f), 0.06f).At(p),
            Wear: point.Convexity * 0.2f
        );
    }

    private static Paint Cloth(SurfacePoint point, Vector3 dye) =>
        new(Vector3.Lerp(dye, mud, Dirt(point.Position)), Gloss: 0.1f, Weave: 1, Blood: BloodAt(point.Position) * 0.7f, Wear: point.Convexity * 0.1f);

    /// <summary>
    /// The most rust it can reach is rusty: at 0.6 the gloss falls from 0.65 to no less than 0.41.
    /// </summary>
    private static Paint Iron(SurfacePoint point, float rusty)
    {
        float rusted = Math.Clamp(Noise.Fbm(point.Position * 16) * 2.4f - 0.8f, 0, 1) * rusty;
        return new Paint(
            Vector3.Lerp(new(0.34f, 0.34f, 0.35f), rust, rusted),
            Gloss: 0.65f - rusted * 0.4f,
            Rust: 0.3f + rusted * 0.3f,
            Wear: point.Convexity * 0.25f
        );
    }

    /// <summary>
    /// Mud thins with height: the last term adds 0.385 at Y 0, nothing at 0.55, and takes off 0.455
    /// at 1.2.
    /// </summary>
    private static float Dirt(Vector3 p) => Math.Clamp(Noise.Fbm(p * 7 + new Vector3(8)) * 2.4f - 0.9f + (0.55f - p.Y) * 0.7f, 0, 0.9f);

    private static float BloodAt(Vector3 p)
    {
        float most = 0;
        foreach (Stain stain in stains)
        {
            // The strongest stain counts; where two overlap they don't add up.
            most = MathF.Max(most, stain.At(p));
        }

        return most;
    }
}
