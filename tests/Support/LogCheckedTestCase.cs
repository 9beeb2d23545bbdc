/*
 * Wraps one xUnit test case so that errors logged while it runs can fail it. Descriptive members
 * forward to the inner case, so the runner sees the same name, traits and identity. RunAsync first
 * claims the case through SharedRun, then runs the inner case with a LogCheckingBus that reads a
 * fresh TestLog and rewrites results on their way to the runner.
 */
using Xunit.Abstractions;
using Xunit.Sdk;

namespace SableFen.Support;

/// <summary>Runs a test case with a <see cref="TestLog"/> of its own. Made at run time only, and never serialised.</summary>
#pragma warning disable xUnit3001 // Asks for the constructor that deserialising needs.
internal sealed class LogCheckedTestCase(IXunitTestCase inner) : Xunit.LongLivedMarshalByRefObject, IXunitTestCase
#pragma warning restore xUnit3001
{
    public Exception InitializationException => inner.InitializationException;
    public IMethodInfo Method => inner.Method;
    public int Timeout => inner.Timeout;
    public string DisplayName => inner.DisplayName;
    public string SkipReason => inner.SkipReason;
    public ITestMethod TestMethod => inner.TestMethod;
    public object[] TestMethodArguments => inner.TestMethodArguments;
    public Dictionary<string, List<string>> Traits => inner.Traits;
    public string UniqueID => inner.UniqueID;

    public ISourceInformation SourceInformation
    {
        get => inner.SourceInformation;
        set => inner.SourceInformation = value;
    }

    public async Task<RunSummary> RunAsync(
        IMessageSink diagnosticMessageSink,
        IMessageBus messageBus,
        object[] constructorArguments,
        ExceptionAggregator aggregator,
        CancellationTokenSource cancellationTokenSource
    )
    {
        // A case that another process holds sends no messages and adds zero to every count here.
        if (!SharedRun.Claim(inner))
        {
            return new RunSummary();
        }

        // Attach sets an AsyncLocal, so it must precede the inner run for the test and its threads
        // to inherit the log.
        using var bus = new LogCheckingBus(messageBus, TestLog.Attach());
        RunSummary summary = await inner.RunAsync(
            diagnosticMessageSink,
            bus,
            constructorArguments,
            aggregator,
            cancellationTokenSource
        );
        // The inner case counted these as passed, before the bus turned them into failures.
        summary.Failed += bus.Overturned;
        return summary;
    }

    public void Serialize(IXunitSerializationInfo info) => throw new NotSupportedException();

    public void Deserialize(IXunitSerializationInfo info) => throw new NotSupportedException();
}
