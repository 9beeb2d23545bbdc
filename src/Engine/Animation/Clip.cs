using System.Numerics;

namespace SableFen.Engine;

/// <summary>What a clip does when it reaches its end.</summary>
public enum WrapMode
{
    /// <summary>As the clip says, else as its player says, else once.</summary>
    Default,

    /// <summary>Stops and goes back to its beginning; the figure keeps the last pose.</summary>
    Once,

    Loop,

    /// <summary>Goes on playing its last pose.</summary>
    Clamp,

    PingPong,
}

/// <summary>
/// Bone tracks, 30 keys a second. Bones that never move cost one key, all others 6 bytes a key.
/// The keys of one moment lie side by side, so that sampling reads two short stretches of memory.
/// </summary>
public sealed partial class Clip
{
    public const float KeysPerSecond = 30;

    // Positions in steps of a quarter of a millimetre, up to 8 metres from the parent.
    private const float PositionSteps = 4000;

    private readonly Tracks tracks;

    /// <param name="frames">The poses at even steps. A loop ends with the pose it began with.</param>
    public Clip(string name, float seconds, WrapMode wrap, IReadOnlyList<SkeletonPose> frames)
        : this(name, seconds, wrap, Tracks.Pack(frames)) { }

    /// <summary>A clip that moves no bone: a length, and events.</summary>
    public Clip(string name, float seconds, WrapMode wrap = WrapMode.Default)
        : this(name, seconds, wrap, Tracks.None) { }

    private Clip(string name, float seconds, WrapMode wrap, Tracks tracks)
    {
        Name = name;
        Seconds = MathF.Max(seconds, 0.001f);
        Wrap = wrap;
        this.tracks = tracks;
    }

    public string Name { get; set; }

    public float Seconds { get; }

    public WrapMode Wrap { get; set; }

    public Skeleton Skeleton => tracks.Skeleton;

    /// <summary>The speed over ground, in units a second, at which the feet do not slide.</summary>
    public float GroundSpeed { get; init; }

    /// <summary>In the order of time. All players of this clip send them.</summary>
    public IReadOnlyList<ClipEvent> Events => events;

    /// <summary>The same movement with its own event list, for callers that add events.</summary>
    public Clip Copy(string? name = null)
    {
        var copy = new Clip(name ?? Name, Seconds, Wrap, tracks) { GroundSpeed = GroundSpeed };
        copy.events.AddRange(events);
        return copy;
    }

    /// <summary>The movement alone: it calls nobody.</summary>
    public Clip WithoutEvents() => new(Name, Seconds, Wrap, tracks) { GroundSpeed = GroundSpeed };

    /// <summary>Writes the pose at a time between 0 and the clip's length.</summary>
    public void Sample(float time, SkeletonPose pose) => tracks.Sample(Math.Clamp(time / Seconds, 0, 1), pose);

    /// <summary>The angle between two rotations, in degrees.</summary>
    public static float Angle(Quaternion a, Quaternion b)
    {
        Quaternion between = Quaternion.Conjugate(a) * b;
        float sine = new Vector3(between.X, between.Y, between.Z).Length();
        return 2 * MathF.Atan2(sine, MathF.Abs(between.W)) * 180 / MathF.PI;
    }
}
