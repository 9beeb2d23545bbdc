using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;

namespace SableFen.Pictures;

/// <summary>A window belongs to the thread that opened it, and tests come on many.</summary>
internal sealed class RenderThread
{
    private readonly BlockingCollection<Action> work = [];

    public RenderThread()
    {
        VirtualScreen.Start(isOwn: false);
        new Thread(() =>
        {
            foreach (Action action in work.GetConsumingEnumerable())
            {
                action();
            }
        })
        {
            IsBackground = true,
            Name = "Studio",
        }.Start();
    }

    public T Invoke<T>(Func<T> action)
    {
        var done = new TaskCompletionSource<T>();
        void Work(object? _)
        {
            try
            {
                done.SetResult(action());
            }
            catch (Exception error)
            {
                done.SetException(error);
            }
        }

        // In the caller's context, so that what is logged counts against the test that asked.
        ExecutionContext caller = ExecutionContext.Capture()!;
        work.Add(() => ExecutionContext.Run(caller, Work, null));
        try
        {
            return done.Task.Result;
        }
        catch (AggregateException error)
        {
            ExceptionDispatchInfo.Throw(error.InnerException!);
            throw;
        }
    }
}
