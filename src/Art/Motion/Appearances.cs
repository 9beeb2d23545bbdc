/*
 * Authors two entrances, over an edge and through a window, as keyed body motions. Each public
 * method makes a new BodyMotion, loosens it, places the feet with Stand, poses the body at 0.00
 * and then adds steps, holds and later poses. Forward is measured from the place where the figure
 * will stand, so the clips begin at negative values and come home through StepHome and Slump.
 * Calls need not follow the order of time, but the times lean on each other: when one is moved,
 * check the feet, hands and hips around it.
 */
using System.Numerics;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>
/// Ways to come into the scene. The root waits where the figure will stand; the body begins elsewhere and arrives there,
/// so nothing jumps when the next clip takes over. "Footsteps" tells the game where the feet are meanwhile.
/// </summary>
public static class Appearances
{
    /// <summary>The edge that the climber comes over, seen from where it will stand.</summary>
    public const float EdgeBehind = 0.42f;

    /// <summary>
    /// Arrivals.TumbleThroughWindow works its keys out from this height and distance, but
    /// JumpThroughWindow has plain numbers, such as feet at heights 1.02 and 1.00 just behind the
    /// sill. When the window changes, those must be adjusted by hand.
    /// </summary>
    public const float SillHeight = 0.85f;
    public const float SillBehind = 1.30f;

    private static readonly Vector3 FloorGrip = new(0.20f, 0.06f, 0.11f);

    public static BodyMotion ClimbUp()
    {
        var motion = new BodyMotion("AppearClimbUp", 3.2f);
        motion.LoseFooting();
        motion.Loosen(head: 3.5f, hands: 6, chest: 5);
        // Both hands grip just in front of the edge: -0.42 + 0.08 puts the left at z -0.34, and
        // the right lies at -0.40.
        Vector3 left = new(-0.24f, 0.05f, -EdgeBehind + 0.08f),
            right = new(0.23f, 0.05f, -EdgeBehind + 0.02f);
        // The feet start 0.18 behind the edge and far below the floor, at different heights so
        // that the pose is not symmetrical.
        motion.Stand(Side.Left, @out: 0.12f, forward: -0.60f, turnOut: 6, pitch: 30, up: -1.62f);
        motion.Stand(Side.Right, @out: 0.16f, forward: -0.60f, turnOut: 10, pitch: 30, up: -1.50f);

        motion
            .At(0.00f)
            .Slump()
            .Hips(right: 0.03f, up: -1.73f, forward: -0.75f)
            .HipsRotation(lean: 0, yaw: 0, tilt: 6)
            .Chest(lean: 4, yaw: 0, tilt: 0)
            .Head(nod: -10, yaw: 0, tilt: 0)
            .Elbows(@out: 0.8f, up: -0.6f, forward: -0.6f)
            .Hold(Side.Left, left)
            .Hold(Side.Right, right)
            .Wrist(Side.Left, bend: 40)
            .Wrist(Side.Right, bend: 40)
            .Knee(Side.Left, @out: 0.5f)
            .Knee(Side.Right, @out: 0.5f);
        Scrabble(motion);
        motion.At(0.50f, KeyEasing.InOut).Hips(right: 0.02f, up: -1.62f).HipsRotation(tilt: -6);
        motion.At(1.05f).Hips(right: 0.02f, up: -1.20f, forward: -0.68f).HipsRotation(lean: 8, tilt: 4).Chest(lean: 22).Head(nod: -16);
        // The elbows swing from below to above here, between the pull at 1.05 and the push on the
        // hands at 1.55.
        motion.At(1.15f).Elbows(@out: 1, up: 0.3f, forward: -0.6f);
        motion
            .At(1.55f)
            .Hips(up: -0.86f, forward: -0.62f)
            .HipsRotation(lean: 30, tilt: -6)
            .Chest(lean: 34, yaw: -10)
            .Head(nod: -12, tilt: 12)
            .Hold(Side.Left, left with { Z = -0.12f })
            .Hold(Side.Right, right)
            .Wrist(Side.Left, bend: -40)
            .Wrist(Side.Right, bend: -40);

        // This step crosses the edge, from -0.56 to -0.22 with the edge at -0.42, and the lift of
        // 0.16 helps the foot over it. It starts after the last scrabble has ended at 1.40, so the
        // left foot is on the wall meanwhile.
        motion.Step(Side.Right, from: 1.45f, to: 1.90f, @out: 0.20f, forward: -0.22f, turnOut: 20, style: new(Lift: 0.16f, Peel: 10));
        motion.At(2.00f).Hips(right: 0.06f, up: -0.56f, forward: -0.50f).HipsRotation(lean: 34, tilt: 4).Chest(lean: 40, yaw: 6).Gaze(0.8f);
        motion.StepHome(Side.Left, from: 1.95f, to: 2.45f);
        // The hands leave one by one: the right holds on until 2.40, while the left foot is still
        // on its way home until 2.45. Only then does the right foot step.
        motion.At(2.15f, KeyEasing.InOut).LetGo(Side.Left);
        motion.At(2.40f).Hips(right: -0.02f, up: -0.30f, forward: -0.10f).HipsRotation(lean: 24, tilt: -4).Chest(lean: 46, yaw: 0).LetGo(Side.Right);
        motion.StepHome(Side.Right, from: 2.45f, to: 2.75f);
        // The idle stance is reached 0.15 seconds before the clip's end at 3.2.
        motion.At(3.05f, KeyEasing.InOut).Slump().Knee(Side.Left, @out: 0.12f).Knee(Side.Right, @out: 0.12f);
        return motion;
    }

    /// <summary>The toes search the wall for a hold.</summary>
    private static void Scrabble(BodyMotion motion)
    {
        // The steps take turns with 0.05 seconds between them, so one foot stays on the wall. Each
        // foot climbs twice: the right to -1.20 and -0.72, the left to -1.00 and -0.62.
        motion.Step(Side.Right, from: 0.20f, to: 0.45f, @out: 0.18f, forward: -0.56f, turnOut: 12, pitch: 30, up: -1.20f, style: new(Lift: 0.02f));
        motion.Step(Side.Left, from: 0.50f, to: 0.80f, @out: 0.16f, forward: -0.56f, turnOut: 10, pitch: 30, up: -1.00f, style: new(Lift: 0.02f));
        motion.Step(Side.Right, from: 0.85f, to: 1.10f, @out: 0.20f, forward: -0.56f, turnOut: 14, pitch: 34, up: -0.72f, style: new(Lift: 0.02f));
        motion.Step(Side.Left, from: 1.15f, to: 1.40f, @out: 0.16f, forward: -0.56f, turnOut: 10, pitch: 34, up: -0.62f, style: new(Lift: 0.02f));
    }

    public static BodyMotion JumpThroughWindow()
    {
        var motion = new BodyMotion("AppearJumpWindow1", 2.2f);
        motion.LoseFooting();
        motion.Loosen(head: 4, hands: 5, chest: 6);
        motion.Stand(Side.Left, @out: 0.12f, forward: -2.20f);
        motion.Stand(Side.Right, @out: 0.12f, forward: -2.55f, pitch: 20);

        motion
            .At(0.00f)
            .Slump()
            .Hips(right: 0, up: -0.28f, forward: -2.45f)
            .HipsRotation(lean: 26, yaw: 0, tilt: 0)
            .Gaze(0.9f)
            .Chest(lean: 36, yaw: 0, tilt: 0)
            .Hands(@out: 0.16f, up: -0.36f, forward: -0.20f)
            .Elbows(@out: 0.7f, up: 0, forward: -1);
        motion.At(0.13f).Hands(@out: 0.22f, up: -0.42f, forward: 0.16f);
        motion.At(0.24f).Hips(up: 0.04f, forward: -2.05f).HipsRotation(lean: 20).Chest(lean: 14).Hands(@out: 0.10f, up: 0.16f, forward: 0.44f);
        motion.Step(Side.Right, from: 0.10f, to: 0.52f, @out: 0.12f, forward: -1.42f, pitch: 40, up: 1.02f, style: new(Lift: 0.10f, Peel: 50));
        motion.Step(Side.Left, from: 0.24f, to: 0.62f, @out: 0.14f, forward: -1.46f, pitch: 50, up: 1.00f, style: new(Lift: 0.16f, Peel: 50));
        // The hips are highest here, 0.46 above their standing height and almost over the sill,
        // while both feet are still drawn up behind it.
        motion.At(0.50f).Hips(up: 0.46f, forward: -1.34f).HipsRotation(lean: 42).Chest(lean: 44).Hands(@out: 0.16f, up: -0.10f, forward: 0.42f);

        // Landing: toes, hips, hands, head, in this order.
        motion.Step(Side.Left, from: 0.62f, to: 0.90f, @out: 0.16f, forward: -0.10f, turnOut: 14, style: new(Lift: 0.02f, ToesUp: -16));
        motion.Step(Side.Right, from: 0.60f, to: 0.94f, @out: 0.18f, forward: -0.36f, turnOut: 26, style: new(Lift: 0.02f, ToesUp: -26));
        motion.At(0.88f).Hips(up: -0.18f, forward: -0.50f).HipsRotation(lean: 30).Chest(lean: 30);
        motion.At(1.06f, KeyEasing.Out).Hips(up: -0.50f, forward: -0.34f).HipsRotation(lean: 46, tilt: 4).Chest(lean: 50, yaw: 6);
        motion.At(1.10f, KeyEasing.In).Hold(Side.Right, FloorGrip).Wrist(Side.Right, bend: -50).Hand(Side.Left, @out: 0.34f, up: -0.16f, forward: 0.10f);
        motion.At(1.14f, KeyEasing.Out).Head(nod: 30).Gaze(0.5f);
        motion.At(1.44f).Hips(up: -0.47f).Gaze(0.95f).Head(nod: -6, yaw: -6);
        // The grip is repeated so that the hand rests on the floor from 1.10 to 1.16 and the
        // release at 1.42 has a fresh key to start from.
        motion.At(1.16f, KeyEasing.InOut).Hold(Side.Right, FloorGrip);
        motion.At(1.42f, KeyEasing.InOut).LetGo(Side.Right);
        // The feet go home only after the hand has let go at 1.42, and the right waits until the
        // left is down at 1.72.
        motion.StepHome(Side.Left, from: 1.46f, to: 1.72f);
        motion.StepHome(Side.Right, from: 1.74f, to: 1.98f);
        motion.At(2.08f, KeyEasing.InOut).Slump();
        return motion;
    }
}
