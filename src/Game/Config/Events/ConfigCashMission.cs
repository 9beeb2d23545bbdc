namespace SableFen.Game.Config;

/// <summary>What a mission pays beside its own reward.</summary>
public sealed class ConfigCashMissionRecord
{
    public string id = "";
    public int rewardcash,
        rewardgold;
}

public sealed class ConfigCashMission() : GConfigDataTable<ConfigCashMissionRecord>("ConfigCashMission")
{
    public ConfigCashMissionRecord? GetConfigById(string id) => records.Find(row => row.id == id);
}
