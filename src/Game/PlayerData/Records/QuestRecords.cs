using SableFen.Game.Progression;

namespace SableFen.Game.PlayerData;

/// <summary>One active main quest.</summary>
public sealed partial class QuestData
{
    public int questId;
    public QuestType questType;
    public int counterObjective;
    public int currCounter;
    public int oldCounter;

    /// <summary>What the quest is about: a gun id, a zombie kind.</summary>
    public int idObject;

    public int rewardPaymentMoney;
    public bool rewarded;

    /// <summary>Battles started while the quest was active.</summary>
    public int oneTimeOffer;
}

/// <summary>One regular daily quest.</summary>
public sealed partial class DailyQuestData
{
    public DailyQuestType questType;
    public int descriptionId;
    public int objectId;
    public int counterObjective;
    public int curCounter;
    public int oldCounter;
    public int rewardMoney;
    public int rewardGold;

    /// <summary>Not saved.</summary>
    public int rewardToken;

    public DailyQuestDifficulty difficulty;
    public DailyQuestStatus status;
}

/// <summary>One daily quest of the battle pass.</summary>
public sealed partial class NewQuestData
{
    public DailyQuestType questType;
    public int descriptionId;
    public int objectId;

    /// <summary>Not saved.</summary>
    public int objectName;

    public int counterObjective;
    public int curCounter;

    /// <summary>Reward code: 0 cash, 1 gold, 43 event tokens, -1 none.</summary>
    public int rewardId;

    public int rewardAmount;
    public DailyQuestStatus status;
    public int questGroup;
}

/// <summary>One quest of a live event.</summary>
public sealed partial class EventQuestData
{
    public EventQuestType questType;
    public int descriptionId;
    public int objectId;
    public int counterObjective;
    public int curCounter;
    public int oldCounter;
    public int rewardMoney;
    public int rewardGold;
    public EventQuestDifficulty difficulty;
    public EventQuestStatus status;
}
