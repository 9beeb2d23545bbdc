using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>
/// What the player sees of himself: six stiff pieces, in view space (x right, y up, z forward).
/// At rest all of them lie where the rifle's model was made, so every rotation is measured from there.
/// </summary>
public static class HandsSkeleton
{
    public const string Gun = "Gun";
    public const string RightHand = "RightHand";
    public const string LeftHand = "LeftHand";
    public const string Magazine = "Magazine";

    /// <summary>The shell that the left hand loads.</summary>
    public const string Shell = "Shell";

    /// <summary>The slide of a pistol.</summary>
    public const string Slide = "Slide";

    public static readonly Skeleton Shared = Make();

    private static Skeleton Make()
    {
        var skeleton = new Skeleton();
        skeleton.Add(Gun, null, Vector3.Zero, Quaternion.Identity);
        skeleton.Add(RightHand, Gun, Vector3.Zero, Quaternion.Identity);
        skeleton.Add(LeftHand, Gun, Vector3.Zero, Quaternion.Identity);
        skeleton.Add(Magazine, Gun, Vector3.Zero, Quaternion.Identity);
        skeleton.Add(Shell, LeftHand, Vector3.Zero, Quaternion.Identity);
        skeleton.Add(Slide, Gun, Vector3.Zero, Quaternion.Identity);
        return skeleton;
    }
}
