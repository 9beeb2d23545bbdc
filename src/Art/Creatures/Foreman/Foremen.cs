using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>The Foreman's body and his armour. The armour's mesh has a part for each <see cref="ForemanPlate"/>, in their order.</summary>
public static class Foremen
{
    private static readonly Foot[] shade = GroundShade.Of(
        ForemanSkeleton.Shared,
        ForemanSkeleton.Size,
        Sides.Both.Select(side => new Foot(
            ForemanSkeleton.Shared.Index(Bip.Foot(side)),
            ForemanSkeleton.Shared[Bip.Foot(side)].Position with { Y = 0f } + new Vector3(0f, 0f, 0.08f * ForemanSkeleton.Size),
            ForemanSkeleton.Size
        ))
    );

    private static readonly Bounds reach = new(new(-2.6f, -0.4f, -2.8f), new(2.6f, 4.2f, 2.8f));

    /// <summary>With fewer triangles the stripes of his vest and the letters on his chest would run into each other.</summary>
    private const int Stripes = 10_000;

    public static Mesh Body { get; } = new("foreman", () => Grown(ForemanBody.Build())) { FewestTriangles = Stripes };

    public static Mesh Armour { get; } = new("foreman-armour", BuildArmour) { FewestTriangles = Stripes };

    /// <summary>Makes the meshes ahead of their first drawing. Safe on any thread.</summary>
    public static void Prepare() => Parallel.Invoke(Body.Prepare, Armour.Prepare);

    public static void WearBody(SkinnedRenderer renderer, Armature armature)
    {
        Wear(renderer, armature, Body);
        renderer.Material = DeadFace.On(renderer.Material!, new Vector3(0.039f, 1.588f, 0.270f) * ForemanSkeleton.Size);
        renderer.Feet = shade;
    }

    public static void WearArmour(SkinnedRenderer renderer, Armature armature) => Wear(renderer, armature, Armour);

    private static void Wear(SkinnedRenderer renderer, Armature armature, Mesh mesh)
    {
        renderer.Armature = armature;
        renderer.Mesh = mesh;
        renderer.Material = Patterns.Painted(1.9f);
        renderer.LocalBounds = reach;
    }

    private static MeshData BuildArmour()
    {
        var plates = new MeshData[ForemanPlate.All.Length];
        Parallel.For(0, plates.Length, i => plates[i] = ForemanPlates.Build(ForemanPlate.All[i]));
        var armour = new MeshData();
        for (int i = 0; i < plates.Length; i++)
        {
            armour.Append(plates[i], Matrix4x4.CreateScale(ForemanSkeleton.Size), ForemanPlate.All[i].Name);
        }

        return armour;
    }

    private static MeshData Grown(MeshData body)
    {
        var grown = new MeshData();
        grown.Append(body, Matrix4x4.CreateScale(ForemanSkeleton.Size));
        return grown;
    }
}
