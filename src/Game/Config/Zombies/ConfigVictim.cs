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

public sealed class ConfigVictim() : GConfigDataTable<ConfigVictimRecord>("ConfigVictim")
{
    public ConfigVictimRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigVictimRecord.Id), id);

    public ConfigVictimRecord? GetRecordByName(string name) => records.Find(row => row.Name == name);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigVictimRecord.Id));
}
