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
                new Mesh($"drowned-{look.Name}", () => DrownedBody.BuildSkin(look)),
                new Mesh($"drowned-{look.Name}-clothes", () => DrownedBody.BuildClothes(look))
            )
        ),
    ];

    /// <summary>What the sea has made of jersey and trousers, and of the skin.</summary>
    private static readonly (Material Cloth, Color Skin, float Size)[] guises =
    [
        Dye(default, default, Color.White, 1f),
        Dye(new(0.95f, 0.70f, 0.55f, 0.8f), new(0.62f, 0.70f, 0.85f, 0.8f), new(1.10f, 1.00f, 0.74f), 1.06f),
        Dye(new(0.62f, 0.85f, 0.95f, 0.8f), new(1.05f, 0.95f, 0.80f, 0.8f), new(0.74f, 0.92f, 1.12f), 0.94f),
        Dye(new(0.72f, 0.90f, 0.60f, 0.8f), new(0.60f, 0.55f, 0.52f, 0.8f), new(1.05f, 0.82f, 0.96f), 1.02f),
    ];

    private static readonly Stature[] statures = [.. guises.Select(guise => new Stature(DrownedSkeleton.Shared, guise.Size, Bip.Footsteps, Bip.Head))];

    private static readonly LookDeal deal = new(looks.Length * guises.Length, looks.Length);

    private static readonly Foot[] shade = GroundShade.Of(
        DrownedSkeleton.Shared,
        size: 1f,
        Sides.Both.Select(side => new Foot(
            DrownedSkeleton.Shared.Index(Bip.Foot(side)),
            DrownedSkeleton.Shared[Bip.Foot(side)].Position with { Y = 0f } + new Vector3(0f, 0f, 0.07f)
        ))
    );

    /// <summary>Makes the bodies ahead of their first drawing. Safe on any thread.</summary>
    public static void Prepare()
    {
        DrownedFace.Prepare();
        Parallel.ForEach(bodies.SelectMany(body => new[] { body.Skin, body.Clothes }), mesh => mesh.Prepare());
    }

    /// <summary>Puts one of them on two drawers that follow the armature. The skin has a material of its own: it shines before it bursts.</summary>
    /// <param name="guise">Who of those that share the body.</param>
    public static void Wear(SkinnedRenderer skin, SkinnedRenderer clothes, Armature armature, int body, int guise = 0)
    {
        (Mesh bare, Mesh worn) = bodies[body % bodies.Length];
        skin.Mesh = bare;
        clothes.Mesh = worn;
        skin.Armature = clothes.Armature = armature;
        armature.Stature = statures[guise];
        skin.Material ??= MakeSkin();
        skin.Material.Tint = guises[guise].Skin;
        clothes.Material = guises[guise].Cloth;
        skin.Feet = shade;
    }

    /// <summary>Another one of them in each life. Neighbours differ.</summary>
    public static void WearNext(SkinnedRenderer skin, SkinnedRenderer clothes, Armature armature)
    {
        int look = deal.For(armature.Object);
        Wear(skin, clothes, armature, look, look / bodies.Length);
    }

    /// <summary>For one of them alone.</summary>
    public static Material MakeSkin() => DrownedFace.On(Patterns.Painted().With("outline", 0.45f));

    private static (Material, Color, float) Dye(Color jersey, Color trousers, Color skin, float size) =>
        (Patterns.Painted().With("outline", 0.6f).With("dyedTop", jersey).With("dyedLegs", trousers).With("waist", 0.80f), skin, size);
}
