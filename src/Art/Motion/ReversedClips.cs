using SableFen.Engine;

namespace SableFen.Art.Motion;

/// <summary>A way down is the way up, played backwards.</summary>
public static class ReversedClips
{
    /// <summary>The whole clip from its end to its beginning.</summary>
    public static Clip Backwards(this Clip clip, string name) => Backwards(clip, name, WrapMode.Default, (int)(clip.Seconds * Clip.KeysPerSecond));

    /// <summary>Its first pose, held for as long as it is played.</summary>
    public static Clip Held(this Clip clip, string name) => Backwards(clip, name, WrapMode.Loop, 0);

    private static Clip Backwards(Clip clip, string name, WrapMode wrap, int frames)
    {
        var poses = new SkeletonPose[Math.Max(frames, 1) + 1];
        for (int i = 0; i < poses.Length; i++)
        {
            poses[i] = new SkeletonPose(clip.Skeleton);
            clip.Sample(Math.Max(frames - i, 0) / Clip.KeysPerSecond, poses[i]);
        }

        return new Clip(name, (poses.Length - 1) / Clip.KeysPerSecond, wrap, poses);
    }
}
