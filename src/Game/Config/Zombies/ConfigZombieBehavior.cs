namespace SableFen.Game.Config;

/// <summary>One step of a zombie's scripted behaviour.</summary>
public sealed class ConfigZombieBehaviorRecord
{
    [EmptyCell(0)]
    public int Id;

    /// <summary>A <see cref="ZombieBehavior"/>.</summary>
    [EmptyCell(0)]
    public int Behavior;

    /// <summary>Names of target positions, joined by "|".</summary>
    public string Target = "";

    [EmptyCell(0)]
    public float Param;

    /// <summary>An <see cref="Config.EndAction"/>.</summary>
    [EmptyCell(0)]
    public int EndAction;

    /// <summary>Ids of the conditions that end the step, joined by ";".</summary>
    public string ChangeBehaviorTrigger = "";
}

public sealed class ConfigZombieBehavior() : GConfigDataTable<ConfigZombieBehaviorRecord>("ConfigZombieBehavior")
{
    public ConfigZombieBehaviorRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigZombieBehaviorRecord.Id), id);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigZombieBehaviorRecord.Id));
}
