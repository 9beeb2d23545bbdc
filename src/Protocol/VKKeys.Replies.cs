/*
 * Numbers the fields of server replies, the live-event entries nested in them and two divisors of
 * the start-up configuration. These are separate key spaces, so a number has meaning only together
 * with the record it is read from. Low numbers are single fields, while the large ROOT values
 * stand far apart, leaving room for keys counted up from them. Some reply keys share a number, so
 * check for clashes before adding one.
 */
namespace SableFen.Protocol;

/// <summary>Keys of the game server's replies.</summary>
public static partial class VKKeys
{
    // Game-server reply keys.
    public const int VK_RESP_KEY_SUCCESS = 0;
    public const int VK_RESP_KEY_BINARY_DATA = 1;

    /// <summary>Names the cloud copy that the server holds: <see cref="CopyRevision"/>.</summary>
    public const int VK_RESP_KEY_COPY_REVISION = 62;
    /// <summary>
    /// The low run ends at 62, the copy revision declared above, so 2 to 61 are not free merely
    /// because the list goes on here.
    /// </summary>
    public const int VK_RESP_KEY_INT_RESULT = 2;
    public const int VK_RESP_KEY_STRING_RESULT = 3;
    public const int VK_RESP_KEY_SERVERTIME = 4;
    public const int VK_RESP_KEY_START_SPEC_EVENT = 5;
    public const int VK_RESP_KEY_END_SPEC_EVENT = 6;
    public const int VK_RESP_KEY_REMAIN_TIME = 7;
    public const int VK_RESP_KEY_SUB_EVENT = 8;
    public const int VK_RESP_KEY_INT_RESULT_02 = 9;
    public const int VK_RESP_KEY_INT_RESULT_03 = 10;
    public const int VK_RESP_KEY_EVENT_ID = 11;
    /// <summary>
    /// 9, 10 and 11 are each declared twice, here and as INT_RESULT_02, INT_RESULT_03 and EVENT_ID.
    /// A reply can carry only one meaning of each, and code must know which command it answers.
    /// Both names of a pair cannot be case labels in one switch.
    /// </summary>
    public const int VK_RESP_KEY_SPECIAL_OFFER = 9;
    public const int VK_RESP_KEY_SPECIAL_OFFER2_OBSOLETE = 10;
    public const int VK_RESP_KEY_SPECIAL_POPUP = 11;
    public const int VK_RESP_KEY_PRIVATE_IOS_GIFT_CODE_ENABLE = 12;
    public const int VK_RESP_KEY_GIFTCODE_TYPE = 13;
    public const int VK_RESP_KEY_GIFTCODE_AMOUNT = 14;
    public const int VK_RESP_KEY_GIFTCODE_NAME = 15;
    public const int VK_RESP_KEY_ANDROID_CLIENTVERSION_CODE = 16;
    public const int VK_RESP_KEY_ANDROID_CLIENTVERSION_ACTION = 17;
    public const int VK_RESP_KEY_IOS_CLIENTVERSION_CODE = 18;
    public const int VK_RESP_KEY_IOS_CLIENTVERSION_ACTION = 19;
    public const int VK_RESP_KEY_SHOW_REVIVE_VIDEO_ADS = 20;
    /// <summary>
    /// Distinct from the obsolete key 10, so a value under one is not found under the other.
    /// </summary>
    public const int VK_RESP_KEY_SPECIAL_OFFER2 = 21;
    public const int VK_RESP_KEY_EVENT_EQUIPMENT_PACKID = 22;
    public const int VK_RESP_KEY_IOS_ACCOUNT_ALLOW_CHEAT_SHOWALL_IAP = 23;
    /// <summary>
    /// Four mini games in three runs of four: game n has its start at 23 + n, its end at 27 + n and
    /// its selling type at 31 + n. Game 3 thus uses 26, 30 and 34.
    /// </summary>
    public const int VK_RESP_KEY_MONKEY_EVENT_MINI_GAME_1_START = 24;
    public const int VK_RESP_KEY_MONKEY_EVENT_MINI_GAME_2_START = 25;
    public const int VK_RESP_KEY_MONKEY_EVENT_MINI_GAME_3_START = 26;
    public const int VK_RESP_KEY_MONKEY_EVENT_MINI_GAME_4_START = 27;
    public const int VK_RESP_KEY_MONKEY_EVENT_MINI_GAME_1_END = 28;
    public const int VK_RESP_KEY_MONKEY_EVENT_MINI_GAME_2_END = 29;
    public const int VK_RESP_KEY_MONKEY_EVENT_MINI_GAME_3_END = 30;
    public const int VK_RESP_KEY_MONKEY_EVENT_MINI_GAME_4_END = 31;
    public const int VK_RESP_KEY_MONKEY_EVENT_MINI_GAME_1_SELLINGTYPE = 32;
    public const int VK_RESP_KEY_MONKEY_EVENT_MINI_GAME_2_SELLINGTYPE = 33;
    public const int VK_RESP_KEY_MONKEY_EVENT_MINI_GAME_3_SELLINGTYPE = 34;
    public const int VK_RESP_KEY_MONKEY_EVENT_MINI_GAME_4_SELLINGTYPE = 35;
    public const int VK_RESP_KEY_MONKEY_EVENT_TIME_WILL_START = 36;
    public const int VK_RESP_KEY_EVENT_PLATFORM = 37;
    public const int VK_RESP_KEY_EVENT_COUNTRIES = 38;
    public const int VK_RESP_KEY_EVENT_SEGMENT_COUNTER = 39;
    /// <summary>
    /// 41 to 49 have no constant, so a run counted up from this root has ten keys, 40 to 49, before
    /// it meets EVENT_WAITING.
    /// </summary>
    public const int VK_RESP_KEY_EVENT_SEGMENT_ROOT = 40;
    public const int VK_RESP_KEY_EVENT_WAITING = 50;
    public const int VK_RESP_KEY_ADS_REWARDS_RULE_01 = 51;
    public const int VK_RESP_KEY_ADS_REWARDS_RULE_02 = 52;
    public const int VK_RESP_KEY_DELTADNA_LOG_COMMAND = 53;
    public const int VK_RESP_KEY_DELTADNA_LOG_CONTROL_VALUE = 54;
    public const int VK_RESP_KEY_IS_ENABLE_CROSSPROMOTION = 55;
    public const int VK_RESP_KEY_CROSSPROMOTION_LINK = 56;
    public const int VK_RESP_KEY_CROSSPROMOTION_TO_GAMECODENAME = 57;
    public const int VK_RESP_KEY_CROSSPROMOTION_TO_GAMEICON = 58;
    public const int VK_RESP_KEY_CROSSPROMOTION_FILTER_COUNTRIES = 59;
    public const int VK_RESP_KEY_CROSSPROMOTION_FILTER_PAYMENT_SEGMENT = 60;
    public const int VK_RESP_KEY_CROSSPROMOTION_FILTER_PLATFORM = 61;
    /// <summary>
    /// Keys are VarInts: those below 128 take one byte, 1100 and 1500 two, and those from 70000 on
    /// three.
    /// </summary>
    public const int VK_RESP_KEY_SPEC_EVENT_ID_ROOT = 1100;
    public const int VK_RESP_KEY_EVENT_BUNDLE_ID_ROOT = 1500;
    /// <summary>
    /// Only 100 keys lie between this root and the next at 70100; a longer run would enter the AUTO
    /// range.
    /// </summary>
    public const int VK_RESP_KEY_SPEC_EVENT_BATTLEPASS_ID_ROOT = 70000;
    public const int VK_RESP_KEY_SPEC_EVENT_BATTLEPASS_AUTO_ROOT_ID = 70100;
    public const int VK_RESP_KEY_SPEC_NEXTKEY = 80000;
    /// <summary>
    /// The numbered popups have their own keys and do not continue SPECIAL_POPUP, which is 11.
    /// </summary>
    public const int VK_RESP_KEY_SPECIAL_POPUP1 = 100;
    public const int VK_RESP_KEY_SPECIAL_POPUP2 = 101;
    public const int VK_RESP_KEY_SPECIAL_POPUP3 = 102;
    public const int VK_RESP_KEY_SPECIAL_POPUP3_V2 = 103;

    // Keys inside a live-event entry of a reply.
    public const int VK_CHILD_RESP_CODE = 0;
    /// <summary>
    /// Counted inside the nested entry, so 1 here does not clash with the reply's BINARY_DATA.
    /// </summary>
    public const int VK_CHILD_RESP_CODENUMBER = 1;
    public const int VK_CHILD_RESP_PLATFORM = 2;
    public const int VK_CHILD_RESP_COUNTRIES = 3;
    public const int VK_CHILD_RESP_REMAINTIME = 4;
    public const int VK_CHILD_RESP_FORCEIDX = 5;
    public const int VK_CHILD_RESP_SPACKID = 6;
    public const int VK_CHILD_RESP_IMGNAME = 7;
    public const int VK_CHILD_RESP_ACTIONLINK = 8;
    public const int VK_CHILD_RESP_EVENTNAME = 9;
    public const int VK_CHILD_RESP_USER_SEGMENT = 10;
    public const int VK_CHILD_RESP_CODE_FORM2 = 11;
    public const int VK_CHILD_RESP_CODENUMBER_FORM2 = 12;
    public const int VK_CHILD_RESP_PLATFORM_FORM2 = 13;
    public const int VK_CHILD_RESP_COUNTRIES_FORM2 = 14;
    public const int VK_CHILD_RESP_REMAINTIME_FORM2 = 15;
    /// <summary>
    /// The second form's keys are the first form's plus eleven, as 4 becomes 15. This one is only
    /// ten above its first form, 6, because FORCEIDX has no second form.
    /// </summary>
    public const int VK_CHILD_RESP_SPACKID_FORM2 = 16;

    // Keys of the currency divisors in the start-up configuration.
    public const int SF_DIV_CASH = 29;
    /// <summary>
    /// In a reply, 29 and 30 are the ends of mini games 2 and 3, so the divisors may be looked up
    /// only in the configuration record.
    /// </summary>
    public const int SF_DIV_GOLD = 30;
}
