/*
 * Maps an event's id to a step count and a gun; loading builds the index on EventId that the
 * lookup then searches, so look up only after the load.
 */
namespace SableFen.Game.Config;

/// <summary>After how many steps an event gives which gun.</summary>
public sealed class ConfigGeneralEventRecord
{
    public string EventId = "";
    public int StepToGetGun,
        GunId;
}

public sealed class ConfigGeneralEvent() : GConfigDataTable<ConfigGeneralEventRecord>("ConfigGeneralEvent")
{
    public ConfigGeneralEventRecord? GetConfigGeneralEventRecord(string eventId) =>
        FindRecordByIndex(nameof(ConfigGeneralEventRecord.EventId), eventId);

    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(ConfigGeneralEventRecord.EventId));
}
