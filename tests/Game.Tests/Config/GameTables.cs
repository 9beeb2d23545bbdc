using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Net;
using SableFen.Game.Tests.Net;

namespace SableFen.Game.Tests.Config;

/// <summary>A run of its own for each test that asks for tables.</summary>
public class GameTables : IDisposable
{
    private readonly Run run = new(new RunSettings { Headless = true });
    private readonly Dictionary<string, string> files = [];

    protected static ConfigManager Tables => ConfigManager.instance;

    /// <summary>Puts a file, by its name without folders, in front of the game's own.</summary>
    protected void Write(string name, params string[] lines)
    {
        files[name] = string.Join('\n', lines) + "\n";
        BundleUtil.firstBundle = TestBundles.Of(files);
    }

    public void Dispose()
    {
        run.Dispose();
        GC.SuppressFinalize(this);
    }
}
