using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;

namespace SableFen.Game.Core;

/// <summary>The quest and achievement managers, and the live event that some of them serve.</summary>
public sealed partial class VSystem
{
    public QuestManager questManager { get; } = new();

    public DailyQuestManager dailyQuestManager { get; } = new();

    public BattlePassQuestManager battlePassQuestManager { get; } = new();

    public EventQuestManager eventQuestManager { get; } = new();

    public VAchievementManager achievementManager { get; } = new();

    public LazyEventController lazyEventController { get; } = new();

    public EventStatics eventStatics { get; } = new();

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
        else if (currency == VirtualCurrency.OTHER)
        {
            dailyQuestManager.Counter(DailyQuestType.CollectEventItem, value);
            questManager.Counter(QuestType.GetDropItemFromZombie, -1, value);
        }
    }
}
