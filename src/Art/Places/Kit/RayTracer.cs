using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Where a ray ends: on which triangle, and how far away.</summary>
internal readonly record struct TraceHit(int Triangle, float Distance);

/// <summary>
/// Traces rays against the triangles of a place through a BVH (median split, Moller-Trumbore intersection).
/// Built once, then read by many threads.
/// </summary>
internal sealed class RayTracer
{
    private const int LeafSize = 4;

    private readonly List<Node> nodes = [];
    private readonly Vector3[] vertices;
    private readonly int[] order;

    public RayTracer(IReadOnlyList<MeshData> meshes)
    {
        int count = meshes.Sum(mesh => mesh.Indices.Count / 3);
        vertices = new Vector3[count * 3];
        Sources = new (int, int)[count];
        order = new int[count];
        int next = 0;
        for (int mesh = 0; mesh < meshes.Count; mesh++)
        {
            MeshData data = meshes[mesh];
            for (int i = 0; i < data.Indices.Count; i += 3, next++)
            {
                Sources[next] = (mesh, data.Indices[i]);
                order[next] = next;
                for (int vertex = 0; vertex < 3; vertex++)
                {
                    vertices[next * 3 + vertex] = data.Vertices[data.Indices[i + vertex]].Position;
                }
            }
        }

        if (count > 0)
        {
            Split(0, count);
        }
    }

    /// <summary>The mesh and the first vertex of each triangle.</summary>
    public (int Mesh, int Vertex)[] Sources { get; }

    public bool IsBlocked(Vector3 from, Vector3 direction, float distance) => Trace(from, direction, distance, any: true).Triangle >= 0;

    /// <summary>The nearest hit along the ray; triangle -1 for a miss.</summary>
    public TraceHit Trace(Vector3 from, Vector3 direction, float distance, bool any = false)
    {
        var found = new TraceHit(-1, distance);
        if (nodes.Count == 0)
        {
            return found;
        }

        Vector3 inverse = Vector3.One / direction;
        Span<int> stack = stackalloc int[64];
        int depth = 1;
        stack[0] = 0;
        while (depth > 0)
        {
            Node node = nodes[stack[--depth]];
            Vector3 one = (node.Low - from) * inverse,
                two = (node.High - from) * inverse;
            Vector3 enter = Vector3.Min(one, two),
                leave = Vector3.Max(one, two);
            float near = MathF.Max(enter.X, MathF.Max(enter.Y, enter.Z)),
                far = MathF.Min(leave.X, MathF.Min(leave.Y, leave.Z));
            if (!(near <= far) || far < 0f || near > found.Distance)
            {
                continue;
            }

            if (node.Count == 0)
            {
                stack[depth++] = node.First;
                stack[depth++] = node.Second;
                continue;
            }

            for (int i = node.First; i < node.First + node.Count; i++)
            {
                float at = Intersect(order[i] * 3, from, direction);
                if (at > 0f && at < found.Distance)
                {
                    found = new TraceHit(order[i], at);
                    if (any)
                    {
                        return found;
                    }
                }
            }
        }

        return found;
    }

    private float Intersect(int vertex, Vector3 from, Vector3 direction)
    {
        Vector3 a = vertices[vertex],
            ab = vertices[vertex + 1] - a,
            ac = vertices[vertex + 2] - a;
        Vector3 across = Vector3.Cross(direction, ac);
        float area = Vector3.Dot(ab, across);
        if (MathF.Abs(area) < 1e-9f)
        {
            return -1f;
        }

        Vector3 off = from - a;
        float u = Vector3.Dot(off, across) / area;
        Vector3 other = Vector3.Cross(off, ab);
        float v = Vector3.Dot(direction, other) / area;
        return u < 0f || v < 0f || u + v > 1f ? -1f : Vector3.Dot(ac, other) / area;
    }

    private int Split(int first, int count)
    {
        Vector3 low = new(float.PositiveInfinity),
            high = new(float.NegativeInfinity);
        Vector3 lowMiddle = low,
            highMiddle = high;
        for (int i = first; i < first + count; i++)
        {
            int vertex = order[i] * 3;
            low = Vector3.Min(low, Vector3.Min(vertices[vertex], Vector3.Min(vertices[vertex + 1], vertices[vertex + 2])));
            high = Vector3.Max(high, Vector3.Max(vertices[vertex], Vector3.Max(vertices[vertex + 1], vertices[vertex + 2])));
            lowMiddle = Vector3.Min(lowMiddle, CentroidOf(order[i]));
            highMiddle = Vector3.Max(highMiddle, CentroidOf(order[i]));
        }

        int own = nodes.Count;
        nodes.Add(new Node(low, high, first, 0, count));
        if (count > LeafSize)
        {
            Vector3 size = highMiddle - lowMiddle;
            int axis =
                size.X > size.Y && size.X > size.Z ? 0
                : size.Y > size.Z ? 1
                : 2;
            order.AsSpan(first, count).Sort((a, b) => CentroidOf(a)[axis].CompareTo(CentroidOf(b)[axis]));
            int left = Split(first, count / 2),
                right = Split(first + count / 2, count - count / 2);
            nodes[own] = new Node(low, high, left, right, 0);
        }

        return own;
    }

    private Vector3 CentroidOf(int triangle) => vertices[triangle * 3] + vertices[triangle * 3 + 1] + vertices[triangle * 3 + 2];

    /// <param name="Count">How many triangles a leaf holds; 0 for a node with two halves.</param>
    private readonly record struct Node(Vector3 Low, Vector3 High, int First, int Second, int Count);
}
