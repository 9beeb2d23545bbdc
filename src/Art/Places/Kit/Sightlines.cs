using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// Finds what nobody sees from the posts of a place: most of a street is behind its houses. Rays go from the eyes to points on
/// every triangle. One that they all miss still counts as seen if a point near it is: panes show through narrow gaps.
/// </summary>
/// <param name="meshes">What hides things, in the order in which the tracer was given it. What else it holds hides nothing.</param>
internal sealed class Sightlines(RayTracer tracer, MeshData[] meshes, Vector3[] eyes)
{
    private const int FewestRays = 12,
        MostRays = 40,
        EnoughHits = 4;

    /// <summary>Triangles. For fewer, the draw calls that a second part takes where it is seen cost more.</summary>
    private const int FewestLeftOut = 1000;

    private const float RaysPerSquareMetre = 40f;

    /// <summary>Between a point and what may hide it, in metres.</summary>
    private const float Gap = 0.004f;

    /// <summary>Makes two parts of each mesh from which much can be left out: what is seen, and the rest.</summary>
    public void Divide()
    {
        var near = new NearPoints();
        foreach (MeshData mesh in meshes)
        {
            ForEach(mesh.Indices.Count / 3, triangle => Look(new Triangle(mesh, triangle), near));
        }

        foreach (MeshData mesh in meshes)
        {
            Divide(mesh, near);
        }
    }

    private void Divide(MeshData mesh, NearPoints near)
    {
        bool[] isSeen = new bool[mesh.Indices.Count / 3];
        ForEach(isSeen.Length, triangle => isSeen[triangle] = IsSeen(new Triangle(mesh, triangle), near));
        ReadOnlySpan<int> all = CollectionsMarshal.AsSpan(mesh.Indices);
        List<int> seen = [],
            unseen = [];
        for (int triangle = 0; triangle < isSeen.Length; triangle++)
        {
            (isSeen[triangle] ? seen : unseen).AddRange(all.Slice(triangle * 3, 3));
        }

        if (unseen.Count < FewestLeftOut * 3)
        {
            return;
        }

        mesh.Parts.Add(new MeshPart("seen", 0, seen.Count));
        mesh.Parts.Add(new MeshPart("unseen", seen.Count, unseen.Count));
        mesh.Indices.Clear();
        mesh.Indices.AddRange(seen);
        mesh.Indices.AddRange(unseen);
    }

    private static void ForEach(int count, Action<int> work) => Parallel.For(0, (count + 255) / 256, block =>
        {
            for (int i = block * 256; i < Math.Min(count, block * 256 + 256); i++)
            {
                work(i);
            }
        });

    private void Look(in Triangle triangle, NearPoints near)
    {
        foreach (Vector3 eye in eyes)
        {
            for (int ray = 0, hits = 0; ray < triangle.Rays && hits < EnoughHits && Faces(triangle, eye); ray++)
            {
                Vector3 point = triangle.PointOf(ray),
                    from = eye + AsideOf(ray);
                if (Sees(from, point + triangle.Normal * Gap))
                {
                    near.Add(point);
                    hits++;
                }
            }
        }
    }

    private bool IsSeen(in Triangle triangle, NearPoints near)
    {
        foreach (Vector3 eye in eyes)
        {
            if (Faces(triangle, eye))
            {
                return near.Has(triangle);
            }
        }

        return false;
    }

    private static bool Faces(in Triangle triangle, Vector3 eye) => Vector3.Dot(eye - triangle.A, triangle.Normal) > -MeshRenderer.OutlookSize;

    /// <summary>Somewhere around an outlook, and first in its middle.</summary>
    private static Vector3 AsideOf(int ray)
    {
        Vector3 share = new Vector3(ray * 0.8191725f, ray * 0.6710436f, ray * 0.5497005f);
        share -= Vector3.Truncate(share + new Vector3(0.5f));
        return share * (MeshRenderer.OutlookSize * 1.6f);
    }

    private bool Sees(Vector3 eye, Vector3 point)
    {
        Vector3 way = point - eye;
        float left = way.Length();
        way /= left;
        left -= Gap;
        while (left > 0f)
        {
            TraceHit hit = tracer.Trace(eye, way, left, any: true);
            if (hit.Triangle < 0 || IsOpaque(hit.Triangle, way))
            {
                return hit.Triangle < 0;
            }

            // The tracer stops at the first triangle that it meets, not at the nearest.
            hit = tracer.Trace(eye, way, left);
            if (IsOpaque(hit.Triangle, way))
            {
                return false;
            }

            eye += way * (hit.Distance + 0.001f);
            left -= hit.Distance + 0.001f;
        }

        return true;
    }

    /// <summary>Backs are not drawn, and props are thinner than the boxes that stand for them.</summary>
    private bool IsOpaque(int triangle, Vector3 way)
    {
        (int mesh, int vertex) = tracer.Sources[triangle];
        return mesh < meshes.Length && Vector3.Dot(meshes[mesh].Vertices[vertex].Normal, way) < 0f;
    }

    private readonly struct Triangle
    {
        private static readonly Vector2[] rim =
        [
            new(0.01f, 0.01f),
            new(0.98f, 0.01f),
            new(0.01f, 0.98f),
            new(0.49f, 0.01f),
            new(0.01f, 0.49f),
            new(0.495f, 0.495f),
        ];

        private readonly Vector3 ab,
            ac;

        public Triangle(MeshData mesh, int number)
        {
            A = mesh.Vertices[mesh.Indices[number * 3]].Position;
            ab = mesh.Vertices[mesh.Indices[number * 3 + 1]].Position - A;
            ac = mesh.Vertices[mesh.Indices[number * 3 + 2]].Position - A;
            var across = Vector3.Cross(ab, ac);
            float size = across.Length();
            Normal = size > 0f ? across / size : Vector3.Zero;
            Rays = Math.Clamp((int)(size / 2f * RaysPerSquareMetre), FewestRays, MostRays);
        }

        public Vector3 A { get; }

        public Vector3 Normal { get; }

        public int Rays { get; }

        /// <summary>First along the rim, where a strip may show beside what hides the rest; then spread evenly, by the R2 sequence.</summary>
        public Vector3 PointOf(int ray)
        {
            if (ray < rim.Length)
            {
                return A + ab * rim[ray].X + ac * rim[ray].Y;
            }

            float u = ray * 0.7548777f % 1f,
                v = ray * 0.5698403f % 1f;
            return u + v > 1f ? A + ab * (1f - u) + ac * (1f - v) : A + ab * u + ac * v;
        }
    }

    /// <summary>Cubes of space with seen points in them or beside them, by their hashes. Two that share one do no harm. Threads may add at once.</summary>
    private sealed class NearPoints
    {
        private const float Size = 0.25f;
        private const int Count = 1 << 23;

        private readonly bool[] cubes = new bool[Count];

        public void Add(Vector3 point)
        {
            for (int i = 0; i < 27; i++)
            {
                cubes[HashOf(point + new Vector3(i % 3 - 1, i / 3 % 3 - 1, i / 9 - 1) * Size)] = true;
            }
        }

        public bool Has(in Triangle triangle)
        {
            for (int ray = 0; ray < triangle.Rays; ray++)
            {
                if (cubes[HashOf(triangle.PointOf(ray))])
                {
                    return true;
                }
            }

            return false;
        }

        private static int HashOf(Vector3 point)
        {
            (int x, int y, int z) = ((int)MathF.Floor(point.X / Size), (int)MathF.Floor(point.Y / Size), (int)MathF.Floor(point.Z / Size));
            return ((x * 73856093) ^ (y * 19349663) ^ (z * 83492791)) & (Count - 1);
        }
    }
}
