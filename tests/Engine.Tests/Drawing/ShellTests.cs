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

        Assert.All(mesh.Vertices, vertex => Assert.Equal(0.21f, vertex.Position.Length(), 0.002f));
        Assert.Equal(mesh.Vertices.Count / 2, mesh.Vertices.Count(vertex => vertex.Normal.Z > 0));
        Assert.All(mesh.Indices.Chunk(3), triangle =>
        {
            (Vertex a, Vertex b, Vertex c) = (mesh.Vertices[triangle[0]], mesh.Vertices[triangle[1]], mesh.Vertices[triangle[2]]);
            Assert.True(Vector3.Dot(Vector3.Cross(b.Position - a.Position, c.Position - a.Position), a.Normal) > 0);
        });
    }
}
