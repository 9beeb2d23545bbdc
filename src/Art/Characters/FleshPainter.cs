/*
 * Works out colour, gloss, blood, grime and wear for single points of a figure's surface.
 * FigureBuilder hands PaintAt to whatever builds its meshes; PaintAt takes the look's dye for the
 * point's material if there is one, and otherwise picks a paint by material, then lays soot over
 * either. Patterns come from noise at the point's position, and wounds and burns from lists of
 * stains, so a point's paint does not depend on its neighbours. One painter serves several body
 * parts that are built in parallel, so its fields must not change after construction.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>A place where blood has soaked in. It reaches further down than up, because it runs.</summary>
public readonly record struct Stain(Vector3 Centre, float Radius)
{
    /// <summary>Towards the end of the limb that it is on. A smooth border would go round that as a straight line.</summary>
    public Vector3? Limb { get; init; }

    /// <summary>
    /// Strength from 0 to 1. Without a limb, a stain fades out at 1.15 radii sideways, 2.3 radii
    /// below its centre and about 0.96 above it. Radius must not be zero, and Limb must have length
    /// 1 for these proportions to hold.
    /// </summary>
    public float At(Vector3 p)
    {
        Vector3 offset = p - Centre,
            down = Limb ?? -Vector3.UnitY;
        // On a limb, noise moves the border in units of the radius: a value of 0.6 pushes it out
        // by 0.26 radii, and 0.5 leaves it where it was.
        float along = Vector3.Dot(offset, down),
            uneven = Limb is null ? 0 : (Noise.Fbm(p * 26) - 0.5f) * 2.6f;
        // Shortens the offset by half on the way down and lengthens it by a fifth on the way up,
        // so the plain distance below gives a drawn-out shape.
        offset -= down * (along * (along > 0 ? 0.5f : -0.2f));
        return Math.Clamp(1.15f + uneven - offset.Length() / Radius, 0, 1);
    }
}

/// <summary>Colours for everything dead: skin with veins and bruises, eyes, gore, and the cloth around it.</summary>
public sealed class FleshPainter
{
    private static readonly Vector3 Bruise = new(0.34f, 0.24f, 0.29f);
    private static readonly Vector3 Vein = new(0.30f, 0.33f, 0.38f);
    private static readonly Vector3 LipColor = new(0.40f, 0.22f, 0.24f);
    /// <summary>
    /// Soot is blended towards this both here, point by point, and in Sooty, which estimates the
    /// average.
    /// </summary>
    private static readonly Vector3 Coal = new(0.15f, 0.14f, 0.135f);
    private static readonly Vector3 Blister = new(0.43f, 0.30f, 0.26f);
    private static readonly Vector3 Crust = new(0.20f, 0.13f, 0.12f);
    private static readonly Vector3 Dust = new(0.44f, 0.42f, 0.39f);

    /// <summary>Hair hangs, and so do its light and dark streaks. They waver: straight ones are the grain of a board.</summary>
    private static readonly Vector3 Strands = new(55, 10, 55);

    private readonly Look look;
    private readonly Stain[] stains,
        burns;
    /// <summary>
    /// Added to positions before most noise is sampled, so looks with other Spots get their dirt
    /// and bruises elsewhere. Stains are looked up without it, because they belong to places on the
    /// body.
    /// </summary>
    private readonly Vector3 own,
        paleSkin,
        darkSkin;
    private readonly bool isAlive;

    /// <summary>
    /// The wounds are copied, but the array of burns is kept as it is, so a caller must not alter
    /// it afterwards.
    /// </summary>
    public FleshPainter(Look look, IEnumerable<Stain> wounds, params Stain[] burns)
    {
        this.look = look;
        this.burns = burns;

        isAlive = look.IsAlive;
        own = isAlive ? default : new Vector3(look.Spots * 59);

        stains = [.. wounds];
        (paleSkin, darkSkin) = look.Skin switch
        {
            Complexion.Pale => (new(0.56f, 0.53f, 0.50f), new(0.42f, 0.37f, 0.40f)),
            Complexion.Sallow => (new(0.62f, 0.57f, 0.42f), new(0.45f, 0.38f, 0.30f)),
            Complexion.Brown => (new(0.36f, 0.29f, 0.23f), new(0.25f, 0.20f, 0.18f)),
            Complexion.Living => (new(0.66f, 0.50f, 0.42f), new(0.64f, 0.47f, 0.39f)),
            Complexion.Livid => (new Vector3(0.52f, 0.54f, 0.55f), new Vector3(0.36f, 0.35f, 0.40f)),
            _ => (new(0.59f, 0.585f, 0.50f), new(0.42f, 0.42f, 0.37f)),
        };
    }

    public Paint PaintAt(SurfacePoint point)
    {
        Paint paint = look.Dyes.TryGetValue(point.MaterialId, out Dye dye) ? Dyed(point, dye) : Bare(point);
        float soot = look.Soot <= 0 ? 0 : look.Soot * SootAt(point);
        // Soot of 0.5 takes the colour halfway to coal and leaves 0.8 of the blood; gloss, weave
        // and grime stay.
        return soot <= 0 ? paint : paint with { Color = Vector3.Lerp(paint.Color, Coal, soot), Blood = paint.Blood * (1 - soot * 0.4f) };
    }

    /// <summary>
    /// Reached only by materials without a dye of their own. The order of the arms matters: those
    /// for the living must precede the general ones for gore, bone and hair. A bib needs the look
    /// to have a dye for trousers.
    /// </summary>
    private Paint Bare(SurfacePoint point) =>
        point.MaterialId switch
        {
            MaterialId.Skin => Skin(point),

            // The ends of body parts, which overlap in a sleeve: nobody loses a limb here.
            MaterialId.Gore or MaterialId.Bone when isAlive && look.Woven.Any() => Dyed(point, look.MainCloth),
            MaterialId.Bib => Dyed(point, look.Dyes[MaterialId.Trousers]) with { Weave = Paint.OfTrousers },
            MaterialId.Hair when isAlive => new Paint(look.HairColor, Gloss: 0.3f, Weave: 0.1f, Grime: 0),
            MaterialId.Lid => Skin(point) with
            {
                Color = look.Face.Shape.IsClosed ? Vector3.Lerp((paleSkin + darkSkin) / 2, Bruise, 0.55f) : Vector3.Lerp(darkSkin, Bruise, 0.55f),
                Blood = 0.1f,
            },
            MaterialId.Lip => Skin(point) with { Color = Vector3.Lerp(darkSkin, LipColor, look.Face.Lips * look.Face.Lips * 0.8f), Blood = 0.12f },
            MaterialId.Eye => Eye(point.Position),
            MaterialId.Mouth => new Paint(new(0.16f, 0.03f, 0.03f), Gloss: 0.6f),
            MaterialId.Tooth => new Paint(Vector3.Lerp(new(0.64f, 0.58f, 0.44f), new(0.36f, 0.26f, 0.18f), Noise.At(point.Position * 160)), Gloss: 0.5f),
            MaterialId.Bone => new Paint(new(0.72f, 0.63f, 0.49f), Gloss: 0.35f, Blood: 0.24f),
            MaterialId.Gore => Gore(point.Position),
            MaterialId.Hair => Hair(point),
            MaterialId.HairBeneath => Hair(point) with { Color = look.HairColor * 0.3f },
            MaterialId.Rubber => Rubber(point),
            MaterialId.Badge => Hard(point, new(0.72f, 0.60f, 0.30f), 0.8f),
            MaterialId.Steel => Hard(point, new(0.42f, 0.42f, 0.41f), 0.65f),
            MaterialId.Chrome => Hard(point, new(0.46f, 0.45f, 0.42f), 0.65f),
            MaterialId.Glass => Hard(point, new(0.09f, 0.12f, 0.13f), 0.95f),
            MaterialId.Glint => new Paint(new(0.42f, 0.48f, 0.52f), Gloss: 0.35f, Grime: 0),
            _ => Hard(point, new(0.17f, 0.13f, 0.11f), gloss: 0.35f),
        };

    /// <summary>Long hair is dark on the side that it turns to the head, or it would look like another cheek.</summary>
    private Paint Hair(SurfacePoint point)
    {
        Vector3 inwards = (Characters.Hair.Crown - point.Position) with { Y = 0 };
        // The second factor keeps hair near the vertical axis through the crown from darkening: it
        // is 0 up to 3 cm away and 1 from 7 cm.
        float inner = Math.Clamp(Vector3.Dot(point.Normal, Vector3.Normalize(inwards)) * 1.5f, 0, 1) * Math.Clamp(inwards.Length() * 25 - 0.75f, 0, 1);
        Vector3 p = point.Position,
            waved = p + new Vector3(0.030f * (Noise.At(p * 24) - 0.5f));
        // The sheen is a band around the head where normals tilt upwards: strongest at a Y of
        // 0.52, gone at 0.26 and 0.78.
        float strand = 0.96f - 0.28f * Noise.At(waved * Strands),
            sheen = MathF.Max(0, 1 - MathF.Abs(point.Normal.Y - 0.52f) / 0.26f);
        Vector3 color = look.HairColor * (strand * (1 - 0.55f * inner) * (1 + 0.30f * sheen * sheen * (3 - 2 * sheen)));
        return new Paint(color * (1 - 0.34f * WhiskersAt(p)), Gloss: 0.12f, Weave: 0.8f, Grime: 0.12f) { IsHair = true };
    }

    /// <summary>Beards are darker than the hair, or both would be one ring around the face.</summary>
    private static float WhiskersAt(Vector3 p)
    {
        Vector3 mouth = HeadShapes.At(0, -0.035f, 0.030f);
        // Three ramps multiplied, so failing one rules a point out. It is 1 from 10 mm below the
        // mouth, 15 mm in front of that spot and within 54 mm of the middle.
        return Math.Clamp((mouth.Y - p.Y) / 0.010f, 0, 1) * Math.Clamp((p.Z - mouth.Z) / 0.015f, 0, 1) * Math.Clamp((0.062f - MathF.Abs(p.X)) / 0.008f, 0, 1);
    }

    private Paint Dyed(SurfacePoint point, Dye dye)
    {
        Vector3 clean = dye.Clean;
        if (dye.Stripes > 0)
        {
            clean = Vector3.Lerp(clean, dye.Second, Pattern(point.Position, dye));
        }

        if (dye.Gloss > 0)
        {
            // Glossy dyes leave here, and so get neither mud nor dust.
            return Hard(point, clean, dye.Gloss);
        }

        Vector3 p = point.Position,
            spots = p + own;
        // The living start to look dirty where the noise passes about 0.47, the dead already at
        // 0.28. Below that the value is negative and offsets some of the mud.
        float dirt = Noise.Fbm(spots * 7) * 1.8f - (isAlive ? 0.85f : 0.50f);
        // Mud starts 45 cm above the ground and reaches its limit at about 12 cm; at 25 cm it is
        // 0.36.
        float mud = Math.Clamp((0.45f - p.Y) * 1.8f, 0, 0.6f);
        Vector3 color = Vector3.Lerp(clean, dye.Dirty, Math.Clamp(dirt + mud + point.Convexity * 0.12f, 0, 1));
        float grime = isAlive ? 0.16f + mud * 0.5f : 0.12f + Noise.At(spots * 5 + new Vector3(19)) * 0.62f + mud * 0.5f;
        // Dust fades every dye, and keeps dark cloth from turning into a hole in the picture.
        float weave = point.MaterialId switch
        {
            MaterialId.Apron => Paint.Undyed, // in the colour of the shirt it would be a second one
            MaterialId.Trousers when !look.IsSuit => Paint.OfTrousers,
            _ => 1,
        };
        return new Paint(isAlive ? color : Dusty(color), Gloss: 0.04f, Blood: BloodAt(p) * 0.85f, Weave: weave, Grime: grime);
    }

    /// <summary>
    /// Guise predicts painted cloth with this and Sooty, so changing either also shifts the dyes
    /// that it chooses.
    /// </summary>
    internal static Vector3 Dusty(Vector3 cloth) => Vector3.Lerp(cloth, Dust, 0.2f);

    /// <summary>What is left of a colour under this much soot, on average.</summary>
    internal static Vector3 Sooty(Vector3 color, float soot) => Vector3.Lerp(color, Coal, soot * 0.6f);

    private static float Pattern(Vector3 p, Dye dye)
    {
        // Gives 1 around whole numbers and 0 around the halves, with a short ramp between: 0.9
        // gives 1, 0.75 gives 0.24 and 0.5 gives 0.
        static float Line(float at) => Math.Clamp((MathF.Abs(at - MathF.Floor(at) - 0.5f) - 0.23f) * 12, 0, 1);
        float level = Line(p.Y / dye.Stripes);
        // In checks, one line alone gives half of the second colour and a crossing all of it. Z is
        // mixed in so that upright lines also appear on the sides of the body, where X hardly
        // changes.
        return dye.IsChecked ? (level + Line((p.X + p.Z * 0.6f) / dye.Stripes)) * 0.5f : level;
    }

    private Paint Hard(SurfacePoint point, Vector3 color, float gloss)
    {
        float dirt = Noise.Fbm((point.Position + own) * 16);
        // Dirt of a third leaves the colour as it is; less brightens it and more darkens it.
        return new Paint(
            color * (1.15f - dirt * 0.45f),
            gloss,
            BloodAt(point.Position) * 0.8f,
            Weave: 0.15f,
            Wear: point.Convexity * (point.MaterialId is MaterialId.Steel or MaterialId.Helmet ? 0.45f : 0.10f),
            Grime: 0.35f,
            Rust: point.MaterialId is MaterialId.Steel or MaterialId.Badge ? 0.42f : 0
        );
    }

    /// <summary>Soles are worn pale where one treads on them, and nowhere else.</summary>
    private Paint Rubber(SurfacePoint point)
    {
        Vector3 p = point.Position;
        // Full up to 1.6 mm above the ground and gone at 9.6 mm, so raised parts of the sole wear
        // and grooves stay dark.
        float tread = p.Y < Sole.Height && point.Normal.Y < -0.5f ? 1 - Math.Clamp(p.Y / 0.008f - 0.2f, 0, 1) : 0,
            worn = tread * (0.65f + 0.35f * Noise.At((p + own) * 40));
        return new Paint(Vector3.Lerp(new(0.10f), new(0.34f, 0.30f, 0.25f), worn), Gloss: 0.1f, Weave: 0.15f);
    }

    private Paint Skin(SurfacePoint point)
    {
        Vector3 p = point.Position,
            spots = p + own;
        Vector3 color = Vector3.Lerp(paleSkin, darkSkin, Math.Clamp(Noise.Fbm(spots * 10) * 2 - 0.6f, 0, 1));
        if (isAlive)
        {
            // The living stop here, before veins, bruises, sunken eyes, burns and blood.
            return new Paint(color, Gloss: 0.18f, Grime: 0);
        }

        // From here each layer covers those before it, so burns must come last to hide veins and
        // bruises.
        color = Vector3.Lerp(color, Vein, Noise.Ridge(Noise.Fbm(spots * 13), 20) * 0.45f);
        color = Vector3.Lerp(color, Bruise, Math.Clamp(Noise.Fbm(spots * 6 + new Vector3(31)) * 3 - 1.75f, 0, 0.7f));
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            float socket = 1 - Vector3.Distance(p, HeadShapes.EyeAt(side)) / 0.044f;
            // Shade begins 44 mm from the eye's centre and is at its limit within about 24 mm, or
            // 32 mm for closed eyes, whose limit is lower.
            color = Vector3.Lerp(color, Bruise * 0.8f, Math.Clamp(socket * 1.9f, 0, look.Face.Shape.IsClosed ? 0.5f : 0.85f));
        }

        float burnt = Most(burns, p);
        color = Vector3.Lerp(color, Vector3.Lerp(Blister, Crust, Math.Clamp(Noise.Fbm(p * 42) * 4 - 1.7f, 0, 1)), Math.Clamp(burnt * 1.6f, 0, 0.9f));

        // They have dug with their hands and crawled on their knees.
        float grime = 0.16f + Noise.At(p * 11) * 0.25f + Math.Clamp((MathF.Abs(p.X) - 0.56f) * 3.5f, 0, 0.5f) + (p.Y < 0.8f ? 0.4f : 0);
        // Burnt skin shines more and loses its grime: a full burn has a gloss of 0.34 and no
        // grime.
        return new Paint(color * 0.9f, Gloss: 0.14f + burnt * 0.2f, Blood: BloodAt(p), Grime: grime * (1 - burnt));
    }

    /// <summary>Dust sits on brows, cheeks and hands. It leaves the eyes free, and the upper lip, where it would be a moustache.</summary>
    private float SootAt(SurfacePoint point)
    {
        if (point.MaterialId is MaterialId.Eye or MaterialId.Tooth or MaterialId.Gore or MaterialId.Mouth or MaterialId.Bone)
        {
            return 0;
        }

        Vector3 p = point.Position;
        float patches = Noise.Fbm((p + own) * 9 + new Vector3(50)) * 2.2f - 0.7f;
        // Folding X lets one distance serve both eyes. The mask is full within 13 mm and ends at
        // 39 mm.
        float eyes = Math.Clamp(1.5f - Vector3.Distance(p with { X = MathF.Abs(p.X) }, HeadShapes.EyeAt(1)) / 0.026f, 0, 1);
        float lip = Math.Clamp(1.6f - Vector3.Distance(p, HeadShapes.At(0, -0.056f, 0.095f)) / 0.022f, 0, 1);
        // Heads get extra soot. Where a mask is full, a fifth is left, so 0.7 becomes 0.14.
        return Math.Clamp(patches + (p.Y > 1.5f ? 0.25f : 0), 0, 0.7f) * (1 - MathF.Max(eyes, lip) * 0.8f);
    }

    /// <summary>The pupil is as dull as the iris: wet and dark, it would mirror the sky and be pale.</summary>
    private Paint Eye(Vector3 p)
    {
        float side = MathF.Sign(p.X);
        Vector3 direction = Vector3.Normalize(p - HeadShapes.EyeAt(side));
        // In radians from the line of sight. Rounding can take the dot product just past 1, where
        // Acos would return NaN, hence the clamp.
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(GazeShape.Of(look.Face.Gaze, side), direction), -1, 1));
        bool isBlind = look.Face.Gaze == Gaze.Clouded && side > 0;
        (Vector3 pupil, Vector3 iris, float gloss) = isBlind
            ? (new Vector3(0.66f, 0.70f, 0.70f), new Vector3(0.54f, 0.58f, 0.58f), 0.8f)
            : (new Vector3(0.10f, 0.12f, 0.12f), new Vector3(0.30f, 0.35f, 0.35f), 0.45f);
        // The white turns redder away from the iris, fully so at about 1.36 radians.
        var white = Vector3.Lerp(new(0.62f, 0.60f, 0.48f), new(0.55f, 0.28f, 0.22f), Math.Clamp(angle * 1.1f - 0.5f, 0, 1));
        return angle switch
        {
            < 0.32f => new Paint(pupil * 1.15f, gloss, Grime: 0),
            < 0.52f => new Paint(iris * 1.15f, gloss, Grime: 0),
            _ => new Paint(white * 1.15f, Gloss: 0.8f, Grime: 0),
        };
    }

    private static Paint Gore(Vector3 p)
    {
        // The lower factor for Y stretches the noise into fibres three times as long as they are
        // wide.
        float fibre = Noise.At(p * new Vector3(90, 30, 90));
        return new Paint(Vector3.Lerp(new(0.34f, 0.06f, 0.05f), new(0.12f, 0.02f, 0.025f), fibre), Gloss: 0.8f);
    }

    private float BloodAt(Vector3 p) => Most(stains, p);

    /// <summary>
    /// The strongest stain counts, not the sum, so overlapping ones stay within 1. Without stains
    /// it is 0.
    /// </summary>
    private static float Most(Stain[] stains, Vector3 p)
    {
        float most = 0;
        foreach (Stain stain in stains)
        {
            most = MathF.Max(most, stain.At(p));
        }

        return most;
    }
}
