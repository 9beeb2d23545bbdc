/*
 * Collects the rewards that belong to one milestone rank, which may have several rows.
 */
namespace SableFen.Game.Config;

/// <summary>One of the rewards of a milestone rank.</summary>
public sealed class ConfigLazyEvent2RewardsRecord
{
    public ushort Id,
        RankId;
    public int RewardId,
        Number;
}

public sealed class ConfigLazyEvent2Reward() : GConfigDataTable<ConfigLazyEvent2RewardsRecord>("ConfigLazyEvent2Reward")
{
    /// <summary>
    /// The rows keep the table's order, and a rank without rewards gives an empty list, not null.
    /// </summary>
    public List<ConfigLazyEvent2RewardsRecord> GetRecordByRank(int RandId) => records.FindAll(row => row.RankId == RandId);
}
