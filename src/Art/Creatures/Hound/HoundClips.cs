/*
 * Authors the hound's five clips, idle, run, leap, hit and death, as keyframes in code. A builder
 * creates a HoundMotion with a name and a length, opens a moment with At and gives values to
 * channels such as hips, neck or mouth with Set. A channel that is not named at a moment gets no
 * key there, so body parts can move on different beats. The paws have channels of their own,
 * except in the run, where Walk drives them from strides. All holds the builders, and Find looks a
 * finished clip up by name.
 */
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>How a hound moves.</summary>
public static class HoundClips
{
    /// <summary>
    /// The builders are handed over as methods, not called here. They use the hound's shared
    /// skeleton, the same one that its body is sculpted on.
    /// </summary>
    public static readonly CreatureClips All = new("hound-clips", HoundSkeleton.Shared, Idle, Run, Leap, Hit, Death);

    /// <summary>
    /// Passes the name on to All. The result can be null, so callers have to check it.
    /// </summary>
    [ClipFolder("Zombies/Animation/Hound/")]
    public static Clip? Find(string name) => All.Find(name);

    /// <summary>It stares up at the player's face, breath going fast: a lowered head would be below his view. Now and then it hears something.</summary>
    private static HoundMotion Idle()
    {
        // No key stands at 2.8: the clip loops, and the last keys lead back to those at 0. Keep
        // the two ends close to each other when changing either.
        var motion = new HoundMotion("Idle", 2.8f, loops: true);
        motion
            .At(0f)
            .Set(motion.Hips, y: -0.050f)
            .Set(motion.HipsRotation, x: 3f)
            .Set(motion.Spine, x: 6f, y: 3f)
            .Set(motion.Neck, x: -18f, y: -6f)
            .Set(motion.Head, x: -8f, y: -8f, z: 8f)
            .Set(motion.Tail, x: 6f, y: -5f)
            .Set(motion.Mouth, x: 12f);
        motion
            .At(1.2f)
            .Set(motion.Hips, x: 0.020f, y: -0.065f)
            .Set(motion.Spine, y: -4f)
            .Set(motion.Neck, x: -13f, y: 5f)
            .Set(motion.Head, x: -6f, y: 6f, z: -6f)
            .Set(motion.Tail, y: 6f);
        motion.At(1.75f).Set(motion.Neck, x: -15f).Set(motion.Head, x: -8f, y: 6f);
        // Something is heard. In 0.12 the neck goes from -15 to -28 and the head turns from 6 to
        // 22, while the mouth nearly shuts and the panting seems to stop. The next keys hold this
        // almost unchanged until 2.45.
        motion.At(1.87f, KeyEasing.In).Set(motion.Neck, x: -28f, y: 10f).Set(motion.Head, x: -4f, y: 22f, z: 14f).Set(motion.Mouth, x: 2f);
        motion.At(2.45f, KeyEasing.InOut).Set(motion.Neck, x: -26f).Set(motion.Head, x: -2f, y: 16f, z: 16f).Set(motion.Mouth, x: 4f);
        // Nine breaths in 2.8, a little over three a second. The count has to be whole, or the
        // sway would jump where the loop closes. The phase on the mouth below keeps the jaw out of
        // step with the back.
        motion.Spine.Keys.Sway(new(1.6f, 0.3f, 0.3f), cycles: 9);
        motion.Mouth.Keys.Sway(new(3f, 0f, 0f), cycles: 9, phase: 0.2f);
        return motion;
    }

    /// <summary>
    /// A true gallop: both hind feet, a moment in the air stretched out, both fore feet, a moment in the air gathered up. The back does
    /// half of the work.
    /// </summary>
    private static HoundMotion Run()
    {
        // Length of one gallop cycle. The keys below are fractions of it, as are the phases of the
        // strides, so the gait keeps its shape when T changes.
        const float T = 0.4f;
        var motion = new HoundMotion("Run", T, loops: true);
        // For the hind legs, which push off. The fore legs get pull, with more lift and a tuck of
        // 70 instead of 46, so they fold up further on their way forwards.
        var push = new StepStyle(Lift: 0.13f, Peel: 38f, ToesUp: 0f, Tuck: 46f, PeelTime: 0.06f);
        var pull = new StepStyle(Lift: 0.15f, Peel: 42f, ToesUp: 0f, Tuck: 70f, PeelTime: 0.05f);
        // A foot is down from its Phase for its DutyFactor: the hind feet from 0 to 0.25 and 0.10
        // to 0.35, the fore feet from 0.46 to 0.70 and 0.57 to 0.81. That leaves the hound in the
        // air from 0.35 to 0.46 and from 0.81 to 1. The body keys at 0.40 and 0.86 belong to these
        // two gaps, so phases and keys have to be moved together.
        motion.Walk(
            speed: 4.8f,
            foreLeft: new Stride(Phase: 0.57f, DutyFactor: 0.24f, Width: 0.060f, Ahead: 0.34f) { Style = pull },
            foreRight: new Stride(Phase: 0.46f, DutyFactor: 0.24f, Width: 0.060f, Ahead: 0.29f) { Style = pull },
            hindLeft: new Stride(Phase: 0f, DutyFactor: 0.25f, Width: 0.080f, Ahead: -0.32f) { Style = push },
            hindRight: new Stride(Phase: 0.10f, DutyFactor: 0.25f, Width: 0.085f, Ahead: -0.27f) { Style = push }
        );
        // The hind feet land under a back bent to 30. From here it opens to -20 in the stretched
        // flight and closes to 38 in the gathered one, and the neck works against it to keep the
        // head level.
        motion
            .At(0.00f * T)
            .Set(motion.Hips, y: -0.085f)
            .Set(motion.HipsRotation, x: 2f, y: 3f, z: -2f)
            .Set(motion.Spine, x: 30f)
            .Set(motion.Neck, x: 30f)
            .Set(motion.Head, x: 6f)
            .Set(motion.Tail, x: 20f, y: 4f)
            .Set(motion.Mouth, x: 20f);
        motion.At(0.16f * T).Set(motion.Hips, y: -0.105f).Set(motion.HipsRotation, x: -5f, y: 0f, z: 0f).Set(motion.Spine, x: 12f).Set(motion.Neck, x: 26f);
        motion
            .At(0.40f * T)
            .Set(motion.Hips, y: -0.015f, z: 0.02f)
            .Set(motion.HipsRotation, x: -2f, y: -3f, z: 2f)
            .Set(motion.Spine, x: -20f)
            .Set(motion.Neck, x: 38f)
            .Set(motion.Head, x: 2f)
            .Set(motion.Tail, x: 12f, y: -4f)
            .Set(motion.Mouth, x: 27f);
        // The fore feet carry the body here, and the back starts to close again.
        motion.At(0.62f * T).Set(motion.Hips, y: -0.020f).Set(motion.HipsRotation, x: 8f, y: 0f).Set(motion.Spine, x: -2f).Set(motion.Neck, x: 34f);
        motion
            .At(0.86f * T)
            .Set(motion.Hips, y: -0.030f, z: -0.02f)
            .Set(motion.HipsRotation, x: 7f, y: 2f)
            .Set(motion.Spine, x: 38f)
            .Set(motion.Neck, x: 26f)
            .Set(motion.Head, x: 8f)
            .Set(motion.Tail, x: 25f);
        return motion;
    }

    /// <summary>Out of the run it springs at the throat, snaps, kicks itself off and is back where it was.</summary>
    private static HoundMotion Leap()
    {
        // The hit falls between the widest mouth at 0.40 and the shut one at 0.45. Move it along
        // with those keys, or the bite will not be seen when it counts.
        var motion = new HoundMotion("Leap", 1.1f) { HitTime = 0.42f };
        motion
            .At(0f)
            .Set(motion.Hips, y: -0.05f)
            .Set(motion.HipsRotation, x: 3f)
            .Set(motion.Spine, x: 6f)
            .Set(motion.Neck, x: -13f)
            .Set(motion.Head, x: -4f)
            .Set(motion.Mouth, x: 12f)
            .Set(motion.Tail, x: 10f);
        // It crouches first: the hips drop to -0.20 and draw back by 0.12 before the spring.
        motion
            .At(0.15f, KeyEasing.InOut)
            .Set(motion.Hips, y: -0.20f, z: -0.12f)
            .Set(motion.HipsRotation, x: -2f)
            .Set(motion.Spine, x: 30f)
            .Set(motion.Neck, x: 4f)
            .Set(motion.Head, x: 2f)
            .Set(motion.Mouth, x: 8f);
        motion
            .At(0.27f)
            .Set(motion.Hips, y: 0.10f, z: 0.45f)
            .Set(motion.HipsRotation, x: -28f)
            .Set(motion.Spine, x: -18f)
            .Set(motion.Neck, x: 34f)
            .Set(motion.Head, x: -16f)
            .Set(motion.Mouth, x: 46f)
            .Set(motion.Tail, x: 26f);
        // The farthest point, 1.36 ahead and 0.44 up. The clip itself carries the body there, so
        // the later keys have to bring it back to z 0.
        motion
            .At(0.40f)
            .Set(motion.Hips, y: 0.44f, z: 1.36f)
            .Set(motion.HipsRotation, x: -22f, z: 10f)
            .Set(motion.Spine, x: -8f)
            .Set(motion.Neck, x: 22f, z: 14f)
            .Set(motion.Head, x: -4f, z: 22f)
            .Set(motion.Mouth, x: 52f);
        // The snap takes 0.05. The hips get no key here, so the flight goes on through the bite.
        motion.At(0.45f, KeyEasing.In).Set(motion.Mouth, x: 0f).Set(motion.Head, x: 4f, y: -10f, z: 26f).Set(motion.Neck, x: 26f);
        motion
            .At(0.56f)
            .Set(motion.Hips, y: 0.40f, z: 1.22f)
            .Set(motion.HipsRotation, x: -18f, z: -8f)
            .Set(motion.Spine, x: 30f)
            .Set(motion.Head, x: 6f, y: 16f, z: -12f);
        // Zeros are written out for the roll of hips, neck and head, which earlier keys had turned
        // aside.
        motion
            .At(0.78f)
            .Set(motion.Hips, x: 0f, y: -0.14f, z: 0.14f)
            .Set(motion.HipsRotation, x: 4f, z: 0f)
            .Set(motion.Spine, x: 24f)
            .Set(motion.Neck, x: 8f, z: 0f)
            .Set(motion.Head, x: 0f, y: 0f, z: 0f)
            .Set(motion.Mouth, x: 16f)
            .Set(motion.Tail, x: 4f);
        motion
            .At(1.02f, KeyEasing.Out)
            .Set(motion.Hips, y: -0.05f, z: 0f)
            .Set(motion.HipsRotation, x: 3f)
            .Set(motion.Spine, x: 6f)
            .Set(motion.Neck, x: -13f)
            .Set(motion.Head, x: -6f)
            .Set(motion.Mouth, x: 12f);
        foreach (Side side in Characters.Sides.Both)
        {
            // The right legs follow 0.03 behind the left, so the pairs do not move as one.
            float later = side == Side.Left ? 0f : 0.03f;
            HoundPaw fore = motion.Fore(side),
                hind = motion.Hind(side);
            // Stretched out below the chest: the player looks along these legs, and a paw that hangs down would hide the rest of its leg.
            motion.At(0.14f + later).Set(fore.Air, x: 0f).Set(fore.Reach, x: 0.02f, y: -0.30f, z: 0.16f);
            // Air's x goes from 0 to 1 as the paw leaves the ground and is back at 0 once the body
            // has landed. The fore paws start at 0.14, during the crouch.
            motion.At(0.24f + later).Set(fore.Air, x: 1f, y: -40f).Set(fore.Reach, x: 0.05f, y: -0.42f, z: 0.16f);
            motion.At(0.38f + later).Set(fore.Air, x: 1f, y: -50f).Set(fore.Reach, x: 0.07f, y: -0.34f, z: 0.33f);
            motion.At(0.54f + later).Set(fore.Air, x: 1f, y: -20f).Set(fore.Reach, x: 0.05f, y: -0.40f, z: 0.25f);
            motion.At(0.74f + later).Set(fore.Air, x: 0f, y: 0f);
            // The hind paws stay down until 0.26, twelve hundredths longer than the fore paws, as
            // they give the push.
            motion.At(0.26f + later).Set(hind.Air, x: 0f).Set(hind.Reach, y: -0.46f, z: -0.34f);
            motion.At(0.33f + later).Set(hind.Air, x: 1f, y: 60f).Set(hind.Reach, y: -0.36f, z: -0.40f);
            // Swung forwards from z -0.40 to 0.14, for the kick that sends the body back from
            // 1.36.
            motion.At(0.52f + later).Set(hind.Air, x: 1f, y: 10f).Set(hind.Reach, y: -0.34f, z: 0.14f);
            motion.At(0.72f + later).Set(hind.Air, x: 0f, y: 0f);
        }

        return motion;
    }

    /// <summary>The head is thrown aside and a foreleg gives way. It never stands still for long.</summary>
    private static HoundMotion Hit()
    {
        var motion = new HoundMotion("Hit", 0.5f);
        motion
            .At(0f)
            .Set(motion.Hips, y: -0.05f)
            .Set(motion.HipsRotation, x: 3f)
            .Set(motion.Spine, x: 6f)
            .Set(motion.Neck, x: -13f)
            .Set(motion.Head, x: -6f)
            .Set(motion.Mouth, x: 12f);
        // The head goes first, at 0.06. Hips and spine give way only at 0.15, so the blow is seen
        // to run through the body.
        motion.At(0.06f, KeyEasing.Out).Set(motion.Neck, x: 10f, y: 26f, z: 14f).Set(motion.Head, x: -16f, y: 44f, z: 28f).Set(motion.Mouth, x: 40f);
        motion
            .At(0.15f, KeyEasing.Out)
            .Set(motion.Hips, x: 0.07f, y: -0.10f, z: -0.08f)
            .Set(motion.HipsRotation, x: 14f, z: 16f)
            .Set(motion.Spine, x: 22f, y: 20f)
            .Set(motion.Tail, x: 22f, y: 14f);
        motion
            .At(0.30f)
            .Set(motion.Hips, y: -0.15f)
            .Set(motion.HipsRotation, x: 16f, z: 6f)
            .Set(motion.Neck, x: 14f, y: 4f, z: 0f)
            .Set(motion.Head, x: 20f, y: 8f, z: -8f)
            .Set(motion.Mouth, x: 20f);
        // Hips, spine, neck, head and mouth are back at their first values just before the end,
        // ready for what follows.
        motion
            .At(0.48f, KeyEasing.InOut)
            .Set(motion.Hips, x: 0f, y: -0.05f, z: 0f)
            .Set(motion.HipsRotation, x: 3f, z: 0f)
            .Set(motion.Spine, x: 6f, y: 0f)
            .Set(motion.Neck, x: -13f)
            .Set(motion.Head, x: -6f, y: 0f, z: 0f)
            .Set(motion.Mouth, x: 12f);
        // One foreleg buckles: it is off the ground at 0.15 and down again at 0.32, about when the
        // hips are at their lowest.
        HoundPaw lame = motion.Fore(Side.Left);
        motion.At(0.05f).Set(lame.Air, x: 0f);
        motion.At(0.15f).Set(lame.Air, x: 1f, y: 80f).Set(lame.Reach, y: -0.30f, z: 0.04f);
        motion.At(0.32f).Set(lame.Air, x: 0f);
        return motion;
    }

    /// <summary>Its own speed throws it over its neck onto its side. One leg goes on running for a moment.</summary>
    private static HoundMotion Death()
    {
        var motion = new HoundMotion("Death", 1.3f);
        // The neck starts at 36, within the range of the run and far from the raised head of the
        // idle clip, as the hound is taken to fall out of its gallop.
        motion
            .At(0f)
            .Set(motion.Hips, y: -0.05f)
            .Set(motion.HipsRotation, x: 3f)
            .Set(motion.Spine, x: 6f)
            .Set(motion.Neck, x: 36f)
            .Set(motion.Head, x: 10f)
            .Set(motion.Mouth, x: 16f);
        motion
            .At(0.16f, KeyEasing.In)
            .Set(motion.Hips, y: -0.02f, z: 0.16f)
            .Set(motion.HipsRotation, x: 24f, z: 6f)
            .Set(motion.Neck, x: 62f, y: 10f)
            .Set(motion.Head, x: 54f, y: 14f, z: 20f);
        // The roll goes from 6 over 52 to 90 by 0.56, while the hips sink from -0.02 to -0.575.
        // Both have to arrive together, or it would lie down in the air or turn in the ground.
        motion
            .At(0.38f, KeyEasing.In)
            .Set(motion.Hips, x: 0.06f, y: -0.30f, z: 0.30f)
            .Set(motion.HipsRotation, x: 10f, y: 8f, z: 52f)
            .Set(motion.Spine, x: 20f, y: -10f)
            .Set(motion.Head, x: 20f, z: 60f);
        motion
            .At(0.56f, KeyEasing.In)
            .Set(motion.Hips, x: 0.14f, y: -0.575f, z: 0.38f)
            .Set(motion.HipsRotation, x: 0f, y: 12f, z: 90f)
            .Set(motion.Spine, x: 12f, y: 0f)
            .Set(motion.Neck, x: 20f, y: 0f)
            .Set(motion.Head, x: 0f, y: 16f, z: 92f)
            .Set(motion.Mouth, x: 34f)
            .Set(motion.Tail, x: 4f);
        // A small bounce: the hips come up by 0.03 and settle at -0.578, and the head rocks with
        // them.
        motion.At(0.66f, KeyEasing.Out).Set(motion.Hips, y: -0.545f).Set(motion.Head, z: 84f);
        motion.At(0.80f, KeyEasing.In).Set(motion.Hips, y: -0.578f).Set(motion.Head, z: 94f);
        foreach (Side side in Characters.Sides.Both)
        {
            // Sets the left paws 0.16 apart from the right ones in x, so the legs do not lie in
            // pairs. The later keys name just y and z.
            float low = side == Side.Right ? 0f : -0.16f;
            HoundPaw fore = motion.Fore(side),
                hind = motion.Hind(side);
            // The fore legs give way at 0.12, the hind legs at 0.22, so it goes down over its
            // front.
            motion.At(0.12f).Set(fore.Air, x: 0f);
            motion.At(0.30f).Set(fore.Air, x: 1f, y: 70f).Set(fore.Reach, x: low, y: -0.34f, z: -0.06f);
            motion.At(0.62f).Set(fore.Air, x: 1f, y: 20f).Set(fore.Reach, y: -0.46f, z: 0.10f);
            motion.At(0.22f).Set(hind.Air, x: 0f);
            motion.At(0.40f).Set(hind.Air, x: 1f, y: 40f).Set(hind.Reach, x: low, y: -0.40f, z: -0.20f);
            motion.At(0.66f).Set(hind.Air, x: 1f, y: 20f).Set(hind.Reach, y: -0.50f, z: -0.14f);
            // The leg that runs on is the left hind one: it swings from z -0.14 to 0.06 and back
            // to -0.12, while the right one barely stirs at -0.10.
            motion.At(0.88f).Set(hind.Reach, y: -0.42f, z: side == Side.Left ? 0.06f : -0.10f);
            // The last movement. From 1.04 to the end at 1.3 no more keys come, and the body lies
            // still.
            motion.At(1.04f, KeyEasing.Out).Set(hind.Reach, y: -0.50f, z: -0.12f);
        }

        return motion;
    }
}
