/*
 * Builds the clips of a figure that fights behind a shield on its right arm. Guard is the pose
 * they share, and FromGuard opens every clip but Walk with it, together with the matching feet.
 * Push and Hit move one foot out of that stance, bring it back with StepToGuard and close on
 * Guard, so they join up with Idle again. Death ends on the ground and never returns. Idle and
 * Walk are loops.
 */
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>The shield hangs on the right forearm: the hand holds it before the chest, the body hides behind it.</summary>
public static class ShieldClips
{
    /// <summary>Right shoulder and foot ahead, chin down behind the rim.</summary>
    private static Keyframe Guard(this Keyframe moment) =>
        moment
            .Hips(right: 0, up: -0.09f, forward: -0.04f)
            .HipsRotation(lean: 8, yaw: -18, tilt: 2)
            .Chest(lean: 22, yaw: -8, tilt: 4)
            .Head(nod: 4, yaw: 14, tilt: 8)
            .Gaze(0.7f)
            .Shoulder(Side.Left, raise: -8, forward: 10)
            .Shoulder(Side.Right, raise: 8, forward: 22)
            .Hand(Side.Left, @out: 0.10f, up: -0.44f, forward: 0.14f)
            .Elbow(Side.Left, @out: 0.7f, up: 0, forward: -1)
            .Hand(Side.Right, @out: -0.14f, up: -0.12f, forward: 0.32f)
            .Elbow(Side.Right, @out: 1, up: -0.6f, forward: 0)
            .Wrist(Side.Left, bend: 14, twist: 0, tilt: 0)
            .Wrist(Side.Right, bend: 0, twist: 0, tilt: 0)
            .Fingers(Side.Left, 0)
            .Fingers(Side.Right, 24);

    /// <summary>
    /// Sets the guard feet, the Guard pose at time 0 and the looseness of head, hands and chest.
    /// The caller adds its keys on top, and a clip that is not a loop has to key its own way back.
    /// </summary>
    private static BodyMotion FromGuard(string name, float seconds, bool loops = false)
    {
        var motion = new BodyMotion(name, seconds, loops);
        motion.Stand(Side.Left, @out: 0.14f, forward: -0.06f, turnOut: 34);
        motion.Stand(Side.Right, @out: 0.13f, forward: 0.26f, turnOut: 6);
        motion.At(0).Guard();
        motion.Loosen(head: 3.5f, hands: 6, chest: 5);
        return motion;
    }

    /// <summary>
    /// Puts one foot back where FromGuard stood it: left 0.14, -0.06, 34 and right 0.13, 0.26, 6.
    /// The numbers are written out in both places and must be changed together, or the foot would
    /// end beside the guard stance.
    /// </summary>
    private static void StepToGuard(this BodyMotion motion, Side side, float from, float to) =>
        motion.Step(side, from, to, @out: side == Side.Left ? 0.14f : 0.13f, forward: side == Side.Left ? -0.06f : 0.26f, turnOut: side == Side.Left ? 34 : 6);

    public static BodyMotion Idle()
    {
        BodyMotion motion = FromGuard("ShieldIdle", 3.2f, loops: true);
        // Breathing and weight shift. The right hand moves only in height, by 0.04, so the shield
        // rises and sinks with the chest but stays in front.
        motion.At(1.1f).Hips(right: -0.04f, up: -0.10f).HipsRotation(tilt: -3).Chest(lean: 26, yaw: -12).Hand(Side.Right, up: -0.16f).Head(nod: 10, tilt: -6);
        motion.At(2.0f, KeyEasing.In).Head(nod: -4, yaw: 4, tilt: 14).Chest(lean: 20, yaw: -4).Hand(Side.Right, up: -0.10f);
        // There is no closing Guard key as in Push and Hit: the loop leads back to the pose at 0.
        motion.At(2.6f, KeyEasing.InOut).Hips(right: 0.02f);
        return motion;
    }

    /// <summary>The right foot feels its way, the left is drawn after it; the shield never leaves the line.</summary>
    public static BodyMotion Walk()
    {
        // Not made with FromGuard, since the feet follow the strides and are not stood in place.
        var motion = new BodyMotion("ShieldMove", 1.1f, loops: true);
        // The duty factors add up to 1.22, more than one cycle, so both feet are on the ground for
        // at least 0.22 of it and he never hangs in the air. Ahead keeps the left stride 0.26
        // behind the right, which preserves the guard order of the feet.
        motion.Walk(
            speed: 1.0f,
            left: new Stride(Phase: 0, DutyFactor: 0.60f, Width: 0.14f, Ahead: -0.14f, TurnOut: 30) { Style = new(Lift: 0.05f, Peel: 42, PeelTime: 0.32f) },
            right: new Stride(Phase: 0.48f, DutyFactor: 0.62f, Width: 0.12f, Ahead: 0.12f, TurnOut: 6)
            {
                Style = new(Lift: 0.06f, Peel: 34, ToesUp: 10, PeelTime: 0.30f),
            }
        );
        // The calls after Guard replace its hips and chest values for the walk, so they have to
        // come after it.
        motion.At(0.00f).Guard().Hips(right: 0, up: -0.08f, forward: 0).HipsRotation(lean: 10, yaw: -22, tilt: 0).Chest(lean: 24, yaw: -4, tilt: 3);
        // Hips and chest tilt against each other, 6 with -8 here and -5 with 9 at 0.78, which
        // keeps the trunk balanced over the bearing foot.
        motion.At(0.22f).Hips(right: -0.06f, up: -0.07f).HipsRotation(tilt: 6).Chest(lean: 30, tilt: -8).Hand(Side.Right, up: -0.18f);
        motion
            .At(0.54f)
            .Hips(right: 0, up: -0.09f)
            .HipsRotation(yaw: -12, tilt: 0)
            .Chest(lean: 23, yaw: -12, tilt: 2)
            .Hand(Side.Right, up: -0.10f)
            .Hand(Side.Left, forward: 0.24f);
        motion.At(0.78f).Hips(right: 0.05f, up: -0.07f).HipsRotation(tilt: -5).Chest(lean: 29, tilt: 9).Hand(Side.Right, up: -0.17f);
        motion.Loosen(head: 3.5f, hands: 6, chest: 5);
        return motion;
    }

    /// <summary>Draws the shield in and rams it forward with all he weighs.</summary>
    public static BodyMotion Push()
    {
        BodyMotion motion = FromGuard("ShieldAttack", 1.3f);
        // Winds up: the hips turn back to -34 and the chest to -22, and the shield is drawn in
        // from 0.32 to 0.22.
        motion
            .At(0.34f, KeyEasing.InOut)
            .Hips(up: -0.18f, forward: -0.16f)
            .HipsRotation(lean: 12, yaw: -34)
            .Chest(lean: 30, yaw: -22, tilt: 6)
            .Hand(Side.Right, @out: -0.10f, up: -0.14f, forward: 0.22f)
            .Shoulder(Side.Right, raise: 6, forward: -4)
            .Head(nod: 6, yaw: 30);
        motion.Step(Side.Right, from: 0.30f, to: 0.54f, @out: 0.12f, forward: 0.62f, turnOut: 4, style: new(Lift: 0.09f, Peel: 28, ToesUp: 12));
        // Hips at 0.52, chest at 0.58, shield at 0.60: the weight arrives before the arm stretches
        // to 0.46. The front foot lands at 0.54, in time to bear it.
        motion.At(0.52f, KeyEasing.In).Hips(up: -0.15f, forward: 0.22f).HipsRotation(lean: 18, yaw: 6);
        motion.At(0.58f, KeyEasing.In).Chest(lean: 28, yaw: 18, tilt: -4).Shoulder(Side.Right, raise: 10, forward: 28);
        motion.At(0.60f, KeyEasing.In).Hand(Side.Right, @out: -0.08f, up: 0.04f, forward: 0.46f);
        // Just before the shield reaches its full stretch at 0.60; shift it together with that
        // key.
        motion.HitTime = 0.59f;
        motion.At(0.72f, KeyEasing.Out).Hips(up: -0.18f, forward: 0.24f).Chest(lean: 36, yaw: 22).Hand(Side.Left, @out: 0.26f, up: -0.36f, forward: -0.10f);
        motion.StepToGuard(Side.Right, from: 0.88f, to: 1.14f);
        motion.At(1.20f, KeyEasing.InOut).Guard();
        return motion;
    }

    /// <summary>Hit past the rim: the shield swings out, the body after it.</summary>
    public static BodyMotion Hit()
    {
        BodyMotion motion = FromGuard("ShieldBeHit", 0.9f);
        // The blow travels outward from the head: head at 0.06, chest at 0.14, shield at 0.22.
        motion.At(0.06f, KeyEasing.Out).Head(nod: -36, yaw: 20, tilt: -14).Gaze(0.2f);
        motion.At(0.14f, KeyEasing.Out).Chest(lean: 0, yaw: 20, tilt: 8).Hips(up: -0.08f, forward: -0.16f);
        motion.At(0.22f, KeyEasing.Out).Hand(Side.Right, @out: 0.16f, up: -0.20f, forward: 0.30f);
        // The left foot catches him, going back from -0.06 to -0.32. It is the only foot that
        // moves, so it alone is sent back to guard.
        motion.Step(Side.Left, from: 0.08f, to: 0.28f, @out: 0.18f, forward: -0.32f, turnOut: 40);
        motion.At(0.44f).Chest(lean: 34, yaw: -4).Hips(up: -0.14f, forward: -0.14f).Head(nod: 18);
        motion.StepToGuard(Side.Left, from: 0.52f, to: 0.74f);
        motion.At(0.82f, KeyEasing.InOut).Guard();
        return motion;
    }

    /// <summary>The shield pulls him down to his right, and he falls on it.</summary>
    public static BodyMotion Death()
    {
        BodyMotion motion = FromGuard("ShieldDead", 1.9f);
        motion.LoseFooting();
        motion.Loosen(head: 4, hands: 4, chest: 6);
        motion.At(0.07f, KeyEasing.Out).Head(nod: -40, yaw: 10, tilt: -14).Gaze(0.1f);
        motion.At(0.18f, KeyEasing.Out).Chest(lean: -4, yaw: 10).Hips(forward: -0.10f);
        // First down on his knees: the hips sink to -0.48 while both feet slide back and tip to
        // 82, all by 0.54.
        motion.At(0.54f, KeyEasing.In).Hips(right: 0.06f, up: -0.48f, forward: 0.06f).HipsRotation(lean: 14, yaw: 0, tilt: 8).Chest(lean: 30, yaw: 0);
        motion.Step(Side.Left, from: 0.22f, to: 0.54f, @out: 0.13f, forward: -0.38f, turnOut: 4, pitch: 82, style: new(Lift: 0.02f));
        motion.Step(Side.Right, from: 0.20f, to: 0.52f, @out: 0.15f, forward: -0.36f, turnOut: 8, pitch: 82, style: new(Lift: 0.02f));
        motion.At(0.62f, KeyEasing.Out).Hand(Side.Right, @out: 0.20f, up: -0.30f, forward: 0.30f).Head(nod: 20, yaw: 0, tilt: 12);
        // Then forward onto his belly, hips at -0.84 and lean 84, as low as in the slide out of
        // the tube in Leaps.
        motion.At(1.10f, KeyEasing.In).Hips(right: 0.14f, up: -0.84f, forward: 0.52f).HipsRotation(lean: 84, yaw: 14, tilt: 0).Chest(lean: 6).Head(nod: -8);
        // The feet follow the fall and come to lie at pitch 138, just above the ground, after the
        // hips are down.
        motion.Step(Side.Left, from: 0.86f, to: 1.20f, @out: 0.10f, forward: -0.42f, turnOut: 0, pitch: 138, up: 0.02f, style: new(Lift: 0.05f, Peel: 0));
        motion.Step(Side.Right, from: 0.90f, to: 1.26f, @out: 0.28f, forward: -0.36f, turnOut: 36, pitch: 138, up: 0.02f, style: new(Lift: 0.08f, Peel: 0));
        motion.At(1.10f, KeyEasing.In).Knee(Side.Left, @out: 1, forward: 0.15f).Knee(Side.Right, @out: 1, forward: 0.05f);
        // Draws the right hand in from 0.20 to 0.04 outward, so that the shield ends up under him.
        motion
            .At(1.16f, KeyEasing.In)
            .Hand(Side.Right, @out: 0.04f, up: 0.10f, forward: 0.12f)
            .Hand(Side.Left, @out: 0.30f, up: -0.36f, forward: 0.06f)
            .Elbows(@out: 1, up: 0, forward: 0.1f);
        // A small bounce of the chest after the impact, -4 and back to 4. The last key is at 1.30,
        // and the rest of the 1.9 seconds he lies there.
        motion.At(1.18f, KeyEasing.Out).Chest(lean: -4);
        motion.At(1.30f, KeyEasing.In).Chest(lean: 4).Head(nod: -4, yaw: 34, tilt: 0);
        return motion;
    }
}
