/*
 * Builds two death clips from the idle stance, one falling backwards and one forwards. Each gives
 * up its footing and loosens the body first, then keys hips, chest, head and hands stage by stage,
 * with steps that carry the feet along. Channels are independent, so a line may go back in time as
 * long as it stays in order within its own channel. The last keys lie well before the end of the
 * clip, which leaves time for the body to come to rest.
 */
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>
/// Zombies do not lie down, they are dropped. Heights arrive with <see cref="KeyEasing.In"/>, part after part:
/// seat, back, head, arms. Each part bounces a little, and nothing moves after that.
/// </summary>
public static class Deaths
{
    public static BodyMotion OnTheBack()
    {
        BodyMotion motion = Stances.FromIdle("DeadBodyUpper1", 2.0f);
        motion.LoseFooting();
        motion.Loosen(head: 4.5f, hands: 4, chest: 8);
        motion.At(0.08f, KeyEasing.Out).Chest(lean: 2, yaw: -22, tilt: 0).Gaze(0.1f);
        motion.At(0.16f, KeyEasing.Out).Hands(@out: 0.16f, up: -0.12f, forward: 0.46f).Head(nod: 30, yaw: 0, tilt: 0);
        // A failed catch: the foot goes back by 0.22, but the hips are keyed to -0.30 at the same
        // moment, 0.34.
        motion.Step(Side.Left, from: 0.10f, to: 0.34f, @out: 0.14f, forward: -0.22f);
        motion.At(0.34f).Hips(right: 0, up: -0.12f, forward: -0.30f).HipsRotation(lean: -14, yaw: 0, tilt: 0).Chest(lean: -4, yaw: -6);
        // The seat lands first. The hips are almost down at -0.82 but lean only -48; the back
        // follows at 0.98 with -88.
        motion.At(0.78f, KeyEasing.In).Hips(up: -0.82f, forward: -0.62f).HipsRotation(lean: -48);
        motion.At(0.80f).Chest(lean: 20, yaw: 0).Head(nod: 16).Hands(@out: 0.30f, up: 0.10f, forward: 0.36f);
        // Both feet are in the air from 0.52 to 0.86, around the moment the seat lands.
        motion.Step(Side.Right, from: 0.44f, to: 0.86f, @out: 0.20f, forward: 0.16f, turnOut: 24, pitch: -20, style: new(Lift: 0.12f));
        motion.Step(Side.Left, from: 0.52f, to: 0.94f, @out: 0.16f, forward: 0.04f, turnOut: 16, pitch: -10, style: new(Lift: 0.22f));
        motion.At(0.98f, KeyEasing.In).HipsRotation(lean: -88).Chest(lean: -2).Hips(up: -0.85f);
        motion.At(1.04f, KeyEasing.In).Head(nod: -14, yaw: 10, tilt: 0);
        motion
            .At(1.12f, KeyEasing.In)
            .Hand(Side.Left, @out: 0.40f, up: 0.26f, forward: -0.07f)
            .Hand(Side.Right, @out: 0.44f, up: -0.18f, forward: -0.07f)
            .Elbows(@out: 0.4f, up: -1, forward: -0.1f);
        // The back's bounce, from -2 up to 5 and down again. Out slows the rise and In speeds up
        // the fall, as with a thrown body; swapped, it would look pushed.
        motion.At(1.10f, KeyEasing.Out).Chest(lean: 5);
        motion.At(1.24f, KeyEasing.In).Chest(lean: -2);
        // Lift and Peel are 0, so the heel slides out along the ground.
        motion.Step(Side.Left, from: 1.04f, to: 1.50f, @out: 0.12f, forward: 0.26f, turnOut: 70, pitch: -52, style: new(Lift: 0, Peel: 0));
        motion.At(1.50f, KeyEasing.In).Knee(Side.Left, @out: 4f).Head(yaw: 32, nod: -6);
        motion.Step(Side.Right, from: 1.00f, to: 1.30f, @out: 0.16f, forward: 0.50f, turnOut: 50, pitch: -56, style: new(Lift: 0, Peel: 0));
        return motion;
    }

    /// <summary>The strings are cut: down on the knees, a moment of doubt, then on the face. No hand tries to stop the fall.</summary>
    public static BodyMotion OnTheFace()
    {
        BodyMotion motion = Stances.FromIdle("DeadHead1", 2.1f);
        motion.LoseFooting();
        motion.Loosen(head: 3.5f, hands: 3.5f, chest: 6);
        motion.At(0.06f, KeyEasing.Out).Head(nod: -46, yaw: 10, tilt: -10).Gaze(0.1f);
        motion.At(0.20f, KeyEasing.Out).Chest(lean: -8, yaw: 4, tilt: 0).Hips(forward: -0.05f);
        motion
            .At(0.56f, KeyEasing.In)
            .Hips(right: 0, up: -0.47f, forward: 0.14f)
            .HipsRotation(lean: 4, yaw: 0, tilt: 0)
            .Chest(lean: 18)
            .Head(nod: 20, yaw: -6, tilt: 8);
        // Both knees come down with the hips, which reach -0.47 at 0.56. The pitch of 82 stands
        // the feet on their toes behind him.
        motion.Step(Side.Left, from: 0.22f, to: 0.56f, @out: 0.13f, forward: -0.30f, turnOut: 4, pitch: 82, style: new(Lift: 0.02f, Peel: 20));
        motion.Step(Side.Right, from: 0.20f, to: 0.54f, @out: 0.13f, forward: -0.34f, turnOut: 8, pitch: 82, style: new(Lift: 0.02f, Peel: 20));
        // The hips bounce by 0.03 and are back at -0.47 by 0.82, while the chest sinks on to a
        // lean of 34.
        motion.At(0.66f, KeyEasing.Out).Hips(up: -0.44f).Chest(lean: 34).Hands(@out: 0.08f, up: -0.46f, forward: 0.22f);
        motion.At(0.82f).Hips(up: -0.47f, forward: 0.18f).HipsRotation(lean: 12).Chest(lean: 30).Head(nod: 30, tilt: 16);

        // He topples over his knees, which stay where they are.
        motion.At(1.24f, KeyEasing.In).Hips(up: -0.85f, forward: 0.62f).HipsRotation(lean: 84, yaw: 4).Chest(lean: 6, yaw: 0).Head(nod: -8);
        // The left foot moves back by only 0.06; the step is there to turn the pitch from 82 to
        // 138 as the shins flatten.
        motion.Step(Side.Left, from: 1.00f, to: 1.34f, @out: 0.15f, forward: -0.36f, turnOut: 10, pitch: 138, up: 0.02f, style: new(Lift: 0.05f, Peel: 0));
        motion.Step(Side.Right, from: 1.02f, to: 1.40f, @out: 0.32f, forward: -0.24f, turnOut: 40, pitch: 138, up: 0.02f, style: new(Lift: 0.08f, Peel: 0));
        motion.At(1.24f, KeyEasing.In).Knee(Side.Left, @out: 1, forward: 0.15f).Knee(Side.Right, @out: 1, forward: 0.05f);
        // The hands land 0.06 s after the hips and chest, too late to break the fall.
        motion
            .At(1.30f, KeyEasing.In)
            .Hand(Side.Left, @out: 0.24f, up: 0.34f, forward: 0.06f)
            .Hand(Side.Right, @out: 0.20f, up: -0.44f, forward: 0.06f)
            .Elbows(@out: 1, up: 0, forward: 0.1f);
        // Hips and chest rebound together, by 0.02 and 9 degrees, and drop for good at 1.44, when
        // the head rolls to the side.
        motion.At(1.32f, KeyEasing.Out).Chest(lean: -3).Hips(up: -0.83f);
        motion.At(1.44f, KeyEasing.In).Chest(lean: 4).Hips(up: -0.86f).Head(yaw: 40, nod: -4, tilt: 0);
        return motion;
    }
}
