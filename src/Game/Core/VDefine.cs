/*
 * Fixed numbers, switches and asset paths are kept here as plain data, with no method to compute
 * or check them. Compile-time constants are copied into the code that uses them, so after a change
 * each assembly that reads them must be rebuilt. The static readonly switches and the gun array
 * are instead set once, when the class is initialised, and read at run time. Limits that must be
 * replaceable during a run live in the other half of this partial class, behind ref properties;
 * nothing here can be reassigned.
 */
namespace SableFen.Game.Core;

/// <summary>Numbers and paths that the whole game shares.</summary>
public static partial class VDefine
{
    /// <summary>
    /// The hat and shield paths end in a slash and are only prefixes: a prefab name must be
    /// appended. The equipment paths after them already name a whole prefab.
    /// </summary>
    public const string Hat_Equip_Path = "Prefab/Equipment/Hat/";
    public const string Shield_Equip_Path = "Prefab/Equipment/Shield/";
    public const string Pumpkin_Equip_Path = "Prefab/Equipment/Pumpkin/Zombie_pumpkin_001";
    public const string Event_Hat_Equip_Path_1 = "Prefab/Equipment/Anniversary/Laurel_Wreath_001";
    public const string Event_Hat_Equip_Path_2 = "Prefab/Equipment/Anniversary/Laurel_Wreath_001";
    public const string Event_Hand_Equip_Path_1 = "Prefab/Equipment/HandEquip/Hammer_001";
    public const string Event_Hand_Equip_Path_2 = "Prefab/Equipment/HandEquip/Spanner_001";
    public const string Event_Equip_Template_Path = "Prefab/Equipment/Event/Event_Equip_Template";
    public const string Event_Head_Template_Path = "Prefab/Equipment/Event/Event_Head_Template";
    public const int MAX_ZOMBIE = 15;
    /// <summary>
    /// With both ends counted, the range 1000 to 1009 holds ten ids.
    /// </summary>
    public const int MIN_IDMISSION_DAILY_BONUS = 1000;
    public const int MAX_IDMISSION_DAILY_BONUS = 1009;
    public const int defaultLanguage = 1;
    /// <summary>
    /// Separate from the assignable MAX_DAILY_MISSION_SHOW: replacing that one leaves this at 1.
    /// </summary>
    public const int MAX_DAILY_MISSION_SHOW_DISABLE = 1;
    public const int TIME_FREE_CASH_SECTION = 10;
    public const float RATIO_FORCE_DIFF = 0.7f;
    public const int BPN_CODE_1 = 0;
    public const string BPN_CODE_NAME_1 = "bpn_1";
    public const int MAX_ADS_WORLDMAP_LIMIT_INTIME_PAY_USER = 2;
    public const int MAX_ADS_WORLDMAP_LIMIT_INTIME_FREE_USER = 7;
    public const int MAX_ADS_WORLDMAP_IN_TIME = 7;
    public const int CUR_MISSION_PASS_VIDEO_ADS = 2;
    public const int NUMBER_MISION_SHOW_ADS_1 = 2;
    public const int NUMBER_MISION_SHOW_ADS_2 = 3;
    /// <summary>
    /// The assignable limit is spelled ENLESS and starts at 6; this one is a different member and
    /// stays 1.
    /// </summary>
    public const int MIN_LEVEL_UNLOCK_ENDLESS_MISSION_DISABLE = 1;

    /// <summary>Achievements of the games service.</summary>
    public const string PATH_OF_GLORY_1 = "path_of_glory_1",
        PATH_OF_GLORY_2 = "path_of_glory_2",
        PATH_OF_GLORY_3 = "path_of_glory_3",
        PATH_OF_GLORY_4 = "path_of_glory_4",
        PATH_OF_GLORY_5 = "path_of_glory_5";
    public static readonly bool UNLIMIT_TIME_OF_PLAY_ENDLESS = true;
    /// <summary>
    /// False, because a static bool without an initializer keeps its default.
    /// </summary>
    public static readonly bool UNLIMIT_GOLD_REWARD;
    public static readonly bool REFRESH_REWARD_BY_NEW_DAY = true;
    public const int NUM_OF_TIMES_PLAY_ENDLESS_PER_DAY = 1;
    public const int NUM_OF_TIMES_REVIVE_ENDLESS = 1;
    public const int NUM_OF_DAYS_REFRESH_ENDLESS_REWARD = 7;
    /// <summary>
    /// Counted in hours, while the constant above counts days: 7 there is 168 hours, against 1
    /// here.
    /// </summary>
    public const int NUM_OF_HOURS_REFRESH_ENDLESS_REWARD_FOR_CHEAT = 1;
    public const int NUM_OF_ENDLESS_WAVE = 45;
    public const float ENDLESS_WAVE_BIAS_HEALTH_MULTI = 0.5f;
    public const float RATE_OF_RANGE_ZOMBIE_TARGET_NORMAL = 0.7f;
    public const float RATE_OF_RANGE_ZOMBIE_TARGET_ENDLESS = 0.5f;
    public const int MIN_LEVEL_UNLOCK_AR_MISSION = 6;
    public const int MIN_LEVEL_UNLOCK_AR_MISSION_DISABLE = 1;
    public static readonly bool UNLIMIT_TIME_OF_PLAY_AR = true;
    /// <summary>
    /// Also false by default, unlike the switches on either side of it.
    /// </summary>
    public static readonly bool UNLIMIT_GOLD_REWARD_AR;
    public static readonly bool REFRESH_REWARD_BY_NEW_DAY_AR = true;
    public const int NUM_OF_TIMES_PLAY_AR_PER_DAY = 1;
    public const int NUM_OF_TIMES_REVIVE_AR = 1;
    public const int NUM_OF_DAYS_REFRESH_AR_REWARD = 7;
    public const int NUM_OF_HOURS_REFRESH_AR_REWARD_FOR_CHEAT = 1;
    public const int NUM_OF_AR_WAVE = 20;
    public const float AR_WAVE_BIAS_HEALTH_MULTI = 0.5f;
    public const float RATE_OF_RANGE_ZOMBIE_TARGET_AR = 0.5f;
    public const int LENGHT_RAYCAST_NORMAL = 65;
    public const int LENGHT_RAYCAST_ENDLESS = 100;
    public const int LENGHT_RAYCAST_SNIPER = 250;
    public const int MAX_SCENE_UNLOCK = 7;
    public static readonly bool USE_CUSTOM_PLAYER_POSITION = true;
    /// <summary>
    /// The order is not numeric: index 0 gives 2 and index 1 gives 1. The fifteen entries cover 1
    /// to 16 without 6, so a position cannot be turned into an entry by adding one. Readonly
    /// protects only the reference; writing to an element would change it for all readers.
    /// </summary>
    public static readonly int[] GunChallengModeUnlocked = [2, 1, 9, 4, 3, 7, 10, 5, 15, 11, 14, 8, 13, 12, 16];
    public const int CUR_MISSION_PASS_RECOMMEND_MISSION = 85;
    public const int NUM_MISSION_WIN_FOR_TRIGGER_RECOMMEND = 2;
    public const int LEVEL_UNLOCK_TUTORIAL_INVITEFRIEND = 3;
    public const int LEVEL_UNLOCK_TUTORIAL_SNIPER = 4;
    public const int LEVEL_UNLOCK_POPUP_REMINDFB = 4;
    public const int MAXIMUM_ASKING_POPUP_REMINDFB = 3;
    public const int MIN_LEVEL_UNLOCK_SNIPER_MISSION_DISABLE = 7;
    public const int NUM_LOOT_BOX_SLOTS = 3;
    public const int AP_CELL_WIDTH = 8;
    public const int AP_MAX_SHOW = 18;
    public const int HEAD_KILL_CASH = 10;
    public const int MULTI_KILL_CASH = 10;
    /// <summary>
    /// False by default, for want of an initializer.
    /// </summary>
    public static readonly bool UNLIMIT_RAGE_TIME;
    public const float HEAD_KILL_RAGE_BONUS = 0.1f;
    public const int REGION_UNLOCK_RAGE = 2;
    public const int MAX_TIME_TO_RENAME_WO_ALIAS = 1;
    public const int MISSION_UNLOCK_SUPPLY_DEPOT = 5;
    public const int REGION_UNLOCK_WORLD_QUESTS = 1;
    public const int MISSION_UNLOCK_WORLD_QUESTS = 10;
    public const int REGION_UNLOCK_PVP = 1;
    public const int MISSION_UNLOCK_PVP = 1;
    public const int PVP_DEFAULT_PAIN_POINT = 100;
    public const int REGION_UNLOCK_PIGGY_BANK = 1;
    public const int MISSION_UNLOCK_PIGGY_BANK = 8;
    public const int REGION_UNLOCK_BATTLEPASS = 1;
    public const int MISSION_UNLOCK_BATTLEPASS = 6;
    public const int REGION_UNLOCK_POCKET_GOLD = 1;
    public const int MISSION_UNLOCK_POCKET_GOLD = 7;
    /// <summary>
    /// A whole percentage, whereas rates such as RATE_OF_RANGE_ZOMBIE_TARGET_NORMAL are fractions:
    /// 90 here corresponds to 0.9 there.
    /// </summary>
    public const int PERCENT_BATTLE_BOX_VISIBLE = 90;
    public const int TIME_TO_DELAY_RESPAWN_BATTLE_BOX = 45;
}

/// <summary>Turns of the challenges.</summary>
public static class ChallengeMode
{
    /// <summary>
    /// In hours: at one turn per 8 hours, a full day brings 24 / 8 = 3 turns.
    /// </summary>
    public const int TIME_BY_HOUR_TO_RECHARGE_1FREEPLAY = 8;

    /// <summary>In gold.</summary>
    public const int PRICE_TO_BUY_3_PLAYABLE_TURN = 20;
}
