using SableFen.Game.Progression;
using SableFen.Protocol;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.PlayerData;

/// <summary>The four kinds of quest.</summary>
internal static partial class CloudKeys
{
    private static CloudKey MainQuests =>
        Collection(
            VK_USERDATA_KEY_QUEST_MISSION_DATA_LENGTH,
            u => u.questMissionData ?? [],
            (en, quest) => WriteMainQuest(en, quest.Key, quest.Value),
            (u, all) =>
                u.questMissionData = LastOfEach(all.Select(de => (de.At(VK_KEY_QUESTMISSION_KEY), ReadMainQuest(de))))
                    is { Count: > 0 } quests
                    ? quests
                    : null
        );

    private static CloudKey DailyQuests =>
        Collection(
            VK_USERDATA_KEY_DAILYQUEST_DATA_LENGTH,
            u => u.dailyQuestData,
            (en, q) =>
                AddInts(
                    en,
                    (int)q.questType,
                    q.descriptionId,
                    q.objectId,
                    q.counterObjective,
                    q.curCounter,
                    q.oldCounter,
                    q.rewardMoney,
                    q.rewardGold,
                    (int)q.difficulty,
                    (int)q.status
                ),
            (u, all) =>
                u.dailyQuestData = [
                    .. all.Select(de => new DailyQuestData
                    {
                        questType = (DailyQuestType)de.At(VK_KEY_DAILYQUEST_QUEST_TYPE),
                        descriptionId = de.At(VK_KEY_DAILYQUEST_DESC_ID),
                        objectId = de.At(VK_KEY_DAILYQUEST_OBJ_ID),
                        counterObjective = de.At(VK_KEY_DAILYQUEST_COUNTER_OBJ),
                        curCounter = de.At(VK_KEY_DAILYQUEST_CURRENT_COUNTER),
                        oldCounter = de.At(VK_KEY_DAILYQUEST_OLD_COUNTER),
                        rewardMoney = de.At(VK_KEY_DAILYQUEST_MONEY),
                        rewardGold = de.At(VK_KEY_DAILYQUEST_GOLD),
                        difficulty = (DailyQuestDifficulty)de.At(VK_KEY_DAILYQUEST_DIFFICULTY),
                        status = (DailyQuestStatus)de.At(VK_KEY_DAILYQUEST_STATUS),
                    }),
                ]
        );

    private static CloudKey CrateEventQuests =>
        Collection(
            VK_USERDATA_KEY_CURRENT_EVENT_QUEST_DATA_LENGTH,
            u => u.eventQuestData,
            (en, q) =>
                AddInts(
                    en,
                    (int)q.questType,
                    q.descriptionId,
                    q.objectId,
                    q.counterObjective,
                    q.curCounter,
                    q.oldCounter,
                    q.rewardMoney,
                    q.rewardGold,
                    (int)q.difficulty,
                    (int)q.status
                ),
            (u, all) =>
                u.eventQuestData = [
                    .. all.Select(de => new EventQuestData
                    {
                        questType = (EventQuestType)de.At(VK_KEY_DAILYQUEST_QUEST_TYPE),
                        descriptionId = de.At(VK_KEY_DAILYQUEST_DESC_ID),
                        objectId = de.At(VK_KEY_DAILYQUEST_OBJ_ID),
                        counterObjective = de.At(VK_KEY_DAILYQUEST_COUNTER_OBJ),
                        curCounter = de.At(VK_KEY_DAILYQUEST_CURRENT_COUNTER),
                        oldCounter = de.At(VK_KEY_DAILYQUEST_OLD_COUNTER),
                        rewardMoney = de.At(VK_KEY_DAILYQUEST_MONEY),
                        rewardGold = de.At(VK_KEY_DAILYQUEST_GOLD),
                        difficulty = (EventQuestDifficulty)de.At(VK_KEY_DAILYQUEST_DIFFICULTY),
                        status = (EventQuestStatus)de.At(VK_KEY_DAILYQUEST_STATUS),
                    }),
                ]
        );

    private static CloudKey BattlePassQuests =>
        Collection(
            VK_USERDATA_KEY_DAILYBATTLEPASSQUEST_DATA_LENGTH,
            u => u.dailyBattlePassQuest,
            (en, q) =>
                AddInts(
                    en,
                    (int)q.questType,
                    q.descriptionId,
                    q.objectId,
                    q.counterObjective,
                    q.curCounter,
                    q.rewardId,
                    q.rewardAmount,
                    (int)q.status,
                    q.questGroup
                ),
            (u, all) =>
                u.dailyBattlePassQuest = [
                    .. all.Select(de => new NewQuestData
                    {
                        questType = (DailyQuestType)de.At(VK_KEY_DAILYBATTLEPASSQUEST_QUEST_TYPE),
                        descriptionId = de.At(VK_KEY_DAILYBATTLEPASSQUEST_DESC_ID),
                        objectId = de.At(VK_KEY_DAILYBATTLEPASSQUEST_OBJ_ID),
                        counterObjective = de.At(VK_KEY_DAILYBATTLEPASSQUEST_COUNTER_OBJ),
                        curCounter = de.At(VK_KEY_DAILYBATTLEPASSQUEST_CURRENT_COUNTER),
                        rewardId = de.At(VK_KEY_DAILYBATTLEPASSQUEST_REWARD_ID),
                        rewardAmount = de.At(VK_KEY_DAILYBATTLEPASSQUEST_REWARD_AMOUNT),
                        status = (DailyQuestStatus)de.At(VK_KEY_DAILYBATTLEPASSQUEST_STATUS),
                        questGroup = de.At(VK_KEY_DAILYBATTLEPASSQUEST_QUEST_GROUP),
                    }),
                ]
        );

    private static void WriteMainQuest(FBEncode en, int key, QuestData q)
    {
        AddInts(
            en,
            key,
            q.questId,
            (int)q.questType,
            q.counterObjective,
            q.currCounter,
            q.oldCounter,
            q.idObject,
            q.rewardPaymentMoney
        );
        en.addBoolean(VK_KEY_QUESTMISSION_REWARDED, q.rewarded);
        en.addInt(VK_KEY_QUESTMISSION_ONCETIME_OFFER, q.oneTimeOffer);
    }

    private static QuestData ReadMainQuest(FBDecode de) =>
        new()
        {
            questId = de.At(VK_KEY_QUESTMISSION_ID),
            questType = (QuestType)de.At(VK_KEY_QUESTMISSION_TYPE),
            counterObjective = de.At(VK_KEY_QUESTMISSION_COUNTER_OBJ),
            currCounter = de.At(VK_KEY_QUESTMISSION_CURRENT_COUNTER),
            oldCounter = de.At(VK_KEY_QUESTMISSION_OLD_COUNTER),
            idObject = de.At(VK_KEY_QUESTMISSION_OBJ_ID),
            rewardPaymentMoney = de.At(VK_KEY_QUESTMISSION_REWARD_PAYMENT_MONEY),
            rewarded = de.getBoolean(VK_KEY_QUESTMISSION_REWARDED, false),
            oneTimeOffer = de.At(VK_KEY_QUESTMISSION_ONCETIME_OFFER),
        };
}
