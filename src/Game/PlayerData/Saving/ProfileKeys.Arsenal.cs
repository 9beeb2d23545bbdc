/*
 * Lists the saved keys of what the player owns and wears: guns, ammunition, armour, boosts, boost
 * trials and gun skins. Each entry joins a stored name, the codec for its text and a reference to
 * the field in userData, so one line covers both saving and loading. The codec has to fit the type
 * of the field, and a change of either needs a look at saves already written in the old form.
 */
using SableFen.Game.Core;
using static SableFen.Game.PlayerData.Saved;

namespace SableFen.Game.PlayerData;

/// <summary>Guns, armour, boosts and skins.</summary>
internal static partial class ProfileKeys
{
    /// <summary>
    /// Many entries share DictionaryIntInt, so the compiler can't notice a name tied to the wrong
    /// dictionary; check the pair by eye. The two sets of equipped items differ in form:
    /// equipedItems is a plain dictionary, equipedPVPItems goes through FilledSlots. Boosts and gun
    /// skin data use Over, which also takes a VSystem method for their defaults.
    /// </summary>
    private static SavedKey[] Arsenal() =>
        [
            // Arsenal, inventory and campaign
            Form("upgradeDeliveryTime", TextCodecs.UpgradeDeliveryTime, v => ref v.userData.upgradeDeliveryTime),
            Form("inventory", TextCodecs.DictionaryIntInt, v => ref v.userData.inventory),
            Form("gunReceiveRegion", TextCodecs.DictionaryIntInt, v => ref v.userData.gunReceiveRegion),
            Form("unlockinventory", TextCodecs.DictionaryIntInt, v => ref v.userData.unlockinventory),
            Form("ammoInventory", TextCodecs.DictionaryIntInt, v => ref v.userData.ammoInventory),
            Form("equipedItems", TextCodecs.DictionaryIntInt, v => ref v.userData.equipedItems),
            Form("equipedPVPItems", TextCodecs.FilledSlots, v => ref v.userData.equipedPVPItems),
            Form("dicMissionV2", TextCodecs.Mission, v => ref v.userData.dicMission),
            Form("armor", TextCodecs.DictionaryIntInfoArmor, v => ref v.userData.armor),
            Form("gunstore", TextCodecs.DictionaryIntInfoGun, v => ref v.userData.GunStore),
            Over("inventoryBoostItem", TextCodecs.Boosts, v => ref v.userData.inventoryBoostItem, VSystem.InitDefaultBoost),
            Text("dataEvent", v => ref v.userData.dataEvent),
            Form("eventItems", TextCodecs.DictionaryStringInt, v => ref v.userData.eventItems),
            Int("_curArmor", v => ref v.userData.curArmor),
            // Boost trials and gun skins
            Form("inventoryBoostItemTrialTime", TextCodecs.DictionaryIntLong, v => ref v.userData.inventoryBoostItemTrialTime),
            Form("inventoryBoostItemTrialReason", TextCodecs.DictionaryIntInt, v => ref v.userData.inventoryBoostItemTrialReason),
            Form("inventoryBoostItemTimeOfPlay", TextCodecs.DictionaryIntInt, v => ref v.userData.inventoryBoostItemTimeOfPlay),
            Form("gunSkinInfo", TextCodecs.DictionaryStringInt, v => ref v.userData.gunSkinInfo),
            Over("gunSkinData", TextCodecs.DictionaryStringSkinData, v => ref v.userData.gunSkinData, VSystem.InitDefaultGunSkin),
        ];
}
