/*
 * Collects the opaque triangles of the scene once, in world space, and then measures rays against
 * that list. What moves or appears later is not seen, so a changed scene needs a new instance.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>How far one sees in a scene before something opaque is in the way, by the triangles that are drawn.</summary>
internal sealed class SolidSight
{
    private readonly List<(Vector3 A, Vector3 AB, Vector3 AC)> triangles = [];

    public SolidSight()
    {
        foreach (MeshRenderer renderer in Find.All<MeshRenderer>())
        {
            if (renderer.Material is { } material && !material.IsTransparent)
            {
                Matrix4x4 place = renderer.Object.ToWorld;
                renderer.Mesh?.Lend(mesh => Add(mesh, place));
            }
        }
    }

    /// <summary>Moller-Trumbore, against all of them.</summary>
    public float DistanceAlong(Vector3 from, Vector3 way)
    {
        // Stays infinite if nothing is hit.
        float nearest = float.PositiveInfinity;
        foreach ((Vector3 a, Vector3 ab, Vector3 ac) in triangles)
        {
            Vector3 across = Vector3.Cross(way, ac),
                off = from - a;
            // A ray parallel to the triangle makes area 0, and u becomes infinite or NaN. Both
            // fail the range check below.
            float area = Vector3.Dot(ab, across),
                u = Vector3.Dot(off, across) / area;
            if (u is >= 0f and <= 1f)
            {
                Vector3 other = Vector3.Cross(off, ab);
                float v = Vector3.Dot(way, other) / area,
                    distance = Vector3.Dot(ac, other) / area;
                // Counted in lengths of way: if way is 2 long, a wall 10 off gives 5. Triangles
                // count from both sides, but not behind the start.
                nearest = v >= 0f && u + v <= 1f && distance > 0f ? MathF.Min(nearest, distance) : nearest;
            }
        }

        return nearest;
    }

    private void Add(MeshData mesh, Matrix4x4 place)
    {
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            Vector3 At(int corner) => Vector3.Transform(mesh.Vertices[mesh.Indices[i + corner]].Position, place);
            triangles.Add((At(0), At(1) - At(0), At(2) - At(0)));
        }
    }
}
