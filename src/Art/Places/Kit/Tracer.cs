/*
 * Packs the triangles of several meshes into a tree of boxes, so that a ray is tested only against
 * triangles near its path. The constructor copies the corners and numbers the triangles across all
 * meshes; Split then sorts those numbers into a tree whose root is node 0. Follow walks that tree
 * and calls Meet for the triangles of the leaves it reaches. The triangle number in its answer is
 * an index into Sources, which leads back to the mesh.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Where a ray ends: on which triangle, and how far away.</summary>
internal readonly record struct Struck(int Triangle, float Distance);

/// <summary>Follows rays through the faces of a place, to find out what light reaches. Built once, then read by many threads.</summary>
internal sealed class Tracer
{
    private const int LeafSize = 4;

    private readonly List<Node> nodes = [];
    private readonly Vector3[] corners;
    /// <summary>
    /// Triangle numbers in the order of the leaves. Sorting touches this array alone, so a number
    /// finds the same triangle in corners and Sources before and after.
    /// </summary>
    private readonly int[] order;

    public Tracer(IReadOnlyList<MeshData> meshes)
    {
        int count = meshes.Sum(mesh => mesh.Indices.Count / 3);
        corners = new Vector3[count * 3];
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
                for (int corner = 0; corner < 3; corner++)
                {
                    corners[next * 3 + corner] = data.Vertices[data.Indices[i + corner]].Position;
                }
            }
        }

        // Without triangles the tree stays empty, and Follow checks for that before it reads the
        // root.
        if (count > 0)
        {
            Split(0, count);
        }
    }

    /// <summary>The mesh and the first corner of each triangle.</summary>
    public (int Mesh, int Vertex)[] Sources { get; }

    public bool IsBlocked(Vector3 from, Vector3 way, float distance) => Follow(from, way, distance, any: true).Triangle >= 0;

    /// <summary>The nearest face on the way; triangle -1 where there is none.</summary>
    public Struck Follow(Vector3 from, Vector3 way, float distance, bool any = false)
    {
        // The distance doubles as the search limit: it shrinks with each hit, and on a miss it
        // comes back as it was given. It counts in lengths of way, so it is metres only if way has
        // length 1.
        var found = new Struck(-1, distance);
        if (nodes.Count == 0)
        {
            return found;
        }

        // A zero component becomes infinite: on that axis a start between the box's planes then
        // sets no limit, and one outside them rules the box out.
        Vector3 inverse = Vector3.One / way;
        // Each inner node takes one place and fills two, so the stack grows by one per level.
        // Halving keeps even a million triangles under 20 levels.
        Span<int> waiting = stackalloc int[64];
        int depth = 1;
        waiting[0] = 0;
        while (depth > 0)
        {
            Node node = nodes[waiting[--depth]];
            Vector3 one = (node.Low - from) * inverse, two = (node.High - from) * inverse;
            Vector3 enter = Vector3.Min(one, two), leave = Vector3.Max(one, two);
            float near = MathF.Max(enter.X, MathF.Max(enter.Y, enter.Z)), far = MathF.Min(leave.X, MathF.Min(leave.Y, leave.Z));
            // Skips boxes that the ray misses, that lie behind it, or that begin beyond the
            // nearest hit so far. The negated comparison also skips when a NaN gets in.
            if (!(near <= far) || far < 0f || near > found.Distance)
            {
                continue;
            }

            if (node.Count == 0)
            {
                waiting[depth++] = node.First;
                waiting[depth++] = node.Second;
                continue;
            }

            for (int i = node.First; i < node.First + node.Count; i++)
            {
                float at = Meet(order[i] * 3, from, way);
                if (at > 0f && at < found.Distance)
                {
                    found = new Struck(order[i], at);
                    if (any)
                    {
                        return found;
                    }
                }
            }
        }

        return found;
    }

    /// <summary>
    /// Solves for the hit in shares u and v of two edges. Both faces count. It gives -1 for a miss
    /// or a nearly parallel ray; a triangle behind the start gives a negative distance too, so
    /// callers must test for more than 0.
    /// </summary>
    private float Meet(int corner, Vector3 from, Vector3 way)
    {
        Vector3 a = corners[corner], ab = corners[corner + 1] - a, ac = corners[corner + 2] - a;
        Vector3 across = Vector3.Cross(way, ac);
        float area = Vector3.Dot(ab, across);
        if (MathF.Abs(area) < 1e-9f)
        {
            return -1f;
        }

        Vector3 off = from - a;
        float u = Vector3.Dot(off, across) / area;
        Vector3 other = Vector3.Cross(off, ab);
        float v = Vector3.Dot(way, other) / area;
        return u < 0f || v < 0f || u + v > 1f ? -1f : Vector3.Dot(ac, other) / area;
    }

    private int Split(int first, int count)
    {
        Vector3 low = new(float.PositiveInfinity), high = new(float.NegativeInfinity);
        Vector3 lowMiddle = low, highMiddle = high;
        for (int i = first; i < first + count; i++)
        {
            int corner = order[i] * 3;
            low = Vector3.Min(low, Vector3.Min(corners[corner], Vector3.Min(corners[corner + 1], corners[corner + 2])));
            high = Vector3.Max(high, Vector3.Max(corners[corner], Vector3.Max(corners[corner + 1], corners[corner + 2])));
            lowMiddle = Vector3.Min(lowMiddle, MiddleOf(order[i]));
            highMiddle = Vector3.Max(highMiddle, MiddleOf(order[i]));
        }

        // The node takes its place before its halves are built, which keeps the root at 0. It is
        // overwritten once their indices are known.
        int own = nodes.Count;
        nodes.Add(new Node(low, high, first, 0, count));
        if (count > LeafSize)
        {
            Vector3 size = highMiddle - lowMiddle;
            int axis = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
            order.AsSpan(first, count).Sort((a, b) => MiddleOf(a)[axis].CompareTo(MiddleOf(b)[axis]));
            // Halving by count ends even if all middles coincide: 10 triangles become 5 and 5,
            // then leaves of 2 and 3.
            int left = Split(first, count / 2), right = Split(first + count / 2, count - count / 2);
            nodes[own] = new Node(low, high, left, right, 0);
        }

        return own;
    }

    /// <summary>
    /// The sum of the corners is three times the middle, which serves as well for comparing.
    /// </summary>
    private Vector3 MiddleOf(int triangle) => corners[triangle * 3] + corners[triangle * 3 + 1] + corners[triangle * 3 + 2];

    /// <param name="Count">How many triangles a leaf holds; 0 for a node with two halves.</param>
    private readonly record struct Node(Vector3 Low, Vector3 High, int First, int Second, int Count);
}
