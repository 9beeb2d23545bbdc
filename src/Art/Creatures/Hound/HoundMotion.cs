using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>One paw: it stands where its footwork says, or hangs in the air below its shoulder or hip.</summary>
public sealed class HoundPaw(FootTrack steps, Curve reach, Curve atmosphere)
{
    public FootTrack Steps { get; set; } = steps;

    /// <summary>In the air: out, up, forward from the joint that it hangs on.</summary>
    public Curve Reach { get; } = reach;

    /// <summary>
    /// X: 0 on the ground, 1 in the air. Y: how far the paw is folded back there, in degrees from upright, however the leg is held:
    /// below 0 for one that reaches forward.
    /// </summary>
    public Curve Air { get; } = atmosphere;
}

/// <summary>What a hound does, in metres and degrees. Rotations are always lean forward, turn right, tilt right.</summary>
public sealed partial class HoundMotion : CreatureMotion
{
    private readonly HoundPaw[] fore,
        hind;

    public HoundMotion(string name, float seconds, bool loops = false)
        : base(name, seconds, loops)
    {
        Hips = Add();
        HipsRotation = Add();
        Spine = Add();
        Neck = Add();
        Head = Add();
        Mouth = Add(3f);
        Tail = Add(8f);
        fore = [.. Sides.Both.Select(side => new HoundPaw(Standing(side, 0.085f, 0.265f), Add(0.01f, -0.42f, 0.02f), Add(0f, 40f)))];
        hind = [.. Sides.Both.Select(side => new HoundPaw(Standing(side, 0.095f, -0.410f), Add(0.01f, -0.48f, -0.10f), Add(0f, 30f)))];
    }

    /// <summary>Right, up, forward from where the hips are when it stands.</summary>
    public Curve Hips { get; }

    public Curve HipsRotation { get; }

    /// <summary>X: arched like a cat's, or hollow below 0. Y: bent to the right. Z: twisted.</summary>
    public Curve Spine { get; }

    public Curve Neck { get; }

    /// <summary>Against the horizon, whatever the back does.</summary>
    public Curve Head { get; }

    /// <summary>X: how far it is open.</summary>
    public Curve Mouth { get; }

    /// <summary>Lift, then swing to the right.</summary>
    public Curve Tail { get; }

    public HoundPaw Fore(Side side) => fore[(int)side];

    public HoundPaw Hind(Side side) => hind[(int)side];

    /// <summary>Lays the four strides of a gait.</summary>
    public void Walk(float speed, Stride foreLeft, Stride foreRight, Stride hindLeft, Stride hindRight)
    {
        Speed = speed;
        Fore(Side.Left).Steps = foreLeft.ToTrack(Side.Left, speed, Seconds);
        Fore(Side.Right).Steps = foreRight.ToTrack(Side.Right, speed, Seconds);
        Hind(Side.Left).Steps = hindLeft.ToTrack(Side.Left, speed, Seconds);
        Hind(Side.Right).Steps = hindRight.ToTrack(Side.Right, speed, Seconds);
    }

    private static FootTrack Standing(Side side, float aside, float ahead) => new(new FootPose(new Vector3(aside * side.Sign(), 0f, ahead)));
}
