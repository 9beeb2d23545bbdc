using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>A man's bones, with a neck that singing has drawn out and a jaw that hangs by its sinews.</summary>
public static class ChoristerSkeleton
{
    public const string Jaw = "Bip001 Jaw";

    private const float LongerNeck = 0.17f;

    /// <summary>Cloth hangs on these.</summary>
    internal static readonly string[] Robed = [.. Sides.Both.Select(Bip.Thigh), .. Sides.Both.Select(Bip.Calf)];

    public static readonly Skeleton Shared = Make();

    private static Skeleton Make()
    {
        var skeleton = new Skeleton();
        IReadOnlyList<SkeletonBone> human = HumanSkeleton.Shared.Bones;
        foreach (SkeletonBone bone in human)
        {
            float lift = bone.Name is Bip.Head or Bip.HeadNub ? LongerNeck : 0;
            skeleton.Add(bone.Name, bone.Parent < 0 ? null : human[bone.Parent].Name, bone.Position + Vector3.UnitY * lift, bone.Rotation);
        }

        return skeleton.Add(Jaw, Bip.Head, new(0, 1.80f, 0.02f), Quaternion.Identity).Drape(Robed);
    }
}
