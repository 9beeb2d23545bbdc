using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Creatures;

/// <summary>Strips that lie on a creature's body and end in a point: rags, weed, wet hair, tufts of fur.</summary>
public static class Tatters
{
    /// <summary>Begins on the surface nearest to the root, slides over what is in its way and hangs free beyond it.</summary>
    /// <param name="run">From its root to its tip, were there no body.</param>
    /// <param name="lift">How far its tip keeps off the body.</param>
    public static Shell Strip(IDistanceField body, MaterialId materialId, Vector3 root, Vector3 run, float halfWidth, float lift, float shade = 1)
    {
        const int Segments = 4;
        var path = new Vector3[Segments + 1];
        path[0] = body.Snap(root, 0.002f);
        for (int i = 1; i <= Segments; i++)
        {
            Vector3 next = path[i - 1] + run / Segments;
            float clear = float.Lerp(0.004f, lift, (float)i / Segments);
            path[i] = body.Distance(next, out _) < clear ? body.Snap(next, clear) : next;
        }

        Vector3 across = Vector3.Normalize(Vector3.Cross(run, body.Snap(path[0], 0.02f) - path[0]));
        Vector3 Curve(float t)
        {
            int i = Math.Min((int)(t * Segments), Segments - 1);
            return Vector3.Lerp(path[i], path[i + 1], t * Segments - i);
        }

        return Shell.Strip(materialId, Segments, Curve, t => across * (halfWidth * (1.04f - t * t) * (0.7f + 0.6f * Noise.At(Curve(t) * 60))), shade);
    }

    /// <summary>From 0 to 1, evenly spread over the indexes (the golden ratio's sequence).</summary>
    public static float Spread(int index) => index * 0.618034f % 1;
}
