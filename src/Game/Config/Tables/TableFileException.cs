namespace SableFen.Game.Config;

/// <summary>A table file that cannot be used, with each of its faults: file, line, column and what is wrong.</summary>
public sealed class TableFileException(IReadOnlyList<string> faults) : Exception(Describe(faults))
{
    private const int Shown = 20;

    public IReadOnlyList<string> Faults { get; } = faults;

    private static string Describe(IReadOnlyList<string> faults) =>
        string.Join('\n', faults.Take(Shown)) + (faults.Count > Shown ? $"\n... and {faults.Count - Shown} more" : "");
}
