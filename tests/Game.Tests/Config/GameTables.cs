using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

/// <summary>A run of its own for each test that asks for tables.</summary>
public class GameTables : IDisposable
{
    private readonly Run run = new(new RunSettings { Headless = true });
    private readonly Dictionary<string, string> files = [];

    public GameTables()
    {
        Tables.sources.firstBundle = files.GetValueOrDefault;
    }

    protected static ConfigManager Tables => ConfigManager.instance;

    /// <summary>Puts a file, by its name without folders, in front of the game's own.</summary>
    protected void Write(string name, params string[] lines) => files[name] = string.Join('\n', lines) + "\n";

    public void Dispose()
    {
        run.Dispose();
        GC.SuppressFinalize(this);
    }
}
