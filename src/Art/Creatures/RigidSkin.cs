using System.Runtime.InteropServices;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>Skin weights for tubes and shells, which have no shapes to take them from.</summary>
public static class RigidSkin
{
    /// <summary>Binds a mesh to one bone, or to a chain of bones that hangs down, blending by height at each joint.</summary>
    public static MeshData BoundTo(this MeshData mesh, Skeleton skeleton, params string[] chain)
    {
        const float Blend = 0.4f;
        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(mesh.Vertices))
        {
            int lower = 0;
            while (lower + 1 < chain.Length && vertex.Position.Y < skeleton[chain[lower + 1]].Position.Y + Blend / 2)
            {
                lower++;
            }

            float share = lower == 0 ? 1 : Math.Clamp((skeleton[chain[lower]].Position.Y - vertex.Position.Y) / Blend + 0.5f, 0, 1);
            byte weight = (byte)(share * 255);
            vertex.Bones = new Byte4((byte)skeleton.Index(chain[lower]), (byte)skeleton.Index(chain[Math.Max(lower - 1, 0)]), 0, 0);
            vertex.Weights = new Byte4(weight, (byte)(255 - weight), 0, 0);
        }

        return mesh;
    }
}
