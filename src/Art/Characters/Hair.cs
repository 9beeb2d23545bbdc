using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

public enum HairCut
{
    Bald,
    Receding,
    Cropped,
    Fringe,
    Long,

    /// <summary>Parted in the middle, down to the shoulders.</summary>
    Parted,

    /// <summary>Combed back, and tied in two thick bunches behind the ears, below the brim of any hat.</summary>
    Bunches,

    /// <summary>Combed up into a knot, where no hat goes over it; what came loose hangs beside the face.</summary>
    Knot,

    /// <summary>Still in curlers.</summary>
    Curlers,

    /// <summary>Thick curls that stand off all round.</summary>
    Curls,

    /// <summary>Down to the jaw, with a straight fringe.</summary>
    Bob,

    /// <summary>A plait laid round the head.</summary>
    Plait,

    /// <summary>Combed up from the forehead.</summary>
    Quiff,

    /// <summary>Shaved but for a row of spikes.</summary>
    Crest,

    /// <summary>Bald on top, and wild above the ears.</summary>
    Tufts,
}

/// <summary>Matted hair. Strands hang, wherever the head looks.</summary>
public static class Hair
{
    internal static readonly Vector3 Crown = HeadShapes.At(0, 0.024f, -0.018f);

    /// <summary>Metres that are near enough to straight.</summary>
    private const float SegmentLength = 0.036f;

    /// <summary>The share of the usual length below the ears.</summary>
    private const float ToJaw = 0.58f;

    public static IEnumerable<Layer> Make(HairCut cut, Face face, IDistanceField head)
    {
        if (cut != HairCut.Bald)
        {
            Sculpture hair = Cut(cut, face, head);
            IEnumerable<Shell> locks = cut switch
            {
                HairCut.Parted => Curtains(head, hair),
                HairCut.Bob => [.. Curtains(head, hair, ToJaw), .. StyledHair.StraightFringe(head)],
                HairCut.Quiff => StyledHair.Quiff(head, hair),
                HairCut.Plait => [StyledHair.Parting(hair)],
                HairCut.Bunches => TiedHair.Bunches(head, hair),
                HairCut.Long => [.. Locks(cut, head, hair), .. FrontLocks(head, hair)],
                HairCut.Knot => [.. TiedHair.Knot(head, hair), .. Locks(cut, head, hair)],
                _ => Locks(cut, head, hair),
            };
            yield return new Layer(hair, 0.0055f, BodyPart.Head)
            {
                IsWhole = true,
                Edge = new HairEdge(hair, head, fringe: 0.011f, wisps: Hangs(cut) ? 0.045f : 0),
                Shells = [.. locks.Select(strip => (strip, BodyPart.Head))],
            };
            if (cut == HairCut.Plait)
            {
                yield return StyledHair.Plait(SkullOf(face));
            }
        }
    }

    private static bool Hangs(HairCut cut) => cut is HairCut.Long or HairCut.Parted or HairCut.Bob or HairCut.Bunches or HairCut.Knot;

    private static Vector3 SkullOf(Face face) => new(0.0755f * face.SkullWidth, 0.087f * face.SkullHeight, 0.095f);

    private static Sculpture Cut(HairCut cut, Face face, IDistanceField head)
    {
        float rough = cut is HairCut.Knot ? 0.008f : 0.005f;
        var hair = new Sculpture { Displacement = p => (Noise.At(p * new Vector3(150, 40, 60)) - 0.5f) * rough };
        float thick = cut switch
        {
            HairCut.Cropped or HairCut.Quiff => 0.002f,
            HairCut.Long or HairCut.Parted or HairCut.Bob => 0.006f,
            _ => 0.003f,
        };
        if (cut == HairCut.Bunches)
        {
            TiedHair.AddBunches(hair);
        }

        if (cut == HairCut.Knot)
        {
            TiedHair.AddKnot(hair);
        }

        Vector3 size = SkullOf(face) + new Vector3(thick);
        if (cut == HairCut.Crest)
        {
            StyledHair.AddCrest(hair, size);
            return hair;
        }

        hair.Add(new Ellipsoid(Crown, size), MaterialId.Hair);
        float forehead = cut switch
        {
            HairCut.Receding => 0.045f,
            HairCut.Cropped => 0.058f,
            HairCut.Bob => 0.064f,
            _ => 0.054f,
        };
        var faceSide = Vector3.Normalize(new Vector3(0, -0.62f, 0.78f));
        Vector3 hairline = HeadShapes.At(0, 0.055f, forehead);
        hair.Carve(new HalfSpace(hairline - faceSide * 0.004f, faceSide), MaterialId.Hair, 0.024f);
        hair.Add(new Scalp(head, new HalfSpace(hairline, faceSide)), MaterialId.Hair, 0.004f);
        if (cut == HairCut.Curlers)
        {
            AddCurlers(hair, size);
        }

        if (cut == HairCut.Curls)
        {
            StyledHair.AddCurls(hair, size);
        }

        if (cut == HairCut.Quiff)
        {
            StyledHair.AddQuiff(hair);
        }

        if (cut is HairCut.Long or HairCut.Parted or HairCut.Bob)
        {
            AddMane(hair, from: cut == HairCut.Long ? 1.05f : 0.90f, cut == HairCut.Bob ? ToJaw : 1);
        }

        if (cut == HairCut.Parted)
        {
            hair.Carve(
                new RoundCone(Crown + new Vector3(0, 0.098f, 0.058f), Crown + new Vector3(0, 0.104f, -0.030f), 0.0085f, 0.0060f),
                MaterialId.Hair,
                0.008f
            );
        }

        if (cut is HairCut.Fringe or HairCut.Receding or HairCut.Tufts)
        {
            AddWreath(hair);
        }

        if (cut == HairCut.Tufts)
        {
            StyledHair.AddTufts(hair);
        }

        if (cut is HairCut.Fringe or HairCut.Tufts)
        {
            hair.Carve(new Ellipsoid(HeadShapes.At(0, 0.105f, 0.012f), new(0.070f, 0.062f, 0.095f)), MaterialId.Hair, 0.024f);
        }

        return hair;
    }

    /// <summary>Wet strips from the crown down, all round the head; those in front end above the eyes.</summary>
    private static IEnumerable<Shell> Locks(HairCut cut, IDistanceField head, IDistanceField hair)
    {
        int count = cut switch
        {
            HairCut.Cropped or HairCut.Bunches or HairCut.Curlers or HairCut.Curls or HairCut.Plait or HairCut.Crest or HairCut.Tufts => 0,
            HairCut.Long => 54,
            HairCut.Knot => 40,
            _ => 34,
        };
        var random = new Random(count);
        for (int i = 0; i < count; i++)
        {
            float angle = MathF.Tau * (i + random.NextSingle()) / count,
                front = MathF.Cos(angle);
            if ((cut == HairCut.Fringe && front > 0.3f) || (cut == HairCut.Knot && front is < 0.15f or > 0.55f))
            {
                continue;
            }

            Vector3 away = new(MathF.Sin(angle) * 0.084f, 0, front * 0.102f);
            float low =
                front > 0.55f ? 0.014f
                : cut == HairCut.Long ? -0.16f
                : cut == HairCut.Knot ? -0.07f
                : front > -0.3f ? -0.012f // above the ear
                : -0.06f;
            Vector3 root = Crown + (cut == HairCut.Fringe ? away + Vector3.UnitY * 0.025f : away * 0.4f + Vector3.UnitY * 0.085f);
            Vector3 tip =
                Crown
                + away * (cut is HairCut.Long or HairCut.Knot ? 1 : RoundSkull(low))
                + new Vector3(random.NextSingle() * 0.03f - 0.015f, low + random.NextSingle() * 0.04f, 0);
            Vector3 via = Crown + away * 1.1f + Vector3.UnitY * (cut == HairCut.Fringe ? 0 : 0.06f);
            bool isOnHair = cut is HairCut.Long or HairCut.Knot || front < 0.35f;
            yield return Lock(head, root, via, tip, 0.009f, 0.007f + random.NextSingle() * 0.005f, LockShade(random), isOnHair ? hair : null);
        }
    }

    /// <summary>Hardly two locks are equally light. With more contrast they are boards.</summary>
    private static float LockShade(Random random) => 0.93f + random.NextSingle() * 0.14f;

    /// <summary>How wide a head is so far above or below its widest level, as a share of that.</summary>
    private static float RoundSkull(float height) => MathF.Sqrt(1 - height * height / 0.0081f);

    /// <summary>Down the front of long hair, which would be bare beside the face.</summary>
    private static IEnumerable<Shell> FrontLocks(IDistanceField head, IDistanceField mane)
    {
        const int PerSide = 6;
        var random = new Random(PerSide);
        foreach (float side in (float[])[1, -1])
        {
            for (int i = 0; i < PerSide; i++)
            {
                (float aside, float ahead) = MathF.SinCos(0.90f + (i + random.NextSingle() * 0.5f) * 0.06f);
                Vector3 away = new(aside * 0.079f * side, 0, ahead * 0.096f);
                yield return Lock(
                    head,
                    Crown + away * 0.7f + Vector3.UnitY * 0.060f,
                    Crown + away * 1.12f + Vector3.UnitY * 0.010f,
                    Crown + away * 0.98f - Vector3.UnitY * (0.140f + random.NextSingle() * 0.040f),
                    0.0075f,
                    0.006f,
                    LockShade(random),
                    mane,
                    loose: 0.15f
                );
            }
        }
    }

    /// <summary>From the parting down both sides of the face, over ears and nape.</summary>
    private static IEnumerable<Shell> Curtains(IDistanceField head, IDistanceField mane, float length = 1)
    {
        const int PerSide = 19;
        var random = new Random(PerSide);
        foreach (float side in (float[])[1, -1])
        {
            for (int i = 0; i < PerSide; i++)
            {
                float back = (i + random.NextSingle() * 0.6f) / PerSide,
                    angle = 0.82f + back * 2.35f;
                Vector3 away = new(MathF.Sin(angle) * 0.086f * side, 0, MathF.Cos(angle) * 0.100f);
                Vector3 root = Crown + new Vector3(0.003f * side, 0.090f - back * back * 0.020f, 0.052f - back * 0.110f);
                Vector3 tip = Crown + away * 1.04f + new Vector3(0, (-0.160f - random.NextSingle() * 0.055f) * length, 0);
                yield return Lock(
                    head,
                    root,
                    Crown + away * 1.22f + Vector3.UnitY * 0.085f,
                    tip,
                    0.0125f,
                    0.007f + random.NextSingle() * 0.006f,
                    LockShade(random),
                    mane
                );
            }
        }
    }

    /// <summary>
    /// Thick hair under the locks, from the skull down to the shoulders. Locks are flat: where one looks along them,
    /// at the sides of the head, they alone would be dotted lines.
    /// </summary>
    /// <param name="from">The angle from the front at which it begins, in radians.</param>
    private static void AddMane(Sculpture hair, float from, float length)
    {
        const int PerSide = 9;
        var random = new Random(PerSide);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            hair.Add(new Ellipsoid(HeadShapes.At(0.079f * side, -0.008f, -0.012f), new(0.014f, 0.042f, 0.030f)), MaterialId.Hair, 0.012f); // the ear
            for (int i = 0; i < PerSide; i++)
            {
                (float aside, float ahead) = MathF.SinCos(float.Lerp(from, MathF.PI, (i + 0.2f) / PerSide));
                Vector3 away = new(aside * 0.071f * side, 0, ahead * 0.086f),
                    bend = Crown + away * 1.03f - Vector3.UnitY * (0.085f * length),
                    tip = Crown + away * 1.02f - Vector3.UnitY * ((0.150f + random.NextSingle() * 0.045f) * length);
                hair.Add(new RoundCone(Crown + away * 0.92f + Vector3.UnitY * 0.025f, bend, 0.012f, 0.0135f), MaterialId.Hair, 0.020f);
                hair.Add(new RoundCone(bend, tip, 0.0135f, 0.008f), MaterialId.Hair, 0.014f);
            }
        }
    }

    /// <summary>Short and thick, round the back of the head from temple to temple: what the locks there lie on.</summary>
    private static void AddWreath(Sculpture hair)
    {
        const int PerSide = 8;
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            for (int i = 0; i < PerSide; i++)
            {
                (float aside, float ahead) = MathF.SinCos(float.Lerp(1.28f, MathF.PI, (i + 0.2f) / PerSide));
                Vector3 away = new(aside * 0.072f * side, 0, ahead * 0.088f);
                float low = i < 3 ? 0.012f : 0.056f; // above the ear, and behind it
                hair.Add(
                    new RoundCone(Crown + away * 0.92f + Vector3.UnitY * 0.034f, Crown + away * RoundSkull(low) - Vector3.UnitY * low, 0.006f, 0.006f),
                    MaterialId.Hair,
                    0.020f
                );
            }
        }
    }

    /// <summary>Three rows from the forehead to the nape, and earrings of the same colour.</summary>
    private static void AddCurlers(Sculpture hair, Vector3 skull)
    {
        foreach (float row in (ReadOnlySpan<float>)[0, 1, -1])
        {
            if (row != 0)
            {
                hair.Add(new Ellipsoid(HeadShapes.At(0.081f * row, -0.046f, -0.006f), new(0.0105f)), MaterialId.Stripe, 0.001f);
            }

            int count = row == 0 ? 4 : 3; // With more, they are one pink lump from afar.
            for (int i = 0; i < count; i++)
            {
                (float up, float ahead) = MathF.SinCos(0.62f + i * 0.66f + MathF.Abs(row) * 0.16f);
                Vector3 across = Vector3.Normalize(new Vector3(1, -row * 0.95f, 0));
                Vector3 away = Vector3.Normalize(new Vector3(row * 0.92f, up, ahead));
                Vector3 place = Crown + away * skull * 1.06f;
                hair.Add(new RoundCylinder(place - across * 0.024f, place + across * 0.024f, 0.0150f, 0.003f), MaterialId.Stripe, 0.002f);
                hair.Add(new RoundCylinder(place - across * 0.018f, place + across * 0.018f, 0.0178f, 0.004f), MaterialId.Hair, 0.002f);
            }
        }
    }

    /// <summary>A strip of hair along a quadratic Bézier curve. It keeps clear of the head, lies flat to it and ends in a point.</summary>
    /// <param name="bed">Thick hair that it lies on, wherever it is near.</param>
    /// <param name="about">What it lies round; the head unless given.</param>
    /// <param name="loose">The share of its length, at the tip, that stands off the bed.</param>
    public static Shell Lock(
        IDistanceField head,
        Vector3 root,
        Vector3 via,
        Vector3 tip,
        float halfWidth,
        float lift,
        float shade,
        IDistanceField? bed = null,
        Vector3? about = null,
        float loose = 0
    )
    {
        int segments = Math.Clamp((int)MathF.Ceiling((Vector3.Distance(root, via) + Vector3.Distance(via, tip)) / SegmentLength), 3, 8);
        const float Reach = 0.025f,
            OnBed = 0.001f;
        Vector3 Curve(float t)
        {
            Vector3 p = Vector3.Lerp(Vector3.Lerp(root, via, t), Vector3.Lerp(via, tip, t), t);
            if (bed?.Distance(p, out _) < Reach)
            {
                return Vector3.Lerp(bed.Snap(p, OnBed), p, loose > 0 ? Math.Clamp((t - 1 + loose) / loose, 0, 1) : 0);
            }

            return head.Distance(p, out _) < lift ? head.Snap(p, lift) : p;
        }

        Vector3 HalfWidth(float t)
        {
            Vector3 outwards = Curve(t) - (about ?? Crown);
            outwards.Y = MathF.Max(outwards.Y, 0);
            return Vector3.Normalize(Vector3.Cross(Curve(t + 0.05f) - Curve(t - 0.05f), outwards)) * (halfWidth * (1.04f - 0.6f * t * t * t));
        }

        // It ends in wisps, not in a point.
        static float LockThinness(float across, float along) =>
            Math.Clamp(MathF.Max(MathF.Abs(across * 2 - 1) * 0.35f, MathF.Max((along - 0.55f) / 0.45f, 1 - along * 4)), 0, 1);

        return Shell.Strand(MaterialId.Hair, segments, Curve, HalfWidth, shade, LockThinness, isOneSided: bed != null && loose == 0);
    }
}
