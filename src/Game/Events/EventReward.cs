using System.Globalization;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Config.LazyEventRewardEnum;

namespace SableFen.Game.Events;

/// <summary>So much of one kind. Skins, gloves, gun pieces and boxes also say which: the item and its value.</summary>
public sealed record EventReward
{
    private const int LastPlainId = 999;

    /// <summary>As tables write it: a plain kind, or a composite id.</summary>
    public EventReward(int id, int number)
    {
        (this.id, this.number) = (id, number);
        if (id <= LastPlainId)
        {
            type = (LazyEventRewardEnum)id;
        }
        else if (LazyEventController.GetRewardDetail(id, out LazyEventRewardEnum kind, out int item, out int value))
        {
            (type, itemId, itemValue) = (kind, item, value);
        }

        if (type == TECH_ITEM)
        {
            ConvertTechItem();
        }
    }

    /// <summary>Of a plain kind, or a skin or glove that the event names.</summary>
    public EventReward(LazyEventRewardEnum type, int number)
    {
        (id, this.type, this.number) = ((int)type, type, number);
    }

    public EventReward(int id, int number, LazyEventRewardEnum type, int itemid, int itemvalue)
    {
        (this.number, this.type, itemId, itemValue) = (number, type, itemid, itemvalue);
        this.id = type is FARM_SKIN or PAY_SKIN or GLOVE or GUN_PIECE ? ((int)type + itemid) * 100 + itemvalue : id;
    }

    public int id { get; }

    /// <summary>An id that cannot be read leaves cash.</summary>
    public LazyEventRewardEnum type { get; }

    /// <summary>For a gun, its id.</summary>
    public int number { get; private set; }

    public int itemId { get; }

    public int itemValue { get; }

    /// <summary>A tech item's level.</summary>
    public int itemDetail1 { get; private set; } = 1;

    /// <summary>The gun that it is, or whose look it is.</summary>
    public ItemConfig? Gun =>
        type switch
        {
            GUN => ConfigManager.instance.configItem.GetConfigByID(number),
            FARM_SKIN or PAY_SKIN => ConfigManager.instance.configItem.GetConfigByID(itemId),
            _ => null,
        };

    /// <summary>A gun, look or glove that the player has: it would be nothing to him.</summary>
    public bool IsOwned =>
        type == GLOVE
            ? Game.userData.listHandSkin.Contains(itemId)
            : Gun is { } gun && Game.CheckHaveGun(gun.idItem) && (itemValue == 0 || Game.OwnsSkin(gun.picName, itemValue));

    private static VSystem Game => VSystem.instance;

    /// <summary>Each kind once.</summary>
    public static List<EventReward> Sums(IEnumerable<EventReward> rewards) =>
        [.. rewards.GroupBy(one => one.id).Select(same => new EventReward(same.Key, same.Sum(one => one.number)))];

    public bool IsSame(EventReward other) =>
        (type, number, itemId, itemValue) == (other.type, other.number, other.itemId, other.itemValue);

    /// <summary>Money first and skins last.</summary>
    public int CompareTo(EventReward other) =>
        type == other.type ? number.CompareTo(other.number) : Place(type).CompareTo(Place(other.type));

    /// <summary>The reward, or what its owner gets in its place.</summary>
    public IEnumerable<EventReward> OrSubstitute() =>
        !IsOwned ? [this]
        : Gun is { } gun && itemValue == 0 ? VSystem.ConvertGunToRewards(gun)
        : [new(GOLD, LazyEventController.GoldForSkin)];

    /// <summary>A boost for some battles that the player already has for good.</summary>
    public bool IsOverlappedWithUnlimitedBoost()
    {
        BoostItems? boost = type switch
        {
            INFINITYBULLET_CONSUMABLE => BoostItems.NoLimitBullet,
            NORELOAD_CONSUMABLE => BoostItems.NeverReload,
            UNBREAKABLE_CONSUMABLE => BoostItems.NeverRepair,
            DOUBLECASH_CONSUMABLE => BoostItems.DoubleGold,
            _ => null,
        };
        return boost is { } owned && Game.userData.inventoryBoostItem.GetValueOrDefault((int)owned) > 0;
    }

    public bool IsDronePart() => type is >= DRONE_NORMLAL_PART and <= DRONE_SPECIAL_5_PART;

    /// <summary>The name of boosts and supplies; empty for other kinds.</summary>
    public string GetNameReward() =>
        type switch
        {
            BOOST_50DAMAGE => VUtil.GetString(89),
            BOOST_30FIRERATE => VUtil.GetString(90),
            BOOST_X2CRITICAL => VUtil.GetString(93),
            NORELOAD or NORELOAD_CONSUMABLE => VUtil.GetString(88),
            INFINITYBULLET or INFINITYBULLET_CONSUMABLE => VUtil.GetString(87),
            DOUBLECASH or DOUBLECASH_CONSUMABLE => VUtil.GetString(91),
            UNBREAKABLE or UNBREAKABLE_CONSUMABLE => VUtil.GetString(5103),
            ITEM_GRENADE => ConfigManager.instance.configLocalizeStatic.GetCurLocalizeText("Grenade"),
            ITEM_AIDKIT => ConfigManager.instance.configLocalizeStatic.GetCurLocalizeText("Aid kit"),
            _ => "",
        };

    public string ToFirebaseLogStr() => string.Create(CultureInfo.InvariantCulture, $"{type};{number}");

    private static int Place(LazyEventRewardEnum type) =>
        type switch
        {
            CASH or GOLD => 0,
            FARM_SKIN or PAY_SKIN => 2,
            _ => 1,
        };

    /// <summary>2, 4, 8 of the first level are one item of a higher level.</summary>
    private void ConvertTechItem()
    {
        if (number > 1 && int.IsPow2(number))
        {
            (itemDetail1, number) = (int.Log2(number) + 1, 1);
        }
    }
}
