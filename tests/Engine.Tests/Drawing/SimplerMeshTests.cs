/*
 * Tests how Mesh hands out simpler versions of itself through LodFor, which takes the number of
 * triangles wanted. The shapes are built in code by MakeBall, MakeHalf and MakeRing, so their
 * size, area and outward side are known and the simplified mesh can be measured against them.
 * HasLods has to be set for this; without it LodFor gives back the mesh itself. One test stands
 * apart and checks that data made by a function is let go once it has been lent.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace SableFen.Engine.Tests.Drawing;

public sealed class SimplerMeshTests
{
    /// <summary>A ball in two halves, one of them open at the equator: with a fraction of its triangles it is still the same ball.</summary>
    [Fact]
    public void Shape_parts_and_outside_survive()
    {
        // Two halves of 96 * 48 quads make 18,432 triangles. A twentieth is about 921, and 100 to
        // 1,228 are accepted.
        var ball = new Mesh(MakeBall(96)) { HasLods = true };
        MeshData simple = ball.LodFor(ball.Triangles / 20f).Data;

        Assert.InRange(simple.Indices.Count / 3, 100, ball.Triangles / 15);
        Assert.Equal(["upper", "lower"], simple.Parts.Select(part => part.Name));
        foreach (MeshPart part in simple.Parts)
        {
            for (int i = part.FirstIndex; i < part.FirstIndex + part.IndexCount; i += 3)
            {
                Vector3[] corners = [.. Enumerable.Range(i, 3).Select(at => simple.Vertices[simple.Indices[at]].Position)];
                Vector3 middle = (corners[0] + corners[1] + corners[2]) / 3f;
                // The middle of a flat triangle with its corners on the unit ball lies slightly
                // inside the ball. A value below 0.93 means that a triangle cuts too deep; 1.001
                // only leaves room for rounding.
                Assert.InRange(middle.Length(), 0.93f, 1.001f);
                // The cross product follows the order of the corners. As the ball lies round the
                // origin, it must point to the same side as the middle does.
                Assert.True(
                    Vector3.Dot(Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]), middle) > 0f,
                    "A triangle looks inwards."
                );
                Assert.True(part.Name == "upper" ? middle.Y > 0f : middle.Y < 0f, $"{middle} is in the {part.Name} part.");
            }
        }
    }

    /// <summary>A mesh keeps its simpler versions, each with fewer triangles, and ends when little is left to save.</summary>
    [Fact]
    public void What_is_far_away_takes_fewer_triangles()
    {
        var mesh = new Mesh(MakeBall(48)) { HasLods = true };
        int all = mesh.Triangles;
        Assert.Same(mesh, mesh.LodFor(all));
        // The ball has 4,608 triangles, so 512 are asked for and 384 to 768 will do.
        Assert.InRange(mesh.LodFor(all / 9f).Triangles, all / 12, all / 6);
        Assert.InRange(mesh.LodFor(0f).Triangles, 50, 600);
        // The same object twice shows that a level is kept and not worked out again for each call.
        Assert.Same(mesh.LodFor(0f), mesh.LodFor(0f));
        var flat = new Mesh(MakeBall(48));
        Assert.Same(flat, flat.LodFor(0f));
    }

    /// <summary>The locker's guns are all drawn as pictures, and one is shown.</summary>
    [Fact]
    public void What_is_made_for_a_picture_is_not_kept_in_memory()
    {
        WeakReference? made = null;
        var mesh = new Mesh(() =>
        {
            MeshData ball = MakeBall(48);
            // Only a weak reference leaves the function, so the test itself does not hold the
            // data. If the function never ran, made would stay null and the assertion below would
            // fail too.
            made = new WeakReference(ball);
            return ball;
        });
        mesh.Lend(data => Assert.NotEmpty(data.Vertices));
        GC.Collect();
        Assert.False(made?.IsAlive, "It is kept.");
        // Keeps the mesh reachable until here. Without it the data could be collected merely
        // because the mesh was, and the test would prove nothing.
        GC.KeepAlive(mesh);
    }

    /// <summary>The holes of many small links must not cost the thin hoop on which they hang.</summary>
    [Fact]
    public void A_chain_does_not_use_up_what_carries_it()
    {
        const float Thickness = 0.05f;
        // The hoop has 960 triangles and the 150 links have 128 each, 20,160 in all. With 900
        // wanted, the links alone could use up the whole allowance.
        MeshData figure = MakeRing(Vector3.Zero, 1f, Thickness, 60);
        for (int link = 0; link < 150; link++)
        {
            (float sin, float cos) = MathF.SinCos(link / 150f * MathF.Tau);
            figure.Append(MakeRing(new Vector3(cos, sin, 0.1f), 0.02f, 0.004f, 8));
        }

        MeshData simple = new Mesh(figure) { HasLods = true }
            .LodFor(900f)
            .Data;
        Assert.InRange(simple.Indices.Count / 3, 300, 1100);
        float hoop = 0f;
        for (int i = 0; i < simple.Indices.Count; i += 3)
        {
            Vector3[] corners = [.. simple.Indices.GetRange(i, 3).Select(at => simple.Vertices[at].Position)];
            // The hoop reaches up to Z 0.05 and the links begin at 0.096, so 0.07 tells them apart
            // by a single corner. Half the length of the cross product is the area of the
            // triangle.
            hoop += corners[0].Z < 0.07f ? Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]).Length() / 2f : 0f;
        }

        // A ring of radius 1 has the surface Tau * Tau * Thickness, here about 1.97. Flat
        // triangles stay below that, hence the upper limit of 1.
        Assert.InRange(hoop / (MathF.Tau * MathF.Tau * Thickness), 0.8f, 1f);
    }

    [Fact]
    public void A_face_keeps_more_of_the_same_number_of_triangles()
    {
        const int Head = 3;
        MeshData body = MakeBall(48);
        // Vertices are changed in place through the span; a plain foreach over the list would give
        // copies. The list must not grow or shrink meanwhile.
        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(body.Vertices))
        {
            // What lies above 0.8 is a tenth of the ball's surface and hangs wholly on the head's
            // bone, the rest on bone 1.
            vertex.Bones = new Byte4(vertex.Position.Y > 0.8f ? (byte)Head : (byte)1, 0, 0, 0);
            vertex.Weights = new Byte4(255, 0, 0, 0);
        }

        (int all, int head) usual = Count(null),
            faced = Count(Head);
        Assert.InRange(faced.all, usual.all * 0.95, usual.all * 1.05);
        Assert.True(faced.head > 2 * usual.head, $"{faced.head} of {faced.all}, else {usual.head}");

        (int, int) Count(int? face)
        {
            MeshData simple = new Mesh(body) { HasLods = true, FaceBone = face }
                .LodFor(500f)
                .Data;
            return (simple.Indices.Count / 3, simple.Indices.Count(corner => simple.Vertices[corner].Bones.X == Head) / 3);
        }
    }

    /// <summary>No edge may collapse where all triangles around it lie on one line.</summary>
    [Fact]
    public void The_levels_end_where_nothing_more_can_be_taken_away()
    {
        var knots = new MeshData();
        for (int i = 0; i < 700; i++)
        {
            // Vertices come in groups of seven, and first is the start of the group. Vertex 8
            // gives the triangle 8, 9, 11 and vertex 6 wraps round to 6, 0, 2. In this way any two
            // vertices of a group share exactly one triangle, and as all lie on the X axis, none
            // has an area.
            int first = i - i % 7;
            knots.Vertices.Add(new Vertex { Position = new Vector3(i, 0f, 0f), Normal = Vector3.UnitZ });
            knots.AddTriangle(i, first + (i + 1) % 7, first + (i + 3) % 7);
        }

        Assert.Equal(
            700,
            new Mesh(knots) { HasLods = true }
                .LodFor(0f)
                .Triangles
        );
    }

    /// <summary>
    /// Builds a closed tube round the Z axis from steps rings of eight corners. Corners are
    /// numbered ring by ring, so corner / Sides, a whole number, is the ring and corner % Sides the
    /// place on it.
    /// </summary>
    private static MeshData MakeRing(Vector3 middle, float radius, float thickness, int steps)
    {
        const int Sides = 8;
        var ring = new MeshData();
        int count = Sides * steps;
        for (int corner = 0; corner < count; corner++)
        {
            (float sin, float cos) = MathF.SinCos(corner / Sides * MathF.Tau / steps);
            var outwards = new Vector3(cos, sin, 0f);
            (float side, float up) = MathF.SinCos(corner % Sides * MathF.Tau / Sides);
            Vector3 normal = outwards * up + Vector3.UnitZ * side;
            ring.Vertices.Add(new Vertex { Position = middle + outwards * radius + normal * thickness, Normal = normal });
            // The next corner on the same ring: 14 gives 15, and 15 goes back to 8. The remainder
            // by count below joins the last ring to the first.
            int next = corner - corner % Sides + (corner + 1) % Sides;
            ring.AddQuad(corner, (corner + Sides) % count, (next + Sides) % count, next);
        }

        return ring;
    }

    private static MeshData MakeBall(int rings)
    {
        var ball = new MeshData();
        ball.Append(MakeHalf(rings, 1f), "upper");
        ball.Append(MakeHalf(rings, -1f), "lower");
        return ball;
    }

    /// <summary>
    /// Builds a half ball, open at the equator, with side 1 for the upper and -1 for the lower one.
    /// Rows run from the pole to the equator with rings corners in each, and the last row lies at a
    /// quarter turn, so the two halves meet there.
    /// </summary>
    private static MeshData MakeHalf(int rings, float side)
    {
        var half = new MeshData();
        for (int ring = 0; ring <= rings / 2; ring++)
        {
            for (int step = 0; step < rings; step++)
            {
                (float sin, float cos) = MathF.SinCos((ring + 0.01f) / (rings / 2f + 0.01f) * MathF.PI / 2f);
                (float x, float z) = MathF.SinCos(step * MathF.Tau / rings);
                var place = new Vector3(x * sin, cos * side, z * sin);
                half.Vertices.Add(new Vertex { Position = place, Normal = place });
            }
        }

        for (int corner = 0; corner < rings * (rings / 2); corner++)
        {
            // The last corner of a row is joined to the first of the same row: with 48 to a row,
            // 47 leads to 0.
            int right = corner % rings == rings - 1 ? corner + 1 - rings : corner + 1;
            if (side > 0f)
            {
                half.AddQuad(corner, corner + rings, right + rings, right);
            }
            else
            {
                // Mirroring turns the triangles over, so the lower half takes its corners in the
                // opposite order to face outwards as well.
                half.AddQuad(corner, right, right + rings, corner + rings);
            }
        }

        return half;
    }
}
