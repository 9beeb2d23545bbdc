namespace SableFen.Game.Config;

/// <summary>A victim placed in a battle. Several may share the placement id that missions name.</summary>
public sealed class ConfigVictimOnMapRecord
{
    public int Id;
    public int VictimId;
    public int Rotate;
    public float PosX,
        PosY,
        PosZ;

    /// <summary>Multiplies the health of the victim's kind.</summary>
    public float HPBias;
}

public sealed class ConfigVictimOnMap() : GConfigDataTable<ConfigVictimOnMapRecord>("ConfigVictimOnMap")
{
    public ConfigVictimOnMapRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigVictimOnMapRecord.Id), id);

    public List<ConfigVictimOnMapRecord> GetRecordByMission(int npc) => records.FindAll(row => row.Id == npc);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigVictimOnMapRecord.Id));
}
