/*
 * Answers lookups by PvP level from an index over the rows, and makes up a row for a level that
 * the file lacks, kept so that it is built only once.
 */
namespace SableFen.Game.Config;

public sealed class ConfigLevelPvPRecord
{
    public int level,
        exp;

    /// <summary>Medals.</summary>
    public int levelReward;
}

public sealed class ConfigLevelPvP : GConfigDataTable<ConfigLevelPvPRecord>
{
    private readonly Dictionary<int, ConfigLevelPvPRecord> dicConfig = [];

    /// <summary>A level without a row is like the last row. Nothing only while the table is empty.</summary>
    public ConfigLevelPvPRecord? GetConfigByLevel(int level)
    {
        // Without rows there is no index and FindRecordByIndex would throw, so the pattern must
        // match first.
        if (!dicConfig.TryGetValue(level, out ConfigLevelPvPRecord? row) && records is [.., var last])
        {
            dicConfig[level] = row = FindRecordByIndex(nameof(ConfigLevelPvPRecord.level), level)
                ?? new ConfigLevelPvPRecord
                {
                    level = level,
                    exp = last.exp,
                    levelReward = last.levelReward,
                };
        }

        return row;
    }

    /// <summary>
    /// This is the highest level only if the file lists its levels in ascending order.
    /// </summary>
    public int GetMaxLevel() => records is [.., var last] ? last.level : 0;

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigLevelPvPRecord.level));
}
