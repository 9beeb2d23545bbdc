/*
 * Builds the clips of a figure that moves on its belly: the drop from standing, idling, being hit,
 * dying, crawling and a blow with one hand. Prone and the two palm positions are the shared pose;
 * TrailFeet puts the feet where the drop leaves them, so the clips can follow one another. Most
 * work goes through keyframes, where a later call at the same time changes only the components it
 * names. Springs are set per channel and act on the whole clip when it is baked, so it does not
 * matter that they come after the keys.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>For those who lost their legs' service: everything is pulled by the arms, the rest is dragged.</summary>
public static class Crawling
{
    /// <summary>
    /// Places in the scene, not offsets from a shoulder: Hold writes them as they are, without
    /// mirroring, so the left one needs its own negative X. The drop, the idle, the hit, the death
    /// and the blow all use this pair, and a change moves the hands in all of them.
    /// </summary>
    private static readonly Vector3 LeftPalm = new(-0.25f, 0.05f, 0.42f);
    private static readonly Vector3 RightPalm = new(0.27f, 0.05f, 0.34f);

    /// <summary>Belly on the ground, chest propped up, eyes on the prey.</summary>
    private static Keyframe Prone(this Keyframe moment) =>
        moment
            .Hips(right: 0, up: -0.845f, forward: -0.25f)
            .HipsRotation(lean: 80, yaw: 4, tilt: 0)
            .Chest(lean: -34, yaw: -4, tilt: 4)
            .Gaze(0.85f)
            .Head(nod: -4, yaw: 0, tilt: 10)
            .Elbows(@out: 1, up: -0.5f, forward: -0.5f)
            .Wrist(Side.Left, bend: -50)
            .Wrist(Side.Right, bend: -50)
            .Knee(Side.Left, @out: 1, forward: 0.15f)
            .Knee(Side.Right, @out: 1, forward: 0.1f);

    /// <summary>
    /// The numbers equal those of the last two steps in DropToCrawl. Change both together, or the
    /// feet jump when a crawling clip follows the drop.
    /// </summary>
    private static void TrailFeet(this BodyMotion motion)
    {
        motion.LoseFooting();
        motion.Stand(Side.Left, @out: 0.14f, forward: -1.23f, turnOut: 8, pitch: 138, up: 0.02f);
        motion.Stand(Side.Right, @out: 0.30f, forward: -1.10f, turnOut: 34, pitch: 138, up: 0.02f);
    }

    /// <summary>
    /// Falls in stages: the knees land at about 0.40, the palms at 0.68, the hips at 0.74, and the
    /// feet slide out behind until 0.90. Then the chest is pushed up into the shared pose.
    /// </summary>
    public static BodyMotion DropToCrawl()
    {
        BodyMotion motion = Stances.FromIdle("BeforeCrawl", 1.5f);
        motion.LoseFooting();
        motion.Loosen(head: 4, hands: 6, chest: 7);
        motion.At(0.10f, KeyEasing.Out).HipsRotation(lean: 14, tilt: 12).Chest(lean: 34).Head(nod: 20);
        motion.At(0.40f, KeyEasing.In).Hips(right: 0.05f, up: -0.50f, forward: -0.06f).HipsRotation(lean: 30, tilt: 6);
        motion.At(0.42f).Chest(lean: 16).Hands(@out: 0.14f, up: 0.10f, forward: 0.44f).Elbows(@out: 1, up: -0.5f, forward: -0.5f);
        // Both feet travel at once here, from 0.06 to 0.38, while the hips sink to -0.50 by 0.40.
        motion.Step(Side.Left, from: 0.06f, to: 0.42f, @out: 0.13f, forward: -0.52f, turnOut: 4, pitch: 90, style: new(Lift: 0.02f));
        motion.Step(Side.Right, from: 0.04f, to: 0.38f, @out: 0.18f, forward: -0.50f, turnOut: 16, pitch: 90, style: new(Lift: 0.02f));
        // The palms reach full grip 0.06 s before the hips are down, so the arms are already
        // planted when the weight arrives.
        motion.At(0.68f, KeyEasing.In).Hold(Side.Left, LeftPalm).Hold(Side.Right, RightPalm);
        motion.At(0.74f, KeyEasing.In).Hips(right: 0, up: -0.85f, forward: -0.25f).HipsRotation(lean: 80, yaw: 4, tilt: 0);
        motion.At(0.74f, KeyEasing.In).Knee(Side.Left, @out: 1, forward: 0.15f).Knee(Side.Right, @out: 1, forward: 0.1f);
        motion.At(0.80f, KeyEasing.Out).Chest(lean: -8).Head(nod: 34).Gaze(0.3f).Wrist(Side.Left, bend: -50).Wrist(Side.Right, bend: -50);
        motion.Step(Side.Left, from: 0.50f, to: 0.86f, @out: 0.14f, forward: -1.23f, turnOut: 8, pitch: 138, up: 0.02f, style: new(Lift: 0.04f, Peel: 0));
        motion.Step(Side.Right, from: 0.52f, to: 0.90f, @out: 0.30f, forward: -1.10f, turnOut: 34, pitch: 138, up: 0.02f, style: new(Lift: 0.08f, Peel: 0));
        // Ends in the pose with which the other crawling clips open. The chest takes 0.6 s to rise
        // from a lean of -8 to -34; a more negative lean lifts it, because it bends back against
        // the hips' 80.
        motion.At(1.40f, KeyEasing.InOut).Prone();
        return motion;
    }

    /// <summary>Props himself on both hands and searches.</summary>
    public static BodyMotion Idle()
    {
        var motion = new BodyMotion("CrawlIdle", 3.0f, loops: true);
        motion.TrailFeet();
        // The grip has no other key, so it stays at 1 and the palms stay put while the chest moves
        // above them.
        motion.At(0.00f).Prone().Hold(Side.Left, LeftPalm).Hold(Side.Right, RightPalm);
        motion.At(0.90f).Hips(right: 0.02f, forward: -0.27f).Chest(lean: -28, yaw: 8, tilt: -4).Head(nod: 12, yaw: 16, tilt: 16);
        // In arrives at full speed, and the head's spring with damping 0.5 carries it past the key
        // before it settles. The chest has no later key, so it drifts from here back to the pose
        // at 0.00 of the next cycle, 1.3 s away.
        motion.At(1.70f, KeyEasing.In).Head(nod: -12, yaw: -24, tilt: -8).Chest(lean: -40, yaw: -8, tilt: 6);
        motion.At(2.40f, KeyEasing.InOut).Head(nod: -8, yaw: -18, tilt: -4).Hips(right: -0.02f, forward: -0.24f);
        motion.Body.Chest.Spring(4, 0.6f);
        motion.Body.Head.Spring(3, 0.5f);
        return motion;
    }

    /// <summary>The hands give way, the face meets the road; he props himself up again.</summary>
    public static BodyMotion Hit()
    {
        var motion = new BodyMotion("CrawlBeHit", 0.9f);
        motion.TrailFeet();
        motion.At(0.00f).Prone().Hold(Side.Left, LeftPalm).Hold(Side.Right, RightPalm);
        motion.At(0.06f, KeyEasing.Out).Head(nod: -40, yaw: 22, tilt: -18).Gaze(0.2f);
        // The blow first throws the chest up, from -34 to -52, before it drops to -14 at 0.34. The
        // head leads by 0.06 s.
        motion.At(0.12f, KeyEasing.Out).Chest(lean: -52, yaw: 16, tilt: 8).Hips(forward: -0.30f);
        // The elbows swing up and back while the palms stay held, so the arms fold instead of
        // sliding away.
        motion.At(0.34f, KeyEasing.In).Chest(lean: -14, yaw: -6, tilt: -6).Head(nod: 26, yaw: 0, tilt: 10).Elbows(@out: 1, up: 0.2f, forward: -0.6f);
        motion.At(0.46f, KeyEasing.Out).Chest(lean: -20);
        motion.At(0.80f, KeyEasing.InOut).Prone();
        motion.Body.Chest.Spring(7, 0.6f);
        motion.Body.Head.Spring(5, 0.45f);
        return motion;
    }

    /// <summary>Up once more on stiff arms, then they fold and nothing holds the head.</summary>
    public static BodyMotion Death()
    {
        var motion = new BodyMotion("CrawlDead", 1.4f);
        motion.TrailFeet();
        motion.At(0.00f).Prone().Hold(Side.Left, LeftPalm).Hold(Side.Right, RightPalm);
        motion.At(0.08f, KeyEasing.Out).Head(nod: -44, yaw: 14, tilt: -16).Gaze(0.05f);
        motion.At(0.20f, KeyEasing.Out).Chest(lean: -56, yaw: 12, tilt: 8);
        // The left grip fades from its key at 0.00, not from the previous line: with InOut it is
        // at 0.5 by 0.15 s. The hand target is set at the same time, so that it is in place once
        // the grip is gone.
        motion.At(0.30f, KeyEasing.InOut).LetGo(Side.Left).Hand(Side.Left, @out: 0.24f, up: 0.10f, forward: 0.30f);
        motion.At(0.56f, KeyEasing.In).Chest(lean: 8, yaw: 0, tilt: 0).Hips(forward: -0.18f, up: -0.86f).HipsRotation(lean: 86, yaw: 8);
        // Written after the keys at 0.56 although it is earlier. That works because the right grip
        // is a channel of its own, and it has no later key that would have copied an older value.
        motion.At(0.44f, KeyEasing.InOut).LetGo(Side.Right);
        // Both grips are at 0 by 0.44, so the arms are free to fall to these targets.
        motion
            .At(0.60f, KeyEasing.In)
            .Hand(Side.Left, @out: 0.16f, up: 0.36f, forward: 0.06f)
            .Hand(Side.Right, @out: 0.34f, up: -0.10f, forward: 0.06f)
            .Elbows(@out: 1, up: 0, forward: 0.1f)
            .Wrist(Side.Left, bend: 0)
            .Wrist(Side.Right, bend: 0);
        motion.At(0.62f, KeyEasing.In).Head(nod: 6, yaw: 10, tilt: 0);
        // A small bounce: the chest lifts from 8 to 2, slowing down, and falls back to 8 by 0.88,
        // speeding up.
        motion.At(0.72f, KeyEasing.Out).Chest(lean: 2).Head(nod: -4);
        motion.At(0.88f, KeyEasing.In).Chest(lean: 8).Head(nod: 0, yaw: 38);
        motion.Body.Chest.Spring(8, 0.6f);
        motion.Body.Head.Spring(5, 0.45f);
        motion.Loosen(head: 5, hands: 5, chest: 8);
        return motion;
    }

    /// <summary>
    /// Two pulls per cycle, one for each arm. The hips lie back at -0.29 when a hand lands, at 0.00
    /// and 0.70, and have been drawn forward to -0.21 at 0.36 and 1.06.
    /// </summary>
    public static BodyMotion Crawl()
    {
        var motion = new BodyMotion("CrawlMove", 1.4f, loops: true);
        motion.TrailFeet();
        // Half a cycle of 1.4 s sets the landings 0.7 s apart. A duty factor of 0.62 keeps a hand
        // down for 0.868 s, so both are down together for 0.168 s at each change. A factor of 0.5
        // or less would leave no such overlap.
        motion.Claw(
            speed: 0.5f,
            left: new Stride(Phase: 0, DutyFactor: 0.62f, Width: 0.24f, Ahead: 0.33f) { Style = new(Lift: 0.16f) },
            right: new Stride(Phase: 0.5f, DutyFactor: 0.62f, Width: 0.26f, Ahead: 0.30f) { Style = new(Lift: 0.11f) }
        );
        // The calls after Prone replace its keys at the same time but keep what they do not name:
        // the hips stay at up -0.845, the head at nod -4. No closing key is needed at 1.4, because
        // a looping bake repeats this one there.
        motion.At(0.00f).Prone().Hips(right: 0.02f, forward: -0.29f).HipsRotation(yaw: -9, tilt: -8).Chest(lean: -30, yaw: 12, tilt: 8).Head(tilt: 14);
        motion.At(0.36f).Hips(right: -0.03f, forward: -0.21f).HipsRotation(yaw: 2, tilt: 4).Chest(lean: -40, yaw: 0, tilt: -4).Head(nod: -10);
        motion.At(0.70f).Hips(right: -0.02f, forward: -0.29f).HipsRotation(yaw: 11, tilt: 8).Chest(lean: -30, yaw: -14, tilt: -10).Head(nod: 2, tilt: -8);
        motion.At(1.06f).Hips(right: 0.03f, forward: -0.21f).HipsRotation(yaw: 0, tilt: -4).Chest(lean: -40, yaw: 0, tilt: 4).Head(nod: -8);
        motion.At(0.00f).FreeFoot(Side.Left, forward: 0.03f).FreeFoot(Side.Right, @out: 0.03f);
        motion.At(0.70f).FreeFoot(Side.Left, @out: 0.05f, forward: -0.03f).FreeFoot(Side.Right, @out: -0.03f, forward: 0.04f);
        motion.Body.Head.Spring(3.5f, 0.5f);
        return motion;
    }

    /// <summary>One hand carries the chest, the other rises, hooks and tears down.</summary>
    public static BodyMotion Claw(Side arm)
    {
        // Turns yaw, tilt and the hips' sideways shift around with the side, so one set of numbers
        // serves both arms. Values for out need no sign; they are given per side.
        float to = arm.Sign();
        Side other = arm.Other();
        var motion = new BodyMotion($"CrawlAttack{arm}Hand", 1.2f);
        motion.TrailFeet();
        Vector3 palm = arm == Side.Left ? LeftPalm : RightPalm;
        motion.At(0).Prone().Hold(Side.Left, LeftPalm).Hold(Side.Right, RightPalm).Hands(@out: 0.10f, up: 0.30f, forward: 0.34f);
        // Repeats the grip of 1 so that the release starts here. Without this key the hand would
        // begin to loosen at 0.00 and slip during the wind-up.
        motion.At(0.16f, KeyEasing.InOut).Hold(arm, palm);
        motion
            .At(0.36f, KeyEasing.InOut)
            .LetGo(arm)
            .Hand(arm, @out: 0.26f, up: 0.34f, forward: -0.02f)
            .Elbow(arm, @out: 1, up: 0, forward: -0.4f)
            .Wrist(arm, bend: -30)
            .Fingers(arm, -14)
            .Shoulder(arm, raise: 20, forward: -10);
        motion
            .At(0.38f, KeyEasing.InOut)
            .Chest(lean: -56, yaw: 30 * to, tilt: 6 * to)
            .Hips(right: -0.05f * to, forward: -0.27f)
            .Head(nod: -4, yaw: -16 * to, tilt: 0);
        // The chest swings through 50 degrees of yaw and the hips push forward by 0.10 within 0.16
        // s, ahead of the hand's last key at 0.64.
        motion
            .At(0.54f, KeyEasing.In)
            .Chest(lean: -36, yaw: -20 * to)
            .Hips(forward: -0.17f)
            .Hand(arm, @out: 0.06f, up: 0.30f, forward: 0.42f)
            .Shoulder(arm, raise: 0, forward: 24);
        motion.At(0.64f, KeyEasing.In).Hand(arm, @out: -0.10f, up: 0.12f, forward: 0.47f).Wrist(arm, bend: 35).Fingers(arm, 14);
        // Lies between the two striking keys of the hand, at 0.54 and 0.64. Move it along when
        // those are retimed.
        motion.HitTime = 0.56f;
        // Pins the grip at 0 until the strike is over. Otherwise it would rise from 0.36 towards
        // the 1 at 0.90 and drag the hand to the ground in mid-blow.
        motion.At(0.64f).Hold(arm, palm, grip: 0);
        motion.At(0.90f, KeyEasing.InOut).Hold(arm, palm).Wrist(arm, bend: -50).Fingers(arm, 0);
        motion.At(1.12f, KeyEasing.InOut).Prone().Shoulder(arm, raise: 0, forward: 0).Hold(other, other == Side.Left ? LeftPalm : RightPalm);
        motion.Body.Chest.Spring(6, 0.6f);
        motion.Body.Head.Spring(4, 0.5f);
        // Acts on the hand's target only; the held palm position is another channel and does not
        // trail.
        motion.Body.Arm(arm).Hand.Spring(7, 0.5f);
        return motion;
    }
}
