using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

/// <summary>A run of its own for each test that asks for tables, with the errors they log.</summary>
public class GameTables : IDisposable
{
    private readonly Run run = new(new RunSettings { Headless = true });

    protected static ConfigManager Tables => ConfigManager.instance;

    public void Dispose()
    {
        run.Dispose();
        GC.SuppressFinalize(this);
    }
}
