using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.HardSurface;

/// <summary>Booleans of closed surfaces: faces are split where the other surface passes, and the fragments sorted by winding number.</summary>
internal static class Csg
{
    // Along no axis and no diagonal, so that it does not run through the edges of regular shapes.
    private static readonly Vector3 Probe = Vector3.Normalize(new Vector3(0.871f, 0.3917f, 0.2963f));

    /// <summary>What of the faces lies inside, or outside, the solid. A face that loses nothing stays whole.</summary>
    public static List<Face> Keep(IReadOnlyList<Face> faces, IReadOnlyList<Face> solid, bool inside)
    {
        Bounds bounds = solid.Aggregate(Bounds.Empty, (all, face) => all.With(face.Bounds));
        List<Face> result = [];
        foreach (Face face in faces)
        {
            List<Face> fragments = Overlap(face.Bounds, bounds) ? Split(face, solid) : [face];
            List<Face> kept = fragments.FindAll(fragment => Contains(solid, bounds, fragment.Centre) == inside);
            result.AddRange(kept.Count == fragments.Count ? [face] : kept);
        }

        return result;
    }

    private static List<Face> Split(Face face, IReadOnlyList<Face> solid)
    {
        List<Face> fragments = [face];
        foreach (Face knife in solid)
        {
            if (!Overlap(face.Bounds, knife.Bounds) || !Touches(knife, face))
            {
                continue;
            }

            for (int i = fragments.Count - 1; i >= 0; i--)
            {
                Face fragment = fragments[i];
                if (Overlap(fragment.Bounds, knife.Bounds) && fragment.Straddles(knife))
                {
                    fragments[i] = fragment.Clip(knife, 1);
                    fragments.Add(fragment.Clip(knife, -1));
                }
            }
        }

        return fragments;
    }

    private static bool Touches(Face knife, Face plane) =>
        knife.Straddles(plane) || knife.Vertices.Any(vertex => MathF.Abs(plane.HeightOf(vertex.Position)) < 0.01f);

    private static bool Contains(IReadOnlyList<Face> solid, Bounds bounds, Vector3 point)
    {
        int winding = 0;
        for (int i = bounds.Contains(point) ? solid.Count - 1 : -1; i >= 0; i--)
        {
            winding += solid[i].Crossing(point, Probe);
        }

        return winding > 0;
    }

    private static bool Overlap(Bounds a, Bounds b) => Vector3.LessThanOrEqualAll(a.Min, b.Max) && Vector3.LessThanOrEqualAll(b.Min, a.Max);
}
