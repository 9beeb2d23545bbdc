/*
 * Serves the tables of World Ops and PvP seasons, and the reward files that a season's row names.
 * A season id is looked up in the season table, the row gives a file name, and SeasonFile joins it
 * to the mode's folder and loads it through Cached. An unknown id or a row without a name gives
 * null, and no reward file is loaded.
 */
namespace SableFen.Game.Config;

public sealed partial class ConfigManager
{
    private const string WorldOpsFolder = "Config/WorldOps/",
        PvPFolder = "Config/PvP/";

    [Table("Config/WorldOps/WorldOps")]
    public ConfigWordlOps configWorldOps => Table<ConfigWordlOps>();

    [Table("Config/WorldOps/WorldOpsDifficulty")]
    public ConfigWordlOpsDifficulty configWorldOpsDifficulty => Table<ConfigWordlOpsDifficulty>();

    [Table("Config/WorldOps/WorldOpsMission")]
    public ConfigWordlOpsMission configWorldOpsMission => Table<ConfigWordlOpsMission>();

    [Table("Config/PvP/configPvP")]
    public ConfigPvP configPvP => Table<ConfigPvP>();

    [Table("Config/PvP/ConfigPvPRankReward")]
    public ConfigPvPRankReward configPvPRankReward => Table<ConfigPvPRankReward>();

    [Table("Config/ConfigLevelPvP")]
    public ConfigLevelPvP configLevelPvP => Table<ConfigLevelPvP>();

    /// <summary>A season's row names its two reward files. An unknown season has none.</summary>
    public ConfigTierRankingReward? configTierRankingReward(int worldOpsId) =>
        SeasonFile<ConfigTierRankingReward>(WorldOpsFolder, configWorldOps.GetConfigById(worldOpsId)?.TierRewardConfig);

    public ConfigGlobalRankingReward? configGlobalRankingReward(int worldOpsId) =>
        SeasonFile<ConfigGlobalRankingReward>(WorldOpsFolder, configWorldOps.GetConfigById(worldOpsId)?.GlobalRankingConfig);

    public ConfigTierRankingReward? configTierRankingReward_PvP(int pvpId) =>
        SeasonFile<ConfigTierRankingReward>(PvPFolder, configPvP.GetConfigById(pvpId)?.TierRewardConfig);

    public ConfigGlobalRankingReward? configGlobalRankingReward_PvP(int pvpId) =>
        SeasonFile<ConfigGlobalRankingReward>(PvPFolder, configPvP.GetConfigById(pvpId)?.GlobalRankingConfig);

    /// <summary>
    /// The cache key is the name in lower case without its folder: "TierA" under Config/PvP/ has
    /// the key "tiera" and the path Config/PvP/TierA. Names must therefore differ between the two
    /// folders, and UnLoadConfigsInList can drop a file by its bare name.
    /// </summary>
    private T? SeasonFile<T>(string folder, string? name)
        where T : class, IConfigDataTable, new() => name == null ? null : Cached<T>(name.ToLowerInvariant(), folder + name);
}
