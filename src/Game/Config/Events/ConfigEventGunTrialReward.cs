namespace SableFen.Game.Config;

/// <summary>One of the rewards that a rank of a crossbow mini event may pay.</summary>
public sealed class ConfigEventGunTrialRewardsRecord
{
    public ushort Id,
        RankId,
        RewardId;
    public int Number;
    public ushort percent;
}

public sealed class ConfigEventGunTrialReward() : GConfigDataTable<ConfigEventGunTrialRewardsRecord>("ConfigEventGunTrialReward")
{
    public List<ConfigEventGunTrialRewardsRecord> GetRecordByRank(int RandId) => records.FindAll(row => row.RankId == RandId);
}
