using System.Numerics;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>The Mire Queen's body.</summary>
public static class Queens
{
    public static readonly Vector3 Heart = new(0, 2.49f, 0.08f);

    public static Mesh Body { get; } = new("queen", QueenBody.Build);

    /// <param name="side">1 for the right one, -1 for the left.</param>
    public static Vector3 Eye(float side) => new(0.056f * side, 3.175f, 0.128f);

    /// <summary>Makes her and her root ahead of their first drawing. Safe on any thread.</summary>
    public static void Prepare() =>
        Parallel.Invoke(Body.Prepare, QueenRootMeshes.Stump.Prepare, QueenRootMeshes.Crook.Prepare, QueenRootMeshes.Bulb.Prepare, QueenWard.Web.Prepare);

    public static void Wear(SkinnedRenderer renderer, Armature armature)
    {
        renderer.Armature = armature;
        renderer.Mesh = Body;
        renderer.Material = Patterns.Painted(1.8f);
        renderer.LocalBounds = new Bounds(new(-2.4f, -0.6f, -2.4f), new(2.4f, 4.8f, 2.8f));
    }
}
