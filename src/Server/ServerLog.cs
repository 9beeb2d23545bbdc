namespace SableFen.Server;

/// <summary>One line an event, whatever a client has put into the text.</summary>
internal sealed class ServerLog(TextWriter writer)
{
    private const int LongestLine = 2000;

    private readonly TextWriter writer = TextWriter.Synchronized(writer);

    public void Write(string text) =>
        writer.WriteLine("Server: " + string.Concat(text.Take(LongestLine).Select(c => char.IsControl(c) ? ' ' : c)));
}
