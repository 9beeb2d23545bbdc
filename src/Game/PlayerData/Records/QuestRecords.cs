using SableFen.Game.Progression;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.PlayerData;

/// <summary>One active main quest.</summary>
public sealed class QuestData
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
public sealed class DailyQuestData : CountedQuest<DailyQuestData, DailyQuestType, DailyQuestDifficulty, DailyQuestStatus>
{
    /// <summary>Not saved.</summary>
    public int rewardToken;
}

/// <summary>One daily quest of the battle pass.</summary>
public sealed class NewQuestData : ISavedQuest<NewQuestData>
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

    public int[] ToNumbers() =>
        [(int)questType, descriptionId, objectId, counterObjective, curCounter, rewardId, rewardAmount, (int)status, questGroup];

    public static NewQuestData FromNumbers(Func<int, int> at) =>
        new()
        {
            questType = (DailyQuestType)at(VK_KEY_DAILYBATTLEPASSQUEST_QUEST_TYPE),
            descriptionId = at(VK_KEY_DAILYBATTLEPASSQUEST_DESC_ID),
            objectId = at(VK_KEY_DAILYBATTLEPASSQUEST_OBJ_ID),
            counterObjective = at(VK_KEY_DAILYBATTLEPASSQUEST_COUNTER_OBJ),
            curCounter = at(VK_KEY_DAILYBATTLEPASSQUEST_CURRENT_COUNTER),
            rewardId = at(VK_KEY_DAILYBATTLEPASSQUEST_REWARD_ID),
            rewardAmount = at(VK_KEY_DAILYBATTLEPASSQUEST_REWARD_AMOUNT),
            status = (DailyQuestStatus)at(VK_KEY_DAILYBATTLEPASSQUEST_STATUS),
            questGroup = at(VK_KEY_DAILYBATTLEPASSQUEST_QUEST_GROUP),
        };
}

/// <summary>One quest of a live event.</summary>
public sealed class EventQuestData : CountedQuest<EventQuestData, EventQuestType, EventQuestDifficulty, EventQuestStatus>;
