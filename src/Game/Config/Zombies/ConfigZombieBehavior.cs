namespace SableFen.Game.Config;

public enum ZombieBehavior { None, Stand, Move, Attack, Teleport }

public enum EndAction { None, Escape, Disappear }

public enum TriggerBehavior { Time = 1, Behit, ReachTarget, HPZombie, HPTarget, PlayerShot }

/// <summary>One step of a zombie's scripted behaviour.</summary>
public sealed class ConfigZombieBehaviorRecord
{
    [EmptyCell(0)] public int Id;

    /// <summary>A <see cref="ZombieBehavior"/>.</summary>
    [EmptyCell(0)] public int Behavior;

    /// <summary>Names of target positions, joined by "|".</summary>
    public string Target = "";
    [EmptyCell(0)] public float Param;

    /// <summary>An <see cref="Config.EndAction"/>.</summary>
    [EmptyCell(0)] public int EndAction;

    /// <summary>Ids of the conditions that end the step, joined by ";".</summary>
    public string ChangeBehaviorTrigger = "";
}

/// <summary>A condition that ends a behaviour.</summary>
public sealed class ConfigBehaviorTriggerRecord
{
    public int Id;

    /// <summary>A <see cref="TriggerBehavior"/>.</summary>
    public int Condition;
    public float Param;
}

/// <summary>A named point of a battle scene. Zombies sent there aim at a random spot within the radius.</summary>
public sealed class ConfigZombieTargetPosRecord
{
    [EmptyCell(0)] public int Id;
    public string Name = "";
    [EmptyCell(0)] public float PosX, PosY, PosZ;
    [EmptyCell(1)] public float Radius = 1;
}

public sealed class ConfigZombieBehavior() : GConfigDataTable<ConfigZombieBehaviorRecord>("ConfigZombieBehavior")
{
    public ConfigZombieBehaviorRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigZombieBehaviorRecord.Id), id);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigZombieBehaviorRecord.Id));
}

public sealed class ConfigBehaviorTrigger() : GConfigDataTable<ConfigBehaviorTriggerRecord>("ConfigBehaviorTrigger")
{
    public ConfigBehaviorTriggerRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigBehaviorTriggerRecord.Id), id);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigBehaviorTriggerRecord.Id));
}

public sealed class ConfigZombieTargetPos() : GConfigDataTable<ConfigZombieTargetPosRecord>("ConfigZombieTargetPos")
{
    public ConfigZombieTargetPosRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigZombieTargetPosRecord.Id), id);

    public ConfigZombieTargetPosRecord? GetRecordByName(string name) => records.Find(row => row.Name == name);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigZombieTargetPosRecord.Id));
}
