using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>The bodies of the bilges. Skins follow matrices that <see cref="BilgeWater"/> keeps, not the armature itself.</summary>
public static class Bilges
{
    private static readonly Material[] clothes =
    [
        .. new Vector3[] { new(1f), new(1.25f, 1.05f, 0.75f), new(0.80f, 0.90f, 1.05f) }.Select(tint =>
            DeadFace.On(Patterns.Painted().With("cloth", Color.Of(tint)), new(0.036f, 1.694f, 0.078f))
        ),
    ];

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

    /// <summary>Others of them worked on other barges.</summary>
    public static void Wear(SkinnedRenderer renderer, Matrix4x4[] bones, int dye)
    {
        renderer.Mesh = body;
        renderer.Bones = bones;
        renderer.Material = clothes[dye % clothes.Length];
        renderer.Feet = soles;
    }

    /// <summary>The sack has a skin of its own: light comes through it.</summary>
    public static void WearSack(SkinnedRenderer renderer, Matrix4x4[] bones)
    {
        renderer.Mesh = sack;
        renderer.Bones = bones;
        renderer.Material = Patterns.Painted();
    }
}
