namespace SableFen.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>The developer log. Never ends the game.</summary>
public static class Log
{
    private static readonly HashSet<string> warned = [];

    /// <summary>Raised for every line of this process, on the thread that logs it.</summary>
    public static event Action<LogLevel, string>? Logged;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    public static void Error(Exception error) => Write(LogLevel.Error, error.ToString());

    /// <summary>For what would otherwise be logged every frame.</summary>
    /// <param name="cause">Logged with it the first time. It may be another one each time: a full disk names the file.</param>
    public static void WarnOnce(string text, Exception? cause = null)
    {
        lock (warned)
        {
            if (!warned.Add(text))
            {
                return;
            }
        }

        Warning(cause == null ? text : $"{text} {cause.Message}");
    }

    private static void Write(LogLevel level, string text)
    {
        try
        {
            if (level == LogLevel.Info)
            {
                Console.Out.WriteLine(text);
            }
            else
            {
                Console.Error.WriteLine($"{level}: {text}");
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ObjectDisposedException)
        {
            // The terminal is closed, or the disk behind it is full. The log file may still have room.
        }

        Logged?.Invoke(level, text);
    }
}
