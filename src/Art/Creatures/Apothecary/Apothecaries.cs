using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>The fever ward's dispenser: a long coat, a respirator, and on his back the carboy that he fills his flasks from.</summary>
public static class Apothecaries
{
    public static readonly Color Brew = new(0.30f, 0.85f, 0.16f);

    /// <summary>The middle of the carboy, and of the right lens, in the bind pose.</summary>
    public static readonly Vector3 Carboy = new(0, 1.52f, -0.32f),
        Lens = new(0.047f, 1.735f, 0.228f);

    public static readonly LimbedRig Rig = MakeRig();

    private static readonly Mesh whole = new("apothecary", () => ApothecaryBody.Whole()),
        half = new("apothecary-half", () => ApothecaryBody.Half()),
        glass = new("apothecary-glass", () => ApothecaryBody.Glass());

    /// <summary>White, or what a ward's linen turns into.</summary>
    private static readonly Material[] coats =
    [
        MakeCoat(default, default),
        MakeCoat(new(0.62f, 0.80f, 0.82f, 0.9f), new(1.10f, 0.90f, 0.66f, 0.9f)),
        MakeCoat(new(0.95f, 0.80f, 0.55f, 0.9f), new(0.60f, 0.66f, 0.90f, 0.9f)),
        MakeCoat(new(0.62f, 0.72f, 0.55f, 0.9f), new(0.90f, 0.88f, 0.85f, 0.9f)),
    ];

    private static readonly LookDeal deal = new(coats.Length);

    private static readonly Material shining = Patterns.Painted().With("flash", Brew.WithAlpha(0.2f));

    /// <summary>Makes the meshes ahead of their first drawing. Safe on any thread.</summary>
    public static void Prepare() => Parallel.ForEach(new[] { whole, half, glass }, mesh => mesh.Prepare());

    public static void Wear(SkinnedRenderer skin, SkinnedRenderer glowing, Armature armature)
    {
        Put(skin, whole, armature);
        glowing.Mesh = glass;
        glowing.Material = shining;
        glowing.Armature = armature;
        glowing.LocalBounds = skin.LocalBounds;
    }

    /// <summary>Another coat in each life, whole and halved. Neighbours differ.</summary>
    public static void DressNext(Armature armature, params ReadOnlySpan<SkinnedRenderer> bodies)
    {
        Material coat = coats[deal.For(armature.Object)];
        foreach (SkinnedRenderer body in bodies)
        {
            body.Material = coat;
        }
    }

    /// <summary>What the carboy leaves of him.</summary>
    public static void WearHalf(SkinnedRenderer skin, Armature armature) => Put(skin, half, armature);

    private static LimbedRig MakeRig()
    {
        var rig = new LimbedRig(
            pelvis: new(0, 1.00f, 0),
            chest: new(0, 1.36f, 0),
            neck: new(0, 1.55f, 0.04f),
            head: new(0, 1.63f, 0.10f),
            crown: new(0, 1.84f, 0.16f),
            jaw: new(0, 1.67f, 0.13f),
            arm: new(new(0.19f, 1.50f, 0.02f), new(0.39f, 1.25f, -0.06f), new(0.53f, 0.99f, 0.06f), new(0.61f, 0.83f, 0.13f)),
            leg: new(new(0.10f, 0.96f, 0), new(0.12f, 0.53f, 0.05f), new(0.13f, 0.09f, -0.02f), new(0.14f, 0.03f, 0.13f))
        )
        {
            IsUpright = true,
        };
        rig.Skeleton.Drape(Bip.Thigh(Side.Left), Bip.Thigh(Side.Right));
        return rig;
    }

    private static Material MakeCoat(Color coat, Color trousers) =>
        Patterns.Painted().With("outline", 0.5f).With("dyedTop", coat).With("dyedLegs", trousers).With("waist", 0.45f);

    private static void Put(SkinnedRenderer skin, Mesh mesh, Armature armature)
    {
        skin.Mesh = mesh;
        skin.Material = coats[0];
        skin.Armature = armature;
        skin.Feet = GroundShade.Of(Rig.Skeleton, size: 1f, Rig.Soles(Bip.Toe(Side.Left), Bip.Toe(Side.Right)));
    }
}
