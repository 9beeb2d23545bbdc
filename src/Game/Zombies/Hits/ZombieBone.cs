using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Hits;

/// <summary>Where the places of <see cref="BonePartName"/> lie below a zombie's root.</summary>
public static class ZombieBone
{
    private static readonly Dictionary<BonePartName, string> ListBone = MakePaths();

    /// <summary>The bone's path below the zombie's root, or empty text.</summary>
    public static string GetNameByBonePartName(BonePartName name) => ListBone.GetValueOrDefault(name, "");

    /// <summary>The object that rides on the bone; made on first use. Null when the body has no such bone.</summary>
    public static SceneObject? Find(SceneObject root, BonePartName name)
    {
        string path = GetNameByBonePartName(name);
        if (path.Length == 0)
        {
            return null;
        }

        return root.Get<Armature>() is { } armature && armature[path].Exists ? armature.ObjectOn(path) : root.Child(path);
    }

    /// <summary>
    /// One place seen from another, along the axes of the bone there. Nothing when either is missing. It reads the skeleton:
    /// while a template is built, nothing rides on the bones yet.
    /// </summary>
    public static Vector3? Between(SceneObject root, BonePartName from, BonePartName to)
    {
        string start = GetNameByBonePartName(from),
            end = GetNameByBonePartName(to);
        if (root.Get<Armature>() is { } armature)
        {
            Bone one = armature[start],
                other = armature[end];
            return one.Exists && other.Exists
                ? Vector3.Transform(other.LocalPosition - one.LocalPosition, Quaternion.Conjugate(one.LocalRotation))
                : null;
        }

        return root.Child(start) is { } place && root.Child(end) is { } target ? place.ToLocal(target.Position) : null;
    }

    private static Dictionary<BonePartName, string> MakePaths()
    {
        var paths = new Dictionary<BonePartName, string>();
        string Add(BonePartName name, string above, string bones)
        {
            string path = bones.Split('/').Aggregate(above, (place, bone) => $"{place}/Bip001 {bone}");
            paths.Add(name, path);
            return path;
        }

        const string Root = "Bip001";
        paths.Add(BonePartName.Root, Root);
        string pelvis = Add(BonePartName.Pelvis, Root, "Pelvis");
        string spine = Add(BonePartName.AbdominalLowCenter, pelvis, "Spine");
        string belly = Add(BonePartName.AbdominalCenter, spine, "Spine1");
        string back = Add(BonePartName.BackCenter, belly, "Spine2");
        string neck = Add(BonePartName.StockCenter, back, "Neck");
        string head = Add(BonePartName.Head, neck, "Head");
        Add(BonePartName.HeadTop, head, "HeadNub");

        // The left place follows the right one everywhere in the list.
        foreach ((string side, int left) in ((string, int)[])[("R", 0), ("L", 1)])
        {
            string arm = Add(BonePartName.UpperArmRight + left, neck, $"{side} Clavicle/{side} UpperArm");
            string forearm = Add(BonePartName.ForeArmRight + left, arm, $"{side} Forearm");
            string hand = Add(BonePartName.RightHand + left, forearm, $"{side} Hand");
            string thumb = Add(BonePartName.FingerthumbRightHand + left, hand, $"{side} Finger0/{side} Finger01");
            string thumbMiddle = Add(BonePartName.FingerthumbCenterRightHand + left, thumb, $"{side} Finger02");
            Add(BonePartName.FingerthumbTopRightHand + left, thumbMiddle, $"{side} Finger0Nub");
            string palm = Add(BonePartName.PalmRightHand + left, hand, $"{side} Finger1");
            string palmMiddle = Add(BonePartName.PalmCenterRightHand + left, palm, $"{side} Finger11");
            Add(BonePartName.PalmTopRightHand + left, palmMiddle, $"{side} Finger12");

            string thigh = Add(BonePartName.ThighRight + left, spine, $"{side} Thigh");
            string calf = Add(BonePartName.KneeRight + left, thigh, $"{side} Calf");
            string foot = Add(BonePartName.AnkleRight + left, calf, $"{side} Foot");
            string toe = Add(BonePartName.ToeRight + left, foot, $"{side} Toe0");
            Add(BonePartName.ToeTopRight + left, toe, $"{side} Toe0Nub");
        }

        return paths;
    }
}
