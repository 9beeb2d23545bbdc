namespace SableFen.Game.Config;

/// <summary>What all quests of a week bring together. There are two rows for each week of the pass, which so says how long it is.</summary>
public sealed class ConfigLazyEvent4QuestWeeklyRewardRecord
{
    public int Week;

    /// <summary>1 for everybody, 2 for owners of the pass.</summary>
    public int Type;
    public int RewardId,
        Amount;
}

public sealed class ConfigLazyEvent4QuestWeeklyReward()
    : GConfigDataTable<ConfigLazyEvent4QuestWeeklyRewardRecord>("ConfigLazyEvent4QuestWeeklyReward")
{
    public ConfigLazyEvent4QuestWeeklyRewardRecord? GetRecordByIndex(int week, int type) =>
        records.Find(row => row.Week == week && row.Type == type);
}
