/*
 * Authors two of the Foreman's clips, the hook strike and the stagger after he is hit. Each starts
 * from Standing, lays keys for hips, chest, head and hands, plans the steps apart from them, and
 * ends in Loom just before the clip runs out. At sets the time for the calls chained behind it.
 * Hit time, mouth and events are written as plain times, so they have to be shifted by hand
 * whenever the keys they belong to move.
 */
using SableFen.Art.Motion;
using SableFen.Art.Motion.Authoring;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>What he does to others, and what little can be done to him.</summary>
public static partial class ForemanClips
{
    /// <summary>
    /// The hook goes up as a load goes up, and hangs there: whoever keeps his nerve has a bare forearm before him for a whole second.
    /// Then it comes down.
    /// </summary>
    private static ForemanMotion Strike()
    {
        ForemanMotion motion = Standing("Attack", 2.5f);
        motion.Body.Tighten();
        // Gathers first: hips and hands sink and the chest bends forward, so that the lift after
        // it has a long way to go.
        motion
            .At(0.30f, KeyEasing.InOut)
            .Hips(up: -0.12f, forward: -0.02f)
            .HipsRotation(lean: 12, yaw: 10)
            .Chest(lean: 34, yaw: 18, tilt: 0)
            .Head(nod: -10, yaw: -12)
            .Hand(Side.Right, @out: 0.30f, up: -0.46f, forward: -0.16f)
            .Hand(Side.Left, @out: 0.16f, up: -0.36f, forward: 0.40f);
        // The right foot goes back and lands at 0.62, before the hips lean back over it at 0.80.
        motion.Body.Step(Side.Right, from: 0.28f, to: 0.62f, @out: 0.27f, forward: -0.20f, turnOut: 42, style: new(Lift: 0.06f, Peel: 24));
        motion
            .At(0.80f, KeyEasing.InOut)
            .Hips(right: 0.05f, up: -0.04f, forward: -0.13f)
            .HipsRotation(lean: -6, yaw: 20, tilt: 4)
            .Chest(lean: -10, yaw: 26, tilt: 10)
            .Head(nod: -2, yaw: -30, tilt: -6)
            .Gaze(0.95f)
            .Shoulder(Side.Right, raise: 40, forward: -4)
            .Elbow(Side.Right, @out: 0.9f, up: -0.2f, forward: -0.2f)
            .Hand(Side.Right, @out: 0.20f, up: 0.44f, forward: 0.12f)
            .Wrist(Side.Right, bend: -22)
            .Hand(Side.Left, @out: 0.12f, up: -0.20f, forward: 0.50f);
        // A slow creep beyond the pose at 0.80 keeps the raised arm alive: the hand climbs only
        // from 0.44 to 0.50 in 0.38 seconds.
        motion
            .At(1.18f, KeyEasing.InOut)
            .Hips(up: -0.02f, forward: -0.16f)
            .Chest(lean: -15, tilt: 13)
            .Hand(Side.Right, @out: 0.16f, up: 0.50f, forward: 0.04f)
            .Wrist(Side.Right, bend: -34);
        // Lands at 1.36, in the same moment as the hips drop, so the weight falls onto the front
        // foot.
        motion.Body.Step(Side.Left, from: 1.10f, to: 1.36f, @out: 0.22f, forward: 0.36f, turnOut: 10, style: new(Lift: 0.13f, Peel: 26, ToesUp: 12));
        motion.At(1.36f, KeyEasing.In).Hips(right: 0f, up: -0.20f, forward: 0.06f).HipsRotation(lean: 16, yaw: -14, tilt: 0);
        motion.At(1.40f, KeyEasing.In).Chest(lean: 40, yaw: -24, tilt: -10).Shoulder(Side.Right, raise: 6, forward: 26).Head(nod: -14, yaw: 14, tilt: 10);
        // Placed before the chest's key in time though it stands after it in the code; the right
        // hand's own keys still run forward, 1.18, 1.34, 1.44. This one leads the hand out in
        // front, so that it swings down in an arc.
        motion.At(1.34f, KeyEasing.In).Hand(Side.Right, @out: 0.10f, up: 0.20f, forward: 0.56f).Wrist(Side.Right, bend: 0);
        motion
            .At(1.44f, KeyEasing.In)
            .Hand(Side.Right, @out: -0.06f, up: -0.38f, forward: 0.50f)
            .Wrist(Side.Right, bend: 26)
            .Hand(Side.Left, @out: 0.34f, up: -0.40f, forward: -0.10f);
        // Just before the hand reaches its lowest key at 1.44, while the hook is still moving
        // fast.
        motion.Body.HitTime = 1.42f;
        motion.At(1.62f, KeyEasing.Out).Hips(up: -0.22f, forward: 0.07f).Chest(lean: 44, yaw: -28);
        motion.At(1.86f, KeyEasing.InOut).Hand(Side.Right, @out: 0.02f, up: -0.42f, forward: 0.42f);
        motion.StepHome(Side.Left, from: 1.92f, to: 2.24f);
        motion.StepHome(Side.Right, from: 2.02f, to: 2.36f);
        motion.At(2.40f, KeyEasing.InOut).Loom();
        // The mouth is widest at 1.3, shortly before the blow. The first event follows the front
        // foot's landing at 1.36, and the stronger one falls with the hit.
        return motion.Mouth(0f, 4f).Mouth(0.8f, 16f).Mouth(1.3f, 34f).Mouth(1.9f, 10f).AddEvent(1.37f).AddEvent(1.43f, 2.4f);
    }

    /// <summary>The last plate goes, and he is suddenly lighter than he thought: back, and back, and the arms look for something to hold.</summary>
    private static ForemanMotion Stagger()
    {
        // Walking speed turned backwards and divided by his size, which puts it in the units of
        // the skeleton. Times T it is the way covered in the whole clip.
        const float T = 2.5f,
            Back = -WalkSpeed / ForemanSkeleton.Size;
        ForemanMotion motion = Standing("BeHit", T);
        motion.Body.Speed = Back;
        // The chest and head are thrown back first and the hips follow at 0.16, so the blow seems
        // to travel down through him.
        motion.At(0.07f, KeyEasing.Out).Chest(lean: -16, yaw: -20, tilt: 8).Head(nod: -30, yaw: 14, tilt: -10).Gaze(0.3f);
        motion
            .At(0.16f, KeyEasing.Out)
            .Hips(up: -0.05f, forward: -0.14f)
            .HipsRotation(lean: -12, yaw: -6)
            .Hand(Side.Left, @out: 0.46f, up: -0.10f, forward: 0.26f)
            .Hand(Side.Right, @out: 0.50f, up: 0.02f, forward: 0.20f)
            .Shoulder(Side.Left, raise: 18)
            .Shoulder(Side.Right, raise: 22);
        // The forward values grow from step to step because the body keeps travelling: the right
        // foot goes to -0.48 and then -1.34. They are plain numbers and do not follow a change of
        // WalkSpeed.
        motion.Body.Step(Side.Right, from: 0.06f, to: 0.36f, @out: 0.25f, forward: -0.48f, turnOut: 34, style: new(Lift: 0.08f, Peel: 10, ToesUp: -10));
        motion.Body.Step(Side.Left, from: 0.38f, to: 0.76f, @out: 0.26f, forward: -0.72f, turnOut: 22, style: new(Lift: 0.10f, Peel: 8, ToesUp: -12));
        motion.Body.Step(Side.Right, from: 0.82f, to: 1.20f, @out: 0.28f, forward: -1.34f, turnOut: 38, style: new(Lift: 0.09f, Peel: 8, ToesUp: -12));
        // Falls in the middle of the left foot's step, so the hips shift to the right, over the
        // foot that stands.
        motion
            .At(0.55f)
            .Hips(right: 0.06f, up: -0.10f)
            .HipsRotation(lean: -6, tilt: 8)
            .Chest(lean: 4, yaw: 12, tilt: -14)
            .Head(nod: 6, yaw: -10, tilt: 12)
            .Hand(Side.Left, @out: 0.52f, up: 0.10f, forward: 0.10f)
            .Hand(Side.Right, @out: 0.44f, up: -0.20f, forward: 0.34f);
        // The mirror of the pose before: now the right foot is in the air, the hips go left, and
        // the arms change places.
        motion
            .At(1.00f)
            .Hips(right: -0.07f, up: -0.16f)
            .HipsRotation(lean: 2, tilt: -8)
            .Chest(lean: 30, yaw: -10, tilt: 14)
            .Head(nod: 14, tilt: -14)
            .Hand(Side.Left, @out: 0.36f, up: -0.26f, forward: 0.24f)
            .Hand(Side.Right, @out: 0.50f, up: 0.04f, forward: 0.06f);

        // Down on the hook, and up again.
        motion
            .At(1.42f, KeyEasing.In)
            .Hips(right: 0f, up: -0.32f, forward: 0f)
            .HipsRotation(lean: 20, tilt: 0)
            .Chest(lean: 52, yaw: 6, tilt: 0)
            .Head(nod: 18)
            .Hand(Side.Right, @out: 0.16f, up: -0.46f, forward: 0.36f)
            .Hand(Side.Left, @out: 0.24f, up: -0.48f, forward: 0.18f);
        // In the air while he sinks onto the hook at 1.42, so the right foot and the hook bear him
        // until it lands.
        motion.Body.Step(Side.Left, from: 1.26f, to: 1.62f, @out: 0.25f, forward: -1.24f, turnOut: 20, style: new(Lift: 0.08f, Peel: 10));
        motion.At(1.72f, KeyEasing.Out).Hips(up: -0.28f).Head(nod: -14).Gaze(0.7f);
        // Home has moved along with the body, so both feet are brought back to a place Back * T
        // away. Without it they would return to where the clip began.
        motion.StepHome(Side.Right, from: 1.78f, to: 2.12f, back: Back * T);
        motion.StepHome(Side.Left, from: 2.10f, to: 2.42f, back: Back * T);
        motion.At(2.42f, KeyEasing.InOut).Loom();
        // The first two events match the landings of the first two steps, at 0.36 and 0.76, and
        // the strongest the fall onto the hook at 1.42.
        return motion
            .Mouth(0f, 10f)
            .Mouth(0.12f, 34f, KeyEasing.Out)
            .Mouth(1.1f, 14f)
            .Mouth(1.5f, 24f)
            .Mouth(2.3f, 6f)
            .AddEvent(0.36f, 1.4f)
            .AddEvent(0.76f, 1.4f)
            .AddEvent(1.42f, 2f);
    }
}
