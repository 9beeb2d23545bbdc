/*
 * Builds the motions of a seated figure: waiting, beckoning, ducking, being struck and dying. Each
 * public method begins with Sitting, which makes the motion and sets feet and knees, and then lays
 * Huddle or Duck on time 0 as its first full pose. The keys after that mostly name only what
 * differs from this pose. Wait, Wave and Struck write the same pose again near the end, so that
 * they finish where they began; Fall leaves the seat for good, and only there are LoseFooting and
 * Step used.
 */
using System.Numerics;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>The living, for once: somebody who has nowhere to run. She sits huddled on a sandbag with her back to her cover.</summary>
public static class Frightened
{
    /// <summary>For the wrist: above the knee's joint by the trouser leg and half a hand.</summary>
    private static readonly Vector3 OnHerKnee = new(-0.125f, 0.586f, 0.245f);

    /// <summary>One hand holds her coat shut. She looks to the player, and now and then steals a glance over the cover.</summary>
    public static BodyMotion Wait()
    {
        BodyMotion motion = Sitting("VictimIdle", 5.0f, loops: true);
        motion.At(0f).Huddle();
        // The left hand stays on the knee while the trunk moves, so the bend of its wrist has to
        // follow the lean of the chest: lean 6 goes with -4 in the next key, lean 32 with 20 at
        // 3.2. Change a lean and the wrist needs a new value too.
        motion.At(1.2f, KeyEasing.InOut).Head(nod: -6, yaw: -6, tilt: 5).Chest(lean: 26, yaw: 0).Hips(up: -0.60f).Wrist(Side.Left, bend: 14);
        // The glance over the cover: head and chest turn the same way, 72 and 30, and creep on to
        // 80 and 34 until 2.8. At 3.2 she is down again, lower than before.
        motion.At(1.8f, KeyEasing.Out).Head(nod: -4, yaw: 72, tilt: 0).Chest(lean: 6, yaw: 30).Hips(up: -0.585f, forward: -0.08f).Wrist(Side.Left, bend: -4);
        motion.At(2.8f).Head(yaw: 80).Chest(yaw: 34).Hips(up: -0.58f, forward: -0.076f).Wrist(Side.Left, bend: -4);
        motion.At(3.2f, KeyEasing.Out).Head(nod: 10, yaw: 0).Chest(lean: 32, yaw: 0).Hips(up: -0.62f, forward: -0.10f).Wrist(Side.Left, bend: 20);
        // The same pose as at time 0, so the loop has no jump where it starts over. The remaining
        // 0.8 seconds are left to the sway.
        motion.At(4.2f, KeyEasing.InOut).Huddle();
        // Keep the cycles whole: a sway that is cut off in the middle would show at the seam of
        // the loop.
        motion.Body.Chest.Sway(new(1.6f, 0, 0.4f), cycles: 7);
        motion.Loosen(head: 5, hands: 6, chest: 5);
        return motion;
    }

    /// <summary>She stays down and stretches one arm towards the player, beckoning.</summary>
    public static BodyMotion Wave()
    {
        BodyMotion motion = Sitting("VictimHelp", 2.6f, loops: false);
        motion.At(0f).Huddle();
        motion
            .At(0.4f, KeyEasing.Out)
            .Hips(up: -0.59f, forward: -0.081f)
            .Chest(lean: 22, yaw: -16)
            .Head(nod: -8, yaw: 0, tilt: -6)
            .Arm(Side.Right, raise: 132, @out: 0.45f, stretch: 0.94f)
            .Wrist(Side.Right, bend: -35, twist: 70, tilt: 0)
            .Fingers(Side.Right, 0);
        for (int i = 0; i < 3; i++)
        {
            // Three beats, starting at 0.65, 1.15 and 1.65. In each the arm reaches out, stretch
            // 0.96 with open fingers, and 0.25 later it is drawn in to 0.78 with the fingers
            // curled. The last ends at 1.90; a fourth would end at 2.40 and leave only 0.1 to
            // return to the huddle.
            float start = 0.65f + i * 0.5f;
            motion.At(start).Arm(Side.Right, raise: 136, @out: 0.5f, stretch: 0.96f).Fingers(Side.Right, 0);
            motion.At(start + 0.25f).Arm(Side.Right, raise: 128, @out: 0.4f, stretch: 0.78f).Fingers(Side.Right, 22);
        }

        // Huddle also sets the right hand, wrist and fingers, which is what takes the beckoning
        // arm back to her coat.
        motion.At(2.5f, KeyEasing.InOut).Huddle();
        motion.Loosen(head: 5, hands: 7, chest: 6);
        return motion;
    }

    /// <summary>Curled up, with her hands over her head.</summary>
    public static BodyMotion Cower()
    {
        BodyMotion motion = Sitting("VictimDefend", 2.4f, loops: true);
        motion.At(0f).Duck();
        // Small moves between two depths, -0.61 here and -0.64 at 1.5, so that she seems to listen
        // and then duck lower.
        motion.At(1.1f).Head(nod: 10, yaw: 14).Chest(lean: 35, yaw: 6).Hips(up: -0.61f);
        motion.At(1.5f, KeyEasing.Out).Head(nod: 20, yaw: -8).Hips(up: -0.64f);
        motion.Body.Chest.Sway(new(1.5f, 0.8f, 0.8f), cycles: 9);
        motion.Body.Arm(Side.Left).Hand.Sway(new(0.006f, 0.008f, 0), cycles: 13);
        // The phase sets the right hand off from the left. Without it both hands would tremble in
        // step, as one piece.
        motion.Body.Arm(Side.Right).Hand.Sway(new(0.006f, 0.008f, 0), cycles: 13, phase: 0.4f);
        motion.Loosen(head: 5, hands: 7, chest: 6);
        return motion;
    }

    /// <summary>A blow throws her to the side; she covers her head again.</summary>
    public static BodyMotion Struck()
    {
        BodyMotion motion = Sitting("VictimHurt", 0.9f, loops: false);
        motion.At(0f).Duck();
        // Head, chest and hips are thrown together at 0.07; the hands leave her head only at 0.22
        // and so trail the blow.
        motion.At(0.07f, KeyEasing.Out).Head(nod: 10, yaw: 34, tilt: -24).Chest(lean: 26, yaw: 30, tilt: 16).Hips(right: 0.06f, up: -0.59f, forward: -0.08f);
        motion.At(0.22f, KeyEasing.Out).Hands(@out: 0.04f, up: 0.18f, forward: 0.22f).HipsRotation(yaw: 12, tilt: 8);
        // Duck names the turns and tilts with 0, and that clears what the blow put into head,
        // chest and hips.
        motion.At(0.80f).Duck();
        motion.Loosen(head: 6, hands: 7, chest: 7);
        return motion;
    }

    /// <summary>The last blow turns her off her seat and onto her back, along her cover: the player sees all of her.</summary>
    public static BodyMotion Fall()
    {
        BodyMotion motion = Sitting("VictimDead", 1.8f, loops: false);
        // Called after Sitting has set both feet down. They keep their places until the first
        // steps, at 0.26 and 0.30.
        motion.LoseFooting();
        motion.StaysAboveGround = true;
        motion.At(0f).Duck();
        motion.At(0.08f, KeyEasing.Out).Head(nod: 0, yaw: 44, tilt: 24).Chest(lean: 16, yaw: 40, tilt: 10).Gaze(0.05f);
        motion.At(0.24f, KeyEasing.Out).Hands(@out: 0.30f, up: -0.10f, forward: 0.24f).Elbows(@out: 0.6f, up: -0.6f, forward: -0.2f);
        // From here the hips leave the seat: forward 0.06, then 0.30 and 0.44, while they sink
        // from -0.60 to -0.85. They have to come forward before they drop, or she would sink
        // through what she sits on.
        motion.At(0.36f).Hips(right: 0, up: -0.60f, forward: 0.06f).HipsRotation(lean: -2, yaw: 40, tilt: 8);
        motion.At(0.60f).Hips(right: -0.06f, up: -0.72f, forward: 0.30f).HipsRotation(lean: -22, yaw: 78, tilt: 8).Chest(lean: 14, yaw: 14, tilt: 0);
        motion.Step(Side.Left, from: 0.30f, to: 0.80f, @out: -0.50f, forward: 0.56f, turnOut: -70, pitch: -20, style: new(Lift: 0.08f, Peel: 0));
        motion.Step(Side.Right, from: 0.26f, to: 0.74f, @out: 0.46f, forward: 0.26f, turnOut: 90, pitch: -20, style: new(Lift: 0.06f, Peel: 0));
        // Replaces the knees from Sitting, which point up by 0.6, now that the legs stretch out
        // along the ground.
        motion.At(0.70f).Knee(Side.Left, @out: 0.12f, up: 0, forward: 1).Knee(Side.Right, @out: 0.12f, up: 0, forward: 1);
        motion.At(0.84f, KeyEasing.In).Hips(right: -0.16f, up: -0.85f, forward: 0.44f).HipsRotation(lean: -56, yaw: 96, tilt: 0);
        // The zeros for the shoulders let go of the raise of 8 and the 16 forward that Duck gave
        // them; otherwise she would lie there with her shoulders drawn up.
        motion.At(0.84f).Chest(lean: 20, yaw: 0).Head(nod: 20, yaw: 10, tilt: 0).Shoulder(Side.Left, 0, 0).Shoulder(Side.Right, 0, 0);
        motion.At(1.00f, KeyEasing.In).HipsRotation(lean: -88, yaw: 100).Hips(up: -0.86f).Chest(lean: -2);
        motion.At(1.06f, KeyEasing.In).Head(nod: -14, yaw: 30);
        motion
            .At(1.12f, KeyEasing.In)
            .Hand(Side.Left, @out: 0.42f, up: 0.10f, forward: -0.08f)
            .Hand(Side.Right, @out: 0.30f, up: 0.34f, forward: -0.07f)
            .Elbows(@out: 0.4f, up: -1, forward: -0.1f);
        motion.At(1.12f, KeyEasing.Out).Chest(lean: 5);
        motion.At(1.26f, KeyEasing.In).Chest(lean: -2);
        // Both feet end on her right, -0.78 for the left and 0.76 for the right, over 0.9 from the
        // hips at -0.16. That lays her across the direction she sat in.
        motion.Step(Side.Left, from: 0.94f, to: 1.30f, @out: -0.78f, forward: 0.54f, turnOut: -60, pitch: -52, style: new(Lift: 0, Peel: 0));
        motion.Step(Side.Right, from: 1.02f, to: 1.44f, @out: 0.76f, forward: 0.20f, turnOut: 130, pitch: -54, style: new(Lift: 0, Peel: 0));
        motion.Loosen(head: 5, hands: 4, chest: 7);
        return motion;
    }

    /// <summary>Both shoes stand before her: whoever kneels hides a shin behind the knee, which looks like a stump from the front.</summary>
    private static BodyMotion Sitting(string name, float seconds, bool loops)
    {
        var motion = new BodyMotion(name, seconds, loops);
        motion.Stand(Side.Left, 0.10f, forward: 0.36f, turnOut: 4);
        motion.Stand(Side.Right, 0.15f, forward: 0.27f, turnOut: 14);
        // Neither Huddle nor Duck touches the knees, so this key holds for them until a motion
        // sets its own, as Fall does.
        motion.At(0f).Knee(Side.Left, @out: 0, up: 0.6f, forward: 1).Knee(Side.Right, @out: 0.3f, up: 0.6f, forward: 1);
        return motion;
    }

    /// <summary>
    /// The resting pose of Wait and Wave. The left wrist is held to the fixed point OnHerKnee, so a
    /// change to the feet or knees in Sitting means measuring that point again. It returns the key,
    /// so that more can be chained to it.
    /// </summary>
    private static Keyframe Huddle(this Keyframe key) =>
        key.Hips(right: 0, up: -0.61f, forward: -0.10f)
            .HipsRotation(lean: 12, yaw: 0, tilt: 0)
            .Chest(lean: 26, yaw: 0, tilt: 4)
            .Head(nod: -6, yaw: 0, tilt: 4)
            .Gaze(0.9f)
            .Shoulder(Side.Left, raise: 2, forward: 14)
            .Shoulder(Side.Right, raise: 2, forward: 14)
            .Hand(Side.Left, @out: -0.04f, up: -0.3f, forward: 0.3f)
            .Hold(Side.Left, OnHerKnee)
            .Hand(Side.Right, @out: -0.07f, up: -0.15f, forward: 0.15f)
            .Elbows(@out: 0.3f, up: -1, forward: -0.3f)
            .Wrist(Side.Left, bend: 28, twist: 60, tilt: 0)
            .Wrist(Side.Right, bend: 30, twist: 0, tilt: 0)
            .Fingers(Side.Left, 20)
            .Fingers(Side.Right, 45);

    /// <summary>
    /// The pose for cover, lower and more bent than Huddle: the chest leans 38 instead of 26 and
    /// both hands are up at 0.27. Cower, Struck and Fall start from it.
    /// </summary>
    private static Keyframe Duck(this Keyframe key) =>
        key.Hips(right: 0, up: -0.63f, forward: -0.095f)
            .HipsRotation(lean: 14, yaw: 0, tilt: 0)
            .Chest(lean: 38, yaw: 0, tilt: 0)
            .Head(nod: 16, yaw: 0, tilt: 0)
            .Gaze(0.2f)
            .Shoulder(Side.Left, raise: 8, forward: 16)
            .Shoulder(Side.Right, raise: 8, forward: 16)
            .Hands(@out: -0.025f, up: 0.27f, forward: 0.07f)
            .Elbows(@out: 0.05f, up: -0.6f, forward: 1)
            .Wrist(Side.Left, bend: 20)
            .Wrist(Side.Right, bend: 20)
            .Fingers(Side.Left, 20)
            .Fingers(Side.Right, 20);
}
