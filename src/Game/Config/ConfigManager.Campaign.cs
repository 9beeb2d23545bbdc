/*
 * Gives access to the tables of the regions, their missions, fog and special operations, and of
 * the icons on the region screens and the world map. Each property is read-only and names its file
 * in its attribute.
 */
namespace SableFen.Game.Config;

public sealed partial class ConfigManager
{
    /// <summary>
    /// The suffix belongs to the file name. When ConfigLoader picks a variant for test group "B",
    /// this path becomes "Config/Regions/ConfigRegions_5.6_B".
    /// </summary>
    [Table("Config/Regions/ConfigRegions_5.6")]
    public ConfigRegion configRegion => Table<ConfigRegion>();

    [Table("Config/Regions/configregionmission_5_11")]
    public ConfigRegionMission configRegionMission => Table<ConfigRegionMission>();

    [Table("Config/Regions/configregionmissionfog")]
    public ConfigRegionMissionFog configRegionMissionFog => Table<ConfigRegionMissionFog>();

    [Table("Config/Regions/ConfigSpecOps_5.7")]
    public ConfigSpecOpsDetail configSpecOpsDetail => Table<ConfigSpecOpsDetail>();

    [Table("Config/Regions/ConfigCDNRegions")]
    public ConfigCDNRegion configCDNRegion => Table<ConfigCDNRegion>();

    [Table("Config/RegionMap/ConfigRegionMap_5.15")]
    public ConfigRegionMap configRegionMap => Table<ConfigRegionMap>();

    /// <summary>
    /// Holds the styles for configRegionMap: the iconId of a row there is the type to look up here.
    /// </summary>
    [Table("Config/RegionMap/ConfigMapIcon_5.15")]
    public ConfigMapIcon configMapIcon => Table<ConfigMapIcon>();

    [Table("Config/Map/ConfigIconOnMapUI")]
    public ConfigIconOnMapUI configIconOnMapUI => Table<ConfigIconOnMapUI>();

    [Table("Config/Map/ConfigBossOnMapByLevel")]
    public ConfigBossOnMapByLevel configBossOnMapByLevel => Table<ConfigBossOnMapByLevel>();

    [Table("Config/Map/ConfigDefaultIcon")]
    public ConfigDefaultIcon configDefaultIcon => Table<ConfigDefaultIcon>();

    [Table("Config/Map/ConfigChallengeMission", WorldOps = "Config/WorldOps/ConfigChallengeMissionWO")]
    public ConfigChallengeMission configChallengeMission => Table<ConfigChallengeMission>();
}
