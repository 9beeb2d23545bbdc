using SableFen.Game.Core;
using static SableFen.Game.PlayerData.Saved;

namespace SableFen.Game.PlayerData;

/// <summary>Guns, armour, boosts and skins.</summary>
internal static partial class ProfileKeys
{
    private static SavedKey[] Arsenal() =>
    [
        // Arsenal, inventory and campaign
        Form("upgradeDeliveryTime", TextForms.UpgradeDeliveryTime, v => ref v.userData.upgradeDeliveryTime),
        Form("inventory", TextForms.DictionaryIntInt, v => ref v.userData.inventory),
        Form("gunReceiveRegion", TextForms.DictionaryIntInt, v => ref v.userData.gunReceiveRegion),
        Form("unlockinventory", TextForms.DictionaryIntInt, v => ref v.userData.unlockinventory),
        Form("ammoInventory", TextForms.DictionaryIntInt, v => ref v.userData.ammoInventory),
        Form("equipedItems", TextForms.DictionaryIntInt, v => ref v.userData.equipedItems),
        Form("equipedPVPItems", TextForms.FilledSlots, v => ref v.userData.equipedPVPItems),
        Form("dicMissionV2", TextForms.Mission, v => ref v.userData.dicMission),
        Form("armor", TextForms.DictionaryIntInfoArmor, v => ref v.userData.armor),
        Form("gunstore", TextForms.DictionaryIntInfoGun, v => ref v.userData.GunStore),
        Over("inventoryBoostItem", TextForms.Boosts, v => ref v.userData.inventoryBoostItem, VSystem.InitDefaultBoost),
        Text("dataEvent", v => ref v.userData.dataEvent),
        Form("eventItems", TextForms.DictionaryStringInt, v => ref v.userData.eventItems),
        Int("_curArmor", v => ref v.userData.curArmor),

        // Boost trials and gun skins
        Form("inventoryBoostItemTrialTime", TextForms.DictionaryIntLong, v => ref v.userData.inventoryBoostItemTrialTime),
        Form("inventoryBoostItemTrialReason", TextForms.DictionaryIntInt, v => ref v.userData.inventoryBoostItemTrialReason),
        Form("inventoryBoostItemTimeOfPlay", TextForms.DictionaryIntInt, v => ref v.userData.inventoryBoostItemTimeOfPlay),
        Form("gunSkinInfo", TextForms.DictionaryStringInt, v => ref v.userData.gunSkinInfo),
        Over("gunSkinData", TextForms.DictionaryStringSkinData, v => ref v.userData.gunSkinData, VSystem.InitDefaultGunSkin),
    ];
}
