/*
 * Builds three entrance clips as BodyMotion timelines, keyed in seconds, in which a figure starts
 * behind the scene's origin (negative forward) and ends standing near it. Each builder sets the
 * starting feet and pose, keys body, hands and feet through the obstacle, and closes with steps
 * home and a slump. SlideOutOfTube leaves its last part to GetUp, and OverRailing leaves the
 * crossing to Over, which PathLeaps also uses for its fence. Hips heights are offsets from a
 * standing height, while foot heights and held hand points are measured in the scene, so -0.84 for
 * the hips means lying on the road.
 */
using System.Numerics;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>Out of boxes and tubes, and over rails, into the scene.</summary>
public static class Leaps
{
    /// <summary>
    /// Over derives the grip (0.98), the right foot (1.09) and the left foot (1.11) from this
    /// height. The hips heights there are plain numbers, so a new rail height needs them adjusted
    /// by hand.
    /// </summary>
    private const float RailHeight = 0.95f;

    /// <summary>Shot out of a tube on his belly, comes to rest on the road and gets up.</summary>
    public static BodyMotion SlideOutOfTube()
    {
        var motion = new BodyMotion("AppearJumpTube", 3.4f);
        motion.LoseFooting();
        motion.Loosen(head: 4, hands: 4, chest: 5);
        // Both feet start almost a metre behind the hips (-3.30 against -2.34) and 1.10 up,
        // pitched far over, which lays him out on his belly before the first key.
        motion.Stand(Side.Left, @out: 0.10f, forward: -3.30f, turnOut: 6, pitch: 130, up: 1.10f);
        motion.Stand(Side.Right, @out: 0.10f, forward: -3.24f, turnOut: 6, pitch: 130, up: 1.10f);
        motion
            .At(0.00f)
            .Slump()
            .Hips(right: 0, up: 0.22f, forward: -2.34f)
            .HipsRotation(lean: 84, yaw: 0, tilt: 0)
            .Gaze(0.8f)
            .Chest(lean: -6, yaw: 0, tilt: 0)
            .Head(nod: 0, yaw: 0, tilt: 0)
            .Hands(@out: 0.02f, up: 0.44f, forward: 0.20f)
            .Elbows(@out: 1, up: 0, forward: 0.2f)
            .Knee(Side.Left, @out: 1, forward: 0.15f)
            .Knee(Side.Right, @out: 1, forward: 0.1f);
        motion.At(0.50f, KeyEasing.In).Hips(up: 0.20f, forward: -1.60f);
        // The fall itself: from 0.50 to 0.78 the hips drop from 0.20 to -0.66, after sinking only
        // 0.02 while they slid forward.
        motion.At(0.78f, KeyEasing.In).Hips(up: -0.66f, forward: -0.92f).HipsRotation(lean: 108);
        // Written after the key at 0.78 although it comes earlier in time. The two keys move
        // different parts, and hands and head get there 0.02 seconds before the hips.
        motion.At(0.76f, KeyEasing.In).Hands(@out: 0.16f, up: 0.30f, forward: 0.30f).Head(nod: -24);
        // Lift and Peel are 0 because the feet are dragged along at tube height, not stepped. They
        // stay above 1 metre until after the hips have begun to fall.
        motion.Step(Side.Left, from: 0.00f, to: 0.56f, @out: 0.12f, forward: -2.40f, turnOut: 8, pitch: 130, up: 1.06f, style: new(Lift: 0, Peel: 0));
        motion.Step(Side.Right, from: 0.00f, to: 0.58f, @out: 0.14f, forward: -2.36f, turnOut: 12, pitch: 130, up: 1.10f, style: new(Lift: 0, Peel: 0));
        motion.At(0.94f, KeyEasing.Out).Hips(up: -0.84f, forward: -0.66f).HipsRotation(lean: 82, yaw: 8).Chest(lean: 4).Head(nod: 12, tilt: 16);
        // Each foot starts its fall 0.02 seconds after its drag has ended, so the two steps of one
        // foot don't overlap. They reach the road at 1.00 and 1.06, after the hips at 0.94.
        motion.Step(Side.Left, from: 0.58f, to: 1.00f, @out: 0.16f, forward: -1.64f, turnOut: 8, pitch: 138, up: 0.02f, style: new(Lift: 0.04f, Peel: 0));
        motion.Step(Side.Right, from: 0.60f, to: 1.06f, @out: 0.30f, forward: -1.52f, turnOut: 30, pitch: 138, up: 0.02f, style: new(Lift: 0.08f, Peel: 0));
        motion.At(1.16f, KeyEasing.Out).Hips(forward: -0.52f);
        // Plants both palms 0.05 above the road, ahead of the hips. GetUp relies on these holds
        // and is the one to release them.
        motion
            .At(1.60f, KeyEasing.InOut)
            .Chest(lean: -30, tilt: 4)
            .Head(nod: -6, tilt: 4)
            .Gaze(0.9f)
            .Hold(Side.Left, new(-0.25f, 0.05f, 0.10f))
            .Hold(Side.Right, new(0.27f, 0.05f, 0.04f))
            .Wrist(Side.Left, bend: -50)
            .Wrist(Side.Right, bend: -50)
            .Elbows(@out: 1, up: -0.5f, forward: -0.5f);
        // The last key of GetUp falls at 1.70 + 1.50 = 3.20, inside the clip's 3.4 seconds. A
        // later start needs a longer clip.
        GetUp(motion, from: 1.70f);
        return motion;
    }

    /// <summary>Two hands on the rim, a head, a belly over it, and down on the other side.</summary>
    public static BodyMotion OutOfContainer()
    {
        var motion = new BodyMotion("AppearJumpContainer", 3.6f);
        motion.LoseFooting();
        motion.Loosen(head: 3.5f, hands: 6, chest: 5);
        // Two points on the rim, 1.30 up and 0.95 behind the origin. Hold takes them with a signed
        // x, left being negative, whereas out is positive for either side.
        Vector3 left = new(-0.26f, 1.30f, -0.95f),
            right = new(0.24f, 1.30f, -0.95f);
        motion.Stand(Side.Left, @out: 0.14f, forward: -1.30f, up: 0.10f);
        motion.Stand(Side.Right, @out: 0.14f, forward: -1.40f, up: 0.10f);
        motion
            .At(0.00f)
            .Slump()
            .Hips(right: 0, up: -0.44f, forward: -1.36f)
            .HipsRotation(lean: 10, yaw: 0, tilt: 0)
            .Chest(lean: 10, yaw: 0, tilt: 0)
            .Head(nod: -10, yaw: 0, tilt: 0)
            .Gaze(0.9f)
            .Elbows(@out: 0.8f, up: -0.6f, forward: -0.4f)
            .Hold(Side.Left, left)
            .Hold(Side.Right, right)
            .Wrist(Side.Left, bend: 30)
            .Wrist(Side.Right, bend: 30);
        // With the hands fixed on the rim, the hips rise in three stages: -0.06 here, 0.46 at 1.36
        // and 0.66 at 1.66, where they also pass forward of the rim.
        motion.At(0.60f, KeyEasing.InOut).Hips(up: -0.06f, forward: -1.34f).Chest(lean: 20, tilt: 6).Head(nod: -16, yaw: 20);
        motion.At(0.90f, KeyEasing.InOut).Head(yaw: -16);
        motion.At(1.36f).Hips(up: 0.46f, forward: -1.12f).HipsRotation(lean: 46, tilt: 8).Chest(lean: 40, yaw: 10).Head(yaw: 0);
        // The right foot goes up first, to 1.26, about the height of the rim. The left follows
        // 0.10 seconds later and stays lower and behind, at 0.90.
        motion.Step(Side.Right, from: 0.96f, to: 1.46f, @out: 0.34f, forward: -0.98f, turnOut: 40, pitch: 20, up: 1.26f, style: new(Lift: 0.10f, Peel: 20));
        motion.Step(Side.Left, from: 1.06f, to: 1.56f, @out: 0.14f, forward: -1.40f, turnOut: 10, pitch: 70, up: 0.90f, style: new(Lift: 0.06f, Peel: 20));
        motion.At(1.66f).Hips(right: 0.06f, up: 0.66f, forward: -0.86f).HipsRotation(lean: 60).Chest(lean: 54);
        // The hands let go one after the other, 1.60 and 1.84, so the left still grips while the
        // belly passes over at 1.66.
        motion.At(1.60f, KeyEasing.InOut).LetGo(Side.Right).Hand(Side.Right, @out: 0.24f, up: -0.20f, forward: 0.36f);
        motion.At(1.84f, KeyEasing.InOut).LetGo(Side.Left).Hand(Side.Left, @out: 0.20f, up: -0.16f, forward: 0.38f);
        motion.At(2.16f, KeyEasing.In).Hips(right: 0, up: -0.12f, forward: -0.24f).HipsRotation(lean: 34, tilt: 0).Chest(lean: 34, yaw: 0, tilt: 0);
        motion.Step(Side.Right, from: 1.78f, to: 2.14f, @out: 0.18f, forward: 0.02f, turnOut: 26, style: new(Lift: 0.06f, ToesUp: -16));
        // Lift is 0.30 here against 0.06 for the right foot, because the left foot still hangs
        // behind the rim, below its edge, and has to come over it.
        motion.Step(Side.Left, from: 1.72f, to: 2.18f, @out: 0.16f, forward: -0.12f, turnOut: 14, style: new(Lift: 0.30f, ToesUp: -16));
        // The knees give 0.16 seconds after the second foot has landed at 2.18: the hips sink from
        // -0.12 to -0.54, and the knees open outward.
        motion
            .At(2.34f, KeyEasing.Out)
            .Hips(up: -0.54f, forward: -0.22f)
            .HipsRotation(lean: 50, tilt: 4)
            .Chest(lean: 50)
            .Head(nod: 26, tilt: 10)
            .Hands(@out: 0.18f, up: -0.40f, forward: 0.28f)
            .Knee(Side.Left, @out: 0.5f)
            .Knee(Side.Right, @out: 0.6f);
        // Returns the wrists to 0; they were bent by 30 in the first key for the grip on the rim,
        // and no key in between changes them.
        motion.At(2.80f).Hips(up: -0.44f, forward: -0.14f).HipsRotation(lean: 40).Head(nod: -6, tilt: 0).Wrist(Side.Left, bend: 0).Wrist(Side.Right, bend: 0);
        motion.StepHome(Side.Left, from: 2.84f, to: 3.08f);
        motion.StepHome(Side.Right, from: 3.10f, to: 3.32f);
        motion.At(3.46f, KeyEasing.InOut).Slump().Knee(Side.Left, @out: 0.12f).Knee(Side.Right, @out: 0.12f);
        return motion;
    }

    /// <summary>A rail at hip height: he walks against it and lets his weight do the rest.</summary>
    public static BodyMotion OverRailing()
    {
        var motion = new BodyMotion("AppearJumpLancan", 2.6f);
        motion.LoseFooting();
        motion.Loosen(head: 4, hands: 5, chest: 5);
        // A start of -1.25 puts the rail at -0.80 and the landing feet at 0.01 and -0.13, so the
        // two steps home have little way left to cover.
        Over(motion, start: -1.25f, at: 0);
        motion.StepHome(Side.Right, from: 1.82f, to: 2.08f);
        motion.StepHome(Side.Left, from: 2.10f, to: 2.32f);
        motion.At(2.46f, KeyEasing.InOut).Slump().Knee(Side.Left, @out: 0.12f).Knee(Side.Right, @out: 0.12f);
        return motion;
    }

    /// <summary>
    /// Writes the crossing of a rail into a motion its caller has created. Times are shifted by at
    /// and places by start: the rail stands at start + 0.45, so -0.80 for OverRailing and 0.45 for
    /// the fence in PathLeaps. It stops in the deep crouch of the landing, and the caller must add
    /// the steps and the slump that bring him upright.
    /// </summary>
    internal static void Over(BodyMotion motion, float start, float at)
    {
        float rail = start + 0.45f;
        // With start 0 the feet are left alone, since OverFence has already planted them in the
        // idle stance. Any other start has to place them here, just behind the rail.
        if (start != 0)
        {
            motion.Stand(Side.Left, @out: 0.12f, forward: start + 0.18f, turnOut: 12);
            motion.Stand(Side.Right, @out: 0.12f, forward: start + 0.02f, turnOut: 26);
        }

        motion.At(at).Slump().Hips(forward: start - 0.03f);
        motion.At(at + 0.36f, KeyEasing.In).Hold(Side.Left, new(-0.28f, RailHeight + 0.03f, rail)).Hold(Side.Right, new(0.26f, RailHeight + 0.03f, rail));
        motion
            .At(at + 0.40f)
            .Hips(right: 0, up: -0.04f, forward: start + 0.16f)
            .HipsRotation(lean: 30, yaw: 0, tilt: 0)
            .Chest(lean: 36, yaw: 0, tilt: 0)
            .Gaze(0.7f)
            .Elbows(@out: 1, up: 0.2f, forward: -0.6f);
        // Belly on the rail: the hips lie 0.04 behind it and the trunk is tipped to 78 degrees,
        // while both feet are still on their way up.
        motion.At(at + 0.80f).Hips(up: 0.26f, forward: rail - 0.04f).HipsRotation(lean: 78, tilt: 10).Chest(lean: 30, yaw: 12).Head(nod: 0, tilt: 10);
        motion.Step(
            Side.Right,
            from: at + 0.42f,
            to: at + 0.92f,
            @out: 0.34f,
            forward: rail + 0.04f,
            turnOut: 40,
            pitch: 50,
            up: RailHeight + 0.14f,
            style: new(Lift: 0.16f, Peel: 40)
        );
        motion.Step(
            Side.Left,
            from: at + 0.52f,
            to: at + 1.04f,
            @out: 0.14f,
            forward: rail - 0.30f,
            turnOut: 10,
            pitch: 80,
            up: RailHeight + 0.16f,
            style: new(Lift: 0.16f, Peel: 40)
        );
        // Repeats the grip of at + 0.36 at the same points, so the release at at + 1.04 follows a
        // hold by 0.18 seconds instead of 0.68.
        motion.At(at + 0.86f, KeyEasing.InOut).Hold(Side.Left, new(-0.28f, RailHeight + 0.03f, rail)).Hold(Side.Right, new(0.26f, RailHeight + 0.03f, rail));
        motion.At(at + 1.04f, KeyEasing.InOut).LetGo(Side.Left).LetGo(Side.Right).Hands(@out: 0.20f, up: -0.10f, forward: 0.42f);
        motion.At(at + 1.28f, KeyEasing.In).Hips(up: -0.16f, forward: start + 1.06f).HipsRotation(lean: 40, tilt: 0).Chest(lean: 36, yaw: 0);
        // Each foot leaves 0.02 seconds after its step up has ended (0.92 and 1.04). They land at
        // 1.26 and 1.32, on either side of the hips key at 1.28.
        motion.Step(Side.Right, from: at + 0.94f, to: at + 1.26f, @out: 0.18f, forward: start + 1.26f, turnOut: 26, style: new(Lift: 0.02f, ToesUp: -16));
        motion.Step(Side.Left, from: at + 1.06f, to: at + 1.32f, @out: 0.16f, forward: start + 1.12f, turnOut: 14, style: new(Lift: 0.10f, ToesUp: -16));
        motion
            .At(at + 1.46f, KeyEasing.Out)
            .Hips(up: -0.50f, forward: start + 1.08f)
            .HipsRotation(lean: 48, tilt: 5)
            .Chest(lean: 50, yaw: 8)
            .Head(nod: 24)
            .Hands(@out: 0.20f, up: -0.40f, forward: 0.30f)
            .Knee(Side.Left, @out: 0.5f)
            .Knee(Side.Right, @out: 0.6f);
    }

    /// <summary>From the belly to the feet; takes 1.6 seconds.</summary>
    private static void GetUp(BodyMotion motion, float from)
    {
        // Only the time can be shifted, as places are fixed: the caller must have him lying with
        // hips near -0.5 and both hands held. The left foot is drawn under him first.
        motion.Step(Side.Left, from, from + 0.44f, @out: 0.16f, forward: -0.62f, turnOut: 10, pitch: 60, style: new(Lift: 0.08f, Peel: 0));
        motion
            .At(from + 0.46f)
            .Hips(right: 0.02f, up: -0.52f, forward: -0.50f)
            .HipsRotation(lean: 56, yaw: 0, tilt: 4)
            .Chest(lean: 6, yaw: 0, tilt: 0)
            .Knee(Side.Left, @out: 0.4f, forward: 1)
            .Knee(Side.Right, @out: 0.5f, forward: 1);
        motion.Step(Side.Right, from + 0.30f, from + 0.74f, @out: 0.16f, forward: -0.06f, turnOut: 24, style: new(Lift: 0.10f, Peel: 0));
        // The left hand leaves the road only after the left foot has come down at from + 0.44. The
        // right hand goes on bearing him until the right foot is almost there.
        motion.At(from + 0.50f, KeyEasing.InOut).LetGo(Side.Left);
        motion.At(from + 0.72f, KeyEasing.InOut).LetGo(Side.Right);
        motion.At(from + 0.80f).Hips(up: -0.34f, forward: -0.20f).HipsRotation(lean: 36, tilt: -4).Chest(lean: 34);
        motion.StepHome(Side.Left, from + 0.80f, from + 1.10f);
        motion.StepHome(Side.Right, from + 1.12f, from + 1.34f);
        motion.At(from + 1.50f, KeyEasing.InOut).Slump().Knee(Side.Left, @out: 0.12f).Knee(Side.Right, @out: 0.12f);
    }
}
