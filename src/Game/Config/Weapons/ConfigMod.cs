using System.Globalization;

namespace SableFen.Game.Config;

/// <summary>A small device on a gun, or a drone.</summary>
public sealed class ModRecord
{
    public int Id, NameId;

    /// <summary>Its placeholders take the figures of the mod's level.</summary>
    public int DesId;

    /// <summary>A <see cref="Arsenal.ModType"/> and a <see cref="ModCategory"/>.</summary>
    public int Type, Category;
    public int MaxLevel;

    /// <summary>Figures of the first level, and what each later level adds, joined by "|".</summary>
    public string strBaseStat = "", strUpgradeStat = "";
    public string iconName = "", none = "";

    [NotInFile] public List<float> BaseStats = [], UpgradeStat = [];

    /// <summary>The figures at a level; only whole levels count.</summary>
    public float[] StatsAt(float level) => [.. BaseStats.Zip(UpgradeStat, (first, step) => first + step * (int)(level - 1f))];

    internal void ParseStats()
    {
        (BaseStats, UpgradeStat) = ([], []);
        foreach ((string first, string step) in strBaseStat.Split('|').Zip(strUpgradeStat.Split('|')))
        {
            if (float.TryParse(first, CultureInfo.InvariantCulture, out float value) && float.TryParse(step, CultureInfo.InvariantCulture, out float gain))
            {
                BaseStats.Add(value);
                UpgradeStat.Add(gain);
            }
        }
    }
}

/// <summary>Grows with every copy, or works for two hours.</summary>
public enum ModCategory { Upgradeable = 1, LimitedTime }

public sealed class ConfigMod() : GConfigDataTable<ModRecord>("ConfigMod")
{
    public ModRecord? GetModConfigById(int id) => FindRecordByIndex(nameof(ModRecord.Id), id);

    public List<ModRecord> GetModConfigByType(int type) => records.FindAll(mod => mod.Type == type);

    public ModRecord? GetModConfigByIconName(string iconname) => FindRecordByIndex(nameof(ModRecord.iconName), iconname);

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(ModRecord.Id));
        RebuildIndexField<string>(nameof(ModRecord.iconName));
        records.ForEach(mod => mod.ParseStats());
    }
}

/// <summary>A place for a mod, and what opens it: gold, gear points or a purchase. One without a price is open from the start.</summary>
public sealed class ModSlotRecord
{
    public int Id, unlockbygold, unlockbygear, unlockbypaying;
    public string defaultPayPrice = "";

    public bool IsFree => unlockbygold == 0 && unlockbygear == 0 && unlockbypaying == 0;
}

public sealed class ConfigModSlot() : GConfigDataTable<ModSlotRecord>("ConfigModSlot")
{
    public ModSlotRecord? GetModConfigById(int id) => FindRecordByIndex(nameof(ModSlotRecord.Id), id);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ModSlotRecord.Id));
}

/// <summary>What a copy of a mod is worth at the exchange.</summary>
public sealed class ModTradeRecord
{
    public int Level, Point;
}

public sealed class ConfigModTrade() : GConfigDataTable<ModTradeRecord>("ConfigModTrade")
{
    /// <summary>Levels beyond the table are worth as much as its last.</summary>
    public int GetPointTradeByModLevel(int level) =>
        FindRecordByIndex(nameof(ModTradeRecord.Level), level)?.Point ?? records.LastOrDefault()?.Point ?? 0;

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ModTradeRecord.Level));
}

/// <summary>How a drone of one level flies and shoots.</summary>
public sealed class ModDroneRecord
{
    public int id, level;

    /// <summary>Seconds between two moves, and of one.</summary>
    public float idleTime, moveTime;
    public int bulletsPerMove, clipSize;

    /// <summary>Percent of what the player's gun does.</summary>
    public int damage;
    public float reloadTime, moveSpeed, RadaRange, AttackRange;
}

public sealed class ConfigModDrone() : GConfigDataTable<ModDroneRecord>("ConfigModDrone")
{
    /// <summary>A level that is not in the table flies like the drone's highest.</summary>
    public ModDroneRecord? GetModConfigByIdLevel(int id, int level) =>
        records.Find(drone => drone.id == id && drone.level == level) ?? records.Where(drone => drone.id == id).MaxBy(drone => drone.level);
}
