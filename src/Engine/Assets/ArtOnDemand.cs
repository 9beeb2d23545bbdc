using System.Collections.Concurrent;

namespace SableFen.Engine;

/// <summary>
/// Makes what the player looks at already, while the frames go on; it shows when it is ready. The newest request comes first, and
/// none waits for a thread of <see cref="Prefetcher"/> or of the pool.
/// </summary>
internal static class ArtOnDemand
{
    private static readonly Scheduler scheduler = new();
    private static CancellationTokenSource dropping = new();

    public static Task Make(Action make) =>
        Task.Factory.StartNew(make, dropping.Token, TaskCreationOptions.DenyChildAttach, scheduler);

    public static Task<T> Make<T>(Func<T> make) =>
        Task.Factory.StartNew(make, dropping.Token, TaskCreationOptions.DenyChildAttach, scheduler);

    /// <summary>Cancels what has not begun. Whoever still shows it asks again.</summary>
    public static void Drop() => Interlocked.Exchange(ref dropping, new CancellationTokenSource()).Cancel();

    private sealed class Scheduler : TaskScheduler
    {
        private static readonly BlockingCollection<Task> waiting = new(new ConcurrentStack<Task>());

        public Scheduler()
        {
            for (int i = 0; i < MaximumConcurrencyLevel; i++)
            {
                new Thread(Work)
                {
                    IsBackground = true,
                    Priority = ThreadPriority.BelowNormal,
                    Name = "Art on demand",
                }.Start();
            }
        }

        /// <summary>Each recipe spreads over several cores by itself, and needs much memory.</summary>
        public override int MaximumConcurrencyLevel => Math.Max(2, Environment.ProcessorCount / 2);

        protected override void QueueTask(Task task) => waiting.Add(task);

        protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) => TryExecuteTask(task);

        protected override IEnumerable<Task> GetScheduledTasks() => waiting.ToArray();

        private void Work()
        {
            foreach (Task task in waiting.GetConsumingEnumerable())
            {
                TryExecuteTask(task);
            }
        }
    }
}
