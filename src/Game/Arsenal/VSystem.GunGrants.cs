using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Core;

/// <summary>Granting guns. A gun can be listed in the shop long before it is owned.</summary>
public sealed partial class VSystem
{
    private const int ClipsWithNewGun = 10;

    public bool CheckHaveGun(int id) => userData.inventory.ContainsKey(id);

    /// <summary>Gives a gun that is not owned yet, and one piece of a skin, which the gun puts on.</summary>
    public void UnlockGunByEvent(int idGun, int skin = 0)
    {
        if (ConfigManager.instance.configItem.GetConfigByID(idGun) is not { } gun)
        {
            return;
        }

        if (!CheckHaveGun(idGun))
        {
            UnlockItemGun(idGun);
            InventoryUpdate(idGun, DataPlayerDefault.Default_LevelGun);
            AddBulletGun(idGun, ClipsWithNewGun * GetCurBulletGun(idGun));
        }

        if (skin != 0 && userData.gunSkinData.TryGetValue(gun.picName, out SkinData? skins))
        {
            skins.AddPart(skin, 1);
            skins.CurrentIndex = skin;
            isGameResourceChanged = true;
        }

        if (idGun == idGunSale)
        {
            idGunSale = 0;
        }
    }

    public void UnlockGunByEvent(string picName, int skin = 0) => UnlockGunByEvent(GetGunID(picName), skin);

    /// <summary>The skin whole, without the gun.</summary>
    public void UnlockGunSkinOnly(string picName, int skin)
    {
        if (userData.gunSkinData.TryGetValue(picName, out SkinData? skins))
        {
            skins.SetPart(skin, ConfigManager.instance.configItemSkin.GetSkinRecord(picName, skin)?.numOfPart ?? 1);
            skins.CurrentIndex = skin;
            isGameResourceChanged = true;
        }
    }

    public int GetCurrentSkinPiece(string gunName, int skinIdx) =>
        userData.gunSkinData.GetValueOrDefault(gunName)?.GetPart(skinIdx) ?? 0;

    /// <summary>All its parts are there. <see cref="SkinData.IsEnable"/> knows only skins that are listed, and this version lists none.</summary>
    public bool OwnsSkin(string gunName, int skinIdx) =>
        GetCurrentSkinPiece(gunName, skinIdx)
        >= (ConfigManager.instance.configItemSkin.GetSkinRecord(gunName, skinIdx)?.numOfPart ?? 1);

    /// <summary>The gun is owned from now on. Its level never falls.</summary>
    public void InventoryUpdate(int itemID, int level)
    {
        if (!userData.inventory.TryGetValue(itemID, out int had) || had < level)
        {
            userData.inventory[itemID] = level;
        }

        userData.guns.TryAdd(itemID, new InfoGun { gun_id = itemID });
        InventoryChange?.Invoke();
        isGameResourceChanged = true;
        GunCollectorChecking();
        achievementManager.BuyShotGunMonitor(TypeOfGun(itemID));
    }

    /// <summary>Lists the gun in the shop.</summary>
    public void UnlockItemGun(int idGun)
    {
        if (userData.unlockinventory.TryAdd(idGun, level))
        {
            isGameResourceChanged = true;
            achievementManager.BuyShotGunMonitor(TypeOfGun(idGun));
        }
    }

    /// <summary>Lists the guns that the player's level unlocks.</summary>
    public void AutoUnlockInventory()
    {
        foreach (ItemConfig gun in ConfigManager.instance.configItem.records)
        {
            if (gun.levelUnlock <= level && userData.unlockinventory.TryAdd(gun.idItem, level) && gun.levelUnlock >= 2)
            {
                listIDGun.Enqueue(gun.idItem);
                isGameResourceChanged = true;
            }
        }
    }

    /// <summary>
    /// Reports every region, up to this one, whose guns are all owned. A battle pass's gun belongs to no region, and the
    /// tutorial's is only lent.
    /// </summary>
    public void GunCollectorChecking(int currentRegionId = -1)
    {
        int last = currentRegionId == -1 ? regionManager.curActiveRegion : currentRegionId;
        for (int region = 1; region <= last; region++)
        {
            List<int> guns = ConfigManager
                .instance.configItem.GetAllGunIdByRegion(region)
                .FindAll(gun => gun != GUNID.WatchMP5 && !IsOfBattlePass(gun));
            if (guns.Count > 0 && guns.TrueForAll(CheckHaveGun))
            {
                achievementManager.ReportAchievementGunCollector(region);
            }
        }
    }

    /// <summary>A battle-pass gun is as strong as the region in which it first came.</summary>
    public void ReceiveGunBp(int gunId)
    {
        if (userData.gunReceiveRegion.TryAdd(gunId, regionManager.curActiveRegion))
        {
            isGameResourceChanged = true;
        }
    }

    /// <summary>The first armour comes with experience.</summary>
    private void GrantArmorWithExperience()
    {
        AddArmor();
        LevelChange -= AddArmor;
        LevelChange += AddArmor;
    }

    /// <summary>Invariant: every owned gun has its parts, and the first slot holds an owned gun.</summary>
    private void EquipOwnedGun()
    {
        foreach (int gun in userData.inventory.Keys)
        {
            userData.guns.TryAdd(gun, new InfoGun { gun_id = gun });
        }

        if (
            !CheckHaveGun(userData.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1, -1))
            && userData.inventory.Count > 0
        )
        {
            EquipedItems(DataPlayerDefault.Default_SlotEqui1, userData.inventory.Keys.First());
        }
    }

    private static bool IsOfBattlePass(int gun) =>
        ConfigManager.instance.configItem.GetConfigByID(gun)?.gunTypeSpecial == (int)GUNTYPESPECIAL.BATTLEPASS;

    internal static int TypeOfGun(int gun) => ConfigManager.instance.configItem.GetConfigByID(gun)?.gunType ?? -1;
}
