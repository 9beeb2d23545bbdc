/*
 * Finds the condition that ends a behaviour, together with its Param, by Id, using an index that
 * OnDataLoaded rebuilds once the rows are in.
 */
namespace SableFen.Game.Config;

/// <summary>A condition that ends a behaviour.</summary>
public sealed class ConfigBehaviorTriggerRecord
{
    public int Id;

    /// <summary>A <see cref="TriggerBehavior"/>.</summary>
    public int Condition;
    public float Param;
}

public sealed class ConfigBehaviorTrigger() : GConfigDataTable<ConfigBehaviorTriggerRecord>("ConfigBehaviorTrigger")
{
    public ConfigBehaviorTriggerRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigBehaviorTriggerRecord.Id), id);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigBehaviorTriggerRecord.Id));
}
