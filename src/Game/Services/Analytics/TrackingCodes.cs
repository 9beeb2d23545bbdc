namespace SableFen.Game.Services;

/// <summary>The dashboards that an event goes to.</summary>
[Flags]
public enum LogDashboard
{
    NONE = 0,
    FACEBOOK = 1,

    /// <summary>Retired: nothing tests this bit.</summary>
    DELTADNA = 2,
    APPSFLYER = 4,
    ALL = 15,
}

public enum PaymentStatus
{
    ONLINE_SUCCESS,
    ONLINE_ERROR,
    ONLINE_CANCEL,
    OFFLINE_SUCCESS,
    OFFLINE_ERROR,
    OFFLINE_CANCEL,
}

public enum PaymentError
{
    NO_ERROR,
    ERROR_GOOGLE_TIMEOUT,
    ERROR_PAYLOAD_TIMEOUT,
    ERROR_VERIFY_TIMEOUT,
    ERROR_OTHERS,
}

/// <summary>What a rewarded video was offered for.</summary>
public enum IMPRESSADS_TYPE
{
    DOUBLE_CASH,
    DOUBLE_CASH_PVP,
    FREE_GOLD,
    AP,
    WOAP,
    SUPPLY_GRENADE,
    SUPPLY_AID,
    LOOTBOX,
    REDUCE_LOOTBOX_WAITTIME,
    PVPAP,
}

public enum IMPRESSADS_RESULT
{
    ABORT,
    WATCHED,
}

public enum FirebaseUserProperties
{
    user_type,
    install_days,
    install_days_2,
    target_user,
    max_guns,
    max_region,
    max_specops_mission,
    max_main_mission,
}

/// <summary>Where gold came from. The name is reported; the value is the most that one such receipt plausibly brings.</summary>
public enum GoldReceivedSource
{
    CASINO = 600,
    NORMAL_MISSION_WIN = 1000,
    NORMAL_MISSION_LOSE = 250,
    ENDLESS_MISSION = 500,
    DAILY_QUEST = 100,
    DAILY_QUEST_BIGREWARDS = 200,
    RANK_UP = 50,
    PROMO_PACK = 12000,
    LOGIN_BONUS = 30,
    FREE_GOLDS = 55,
    INVITE_FRIENDS = 40,
    LIKE_FACEBOOK = 20,
    SHARE_FACEBOOK = 25,
    ACHIEVEMENT = 350,
    RECALL_USER = 501,
    GIFT_CODE = 5000,
    WATCH_VIDEOS = 60,
    DAILY_IAP_PACK = 300,
    FIRST_PURCHASE_PACK = 0,
    IAP = 20000,
    IAP_EVENT_PACK = 15000,
    SPECIAL_OFFERS = 2000,
}
