using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion.Authoring;

/// <summary>The animation channels of a body. Metres and degrees; "out" points away from the body's middle on both sides.</summary>
public sealed class BodyCurves
{
    private readonly ArmCurves[] arms = [new(), new()];
    private readonly KeyChannel[] knees = [new(new(0.12f, 0, 1)), new(new(0.12f, 0, 1))];
    private readonly KeyChannel[] feet = [new(), new()];

    /// <summary>Right, up, forward from where the hips are when standing straight.</summary>
    public KeyChannel Hips { get; } = new();

    /// <summary>Lean forward, turn right, tilt right. The same order everywhere.</summary>
    public KeyChannel HipsRotation { get; } = new();

    public KeyChannel Chest { get; } = new();

    public KeyChannel Head { get; } = new();

    /// <summary>X: how much the head stays level while the body turns beneath it, from 0 to 1.</summary>
    public KeyChannel Gaze { get; } = new(new(0.6f, 0, 0));

    public ArmCurves Arm(Side side) => arms[(int)side];

    /// <summary>Where the knee points, seen from the hips: out, up, forward.</summary>
    public KeyChannel Knee(Side side) => knees[(int)side];

    /// <summary>Moves a foot that carries no weight: kicks, drags and twitches.</summary>
    public KeyChannel FreeFoot(Side side) => feet[(int)side];
}

public sealed class ArmCurves
{
    /// <summary>The wrist seen from the shoulder, along the chest's axes: out, up, forward.</summary>
    public KeyChannel Hand { get; } = new(new(0.14f, -0.48f, 0.06f));

    /// <summary>Where the elbow points: out, up, forward.</summary>
    public KeyChannel Elbow { get; } = new(new(0.5f, -0.2f, -1));

    /// <summary>Bend towards the palm, twist, tilt.</summary>
    public KeyChannel Wrist { get; } = new();

    /// <summary>X: how far the fingers curl beyond their modelled claw.</summary>
    public KeyChannel Fingers { get; } = new();

    /// <summary>Raise, then forward.</summary>
    public KeyChannel Shoulder { get; } = new();

    /// <summary>A fixed place for the wrist, seen from the ground the figure started on.</summary>
    public KeyChannel HoldPosition { get; } = new();

    /// <summary>X: 0 the hand belongs to the body, 1 it holds on to its place.</summary>
    public KeyChannel Hold { get; } = new();
}
