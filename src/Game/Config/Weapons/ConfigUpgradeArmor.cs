/*
 * Gives the armour upgrade row for a level, whether the table writes it or not. OnDataLoaded sets
 * the level 0 row aside as the step; GetConfig returns a written row if the index has one, and
 * otherwise lets Beyond extend the last row by that step and keeps the result.
 */
namespace SableFen.Game.Config;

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
        // Works on a copy, so the last row stays unchanged while percentReduce and priceType carry
        // over.
        var row = (ConfigUpgradeArmorRecord)MemberwiseClone();
        row.level = level;
        if (step is not null)
        {
            // With a last level of 50, price 1000 and step price 200, level 53 costs 1000 + 200 *
            // 3 = 1600.
            row.valueArmor = Grow(valueArmor, step.valueArmor, level - this.level);
            row.price = Grow(price, step.price, level - this.level);
        }

        return row;
    }

    private static int Grow(int value, int step, int times)
    {
        // Int128 holds the full product, so a huge level ends at int.MaxValue instead of wrapping.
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

        // The row count is looked up as the last level, so levels must run from 1 without gaps.
        if (
            !dicConfigLoop.TryGetValue(level, out var made)
            && FindRecordByIndex(nameof(ConfigUpgradeArmorRecord.level), count) is { } last
        )
        {
            dicConfigLoop[level] = made = last.Beyond(level, configLoop);
        }

        return made;
    }

    public bool ContainsLevel(int level) => true;

    public int GetMaxLevel() => int.MaxValue;

    protected override void OnDataLoaded()
    {
        configLoop = Extract(row => row.level == 0);
        RebuildIndexField<int>(nameof(ConfigUpgradeArmorRecord.level));
    }
}
