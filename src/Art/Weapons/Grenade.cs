using System.Numerics;
using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Weapons;

/// <summary>A hand grenade, in millimetres about its middle.</summary>
public static class Grenade
{
    private const float Diameter = 58;

    /// <summary>The lever springs off the fuse, so it is as dull as the body: bare steel would flash in the hand.</summary>
    private static readonly Finish Lever = Phosphate with { Color = new(0.30f, 0.30f, 0.25f), Metal = 0.3f, Wear = 0.6f };

    /// <summary>The left hand that throws it, closed around it, the thumb on the lever.</summary>
    public static HandPose Hand { get; } = HandPose.AroundBall(new(0, -11, 238), Diameter);

    /// <summary>The same hand when it has let go.</summary>
    public static HandPose OpenHand { get; } = HandPose.AroundBall(Hand.Centre, Diameter * 1.7f);

    public static Vector3 Centre => Hand.Centre;

    /// <summary>Upright in the hand.</summary>
    public static Part InHand() => Make().Pitch(73).Move(Centre);

    public static Part Make() =>
        Group(
            Lathe(Olive, "-36,10 -30,29r26 26,29r26 34,11").Paint(Rod(WhitePaint with { Color = new(0.72f, 0.58f, 0.16f) }, 40, (17, 21), bevel: 0)),
            Ring(Olive, "-2,27 -2,30.2 2,30.2 2,27"),
            Lathe(Phosphate, "32,10 40,10 40,8 56,8"),
            Slab(Lever, 13, "58,-9 58,13r4 40,16r10 22,33r24 -22,34 -22,32 21,31r22 39,14r10 56,11r3 56,-9"),
            Ring(Steel, "-1,10 -1,12 1,12 1,10").Yaw(70).Move(-13, -10, 47),
            Pin(Steel, 1.2f, 28, 48, 0, 0)
        );
}
