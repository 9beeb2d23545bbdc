/*
 * Builds the clips for a howl and for a jump that is cut in two. Howl and Hop start from the idle
 * stance, and Howl and Land return to the slump. Hop ends in the air and Land begins there, so the
 * last pose of the one and the first of the other must agree: hips, trunk and hands carry the same
 * numbers in both, and the feet share Height. Change one side and the jump shows a jerk at the
 * seam.
 */
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>What a walker does only when he is told to, never by his own decision.</summary>
public static class Orders
{
    /// <summary>How high his feet are between the two halves of a jump.</summary>
    private const float Height = 0.34f;

    /// <summary>He bends, fills his chest and howls at the sky with his arms spread.</summary>
    public static BodyMotion Howl()
    {
        BodyMotion motion = Stances.FromIdle("Buff", 2.4f);
        motion.Tighten();
        motion
            .At(0.45f, KeyEasing.InOut)
            .Hips(right: 0, up: -0.18f, forward: 0.02f)
            .HipsRotation(lean: 14, yaw: 0, tilt: 0)
            .Chest(lean: 44, yaw: 0, tilt: 4)
            .Head(nod: 18, yaw: 0, tilt: 6)
            .Hands(@out: 0.08f, up: -0.36f, forward: 0.26f);
        // Everything turns over from the crouch: the chest goes from 44 to -14 and the head from
        // 18 to -36 in half a second, which throws the face upward.
        motion
            .At(0.95f, KeyEasing.Out)
            .Hips(up: -0.05f, forward: -0.04f)
            .HipsRotation(lean: -6)
            .Chest(lean: -14, tilt: 0)
            .Head(nod: -36, tilt: -4)
            .Gaze(0.2f)
            .Hands(@out: 0.40f, up: -0.22f, forward: 0.02f);
        motion.At(1.35f).Head(yaw: 14).Chest(yaw: 8);
        motion.At(1.75f).Head(yaw: -12).Chest(yaw: -8);
        motion.At(2.30f, KeyEasing.InOut).Slump();
        return motion;
    }

    /// <summary>Up from where he stands; <see cref="Land"/> goes on in the air.</summary>
    public static BodyMotion Hop()
    {
        BodyMotion motion = Stances.FromIdle("JumpBegin", 0.62f);
        motion.LoseFooting();
        // The crouch is complete at 0.30 and the feet leave at 0.36, so he pushes off from bent
        // legs.
        motion.At(0.30f, KeyEasing.InOut).Hips(up: -0.34f).HipsRotation(lean: 30).Chest(lean: 40).Hands(@out: 0.18f, up: -0.40f, forward: -0.16f);
        foreach (Side side in Sides.Both)
        {
            motion.Step(side, from: 0.36f, to: 0.60f, @out: 0.13f, forward: 0.02f, pitch: 30, up: Height, style: new(Lift: 0, Peel: 30));
        }

        // The pose Land takes up, keyed 0.02 seconds before the clip ends.
        motion.At(0.60f, KeyEasing.Out).Hips(up: 0.30f).HipsRotation(lean: 6).Chest(lean: 12).Hands(@out: 0.30f, up: 0.06f, forward: 0.24f);
        return motion;
    }

    /// <summary>
    /// Comes down from the pose in which Hop ends.
    /// </summary>
    public static BodyMotion Land()
    {
        var motion = new BodyMotion("JumpEnd", 1.10f);
        motion.LoseFooting();
        foreach (Side side in Sides.Both)
        {
            motion.Stand(side, @out: 0.13f, forward: 0.02f, pitch: 30, up: Height);
        }

        motion
            .At(0)
            .Slump()
            .Hips(right: 0, up: 0.30f, forward: 0)
            .HipsRotation(lean: 6, yaw: 0, tilt: 0)
            .Chest(lean: 12, yaw: 0, tilt: 0)
            .Hands(@out: 0.30f, up: 0.06f, forward: 0.24f);
        motion.StepHome(Side.Left, from: 0, to: 0.20f);
        motion.StepHome(Side.Right, from: 0.02f, to: 0.23f);
        // The feet are down by 0.23, but the hips sink on to -0.42 until 0.38, which takes up the
        // weight.
        motion.At(0.38f, KeyEasing.Out).Hips(up: -0.42f).HipsRotation(lean: 36).Chest(lean: 46).Head(nod: 18).Hands(@out: 0.20f, up: -0.34f, forward: 0.30f);
        motion.At(1.00f, KeyEasing.InOut).Slump();
        return motion;
    }
}
