using System.Runtime.InteropServices;
using SableFen.Art.HardSurface;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>Bakes parts into one mesh whose pieces hang on the bones of <see cref="HandsSkeleton"/>.</summary>
internal static class GunMesh
{
    private static readonly Weathering InUse = new(GunDesign.Millimetre);

    /// <summary>Cached on disk.</summary>
    /// <param name="gun">Whose pieces they are: it may mirror them, and bend its slide.</param>
    public static Mesh Make(string name, GunDesign gun, Func<(string Bone, Part[] Parts)[]> pieces) =>
        new($"gun/{name}", () => Assemble(gun, pieces())) { HasLods = false };

    private static MeshData Assemble(GunDesign gun, (string Bone, Part[] Parts)[] pieces)
    {
        var whole = new MeshData();
        byte frame = (byte)HandsSkeleton.Shared.Index(HandsSkeleton.Gun);

        // Each piece shades only itself: what moves away must leave no shadow behind.
        foreach ((string bone, Part[] parts) in pieces.Where(piece => piece.Parts.Length > 0))
        {
            Part solid = Parts.Group(parts);
            MeshData piece = MeshBaker.Bake(gun.IsLeftHanded ? solid.Scale(x: -1) : solid, InUse);
            foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(piece.Vertices))
            {
                byte weight = (byte)(255 * (bone == HandsSkeleton.Slide ? gun.SlideWeight(vertex.Position / GunDesign.Millimetre) : 1));
                vertex.Bones = new Byte4((byte)HandsSkeleton.Shared.Index(bone), frame, 0, 0);
                vertex.Weights = new Byte4(weight, (byte)(255 - weight), 0, 0);
            }

            whole.Append(piece, bone);
        }

        return whole;
    }
}
