/*
 * Colours the creature's surface from material and position. PaintAt picks a paint for each body
 * material, handing skin, eyes and rubber to helpers, while PaintSack paints the water-filled
 * parts with their own water lines. Run is shared by Skin and the lids, so the dark stain crosses
 * from one to the other without a seam. Heights and centres are fixed coordinates in model space,
 * so moving the face, hands or sack in the sculpture means moving them here too.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Skin the colour of a candle, rubber that was green, and rusty water with a line where it stands.</summary>
internal static class BilgePainter
{
    private static readonly Vector3 wax = new(0.58f, 0.55f, 0.43f),
        grey = new(0.33f, 0.36f, 0.31f),
        vein = new(0.24f, 0.15f, 0.19f),
        bruise = new(0.31f, 0.20f, 0.25f);
    private static readonly Vector3 oil = new(0.055f, 0.040f, 0.028f),
        rust = new(0.40f, 0.17f, 0.04f),
        scum = new(0.66f, 0.52f, 0.24f);

    public static Paint PaintAt(SurfacePoint point) =>
        point.MaterialId switch
        {
            MaterialId.Skin => Skin(point.Position),
            MaterialId.Lid => new Paint(Vector3.Lerp(new(0.40f, 0.26f, 0.26f), oil, Run(point.Position)), Gloss: 0.3f),
            MaterialId.Eye => Eye(point.Position),
            MaterialId.Mouth => new Paint(new(0.06f, 0.035f, 0.02f), Gloss: 0.9f),
            MaterialId.Gore => new Paint(Vector3.Lerp(oil, rust, Noise.At(point.Position * 60) * 0.5f), Gloss: 0.95f),
            MaterialId.Shirt => new Paint(new(0.27f, 0.30f, 0.34f), Gloss: 0.08f, Weave: 1, Grime: 0.55f),
            MaterialId.Trousers => Rubber(point, new(0.17f, 0.21f, 0.13f), weave: 1),
            MaterialId.Rubber => Rubber(point, new(0.10f, 0.10f, 0.085f), weave: 0.5f),
            MaterialId.Strap => new Paint(
                new Vector3(0.46f, 0.16f, 0.10f) * (0.7f + Noise.At(point.Position * 120) * 0.5f),
                Gloss: 0.1f,
                Weave: 0.8f,
                Wear: point.Convexity * 0.1f
            ),
            MaterialId.Polymer => new Paint(
                Vector3.Lerp(new(0.60f, 0.33f, 0.08f), oil, Math.Clamp(Noise.Fbm(point.Position * 14) * 2.4f - 0.9f, 0, 0.85f)),
                Gloss: 0.45f,
                Wear: point.Convexity * 0.15f
            ),
            MaterialId.Brass => new Paint(
                Vector3.Lerp(new(0.62f, 0.48f, 0.22f), new(0.22f, 0.34f, 0.26f), Noise.At(point.Position * 40)),
                Gloss: 0.7f,
                Wear: point.Convexity * 0.2f
            ),
            MaterialId.Cap => new Paint(
                Vector3.Lerp(new(0.10f, 0.14f, 0.24f), oil, Math.Clamp(Noise.Fbm(point.Position * 12) * 2 - 0.8f, 0, 0.7f)),
                Gloss: 0.05f,
                Weave: 1
            ),
            _ => new Paint(grey),
        };

    /// <summary>Stretched so thin that one sees how high it stands in him.</summary>
    public static Paint PaintSack(SurfacePoint point)
    {
        Vector3 p = point.Position;
        if (point.MaterialId == MaterialId.Gore)
        {
            return new Paint(new(0.20f, 0.08f, 0.05f), Gloss: 0.8f);
        }

        // The sack holds two bodies of water: points above 1.38 use the throat's line at 1.485,
        // the rest the belly's at 1.075. Wave bends the line a little so that it isn't
        // ruler-straight.
        float level = p.Y > 1.38f ? 1.485f : 1.075f,
            wave = (Noise.At(p * new Vector3(9, 3, 9)) - 0.5f) * 0.020f;
        // Under goes from dry to wet within about 0.014 below the line, while the scum fades out
        // 0.010 to either side of it.
        float under = Math.Clamp((level + wave - p.Y) * 70, 0, 1),
            line = Math.Clamp(1 - MathF.Abs(level + wave - p.Y) / 0.010f, 0, 1);
        // Water darkens with depth. With middling noise the mix is a quarter oil at the line and
        // reaches its 0.96 limit about 0.08 below.
        Vector3 water = Vector3.Lerp(rust, oil, Math.Clamp((level - p.Y) * 9f + (Noise.Fbm(p * 6) - 0.5f) * 2.2f + 0.25f, 0, 0.96f));
        Vector3 skin = Vector3.Lerp(
            Vector3.Lerp(wax, new(0.58f, 0.40f, 0.20f), 0.35f),
            bruise,
            Math.Clamp(Noise.Fbm(p * 5 + new Vector3(2)) * 2.6f - 1.1f, 0, 0.7f)
        );
        Vector3 color = Vector3.Lerp(Vector3.Lerp(skin, water, under), scum, line * 0.7f);
        float veins = Noise.Ridge(Noise.Fbm(p * 8 + new Vector3(3)), 22) + 0.6f * Noise.Ridge(Noise.Fbm(p * 17 + new Vector3(9)), 18);
        // Veins under water keep only 40 percent of their brightness, so they still show against
        // the dark without glowing through it.
        color = Vector3.Lerp(color, vein * (1 - 0.6f * under), Math.Clamp(veins, 0, 1) * 0.6f);

        // Where it ran down his front.
        float run = Math.Clamp(1.1f - MathF.Abs(p.X + 0.01f) / 0.075f + (Noise.Fbm(new Vector3(p.X * 40, p.Y * 6, 5)) - 0.5f) * 2.2f, 0, 0.85f) * (1 - under);
        // Run was multiplied by 1 - under, so the spill stains only what lies above the water
        // line; it also lifts gloss from 0.2 to at most 0.54.
        return new Paint(Vector3.Lerp(color, oil, run), Gloss: 0.2f + 0.4f * run, Grime: 0.35f);
    }

    /// <summary>
    /// Layers are laid in order, each over the last: mottling, bruises, veins, eye sockets, then
    /// oil, which must come last to cover the rest.
    /// </summary>
    private static Paint Skin(Vector3 p)
    {
        Vector3 color = Vector3.Lerp(wax, grey, Math.Clamp(Noise.Fbm(p * 7) * 2.4f - 0.8f, 0, 1));
        color = Vector3.Lerp(color, bruise, Math.Clamp(Noise.Fbm(p * 5 + new Vector3(17)) * 3 - 1.55f, 0, 0.8f));
        color = Vector3.Lerp(color, vein, Noise.Ridge(Noise.Fbm(p * 10 + new Vector3(5)), 20) * 0.55f);
        // Taking the absolute X lets one centre serve both eyes. The shadow is full within 0.0135
        // of it and gone at 0.0435.
        float eyes = Math.Clamp(1.45f - Vector3.Distance(p with { X = MathF.Abs(p.X) }, new(0.037f, 1.692f, 0.084f)) / 0.030f, 0, 1);
        color = Vector3.Lerp(color, new(0.25f, 0.10f, 0.10f), eyes * 0.8f);
        return new Paint(Vector3.Lerp(color, oil, Run(p)), Gloss: 0.16f + 0.65f * Run(p), Grime: 0.35f);
    }

    /// <summary>Down from his mouth, and as far as his hands have wiped it.</summary>
    private static float Run(Vector3 p)
    {
        float ragged = (Noise.Fbm(new Vector3(p.X * 46, p.Y * 9, 3)) - 0.5f) * 0.9f;
        // An ellipse around the mouth, cut off behind z = 0.01 so that the stain stays off the
        // back of the head. Without raggedness it is still 0.35 at the ellipse's edge and ends at
        // 1.35 times its radii.
        float chin = Math.Clamp(1.35f - new Vector2(p.X / 0.060f, (p.Y - 1.560f) / 0.085f).Length() + ragged, 0, 0.95f) * (p.Z > 0.01f ? 1 : 0);
        // Stains begin around 0.52 out from the middle and thicken outwards: at 0.62 the distance
        // alone adds 0.6.
        float hands = Math.Clamp((MathF.Abs(p.X) - 0.52f) * 6 + Noise.Fbm(p * 15) - 0.6f, 0, 0.8f);
        // The larger of the two, not their sum, keeps the result within 0.95.
        return MathF.Max(chin, hands);
    }

    private static Paint Eye(Vector3 p)
    {
        // The side's sign mirrors the eye's centre and gaze outwards, but sets one eye 0.008
        // higher than the other.
        float s = MathF.Sign(p.X);
        Vector3 direction = Vector3.Normalize(p - new Vector3(0.036f * s, 1.694f + 0.004f * s, 0.082f));
        // Rounding can push the dot product of two unit vectors just past 1, where Acos would give
        // NaN; hence the clamp. The angle from the gaze then picks pupil, iris or white, with
        // edges at 0.20 and 0.50 radians.
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(direction, Vector3.Normalize(new(0.22f * s, 0.12f, 1))), -1, 1));
        return new Paint(
            angle < 0.20f ? new(0.05f, 0.04f, 0.03f)
                : angle < 0.50f ? new(0.72f, 0.46f, 0.12f)
                : new(0.82f, 0.76f, 0.56f),
            Gloss: 0.95f
        );
    }

    private static Paint Rubber(SurfacePoint point, Vector3 dye, float weave)
    {
        Vector3 p = point.Position;
        // Dirt gathers low: height adds 0.225 at the ground, nothing at 0.45, and takes away 0.4
        // at 1.25. More dirt also means less gloss.
        float dirt = Math.Clamp(Noise.Fbm(p * 8 + new Vector3(6)) * 2.3f - 0.95f + (0.45f - p.Y) * 0.5f, 0, 0.8f);
        return new Paint(
            Vector3.Lerp(dye, new(0.16f, 0.13f, 0.09f), dirt),
            Gloss: 0.38f - dirt * 0.25f,
            Weave: weave,
            Grime: 0.45f,
            Wear: point.Convexity * 0.12f
        );
    }
}
