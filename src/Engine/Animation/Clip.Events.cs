namespace SableFen.Engine;

/// <summary>
/// Calls a method of this name on the components of the playing object. The method may take nothing, a float, an int,
/// a string, or the whole event.
/// </summary>
public sealed record ClipEvent(float Time, string Method, float FloatValue = 0, int IntValue = 0, string Text = "")
    : ICallArgument
{
    object? ICallArgument.For(Type parameter) =>
        parameter == typeof(float) ? FloatValue
        : parameter == typeof(int) ? IntValue
        : parameter == typeof(string) ? Text
        : parameter.IsAssignableFrom(typeof(ClipEvent)) ? this
        : null;
}

public sealed partial class Clip
{
    private readonly List<ClipEvent> events = [];

    public Clip AddEvent(ClipEvent added)
    {
        int index = events.FindIndex(other => other.Time > added.Time);
        events.Insert(index < 0 ? events.Count : index, added);
        return this;
    }

    public Clip AddEvent(float time, string method, float floatValue = 0, int intValue = 0, string text = "") =>
        AddEvent(new ClipEvent(time, method, floatValue, intValue, text));
}
