namespace SableFen.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>What the game tells its developer. Never ends the game.</summary>
public static class Log
{
    private static readonly HashSet<string> said = [];

    /// <summary>Hears every line of this process, on whatever thread it is said.</summary>
    public static event Action<LogLevel, string>? Said;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    public static void Error(Exception error) => Write(LogLevel.Error, error.ToString());

    /// <summary>For what would otherwise be said every frame.</summary>
    public static void WarnOnce(string text)
    {
        lock (said)
        {
            if (!said.Add(text))
            {
                return;
            }
        }

        Warning(text);
    }

    private static void Write(LogLevel level, string text)
    {
        if (level == LogLevel.Info)
        {
            Console.Out.WriteLine(text);
        }
        else
        {
            Console.Error.WriteLine($"{level}: {text}");
        }

        Said?.Invoke(level, text);
    }
}
