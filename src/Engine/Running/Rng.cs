using System.Numerics;

namespace SableFen.Engine;

/// <summary>Random numbers of the current run: the same seed gives the same battle.</summary>
public static class Rng
{
    private static Pcg32 State => Run.Current.Rng;

    /// <summary>For what is only seen or heard: it never changes the course of a battle, and the same run looks the same.</summary>
    public static Pcg32 OfLooks => Run.Current.LooksRng;

    /// <summary>
    /// For who comes. How tall he is decides whether a shot meets him, so his stream is not that of the effects: they draw as often as
    /// they have particles.
    /// </summary>
    public static Pcg32 OfCasting => Run.Current.CastingRng;

    /// <summary>Between 0 and 1, both included.</summary>
    public static float Value => State.Value();

    /// <summary>A whole number from the first up to, and without, the second.</summary>
    public static int Range(int from, int upTo) => State.Range(from, upTo);

    /// <summary>Any number between the two, both included.</summary>
    public static float Range(float from, float to) => State.Range(from, to);

    public static Vector2 InsideCircle()
    {
        float angle = Value * MathF.Tau;
        float radius = MathF.Sqrt(Value);
        return new Vector2(MathF.Cos(angle) * radius, MathF.Sin(angle) * radius);
    }

    public static Vector3 InsideBall() => State.InsideBall();

    public static void Reseed(int seed) => State.Reseed(seed);
}

/// <summary>A PCG generator (XSH RR, 64-bit state), for callers that need an independent random stream.</summary>
public sealed class Pcg32
{
    private ulong state;

    public Pcg32(int seed) => Reseed(seed);

    public void Reseed(int seed)
    {
        state = (ulong)seed * 0x9E3779B97F4A7C15UL + 0x632BE59BD9B4E019UL;
        Next();
        Next();
    }

    public int Range(int from, int upTo) => upTo <= from ? from : from + (int)((Next() * (ulong)(uint)(upTo - from)) >> 32);

    public float Range(float from, float to) => from + (to - from) * Value();

    public float Value() => (float)(Next() / (double)uint.MaxValue);

    /// <summary>Uniform in the unit ball.</summary>
    public Vector3 InsideBall()
    {
        Vector3 point;
        do
        {
            point = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
        } while (point.LengthSquared() > 1f);

        return point;
    }

    private ulong Next()
    {
        ulong old = state;
        state = old * 6364136223846793005UL + 1442695040888963407UL;
        uint mixed = (uint)(((old >> 18) ^ old) >> 27);
        int rotation = (int)(old >> 59);
        return (mixed >> rotation) | (mixed << (-rotation & 31));
    }
}
