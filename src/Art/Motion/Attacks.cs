using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>
/// Blows start in the feet: weight back, step, hips, chest, and last the hand like the end of a whip.
/// The keys of one blow therefore come one after the other, never all at once.
/// </summary>
public static class Attacks
{
    /// <summary>From high outside down across the body.</summary>
    public static BodyMotion SwingDown(Side arm)
    {
        float to = arm.Sign();
        Side other = arm.Other();
        BodyMotion motion = Stances.FromIdle($"Attack{arm}HandDown", 1.3f);
        motion.Tighten();

        motion.At(0.34f, Pace.Glide).Hips(right: 0.04f * to, up: -0.07f, forward: -0.09f)
            .HipsTurn(lean: -2, turn: 16 * to, tilt: 0)
            .Chest(lean: 0, turn: 34 * to, tilt: 12 * to).Head(nod: -10, turn: -20 * to, tilt: 0).Gaze(0.85f)
            .Shoulder(arm, raise: 24, forward: -14).Elbow(arm, @out: 1, up: -0.2f, forward: -0.6f)
            .Hand(arm, @out: 0.26f, up: 0.36f, forward: -0.08f).Fingers(arm, -14).Wrist(arm, bend: -30)
            .Hand(other, @out: 0.16f, up: -0.30f, forward: 0.30f);
        motion.Step(
            arm, from: 0.30f, to: 0.54f, @out: 0.13f, forward: 0.44f, style: new(Lift: 0.10f, Peel: 30, ToesUp: 12));

        motion.At(0.50f, Pace.Slam).Hips(right: 0, up: -0.13f, forward: 0.16f).HipsTurn(lean: 14, turn: -14 * to);
        motion.At(0.56f, Pace.Slam).Chest(lean: 42, turn: -30 * to, tilt: -10 * to).Shoulder(arm, raise: 4, forward: 24);
        motion.At(0.52f, Pace.Slam).Hand(arm, @out: 0.18f, up: 0.18f, forward: 0.44f).Wrist(arm, bend: 0);
        motion.At(0.62f).Hand(arm, @out: -0.16f, up: -0.22f, forward: 0.40f).Fingers(arm, 10).Wrist(arm, bend: 40)
            .Hand(other, @out: 0.24f, up: -0.40f, forward: -0.04f);
        motion.At(0.72f, Pace.Settle).Hand(arm, @out: -0.14f, up: -0.44f, forward: 0.20f)
            .Hips(up: -0.15f, forward: 0.18f).Chest(lean: 48, turn: -36 * to);
        motion.Strike = 0.60f;

        motion.StepHome(arm, from: 0.86f, to: 1.14f);
        motion.At(1.20f, Pace.Glide).Slump();
        return motion;
    }

    /// <summary>Grabs with both hands, pulls the prey in and bites. The head strikes last and tears sideways.</summary>
    public static BodyMotion Bite()
    {
        BodyMotion motion = Stances.FromIdle("AttackHead", 1.6f);
        motion.Tighten();
        motion.At(0.26f, Pace.Glide).Hips(up: -0.11f, forward: -0.08f).HipsTurn(lean: 4, turn: 0, tilt: 0)
            .Chest(lean: 12, turn: 0, tilt: 0).Head(nod: -14, turn: 0, tilt: 0).Gaze(0.9f)
            .Hands(@out: 0.16f, up: -0.10f, forward: 0.24f).Elbows(@out: 1, up: -0.5f, forward: -0.4f)
            .Shoulder(Side.Left, raise: 8, forward: -6);
        motion.Step(
            Side.Right, from: 0.24f, to: 0.48f, @out: 0.13f, forward: 0.46f, turnOut: 14,
            style: new(Lift: 0.09f, Peel: 32, ToesUp: 10));
        motion.At(0.46f, Pace.Slam).Hips(right: 0, up: -0.12f, forward: 0.17f).HipsTurn(lean: 14)
            .Hands(@out: 0.02f, up: 0.04f, forward: 0.49f).Shoulder(Side.Left, raise: 0, forward: 24)
            .Shoulder(Side.Right, raise: 0, forward: 24);
        motion.At(0.52f).Fingers(Side.Left, 16).Fingers(Side.Right, 16).Chest(lean: 30).Head(nod: -24);
        motion.At(0.72f, Pace.Slam).Hands(@out: 0.04f, up: -0.04f, forward: 0.26f).Chest(lean: 42)
            .Head(nod: 22, turn: 10, tilt: 22);
        motion.Strike = 0.72f;
        motion.At(0.84f).Head(nod: 16, turn: -24, tilt: -16).Chest(turn: -8);
        motion.At(0.96f).Head(nod: 18, turn: 22, tilt: 18).Chest(turn: 8);
        motion.At(1.10f, Pace.Settle).Head(nod: -22, turn: -14, tilt: -8).Chest(lean: 14, turn: -10)
            .Hips(up: -0.07f, forward: 0.08f).HipsTurn(lean: 2)
            .Hands(@out: 0.10f, up: -0.14f, forward: 0.30f);
        motion.StepHome(Side.Right, from: 1.14f, to: 1.42f);
        motion.At(1.52f, Pace.Glide).Slump();
        return motion;
    }
}
