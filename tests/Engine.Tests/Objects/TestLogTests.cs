/*
 * Checks that logged errors are matched with declared ones, from another thread and in a log
 * opened inside a task. The theory logs first, declares afterwards, and takes the fault text, or
 * null for a match, from `Close`.
 */
namespace SableFen.Engine.Tests.Objects;

/// <summary>The check that all other tests stand on.</summary>
public sealed class TestLogTests
{
    [Fact]
    public void Every_test_runs_under_it_and_its_threads_with_it()
    {
        var worker = new Thread(() => Log.Error("from a worker"));
        worker.Start();
        worker.Join();
        Assert.Equal(["from a worker"], TestLog.Errors);
        TestLog.ExpectError("from a worker");
    }

    /// <summary>
    /// A declared text matches as a part of the message. Without a count, one or more errors
    /// satisfy it but none does not; with a count, two errors against a declared one are a fault.
    /// </summary>
    [Theory]
    [InlineData(0, null, null, null)]
    [InlineData(2, null, null, "Logged 2 x, not declared")]
    [InlineData(2, "no gun", null, null)]
    [InlineData(1, "no hat", null, "There is no gun.")]
    [InlineData(0, "no gun", null, "but 0 were logged")]
    [InlineData(2, "no gun", 1, "but 2 were logged")]
    public async Task Errors_and_declarations_must_match(int logged, string? declared, int? times, string? fault)
    {
        string? found = await Task.Run(() =>
        {
            TestLog log = TestLog.Attach();
            log.Open("inner");
            for (int i = 0; i < logged; i++)
            {
                Log.Error("There is no gun.");
            }

            if (declared != null)
            {
                TestLog.ExpectError(declared, times);
            }

            return log.Close();
        });
        Assert.True(fault is null ? found is null : found?.Contains(fault) == true, found);
    }
}
