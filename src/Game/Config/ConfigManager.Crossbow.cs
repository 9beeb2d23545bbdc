/*
 * Gives access to the missions, objects, scores and rewards of the crossbow trials, and to the
 * reward tables of the gun trial event. The target and bullseye missions share one type and differ
 * by file. The zombie trial's missions and the battles of the three trials are further properties
 * of this class, such as configMissionCrossbowTrialZombie, so a trial needs tables from both
 * groups.
 */
namespace SableFen.Game.Config;

/// <summary>The crossbow mini events. Their bundle may bring all of these anew.</summary>
public sealed partial class ConfigManager
{
    [Table("Config/CroosbowMission/ConfigMissionCrossbowTrialTarget")]
    public ConfigCrossbowMission configMissionCrossbowTrialTarget => Table<ConfigCrossbowMission>();

    /// <summary>
    /// Same type as configMissionCrossbowTrialTarget, so a mix-up of the two still compiles.
    /// </summary>
    [Table("Config/CroosbowMission/ConfigMissionCrossbowTrialBullseye")]
    public ConfigCrossbowMission configMissionCrossbowTrialBullseye => Table<ConfigCrossbowMission>();

    [Table("Config/CroosbowMission/CrossbowObject")]
    public ConfigCrossbowObject configCrossbowObject => Table<ConfigCrossbowObject>();

    [Table("Config/CroosbowMission/CrossbowZombieScore")]
    public ConfigCrossbowZombieScore configCrossbowZombieScore => Table<ConfigCrossbowZombieScore>();

    [Table("Config/CroosbowMission/CrossbowBullseyeRewardInfo")]
    public CrossbowBullseyeRewardInfo configCrossbowBullseyeRewardInfo => Table<CrossbowBullseyeRewardInfo>();

    [Table("Config/CroosbowMission/ConfigForm3GachaBox")]
    public ConfigForm3GachaBox configForm3GachaBox => Table<ConfigForm3GachaBox>();

    [Table("Config/CroosbowMission/ConfigForm3GachaReward")]
    public ConfigForm3GachaReward configForm3GachaReward => Table<ConfigForm3GachaReward>();

    [Table("Config/CroosbowMission/EventGunTrialReward")]
    public ConfigEventGunTrialReward configEventGunTrialReward => Table<ConfigEventGunTrialReward>();

    /// <summary>
    /// The rows come from the file EventGunTrialRand, a name that differs from both the property
    /// and the type.
    /// </summary>
    [Table("Config/CroosbowMission/EventGunTrialRand")]
    public ConfigEventGunTrialItemRequired configEventGunTrialItemRequired => Table<ConfigEventGunTrialItemRequired>();
}
