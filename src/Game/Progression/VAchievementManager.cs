namespace SableFen.Game.Progression;

public sealed partial class VAchievementManager
{
    public void Counter(AchievementType type, int countAdd = 1) => Add(type, countAdd);

    /// <summary>Achievements of this type are at least this far.</summary>
    public void CheckProperty(AchievementType type, int value) => Raise(type, value);

    partial void Add(AchievementType type, int countAdd);

    partial void Raise(AchievementType type, int value);
}
