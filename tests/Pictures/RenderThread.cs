using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;

namespace SableFen.Pictures;

/// <summary>A window belongs to the thread that opened it, and tests come on many.</summary>
internal sealed class RenderThread
{
    private readonly BlockingCollection<Action> work = [];

    public RenderThread()
    {
        VirtualScreen.Start();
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
        work.Add(() =>
        {
            try
            {
                done.SetResult(action());
            }
            catch (Exception error)
            {
                done.SetException(error);
            }
        });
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
