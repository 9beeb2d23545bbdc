using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Art.Motion.Authoring;

/// <summary>Bakes an authored motion into a clip of bone tracks.</summary>
public static class ClipBaker
{
    private const int SoftFrames = 4;

    public static Clip Bake(BodyMotion motion) =>
        new(motion.Name, motion.Seconds, motion.Loops ? WrapMode.Loop : WrapMode.Default, Poses(motion)) { GroundSpeed = motion.Speed };

    /// <summary>One pose a key.</summary>
    public static SkeletonPose[] Poses(BodyMotion motion)
    {
        int last = (int)MathF.Round(motion.Seconds * Clip.KeysPerSecond);
        var frames = new BodyFrames(motion, last);
        float[] sink = motion.StaysAboveGround ? SoftLift(frames, last) : SoftSink(motion, frames, last);
        SkeletonPose[] poses = Enumerable.Range(0, last + 1).Select(i => BodySolver.Solve(frames[i], sink[i])).ToArray();
        if (!motion.Loops)
        {
            MoveFootsteps(poses, frames);
        }

        return poses;
    }

    /// <summary>
    /// Standing legs must reach the ground, so the hips give way: that is the dip at every step.
    /// The dip begins a little early and ends a little late, or it would be a jolt.
    /// </summary>
    private static float[] SoftSink(BodyMotion motion, BodyFrames frames, int last)
    {
        float[] needed = Enumerable.Range(0, last + 1).Select(i => BodySolver.SinkFor(frames[i])).ToArray();
        float[] widened = Around(needed, motion.Loops, near => near.Max());
        return Around(widened, motion.Loops, near => near.Average());
    }

    /// <summary>The other way round: what lies on the ground carries the rest.</summary>
    private static float[] SoftLift(BodyFrames frames, int last)
    {
        float[] needed = Enumerable.Range(0, last + 1).Select(i => BodySolver.LiftFor(frames[i])).ToArray();
        float[] widened = Around(needed, loops: false, near => near.Max());
        return Around(widened, loops: false, near => -near.Average());
    }

    private static float[] Around(float[] values, bool loops, Func<IEnumerable<float>, float> combine)
    {
        int last = values.Length - 1;
        int Wrap(int i) => loops ? (i % last + last) % last : Math.Clamp(i, 0, last);
        return Enumerable
            .Range(0, values.Length)
            .Select(i => combine(Enumerable.Range(i - SoftFrames, SoftFrames * 2 + 1).Select(near => values[Wrap(near)])))
            .ToArray();
    }

    /// <summary>The game asks this bone where a climbing or jumping figure stands.</summary>
    private static void MoveFootsteps(SkeletonPose[] poses, BodyFrames frames)
    {
        int footsteps = poses[0].Skeleton.Index(Bip.Footsteps);
        for (int i = 0; i < poses.Length; i++)
        {
            LegFrame[] legs = frames[i].Legs;
            Vector3 middle = (legs[0].Foot.Ball + legs[1].Foot.Ball) / 2;
            poses[i].Offsets[footsteps] = middle - new Vector3(0, 0, 0.1f);
        }
    }
}
