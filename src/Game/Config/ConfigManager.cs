using System.Runtime.CompilerServices;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Config;

/// <summary>
/// The one place through which the game reaches its tables. Each accessor names its file, loads it on first use and keeps it
/// until the table is dropped by setting it to nothing.
/// </summary>
public sealed partial class ConfigManager : Singleton<ConfigManager>
{
    private readonly Dictionary<string, IConfigDataTable?> gameConfigs = [];
    private readonly Dictionary<string, IConfigDataTable> dropped = [];

    /// <summary>What the tables ask of the running game.</summary>
    public GameFacts game { get; } = new();

    /// <summary>The A/B tests under way, which choose among variants of table files.</summary>
    public List<TableCampaign> Campaigns { get; } = [];

    /// <summary>The table of the accessor with that name, or nothing.</summary>
    public T? GetConfigByName<T>(string fileName)
        where T : class, IConfigDataTable =>
        TableSource.All.TryGetValue(fileName, out var source) ? (T?)source.Accessor.GetValue(this) : null;

    /// <summary>A table that has no accessor of its own.</summary>
    public T? LoadConfig<T>(string configName, string configPath)
        where T : class, IConfigDataTable, new() => Cached<T>(configName, configPath);

    /// <summary>Drops the tables with these file names, so that their next use reads them again.</summary>
    public void UnLoadConfigsInList(IEnumerable<string> configList)
    {
        foreach (var file in configList)
        {
            Drop(file.ToLowerInvariant());
        }
    }

    /// <summary>Drops the tables whose files a bundle brings along. Its asset names end in ".txt" or the like.</summary>
    public void UnLoadConfigsInFirstBundle(IEnumerable<string> configPaths)
    {
        foreach (var path in configPaths)
        {
            var file = path[(path.LastIndexOf('/') + 1)..];
            Drop(file[..Math.Max(0, file.Length - 4)]);
        }
    }

    private T Table<T>([CallerMemberName] string accessor = "")
        where T : class, IConfigDataTable, new()
    {
        var source = TableSource.All[accessor];
        var file = source.FileFor(game.missionType());
        if (source.IsHeld && !gameConfigs.ContainsKey(file.Key))
        {
            T? table = null;
            ConfigLoader.LoadDataConfig(ref table, file.Path);
            gameConfigs[file.Key] = table;
        }

        return Cached<T>(file.Key, file.Path);
    }

    private void Store(IConfigDataTable? table, [CallerMemberName] string accessor = "")
    {
        var key = TableSource.All[accessor].FileFor(game.missionType()).Key;
        if (table is null)
        {
            Drop(key);
        }
        else
        {
            gameConfigs[key] = table;
        }
    }

    private T Cached<T>(string key, string path)
        where T : class, IConfigDataTable, new()
    {
        if (!gameConfigs.TryGetValue(key, out var table) || table is null)
        {
            table = ConfigLoader.LoadDataConfig<T>(path);
            if (dropped.Remove(key, out var earlier) && !table.isLoaded)
            {
                Log.Warning($"{path} cannot be used; the rows read before stay.");
                table = earlier;
            }

            gameConfigs[key] = table;
        }

        return (T)table;
    }

    /// <summary>A dropped table is kept as a fallback until its replacement has loaded without error.</summary>
    private void Drop(string key)
    {
        if (gameConfigs.Remove(key, out var table) && table is { isLoaded: true })
        {
            dropped[key] = table;
        }
    }
}
