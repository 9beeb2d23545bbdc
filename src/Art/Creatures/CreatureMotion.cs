using System.Numerics;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>A channel with its baked frames: a Vector3 whose meaning the body defines.</summary>
public sealed class Curve(Vector3 start)
{
    private Vector3[] values = [];

    public KeyChannel Keys { get; } = new(start);

    /// <summary>Its value at a frame, once the motion is baked.</summary>
    public Vector3 this[int frame] => values[frame];

    internal void Bake(int frames, float seconds, bool loops) => values = Keys.Bake(frames, seconds, loops);
}

/// <summary>Sets keys at one time. Components that are left out keep their last value.</summary>
public readonly struct CurveKeyframe(float time, KeyEasing easing)
{
    public CurveKeyframe Set(Curve curve, float? x = null, float? y = null, float? z = null)
    {
        Vector3 last = curve.Keys.Latest(time);
        curve.Keys.Set(time, new Vector3(x ?? last.X, y ?? last.Y, z ?? last.Z), easing);
        return this;
    }
}

/// <summary>A clip of a body that is not built like a man. Each kind of body turns its curves into bones in its own way.</summary>
public abstract class CreatureMotion(string name, float seconds, bool loops)
{
    private readonly List<Curve> curves = [];

    public string Name => name;

    public float Seconds => seconds;

    /// <summary>Units a second at which the feet do not slide.</summary>
    public float Speed { get; set; }

    /// <summary>When a bite lands, in seconds.</summary>
    public float HitTime { get; set; }

    public CurveKeyframe At(float time, KeyEasing easing = KeyEasing.Spline) => new(time, easing);

    public Clip Bake()
    {
        int last = (int)MathF.Round(seconds * Clip.KeysPerSecond);
        curves.ForEach(curve => curve.Bake(last, seconds, loops));
        SkeletonPose[] poses = [.. Enumerable.Range(0, last + 1).Select(frame => Pose(frame, seconds * frame / last))];
        return new Clip(name, seconds, loops ? WrapMode.Loop : WrapMode.Default, poses) { GroundSpeed = Speed };
    }

    protected Curve Add(float x = 0, float y = 0, float z = 0)
    {
        curves.Add(new Curve(new Vector3(x, y, z)));
        return curves[^1];
    }

    protected abstract SkeletonPose Pose(int frame, float time);

    /// <summary>Lean forward, turn right, tilt right, in degrees.</summary>
    protected static Quaternion FromEuler(Vector3 angles) => BodySolver.FromEuler(angles);

    protected static Quaternion FromEuler(float lean, float yaw = 0, float tilt = 0) => BodySolver.FromEuler(new Vector3(lean, yaw, tilt));
}

/// <summary>Builds a pose from rotations in root space. Set parents before children.</summary>
public sealed class PoseBuilder(Skeleton skeleton)
{
    private readonly Quaternion[] rotations = new Quaternion[skeleton.Count];
    private readonly Vector3[] positions = new Vector3[skeleton.Count];

    public SkeletonPose Pose { get; } = new(skeleton);

    /// <summary>Where a bone that was put has come to lie.</summary>
    public Vector3 this[string bone] => positions[skeleton.Index(bone)];

    /// <summary>How far a bone is turned out of its modelling pose.</summary>
    public Quaternion RotationFromBindPose(string bone) => rotations[skeleton.Index(bone)] * Quaternion.Conjugate(skeleton[bone].Rotation);

    /// <summary>Turns a bone out of its modelling pose and moves its joint, both as seen from the root.</summary>
    public void Rotate(string bone, Quaternion rotation, Vector3 shift = default) => SetRotation(bone, rotation * skeleton[bone].Rotation, shift);

    public void SetRotation(string bone, Quaternion rotation, Vector3 shift = default)
    {
        int i = skeleton.Index(bone),
            parent = skeleton.Bones[i].Parent;
        Quaternion above = parent < 0 ? Quaternion.Identity : rotations[parent];
        Pose.Offsets[i] = skeleton.Bones[i].Offset + Vector3.Transform(shift, Quaternion.Conjugate(above));
        rotations[i] = rotation;
        positions[i] = (parent < 0 ? Vector3.Zero : positions[parent]) + Vector3.Transform(Pose.Offsets[i], above);
        Pose.Rotations[i] = Quaternion.Normalize(Quaternion.Conjugate(above) * rotation);
    }
}
