/*
 * Builds four looping gaits as alternatives to those in Walks, each from scratch and without
 * shared state, because WalkerClips runs the builders in parallel when it bakes. Each method plans
 * the feet with Walk, lays Slump at time 0 and replaces parts of it, bends the body through the
 * rest of the cycle, keys the arms and ends with Loosen. Key times are seconds, while Phase and
 * DutyFactor are shares of the cycle, so the keys have to move along when a phase or a clip's
 * length changes.
 */
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>Second and third styles of each gait, so that a crowd does not march.</summary>
public static class Shuffles
{
    /// <summary>Both feet hardly leave the ground, the head hangs, the arms are ballast.</summary>
    public static BodyMotion Shuffle()
    {
        // WalkerClips files the motion under this name, and a second motion with the same one
        // would make its ToDictionary throw.
        var motion = new BodyMotion("MoveWalk2", 1.3333f, loops: true);
        // The feet share the ground for long: the left stands from 0 to 0.64 of the cycle, the
        // right from 0.52 to 1.16, so they overlap for 0.12 + 0.16 = 0.28 of it, about 0.37 s.
        motion.Walk(
            speed: 0.9f,
            left: new Stride(Phase: 0, DutyFactor: 0.64f, Width: 0.13f, Ahead: 0.02f, TurnOut: 22) { Style = new(Lift: 0.03f, Peel: 30, PeelTime: 0.30f) },
            right: new Stride(Phase: 0.52f, DutyFactor: 0.64f, Width: 0.11f, Ahead: 0, TurnOut: 12) { Style = new(Lift: 0.035f, Peel: 34, PeelTime: 0.32f) }
        );
        // Slump has to come first: it sets hips, chest, head and gaze itself and would otherwise
        // undo the values given here.
        motion
            .At(0.00f)
            .Slump()
            .Hips(right: 0, up: -0.075f, forward: -0.01f)
            .HipsRotation(lean: 14, yaw: 6, tilt: 0)
            .Chest(lean: 44, yaw: -8, tilt: 4)
            .Head(nod: 30, yaw: -6, tilt: 14)
            .Gaze(0.25f);
        // The right foot is off the ground from about 0.21 to 0.69 s, so the hips shift left over
        // the standing foot and the chest tilts against them.
        motion.At(0.26f).Hips(right: -0.07f, up: -0.06f).HipsRotation(tilt: 7).Chest(lean: 50, tilt: -14).Head(nod: 36, tilt: 26);
        motion.At(0.68f).Hips(right: 0, up: -0.075f).HipsRotation(yaw: -7, tilt: 0).Chest(lean: 43, yaw: 8, tilt: -3);
        // The same sway to the other side, 0.26 s after the key at 0.68. No key closes the cycle,
        // since the loop leads back to the pose at 0.
        motion.At(0.94f).Hips(right: 0.07f, up: -0.06f).HipsRotation(tilt: -7).Chest(lean: 49, tilt: 14).Head(nod: 24, tilt: -20);
        // Raise counts from the chest's own down. The chest leans 44 here, so the left arm hangs
        // plumb and the right one 16 degrees ahead; at 0.68 they trade places.
        motion.At(0.0f).Arm(Side.Left, raise: 44).Arm(Side.Right, raise: 60);
        motion.At(0.68f).Arm(Side.Left, raise: 62).Arm(Side.Right, raise: 44);

        // Lower than Loosen's defaults of 2.6, 3.2 and 4.5, the opposite of what Tighten does, so
        // everything trails further behind the body.
        motion.Loosen(head: 2.0f, hands: 2.4f, chest: 3.6f);
        return motion;
    }

    /// <summary>He has smelled you: head up, both hands ahead, and a left knee that no longer bends.</summary>
    public static BodyMotion Reach()
    {
        var motion = new BodyMotion("MoveWalk3", 1.1f, loops: true);
        motion.Walk(
            speed: 1.0f,
            left: new Stride(Phase: 0, DutyFactor: 0.62f, Width: 0.16f, Ahead: -0.05f, TurnOut: 30) { Style = new(Lift: 0.03f, Peel: 14, PeelTime: 0.30f) },
            right: new Stride(Phase: 0.55f, DutyFactor: 0.60f, Width: 0.09f, Ahead: 0.05f) { Style = new(Lift: 0.10f, Peel: 44, ToesUp: 14, PeelTime: 0.32f) }
        );
        motion
            .At(0.00f)
            .Slump()
            .Hips(right: -0.03f, up: -0.02f, forward: 0.02f)
            .HipsRotation(lean: 6, yaw: -8, tilt: 0)
            .Chest(lean: 20, yaw: 12, tilt: -5)
            .Head(nod: -10, yaw: -4, tilt: -12)
            .Gaze(0.85f);
        motion.At(0.24f).Hips(right: -0.09f, up: -0.015f).HipsRotation(tilt: 10).Chest(lean: 26, tilt: -18).Head(nod: -4, tilt: 6);
        motion.At(0.58f).Hips(right: 0.02f, up: -0.05f).HipsRotation(lean: 10, yaw: 9, tilt: 0).Chest(lean: 30, yaw: -12, tilt: 4);
        motion.At(0.82f).Hips(right: 0.05f, up: -0.04f).HipsRotation(tilt: -5).Chest(lean: 22, tilt: 9).Head(nod: -14, tilt: -18);
        // With the chest leaning 20, level is 110: the left arm points 7 degrees above it and the
        // right 7 below. At 0.58 the lean is 30 and level is 120, so the right arm is now the
        // higher one.
        motion
            .At(0.0f)
            .Arm(Side.Left, raise: 117, @out: 0.14f)
            .Arm(Side.Right, raise: 103, @out: 0.10f)
            .Wrist(Side.Left, bend: 12, twist: 60)
            .Wrist(Side.Right, bend: 26, twist: 70);
        motion.At(0.58f).Arm(Side.Left, raise: 117, @out: 0.06f).Arm(Side.Right, raise: 127, @out: 0.16f);

        motion.Loosen(hands: 4);
        return motion;
    }

    /// <summary>Swings from side to side like a drunkard whom only his speed keeps upright.</summary>
    public static BodyMotion Stagger()
    {
        var motion = new BodyMotion("MoveWalkFast2", 1.0f, loops: true);
        motion.Walk(
            speed: 1.6f,
            left: new Stride(Phase: 0, DutyFactor: 0.55f, Width: 0.15f, Ahead: 0, TurnOut: 14)
            {
                Style = new(Lift: 0.09f, Peel: 48, ToesUp: 12, Tuck: 8, PeelTime: 0.28f),
            },
            right: new Stride(Phase: 0.46f, DutyFactor: 0.57f, Width: 0.15f, Ahead: 0.04f, TurnOut: 22)
            {
                Style = new(Lift: 0.05f, Peel: 52, ToesUp: 6, Tuck: 4, PeelTime: 0.30f),
            }
        );
        motion
            .At(0.00f)
            .Slump()
            .Hips(right: 0, up: -0.06f, forward: 0)
            .HipsRotation(lean: 10, yaw: 12, tilt: 0)
            .Gaze(0.7f)
            .Chest(lean: 34, yaw: -20, tilt: 6)
            .Head(nod: 4, yaw: 0, tilt: -10);
        // The hips swing 0.11 to the left here and 0.10 to the right at 0.66, further than in the
        // other gaits of this class, with the chest thrown the opposite way each time.
        motion.At(0.18f).Hips(right: -0.11f).HipsRotation(tilt: 11).Chest(lean: 42, tilt: -24).Head(tilt: 16);
        motion.At(0.48f).Hips(right: 0, up: -0.07f).HipsRotation(yaw: -12, tilt: 0).Chest(lean: 32, yaw: 18, tilt: -4);
        motion.At(0.66f).Hips(right: 0.10f).HipsRotation(tilt: -10).Chest(lean: 40, tilt: 22).Head(tilt: -20);
        motion.At(0.0f).Arm(Side.Left, raise: 60, @out: 0.2f).Arm(Side.Right, raise: 113).Wrist(Side.Right, bend: 12, twist: 60);
        motion.At(0.48f).Arm(Side.Left, raise: 16, @out: 0.24f).Arm(Side.Right, raise: 129);

        motion.Loosen(hands: 3.6f, chest: 4);
        return motion;
    }

    /// <summary>Bent low, both claws at the prey's throat: nothing behind the eyes but the next two metres.</summary>
    public static BodyMotion Charge()
    {
        var motion = new BodyMotion("MoveRun2", 0.5667f, loops: true);
        // Each foot stands for less than half the cycle, so the body flies twice: from 0.44 to
        // 0.48 and from 0.90 to 1 of it, about 0.02 and 0.06 s.
        motion.Walk(
            speed: 2.8f,
            left: new Stride(Phase: 0, DutyFactor: 0.44f, Width: 0.09f, Ahead: 0) { Style = new(Lift: 0.15f, Peel: 60, ToesUp: 4, Tuck: 34, PeelTime: 0.15f) },
            right: new Stride(Phase: 0.48f, DutyFactor: 0.42f, Width: 0.09f, Ahead: 0.02f, TurnOut: 18)
            {
                Style = new(Lift: 0.20f, Peel: 60, ToesUp: 8, Tuck: 44, PeelTime: 0.15f),
            }
        );
        motion
            .At(0.00f)
            .Slump()
            .Hips(right: 0, up: -0.11f, forward: -0.05f)
            .HipsRotation(lean: 24, yaw: 12, tilt: 0)
            .Gaze(0.95f)
            .Chest(lean: 34, yaw: -16, tilt: 0)
            .Head(nod: -8, yaw: 0, tilt: -8);
        // The hips sink under the landing weight and rise again by 0.20, just before the left foot
        // leaves the ground at 0.25 s. The keys at 0.36 and 0.48 repeat this for the right foot,
        // 0.28 s later.
        motion.At(0.08f).Hips(right: -0.02f, up: -0.145f).HipsRotation(tilt: 6).Chest(lean: 41, tilt: -8);
        motion.At(0.20f).Hips(up: -0.085f);
        motion.At(0.28f).Hips(right: 0, up: -0.10f).HipsRotation(yaw: -12, tilt: 0).Chest(lean: 34, yaw: 16, tilt: 0);
        motion.At(0.36f).Hips(right: 0.02f, up: -0.145f).HipsRotation(tilt: -6).Chest(lean: 41, tilt: 8);
        motion.At(0.48f).Hips(up: -0.085f);
        motion
            .At(0.0f)
            .Arm(Side.Left, raise: 141, @out: 0.16f)
            .Arm(Side.Right, raise: 125, @out: 0.18f, stretch: 0.92f)
            .Wrist(Side.Left, bend: 12, twist: 60)
            .Wrist(Side.Right, bend: 12, twist: 60);
        // The arms exchange their values from time 0. Stretch is left out for the right arm on
        // purpose of the swap: Arm then takes its default 0.98, as the left arm did at 0.
        motion.At(0.28f).Arm(Side.Left, raise: 125, @out: 0.18f, stretch: 0.92f).Arm(Side.Right, raise: 141, @out: 0.16f);

        motion.Loosen(head: 5, hands: 5, chest: 8);
        return motion;
    }
}
