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
    Wild,
}

public enum Beard
{
    None,
    Moustache,
    Full,
}

/// <summary>Matted hair. Strands hang, wherever the head looks.</summary>
public static class Hair
{
    private static readonly Vector3 Crown = HeadShapes.At(0, 0.024f, -0.018f);

    public static IEnumerable<Layer> Make(HairCut cut, Beard beard, Face face, IDistanceField head)
    {
        if (cut != HairCut.Bald)
        {
            yield return new Layer(Cut(cut, face), 0.0055f, BodyPart.Head) { Shells = [.. Locks(cut, head).Select(strip => (strip, BodyPart.Head))] };
        }

        if (beard != Beard.None)
        {
            yield return new Layer(Grow(beard, face), 0.0048f, BodyPart.Head);
        }
    }

    private static Sculpture Cut(HairCut cut, Face face)
    {
        float rough = cut is HairCut.Wild or HairCut.Long ? 0.013f : 0.006f;
        var hair = new Sculpture { Displacement = p => (Noise.At(p * new Vector3(150, 40, 60)) - 0.5f) * rough };
        float thick = cut switch
        {
            HairCut.Cropped => 0.001f,
            HairCut.Wild => 0.010f,
            HairCut.Long => 0.006f,
            _ => 0.003f,
        };
        var size = new Vector3(0.0755f * face.SkullWidth, 0.087f * face.SkullHeight, 0.095f) + new Vector3(thick);
        hair.Add(new Ellipsoid(Crown, size), MaterialId.Hair);
        float forehead = cut switch
        {
            HairCut.Receding => 0.045f,
            HairCut.Cropped => 0.058f,
            _ => 0.054f,
        };
        var faceSide = Vector3.Normalize(new Vector3(0, -0.62f, 0.78f));
        float ragged = cut == HairCut.Cropped ? 0.006f : 0.020f;
        hair.Carve(new Torn(new HalfSpace(HeadShapes.At(0, 0.055f, forehead), faceSide), ragged, 45), MaterialId.Hair, 0.004f);
        if (cut == HairCut.Receding)
        {
            hair.Carve(new Torn(new Ellipsoid(HeadShapes.At(-0.045f, 0.10f, 0.01f), new(0.040f, 0.045f, 0.05f)), 0.012f, 45), MaterialId.Hair, 0.004f);
        }

        if (cut == HairCut.Fringe)
        {
            hair.Carve(new Torn(new Ellipsoid(HeadShapes.At(0, 0.105f, 0.012f), new(0.070f, 0.062f, 0.095f)), 0.014f, 45), MaterialId.Hair, 0.004f);
        }

        return hair;
    }

    /// <summary>Wet strips from the crown down, all round the head; those in front end above the eyes.</summary>
    private static IEnumerable<Shell> Locks(HairCut cut, IDistanceField head)
    {
        int count = cut switch
        {
            HairCut.Cropped => 0,
            HairCut.Long => 54,
            _ => 34,
        };
        var random = new Random(count);
        for (int i = 0; i < count; i++)
        {
            float angle = MathF.Tau * (i + random.NextSingle()) / count,
                front = MathF.Cos(angle);
            if (cut == HairCut.Fringe && front > 0.3f)
            {
                continue;
            }

            Vector3 away = new(MathF.Sin(angle) * 0.084f, 0, front * 0.102f);
            float low =
                front > 0.55f ? 0.014f
                : cut == HairCut.Long ? -0.16f
                : -0.06f;
            Vector3 root = Crown + (cut == HairCut.Fringe ? away + Vector3.UnitY * 0.025f : away * 0.4f + Vector3.UnitY * 0.085f);
            Vector3 tip = Crown + away + new Vector3(random.NextSingle() * 0.03f - 0.015f, low + random.NextSingle() * 0.04f, 0);
            Vector3 via = Crown + away * 1.1f + Vector3.UnitY * (cut == HairCut.Fringe ? 0 : 0.06f);
            yield return Lock(head, root, via, tip, 0.009f, 0.007f + random.NextSingle() * 0.005f, 0.8f + random.NextSingle() * 0.6f);
        }
    }

    /// <summary>A strip of hair along a quadratic Bézier curve. It keeps clear of the head, lies flat to it and ends in a point.</summary>
    public static Shell Lock(IDistanceField head, Vector3 root, Vector3 via, Vector3 tip, float halfWidth, float lift, float shade)
    {
        Vector3 Curve(float t)
        {
            Vector3 p = Vector3.Lerp(Vector3.Lerp(root, via, t), Vector3.Lerp(via, tip, t), t);
            return head.Distance(p, out _) < lift ? head.Snap(p, lift) : p;
        }

        Vector3 HalfWidth(float t)
        {
            Vector3 outwards = Curve(t) - Crown;
            outwards.Y = MathF.Max(outwards.Y, 0);
            return Vector3.Normalize(Vector3.Cross(Curve(t + 0.05f) - Curve(t - 0.05f), outwards)) * (halfWidth * (1.04f - t * t * t));
        }

        return Shell.Strip(MaterialId.Hair, 5, Curve, HalfWidth, shade);
    }

    private static Sculpture Grow(Beard beard, Face face)
    {
        float drop = face.JawDrop;
        var hair = new Sculpture { Displacement = p => (Noise.At(p * new Vector3(140, 45, 90)) - 0.5f) * 0.007f };
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            hair.Add(
                new RoundCone(HeadShapes.At(0.004f * side, -0.047f, 0.096f), HeadShapes.At(0.030f * side, -0.062f - drop * 0.6f, 0.080f), 0.0075f, 0.006f),
                MaterialId.Hair,
                0.006f
            );
            if (beard == Beard.Full)
            {
                Vector3 ear = HeadShapes.At(0.062f * face.Fullness * face.Jaw * side, -0.030f, 0.004f);
                Vector3 corner = HeadShapes.At(0.050f * face.Fullness * face.Jaw * side, -0.088f - drop * 0.5f, 0.018f);
                Vector3 chin = HeadShapes.At(0.012f * side, -0.122f - drop, 0.070f + face.Chin);
                hair.Add(new RoundCone(ear, corner, 0.010f, 0.019f), MaterialId.Hair, 0.015f);
                hair.Add(new RoundCone(corner, chin, 0.019f, 0.022f), MaterialId.Hair, 0.015f);
            }
        }

        if (beard == Beard.Full)
        {
            hair.Add(
                new RoundCone(HeadShapes.At(0, -0.120f - drop, 0.070f + face.Chin), HeadShapes.At(0.004f, -0.158f - drop, 0.066f + face.Chin), 0.024f, 0.012f),
                MaterialId.Hair,
                0.015f
            );
        }

        hair.Carve(new Ellipsoid(HeadShapes.At(0, -0.075f - drop * 0.5f, 0.095f), new(0.024f, 0.0155f * face.Mouth, 0.03f)), MaterialId.Hair, 0.004f);
        return hair;
    }
}
