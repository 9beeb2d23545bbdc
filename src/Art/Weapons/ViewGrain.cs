using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>
/// Projects the grain of what is held away from the eye. Box mapping splits the vertices wherever a curved surface changes from one axis to
/// another; this way they can be joined, and the grain is stretched only where the eye sees a surface edge-on.
/// </summary>
internal static class ViewGrain
{
    /// <summary>Metres after which leather and cloth repeat their grain.</summary>
    private const float Leather = 0.060f,
        Cloth = 0.085f;

    /// <summary>Joins vertices that differ by nothing but their grain.</summary>
    /// <param name="eye">In the mesh's own space, whose origin is the trigger.</param>
    public static MeshData Weld(MeshData mesh, Vector3 eye)
    {
        Vector3 ahead = Vector3.Normalize(-eye),
            right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, ahead)),
            up = Vector3.Cross(ahead, right);
        var welded = new MeshData();
        welded.Parts.AddRange(mesh.Parts);
        var places = new Dictionary<(Vector3, Vector3, Byte4, Byte4, Byte4), int>();
        foreach (int old in mesh.Indices)
        {
            Vertex vertex = mesh.Vertices[old];
            var place = (vertex.Position, vertex.Normal, vertex.Tint, vertex.Paint, vertex.Bones);
            if (!places.TryGetValue(place, out int index))
            {
                places[place] = index = welded.Vertices.Count;
                var flat = new Vector2(Vector3.Dot(vertex.Position, right), Vector3.Dot(vertex.Position, up));
                welded.Vertices.Add(vertex with { TexCoord = flat / (vertex.Paint.Z == 0 ? Leather : Cloth) });
            }

            welded.Indices.Add(index);
        }

        return welded;
    }
}
