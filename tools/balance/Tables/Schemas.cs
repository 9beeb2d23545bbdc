/*
 * Ties each table that the balance tool fills to a file path and a list of columns, so that
 * builders name a field here and not a path. Schema.Of finds the path through the name of a game
 * accessor, or is given it outright, and takes the columns from the record type. The fields are
 * set once, when the class is first used, and each holds one Schema object. Builders start their
 * TableText from these objects, and WorldOpsTables later finds a finished table by comparing them
 * by reference. All gathers the fields by reflection and adds the pass boards from their array.
 */
using SableFen.Game.Config;

namespace SableFen.Balance.Tables;

/// <summary>Every table that this sheet writes.</summary>
public static class Schemas
{
    /// <summary>
    /// The lambda is not run. Schema.Of reads it as an expression tree, takes the member name
    /// configItem from its body and looks that up in TableSource.All, while the compiler infers the
    /// record type from the member. The body must therefore be a bare member of game: a method call
    /// there fails the cast to MemberExpression, and the error surfaces as a
    /// TypeInitializationException at the first use of this class.
    /// </summary>
    public static readonly Schema Weapons = Schema.Of(game => game.configItem);
    public static readonly Schema GunStats = Schema.Of(game => game.configUpgradeItem);
    /// <summary>
    /// Without an accessor there is nothing to infer from, so the record type is spelled out and
    /// the path is passed as it stands. The type alone decides the columns: another record class
    /// would compile just as well and give this file the wrong ones.
    /// </summary>
    public static readonly Schema NewPlayerWeapons = Schema.Of<ItemConfig>(ConfigManager.NewPlayerWeapons);
    public static readonly Schema NewPlayerGunStats = Schema.Of<UpgradeWeaponRecord>(ConfigManager.NewPlayerGunStats);
    public static readonly Schema GunParts = Schema.Of(game => game.configGunParts);
    public static readonly Schema PassGunParts = Schema.Of(game => game.configBattlePassGun);
    public static readonly Schema GunAnimations = Schema.Of(game => game.configWeaponAnim);
    public static readonly Schema Effects = Schema.Of(game => game.configEff);
    public static readonly Schema Zombies = Schema.Of(game => game.configZombieRegion);
    public static readonly Schema Equipment = Schema.Of(game => game.configEquipment);
    public static readonly Schema Abilities = Schema.Of(game => game.configSkillSpAb);
    public static readonly Schema Regions = Schema.Of(game => game.configRegion);
    public static readonly Schema Missions = Schema.Of(game => game.configRegionMission);
    public static readonly Schema Downloads = Schema.Of(game => game.configCDNRegion);
    public static readonly Schema SpecialOps = Schema.Of(game => game.configSpecOpsDetail);
    public static readonly Schema Battles = Schema.Of(game => game.ConfigBattleCampaign);
    public static readonly Schema Waves = Schema.Of(game => game.configMissionRegion);
    public static readonly Schema Goals = Schema.Of(game => game.configChallengeMission);
    public static readonly Schema Positions = Schema.Of(game => game.configPosition);
    public static readonly Schema StandPoints = Schema.Of(game => game.configPlayerPos);
    public static readonly Schema Moves = Schema.Of(game => game.configPlayerMoving);
    public static readonly Schema Headings = Schema.Of(game => game.configSwitchDirection);
    public static readonly Schema Views = Schema.Of(game => game.configSceneRotate);
    public static readonly Schema Props = Schema.Of(game => game.configEnvironmentPosition);
    public static readonly Schema Fog = Schema.Of(game => game.configRegionMissionFog);
    public static readonly Schema Victims = Schema.Of(game => game.configVictim);
    public static readonly Schema InfoCards = Schema.Of(game => game.configInfoZB);
    /// <summary>
    /// ScriptTables fills this table together with Triggers and TargetPositions, because a
    /// behaviour row refers to the ids of the one and the names of the other.
    /// </summary>
    public static readonly Schema Behaviors = Schema.Of(game => game.configZombieBehavior);
    public static readonly Schema Triggers = Schema.Of(game => game.configBehaviorTrigger);
    public static readonly Schema TargetPositions = Schema.Of(game => game.configZombieTargetPos);
    public static readonly Schema VictimPlaces = Schema.Of(game => game.configVictimOnMap);
    public static readonly Schema Levels = Schema.Of(game => game.configLevelUp);
    public static readonly Schema Energy = Schema.Of(game => game.configAP);
    public static readonly Schema HeadShotMoney = Schema.Of(game => game.configMoneyHeadShot);
    public static readonly Schema Armours = Schema.Of(game => game.configPlayerArmor);
    public static readonly Schema ArmourLevels = Schema.Of(game => game.configUpgradeArmor);
    public static readonly Schema OpenZombies = Schema.Of(game => game.configZombie);
    public static readonly Schema OpenBattles = Schema.Of(game => game.configBattle);
    public static readonly Schema TrialBattles = Schema.Of(game => game.configGunTrainBattle);
    public static readonly Schema ChallengeBattles = Schema.Of(game => game.configBattleChallengeMode);
    public static readonly Schema SniperBattles = Schema.Of(game => game.configBattleSniper);
    public static readonly Schema OpenWaves = Schema.Of(game => game.configMission);
    /// <summary>
    /// SideModeTables puts open battles and gun trials in here together. Open battles count up from
    /// 1 and a trial's waves have 100 plus the gun's id, so gun 17 has 117; the count of open
    /// battles must stay below the trial ids.
    /// </summary>
    public static readonly Schema TimedWaves = Schema.Of(game => game.configMissionV2);
    public static readonly Schema SniperWaves = Schema.Of(game => game.configMissionSniper);
    public static readonly Schema EndlessWaves = Schema.Of(game => game.configEndlessMission);
    public static readonly Schema SweepWaves = Schema.Of(game => game.configARMission);
    public static readonly Schema EndlessHealth = Schema.Of(game => game.configEndlessMissionBiasHealth);
    public static readonly Schema SweepHealth = Schema.Of(game => game.configARMissionBiasHealth);
    public static readonly Schema TrialSpans = Schema.Of(game => game.configGunTrainMission);
    public static readonly Schema TrialsOfGuns = Schema.Of(game => game.configGunTrainMissionDetail);
    public static readonly Schema FirstReel = Schema.Of(game => game.configEndlessRewardRandom);
    public static readonly Schema LaterReel = Schema.Of(game => game.configEndlessRewardRandomOpt2);
    public static readonly Schema Challenges = Schema.Of(game => game.configChallengeMode);

    public static readonly Schema Targets = Schema.Of(game => game.configCrossbowObject);
    public static readonly Schema TargetTrials = Schema.Of(game => game.configBattleCrossbowTrialTarget);
    public static readonly Schema TargetsOfTrials = Schema.Of(game => game.configMissionCrossbowTrialTarget);
    public static readonly Schema BullseyeTrials = Schema.Of(game => game.configBattleCrossbowTrialBullseye);
    public static readonly Schema BullseyesOfTrials = Schema.Of(game => game.configMissionCrossbowTrialBullseye);
    public static readonly Schema CrossbowBattles = Schema.Of(game => game.configBattleCrossbowTrialZombie);
    public static readonly Schema CrossbowWaves = Schema.Of(game => game.configMissionCrossbowTrialZombie);

    public static readonly Schema Gears = Schema.Of(game => game.configGear);
    public static readonly Schema GearLevels = Schema.Of(game => game.configGearUpgrade);
    public static readonly Schema DamageLimits = Schema.Of(game => game.configDamageLimitByGear);

    public static readonly Schema SeasonDifficulties = Schema.Of(game => game.configWorldOpsDifficulty);
    public static readonly Schema SeasonMissions = Schema.Of(game => game.configWorldOpsMission);
    public static readonly Schema SeasonBattles = Schema.Of(game => game.ConfigBattleWorldOps);
    /// <summary>
    /// Shares its accessor, and so its columns, with Waves; only the mission type leads FileFor to
    /// the file of World Ops. The argument defaults to Main, so without it this would be a second
    /// Schema for the campaign's path.
    /// </summary>
    public static readonly Schema SeasonWaves = Schema.Of(game => game.configMissionRegion, RegionMissionType.WorldOps);
    public static readonly Schema SeasonZombies = Schema.Of(game => game.configZombieRegion, RegionMissionType.WorldOps);
    /// <summary>
    /// From here to SeasonTargetPositions the tables have no rows of their own. WorldOpsTables
    /// pairs each with its campaign counterpart and hands on the finished rows under this schema,
    /// so another such table needs a pair there as well as a field here.
    /// </summary>
    public static readonly Schema SeasonStandPoints = Schema.Of(game => game.configPlayerPos, RegionMissionType.WorldOps);
    public static readonly Schema SeasonProps = Schema.Of(game => game.configEnvironmentPosition, RegionMissionType.WorldOps);
    public static readonly Schema SeasonGoals = Schema.Of(game => game.configChallengeMission, RegionMissionType.WorldOps);
    public static readonly Schema SeasonVictims = Schema.Of(game => game.configVictim, RegionMissionType.WorldOps);
    public static readonly Schema SeasonVictimPlaces = Schema.Of(game => game.configVictimOnMap, RegionMissionType.WorldOps);
    public static readonly Schema SeasonBehaviors = Schema.Of(game => game.configZombieBehavior, RegionMissionType.WorldOps);
    public static readonly Schema SeasonTriggers = Schema.Of(game => game.configBehaviorTrigger, RegionMissionType.WorldOps);
    public static readonly Schema SeasonTargetPositions = Schema.Of(
        game => game.configZombieTargetPos,
        RegionMissionType.WorldOps
    );

    /// <summary>
    /// ConvertAll keeps the order of Passes.All, so a board has the same index as its pass. The
    /// boards share one record type and differ only in path.
    /// </summary>
    public static readonly Schema[] PassBoards = Array.ConvertAll(Design.Passes.All, pass =>
        Schema.Of<ConfigLazyEvent4BattlePassRecord>(pass.File)
    );

    /// <summary>Beside the game's tables: every English text that the tables above name.</summary>
    public static readonly Schema Texts = Schema.Own<SheetText>("texts");

    /// <summary>
    /// A new public field of type Schema joins by itself; a private one is missed, as GetFields
    /// returns public fields only. OfType drops PassBoards, which is an array and not a Schema,
    /// hence the Concat; another array would need its own. Texts is included, and IsOwn tells it
    /// from the game's files. Reflection promises no order, so callers should not rely on one.
    /// </summary>
    public static IEnumerable<Schema> All =>
        typeof(Schemas).GetFields().Select(table => table.GetValue(null)).OfType<Schema>().Concat(PassBoards);
}
