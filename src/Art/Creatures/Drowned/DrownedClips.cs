/*
 * Writes the clips of the drowned as keys on the curves of a DrownedMotion. A clip method makes
 * the motion, sets beats at times in seconds, adds steps or a walk for the feet, and returns it to
 * the set in All, which Find searches. Stand supplies the common rest pose. Ripen, Totter and
 * Blown differ in how they begin and then hand over to Burst, which swells him up to the end of
 * the clip.
 */
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>How the drowned move, and how they end. A death clip is a fuse: it lasts until the burst.</summary>
public static class DrownedClips
{
    /// <summary>
    /// A new clip has to be listed here, because Find looks nowhere else.
    /// </summary>
    public static readonly CreatureClips All = new("drowned-clips", DrownedSkeleton.Shared, Idle, Wade, Hit, Ripen, Totter, Blown);

    [ClipFolder("Zombies/Animation/Drowned/")]
    public static Clip? Find(string name) => All.Find(name);

    /// <summary>Gas comes and goes. Nothing else moves that does not have to.</summary>
    private static DrownedMotion Idle()
    {
        var motion = new DrownedMotion("Idle", 3f, loops: true);
        // Stand goes first and the beat then adds its own axes. Axes that neither names are left
        // to the beats around this one.
        motion.At(0f).Stand(motion).Set(motion.Swell, x: 0.05f).Set(motion.Hips, x: -0.02f).Set(motion.HipsRotation, z: -3f);
        motion
            .At(1.3f)
            .Set(motion.Swell, x: 0.34f)
            .Set(motion.Hips, x: 0.025f)
            .Set(motion.HipsRotation, z: 4f)
            .Set(motion.Head, x: -14f, y: -6f, z: 12f)
            .Set(motion.Mouth, x: 16f)
            .Set(motion.Arm(Side.Left), x: 8f)
            .Set(motion.Arm(Side.Right), x: 12f, y: 10f);
        // The gas escapes: the swelling falls from 0.34 to 0.12 while the mouth opens wider and
        // the belly sags. After the beat at 2.1 the rest of the loop leads back to the pose at 0.
        motion.At(1.6f, KeyEasing.In).Set(motion.Swell, x: 0.12f).Set(motion.Mouth, x: 24f).Set(motion.Slosh, y: -0.03f, z: 0.03f);
        motion.At(2.1f, KeyEasing.Out).Set(motion.Slosh, y: 0f, z: 0f).Set(motion.Head, x: 4f, y: 4f, z: 4f).Set(motion.Mouth, x: 8f);
        return motion;
    }

    /// <summary>Too heavy to run and too eager to walk: from one leg to the other, and the belly always a moment late.</summary>
    private static DrownedMotion Wade()
    {
        // The beats below sit at quarters of this, but as plain numbers; changing T alone would
        // put the body out of step with the feet.
        const float T = 0.6f;
        var motion = new DrownedMotion("Wade", T, loops: true);
        // One cycle covers 2.3 * 0.6 = 1.38 m. Each foot is down for half of it and they are half
        // a cycle apart, so one takes over as the other lifts. The two strides differ a little,
        // which gives him his limp.
        motion.Walk(
            speed: 2.3f,
            left: new Stride(Phase: 0f, DutyFactor: 0.50f, Width: 0.135f, Ahead: 0.10f, TurnOut: 20f)
            {
                Style = new(Lift: 0.12f, Peel: 40f, ToesUp: 10f, Tuck: 22f, PeelTime: 0.13f),
            },
            right: new Stride(Phase: 0.5f, DutyFactor: 0.50f, Width: 0.145f, Ahead: 0.07f, TurnOut: 28f)
            {
                Style = new(Lift: 0.10f, Peel: 42f, ToesUp: 6f, Tuck: 18f, PeelTime: 0.13f),
            }
        );
        // The chest turns on top of the hips, so -18 against 12 leaves the shoulders at about -6:
        // they swing against the pelvis.
        motion
            .At(0f)
            .Stand(motion)
            .Set(motion.Hips, x: 0f, y: -0.055f)
            .Set(motion.HipsRotation, x: 6f, y: 12f, z: 2f)
            .Set(motion.Chest, x: 4f, y: -18f, z: 0f)
            .Set(motion.Slosh, x: 0.02f, y: -0.045f, z: 0.02f)
            .Set(motion.Arm(Side.Left), x: 22f, y: -20f, z: 30f)
            .Set(motion.Arm(Side.Right), x: 34f, y: 34f, z: 44f);
        // The hips go 0.075 to the left while the belly hangs 0.055 to the right, and it rides up
        // as they sink. The beat at 0.45 does the same to the other side.
        motion
            .At(0.15f)
            .Set(motion.Hips, x: -0.075f, y: -0.075f)
            .Set(motion.HipsRotation, z: -10f)
            .Set(motion.Chest, z: 8f)
            .Set(motion.Head, x: 2f, z: -8f)
            .Set(motion.Slosh, x: 0.055f, y: 0.03f);
        motion
            .At(0.30f)
            .Set(motion.Hips, x: 0f, y: -0.055f)
            .Set(motion.HipsRotation, x: 6f, y: -12f, z: -2f)
            .Set(motion.Chest, y: 18f, z: 0f)
            .Set(motion.Slosh, x: -0.02f, y: -0.045f)
            .Set(motion.Arm(Side.Left), x: 38f, y: 34f, z: 44f)
            .Set(motion.Arm(Side.Right), x: 20f, y: -20f, z: 30f);
        motion
            .At(0.45f)
            .Set(motion.Hips, x: 0.075f, y: -0.080f)
            .Set(motion.HipsRotation, z: 11f)
            .Set(motion.Chest, z: -9f)
            .Set(motion.Head, x: -4f, z: 10f)
            .Set(motion.Slosh, x: -0.055f, y: 0.03f);
        return motion;
    }

    /// <summary>A bullet makes waves.</summary>
    private static DrownedMotion Hit()
    {
        var motion = new DrownedMotion("Hit", 0.6f);
        motion.At(0f).Stand(motion).Set(motion.Slosh, x: 0f);
        // The belly takes the blow first and the hips follow at 0.16. From there it swings 0.10,
        // -0.04 and 0, a wave that dies away.
        motion.At(0.05f, KeyEasing.Out).Set(motion.Slosh, x: 0.03f, z: -0.16f).Set(motion.Head, x: 24f, z: 12f).Set(motion.Mouth, x: 30f);
        motion
            .At(0.16f, KeyEasing.Out)
            .Set(motion.Hips, y: -0.05f, z: -0.09f)
            .Set(motion.Chest, x: -16f, y: 14f)
            .Set(motion.Slosh, z: 0.10f)
            .Set(motion.Swell, x: 0.30f)
            .Set(motion.Arm(Side.Left), x: 34f, y: 26f)
            .Set(motion.Arm(Side.Right), x: 26f, y: 34f);
        motion.At(0.30f).Set(motion.Slosh, x: 0f, z: -0.04f).Set(motion.Swell, x: 0.1f);
        motion.At(0.58f, KeyEasing.InOut).Stand(motion).Set(motion.Hips, y: -0.03f, z: 0f).Set(motion.Slosh, z: 0f);
        motion.Step(Side.Right, from: 0.08f, to: 0.26f, aside: 0.20f, ahead: -0.04f);
        // Back to 0.17 aside and 0.115 ahead, where DrownedMotion puts the feet to begin with, so
        // that the clip ends in the stance it started from.
        motion.Step(Side.Right, from: 0.38f, to: 0.56f, aside: 0.17f, ahead: 0.115f);
        return motion;
    }

    /// <summary>He has come to his man. He opens his arms, and then himself.</summary>
    private static DrownedMotion Ripen()
    {
        var motion = new DrownedMotion("Ripen", 0.9f);
        motion.At(0f).Stand(motion).Set(motion.Swell, x: 0.1f);
        motion
            .At(0.18f, KeyEasing.InOut)
            .Set(motion.Hips, y: -0.10f, z: -0.03f)
            .Set(motion.Chest, x: 12f)
            .Set(motion.Head, x: 18f)
            .Set(motion.Swell, x: 0.0f)
            .Set(motion.Arm(Side.Left), x: 10f, y: 40f, z: 50f)
            .Set(motion.Arm(Side.Right), x: 10f, y: 40f, z: 50f);
        // Starts at the crouch keyed just above, in which the swelling has sunk to 0. Its beats
        // fall at 0.495, 0.586, 0.712, 0.768 and 0.88.
        Burst(motion, from: 0.18f, to: 0.88f);
        return motion;
    }

    /// <summary>Shot: he looks at the hole, takes two steps that lead nowhere, and grows.</summary>
    private static DrownedMotion Totter()
    {
        var motion = new DrownedMotion("Totter", 1.5f);
        motion.At(0f).Stand(motion).Set(motion.Swell, x: 0.1f);
        motion.At(0.07f, KeyEasing.Out).Set(motion.Slosh, z: -0.15f).Set(motion.Head, x: -26f, z: 16f);
        motion
            .At(0.22f, KeyEasing.Out)
            .Set(motion.Hips, x: 0.05f, y: -0.07f, z: -0.16f)
            .Set(motion.Chest, x: -18f, y: 18f)
            .Set(motion.Slosh, z: 0.10f)
            .Set(motion.Arm(Side.Left), x: 44f, y: 10f)
            .Set(motion.Arm(Side.Right), x: 30f, y: -14f);
        motion
            .At(0.55f)
            .Set(motion.Hips, x: -0.07f, y: -0.13f, z: -0.20f)
            .Set(motion.HipsRotation, x: 10f, z: -9f)
            .Set(motion.Chest, x: 20f, y: -6f)
            .Set(motion.Head, x: 36f, z: -8f)
            .Set(motion.Slosh, x: 0f, z: 0f)
            .Set(motion.Arm(Side.Left), x: -8f, y: 52f, z: 72f)
            .Set(motion.Arm(Side.Right), x: -4f, y: 56f, z: 76f);
        // The left foot lands at 0.28 before the right one lifts at 0.36, so he has a foot on the
        // ground throughout.
        motion.Step(Side.Left, from: 0.10f, to: 0.28f, aside: 0.20f, ahead: -0.16f);
        motion.Step(Side.Right, from: 0.36f, to: 0.56f, aside: 0.22f, ahead: -0.08f);
        // Takes over at the last beat above, where he is bent over with his arms folded in, and
        // opens him up from there.
        Burst(motion, from: 0.55f, to: 1.48f);
        return motion;
    }

    /// <summary>Another one burst beside him. He does not take long.</summary>
    private static DrownedMotion Blown()
    {
        var motion = new DrownedMotion("Blown", 0.5f);
        motion.At(0f).Stand(motion).Set(motion.Swell, x: 0.2f);
        motion
            .At(0.12f, KeyEasing.Out)
            .Set(motion.Hips, y: 0.05f, z: -0.14f)
            .Set(motion.HipsRotation, x: -14f, z: 10f)
            .Set(motion.Slosh, z: -0.16f)
            .Set(motion.Chest, y: 26f);
        // Burst sets no key for the slosh, so the belly stays thrown back at -0.16 to the end.
        Burst(motion, from: 0.12f, to: 0.48f);
        return motion;
    }

    /// <summary>The last moments of all of them: back, arms out, and tighter with every jolt.</summary>
    private static void Burst(DrownedMotion motion, float from, float to)
    {
        // Beats are placed as fractions of the span, so that the same end fits 0.36 s in Blown and
        // 0.93 s in Totter. Keep the end within the clip's length. The swelling goes 0.62, 0.48,
        // 1.00, 0.84, 1.55: two jolts that each give a little back, then the last.
        float length = to - from;
        motion
            .At(from + length * 0.45f)
            .Set(motion.Swell, x: 0.62f)
            .Set(motion.Chest, x: -12f)
            .Set(motion.Head, x: -22f, z: 6f)
            .Set(motion.Mouth, x: 26f)
            .Set(motion.Arm(Side.Left), x: 46f, y: 4f, z: 20f)
            .Set(motion.Arm(Side.Right), x: 50f, y: 0f, z: 20f);
        motion.At(from + length * 0.58f).Set(motion.Swell, x: 0.48f);
        motion.At(from + length * 0.76f).Set(motion.Swell, x: 1.00f).Set(motion.Hips, y: -0.02f);
        motion.At(from + length * 0.84f).Set(motion.Swell, x: 0.84f);
        // Goes well beyond the 1 at which he is about to burst: 1.55 pushes the lumps of the belly
        // out by 1.55 * 0.115 = 0.178 m.
        motion
            .At(to, KeyEasing.In)
            .Set(motion.Swell, x: 1.55f)
            .Set(motion.Hips, y: 0.02f)
            .Set(motion.HipsRotation, x: -8f)
            .Set(motion.Chest, x: -24f)
            .Set(motion.Head, x: -48f)
            .Set(motion.Mouth, x: 38f)
            .Set(motion.Arm(Side.Left), x: 74f, y: -16f, z: 6f)
            .Set(motion.Arm(Side.Right), x: 78f, y: -20f, z: 6f);
    }

    /// <summary>
    /// Returns the beat, so that more can be set on it. It has no keys for swelling, slosh or the
    /// sideways and forward place of the hips; a clip that moved those must bring them back itself,
    /// as Hit does at 0.58.
    /// </summary>
    private static CurveKeyframe Stand(this CurveKeyframe beat, DrownedMotion motion) =>
        beat.Set(motion.Hips, y: -0.03f)
            .Set(motion.HipsRotation, x: 2f)
            .Set(motion.Chest, x: -4f, y: 0f, z: 0f)
            .Set(motion.Head, x: 2f, y: 0f, z: 5f)
            .Set(motion.Mouth, x: 9f)
            .Set(motion.Arm(Side.Left), x: 2f, y: 6f, z: 20f)
            .Set(motion.Arm(Side.Right), x: 6f, y: 2f, z: 16f);
}
