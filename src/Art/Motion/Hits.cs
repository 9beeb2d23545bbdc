/*
 * Builds the flinches of somebody who is hit and stays on his feet. Each method starts from
 * Stances.FromIdle, throws the struck part first, lets the others follow at later keys, and ends
 * in Slump shortly before the motion is over. A foot that was moved with Step is brought back with
 * StepHome before that last pose. Head, Chest and Arm also put a spring on the part that takes the
 * blow.
 */
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>
/// What is hit leaves at once, within two frames. Everything else is late and is dragged along by it.
/// The answer of the feet, a step to stay upright, tells how hard the hit was.
/// </summary>
public static class Hits
{
    /// <summary>
    /// The head is thrown back to -52 at 0.05; chest and hips answer at 0.16 and the hands at 0.20.
    /// By 0.42 the head has swung through to 22, so the nod changes sign before he recovers.
    /// </summary>
    public static BodyMotion Head()
    {
        BodyMotion motion = Stances.FromIdle("BeHitHead", 0.9f);
        motion.Body.Head.Spring(6, 0.4f);
        motion.At(0.05f, KeyEasing.Out).Head(nod: -52, yaw: 24, tilt: -22).Gaze(0.2f);
        motion.At(0.16f, KeyEasing.Out).Chest(lean: -12, yaw: 16, tilt: 8).Hips(up: -0.06f, forward: -0.10f).HipsRotation(lean: -6, yaw: 6);
        motion.At(0.20f, KeyEasing.Out).Hands(@out: 0.22f, up: -0.30f, forward: 0.32f);
        motion.Step(Side.Right, from: 0.10f, to: 0.30f, @out: 0.16f, forward: -0.24f, turnOut: 32);
        motion.At(0.42f).Hips(up: -0.10f, forward: -0.13f).Chest(lean: 16).Head(nod: 22, yaw: -4, tilt: 12).Hands(@out: 0.10f, up: -0.42f, forward: 0.22f);
        // The foot has been down since 0.30 and is home at 0.74, before the slump at 0.80. Keep
        // that order, or he settles with one leg still behind him.
        motion.StepHome(Side.Right, from: 0.52f, to: 0.74f);
        motion.At(0.80f, KeyEasing.InOut).Slump();
        return motion;
    }

    /// <summary>
    /// The trunk is driven back from under the head and arms. That is why the head nods forward by
    /// 34 and the hands reach forward by 0.44 while the hips go back, from -0.08 to -0.22.
    /// </summary>
    public static BodyMotion Chest()
    {
        BodyMotion motion = Stances.FromIdle("BeHitBodyUpper", 1.0f);
        motion.Body.Chest.Spring(7, 0.5f);
        motion.At(0.06f, KeyEasing.Out).Chest(lean: 6, yaw: -26, tilt: 6).Hips(forward: -0.08f).HipsRotation(lean: -4);
        motion
            .At(0.14f, KeyEasing.Out)
            .Hands(@out: 0.14f, up: -0.18f, forward: 0.44f)
            .Head(nod: 34, yaw: 6, tilt: 4)
            .Gaze(0.2f)
            .Shoulder(Side.Left, forward: 26)
            .Shoulder(Side.Right, forward: 24);
        motion.At(0.26f, KeyEasing.Out).Hips(up: -0.10f, forward: -0.22f).Chest(lean: 22, yaw: -18);
        motion.Step(Side.Left, from: 0.08f, to: 0.28f, @out: 0.15f, forward: -0.20f, turnOut: 18);
        motion
            .At(0.46f)
            .Hips(up: -0.12f, forward: -0.20f)
            .HipsRotation(lean: 10)
            .Chest(lean: 44, yaw: 6)
            .Head(nod: 10)
            .Hands(@out: 0.08f, up: -0.44f, forward: 0.16f);
        motion.StepHome(Side.Left, from: 0.56f, to: 0.80f);
        motion.At(0.88f, KeyEasing.InOut).Slump();
        return motion;
    }

    /// <summary>The arm is torn back and pulls the shoulder, the chest and finally the head after it.</summary>
    public static BodyMotion Arm(Side side)
    {
        // Gives right, yaw and tilt the direction of the side that was hit. The hand needs no
        // sign, since out counts from its own side.
        float to = side.Sign();
        BodyMotion motion = Stances.FromIdle($"BeHit{side}ArmUpper", 0.9f);
        motion.Body.Arm(side).Hand.Spring(6, 0.35f);
        motion
            .At(0.09f, KeyEasing.Out)
            .Hand(side, @out: 0.34f, up: -0.26f, forward: -0.26f)
            .Shoulder(side, raise: 12, forward: -26)
            .Elbow(side, @out: 1, up: 0.2f, forward: -0.2f);
        // The chest turns 44 towards the arm. The head turns 20 the other way at 0.20, which makes
        // it lag behind the shoulders.
        motion.At(0.14f, KeyEasing.Out).Chest(lean: 14, yaw: 44 * to, tilt: 10 * to);
        motion
            .At(0.20f, KeyEasing.Out)
            .HipsRotation(yaw: 18 * to)
            .Hips(right: 0.05f * to, up: -0.08f, forward: -0.05f)
            .Head(nod: 14, yaw: -20 * to, tilt: -14 * to);
        motion.At(0.40f).Hand(side, @out: 0.14f, up: -0.44f, forward: 0.20f).Chest(lean: 34, yaw: 8 * to);
        motion.At(0.78f, KeyEasing.InOut).Slump();
        return motion;
    }

    /// <summary>The knee gives way, the body drops onto the other leg and fights its way up again.</summary>
    public static BodyMotion Leg(Side side)
    {
        float to = side.Sign();
        BodyMotion motion = Stances.FromIdle($"BeHit{side}LegUpper", 1.1f);
        // The foot gives way almost from the first moment and is back at 0.22; the hips reach
        // their low of -0.27 at 0.20. No arm or chest moves before that, so the leg is plainly the
        // cause.
        motion.Step(side, from: 0.01f, to: 0.22f, @out: 0.17f, forward: -0.30f, turnOut: 10, pitch: 42, style: new(Lift: 0.05f, Peel: 10));
        motion
            .At(0.20f, KeyEasing.In)
            .Hips(right: 0.07f * to, up: -0.27f, forward: -0.02f)
            .HipsRotation(lean: 16, yaw: 14 * to, tilt: 14 * to)
            .Knee(side, @out: -0.1f);
        motion
            .At(0.28f, KeyEasing.Out)
            .Chest(lean: 44, yaw: 10 * to, tilt: -12 * to)
            .Head(nod: 20, tilt: 10 * to)
            .Hand(side, @out: 0.16f, up: -0.46f, forward: 0.18f)
            .Hand(side.Other(), @out: 0.36f, up: -0.22f, forward: 0.10f);
        motion.At(0.46f).Hips(up: -0.24f).Chest(lean: 50);
        motion.StepHome(side, from: 0.60f, to: 0.90f);
        // The knee was bent inwards to -0.1 at 0.20. It is set outwards again here, beside the
        // slump, so that he ends with the leg under him.
        motion.At(0.98f, KeyEasing.InOut).Slump().Knee(side, @out: 0.12f);
        return motion;
    }
}
