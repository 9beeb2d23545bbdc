namespace SableFen.Engine;

/// <summary>
/// Real seconds since the first picture of something that came up, at the latest moment at which a press of this frame can have
/// been made. So whatever is pressed after so many seconds counts on a slow machine too, and what was pressed while the picture
/// was being made is early, however long that took.
/// </summary>
internal struct SeenTime
{
    private int began;

    public float Seconds { get; private set; }

    /// <summary>It has come up in this frame.</summary>
    public void Begin() => (began, Seconds) = (Clock.Frame, 0f);

    /// <summary>Once a frame, before its presses are judged.</summary>
    public void Step() => Seconds += Clock.Frame > began + 1 ? Clock.RealDelta : 0f;
}
