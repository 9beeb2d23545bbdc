using SableFen.Art.Sculpting;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>People who are still themselves.</summary>
public static class Living
{
    /// <summary>The shared skeleton is a tall man's.</summary>
    public const float LucyScale = 0.92f;

    /// <summary>The night nurse. Her pale scarf and apron tell her from the dead at the far end of a street.</summary>
    public static Look Lucy { get; } =
        new("Lucy")
        {
            Build = new(Bulk: 0.70f, Belly: 0, ShoulderHalfWidth: 0.150f, HipHalfWidth: 0.090f),
            Skin = Complexion.Living,
            HairColor = new(0.26f, 0.17f, 0.12f),
            Clothes = [Legwear.Trousers(0.060f, 0.042f, 0.10f), NurseClothes.Uniform(), NurseClothes.Coat(), NurseClothes.TiedHair(), NurseClothes.Headscarf()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = new(new(0.36f, 0.26f, 0.245f), new(0.28f, 0.21f, 0.20f)),
                [MaterialId.Shirt] = new(new(0.40f, 0.51f, 0.56f), new(0.34f, 0.42f, 0.46f)),
                [MaterialId.Trousers] = new(new(0.33f, 0.40f, 0.44f), new(0.27f, 0.32f, 0.35f)),
                [MaterialId.Apron] = new(new(0.72f, 0.72f, 0.69f), new(0.60f, 0.58f, 0.53f)),
                [MaterialId.Cap] = new(new(0.68f, 0.70f, 0.70f), new(0.58f, 0.59f, 0.58f)),
                [MaterialId.Stripe] = Dye.Of(0.10f, 0.42f, 0.32f),
                [MaterialId.Leather] = Dye.Of(0.24f, 0.20f, 0.18f) with { Gloss = 0.3f },
            },
        };

    /// <summary>Where she darkens the ground as she kneels.</summary>
    public static Foot[] LucyContacts { get; } =
    [
        .. Sides
            .Both.SelectMany(side => new[] { Bip.Toe(side), Bip.Calf(side) })
            .Select(bone => new Foot(HumanSkeleton.Shared.Index(bone), HumanSkeleton.Shared[bone].Position)),
    ];

    public static Material LucyMaterial { get; } = LivingHead.Apply(Patterns.Painted(3.4f).With("pores", 0.2f), LivingHead.WorriedWoman);

    public static Mesh LucyMesh { get; } = new("living-Lucy", () => FigureBuilder.Build(Lucy, 1.25f));
}
