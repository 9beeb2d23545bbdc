using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>The Chorister's mesh and material.</summary>
public static class Choristers
{
    private static readonly Mesh body = new("chorister", () => ChoristerBody.Build());
    private static readonly Material linen = Patterns.Painted().With("outline", 0.35f);

    public static void Prepare() => body.Prepare();

    public static void Wear(SkinnedRenderer renderer, Armature armature)
    {
        renderer.Armature = armature;
        renderer.Mesh = body;
        renderer.Material = linen;
        renderer.Feet = HumanSkeleton.Soles; // His bones begin with a man's.
        renderer.LocalBounds = new Bounds(new(-1.2f, -0.3f, -1.2f), new(1.2f, 2.5f, 2f));
    }
}
