using SableFen.Game.Config;

namespace SableFen.Game.Core;

public static partial class VUtil
{
    /// <summary>Those of a chain are numbered, and go on counting when the last one repeats.</summary>
    public static string GetNameAchievement(AchievementRecord row) =>
        NameOfRepeat(row, VSystem.instance.userData.achievementLoopCount.GetValueOrDefault(row.achievementId));

    /// <param name="repeats">How often it has been won before.</param>
    public static string NameOfRepeat(AchievementRecord row, int repeats) =>
        row.loop == 0 && ConfigManager.instance.configAchievement.CountAchievementByType(row.objectiveType) == 1
            ? GetString(row.nameId)
            : $"{GetString(row.nameId)} {row.skull + repeats}";
}
