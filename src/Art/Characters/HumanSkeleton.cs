using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>
/// The humanoid skeleton, in the game's space: x right, y up, z forward. Modelling pose: standing, arms half lifted.
/// All kinds that share clips share these proportions. They differ by mesh, clothes, scale and bias.
/// </summary>
public static class HumanSkeleton
{
    public const float UpperArmLength = 0.285f;
    public const float ForearmLength = 0.250f;

    private static readonly Vector3 Up = Vector3.UnitY;
    private static readonly Vector3 Forward = Vector3.UnitZ;

    public static readonly Skeleton Shared = Make();

    /// <summary>Where a man darkens the ground.</summary>
    public static readonly Foot[] Shade = GroundShade.Of(Shared, size: 1f, Sides.Both.Select(Sole));

    /// <summary>What skirts and coats follow below the hips, instead of the thigh itself.</summary>
    public static (int Taut, int Fallen) Lap(Side side) => side == Side.Left ? Shared.SpanAt(0).One : Shared.SpanAt(0).Other;

    /// <summary>What they follow between the legs.</summary>
    public static (int Taut, int Fallen) Gap => Shared.SpanAt(0).Gap;

    /// <summary>Along the arm from shoulder to hand in the modelling pose.</summary>
    public static Vector3 ArmDirection(Side side) => new(0.8f * side.Sign(), -0.6f, 0);

    /// <summary>Somebody of another height than the skeleton's 1.78 metres. Nothing for a factor of 1.</summary>
    public static Stature? Grown(float height) => height == 1 ? null : new Stature(Shared, height, Bip.Footsteps, Bip.Head);

    private static Foot Sole(Side side)
    {
        SkeletonBone foot = Shared[Bip.Foot(side)];
        return new Foot(Shared.Index(Bip.Foot(side)), foot.Position with { Y = 0 } + new Vector3(0, 0, 0.05f));
    }

    private static Skeleton Make()
    {
        var skeleton = new Skeleton();
        skeleton.Add(Bip.Root, null, Vector3.Zero, Quaternion.Identity);
        skeleton.Add(Bip.Footsteps, Bip.Root, Vector3.Zero, Quaternion.Identity);
        Quaternion upright = Skeleton.Axes(Up, Forward);
        skeleton.Add(Bip.Pelvis, Bip.Root, new(0, 0.97f, 0), upright);
        skeleton.Add(Bip.Spine, Bip.Pelvis, new(0, 1.05f, 0), upright);
        skeleton.Add(Bip.Spine1, Bip.Spine, new(0, 1.15f, -0.005f), upright);
        skeleton.Add(Bip.Spine2, Bip.Spine1, new(0, 1.28f, -0.010f), upright);
        skeleton.Add(Bip.Neck, Bip.Spine2, new(0, 1.50f, -0.020f), upright);
        skeleton.Add(Bip.Head, Bip.Neck, new(0, 1.60f, 0), upright);
        skeleton.Add(Bip.HeadNub, Bip.Head, new(0, 1.80f, 0), upright);
        foreach (Side side in Sides.Both)
        {
            AddArm(skeleton, side);
            AddLeg(skeleton, side);
        }

        skeleton.Span(Bip.Thigh(Side.Left), Bip.Thigh(Side.Right));
        return skeleton.Round(Bip.UpperArm(Side.Left)).Round(Bip.UpperArm(Side.Right));
    }

    private static void AddArm(Skeleton skeleton, Side side)
    {
        float sign = side.Sign();
        Vector3 along = ArmDirection(side);
        Vector3 palm = new(-0.6f * sign, -0.8f, 0);
        var shoulder = new Vector3(0.166f * sign, 1.43f, -0.015f);
        Vector3 wrist = shoulder + along * (UpperArmLength + ForearmLength);
        Quaternion arm = Skeleton.Axes(along, Forward),
            fingers = Skeleton.Axes(along, palm);
        skeleton.Add(Bip.Clavicle(side), Bip.Neck, new(0.05f * sign, 1.44f, 0), Skeleton.Axes(new(sign, 0, 0), Forward));
        skeleton.Add(Bip.UpperArm(side), Bip.Clavicle(side), shoulder, arm);
        skeleton.Add(Bip.Forearm(side), Bip.UpperArm(side), shoulder + along * UpperArmLength, arm);
        skeleton.Add(Bip.Hand(side), Bip.Forearm(side), wrist, arm);
        skeleton.Add(Bip.Finger1(side), Bip.Hand(side), wrist + along * 0.085f, fingers);
        skeleton.Add(Bip.Finger11(side), Bip.Finger1(side), wrist + along * 0.125f, fingers);
        skeleton.Add(Bip.Finger12(side), Bip.Finger11(side), wrist + along * 0.147f, fingers);
    }

    private static void AddLeg(Skeleton skeleton, Side side)
    {
        float sign = side.Sign();
        Vector3 hip = new(0.095f * sign, 0.92f, 0),
            knee = new(0.110f * sign, 0.50f, 0.010f);
        Vector3 ankle = new(0.117f * sign, 0.09f, -0.015f),
            ball = new(0.117f * sign, 0.025f, 0.105f);
        skeleton.Add(Bip.Thigh(side), Bip.Spine, hip, Skeleton.Axes(knee - hip, -Forward));
        skeleton.Add(Bip.Calf(side), Bip.Thigh(side), knee, Skeleton.Axes(ankle - knee, -Forward));
        skeleton.Add(Bip.Foot(side), Bip.Calf(side), ankle, Skeleton.Axes(ball - ankle, -Up));
        skeleton.Add(Bip.Toe(side), Bip.Foot(side), ball, Skeleton.Axes(Forward, -Up));
    }
}
