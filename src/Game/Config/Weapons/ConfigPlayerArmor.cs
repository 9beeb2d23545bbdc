using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Config;

/// <summary>An armour of the player.</summary>
public sealed partial class ConfigPlayerArmorRecord
{
    public int ID;
    public string name = "";
    public int price, iTypePrice;

    /// <summary>Points before any upgrade.</summary>
    public int armor;
    public string image = "";
    public int treeUpgrade;

    public ConfigUpgradeArmorRecord? GetConfig(int curentlevel) => ConfigManager.instance.configUpgradeArmor.GetConfig(curentlevel);

    public ConfigUpgradeArmorRecord? GetInfoUpgradeArmor(int level) => GetConfig(level);

    public int GetTotalArmor(int level) => armor + (GetConfig(level)?.valueArmor ?? 0);

    public int GetMaxLevelUpgrade() => int.MaxValue;

    /// <summary>Whether the player can pay for the level. When not, the balance refuses the price and opens its dialog.</summary>
    public bool CanUpgrade(int level)
    {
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
    public int GoldRepair(int currentDurability, int level) => DataPlayerDefault.GOLD_REPAIR_ARMOR * (GetTotalArmor(level) - currentDurability);
}

public sealed class ConfigPlayerArmor() : GConfigDataTable<ConfigPlayerArmorRecord>("ConfigPlayerArmor")
{
    public ConfigPlayerArmorRecord? GetConfigPlayerRecordByID(int ID) => FindRecordByIndex(nameof(ConfigPlayerArmorRecord.ID), ID);

    public List<ConfigPlayerArmorRecord> GetAllConfigRecord() => records;

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigPlayerArmorRecord.ID));
}

/// <summary>One upgrade level of armours. Level 0 says how the levels beyond the last one grow.</summary>
public sealed class ConfigUpgradeArmorRecord
{
    public int level;
    public byte treeUpgrade;
    public int valueArmor;

    /// <summary>Share of the damage that the armour takes.</summary>
    public int percentReduce;

    /// <summary>0 cash, 1 gold.</summary>
    public byte priceType;
    public int price;

    internal ConfigUpgradeArmorRecord Beyond(int level, ConfigUpgradeArmorRecord? step)
    {
        var row = (ConfigUpgradeArmorRecord)MemberwiseClone();
        row.level = level;
        if (step is not null)
        {
            row.valueArmor = Grow(valueArmor, step.valueArmor, level - this.level);
            row.price = Grow(price, step.price, level - this.level);
        }

        return row;
    }

    private static int Grow(int value, int step, int times)
    {
        var grown = value + (Int128)step * times;
        return grown < 0 || grown > int.MaxValue ? int.MaxValue : (int)grown;
    }
}

public sealed class ConfigUpgradeArmor() : GConfigDataTable<ConfigUpgradeArmorRecord>("ConfigUpgradeArmor")
{
    private readonly Dictionary<int, ConfigUpgradeArmorRecord> dicConfigLoop = [];
    private ConfigUpgradeArmorRecord? configLoop;

    public ConfigUpgradeArmorRecord? GetConfig(int level)
    {
        if (FindRecordByIndex(nameof(ConfigUpgradeArmorRecord.level), level) is { } written)
        {
            return written;
        }

        if (!dicConfigLoop.TryGetValue(level, out var made)
            && FindRecordByIndex(nameof(ConfigUpgradeArmorRecord.level), count) is { } last)
        {
            dicConfigLoop[level] = made = last.Beyond(level, configLoop);
        }

        return made;
    }

    public bool ContainsLevel(int level) => true;

    public int GetMaxLevel() => int.MaxValue;

    protected override void OnDataLoaded()
    {
        configLoop = TakeOut(row => row.level == 0);
        RebuildIndexField<int>(nameof(ConfigUpgradeArmorRecord.level));
    }
}
