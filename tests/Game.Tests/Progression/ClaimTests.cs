using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Progression.Achievements;
using SableFen.Game.Progression.Quests;
using SableFen.Game.Tests.Ui;

namespace SableFen.Game.Tests.Progression;

/// <summary>Achievements and quests, claimed by pointer.</summary>
public sealed class ClaimTests : MapFixture
{
    private static VAchievementManager Achievements => Game.achievementManager;

    [Fact]
    public void An_achievement_pays_once_is_saved_and_returns_with_its_next_target()
    {
        Achievements.Counter(AchievementType.Headshot, 60);
        int gold = Game.payMoney;
        Click("BtnAchievements");
        Click("BtnReward");
        ScriptedPointer.Take().Click(Find.Named("BtnReward")!);
        ScriptedPointer.Take().Finish();
        Assert.Equal((gold + 2, "51|"), (Game.payMoney, Preferences.GetText("listAchievementId")));

        Run.StepFor(1f);
        Assert.Contains("Headshots: 250", Texts());
        Assert.Null(Find.Named("BtnReward"));
    }

    [Fact]
    public void A_repeating_chain_comes_again_also_when_the_screen_closes_at_once_and_a_finished_one_goes()
    {
        Game.userData.listAchievedId.AddRange([11, 12]);
        Achievements.Counter(AchievementType.KillZombie, 2000);
        Achievements.Counter(AchievementType.WinBattle0amTo1am);
        Click("BtnAchievements");
        Click("BtnReward");
        Press(Key.Escape);
        Assert.Equal(2500, Achievements.GetCurrAchievementByType(AchievementType.KillZombie)!.counter);

        Click("BtnAchievements");
        Click("BtnReward");
        Run.StepFor(1f);
        Assert.Contains("Gravekeeper 4", Texts());
        Assert.DoesNotContain("Graveyard shift", Texts());
    }

    [Fact]
    public void The_medal_has_a_grade_for_each_fifth_of_the_skulls() =>
        Assert.Equal(
            [1, 4, 6],
            new[] { (4, 4), (30, 50), (54, 54) }.Select(one => GuiAchievementEvent.MedalGrade(one.Item1, one.Item2))
        );

    [Fact]
    public void The_games_service_hears_of_milestones_once()
    {
        List<(string, int)> heard = [];
        Achievements.Submitted += (id, steps) => heard.Add((id, steps));
        Game.AddGameMoney(999_999 - Game.gameMoney);
        Achievements.ReportAchievementCompleteRegion(6);
        Achievements.ReportAchievementHeadShot(0);
        Assert.Empty(heard);

        Game.AddGameMoney(1);
        Game.AddGameMoney(1);
        Achievements.ReportAchievementKillZombies(7);
        Assert.Equal([("shomethemoney", 0), ("kills1", 7)], heard);
    }

    [Fact]
    public void A_skipped_quest_costs_gold_pays_and_its_skull_raises_the_rank()
    {
        Gui.guiQuest.Show(QuestSubTab.Main);
        Game.currSkull = ConfigManager.instance.configQuestMission.GetMissionRecord(Game.levelQuestMission)!.numberOfSkull - 1;
        (int cash, int rank) = (Game.gameMoney + Game.questManager.GetQuestData(1)!.rewardPaymentMoney, Game.levelQuestMission);
        Game.payMoney = 5;
        Click("BtnSkip");
        Click("BtnSkipQuest");
        Press(Key.Escape);
        Assert.True(Gui.guiQuest.IsOpen);

        Run.StepFor(5f);
        Assert.Equal((0, cash, rank + 1, 0), (Game.payMoney, Game.gameMoney, Game.levelQuestMission, Game.currSkull));
        Assert.Equal([2, 3, 4], Game.userData.questMissionData!.Keys.Order());

        Click("BtnSkip");
        Click("BtnSkipQuest");
        Assert.True(Gui.Get<GuiSkipQuestEvent>().IsOpen);
        Assert.Equal(0, Game.dailyQuestManager.CountFinishedQuestButNotClaimed());
    }

    [Fact]
    public void Task_lists_pay_the_days_big_reward_and_event_tokens_once()
    {
        Game.userData.dailyQuestData.ForEach(quest => quest.status = DailyQuestStatus.DONE);
        EventQuestData won = Game.userData.eventQuestData[^1];
        (won.status, won.curCounter) = (EventQuestStatus.DONE, won.counterObjective);
        int gold = Game.payMoney;
        Gui.guiQuest.Show(QuestSubTab.Daily);
        Click("btnClaimAll");
        Find.All<GuiDailyTaskEvent>().Single().ClaimAllClick();
        Assert.Equal(gold + 15, Game.payMoney);

        Gui.guiQuest.Show(QuestSubTab.Event);
        Click("btnClaim");
        Assert.Equal(EventQuestStatus.CLAIMED, won.status);
    }

    [Fact]
    public void Shortcuts_close_the_quest_screen_and_lead_where_the_quest_is_done()
    {
        DailyQuestManager daily = Game.dailyQuestManager;
        Game.userData.dicMission.Clear();
        Assert.Equal(DailyQuestAction.NONE, daily.GetQuestAction(DailyQuestType.KillBoss).Action);

        Gui.guiQuest.Show(QuestSubTab.Daily);
        daily.ExecuteQuest(DailyQuestType.Sensitive);
        Assert.Equal((false, true), (Gui.guiQuest.IsOpen, Gui.optionControllerController.isShowing));
    }
}
