/*
 * Gives access to the tables of battles, missions and the rewards that go with them. Many
 * properties share a type such as ConfigBattle or ConfigMission and differ in the file that their
 * attribute names, so the compiler cannot tell when a caller takes the table of the wrong mode.
 * For regions and season modes configBattleRegion makes the choice from the mission type. The gift
 * route fields are plain slots and stay null until they are assigned.
 */
using System.Diagnostics.CodeAnalysis;

namespace SableFen.Game.Config;

public sealed partial class ConfigManager
{
    /// <summary>Battles of the map's own points, of endless and of AR.</summary>
    [AllowNull, Table("Config/Map/ConfigBattleUpBurningTown")]
    public ConfigBattle configBattle
    {
        get => Table<ConfigBattle>();
        // AllowNull lets a caller assign null although reads are declared as never null. The value
        // goes through Store, not into a field of this property.
        set => Store(value);
    }

    [Table("Config/Map/ConfigBattleSniper")]
    public ConfigBattle configBattleSniper => Table<ConfigBattle>();

    [Table("Config/Map/ConfigBattleChallengeMode")]
    public ConfigBattle configBattleChallengeMode => Table<ConfigBattle>();

    /// <summary>
    /// The three crossbow trials have a battle file each but one type, so take the battle table and
    /// the mission table of the same trial.
    /// </summary>
    [Table("Config/CroosbowMission/ConfigBattleCrossbowTrialTarget")]
    public ConfigBattle configBattleCrossbowTrialTarget => Table<ConfigBattle>();

    [Table("Config/CroosbowMission/ConfigBattleCrossbowTrialZombie")]
    public ConfigBattle configBattleCrossbowTrialZombie => Table<ConfigBattle>();

    [Table("Config/CroosbowMission/ConfigBattleCrossbowTrialBullseye")]
    public ConfigBattle configBattleCrossbowTrialBullseye => Table<ConfigBattle>();

    /// <summary>
    /// Chosen by configBattleRegion for RegionMissionType.PvP.
    /// </summary>
    [Table("Config/PvP/ConfigBattlePvP")]
    public ConfigBattle configBattlePvP => Table<ConfigBattle>();

    [Table("Config/WorldOps/ConfigBattleWO")]
    public ConfigBattle ConfigBattleWorldOps => Table<ConfigBattle>();

    /// <summary>
    /// configBattleRegion returns this table for a mission type other than PvP and WorldOps, so a
    /// newly added season mode reads these battles until it gets an arm of its own there.
    /// </summary>
    [Table("Config/Regions/ConfigBattleRegion_5.13")]
    public ConfigBattle ConfigBattleCampaign => Table<ConfigBattle>();

    [Table("Config/Map/ConfigBattleGunTrial")]
    public ConfigGunTrainBattle configGunTrainBattle => Table<ConfigGunTrainBattle>();

    [Table("Config/Quest/ConfigGunTrainMission")]
    public ConfigGunTrainMission configGunTrainMission => Table<ConfigGunTrainMission>();

    [Table("Config/Quest/ConfigGunTrainMissionDetail")]
    public ConfigGunTrainMissionDetail configGunTrainMissionDetail => Table<ConfigGunTrainMissionDetail>();

    /// <summary>
    /// The zombie trial's missions are a ConfigMission, while those of the target and bullseye
    /// trials are a ConfigCrossbowMission, so code written for one cannot simply be handed the
    /// other.
    /// </summary>
    [Table("Config/CroosbowMission/ConfigMissionCrossbowTrialZombie")]
    public ConfigMission configMissionCrossbowTrialZombie => Table<ConfigMission>();

    [Table("Config/Map/ConfigMission")]
    public ConfigMission configMission => Table<ConfigMission>();

    /// <summary>
    /// A table of its own beside configMission, with the same type; a mission id has to be looked
    /// up in the table it came from.
    /// </summary>
    [Table("Config/Map/ConfigMission2")]
    public ConfigMission configMissionV2 => Table<ConfigMission>();

    [Table("Config/Map/ConfigMissionSniper")]
    public ConfigMission configMissionSniper => Table<ConfigMission>();

    [Table("Config/Map/ConfigMissionEndless")]
    public ConfigMission configEndlessMission => Table<ConfigMission>();

    [Table("Config/Map/ConfigMissionAR")]
    public ConfigMission configARMission => Table<ConfigMission>();

    /// <summary>
    /// One property covers both the regions and WorldOps through the second path. The battles
    /// differ: there each mode has its own property, and configBattleRegion picks one.
    /// </summary>
    [Table("Config/Regions/ConfigMissionRegion_5.13", WorldOps = "Config/WorldOps/ConfigMissionWO")]
    public ConfigMission configMissionRegion => Table<ConfigMission>();

    [AllowNull, Table("Config/Map/ConfigMissionEndlessBiasHealth")]
    public ConfigMissionEndlessBiasHealth configEndlessMissionBiasHealth
    {
        get => Table<ConfigMissionEndlessBiasHealth>();
        set => Store(value);
    }

    [Table("Config/Map/ConfigMissionARBiasHealth")]
    public ConfigMissionARBiasHealth configARMissionBiasHealth => Table<ConfigMissionARBiasHealth>();

    [Table("Config/Map/ConfigLuckyMissionGift")]
    public ConfigLuckyMissionGift configLuckyMissionGift => Table<ConfigLuckyMissionGift>();

    [AllowNull, Table("Config/Map/ConfigMissionEndlessReward")]
    public ConfigEndlessReward configEndlessReward
    {
        get => Table<ConfigEndlessReward>();
        set => Store(value);
    }

    /// <summary>The box of a bonus wave reached for the first time, and of one reached before.</summary>
    [Table("Config/Map/ConfigMissionEndlessRewardRandom")]
    public ConfigEndlessRewardRandom configEndlessRewardRandom => Table<ConfigEndlessRewardRandom>();

    /// <summary>
    /// Same type as configEndlessRewardRandom but its own file, so the two cases can give different
    /// boxes.
    /// </summary>
    [Table("Config/Map/ConfigMissionEndlessRewardRandomOpt2")]
    public ConfigEndlessRewardRandom configEndlessRewardRandomOpt2 => Table<ConfigEndlessRewardRandom>();

    [Table("Config/Map/ConfigChallengeMode")]
    public ConfigChallengeMode configChallengeMode => Table<ConfigChallengeMode>();

    /// <summary>For a place with routes along which gifts fly; no file comes with the game, so whoever adds the routes sets these.</summary>
    public ConfigGiftRoute? configGiftRoute;
    /// <summary>
    /// Null until assigned, as configGiftRoute is, and the two are set separately, so check both
    /// before use.
    /// </summary>
    public ConfigGiftRouteReward? configGiftRouteReward;

    [Table("Config/Map/ConfigGiftReward")]
    public ConfigGiftReward configGiftReward => Table<ConfigGiftReward>();

    [Table("Config/ConfigCombo")]
    public ConfigCombo configCombo => Table<ConfigCombo>();

    [Table("Config/ConfigMoneyHeadShot")]
    public ConfigMoneyHeadShot configMoneyHeadShot => Table<ConfigMoneyHeadShot>();

    [Table("Config/ConfigLoadingTip")]
    public ConfigLoadingTip configLoadingTip => Table<ConfigLoadingTip>();

    /// <summary>Battles of the regions, or of the season mode that the mission belongs to.</summary>
    public ConfigBattle configBattleRegion(RegionMissionType missionType) =>
        missionType switch
        {
            RegionMissionType.PvP => configBattlePvP,
            RegionMissionType.WorldOps => ConfigBattleWorldOps,
            _ => ConfigBattleCampaign,
        };
}
