using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Quadric error simplification by half-edge collapse, cheapest first; the cost includes colour and normal differences.
/// Small holes and strands may close or tear, or they would use up what the limbs need.
/// Surviving vertices keep their position, colours and bones, and all parts are preserved.
/// </summary>
internal sealed class MeshSimplifier
{
    /// <summary>A wrong colour counts as much as a surface that is this share of the mesh's size out of place.</summary>
    private const float ColorWeight = 0.012f;

    /// <summary>Prefers short edges, or flat regions would collapse into a fan of slivers.</summary>
    private const float EvenWeight = 0.003f;

    private const double BorderWeight = 8.0;

    /// <summary>What it costs to pinch off a limb or close a hole, of the surface there times its circumference squared.</summary>
    private const float PinchWeight = 0.4f;

    /// <summary>How much more an error counts on a face than on the rest of a body.</summary>
    private const float FaceWeight = 12f;

    /// <summary>Outdated ones wait among them. A queue that had to grow would leave as much garbage as all else together.</summary>
    private const int MostCollapsesPerIndex = 2;

    private readonly int? faceBone;
    private readonly Vertex[] vertices;
    private readonly int[] indices;
    private readonly int[] partOf;
    private readonly Quadric[] quadrics;
    private readonly float[] areas;
    private readonly int[] version;
    private readonly int[] mark;

    // Vertex-to-triangle adjacency: linked lists of corners (positions in the index buffer).
    private readonly int[] first,
        last,
        next;

    private readonly PriorityQueue<Collapse, float> queue;
    private readonly float colorScale;
    private int marks;

    private MeshSimplifier(MeshData mesh, int? faceBone)
    {
        this.faceBone = faceBone;
        vertices = [.. mesh.Vertices];
        indices = [.. mesh.Indices];
        partOf = FindParts(mesh);
        quadrics = new Quadric[vertices.Length];
        areas = new float[vertices.Length];
        version = new int[vertices.Length];
        mark = new int[vertices.Length];
        first = new int[vertices.Length];
        last = new int[vertices.Length];
        next = new int[indices.Length];
        queue = new PriorityQueue<Collapse, float>(indices.Length * MostCollapsesPerIndex);
        float size = mesh.FindBounds().Radius * ColorWeight;
        colorScale = size * size;
        Array.Fill(first, -1);
        for (int corner = 0; corner < indices.Length; corner++)
        {
            int vertex = indices[corner];
            next[corner] = first[vertex];
            last[vertex] = first[vertex] < 0 ? corner : last[vertex];
            first[vertex] = corner;
        }
    }

    /// <param name="faceBone">See <see cref="Mesh.FaceBone"/>.</param>
    public static MeshData Simplify(MeshData mesh, int triangles, int? faceBone = null)
    {
        var work = new MeshSimplifier(mesh, faceBone);
        work.MeasureErrors();
        work.CollapseTo(triangles);
        return work.Collect(mesh);
    }

    private static int[] FindParts(MeshData mesh)
    {
        int[] parts = new int[mesh.Indices.Count / 3];
        for (int part = 0; part < mesh.Parts.Count; part++)
        {
            parts.AsSpan(mesh.Parts[part].FirstIndex / 3, mesh.Parts[part].IndexCount / 3).Fill(part);
        }

        return parts;
    }

    private void MeasureErrors()
    {
        for (int corner = 0; corner < indices.Length; corner += 3)
        {
            int a = indices[corner];
            int b = indices[corner + 1];
            int c = indices[corner + 2];
            Vector3 cross = FaceNormal(a, b, c);
            float length = cross.Length();
            if (length > 0f)
            {
                var plane = Quadric.Of(cross / length, vertices[a].Position, length / 2f);
                foreach (int vertex in (ReadOnlySpan<int>)[a, b, c])
                {
                    quadrics[vertex] += plane;
                    areas[vertex] += length / 2f;
                }
            }
        }

        for (int corner = 0; corner < indices.Length; corner++)
        {
            int from = indices[corner],
                to = indices[corner - corner % 3 + (corner + 1) % 3];
            if (CountTriangles(from, to) == 1)
            {
                ConstrainBorder(corner, from, to);
            }
        }

        for (int vertex = 0; vertex < vertices.Length; vertex++)
        {
            EnqueueEdges(vertex, onlyOnce: true);
        }
    }

    private int CountTriangles(int a, int b)
    {
        int count = 0;
        for (int vertex = first[a]; vertex >= 0; vertex = next[vertex])
        {
            int start = vertex - vertex % 3;
            count += IsCorner(start, b) ? 1 : 0;
        }

        return count;
    }

    /// <summary>Preserves a boundary edge by adding the quadric of a perpendicular plane.</summary>
    private void ConstrainBorder(int vertex, int from, int to)
    {
        int start = vertex - vertex % 3;
        Vector3 along = vertices[to].Position - vertices[from].Position;
        Vector3 wall = Vector3.Cross(along, FaceNormal(indices[start], indices[start + 1], indices[start + 2]));
        float length = wall.Length();
        if (length > 0f)
        {
            var plane = Quadric.Of(wall / length, vertices[from].Position, along.LengthSquared() * BorderWeight);
            quadrics[from] += plane;
            quadrics[to] += plane;
        }
    }

    private void CollapseTo(int triangles)
    {
        int left = indices.Length / 3;
        while (left > triangles && queue.TryDequeue(out Collapse collapse, out float cost))
        {
            if (IsOutdated(collapse) || !MayCollapse(collapse.Gone, collapse.Kept, out float pinched))
            {
                continue;
            }

            if (pinched > 0f && !collapse.IsPinch)
            {
                queue.Enqueue(collapse with { IsPinch = true }, cost + PinchWeight * pinched * pinched * areas[collapse.Gone]);
                continue;
            }

            left -= Merge(collapse.Gone, collapse.Kept);
        }
    }

    private bool IsOutdated(in Collapse collapse) =>
        first[collapse.Gone] < 0 || first[collapse.Kept] < 0 || version[collapse.Gone] + version[collapse.Kept] != collapse.Stamp;

    private void EnqueueCollapse(int gone, int kept)
    {
        ref readonly Vertex from = ref vertices[gone];
        ref readonly Vertex to = ref vertices[kept];
        double shape = quadrics[gone].At(to.Position) + quadrics[kept].At(to.Position);
        Vector4 tint = Difference(from.Tint, to.Tint),
            paint = Difference(from.Paint, to.Paint);
        float normalError = 1f - Vector3.Dot(from.Normal, to.Normal);
        float thinning = MathF.Min(from.TexCoord.Y, 0f) - MathF.Min(to.TexCoord.Y, 0f); // of hair
        float look =
            (tint.LengthSquared() + paint.LengthSquared() * 0.5f + thinning * thinning + normalError * 0.3f) * colorScale;
        float edgeCost = Vector3.DistanceSquared(from.Position, to.Position) * EvenWeight;
        float cost = ((float)Math.Max(0.0, shape) + (look + edgeCost) * areas[gone]) * (IsOnFace(from) ? FaceWeight : 1f);
        queue.Enqueue(new Collapse(gone, kept, version[gone] + version[kept], IsPinch: false), cost);
    }

    /// <summary>Hair is on the same bone, and would take the triangles that eyes and lips need.</summary>
    private bool IsOnFace(in Vertex vertex) => vertex.Bones.X == faceBone && vertex.Weights.X > 127 && vertex.TexCoord.Y >= 0f;

    private static Vector4 Difference(Byte4 a, Byte4 b) => new Vector4(a.X - b.X, a.Y - b.Y, a.Z - b.Z, a.W - b.W) / 255f;

    /// <summary>False if the collapse would flip a triangle.</summary>
    /// <param name="pinched">
    /// Metres round what the collapse would pinch off: a limb, a strand, the rim of a hole. 0 where the surface stays whole.
    /// </param>
    private bool MayCollapse(int gone, int kept, out float pinched)
    {
        int near = ++marks;
        MarkTriangles(kept, near, kept);
        int opposite = ++marks;
        MarkTriangles(gone, opposite, kept);
        pinched = 0f;
        for (int corner = first[gone]; corner >= 0; corner = next[corner])
        {
            int start = corner - corner % 3;
            if (indices[start] < 0 || IsCorner(start, kept))
            {
                continue;
            }

            int a = indices[start + (corner + 1) % 3];
            int b = indices[start + (corner + 2) % 3];
            Vector3 before = FaceNormal(gone, a, b);
            Vector3 after = FaceNormal(kept, a, b);
            if (Vector3.Dot(before, after) <= 0.2f * before.Length() * after.Length())
            {
                return false;
            }

            // The link condition: only the corners opposite the edge may be neighbours of both ends, and not of one another.
            if (mark[a] == near || (mark[a] == opposite && mark[b] == opposite))
            {
                pinched = MathF.Max(pinched, Circumference(gone, kept, a));
            }
        }

        return true;
    }

    /// <summary>Marks the corners of those triangles around a vertex that also have another vertex.</summary>
    private void MarkTriangles(int vertex, int with, int other)
    {
        for (int corner = first[vertex]; corner >= 0; corner = next[corner])
        {
            int start = corner - corner % 3;
            if (indices[start] >= 0 && IsCorner(start, other))
            {
                mark[indices[start]] = mark[indices[start + 1]] = mark[indices[start + 2]] = with;
            }
        }
    }

    private bool IsCorner(int triangle, int vertex) =>
        indices[triangle] == vertex || indices[triangle + 1] == vertex || indices[triangle + 2] == vertex;

    private float Circumference(int a, int b, int c) =>
        Vector3.Distance(vertices[a].Position, vertices[b].Position)
        + Vector3.Distance(vertices[b].Position, vertices[c].Position)
        + Vector3.Distance(vertices[c].Position, vertices[a].Position);

    /// <summary>Returns the number of triangles removed.</summary>
    private int Merge(int gone, int kept)
    {
        int removed = 0;
        for (int vertex = first[gone]; vertex >= 0; vertex = next[vertex])
        {
            int start = vertex - vertex % 3;
            if (indices[start] < 0)
            {
                continue;
            }

            if (IsCorner(start, kept))
            {
                indices[start] = -1;
                removed++;
            }
            else
            {
                indices[vertex] = kept;
            }
        }

        next[last[kept]] = first[gone];
        last[kept] = last[gone];
        first[gone] = -1;
        quadrics[kept] += quadrics[gone];
        areas[kept] += areas[gone];
        version[kept]++;
        EnqueueEdges(kept);
        return removed;
    }

    private void EnqueueEdges(int vertex, bool onlyOnce = false)
    {
        marks++;
        mark[vertex] = marks;
        int before = -1;
        for (int corner = first[vertex]; corner >= 0; corner = next[corner])
        {
            int start = corner - corner % 3;
            if (indices[start] < 0)
            {
                // Dead triangles leave the chain here, or long-lived vertices would drag all of them along.
                if (before >= 0)
                {
                    next[before] = next[corner];
                    last[vertex] = last[vertex] == corner ? before : last[vertex];
                }

                continue;
            }

            before = corner;
            for (int i = start; i < start + 3; i++)
            {
                if (mark[indices[i]] != marks && !(onlyOnce && indices[i] < vertex))
                {
                    mark[indices[i]] = marks;
                    EnqueueCollapse(vertex, indices[i]);
                    EnqueueCollapse(indices[i], vertex);
                }
            }
        }
    }

    private MeshData Collect(MeshData source)
    {
        var mesh = new MeshData();
        int[] newIndex = new int[vertices.Length];
        Array.Fill(newIndex, -1);
        int[] counts = new int[source.Parts.Count];
        for (int vertex = 0; vertex < indices.Length; vertex++)
        {
            if (indices[vertex - vertex % 3] < 0)
            {
                continue;
            }

            int old = indices[vertex];
            if (newIndex[old] < 0)
            {
                newIndex[old] = mesh.Vertices.Count;
                mesh.Vertices.Add(vertices[old]);
            }

            mesh.Indices.Add(newIndex[old]);
            if (counts.Length > 0)
            {
                counts[partOf[vertex / 3]]++;
            }
        }

        int start = 0;
        for (int part = 0; part < counts.Length; part++)
        {
            mesh.Parts.Add(new MeshPart(source.Parts[part].Name, start, counts[part]));
            start += counts[part];
        }

        return mesh;
    }

    private Vector3 FaceNormal(int a, int b, int c) =>
        Vector3.Cross(vertices[b].Position - vertices[a].Position, vertices[c].Position - vertices[a].Position);

    /// <param name="Stamp">The versions of both vertices when the cost was found.</param>
    private readonly record struct Collapse(int Gone, int Kept, int Stamp, bool IsPinch);

    /// <summary>The sum of the squared distances to many planes, each counted by its area.</summary>
    private readonly record struct Quadric(
        double Xx,
        double Xy,
        double Xz,
        double Xd,
        double Yy,
        double Yz,
        double Yd,
        double Zz,
        double Zd,
        double Dd
    )
    {
        public static Quadric Of(Vector3 normal, Vector3 point, double weight)
        {
            double x = normal.X,
                y = normal.Y,
                z = normal.Z,
                d = -((double)normal.X * point.X + (double)normal.Y * point.Y + (double)normal.Z * point.Z);
            return new Quadric(
                x * x * weight,
                x * y * weight,
                x * z * weight,
                x * d * weight,
                y * y * weight,
                y * z * weight,
                y * d * weight,
                z * z * weight,
                z * d * weight,
                d * d * weight
            );
        }

        public static Quadric operator +(in Quadric a, in Quadric b) =>
            new(
                a.Xx + b.Xx,
                a.Xy + b.Xy,
                a.Xz + b.Xz,
                a.Xd + b.Xd,
                a.Yy + b.Yy,
                a.Yz + b.Yz,
                a.Yd + b.Yd,
                a.Zz + b.Zz,
                a.Zd + b.Zd,
                a.Dd + b.Dd
            );

        public double At(Vector3 p) =>
            Xx * p.X * p.X
            + Yy * p.Y * p.Y
            + Zz * p.Z * p.Z
            + Dd
            + 2.0 * (Xy * p.X * p.Y + Xz * p.X * p.Z + Yz * p.Y * p.Z + Xd * p.X + Yd * p.Y + Zd * p.Z);
    }
}
