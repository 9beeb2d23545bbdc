using System.Runtime.InteropServices;
using SableFen.Art.HardSurface;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>Bakes parts into one mesh whose pieces hang on the bones of <see cref="HandsSkeleton"/>.</summary>
internal static class GunMesh
{
    private static readonly Weathering InUse = new(GunDesign.Millimetre);

    /// <summary>Cached on disk.</summary>
    public static Mesh Make(string name, Func<(string Bone, Part[] Parts)[]> pieces) => new($"gun/{name}", () => Assemble(pieces())) { HasLods = false };

    private static MeshData Assemble((string Bone, Part[] Parts)[] pieces)
    {
        var whole = new MeshData();

        // Each piece shades only itself: what moves away must leave no shadow behind.
        foreach ((string bone, Part[] parts) in pieces.Where(piece => piece.Parts.Length > 0))
        {
            MeshData piece = MeshBaker.Bake(Parts.Group(parts), InUse);
            foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(piece.Vertices))
            {
                vertex.Bones = new Byte4((byte)HandsSkeleton.Shared.Index(bone), 0, 0, 0);
                vertex.Weights = new Byte4(255, 0, 0, 0);
            }

            whole.Append(piece, bone);
        }

        return whole;
    }
}
