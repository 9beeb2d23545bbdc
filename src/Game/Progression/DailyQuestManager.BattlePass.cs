/*
 * Looks after the daily quests that come with a battle pass. They lie in the player's data along
 * with the day of their draw, and other code reaches them through BattlePassQuests, which draws a
 * new set when the list is empty or its day is past. A draw first hands over the finished quests
 * for payment, since it replaces the list. CountForBattlePass moves quests from NEW to DONE, and
 * Claim takes them on to CLAIMED.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Progression;

/// <summary>A battle pass brings quests of the day of its own.</summary>
public sealed partial class DailyQuestManager
{
    private const int TitleBattlePass = 5700;
    private const int NoReward = -1;

    /// <summary>Those of today, drawn when they are first asked for; none without a battle pass.</summary>
    public List<NewQuestData> BattlePassQuests
    {
        // Reading this can change the player's data, as it may pay old quests and draw new ones.
        get
        {
            if (!Game.lazyEventController.IsValidBattlePass)
            {
                // A separate empty list; the stored quests stay as they are.
                return [];
            }

            // A day may have begun while nobody knew that the pass was on.
            if (
                Player.dailyBattlePassQuest.Count == 0
                || Player.DailyBattlePassQuestDay is not 0 and var day && day < Game.countLastDayGift
            )
            {
                // A recorded day of 12 is replaced on day 13. A recorded day of 0 is not compared,
                // so then only an empty list brings a draw.
                InitBattlePassDailyQuest();
            }

            return Player.dailyBattlePassQuest;
        }
    }

    /// <summary>Pays a finished quest of the battle pass, once.</summary>
    public void Claim(NewQuestData quest)
    {
        if (quest.status != DailyQuestStatus.DONE)
        {
            return;
        }

        // The step to CLAIMED travels along as a callback, so the quest stays DONE until
        // GiveEventReward runs it.
        Game.lazyEventController.GiveEventReward(
            TradeFeature.DailyQuest,
            [new EventReward(quest.rewardId, quest.rewardAmount)],
            invi: false,
            marking: () => quest.status = DailyQuestStatus.CLAIMED
        );
        Game.CallQuestComplete();
        Game.questManager.Counter(QuestType.CompletedDailyQuest);
    }

    /// <summary>
    /// Quests of the Vip group are paid only to those who bought the pass. Unfinished quests may be
    /// passed along too, as Claim ignores them.
    /// </summary>
    private void PayFinishedOfPass() =>
        Player
            .dailyBattlePassQuest.FindAll(quest => Player.isLazyEventPaidUser || quest.questGroup != (int)QuestGroupV2.Vip)
            .ForEach(Claim);

    /// <summary>A pass may name no table of them.</summary>
    private void InitBattlePassDailyQuest()
    {
        // Noted before paying: if anything reads BattlePassQuests during the payment, the day
        // already matches and no second draw starts.
        Player.DailyBattlePassQuestDay = Game.countLastDayGift;
        Game.lazyEventController.PayFirst(PayFinishedOfPass);
        Player.dailyBattlePassQuest = (
            Game.lazyEventController.dataEventForm4DailyQuest?.GetRandomQuestV2(EventStatics.instance.Event4_NumOfDailyQuest)
            ?? []
        ).ConvertAll(row => new NewQuestData
        {
            questType = (DailyQuestType)row.questType,
            descriptionId = row.descId,
            objectId = row.objId,
            objectName = row.objName,
            counterObjective = row.counter,
            rewardId = row.rewardId,
            rewardAmount = row.rewardAmount,
            questGroup = row.questGroup,
        });
    }

    private void CountForBattlePass(DailyQuestType type, int counter)
    {
        // Going through the property means that a due draw happens first, and the report then
        // counts for the new quests.
        foreach (NewQuestData quest in BattlePassQuests)
        {
            if (quest.status != DailyQuestStatus.NEW || quest.questType != type)
            {
                continue;
            }

            quest.curCounter = Advance(type, quest.curCounter, counter);
            if (quest.curCounter >= quest.counterObjective)
            {
                quest.curCounter = quest.counterObjective;
                // With no reward there is nothing to claim, so the quest skips DONE.
                quest.status = quest.rewardId == NoReward ? DailyQuestStatus.CLAIMED : DailyQuestStatus.DONE;
                Announce(VUtil.GetString(TitleBattlePass), quest.descriptionId, quest.counterObjective, quest.objectId);
            }
        }
    }
}
