namespace SableFen.Game.Config;

/// <summary>A kind of target, and the points for it.</summary>
public sealed class ConfigCrossbowObjectRecord
{
    public int ObjectId;

    /// <summary>Its template in "Prefab/Item/".</summary>
    public string ObjectName = "";
    public int Score;
    public string spritename = "";
}

public sealed class ConfigCrossbowObject() : GConfigDataTable<ConfigCrossbowObjectRecord>("ConfigCrossbowObject")
{
    public ConfigCrossbowObjectRecord? GetRecordsById(int id) => records.Find(row => row.ObjectId == id);
}
