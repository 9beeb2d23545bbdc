/*
 * Builds four deaths in which the part that was hit moves first and the rest of the body follows
 * it to the ground. Each method takes a motion from Stances.FromIdle, frees it with LoseFooting
 * and Loosen, and then writes poses and steps up to the landing; nothing is shared between them.
 * Spun and Blown come down on the back, with the hips at a lean of -88, Folded and LegGone on the
 * front, at 84. The landings use In, which gathers speed towards the ground, and a small movement
 * of the chest follows the impact.
 */
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>More ways to be dropped. What killed him decides where he goes down and in which order.</summary>
public static class Falls
{
    /// <summary>The shot takes the head round, the head takes the body, and the legs come too late.</summary>
    public static BodyMotion Spun()
    {
        BodyMotion motion = Stances.FromIdle("DeadHead2", 1.9f);
        motion.LoseFooting();
        motion.StaysAboveGround = true;
        motion.Loosen(head: 5, hands: 3.2f, chest: 6);
        // The turn runs down the body: head yaw 50 at 0.05, chest 40 at 0.18, hips 40 at 0.34.
        // Those delays make the head pull the rest, so keep their order when you change the speed.
        motion.At(0.05f, KeyEasing.Out).Head(nod: -20, yaw: 50, tilt: 24).Gaze(0.05f);
        motion.At(0.18f, KeyEasing.Out).Chest(lean: 6, yaw: 40, tilt: 10).Hands(@out: 0.34f, up: -0.22f, forward: 0.14f);
        motion.At(0.34f).HipsRotation(lean: -2, yaw: 40, tilt: 8).Hips(right: 0.06f, up: -0.10f, forward: -0.06f);
        // The value for out counts away from the middle on the foot's own side, so -0.06 sets the
        // left foot across, just to the right of the middle.
        motion.Step(Side.Left, from: 0.14f, to: 0.42f, @out: -0.06f, forward: 0.20f, turnOut: -50, style: new(Lift: 0.06f));
        motion.At(0.56f).HipsRotation(lean: -18, yaw: 78, tilt: 10).Hips(right: -0.06f, up: -0.26f, forward: -0.10f).Chest(lean: 2, yaw: 18);

        // Down on the seat, then the back, then the head.
        motion.Step(Side.Right, from: 0.34f, to: 0.66f, @out: 0.34f, forward: 0.02f, turnOut: 80, pitch: -14, style: new(Lift: 0.10f));
        // The seat is down at -0.84 while the back still leans at -52. The back follows at 1.00
        // and the head at 1.06.
        motion.At(0.84f, KeyEasing.In).Hips(right: -0.26f, up: -0.84f, forward: -0.08f).HipsRotation(lean: -52, yaw: 96, tilt: 0);
        // A second At for the same time, because the easing belongs to the call: the hips drop
        // with In, while chest, hands and head take the default.
        motion.At(0.84f).Chest(lean: 22, yaw: 0, tilt: 0).Hands(@out: 0.26f, up: 0.12f, forward: 0.34f).Head(nod: 20, yaw: 10, tilt: 0);
        motion.At(1.00f, KeyEasing.In).HipsRotation(lean: -88, yaw: 100).Hips(up: -0.86f).Chest(lean: -2);
        motion.At(1.06f, KeyEasing.In).Head(nod: -14, yaw: -14);
        motion
            .At(1.12f, KeyEasing.In)
            .Hand(Side.Left, @out: 0.42f, up: 0.06f, forward: -0.08f)
            .Hand(Side.Right, @out: 0.30f, up: 0.36f, forward: -0.07f)
            .Elbows(@out: 0.4f, up: -1, forward: -0.1f);
        // The chest gives from -2 to 5 and sinks back by 1.26. It has its own At beside the arms,
        // which land at the same moment but with In.
        motion.At(1.12f, KeyEasing.Out).Chest(lean: 5);
        motion.At(1.26f, KeyEasing.In).Chest(lean: -2);
        // The feet are placed from where he stood and don't turn with the hips. At the end -0.64
        // for the left and 0.66 for the right both lie to his right, some 0.9 from the hips at
        // -0.26, so the legs stretch away from the turned body.
        motion.Step(Side.Left, from: 0.62f, to: 1.06f, @out: -0.64f, forward: -0.04f, turnOut: -70, pitch: -50, style: new(Lift: 0.24f, Peel: 0));
        motion.Step(Side.Right, from: 0.90f, to: 1.24f, @out: 0.66f, forward: -0.34f, turnOut: 130, pitch: -54, style: new(Lift: 0.06f, Peel: 0));

        // What is left of the spin rolls him onto his side.
        motion
            .At(1.50f, KeyEasing.In)
            .Head(yaw: 20, nod: 6)
            .Chest(lean: 10, yaw: 62)
            .Hand(Side.Left, @out: -0.24f, up: -0.16f, forward: 0.36f)
            .Hand(Side.Right, @out: -0.04f, up: 0.22f, forward: 0.44f)
            .Knee(Side.Left, @out: -3f)
            .Knee(Side.Right, @out: 3f);
        return motion;
    }

    /// <summary>Hit in the belly: folds over it, goes down on the knees, and slides off his own forehead onto the belly.</summary>
    public static BodyMotion Folded()
    {
        BodyMotion motion = Stances.FromIdle("DeadBodyUpper2", 2.1f);
        motion.LoseFooting();
        motion.StaysAboveGround = true;
        motion.Loosen(head: 4, hands: 4, chest: 7);
        // The hips go back by 0.16 before the chest folds to 66 at 0.14, so the blow is seen to
        // strike the middle and not the shoulders.
        motion.At(0.08f, KeyEasing.Out).Hips(forward: -0.16f, up: -0.08f).HipsRotation(lean: 22, yaw: 0, tilt: 0).Gaze(0.1f);
        motion.At(0.14f, KeyEasing.Out).Chest(lean: 66, yaw: 6, tilt: -4).Hands(@out: 0.02f, up: -0.30f, forward: 0.40f).Head(nod: 10, yaw: 0, tilt: 0);
        motion.Step(Side.Left, from: 0.10f, to: 0.32f, @out: 0.16f, forward: -0.14f, turnOut: 18);
        motion.At(0.42f).Hips(up: -0.16f, forward: -0.12f).Chest(lean: 60).Head(nod: 24).Hands(@out: -0.06f, up: -0.36f, forward: 0.22f);
        // Onto the knees: the hips are down at 0.74, between the right foot at 0.72 and the left
        // at 0.76. If the feet came much later, he would sink with his soles still flat.
        motion.At(0.74f, KeyEasing.In).Hips(right: 0.02f, up: -0.49f, forward: 0.02f).HipsRotation(lean: 26);
        motion.Step(Side.Left, from: 0.44f, to: 0.76f, @out: 0.13f, forward: -0.44f, turnOut: 4, pitch: 84, style: new(Lift: 0.02f));
        motion.Step(Side.Right, from: 0.42f, to: 0.72f, @out: 0.14f, forward: -0.42f, turnOut: 8, pitch: 84, style: new(Lift: 0.02f));
        motion.At(0.84f, KeyEasing.Out).Chest(lean: 70).Hips(up: -0.46f);
        // Hips and chest add up to 56 + 56 = 112, past level, so the head points down to the
        // ground while the hips are still well above it at -0.62.
        motion.At(1.08f, KeyEasing.In).Hips(up: -0.62f, forward: 0.16f).HipsRotation(lean: 56, tilt: 6).Chest(lean: 56, tilt: 10).Head(nod: 30, tilt: 16);

        // The forehead has stopped, the rest goes on to the right and comes down flat.
        motion
            .At(1.46f, KeyEasing.In)
            .Hips(right: 0.20f, up: -0.85f, forward: 0.16f)
            .HipsRotation(lean: 84, yaw: 20, tilt: 12)
            .Chest(lean: 4, yaw: 0, tilt: 0)
            .Head(nod: -4, yaw: 20, tilt: 0);
        // The feet go along to the right: the left ends on the middle line, the right 0.36 beyond
        // it. Halfway between them is 0.18, close under the hips at 0.20.
        motion.Step(Side.Left, from: 1.14f, to: 1.50f, @out: 0.00f, forward: -0.78f, turnOut: 0, pitch: 138, up: 0.02f, style: new(Lift: 0.06f, Peel: 0));
        motion.Step(Side.Right, from: 1.10f, to: 1.46f, @out: 0.36f, forward: -0.62f, turnOut: 40, pitch: 138, up: 0.02f, style: new(Lift: 0.02f, Peel: 0));
        motion.At(1.46f, KeyEasing.In).Knee(Side.Left, @out: 1, forward: 0.05f).Knee(Side.Right, @out: 1, forward: 0.3f);
        motion
            .At(1.50f, KeyEasing.In)
            .Hand(Side.Left, @out: -0.06f, up: -0.34f, forward: 0.10f)
            .Hand(Side.Right, @out: 0.24f, up: 0.16f, forward: 0.08f)
            .Elbows(@out: 1, up: 0, forward: 0.1f);
        // The chest gives by a few degrees after the landing at 1.46. The next key settles it and
        // rolls the head aside.
        motion.At(1.56f, KeyEasing.Out).Chest(lean: -2);
        motion.At(1.70f, KeyEasing.In).Chest(lean: 4).Head(nod: -4, yaw: 36);
        return motion;
    }

    /// <summary>Blown off his feet. The trunk goes first, limbs and head are towed; he lands on the shoulders and slides.</summary>
    public static BodyMotion Blown()
    {
        BodyMotion motion = Stances.FromIdle("DeadBodyUpper3", 1.9f);
        motion.LoseFooting();
        motion.StaysAboveGround = true;
        motion.Loosen(head: 5, hands: 4, chest: 8);
        motion.At(0.06f, KeyEasing.Out).Chest(lean: 26, yaw: 8, tilt: 0).Gaze(0).Head(nod: 40, yaw: 0, tilt: 0);
        motion.At(0.12f, KeyEasing.Out).Hands(@out: 0.14f, up: 0.02f, forward: 0.50f);
        // The hips rise 0.10 above where they started and are 0.70 back already, while the feet
        // have only begun to leave the ground.
        motion.At(0.30f).Hips(right: 0, up: 0.10f, forward: -0.70f).HipsRotation(lean: -34, yaw: -6, tilt: 0);
        // These steps are no strides but places along the flight, which is why they carry a height
        // in up. Each foot has four, with gaps of 0.01 or 0.02: the left ends at 0.34 and goes on
        // at 0.36. Lengthen one and you have to move the next.
        motion.Step(Side.Left, from: 0.06f, to: 0.34f, @out: 0.12f, forward: -0.10f, turnOut: 14, pitch: 40, up: 0.18f, style: new(Lift: 0.10f, Peel: 30));
        motion.Step(Side.Right, from: 0.10f, to: 0.38f, @out: 0.20f, forward: 0.02f, turnOut: 20, pitch: 30, up: 0.30f, style: new(Lift: 0.12f, Peel: 30));
        motion.At(0.54f).Hips(up: -0.34f, forward: -1.34f).HipsRotation(lean: -74).Chest(lean: 18).Hands(@out: 0.24f, up: 0.26f, forward: 0.40f);
        // The pitch changes from 40 to -40 as he tips from upright onto his back. The feet keep a
        // negative pitch from here to the end, as they do in Spun.
        motion.Step(Side.Left, from: 0.36f, to: 0.66f, @out: 0.18f, forward: -0.62f, turnOut: 20, pitch: -40, up: 0.62f, style: new(Lift: 0.04f, Peel: 0));
        motion.Step(Side.Right, from: 0.40f, to: 0.70f, @out: 0.26f, forward: -0.56f, turnOut: 30, pitch: -40, up: 0.50f, style: new(Lift: 0.04f, Peel: 0));
        // With a lean of -108 the hips are tipped past level, so the shoulders come down first.
        // The hips drop from -0.72 to -0.86 afterwards and return to -88.
        motion.At(0.68f, KeyEasing.In).Hips(up: -0.72f, forward: -1.62f).HipsRotation(lean: -108).Chest(lean: 16);
        motion.At(0.72f, KeyEasing.In).Head(nod: -20);
        motion
            .At(0.80f, KeyEasing.In)
            .Hand(Side.Left, @out: 0.42f, up: 0.20f, forward: -0.06f)
            .Hand(Side.Right, @out: 0.36f, up: 0.30f, forward: -0.06f)
            .Elbows(@out: 0.4f, up: -1, forward: -0.1f);
        motion.At(0.90f, KeyEasing.In).Hips(up: -0.86f, forward: -1.86f).HipsRotation(lean: -88).Chest(lean: -2);
        motion.Step(Side.Left, from: 0.68f, to: 0.98f, @out: 0.24f, forward: -0.90f, turnOut: 34, pitch: -52, style: new(Lift: 0.02f, Peel: 0));
        motion.Step(Side.Right, from: 0.72f, to: 1.04f, @out: 0.30f, forward: -0.88f, turnOut: 44, pitch: -52, style: new(Lift: 0.02f, Peel: 0));
        // The slide. From 0.30 on the hips cover 0.64 in 0.24 seconds, 0.28 in 0.14, 0.24 in 0.22
        // and now 0.12 in 0.26, slower each time. Keep that order, or he seems to be pushed a
        // second time.
        motion.At(1.16f, KeyEasing.Out).Hips(forward: -1.98f).Head(nod: 4);
        // The feet stay at about -0.90 while the hips slide on, and only fall apart: the left
        // turns out from 34 to 56, the right moves out from 0.30 to 0.42.
        motion.Step(Side.Left, from: 1.00f, to: 1.18f, @out: 0.24f, forward: -0.90f, turnOut: 56, pitch: -54, style: new(Lift: 0, Peel: 0));
        motion.Step(Side.Right, from: 1.05f, to: 1.20f, @out: 0.42f, forward: -0.92f, turnOut: 46, pitch: -54, style: new(Lift: 0, Peel: 0));
        motion.At(1.40f, KeyEasing.In).Head(nod: -14, yaw: -26);
        return motion;
    }

    /// <summary>The leg on this side is no longer there to stand on.</summary>
    public static BodyMotion LegGone(Side side)
    {
        // Mirrors the fall. It goes into right, yaw and tilt, which have one direction for the
        // whole body, but not into out, which already counts from each side's own middle. With 1
        // the hips are at 0.40 at 0.66, with -1 at -0.40.
        float to = side.Sign();
        // The side is written into the name, so Side.Left gives DeadLeftLegUpper. Renaming the
        // values of Side would rename the motions.
        BodyMotion motion = Stances.FromIdle($"Dead{side}LegUpper", 1.8f);
        motion.LoseFooting();
        motion.StaysAboveGround = true;
        motion.Loosen(head: 4, hands: 4, chest: 6);
        // This leg is gone from under him at once, while the other foot stays where it is until
        // 0.34. In between, the body can only tip over.
        motion.Step(side, from: 0.01f, to: 0.24f, @out: 0.12f, forward: -0.38f, turnOut: 10, pitch: 60, style: new(Lift: 0.06f, Peel: 20));
        motion.At(0.26f, KeyEasing.In).Hips(right: 0.14f * to, up: -0.34f, forward: 0.02f).HipsRotation(lean: 20, yaw: 10 * to, tilt: 26 * to).Gaze(0.2f);
        motion
            .At(0.32f, KeyEasing.Out)
            .Chest(lean: 30, yaw: 10 * to, tilt: 10 * to)
            .Hand(side, @out: 0.30f, up: -0.20f, forward: 0.20f)
            .Hand(side.Other(), @out: 0.40f, up: -0.08f, forward: 0.10f)
            .Head(nod: 16, yaw: 0, tilt: -14 * to);
        // On the shoulder: the tilt has grown from 26 to 62. The next key for the hips takes it to
        // 0 while the lean goes from 40 to 84, and that turns him onto the face.
        motion.At(0.66f, KeyEasing.In).Hips(right: 0.40f * to, up: -0.80f, forward: 0.14f).HipsRotation(lean: 40, yaw: 30 * to, tilt: 62 * to);
        motion.Step(side.Other(), from: 0.34f, to: 0.72f, @out: -0.06f, forward: -0.48f, turnOut: 10, pitch: 100, up: 0.04f, style: new(Lift: 0.06f, Peel: 0));
        motion.Step(side, from: 0.36f, to: 0.70f, @out: 0.24f, forward: -0.62f, turnOut: 20, pitch: 120, up: 0.02f, style: new(Lift: 0.02f, Peel: 0));

        // From the shoulder over onto the face.
        motion.At(0.94f, KeyEasing.In).Hips(up: -0.85f, forward: 0.20f).HipsRotation(lean: 84, yaw: 34 * to, tilt: 0).Chest(lean: 4, yaw: 0, tilt: 0);
        motion
            .At(0.96f, KeyEasing.In)
            .Hand(side, @out: 0.22f, up: 0.34f, forward: 0.06f)
            .Hand(side.Other(), @out: 0.34f, up: -0.24f, forward: 0.06f)
            .Elbows(@out: 1, up: 0, forward: 0.1f)
            .Head(nod: 10, yaw: 20 * to, tilt: 0);
        motion.At(0.94f, KeyEasing.In).Knee(Side.Left, @out: 1, forward: 0.15f).Knee(Side.Right, @out: 1, forward: 0.05f);
        // Both feet start their last move at 0.74, just after the earlier ones have ended at 0.72
        // and 0.70.
        motion.Step(side.Other(), from: 0.74f, to: 1.04f, @out: 0.08f, forward: -0.66f, turnOut: -24, pitch: 138, up: 0.02f, style: new(Lift: 0.04f, Peel: 0));
        motion.Step(side, from: 0.74f, to: 1.00f, @out: 0.06f, forward: -0.70f, turnOut: 30, pitch: 138, up: 0.02f, style: new(Lift: 0.02f, Peel: 0));
        motion.At(1.06f, KeyEasing.Out).Chest(lean: -3);
        motion.At(1.18f, KeyEasing.In).Chest(lean: 4).Head(nod: -4, yaw: 40 * to);
        return motion;
    }
}
