/*
 * Serves the tables for guns, skins, armor, gun mods, drones and gear, and the symbols of large
 * amounts. Nearly all go through Table, which finds the file by the accessor's name and caches
 * what it loads. Those with setters can be swapped or dropped while the game runs. The currency
 * table keeps a field of its own instead of an entry in the shared cache.
 */
using System.Diagnostics.CodeAnalysis;

namespace SableFen.Game.Config;

public sealed partial class ConfigManager
{
    private ConfigCurrency? _configCurrency;

    /// <summary>
    /// Holds weapons, not the shop's items. What ReloadNRUSpecialConfig stores sits under this
    /// accessor's key, so readers get it until null is assigned, as UnloadRankSystemConfig does;
    /// the next read then loads the file named here.
    /// </summary>
    [AllowNull, Table("Config/AllItem/ConfigWeapon_5.3")]
    public ConfigWeapon configItem
    {
        get => Table<ConfigWeapon>();
        set => Store(value);
    }

    /// <summary>
    /// Swapped and dropped along with configItem, so that guns and their upgrade rows come from the
    /// same set.
    /// </summary>
    [AllowNull, Table("Config/AllItem/ConfigUpgradeWeapon_5.15")]
    public ConfigUpgradeWeapon configUpgradeItem
    {
        get => Table<ConfigUpgradeWeapon>();
        set => Store(value);
    }

    [AllowNull, Table("Config/AllItem/ConfigWeaponBattlePass", Key = "ConfigWeaponBattlePass")]
    public ConfigWeaponBattlePass configBattlePassGun
    {
        get => Table<ConfigWeaponBattlePass>();
        set => Store(value);
    }

    [Table("Config/AllItem/ConfigWeaponPart_5.15")]
    public ConfigGunParts configGunParts => Table<ConfigGunParts>();

    [Table("Config/AllItem/ConfigWeaponAnimation_5.3")]
    public ConfigWeaponAnim configWeaponAnim => Table<ConfigWeaponAnim>();

    [Table("Config/AllItem/ConfigWeaponUpgradeEffect")]
    public ConfigWeaponUpgradeEffect configItemUpgradeEffect => Table<ConfigWeaponUpgradeEffect>();

    [Table("Config/WorldOps/ConfigConvertGunToReward")]
    public ConfigConvertGunToReward configConvertGunToReward => Table<ConfigConvertGunToReward>();

    [Table("Config/RecommendGun/RecommendGun")]
    public ConfigRecommendGun configRecommendGun => Table<ConfigRecommendGun>();

    [AllowNull, Table("DataEvents/ConfigWeaponSkin")]
    public ConfigWeaponSkin configItemSkin
    {
        get => Table<ConfigWeaponSkin>();
        set => Store(value);
    }

    /// <summary>
    /// The explicit key leaves off the file's _5.33 suffix, so the file can be renamed while the
    /// key stays "confighandskin".
    /// </summary>
    [AllowNull, Table("DataEvents/ConfigHandSkin_5.33", Key = "confighandskin")]
    public ConfigHandSkin configHandSkin
    {
        get => Table<ConfigHandSkin>();
        set => Store(value);
    }

    [Table("Config/AllItem/ConfigPlayerArmor")]
    public ConfigPlayerArmor configPlayerArmor => Table<ConfigPlayerArmor>();

    [Table("Config/AllItem/ConfigUpgradeArmor")]
    public ConfigUpgradeArmor configUpgradeArmor => Table<ConfigUpgradeArmor>();

    [Table("Config/GunMod/ConfigMod")]
    public ConfigMod configMod => Table<ConfigMod>();

    /// <summary>
    /// The key is "configmodslot", not the file name ConfigSlot; dropping by name must use the key.
    /// </summary>
    [Table("Config/GunMod/ConfigSlot", Key = "configmodslot")]
    public ConfigModSlot configModSlot => Table<ConfigModSlot>();

    [Table("Config/GunMod/ConfigModTrade")]
    public ConfigModTrade configModTrade => Table<ConfigModTrade>();

    [Table("Config/GunMod/ConfigModDrone")]
    public ConfigModDrone configModDrone => Table<ConfigModDrone>();

    [Table("Config/GunMod/ConfigDroneData")]
    public ConfigDroneData configDroneData => Table<ConfigDroneData>();

    [Table("Config/Gear/ConfigGear")]
    public ConfigGear configGear => Table<ConfigGear>();

    [Table("Config/Gear/ConfigGearUpgrade")]
    public ConfigGearUpgrade configGearUpgrade => Table<ConfigGearUpgrade>();

    [Table("Config/Gear/ConfigDamageLimitByGear")]
    public ConfigDamageLimitByGear configDamageLimitByGear => Table<ConfigDamageLimitByGear>();

    [Table("Config/Effect/ConfigEff")]
    public ConfigEff configEff => Table<ConfigEff>();

    /// <summary>Unit symbols of large amounts. Dropping tables by name does not reach it.</summary>
    [AllowNull]
    public ConfigCurrency configCurrency
    {
        get
        {
            // Passing the field by reference keeps the loaded table in it. The null-forgiving
            // return only quiets the compiler: if the loader leaves the field null, callers
            // receive null.
            ConfigLoader.LoadDataConfig(ref _configCurrency, "Config/ConfigCurrency");
            return _configCurrency!;
        }
        // Null simply empties the field, with no fallback kept in dropped.
        set => _configCurrency = value;
    }
}
