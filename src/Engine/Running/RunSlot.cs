namespace SableFen.Engine;

/// <summary>
/// A static field whose value belongs to the current run: made on first use, dropped with the run.
/// Singletons, services and static counters all live in one.
/// </summary>
public sealed class RunSlot<T>(Func<T> make)
    where T : class
{
    private readonly int index = RunSlots.Take();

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
    private static int taken = -1;

    public static int Take() => Interlocked.Increment(ref taken);
}
