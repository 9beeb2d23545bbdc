namespace SableFen.Game.Config;

/// <summary>How often gifts fly along a route, and how fast. Each alpha is how far a gift may differ either way.</summary>
public sealed class ConfigGiftRouteRecord
{
    public int index;
    public float speed,
        alphaSpeed,
        timeSpawn,
        alphaTimeSpawn;
}

public sealed class ConfigGiftRoute() : GConfigDataTable<ConfigGiftRouteRecord>("ConfigGiftRoute")
{
    /// <summary>By index; nothing when there are no rows.</summary>
    public Dictionary<int, ConfigGiftRouteRecord>? GetDicRecord()
    {
        if (records.Count == 0)
        {
            return null;
        }

        var routes = new Dictionary<int, ConfigGiftRouteRecord>();
        records.ForEach(row => routes[row.index] = row);
        return routes;
    }

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigGiftRouteRecord.index));
}
