namespace SableFen.Engine;

/// <summary>What a listener has heard lately, so that sounds with several takes don't repeat themselves.</summary>
internal sealed class TakeMemory
{
    private readonly Dictionary<SoundClip, Task<TakeOrder[]>> clips = [];
    private long frames;

    /// <summary>
    /// One order for each speaker of a clip, as soon as its samples are here. On the game's thread: the audio thread makes no garbage.
    /// </summary>
    public Task<TakeOrder[]> Of(SoundClip clip)
    {
        if (!clips.TryGetValue(clip, out Task<TakeOrder[]>? speakers))
        {
            // At once for a clip that is loaded: its first play must not come late.
            speakers = clip.Prepare()
                .ContinueWith(
                    loaded => OrdersFor(loaded.Result),
                    CancellationToken.None,
                    TaskContinuationOptions.ExecuteSynchronously | TaskContinuationOptions.OnlyOnRanToCompletion,
                    TaskScheduler.Default
                );
            clips[clip] = speakers;
        }

        return speakers;
    }

    /// <summary>On the audio thread, as <see cref="Next"/>.</summary>
    public void Pass(int heardFrames) => frames += heardFrames;

    /// <summary>The next take of a clip's speaker.</summary>
    public TakeForm Next(TakeOrder[] speakers, int speaker, double speed, double varies)
    {
        int whose = speaker % speakers.Length;
        TakeForm form = speakers[whose].Next(speed, varies, (double)frames / SoundClip.Rate);
        return form with { Take = (form.Take * speakers.Length) + whose };
    }

    /// <summary>None for music, which has no takes.</summary>
    private static TakeOrder[] OrdersFor(SoundTracks tracks) =>
        tracks.Layers > 0
            ? []
            : [.. Enumerable.Range(0, tracks.Steps).Select(speaker => new TakeOrder(tracks.Count / tracks.Steps, (uint)speaker))];
}
