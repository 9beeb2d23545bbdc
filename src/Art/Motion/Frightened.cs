using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>The living, for once: somebody who has nowhere to run. Her weight is on her toes and she looks over her shoulder.</summary>
public static class Frightened
{
    /// <summary>Arms around herself; her eyes go to every corner of the street.</summary>
    public static BodyMotion Wait()
    {
        var motion = new BodyMotion("VictimIdle", 5.0f, loops: true);
        Plant(motion, 0.10f);
        motion.At(0f).Hug();
        motion.At(0.9f, KeyEasing.Out).Head(nod: 2, yaw: 38, tilt: 4).Chest(lean: 8, yaw: 12);
        motion.At(1.9f).Head(yaw: 30).Hips(right: 0.025f).HipsRotation(yaw: 6, tilt: -3);
        motion.At(2.3f, KeyEasing.Out).Head(nod: -4, yaw: -42, tilt: -5).Chest(yaw: -14);
        motion.At(3.6f).Head(nod: 6, yaw: -30).Hips(right: -0.03f).HipsRotation(yaw: -5, tilt: 3);
        motion.At(4.2f, KeyEasing.Out).Head(nod: 10, yaw: 0).Chest(lean: 12, yaw: 0);
        motion.Body.Chest.Sway(new(1.6f, 0, 0.4f), cycles: 7);
        motion.Loosen(head: 5, hands: 6, chest: 5);
        return motion;
    }

    /// <summary>Both arms in the air: over here!</summary>
    public static BodyMotion Wave()
    {
        var motion = new BodyMotion("VictimHelp", 2.6f);
        Plant(motion, 0.10f);
        motion.At(0f).Hug();
        motion
            .At(0.35f, KeyEasing.Out)
            .Hips(up: -0.01f, forward: 0.02f)
            .Chest(lean: -4)
            .Head(nod: -10, yaw: 0, tilt: 0)
            .Hand(Side.Left, @out: 0.14f, up: 0.46f, forward: 0.16f)
            .Hand(Side.Right, @out: 0.14f, up: 0.46f, forward: 0.16f)
            .Elbows(@out: 1, up: -0.2f, forward: 0.2f)
            .Fingers(Side.Left, 2)
            .Fingers(Side.Right, 2);
        for (int i = 0; i < 3; i++)
        {
            float start = 0.55f + i * 0.45f;
            motion.At(start).Hands(@out: 0.34f, up: 0.40f).Chest(tilt: 5).Hips(up: 0.005f);
            motion.At(start + 0.22f).Hands(@out: 0.04f, up: 0.50f).Chest(tilt: -5).Hips(up: -0.03f);
        }

        motion.At(2.5f, KeyEasing.InOut).Hug();
        motion.Loosen(head: 5, hands: 7, chest: 6);
        return motion;
    }

    /// <summary>Down on her heels with her arms over her head.</summary>
    public static BodyMotion Cower()
    {
        var motion = new BodyMotion("VictimDefend", 2.4f, loops: true);
        Plant(motion, 0.09f);
        motion.At(0f).Crouch();
        motion.At(1.1f).Head(nod: 14, yaw: 14).Chest(lean: 37, yaw: 6).Hips(up: -0.42f);
        motion.At(1.5f, KeyEasing.Out).Head(nod: 22, yaw: -8).Hips(up: -0.45f);
        motion.Body.Chest.Sway(new(1.5f, 0.8f, 0.8f), cycles: 9);
        motion.Body.Arm(Side.Left).Hand.Sway(new(0.006f, 0.008f, 0), cycles: 13);
        motion.Body.Arm(Side.Right).Hand.Sway(new(0.006f, 0.008f, 0), cycles: 13, phase: 0.4f);
        motion.Loosen(head: 5, hands: 7, chest: 6);
        return motion;
    }

    /// <summary>A blow throws her to the side; she covers her head again.</summary>
    public static BodyMotion Struck()
    {
        var motion = new BodyMotion("VictimHurt", 0.9f);
        Plant(motion, 0.09f);
        motion.At(0f).Crouch();
        motion.At(0.07f, KeyEasing.Out).Head(nod: 10, yaw: 34, tilt: -24).Chest(lean: 34, yaw: 30, tilt: 16).Hips(right: 0.08f, up: -0.36f);
        motion.At(0.22f, KeyEasing.Out).Hands(@out: 0.20f, up: -0.04f, forward: 0.30f).HipsRotation(yaw: 12, tilt: 8);
        motion.At(0.80f).Crouch();
        motion.Loosen(head: 6, hands: 7, chest: 7);
        return motion;
    }

    private static void Plant(BodyMotion motion, float apart)
    {
        motion.Stand(Side.Left, apart, forward: 0.05f, turnOut: 4);
        motion.Stand(Side.Right, apart, forward: -0.05f, turnOut: 10);
    }

    private static Keyframe Hug(this Keyframe moment) =>
        moment
            .Hips(right: 0, up: -0.03f, forward: 0)
            .HipsRotation(lean: 4, yaw: 0, tilt: 0)
            .Chest(lean: 12, yaw: 0, tilt: 0)
            .Head(nod: 8, yaw: 0, tilt: 0)
            .Gaze(0.8f)
            .Shoulder(Side.Left, raise: 8, forward: 16)
            .Shoulder(Side.Right, raise: 8, forward: 16)
            .Hand(Side.Left, @out: -0.20f, up: -0.24f, forward: 0.22f)
            .Hand(Side.Right, @out: -0.20f, up: -0.19f, forward: 0.25f)
            .Elbows(@out: 0.9f, up: -0.6f, forward: 0.2f)
            .Fingers(Side.Left, 30)
            .Fingers(Side.Right, 30);

    private static Keyframe Crouch(this Keyframe moment) =>
        moment
            .Hips(right: 0, up: -0.44f, forward: -0.04f)
            .HipsRotation(lean: 14, yaw: 0, tilt: 0)
            .Chest(lean: 34, yaw: 0, tilt: 0)
            .Head(nod: 18, yaw: 0, tilt: 0)
            .Gaze(0.2f)
            .Shoulder(Side.Left, raise: 20, forward: 10)
            .Shoulder(Side.Right, raise: 20, forward: 10)
            .Hands(@out: -0.10f, up: 0.26f, forward: 0.02f)
            .Elbows(@out: 0.7f, up: 0.5f, forward: 0.9f)
            .Fingers(Side.Left, 20)
            .Fingers(Side.Right, 20);
}
