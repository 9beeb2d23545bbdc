/*
 * Gives the game console logging, text content from disk, random integers and per-thread values;
 * the helpers don't depend on each other.
 */
namespace SableFen.Game.Config;

// Stand-ins until the engine offers the same under SableFen.Engine.
internal static class Log
{
    public static void Info(string text) => Console.WriteLine(text);
    public static void Warning(string text) => Console.Error.WriteLine(text);
    public static void Error(string text) => Console.Error.WriteLine(text);
}

internal static class Resources
{
    /// <summary>
    /// Null means a missing file or a path with "..", so callers must handle it.
    /// </summary>
    public static string? Text(string path)
    {
        var file = Path.Combine(AppContext.BaseDirectory, "content", path + ".txt");
        return path.Contains("..", StringComparison.Ordinal) || !File.Exists(file) ? null : File.ReadAllText(file);
    }
}

internal static class Dice
{
    /// <summary>
    /// upTo is excluded. An empty range such as 5 to 5 becomes 5 to 6 and gives 5.
    /// </summary>
    public static int Range(int from, int upTo) => Random.Shared.Next(from, Math.Max(from + 1, upTo));
}

internal sealed class RunSlot<T>(Func<T> make)
{
    /// <summary>
    /// Each thread runs make on its own first read of Value.
    /// </summary>
    private readonly ThreadLocal<T> value = new(make);
    public T Value => value.Value!;
}
