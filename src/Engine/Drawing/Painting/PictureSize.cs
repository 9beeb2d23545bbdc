namespace SableFen.Engine;

/// <summary>
/// Where the processor draws, how long a frame takes hangs on how many pixels it has. The picture grows while there is time
/// to spare, and shrinks before the game stutters; the finish brings it to the window's size.
/// </summary>
/// <param name="usual">Its size relative to the window, before anything is known.</param>
internal sealed class PictureSize(float usual)
{
    private const int FramesWatched = 24;
    private const float Step = 1.15f, Slowest = 1f / 28f, Quickest = 1f / 42f;

    private readonly float least = usual * 0.7f;
    private readonly float[] seconds = new float[FramesWatched];
    private int watched;

    public float Scale { get; private set; } = usual;

    /// <summary>The middle one of many frames counts, so that a single halt changes nothing.</summary>
    public void Note(float frameSeconds)
    {
        seconds[watched++] = frameSeconds;
        if (watched < FramesWatched)
        {
            return;
        }

        watched = 0;
        Array.Sort(seconds);
        float usually = seconds[FramesWatched / 2];
        if (usually > Slowest)
        {
            Scale = MathF.Max(least, Scale / Step);
        }
        else if (usually * Step * Step < Quickest)
        {
            Scale = MathF.Min(1f, Scale * Step);
        }
    }
}
