using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Art.HardSurface;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>Bakes parts into one mesh whose pieces hang on the bones of <see cref="HandsSkeleton"/>.</summary>
internal static class GunMesh
{
    /// <summary>Triangles. A gun that is held at low quality wants fewer, and so does a small picture of one.</summary>
    private const float CoarseBelow = 3000;

    private static readonly Weathering InUse = new(GunDesign.Millimetre),
        CoarseGlove = InUse with { Detail = 45 };

    /// <summary>Cached on disk.</summary>
    /// <param name="gun">Whose pieces they are: it may mirror them, and bend its slide.</param>
    public static Mesh Make(string name, GunDesign gun, Func<(string Bone, Part[] Parts)[]> pieces) =>
        new($"gun/{name}", () => Assemble(gun, pieces(), solid => MeshBaker.Bake(solid, InUse))) { HasLods = false };

    /// <summary>A whole gun, and a coarse mesh of it for low quality.</summary>
    public static Mesh Make(GunDesign gun)
    {
        (string, Part[])[] Pieces() =>
            [(HandsSkeleton.Gun, gun.Body()), (HandsSkeleton.Magazine, gun.Magazine()), (HandsSkeleton.Slide, gun.Slide()), (HandsSkeleton.Shell, gun.Shell())];
        return new Mesh($"gun/{gun.Name}", () => Assemble(gun, Pieces(), solid => MeshBaker.Bake(solid, InUse)))
        {
            HasLods = false,
            SimplifiedBelow = CoarseBelow,
            Distant = new Mesh($"gun/{gun.Name}-coarse", () => Assemble(gun, Parts.Coarsely(Pieces), solid => BakeSeen(solid, InUse))) { HasLods = false },
        };
    }

    /// <summary>Gloves, and a coarse mesh of them for low quality.</summary>
    public static Mesh MakeHands(string name, GunDesign gun, GloveStyle style, (string Bone, HandPose Pose)[] hands)
    {
        MeshData Make(bool isCoarse)
        {
            (string, Part[])[] pieces = Array.ConvertAll(hands, hand => (hand.Bone, new[] { new Glove(style, isCoarse).Make(hand.Pose) }));
            return Assemble(gun, pieces, solid => BakeSeen(solid, isCoarse ? CoarseGlove : InUse));
        }

        Vector3 eye = -gun.Held * new Vector3(gun.IsLeftHanded ? -1 : 1, 1, 1);
        return new Mesh($"gun/{name}", () => Make(isCoarse: false))
        {
            HasLods = false,
            Distant = new Mesh($"gun/{name}-coarse", () => ViewGrain.Weld(Make(isCoarse: true), eye)) { HasLods = false },
        };
    }

    private static MeshData BakeSeen(Part solid, Weathering worn) => Buried.Remove(MeshBaker.Bake(solid, worn), solid, GunDesign.Millimetre);

    private static MeshData Assemble(GunDesign gun, (string Bone, Part[] Parts)[] pieces, Func<Part, MeshData> bake)
    {
        var whole = new MeshData();
        byte frame = (byte)HandsSkeleton.Shared.Index(HandsSkeleton.Gun);

        // Each piece shades only itself: what moves away must leave no shadow behind.
        foreach ((string bone, Part[] parts) in pieces.Where(piece => piece.Parts.Length > 0))
        {
            Part solid = Parts.Group(parts);
            MeshData piece = bake(gun.IsLeftHanded ? solid.Scale(x: -1) : solid);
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
