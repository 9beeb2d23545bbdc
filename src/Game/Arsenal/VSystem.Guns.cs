using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Core;

/// <summary>The gun that a battle uses, and its bullets.</summary>
public sealed partial class VSystem
{
    private const int DefaultGun = 1;
    private const int SniperStock = 40;
    private static readonly int[] firstLevels = [1, 1, 1, 1, 1, 1];

    /// <summary>A private copy of the gun's row, with the parts of the player counted in. None for an empty slot.</summary>
    public UpgradeWeaponRecord? GetCurEquipedGun(int indexEquip)
    {
        UpgradeWeaponRecord? gun = missiontype switch
        {
            MissionType.Sniper => GetSniperGun(),
            MissionType.CrossbowEventTrialTarget or MissionType.CrossbowEventTrialZombie or MissionType.CrossbowEventTrialBullseye =>
                Calculate(GUNID.Crossbow_001, firstLevels),
            _ => GetCurEquipedGunBattle(indexEquip),
        };
        LendGun(ref gun);
        return gun;
    }

    public UpgradeWeaponRecord? GetCurEquipedGunBattle(int indexEquip) =>
        userData.equipedItems.TryGetValue(indexEquip, out int gun) ? GetOwnedGunConfigById(gun) : null;

    public UpgradeWeaponRecord? GetOwnedGunConfigById(int gunid)
    {
        if (ConfigManager.instance.configItem.GetConfigByID(gunid) == null)
        {
            return null;
        }

        return userData.guns.TryGetValue(gunid, out InfoGun? owned) ? Calculate(gunid, owned.part_levels)
            : userData.inventory.ContainsKey(gunid) ? ConfigManager.instance.configUpgradeItem.GetConfigById(gunid)
            : null;
    }

    /// <summary>Takes a gun in hand.</summary>
    public void EquipedItems(int indexEquip, int curItemID)
    {
        userData.equipedItems[indexEquip] = curItemID;
        isGameResourceChanged = true;
        CallEquipedItemsChange();
    }

    public UpgradeWeaponRecord? GetDefaultGun() => ConfigManager.instance.configUpgradeItem.GetConfigByIdLevel(DefaultGun, 1);

    /// <summary>A full clip; a reload costs nothing of the stock.</summary>
    public int ReloadAmmo(int currentBullet, int clipSize, int idGun) => clipSize;

    /// <summary>What there is to reload with: a clip, for every gun in the table.</summary>
    public int GetCurBulletGun(int idGun) => ConfigManager.instance.configUpgradeItem.GetConfigById(idGun)?.clipSize ?? 0;

    /// <summary>The player can pay for a clip of the gun.</summary>
    public bool CheckCanBuySomeBullet(int idItem) =>
        ConfigManager.instance.configUpgradeItem.GetConfigById(idItem) is { } gun && (gun.ammoPriceType == 2 ? gameMoney : payMoney) >= gun.ammoPrice;

    public void AddBulletGun(int idGun, int bulletAdd)
    {
        userData.ammoInventory[idGun] = userData.ammoInventory.GetValueOrDefault(idGun) + bulletAdd;
        CallAmmoChange();
    }

    // A story, or a trial, puts another gun into the player's hands.
    partial void LendGun(ref UpgradeWeaponRecord? gun);

    private UpgradeWeaponRecord? GetSniperGun()
    {
        userData.ammoInventory.TryAdd(GUNID.Sniper_AWM, SniperStock);
        return Calculate(GUNID.Sniper_AWM, firstLevels);
    }

    private static UpgradeWeaponRecord? Calculate(int gun, int[] parts)
    {
        var calculator = new GunPowerCalculator(gun, parts);
        calculator.Calculate();
        return calculator.GetUpgradeRec(-1);
    }
}
