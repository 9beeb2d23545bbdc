namespace SableFen.Engine;

/// <summary>
/// Calls a method of this name on the components of the playing object. The method may take nothing, a float, an int,
/// a string, or the whole event.
/// </summary>
public sealed record ClipEvent(float Time, string Method, float Number = 0, int Whole = 0, string Text = "") : ICallArgument
{
    object? ICallArgument.For(Type parameter) =>
        parameter == typeof(float) ? Number
        : parameter == typeof(int) ? Whole
        : parameter == typeof(string) ? Text
        : parameter.IsAssignableFrom(typeof(ClipEvent)) ? this
        : null;
}

public sealed partial class Clip
{
    private readonly List<ClipEvent> events = [];

    public Clip AddEvent(ClipEvent added)
    {
        int place = events.FindIndex(other => other.Time > added.Time);
        events.Insert(place < 0 ? events.Count : place, added);
        return this;
    }

    public Clip AddEvent(float time, string method, float number = 0, int whole = 0, string text = "") =>
        AddEvent(new ClipEvent(time, method, number, whole, text));
}
