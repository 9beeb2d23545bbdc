using SableFen.Engine;

namespace SableFen.Support;

/// <summary>
/// The log of a server that a test starts. Refusing a bad request is the server's job; any other line is a failure of its own and
/// counts as an error of the test that made this writer, although it comes on one of the server's threads.
/// </summary>
public sealed class ServerLogWriter : StringWriter
{
    private readonly ExecutionContext test = ExecutionContext.Capture()!;

    public override void WriteLine(string? value)
    {
        base.WriteLine(value);
        if (value?.StartsWith("Server: refused ", StringComparison.Ordinal) == false)
        {
            ExecutionContext.Run(test, _ => Log.Error(value), null);
        }
    }
}
