/*
 * Numbers the fields of the seasons' records in separate groups: replies, the header of a
 * leaderboard block, its rows, and requests. A number has meaning only within its group: 0 is the
 * success flag in a reply, the length in a leaderboard header and the user id in a request.
 * SeasonCommand.Run writes the outcome under the reply keys, while the commands read request keys
 * and add their own results. Game and server must agree on the numbers, so an existing one cannot
 * change on one side alone.
 */
namespace SableFen.Protocol;

/// <summary>Keys of the season server's requests and replies.</summary>
public static partial class VKKeys
{
    // Season-server reply keys.
    public const int SF_RESP_SUCCESS = 0;
    /// <summary>
    /// On failure SeasonCommand.Run puts the failure's code here, beside a success of 0.
    /// </summary>
    public const int SF_RESP_INT_RESULT = 1;
    public const int SF_RESP_ALIASNAME = 2;
    public const int SF_RESP_CURRENT_AP = 3;
    public const int SF_RESP_CURRENT_SCORE = 4;
    public const int SF_RESP_CURRENT_RANK = 5;
    public const int SF_RESP_CURRENT_EVENT_CODE = 6;
    public const int SF_RESP_EVENT_CONFIGS = 7;
    public const int SF_RESP_LEADERBOARD_TOTALUSER = 8;
    public const int SF_RESP_LEADERBOARD_TOP10 = 9;
    public const int SF_RESP_LEADERBOARD_MYGROUP = 10;
    public const int SF_RESP_EVENTINFO_TIME_REMAIN = 11;
    public const int SF_RESP_EVENTINFO_CURRENT_CODE = 12;
    public const int SF_RESP_MAX_AP = 13;
    public const int SF_RESP_LASTIME_REFILL = 14;
    public const int SF_RESP_TIME_REFILL_1_AP = 15;
    public const int SF_RESP_SYSTEM_TIMER = 16;
    public const int SF_RESP_GOLD_BUY_1AP = 17;
    public const int SF_RESP_REASON_BAN_NICK_STR_ID = 18;
    /// <summary>
    /// Written as a long from the failure's BanSeconds, unlike the two int keys that accompany it.
    /// </summary>
    public const int SF_RESP_TIME_BAN_NICK = 19;
    public const int SF_RESP_PRIVATE_CODE = 20;
    public const int SF_RESP_GENID = 21;
    public const int SF_RESP_DRONE_ID_TO_TRADE = 22;
    public const int SF_RESP_POINT_TO_TRADE_A_DRONE = 23;
    /// <summary>
    /// GetSeasons adds this and the next key to the call's own season, so one reply covers both
    /// modes.
    /// </summary>
    public const int SF_RESP_EVENT_PVP_TIME_REMAIN = 24;
    public const int SF_RESP_EVENT_PVP_CURRENT_CODE = 25;

    // Leaderboard block header keys.
    public const int SF_RESP_LEADERBOARD_INFO_LENGTH = 0;
    public const int SF_RESP_LEADERBOARD_INFO_START_RANK = 1;
    public const int SF_RESP_LEADERBOARD_INFO_END_RANK = 2;

    // Leaderboard row keys.
    public const int SF_RESP_LEADERBOARD_DETAIL_ALIASNAME = 10;
    /// <summary>
    /// The row keys start 500 apart, so an index added to one must stay below 500: 10 + 500 would
    /// already be 510, the first score key.
    /// </summary>
    public const int SF_RESP_LEADERBOARD_DETAIL_SCORE = 510;
    public const int SF_RESP_LEADERBOARD_DETAIL_PVP = 1010;
    public const int SF_RESP_LEADERBOARD_DETAIL_XXX = 1510;

    // Season-server request keys.
    public const int SF_CLIENT_KEY_USER_ID = 0;
    /// <summary>
    /// The same number as VK_PROTOCOL_KEY_USER_ID, the default of CommandContext.Id: without an
    /// explicit key, that method would take the alias for the user id.
    /// </summary>
    public const int SF_CLIENT_KEY_ALIASNAME = 1;
    public const int SF_CLIENT_KEY_SCORE = 3;
    public const int SF_CLIENT_KEY_IS_FULL_REFILL_AP = 4;
    public const int SF_CLIENT_KEY_DELTA_AP = 5;
    public const int SF_CLIENT_KEY_PLATFORM = 6;
    public const int SF_CLIENT_KEY_CUSTOM_EVENT_CODE = 7;
    public const int SF_CLIENT_KEY_COUNTRY = 8;
    public const int SF_CLIENT_VERSION_CODE = 9;
    public const int SF_CLIENT_PRIVATE_CODE = 10;
    public const int SF_CLIENT_CURRENT_GOLD = 11;
    public const int SF_CLIENT_CURRENT_LEVEL = 12;
    public const int SF_CLIENT_PLAYING_DAY = 13;
    public const int SF_CLIENT_TOTAL_MONEY_PURCHASE = 14;
    public const int SF_CLIENT_NUM_AIDKIT = 15;
    public const int SF_CLIENT_NUM_GRENADE = 16;
    public const int SF_CLIENT_RAWDATA_GUN01 = 17;
    public const int SF_CLIENT_RAWDATA_GUN02 = 18;
    public const int SF_CLIENT_RAWDATA_GEAR_HEAD = 19;
    public const int SF_CLIENT_RAWDATA_GEAR_SHOULDER = 20;
    public const int SF_CLIENT_RAWDATA_GEAR_SHIRT = 21;
    public const int SF_CLIENT_RAWDATA_GEAR_TROUSERS = 22;
    public const int SF_CLIENT_RAWDATA_GEAR_GLOVES = 23;
    public const int SF_CLIENT_RAWDATA_GEAR_SHOES = 24;
    public const int SF_CLIENT_DELTA_EXP_TO_EARN = 25;
    public const int SF_CLIENT_TOTAL_MEDAL_RECEIVED = 26;
    public const int SF_CLIENT_TOTAL_ADS = 27;
    public const int SF_CLIENT_SESSION_ADS = 28;
    /// <summary>
    /// Read by RefillEnergy only when the full-refill flag is not true; a missing amount counts as
    /// 1.
    /// </summary>
    public const int SF_CLIENT_KEY_REFILL_AP_AMOUNT = 31;
}
