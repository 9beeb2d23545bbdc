using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>A straight piece of railway along z, low enough to walk over.</summary>
internal static class Track
{
    public static void Build(Site site, float from, float to, bool hasBed = true)
    {
        const float Gauge = 0.72f;
        if (hasBed)
        {
            site.Face(Surface.Ballast, new(-1.55f, 0.012f, from), Vector3.UnitX * 3.1f, Vector3.UnitZ * (to - from), new(0.8f));
        }

        for (float z = from + 0.3f; z < to; z += 0.75f)
        {
            site.Face(Surface.Timber, new(-1.2f, 0.035f, z), Vector3.UnitX * 2.4f, Vector3.UnitZ * 0.26f, new Vector3(0.52f, 0.50f, 0.52f));
        }

        foreach (float x in (ReadOnlySpan<float>)[-Gauge, Gauge])
        {
            site.Bar(Surface.Painted, new(x, 0.07f, from), new(x, 0.07f, to), 0.085f, new(0.30f, 0.22f, 0.18f), 0.1f);
            site.Face(Surface.Glass, new(x - 0.035f, 0.125f, from), Vector3.UnitX * 0.07f, Vector3.UnitZ * (to - from), new(0.62f));
        }
    }
}
