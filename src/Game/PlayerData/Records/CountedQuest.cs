/*
 * Turns a quest into ten plain numbers and back, so that quests with different enums share one
 * saved form. ToNumbers gives them by position, while FromNumbers asks a lookup for each by its
 * key. A field added to one must be added to the other, or it is lost on loading.
 */
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.PlayerData;

/// <summary>A quest to do something so many times. Daily quests and those of live events are saved in the same form.</summary>
public abstract class CountedQuest<TQuest, TType, TDifficulty, TStatus> : ISavedQuest<TQuest>
    where TQuest : CountedQuest<TQuest, TType, TDifficulty, TStatus>, new()
    where TType : struct, Enum
    where TDifficulty : struct, Enum
    where TStatus : struct, Enum
{
    public TType questType;
    public int descriptionId;
    public int objectId;
    public int counterObjective;
    public int curCounter;
    public int oldCounter;
    public int rewardMoney;
    public int rewardGold;
    public TDifficulty difficulty;
    public TStatus status;

    /// <summary>
    /// The order is part of the saved form: moving an entry would make older saves load into the
    /// wrong fields. Convert is used because a generic enum cannot be cast to int directly.
    /// </summary>
    public int[] ToNumbers() =>
        [
            Convert.ToInt32(questType, null),
            descriptionId,
            objectId,
            counterObjective,
            curCounter,
            oldCounter,
            rewardMoney,
            rewardGold,
            Convert.ToInt32(difficulty, null),
            Convert.ToInt32(status, null),
        ];

    /// <summary>
    /// The self-referring TQuest with new() lets this base create the concrete quest class.
    /// </summary>
    public static TQuest FromNumbers(Func<int, int> at) =>
        new()
        {
            questType = Named<TType>(at(VK_KEY_DAILYQUEST_QUEST_TYPE)),
            descriptionId = at(VK_KEY_DAILYQUEST_DESC_ID),
            objectId = at(VK_KEY_DAILYQUEST_OBJ_ID),
            counterObjective = at(VK_KEY_DAILYQUEST_COUNTER_OBJ),
            curCounter = at(VK_KEY_DAILYQUEST_CURRENT_COUNTER),
            oldCounter = at(VK_KEY_DAILYQUEST_OLD_COUNTER),
            rewardMoney = at(VK_KEY_DAILYQUEST_MONEY),
            rewardGold = at(VK_KEY_DAILYQUEST_GOLD),
            difficulty = Named<TDifficulty>(at(VK_KEY_DAILYQUEST_DIFFICULTY)),
            status = Named<TStatus>(at(VK_KEY_DAILYQUEST_STATUS)),
        };

    /// <summary>
    /// No check for declared members: an int enum without a 99 still takes 99, and ToNumbers writes
    /// 99 again.
    /// </summary>
    private static T Named<T>(int number)
        where T : struct, Enum => (T)Enum.ToObject(typeof(T), number);
}
