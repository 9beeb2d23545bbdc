namespace SableFen.Game.Config;

/// <summary>A rank of a milestone event. Rank 1 is the highest.</summary>
public sealed class ConfigLazyEvent2ItemRequiredRecord
{
    public ushort RandId;

    /// <summary>A capital S marks the three secret ranks.</summary>
    public string RandName = "";

    /// <summary>Event tokens that reach the rank. They are not spent.</summary>
    public int ItemRequired;
}

public sealed class ConfigLazyEvent2ItemRequired()
    : GConfigDataTable<ConfigLazyEvent2ItemRequiredRecord>("ConfigLazyEvent2ItemRequired")
{
    public ConfigLazyEvent2ItemRequiredRecord? GetRecordByIndex(int RandId) => records.Find(row => row.RandId == RandId);

    public List<ConfigLazyEvent2ItemRequiredRecord> GetListRank() => records;
}
