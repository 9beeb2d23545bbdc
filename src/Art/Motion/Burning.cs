/*
 * Builds the 2.4 second clip of a burning figure on top of the idle stance. OnFire keys a recoil,
 * then swings the body from side to side, and lays the steps under it afterwards. Hands, chest,
 * head and hips are separate channels, so their keys may fall at different times; within one
 * channel they are written in order of time, because omitted components copy the latest key.
 */
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

public static class Burning
{
    /// <summary>Blind panic: arms beat around the body out of step with each other, the feet stamp to stay under it.</summary>
    public static BodyMotion OnFire()
    {
        BodyMotion motion = Stances.FromIdle("BeHitFire", 2.4f);
        motion.Loosen(head: 5, hands: 5, chest: 6);
        motion.At(0.14f, KeyEasing.Out).Chest(lean: -14, yaw: 10, tilt: 0).Head(nod: -30, yaw: 10).Gaze(0.2f).Hips(up: -0.05f, forward: -0.04f);
        motion
            .At(0.24f, KeyEasing.Out)
            .Hand(Side.Left, @out: 0.30f, up: 0.34f, forward: 0.16f)
            .Hand(Side.Right, @out: 0.34f, up: 0.22f, forward: 0.10f)
            .Elbows(@out: 1, up: -0.3f, forward: -0.3f)
            .Fingers(Side.Left, -16)
            .Fingers(Side.Right, -16);

        // Left hand, chest and hips share the keys at 0.50, 0.78, 1.14 and 1.50, and the yaw
        // changes sign at each: the chest goes -34, 30, -22, 20.
        motion
            .At(0.50f)
            .Hand(Side.Left, @out: -0.02f, up: 0.10f, forward: 0.30f)
            .Chest(lean: 20, yaw: -34, tilt: -14)
            .Hips(right: -0.08f, up: -0.12f)
            .HipsRotation(yaw: -16, tilt: -6);
        // Right hand and head follow 0.12 s after the chest, and 0.18 s after it in the next two
        // pairs. On the chest's own times both arms would beat together.
        motion.At(0.62f).Hand(Side.Right, @out: -0.06f, up: -0.16f, forward: 0.28f).Head(nod: 10, yaw: -30, tilt: -20);
        motion
            .At(0.78f)
            .Hand(Side.Left, @out: 0.36f, up: 0.26f, forward: 0.06f)
            .Chest(lean: -4, yaw: 30, tilt: 14)
            .Hips(right: 0.06f, up: -0.08f)
            .HipsRotation(yaw: 18, tilt: 6);
        motion.At(0.96f).Hand(Side.Right, @out: 0.32f, up: 0.32f, forward: 0.10f).Head(nod: -24, yaw: 26, tilt: 20);
        motion
            .At(1.14f)
            .Hand(Side.Left, @out: -0.10f, up: -0.10f, forward: 0.26f)
            .Chest(lean: 34, yaw: -22, tilt: -8)
            .Hips(right: -0.04f, up: -0.16f)
            .HipsRotation(lean: 14, yaw: -12, tilt: -4);
        // Tilt is left out, so the head keeps the 20 from 0.96.
        motion.At(1.32f).Hand(Side.Right, @out: 0.02f, up: 0.08f, forward: 0.28f).Head(nod: 14, yaw: -18);
        motion
            .At(1.50f)
            .Hand(Side.Left, @out: 0.28f, up: 0.16f, forward: 0.20f)
            .Chest(lean: 6, yaw: 20, tilt: 10)
            .Hips(right: 0.05f, up: -0.09f)
            .HipsRotation(lean: 4, yaw: 10, tilt: 4);
        motion.At(1.76f).Hand(Side.Right, @out: 0.26f, up: -0.16f, forward: 0.24f).Chest(lean: 30, yaw: -8).Head(nod: 16, yaw: 6);

        // Each step starts 0.08 to 0.14 s after the other foot's step has ended, so the steps
        // never overlap.
        motion.Step(Side.Left, from: 0.22f, to: 0.44f, @out: 0.24f, forward: 0.02f, turnOut: 24);
        motion.Step(Side.Right, from: 0.52f, to: 0.74f, @out: 0.20f, forward: 0.26f, turnOut: 10);
        motion.Step(Side.Left, from: 0.84f, to: 1.06f, @out: 0.14f, forward: 0.30f, turnOut: 4);
        motion.Step(Side.Right, from: 1.16f, to: 1.38f, @out: 0.22f, forward: -0.04f, turnOut: 34);
        motion.StepHome(Side.Left, from: 1.50f, to: 1.72f);
        motion.StepHome(Side.Right, from: 1.86f, to: 2.06f);
        // Keyed after the last step has ended at 2.06, with 0.14 s left in the clip.
        motion.At(2.26f, KeyEasing.InOut).Slump();
        return motion;
    }
}
