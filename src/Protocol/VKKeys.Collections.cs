/*
 * Numbers the fields of small records, one group per kind of record. Each group starts again at 0
 * because a nested record has its own key space, so equal numbers in different groups do not
 * clash. Within a group they must stay distinct, and a stored record is readable only while its
 * numbers keep their meaning.
 */
namespace SableFen.Protocol;

/// <summary>Keys of the small records inside a profile's collections.</summary>
public static partial class VKKeys
{
    // Owned armour record.
    public const int VK_KEY_ARMOR_KEY = 0;
    public const int VK_KEY_ARMOR_LEVEL = 1;
    public const int VK_KEY_ARMOR_DURABILITY = 2;

    // Owned gun record.
    public const int VK_KEY_GUNINFO_GUNID = 0;
    public const int VK_KEY_GUNINFO_GUNPART_LENGTH = 1;
    /// <summary>
    /// The highest number of its group, so keys counted up from it meet no other gun constant.
    /// </summary>
    public const int VK_KEY_GUNINFO_GUNPART_ROOT = 2;

    // General key-value entry.
    public const int VK_KEY_GENERAL_KEY = 0;
    public const int VK_KEY_GENERAL_VALUE = 1;
    public const int VK_KEY_GENERAL_INDEX = 2;

    // Unlocked item entry.
    public const int VK_KEY_UNLOCK_INVENTORY_KEY = 0;
    /// <summary>
    /// Same numbers as the general entry's key and value, so mixing up the two groups would go
    /// unnoticed at run time.
    /// </summary>
    public const int VK_KEY_UNLOCK_INVENTORY_VALUE = 1;

    // Armour inventory entry.
    public const int VK_KEY_ARMOR_INVENTORY_KEY = 0;
    public const int VK_KEY_ARMOR_INVENTORY_VALUE = 1;

    // Mission map entry.
    public const int VK_KEY_DICMISSION_KEY = 0;
    public const int VK_KEY_DICMISSION_BATTLE_INFO_ID = 1;
    public const int VK_KEY_DICMISSION_ICON_ID = 2;
    public const int VK_KEY_DICMISSION_POSITION_ID = 3;

    // Quest record.
    public const int VK_KEY_QUESTMISSION_KEY = 0;
    public const int VK_KEY_QUESTMISSION_ID = 1;
    public const int VK_KEY_QUESTMISSION_TYPE = 2;
    public const int VK_KEY_QUESTMISSION_COUNTER_OBJ = 3;
    /// <summary>
    /// The target and current counters are 3 and 4 in all three quest layouts, but the neighbouring
    /// fields differ, so constants of one layout must not be used on another.
    /// </summary>
    public const int VK_KEY_QUESTMISSION_CURRENT_COUNTER = 4;
    public const int VK_KEY_QUESTMISSION_OLD_COUNTER = 5;
    public const int VK_KEY_QUESTMISSION_OBJ_ID = 6;
    public const int VK_KEY_QUESTMISSION_REWARD_PAYMENT_MONEY = 7;
    public const int VK_KEY_QUESTMISSION_REWARDED = 8;
    public const int VK_KEY_QUESTMISSION_ONCETIME_OFFER = 9;

    // Daily quest record.
    public const int VK_KEY_DAILYQUEST_QUEST_TYPE = 0;
    public const int VK_KEY_DAILYQUEST_DESC_ID = 1;
    /// <summary>
    /// OBJ_ID is 2 here and in the battle-pass quest, but 6 in the quest record.
    /// </summary>
    public const int VK_KEY_DAILYQUEST_OBJ_ID = 2;
    public const int VK_KEY_DAILYQUEST_COUNTER_OBJ = 3;
    public const int VK_KEY_DAILYQUEST_CURRENT_COUNTER = 4;
    public const int VK_KEY_DAILYQUEST_OLD_COUNTER = 5;
    public const int VK_KEY_DAILYQUEST_MONEY = 6;
    public const int VK_KEY_DAILYQUEST_GOLD = 7;
    public const int VK_KEY_DAILYQUEST_DIFFICULTY = 8;
    public const int VK_KEY_DAILYQUEST_STATUS = 9;

    // Loot box record.
    public const int VK_KEY_LOOTBOX_TYPE = 0;
    public const int VK_KEY_LOOTBOX_TIME_OPEN = 1;
    public const int VK_KEY_LOOTBOX_STATUS = 2;
    public const int VK_KEY_LOOTBOX_CAN_REDUCE_TIME = 3;

    // Loot box free-time record.
    public const int VK_KEY_LOOTBOX_FREETIME_KEY = 0;
    /// <summary>
    /// A record apart from the loot box itself: 1 is a count here and the opening time there.
    /// </summary>
    public const int VK_KEY_LOOTBOX_FREETIME_COUNT = 1;
    public const int VK_KEY_LOOTBOX_FREETIME_TIME = 2;

    // Daily battle-pass quest record.
    public const int VK_KEY_DAILYBATTLEPASSQUEST_QUEST_TYPE = 0;
    public const int VK_KEY_DAILYBATTLEPASSQUEST_DESC_ID = 1;
    public const int VK_KEY_DAILYBATTLEPASSQUEST_OBJ_ID = 2;
    public const int VK_KEY_DAILYBATTLEPASSQUEST_COUNTER_OBJ = 3;
    public const int VK_KEY_DAILYBATTLEPASSQUEST_CURRENT_COUNTER = 4;
    /// <summary>
    /// Keys 0 to 4 match the daily quest's. From 5 on they part: 5 is the old counter there and the
    /// reward here, and status moves from 9 to 7.
    /// </summary>
    public const int VK_KEY_DAILYBATTLEPASSQUEST_REWARD_ID = 5;
    public const int VK_KEY_DAILYBATTLEPASSQUEST_REWARD_AMOUNT = 6;
    public const int VK_KEY_DAILYBATTLEPASSQUEST_STATUS = 7;
    public const int VK_KEY_DAILYBATTLEPASSQUEST_QUEST_GROUP = 8;
}
