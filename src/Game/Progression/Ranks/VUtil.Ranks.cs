using SableFen.Game.Config;

namespace SableFen.Game.Core;

public static partial class VUtil
{
    /// <summary>The title that goes with a level. Levels beyond the table keep the last one and are numbered.</summary>
    public static string GetNameRank(int level)
    {
        ConfigLevelUp levels = ConfigManager.instance.configLevelUp;
        string name = levels.GetConfigByLevel(level) is { } record ? GetString(record.idNameRank) : "";
        return level > levels.maxLevelConfig ? $"{name} {level - levels.maxLevelConfig}" : name;
    }
}
