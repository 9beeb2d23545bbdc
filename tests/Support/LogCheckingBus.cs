using Xunit.Abstractions;
using Xunit.Sdk;

namespace SableFen.Support;

/// <summary>Passes a test's messages on to the runner, with the faults of its log written into its result.</summary>
internal sealed class LogCheckingBus(IMessageBus runner, TestLog log) : IMessageBus
{
    /// <summary>Tests that had passed but for their log.</summary>
    public int Overturned { get; private set; }

    public bool QueueMessage(IMessageSinkMessage message)
    {
        switch (message)
        {
            case ITestStarting starting:
                log.Open(starting.Test.DisplayName);
                break;
            case ITestPassed passed when log.Close() is { } faults:
                Overturned++;
                message = new TestFailed(passed.Test, passed.ExecutionTime, passed.Output, ["Log"], [faults], [""], [-1]);
                break;

            // A logged exception is often the cause of the assertion that failed.
            case ITestFailed failed when log.Close() is { } faults:
                string[] messages = [$"{failed.Messages[0]}\n{faults}", .. failed.Messages[1..]];
                message = new TestFailed(
                    failed.Test,
                    failed.ExecutionTime,
                    failed.Output,
                    failed.ExceptionTypes,
                    messages,
                    failed.StackTraces,
                    failed.ExceptionParentIndices
                );
                break;
        }

        return runner.QueueMessage(message);
    }

    public void Dispose() { }
}
