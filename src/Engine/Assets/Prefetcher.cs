namespace SableFen.Engine;

/// <summary>
/// Makes art before anybody waits for it, on two background threads. Whoever needs an asset sooner simply asks for it:
/// each is made once, by whichever thread comes first.
/// </summary>
public static class Prefetcher
{
    /// <summary>Most recipes spread over all cores for a part of their time only; a second worker fills the gaps.</summary>
    private const int Workers = 2;

    private static readonly RunSlot<Jobs> jobs = new(() => new Jobs());

    /// <summary>
    /// Puts jobs before those that wait, since the newest guess at what comes next is the best. A name is done once in a run.
    /// Without a window nobody needs art, and nothing happens.
    /// </summary>
    public static void Request(IEnumerable<(string Name, Action Work)> wanted)
    {
        if (!Run.Current.Settings.Headless)
        {
            jobs.Value.Add([.. wanted]);
        }
    }

    /// <summary>Drops what has not begun, to leave the processor to a battle.</summary>
    public static void Cancel()
    {
        jobs.Existing?.Dispose();
        ArtOnDemand.Drop();
    }

    private sealed class Jobs : IDisposable
    {
        private readonly Lock guard = new();
        private readonly List<(string Name, Action Work)> waiting = [];
        private readonly HashSet<string> begun = [];
        private int running;

        public void Add(List<(string Name, Action Work)> wanted)
        {
            lock (guard)
            {
                waiting.RemoveAll(job => wanted.Exists(other => other.Name == job.Name));
                waiting.InsertRange(0, wanted.DistinctBy(job => job.Name).Where(job => !begun.Contains(job.Name)));
                for (; running < Math.Min(Workers, waiting.Count); running++)
                {
                    new Thread(Work)
                    {
                        IsBackground = true,
                        Priority = ThreadPriority.BelowNormal,
                        Name = "Art prefetch",
                    }.Start();
                }
            }
        }

        public void Dispose()
        {
            lock (guard)
            {
                waiting.Clear();
            }
        }

        private void Work()
        {
            while (Next() is var (name, work))
            {
                try
                {
                    work();
                }
                catch (Exception error)
                {
                    Log.Error($"{name} could not be made ahead: {error}");
                }
            }
        }

        private (string Name, Action Work)? Next()
        {
            lock (guard)
            {
                if (waiting.Count == 0)
                {
                    running--;
                    return null;
                }

                (string Name, Action Work) job = waiting[0];
                waiting.RemoveAt(0);
                begun.Add(job.Name);
                return job;
            }
        }
    }
}
