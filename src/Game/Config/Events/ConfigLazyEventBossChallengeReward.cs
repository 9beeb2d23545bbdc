namespace SableFen.Game.Config;

/// <summary>A rank of the boss challenge, with the score that reaches it.</summary>
public sealed class ConfigLazyEventBossChallengeRewardRecord
{
    public ushort RankId;
    public int Score;
    public ushort RewardId;
    public int Number;
}

public sealed class ConfigLazyEventBossChallengeReward()
    : GConfigDataTable<ConfigLazyEventBossChallengeRewardRecord>("ConfigLazyEventBossChallengeReward")
{
    public ConfigLazyEventBossChallengeRewardRecord? GetConfigById(int rankid) => records.Find(row => row.RankId == rankid);
}
