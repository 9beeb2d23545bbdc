/*
 * Dresses a renderer as a bat: Wear gives it the armature, the one shared mesh and the first hide,
 * and Change lets the hides pick another.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>The Bell Bat's mesh and material.</summary>
public static class Bats
{
    private static readonly Mesh body = new("bat", () => BatBody.Build());
    private static readonly Hides hides = new(0.35f, new Vector3(1f), new(1.05f, 1.50f, 0.95f), new(0.62f, 0.95f, 1.25f), new(1.30f, 1.60f, 1.60f));

    public static void Prepare() => body.Prepare();

    public static void Wear(SkinnedRenderer renderer, Armature armature)
    {
        renderer.Armature = armature;
        renderer.Mesh = body;
        renderer.Material = hides[0];
        // Far larger than the resting bat, above all in front, because Bite carries the body 1.5
        // forward.
        renderer.LocalBounds = new Bounds(new(-1.3f, -1f, -1f), new(1.3f, 1.2f, 2.2f));
    }

    /// <summary>Another one of the colony.</summary>
    public static void Change(SkinnedRenderer renderer) => hides.Change(renderer);
}
