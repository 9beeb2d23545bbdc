namespace SableFen.Engine;

/// <summary>Every click of a button or a switch in this run, also of one that cannot be used, for whoever gives it a sound.</summary>
public static class Clicks
{
    private static readonly RunSlot<Listeners> listeners = new(() => new Listeners());

    /// <summary>With the name of the widget's sound, and whether the widget can be used.</summary>
    public static event Action<string, bool>? Made
    {
        add => listeners.Value.Made += value;
        remove => listeners.Value.Made -= value;
    }

    internal static void Tell(string sound, bool isUsed) => listeners.Value.Tell(sound, isUsed);

    private sealed class Listeners
    {
        public event Action<string, bool>? Made;

        public void Tell(string sound, bool isUsed) => Made?.Invoke(sound, isUsed);
    }
}
