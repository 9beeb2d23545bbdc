using System.Numerics;
using SableFen.Art.Weapons;
using SableFen.Engine;

namespace SableFen.Art.Fighters;

/// <summary>
/// How both hands lie on a gun, seen from the middle of its pistol grip: right, up and ahead in metres. Every gun is hung up by
/// that point, so one set of clips holds them all.
/// </summary>
internal static class GunGrasp
{
    /// <summary>From the wrist to the palm's middle, and as far ahead of the grip as the left hand goes.</summary>
    private const float Palm = 0.080f,
        Reach = 0.345f;

    /// <summary>Most forends lie here. The left hand goes on from it to the gun's own.</summary>
    public static readonly Vector3 UsualForend = new(0, 0.040f, 0.285f);

    /// <summary>The fist on the grip: knuckles ahead, palm to the left, thumb up.</summary>
    public static readonly Quaternion RightHand = Skeleton.Axes(Vector3.Normalize(new(0, -0.20f, 1)), Vector3.Normalize(new(0, 1, 0.20f)));

    /// <summary>The left hand carries the forend from below, its thumb along the near side.</summary>
    public static readonly Quaternion LeftHand = Skeleton.Axes(Vector3.Normalize(new(0.74f, 0.06f, 0.67f)), Vector3.Normalize(new(-0.67f, 0.05f, 0.74f)));

    public static readonly Vector3 RightWrist = -WristToGrip(RightHand, -0.032f),
        LeftWrist = -WristToGrip(LeftHand, 0.036f);

    /// <summary>The gun as the right hand's bone sees it.</summary>
    public static readonly Quaternion GunInHand = Quaternion.Conjugate(RightHand);

    public static readonly Vector3 GripInHand = Vector3.Transform(-RightWrist, GunInHand);

    /// <summary>The middle of a gun's grip in its own model.</summary>
    public static Vector3 GripOf(GunDesign gun) => gun.FiringHand.Centre * GunDesign.Millimetre;

    /// <summary>Where its left hand belongs, seen from the grip. On a long forend it stays within an arm's reach.</summary>
    public static Vector3 ForendOf(GunDesign gun)
    {
        Vector3 own = gun.SupportHand.Centre * GunDesign.Millimetre - GripOf(gun);
        return own with { Z = MathF.Min(own.Z, Reach) };
    }

    /// <summary>A hand's bone looks along -x, and its thumb is on the side of -y.</summary>
    /// <param name="depth">From the palm's middle to that of what it holds; below 0 for the right hand.</param>
    private static Vector3 WristToGrip(Quaternion hand, float depth)
    {
        Vector3 along = Vector3.Transform(-Vector3.UnitX, hand),
            thumb = Vector3.Transform(-Vector3.UnitY, hand);
        return along * Palm + Vector3.Cross(thumb, along) * depth;
    }
}
