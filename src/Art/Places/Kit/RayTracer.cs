/*
 * Answers nearest-hit, any-hit and box queries over the triangles of several meshes, whose corners
 * it copies into one flat array. The constructor numbers the triangles in the order of the meshes,
 * then Split recursively sorts those numbers and appends the nodes of the tree. Leaves refer to
 * ranges of the sorted numbers, while hits and Sources use the triangle numbers themselves.
 * Queries walk down from node 0 and write to no field, which is what lets threads share a tracer.
 * Later changes to a mesh do not reach it.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Where a ray ends: on which triangle, and how far away.</summary>
internal readonly record struct TraceHit(int Triangle, float Distance);

/// <summary>
/// Traces rays against the triangles of a place through a BVH (binned surface area heuristic, nearer child first,
/// Moller-Trumbore intersection).
/// Built once, then read by many threads.
/// </summary>
internal sealed class RayTracer
{
    /// <summary>
    /// Ranges this short are not cut further. A leaf can still hold more, at the greatest depth or
    /// where no cut exists.
    /// </summary>
    private const int LeafSize = 4;
    private const int Bins = 16;

    /// <summary>Deeper nodes stay leaves, so that a ray's stack has a bound.</summary>
    private const int MaxDepth = 62;

    private readonly List<Node> nodes = [];
    private readonly Vector3[] vertices;
    /// <summary>
    /// A permutation of the triangle numbers. Each node covers one unbroken range of it, and its
    /// children divide that range between them.
    /// </summary>
    private readonly int[] order;

    public RayTracer(IReadOnlyList<MeshData> meshes)
    {
        // The index lists must hold whole triangles, as the arrays are sized by this division.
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
                // The mesh number is the position in the given list, so callers can look up their
                // own data by it.
                Sources[next] = (mesh, data.Indices[i]);
                order[next] = next;
                for (int vertex = 0; vertex < 3; vertex++)
                {
                    vertices[next * 3 + vertex] = data.Vertices[data.Indices[i + vertex]].Position;
                }
            }
        }

        // Without triangles there is no root, and the queries must check for an empty tree.
        if (count > 0)
        {
            Split(0, count, 0);
        }
    }

    /// <summary>The mesh and the first vertex of each triangle.</summary>
    public (int Mesh, int Vertex)[] Sources { get; }

    public bool IsBlocked(Vector3 from, Vector3 direction, float distance) => Trace(from, direction, distance, any: true).Triangle >= 0;

    /// <summary>Whether any triangle may reach into a box, by their own boxes.</summary>
    public bool HasWithin(Vector3 low, Vector3 high)
    {
        var waiting = new Stack<int>();
        for (int next = nodes.Count > 0 ? 0 : -1; next >= 0; next = waiting.Count > 0 ? waiting.Pop() : -1)
        {
            Node node = nodes[next];
            if (!Overlap(node.Low, node.High))
            {
                continue;
            }

            if (node.Count == 0)
            {
                waiting.Push(node.First);
                waiting.Push(node.Second);
            }

            // Runs zero times for a node with two halves, as its Count is 0.
            for (int i = node.First; i < node.First + node.Count; i++)
            {
                Box own = BoxOf(order[i]);
                if (Overlap(own.Low, own.High))
                {
                    return true;
                }
            }
        }

        return false;

        // Inclusive, so boxes that only touch count as overlapping.
        bool Overlap(Vector3 from, Vector3 to) => Vector3.LessThanOrEqualAll(from, high) && Vector3.GreaterThanOrEqualAll(to, low);
    }

    /// <summary>The height of a triangle's highest corner.</summary>
    public float TopOf(int triangle) => BoxOf(triangle).High.Y;

    /// <summary>The shorter of a triangle's sides along x and z.</summary>
    public float WidthOf(int triangle)
    {
        // A wall that runs along x or z has almost no width here, but a diagonal one measuring 2
        // by 2 gives 2.
        Box box = BoxOf(triangle);
        return MathF.Min(box.High.X - box.Low.X, box.High.Z - box.Low.Z);
    }

    /// <summary>Out of the surface.</summary>
    public Vector3 NormalOf(int triangle)
    {
        // The order of the corners decides the side: (0,0,0), (0,0,1), (1,0,0) gives (0,1,0),
        // which is up.
        Vector3 corner = vertices[triangle * 3];
        return Vector3.Normalize(Vector3.Cross(vertices[triangle * 3 + 1] - corner, vertices[triangle * 3 + 2] - corner));
    }

    /// <summary>The nearest hit along the ray; triangle -1 for a miss.</summary>
    public TraceHit Trace(Vector3 from, Vector3 direction, float distance, bool any = false)
    {
        // The distance found so far is also the limit for the rest of the search, so each hit
        // narrows it. It counts in lengths of the direction, which are metres only if that is a
        // unit vector. With any set, the result is some triangle within reach, not the nearest.
        var found = new TraceHit(-1, distance);
        if (nodes.Count == 0)
        {
            return found;
        }

        // Finite also along an axis, so that the slab test never meets 0 times infinity.
        Vector3 inverse = Vector3.Clamp(Vector3.One / direction, new Vector3(-1e20f), new Vector3(1e20f));
        // The span stays valid because no node is added after construction.
        ReadOnlySpan<Node> tree = CollectionsMarshal.AsSpan(nodes);
        // A node with halves takes one entry off and puts at most two on, leaving at most its
        // depth + 2. Such nodes lie no deeper than 61, so at most 63 of the 64 places are used.
        Span<int> stack = stackalloc int[MaxDepth + 2];
        int depth = 1;
        stack[0] = 0;
        while (depth > 0)
        {
            ref readonly Node node = ref tree[stack[--depth]];
            if (node.Count == 0)
            {
                float first = Entry(tree[node.First], from, inverse),
                    second = Entry(tree[node.Second], from, inverse);
                (int nearer, int farther, float near, float far) =
                    first <= second ? (node.First, node.Second, first, second) : (node.Second, node.First, second, first);
                // The farther half goes on first and so comes off last. By then a hit in the
                // nearer half may have shortened the limit, against which its children or
                // triangles are tested.
                if (far <= found.Distance)
                {
                    stack[depth++] = farther;
                }

                if (near <= found.Distance)
                {
                    stack[depth++] = nearer;
                }

                continue;
            }

            for (int i = node.First; i < node.First + node.Count; i++)
            {
                float at = Intersect(order[i] * 3, from, direction);
                // Rejects the -1 of a miss and whatever lies behind the start. Of two triangles at
                // the same distance, the first one tested stays.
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

    /// <summary>Where the ray enters a node's box, by the slab test; infinity when it misses.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static float Entry(in Node node, Vector3 from, Vector3 inverse)
    {
        // Distances to the two planes of each axis. Going backwards along an axis swaps them, so
        // they are sorted next: from x = 5 towards -x, a box from 2 to 4 gives 3 and 1, thus entry
        // 1 and exit 3.
        Vector3 one = (node.Low - from) * inverse,
            two = (node.High - from) * inverse;
        Vector3 enter = Vector3.MinNative(one, two),
            leave = Vector3.MaxNative(one, two);
        // The 0 makes a start inside the box enter at once, and leaves a box behind the start with
        // its exit before its entry, which is a miss.
        float near = float.MaxNative(float.MaxNative(enter.X, enter.Y), float.MaxNative(enter.Z, 0f)),
            far = float.MinNative(leave.X, float.MinNative(leave.Y, leave.Z));
        return near <= far ? near : float.PositiveInfinity;
    }

    /// <summary>
    /// Gives the distance in lengths of the direction, or -1 for a miss, and hits both sides of a
    /// triangle. With corners (0,0,0), (1,0,0), (0,1,0), a ray from (0.2, 0.3, -2) along z has area
    /// -1, u = 0.2, v = 0.3 and distance 2.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private float Intersect(int vertex, Vector3 from, Vector3 direction)
    {
        Vector3 a = vertices[vertex],
            ab = vertices[vertex + 1] - a,
            ac = vertices[vertex + 2] - a;
        Vector3 across = Vector3.Cross(direction, ac);
        float area = Vector3.Dot(ab, across);
        // The ray runs along the plane, or the triangle has next to no area; dividing would give
        // meaningless shares.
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

    /// <summary>
    /// Builds the node for a range of order, sorting that range in place, and returns its index in
    /// nodes.
    /// </summary>
    private int Split(int first, int count, int depth)
    {
        Span<int> triangles = order.AsSpan(first, count);
        Box bounds = Box.Empty,
            centroids = Box.Empty;
        foreach (int triangle in triangles)
        {
            bounds = bounds.With(BoxOf(triangle));
            centroids = centroids.With(new Box(CentroidOf(triangle), CentroidOf(triangle), 1));
        }

        int own = nodes.Count;
        // Added as a leaf before the recursion, which reserves its index: the root gets 0, and
        // parents come before their children. It is replaced below if a cut is found.
        nodes.Add(new Node(bounds.Low, bounds.High, first, 0, count));
        if (count > LeafSize && depth < MaxDepth && CheapestCut(triangles, centroids) is var (axis, cut))
        {
            int left = 0;
            // All entries before left belong to the first half. With bins 5, 2, 9, 1 and cut 4 the
            // order becomes 2, 1, 9, 5 and left ends at 2. The bins must be computed just as in
            // CheapestCut, which guarantees that neither half is empty and the recursion ends.
            for (int i = 0; i < count; i++)
            {
                if (BinOf(triangles[i], centroids, axis) < cut)
                {
                    (triangles[left], triangles[i]) = (triangles[i], triangles[left]);
                    left++;
                }
            }

            nodes[own] = new Node(bounds.Low, bounds.High, Split(first, left, depth + 1), Split(first + left, count - left, depth + 1), 0);
        }

        return own;
    }

    /// <summary>The axis and the first bin of the second half; none when all centroids coincide.</summary>
    private (int Axis, int Cut)? CheapestCut(ReadOnlySpan<int> triangles, Box centroids)
    {
        (int, int)? best = null;
        float lowest = float.PositiveInfinity;
        Span<Box> bins = stackalloc Box[Bins],
            above = stackalloc Box[Bins];
        for (int axis = 0; axis < 3; axis++)
        {
            bins.Fill(Box.Empty);
            foreach (int triangle in triangles)
            {
                ref Box bin = ref bins[BinOf(triangle, centroids, axis)];
                bin = bin.With(BoxOf(triangle));
            }

            // Sums up the bins from the far end, so that above[i] covers bins i to 15 and each cut
            // can be priced in a single pass. Entry 0 is not needed, as a cut there would leave
            // nothing below.
            above[^1] = bins[^1];
            for (int i = Bins - 2; i > 0; i--)
            {
                above[i] = above[i + 1].With(bins[i]);
            }

            Box below = Box.Empty;
            for (int cut = 1; cut < Bins; cut++)
            {
                below = below.With(bins[cut - 1]);
                // An empty side has infinite bounds and a cost of NaN, and would make a half
                // without triangles.
                if (below.Count > 0 && above[cut].Count > 0 && below.Cost + above[cut].Cost < lowest)
                {
                    lowest = below.Cost + above[cut].Cost;
                    best = (axis, cut);
                }
            }
        }

        return best;
    }

    /// <summary>
    /// With centroids from 0 to 8, one at 3.2 falls in bin 16 * 3.2 / 8 = 6.4, so 6. The small
    /// addend avoids 0 / 0 on an axis without extent, where all land in bin 0; the clamp keeps the
    /// last one in bin 15.
    /// </summary>
    private int BinOf(int triangle, Box centroids, int axis) =>
        Math.Clamp((int)(Bins * (CentroidOf(triangle) - centroids.Low)[axis] / ((centroids.High - centroids.Low)[axis] + 1e-6f)), 0, Bins - 1);

    private Box BoxOf(int triangle)
    {
        (Vector3 a, Vector3 b, Vector3 c) = (vertices[triangle * 3], vertices[triangle * 3 + 1], vertices[triangle * 3 + 2]);
        return new Box(Vector3.MinNative(a, Vector3.MinNative(b, c)), Vector3.MaxNative(a, Vector3.MaxNative(b, c)), 1);
    }

    /// <summary>
    /// Three times the true centroid. The division can be left out because BinOf only compares such
    /// sums with each other.
    /// </summary>
    private Vector3 CentroidOf(int triangle) => vertices[triangle * 3] + vertices[triangle * 3 + 1] + vertices[triangle * 3 + 2];

    /// <param name="Count">How many triangles a leaf holds; 0 for a node with two halves.</param>
    private readonly record struct Node(Vector3 Low, Vector3 High, int First, int Second, int Count);

    /// <summary>The bounds of so many triangles.</summary>
    private readonly record struct Box(Vector3 Low, Vector3 High, int Count)
    {
        /// <summary>
        /// Neutral for With: joining it to any box gives that box back.
        /// </summary>
        public static Box Empty => new(new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity), 0);

        /// <summary>A ray hits a box in proportion to its surface, and then pays for each triangle in it.</summary>
        public float Cost
        {
            get
            {
                Vector3 size = High - Low;
                // Half the surface is enough, as only costs are compared. Four triangles in a box
                // of 2 by 3 by 1 cost 4 * (6 + 3 + 2) = 44.
                return Count * (size.X * size.Y + size.Y * size.Z + size.Z * size.X);
            }
        }

        public Box With(Box other) => new(Vector3.MinNative(Low, other.Low), Vector3.MaxNative(High, other.High), Count + other.Count);
    }
}
