using SableFen.Game.PlayerData;
using SableFen.Game.Progression;

namespace SableFen.Game.Core;

/// <summary>Who counts the player's deeds.</summary>
public sealed partial class VSystem
{
    public QuestManager questManager { get; } = new();

    public DailyQuestManager dailyQuestManager { get; } = new();

    public EventQuestManager eventQuestManager { get; } = new();

    public VAchievementManager achievementManager { get; } = new();

    /// <summary>What was earned counts too.</summary>
    internal void CountEarnings(VirtualCurrency currency, int value)
    {
        if (currency == VirtualCurrency.CASH)
        {
            questManager.Counter(QuestType.GameMoney, -1, value);
        }
        else if (currency == VirtualCurrency.GOLD)
        {
            dailyQuestManager.Counter(DailyQuestType.MakeGold, value);
        }
    }
}
