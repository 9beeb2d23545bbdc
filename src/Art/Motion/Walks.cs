/*
 * Builds the standing idle loop and the three basic gaits that Shuffles varies. Idle plants its
 * feet with PlantIdle, while the gaits give Walk a speed and one stride for each side; all four
 * then lay Slump at 0, key body and arms over it and finish with Loosen. In each gait a body key
 * stands at or close to the moment the right foot lands, which is its Phase times the clip's
 * length. WalkerClips files the finished motions by name, bakes them and reads their speed.
 */
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>Idle and the three gaits. The left foot lands at the start of each cycle, so gaits can be blended by phase.</summary>
public static class Walks
{
    /// <summary>Weight creeps from leg to leg; now and then the head jerks up as if it had heard something.</summary>
    public static BodyMotion Idle()
    {
        var motion = new BodyMotion("Idle", 4.0f, loops: true);
        // Feet and pose at 0 are the same that Stances.FromIdle gives its motions, so those can
        // follow this clip without a jump. Replacing part of the pose at 0 here would break that
        // join.
        motion.PlantIdle();
        motion.At(0.0f).Slump();
        motion.At(1.4f).Hips(right: -0.06f, up: -0.08f).HipsRotation(yaw: 6, tilt: -6).Chest(lean: 38, yaw: -10, tilt: 10).Head(nod: 16, tilt: -18);
        motion.At(2.5f).Hips(right: 0.01f).HipsRotation(tilt: 0).Chest(lean: 35, yaw: -4, tilt: 0).Head(nod: 18, yaw: 2, tilt: -6);
        // The jerk: within 0.2 s the head goes from nod 18 and yaw 2 to -12 and 34. The chest
        // follows only at 2.9, and after 3.4 the head has 0.6 s to sink back to the pose at 0.
        motion.At(2.7f, KeyEasing.In).Head(nod: -12, yaw: 34, tilt: 16);
        motion.At(2.9f, KeyEasing.Out).Chest(lean: 24, yaw: 6);
        motion.At(3.4f, KeyEasing.InOut).Head(nod: -8, yaw: 28, tilt: 20).Hips(right: 0.045f).HipsRotation(yaw: -5, tilt: 5);
        // Three swings in four seconds, one every 1.33 s. A whole number ends where it began, so
        // the loop shows no seam.
        motion.Body.Chest.Sway(new(1.4f, 0.8f, 0.6f), cycles: 3);
        // The chest leans 38 here instead of Slump's 31, and both arms are raised by 8 more than
        // in Slump, so they go on hanging nearly plumb. Keys may be added out of time order, as
        // here.
        motion.At(1.4f).Arm(Side.Left, raise: 44).Arm(Side.Right, raise: 34);

        motion.Loosen();
        return motion;
    }

    /// <summary>The right leg is dragged: it stands longer, lifts less and lands turned out. The body dips on it, and one arm reaches.</summary>
    public static BodyMotion Walk()
    {
        var motion = new BodyMotion("MoveWalk", 1.2f, loops: true);
        // The right foot lands at 0.46 * 1.2 = 0.55 s and stands for 0.74 s, until about 0.10 s
        // into the next cycle. Its Lift of 0.004 against the left's 0.09 is what makes it drag.
        motion.Walk(
            speed: 1.0f,
            left: new Stride(Phase: 0, DutyFactor: 0.60f, Width: 0.10f, Ahead: 0.04f) { Style = new(Lift: 0.09f, Peel: 42, ToesUp: 14, PeelTime: 0.34f) },
            right: new Stride(Phase: 0.46f, DutyFactor: 0.62f, Width: 0.14f, Ahead: -0.11f, TurnOut: 42)
            {
                Style = new(Lift: 0.004f, Peel: 56, Tuck: 22, PeelTime: 0.40f),
            }
        );
        motion
            .At(0.00f)
            .Slump()
            .Hips(right: 0.01f, up: -0.035f, forward: 0.03f)
            .HipsRotation(lean: 8, yaw: 9, tilt: 0)
            .Chest(lean: 28, yaw: -16, tilt: 5)
            .Head(nod: 10, tilt: 20)
            .Shoulder(Side.Right, raise: 10, forward: 12);
        motion.At(0.20f).Hips(right: -0.06f, up: -0.02f).HipsRotation(lean: 11, tilt: 8).Chest(lean: 40, tilt: -15).Head(nod: 14, tilt: 26);
        motion.At(0.55f).Hips(right: -0.01f).HipsRotation(yaw: -9, tilt: 0).Chest(lean: 26, yaw: 14, tilt: -5);
        // The left foot has been in the air since 0.72 s, so the dragged leg carries the body
        // alone. The hips drop to -0.085, against -0.02 over the left leg at 0.20, and that
        // difference is the limp.
        motion.At(0.82f).Hips(right: 0.05f, up: -0.085f).HipsRotation(lean: 6, tilt: -5).Chest(lean: 32, tilt: 14).Head(nod: 2, tilt: -4);
        // With the chest leaning 28, level is 118, so the right arm at 117 reaches straight ahead,
        // while the left at 24 hangs 4 degrees behind plumb.
        motion
            .At(0.0f)
            .Arm(Side.Left, raise: 24)
            .Arm(Side.Right, raise: 117, @out: 0.05f)
            .Wrist(Side.Right, bend: 12, twist: 60)
            .Shoulder(Side.Left, raise: -12);
        motion.At(0.55f).Arm(Side.Left, raise: 50).Arm(Side.Right, raise: 109, @out: 0.16f);

        motion.Loosen();
        return motion;
    }

    /// <summary>Falls forward and catches itself. One hand already wants you.</summary>
    public static BodyMotion WalkFast()
    {
        var motion = new BodyMotion("MoveWalkFast", 0.9333f, loops: true);
        // The feet still overlap, but only for 0.08 + 0.04 = 0.12 of the cycle, about 0.11 s. A
        // DutyFactor below 0.5 on both sides would turn this walk into a run.
        motion.Walk(
            speed: 1.6f,
            left: new Stride(Phase: 0, DutyFactor: 0.56f, Width: 0.09f, Ahead: 0.02f)
            {
                Style = new(Lift: 0.10f, Peel: 48, ToesUp: 16, Tuck: 8, PeelTime: 0.28f),
            },
            right: new Stride(Phase: 0.48f, DutyFactor: 0.56f, Width: 0.10f, Ahead: -0.02f, TurnOut: 16)
            {
                Style = new(Lift: 0.07f, Peel: 50, ToesUp: 8, Tuck: 8, PeelTime: 0.28f),
            }
        );
        motion
            .At(0.00f)
            .Slump()
            .Hips(right: 0, up: -0.05f, forward: 0)
            .HipsRotation(lean: 12, yaw: 10, tilt: 0)
            .Gaze(0.8f)
            .Chest(lean: 28, yaw: -16, tilt: 3)
            .Head(nod: -4, yaw: 0, tilt: 12);
        motion.At(0.16f).Hips(right: -0.04f).HipsRotation(tilt: 6).Chest(lean: 35, tilt: -9).Head(nod: 4);
        motion.At(0.45f).Hips(right: 0).HipsRotation(yaw: -10, tilt: 0).Chest(lean: 28, yaw: 14, tilt: -2);
        motion.At(0.63f).Hips(right: 0.04f).HipsRotation(tilt: -5).Chest(lean: 33, tilt: 8).Head(nod: -6, tilt: 4);
        // The left arm stays raised, from level at 0 to 13 degrees above it at 0.45. The right one
        // swings from 30 degrees ahead of plumb to 10 behind, going back as the right foot lands.
        motion.At(0.0f).Arm(Side.Left, raise: 119).Arm(Side.Right, raise: 58, @out: 0.14f).Wrist(Side.Left, bend: 12, twist: 60);
        motion.At(0.45f).Arm(Side.Left, raise: 131).Arm(Side.Right, raise: 18, @out: 0.16f);

        motion.Loosen(hands: 4.5f);
        return motion;
    }

    /// <summary>No arm drive: the arms trail or grab. The head stays on its prey while everything below it is thrown about.</summary>
    public static BodyMotion Run()
    {
        var motion = new BodyMotion("MoveRun", 0.6f, loops: true);
        // Each foot stands for 0.42 of the cycle and they land half a cycle apart, so both are off
        // the ground twice, for 0.08 * 0.6 = 0.048 s each time.
        motion.Walk(
            speed: 2.8f,
            left: new Stride(Phase: 0, DutyFactor: 0.42f, Width: 0.07f, Ahead: 0.02f)
            {
                Style = new(Lift: 0.20f, Peel: 58, ToesUp: 8, Tuck: 42, PeelTime: 0.16f),
            },
            right: new Stride(Phase: 0.5f, DutyFactor: 0.42f, Width: 0.08f, Ahead: 0, TurnOut: 12)
            {
                Style = new(Lift: 0.16f, Peel: 58, ToesUp: 6, Tuck: 34, PeelTime: 0.16f),
            }
        );
        motion
            .At(0.00f)
            .Slump()
            .Hips(right: 0, up: -0.07f, forward: -0.03f)
            .HipsRotation(lean: 16, yaw: 14, tilt: 0)
            .Gaze(0.92f)
            .Chest(lean: 24, yaw: -22, tilt: 0)
            .Head(nod: -4, yaw: 0, tilt: 8);
        // The body is lowest while the left leg takes its weight and highest at 0.22, shortly
        // before that foot leaves the ground at 0.25 s. The right leg repeats both keys 0.30 s
        // later, half a cycle.
        motion.At(0.09f).Hips(right: -0.02f, up: -0.105f).HipsRotation(tilt: 6).Chest(lean: 31, tilt: -7);
        motion.At(0.22f).Hips(up: -0.045f);
        motion.At(0.30f).Hips(right: 0, up: -0.06f).HipsRotation(yaw: -14, tilt: 0).Chest(lean: 24, yaw: 20, tilt: 0);
        motion.At(0.39f).Hips(right: 0.02f, up: -0.105f).HipsRotation(tilt: -6).Chest(lean: 31, tilt: 7);
        motion.At(0.52f).Hips(up: -0.045f);
        motion
            .At(0.0f)
            .Arm(Side.Left, raise: 117, stretch: 0.94f)
            .Arm(Side.Right, raise: 50, @out: 0.16f, stretch: 0.92f)
            .Wrist(Side.Left, bend: 12, twist: 60);
        // A negative raise puts the hand behind the chest: at lean 24, -12 trails 36 degrees
        // behind plumb. The left arm also straightens, as Arm's default stretch of 0.98 follows
        // the 0.94 at time 0.
        motion.At(0.3f).Arm(Side.Left, raise: 131).Arm(Side.Right, raise: -12, @out: 0.2f);

        // Well above Loosen's defaults: in a cycle of 0.6 s looser springs would lag too far
        // behind the steps.
        motion.Loosen(head: 5, hands: 5, chest: 8);
        return motion;
    }
}
