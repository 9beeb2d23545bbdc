namespace SableFen.Game.Config;

/// <summary>A spot of the exchange's picture that shows one reward.</summary>
public sealed class ConfigLazyEvent4RedempBigRewardRecord
{
    public int RewardId,
        PositionX,
        PositionY,
        ColliderSizeX,
        ColliderSizeY;
}

public sealed class ConfigLazyEvent4RedempBigReward()
    : GConfigDataTable<ConfigLazyEvent4RedempBigRewardRecord>("ConfigLazyEvent4RedempBigReward")
{
    public ConfigLazyEvent4RedempBigRewardRecord? GetRecordById(int id) => records.Find(row => row.RewardId == id);
}
