/*
 * Gathers the single-reward spots that one banner shows, each with its place and size.
 */
namespace SableFen.Game.Config;

/// <summary>A spot of a banner that shows one reward.</summary>
public sealed class ConfigLazyEvent4RedempBigRewardGunRecord
{
    public int RewardId,
        PositionX,
        PositionY,
        ColliderSizeX,
        ColliderSizeY,
        BannerId;
}

public sealed class ConfigLazyEvent4RedempBigRewardGun()
    : GConfigDataTable<ConfigLazyEvent4RedempBigRewardGunRecord>("ConfigLazyEvent4RedempBigRewardGun")
{
    /// <summary>
    /// Selects by BannerId, so the same reward may have a spot on several banners. No match gives
    /// an empty list.
    /// </summary>
    public List<ConfigLazyEvent4RedempBigRewardGunRecord> GetRecordsByBannerId(int banner) =>
        records.FindAll(row => row.BannerId == banner);
}
