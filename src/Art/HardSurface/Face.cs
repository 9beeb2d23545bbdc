/*
 * Holds one flat polygon of a solid and the plane tests that cutting solids rests on. Add brings
 * raw polygons into a list, cleaned and consistently wound; Inverted and Clip derive new faces and
 * leave the old one as it was. Csg asks Straddles before it calls Clip for each side, and sums
 * Crossing over a closed solid to tell inside from outside; Buried sums it too.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.HardSurface;

/// <summary>A flat convex polygon. Every face has vertices of its own, so normals are split wherever they differ.</summary>
internal sealed class Face
{
    /// <summary>
    /// Model units within which a point counts as on a plane. Straddles and Clip must share it, so
    /// that a face that straddles leaves something on both sides.
    /// </summary>
    private const float Flat = 0.002f;

    private Face(FaceVertex[] vertices, Vector3 normal, Finish finish)
    {
        Vertices = vertices;
        Normal = normal;
        Finish = finish;
        // The margin gives faces square to an axis some thickness, so rounding does not push a hit
        // out of the bounds.
        Bounds = Bounds.Around(vertices.Select(vertex => vertex.Position), Flat);
    }

    public FaceVertex[] Vertices { get; }

    public Vector3 Normal { get; }

    public Finish Finish { get; }

    public Bounds Bounds { get; }

    public Vector3 Centre => Vertices.Aggregate(Vector3.Zero, (sum, vertex) => sum + vertex.Position) / Vertices.Length;

    /// <summary>Winds the polygon to agree with its normals. One without area is dropped; a twisted one becomes triangles.</summary>
    public static void Add(List<Face> faces, Finish finish, params FaceVertex[] polygon)
    {
        // Drops a corner less than 0.001 from the next, so a quad with a collapsed edge becomes a
        // triangle.
        FaceVertex[] vertices = [.. polygon.Where((vertex, i) => Vector3.DistanceSquared(vertex.Position, polygon[(i + 1) % polygon.Length].Position) > 1e-6f)];
        Vector3 area = default,
            outwards = default;
        for (int i = 0; i < vertices.Length; i++)
        {
            // The cross products add up to the polygon's normal, with twice its area as length.
            area += Vector3.Cross(vertices[i].Position - vertices[0].Position, vertices[(i + 1) % vertices.Length].Position - vertices[0].Position);
            outwards += vertices[i].Normal;
        }

        if (area.LengthSquared() < 1e-8f)
        {
            return;
        }

        Vector3 normal = Vector3.Normalize(area);
        if (vertices.Length > 3 && vertices.Any(vertex => MathF.Abs(Vector3.Dot(vertex.Position - vertices[0].Position, normal)) > Flat))
        {
            // A fan from the first corner. Triangles skip the flatness test, so this goes only one
            // level deep.
            for (int i = 2; i < vertices.Length; i++)
            {
                Add(faces, finish, vertices[0], vertices[i - 1], vertices[i]);
            }

            return;
        }

        if (Vector3.Dot(normal, outwards) < 0)
        {
            Array.Reverse(vertices);
            normal = -normal;
        }

        faces.Add(new Face(vertices, normal, finish));
    }

    /// <summary>
    /// Order and normals turn together, because Crossing needs the winding to agree with Normal.
    /// </summary>
    public Face Inverted() => new([.. Enumerable.Reverse(Vertices).Select(vertex => vertex with { Normal = -vertex.Normal })], -Normal, Finish);

    public float HeightOf(Vector3 point) => Vector3.Dot(point - Vertices[0].Position, Normal);

    /// <summary>Whether it has vertices on both sides of the other's plane.</summary>
    public bool Straddles(Face other)
    {
        bool above = false,
            below = false;
        foreach (FaceVertex vertex in Vertices)
        {
            float height = other.HeightOf(vertex.Position);
            above |= height > Flat;
            below |= height < -Flat;
        }

        return above && below;
    }

    /// <summary>What lies above (1) or below (-1) the other's plane: Sutherland-Hodgman clipping.</summary>
    public Face Clip(Face plane, int side)
    {
        List<FaceVertex> kept = [];
        for (int i = 0; i < Vertices.Length; i++)
        {
            FaceVertex a = Vertices[i],
                b = Vertices[(i + 1) % Vertices.Length];
            float from = plane.HeightOf(a.Position) * side,
                to = plane.HeightOf(b.Position) * side;
            // Corners on the plane go to both halves, so an edge that ends there needs no new
            // point.
            if (from >= -Flat)
            {
                kept.Add(a);
            }

            if ((from > Flat && to < -Flat) || (from < -Flat && to > Flat))
            {
                // With heights 3 and -1 the cut lies at 3 / 4 of the edge.
                kept.Add(FaceVertex.Lerp(a, b, from / (from - to)));
            }
        }

        return new Face([.. kept], Normal, Finish);
    }

    /// <summary>1 where a ray leaves through this face, -1 where it enters, 0 where it misses.</summary>
    public int Crossing(Vector3 origin, Vector3 direction)
    {
        float slope = Vector3.Dot(direction, Normal),
            distance = -HeightOf(origin) / slope;
        Vector3 hit = origin + direction * distance;
        // Negated so that NaN, from a ray within the plane, counts as a miss.
        if (!(distance > 0) || !Bounds.Contains(hit))
        {
            return 0;
        }

        for (int i = 0; i < Vertices.Length; i++)
        {
            Vector3 a = Vertices[i].Position,
                b = Vertices[(i + 1) % Vertices.Length].Position;
            // The hit must lie on the inner side of every edge; exactly on one still counts.
            if (Vector3.Dot(Vector3.Cross(b - a, hit - a), Normal) < 0)
            {
                return 0;
            }
        }

        return MathF.Sign(slope);
    }
}
