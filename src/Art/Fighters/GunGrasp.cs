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
    /// <summary>From the wrist into the palm, and from there to the middle of the grip.</summary>
    private const float Palm = 0.072f,
        Depth = 0.032f;

    /// <summary>Most forends lie here. The left hand goes on from it to the gun's own.</summary>
    public static readonly Vector3 UsualForend = new(0, 0.040f, 0.285f);

    /// <summary>The fist on the grip: knuckles ahead, palm to the left, thumb up.</summary>
    public static readonly Quaternion RightHand = Skeleton.Axes(Vector3.Normalize(new(0, -0.20f, 1)), Vector3.Normalize(new(0, 1, 0.20f)));

    /// <summary>The left hand carries the forend from below, its thumb along the near side.</summary>
    public static readonly Quaternion LeftHand = Skeleton.Axes(Vector3.Normalize(new(0.62f, 0.10f, 0.78f)), Vector3.Normalize(new(-0.78f, 0.05f, 0.62f)));

    public static readonly Vector3 RightWrist = -WristToGrip(RightHand, -1),
        LeftWrist = -WristToGrip(LeftHand, 1);

    /// <summary>The gun as the right hand's bone sees it.</summary>
    public static readonly Quaternion GunInHand = Quaternion.Conjugate(RightHand);

    public static readonly Vector3 GripInHand = Vector3.Transform(-RightWrist, GunInHand);

    /// <summary>The middle of a gun's grip in its own model.</summary>
    public static Vector3 GripOf(GunDesign gun) => gun.FiringHand.Centre * GunDesign.Millimetre;

    /// <summary>Where its left hand belongs, seen from the grip.</summary>
    public static Vector3 ForendOf(GunDesign gun) => gun.SupportHand.Centre * GunDesign.Millimetre - GripOf(gun);

    /// <summary>A hand's bone looks along -x; its palm is on the side that positive turns about z bend to.</summary>
    private static Vector3 WristToGrip(Quaternion hand, float side)
    {
        Vector3 along = Vector3.Transform(-Vector3.UnitX, hand),
            thumb = Vector3.Transform(Vector3.UnitY, hand);
        return along * Palm + Vector3.Cross(thumb, along) * (side * Depth);
    }
}
