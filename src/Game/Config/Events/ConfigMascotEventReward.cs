/*
 * Finds one mascot tier by number or hands out the whole board.
 */
namespace SableFen.Game.Config;

/// <summary>A tier of the mascot event.</summary>
public sealed class ConfigMascotEventRewardRecord
{
    public ushort Tier;
    public int Coin,
        RewardId,
        Amount,
        RareColor;
}

public sealed class ConfigMascotEventReward() : GConfigDataTable<ConfigMascotEventRewardRecord>("ConfigMascotEventReward")
{
    public ConfigMascotEventRewardRecord? GetRecordByTier(int tier) => records.Find(row => row.Tier == tier);

    /// <summary>
    /// Rows come in the order the table holds them, without sorting by tier here. The list is the
    /// table's own, so callers should not change it.
    /// </summary>
    public List<ConfigMascotEventRewardRecord> GetBoard() => records;
}
