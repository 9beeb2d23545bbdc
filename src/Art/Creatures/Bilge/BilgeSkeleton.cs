using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>
/// The bones that all walkers share, and behind them three that no clip knows: what is full of water has a will of its own.
/// </summary>
public static class BilgeSkeleton
{
    public const string Belly = "Bilge Belly",
        Gullet = "Bilge Gullet",
        Jaw = "Bilge Jaw";

    /// <summary>What each soft part hangs on, and about which point it swells or swings.</summary>
    public static readonly (string Bone, string On, Vector3 Middle)[] Soft =
    [
        (Belly, Bip.Spine1, new(0, 1.05f, 0.10f)),
        (Gullet, Bip.Neck, new(0, 1.515f, 0.045f)),
        (Jaw, Bip.Head, new(0, 1.655f, 0.010f)),
    ];

    public static readonly Skeleton Shared = Make();

    private static Skeleton Make()
    {
        var skeleton = new Skeleton();
        foreach (SkeletonBone bone in HumanSkeleton.Shared.Bones)
        {
            skeleton.Add(bone.Name, bone.Parent < 0 ? null : HumanSkeleton.Shared.Bones[bone.Parent].Name, bone.Position, bone.Rotation);
        }

        foreach ((string bone, string on, Vector3 middle) in Soft)
        {
            skeleton.Add(bone, on, middle, Quaternion.Identity);
        }

        return skeleton;
    }
}
