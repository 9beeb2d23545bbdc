namespace SableFen.Engine;

/// <summary>
/// A recorded sound of 16-bit samples. Its tracks are either takes, of which every start plays another one, or layers of
/// one piece of music, which always run side by side and are blended by <see cref="SoundSource.Intensity"/>.
/// Samples arrive in the background; whoever plays the clip before that waits for them without holding up the game. Released ones
/// are loaded again.
/// </summary>
public sealed class SoundClip
{
    public const int Rate = 44100;

    private readonly Func<SoundTracks> load;
    private volatile Lazy<Task<SoundTracks>> loading;
    private readonly float? knownLength;

    public SoundClip(string name, SoundTracks tracks)
        : this(name, () => tracks, tracks.Length) { }

    /// <param name="length">Seconds, when known without the samples. Otherwise the first question after it waits for them.</param>
    public SoundClip(string name, Func<SoundTracks> load, float? length = null)
    {
        Name = name;
        knownLength = length;
        this.load = load;
        loading = NewLoading();
    }

    public string Name { get; }

    /// <summary>Whatever else sounds steps back while it does.</summary>
    public bool IsInFront { get; init; }

    /// <summary>Seconds; of the longest take.</summary>
    public float Length => knownLength ?? Load().Length;

    /// <summary>The same without a wait where sounds are heard: 0 while the samples are on their way.</summary>
    public float LengthSoFar => knownLength ?? (SoundOutput.Mixer == null ? Load() : LoadedTracks)?.Length ?? 0;

    /// <summary>Starts loading the samples, if that has not begun.</summary>
    public Task<SoundTracks> Prepare() => loading.Value;

    /// <summary>The samples, waited for.</summary>
    public SoundTracks Load() => loading.Value.GetAwaiter().GetResult();

    /// <summary>Gives up the memory of its samples, unless it is heard. Call it on the thread that plays sounds.</summary>
    public void Release()
    {
        if (loading.IsValueCreated && SoundOutput.Mixer?.Plays(this) != true)
        {
            loading = NewLoading();
        }
    }

    /// <summary>The samples when they are here; asked by the mixer, which cannot wait.</summary>
    internal SoundTracks? LoadedTracks =>
        loading is { IsValueCreated: true, Value: { IsCompletedSuccessfully: true } loaded } ? loaded.Result : null;

    private Lazy<Task<SoundTracks>> NewLoading() => new(() => Task.Run(load));
}
