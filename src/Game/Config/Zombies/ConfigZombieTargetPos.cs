namespace SableFen.Game.Config;

/// <summary>A named point of a battle scene. Zombies sent there aim at a random spot within the radius.</summary>
public sealed class ConfigZombieTargetPosRecord
{
    [EmptyCell(0)]
    public int Id;
    public string Name = "";

    [EmptyCell(0)]
    public float PosX,
        PosY,
        PosZ;

    [EmptyCell(1)]
    public float Radius = 1;
}

public sealed class ConfigZombieTargetPos() : GConfigDataTable<ConfigZombieTargetPosRecord>("ConfigZombieTargetPos")
{
    public ConfigZombieTargetPosRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigZombieTargetPosRecord.Id), id);

    public ConfigZombieTargetPosRecord? GetRecordByName(string name) => records.Find(row => row.Name == name);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigZombieTargetPosRecord.Id));
}
