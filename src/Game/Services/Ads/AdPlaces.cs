namespace SableFen.Game.Services;

/// <summary>Places that offer a rewarded video. Rules and saved counters name them by these names.</summary>
public enum SEGMENT_ID
{
    FREE_AID,
    FREE_GRENADE,
    REDUCE_LOOTBOX_WAITTIME,
    WORLDMAP,
    MAIN_AP,
    WOPS_AP,
    PVP_AP,
    FREE_GOLD,
    LOOT_BOX,
    WIN_GAME,
    RESPAWN,
    SPIN,
    DOUBLE_CASH_PVP,
    LOGIN_REWARD,
    SHOP_PACK,
    OWN_GUN,
    TRY_GUN,
    DAILY_MISSION,
    SKIP_UPGRADE_GUN_TIME,
    REVIVE,
    BOX_REDUCE_TIME,
    BATTLE_CHEST,
    UNLOCK_MOD_SLOT,
    SPIN_1,
    SPIN_2,
    SPIN_3,

    /// <summary>Their number; as an argument, the place of the video being shown.</summary>
    TOTAL,
}

/// <summary>Places where an interstitial may show.</summary>
public enum INTERSTITIAL_SEGMENT
{
    DEFAULT,
    START_MISSION,
    END_MISSION,
    UPGRADE_GUN,
    CLAIM_ACHIEVEMENT,
    BACK_WORLDMAP,
    FIRST_OPEN,
    REWARD_CLAIMED,
    TOTAL,
}

/// <summary>Whom a rule is for, spelled as in the rule files.</summary>
public enum USER_TYPE
{
    all,
    free,
    paid,
}

public enum AD_TYPE
{
    NONE,
    INTERSTITIAL,
    VIDEO,
    REWARDED_VIDEO,
    BANNER,
}
