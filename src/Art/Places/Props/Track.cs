using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Places;

/// <summary>A straight piece of railway along z, low enough to walk over.</summary>
internal static class Track
{
    public static void Build(Site site, float from, float to, bool hasBed = true)
    {
        const float Gauge = 0.72f;
        if (hasBed)
        {
            AddBed(site, from, to);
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

    /// <summary>Broken stone that the snow has drifted over from both sides, here more and there less.</summary>
    private static void AddBed(Site site, float from, float to)
    {
        const float Step = 0.2f;
        const int Columns = 4;
        int rows = (int)MathF.Ceiling((to - from) / Step);
        site.Kit[Surface.Ballast]
            .AddNet(
                rows,
                Columns,
                (row, column) =>
                {
                    float z = float.Lerp(from, to, (float)row / rows),
                        side = column * 2f / Columns - 1f;
                    Vector3 place = site.At(side, 0f, z);
                    float half = 1f + 0.6f * Noise.At(place * 0.7f) + 0.4f * Noise.At(place * 2.3f) + 0.2f * Noise.At(place * 4f);
                    return site.At(side * half, 0.012f, z);
                },
                new(0.8f)
            );
    }
}
