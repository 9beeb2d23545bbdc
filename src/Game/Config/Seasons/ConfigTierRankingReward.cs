namespace SableFen.Game.Config;

public sealed class TierRankingRewardRecord
{
    public int Tier;

    /// <summary>The season score that reaches it.</summary>
    public int DNA;

    /// <summary>Such as "gold:20|aid:2".</summary>
    public string Reward = "";
}

/// <summary>The last row is the first tier that a player reaches.</summary>
public sealed class ConfigTierRankingReward : GConfigDataTable<TierRankingRewardRecord>
{
    public TierRankingRewardRecord? GetConfigById(int tier) => FindRecordByIndex(nameof(TierRankingRewardRecord.Tier), tier);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(TierRankingRewardRecord.Tier));
}
