using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>Paper lanterns, alone or on a line across a street. Some have gone out.</summary>
internal static class PaperLanterns
{
    private static readonly Vector3 red = new(1f, 0.17f, 0.07f),
        amber = new(1f, 0.56f, 0.16f),
        cord = new(0.12f);

    public static void Hang(PlaceKit kit, Vector3 hook, float radius = 0.26f, bool isLit = true, bool isAmber = false)
    {
        QuadBatch paper = isLit ? kit[Surface.Glow] : kit.Painted;
        Vector3 tint = (isAmber ? amber : red) * (isLit ? 0.8f : 0.45f),
            belly = hook - Vector3.UnitY * (0.15f + radius * 1.5f);
        Drum.AddCone(paper, belly + Vector3.UnitY * radius, radius, radius * 0.55f, tint * 0.7f);
        Drum.Add(paper, belly, radius, radius, tint);
        Drum.AddCone(paper, belly, radius, -radius * 0.55f, tint * 0.7f);
        kit.Painted.AddBar(hook, belly - Vector3.UnitY * (radius * 1.7f), 0.035f, amber * 0.6f);
    }

    /// <summary>Their light is baked: a street has more of them than a scene has lights.</summary>
    public static void String(PlaceKit kit, Vector3 from, Vector3 to, int seed)
    {
        var random = new Random(seed);
        int count = (int)(Vector3.Distance(from, to) / 1.9f);
        Vector3 At(int knot)
        {
            float share = (float)knot / count;
            return Vector3.Lerp(from, to, share) - Vector3.UnitY * (3.6f * share * (1f - share));
        }

        for (int knot = 1; knot <= count; knot++)
        {
            kit.Painted.AddBar(At(knot - 1), At(knot), 0.025f, cord);
            if (knot < count && random.Next(9) > 0)
            {
                Hang(kit, At(knot), isLit: random.Next(6) > 0, isAmber: random.Next(4) == 0);
            }
        }

        kit.AddBounceLight(At(count / 4) - Vector3.UnitY * 2f, new Vector3(2.4f, 0.8f, 0.35f));
        kit.AddBounceLight(At(3 * count / 4) - Vector3.UnitY * 2f, new Vector3(2.4f, 0.8f, 0.35f));
    }
}
