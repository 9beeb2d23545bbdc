/*
 * Lists the part of the cloud record that covers the player's identity, money, levels, stocks,
 * armour, guns and missions. An entry ties a key to a profile field through a lambda that returns
 * the field by reference, so one entry can serve both writing and reading. Kept, Unless and
 * WriteOnly then wrap one of the two directions and leave the other as it was. Armour, Guns,
 * PartDeliveries and Missions have elements with several values, and are built by the collection
 * code of this class.
 */
using static SableFen.Game.PlayerData.CloudValue;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.PlayerData;

/// <summary>Ids, balances, stocks and the arsenal.</summary>
internal static partial class CloudKeys
{
    /// <summary>
    /// Without Kept, an entry's read runs even when the record lacks the key; with it, the
    /// profile's own value survives, so a new field that must outlive older records needs it. The
    /// _woid entry joins two wrappers: an empty id is not written, and a record without the key
    /// leaves the id alone, so emptying it never reaches another profile through the record.
    /// CopyWriter goes into the record but is never taken from it.
    /// </summary>
    private static CloudKey[] Account() =>
        [
            Text(VK_USERDATA_KEY_COPY_WRITER, u => ref u.CopyWriter).WriteOnly(),
            Text(VK_USERDATA_KEY_UDID, u => ref u.udid).Kept(),
            Text(VK_USERDATA_KEY_FBID, u => ref u.fbid).Kept(),
            Text(VK_USERDATA_KEY_TWID, u => ref u.twid).Kept(),
            Text(VK_USERDATA_KEY_GGID, u => ref u._ggid).Kept(),
            Text(VK_USERDATA_KEY_WO_ID, u => ref u._woid).Kept().Unless(u => u._woid == ""),
            Text(VK_USERDATA_KEY_ALIAS, u => ref u.aliasName).Kept(),
            Float(VK_USERDATA_KEY_PURCHASEMONEY, u => ref u.purchasedmoney).Kept(),
            Int(VK_USERDATA_KEY_USERTYPE_V2, u => ref u.userType).Kept(),
            Form(VK_USERDATA_KEY_GAMEMONEY, TextCodecs.Money, u => ref u.gameMoney),
            Form(VK_USERDATA_KEY_PAYMONEY, TextCodecs.Money, u => ref u.payMoney),
            Form(VK_USERDATA_KEY_PVPMEDAL, TextCodecs.Money, u => ref u.pvpMedal),
            Int(VK_USERDATA_KEY_TAPJOYMONEY, u => ref u.tapjoyMoney).Kept(),
            Int(VK_USERDATA_KEY_LEVEL, u => ref u.level).Kept(),
            Int(VK_USERDATA_KEY_XP, u => ref u.XP, 0),
            Int(VK_USERDATA_KEY_LEVEL_PVP, u => ref u.level_pvp).Kept(),
            Int(VK_USERDATA_KEY_XP_PVP, u => ref u.XP_pvp, 0),
            Int(VK_USERDATA_KEY_GRENADESCOUNT, u => ref u.grenadesCount, 0),
            Int(VK_USERDATA_KEY_AIDKITCOUNT, u => ref u.aidKitCount, 0),
            Int(VK_USERDATA_KEY_CUR_LEVEL_BOSSMISSION, u => ref u.curLevelBossMission, 0),
            Int(VK_USERDATA_KEY_CUR_INDEXMISSION, u => ref u.curIndexMission, 0),
            Int(VK_USERDATA_KEY_COUNT_BATTLE_INIT, u => ref u.countBattleInit, 0),
            Slots(VK_USERDATA_KEY_FREE_CASINO_SPIN, Ints, u => ref u.numOfFreeSpin, 3),
            Slots(VK_USERDATA_KEY_LASTTIME_CASINO_FREE_SPIN, Longs, u => ref u.lastTimeFreeSpin, 3),
            Slots(VK_USERDATA_KEY_REMAIN_FREE_CASINO_SPINTIME, Floats, u => ref u.remainFreeSpinTime, 3),
            Time(VK_USERDATA_KEY_LASTTIME_OPEN_PROMOPACK, u => ref u.lastTimeOpenPromoPack),
            Time(VK_USERDATA_KEY_LASTTIME_OPEN_SPECIALCASHPACK, u => ref u.lastTimeOpenSpecialCashPack),
            Int(VK_USERDATA_KEY_CURRENT_ID_SPECIAL_CASHPACK, u => ref u.curIdSpecialCashPackByGun),
            Time(VK_USERDATA_KEY_LASTTIME_WAIT_PROMOPACK, u => ref u.lastTimeWaitPromoPack),
            Int(VK_USERDATA_KEY_CUR_ARMOR, u => ref u.curArmor),
            Armour,
            Guns,
            PartDeliveries,
            Map(VK_USERDATA_KEY_INVENTORY_LENGTH, Number, Number, u => ref u.inventory),
            Map(VK_USERDATA_KEY_GUN_RECEIVE_REGION_ITEMS_LENGTH, Number, Number, u => ref u.gunReceiveRegion),
            Map(VK_USERDATA_KEY_UNLOCK_INVENTORY_LENGTH, Number, Number, u => ref u.unlockinventory),
            Map(VK_USERDATA_KEY_ARMOR_INVENTORY_LENGTH, Number, Number, u => ref u.ammoInventory),
            Map(VK_USERDATA_KEY_EQUIPITEMS_LENGTH, Number, Number, u => ref u.equipedItems),
            List(VK_USERDATA_KEY_LIST_BATTLE_WAIT_INIT_ROOT, Ints, u => ref u.listBattleWaitInit),
            Map(VK_USERDATA_KEY_EQUIP_PVPITEMS_LENGTH, Number, Number, u => ref u.equipedPVPItems),
            Missions,
        ];
}
