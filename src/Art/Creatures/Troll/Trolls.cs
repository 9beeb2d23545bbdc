/*
 * Holds the troll's meshes, materials and foot shade as shared statics, and dresses a renderer in
 * them through Wear. Bones are looked up by index in TrollSkeleton.Shared, so the armature given
 * to Wear has to follow that skeleton.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>The Old Troll's body, in grey or in green.</summary>
public static class Trolls
{
    public static Mesh Body { get; } = new("troll", TrollBody.Build) { FaceBone = TrollSkeleton.Shared.Index(Bip.Head) };

    /// <summary>What is left of him.</summary>
    public static Mesh Stone { get; } = new("troll-stone", TrollBody.LooseStone);

    public static Mesh Bedstead { get; } = new("troll-bedstead", TrollBody.LooseBedstead);

    public static Material Grey { get; } = Patterns.Painted(1.3f);

    /// <summary>
    /// The tint lifts green above 1 and lowers red and blue, over the same detail scale as Grey.
    /// </summary>
    public static Material Green { get; } =
        new Material(ShaderKind.Painted) { Texture = Patterns.Detail, Tint = new Color(0.72f, 1.15f, 0.58f) }.With("detail", 1.3f);

    /// <summary>
    /// Each spot lies on the ground 0.14 m ahead of the resting ankle.
    /// </summary>
    private static readonly Foot[] shade = GroundShade.Of(
        TrollSkeleton.Shared,
        size: 2.4f,
        Sides.Both.Select(side => new Foot(TrollSkeleton.Shared.Index(Bip.Foot(side)), new Vector3(0.52f * side.Sign(), 0f, -0.2f), Size: 3.4f))
    );

    /// <param name="side">1 for the right one, -1 for the left.</param>
    public static Vector3 Eye(float side) => new(0.112f * side, 2.385f, 0.968f);

    /// <summary>
    /// Puts on Grey; for Green, set the material afterwards.
    /// </summary>
    public static void Wear(SkinnedRenderer renderer, Armature armature)
    {
        renderer.Armature = armature;
        renderer.Mesh = Body;
        renderer.Material = Grey;
        renderer.Feet = shade;
        renderer.LocalBounds = new Bounds(new(-3f, -0.4f, -3f), new(3f, 4.2f, 3.8f));
    }
}
