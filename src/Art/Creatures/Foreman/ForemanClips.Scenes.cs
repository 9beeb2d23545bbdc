/*
 * Writes the clips named Dead and AppearJump, which don't loop: a collapse in two stages and a
 * drop from a height. Both set the feet with Body.Step and the rest with timed keys, so the end of
 * a step, the key of the hips and the event that marks the impact have to agree on the time. Fall
 * starts from Standing, whereas Arrive plants the feet on the ledge itself and reaches the stance
 * of Standing only at its end, through StepHome and Loom.
 */
using SableFen.Art.Motion;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>How he comes and how he goes.</summary>
public static partial class ForemanClips
{
    /// <summary>
    /// Nothing so large falls at once. The hook finds the ground and holds him for a moment; he looks up once more; then it slips.
    /// </summary>
    private static ForemanMotion Fall()
    {
        ForemanMotion motion = Standing("Dead", 3.4f);
        motion.Body.LoseFooting();
        motion.Body.Loosen(head: 3.4f, hands: 3.2f, chest: 4.5f);
        // He gives way from the top: head and chest at 0.08 s, hips and hands at 0.26 s, and only
        // then the legs.
        motion.At(0.08f, KeyEasing.Out).Head(nod: -38, yaw: 16, tilt: -14).Gaze(0.1f).Chest(lean: -10, yaw: -18);
        motion.At(0.26f, KeyEasing.Out).Hips(up: -0.08f, forward: -0.12f).HipsRotation(lean: -6).Hands(@out: 0.34f, up: -0.22f, forward: 0.30f);
        motion
            .At(0.78f, KeyEasing.In)
            .Hips(right: -0.04f, up: -0.47f, forward: 0.05f)
            .HipsRotation(lean: 8, yaw: 6, tilt: 4)
            .Chest(lean: 34, yaw: 4, tilt: 0)
            .Head(nod: 26, yaw: 0, tilt: 8)
            .Hand(Side.Right, @out: 0.16f, up: -0.40f, forward: 0.40f)
            .Hand(Side.Left, @out: 0.30f, up: -0.52f, forward: 0.06f);
        // Down on one knee. The right foot goes behind and is pitched to 82 while the left is set
        // 0.34 ahead; both arrive with the hips at about 0.78 s, the time of the first event.
        motion.Body.Step(Side.Right, from: 0.34f, to: 0.78f, @out: 0.22f, forward: -0.34f, turnOut: 6, pitch: 82, style: new(Lift: 0.02f, Peel: 20));
        motion.Body.Step(Side.Left, from: 0.42f, to: 0.80f, @out: 0.24f, forward: 0.34f, turnOut: 16, style: new(Lift: 0.05f, Peel: 12));
        motion.At(1.10f, KeyEasing.Out).Hips(up: -0.45f).Chest(lean: 40);

        // The last look.
        motion
            .At(1.48f, KeyEasing.InOut)
            .Chest(lean: 26, tilt: -6)
            .Head(nod: -26, yaw: -4, tilt: 14)
            .Gaze(0.6f)
            .Hand(Side.Right, @out: 0.20f, up: -0.34f, forward: 0.44f);
        motion.At(1.72f, KeyEasing.InOut).Head(nod: 4, tilt: 20).Gaze(0.1f);
        motion
            .At(2.26f, KeyEasing.In)
            .Hips(right: 0.06f, up: -0.655f, forward: 0.52f)
            .HipsRotation(lean: 78, yaw: 10, tilt: 0)
            .Chest(lean: 8, yaw: -4, tilt: 0)
            .Head(nod: -6);
        // The hips move 0.52 ahead, so both feet have to leave the kneeling place. Each sets off
        // before the hips' key at 2.26 s and arrives just after it, pitched well past upright as
        // he comes down on his front.
        motion.Body.Step(Side.Left, from: 1.84f, to: 2.30f, @out: 0.24f, forward: -0.30f, turnOut: 24, pitch: 128, up: 0.02f, style: new(Lift: 0.06f, Peel: 0));
        motion.Body.Step(
            Side.Right,
            from: 1.90f,
            to: 2.34f,
            @out: 0.34f,
            forward: -0.26f,
            turnOut: 40,
            pitch: 132,
            up: 0.02f,
            style: new(Lift: 0.05f, Peel: 0)
        );
        motion.At(2.26f, KeyEasing.In).Knee(Side.Left, @out: 1, forward: 0.2f).Knee(Side.Right, @out: 1, forward: 0.1f);
        motion
            .At(2.34f, KeyEasing.In)
            .Hand(Side.Right, @out: 0.34f, up: 0.44f, forward: 0.16f)
            .Hand(Side.Left, @out: 0.36f, up: -0.40f, forward: 0.14f)
            .Elbows(@out: 1, up: 0, forward: 0.1f);
        // A small rebound: the hips rise from -0.655 to -0.635, then settle at -0.665. No pose key
        // follows 2.52 s, though the clip runs to 3.4 s.
        motion.At(2.38f, KeyEasing.Out).Hips(up: -0.635f).HipsRotation(lean: 82);
        motion.At(2.52f, KeyEasing.In).Hips(up: -0.665f).HipsRotation(lean: 84).Chest(lean: 2).Head(yaw: 38, nod: 2, tilt: 0);
        return motion
            .Mouth(0f, 10f)
            .Mouth(0.1f, 36f, KeyEasing.Out)
            .Mouth(1.1f, 10f)
            .Mouth(1.5f, 22f)
            .Mouth(2.3f, 30f, KeyEasing.In)
            .AddEvent(0.78f, 2f)
            .AddEvent(2.27f, 3.5f);
    }

    /// <summary>Off a roof, a crane, or a catwalk 4 m up. First the ground knows.</summary>
    private static ForemanMotion Arrive()
    {
        // Down is the moment of landing, and the keys of the impact are counted from it; those
        // from 1.25 s on are absolute. Ledge is divided by Size because Bake scales offsets up
        // again: at a Size of 2 it would be 2 here and 4 once baked.
        const float Down = 0.62f,
            Ledge = 4f / ForemanSkeleton.Size;
        var motion = new ForemanMotion("AppearJump", 3.0f);
        motion.Body.Stand(Side.Left, @out: 0.20f, forward: -2.05f, turnOut: 14, pitch: 20, up: Ledge);
        motion.Body.Stand(Side.Right, @out: 0.24f, forward: -2.15f, turnOut: 24, pitch: 40, up: Ledge);
        // One step lasts the whole fall. The feet land wider than the home stance, 0.27 against
        // 0.23, so each needs a step home later.
        motion.Body.Step(Side.Left, from: 0f, to: Down, @out: 0.27f, forward: 0.20f, turnOut: 18, style: new(Lift: 0.45f, Peel: 0));
        motion.Body.Step(Side.Right, from: 0f, to: Down + 0.02f, @out: 0.27f, forward: -0.08f, turnOut: 32, style: new(Lift: 0.45f, Peel: 0));
        motion
            .At(0f)
            .Loom()
            .Hips(up: Ledge - 0.05f, forward: -2.1f)
            .HipsRotation(lean: 10)
            .Chest(lean: 6, yaw: 0, tilt: 0)
            .Hands(@out: 0.46f, up: 0.20f, forward: 0.10f)
            .Elbows(@out: 1, up: 0.2f, forward: -0.4f);
        // 1.65 is a plain number that doesn't follow Ledge, so a change of height must be carried
        // over to it by hand.
        motion.At(0.30f, KeyEasing.Spline).Hips(up: 1.65f, forward: -1.1f).HipsRotation(lean: 18).Chest(lean: 18).Hands(@out: 0.40f, up: 0.34f, forward: 0.20f);
        motion.At(Down, KeyEasing.In).Hips(right: 0f, up: -0.20f, forward: -0.03f).HipsRotation(lean: 22, yaw: 0, tilt: 0);
        motion
            .At(Down + 0.06f, KeyEasing.In)
            .Chest(lean: 56, yaw: 4, tilt: 0)
            .Head(nod: 20, yaw: 0, tilt: 0)
            .Gaze(0.2f)
            .Hand(Side.Right, @out: 0.12f, up: -0.52f, forward: 0.32f)
            .Hand(Side.Left, @out: 0.20f, up: -0.54f, forward: 0.26f);
        motion.At(Down + 0.16f, KeyEasing.Out).Hips(up: -0.40f).Chest(lean: 62);
        motion.At(1.25f, KeyEasing.InOut).Hips(up: -0.37f);

        // The hat first, then the lamp, then the eye.
        motion.At(1.60f, KeyEasing.InOut).Head(nod: -16).Gaze(0.8f);
        motion
            .At(2.25f, KeyEasing.InOut)
            .Hips(up: -0.05f, forward: -0.06f)
            .HipsRotation(lean: 0)
            .Chest(lean: 4)
            .Shoulder(Side.Left, raise: 12, forward: -8)
            .Shoulder(Side.Right, raise: 14, forward: -8)
            .Hands(@out: 0.34f, up: -0.46f, forward: 0.10f);
        // The feet are home at 2.56 and 2.78 s and Loom follows at 2.85, so the clip ends in the
        // pose and footing in which Idle begins.
        motion.StepHome(Side.Left, from: 2.30f, to: 2.56f);
        motion.StepHome(Side.Right, from: 2.50f, to: 2.78f);
        motion.At(2.85f, KeyEasing.InOut).Loom();
        motion.Body.Loosen(head: 3f, hands: 3f, chest: 5f);
        return motion.Mouth(0f, 20f).Mouth(Down, 4f).Mouth(1.8f, 8f).Mouth(2.25f, 34f).Mouth(2.8f, 6f).AddEvent(Down, 4f);
    }
}
