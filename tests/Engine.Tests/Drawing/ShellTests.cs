/*
 * Checks thin shells laid over sculpted bodies: that both sides are built and wound to match their
 * normals, and that printed letters stay in front of the body when the mesh is simplified. The
 * second test paints body and letters in opposite colours and asks FrontOf which one is seen.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Engine.Tests.Drawing;

public sealed class ShellTests
{
    [Fact]
    public void A_shell_fitted_to_a_field_faces_both_ways()
    {
        Sculpture ball = new Sculpture().Add(new Ellipsoid(Vector3.Zero, new Vector3(0.2f)), MaterialId.Skin);
        var patch = new Shell(MaterialId.Coat, 6, 6, (u, v) => ball.Snap(new Vector3(u * 0.1f, v * 0.1f, 0.3f), 0.01f));
        MeshData mesh = patch.Build(_ => new Paint(Vector3.One));

        // The ball's radius of 0.2 and the distance of 0.01 at which the points are snapped to it.
        Assert.All(mesh.Vertices, vertex => Assert.Equal(0.21f, vertex.Position.Length(), 0.002f));
        // Half the vertices face +Z, the other half belong to the back.
        Assert.Equal(mesh.Vertices.Count / 2, mesh.Vertices.Count(vertex => vertex.Normal.Z > 0));
        Assert.All(mesh.Indices.Chunk(3), triangle =>
        {
            (Vertex a, Vertex b, Vertex c) = (mesh.Vertices[triangle[0]], mesh.Vertices[triangle[1]], mesh.Vertices[triangle[2]]);
            Assert.True(Vector3.Dot(Vector3.Cross(b.Position - a.Position, c.Position - a.Position), a.Normal) > 0);
        });
    }

    /// <summary>A belly under a chest: the LODs of the body must not rise over the letters, nor theirs lose a stroke.</summary>
    [Fact]
    public void Letters_printed_across_a_fold_stay_whole_from_afar()
    {
        // The chest reaches down to -0.02 and the belly up to 0.04, so the fold between them runs
        // behind letters 0.05 high around 0.
        Sculpture body = new Sculpture()
            .Add(new Ellipsoid(new(0, 0.14f, 0), new(0.20f, 0.16f, 0.14f)), MaterialId.Vest)
            .Add(new Ellipsoid(new(0, -0.12f, 0.02f), new(0.20f, 0.16f, 0.16f)), MaterialId.Vest, 0.05f);
        // Body black, strokes white: the tint alone then tells which of them is in front.
        Paint Black(SurfacePoint _) => new(Vector3.Zero);
        Paint White(SurfacePoint _) => new(Vector3.One);
        MeshData whole = SurfaceNets.Build(body, new Bounds(new(-0.25f), new(0.32f)), 0.009f, Black);
        foreach (Shell stroke in StrokeLetters.Print(body, "POLICE", Vector2.Zero, 0.05f, MaterialId.Stripe))
        {
            whole.Append(stroke.Build(White));
        }

        var mesh = new Mesh(whole) { HasLods = true };
        // Asks for a level with about a twentieth of the triangles.
        MeshData simple = mesh.LodFor(mesh.Triangles / 20f).Data;
        Assert.All(StrokeLetters.LinesOf("POLICE"), line =>
        {
            // Takes the middle of each stroke from the letters' grid to the body: the grid's point
            // (8.5, 2) lands on zero, and 4 units of 0.0125 make the height of 0.05.
            Vector2 place = ((line.From + line.To) / 2 - new Vector2(8.5f, 2)) * 0.0125f;
            Assert.True(FrontOf(simple, place).Tint.X > 200, $"The stroke from {line.From} to {line.To} is hidden.");
        });
    }

    /// <summary>A corner of the foremost triangle at a place.</summary>
    private static Vertex FrontOf(MeshData mesh, Vector2 place)
    {
        // Where no triangle covers the place, this stays black, and the caller's check fails.
        Vertex front = default;
        float nearest = float.MinValue;
        foreach (int[] triangle in mesh.Indices.Chunk(3))
        {
            Vector3 a = mesh.Vertices[triangle[0]].Position,
                ab = mesh.Vertices[triangle[1]].Position - a,
                ac = mesh.Vertices[triangle[2]].Position - a;
            // Solves place = a + u · ab + v · ac in X and Y. The area is signed and doubled, and
            // positive when the triangle faces +Z. An area of zero gives infinities or NaN rather
            // than an exception, and the test below passes over it.
            float area = ab.X * ac.Y - ab.Y * ac.X,
                x = place.X - a.X,
                y = place.Y - a.Y,
                u = (x * ac.Y - y * ac.X) / area,
                v = (ab.X * y - ab.Y * x) / area;
            float depth = a.Z + ab.Z * u + ac.Z * v;
            // The place is inside when neither weight is negative and their sum is at most 1; the
            // greatest Z is the foremost.
            if (area > 0 && u >= 0 && v >= 0 && u + v <= 1 && depth > nearest)
            {
                (nearest, front) = (depth, mesh.Vertices[triangle[0]]);
            }
        }

        return front;
    }
}
