namespace SableFen.Game.Config;

/// <summary>A kind of person whom zombies attack and the player must protect.</summary>
public sealed class ConfigVictimRecord
{
    public int Id;
    public string Name = "";
    public int HP;
    public float Radius;

    /// <summary>Template of the victim.</summary>
    public string Path = "";
    public int NameDisplayId;
}

/// <summary>A victim placed in a battle. Several may share the placement id that missions name.</summary>
public sealed class ConfigVictimOnMapRecord
{
    public int Id;
    public int VictimId;
    public int Rotate;
    public float PosX, PosY, PosZ;

    /// <summary>Multiplies the health of the victim's kind.</summary>
    public float HPBias;
}

public sealed class ConfigVictim() : GConfigDataTable<ConfigVictimRecord>("ConfigVictim")
{
    public ConfigVictimRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigVictimRecord.Id), id);

    public ConfigVictimRecord? GetRecordByName(string name) => records.Find(row => row.Name == name);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigVictimRecord.Id));
}

public sealed class ConfigVictimOnMap() : GConfigDataTable<ConfigVictimOnMapRecord>("ConfigVictimOnMap")
{
    public ConfigVictimOnMapRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigVictimOnMapRecord.Id), id);

    public List<ConfigVictimOnMapRecord> GetRecordByMission(int npc) => records.FindAll(row => row.Id == npc);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigVictimOnMapRecord.Id));
}
