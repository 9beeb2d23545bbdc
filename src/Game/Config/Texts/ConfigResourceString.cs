using SableFen.Engine;

namespace SableFen.Game.Config;

/// <summary>The numbered texts.</summary>
public sealed class ConfigResourceString() : TextTable("ConfigResourceString")
{
    private readonly HashSet<int> reported = [];

    /// <summary>Nothing also when the table could not be read: a missing text must not stop a screen.</summary>
    public ResourceStringConfig? GetConfigByID(int id) => isEmpty ? null : FindRecordByIndex(nameof(ResourceStringConfig.id), id);

    /// <summary>Logs a number that the game asked for and no table has, once. Tables write 0 or -1 for "no text".</summary>
    internal void ReportMissing(int id)
    {
        if (id > 0 && isLoaded && reported.Add(id))
        {
            Log.Error($"There is no text {id}: it needs a row in {name}.");
        }
    }

    protected override void OnDataLoaded()
    {
        base.OnDataLoaded();
        RebuildIndexField<int>(nameof(ResourceStringConfig.id));
    }
}
