using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Beasts;

/// <summary>Those whom the harbour gave back.</summary>
public static class Drowned
{
    private const float Near = 1f, Far = 2.3f;

    private static readonly string[] recipe =
        ["Sculpting/", "Beasts/Flesh.cs", "Beasts/DrownedSkeleton.cs", "Beasts/DrownedBody.cs", "Beasts/DrownedPainter.cs"];

    private static readonly DrownedLook[] looks =
    [
        new("Sailor"),
        new("Fisher") { HasBelt = false, Jersey = new(0.40f, 0.30f, 0.20f), Stripes = new(0.36f, 0.27f, 0.18f), Trousers = new(0.55f, 0.45f, 0.16f) },
    ];

    private static readonly Mesh[] bodies = [.. looks.Select(MakeMesh)];

    private static readonly Foot[] soles = [.. Sides.Both.Select(side => new Foot(
        DrownedSkeleton.Shared.Index(Bip.Foot(side)), DrownedSkeleton.Shared[Bip.Foot(side)].Place with { Y = 0f } + new Vector3(0f, 0f, 0.07f)))];

    /// <summary>Makes the bodies ahead of their first drawing. Safe on any thread.</summary>
    public static void Prepare() => Parallel.ForEach(bodies, body => body.Prepare());

    /// <summary>Puts one of them on a drawer that follows the armature. Its skin is its own: it begins to shine before it bursts.</summary>
    public static void Wear(SkinnedDrawer drawer, Armature armature, int body)
    {
        drawer.Armature = armature;
        drawer.Mesh = bodies[body % bodies.Length];
        drawer.Material ??= Patterns.Painted();
        drawer.Feet = soles;
    }

    public static void Deal(SkinnedDrawer drawer, Armature armature) => Wear(drawer, armature, Dice.Range(0, bodies.Length));

    private static Mesh MakeMesh(DrownedLook look) => new(typeof(Drowned), $"drowned-{look.Name}", recipe, () => DrownedBody.Build(look, Near))
    {
        Coarse = new Mesh(typeof(Drowned), $"drowned-{look.Name}-far", recipe, () => DrownedBody.Build(look, Far)),
    };
}
