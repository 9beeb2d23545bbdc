/*
 * Builds the entries for main, daily, crate event and battle pass quests, each a collection under
 * its own length key. Main quests live in a dictionary and are written and read field by field by
 * WriteMainQuest and ReadMainQuest, which must agree on the key numbers. The other three are lists
 * that share Quests, where the quest type itself turns into a row of integers and back. Progress
 * takes the main and daily quests directly and the event ones through EventQuests.
 */
using SableFen.Game.Progression;
using SableFen.Protocol;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.PlayerData;

/// <summary>The four kinds of quest.</summary>
internal static partial class CloudKeys
{
    /// <summary>
    /// A null dictionary is written as an empty collection, and an empty collection is read back as
    /// null, so an empty dictionary also returns as null. The dictionary key is saved beside the
    /// quest's fields, since it is separate from questId.
    /// </summary>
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
        Quests(VK_USERDATA_KEY_DAILYQUEST_DATA_LENGTH, u => u.dailyQuestData, (u, quests) => u.dailyQuestData = quests);

    /// <summary>
    /// Keeps one fixed length key for all events. EventQuests adds it for FORM1 only and marks it
    /// as belonging to the event.
    /// </summary>
    private static CloudKey CrateEventQuests =>
        Quests(VK_USERDATA_KEY_CURRENT_EVENT_QUEST_DATA_LENGTH, u => u.eventQuestData, (u, quests) => u.eventQuestData = quests);

    private static CloudKey BattlePassQuests =>
        Quests(
            VK_USERDATA_KEY_DAILYBATTLEPASSQUEST_DATA_LENGTH,
            u => u.dailyBattlePassQuest,
            (u, quests) => u.dailyBattlePassQuest = quests
        );

    /// <summary>
    /// ToNumbers and FromNumbers of the quest type must agree on the place of each number, as no
    /// names are saved; moving one would misread quests already stored. FromNumbers receives de.At
    /// itself and asks it for the numbers it needs. Loading hands over a newly built list, so
    /// quests missing from the server's data are gone afterwards.
    /// </summary>
    private static CloudKey Quests<T>(int countKey, Func<UserData, List<T>> quests, Action<UserData, List<T>> take)
        where T : ISavedQuest<T> =>
        Collection(
            countKey,
            quests,
            (en, quest) => AddInts(en, quest.ToNumbers()),
            (u, all) => take(u, [.. all.Select(de => T.FromNumbers(de.At))])
        );

    private static void WriteMainQuest(FBEncode en, int key, QuestData q)
    {
        // AddInts gets values without key numbers, so their order has to match the
        // VK_KEY_QUESTMISSION constants that ReadMainQuest uses. The dictionary key comes first;
        // swapping two values would load them into each other's fields.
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
        // A boolean cannot join the row of integers, so it is added under its own key.
        en.addBoolean(VK_KEY_QUESTMISSION_REWARDED, q.rewarded);
        en.addInt(VK_KEY_QUESTMISSION_ONCETIME_OFFER, q.oneTimeOffer);
    }

    /// <summary>
    /// Leaves out the dictionary key, which MainQuests reads itself. The cast to QuestType does not
    /// check the number, so an unknown one is kept as an unnamed value instead of throwing. A
    /// missing rewarded flag counts as false.
    /// </summary>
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
