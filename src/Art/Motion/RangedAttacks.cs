/*
 * Builds two attack clips that start from the idle stance, wind up, strike and slump back. In both
 * the force runs through the body in a chain, each part keyed a few hundredths after the one
 * before: hips, chest, then the hand in SwingUp or the head in Spit. HitTime lies inside that
 * chain and is set by hand, so it has to move along when the keys around it are retimed.
 */
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>
/// Each attack moves one foot forward, and that foot alone is sent home before the closing slump.
/// </summary>
public static class RangedAttacks
{
    /// <summary>From the hip up across the prey's face. The whole body rises with the hand.</summary>
    public static BodyMotion SwingUp(Side arm)
    {
        // Mirrors the clip for either arm. Sideways shifts, yaw and tilt are multiplied by it; out
        // values are not, as they count from the hand's own side.
        float to = arm.Sign();
        Side other = arm.Other();
        // The arm's name becomes part of the clip name: Side.Left gives AttackLeftHandUp.
        BodyMotion motion = Stances.FromIdle($"Attack{arm}HandUp", 1.3f);
        motion.Tighten();

        motion
            .At(0.34f, KeyEasing.InOut)
            .Hips(right: 0.05f * to, up: -0.20f, forward: -0.05f)
            .HipsRotation(lean: 18, yaw: 20 * to, tilt: 6 * to)
            .Chest(lean: 44, yaw: 30 * to, tilt: 14 * to)
            .Head(nod: -16, yaw: -22 * to, tilt: 0)
            .Gaze(0.85f)
            .Shoulder(arm, raise: -6, forward: -16)
            .Elbow(arm, @out: 0.8f, up: 0.2f, forward: -1)
            .Hand(arm, @out: 0.24f, up: -0.40f, forward: -0.20f)
            .Fingers(arm, -14)
            .Wrist(arm, bend: -24)
            .Hand(other, @out: 0.18f, up: -0.20f, forward: 0.36f);
        // The foot opposite the striking arm goes ahead and lands at 0.52, before the blow at
        // 0.58.
        motion.Step(other, from: 0.28f, to: 0.52f, @out: 0.14f, forward: 0.42f, style: new(Lift: 0.09f, Peel: 30, ToesUp: 12));

        motion.At(0.50f, KeyEasing.In).Hips(right: 0, up: -0.10f, forward: 0.12f).HipsRotation(lean: 6, yaw: -16 * to, tilt: 0);
        motion.At(0.56f, KeyEasing.In).Chest(lean: 12, yaw: -34 * to, tilt: -8 * to).Shoulder(arm, raise: 20, forward: 22);
        // A key on the way up, back at 0.50: the hand passes low in front, still 0.16 outward,
        // before it crosses inward to -0.10 at 0.61. Without it the hand would go straight there
        // from behind the hip.
        motion.At(0.50f, KeyEasing.In).Hand(arm, @out: 0.16f, up: -0.24f, forward: 0.38f).Wrist(arm, bend: 0).Elbow(arm, @out: 1, up: -0.4f, forward: -0.2f);
        motion
            .At(0.61f)
            .Hand(arm, @out: -0.10f, up: 0.14f, forward: 0.46f)
            .Fingers(arm, 12)
            .Wrist(arm, bend: 30)
            .Hand(other, @out: 0.26f, up: -0.40f, forward: -0.02f);
        motion
            .At(0.72f, KeyEasing.Out)
            .Hand(arm, @out: -0.18f, up: 0.34f, forward: 0.28f)
            .Hips(up: -0.06f, forward: 0.14f)
            .Chest(lean: 2, yaw: -42 * to)
            .Head(nod: 4, yaw: 14 * to);
        // Between the chest at 0.56 and the hand at 0.61, while the hand is still rising.
        motion.HitTime = 0.58f;
        motion.At(0.92f).Hand(arm, @out: 0.08f, up: -0.18f, forward: 0.36f).Chest(lean: 24, yaw: -14 * to);

        motion.StepHome(other, from: 0.88f, to: 1.14f);
        motion.At(1.20f, KeyEasing.InOut).Slump();
        return motion;
    }

    /// <summary>Rears back with a full throat, then empties it at the prey: belly, chest, neck, in this order.</summary>
    public static BodyMotion Spit()
    {
        BodyMotion motion = Stances.FromIdle("Throw", 1.5f);
        motion.Tighten();
        motion
            .At(0.30f, KeyEasing.InOut)
            .Hips(right: 0, up: -0.10f, forward: 0.02f)
            .HipsRotation(lean: 4, yaw: 0, tilt: 0)
            .Chest(lean: 34, yaw: 0, tilt: 4)
            .Head(nod: 26, yaw: 0, tilt: 6)
            .Gaze(0.3f)
            .Hands(@out: 0.10f, up: -0.34f, forward: 0.24f)
            .Elbows(@out: 1, up: 0, forward: -0.8f);
        motion.At(0.42f).Chest(lean: 40).Head(nod: 18);
        // The opposite of the gulp before it: the chest goes from 40 to -16 and the shoulders are
        // pulled back, which gives the throw its length.
        motion
            .At(0.74f, KeyEasing.InOut)
            .Hips(up: -0.06f, forward: -0.08f)
            .HipsRotation(lean: -8)
            .Chest(lean: -16, tilt: -4)
            .Head(nod: -34, tilt: -6)
            .Gaze(0.4f)
            .Hands(@out: 0.30f, up: -0.28f, forward: -0.16f)
            .Shoulder(Side.Left, raise: 12, forward: -24)
            .Shoulder(Side.Right, raise: 14, forward: -24)
            .Fingers(Side.Left, -12)
            .Fingers(Side.Right, -12);
        motion.Step(Side.Right, from: 0.66f, to: 0.88f, @out: 0.16f, forward: 0.40f, turnOut: 14, style: new(Lift: 0.08f, Peel: 30));
        // Hips at 0.86, chest at 0.92, head at 0.96. The head stays tipped back at -30 while the
        // chest already drives forward, and whips over to 14 only by 1.10.
        motion.At(0.86f, KeyEasing.In).Hips(up: -0.13f, forward: 0.14f).HipsRotation(lean: 14);
        motion.At(0.92f, KeyEasing.In).Chest(lean: 46);
        motion.At(0.96f, KeyEasing.In).Head(nod: -30, tilt: 0).Gaze(0.7f).Hands(@out: 0.28f, up: -0.38f, forward: -0.10f);
        // After the chest has come forward and before the head key, so it must stay between 0.92
        // and 0.96.
        motion.HitTime = 0.94f;
        motion.At(1.10f, KeyEasing.Out).Head(nod: 14, tilt: 10).Chest(lean: 52).Hands(@out: 0.10f, up: -0.46f, forward: 0.12f);
        motion.StepHome(Side.Right, from: 1.12f, to: 1.36f);
        motion.At(1.42f, KeyEasing.InOut).Slump();
        return motion;
    }
}
