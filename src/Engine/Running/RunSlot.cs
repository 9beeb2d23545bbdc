namespace SableFen.Engine;

/// <summary>
/// A static field whose value belongs to the current run: made on first use, dropped with the run, or earlier with the life of the
/// game that it belongs to. Singletons, services and static counters all live in one.
/// </summary>
public sealed class RunSlot<T>(Func<T> make, SlotLife life = SlotLife.Game)
    where T : class
{
    private readonly int index = RunSlots.Take(life);

    public T Value
    {
        get
        {
            ref object? slot = ref Run.Current.Slot(index);
            if (slot == null)
            {
                // Making the value may take further slots and so move the array: write through a fresh reference.
                T made = make();
                Run.Current.Slot(index) ??= made;
                return (T)Run.Current.Slot(index)!;
            }

            return (T)slot;
        }
        set => Run.Current.Slot(index) = value;
    }

    /// <summary>The value if somebody has asked for it already.</summary>
    public T? Existing => Run.IsRunning ? (T?)Run.Current.Slot(index) : null;

    public void Clear() => Run.Current.Slot(index) = null;
}

internal static class RunSlots
{
    private static readonly Lock guard = new();

    /// <summary>By slot. Those that live for the run are few.</summary>
    private static readonly HashSet<int> ofRun = [];
    private static int taken;

    public static int Take(SlotLife life)
    {
        lock (guard)
        {
            if (life == SlotLife.Run)
            {
                ofRun.Add(taken);
            }

            return taken++;
        }
    }

    public static bool OutliveGame(int index)
    {
        lock (guard)
        {
            return ofRun.Contains(index);
        }
    }
}
