using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>Where clips begin and end, so that they can follow each other.</summary>
public static class Stances
{
    /// <summary>Knees soft, back round, one shoulder low, arms dead. Asymmetry makes the zombie; without it he is a tired man.</summary>
    public static Keyframe Slump(this Keyframe moment) =>
        moment
            .Hips(right: 0.02f, up: -0.055f, forward: -0.03f)
            .HipsRotation(lean: 6, yaw: -6, tilt: 4)
            .Chest(lean: 31, yaw: 9, tilt: -10)
            .Head(nod: 8, yaw: -4, tilt: 22)
            .Gaze(0.5f)
            .Shoulder(Side.Left, raise: -8, forward: 14)
            .Shoulder(Side.Right, raise: 4, forward: 8)
            .Arm(Side.Left, raise: 36, @out: 0.10f)
            .Arm(Side.Right, raise: 26, @out: 0.14f)
            .Wrist(Side.Left, bend: 18, twist: 0, tilt: 0)
            .Wrist(Side.Right, bend: 8, twist: 0, tilt: 0)
            .Fingers(Side.Left, 0)
            .Fingers(Side.Right, 4);

    /// <summary>A nearly straight arm whose elbow points back when it hangs and down when it reaches, never out.</summary>
    /// <param name="raise">Degrees forward from the chest's own down: as much as the body leans hangs plumb, 90 more is level.</param>
    /// <param name="out">Sideways, as a share of the arm's length.</param>
    public static Keyframe Arm(this Keyframe key, Side side, float raise, float @out = 0.08f, float stretch = 0.98f)
    {
        (float sin, float cos) = MathF.SinCos(raise * MathF.PI / 180);
        Vector3 hand = Vector3.Normalize(new(@out, -cos, sin)) * ((HumanSkeleton.UpperArmLength + HumanSkeleton.ForearmLength) * stretch);
        return key.Hand(side, hand.X, hand.Y, hand.Z).Elbow(side, @out: 0.35f, up: -sin * 0.8f, forward: -cos);
    }

    /// <summary>A motion that starts and ends standing idle, with loose arms and head.</summary>
    public static BodyMotion FromIdle(string name, float seconds)
    {
        var motion = new BodyMotion(name, seconds);
        motion.PlantIdle();
        motion.At(0).Slump();
        motion.Loosen();
        return motion;
    }

    public static void PlantIdle(this BodyMotion motion)
    {
        foreach (Side side in Sides.Both)
        {
            (float forward, float turnOut) = IdleFoot(side);
            motion.Stand(side, @out: 0.12f, forward, turnOut);
        }
    }

    /// <summary>Brings a foot back to where it stands in idleness.</summary>
    public static void StepHome(this BodyMotion motion, Side side, float from, float to)
    {
        (float forward, float turnOut) = IdleFoot(side);
        motion.Step(side, from, to, @out: 0.12f, forward, turnOut);
    }

    /// <summary>Loose parts swing on after the body: this is most of what reads as weight.</summary>
    public static void Loosen(this BodyMotion motion, float head = 2.6f, float hands = 3.2f, float chest = 4.5f)
    {
        motion.Body.Chest.Spring(chest, 0.7f);
        motion.Body.Head.Spring(head, 0.45f);
        foreach (Side side in Sides.Both)
        {
            motion.Body.Arm(side).Hand.Spring(hands, 0.5f);
            motion.Body.Arm(side).Wrist.Spring(hands, 0.4f);
        }
    }

    /// <summary>Muscles under tension: the hands go where they are sent, with a short overshoot.</summary>
    public static void Tighten(this BodyMotion motion) => motion.Loosen(head: 3.6f, hands: 7, chest: 7);

    private static (float Forward, float TurnOut) IdleFoot(Side side) => side == Side.Left ? (0.18f, 12) : (0.02f, 26);
}
