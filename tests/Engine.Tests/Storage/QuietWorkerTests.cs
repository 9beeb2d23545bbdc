namespace SableFen.Engine.Tests.Storage;

public sealed class QuietWorkerTests
{
    /// <summary>Web requests and the embedded server need it while a first battle's sounds are made.</summary>
    [Fact]
    public async Task Who_waits_for_it_leaves_the_thread_pool_free()
    {
        QuietWorker worker = new("Test");
        using ManualResetEventSlim goOn = new();
        Task[] waiting =
        [
            .. Enumerable.Range(0, 4 * Environment.ProcessorCount).Select(_ => Task.Run(() => worker.Run(goOn.Wait))),
        ];
        Task other = Task.Run(() => { });
        Task first = await Task.WhenAny(other, Task.Delay(TimeSpan.FromSeconds(4)));
        goOn.Set();
        await Task.WhenAll(waiting);
        Assert.Same(other, first);
    }
}
