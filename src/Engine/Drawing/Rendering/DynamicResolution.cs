namespace SableFen.Engine;

/// <summary>
/// Dynamic resolution for software rendering, which is fill-rate bound. The render scale rises while there is time
/// to spare and falls before the game stutters; post-processing upscales to the window.
/// </summary>
/// <param name="initialScale">Its size relative to the window, before anything is known.</param>
internal sealed class DynamicResolution(float initialScale)
{
    private const int FramesWatched = 24;
    private const float Step = 1.15f,
        Slowest = 1f / 28f,
        Quickest = 1f / 42f;

    private readonly float minScale = initialScale * 0.7f;
    private readonly float[] seconds = new float[FramesWatched];
    private int watched;

    public float Scale { get; private set; } = initialScale;

    /// <summary>Uses the median frame time, so that a single hitch changes nothing.</summary>
    public void AddFrameTime(float frameSeconds)
    {
        seconds[watched++] = frameSeconds;
        if (watched < FramesWatched)
        {
            return;
        }

        watched = 0;
        Array.Sort(seconds);
        float median = seconds[FramesWatched / 2];
        if (median > Slowest)
        {
            Scale = MathF.Max(minScale, Scale / Step);
        }
        else if (median * Step * Step < Quickest)
        {
            Scale = MathF.Min(1f, Scale * Step);
        }
    }
}
