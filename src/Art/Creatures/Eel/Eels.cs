using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>The meshes and the material of the Eel. All heads share them.</summary>
public static class Eels
{
    private static readonly Mesh head = new("eel-head", () => EelBody.Build()),
        burrow = new("eel-burrow", () => EelBody.Burrow());
    private static readonly Material slime = Patterns.Painted().With("outline", 0.35f);

    /// <summary>Under the head and the neck behind it, wherever they come near the ground.</summary>
    private static readonly Foot[] shade =
    [
        .. new[] { Bip.Head, EelSkeleton.Vertebra(0), EelSkeleton.Vertebra(2) }.Select(bone => new Foot(
            EelSkeleton.Shared.Index(bone),
            EelSkeleton.Shared[bone].Position,
            Size: 1.5f
        )),
    ];

    public static void Prepare() => Parallel.Invoke(() => head.Prepare(), () => burrow.Prepare());

    public static void Wear(SkinnedRenderer renderer, Armature armature)
    {
        renderer.Armature = armature;
        renderer.Mesh = head;
        renderer.Material = slime;
        renderer.Feet = shade;
        renderer.LocalBounds = new Bounds(new(-2.8f, -0.3f, -2.5f), new(2.8f, 5.6f, 6.2f));
    }

    public static void ShowBurrow(MeshRenderer renderer)
    {
        renderer.Mesh = burrow;
        renderer.Material = slime;
    }
}
