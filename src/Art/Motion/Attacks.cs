/*
 * Builds two attacks as keyframes and footsteps: a one-armed blow from above and a two-handed grab
 * with a bite. Each method takes a motion from Stances.FromIdle, adds wind-up, step, strike and
 * recovery at times in seconds, notes the moment of the hit and returns the motion. Nothing is
 * solved here: ClipBaker later samples the channels and has BodySolver turn them into bone
 * rotations. Body keys and foot swings lie on separate tracks, so only the chosen times keep them
 * together.
 */
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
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
        // Hips, chest and head are keyed as right and left, so their sideways values carry this
        // sign to mirror the blow. Values named out stay unsigned, because BodyMotion and
        // BodySolver mirror them.
        float to = arm.Sign();
        Side other = arm.Other();
        BodyMotion motion = Stances.FromIdle($"Attack{arm}HandDown", 1.3f);
        motion.Tighten();

        motion
            .At(0.34f, KeyEasing.InOut)
            .Hips(right: 0.04f * to, up: -0.07f, forward: -0.09f)
            .HipsRotation(lean: -2, yaw: 16 * to, tilt: 0)
            .Chest(lean: 0, yaw: 34 * to, tilt: 12 * to)
            .Head(nod: -10, yaw: -20 * to, tilt: 0)
            .Gaze(0.85f)
            .Shoulder(arm, raise: 24, forward: -14)
            .Elbow(arm, @out: 1, up: -0.2f, forward: -0.6f)
            .Hand(arm, @out: 0.26f, up: 0.36f, forward: -0.08f)
            .Fingers(arm, -14)
            .Wrist(arm, bend: -30)
            .Hand(other, @out: 0.16f, up: -0.30f, forward: 0.30f);
        // The heel already peels from 0.14 s, the default PeelTime of 0.16 before the swing, and
        // the foot is down at 0.54, ahead of the hit.
        motion.Step(arm, from: 0.30f, to: 0.54f, @out: 0.13f, forward: 0.44f, style: new(Lift: 0.10f, Peel: 30, ToesUp: 12));

        motion.At(0.50f, KeyEasing.In).Hips(right: 0, up: -0.13f, forward: 0.16f).HipsRotation(lean: 14, yaw: -14 * to);
        motion.At(0.56f, KeyEasing.In).Chest(lean: 42, yaw: -30 * to, tilt: -10 * to).Shoulder(arm, raise: 4, forward: 24);
        motion.At(0.52f, KeyEasing.In).Hand(arm, @out: 0.18f, up: 0.18f, forward: 0.44f).Wrist(arm, bend: 0);
        motion
            .At(0.62f)
            .Hand(arm, @out: -0.16f, up: -0.22f, forward: 0.40f)
            .Fingers(arm, 10)
            .Wrist(arm, bend: 40)
            .Hand(other, @out: 0.24f, up: -0.40f, forward: -0.04f);
        motion.At(0.72f, KeyEasing.Out).Hand(arm, @out: -0.14f, up: -0.44f, forward: 0.20f).Hips(up: -0.15f, forward: 0.18f).Chest(lean: 48, yaw: -36 * to);
        // The hit falls just before the hand's key at 0.62, while the arm is still moving. As a
        // share of the clip it is 0.60 / 1.3, about 0.46, so a new length changes that share too.
        motion.HitTime = 0.60f;

        motion.StepHome(arm, from: 0.86f, to: 1.14f);
        motion.At(1.20f, KeyEasing.InOut).Slump();
        return motion;
    }

    /// <summary>Grabs with both hands, pulls the prey in and bites. The head strikes last and tears sideways.</summary>
    public static BodyMotion Bite()
    {
        BodyMotion motion = Stances.FromIdle("AttackHead", 1.6f);
        motion.Tighten();
        motion
            .At(0.26f, KeyEasing.InOut)
            .Hips(up: -0.11f, forward: -0.08f)
            .HipsRotation(lean: 4, yaw: 0, tilt: 0)
            .Chest(lean: 12, yaw: 0, tilt: 0)
            .Head(nod: -14, yaw: 0, tilt: 0)
            .Gaze(0.9f)
            .Hands(@out: 0.16f, up: -0.10f, forward: 0.24f)
            .Elbows(@out: 1, up: -0.5f, forward: -0.4f)
            .Shoulder(Side.Left, raise: 8, forward: -6);
        motion.Step(Side.Right, from: 0.24f, to: 0.48f, @out: 0.13f, forward: 0.46f, turnOut: 14, style: new(Lift: 0.09f, Peel: 32, ToesUp: 10));
        motion
            .At(0.46f, KeyEasing.In)
            .Hips(right: 0, up: -0.12f, forward: 0.17f)
            .HipsRotation(lean: 14)
            .Hands(@out: 0.02f, up: 0.04f, forward: 0.49f)
            .Shoulder(Side.Left, raise: 0, forward: 24)
            .Shoulder(Side.Right, raise: 0, forward: 24);
        // The fingers close only after the hands have arrived at 0.46.
        motion.At(0.52f).Fingers(Side.Left, 16).Fingers(Side.Right, 16).Chest(lean: 30).Head(nod: -24);
        // Hands come back from 0.49 to 0.26 forward while the head snaps from nod -24 to 22, so
        // prey and teeth meet at the hit.
        motion.At(0.72f, KeyEasing.In).Hands(@out: 0.04f, up: -0.04f, forward: 0.26f).Chest(lean: 42).Head(nod: 22, yaw: 10, tilt: 22);
        motion.HitTime = 0.72f;
        // Head and chest yaw change sides together every 0.12 s, which makes the tearing.
        motion.At(0.84f).Head(nod: 16, yaw: -24, tilt: -16).Chest(yaw: -8);
        motion.At(0.96f).Head(nod: 18, yaw: 22, tilt: 18).Chest(yaw: 8);
        motion
            .At(1.10f, KeyEasing.Out)
            .Head(nod: -22, yaw: -14, tilt: -8)
            .Chest(lean: 14, yaw: -10)
            .Hips(up: -0.07f, forward: 0.08f)
            .HipsRotation(lean: 2)
            .Hands(@out: 0.10f, up: -0.14f, forward: 0.30f);
        motion.StepHome(Side.Right, from: 1.14f, to: 1.42f);
        motion.At(1.52f, KeyEasing.InOut).Slump();
        return motion;
    }
}
