using SableFen.Game.Config;
using static SableFen.Game.Config.LazyEventRewardEnum;

namespace SableFen.Game.Events;

/// <summary>
/// Reward ids. Below 1000 they are a kind. Above, they hold a kind, an item and a value: 1|12|03 is skin 3 of gun 12, and
/// 1|012|003 the same with more room.
/// </summary>
public sealed partial class LazyEventController
{
    private const int LongForm = 1_000_000,
        ShortForm = 10_000;

    /// <summary>False when the id names no skin, glove, gun piece or box.</summary>
    public static bool GetRewardDetail(int rewardid, out LazyEventRewardEnum rewardtype, out int itemid, out int skinid)
    {
        bool isLong = rewardid > LongForm;
        (int kind, int rest) = Math.DivRem(rewardid, isLong ? LongForm : ShortForm);
        (itemid, skinid) = Math.DivRem(rest, isLong ? 1000 : 100);
        rewardtype = (LazyEventRewardEnum)(kind * 100);
        return rewardtype is FARM_SKIN or PAY_SKIN or GLOVE or GUN_PIECE or BATTLE_PASS_BOX_I or BATTLE_PASS_BOX_II;
    }

    /// <summary>The id of a gun's skin.</summary>
    public static int ReverseGetRewardDetail(ItemConfig itemConfig, bool oldFormat, bool isPaySkin, int skin = 0) =>
        IdOf(isPaySkin ? PAY_SKIN : FARM_SKIN, itemConfig.idItem, skin, oldFormat);

    public static int ReverseGetRewardDetail(WeaponSkinRecord weaponSkinRecord, bool oldFormat, bool isPaySkin) =>
        IdOf(
            isPaySkin ? PAY_SKIN : FARM_SKIN,
            ConfigManager.instance.configItem.GetConfigByName(weaponSkinRecord.picName)?.idItem ?? 0,
            weaponSkinRecord.index,
            oldFormat
        );

    public static int ReverseGetRewardDetail(HandSkinRecord handSkinRecord, bool oldFormat) =>
        IdOf(GLOVE, handSkinRecord.handID, 0, oldFormat);

    /// <summary>The free and the first paid reward of a tier; each is nothing when it carries no item.</summary>
    public (EventReward? Free, EventReward? Paid) GetRewardDetailFromTier(int tier)
    {
        return GetForm4Tier(tier) is { } row
            ? (WithItem(row.RewardFreeId, row.RewardFreeNum), WithItem(row.RewardPass1Id, row.RewardPass1Num))
            : default;

        static EventReward? WithItem(int id, int number) =>
            GetRewardDetail(id, out _, out _, out _) ? new EventReward(id, number) : null;
    }

    /// <summary>The sprite of a plain kind; empty when it has none.</summary>
    public static string GetSpriteNameByRewardId(int rewardid) =>
        (LazyEventRewardEnum)rewardid switch
        {
            CASH => "cash",
            GOLD => "gold",
            BOOST_50DAMAGE => "damageBoost",
            BOOST_30FIRERATE => "fireRateBoost",
            BOOST_X2CRITICAL => "doubleCritical",
            ITEM_GRENADE => "grenade",
            ITEM_AIDKIT => "aidKit",
            GUN_PIECE => Settings.monkeyEventGunName,
            MEDAL => "medal",
            TOKEN => "EventToken",
            _ => "",
        };

    private static int IdOf(LazyEventRewardEnum type, int item, int value, bool oldFormat) =>
        oldFormat ? (int)type / 100 * ShortForm + item * 100 + value : (int)type / 100 * LongForm + item * 1000 + value;
}
