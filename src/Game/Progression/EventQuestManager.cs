/*
 * Keeps the player's event quests in step with the quest table, counts progress on them and pays
 * their rewards. Init builds or refreshes the list in Player.eventQuestData, and play is reported
 * through Counter, which hands a quest that reaches its objective to Finish. A quest goes from NEW
 * to DONE to CLAIMED, or straight to CLAIMED if it pays nothing. At a change of day PayFinished
 * has to run before Init(force: true), which replaces the old quests together with their unclaimed
 * rewards.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Progression;

/// <summary>The quests of an event with boxes to open. They pay in its tokens, and count only while it is on.</summary>
public sealed class EventQuestManager
{
    private const int TitleEvent = 100007;
    private const int EnoughQuests = 6;
    private const int RowsOfDifficulty = 3;

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    /// <summary>What counts is reported wherever it happens; whether an event listens is decided here.</summary>
    private static bool Listens =>
        EventStatics.instance.Form == EventForm.FORM1
        && !VTutorialManager.isTutorialPlay
        && Game.lazyEventController.isValidEventTimeAndDownloadDone();

    /// <param name="force">A new day has begun.</param>
    public void Init(bool force)
    {
        // The sort fixes the order of the player's list too, since the loop below pairs quests and
        // rows by index.
        List<EventQuestRecord> rows = [.. ConfigManager.instance.configEventQuest.records.OrderBy(row => row.questType)];
        if (force || Player.eventQuestData.Count != rows.Count)
        {
            Player.eventQuestData = rows.ConvertAll(row => new EventQuestData
            {
                questType = (EventQuestType)row.questType,
                objectId = row.objId,
                difficulty = DifficultyOf(row),
            });
            Player.eventQuestClaimedBigReward = false;
            Game.CallResetEventQuest();
        }

        for (int i = 0; i < rows.Count; i++)
        {
            Refresh(Player.eventQuestData[i], rows[i]);
        }
    }

    /// <summary>A newer table may have come. What the player has done stays, unless the number of quests has changed.</summary>
    public void UpdateQuestInfo(bool isDataObsolete)
    {
        if (!isDataObsolete && Player.eventQuestData.Count > 0)
        {
            Init(force: false);
        }
    }

    public void Counter(EventQuestType type, int count = 1, int objectid = -1)
    {
        if (!Listens)
        {
            return;
        }

        foreach (EventQuestData quest in Player.eventQuestData)
        {
            // Only NEW quests count, so a finished one cannot finish again. A casino quest with
            // objectId 500 takes winnings of 500 or 800 but not 300; other types need the exact
            // id.
            if (quest.questType == type && quest.status == EventQuestStatus.NEW && IsAbout(quest, objectid))
            {
                quest.curCounter += count;
                if (quest.curCounter >= quest.counterObjective)
                {
                    // This may call Counter again while the loop runs, which works because quests
                    // are changed in place and the list itself is not.
                    Finish(quest);
                }
            }
        }
    }

    /// <summary>Pays a finished quest, once.</summary>
    public void Claim(EventQuestData quest)
    {
        if (quest.status == EventQuestStatus.DONE)
        {
            // Marked before paying, so that a repeated call finds it no longer DONE. With
            // havex2Token a reward of 50 tokens and 2 gold pays 100 tokens and 2 gold.
            quest.status = EventQuestStatus.CLAIMED;
            Game.AddLazyEventTokens(quest.rewardMoney * (Player.havex2Token ? 2 : 1));
            if (quest.rewardGold > 0)
            {
                Game.AddPayMoney(quest.rewardGold, TradeFeature.Event);
            }

            Game.SaveChange();
            Game.CallQuestComplete();
        }
    }

    /// <summary>
    /// With 9 quests 6 are enough, with 4 all 4 are needed. An empty list gives 0, which is why
    /// CanClaimBigReward also asks for at least one finished quest.
    /// </summary>
    public int NUM_QUEST_TO_CLAIM_GOLD => Math.Min(EnoughQuests, Player.eventQuestData.Count);

    public static int GOLD_FINISH_ALL_QUEST => 15;

    /// <summary>Enough quests of the day are finished, and their gold was not claimed.</summary>
    public bool CanClaimBigReward() =>
        CountFinishedQuest() is > 0 and var finished && finished >= NUM_QUEST_TO_CLAIM_GOLD && !Player.eventQuestClaimedBigReward;

    public void ClaimBigReward()
    {
        if (CanClaimBigReward())
        {
            Player.eventQuestClaimedBigReward = true;
            Game.AddPayMoney(GOLD_FINISH_ALL_QUEST, TradeFeature.Event);
            Game.SaveChange();
        }
    }

    /// <summary>They are about to be cleared.</summary>
    internal void PayFinished()
    {
        ClaimBigReward();
        Player.eventQuestData.ForEach(Claim);
    }

    public List<EventQuestData> GetIncompleteQuest() =>
        Player.eventQuestData.FindAll(quest => quest.status == EventQuestStatus.NEW);

    /// <summary>The first one to claim, or -1.</summary>
    public int GetIndexQuestCompleteButNotClaimed() =>
        Player.eventQuestData.FindIndex(quest => quest.status == EventQuestStatus.DONE);

    /// <summary>
    /// Claimed quests are included, so claiming them one by one does not take away the right to the
    /// big reward.
    /// </summary>
    public int CountFinishedQuest() => Player.eventQuestData.Count(quest => quest.status != EventQuestStatus.NEW);

    public DailyQuestAction GetQuestAction(EventQuestType questType) =>
        questType switch
        {
            EventQuestType.Complete2EventQuest => DailyQuestAction.NONE,
            EventQuestType.GetGoldInCasino => DailyQuestAction.OPEN_CASINO,
            _ => DailyQuestAction.ENTER_ANY_MISSION,
        };

    public void ExecuteQuest(EventQuestData quest) => DailyQuestManager.Execute(GetQuestAction(quest.questType));

    public int CountFinishedQuestButNotClaimed() => Player.eventQuestData.Count(quest => quest.status == EventQuestStatus.DONE);

    /// <summary>A quest about winnings takes any that are large enough.</summary>
    private static bool IsAbout(EventQuestData quest, int objectid) =>
        quest.objectId == objectid || (quest.questType == EventQuestType.GetGoldInCasino && quest.objectId < objectid);

    private static bool Pays(EventQuestData quest) => quest.rewardMoney != 0 || quest.rewardGold != 0;

    /// <summary>
    /// Goes by the row's place in the unsorted table: places 0 to 2 give 0 and place 7 gives 7 / 3
    /// = 2, which is then clamped to the range EASY to HARD.
    /// </summary>
    private static EventQuestDifficulty DifficultyOf(EventQuestRecord row) =>
        (EventQuestDifficulty)
            Math.Clamp(
                ConfigManager.instance.configEventQuest.records.IndexOf(row) / RowsOfDifficulty,
                (int)EventQuestDifficulty.EASY,
                (int)EventQuestDifficulty.HARD
            );

    /// <summary>The table may have been changed since; what the player has done stays.</summary>
    private static void Refresh(EventQuestData quest, EventQuestRecord row)
    {
        // If the row at this index now describes another quest, the stored one keeps its old text,
        // objective and rewards.
        if ((int)quest.questType == row.questType && quest.objectId == row.objId)
        {
            // Without useRank the level is taken as 1. A row with moneyBonus 20 and money 5 pays
            // 20 + 10 * 5 = 70 at level 10, or 25 without useRank.
            int level = row.useRank != 0 ? Game.level : 1;
            quest.descriptionId = row.descId;
            quest.counterObjective = row.counter;
            quest.rewardMoney = row.moneyBonus + level * row.money;
            quest.rewardGold = row.goldBonus + level * row.gold;
        }

        if (quest.status == EventQuestStatus.DONE && !Pays(quest))
        {
            quest.status = EventQuestStatus.CLAIMED;
        }
    }

    private void Finish(EventQuestData quest)
    {
        // One report can overshoot: 8 of 10 plus 5 is stored as 10.
        quest.curCounter = quest.counterObjective;
        quest.status = Pays(quest) ? EventQuestStatus.DONE : EventQuestStatus.CLAIMED;
        Game.CallQuestComplete();
        Game.isGameResourceChanged = true;
        // A quest of this type does not count towards its own type, which also ends the recursion
        // through Counter.
        if (quest.questType != EventQuestType.Complete2EventQuest)
        {
            Counter(EventQuestType.Complete2EventQuest);
        }

        Game.SaveGame();
        VNofitication.instance.ShowEventQuest(
            VUtil.GetString(TitleEvent),
            QuestText.Describe(quest.descriptionId, quest.counterObjective, quest.objectId)
        );
    }
}
