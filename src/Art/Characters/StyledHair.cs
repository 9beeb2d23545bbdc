using System.Numerics;
using SableFen.Art.Sculpting;
using static SableFen.Art.Characters.Hair;

namespace SableFen.Art.Characters;

/// <summary>Cuts that one knows from across the street by their outline alone.</summary>
internal static class StyledHair
{
    /// <summary>Lumps all over the skull down to the nape, and none on the face.</summary>
    public static void AddCurls(Sculpture hair, Vector3 skull)
    {
        const int Count = 110;
        const float GoldenAngle = 2.39996f;
        for (int i = 0; i < Count; i++)
        {
            float up = 1 - 1.45f * (i + 0.5f) / Count,
                around = MathF.Sqrt(1 - up * up);
            (float sin, float cos) = MathF.SinCos(i * GoldenAngle);
            Vector3 away = new(sin * around, up, cos * around);
            if (away.Z * 0.78f - away.Y * 0.62f < 0.26f)
            {
                hair.Add(new Ellipsoid(Crown + away * (skull + new Vector3(0.009f)), new(0.0150f + i * 7 % 5 * 0.0012f)), MaterialId.Hair, 0.005f);
            }
        }
    }

    /// <summary>
    /// One thick plait round the head, high over the forehead and low at the nape. From outside, three strands that cross are two rows of
    /// lobes which meet in its middle like the barbs of an arrow. There are few of them, or from across a street they are a rough rim.
    /// </summary>
    public static Layer Plait(Vector3 skull)
    {
        const int Links = 12; // on either side
        const float HalfWidth = 0.023f,
            Lean = 0.72f; // of a link, from the edge to the middle
        Vector3 On(float link, float across, float lift)
        {
            (float aside, float ahead) = MathF.SinCos(MathF.Tau * link / Links);
            (float rise, float level) = MathF.SinCos(0.48f + 0.52f * ahead + across / skull.Z);
            return Crown + new Vector3(aside * level, rise, ahead * level) * (skull + new Vector3(lift));
        }

        var plait = new Sculpture();
        for (int i = 0; i < 2 * Links; i++)
        {
            plait.Add(new RoundCone(On(i * 0.5f, 0, 0.002f), On(i * 0.5f + 0.5f, 0, 0.002f), 0.0135f, 0.0135f), MaterialId.HairBeneath, 0.001f);
        }

        for (int i = 0; i < Links; i++)
        {
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                float at = i + side * 0.25f;
                plait.Add(new RoundCone(On(at, HalfWidth * side, 0.004f), On(at + Lean, -0.001f * side, 0.016f), 0.0128f, 0.0100f), MaterialId.Hair, 0.001f);
            }
        }

        return new Layer(plait, 0.0042f, BodyPart.Head) { IsWhole = true };
    }

    /// <summary>From the forehead over the top of the head: skin between hair that is combed to either side.</summary>
    public static Shell Parting(IDistanceField hair)
    {
        const float HalfWidth = 0.0030f,
            Lift = 0.0006f;
        return Shell.Strand(
            MaterialId.Skin,
            9,
            t =>
            {
                (float up, float ahead) = MathF.SinCos(float.Lerp(0.62f, 2.6f, t));
                return hair.Snap(Crown + new Vector3(0.004f, up * 0.092f, ahead * 0.100f), Lift);
            },
            t => new Vector3(HalfWidth * (1.15f - t * t * t), 0, 0),
            shade: 0.95f,
            isOneSided: true
        );
    }

    /// <summary>A row of stiff spikes from the forehead to the nape; the sides are shaved.</summary>
    public static void AddCrest(Sculpture hair, Vector3 skull)
    {
        const int Spikes = 13;
        for (int i = 0; i < Spikes; i++)
        {
            (float up, float ahead) = MathF.SinCos(float.Lerp(0.72f, 3.35f, i / (Spikes - 1f)));
            Vector3 away = new(i % 2 == 0 ? 0.05f : -0.05f, up, ahead);
            float length = 0.030f + 0.030f * MathF.Sin(MathF.PI * (i + 1.5f) / (Spikes + 1));
            hair.Add(new RoundCone(Crown + away * skull * 0.96f, Crown + away * (skull + new Vector3(length)), 0.0145f, 0.0042f), MaterialId.Hair, 0.006f);
        }
    }

    /// <summary>What is left above the ears of somebody bald, and has never been combed: frizz that stands off.</summary>
    public static void AddTufts(Sculpture hair)
    {
        const int PerSide = 26;
        var random = new Random(PerSide);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            for (int i = 0; i < PerSide; i++)
            {
                float off = random.NextSingle(),
                    back = random.NextSingle();
                Vector3 place = new((0.070f + off * 0.024f) * side, 0.004f + (random.NextSingle() - 0.5f) * 0.044f * (1.2f - off), 0.020f - back * 0.080f);
                hair.Add(new Ellipsoid(Crown + place, new(0.0130f - off * 0.0045f)), MaterialId.Hair, 0.005f);
            }
        }
    }

    /// <summary>Combed up from the forehead and back, over short sides.</summary>
    public static void AddQuiff(Sculpture hair) =>
        hair.Add(
            new Ellipsoid(Crown + new Vector3(0, 0.068f, 0.026f), new(0.066f, 0.034f, 0.074f), Quaternion.CreateFromYawPitchRoll(0, -0.30f, 0)),
            MaterialId.Hair,
            0.016f
        );

    public static IEnumerable<Shell> Quiff(IDistanceField head, IDistanceField hair)
    {
        const int Count = 17;
        var random = new Random(Count);
        for (int i = 0; i < Count; i++)
        {
            float x = (i + random.NextSingle() * 0.6f) / Count * 2 - 1,
                low = x * x * 0.012f;
            yield return Lock(
                head,
                Crown + new Vector3(x * 0.056f, 0.048f - low, 0.084f - x * x * 0.022f),
                Crown + new Vector3(x * 0.068f, 0.132f - low, 0.082f - x * x * 0.022f),
                Crown + new Vector3(x * 0.064f, 0.078f - low * 2, -0.062f - random.NextSingle() * 0.020f),
                0.0085f,
                0.005f,
                0.8f + random.NextSingle() * 0.45f,
                hair
            );
        }
    }

    /// <summary>Cut straight across above the brows.</summary>
    public static IEnumerable<Shell> StraightFringe(IDistanceField head)
    {
        const int Count = 15;
        var random = new Random(Count);
        for (int i = 0; i < Count; i++)
        {
            float x = (i + random.NextSingle() * 0.4f) / (Count - 1f) * 2 - 1,
                round = x * x * 0.026f;
            yield return Lock(
                head,
                Crown + new Vector3(x * 0.030f, 0.086f, 0.036f),
                Crown + new Vector3(x * 0.066f, 0.070f, 0.112f - round),
                Crown + new Vector3(x * 0.064f, 0.008f + random.NextSingle() * 0.007f, 0.094f - round),
                0.0085f,
                0.006f + random.NextSingle() * 0.003f,
                0.8f + random.NextSingle() * 0.45f
            );
        }
    }
}
