using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Progression;

/// <summary>
/// Main quests: three at a time, handed out one after another. What they pay brings skulls, and skulls raise the rank.
/// The rest of the game reports what happened; the quests know what counts.
/// </summary>
public sealed partial class QuestManager
{
    private const int FirstQuests = 3;

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    private static ConfigQuest Table => ConfigManager.instance.configQuest;

    [LoadingStep(typeof(FirstLoading), 99, "Quest Init", Order = 10)]
    private static void InitAll()
    {
        Game.questManager.Init();
        Game.dailyQuestManager.Init(false);
        Game.eventQuestManager.Init(false);
        Game.achievementManager.Init();
        Game.Earned += Game.CountEarnings;
    }

    /// <summary>After the profile was read: new quests of the table join, lost ones are replaced, a new player gets the first.</summary>
    public void Init()
    {
        bool isNew = Player.questMissionData == null;
        Player.questMissionData ??= [];
        if (isNew)
        {
            Player.questReceivedStatus = [];
            Player.questLoopCount = [];
            Game.levelQuestMission = DataPlayerDefault.Default_Level;
            Game.currSkull = 0;
        }

        foreach (QuestRecord quest in Table.records)
        {
            Player.questReceivedStatus.TryAdd(quest.questId, false);
        }

        foreach (QuestData quest in Player.questMissionData.Values.ToArray())
        {
            if (Table.GetQuest(quest.questId) is { } row)
            {
                quest.questType = (QuestType)row.questType;
                quest.counterObjective = row.counter;
                quest.idObject = row.idObject;
            }
            else
            {
                Player.questMissionData.Remove(quest.questId);
                HandOut(GetNextQuest());
            }
        }

        for (int i = 0; isNew && i < FirstQuests; i++)
        {
            HandOut(GetNextQuest());
        }
    }

    /// <summary>The first that was never handed out and asks for something new; then repeating ones by chance.</summary>
    public QuestRecord? GetNextQuest()
    {
        foreach ((int id, bool received) in Player.questReceivedStatus)
        {
            if (!received && Table.GetQuest(id) is { } next && !IsExistedQuestType(id))
            {
                return next;
            }
        }

        List<QuestRecord> repeating = Table.records.FindAll(quest =>
            quest.loop != 0 && !Player.questMissionData!.ContainsKey(quest.questId)
        );
        if (repeating.Count == 0)
        {
            return null;
        }

        QuestRecord drawn = repeating[Game.random.Range(0, repeating.Count)];
        Player.questLoopCount[drawn.questId] = Player.questLoopCount.GetValueOrDefault(drawn.questId) + 1;
        return drawn;
    }

    /// <summary>An active quest asks for the same.</summary>
    public bool IsExistedQuestType(int questId) =>
        Table.GetQuest(questId) is { } asked
        && Player.questMissionData!.Keys.Any(id =>
            Table.GetQuest(id) is { } active && active.questType == asked.questType && active.idObject == asked.idObject
        );

    public QuestData? GetQuestData(int questId) => Player.questMissionData?.GetValueOrDefault(questId);

    /// <summary>A quest was handed in: another takes its place. Nothing when there is no other.</summary>
    public QuestRecord? ReceiveQuest(QuestRecord oldQuest)
    {
        if (oldQuest.loop != 0)
        {
            Player.questMissionData!.Remove(oldQuest.questId);
        }

        QuestRecord? next = GetNextQuest();
        if (next != null)
        {
            Player.questMissionData!.Remove(oldQuest.questId);
            HandOut(next);
        }

        return next;
    }

    /// <summary>
    /// Pays and counts a finished quest, once, and answers the quest that takes its place. One that nothing could replace stays
    /// in the list, and can be handed in again for that.
    /// </summary>
    public QuestRecord? HandIn(QuestRecord record)
    {
        if (GetQuestData(record.questId) is not { } quest)
        {
            return null;
        }

        if (!quest.rewarded)
        {
            quest.rewarded = true;
            Pay(quest, record);
            Game.dailyQuestManager.Counter(DailyQuestType.CompleteAnyMission);
        }

        QuestRecord? next = ReceiveQuest(record);
        Game.CallQuestComplete();
        Game.SaveChange();
        return next;
    }

    /// <summary>Enough skulls raise the rank, and with it what all quests pay.</summary>
    public void FinishQuest()
    {
        int rank = Game.levelQuestMission;
        if (
            ConfigManager.instance.configQuestMission.GetMissionRecord(rank) is not { } record
            || Game.currSkull < record.numberOfSkull
            || ConfigManager.instance.configLevelUp.GetConfigByLevel(rank + 1) == null
        )
        {
            return;
        }

        Game.levelQuestMission = rank + 1;
        Game.currSkull -= record.numberOfSkull;
        foreach (QuestData quest in Player.questMissionData!.Values)
        {
            quest.rewardPaymentMoney = Table.GetQuest(quest.questId) is { } row ? RewardOf(row) : quest.rewardPaymentMoney;
        }
    }

    public void SetCompletedQuest(int questId)
    {
        if (GetQuestData(questId) is { } quest)
        {
            quest.currCounter = quest.counterObjective;
            Player.skippedQuest.Add(questId);
        }
    }

    private static void Pay(QuestData quest, QuestRecord record)
    {
        const int AidKits = 21,
            Grenades = 20;
        Game.currSkull += record.skull;
        Game.AddGameMoneyInvi(quest.rewardPaymentMoney, TradeFeature.Quest);
        switch (record.numBoost == 0 ? 0 : record.idBoost)
        {
            case 0:
                break;
            case AidKits:
                Game.UpdateAidKit(TradeFeature.Quest, record.numBoost);
                break;
            case Grenades:
                Game.UpdateGrenades(TradeFeature.Quest, record.numBoost);
                break;
            default:
                Game.AddBoostItems(TradeFeature.Quest, record.idBoost, record.numBoost, invi: true);
                break;
        }
    }

    private static void HandOut(QuestRecord? quest)
    {
        if (quest != null)
        {
            Player.questReceivedStatus[quest.questId] = true;
            Player.questMissionData![quest.questId] = new QuestData
            {
                questId = quest.questId,
                questType = (QuestType)quest.questType,
                idObject = quest.idObject,
                counterObjective = quest.counter,
                rewardPaymentMoney = RewardOf(quest),
            };
        }
    }

    private static int RewardOf(QuestRecord quest) =>
        ConfigManager.instance.configQuestMission.GetMissionRecord(Game.levelQuestMission) is { numberOfSkull: > 0 } rank
            ? (int)((float)rank.totalReward / rank.numberOfSkull * quest.skull)
            : 0;
}
