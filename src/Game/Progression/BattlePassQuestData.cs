using SableFen.Game.Config;
using SableFen.Game.Events;

namespace SableFen.Game.Progression;

/// <summary>A weekly quest of the battle pass, and how far the player is with it.</summary>
public sealed class BattlePassQuestData(BattlePassQuestRecord row)
{
    private const int Anything = -1;

    public int curCounter;
    public DailyQuestStatus status;

    public int questId => row.id;

    /// <summary>The week of the pass in which it counts; the first is 1.</summary>
    public int week => row.week;

    /// <summary>Whom it is for.</summary>
    public BattlePassQuestType questGroup => (BattlePassQuestType)row.pass;

    public QuestType questType => (QuestType)row.questType;

    public int descriptionId => row.descId;

    /// <summary>What it is about: a gun id, a zombie kind; -1 for anything.</summary>
    public int objectId => row.objId;

    public int objectNameId => row.objName;

    public int counterObjective => row.counter;

    public int rewardId => row.rewardId;

    public int rewardAmount => row.rewardAmount;

    public EventReward Reward => new(rewardId, rewardAmount);

    public int skipQuestCard => row.skipQuestCard;

    /// <summary>It counts this week. Visits also count for the weeks to come.</summary>
    public bool IsOpen(int activeWeek) => week == activeWeek || (questType == QuestType.LoginEvent && week > activeWeek);

    /// <summary>It is about this thing. For a place in the ranking any better place will do.</summary>
    public bool IsAbout(int idObject) =>
        objectId == Anything || objectId == idObject || (questType == QuestType.ReachTopRaidBoss && objectId > idObject);

    /// <summary>What can be claimed comes first, then the others by how far they are, then what was claimed.</summary>
    public bool PriorityThan(BattlePassQuestData other) => Rank.CompareTo(other.Rank) > 0;

    private (int, float) Rank =>
        status switch
        {
            DailyQuestStatus.DONE => (2, 0f),
            DailyQuestStatus.NEW => (1, (float)curCounter / counterObjective),
            _ => (0, 0f),
        };
}
