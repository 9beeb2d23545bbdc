using System.Globalization;

namespace SableFen.Game.Config;

/// <summary>A small device on a gun, or a drone.</summary>
public sealed partial class ModRecord
{
    public int Id,
        NameId;

    /// <summary>Its placeholders take the stats of the mod's level.</summary>
    public int DesId;

    /// <summary>A <see cref="Arsenal.ModType"/> and a <see cref="ModCategory"/>.</summary>
    public int Type,
        Category;
    public int MaxLevel;

    /// <summary>Figures of the first level, and what each later level adds, joined by "|".</summary>
    public string strBaseStat = "",
        strUpgradeStat = "";
    public string iconName = "",
        none = "";

    [NotInFile]
    public List<float> BaseStats = [],
        UpgradeStat = [];

    public bool IsUpgradeable => Category == (int)ModCategory.Upgradeable;

    public string CategoryText => Core.VUtil.GetString(IsUpgradeable ? 10536 : 10537);

    /// <summary>The stats at a level; only whole levels count.</summary>
    public float[] StatsAt(float level) => [.. BaseStats.Zip(UpgradeStat, (first, step) => first + step * (int)(level - 1f))];

    internal void ParseStats()
    {
        BaseStats = [];
        UpgradeStat = [];
        foreach ((string first, string step) in strBaseStat.Split('|').Zip(strUpgradeStat.Split('|')))
        {
            if (
                float.TryParse(first, CultureInfo.InvariantCulture, out float value)
                && float.TryParse(step, CultureInfo.InvariantCulture, out float gain)
            )
            {
                BaseStats.Add(value);
                UpgradeStat.Add(gain);
            }
        }
    }
}

public sealed class ConfigMod() : GConfigDataTable<ModRecord>("ConfigMod")
{
    public ModRecord? GetModConfigById(int id) => FindRecordByIndex(nameof(ModRecord.Id), id);

    public List<ModRecord> GetModConfigByType(int type) => records.FindAll(mod => mod.Type == type);

    public List<ModRecord> GetModConfigByCategory(int category) => records.FindAll(mod => mod.Category == category);

    public ModRecord? GetModConfigByIconName(string iconname) => FindRecordByIndex(nameof(ModRecord.iconName), iconname);

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(ModRecord.Id));
        RebuildIndexField<string>(nameof(ModRecord.iconName));
        records.ForEach(mod => mod.ParseStats());
    }
}
