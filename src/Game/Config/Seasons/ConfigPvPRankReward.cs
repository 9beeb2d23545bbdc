namespace SableFen.Game.Config;

/// <summary>Experience and medals for finishing a PvP battle at a rank.</summary>
public sealed class ConfigPvPRankRewardRecord
{
    public int rank,
        exp,
        reward;
}

public sealed class ConfigPvPRankReward : GConfigDataTable<ConfigPvPRankRewardRecord>
{
    public ConfigPvPRankRewardRecord? GetConfigByRank(int _rank) =>
        FindRecordByIndex(nameof(ConfigPvPRankRewardRecord.rank), _rank);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigPvPRankRewardRecord.rank));
}
