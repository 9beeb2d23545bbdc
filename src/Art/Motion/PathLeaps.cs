/*
 * Builds three leaps that begin in the idle stance at the walker's place and end in the same
 * stance somewhere else. Each plants the idle feet, keys its own crossing and finishes through
 * EndAway, which takes the new place as a distance forward and a height. OverFence borrows the
 * crossing from Leaps.Over, while OffLedge and OnStep key their own. Length, Depth and StepHeight
 * set where the figure ends up, so whoever moves the walker on afterwards has to use the same
 * values.
 */
using System.Numerics;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>Leaps on a walker's path, where no ground leads on. They begin at his place and end where "Footsteps" says.</summary>
public static class PathLeaps
{
    /// <summary>How far a leap on the way leads, and how far down.</summary>
    public const float Length = 1.6f,
        Depth = 1.2f,
        StepHeight = 0.6f;

    /// <summary>On a walker's path: over a fence.</summary>
    public static BodyMotion OverFence()
    {
        var motion = new BodyMotion("StepUpFenceAndJump", 2.6f);
        motion.PlantIdle();
        motion.LoseFooting();
        motion.Loosen(head: 4, hands: 5, chest: 5);
        // Start 0 keeps Over from placing the feet, which PlantIdle has just done. Its last key is
        // at 1.46, so EndAway has room from 1.84.
        Leaps.Over(motion, start: 0, at: 0);
        EndAway(motion, Length, 0, from: 1.84f, to: 2.46f);
        return motion;
    }

    /// <summary>On a walker's path: off a ledge, without a look.</summary>
    public static BodyMotion OffLedge()
    {
        var motion = new BodyMotion("JumpNow", 2.0f);
        motion.PlantIdle();
        motion.LoseFooting();
        motion.Loosen(head: 4, hands: 5, chest: 6);
        motion.At(0).Slump();
        motion.At(0.20f).Hips(up: -0.18f, forward: 0.06f).HipsRotation(lean: 20).Chest(lean: 40).Hands(@out: 0.16f, up: -0.36f, forward: -0.10f);
        motion
            .At(0.42f)
            .Hips(right: 0, up: 0.06f, forward: 0.60f)
            .HipsRotation(lean: 14, yaw: 0, tilt: 0)
            .Chest(lean: 18, yaw: 0, tilt: 0)
            .Hands(@out: 0.32f, up: 0.10f, forward: 0.26f)
            .Gaze(0.9f);
        // These two steps end in the air, 0.30 and 0.40 below the ledge. The second pair carries
        // the feet from there down to the lower ground.
        motion.Step(Side.Right, from: 0.16f, to: 0.54f, @out: 0.14f, forward: 0.96f, turnOut: 10, pitch: 20, up: -0.30f, style: new(Lift: 0.30f, Peel: 40));
        motion.Step(Side.Left, from: 0.28f, to: 0.62f, @out: 0.14f, forward: 0.92f, turnOut: 10, pitch: 40, up: -0.40f, style: new(Lift: 0.26f, Peel: 40));
        // Hips heights follow the ground: -1.30 here is 0.10 below standing on the lower level,
        // and -1.68 at 0.94 is the crouch that takes up the fall.
        motion.At(0.78f, KeyEasing.In).Hips(up: -Depth - 0.10f, forward: Length - 0.20f).HipsRotation(lean: 24).Chest(lean: 30);
        motion.Step(Side.Right, from: 0.56f, to: 0.76f, @out: 0.18f, forward: Length + 0.06f, turnOut: 24, up: -Depth, style: new(Lift: 0.02f, ToesUp: -20));
        motion.Step(Side.Left, from: 0.62f, to: 0.80f, @out: 0.16f, forward: Length - 0.08f, turnOut: 12, up: -Depth, style: new(Lift: 0.02f, ToesUp: -20));
        motion
            .At(0.94f, KeyEasing.Out)
            .Hips(up: -Depth - 0.48f, forward: Length - 0.14f)
            .HipsRotation(lean: 44, tilt: 5)
            .Chest(lean: 50, yaw: 8)
            .Head(nod: 26)
            .Hands(@out: 0.20f, up: -0.36f, forward: 0.32f)
            .Knee(Side.Left, @out: 0.5f)
            .Knee(Side.Right, @out: 0.6f);
        EndAway(motion, Length, -Depth, from: 1.26f, to: 1.86f);
        return motion;
    }

    /// <summary>On a walker's path: up a high step, with both hands for help.</summary>
    public static BodyMotion OnStep()
    {
        var motion = new BodyMotion("StepUp", 2.2f);
        motion.PlantIdle();
        motion.LoseFooting();
        motion.Loosen(head: 4, hands: 6, chest: 5);
        motion.At(0).Slump();
        // Palms go 0.05 above the edge of the step, at 0.65. Both points are kept because the grip
        // is keyed twice.
        Vector3 left = new(-0.26f, StepHeight + 0.05f, 0.62f),
            right = new(0.24f, StepHeight + 0.05f, 0.58f);
        motion.At(0.40f, KeyEasing.In).Hold(Side.Left, left).Hold(Side.Right, right).Wrist(Side.Left, bend: -40).Wrist(Side.Right, bend: -40);
        motion
            .At(0.44f, KeyEasing.InOut)
            .Hips(right: 0, up: -0.24f, forward: 0.08f)
            .HipsRotation(lean: 46, yaw: 0, tilt: 0)
            .Chest(lean: 26, yaw: 0, tilt: 0)
            .Gaze(0.8f);
        motion.Step(Side.Right, from: 0.44f, to: 0.84f, @out: 0.18f, forward: 0.72f, turnOut: 20, up: StepHeight, style: new(Lift: 0.16f, Peel: 30));
        motion.At(1.06f).Hips(right: 0.06f, up: StepHeight - 0.40f, forward: 0.50f).HipsRotation(lean: 44, tilt: 6).Chest(lean: 36);
        // Holds the grip a second time, after the right foot has reached the top at 0.84, so that
        // the hands stay put until they let go at 1.10 and 1.20.
        motion.At(0.90f, KeyEasing.InOut).Hold(Side.Left, left).Hold(Side.Right, right);
        motion.At(1.10f, KeyEasing.InOut).LetGo(Side.Left);
        motion.At(1.20f, KeyEasing.InOut).LetGo(Side.Right);
        // The left foot leaves the ground only when the right has stood on the step for 0.12
        // seconds.
        motion.Step(Side.Left, from: 0.96f, to: 1.36f, @out: 0.14f, forward: 0.96f, turnOut: 12, up: StepHeight, style: new(Lift: 0.16f, Peel: 40));
        motion
            .At(1.42f)
            .Hips(right: -0.02f, up: StepHeight - 0.20f, forward: 0.80f)
            .HipsRotation(lean: 24, tilt: -4)
            .Chest(lean: 36)
            .Hands(@out: 0.10f, up: -0.44f, forward: 0.24f);
        // Ends 1.0 forward and not Length, because the step is climbed and not leapt over.
        EndAway(motion, 1.0f, StepHeight, from: 1.44f, to: 2.06f);
        return motion;
    }

    /// <summary>The idle stance, elsewhere.</summary>
    private static void EndAway(BodyMotion motion, float forward, float up, float from, float to)
    {
        // The right foot takes the first half and the left the second. From 1.84 to 2.46 the half
        // is 2.15: right 1.84 to 2.13, left 2.15 to 2.40, and the slump at 2.46.
        float half = (from + to) / 2;
        motion.Step(Side.Right, from, half - 0.02f, @out: 0.12f, forward: forward + 0.02f, turnOut: 26, up: up);
        motion.Step(Side.Left, half, to - 0.06f, @out: 0.12f, forward: forward + 0.18f, turnOut: 12, up: up);
        // Hips comes after Slump and adds the new place to the stance; without it the body would
        // not be told where the feet have gone.
        motion.At(to, KeyEasing.InOut).Slump().Hips(up: up - 0.055f, forward: forward - 0.03f).Knee(Side.Left, @out: 0.12f).Knee(Side.Right, @out: 0.12f);
    }
}
