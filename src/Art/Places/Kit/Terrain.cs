using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Uneven ground. It has no collider: keep it level where anybody walks.</summary>
internal static class Terrain
{
    /// <summary>A floor whose vertices are displaced by a height field and tinted by their position.</summary>
    /// <param name="seams">Where it needs vertices all along z: under the rim of what lies on it, so that both take the same light there.</param>
    public static void Add(
        QuadBatch batch,
        Vector2 low,
        Vector2 high,
        Func<Vector2, float> height,
        Func<Vector3, Vector3> tint,
        ReadOnlySpan<Pit> pits,
        params ReadOnlySpan<float> seams
    )
    {
        const float Reach = 0.5f;
        int first = batch.Mesh.Vertices.Count;
        Pit[] cuts = [.. pits, .. seams.ToArray().Select(x => new Pit(low with { X = x }, low with { X = x }))];
        batch.AddFloor(low, high, 0f, Vector3.One, cuts);
        for (int i = first; i < batch.Mesh.Vertices.Count; i++)
        {
            Vertex vertex = batch.Mesh.Vertices[i];
            var at = new Vector2(vertex.Position.X, vertex.Position.Z);
            vertex.Position.Y = height(at);
            vertex.Normal = Vector3.Normalize(
                new Vector3(vertex.Position.Y - height(at + Vector2.UnitX * Reach), Reach, vertex.Position.Y - height(at + Vector2.UnitY * Reach))
            );
            Vector3 color = tint(vertex.Position);
            vertex.Tint = Byte4.Of(color.X, color.Y, color.Z, 1f);
            batch.Mesh.Vertices[i] = vertex;
        }
    }
}
