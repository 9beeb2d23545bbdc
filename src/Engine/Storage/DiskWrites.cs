namespace SableFen.Engine;

/// <summary>
/// What must be on disk before the game goes on with it, though no frame halts for it: the outcome is told in a later frame. The run
/// does not end before it is written.
/// </summary>
public static class DiskWrites
{
    private static readonly RunSlot<Pending> pending = new(() => new Pending(), SlotLife.Run);

    /// <summary>How many the game waits for.</summary>
    public static int UnderWay => pending.Existing?.Count ?? 0;

    /// <summary>Does the work on another thread, and tells whether it succeeded.</summary>
    public static void Do(Func<bool> work, Action<bool> told) => Await(Task.Run(work), told);

    /// <summary>What is written already is told in the next frame.</summary>
    internal static void Await(Task<bool> write, Action<bool> told)
    {
        Run run = Run.Current;
        pending.Value.Add(
            write.ContinueWith(
                ended =>
                {
                    if (ended.Exception is { } fault)
                    {
                        Log.Error(fault);
                    }

                    run.Post(() => told(ended is { IsCompletedSuccessfully: true, Result: true }));
                },
                CancellationToken.None,
                TaskContinuationOptions.ExecuteSynchronously,
                TaskScheduler.Default
            )
        );
    }

    /// <summary>The game's thread alone uses it.</summary>
    private sealed class Pending : IDisposable
    {
        private readonly List<Task> writes = [];

        public int Count
        {
            get
            {
                writes.RemoveAll(write => write.IsCompleted);
                return writes.Count;
            }
        }

        public void Add(Task write)
        {
            writes.RemoveAll(other => other.IsCompleted);
            writes.Add(write);
        }

        public void Dispose() => Task.WaitAll([.. writes]);
    }
}
