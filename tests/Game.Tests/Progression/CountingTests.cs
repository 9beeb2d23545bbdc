/*
 * Checks how main quests, daily quests and achievements count progress, announce completion and
 * give way to the next goal. Each test calls Init on its manager, which fills the profile, then
 * feeds it amounts just below, at and beyond the goal and reads the result back from the profile
 * or from the game's events. Init has to come first, since the tests pick their quest or
 * achievement from what it prepared.
 */
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Tests.PlayerData;

namespace SableFen.Game.Tests.Progression;

public sealed class CountingTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so quests, money and counters are not carried
    /// from one test to another.
    /// </summary>
    private readonly ProfileFixture run = new();

    private UserData Player => run.Game.userData;

    public void Dispose() => run.Dispose();

    [Fact]
    public void Main_quests_come_three_at_a_time_and_raise_the_rank()
    {
        QuestManager quests = run.Game.questManager;
        quests.Init();
        Assert.Equal(3, Player.questMissionData!.Count);
        // The profile also remembers which quests were handed out; right after Init these are the
        // three current ones.
        Assert.Equal(3, Player.questReceivedStatus.Count(one => one.Value));

        QuestData quest = Player.questMissionData.Values.First();
        int told = 0;
        run.Game.QuestComplete += () => told++;
        // CheckProperty reports a level reached, not an amount to add. With an objective of 10 the
        // calls give 9, then 8, which leaves 9, then 15, which is cut to 10, then 19, which
        // changes nothing and announces nothing more.
        quests.CheckProperty(quest.questType, quest.counterObjective - 1);
        quests.CheckProperty(quest.questType, quest.counterObjective - 2);
        Assert.Equal(quest.counterObjective - 1, quest.currCounter);
        quests.CheckProperty(quest.questType, quest.counterObjective + 5);
        quests.CheckProperty(quest.questType, quest.counterObjective + 9);
        Assert.Equal(quest.counterObjective, quest.currCounter);
        Assert.Equal(1, told);

        QuestRecord old = ConfigManager.instance.configQuest.GetQuest(quest.questId)!;
        // The finished quest gives up its place to the one returned, so three remain: the old id
        // goes and the new one comes in.
        QuestRecord next = quests.ReceiveQuest(old)!;
        Assert.Equal(3, Player.questMissionData.Count);
        Assert.True(Player.questMissionData.ContainsKey(next.questId));
        Assert.False(Player.questMissionData.ContainsKey(old.questId));

        // The rank costs numberOfSkull and the surplus is kept: if 5 are needed and 7 are held,
        // FinishQuest leaves 2 and raises the level to 2.
        int needed = ConfigManager.instance.configQuestMission.GetMissionRecord(run.Game.levelQuestMission)!.numberOfSkull;
        run.Game.currSkull = needed + 2;
        quests.FinishQuest();
        Assert.Equal((2, 2), (run.Game.levelQuestMission, run.Game.currSkull));
    }

    /// <summary>Whoever plays an older profile finds another quest in its place, and not one more at every start.</summary>
    [Fact]
    public void A_quest_that_is_gone_from_the_table_is_replaced()
    {
        QuestManager quests = run.Game.questManager;
        quests.Init();
        QuestData lost = Player.questMissionData!.Values.First();
        // The entry is taken out and put back under the new id, so that key and questId agree as
        // in a real profile and only the table lacks the quest.
        Player.questMissionData.Remove(lost.questId);
        lost.questId = 9999;
        Player.questMissionData[lost.questId] = lost;
        // The first call replaces the lost quest and the second must find nothing to do. The
        // received marks show it: three from the start and one replacement make 4, while another
        // replacement would make 5.
        quests.Init();
        quests.Init();
        Assert.Equal(3, Player.questMissionData.Count);
        Assert.DoesNotContain(9999, Player.questMissionData.Keys);
        Assert.Equal(4, Player.questReceivedStatus.Count(one => one.Value));
    }

    [Fact]
    public void The_day_brings_different_quests_that_pay_once()
    {
        DailyQuestManager daily = run.Game.dailyQuestManager;
        daily.Init(false);
        Assert.Equal(8, Player.dailyQuestData.Count);
        Assert.Equal(8, Player.dailyQuestData.DistinctBy(quest => quest.questType).Count());
        DailyQuestData wanted = Player.dailyQuestData[0];
        // One short of the objective, so the status has to stay NEW.
        daily.Counter(wanted.questType, wanted.counterObjective - 1);
        Assert.Equal(DailyQuestStatus.NEW, wanted.status);
        // A claim made too early must not close the quest: the next count still brings it to DONE.
        daily.Claim(wanted);
        daily.Counter(wanted.questType);
        Assert.Equal(DailyQuestStatus.DONE, wanted.status);
        // Read after the early claim, so the difference comes from the two claims below, of which
        // one may pay.
        int money = run.Game.gameMoney;
        daily.Claim(wanted);
        daily.Claim(wanted);
        Assert.Equal(money + wanted.rewardMoney, run.Game.gameMoney);
    }

    [Fact]
    public void Achievements_are_won_in_order_and_announced_once()
    {
        VAchievementManager achievements = run.Game.achievementManager;
        achievements.Init();
        int told = 0;
        run.Game.AchievementComplete += () => told++;
        AchievementRecord first = achievements.GetCurrAchievementByType(AchievementType.KillZombie)!;
        // Counter adds to what is there: one short is silent, one more announces, and the 100,000
        // on top must not announce the same achievement again.
        achievements.Counter(AchievementType.KillZombie, first.counter - 1);
        Assert.Equal(0, told);
        achievements.Counter(AchievementType.KillZombie);
        achievements.Counter(AchievementType.KillZombie, 100_000);
        Assert.Equal(1, told);

        // Does by hand what collecting the reward would leave behind: the first id is listed as
        // achieved and the count is back at zero. The lookup then moves on to the next, larger
        // goal.
        Player.listAchievedId.Add(first.achievementId);
        Player.currAchievementData[AchievementType.KillZombie] = 0;
        AchievementRecord second = achievements.GetCurrAchievementByType(AchievementType.KillZombie)!;
        Assert.True(second.counter > first.counter);
        achievements.CheckProperty(AchievementType.KillZombie, second.counter);
        Assert.Equal(2, told);
    }
}
