using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>Those whom the harbour gave back.</summary>
public static class Drowned
{
    private static readonly DrownedLook[] looks =
    [
        new("Sailor"),
        new("Fisher")
        {
            HasBelt = false,
            Jersey = new(0.30f, 0.24f, 0.17f),
            Stripes = new(0.27f, 0.21f, 0.15f),
            Trousers = new(0.45f, 0.37f, 0.13f),
        },
    ];

    private static readonly (Mesh Skin, Mesh Clothes)[] bodies =
    [
        .. looks.Select(look =>
            (
                MakeMesh($"drowned-{look.Name}", size => DrownedBody.Skin(look, size)),
                MakeMesh($"drowned-{look.Name}-clothes", size => DrownedBody.Clothes(look, size))
            )
        ),
    ];

    private static readonly Material cloth = Patterns.Painted().With("outline", 0.6f);

    private static readonly Foot[] soles =
    [
        .. Sides.Both.Select(side => new Foot(
            DrownedSkeleton.Shared.Index(Bip.Foot(side)),
            DrownedSkeleton.Shared[Bip.Foot(side)].Position with { Y = 0f } + new Vector3(0f, 0f, 0.07f)
        )),
    ];

    /// <summary>Makes the bodies ahead of their first drawing. Safe on any thread.</summary>
    public static void Prepare()
    {
        DrownedFace.Prepare();
        Parallel.ForEach(bodies.SelectMany(body => new[] { body.Skin, body.Clothes }), mesh => mesh.Prepare());
    }

    /// <summary>Puts one of them on two drawers that follow the armature. The skin has a material of its own: it shines before it bursts.</summary>
    public static void Wear(SkinnedRenderer skin, SkinnedRenderer clothes, Armature armature, int body)
    {
        (Mesh bare, Mesh worn) = bodies[body % bodies.Length];
        skin.Mesh = bare;
        clothes.Mesh = worn;
        skin.Armature = clothes.Armature = armature;
        skin.Material ??= MakeSkin();
        clothes.Material = cloth;
        skin.Feet = soles;
    }

    public static void WearRandom(SkinnedRenderer skin, SkinnedRenderer clothes, Armature armature) =>
        Wear(skin, clothes, armature, Rng.Range(0, bodies.Length));

    /// <summary>For one of them alone.</summary>
    public static Material MakeSkin() => DrownedFace.On(Patterns.Painted().With("outline", 0.45f));

    private static Mesh MakeMesh(string name, Func<float, MeshData> build) => new(name, () => build(1f));
}
