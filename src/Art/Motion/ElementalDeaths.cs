/*
 * Builds four timed motions for a body that burns, freezes or has a current run through it. The
 * public methods don't depend on each other: each takes a motion from Stances.FromIdle, writes
 * poses with At and foot moves with Step, and hands the motion to its caller. The three deaths
 * call LoseFooting and set StaysAboveGround before their first key; Shocked, which he survives,
 * does neither. Shocked and ShockedDead share Shake for the twitching and write their own endings
 * behind it. Keys and steps have to end within the length given to FromIdle.
 */
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>Deaths by fire, ice and lightning, and the twitching before the last.</summary>
public static class ElementalDeaths
{
    /// <summary>He stops beating at the flames, one arm after the other, and what is left of him goes down where it stands.</summary>
    public static BodyMotion BurntDown()
    {
        // The last foot lands at 2.24 and the last key stands at 2.30, so the final half second of
        // the 2.8 brings no new pose.
        BodyMotion motion = Stances.FromIdle("DeadFire", 2.8f);
        motion.LoseFooting();
        motion.StaysAboveGround = true;
        motion.Loosen(head: 4, hands: 4.5f, chest: 5);
        motion.At(0.18f, KeyEasing.Out).Chest(lean: -10, yaw: 14, tilt: 0).Head(nod: -34, yaw: 12, tilt: 0).Gaze(0.1f);
        motion
            .At(0.26f, KeyEasing.Out)
            .Hand(Side.Left, @out: 0.30f, up: 0.30f, forward: 0.20f)
            .Hand(Side.Right, @out: 0.32f, up: 0.14f, forward: 0.16f)
            .Elbows(@out: 1, up: -0.3f, forward: -0.3f);
        // The arms beat in turn: left at 0.54, right at 0.66, left again at 0.96. The chest swings
        // with the left hand, yaw -22 and then 12, so a beat that is moved has to take its chest
        // values along.
        motion.At(0.54f).Hand(Side.Left, @out: 0.00f, up: 0.06f, forward: 0.32f).Chest(lean: 24, yaw: -22, tilt: -10).Hips(right: -0.06f, up: -0.12f);
        motion.At(0.66f).Hand(Side.Right, @out: -0.04f, up: -0.12f, forward: 0.30f).Head(nod: 14, yaw: -18, tilt: -14);
        motion
            .At(0.96f)
            .Hand(Side.Left, @out: 0.24f, up: 0.08f, forward: 0.20f)
            .Chest(lean: 14, yaw: 12, tilt: 6)
            .Hips(right: 0.05f, up: -0.16f)
            .HipsRotation(lean: 10, yaw: 8, tilt: 4);
        // Two staggers under the beating arms. The left foot leaves at 0.78, after the right is
        // down at 0.62, and it is down at 1.00 before its own next step at 1.06. Keep the spans of
        // one foot apart when you retime them.
        motion.Step(Side.Right, from: 0.40f, to: 0.62f, @out: 0.20f, forward: 0.16f, turnOut: 16);
        motion.Step(Side.Left, from: 0.78f, to: 1.00f, @out: 0.16f, forward: 0.26f, turnOut: 8);
        // Down on the knees. The feet arrive at 1.34 and 1.38, on either side of the hips at 1.36,
        // so pelvis and shins come down together.
        motion.At(1.36f, KeyEasing.In).Hips(right: 0, up: -0.47f, forward: 0.22f).HipsRotation(lean: 8, yaw: 0, tilt: 0);
        motion.Step(Side.Left, from: 1.06f, to: 1.38f, @out: 0.14f, forward: -0.24f, turnOut: 4, pitch: 82, style: new(Lift: 0.02f));
        motion.Step(Side.Right, from: 1.04f, to: 1.34f, @out: 0.14f, forward: -0.28f, turnOut: 8, pitch: 82, style: new(Lift: 0.02f));
        motion.At(1.44f, KeyEasing.Out).Chest(lean: 34, yaw: 0, tilt: -6).Head(nod: 26, yaw: 0, tilt: 10);
        // This key lies before the one written above it. Keys are grouped by what moves and not
        // sorted by time, so go by the times when you insert one.
        motion.At(1.30f).Hands(@out: 0.20f, up: -0.16f, forward: 0.36f);
        motion.At(1.74f).Hands(@out: 0.06f, up: -0.40f, forward: 0.30f).Chest(lean: 44).Hips(up: -0.49f);
        // The chest leans relative to the hips: on the knees 8 + 44 made 52, here 84 + 6 makes 90,
        // a trunk flat on its front. Whoever changes one of the two has to correct the other.
        motion.At(2.10f, KeyEasing.In).Hips(up: -0.85f, forward: 0.70f).HipsRotation(lean: 84, yaw: 6).Chest(lean: 6).Head(nod: -8);
        motion.Step(Side.Left, from: 1.84f, to: 2.18f, @out: 0.15f, forward: -0.28f, turnOut: 10, pitch: 138, up: 0.02f, style: new(Lift: 0.05f, Peel: 0));
        motion.Step(Side.Right, from: 1.88f, to: 2.24f, @out: 0.30f, forward: -0.18f, turnOut: 36, pitch: 138, up: 0.02f, style: new(Lift: 0.08f, Peel: 0));
        motion.At(2.10f, KeyEasing.In).Knee(Side.Left, @out: 1, forward: 0.15f).Knee(Side.Right, @out: 1, forward: 0.05f);
        motion
            .At(2.16f, KeyEasing.In)
            .Hand(Side.Left, @out: 0.16f, up: 0.20f, forward: 0.10f)
            .Hand(Side.Right, @out: 0.24f, up: -0.38f, forward: 0.06f)
            .Elbows(@out: 1, up: 0, forward: 0.1f);
        // The chest gives after the impact, from 6 to -2, and settles at 4 with the next key.
        motion.At(2.18f, KeyEasing.Out).Chest(lean: -2);
        motion.At(2.30f, KeyEasing.In).Chest(lean: 4).Head(nod: -4, yaw: -34);
        return motion;
    }

    /// <summary>Frozen through: goes over like a board, nothing bends.</summary>
    public static BodyMotion Stiff()
    {
        // There is no Loosen here, because this body has to move as one piece.
        BodyMotion motion = Stances.FromIdle("DeadIce", 1.6f);
        motion.LoseFooting();
        motion.StaysAboveGround = true;
        // The pose is complete at 0.10. Later keys change only the hips and the lean of the chest,
        // so arms, fingers and head go down in the shape they get here.
        motion
            .At(0.10f, KeyEasing.Out)
            .Chest(lean: 16, yaw: 0, tilt: 0)
            .Hands(@out: 0.22f, up: -0.16f, forward: 0.36f)
            .Fingers(Side.Left, -16)
            .Fingers(Side.Right, -16)
            .Elbows(@out: 1, up: -0.2f, forward: -0.5f)
            .Hips(right: 0, up: -0.03f, forward: 0)
            .HipsRotation(lean: 0, yaw: 0, tilt: 0)
            .Head(nod: -8, yaw: 0, tilt: 0)
            .Gaze(0);
        motion.At(0.42f).HipsRotation(lean: -6).Hips(forward: -0.06f);
        // A board that turns about its heels takes the hips through a quarter circle: 0.83 down
        // and 0.82 back, nearly the same way, while the lean reaches -86. Change one of the three
        // alone and he seems to bend or to slide.
        motion.At(0.92f, KeyEasing.In).HipsRotation(lean: -86).Hips(up: -0.83f, forward: -0.82f).Chest(lean: 8);
        foreach (Side side in Sides.Both)
        {
            // Both feet tip over exactly the span of the fall, 0.42 to 0.92. Without lift or peel
            // the heels remain the pivot.
            motion.Step(side, from: 0.42f, to: 0.92f, @out: 0.13f, forward: 0.30f, turnOut: 12, pitch: -74, up: 0.03f, style: new(Lift: 0, Peel: 0));
        }

        // The bounce: the hips come up by 0.03 with a slight tilt, and the next key lays them flat
        // again.
        motion.At(0.98f, KeyEasing.Out).Hips(up: -0.80f).HipsRotation(lean: -84, tilt: 3);
        motion.At(1.08f, KeyEasing.In).Hips(up: -0.85f).HipsRotation(lean: -88, tilt: 0);
        return motion;
    }

    /// <summary>Every muscle pulls at once. He shakes where he stands until it lets him go.</summary>
    public static BodyMotion Shocked()
    {
        BodyMotion motion = Stances.FromIdle("BeHitLightning", 1.3f);
        // The beats come every 0.07 from 0.10 on, so the last one before 0.86 stands at 0.80 and
        // leaves 0.18 seconds to sag into the next pose.
        Shake(motion, until: 0.86f);
        motion
            .At(0.98f, KeyEasing.Out)
            .Hips(up: -0.18f, forward: 0)
            .HipsRotation(lean: 14)
            .Chest(lean: 48, yaw: 0, tilt: 0)
            .Head(nod: 30, yaw: 0, tilt: 10)
            .Hands(@out: 0.08f, up: -0.46f, forward: 0.20f);
        motion.At(1.22f, KeyEasing.InOut).Slump();
        return motion;
    }

    /// <summary>The same, until the current ends; then there is nothing left that could stand.</summary>
    public static BodyMotion ShockedDead()
    {
        BodyMotion motion = Stances.FromIdle("DeadLightning", 2.0f);
        motion.LoseFooting();
        motion.StaysAboveGround = true;
        // 0.66 lies on the grid of the beats, 0.10 + 8 * 0.07, so the rounding of the float sum
        // settles whether a ninth beat is written. The feet leave at 0.68, after it in either
        // case.
        Shake(motion, until: 0.66f);
        motion
            .At(1.00f, KeyEasing.In)
            .Hips(right: 0.04f, up: -0.52f, forward: 0.02f)
            .HipsRotation(lean: 10, yaw: 12, tilt: 10)
            .Chest(lean: 40, yaw: 0, tilt: 10)
            .Head(nod: 30, yaw: 0, tilt: 16)
            .Hands(@out: 0.12f, up: -0.44f, forward: 0.14f);
        motion.Step(Side.Left, from: 0.68f, to: 1.00f, @out: 0.22f, forward: -0.40f, turnOut: 24, pitch: 86, style: new(Lift: 0.02f));
        motion.Step(Side.Right, from: 0.70f, to: 1.02f, @out: 0.20f, forward: -0.36f, turnOut: 20, pitch: 86, style: new(Lift: 0.02f));
        // From the knees over onto the side. The chest unfolds from 40 to 18 while the hips go
        // from 10 to 70, which stretches the trunk out: 70 + 18 is 88.
        motion.At(1.34f, KeyEasing.In).Hips(right: 0.30f, up: -0.83f, forward: 0.12f).HipsRotation(lean: 70, yaw: 30, tilt: 50).Chest(lean: 18, tilt: 0);
        motion.Step(Side.Left, from: 1.06f, to: 1.40f, @out: 0.06f, forward: -0.66f, turnOut: -10, pitch: 116, up: 0.05f, style: new(Lift: 0.05f, Peel: 0));
        motion.Step(Side.Right, from: 1.04f, to: 1.38f, @out: 0.22f, forward: -0.66f, turnOut: 30, pitch: 126, up: 0.02f, style: new(Lift: 0.02f, Peel: 0));
        motion.At(1.38f, KeyEasing.In).Hand(Side.Left, @out: 0.04f, up: -0.22f, forward: 0.36f).Hand(Side.Right, @out: 0.10f, up: 0.30f, forward: 0.26f);
        motion.At(1.44f, KeyEasing.In).Head(nod: 10, tilt: 24);
        motion.At(1.58f, KeyEasing.Out).Chest(lean: 24);
        return motion;
    }

    /// <summary>
    /// Writes the twitching from 0.06 up to, but not including, the time in until. The hips get a
    /// key at 0.06 and none in the beats, so the caller has to place them next, and its own keys
    /// must come after until or they mix with the beats.
    /// </summary>
    private static void Shake(BodyMotion motion, float until)
    {
        motion.Body.Chest.Spring(9, 0.5f);
        motion.Body.Head.Spring(9, 0.4f);
        motion
            .At(0.06f, KeyEasing.Out)
            .Chest(lean: -12, yaw: 0, tilt: 0)
            .Head(nod: -36, yaw: 0, tilt: 0)
            .Gaze(0)
            .Hips(right: 0, up: -0.01f, forward: 0.03f)
            .HipsRotation(lean: -4, yaw: 0, tilt: 0)
            .Elbows(@out: 1, up: -0.2f, forward: -0.6f)
            .Fingers(Side.Left, 16)
            .Fingers(Side.Right, 16);
        int beat = 0;
        for (float time = 0.10f; time < until; time += 0.07f, beat++)
        {
            // Even beats give 1, odd ones -1. At 1 the chest has lean -3 and yaw 9, the head nod
            // -37 and yaw -12; at -1 they have -13 and -9, -19 and 12. Head and chest thus turn
            // against each other, and one hand goes out (0.13) while the other comes in (0.09).
            float to = (beat & 1) == 0 ? 1 : -1;
            motion
                .At(time)
                .Chest(lean: -8 + 5 * to, yaw: 9 * to, tilt: -5 * to)
                .Head(nod: -28 - 9 * to, yaw: -12 * to, tilt: 10 * to)
                .Hand(Side.Left, @out: 0.10f + 0.03f * to, up: -0.20f - 0.03f * to, forward: 0.20f + 0.03f * to)
                .Hand(Side.Right, @out: 0.12f - 0.03f * to, up: -0.24f + 0.03f * to, forward: 0.18f - 0.03f * to);
        }
    }
}
