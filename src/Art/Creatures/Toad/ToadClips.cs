/*
 * Builds the toad's four clips by placing poses on a timeline of the shared rig. Most poses start
 * from Sit, the resting crouch, and override a few channels; the idle and the hop loop, while the
 * butt and the swelling play through once. All gathers the builders under one name and skeleton,
 * and Find looks a clip up there by name.
 */
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>How the toad moves. The height of a hop is not in its clip: the zombie rides a curve of its own.</summary>
public static class ToadClips
{
    /// <summary>Seconds into a hop.</summary>
    public const float TakeOff = 0.14f,
        Landing = 0.78f,
        HopSeconds = 0.9f;

    public static readonly CreatureClips All = new("toad-clips", Toads.Rig.Skeleton, Idle, Hop, Butt, Swell);

    [ClipFolder("Zombies/Animation/Toad/")]
    public static Clip? Find(string name) => All.Find(name);

    private static LimbedMotion Idle()
    {
        var m = new LimbedMotion(Toads.Rig, "Idle", 1.8f, loops: true);
        m.At(0f).Sit(m);
        // A breath: the throat fills, empties at 0.55 s as the mouth opens a little, and half
        // fills again. Sitting from 1.3 s on matches the first key, so the loop closes without a
        // jump.
        m.At(0.35f).Set(m.Swell, 0.55f).Set(m.Head, -9f).Set(m.Hips, y: -0.02f);
        m.At(0.55f).Set(m.Swell, 0.1f).Set(m.Mouth, 9f);
        m.At(0.8f).Set(m.Swell, 0.45f).Set(m.Mouth, 3f).Set(m.Head, -6f, 7f, 4f);
        m.At(1.3f).Sit(m);
        return m;
    }

    private static LimbedMotion Hop()
    {
        var m = new LimbedMotion(Toads.Rig, "Hop", HopSeconds, loops: true) { Speed = 3.1f };
        m.At(0f).Sit(m).Set(m.Swell, 0.4f);
        m.At(0.09f).Sit(m).Set(m.Hips, y: -0.08f, z: -0.05f).Set(m.HipsRotation, 6f);
        // The feet are still near their resting place here, so the push-off begins at the very
        // moment TakeOff names.
        m.At(TakeOff).Set(m.Pitch, 0f, 10f).Both(m.Feet, 0.33f, 0.10f, -0.40f);
        m.At(0.28f)
            .Set(m.Hips, y: 0.05f, z: 0f)
            .Set(m.HipsRotation, -20f)
            .Set(m.Head, -18f)
            .Set(m.Swell, -0.1f)
            .Both(m.Feet, 0.26f, 0f, -0.92f)
            .Both(m.Hands, 0.34f, 0.26f, -0.06f)
            .Set(m.Pitch, 80f, 125f);
        m.At(0.46f)
            .Set(m.HipsRotation, 8f)
            .Set(m.Head, -4f)
            .Set(m.Mouth, 30f)
            .Both(m.Feet, 0.48f, 0.16f, -0.92f)
            .Both(m.Hands, 0.52f, 0.24f, 0.28f)
            .Set(m.Pitch, -10f, 150f);
        // Hands come down first: they are at 0.03, about their resting height, while the hind feet
        // are still tucked up at 0.36.
        m.At(0.70f)
            .Set(m.Hips, y: 0.14f)
            .Set(m.HipsRotation, 26f)
            .Set(m.Head, 8f)
            .Set(m.Mouth, 18f)
            .Both(m.Feet, 0.48f, 0.36f, -0.55f)
            .Both(m.Hands, 0.33f, 0.03f, 0.32f)
            .Set(m.Pitch, 0f, 60f);
        // Just after Landing the body squashes, with hips low and the throat puffed to 0.7. The
        // next round starts from the same crouch with 0.4, so the puff carries over the loop.
        m.At(0.82f).Sit(m).Set(m.Hips, y: -0.07f).Set(m.HipsRotation, 9f).Set(m.Swell, 0.7f);
        return m;
    }

    /// <summary>Against a barrier, head first.</summary>
    private static LimbedMotion Butt()
    {
        // HitTime equals the time of the lunge's key below; move one and the other must follow, or
        // the blow lands out of step with the picture.
        var m = new LimbedMotion(Toads.Rig, "Butt", 0.9f) { HitTime = 0.45f };
        m.At(0f).Sit(m);
        // Drawing the hips back to -0.10 gives the lunge a run of 0.40 in 0.17 s.
        m.At(0.28f).Sit(m).Set(m.Hips, y: -0.07f, z: -0.10f).Set(m.Swell, 0.6f);
        m.At(0.45f, KeyEasing.In)
            .Set(m.Hips, y: 0.20f, z: 0.30f)
            .Set(m.HipsRotation, -24f)
            .Set(m.Head, -30f)
            .Set(m.Mouth, 44f)
            .Both(m.Hands, 0.36f, 0.55f, 0.58f)
            .Set(m.Pitch, -55f, 15f);
        m.At(0.85f, KeyEasing.InOut).Sit(m);
        return m;
    }

    /// <summary>The fuse: it rears up and fills until it bursts.</summary>
    private static LimbedMotion Swell()
    {
        // Ends at its fullest with no return to Sit, since the burst follows. The throat eases
        // from 1 to 0.75 in between, which makes the last surge to 1.7 look stronger.
        var m = new LimbedMotion(Toads.Rig, "Swell", 0.6f);
        m.At(0f).Sit(m);
        m.At(0.22f).Set(m.Swell, 1f).Set(m.HipsRotation, -12f).Set(m.Head, -24f, 0f, 8f).Set(m.Mouth, 16f);
        m.At(0.32f).Set(m.Swell, 0.75f);
        m.At(0.58f, KeyEasing.In)
            .Set(m.Swell, 1.7f)
            .Set(m.Hips, y: 0.08f)
            .Set(m.HipsRotation, -32f)
            .Set(m.Head, -58f, 0f, -6f)
            .Set(m.Mouth, 40f)
            .Both(m.Hands, 0.58f, 0.48f, 0.12f)
            .Set(m.Pitch, -50f);
        return m;
    }

    /// <summary>
    /// Sets every channel that the clips here use, so it clears whatever the pose before it left
    /// behind. It has to come first in a chain: what is set after it on the same key replaces its
    /// values.
    /// </summary>
    private static CurveKeyframe Sit(this CurveKeyframe key, LimbedMotion m) =>
        key.Set(m.Hips, 0f, -0.03f, 0f)
            .Set(m.HipsRotation, -4f)
            .Set(m.Head, -3f, 0f, 0f)
            .Set(m.Mouth, 5f)
            .Set(m.Swell, 0.05f)
            .Set(m.Pitch, 0f, 0f)
            .Both(m.Hands, 0.31f, 0.045f, 0.25f)
            .Both(m.Feet, 0.33f, 0.07f, -0.38f);
}
