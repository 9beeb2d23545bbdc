using SableFen.Game.Progression;

namespace SableFen.Game.Core;

/// <summary>Who counts the player's deeds.</summary>
public sealed partial class VSystem
{
    public QuestManager questManager { get; } = new();

    public DailyQuestManager dailyQuestManager { get; } = new();

    public EventQuestManager eventQuestManager { get; } = new();

    public VAchievementManager achievementManager { get; } = new();
}
