using System.Collections.Concurrent;

namespace SableFen.Engine;

/// <summary>
/// The game on one thread: its objects, clocks and services. Ending it drops all of them, so the next test begins with nothing
/// left over. A restart in place drops all but what lives for the run.
/// </summary>
public sealed partial class Run : IDisposable
{
    [ThreadStatic]
    private static Run? current;

    private readonly ConcurrentQueue<Action> posted = new();
    private object?[] slots = new object?[64];
    private Action? nextLife;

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
        LooksRng = new Pcg32(~Settings.Seed);
        CastingRng = new Pcg32(Settings.Seed ^ 0x5A5A5A5A);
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
    internal Pcg32 LooksRng { get; }
    internal Pcg32 CastingRng { get; }
    internal ObjectRegistry Objects { get; }
    internal RoutineRunner Routines { get; }

    /// <summary>Raised when the run ends, after all objects are gone.</summary>
    public event Action? Ended;

    /// <summary>Raised when the window closes, before the run ends. A handler may still save.</summary>
    public event Action? Closing;

    /// <summary>Raised before the preferences are written. Who keeps saved values elsewhere puts them in, so one write has all.</summary>
    public event Action? Saving;

    public void Quit() => QuitRequested = true;

    public void RaiseClosing() => Closing?.Invoke();

    /// <summary>
    /// Ends this life of the game with the present frame: all objects, the slots of <see cref="SlotLife.Game"/>, and whoever of them
    /// takes part in the frame. Then the next one begins.
    /// </summary>
    public void Restart(Action begin) => nextLife = begin;

    /// <summary>Called from any thread: the action runs on the game's thread at the start of its next frame.</summary>
    public void Post(Action action) => posted.Enqueue(action);

    public void Dispose()
    {
        Preferences.EndFrame();
        Objects.DestroyAll();
        Ended?.Invoke();
        Array.ForEach(slots, DisposeOf);

        slots = [];
        current = null;
    }

    /// <summary>False when a value cannot be saved. Then nothing is: it would be one half of what belongs together.</summary>
    internal bool CollectSaved()
    {
        try
        {
            Saving?.Invoke();
            return true;
        }
        catch (Exception error)
        {
            Log.Error(error);
            return false;
        }
    }

    internal ref object? Slot(int index)
    {
        if (index >= slots.Length)
        {
            Array.Resize(ref slots, Math.Max(index + 1, slots.Length * 2));
        }

        return ref slots[index];
    }

    private static void DisposeOf(object? state) => (state as IDisposable)?.Dispose();

    private void StepRestart()
    {
        if (nextLife is { } begin)
        {
            nextLife = null;
            BeginNextLife(begin);
        }
    }

    /// <summary>Apart from the frame's step: what its lambda captures would be allocated in every frame.</summary>
    private void BeginNextLife(Action begin)
    {
        Objects.DestroyAll();
        List<object> ended = [];
        for (int i = 0; i < slots.Length; i++)
        {
            if (slots[i] is { } state && !RunSlots.OutliveGame(i))
            {
                ended.Add(state);
                slots[i] = null;
            }
        }

        foreach (List<Action> steps in phases)
        {
            steps.RemoveAll(step => step.Target is Component || (step.Target is { } service && ended.Contains(service)));
        }

        ended.ForEach(DisposeOf);
        Clock.Normalize();
        Guard(begin);
    }

    private void RunPosted()
    {
        while (posted.TryDequeue(out Action? action))
        {
            Guard(action);
        }
    }
}
