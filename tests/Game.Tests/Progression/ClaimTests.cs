/*
 * Drives the quest and achievement screens as a player would, and compares gold, cash, rank and
 * saved lists before and after. A typical test writes progress straight into the player's record,
 * opens a screen, clicks objects by name and steps the run so that delayed work can finish.
 * Several repeat a claim at once, or after the screen was closed, since a reward must be paid a
 * single time. Others go past the screens to the managers, for the rules by which quests are
 * drawn, replaced and announced.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Progression.Achievements;
using SableFen.Game.Progression.Quests;
using SableFen.Game.Tests.Ui;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Tests.Progression;

/// <summary>Achievements and quests, claimed by pointer.</summary>
public sealed class ClaimTests : MapFixture
{
    private static VAchievementManager Achievements => Game.achievementManager;

    /// <summary>
    /// Covers the claim from three sides: what is paid, what is written to the preferences, and
    /// what the list shows once the claimed entry has given way to its successor.
    /// </summary>
    [Fact]
    public void An_achievement_pays_once_is_saved_and_returns_with_its_next_target()
    {
        Achievements.Counter(AchievementType.Headshot, 60);
        int gold = Game.payMoney;
        var ads = SableFen.Screens.HeldVideos.Install();
        // Allows a video after a claim, so that the second click below falls into the time when
        // one is being held open.
        Game.adsController.LoadRemoteConfig("""{"root":[{"type":"claim_achievement","maxperday":9,"intervalMission":0}]}""", "");
        Click("BtnAchievements");
        Click("BtnReward");
        // A second click on the same button, before the screen has had time to replace the entry.
        // Paid twice, it would make the gold rise by more than 2.
        ScriptedPointer.Take().Click(Find.Named("BtnReward")!);
        ScriptedPointer.Take().Finish();
        // Checked while the video is still held, so the reward does not depend on its end; one
        // video for two clicks shows that the second click did nothing.
        Assert.Equal((gold + 2, "51|"), (Game.payMoney, Preferences.GetText("listAchievementId")));
        Assert.Single(ads.Shown);
        ads.End(isWatched: false);

        Run.StepFor(1f);
        Assert.Contains("Headshots: 250", Texts());
        // The 60 headshots fall short of the next target of 250, so there must be nothing to
        // claim.
        Assert.Null(Find.Named("BtnReward"));
    }

    /// <summary>
    /// Two kinds of chain are claimed in turn: one that goes on with a higher target, and one that
    /// has no further step and must leave the list.
    /// </summary>
    [Fact]
    public void A_repeating_chain_comes_again_also_when_the_screen_closes_at_once_and_a_finished_one_goes()
    {
        // The earlier steps of the chain count as achieved, so that the claim below is made on a
        // later one.
        Game.userData.listAchievedId.AddRange([11, 12]);
        Achievements.Counter(AchievementType.KillZombie, 2000);
        Achievements.Counter(AchievementType.WinBattle0amTo1am);
        Click("BtnAchievements");
        Click("BtnReward");
        Press(Key.Escape);
        // No time passes between claim and Escape, so the next target, 2500, must be set by the
        // claim itself and not by the screen's later refresh.
        Assert.Equal(2500, Achievements.GetCurrAchievementByType(AchievementType.KillZombie)!.counter);

        Click("BtnAchievements");
        Click("BtnReward");
        Run.StepFor(1f);
        Assert.Contains("Gravekeeper 4", Texts());
        Assert.DoesNotContain("Graveyard shift", Texts());
    }

    /// <summary>
    /// The share alone does not decide the grade: 30 of 50 is three fifths and gives 4, and 54 of
    /// 54 gives 6, yet 4 of 4 gives only 1.
    /// </summary>
    [Fact]
    public void The_medal_has_a_grade_for_each_fifth_of_the_skulls() =>
        Assert.Equal(
            [1, 4, 6],
            new[] { (4, 4), (30, 50), (54, 54) }.Select(one => GuiAchievementEvent.MedalGrade(one.Item1, one.Item2))
        );

    [Fact]
    public void The_games_service_hears_of_milestones_once()
    {
        // Signed in first and given a moment, before the reports that the test listens to.
        Game.gPGSManager.SignIn(_ => { });
        Run.StepFor(0.1f);
        List<(string, int)> heard = [];
        Achievements.Submitted += (id, steps) => heard.Add((id, steps));
        // Brings the cash to 999,999 whatever it was before, one short of the milestone; neither
        // this nor the two reports after it may be heard.
        Game.AddGameMoney(999_999 - Game.gameMoney);
        Achievements.ReportAchievementCompleteRegion(6);
        Achievements.ReportAchievementHeadShot(0);
        Assert.Empty(heard);

        // The first coin reaches a million and is reported; the second goes beyond it and must not
        // be reported again.
        Game.AddGameMoney(1);
        Game.AddGameMoney(1);
        Achievements.Counter(AchievementType.KillZombie, 7);
        // The one report about kills carries the 7 that were counted, not the 3 that are passed
        // here.
        Achievements.ReportAchievementKillZombies(3);
        Assert.Equal([("shomethemoney", 0), ("kills1", 7)], heard);
    }

    [Fact]
    public void A_skipped_quest_costs_gold_pays_and_its_skull_raises_the_rank()
    {
        Gui.guiQuest.Show(QuestSubTab.Main);
        // One skull short of the next rank, so that the single skull of the skipped quest is
        // enough to raise it and the count starts again at 0.
        Game.currSkull = ConfigManager.instance.configQuestMission.GetMissionRecord(Game.levelQuestMission)!.numberOfSkull - 1;
        (int cash, int rank) = (Game.gameMoney + Game.questManager.GetQuestData(1)!.rewardPaymentMoney, Game.levelQuestMission);
        // Just the price of one skip: the gold is 0 afterwards, and the second skip below cannot
        // be paid for.
        Game.payMoney = 5;
        Click("BtnSkip");
        Click("BtnSkipQuest");
        // Escape comes while the skip is still being carried out, and must not close the quest
        // screen under it.
        Press(Key.Escape);
        Assert.True(Gui.guiQuest.IsOpen);

        Run.StepFor(5f);
        Assert.Equal((0, cash, rank + 1, 0), (Game.payMoney, Game.gameMoney, Game.levelQuestMission, Game.currSkull));
        // Quest 1 has gone and another has taken its place, so three remain active.
        Assert.Equal([2, 3, 4], Game.userData.questMissionData!.Keys.Order());

        // Without gold the dialog stays open and the quest is not skipped.
        Click("BtnSkip");
        Click("BtnSkipQuest");
        Assert.True(Gui.Get<GuiSkipQuestEvent>().IsOpen);
        Assert.Equal(0, Game.dailyQuestManager.CountFinishedQuestButNotClaimed());
    }

    /// <summary>With nothing to follow it, a quest stays in the list.</summary>
    [Fact]
    public void A_quest_handed_in_twice_pays_counts_and_is_replaced_once()
    {
        List<QuestRecord> table = ConfigManager.instance.configQuest.records;
        Dictionary<int, QuestData> active = Game.userData.questMissionData!;
        QuestRecord quest = table.First(row => active.ContainsKey(row.questId)),
            last = table.First(row => !active.ContainsKey(row.questId));
        // Made a quest that counts completed missions, with a target of 5 so that it cannot finish
        // early. Its counter then tells how often a hand-in was counted.
        DailyQuestData daily = Game.userData.dailyQuestData[0];
        (daily.questType, daily.counterObjective, daily.curCounter) = (DailyQuestType.CompleteAnyMission, 5, 0);
        // With no row looping and each one marked as received, there is no candidate left to
        // follow, so HandIn returns null and the quest stays where it is.
        table.ForEach(row => (row.loop, Game.userData.questReceivedStatus[row.questId]) = (0, true));
        Assert.Null(Game.questManager.HandIn(quest));
        int skulls = Game.currSkull;
        Assert.Null(Game.questManager.HandIn(quest));
        // The first call counted and paid; the second leaves both the counter and the skulls
        // alone, although the quest is still in the list.
        Assert.Equal((1, skulls), (daily.curCounter, Game.currSkull));

        // One candidate is free again. The next call returns it as the replacement without paying
        // a second time, and the call after that finds the old quest gone.
        Game.userData.questReceivedStatus[last.questId] = false;
        Assert.Same(last, Game.questManager.HandIn(quest));
        Assert.Null(Game.questManager.HandIn(quest));
        Assert.Equal((1, 3), (daily.curCounter, active.Count));
    }

    [Fact]
    public void Task_lists_pay_the_days_big_reward_and_event_tokens_once()
    {
        // The whole daily list is finished at once, which is what the big reward asks for.
        Game.userData.dailyQuestData.ForEach(quest => quest.status = DailyQuestStatus.DONE);
        EventQuestData won = Game.userData.eventQuestData[^1];
        (won.status, won.curCounter, won.rewardGold) = (EventQuestStatus.DONE, won.counterObjective, won.rewardMoney + 1);
        int gold = Game.payMoney;
        Gui.guiQuest.Show(QuestSubTab.Daily);
        Click("btnClaimAll");
        // Called directly, past any change that the first click made to the button, so the guard
        // against a second payment has to be in the handler or below it.
        Find.All<GuiDailyTaskEvent>().Single().ClaimAllClick();
        Assert.Equal(gold + 15, Game.payMoney);

        Gui.guiQuest.Show(QuestSubTab.Event);
        Click("btnClaim");
        // The gold of this quest was set one above its cash, so paying out the wrong one of the
        // two amounts would fail here.
        gold += won.rewardGold;
        Assert.Equal((EventQuestStatus.CLAIMED, gold + 15), (won.status, Game.payMoney));

        GuiEventTaskEvent events = Find.All<GuiEventTaskEvent>().Single();
        // The daily list has a button of the same name, so this one is looked up below the events'
        // own screen.
        SceneObject claimAll = events.Object.Below("btnClaimAll")!;
        // The 15 of the daily list are already in these sums. The first click adds nothing, the
        // second adds 15 because all event quests are then done, and the third adds nothing even
        // though they have been set to done again.
        foreach (int paid in (int[])[15, 30, 30])
        {
            ScriptedPointer.Take().Click(claimAll);
            ScriptedPointer.Take().Finish();
            Assert.Equal(gold + paid, Game.payMoney);
            Game.userData.eventQuestData.ForEach(quest => quest.status = EventQuestStatus.DONE);
            events.Show();
        }
    }

    [Fact]
    public void A_quest_of_the_day_pays_what_its_row_says()
    {
        DailyQuestData quest = Game.userData.dailyQuestData[0];
        // Counting the full target in one step finishes the quest, which makes it the only one
        // waiting to be claimed.
        Game.dailyQuestManager.Counter(quest.questType, quest.counterObjective);
        Assert.Equal(1, Game.dailyQuestManager.CountFinishedQuestButNotClaimed());
        int cash = Game.gameMoney;
        Gui.guiQuest.Show(QuestSubTab.Daily);
        // Read before the click, because claiming may change the row. The label must hold the bare
        // number, since it is compared as text with the cash that came in.
        string promised = Find.All<TaskRow>().First(row => row.Object.Active).Object.Child("lbRewardNumber")!.Get<Label>()!.Text;
        Click("btnClaim");
        Assert.Equal(promised, $"{Game.gameMoney - cash}");
        Assert.Equal((DailyQuestStatus.CLAIMED, 0), (quest.status, Game.dailyQuestManager.CountFinishedQuestButNotClaimed()));
    }

    /// <summary>
    /// Whatever event is on, the line above the day's quests counts those that stand below it, and what can be claimed stands first.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("BattlePass")]
    [InlineData("Crates")]
    [InlineData("Milestones")]
    public void The_day_s_quests_list_what_counts(string liveEvent)
    {
        // The empty name stands for a day without an event.
        if (liveEvent != "")
        {
            SableFen.Screens.LiveEvents.PutOn(liveEvent);
        }

        foreach (DailyQuestData quest in Game.userData.dailyQuestData.Take(2))
        {
            (quest.status, quest.curCounter) = (DailyQuestStatus.DONE, quest.counterObjective);
        }

        // Only some events bring quests of a pass. Where there is one for pass holders it is
        // finished too, which makes three done instead of two.
        if (Game.dailyQuestManager.BattlePassQuests.Find(quest => quest.questGroup == (int)QuestGroupV2.Vip) is { } ofPass)
        {
            (ofPass.status, ofPass.curCounter) = (DailyQuestStatus.DONE, ofPass.counterObjective);
        }

        Gui.guiQuest.Show(QuestSubTab.Daily);
        Run.StepFor(0.3f);
        int done = Game.dailyQuestManager.CountFinishedQuest();
        Assert.InRange(done, 2, 3);
        Assert.Contains($"Quests for the gold: {done} / 6", Texts());
        // The labels of the claim buttons from top to bottom, a greater Y being higher up; a row
        // whose button is hidden gives an empty text.
        string[] buttons =
        [
            .. Find.All<TaskRow>()
                .Where(row => row.Object.ActiveInScene)
                .OrderByDescending(row => row.Object.Position.Y)
                .Select(row => row.Object.Child("btnClaim")!)
                .Select(button => button.ActiveInScene ? button.GetBelow<Label>()!.Text : ""),
        ];
        // The two finished quests come first. A finished quest of the pass comes third and offers
        // the pass instead of a claim, as the player has none.
        Assert.Equal(["CLAIM", "CLAIM", done == 3 ? "GET THE PASS" : ""], buttons.Take(3));
        Assert.All(buttons.Skip(3), Assert.Empty);
    }

    [Fact]
    public void Each_question_mark_beside_a_quest_has_something_to_tell()
    {
        Gui.guiQuest.Show(QuestSubTab.Main);
        QuestRecord[] explained = [.. ConfigManager.instance.configQuest.records.Where(quest => QuestTip.Of(quest) != null)];
        // Without this the loop would pass with no quest to look at.
        Assert.NotEmpty(explained);
        foreach (QuestRecord quest in explained)
        {
            QuestTip tip = QuestTip.Of(quest)!;
            Gui.guiQuest.ShowTip(quest);
            Run.StepFor(0.1f);
            // A tip without a text of its own is recognised by its title.
            Assert.Contains(tip.Text == "" ? tip.Title : tip.Text, Texts());
            // Closed before the next one, or its text could still be on the screen and satisfy the
            // next check.
            SableFen.Game.Ui.VMessageBox.instance.Hide();
        }
    }

    /// <summary>Who cannot open its list need not know, and the tutorial is not interrupted. A battle pass lists the day's quests.</summary>
    [Theory]
    [InlineData(true, false, false, true)]
    [InlineData(true, true, false, false)]
    [InlineData(false, false, false, false)]
    [InlineData(false, false, true, true)]
    public void A_finished_quest_is_announced_where_its_screen_has_a_door(
        bool hasDoor,
        bool inTutorial,
        bool hasPass,
        bool isAnnounced
    )
    {
        if (hasPass)
        {
            SableFen.Screens.LiveEvents.PutOn();
        }

        // Gives the quest list its door in this test, without the rank that would otherwise be
        // needed.
        Game.isUseCheat = hasDoor;
        DailyQuestData quest = Game.userData.dailyQuestData[0];
        SableFen.Game.Tutorial.VTutorialManager.isTutorialPlay = inTutorial;
        // One more than the target, so going past it must finish the quest as well. It is finished
        // in all four cases, and only the banner differs.
        Game.dailyQuestManager.Counter(quest.questType, quest.counterObjective + 1);
        Run.Step();
        Assert.Equal((true, isAnnounced), (quest.status != DailyQuestStatus.NEW, VNofitication.instance.isShow));

        QuestData main = Game.userData.questMissionData!.Values.First();
        main.questType = QuestType.ReachLevel;
        Game.questManager.CheckProperty(QuestType.ReachLevel, main.counterObjective);
        Assert.Equal(main.counterObjective, main.currCounter);
        VNofitication banner = VNofitication.instance;
        // For a main quest the door alone decides: the banner comes in the tutorial too, and a
        // pass without a door does not bring it. The four seconds leave time for an earlier banner
        // to go.
        Assert.Equal(hasDoor, Run.StepUntil(() => banner is { isShow: true, CurType: NotifycationType.Quest }, 4f));
    }

    [Fact]
    public void The_second_rule_takes_the_default_table_whole_and_a_retired_quest_brings_a_new_draw()
    {
        DailyQuestManager daily = Game.dailyQuestManager;
        List<DailyQuestRecord> rows = ConfigManager.instance.configDailyQuest[0].records;
        List<DailyQuestData> drawn = Game.userData.dailyQuestData;
        daily.EnableNewDailyQuest();
        // Below the third rank even a forced Init keeps the old list, and counting 1000 leaves its
        // first quest new.
        Game.userData.level = 2; // They come from the third rank on.
        daily.Init(force: true);
        daily.Counter(drawn[0].questType, 1000);
        Assert.Same(drawn, Game.userData.dailyQuestData);
        Assert.Equal(DailyQuestStatus.NEW, drawn[0].status);

        Game.userData.level = 3;
        daily.Init(force: true);
        drawn = Game.userData.dailyQuestData;
        // The drawn quests are compared as they stand, so they must be the whole table and also
        // sorted by type.
        Assert.Equal(rows.Select(row => row.questType).Order(), drawn.Select(quest => (int)quest.questType));
        Assert.Equal(20, daily.GOLD_FINISH_ALL_QUEST);
        // A list whose quests are all still in use is kept, as the same object.
        daily.CheckValidDailyQuest();
        Assert.Same(drawn, Game.userData.dailyQuestData);

        // The first quest becomes one whose row has a rate of 0, which is how a quest is retired;
        // the check then has to put a new list in place of the old.
        DailyQuestRecord retired = ConfigManager.instance.configDailyQuest[1].records[0];
        (drawn[0].questType, retired.rate) = ((DailyQuestType)retired.questType, 0);
        daily.CheckValidDailyQuest();
        Assert.NotSame(drawn, Game.userData.dailyQuestData);
    }

    [Fact]
    public void Leaving_the_quests_does_not_lock_the_map_for_an_invitation_that_leads_nowhere()
    {
        Gui.guiQuest.Show(QuestSubTab.Main);
        Run.StepFor(0.5f);
        (Game.userData.level, Game.isNetworkAvailable, Web.Reachability) = (3, true, Reachability.Always);
        // Makes sure that the invitation would really come; otherwise the rest would prove
        // nothing.
        Assert.True(VTutorialManager.IsActiveTutorial2());
        Gui.guiQuest.OnBtnExitClick();
        // The connection goes only after the exit click, so the invitation has begun and then
        // finds nowhere to lead. The map's options must still open.
        Web.Reachability = Reachability.None;
        Run.StepFor(1f);
        Gui.bigMap.OptionBtnClick();
        Assert.True(Gui.optionControllerController.isShowing);
    }

    /// <summary>
    /// Two ranks past the last row give the last row's name with a 2 behind it, so the number
    /// counts from the end of the table.
    /// </summary>
    [Fact]
    public void Ranks_beyond_the_table_are_numbered()
    {
        int last = ConfigManager.instance.configLevelUp.maxLevelConfig;
        string name = VUtil.GetNameRank(last);
        Assert.Equal($"{name} 2", VUtil.GetNameRank(last + 2));
    }

    /// <summary>
    /// The level was 7 before the quest asked for 9. Checking the properties brings the counter to
    /// 7, so the player need not begin at zero.
    /// </summary>
    [Fact]
    public void What_was_reached_before_a_quest_asked_counts_for_it()
    {
        QuestData quest = Game.userData.questMissionData!.Values.First();
        (quest.questType, quest.counterObjective, Game.userData.level) = (QuestType.ReachLevel, 9, 7);
        Game.CheckQuestProperties();
        Assert.Equal(7, quest.currCounter);
    }

    [Fact]
    public void The_rank_screen_waits_for_the_map_and_leads_to_the_gun_that_the_rank_unlocked()
    {
        // The gun with the lowest unlocking rank from 2 up, so that the test does not depend on a
        // particular row.
        ItemConfig gun = ConfigManager
            .instance.configItem.records.Where(row => row.levelUnlock >= 2)
            .MinBy(row => row.levelUnlock)!;
        Game.userData.level = gun.levelUnlock;
        // Taken out of the unlocked ones, or AutoUnlockInventory would have nothing new to
        // announce.
        Game.userData.unlockinventory.Remove(gun.idItem);
        Game.AutoUnlockInventory();
        Gui.bigMap.EnterRegion();
        Gui.StartRoutine(Gui.unlockItemUI.ShowMeOnMap(1f));
        Run.StepFor(3f);
        Assert.Equal((true, gun.idItem), (Gui.unlockItemUI.IsOpen, Gui.unlockItemUI.idGun));
        Gui.unlockItemUI.OnShopClick();
        Assert.Equal((false, true), (Gui.unlockItemUI.IsOpen, Gui.controlShop.IsOpen));
    }

    /// <summary>
    /// The quest about sensitivity is done in the options, so those must be open and the quest
    /// screen closed.
    /// </summary>
    [Fact]
    public void Shortcuts_close_the_quest_screen_and_lead_where_the_quest_is_done()
    {
        Gui.guiQuest.Show(QuestSubTab.Daily);
        Game.dailyQuestManager.ExecuteQuest(DailyQuestType.Sensitive);
        Assert.Equal((false, true), (Gui.guiQuest.IsOpen, Gui.optionControllerController.isShowing));
    }
}
