/*
 * Defines four living people, each as a mesh and a matching material that have to be used
 * together. Lucy's look is the pattern for the rest: Marta, Nora and Edith are copies of it, so a
 * change to her build or clothes reaches them wherever they do not override it. Dressed copies her
 * dye table, replaces the colours of coat, cap, apron, stripe and metal, and hands the look to
 * FigureBuilder; shirt, trousers and leather keep her dyes. The dirty shade is a fraction of the
 * clean one: Marta's coat goes from 0.56 red to 0.448.
 */
using System.Numerics;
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
                [MaterialId.Coat] = new(new(0.21f, 0.255f, 0.32f), new(0.17f, 0.20f, 0.25f)),
                [MaterialId.Shirt] = new(new(0.40f, 0.51f, 0.56f), new(0.34f, 0.42f, 0.46f)),
                [MaterialId.Trousers] = new(new(0.33f, 0.40f, 0.44f), new(0.27f, 0.32f, 0.35f)),
                [MaterialId.Apron] = new(new(0.72f, 0.72f, 0.69f), new(0.60f, 0.58f, 0.53f)),
                [MaterialId.Cap] = new(new(0.68f, 0.70f, 0.70f), new(0.58f, 0.59f, 0.58f)),
                [MaterialId.Stripe] = Dye.Of(0.10f, 0.42f, 0.32f),
                [MaterialId.Leather] = Dye.Of(0.24f, 0.20f, 0.18f) with { Gloss = 0.3f },
            },
        };

    /// <summary>
    /// Carries the face alone; the colours of her clothes are in the dyes of the look, which go to
    /// the mesh builder.
    /// </summary>
    public static Material LucyMaterial { get; } = Wearing(LivingHead.WorriedWoman);

    /// <summary>
    /// Built straight from the look and not through Dressed, so the stripe keeps a dye unlike the
    /// apron's. Dressed gives both the same dye, which makes the cross vanish on the others.
    /// </summary>
    public static Mesh LucyMesh { get; } = new("living-Lucy", () => FigureBuilder.Build(Lucy, 1.25f));

    /// <summary>The baker, stout, in a red coat and a floury apron.</summary>
    public static Mesh MartaMesh { get; } =
        new("living-Marta", () =>
            Dressed(
                Lucy with
                {
                    Name = "Marta",
                    HairColor = new(0.42f, 0.24f, 0.10f),
                    Build = Lucy.Build with { Bulk = 0.86f, Belly = 0.035f, HipHalfWidth = 0.104f },
                },
                coat: new(0.56f, 0.17f, 0.13f),
                scarf: new(0.80f, 0.78f, 0.72f),
                apron: new(0.84f, 0.82f, 0.77f)
            )
        );

    /// <summary>
    /// The baker's flushed, floury face. Her stoutness is in the mesh alone, through Bulk and
    /// Belly.
    /// </summary>
    public static Material MartaMaterial { get; } = Wearing(LivingHead.Baker);

    /// <summary>The doctor, in her white coat and a theatre cap, with spectacles and a stethoscope.</summary>
    public static Mesh NoraMesh { get; } =
        new("living-Nora", () =>
            Dressed(
                Lucy with
                {
                    Name = "Nora",
                    HairColor = new(0.20f, 0.19f, 0.19f),
                    Clothes = [.. Lucy.Clothes, Headwear.Spectacles(), NurseClothes.Stethoscope()],
                },
                coat: new(0.78f, 0.80f, 0.78f),
                scarf: new(0.22f, 0.50f, 0.46f),
                apron: new(0.30f, 0.52f, 0.48f)
            )
        );

    /// <summary>
    /// The spectacles are no part of this face: they are a garment added to Nora's clothes, and so
    /// belong to her mesh.
    /// </summary>
    public static Material NoraMaterial { get; } = Wearing(LivingHead.Doctor);

    /// <summary>The light keeper, eighty, white-haired, in yellow oilskins.</summary>
    public static Mesh EdithMesh { get; } =
        new("living-Edith", () =>
            Dressed(
                Lucy with
                {
                    Name = "Edith",
                    HairColor = new(0.74f, 0.74f, 0.72f),
                    IsOld = true,
                },
                coat: new(0.78f, 0.58f, 0.12f),
                scarf: new(0.14f, 0.20f, 0.34f),
                apron: new(0.30f, 0.33f, 0.36f)
            )
        );

    /// <summary>
    /// Edith's age is made twice, painted here and asked of the sculptor by IsOld in her look.
    /// Change one without the other and skin and shape disagree.
    /// </summary>
    public static Material EdithMaterial { get; } = Wearing(LivingHead.LightKeeper);

    /// <summary>
    /// The skin is the same for everyone and only the face differs. It goes through
    /// LivingHead.Apply so that it lands on the enlarged, lowered head.
    /// </summary>
    private static Material Wearing(Texture face) => LivingHead.Apply(Patterns.Painted(3.4f).With("pores", 0.2f), face);

    /// <summary>Only the nurse has a cross on her apron.</summary>
    private static MeshData Dressed(Look look, Vector3 coat, Vector3 scarf, Vector3 apron) =>
        FigureBuilder.Build(
            look with
            {
                Dyes = new Dictionary<MaterialId, Dye>(look.Dyes)
                {
                    [MaterialId.Coat] = new(coat, coat * 0.8f),
                    [MaterialId.Cap] = new(scarf, scarf * 0.85f),
                    [MaterialId.Apron] = new(apron, apron * 0.82f),
                    [MaterialId.Stripe] = new(apron, apron * 0.82f),
                    [MaterialId.Chrome] = Dye.Of(0.30f, 0.30f, 0.31f) with { Gloss = 0.5f },
                    [MaterialId.Steel] = Dye.Of(0.30f, 0.30f, 0.31f) with { Gloss = 0.5f },
                },
            },
            1.25f
        );
}
