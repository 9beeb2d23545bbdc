/*
 * Checks that meshes survive saving, mirroring and the removal of hidden triangles. The cases
 * start from one unit square in the plane Z = 0, whose winding agrees with its normal.
 */
using System.Numerics;

namespace SableFen.Engine.Tests.Drawing;

public sealed class MeshDataTests
{
    [Fact]
    public void A_mesh_round_trips_to_disk_and_a_damaged_one_is_refused()
    {
        MeshData mesh = new();
        mesh.Append(Square(), "front");
        mesh.Append(Square(), Matrix4x4.CreateTranslation(0f, 0f, 2f), "back");
        byte[] bytes = mesh.ToBytes();
        var read = MeshData.FromBytes(bytes);
        Assert.Equal(mesh.Vertices, read.Vertices);
        Assert.Equal(mesh.Indices, read.Indices);
        Assert.Equal(mesh.Parts, read.Parts);
        // One input has lost its last 7 bytes, the other is no mesh at all; both must give the
        // same exception.
        Assert.Throws<InvalidDataException>(() => MeshData.FromBytes(bytes[..^7]));
        Assert.Throws<InvalidDataException>(() => MeshData.FromBytes([1, 2, 3]));
    }

    [Fact]
    public void Flipped_it_still_faces_outwards()
    {
        // Mirroring alone would turn the winding against the normals, so the triangles' corner
        // order has to change with it.
        MeshData mesh = Square().Mirrored();
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            Vertex a = mesh.Vertices[mesh.Indices[i]];
            Vector3 b = mesh.Vertices[mesh.Indices[i + 1]].Position,
                c = mesh.Vertices[mesh.Indices[i + 2]].Position;
            Assert.True(Vector3.Dot(Vector3.Cross(b - a.Position, c - a.Position), a.Normal) > 0f);
        }
    }

    [Fact]
    public void Only_wholly_hidden_triangles_are_dropped()
    {
        // Only corner 3 at (0, 1) stays visible. Triangle 0, 1, 2 is wholly hidden and goes; 0, 2,
        // 3 keeps one visible corner and stays, and corner 1, now unused, goes too.
        MeshData left = Square().Without(place => place.X > 0.5f || place.Y < 0.5f);
        Assert.Equal(3, left.Indices.Count);
        Assert.Equal(3, left.Vertices.Count);
    }

    private static MeshData Square()
    {
        var mesh = new MeshData();
        foreach (Vector3 corner in (Vector3[])[new(0f, 0f, 0f), new(1f, 0f, 0f), new(1f, 1f, 0f), new(0f, 1f, 0f)])
        {
            mesh.Vertices.Add(new Vertex { Position = corner, Normal = Vector3.UnitZ });
        }

        mesh.AddQuad(0, 1, 2, 3);
        return mesh;
    }
}
