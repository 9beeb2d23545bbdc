/*
 * Runs the game's live events on a profile kept in a temporary folder and checks how quests,
 * tokens and passes behave. A test fills the bundle dictionary with event tables and then calls
 * Begin, which hands the tables and settings to the game, sets the server's clock, places the
 * event around it and lets game time pass. Tables therefore have to be written before Begin,
 * because the bundle is built inside it. Tests about saving dispose the fixture and build a second
 * one on the same folder, so only what was written there can come back.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tests.PlayerData;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Zombies;
using SableFen.Screens;

namespace SableFen.Game.Tests.Events;

public sealed class LiveEventTests : IDisposable
{
    /// <summary>
    /// The header ends with its own line break, so a test can append a row directly. A row needs
    /// twelve tab-separated values in this order.
    /// </summary>
    private const string Columns =
        "id\tweek\tpass\tquestType\tdescId\tobjId\tobjName\tcounter\trate\trewardId\trewardAmount\tskipQuestCard\n";
    /// <summary>
    /// Dates are written day first. The span from 1 to 29 June contains 11 June, the day to which
    /// Begin sets the server's clock.
    /// </summary>
    private const string BattlePass = """
        { "FORM": "4", "TIME_START": "01/06/2024 00:00:00", "TIME_END": "29/06/2024 00:00:00",
          "DATAEVT_EVENT4_DAILY_QUEST": "EventForm4_DailyQuest",
          "DATAEVT_EVENT4_QUEST_WEEKLY_REWARD": "EventForm4_Quest_Weekly_Reward" }
        """;

    private const string Crates = """{ "FORM": "1", "TIME_START": "01/06/2024 00:00:00", "TIME_END": "29/06/2024 00:00:00" }""";

    /// <summary>
    /// Outlives a single fixture: a test can dispose the game and start another on the same files,
    /// as a player does between two sessions.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("event").FullName;
    private readonly Dictionary<string, string> bundle = [];
    /// <summary>
    /// Not readonly, because the tests about saving replace it with a fresh fixture on the same
    /// folder.
    /// </summary>
    private ProfileFixture run;

    public LiveEventTests()
    {
        run = new ProfileFixture(folder);
    }

    /// <summary>
    /// Selects which QuestManager call carries the progress, since each call has its own rule for
    /// combining values: adding, keeping the best, taking the latest, or staying within a limit.
    /// </summary>
    public enum Report
    {
        Count,
        Reach,
        Exactly,
        AtMost,
    }

    /// <summary>
    /// Read through run each time, so after a test swaps the fixture it leads to the new game and
    /// not to the disposed one.
    /// </summary>
    private VSystem Game => run.Game;

    public void Dispose()
    {
        // The game is shut down before its folder goes. The fixture has to leave the folder in
        // place, or the delete on the next line would throw.
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The pass is in its second week. What a quest asks for, what is reported, and how far it then is of 40.</summary>
    [Theory]
    [InlineData(2, QuestType.KillZombies, -1, Report.Count, 5, 3, 3)]
    [InlineData(2, QuestType.KillZombies, -1, Report.Count, -1, 90, 40)]
    [InlineData(1, QuestType.KillZombies, -1, Report.Count, -1, 3, 0)]
    [InlineData(3, QuestType.KillZombies, -1, Report.Count, -1, 3, 0)]
    [InlineData(3, QuestType.LoginEvent, -1, Report.Count, -1, 1, 1)]
    [InlineData(1, QuestType.LoginEvent, -1, Report.Count, -1, 1, 0)]
    [InlineData(2, QuestType.HeadshotZBByGunId, 7, Report.Count, 7, 1, 1)]
    [InlineData(2, QuestType.HeadshotZBByGunId, 7, Report.Count, 9, 1, 0)]
    [InlineData(2, QuestType.HeadshotZBByGunId, 7, Report.Count, -1, 1, 0)]
    [InlineData(2, QuestType.ReachTopRaidBoss, 10, Report.Count, 3, 1, 1)]
    [InlineData(2, QuestType.ReachTopRaidBoss, 10, Report.Count, 11, 1, 0)]
    [InlineData(2, QuestType.ConsWin, -1, Report.Reach, 0, 25, 25)]
    [InlineData(2, QuestType.UpgradeGunToLevel, 4, Report.Exactly, 4, 12, 12)]
    [InlineData(2, QuestType.UpgradeGunToLevel, 4, Report.Exactly, 5, 12, 0)]
    [InlineData(2, QuestType.WinWithXXBullet, -1, Report.AtMost, 0, 30, 40)]
    [InlineData(2, QuestType.WinWithXXBullet, -1, Report.AtMost, 0, 41, 0)]
    public void Weekly_quests_count_what_they_are_about(
        int week,
        QuestType type,
        int about,
        Report report,
        int id,
        int value,
        int reached
    )
    {
        // One quest with a target of 40. The week, the type and the object it is about come from
        // the theory's row, so one table line serves all the cases.
        bundle["EventForm4_QuestV2"] = $"{Columns}1\t{week}\t1\t{(int)type}\t20011\t{about}\t0\t40\t1\t43\t30\t1\n";
        // A pass that began ten days ago is on its eleventh day, hence in week 2. The cases show
        // that kills count for week 2 only, while a login also counts for a quest of week 3, but
        // not for one of week 1.
        Begin(BattlePass, daysAgo: 10);
        QuestManager quests = Game.questManager;
        switch (report)
        {
            case Report.Count:
                // The id must fit the quest's object. A quest about gun 7 ignores 9 and also -1,
                // while a quest with -1 takes any of the ids tried. For ReachTopRaidBoss the
                // object is a limit: place 3 is within the top 10, place 11 is not.
                quests.Counter(type, id, value);
                break;
            case Report.Reach:
                quests.CheckProperty(type, value);
                // The lower second report must change nothing: 25 followed by 16 stays 25. Adding
                // them would reach 40, and taking the latest would give 16.
                quests.CheckProperty(type, value - 9);
                break;
            case Report.Exactly:
                // Here the latest value wins: 21 is reported first, then 12, and 12 is expected.
                // The id has to match exactly, so level 5 does nothing for a quest about level 4.
                quests.CheckProperty(type, id, value + 9);
                quests.CheckProperty(type, id, value);
                break;
            case Report.AtMost:
                // Less is better: 30 is within the limit of 40 and completes the quest at once, so
                // the counter jumps to 40. With 41 it stays at 0.
                quests.CheckProperty2(type, value);
                break;
        }

        BattlePassQuestData quest = Assert.Single(Game.BattlePassQuestManager.battlePassQuestDatas);
        // The counter stops at the target, so 90 kills read as 40. DONE is expected exactly when
        // the counter stands at 40.
        Assert.Equal((reached, reached == 40 ? DailyQuestStatus.DONE : DailyQuestStatus.NEW), (quest.curCounter, quest.status));
    }

    [Fact]
    public void A_battle_pass_begins_counts_is_kept_and_ends_by_the_servers_clock()
    {
        Game.lazyEventController.Init();
        Game.questManager.Counter(QuestType.KillZombies, -1, 500);
        // No event has been announced yet, so the 500 kills find no quest to count for and must
        // not turn up later.
        Assert.Empty(Game.BattlePassQuestManager.battlePassQuestDatas);

        Begin(BattlePass, daysAgo: 0);
        Game.questManager.Counter(QuestType.KillZombies, -1, 100);
        Game.dailyQuestManager.Counter(DailyQuestType.KillZombies, 1000);
        (int Id, int Count, DailyQuestStatus Status)[] before = Weekly();
        // Both kinds of quest are needed below: one finished by 100 kills, and one with a higher
        // target that can go on counting after the restart. The array holds copied numbers, so
        // later kills do not alter it.
        Assert.Contains(before, quest => quest.Status == DailyQuestStatus.DONE);
        Assert.Contains(before, quest => quest is { Count: 100, Status: DailyQuestStatus.NEW });
        NewQuestData today = Game.dailyQuestManager.BattlePassQuests.First(quest => quest.status == DailyQuestStatus.DONE);
        Game.dailyQuestManager.Claim(today);
        // A second claim of the same quest must pay nothing, which is why the tokens equal one
        // rewardAmount.
        Game.dailyQuestManager.Claim(today);
        Assert.Equal(today.rewardAmount, Game.lazyEventTokens);
        Game.SaveGameLocal();

        // Ends the session after the save and starts a new one from the folder. Begin is repeated
        // with the same dates, so the player returns to the same pass.
        run.Dispose();
        run = new ProfileFixture(folder);
        Begin(BattlePass, daysAgo: 0);
        Game.questManager.Counter(QuestType.KillZombies, -1, 1);
        Assert.Equal(today.rewardAmount, Game.lazyEventTokens);
        // One more kill lifts the unfinished quest from 100 to 101, and every other count must
        // come back as it was saved.
        Assert.Equal(before.Select(quest => quest.Count == 100 ? 101 : quest.Count), Weekly().Select(quest => quest.Count));

        List<BattlePassQuestData> week = Game.BattlePassQuestManager.GetQuests(1);
        BattlePassQuestManager.SortQuest(week);
        // Sorting puts the finished quest, whose reward is waiting, ahead of the one that still
        // counts.
        Assert.Equal((DailyQuestStatus.DONE, 101), (week[0].status, week[1].curCounter));
        Assert.Equal([new EventReward((int)LazyEventRewardEnum.TOKEN, 30)], Game.BattlePassQuestManager.GetAllRewardAvailable(1));
        Game.BattlePassQuestManager.ClaimAllRewardAvailable(1);
        Assert.Empty(Game.BattlePassQuestManager.GetAllRewardAvailable(1));

        // Begin ends the event one hour after the server's time, which is 3600 seconds, so 3700 go
        // past the end.
        run.Pass(3700f);
        Game.questManager.Counter(QuestType.KillZombies, -1, 7);
        Assert.False(Game.lazyEventController.IsValidBattlePass);
        // The 7 kills made after the end are lost: the quest still stands at 101, not 108.
        Assert.Contains(Weekly(), quest => quest.Count == 101);

        (int Id, int Count, DailyQuestStatus Status)[] Weekly() =>
            [
                .. Game.BattlePassQuestManager.battlePassQuestDatas.Select(quest =>
                    (quest.questId, quest.curCounter, quest.status)
                ),
            ];
    }

    [Fact]
    public void A_new_player_has_a_battle_pass_of_his_own_for_a_week()
    {
        Begin(BattlePass, daysAgo: 10);
        // Clears the pass's id before the check for new users, so that the player is given a pass
        // of his own.
        Game.userData.battlePassId = 0;
        Game.userData.CheckBattlePassNewUser();
        Game.AddLazyEventTokens(12);
        Game.SaveGameLocal();

        // The own pass and its 12 tokens have to survive a restart. The server's pass is in its
        // second week by then, so week 1 proves that the player's own start date is used.
        run.Dispose();
        run = new ProfileFixture(folder);
        Begin(BattlePass, daysAgo: 10);
        Assert.Equal(
            ("bpn_1", 12, 1),
            (EventStatics.instance.currentEventCodeName, Game.lazyEventTokens, Game.BattlePassQuestManager.GetCurActiveWeek())
        );
        // Seven days and five seconds after the time set by Begin. The own pass was handed out
        // about two seconds after that time, so its week is just over.
        ServerConfigManager.instance.GetServerTimeOnly("2024/06/18 12:00:05");
        run.Pass(2f);
        Assert.False(Game.lazyEventController.IsValidBattlePass);
    }

    [Fact]
    public void Quests_of_a_box_event_pay_its_tokens_once()
    {
        bundle["ConfigEventQuest"] = string.Join(
            '\n',
            "index\tquestType\tdescId\tobjId\tcounter\trate\tuseRank\tmoney\tgold\tmoneyBonus\tgoldBonus",
            "1\t1\t20011\t-1\t3\t50\t0\t0\t0\t30\t0",
            "2\t1\t20011\t5\t3\t50\t0\t0\t0\t30\t0",
            "3\t2\t20011\t-1\t2\t50\t0\t0\t0\t9\t0",
            "4\t4\t20011\t500\t1\t50\t0\t0\t0\t9\t0",
            "5\t4\t20011\t1000\t1\t50\t0\t0\t0\t9\t0"
        );
        EventQuestManager quests = Game.eventQuestManager;
        TestBundles.UseForEvent(TestBundles.Of(bundle));
        // With the quests loaded but no event running, kills are ignored and every counter stays
        // at 0.
        quests.Init(false);
        quests.Counter(EventQuestType.KillEventZombies, 3);
        Assert.All(Game.userData.eventQuestData, quest => Assert.Equal(0, quest.curCounter));

        Begin(Crates, daysAgo: 0);
        quests.Counter(EventQuestType.KillEventZombies, 3);
        quests.Counter(EventQuestType.KillEventZombies, 2, 5);
        quests.Counter(EventQuestType.GetGoldInCasino, 1, 700);
        // The first row stops at its target of 3. The second is about object 5 and takes only the
        // 2 kills reported with that id. For casino gold the object is the sum to reach: 700
        // satisfies 500 but not 1000.
        Assert.Equal([3, 2, 2, 1, 0], Game.userData.eventQuestData.Select(quest => quest.curCounter));

        // Doubles the payment of 30 tokens to 60. Claiming twice still pays once, or the total
        // would be 120.
        Game.userData.havex2Token = true;
        EventQuestData done = Game.userData.eventQuestData[0];
        quests.Claim(done);
        quests.Claim(done);
        Assert.Equal(60, Game.lazyEventTokens);
    }

    [Theory]
    [InlineData(false, false, 1)]
    [InlineData(true, false, 0)]
    [InlineData(true, true, 1)]
    public void Where_zombies_wear_the_events_item_only_its_wearers_count_for_head_shots(bool isWorn, bool wearsIt, int counted)
    {
        TestBundles.UseForEvent(TestBundles.Of(bundle));
        Begin(Crates, daysAgo: 0);
        var quest = new EventQuestData
        {
            questType = EventQuestType.HeadshotEventZombies,
            status = EventQuestStatus.NEW,
            objectId = -1,
            counterObjective = 9,
        };
        Game.userData.eventQuestData.Add(quest);
        // Set after Begin, so that loading the settings cannot overwrite it. While the item is in
        // use, a head shot on a zombie without it counts 0; while it is not, any head shot counts
        // 1.
        Game.EventStatics.EVENT_EQUIP_FOR_ZOMBIE = isWorn;
        ZombieBase zombie = Game
            .zombilePool.SpawnZombieType(ZombieModel.Homeless, ZombieArena.Drifter, default, needInit: true, biasHealth: 1f)!
            .Get<ZombieBase>()!;
        zombie.SetHasPumpkin(wearsIt);
        _ = Gameplay.instance; // Only a battle hears of hits.
        Marksman.Hit(zombie, ZombiePart.Head, 1);
        Assert.Equal(counted, quest.curCounter);
    }

    [Fact]
    public void Zombies_wear_what_the_events_bundle_brings()
    {
        LiveEvents.PutOn("Crates");
        run.Pass(2f);
        (Game.EventStatics.EVENT_EQUIP_FOR_ZOMBIE, Game.EventStatics.PERCENT_PUMPKIN) = (true, 100);
        // With the chance just set to 100 the zombie is sure to be given an item, so the result
        // does not depend on luck.
        BundleUtil.LoadZombieEventEquipData();
        ZombieBase zombie = Game
            .zombilePool.SpawnZombieType(ZombieModel.Homeless, ZombieArena.Drifter, default, needInit: true, biasHealth: 1f)!
            .Get<ZombieBase>()!;
        run.Pass(2f);
        Assert.True(zombie.isInitPumpkin);
        zombie.ShowHeadPumpkin(true, true);
        SceneObject item = zombie.zombieEquipment!.EventEquiptObject!;
        Assert.Equal((true, true), (zombie.hasPumpkin, item.ActiveInScene));
        // Comparing the mesh itself shows that the item drawn is the one loaded from the bundle
        // under this id.
        Assert.Same(Game.zombieEventEquipMesh[zombie.zombieEquipment.EventEquiptId], item.Children[0].Get<MeshRenderer>()!.Mesh);
    }

    [Fact]
    public void Damaged_files_of_an_event_are_reported_and_the_game_goes_on()
    {
        bundle["EventForm4_ItemDropRate"] = "id\tminTier\tmaxTier\tpercentStr\n1\t0\t99\t50:many\n";
        // This row has two values where the header asks for twelve, and its week is a word.
        bundle["EventForm4_QuestV2"] = Columns + "1\tsoon\n";
        Game.userData.battlePassQuestStatus = [1, 5];
        // June has no 31st day, and FORM is a number here instead of text. The form is still read,
        // while the 9 daily quests are not taken as given: 1 is expected below.
        Begin("""{ "FORM": 4, "TIME_START": "31/06/2024 13:00:00", "DATAEVT_EVENT4_DAILY_QUEST_NUM": 9 }""", daysAgo: 0);
        Begin("{ not settings", daysAgo: 0);
        // The second settings are not even JSON. FORM4 is still announced, so what was read from
        // the first ones stays in force.
        Assert.Equal((EventForm.FORM4, 1), (EventStatics.instance.Announced.Form, EventStatics.instance.Event4_NumOfDailyQuest));
        Assert.Equal((false, false), (Game.lazyEventController.HasChests, Game.lazyEventController.IsValidBattlePass));

        // Good settings start the pass after the bad ones, yet its damaged tables are still there.
        // Counting must not throw, and drawing tokens gives null.
        Begin(BattlePass, daysAgo: 0);
        Game.questManager.Counter(QuestType.KillZombies);
        Assert.Null(Game.lazyEventController.DrawTokens());
        foreach (
            string named in (string[])
                ["TIME_START", "eventConfigs", "EventForm4_ItemDropRate.txt, line 2", "EventForm4_QuestV2.txt"]
        )
        {
            TestLog.ExpectError(named);
        }
    }

    [Fact]
    public void A_pass_whose_settings_name_no_daily_quests_has_none()
    {
        LiveEvents.OpenPasses();
        Begin("""{ "FORM": "4", "TIME_START": "01/06/2024 00:00:00", "TIME_END": "29/06/2024 00:00:00" }""", daysAgo: 0);
        Assert.True(Game.lazyEventController.IsValidBattlePass);
        // The pass itself is valid, so the call reaches the daily quests and has to cope with an
        // empty list.
        Game.dailyQuestManager.Counter(DailyQuestType.PlayMission);
        Assert.Empty(Game.dailyQuestManager.BattlePassQuests);
    }

    /// <summary>The server announces an event that ends in an hour, and its files have come.</summary>
    private void Begin(string settings, int daysAgo)
    {
        TestBundles.UseForEvent(TestBundles.Of(bundle));
        Game.binaryController = TestBundles.Of("eventConfigs", settings);
        ServerConfigManager server = ServerConfigManager.instance;
        // The clock comes first because the start and the end below are reckoned from ServerNow.
        // All of it has to stand before Init looks for a running event.
        Assert.True(server.GetServerTimeOnly("2024/06/11 12:00:00"));
        server.isSpecEventValid = true;
        server.startBattlePassEvent = server.ServerNow.AddDays(-daysAgo);
        // Both ends lie one hour ahead, whatever daysAgo is, so a test can outlast the event by
        // passing a little more than 3600 seconds.
        server.endBattlePassEvent = server.endSpecEvent = server.ServerNow.AddHours(1);
        Game.lazyEventController.Init();
        run.Pass(2f);
    }
}
