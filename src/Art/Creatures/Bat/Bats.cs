using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>The Bell Bat's mesh and material.</summary>
public static class Bats
{
    private static readonly Mesh body = new("bat", () => BatBody.Build());
    private static readonly Material hide = Patterns.Painted().With("outline", 0.35f);

    public static void Prepare() => body.Prepare();

    public static void Wear(SkinnedRenderer renderer, Armature armature)
    {
        renderer.Armature = armature;
        renderer.Mesh = body;
        renderer.Material = hide;
        renderer.LocalBounds = new Bounds(new(-1.3f, -1f, -1f), new(1.3f, 1.2f, 2.2f));
    }
}
