using System.Runtime.InteropServices;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>Makes robes and coats of meshes that follow bones.</summary>
public static class Draping
{
    /// <summary>Lets a mesh hang on its bones instead, where the skeleton has a drape for them.</summary>
    public static MeshData Draped(this MeshData mesh, Skeleton skeleton)
    {
        byte Of(byte bone) => (byte)skeleton.DrapeOf(bone);
        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(mesh.Vertices))
        {
            vertex.Bones = new Byte4(Of(vertex.Bones.X), Of(vertex.Bones.Y), Of(vertex.Bones.Z), Of(vertex.Bones.W));
        }

        return mesh;
    }
}
