/*
 * Makes the camera's animations from formulas. Find looks a name up in motions; on the first
 * request Bake samples the formula into one pose per key, and the clip is kept in baked. Each
 * formula takes the share of the clip that has passed, 0 to 1, and returns a place and a turn for
 * the one bone. A longer clip therefore plays the same motion more slowly.
 */
using System.Collections.Concurrent;
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>What shakes, sways and throws down the player's view. One bone, <see cref="View"/>, which the camera rides on.</summary>
public static class ViewClips
{
    public const string View = "View";

    /// <summary>
    /// The clips here share this one instance; an Animator skips a layer whose clip has another
    /// skeleton than the pose it writes.
    /// </summary>
    public static readonly Skeleton Skeleton = MakeSkeleton();

    private static readonly ConcurrentDictionary<string, Clip> baked = new();

    // Place in metres (right, up, forward), turn in degrees (down, right, left), from the share of the clip's time.
    private static readonly Dictionary<string, Motion> motions = new()
    {
        ["Z_Boss_0001_Attack_ThowStone_0001"] = new(0.8f, t => Jolt(t, new(0, -0.05f, -0.16f), new(-7, 0, 3), 3)),
        ["Z_Boss_0001_Attack_LHand_0001"] = new(0.7f, t => Jolt(t, new(0.10f, -0.03f, -0.05f), new(3, 8, -9), 2)),
        ["Z_Boss_0001_Attack_RHand_0001"] = new(0.7f, t => Jolt(t, new(-0.10f, -0.03f, -0.05f), new(3, -8, 9), 2)),
        ["Cam_Z_Boss_0001_Die_0001"] = new(1.9f, t => Rumble(t, 0.030f, 1.5f, 17)),
        ["CamThrowGrenade_0001"] = new(0.8f, t => Add(Jolt(t, new(0, -0.03f, -0.10f), new(-4, 0, 2), 3), Rumble(t, 0.016f, 1.1f, 9))),
        ["Cam_PlayerLose_0001"] = new(1.7f, Fall),
        ["Cam_Guns_ManyBullet_Loop_0001"] = new(0.4f, t => Tremble(t, 0.0025f, 0.14f), Loops: true),
        ["Cam_Guns_ManyBullet_End_0001"] = new(0.3f, t => Jolt(t, new(0, 0, -0.004f), new(-0.3f, 0, 0.2f), 1)),
        ["Cam_ZBoss02_Idle_0002"] = new(2.2f, t => Rumble(t, 0.012f, 0.9f, 26)),
        ["Cam_ZBoss02_Attack_0002"] = new(0.9f, t => Jolt(t, new(0, -0.14f, -0.06f), new(6, 0, 4), 3)),
        ["Cam_ZBoss02_Attack_0001"] = new(1.2f, t => Add(Jolt(t, new(0, -0.24f, -0.10f), new(10, 0, -6), 3), Rumble(t, 0.02f, 1.4f, 13))),
        ["Cam_XM1014_Shoot_0001"] = new(0.45f, t => Jolt(t, new(0, 0.004f, -0.022f), new(-0.9f, 0.1f, 0.5f), 1)),
        ["Cam_Player_Move"] = new(0.95f, Walk, Loops: true),
        ["Cam_Intro_TurnRound"] = new(3f, t => (default, new(0, 180 * float.Lerp(Ease(t), 1 - Ease(1 - t), t), 0))),
        ["Cam_Behit_Idle_0001"] = new(0.3f, _ => default),
    };

    /// <summary>
    /// Null for a name without a motion. Two threads may bake the same clip at once, but GetOrAdd
    /// keeps one and gives it to both.
    /// </summary>
    [ClipFolder("Camera/"), ClipFolder("Guns/_General/Anim_Cam/")]
    public static Clip? Find(string name) => motions.TryGetValue(name, out Motion? motion) ? baked.GetOrAdd(name, _ => Bake(name, motion)) : null;

    private static Clip Bake(string name, Motion motion)
    {
        int last = (int)MathF.Round(motion.Seconds * Clip.KeysPerSecond);
        var poses = new SkeletonPose[last + 1];
        // There is one pose more than there are intervals, for both ends. In a loop the last is
        // taken at 0 instead of 1, which makes it equal to the first, so the seam doesn't jump.
        for (int i = 0; i <= last; i++)
        {
            (Vector3 place, Vector3 degrees) = motion.At(motion.Loops && i == last ? 0 : (float)i / last);
            poses[i] = new SkeletonPose(Skeleton);
            poses[i].Offsets[0] = place;
            poses[i].Rotations[0] = Angles.ToRotation(degrees);
        }

        return new Clip(name, motion.Seconds, motion.Loops ? WrapMode.Loop : WrapMode.Default, poses);
    }

    /// <summary>Thrown aside at once, swings back so many times.</summary>
    private static (Vector3, Vector3) Jolt(float t, Vector3 place, Vector3 rotation, float swings)
    {
        float rise = Math.Clamp(t / 0.07f, 0, 1);
        // Zero at both ends: the rise starts at 0 and the power of 1 - t ends there. With 3
        // swings, at t = 1/3 the cosine is -1 and the power 0.41, so the view stands 41% to the
        // other side.
        float amount = rise * MathF.Cos(t * swings * MathF.PI) * MathF.Pow(1 - t, 2.2f);
        return (place * amount, rotation * amount);
    }

    private static (Vector3, Vector3) Rumble(float t, float place, float rotation, float frequency)
    {
        float strength = MathF.Min(1, t * 12) * (1 - t) * (1 - t);
        // Frequency counts radians per clip, not per second: 17 at speed 3.1 gives 52.7, some 8
        // swings. Speeds and phases differ so that the axes don't move as one.
        float Wave(float speed, float phase) => MathF.Sin((t * frequency * speed) + phase) * strength;
        return (new Vector3(Wave(3.1f, 1), Wave(4.3f, 0), 0) * place, new Vector3(Wave(3.7f, 2), Wave(2.9f, 0.5f), Wave(3.3f, 4)) * rotation);
    }

    private static (Vector3, Vector3) Tremble(float t, float place, float rotation)
    {
        // Only whole multiples of the round are used, so that the motion meets itself where the
        // loop closes.
        float round = t * MathF.Tau;
        return (
            new Vector3(MathF.Sin(round * 3), MathF.Sin((round * 4) + 1), 0) * place,
            new Vector3(MathF.Sin((round * 4) + 2), MathF.Sin(round * 2), MathF.Sin((round * 3) + 4)) * rotation
        );
    }

    /// <summary>Two steps: the body sinks into each, and leans over the foot that stands.</summary>
    private static (Vector3, Vector3) Walk(float t)
    {
        // The height moves at twice the rate of the sway: at t = 0.25 and 0.75 it is 0.034 down,
        // while x is 0.022 to one side or the other.
        float round = t * MathF.Tau;
        return (
            new Vector3(MathF.Sin(round) * 0.022f, (MathF.Cos(round * 2) - 1) * 0.017f, 0),
            new Vector3(MathF.Sin((round * 2) + 0.6f) * 0.35f, MathF.Sin(round) * 0.30f, -MathF.Sin(round) * 0.55f)
        );
    }

    /// <summary>To the knees, then over to the side. It ends there.</summary>
    private static (Vector3, Vector3) Fall(float t)
    {
        // The fall to the side begins at 0.34, before the knees are down at 0.42, and is over at
        // 0.84. Then a half sine lifts the view by up to 3 cm and sets it down again, 1.40 below
        // the start and tilted by 68 degrees.
        float knees = Ease(t / 0.42f),
            side = Ease((t - 0.34f) / 0.5f);
        float land = t > 0.84f ? MathF.Sin((t - 0.84f) / 0.16f * MathF.PI) * 0.03f : 0;
        return (
            new Vector3(-0.45f * side, (-0.62f * knees) - (0.78f * side) + land, -0.10f * knees),
            new Vector3((9 * knees) - (16 * side), 6 * side, 68 * side)
        );
    }

    private static float Ease(float t)
    {
        // Without the lower limit, the square would turn times before the start into positive
        // values, and Fall would tip over too early.
        t = Math.Clamp(t, 0, 1);
        return t * t;
    }

    private static (Vector3, Vector3) Add((Vector3 Place, Vector3 Turn) a, (Vector3 Place, Vector3 Turn) b) => (a.Place + b.Place, a.Turn + b.Turn);

    private static Skeleton MakeSkeleton()
    {
        var skeleton = new Skeleton();
        skeleton.Add(View, null, Vector3.Zero, Quaternion.Identity);
        return skeleton;
    }

    private sealed record Motion(float Seconds, Func<float, (Vector3 Place, Vector3 Turn)> At, bool Loops = false);
}
