using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>
/// <see cref="Parallel"/> on threads of its own. On the thread pool, a loop of several seconds would take every thread, and
/// web requests, the embedded server and sound loading would wait for its end.
/// </summary>
public static partial class ArtWorkers
{
    private const long MostGarbage = 32L << 20;

    /// <summary>Nice value that leaves a worker a third of the share that a frame's threads get of a busy core.</summary>
    private const int Niceness = 5;

    private static readonly ParallelOptions options = new() { TaskScheduler = new Scheduler() };

    private static long leastMemory = long.MaxValue;

    public static void For(int from, int to, Action<int> body)
    {
        Parallel.For(from, to, options, body);
        CollectLargeArrays();
    }

    public static void ForEach<T>(IEnumerable<T> items, Action<T> body)
    {
        Parallel.ForEach(items, options, body);
        CollectLargeArrays();
    }

    /// <summary>For work that takes long: a worker takes one piece at a time, and the first begin first.</summary>
    public static void Invoke(params Action[] actions)
    {
        Parallel.ForEach(Partitioner.Create(actions, EnumerablePartitionerOptions.NoBuffering), options, action => action());
        CollectLargeArrays();
    }

    /// <summary>
    /// Each step of a sculpture, and each section of a score, leaves large arrays behind. These wait for a full collection, which by
    /// itself comes only after half a gigabyte of them.
    /// </summary>
    public static void CollectLargeArrays()
    {
        long memory = GC.GetTotalMemory(forceFullCollection: false),
            least = Math.Min(memory, Volatile.Read(ref leastMemory));
        bool isDue = memory - least > MostGarbage;
        Volatile.Write(ref leastMemory, isDue ? memory : least);
        if (isDue)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        }
    }

    /// <summary>.NET sets no priorities on Linux. Each thread has a nice value of its own there.</summary>
    internal static void BeNice(int steps)
    {
        if (OperatingSystem.IsLinux())
        {
            _ = AddNiceness(steps);
        }
    }

    [LibraryImport("libc", EntryPoint = "nice")]
    private static partial int AddNiceness(int steps);

    private sealed class Scheduler : TaskScheduler
    {
        private static readonly BlockingCollection<Task> waiting = [];

        /// <summary>The caller works too, so one core is left for it.</summary>
        public Scheduler()
        {
            for (int i = 0; i < Math.Max(1, Environment.ProcessorCount - 1); i++)
            {
                new Thread(Work)
                {
                    IsBackground = true,
                    Priority = ThreadPriority.BelowNormal,
                    Name = "Art worker",
                }.Start();
            }
        }

        public override int MaximumConcurrencyLevel => Environment.ProcessorCount;

        protected override void QueueTask(Task task) => waiting.Add(task);

        /// <summary>Whoever waits for a task that has not begun runs it, so nested loops cannot deadlock.</summary>
        protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) => TryExecuteTask(task);

        protected override IEnumerable<Task> GetScheduledTasks() => waiting.ToArray();

        private void Work()
        {
            BeNice(Niceness);
            foreach (Task task in waiting.GetConsumingEnumerable())
            {
                TryExecuteTask(task);
            }
        }
    }
}
