using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace SableFen.Support;

/// <summary>
/// xUnit with every test case wrapped in a <see cref="LogCheckedTestCase"/>. A before-and-after attribute would be shorter, but it
/// sees neither a test's constructor nor its Dispose, where most of them start and end the game.
/// </summary>
public sealed class LogCheckingFramework(IMessageSink diagnostics) : XunitTestFramework(diagnostics)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName) =>
        new Executor(assemblyName, SourceInformationProvider, DiagnosticMessageSink);

    private sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink diagnostics)
        : XunitTestFrameworkExecutor(assembly, sources, diagnostics)
    {
        protected override void RunTestCases(
            IEnumerable<IXunitTestCase> testCases,
            IMessageSink executionMessageSink,
            ITestFrameworkExecutionOptions executionOptions
        ) =>
            base.RunTestCases(
                [.. testCases.OrderByDescending(SecondsOfClass).Select(test => new LogCheckedTestCase(test))],
                executionMessageSink,
                executionOptions
            );

        private static int SecondsOfClass(IXunitTestCase test) =>
            test.TestMethod.TestClass.Class.ToRuntimeType().GetCustomAttribute<TakesAttribute>()?.Seconds ?? 0;
    }
}
