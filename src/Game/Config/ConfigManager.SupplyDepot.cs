/*
 * Reaches the spin machine's items, bonus rules and free times through Table, which loads a file
 * on first use and keeps it under its key.
 */
namespace SableFen.Game.Config;

/// <summary>The supply depot's spin machine.</summary>
public sealed partial class ConfigManager
{
    /// <summary>
    /// The key drops the final s of the file name.
    /// </summary>
    [Table("Config/TimingGift/TimingGiftItems", Key = "TimingGiftItem")]
    public ConfigTimingGiftItem configTGItem => Table<ConfigTimingGiftItem>();

    [Table("Config/TimingGift/TimingGiftBonusRule", Key = "ConfigTimingGiftBonusRule")]
    public ConfigTimingGiftBonusRule configTGBonusRule => Table<ConfigTimingGiftBonusRule>();

    [Table("Config/TimingGift/TimingGiftFreeTime")]
    public ConfigTimingGiftFreeTime configTGFreeTime => Table<ConfigTimingGiftFreeTime>();
}
