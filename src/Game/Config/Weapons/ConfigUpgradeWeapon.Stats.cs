/*
 * Rates guns for comparison and prepares their rows after loading: OnDataLoaded fills in blank
 * heat steps, then has each gun recalculate its damage.
 */
using SableFen.Game.Core;

namespace SableFen.Game.Config;

public sealed partial class ConfigUpgradeWeapon
{
    public int GetMaxLevelByIdConfig(int idItem) => 0;

    public int GetConfigLevelMaxById(int idItem) => VDefine.MAX_GUN_LEVEL;

    /// <summary>Damage of a clip, times the clips that can be emptied and reloaded in a minute: the figure that screens compare guns by.</summary>
    public float GetWeaponPower(UpgradeWeaponRecord gun)
    {
        if (ConfigManager.instance.configItem.GetConfigByID(gun.idItem) is not { } weapon)
        {
            return 0;
        }

        int clip = gun.clipSize;
        // Reload 2000 ms, 100 ms a shot and 30 shots make 5 seconds, so 12 clips a minute; at
        // damage 10 and powerRate 1000 the power is 12 * 300 = 3600.
        float secondsPerClip = (weapon.timeReload / 1000f) + (gun.fire_Rate / 1000f * clip);
        // A gun with neither reload nor firing time rates 0, which avoids a division by zero.
        return secondsPerClip > 0 ? weapon.powerRate / 1000f * (60 / secondsPerClip) * (gun.damage * clip) : 0;
    }

    public void ReCalConfig() => records.ForEach(gun => gun.RecalGunDmg());

    public void ReCalConfigByRegion(int region) => records.ForEach(gun => gun.RecalGunDmgByRegion(region));

    protected override void OnDataLoaded()
    {
        foreach (UpgradeWeaponRecord gun in records.Where(gun => gun.DamageDesOH.Length == 0))
        {
            gun.DamageDesOH = UpgradeWeaponRecord.UsualHeatSteps;
        }

        ReCalConfig();
    }
}
