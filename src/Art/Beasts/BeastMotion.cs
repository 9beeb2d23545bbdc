using System.Numerics;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;

namespace SableFen.Art.Beasts;

/// <summary>One thing that a body does, over time: three numbers whose meaning the body knows.</summary>
public sealed class Curve(Vector3 start)
{
    private Vector3[] values = [];

    public Intention Keys { get; } = new(start);

    /// <summary>Its value at a frame, once the motion is baked.</summary>
    public Vector3 this[int frame] => values[frame];

    internal void Bake(int frames, float seconds, bool loops) => values = Keys.Bake(frames, seconds, loops);
}

/// <summary>One moment of a motion. Numbers that are left out keep their last value.</summary>
public readonly struct Beat(float time, Pace pace)
{
    public Beat Set(Curve curve, float? x = null, float? y = null, float? z = null)
    {
        Vector3 last = curve.Keys.Latest(time);
        curve.Keys.Set(time, new Vector3(x ?? last.X, y ?? last.Y, z ?? last.Z), pace);
        return this;
    }
}

/// <summary>A clip of a body that is not built like a man. Each kind of body turns its curves into bones in its own way.</summary>
public abstract class BeastMotion(string name, float seconds, bool loops)
{
    private readonly List<Curve> curves = [];

    public string Name => name;

    public float Seconds => seconds;

    public bool Loops => loops;

    /// <summary>Units a second at which the feet do not slide.</summary>
    public float Speed { get; set; }

    /// <summary>When a bite lands, in seconds.</summary>
    public float Strike { get; set; }

    public Beat At(float time, Pace pace = Pace.Flow) => new(time, pace);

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
    protected static Quaternion Turn(Vector3 angles) => BodySolver.Turn(angles);

    protected static Quaternion Turn(float lean, float turn = 0, float tilt = 0) => BodySolver.Turn(new Vector3(lean, turn, tilt));
}

/// <summary>Bones set from outside: turns are given as seen from the figure's root, parents before children.</summary>
public sealed class Puppet(Skeleton skeleton)
{
    private readonly Quaternion[] turns = new Quaternion[skeleton.Count];
    private readonly Vector3[] places = new Vector3[skeleton.Count];

    public SkeletonPose Pose { get; } = new(skeleton);

    /// <summary>Where a bone that was put has come to lie.</summary>
    public Vector3 this[string bone] => places[skeleton.Index(bone)];

    /// <summary>How far a bone is turned out of its modelling pose.</summary>
    public Quaternion Turned(string bone) => turns[skeleton.Index(bone)] * Quaternion.Conjugate(skeleton[bone].Turn);

    /// <summary>Turns a bone out of its modelling pose and moves its joint, both as seen from the root.</summary>
    public void Turn(string bone, Quaternion turn, Vector3 shift = default) => Put(bone, turn * skeleton[bone].Turn, shift);

    public void Put(string bone, Quaternion turn, Vector3 shift = default)
    {
        int i = skeleton.Index(bone), parent = skeleton.Bones[i].Parent;
        Quaternion above = parent < 0 ? Quaternion.Identity : turns[parent];
        Pose.Offsets[i] = skeleton.Bones[i].Offset + Vector3.Transform(shift, Quaternion.Conjugate(above));
        turns[i] = turn;
        places[i] = (parent < 0 ? Vector3.Zero : places[parent]) + Vector3.Transform(Pose.Offsets[i], above);
        Pose.Turns[i] = Quaternion.Normalize(Quaternion.Conjugate(above) * turn);
    }
}
