/*
 * Writes the clips named Idle and Move as timed keys on a ForemanMotion, and holds the pose and
 * footing helpers that the scenes share. Loom gives the stooped base pose; Standing opens a motion
 * in it with both feet planted, and StepHome brings a foot back to those same footprints. Walk
 * sets its feet by strides instead. Lengths are written at the size of a man and grow by
 * ForemanSkeleton.Size in ForemanMotion.Bake, so a figure meant at full size must be divided by it
 * first.
 */
using SableFen.Art.Motion;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>Standing and walking.</summary>
public static partial class ForemanClips
{
    /// <summary>Units a second, at his own size.</summary>
    private const float WalkSpeed = 1.3f;

    /// <summary>Weight low, hump high, the hook never still. The eye stays on its man.</summary>
    private static Keyframe Loom(this Keyframe moment) =>
        moment
            .Hips(right: 0f, up: -0.07f, forward: -0.04f)
            .HipsRotation(lean: 8, yaw: -6, tilt: 0)
            .Chest(lean: 24, yaw: 8, tilt: -4)
            .Head(nod: -4, yaw: 0, tilt: 6)
            .Gaze(0.85f)
            .Shoulder(Side.Left, raise: -4, forward: 16)
            .Shoulder(Side.Right, raise: 6, forward: 8)
            .Hand(Side.Left, @out: 0.20f, up: -0.50f, forward: 0.26f)
            .Elbow(Side.Left, @out: 1f, up: 0f, forward: -0.7f)
            .Hand(Side.Right, @out: 0.24f, up: -0.52f, forward: 0.10f)
            .Elbow(Side.Right, @out: 1f, up: 0f, forward: -0.9f)
            .Wrist(Side.Left, bend: 16, twist: 0, tilt: 0)
            .Wrist(Side.Right, bend: 10, twist: 0, tilt: 0);

    /// <summary>
    /// Plants the left foot 0.21 ahead of the right and puts Loom at 0 s, so callers need only add
    /// the keys that depart from it.
    /// </summary>
    private static ForemanMotion Standing(string name, float seconds, bool loops = false)
    {
        var motion = new ForemanMotion(name, seconds, loops);
        motion.Body.Stand(Side.Left, @out: 0.23f, forward: 0.17f, turnOut: 18);
        motion.Body.Stand(Side.Right, @out: 0.23f, forward: -0.04f, turnOut: 30);
        motion.At(0f).Loom();
        motion.Body.Loosen(head: 2.6f, hands: 2.4f, chest: 3.2f);
        return motion;
    }

    /// <summary>
    /// Width, forward place and turn-out repeat the numbers in Standing and must change with them,
    /// or a foot sent home misses its mark. A negative back lands it behind: the left foot with
    /// -0.10 comes down at 0.07.
    /// </summary>
    private static void StepHome(this ForemanMotion motion, Side side, float from, float to, float back = 0f) =>
        motion.Body.Step(
            side,
            from,
            to,
            @out: 0.23f,
            forward: (side == Side.Left ? 0.17f : -0.04f) + back,
            turnOut: side == Side.Left ? 18 : 30,
            style: new(Lift: 0.07f, Peel: 20)
        );

    /// <summary>A chest that works like a bellows, though nothing needs the air.</summary>
    private static ForemanMotion Idle()
    {
        ForemanMotion motion = Standing("Idle", 3.6f, loops: true);
        // The hips shift to one side here and to the other at 2.5 s while the feet stay put. The
        // chest is most upright now, just after the jaw is widest at 1.2 s.
        motion
            .At(1.3f)
            .Hips(right: -0.05f, up: -0.055f)
            .HipsRotation(tilt: -4)
            .Chest(lean: 17, yaw: -4, tilt: 6)
            .Head(nod: -8, tilt: -8)
            .Shoulder(Side.Left, raise: 8)
            .Shoulder(Side.Right, raise: 14)
            .Hand(Side.Right, @out: 0.28f, forward: 0.20f)
            .Wrist(Side.Right, bend: 34);
        motion
            .At(2.5f)
            .Hips(right: 0.04f, up: -0.085f)
            .HipsRotation(tilt: 4)
            .Chest(lean: 28, yaw: 10, tilt: -6)
            .Head(nod: 2, yaw: 6, tilt: 10)
            .Shoulder(Side.Left, raise: -6)
            .Shoulder(Side.Right, raise: 2)
            .Hand(Side.Right, @out: 0.22f, forward: 0.02f)
            .Wrist(Side.Right, bend: 4);
        motion.Mouth(0f, 4f).Mouth(1.2f, 13f).Mouth(2.6f, 6f);
        return motion;
    }

    /// <summary>From one leg to the other like a crane on rails. The ground hears of each step.</summary>
    private static ForemanMotion Walk()
    {
        const float T = 1.5f;
        var motion = new ForemanMotion("Move", T, loops: true);
        // Bake multiplies by Size again, so the ground speed comes out at 1.3. The strides are
        // half a cycle apart, 0.75 s; at a duty factor of 0.62 each foot is down for 0.93 s of
        // 1.5, so twice a cycle both carry him.
        motion.Body.Walk(
            speed: WalkSpeed / ForemanSkeleton.Size,
            left: new Stride(Phase: 0f, DutyFactor: 0.62f, Width: 0.19f, Ahead: 0.05f, TurnOut: 14)
            {
                Style = new(Lift: 0.12f, Peel: 34, ToesUp: 10, PeelTime: 0.30f),
            },
            right: new Stride(Phase: 0.5f, DutyFactor: 0.62f, Width: 0.20f, Ahead: 0.01f, TurnOut: 24)
            {
                Style = new(Lift: 0.09f, Peel: 38, ToesUp: 6, PeelTime: 0.32f),
            }
        );
        // The keys at 0, 0.22 and 0.55 s have partners 0.75 s later with the sway turned round.
        // Move one and its partner must move too, or he limps.
        motion
            .At(0f)
            .Loom()
            .Hips(right: 0f, up: -0.075f, forward: 0f)
            .HipsRotation(lean: 12, yaw: 14, tilt: 0)
            .Chest(lean: 24, yaw: -24, tilt: 0)
            .Head(nod: -6, tilt: 4)
            .Hand(Side.Left, @out: 0.20f, up: -0.54f, forward: -0.02f)
            .Hand(Side.Right, @out: 0.22f, up: -0.44f, forward: 0.40f)
            .Wrist(Side.Right, bend: 30);
        motion.At(0.22f).Hips(right: -0.085f, up: -0.125f).HipsRotation(tilt: 8).Chest(lean: 32, tilt: -13).Head(nod: -2, tilt: 12);
        motion.At(0.55f).Hips(right: -0.06f, up: -0.045f).Chest(lean: 25);
        motion
            .At(0.75f)
            .Hips(right: 0f, up: -0.075f)
            .HipsRotation(yaw: -14, tilt: 0)
            .Chest(lean: 24, yaw: 22, tilt: 0)
            .Head(tilt: -2)
            .Hand(Side.Left, @out: 0.18f, up: -0.46f, forward: 0.40f)
            .Hand(Side.Right, @out: 0.28f, up: -0.54f, forward: -0.08f)
            .Wrist(Side.Right, bend: 4);
        motion.At(0.97f).Hips(right: 0.085f, up: -0.125f).HipsRotation(tilt: -8).Chest(lean: 32, tilt: 13).Head(nod: 2, tilt: -12);
        motion.At(1.30f).Hips(right: 0.06f, up: -0.045f).Chest(lean: 25);
        motion.Body.Loosen(head: 2.8f, hands: 2.6f, chest: 4f);
        // The two events lie 0.75 s apart, like the strides.
        return motion.Mouth(0f, 6f).Mouth(0.5f, 12f).Mouth(1f, 5f).AddEvent(0.02f).AddEvent(0.77f);
    }
}
