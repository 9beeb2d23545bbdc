using System.Collections.Concurrent;

namespace SableFen.Engine;

/// <summary>Does one piece of work after the other, on a thread that takes only what the frames leave.</summary>
public sealed class QuietWorker
{
    private const int LeastPriority = 19;

    private readonly BlockingCollection<Task> waiting = [];

    public QuietWorker(string name) =>
        new Thread(Work)
        {
            IsBackground = true,
            Priority = ThreadPriority.Lowest,
            Name = name,
        }.Start();

    /// <summary>Returns when the work is done.</summary>
    public void Run(Action work)
    {
        var task = new Task(work);
        waiting.Add(task);
        task.GetAwaiter().GetResult(); // Unlike a lock, this makes the thread pool replace the thread that waits.
    }

    private void Work()
    {
        ArtWorkers.BeNice(LeastPriority);
        foreach (Task task in waiting.GetConsumingEnumerable())
        {
            task.RunSynchronously();
        }
    }
}
