using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>The bodies of the bilges. Skins follow matrices that <see cref="BilgeWater"/> keeps, not the armature itself.</summary>
public static class Bilges
{
    /// <summary>Metres in the bind pose: waders end below the chest, and the cap is all that is woven above the neck.</summary>
    private const float Chest = 1.25f,
        Neck = 1.61f;

    /// <summary>The crews of several barges: waders, caps and skins.</summary>
    private static readonly Material[] crews =
    [
        Dye(default, default, default),
        Dye(new(2.20f, 1.58f, 0.53f, 0.9f), new(2.60f, 0.87f, 0.65f, 0.9f), new(1.10f, 1.00f, 0.74f, 0.7f)),
        Dye(new(0.90f, 1.20f, 1.70f, 0.9f), new(2.90f, 2.20f, 0.72f, 0.9f), new(0.80f, 0.96f, 1.12f, 0.7f)),
        Dye(new(0.68f, 0.53f, 0.45f, 0.9f), new(3.00f, 2.95f, 2.70f, 0.9f), new(1.10f, 0.88f, 0.84f, 0.7f)),
        Dye(new(1.75f, 0.70f, 0.53f, 0.9f), new(0.87f, 1.60f, 0.95f, 0.9f), new(0.92f, 1.04f, 0.80f, 0.7f)),
    ];

    private static readonly LookDeal deal = new(crews.Length);

    /// <summary>Every second one drank from the other end of the hose.</summary>
    private static readonly MirrorImage mirror = new(BilgeSkeleton.Shared.Mirrored(Bip.Opposite), []);

    private static readonly Foot[] soles =
    [
        .. Sides.Both.Select(side => new Foot(
            HumanSkeleton.Shared.Index(Bip.Foot(side)),
            HumanSkeleton.Shared[Bip.Foot(side)].Position with { Y = 0f } + new Vector3(0f, 0f, 0.05f)
        )),
    ];

    private static readonly Mesh body = new("bilge", BilgeBody.Build),
        sack = new("bilge-sack", BilgeBody.BuildSack);

    /// <summary>Makes the meshes ahead of their first drawing. Safe on any thread.</summary>
    public static void Prepare() => Parallel.Invoke(body.Prepare, sack.Prepare);

    /// <param name="belly">Has a material of its own: light comes through it.</param>
    public static void Wear(SkinnedRenderer skin, SkinnedRenderer belly, Matrix4x4[] bones)
    {
        (skin.Mesh, belly.Mesh) = (body, sack);
        skin.Bones = belly.Bones = bones;
        (skin.Material, belly.Material) = (crews[0], Patterns.Painted());
        skin.Feet = soles;
    }

    /// <summary>Another one of them in each life. Neighbours differ.</summary>
    public static void DressNext(SceneObject wearer, SkinnedRenderer skin, SkinnedRenderer belly)
    {
        int look = deal.For(wearer);
        skin.Material = crews[look];
        skin.Mirror = belly.Mirror = look % 2 == 1 ? mirror : null;
    }

    private static Material Dye(Color waders, Color cap, Color skin) =>
        DeadFace.On(Patterns.Painted(), new(0.036f, 1.694f, 0.078f)).WithDyes(default, waders, cap, Chest, Neck).With("dyedSkin", skin);
}
