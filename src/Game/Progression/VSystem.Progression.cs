using SableFen.Game.Campaign.Regions;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;

namespace SableFen.Game.Core;

/// <summary>The quest and achievement managers, and the live event that some of them serve.</summary>
public sealed partial class VSystem
{
    /// <summary>The map suggests a quest when it shows. Off in this version.</summary>
    public bool useNoticePanelForQuest;

    public QuestManager questManager { get; } = new();

    public DailyQuestManager dailyQuestManager { get; } = new();

    public BattlePassQuestManager BattlePassQuestManager { get; } = new();

    public EventQuestManager eventQuestManager { get; } = new();

    public VAchievementManager achievementManager { get; } = new();

    public LazyEventController lazyEventController { get; } = new();

    public EventStatics EventStatics { get; } = new();

    public bool HasEventQuests => lazyEventController.isValidEventTimeAndDownloadDone() && EventStatics.Form == EventForm.FORM1;

    /// <summary>A player comes to the quest screen from a crate event, and a developer from the map.</summary>
    public bool HasQuestScreen => HasEventQuests || isUseCheat;

    /// <summary>Reports what was reached before a quest asked for it.</summary>
    public void CheckQuestProperties()
    {
        questManager.CheckProperty(QuestType.ReachMission, RegionManager.CampaignProgress);
        questManager.CheckProperty(QuestType.ReachLevel, level);
        foreach ((int gun, int gunLevel) in userData.inventory)
        {
            questManager.CheckProperty(QuestType.UpgradeGunToLevel, gun, gunLevel);
            questManager.CheckProperty(QuestType.GunAcquired, gun, 1);
        }
    }

    /// <summary>What was earned counts too.</summary>
    internal void CountEarnings(VirtualCurrency currency, int value)
    {
        if (currency == VirtualCurrency.CASH)
        {
            questManager.Counter(QuestType.GameMoney, -1, value);
            achievementManager.MoneyChangeMonitor(gameMoney);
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
