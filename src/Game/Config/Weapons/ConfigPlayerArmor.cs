/*
 * Describes the player's armours and works out their points, upgrades and costs. An armour holds
 * only its base figures; what a level adds or costs comes from configUpgradeArmor, and CanUpgrade
 * weighs that price against the balances in VSystem.
 */
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Config;

/// <summary>An armour of the player.</summary>
public sealed partial class ConfigPlayerArmorRecord
{
    public int ID;
    public string name = "";
    public int price,
        iTypePrice;

    /// <summary>Points before any upgrade.</summary>
    public int armor;
    public string image = "";
    public int treeUpgrade;

    /// <summary>
    /// The level alone picks the row, so every armour shares the same upgrades.
    /// </summary>
    public ConfigUpgradeArmorRecord? GetConfig(int curentlevel) =>
        ConfigManager.instance.configUpgradeArmor.GetConfig(curentlevel);

    public ConfigUpgradeArmorRecord? GetInfoUpgradeArmor(int level) => GetConfig(level);

    /// <summary>
    /// A base of 50 with a level worth 20 gives 70; a level without a row leaves the base.
    /// </summary>
    public int GetTotalArmor(int level) => armor + (GetConfig(level)?.valueArmor ?? 0);

    public int GetMaxLevelUpgrade() => int.MaxValue;

    /// <summary>Whether the player can pay for the level. When not, the balance refuses the price and opens its dialog.</summary>
    public bool CanUpgrade(int level)
    {
        // GetMaxLevelUpgrade returns int.MaxValue, so that level counts as the end and is refused
        // before any lookup.
        if (level == int.MaxValue || GetConfig(level) is not { } upgrade)
        {
            return false;
        }

        var system = VSystem.instance;
        switch (upgrade.priceType)
        {
            case 0 when system.gameMoney >= upgrade.price:
            case 1 when system.payMoney >= upgrade.price:
                return true;
            // Reached only when the cash falls short, as the guarded label above takes the other
            // case; the charge is sent to be refused, not to buy.
            case 0:
                system.AddGameMoney(-upgrade.price, TradeFeature.UpgradeArmor);
                return false;
            case 1:
                system.AddPayMoney(-upgrade.price, TradeFeature.UpgradeArmor);
                return false;
            default:
                return false;
        }
    }

    /// <summary>Price of making the armour whole.</summary>
    public int GoldRepair(int currentDurability, int level) =>
        DataPlayerDefault.GOLD_REPAIR_ARMOR * (GetTotalArmor(level) - currentDurability);
}

public sealed class ConfigPlayerArmor() : GConfigDataTable<ConfigPlayerArmorRecord>("ConfigPlayerArmor")
{
    public ConfigPlayerArmorRecord? GetConfigPlayerRecordByID(int ID) =>
        FindRecordByIndex(nameof(ConfigPlayerArmorRecord.ID), ID);

    public List<ConfigPlayerArmorRecord> GetAllConfigRecord() => records;

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigPlayerArmorRecord.ID));
}
