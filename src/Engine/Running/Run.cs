using System.Collections.Concurrent;

namespace SableFen.Engine;

/// <summary>
/// One life of the game on one thread: its objects, clocks and services. Ending it drops all of them,
/// so a restart in place, or the next test, begins with nothing left over.
/// </summary>
public sealed partial class Run : IDisposable
{
    [ThreadStatic]
    private static Run? current;

    private readonly ConcurrentQueue<Action> posted = new();
    private object?[] slots = new object?[64];

    public Run(RunSettings? settings = null)
    {
        if (current != null)
        {
            throw new InvalidOperationException("A run is already under way on this thread; end it first.");
        }

        current = this;
        Settings = settings ?? new RunSettings();
        Clock = new ClockState(Settings);
        Rng = new Pcg32(Settings.Seed);
        Objects = new ObjectRegistry();
        Routines = new RoutineRunner();
    }

    /// <summary>The run of this thread.</summary>
    public static Run Current =>
        current ?? throw new InvalidOperationException("No run of the game is under way on this thread.");

    public static bool IsRunning => current != null;

    public RunSettings Settings { get; }

    /// <summary>Set when the game asks to end; the program leaves its loop after the frame.</summary>
    public bool QuitRequested { get; private set; }

    internal ClockState Clock { get; }
    internal Pcg32 Rng { get; }
    internal ObjectRegistry Objects { get; }
    internal RoutineRunner Routines { get; }

    /// <summary>Raised when the run ends, after all objects are gone.</summary>
    public event Action? Ended;

    /// <summary>Raised when the window closes, before the run ends. A handler may still save.</summary>
    public event Action? Closing;

    public void Quit() => QuitRequested = true;

    public void RaiseClosing() => Closing?.Invoke();

    /// <summary>Called from any thread: the action runs on the game's thread at the start of its next frame.</summary>
    public void Post(Action action) => posted.Enqueue(action);

    public void Dispose()
    {
        Objects.DestroyAll();
        Ended?.Invoke();
        foreach (object? state in slots)
        {
            (state as IDisposable)?.Dispose();
        }

        slots = [];
        current = null;
    }

    internal ref object? Slot(int index)
    {
        if (index >= slots.Length)
        {
            Array.Resize(ref slots, Math.Max(index + 1, slots.Length * 2));
        }

        return ref slots[index];
    }

    private void RunPosted()
    {
        while (posted.TryDequeue(out Action? action))
        {
            Guard(action);
        }
    }
}
