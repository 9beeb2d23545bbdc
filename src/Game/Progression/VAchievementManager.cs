using SableFen.Game.Config;

namespace SableFen.Game.Progression;

public sealed partial class VAchievementManager
{
    public void Counter(AchievementType type, int countAdd = 1) => Add(type, countAdd);

    /// <summary>Achievements of this type are at least this far.</summary>
    public void CheckProperty(AchievementType type, int value) => Raise(type, value);

    /// <summary>The first of this type that is still to be won, or nothing.</summary>
    public AchievementRecord? GetCurrAchievementByType(AchievementType type)
    {
        AchievementRecord? current = null;
        FindCurrent(type, ref current);
        return current;
    }

    /// <summary>Told to the games service of the platform, where there is one.</summary>
    public void ReportAchievementCompleteRegion(int region) => ReportRegion(region);

    partial void ReportRegion(int region);

    partial void FindCurrent(AchievementType type, ref AchievementRecord? current);

    partial void Add(AchievementType type, int countAdd);

    partial void Raise(AchievementType type, int value);
}
