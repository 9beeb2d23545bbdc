using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Progression;

/// <summary>What finished weekly quests pay. A week's own two rewards are kept in the profile; no screen of the game claims them.</summary>
public sealed partial class BattlePassQuestManager
{
    /// <summary>Finished quests to claim, of all weeks.</summary>
    public int GetRewardAvailable() => battlePassQuestDatas.Count(IsDone);

    public int GetRewardAvailable(int week) => GetQuests(week).Count(IsDone);

    public int GetRewardAvailable(int week, BattlePassQuestType type) => GetQuests(week, type).Count(IsDone);

    /// <summary>Those of everybody and of owners of the pass.</summary>
    public int GetAllWeek1Available(int week) =>
        GetRewardAvailable(week, BattlePassQuestType.Elite) + GetRewardAvailable(week, BattlePassQuestType.Normal);

    /// <summary>What the finished quests of a week pay.</summary>
    public List<EventReward> GetAllRewardAvailable(int week) => GetQuests(week).FindAll(IsDone).ConvertAll(quest => quest.Reward);

    public void ClaimAllRewardAvailable(int week) =>
        GetQuests(week).FindAll(IsDone).ForEach(quest => quest.status = DailyQuestStatus.CLAIMED);

    /// <summary>Pays a finished quest, once.</summary>
    public bool Claim(BattlePassQuestData quest)
    {
        if (!IsDone(quest))
        {
            return false;
        }

        Pay(TradeFeature.EventBPQuest, [quest.Reward], () => quest.status = DailyQuestStatus.CLAIMED);
        return true;
    }

    /// <summary>Pays all finished quests of a week, and says what that was.</summary>
    public List<EventReward> ClaimAll(int week)
    {
        List<EventReward> rewards = GetAllRewardAvailable(week);
        if (rewards.Count > 0)
        {
            Pay(TradeFeature.EventBP, rewards, () => ClaimAllRewardAvailable(week));
        }

        return rewards;
    }

    /// <summary>The pass has ended.</summary>
    internal void PayFinished()
    {
        Build();
        List<BattlePassQuestData> done = battlePassQuestDatas.FindAll(quest =>
            IsDone(quest) && (Player.isLazyEventPaidUser || quest.questGroup != BattlePassQuestType.Elite)
        );
        Pay(TradeFeature.EventBP, done.ConvertAll(quest => quest.Reward), () =>
            done.ForEach(quest => quest.status = DailyQuestStatus.CLAIMED)
        );
    }

    public int GetTotalQuest(int week, BattlePassQuestType type) => GetQuests(week, type).Count;

    /// <summary>Quests of the week that are finished, claimed or not.</summary>
    public int GetWeekProgress(int week, BattlePassQuestType type) =>
        GetQuests(week, type).Count(quest => quest.status != DailyQuestStatus.NEW);

    public static EventReward? GetWeekReward(int week, BattlePassQuestType type) =>
        Events.dataEventForm4QuestWeeklyReward?.GetRecordByIndex(week, (int)type) is { } row
            ? new EventReward(row.RewardId, row.Amount)
            : null;

    public static void SetClaimWeekReward(int week, BattlePassQuestType type) =>
        Player.battlePassQuestClaimWeeklyReward.AddRange([week, (int)type]);

    public static bool IsClaimWeekReward(int week, BattlePassQuestType type) =>
        Player
            .battlePassQuestClaimWeeklyReward.Chunk(2)
            .Any(claim => claim is [var at, var whose] && (at, whose) == (week, (int)type));

    private static bool IsDone(BattlePassQuestData quest) => quest.status == DailyQuestStatus.DONE;

    private static void Pay(TradeFeature trade, List<EventReward> rewards, Action marking)
    {
        Events.GiveEventReward(trade, rewards, invi: false, marking: marking);
        Game.CallQuestComplete();
    }
}
