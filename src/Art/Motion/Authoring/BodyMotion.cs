using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion.Authoring;

/// <summary>A clip in authoring form: keyframes on channels, and footsteps.</summary>
public sealed class BodyMotion(string name, float seconds, bool loops = false)
{
    private readonly FootTrack[] feet = [Standing(Side.Left), Standing(Side.Right)];
    private readonly FootTrack?[] hands = new FootTrack?[2];

    public string Name => name;

    public float Seconds => seconds;

    public bool Loops => loops;

    /// <summary>Units a second. The game moves the figure; the clip moves the feet back beneath it.</summary>
    public float Speed { get; set; }

    /// <summary>Whose body it is. Other bodies may be built differently, but their bones have the same names and sizes of that order.</summary>
    public Skeleton Bones { get; init; } = HumanSkeleton.Shared;

    public BodyCurves Body { get; } = new();

    /// <summary>For bodies that fall on flat ground: no part of them goes through it.</summary>
    public bool StaysAboveGround { get; set; }

    /// <summary>When a blow lands, or a thrown thing leaves the hand, in seconds. The game's tables say it as a share of the clip.</summary>
    public float HitTime { get; set; }

    public FootTrack Foot(Side side) => feet[(int)side];

    /// <summary>Set only for motions that walk on their hands.</summary>
    public FootTrack? HandTrack(Side side) => hands[(int)side];

    public Keyframe At(float time, KeyEasing easing = KeyEasing.Spline) => new(Body, time, easing);

    public void Walk(float speed, Stride left, Stride right)
    {
        Speed = speed;
        feet[(int)Side.Left] = left.ToTrack(Side.Left, speed, seconds);
        feet[(int)Side.Right] = right.ToTrack(Side.Right, speed, seconds);
    }

    /// <summary>Pulls the body over the ground with its hands. The legs are dragged along.</summary>
    public void Claw(float speed, Stride left, Stride right)
    {
        Speed = speed;
        LoseFooting();
        hands[(int)Side.Left] = left.ToTrack(Side.Left, speed, seconds);
        hands[(int)Side.Right] = right.ToTrack(Side.Right, speed, seconds);
    }

    public void Stand(Side side, float @out, float forward, float turnOut = 10, float pitch = 0, float up = 0) =>
        Foot(side).Start = Place(side, @out, forward, turnOut, pitch, up);

    /// <summary>Lifts a foot and puts it down elsewhere. Until the next step it stays there.</summary>
    public void Step(Side side, float from, float to, float @out, float forward, float turnOut = 10, float pitch = 0, float up = 0, StepStyle? style = null) =>
        Foot(side).StepTo(Place(side, @out, forward, turnOut, pitch, up), from, to, style ?? new StepStyle());

    /// <summary>From here on the feet follow the body instead of holding it up.</summary>
    public void LoseFooting()
    {
        foreach (FootTrack foot in feet)
        {
            foot.CarriesWeight = false;
        }
    }

    private static FootPose Place(Side side, float @out, float forward, float turnOut, float pitch, float up) =>
        new(new Vector3(@out * side.Sign(), up, forward), turnOut, pitch);

    private static FootTrack Standing(Side side) => new(Place(side, 0.11f, 0.10f, 10, 0, 0));
}
